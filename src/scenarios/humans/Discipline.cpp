// What a person does about the hero's behaviour. The habitat has chosen the card (HabitatSelectors.cpp) and has already
// taken what the offense costs.
#include <algorithm>

#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "data/WordInUse.h"
#include "emoji/CardEmoji.h"
#include "scenarios/framework/Voices.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/Household.h"
#include "scenarios/humans/HumanCard.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// " for begging"; nothing when the person didn't see it.
std::string ForClause(const std::string& forString) {
    // The leading space lets callers put the clause straight after "you". With "begging" the
    // sentence ends in "you for begging.", and with an empty string in "you.", with no stray
    // space.
    return forString.empty() ? "" : " for " + forString;
}

// ---- Anger

// How an angry person sounds, whatever comes of it. Scores run from 0 to 5.
class AngerCard : public ActCard {
protected:
    // The clause is built once here and then serves every sentence. Cards that pass no acts of
    // their own get an empty span.
    AngerCard(const char* className, SimPerson& person, const std::string& forString, std::span<const OwnAct> own = {})
        : ActCard(className, &person, own), person(person), forClause(ForClause(forString)) {}

    // Below 4 the sound is left as it was. The scolding card passes the score adjusted for the
    // person, the card before a punishment the one it was given.
    void RaiseVoice(int score) {
        if (score >= 4) CustomSoundFileName = Voices::Angry(person);
    }

    // The unkind and crazy do, once in an age-up.
    bool WillInsult() const {
        // Both limits are strict, so a value of exactly 50 rules the insult out. Insult sets the
        // age compared here, and as it is kept on the person, an insult on one kind of card also
        // holds back the other kind.
        return person.Att_kindness < 50 && person.Att_craziness > 50 && person.HeroAgeAtLastInsultInbound != Hero().Age;
    }

    void Insult() {
        // When there is a reason, this sentence introduces the person and the next one can go on
        // with <he/she>. Without a reason the insult has to name them itself.
        if (!forClause.empty()) Show("<someone> yelled at you" + forClause + "!");
        Show(forClause.empty() ? "<someone> called you <insult>!" : "<he/she> called you <insult>!");
        Log("<someone> called me <insult>!");
        // From here on WillInsult is false for this person until the hero's age changes.
        person.HeroAgeAtLastInsultInbound = Hero().Age;
        if (DataHub::FLEABISCUIT.IsIn(*Body)) Earn("acFleabiscuit");
    }

    void Scold(int score) {
        static constexpr const char* ANGER[] = {"upset with", "disappointed in", "frustrated with",
                                                "upset with", "angry with",      "furious with"};
        if (!forClause.empty()) {
            // The clamp guards the array index: a score of 7 reads the last entry, "furious with",
            // and -1 reads the first. Only this word is clamped; the lookup below gets the score
            // unchanged.
            Show("<someone> is " + std::string(ANGER[std::clamp(score, 0, 5)]) + " you" + forClause + ".");
            Log("<someone> was upset at me" + forClause + ".");
            // The sentence above has already named the person, so the text drawn below speaks of
            // <he/she>. Introduce restores the key after Say, or later texts would keep the
            // pronoun.
            Texts.Set("human", "<he/she>");
        }
        // The age is set when the hero answers a scolding, not when the scolding is told. So this
        // is true from the second one in an age-up by the same person.
        const bool exasperated = person.HeroAgeAtLastDiscipline == Hero().Age;
        Say(DataHub::GetDisciplineInboundScenario(HeroSpecies(), Arg::DisciplineScore{score},
                                                  Arg::Craziness{person.Att_craziness},
                                                  Arg::Kindness{person.Att_kindness}, Arg::Age{person.Age},
                                                  Arg::IsExasperated{exasperated}, Home().HabitatType),
            "<human> told <you/me> off.");
        Texts.Introduce("human", person);
    }

    // Only a reference: the card doesn't own the person, who has to outlive it.
    SimPerson& person;
    const std::string forClause;
};

// Somebody who is shouting already minds these less.
constexpr OwnAct WHEN_SCOLDED[] = {{ACT::HIDE, -1}, {ACT::RUN_AWAY, 0}, {ACT::BARK, -2}};

// The hero is scolded or insulted, and may make it better or worse.
class ScenarioHumanDisciplineInbound final : public AngerCard {
public:
    static constexpr const char* Name = "ScenarioHumanDisciplineInbound";
    ScenarioHumanDisciplineInbound(SimPerson& person, const std::string& forString, int offenseScore,
                                   bool followsAttack)
        : AngerCard(Name, person, forString, WHEN_SCOLDED), offenseScore(offenseScore), followsAttack(followsAttack) {}

    // Depends on the face that Tell chooses. Before that it shows the starting value, 3.
    std::string EmojiString() const override { return EmojiHub::EmojiForHeroDisciplineWithScore(face); }

private:
    void Tell() override {
        // The adjusted score shapes how the scolding looks and sounds. Provoke goes back to the
        // unadjusted offenseScore when it decides whether things get worse.
        const int score = person.GetAdjustedOffenseScore(offenseScore);
        // Kept in a variable because Insult changes what WillInsult returns.
        const bool insults = WillInsult();
        Title = insults ? "Insult" : score > 3 ? "Punishment" : "Discipline";
        // An insult always gets the angriest face, 5. Otherwise the face follows the score, and a
        // score of 0 or less falls back to 3.
        face = insults ? 5 : score > 0 ? score : 3;
        FocusMood = SCENARIO_MOOD::ANGRY;
        RaiseVoice(score);
        insults ? Insult() : Scold(score);

        Ask("What will you do?");
        // After an attack the hero can't simply attack again. The last line of this method fills
        // the gap with one more pick, submissive unless the draw is 0.
        if (!followsAttack) OfferAct(ACT::ATTACK);
        for (const auto pool : {IGNORING_ACTS, AGGRESSIVE_ACTS, SUBMISSIVE_ACTS}) OfferOneOf(pool);
        if (followsAttack) OfferOneOf(GetRandomNumber(0, 2) != 0 ? SUBMISSIVE_ACTS : AGGRESSIVE_ACTS);
    }

    void Acted(const Act& act) override {
        if (act.Id == ACT::ATTACK) {
            FollowWith(CustomAttackOnPerson(person, CUSTOM_ATTACK_PERSON_SITUATION::POST_DISCIPLINE));
        }
        // A score of 0 counts as appeasing: it gets the apology but, as Appease returns early, no
        // gain.
        act.Score < 0 ? Provoke(act) : Appease(act);
        person.HeroAgeAtLastDiscipline = Hero().Age;
    }

    void Provoke(const Act& act) {
        Narrate(act, {"You forgot who runs things?", "I WISH you WOULD", "*Yawn* You said something?", "Don't try me",
                      "Lol. Cute."});
        int level = OffenseOf(act);
        // Only a level of 4 can rise, and only when the scolding came after an attack or for an
        // offense of at least 4. The raised level is what gets paid and passed on. A level of 3
        // costs 3 points of each and ends the matter.
        if (level == 4 && (followsAttack || offenseScore >= 4)) level = 5;
        Apply({.Discipline = -level, .Karma = -level});
        if (level < 4) return;

        // One scolding an age-up may lead to another. Anything worse always follows.
        auto next = Home().GetDisciplineScenarioWithPersonAndForStringAndOffenseScoreAndFollowsAttack(
            &person, Phrase(act.Offense), level, false);
        // The habitat may return another kind of card or none, so the type is tested here. A cast
        // of null gives null, which makes this safe before the check for an empty pointer.
        const bool isScolding = dynamic_cast<ScenarioHumanDisciplineInbound*>(next.get());
        if (!next || (isScolding && Life->AgeAtLastBackToBackDisciplines == Hero().Age)) return;
        // Set for whatever follows, not just for a scolding. A harsher card therefore also uses up
        // the one repeated scolding of this age-up.
        Life->AgeAtLastBackToBackDisciplines = Hero().Age;
        FollowWith(std::move(next));
    }

    void Appease(const Act& act) {
        Narrate(act, Quips::SORRY);
        if (act.Score == 0) return;
        const bool softens = person.Att_kindness > 30 || person.HeroRelationshipStrength > 50;
        // Only an owner warms to the hero again, and only one with a kindness above 30 or a liking
        // above 50. The gain stops at 3, so a score of 5 counts as 3.
        if (softens && person.HumanType == HUMAN_TYPE::OWNER) Apply({.Someone = std::min(act.Score, 3)});
    }

    // The score as it was passed in, before any adjustment for the person.
    const int offenseScore;
    const bool followsAttack;
    int face = 3;
};
const Registered<ScenarioHumanDisciplineInbound> discipline;

// The last words before the hero is thrown out or taken to be fixed.
class ScenarioHumanDisciplineInboundPrePunish final : public AngerCard {
public:
    static constexpr const char* Name = "ScenarioHumanDisciplineInboundPrePunish";
    ScenarioHumanDisciplineInboundPrePunish(SimPerson& person, const std::string& forString, int offenseScore,
                                            bool isPreFix)
        : AngerCard(Name, person, forString), offenseScore(offenseScore), isPreFix(isPreFix) {}

private:
    void Tell() override {
        RaiseVoice(offenseScore);
        // The insult is tried first, so it replaces the scolding before a fixing as well as the
        // plain yelling.
        if (WillInsult()) {
            BeResult({"Alright, chill, sheesh", "I GET IT", "Are you done?", "They're mad fr", "Naughty naughty"});
            Insult();
        } else if (isPreFix) {
            BeResult({"This is bad. Very bad.", "Uh-oh", "Here it comes", "Run. Hide.", "Punishable offense"});
            Scold(offenseScore);
        } else {
            BeResult({"I goofed up", "Was it really that bad?", "Taken your last licks", "They had enough of you",
                      "No more chances"});
            Say("<someone> yelled at <you/me>" + forClause + "!");
        }
        // Follows all three branches. Punishment looks at isPreFix for itself, so an insult
        // changes the words but not the choice of what comes next.
        FollowWith(Punishment());
    }

    std::shared_ptr<Scenario> Punishment() const {
        if (!isPreFix) return Home().GetHeroKickedOutOfHabitatScenario();
        return Home().HabitatType == HABITAT::HOUSEHOLD ? CarRide(CAR_RIDE::VET_FIX, &person) : VetClinic(person, true);
    }

    const int offenseScore;
    const bool isPreFix;
};
const Registered<ScenarioHumanDisciplineInboundPrePunish> punishment;

// ---- No anger

class ScenarioHumanPraiseInbound final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioHumanPraiseInbound";
    explicit ScenarioHumanPraiseInbound(SimPerson& person) : HomeCard(Name, &person) {}

private:
    void Tell() override {
        BeResult({"Good samaritan", "Thank you, thank you", "Thanks! What else?", "Go on!", "Feelin' good"});
        // The person counts as a stranger when they aren't among the living humans of this
        // habitat. The comparison is by pointer, so it must be the same object and not a copy.
        const bool isStranger = std::ranges::count(Home().GetAllAliveHumans(), Subject().Person) == 0;
        // IsReaction is true because this praise answers something the hero did. The card on which
        // a person comes to praise unasked passes false.
        Say(DataHub::GetPraiseScenario(HeroSpecies(), Arg::IsReaction{true}, Arg::IsStranger{isStranger},
                                       Home().HabitatType),
            "<someone> called <you/me> <compliment>.");
    }
};
const Registered<ScenarioHumanPraiseInbound> praise;

// The person finds it funny. A very crazy one may even reward it.
class ScenarioHumanDisciplineLaughOff final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioHumanDisciplineLaughOff";
    ScenarioHumanDisciplineLaughOff(SimPerson& person, const std::string& forString)
        : HomeCard(Name, &person), person(person), forClause(ForClause(forString)) {}

private:
    void Tell() override {
        BeResult({"Hehe, funny right?", "I'm not in trouble?", "Bad behavior enabler", "A human with some humor",
                  "Negative conditioning"});
        // With no reason to name, "you" and "me" are drawn separately, so the card may speak of
        // "your antics" while the log says just "me".
        const std::string you = forClause.empty() ? OneOf({"you", "your antics"}) : "you" + forClause;
        const std::string me = forClause.empty() ? OneOf({"me", "my antics"}) : "me" + forClause;
        Say("<someone> <giggled/laughed/chuckled> at " + you + "!", "<someone> laughed at " + me + ".");
        // The crazier the person, the more draws lead to praise. At 90 the draw must be above 10,
        // at 76 only 25 will do, and at 75 or less it never happens.
        if (person.Att_craziness > 75 && 100 - person.Att_craziness < GetRandomNumber(0, 25)) {
            FollowWith(std::make_shared<ScenarioHumanPraiseInbound>(person));
        }
    }

    SimPerson& person;
    // A copy, so the caller's string needn't live as long as the card.
    const std::string forClause;
};
const Registered<ScenarioHumanDisciplineLaughOff> laughOff;

}  // namespace

// An empty forString leaves the reason out of every sentence. Pass the offense unadjusted, since
// the card adjusts it for the person itself.
std::shared_ptr<Scenario> HumanDisciplineInbound(SimPerson& person, const std::string& forString, int offenseScore,
                                                 bool followsAttack) {
    return std::make_shared<ScenarioHumanDisciplineInbound>(person, forString, offenseScore, followsAttack);
}

// Here the offense is used as given: the card sets voice and wording by it without adjusting it
// for the person.
std::shared_ptr<Scenario> HumanDisciplineInboundPrePunish(SimPerson& person, const std::string& forString,
                                                          int offenseScore, bool isPreFix) {
    return std::make_shared<ScenarioHumanDisciplineInboundPrePunish>(person, forString, offenseScore, isPreFix);
}

std::shared_ptr<Scenario> HumanDisciplineLaughOff(SimPerson& person, const std::string& forString) {
    return std::make_shared<ScenarioHumanDisciplineLaughOff>(person, forString);
}

}  // namespace Tavrine
