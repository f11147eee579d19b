// A stray sets out for another place of its city, finds the way or doesn't, and rings at the door.
#include <limits>

#include "content/People.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "emoji/ThingEmoji.h"
#include "scenarios/framework/ActCard.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// Homes::AgeUpsSinceLeaving gives the largest int for a place the hero has never left, so any
// smaller number means a former home. ScenarioWander uses this to list destinations, and
// ScenarioWanderHousehold to tell acquaintances from strangers.
bool HeroOnceLeft(const SimHabitat& habitat) {
    return Homes::AgeUpsSinceLeaving(habitat) < std::numeric_limits<int>::max();
}

// ---- The way

class WayCard : public HomeCard {
protected:
    // The destination is a reference to the real habitat and not a copy, because the cards below
    // write into it whether the way was found or forgotten.
    WayCard(const char* className, SimHabitat& destination) : HomeCard(className), destination(destination) {}

    // "<know>" is what the hero does about the way: it remembers an old one, and figures out a new one.
    void NameTheWay(const char* ifOld, const char* ifNew) {
        // Both texts must be set before a Say or Show that contains <there> or <know>, so the
        // cards call this first.
        Texts.Set("there", Homes::Called(destination));
        Texts.Set("know", IsOldWay() ? ifOld : ifNew);
    }
    // A destination can be new to the hero: ScenarioWander also offers places where a lost animal
    // was located. Those get the wording for figuring out a way.
    bool IsOldWay() const { return destination.HeroHasBeenHereBefore(); }

    SimHabitat& destination;
};

constexpr Titles FORGOTTEN = {"Yup, forgot it", "That was too long ago", "Think... think...", "Oh! Wait... no",
                              "Wandering and wondering"};
// Leaves out the two titles of FORGOTTEN that claim the hero once knew the way.
constexpr Titles NEVER_FOUND = {"Think... think...", "Oh! Wait... no", "Wandering and wondering"};
constexpr Titles REMEMBERED = {"Mind like a steel trap", "How could I forget?", "My scent's still here...",
                               "I know this street..."};
constexpr Titles FOUND = {"Left at the butcher's", "Straight on at the smell", "It had to be somewhere"};

class ScenarioWanderForgotWay final : public WayCard {
public:
    static constexpr const char* Name = "ScenarioWanderForgotWay";
    explicit ScenarioWanderForgotWay(SimHabitat& destination) : WayCard(Name, destination) {}

private:
    void Tell() override {
        // CardForTheWayTo compares this with the hero's age, so a further try at the same age
        // comes straight back to this card.
        destination.HeroAgeAtLastForgotWayHere = Hero().Age;
        BeResult(IsOldWay() ? FORGOTTEN : NEVER_FOUND);
        NameTheWay("remember", "figure out");
        Say("You couldn't <know> the way to <there>!", "I couldn't <know> the way to <there>.");
        Apply({.Happiness = -1});
    }
};
const Registered<ScenarioWanderForgotWay> forgotWay;

class ScenarioWanderRememberWay final : public WayCard {
public:
    static constexpr const char* Name = "ScenarioWanderRememberWay";
    explicit ScenarioWanderRememberWay(SimHabitat& destination) : WayCard(Name, destination) {}

private:
    void Tell() override {
        NameTheWay("remembered", "figured out");
        BeResult(IsOldWay() ? REMEMBERED : FOUND);
        // Set before the danger roll, so the way stays known even if the road crossing interrupts
        // this trip.
        destination.HeroKnowsWayHere = true;
        Say("You <know> the way to <there>!", "I <know> the way to <there>.");

        // The average of what karma and wiliness lack to 100: karma 60 and wiliness 40 give (40 +
        // 60) / 2 = 50. With both at 100 the danger is 0 and can't beat any roll.
        const float danger = ((100 - Hero().Att_karma) + (100 - Hero().Att_wiliness)) / 2;
        if (danger > GetRandomNumber(0, 100)) {
            // The crossing takes over from here. This card then neither arrives nor counts the
            // wander as a success.
            return FollowWith(ScenarioRegistry::Make("ScenarioGameCrosser", &destination));
        }
        // Arrive gets this card as well as the destination and hands back the line for the log.
        Log(Homes::Arrive(*this, destination));
        Life->NumSuccessfulWanders++;
    }
};
const Registered<ScenarioWanderRememberWay> rememberWay;

// Comes when the hero neither knows the way nor hits on it at once. Thinking leads to the memory
// game, giving up to the forgotten way.
class ScenarioWanderMemory final : public WayCard {
public:
    static constexpr const char* Name = "ScenarioWanderMemory";
    explicit ScenarioWanderMemory(SimHabitat& destination) : WayCard(Name, destination) {}

    std::string EmojiString() const override { return EmojiHub::EmojiForHabitat(destination.HabitatType); }

private:
    enum { THINK, GIVE_UP };

    void Tell() override {
        ExteriorTitle = "Street";
        Title = destination.Name;
        NameTheWay("remembering", "figuring out");
        Show("You're having a hard time <know> how to get to <there>.\n\nWhat will you do?");
        Offer(THINK, IsOldWay() ? "Dig deep in my memory" : "Try harder to figure it out");
        Offer(GIVE_UP, "Never mind");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        // Giving up counts as forgetting: ScenarioWanderForgotWay marks the destination, which
        // rules out another attempt at this age.
        FollowWith(
            ScenarioRegistry::Make(id == THINK ? "ScenarioGameMemory" : ScenarioWanderForgotWay::Name, &destination));
    }
};
const Registered<ScenarioWanderMemory> memory;

// ---- Setting out

class ScenarioWander final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioWander";
    ScenarioWander() : HomeCard(Name) {}

private:
    // A former home, or where the hero has sniffed out a lost animal.
    static bool IsDestination(const SimHabitat& habitat) {
        // These two are ruled out first, so not even a located lost animal makes them a
        // destination.
        if (habitat.IsCurrent() || habitat.HabitatType == HABITAT::PET_STORE) return false;
        // A lost animal outweighs the rest: its habitat is offered even if it is retired or the
        // hero never lived there. A former home must still be in use.
        return habitat.HeroLocatedLostAnimalHere || (!habitat.HabitatRetired && HeroOnceLeft(habitat));
    }

    void Tell() override {
        HasDismissButton = true;
        ExteriorTitle = "Street";
        Title = "Wander";
        Show("Wander to a different habitat today!");
        // A copy of the city's list, so the filtering and shuffling below leave the city alone.
        destinations = City().HabitatArray;
        std::erase_if(destinations, [](const SimHabitat* habitat) { return !IsDestination(*habitat); });
        destinations = GameReference::RandomizeOrderOfArray(destinations);
        // Added after the shuffle so that the new street stays at the bottom. It also keeps the
        // drop-down from being empty when no habitat qualifies.
        destinations.push_back(nullptr);
        AddDropDown("Pick your destination", destinations,
                    [](const SimHabitat* habitat) { return habitat ? habitat->Name : "Find a new street..."; });
        Offer(0, "Do it");
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        // The answer is an index into the list as Tell left it, so the order of destinations must
        // not change between Tell and Chosen.
        SimHabitat* const destination = destinations[answers.DropDowns[0]];
        if (!destination) return FindNewStreet();
        FollowWith(ScenarioRegistry::Make(CardForTheWayTo(*destination), destination));
        Log("I decided to wander over to " + Homes::Called(*destination) + ".");
    }

    // A way once found is known for good; a forgotten one stays forgotten for this age-up.
    const char* CardForTheWayTo(const SimHabitat& destination) const {
        const int forgotten = destination.HeroAgeAtLastForgotWayHere;
        // Zero stands for never forgotten. Without that test, a hero of age 0 would seem to have
        // forgotten the way to every untouched destination.
        if (forgotten != 0 && forgotten == Hero().Age) return ScenarioWanderForgotWay::Name;
        // A known way needs no roll. Otherwise intelligence must exceed the roll: 70 beats a 40
        // but not a 70, and a miss leads to ScenarioWanderMemory, not to failure.
        const bool knowsIt = destination.HeroKnowsWayHere || Hero().Att_intelligence > GetRandomNumber(0, 100);
        return knowsIt ? ScenarioWanderRememberWay::Name : ScenarioWanderMemory::Name;
    }

    void FindNewStreet() {
        // Only one new street for each age. Being driven off a street sets the same field, so that
        // move uses up the chance too.
        if (Life->AgeAtLastWanderedToNewStreet == Hero().Age) {
            Result({"No luck"}, "You were unable to find a new street to wander to.");
            return;
        }
        Life->NumSuccessfulWanders++;
        Life->AgeAtLastWanderedToNewStreet = Hero().Age;
        SimHabitat& street = Homes::NewStreet();
        FollowWith(TransitionToNewHabitat(street));
        Log("I discovered a new street called " + street.Name + ".");
    }

    std::vector<SimHabitat*> destinations;  // the last is null: a new street
};
const Registered<ScenarioWander> wander;

// ---- At the door

class ScenarioWanderShelter final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioWanderShelter";
    explicit ScenarioWanderShelter(SimHabitat& shelter) : HomeCard(Name), shelter(shelter) {}

private:
    void Tell() override {
        Title = "Shelter";
        Texts.Set("there", shelter.Name);
        // There may be nobody to name, so both wordings below are needed. The hero ends up in the
        // cage either way.
        About(Homes::PersonAtTheDoor(shelter));
        if (Subject()) {
            Say("You have been greeted at the door of <there> by <someone>.\n\n<he/she> pulled you inside and stuck "
                "you in a cage.",
                "I was greeted at <there> by <someone> who stuck me in a cage!");
        } else {
            Say("You have reached the door of <there>.\n\nSomebody pulled you inside and stuck you in a cage.",
                "I was greeted at <there> by somebody who stuck me in a cage!");
        }
        FollowWith(TransitionToNewHabitat(shelter));
    }

    SimHabitat& shelter;
};
const Registered<ScenarioWanderShelter> atShelter;

using enum ACT;

// How an act goes down at the door: the person's goodwill and the bonus, times the share.
struct Reception {
    ACT Id;
    // With goodwill 60, BARK gives (60 + 0) * 0.5 = 30 and TRICK gives (60 + 90) * 0.5 = 75. The
    // bonus is added before the share is taken, so half of it is lost here.
    float Bonus = 0, Share = 0;
    int Alarm = 0;    // chances in five that an unkind adult thinks of animal control
    int Penalty = 0;  // to discipline, karma and the person's liking
};
// RUN_AWAY and ATTACK have no row because Acted deals with both before it looks one up. An act
// that is newly offered at the door needs a row here.
constexpr Reception ON_THE_DOORSTEP[] = {
    {SNARL, 0, 0.25f},         {BARK, 0, 0.5f},           {BARE_TEETH, 0, 0.25f},  {JUMP, 0, 1},
    {LUNGE, 0, 0.3f},          {URINATE, 0, 0.1f, 5, -4}, {SPRAY, 0, 0.1f, 5, -4}, {HISS, 0, 0.4f, 2, -2},
    {SCREECH, 0, 0.5f, 2, -2}, {FLASH, 0, 0.3f, 1, -1},   {VOMIT, 0, 0.2f, 4, -4}, {TRICK, 90, 0.5f},
    {PUPPY_EYES, 90, 0.5f},    {WHIMPER, 80, 0.5f},       {AVOID_EYES, 0, 1},      {MEOW, 90, 0.5f},
    {BRUSH_UP, 85, 0.5f},      {LICK, 85, 0.5f},          {NUZZLE, 90, 0.5f},      {LOOK_ASHAMED, 80, 0.5f},
};
constexpr ACT BEGGING[] = {PUPPY_EYES, WHIMPER, AVOID_EYES, MEOW, BRUSH_UP, LICK, NUZZLE, LOOK_ASHAMED, TRICK};
constexpr OwnAct AS_A_CALLER[] = {
    {.Id = RUN_AWAY,
     .Result = "You ran back home to <home>.",
     .Log = "I ran back home to <home>.",
     .Choice = "Run away"},
    {.Id = PUPPY_EYES, .Result = "You gave <someone> puppy dog eyes."},
    {.Id = WHIMPER, .Result = "You whimpered at <someone>."},
    {.Id = AVOID_EYES, .Result = "You avoided <someone-possessive> gaze."},
    {.Id = MEOW, .Result = "You meowed at <someone>."},
    {.Id = BRUSH_UP, .Result = "You brushed up against <someone>."},
    {.Id = LOOK_ASHAMED, .Result = "You looked ashamedly at <someone>."},
};

// Tell picks the person at the door and offers the acts, Acted sorts out running and attacking,
// and BeReceived settles any other act: the hero is taken in, reported or shut out. The household
// and the person keep marks of bad visits, which weigh on later ones.
class ScenarioWanderHousehold final : public ActCard {
public:
    static constexpr const char* Name = "ScenarioWanderHousehold";
    explicit ScenarioWanderHousehold(SimHabitat& household) : ActCard(Name, {}, AS_A_CALLER), household(household) {}

    // Tell uses the person at the door without a null check, so the card is dropped once the
    // household has no main human.
    bool StillFits() override { return HomeCard::StillFits() && household.GetMainHuman(); }
    std::string EmojiString() const override { return household.EmojiString(); }

private:
    // Goes by the household and not the person: whoever opens the door of a former home counts as
    // known.
    bool DoesHeroKnowPerson() const { return HeroOnceLeft(household); }

    void Tell() override {
        Title = household.Name;
        CustomSoundFileName = "kv9_sndDoorbell.aiff";
        person = Homes::PersonAtTheDoor(household);
        About(person);
        // A known person goes by full name in both texts. For a stranger, greeter becomes
        // something like "a young man named" plus the name for the first line, while personString
        // is the short form for later lines.
        std::string greeter = personString = person->Name.FullName();
        if (!DoesHeroKnowPerson()) {
            const std::string term =
                DataHub::GetGenericTermForPersonOfGenderAndAge(person->PronounGender(), person->Age);
            greeter = GameReference::AddIndefiniteArticleToString(term) + " named " + greeter;
            personString = "the " + term;
        }
        CallSubject(personString);
        Texts.Set("home", Homes::Called(Home()));
        Say(greeter + " just answered the door.",
            "I was greeted at the door of " + Homes::Called(household) + " by " + greeter + ".");
        AddRow("Smells Like", Portraits::Smell(*person));
        Ask("What will you do?");
        // Attacking and running away are offered by name. The other two choices come from a group
        // each, one aggressive and one begging.
        OfferAct(ATTACK);
        OfferAct(RUN_AWAY);
        OfferOneOf(AGGRESSIVE_ACTS);
        OfferOneOf(BEGGING);
    }

    void Acted(const Act& act) override {
        if (act.Id == RUN_AWAY) {
            return Narrate(act, {"Byeee", "Ding dong ditched", "They were scary", "Just saying hello", "Yea, nevermind",
                                 "On second thought-"});
        }
        if (act.Id == ATTACK) {
            // HasBadMemories reads this on later visits, whatever comes of the attack.
            household.HeroAgeAtLastAttackedPerson = Hero().Age;
            return FollowWith(CustomAttackOnPerson(*person, CUSTOM_ATTACK_PERSON_SITUATION::WHO_OPENS_DOOR_AFTER_WANDER,
                                                   {.PersonString = personString}));
        }
        // The score picks only the titles here. How the person takes the act is decided by the
        // table row below.
        if (act.Score >= 0)
            Narrate(act,
                    {"Adopt me!", "Toe beans crossed", "Worth a shot!", "Rolling the dice", "Come on... come on..."});
        else
            Narrate(act, {"& what?!", "Silly human", "You like that?", "Come get some!", "What are you gonna do?"});
        BeReceived(RowFor(ON_THE_DOORSTEP, act));
    }

    void BeReceived(const Reception& reception) {
        // Someone from a former home judges by the relationship, a stranger by general kindness.
        // The value is read before the penalty is applied, so a bad act lowers the liking for
        // later visits but not the goodwill of this one.
        const float goodwill = DoesHeroKnowPerson() ? person->HeroRelationshipStrength : person->Att_kindness;
        const float warmth = (goodwill + reception.Bonus) * reception.Share;
        const int penalty = reception.Penalty;
        if (penalty < 0) Apply({.Discipline = penalty, .Karma = penalty, .Someone = penalty});

        // Warmth weighs three times as much as the hero's attention. With attention 40 and warmth
        // 30 the chance value is (40 + 90) / 4 = 32.5; with warmth 75 it is (40 + 225) / 4 =
        // 66.25. Bad memories or a refusal at this age rule it out before any roll.
        if (!HasBadMemories() && !HasRefusedAlready() &&
            (Hero().Att_attention + 3 * warmth) / 4 > GetRandomNumber(0, 100)) {
            // An act with a penalty can still succeed, but earns no happiness or liking.
            if (penalty == 0) Apply({.Happiness = 3, .Someone = 3});
            return BeTakenIn();
        }
        CallsAnimalControl(reception.Alarm, warmth) ? BeReported() : BeShutOut(penalty < 0 && warmth < 30);
        // Must come after CallsAnimalControl, which asks whether the hero was refused before. Set
        // earlier, it would make a first refusal look like a second, and every unkind adult would
        // call. A child leaves no mark, so the hero can try again at the same age.
        if (person->Age >= ADULT_AGE) person->HeroAgeAtLastRejectedHero = Hero().Age;
    }

    bool HasRefusedAlready() const { return person->HeroAgeAtLastRejectedHero == Hero().Age; }

    // These marks belong to the household, so they count against the hero whoever opens. A killed
    // person is held against it longest, a killed animal shortest.
    bool HasBadMemories() const {
        return HappenedWithin(4, household.HeroAgeAtLastKilledAnimal) ||
               HappenedWithin(8, household.HeroAgeAtLastAttackedPerson) ||
               HappenedWithin(16, household.HeroAgeAtLastKilledPerson);
    }

    bool CallsAnimalControl(int alarm, float warmth) const {
        // Comes before the memories, so a child or a person with kindness of 50 or more never
        // calls, not even after a killing.
        if (person->Age < ADULT_AGE || person->Att_kindness >= 50) return false;
        if (HasRefusedAlready() || HasBadMemories()) return true;
        // Both rolls must go against the hero. An alarm of 0 can't pass the first. For HISS with
        // goodwill 30, warmth is 12, so 88 has to beat the second roll.
        return GetRandomNumber(0, 5) < alarm && 100 - warmth > GetRandomNumber(0, 100);
    }

    void BeTakenIn() {
        FollowWith(TransitionToNewHabitat(household));
        Conclude({"Take me home",
                  "You mean it?!",
                  "You're much too kind!",
                  {"Gonna like it here", !DoesHeroKnowPerson()},
                  "Off the streets!",
                  "A place to call home"},
                 "<someone> took <you/me> in!");
    }

    void BeReported() {
        Apply({.Happiness = -5});
        FollowWith(ShelterDropOffByAnimalControl(nullptr));
        Conclude({"Noooooooooo!", "I was kidding!", "Took it too far!", "Yo! Chill!", "Am I that scary?", "Zero chill"},
                 "<someone> called animal control on <you/me>!");
    }

    void BeShutOut(bool slams) {
        // The first wording is for the card, the second for the hero's own log, because Conclude
        // sends one text to both.
        Texts.Set("slammed", "in your face", "on me");
        Conclude({"Could've just said bye", "Why, I never!", "Just plain rude", "Almost got my tail"},
                 slams ? "<someone> slammed the door <slammed>!" : "<someone> closed the door on <you/me>.");
    }

    // The text serves the card and the log alike, so it needs forms such as <you/me> where the two
    // differ.
    void Conclude(Titles titles, std::string_view text) {
        FollowWithNews(titles, text);
        Log(text);
    }

    SimHabitat& household;
    // Null until Tell has chosen somebody. Acted and the methods it calls rely on that.
    SimPerson* person = nullptr;
    std::string personString;  // the name, or "the young man"
};
const Registered<ScenarioWanderHousehold> atHousehold;

}  // namespace
}  // namespace Tavrine
