// What the hero does by itself while people are around: it shows off, plays or acts up.
#include <algorithm>

#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "data/WordInUse.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Homes.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/Surroundings.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// The young are forgiven much. What is left may be 0: no offense.
int OffenseAtHerosAge(int offense) {
    const SimSuperPetHero& hero = Now::Hero();
    // Up to age 1 two points are forgiven, then one until the hero is grown. An offense of 3 is
    // thus 1, 2 or 3 with the years.
    const int forgiven = hero.Age <= 1 ? 2 : hero.IsGrownUp() ? 0 : 1;
    // An offense of 1 at age 1 would come to -1, hence the floor.
    return std::max(offense - forgiven, 0);
}

// ---- Showing off

// In a shelter or a pet store the hero performs for the visitors. Only the first try of an age-up can find it a home.
class ScenarioAttention final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioAttention";
    ScenarioAttention() : HomeCard(Name) {}

    // The card makes sense only while there are visitors to see the hero, so it lapses once the
    // hero is no longer on display.
    bool StillFits() override { return HomeCard::StillFits() && Now::IsOnDisplay(); }

private:
    // Limits the drawn methods only; every fitting mastered trick is added on top.
    static constexpr size_t METHODS = 8;

    // One or the other.
    struct Routine {
        // DrawRoutines sets exactly one of the two pointers. Entry and Chosen test Trick and take
        // Method for granted when it is null, so a Routine with neither would break both.
        const DataAttentionMethod* Method = nullptr;
        const DataTrick* Trick = nullptr;

        std::string Entry() const {
            return Trick ? '"' + Trick->Name + "\" trick"
                         : GameReference::CapitalizeFirstLetterOfSentenceString(Method->Name);
        }
    };

    void Tell() override {
        const bool isStore = Home().HabitatType == HABITAT::PET_STORE;
        HasDismissButton = true;
        ExteriorTitle = Home().TypeString();
        Title = "Attention";
        Texts.Set("habitat-type", isStore ? "pet store" : "shelter");
        Show(isStore ? "Try to attract someone to buy you today!" : "Try to attract someone to adopt you today!");
        DrawRoutines();
        AddDropDown("Pick your method", routines, [](const Routine& routine) { return routine.Entry(); });
        Offer(0, "Do it");
    }

    void DrawRoutines() {
        const HABITAT here = Home().HabitatType;
        // Without this a second drawing would add to the first.
        routines.clear();
        for (const auto* method :
             DataHub::GetRandomAttentionMethodForSuperPetInHabitat.Some(METHODS, HeroSpecies(), here)) {
            routines.push_back({.Method = method});
        }
        for (const SimTrick* experience : Life->TrickArray) {
            const DataTrick* trick = experience->Data();
            // A trick may have no data, so that is tested before anything is read from it. It must
            // also be mastered and suit the place.
            if (trick && experience->IsMastered() && trick->FitsHabitat(here)) routines.push_back({.Trick = trick});
        }
        // Mixes tricks in among the methods. The drop-down's answer is an index into this order,
        // so the list must stay as it is until Chosen.
        routines = GameReference::RandomizeOrderOfArray(routines);
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        // The checked at() throws on an index outside the list instead of reading past its end.
        const auto [method, trick] = routines.at(answers.DropDowns[0]);
        if (trick) {
            Texts.Set("doing-trick", '"' + trick->Snippet + '"');
            Result({"Showtime!", "I do my little routine", "Ta-daaa!", "You know you want one", "I know tons of 'em"},
                   "You showed off your <doing-trick> trick to everyone who visited the <habitat-type>.");
            Log("I showed off my <doing-trick> trick at the <habitat-type>.");
            // A trick annoys nobody, and the harder it is, the more it appeals.
            return Perform(trick->DifficultyScore, 0);
        }
        Result(
            {"Did you see me?", "Woah, hey! Look at me!", "Any takers?", "Just ordinary pet things", "I'm here too-"},
            method->Scenario);
        Log(method->LogVersion);
        // Half the effectiveness counts as appeal: a method rated 8 appeals as much as a trick of
        // difficulty 4.
        Perform(method->EffectivenessScore * 0.5f, method->AnnoyanceScore);
    }

    // Settles the bad side first, on each try, and then gives only the first try of the age-up its
    // chance of a home.
    void Perform(float appeal, int annoyance) {
        const bool isRepeat = !IsFirstThisAgeUp(Life->AgeAtLastSeekAttention);
        // Annoyance counts for 3 at most and a repeat adds one more: annoyance 5 on a second try
        // gives -4. A trick on the first try gives 0.
        const int impact = -std::min(annoyance, 3) - isRepeat;
        if (impact != 0) Apply({.Respect = impact, .Everybody = impact});
        // Repeating alone does not bother the animals, but once the method annoys they take the
        // whole impact, the point for the repeat included.
        if (annoyance != 0) Apply({.AllAnimals = impact});
        if (isRepeat) return;

        // Appeal 3 with attention 50 gives (60 + 50) / 2 = 55.
        float chance = (appeal * 20 + Hero().Att_attention) / 2;
        // Strong appeal goes half the remaining way to 100. Appeal 4 with attention 50 gives 65,
        // lifted to 82.5.
        if (appeal >= 4) chance = (chance + 100) / 2;
        if (chance > GetRandomNumber(0, 100)) FollowWith(ScenarioRegistry::Make("ScenarioAdoptionOpportunity"));
    }

    std::vector<Routine> routines;
};
const Registered<ScenarioAttention> attention;

// ---- Playing

class ScenarioPlay final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioPlay";
    ScenarioPlay() : HomeCard(Name) {}

private:
    void Tell() override {
        const auto* row = DataHub::GetPlayScenario(HeroSpecies(), Home().HabitatType, Arg::IsBaby{Hero().Age < 2});
        Say(row, "<you/I> chased <your/my> tail.");
        // Without a row the score is 0, which DrawEnjoyment treats as anybody's guess.
        const int score = row ? row->EnjoymentScore : 0;
        const float enjoyment = DrawEnjoyment(score);
        // A recent funeral mutes the cheerful titles however high the enjoyment is, leaving
        // "Something to do".
        const bool isSad = Surroundings::IsFuneralRecent(), isFun = enjoyment >= 50 && !isSad;
        BeDeed({{"Something to do", isSad},
                {"Commence: Playtime", !isSad},
                {"All play, no work", !isSad},
                {"Press play", !isSad},
                {"SO much fun", isFun},
                {"Isn't this fun?!", isFun},
                {"Thoroughly entertained", isFun}});
        AddBar("Enjoyment", enjoyment);
        // Comes before the once-per-age-up check, so things can get broken on later plays too. The
        // && keeps MaybeBreakSomething from running unless the row allows it.
        const bool brokeSomething = row && row->CanBreakSomething && MaybeBreakSomething();
        // Playing again in the same age-up brings no gains and no visitor.
        if (!IsFirstThisAgeUp(Life->AgeAtLastPlay)) return;

        const bool isGreatFun = score > 2;
        const int good = isGreatFun ? 2 : 1;
        Apply({.Happiness = good, .Health = good});
        if (isGreatFun || !Hero().IsGrownUp()) Apply({.Respect = -1, .Everybody = 1});
        // After an accident no visitor is sought. Otherwise the result below is shown only if one
        // was found.
        if (brokeSomething || !FollowWithIfAny(Homes::MaybeAttractVisitor(150))) return;
        Result({{"Like what you see?", Hero().IsGrownUp()},
                "They're noticing",
                "Center of attention",
                "Take the spotlight",
                "Potential offer incoming"},
               "You caught someone's attention while you were playing!");
    }

    // One time in five it is anybody's guess.
    static float DrawEnjoyment(int score) {
        // Each score from 1 to 5 owns a band of twenty: a 4 starts at 60 and can add up to 20. A
        // score outside that range is always left to chance.
        const bool isAsExpected = GetRandomNumber(0, 5) <= 3 && score >= 1 && score <= 5;
        return isAsExpected ? 20 * (score - 1) + GetRandomNumber(0, 20) : GetRandomNumber(0, 101);
    }

    // The older somebody is, the more they own.
    bool MaybeBreakSomething() {
        const std::vector<SimPerson*> persons = Home().GetAllAliveHumans();
        // Ages serve as the weights, so a grown-up is likelier to be the owner than a child.
        const auto owner = GameReference::PickWeighted(persons, &SimPerson::Age);
        // The end iterator means nobody could be picked, and it must be ruled out before owner is
        // dereferenced below. On the street nothing gets broken.
        if (owner == persons.end() || Now::IsAt(HABITAT::STREET)) return false;
        // Good karma and wiliness each get a chance to prevent it, and both draws must beat the
        // hero. Karma 70 or wiliness 100 rules it out; karma 35 and wiliness 50 leave about one
        // chance in four.
        if (Hero().Att_karma >= GetRandomNumber(0, 70) || Hero().Att_wiliness >= GetRandomNumber(0, 100)) return false;
        const DataBreakThing* thing = DataHub::GetRandomBreakThing(Home().HabitatType, Arg::Age{(*owner)->Age});
        if (thing) Break(*thing, **owner);
        // The pointer turns into the answer: true if something was found and broken, false if no
        // thing suited the place and the owner's age.
        return thing;
    }

    void Break(const DataBreakThing& thing, SimPerson& owner) {
        // Phrased once and stored before FaceAnger is called, because the misdeed told there
        // contains <item>.
        const std::string item = Phrase(thing.Item);
        Texts.Set("item", item);
        AlsoAbout("owner", &owner);
        const bool isAtHome = Now::IsAt(HABITAT::HOUSEHOLD);
        const std::string whose = isAtHome ? "<owner-possessive>" : "the";
        // Asked for ahead of the result, since its value fills the anger bar. The hero's age
        // softens the offense first.
        const float anger = FaceAnger(owner, OffenseAtHerosAge(thing.OffenseScore));
        const bool isToy = owner.Age < 13;
        Result({"Oops",
                "It wasn't like that before?",
                "*Whistles away*",
                "What was that-",
                "It was in my way",
                "Gravity did that",
                {"Curiosity killed the toy", isToy},
                {"TOY! MEET YOUR MAKER", isToy}},
               "You accidentally broke " + whose + " <item> while you were playing!")
            .BarGraphArray = {
            {Parse(isAtHome ? "<owner-his> Anger" : "Anger"), anger, BAR_GRAPH_COLOR_SCHEME::ALL_RED}};
        Log("I accidentally broke " + whose + " <item>!");
        if (DataHub::BONG.IsIn(item)) Earn("acBongBreak");
    }

    // A scolding may follow. Gives the owner's anger, which is half as bad without one.
    float FaceAnger(const SimPerson& owner, int offense) {
        // An offense forgiven down to 0 leaves a trace of annoyance and nobody to answer to.
        if (offense < 1) return GetRandomNumber(0, 5);
        // A child of five or less with willpower under 70 starts at 75 or more, whatever its
        // kindness or its fondness for the hero.
        const bool throwsTantrum = owner.Age <= 5 && owner.Att_willpower < 70;
        // For the rest, kindness 60, relationship 40 and offense 3 give (200 - 100 + 50) / 3 = 50.
        // Each further point of offense adds about 8.
        float anger = throwsTantrum
                          ? 75 + GetRandomNumber(0, 25)
                          : (200 - owner.Att_kindness - owner.HeroRelationshipStrength + 25 * (offense - 1)) / 3;
        // Moves the anger by up to 10 either way, so 50 ends between 40 and 60. The clamp keeps it
        // fit for the bar.
        anger = std::clamp(anger - 10 + GetRandomNumber(0, 20), 0.f, 100.f);

        // The one who scolds need not be the one whose thing it was, so judge and owner are kept
        // apart in the texts.
        SimPerson* judge = Home().GetMainDisciplinarianHuman();
        AlsoAbout("judge", judge);
        // Compares addresses: the same person object means the judge is scolding over their own
        // thing.
        const bool isAnothers = judge != &owner && Now::IsAt(HABITAT::HOUSEHOLD);
        Texts.Set("whose", GameReference::AddPossessionToNameString(owner.Name.FirstName));
        const char* misdeed = isAnothers ? "breaking <whose> <item>" : "breaking <judge-his> <item>";
        // When AnswerTo gives false the anger is halved, 50 to 25.
        return AnswerTo(judge, offense, misdeed) ? anger : anger / 2;
    }
};
const Registered<ScenarioPlay> play;

// ---- Acting up

// It costs the hero its good name with the people and, once in an age-up, earns it one with the animals.
class ScenarioActUp final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioActUp";
    ScenarioActUp() : HomeCard(Name) {}

private:
    void Tell() override {
        BeDeed({"That felt great", "No regrets", "It's nice to get loose", "An outlaw on four paws",
                "Somebody had to do it"});
        const auto* row = DataHub::GetActUpScenario(HeroSpecies(), Home().HabitatType);
        // Stands in when nobody aged six or more is found. Otherwise the person introduced below
        // supplies the wording.
        Texts.Set("human-possessive", "somebody's");
        // Somebody old enough to have keys, a chair and a lunch.
        Texts.Person = Now::AnyPerson([](const SimPerson& person) { return person.Age >= 6; });
        if (Texts.Person) Texts.Introduce("human", *Texts.Person);
        Say(row, "<you/I> ran around and knocked things over.");

        const int mischief = row ? row->OffenseScore : 1;
        // Discipline and karma pay for the whole mischief. Only what the people hold against the
        // hero is softened by its age.
        Apply({.Discipline = -mischief, .Karma = -mischief});
        const int offense = OffenseAtHerosAge(mischief);
        // A young hero whose mischief is forgiven entirely faces no scolding.
        if (offense > 0) AnswerTo(Home().GetMainDisciplinarianHuman(), offense, row ? row->DisciplineSnippet : "");
        // Respect comes from the softened offense, up to 3: mischief 5 earns a grown hero 3, while
        // mischief 2 at age 1 earns nothing.
        if (IsFirstThisAgeUp(Life->AgeAtLastActUp)) Apply({.Respect = std::min(offense, 3)});
    }
};
const Registered<ScenarioActUp> actUp;

}  // namespace
}  // namespace Tavrine
