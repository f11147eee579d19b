// The hero wants something from a person: to be close, to be fed, to be noticed.
#include <algorithm>

#include "content/PersonEncounters.h"
#include "core/EnumTables.h"
#include "core/Random.h"
#include "data/WordInUse.h"
#include "scenarios/framework/Deeds.h"
#include "scenarios/humans/HumanCard.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// Below this age a child gives the hero whatever it asks for.
constexpr int KNOWS_BETTER = 6;

// ---- Licking, nuzzling and cuddling

struct Caress {
    AFFECTION_TYPE Id;
    const char* Verb;  // "You tried to ..."
    // Also the key under which GetAct finds the sentence for the card. A cuddle doesn't use that
    // sentence, as DescribeCuddle writes its own.
    ACT Act;
    const char* Log;
    // Used twice for a caress that counts: as the gain in liking and as the strength passed to
    // Endear.
    int Score;
    // A pointer to a member, so that each row names its own age field in SimPerson. Because the
    // fields differ, a lick doesn't use up the nuzzle or the cuddle of the same age-up.
    int SimPerson::*HeroAgeAtLast;
};
// The card looks up its row by Id, so an AFFECTION_TYPE that is to be played needs a row here.
constexpr Caress CARESSES[] = {
    {AFFECTION_TYPE::LICK, "lick", ACT::LICK, "I licked <someone-possessive> <part>.", 2,
     &SimPerson::HeroAgeAtLastLick},
    {AFFECTION_TYPE::NUZZLE, "nuzzle up against", ACT::NUZZLE, "I nuzzled up against <someone-possessive> <part>.", 1,
     &SimPerson::HeroAgeAtLastNuzzle},
    {AFFECTION_TYPE::CUDDLE, "cuddle with", ACT::CUDDLE, "I cuddled with <someone>.", 3,
     &SimPerson::HeroAgeAtLastCuddle},
};

constexpr Titles REBUFFED = {"That stings", "Cold hearted", "Not even a little?", "Have you no emotion?",
                             "Not a single pet?"};

// Each caress wins a person over once in an age-up. It is good manners every time, even when it is turned down.
class ScenarioHumanAffection final : public DeedCard {
public:
    static constexpr const char* Name = "ScenarioHumanAffection";
    ScenarioHumanAffection(SimPerson& person, AFFECTION_TYPE type)
        : DeedCard(Name, person), caress(RowIn<CARESSES>(type)) {}

private:
    void Tell() override {
        // A cuddle has a consent check of its own; licking and nuzzling share the other one.
        const bool isWelcome = IsCuddle() ? person.WillCuddleWithHero() : person.WillAcceptAffectionFromHero();
        isWelcome ? BeWelcome() : BeRebuffed();
        Apply({.Discipline = 2, .Karma = 2});
    }

    void BeWelcome() {
        BeDeed(CaressQuips(caress.Id, AreBothGrownUp()));
        Say(IsCuddle() ? DescribeCuddle(Texts, person) : GetAct(caress.Act).Result, caress.Log);
        // A repeated caress still gets its title, text and log, and only the rewards below are
        // left out. The pointer to member picks the age that belongs to this caress.
        if (!IsFirstThisAgeUp(person.*caress.HeroAgeAtLast)) return;
        Apply({.Happiness = 1, .Someone = caress.Score});
        Endear(&person, caress.Score);
    }

    void BeRebuffed() {
        BeDeed(AreBothGrownUp() ? REBUFFED : Quips::YOUNG_AND_REFUSED);
        Texts.Set("caress", caress.Verb);
        Say("You tried to <caress> <someone> but <he/she> <rebuff>!",
            "I tried to <caress> <someone> but <he/she> <rebuff>.");
        // Unlike the gain in BeWelcome, this loss has no limit for an age-up: every rebuff costs
        // 2.
        Apply({.Happiness = -2});
        person.HeroAgeAtLastAffectionRejection = Hero().Age;
    }

    bool IsCuddle() const { return caress.Id == AFFECTION_TYPE::CUDDLE; }

    // Refers to a row of the constant table, which outlives every card, so nothing is copied.
    const Caress& caress;
};
const Registered<ScenarioHumanAffection> affection;

// ---- Begging

class ScenarioHumanBeg final : public DeedCard {
public:
    static constexpr const char* Name = "ScenarioHumanBeg";
    explicit ScenarioHumanBeg(SimPerson& person) : DeedCard(Name, person) {}

private:
    void Tell() override {
        BeDeed({"Gimmie gimmie gimmie", "I WANT", "I don't ask for much", "I'm BEGGING, c'mon", "You gonna deny me?"});
        const auto* row = DataHub::GetBegScenario(HeroSpecies());
        Say(row ? row->FeedbackScenario : "You begged from <someone>.", "I begged from <someone>.");
        // Asked once and handed on, since both the chance of success and the gain in liking depend
        // on the same answer.
        const bool isFirstTry = IsFirstThisAgeUp(person.HeroAgeAtLastBeg);
        WillGive(isFirstTry) ? BeFed(isFirstTry) : GoWithout();
    }

    // A no holds for the whole age-up.
    bool WillGive(bool isFirstTry) const {
        if (person.HeroAgeAtLastBegRejection == Hero().Age) return false;
        const float liking = person.HeroRelationshipStrength;
        // The sure cases come before the draw. Each needs only one line to be true, so somebody
        // with willpower 5 gives in even with no liking at all.
        if (liking > 90 && person.Att_willpower < 50) return true;
        if (liking > 10 && person.Att_kindness > 90) return true;
        if (person.Att_willpower < 10 || person.Age < KNOWS_BETTER) return true;
        // Liking 60, kindness 50 and willpower 40 make (60 + 50 + 100 - 40) / 3, about 56.7. A
        // first try succeeds up to a draw of 56; a later one has half the chance, about 28.3, and
        // succeeds up to 28. The float keeps the fraction.
        const float chance = (liking + person.Att_kindness + 100 - person.Att_willpower) / 3;
        return (isFirstTry ? chance : chance / 2) > GetRandomNumber(0, 100);
    }

    void BeFed(bool isFirstTry) {
        const auto* row =
            DataHub::GetRandomBegReward(HeroSpecies(), Arg::Kindness{person.Att_kindness}, Arg::Age{person.Age});
        // Without a row the hero gets a crust. The phrase is kept in a string so that the text and
        // the check for spaghetti below see the same food.
        const std::string reward = row ? Phrase(row->Item) : "a crust";
        Texts.Set("reward", reward);
        Result({"YES", "Let's GO!", "My tactics worked", "I always get my way", "Ask and receive"},
               "<someone> gave you <reward>!");
        Log("<he/she> gave me <reward>.");
        Apply({.Discipline = -1, .Karma = -1});
        // This age belongs to the hero's life and not to the person, so food from a second person
        // in the same age-up adds no more Happiness or Health. The liking below is counted for
        // each person instead.
        if (IsFirstThisAgeUp(Life->AgeAtLastBegReward)) Apply({.Happiness = 2, .Health = 1});
        if (isFirstTry) Apply({.Someone = 1});
        if (DataHub::SPAGHETTI.IsIn(reward)) Earn("acSpaghetti");
    }

    void GoWithout() {
        const bool isFirstNo = IsFirstThisAgeUp(person.HeroAgeAtLastBegRejection);
        // The offense is 1 for the first refusal of the age-up and 2 after that. When AnswerTo
        // takes the matter over, the refusal below is neither shown nor paid for.
        if (AnswerTo(&person, isFirstNo ? 1 : 2, "begging")) return;
        Apply({.Happiness = -1});
        const Titles titles = {"Nothing?!", "Empty pawed", "I'll be good!", "Stop being greedy!", "Meanie..."};
        // A strong will says no aloud, a weak one just looks away. At willpower 30 a draw of 29
        // leads to the refusal below, and a draw of 30 to being ignored.
        if (person.Att_willpower <= GetRandomNumber(0, 100)) return BeIgnored(titles);
        Result(titles, "<someone> refused to give you anything.");
        Log("<he/she> refused to give me anything.");
        Apply({.Someone = -1});
    }
};
const Registered<ScenarioHumanBeg> beg;

// ---- Company

// Some ways of being noticed earn praise or a scolding. After the others the person may or may not look up.
class ScenarioHumanSeekAttention final : public DeedCard {
public:
    static constexpr const char* Name = "ScenarioHumanSeekAttention";
    explicit ScenarioHumanSeekAttention(SimPerson& person) : DeedCard(Name, person) {}

private:
    void Tell() override {
        BeDeed({"Are they looking?", "Attention please!", "Look, real quick-", "Notice me!", "You can't ignore me"});
        const auto* row =
            DataHub::GetSeekHumanAttentionScenario(HeroSpecies(), Arg::Age{person.Age}, Home().HabitatType);
        Say(row, "<you/I> stared at <someone>.");
        const bool isFirstTry = IsFirstThisAgeUp(person.HeroAgeAtLastSoughtAttention);
        if (row && IsAnswered(*row)) return;
        // Small children always look up. For others the liking must beat the draw: at 40, a draw
        // of 39 gets the hero noticed and a draw of 40 doesn't.
        if (person.Age < KNOWS_BETTER || person.HeroRelationshipStrength > GetRandomNumber(0, 100)) {
            return BeNoticed(isFirstTry);
        }
        Title =
            DrawTitle({"I'm an animal too, ya'kno", "Oh right, nvm", "You dare brush me away", "Coldest of shoulders"});
        ShowColor(DataHub::GetNothingMoreScenario());
        Apply({.Happiness = -1, .Someone = -1});
    }

    // True means that the praise or the scolding has taken over and Tell must stop. A row with
    // both scores above 0 counts as praise, and one with neither gives false, so the draw in Tell
    // decides.
    bool IsAnswered(const DataSeekHumanAttentionScenario& row) {
        if (row.PraiseScore > 0) return Endear(&person, row.PraiseScore);
        return row.OffenseScore > 0 && Misbehave(&person, row.OffenseScore, "");
    }

    void BeNoticed(bool isFirstTry) {
        const float attention = DrawAttention(isFirstTry);
        const bool isMuch = attention >= 50;
        Result({"I've been attended",
                "Nice of you to notice!",
                {"Center of attention", isMuch},
                {"Hook, line and sinker", isMuch},
                {"Hope this never ends", isMuch},
                {"It's a start", !isMuch}},
               "<someone> gave you some attention.")
            .BarGraphArray = {{"Attention", attention}};
        Log("<he/she> gave me some attention.");
        // Asking again costs a point even though the person looked up. A first try pays only above
        // 40, and at 40 or less it changes nothing. The titles turn at 50, so 45 reads "It's a
        // start" and still earns the point.
        if (!isFirstTry)
            Apply({.Happiness = -1, .Someone = -1});
        else if (attention > 40)
            Apply({.Happiness = 1, .Someone = 1});
    }

    // Mostly about as much as the person likes the hero; a glance when they have been asked before.
    float DrawAttention(bool isFirstTry) const {
        const float liking = person.HeroRelationshipStrength;
        // The second draw gives a first try another chance when the first one fails, and a better
        // one the more the person likes the hero. Repeated tries skip both and get the glance of 0
        // to 25.
        const bool meansIt = isFirstTry && (GetRandomNumber(0, 4) < 3 || liking > GetRandomNumber(0, 100));
        if (!meansIt) return GetRandomNumber(0, 25);
        // The attention lies within 5 of the liking: 70 gives 65 to 75. Liking 98 with a draw of
        // 10 makes 103 and is cut to 100. Liking 3 with a draw of 0 makes -2, which is replaced by
        // 1 to 6, so the graph is never empty here.
        const float attention = liking - 5 + GetRandomNumber(0, 10);
        return attention < 1 ? 1 + GetRandomNumber(0, 5) : std::min(attention, 100.f);
    }
};
const Registered<ScenarioHumanSeekAttention> seekAttention;

class ScenarioHumanSpendTime final : public DeedCard {
public:
    static constexpr const char* Name = "ScenarioHumanSpendTime";
    explicit ScenarioHumanSpendTime(SimPerson& person) : DeedCard(Name, person) {}

private:
    void Tell() override {
        const bool agrees = person.WillAgreeToSpendTime();
        const auto* row = DataHub::GetSpendTimeHumanScenario(HeroSpecies(), Arg::Reciprocates{agrees},
                                                             Arg::Age{person.Age}, Home().HabitatType);
        Say(row, agrees ? "<you/I> sat with <someone>." : "<someone> had no time for <you/me>.");
        // Without a row the visit has no impact. A pleasant one is capped at 3, so 5 counts as 3,
        // while the impact of being sent away is used as it stands.
        const int impact = row ? row->RelationshipImpact : 0;
        agrees ? Enjoy(std::min(impact, 3)) : BeSentAway(impact);
    }

    void Enjoy(int impact) {
        BeDeed(
            {"Time well spent", "Always a pleasure", "Same time next week?", "Good catching up!", "One of my humans!"});
        // The title above is set on every visit, but only the first of the age-up is worth
        // anything.
        if (!IsFirstThisAgeUp(person.HeroAgeAtLastSpendTime)) return;
        Apply({.Happiness = impact, .Someone = impact});
        Endear(&person, 1);
    }

    // Only the very unkind make a scolding of it. A child leaves that to the grown-ups.
    void BeSentAway(int impact) {
        BeDeed({"It's like that?", "That's foul", "Thought we were cool", "Noted.", "That hurt"});
        Apply({.Happiness = impact, .Someone = impact});
        const bool isFirstNo = IsFirstThisAgeUp(person.HeroAgeAtLastSpendTimeRejection);
        // From 14 on the person answers for themselves. For a younger one the main disciplinarian
        // steps in, and there may be none, hence the null check below. The kindness tested is that
        // of the watcher, not of the child: 14 brings a scolding, 15 doesn't.
        SimPerson* watcher = person.Age > 13 ? &person : Home().GetMainDisciplinarianHuman();
        if (watcher && watcher->Att_kindness < 15) AnswerTo(watcher, isFirstNo ? 1 : 2, "being annoying");
    }
};
const Registered<ScenarioHumanSpendTime> spendTime;

}  // namespace

// The card class is local to this file, so this function is how code elsewhere makes one.
std::shared_ptr<Scenario> HumanAffection(SimPerson& person, AFFECTION_TYPE type) {
    return std::make_shared<ScenarioHumanAffection>(person, type);
}

}  // namespace Tavrine
