// Somebody at home is sad, or happy, or two years old, and the hero has to live with it.
#include "content/HouseholdEvents.h"
#include "core/Random.h"
#include "scenarios/framework/Deeds.h"
#include "scenarios/household/FamilyCard.h"
#include "scenarios/humans/HumanCard.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// ---- Why

// Somebody whom the hero was good to tells what is behind the mood.
class RevelationCard : public HomeCard {
protected:
    RevelationCard(const char* className, SimPerson& person) : HomeCard(className, &person), person(person) {}

    // A row of the query for the person as they are now. `more` are the query's further arguments.
    template <class Revelations, class... More>
    auto Draw(const Revelations& revelations, More... more) {
        const PrivateLife life = IntroducePrivateLife(Texts, person);
        return revelations(person.Gender, Arg::Age{person.Age}, life.HasJob, life.HasSpouse, life.HasChild,
                           life.HasDisease, Arg::Craziness{person.Att_craziness}, more...);
    }

    const SimPerson& person;
};

class ScenarioOwnerSadRevelation final : public RevelationCard {
public:
    static constexpr const char* Name = "ScenarioOwnerSadRevelation";
    explicit ScenarioOwnerSadRevelation(SimPerson& person) : RevelationCard(Name, person) {}

private:
    void Tell() override {
        BeDeed({"I hear you", "Wow. Understood.", "Opening up", "Man, being human is hard", "Human problems"});
        Say(Draw(DataHub::GetOwnerSadRevelation), "<owner> told <you/me> that it was nothing, for an hour.");
    }
};
const Registered<ScenarioOwnerSadRevelation> sadRevelation;

class ScenarioOwnerHappyRevelation final : public RevelationCard {
public:
    static constexpr const char* Name = "ScenarioOwnerHappyRevelation";
    explicit ScenarioOwnerHappyRevelation(SimPerson& person) : RevelationCard(Name, person) {}

private:
    void Tell() override {
        BeDeed({"Makes sense", "Okay okay!", "Glad to hear it!", "The energy is infectious", "Good talk!"});
        Say(Draw(DataHub::GetOwnerHappyRevelation, Arg::Relationship{person.HeroRelationshipStrength}),
            "<owner> told <you/me> that there was no particular reason.");
    }
};
const Registered<ScenarioOwnerHappyRevelation> happyRevelation;

// ---- Sad and happy

// The hero joins in or spoils it. Each mood comes five times in a life at most, and never beside a death.
class MoodCard : public FamilyCard {
protected:
    // The titles under which each act is told. `Trick` is only for a card that offers one.
    struct Thoughts {
        Titles Cuddle, CuddleInVain, Trick, Spoiling;
    };

    // `revelation` names the card on which somebody opens up.
    MoodCard(const char* className, PersonTest isInMood, std::span<const OwnAct> ownActs, const Thoughts& thoughts,
             const char* revelation)
        : FamilyCard(className, nullptr, ownActs), isInMood(isInMood), thoughts(thoughts), revelation(revelation) {}

    static bool IsDue(const char* className, PersonTest isInMood) {
        return !Now::Life().HasDeath && IsAtHomeWith(isInMood) && TimesShown(className) < 5 &&
               Now::Life().AgeUpsSinceScenario(className) > 4;
    }

    // When the mood has passed since the lottery, it is the main owner's turn.
    const SimPerson& FindPerson() {
        SimPerson* person = Now::AnyPerson(isInMood);
        About(person ? person : &Owner());
        Texts.Introduce("owner", *Subject().Person);
        return *Subject().Person;
    }

    // Whoever lets the hero see why has nothing left to tell.
    template <class Row>
    void ShowMood(const Row* row, std::string_view otherwise) {
        showsWhy = row && row->ShowsWhy;
        Say(row, otherwise);
        Ask("What will you do?");
        OfferAct(ACT::CUDDLE);
        OfferAct(ACT::IGNORE);
        OfferOneOf(AGGRESSIVE_ACTS);
    }

private:
    void Acted(const Act& act) final {
        switch (act.Id) {
            case ACT::CUDDLE:
                Apply({.Happiness = 3, .Discipline = 1, .Karma = 3, .Someone = 4, .TheirHappiness = 4});
                MaybeOpenUp();
                return Narrate(act, thoughts.Cuddle);
            case ACT::CUDDLE_IN_VAIN:
                Apply({.Happiness = -2, .Discipline = 1, .Karma = 3});
                return Narrate(act, thoughts.CuddleInVain);
            case ACT::TRICK:
                Apply({.Happiness = 3, .Someone = 4, .TheirHappiness = 3});
                MaybeOpenUp();
                return Narrate(act, thoughts.Trick);
            default:
                Apply({.Discipline = act.Score, .Karma = act.Score, .Someone = act.Score});
                return Narrate(act, thoughts.Spoiling);
        }
    }

    void MaybeOpenUp() {
        if (showsWhy || Subject().Person->HeroRelationshipStrength <= GetRandomNumber(0, 100)) return;
        FollowWith(ScenarioRegistry::Make(revelation, Subject().Person));
    }

    const PersonTest isInMood;
    const Thoughts& thoughts;
    const char* const revelation;
    bool showsWhy = false;
};

constexpr OwnAct TOWARD_THE_SAD[] = {
    {ACT::JUMP, -3},
    {.Id = ACT::CUDDLE, .Result = "You cheered up <someone> by cuddling with <him/her>."},
    {.Id = ACT::TRICK,
     .Result = "You cheered up <someone> by performing your \"<doing-trick>\" trick.",
     .Log = "I cheered <him/her> up by performing my \"<doing-trick>\" trick.",
     .Choice = "Cheer <him/her> up with my \"<trick>\" trick"},
};

class ScenarioOwnerSad final : public MoodCard {
public:
    static constexpr const char* Name = "ScenarioOwnerSad";
    ScenarioOwnerSad() : MoodCard(Name, IsSad, TOWARD_THE_SAD, THOUGHTS, ScenarioOwnerSadRevelation::Name) {}
    static bool ScenarioIsEligibleForRandomPush() { return IsDue(Name, IsSad); }

private:
    static constexpr Thoughts THOUGHTS = {
        .Cuddle = {"Gripping pretty tight...", "It's okay. Let it out.", "I know. I know.", "<relief>", "Love you"},
        .CuddleInVain = {"Oh this is bad bad", "Something is really wrong", "I'll be here if you need me",
                         "You can talk to me!", "C'mon... it's me"},
        .Trick = {"You like that?", "I knew just the trick", "It never fails", "Using my talents for good",
                  "Treats now? :)"},
        .Spoiling = {"Get over it", "Will the tears solve anything?", "Sigh, crybaby", "What are you on about?",
                     "No sympathy from me"}};

    // And lets the hero see it.
    static bool IsSad(const SimPerson& person) {
        return person.Att_happiness < 20 && (person.Att_willpower < 33 || person.Age < ADULT_AGE) &&
               (person.Att_kindness > 20 || person.HeroRelationshipStrength > 50);
    }

    void Tell() override {
        const SimPerson& person = FindPerson();
        Title = "Sad Owner";
        Texts.Set("relief", AreBothGrownUp() ? "That felt good huh?" : "Better now?");
        ShowMood(DataHub::GetOwnerSadScenario(person.Gender, Arg::Age{person.Age}), "<owner> has been crying.");
        OfferAct(ACT::TRICK);
    }
};
const Registered<ScenarioOwnerSad> sad;

// A lick stands in for the cuddle, and is turned down like one.
constexpr OwnAct TOWARD_THE_HAPPY[] = {
    {ACT::JUMP, -3},
    {.Id = ACT::CUDDLE, .Result = "You licked <someone>.", .Log = "I licked <him/her>.", .Choice = "Lick <him/her>"},
    {.Id = ACT::CUDDLE_IN_VAIN,
     .Result = "You tried to lick <someone> but <he/she> <rebuff>.",
     .Log = "I tried to lick <him/her> but <he/she> <rebuff>."},
};

class ScenarioOwnerHappy final : public MoodCard {
public:
    static constexpr const char* Name = "ScenarioOwnerHappy";
    ScenarioOwnerHappy() : MoodCard(Name, IsHappy, TOWARD_THE_HAPPY, THOUGHTS, ScenarioOwnerHappyRevelation::Name) {}
    static bool ScenarioIsEligibleForRandomPush() { return IsDue(Name, IsHappy); }

private:
    static constexpr Thoughts THOUGHTS = {
        .Cuddle = {"3 cheers for us!", "A happy family", "All love around here", "Lovey dovey", "Feeling warm inside"},
        .CuddleInVain = {"Wait, what happened?", "A wee bit bipolar", "But I thought-", "Oh uh- sorry", "Uncalled for"},
        .Spoiling = {"Wipe that smile off", "No fun around here", "Turn that frown back around",
                     "Take that energy elsewhere", "Not in the mood"}};

    static bool IsHappy(const SimPerson& person) { return person.Att_happiness >= 60 && person.Att_kindness > 40; }

    void Tell() override {
        const SimPerson& person = FindPerson();
        Title = "Happy Owner";
        ShowMood(DataHub::GetOwnerHappyScenario(person.Gender, Arg::Age{person.Age}), "<owner> has been humming.");
    }
};
const Registered<ScenarioOwnerHappy> happy;

// ---- The baby

constexpr const char* ROUGH = "behaving aggressively toward <someone>";
constexpr OwnAct TOWARD_A_BABY[] = {
    {.Id = ACT::LICK, .Log = "I licked <someone-possessive> <part>."},
    {.Id = ACT::HIDE,
     .Score = -1,
     .Result = "You hid from <someone> <hiding-place>!",
     .Log = "I hid <hiding-place>!",
     .Choice = "Run and hide"},
    {.Id = ACT::SNARL, .Offense = "snarling at <someone>"},
    {.Id = ACT::BARK, .Offense = "barking at <someone>"},
    {.Id = ACT::BARE_TEETH, .Offense = ROUGH},
    {.Id = ACT::JUMP, .Offense = "jumping on <someone>"},
    {.Id = ACT::HISS, .Offense = ROUGH},
    {.Id = ACT::SCREECH, .Offense = ROUGH},
};

// The baby has started it. The grown-ups judge what the hero does next.
class ScenarioHouseholdAggressiveBaby final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioHouseholdAggressiveBaby";
    ScenarioHouseholdAggressiveBaby() : FamilyCard(Name, IsBaby, TOWARD_A_BABY) {}
    static bool ScenarioIsEligibleForRandomPush() { return IsAtHomeWith(IsBaby); }

private:
    // From half a year on: a newborn can't hold a spoon.
    static bool IsBaby(const SimPerson& person) {
        return person.Age <= 2 && (person.Age >= 1 || person.AgeUpsWithHero >= 2);
    }

    void Tell() override {
        About(Now::AnyPerson(IsBaby));
        Title = "Baby";
        Texts.Introduce("owner", *Subject().Person);
        Say(DataHub::GetAggressiveBabyScenario(HeroSpecies(), Arg::CanWalk{Subject().Person->Age >= 1}),
            "<owner> hit <you/me> with a spoon.");
        Ask("What will you do?");
        for (const ACT act : {ACT::LICK, ACT::NUZZLE, ACT::HIDE}) OfferAct(act);
        OfferOneOf(AGGRESSIVE_ACTS);
    }

    void Acted(const Act& act) override { act.Score > 0 ? Forgive(act) : Resent(act); }

    void Forgive(const Act& act) {
        Narrate(act, act.Id == ACT::LICK ? CaressQuips(AFFECTION_TYPE::LICK, AreBothGrownUp()) : Quips::FRIENDLY);
        Apply({.Respect = 2, .Happiness = 4, .Discipline = 2, .Karma = 3, .Everybody = 3});
        MaybeBePraised();
    }

    void Resent(const Act& act) {
        Apply({.Respect = -2, .Happiness = -2, .Discipline = act.Score, .Karma = act.Score});
        if (act.Id == ACT::HIDE) {
            Narrate(act, {"Demon baby!", "The smaller, the more fury", "Not messin' with that baby",
                          "I could just- *sigh* forget it", "Out of sight, out of mind..."});
            return Apply({.Everybody = -1});
        }
        Narrate(act, {"You wanna start?!", "Don't test me, kid", "A paw for a paw"});
        AnswerTo(Home().GetMainDisciplinarianHuman(), -act.Score, act.Offense);
    }
};
const Registered<ScenarioHouseholdAggressiveBaby> baby;

}  // namespace
}  // namespace Tavrine
