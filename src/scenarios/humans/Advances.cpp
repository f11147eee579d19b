// A person comes to the hero: to be mean, to cuddle or to praise.
#include <algorithm>

#include "content/HouseholdEvents.h"
#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "data/WordInUse.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/FamilyCard.h"
#include "scenarios/humans/HumanCard.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

constexpr int OLD_ENOUGH = 16;

// BestPerson gets a filter and a score. The score is the kindness negated, so that the highest
// score belongs to the least kind: 10 becomes -10 and beats 20, which becomes -20. Callers must be
// ready for null when nobody passes the filter.
SimPerson* Meanest() {
    return Now::BestPerson(
        [](const SimPerson& person) {
            return person.Age >= OLD_ENOUGH && person.Att_kindness < 25 && person.HeroRelationshipStrength < 50;
        },
        [](const SimPerson& person) { return -person.Att_kindness; });
}

// The kinder the person, the less they need to like the hero: kindness 60 needs a liking above 40,
// kindness 90 only one above 10. Kindness of 50 or less never passes, however strong the liking.
SimPerson* Kindest() {
    return Now::BestPerson(
        [](const SimPerson& person) {
            return person.Age >= OLD_ENOUGH && person.Att_kindness > 50 &&
                   person.Att_kindness + person.HeroRelationshipStrength > 100;
        },
        &SimPerson::Att_kindness);
}

constexpr Titles GRUMPY = {"Not in the mood", "I just don't like you", "Feisty today", "What'd you expect?"};

// The person is looked for when the card's turn comes; it is skipped when nobody is like that any more.
class AdvanceCard : public ActCard {
public:
    // The search runs again here and its result is only tested, not kept. Approach searches once
    // more when the card is told.
    bool StillFits() override { return ActCard::StillFits() && getPerson(); }

protected:
    using Search = SimPerson* (*)();
    // The base class starts without a person, because nobody has been looked for yet. Approach
    // supplies one later.
    AdvanceCard(const char* className, Search getPerson) : ActCard(className, {}), getPerson(getPerson) {}

    // Call this first in Tell: until then the card has no Subject().Person to read. The pointer is
    // dereferenced unchecked, so this relies on StillFits having just found somebody.
    SimPerson& Approach(const char* title) {
        About(getPerson());
        Title = title;
        return *Subject().Person;
    }

    // Lays out what the cards share: their own first act, then a pick from the ignoring and from
    // the aggressive pool. A card that wants a milder choice adds it after this call.
    void AskForAnswer(ACT first) {
        Ask("What will you do?");
        OfferAct(first);
        OfferOneOf(IGNORING_ACTS);
        OfferOneOf(AGGRESSIVE_ACTS);
    }

    // An offense that is too small for a scolding only costs some of the person's liking.
    void Offend(int offense, int scoldedFrom) {
        // Discipline and Karma are paid on both paths. With scoldedFrom 3, an offense of 2 also
        // takes 2 from the liking, while an offense of 3 goes to AnswerTo instead.
        Apply({.Discipline = -offense, .Karma = -offense});
        if (offense >= scoldedFrom)
            AnswerTo(Subject().Person, offense, "");
        else
            Apply({.Someone = -offense});
    }

private:
    const Search getPerson;
};

// No answer wins the meanest person over.
class ScenarioHumanPushCruelty final : public AdvanceCard {
public:
    static constexpr const char* Name = "ScenarioHumanPushCruelty";
    ScenarioHumanPushCruelty() : AdvanceCard(Name, Meanest) {}
    static bool ScenarioIsEligibleForRandomPush() { return Meanest(); }

private:
    void Tell() override {
        Approach("Mean Person");
        const auto* row = DataHub::GetCrueltyScenario(HeroSpecies(), Home().HabitatType);
        Say(row, "<someone> called <you/me> <insult>.");
        // The word is looked for in the finished text, so this has to stay after Say.
        if (DataHub::FLEABISCUIT.IsIn(*Body)) Earn("acFleabiscuit");
        AskForAnswer(ACT::ATTACK);
        OfferOneOf(SUBMISSIVE_ACTS);
    }

    void Acted(const Act& act) override {
        if (act.Id == ACT::ATTACK) {
            FollowWith(CustomAttackOnPerson(*Subject().Person, CUSTOM_ATTACK_PERSON_SITUATION::POST_CRUELTY));
        }
        Apply({.Respect = -1, .Happiness = -3});
        if (act.Score < 0) {
            Narrate(act, {"Like that?", "You forgot who runs things?", "I WISH you WOULD", "*Yawn* You said something?",
                          "Don't try me", "Lol. Cute."});
            // Returning here keeps the apology below away from a rude answer. The limit of 3 is
            // higher than the 2 used by the cuddle and praise cards, so rudeness to a mean person
            // gets a scolding later.
            return Offend(OffenseOf(act), 3);
        }
        Narrate(act, Quips::SORRY);
        // Even a good answer lowers the liking by 2. It pays only in Discipline and Karma, and a
        // score of exactly 0 changes nothing here.
        if (act.Score > 0) Apply({.Discipline = 1, .Karma = 1, .Someone = -2});
    }
};
const Registered<ScenarioHumanPushCruelty> cruelty;

class ScenarioHumanPushCuddle final : public AdvanceCard {
public:
    static constexpr const char* Name = "ScenarioHumanPushCuddle";
    ScenarioHumanPushCuddle() : AdvanceCard(Name, Kindest) {}
    static bool ScenarioIsEligibleForRandomPush() {
        // At home a fitting person is enough. Elsewhere the draw must also come out as 0, which
        // keeps the card rarer there.
        return Kindest() && (Now::IsAt(HABITAT::HOUSEHOLD) || GetRandomNumber(0, 4) == 0);
    }

private:
    void Tell() override {
        const SimPerson& person = Approach("Cuddle");
        // This comes before Say because the flags it returns help to choose the text.
        const PrivateLife life = IntroducePrivateLife(Texts, person);
        Say(DataHub::GetHumanPushCuddleScenario(person.Gender, Arg::Age{person.Age}, life.HasJob, life.HasSpouse,
                                                life.HasChild, life.HasDisease, Home().HabitatType),
            "<owner> wanted to cuddle with <you/me>.");
        AskForAnswer(ACT::CUDDLE);
    }

    void Acted(const Act& act) override {
        if (act.Id == ACT::CUDDLE) return Cuddle();
        Narrate(act, GRUMPY);
        // Scores of refusals are negative, so the sign is turned: -1 is an offense of 1 and costs
        // liking, -2 is an offense of 2 and reaches AnswerTo.
        Offend(-act.Score, 2);
    }

    void Cuddle() {
        Apply({.Happiness = 4, .Discipline = 4, .Karma = 4, .Someone = 4, .TheirHappiness = 4});
        Result({"You look comfy enough", "I need some nuzzlez", "Bring it in here", "Nice and warm", "Mmm cozy"},
               DescribeCuddle(Texts, *Subject().Person));
        Log("I cuddled with <him/her> for <minutes> minutes.");
        // The reward needs a kindness above the draw: at kindness 70 a draw of 69 brings it and a
        // draw of 70 ends the card here. Kindest asks for more than 50, so the odds favour the
        // hero.
        if (Subject().Person->Att_kindness <= GetRandomNumber(0, 100)) return;

        // Drawn once and kept, so that the news and the log tell of the same reward.
        const char* reward = OneOf({"<he/she> called <you/me> <compliment>!", "<he/she> gave <you/me> <treat>!"});
        FollowWithNews({"It's been a real pleasure", "You shouldn't have", "This must be a dream", "I appreciate you!",
                        "So glad we met"},
                       reward);
        Log(reward);
    }
};
const Registered<ScenarioHumanPushCuddle> cuddle;

// The effects add up to what Acted gives for a friendly answer: Respect -1 and Happiness 4 from
// its first Apply, the rest from its last. Change them together to keep the two ways equal.
constexpr Answer TAKE_TREAT[] = {{"Accept the treat",
                                  "I accepted the treat gratefully.",
                                  {.Respect = -1, .Happiness = 4, .Discipline = 1, .Karma = 1, .Someone = 4}}};

// Praise cheers the hero up whatever it answers, and somebody so kind takes an offense less hard.
class ScenarioHumanPushPraise final : public AdvanceCard {
public:
    static constexpr const char* Name = "ScenarioHumanPushPraise";
    ScenarioHumanPushPraise() : AdvanceCard(Name, Kindest) {}
    static bool ScenarioIsEligibleForRandomPush() { return Kindest(); }

private:
    void Tell() override {
        Approach("Nice Person");
        const auto* row = DataHub::GetPraiseScenario(HeroSpecies(), Arg::IsReaction{false}, Arg::IsStranger{false},
                                                     Home().HabitatType);
        Say(row, "<someone> called <you/me> <compliment>.");
        AskForAnswer(ACT::ATTACK);
        // The row may be null, in which case Say uses its fallback sentence and no treat can be
        // offered.
        row && row->IsTreat ? Offer(TAKE_TREAT) : OfferOneOf(SUBMISSIVE_ACTS_WITHOUT_SHAME);
    }

    void Acted(const Act& act) override {
        if (act.Id == ACT::ATTACK) {
            FollowWith(CustomAttackOnPerson(*Subject().Person, CUSTOM_ATTACK_PERSON_SITUATION::POST_PRAISE));
        }
        Apply({.Respect = -1, .Happiness = 4});
        Narrate(act, act.Score < 0 ? GRUMPY : Quips::FRIENDLY);
        // One point is forgiven, but an offense never drops below 1. Scores of -1 and -2 both
        // become 1 and cost liking; -3 becomes 2, which is enough for AnswerTo.
        if (act.Score < 0) Offend(std::max(-act.Score - 1, 1), 2);
        if (act.Score > 0) Apply({.Discipline = 1, .Karma = 1, .Someone = 4});
    }
};
const Registered<ScenarioHumanPushPraise> praise;

}  // namespace
}  // namespace Tavrine
