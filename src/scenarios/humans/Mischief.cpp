// The hero is rude to a person, or plays a prank on one.
#include <algorithm>

#include "content/Health.h"
#include "content/PersonEncounters.h"
#include "core/EnumTables.h"
#include "core/Random.h"
#include "data/WordInUse.h"
#include "scenarios/framework/Deeds.h"
#include "scenarios/humans/HumanCard.h"
#include "scenarios/humans/Humans.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// ---- Aggression

struct Outburst {
    HUMAN_AGGRESSION Id;
    ACT Act;  // its row in the table of acts has the card's text
    // Tell uses the second number for persons under six. A jump costs 2 with a grown-up but 5 with
    // a small child.
    int Offense, OffenseToSmallChild;
    int Shame;  // off the hero's discipline and karma
    const char* Log;
    Titles Quips;
    // Null in each row but URINATE, where Tell falls back on the act's own Offense.
    const char* Misdeed = nullptr;  // where it isn't the act's
};
// clang-format off
constexpr Outburst OUTBURSTS[] = {
    {HUMAN_AGGRESSION::SNARL, ACT::SNARL, 2, 3, 2, "I snarled at <someone>.",
     {"Back up, buddy", "See these canines?", "I WILL bite", "You should run", "Not playing around"}},
    {HUMAN_AGGRESSION::BARK, ACT::BARK, 2, 3, 2, "I barked at <someone>.",
     {"Turn it up", "Loud & proud", "Said it with my chest", "Ruffing about", "Barked up the wrong tree"}},
    {HUMAN_AGGRESSION::JUMP, ACT::JUMP, 2, 5, 2, "I jumped on <someone>.",
     {"No coin?", "Spring loaded", "Piggyback ride!", "10 points", "A real jump scare"}},
    {HUMAN_AGGRESSION::LUNGE, ACT::LUNGE, 3, 5, 3, "I lunged at <someone>.",
     {"Why'd you flinch?!", "Two for flinching", "Don't blink", "Coming in HOT", "You scared?"}},
    {HUMAN_AGGRESSION::URINATE, ACT::URINATE, 5, 5, 4, "I urinated on <someone-possessive> <part>.",
     {"Scattered showers", "Don't mind me", "Mistaken for a tree", "A sneaky tinkle", "Whizzing by"},
     "urinating on <his/her> <part>"},
    {HUMAN_AGGRESSION::SPRAY, ACT::SPRAY, 5, 5, 4, "I sprayed <someone> on <his/her> <part>.",
     {"Signed in the corner", "PWNED", "Mist or jet setting?", "Spray painted", "Spray it, don't say it"}},
    {HUMAN_AGGRESSION::HISS, ACT::HISS, 2, 3, 2, "I hissed at <someone>.",
     {"Hissed off", "Hissy fit", "Meow I'm mad", "I'm warning you", "No more nice cat"}},
};
// clang-format on

class ScenarioHumanAggression final : public DeedCard {
public:
    static constexpr const char* Name = "ScenarioHumanAggression";
    ScenarioHumanAggression(SimPerson& person, HUMAN_AGGRESSION type)
        : DeedCard(Name, person), outburst(RowIn<OUTBURSTS>(type)) {}

private:
    void Tell() override {
        const Act act = GetAct(outburst.Act);
        // Five is still small, six is not.
        const bool isSmall = person.Age < 6;
        BeDeed(outburst.Quips);
        Say(act.Result, outburst.Log);
        const int offense = isSmall ? outburst.OffenseToSmallChild : outburst.Offense;
        // The table holds positive costs, which are negated here. Lunging at a five-year-old takes
        // 3 off discipline, 3 off karma and 5 off Someone; at an adult the last is 3.
        Apply({.Discipline = -outburst.Shame, .Karma = -outburst.Shame, .Someone = -offense});
        // Takes the same offense as the line above, so the loss and the reaction are about equally
        // grave.
        Misbehave(&person, offense, outburst.Misdeed ? outburst.Misdeed : act.Offense);
    }

    // Points into OUTBURSTS, which lives as long as the program, so the reference stays good.
    const Outburst& outburst;
};
const Registered<ScenarioHumanAggression> aggression;

// ---- Bad manners

// Unless both are grown it is a plain sniff.
class ScenarioHumanSniff final : public DeedCard {
public:
    static constexpr const char* Name = "ScenarioHumanSniff";
    explicit ScenarioHumanSniff(SimPerson& person) : DeedCard(Name, person) {}

private:
    void Tell() override {
        // This one flag settles the act, the log line and whether the achievement can be earned,
        // so they cannot contradict each other.
        const bool isRude = MayDo(ACT::SNIFF_BUTT);
        const Act act = GetAct(isRude ? ACT::SNIFF_BUTT : ACT::SNIFF);
        Say(act.Result, isRude ? "I sniffed <someone-possessive> butt. <He/She> smelled like <smell>."
                               : "I sniffed <someone>. <He/She> smelled like <smell>.");
        // The last two titles can come up only when the person's smell is one of the SWEAT words.
        const bool isSweaty = DataHub::SWEAT.IsIn(person.Smell);
        BeDeed({"A big whiff",
                "Analyzing scent...",
                "What a unique smell",
                {"Something's sour", isSweaty},
                {"I think I'm gonna be sick", isSweaty}});
        // Somebody else speaks up for a small child.
        const std::string misdeed = person.Age <= 4 ? "sniffing " + person.Name.FirstName : act.Offense;
        // The person adjusts a base offense of 1. If nothing above 0 is left, nobody takes the
        // hero to task.
        if (const int offense = person.GetAdjustedOffenseScore(1); offense > 0) AnswerTo(&person, offense, misdeed);
        // Takes both: a plain sniff of a sweaty person earns nothing.
        if (isRude && isSweaty) Earn("acSniffCrotch");
    }
};
const Registered<ScenarioHumanSniff> sniff;

// Works in two steps. Tell draws the targets and offers the choice; Chosen runs on the answers,
// decides whether the person puts up with it and shows one of two results.
class ScenarioHumanHump final : public ActCard {
public:
    static constexpr const char* Name = "ScenarioHumanHump";
    explicit ScenarioHumanHump(SimPerson& person) : ActCard(Name, &person), person(person) {}

    // The act must still be allowed to the hero as well, beyond what ActCard checks.
    bool StillFits() override { return ActCard::StillFits() && MayDo(ACT::HUMP); }

private:
    // The cap counts the leg, so at most eleven others join it.
    static constexpr size_t TARGETS = 12;

    void Tell() override {
        HasDismissButton = true;
        Title = "Hump";
        Show("Hump <someone> today!");
        DrawTargets();
        // The list shows "<his/her> leg", but what is stored is the bare name, since Chosen puts
        // it after a possessive of its own.
        AddDropDown("Pick your target", targets,
                    [this](const std::string& part) { return Parse("<his/her> " + part); });
        SliderArray = {{.Title = "Intensity", .HideValue = true, .DefaultSelectedPercentage = 0.1f}};
        Offer(0, "Do it", "Are you sure you want to hump <someone>?");
    }

    // The leg is always among them.
    void DrawTargets() {
        // Assigning starts the list afresh, so drawing again does not pile up targets.
        targets = {"leg"};
        for (const DataBodyPart* part : DataHub::GetRandomHumpableBodyPartForGender.Several(person.Gender)) {
            // The leg may be drawn too and is skipped, or it would be listed twice.
            if (part->Name != "leg" && targets.size() < TARGETS) targets.push_back(part->Name);
        }
        // Shuffled last, or the leg would always come first. The order must not change after this,
        // because the answer is an index into it.
        targets = GameReference::RandomizeOrderOfArray(targets);
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        // Set before either result is told, since both name the <target>.
        Texts.Set("target", targets[answers.DropDowns[0]]);
        // Kindness is the chance of being tolerated: at 30, a draw of 60 means a refusal. At 100
        // no draw is high enough to refuse.
        const bool refuses = person.Att_kindness < GetRandomNumber(0, 100);
        // The first time in an age-up is the lesser offense, 3 against 5. Being refused does not
        // lower it.
        const int offense = IsFirstThisAgeUp(person.HeroAgeAtLastHumped) ? 3 : 5;
        refuses ? BeShakenOff() : Hump(static_cast<int>(answers.Sliders[0]));
        // Follows both outcomes; only the wording tells a try from the deed.
        Misbehave(&person, offense, refuses ? "trying to hump <him/her>" : "humping <him/her>");
        Earn("acHumpClimax");
    }

    void BeShakenOff() {
        Result({"Just let me", "Is this a bad time?", "Stand still!", "It'll be quick...", "What's wrong?"},
               "You tried to hump <someone-possessive> <target> but <he/she> <rebuff>!");
        Log("I tried to hump <someone-possessive> <target> but <he/she> <rebuff>.");
    }

    void Hump(int intensity) {
        const float satisfaction = HumpSatisfaction(intensity, 300);
        // From 50 on, two more titles join the draw.
        const bool isSatisfied = satisfaction >= 50;
        Result({"No manners at all",
                "Nobody make eye contact",
                "We won't speak of this",
                {"Urges satisfied", isSatisfied},
                {"I really let loose", isSatisfied}},
               "You humped <someone-possessive> <target>!")
            .BarGraphArray = {{"Satisfaction", satisfaction}};
        Log("I humped <someone-possessive> <target>!");
        // Remembered on the life and not on the person, so going on to somebody else in the same
        // age-up brings no second gain. The offense in Chosen goes by the person's own record
        // instead.
        if (IsFirstThisAgeUp(Life->AgeAtLastHumpedHuman)) Apply({.Happiness = 2, .Health = 2});
    }

    SimPerson& person;
    // Filled by Tell and read by index in Chosen, so it has to be kept between the two.
    std::vector<std::string> targets;
};
const Registered<ScenarioHumanHump> hump;

// ---- Pranks

class ScenarioHumanMessWith final : public DeedCard {
public:
    static constexpr const char* Name = "ScenarioHumanMessWith";
    explicit ScenarioHumanMessWith(SimPerson& person) : DeedCard(Name, person) {}

private:
    void Tell() override {
        BeDeed({"Feeling mischievous", "Killing some time", "LOL", "I want somebody to bug", "Up to no good"});
        // May find nothing. Say then falls back on its plain sentence and the offense counts as 1.
        const auto* row =
            DataHub::GetMessWithHumanScenario(HeroSpecies(), Arg::Age{person.Age}, person.Gender, Home().HabitatType);
        Say(row, "<you/I> got in <someone-possessive> way.");
        // The same loss whatever the row says; only the offense varies with it.
        Apply({.Discipline = -3});
        Misbehave(&person, row ? row->OffenseScore : 1, "");
    }
};
const Registered<ScenarioHumanMessWith> messWith;

// In a home without much love, the one who has the least of it to give is asking for it.
class ScenarioHumanMessWithPush final : public UrgeCard {
public:
    static constexpr const char* Name = "ScenarioHumanMessWithPush";
    ScenarioHumanMessWithPush() : UrgeCard(Name, ScenarioHumanMessWith::Name) {}
    // All three must hold: little love at home, somebody who fits, and more than three age-ups
    // since this card last came.
    static bool ScenarioIsEligibleForRandomPush() {
        return Now::Home().GetLoveAttribute() < 40 && GetPerson() && Now::Life().AgeUpsSinceScenario(Name) > 3;
    }

private:
    // Both values must be under 50, and the negated sum makes the coldest person score highest: 20
    // and 10 give -30, which beats 40 and 40 with -80. It is null if nobody qualifies, which the
    // eligibility check relies on.
    static SimPerson* GetPerson() {
        return Now::BestPerson(
            [](const SimPerson& person) { return person.Att_kindness < 50 && person.HeroRelationshipStrength < 50; },
            [](const SimPerson& person) { return -(person.Att_kindness + person.HeroRelationshipStrength); });
    }

    // Searches anew instead of keeping the person found by the eligibility check, so it goes by
    // how things stand now.
    ScenarioSubject FindTarget() const override { return GetPerson(); }
};
const Registered<ScenarioHumanMessWithPush> urge;

}  // namespace

// The card class is hidden in this file, so this is how others make one of a given type.
std::shared_ptr<Scenario> HumanAggression(SimPerson& person, HUMAN_AGGRESSION type) {
    return std::make_shared<ScenarioHumanAggression>(person, type);
}

}  // namespace Tavrine
