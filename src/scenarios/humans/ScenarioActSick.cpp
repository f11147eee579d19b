/*
 * Lets the hero act sick in front of a person and works out whether that person takes it to the
 * vet. Tell collects the methods that suit the species, the person and the home, and Chosen uses
 * the answer as an index into that same list, so Tell has to run first. The method's scores become
 * anger, compassion and a vet chance, which the person's own compassion score then bends. An adult
 * ends up either at the vet or refusing, which costs happiness; with a child it stops at the
 * reaction.
 */
#include <algorithm>

#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "data/WordInUse.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// What a method's scores from 1 to 5 come to, from 0 to 100. The first entry is for a method without that score.
struct Span {
    int From, Below;
};
// The score is the index, so an anger score of 3 draws between 30 and 50. Without a score there is
// next to no anger, while compassion may land anywhere.
constexpr Span ANGER[] = {{0, 1}, {0, 10}, {10, 30}, {30, 50}, {50, 70}, {70, 100}};
constexpr Span COMPASSION[] = {{0, 100}, {0, 20}, {20, 40}, {40, 60}, {60, 80}, {80, 100}};
// Used as it stands, without a draw. A method without a score starts at 0, so it depends on a
// soft-hearted person.
constexpr float VET_CHANCE[] = {0, 10, 20, 40, 70, 100};

// Taking the array by reference with its size fixes each table at six entries. A score outside 1
// to 5 falls back to entry 0 and cannot index past the end.
template <class Entry>
Entry ForScore(const Entry (&table)[6], int score) {
    return table[score >= 1 && score <= 5 ? score : 0];
}

float Draw(Span span) {
    return span.From + GetRandomNumber(0, span.Below - span.From);
}

// How a person takes the performance.
struct Reaction {
    float Anger, Compassion, VetChance;

    // Draws from the tables first, then bends the result by temper. A temper of 80 turns an anger
    // of 60 into 9 and a vet chance of 40 into (40 + 200) / 3 = 80. From 30 to 60 the drawn values
    // stay as they are.
    Reaction(const DataActSickMethod& method, float temper)
        : Anger(Draw(ForScore(ANGER, method.AngerScore))),
          Compassion(Draw(ForScore(COMPASSION, method.CompassionScore))),
          VetChance(ForScore(VET_CHANCE, method.EffectivenessScore)) {
        if (temper > 90)
            Soften(0.1f, 4);
        else if (temper > 75)
            Soften(0.15f, 3);
        else if (temper > 60)
            Soften(0.25f, 2);
        else if (temper < 30)
            Harden(temper < 10 ? 4 : temper < 20 ? 3 : 2);
    }

private:
    // What is missing to 100 shrinks to a half, a third or a quarter.
    static void Raise(float& value, int by) { value = (value + 100 * (by - 1)) / by; }

    void Soften(float angerLeft, int by) {
        Anger *= angerLeft;
        Raise(Compassion, by);
        Raise(VetChance, by);
    }

    // The reverse of Soften. At a temper of 15 the divisor is 3, so an anger of 40 rises to 80 and
    // a compassion of 60 drops to 20. Values stay between 0 and 100.
    void Harden(int by) {
        Raise(Anger, by);
        Compassion /= by;
        VetChance /= by;
    }
};

// One of the method's wordings that are meant for somebody of that age. A method on offer has at least one.
FeedbackAndLog DrawWording(const DataActSickMethod& method, int age) {
    std::vector<FeedbackAndLog> wordings;
    const auto consider = [&](int minAge, int maxAge, const std::string& onCard, const std::string& inLog) {
        // A maximum age of 0 means no upper limit: 13 and 0 fit a person of 40. Card text and log
        // text are kept as a pair so that both tell the same story.
        if (age >= minAge && (maxAge == 0 || age <= maxAge)) wordings.push_back({onCard, inLog});
    };
    consider(method.HumanMinAgeOne, method.HumanMaxAgeOne, method.FeedbackScenarioOne, method.LogVersionOne);
    consider(method.HumanMinAgeTwo, method.HumanMaxAgeTwo, method.FeedbackScenarioTwo, method.LogVersionTwo);
    consider(method.HumanMinAgeThree, method.HumanMaxAgeThree, method.FeedbackScenarioThree, method.LogVersionThree);
    return GameReference::PickRandom(wordings);
}

// The hero puts on a show to be taken to the vet. Only an adult can do that.
class ScenarioActSick final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioActSick";
    explicit ScenarioActSick(SimPerson& person) : HomeCard(Name, &person), isReallyIll(false) {}
    // For a hero whose illness nobody has noticed: it turns to the main person, and there is no way back.
    ScenarioActSick() : HomeCard(Name), isReallyIll(true) {}

    // The card for real illness finds its person in Tell, so the home must still have a main
    // person by then.
    bool StillFits() override { return HomeCard::StillFits() && (!isReallyIll || Home().GetMainHuman()); }

private:
    void Tell() override {
        if (isReallyIll) {
            // Person() reads the subject, so it has to be set before the methods are looked up.
            About(Home().GetMainHuman());
            HideSubject();
            ExteriorTitle = "Disease";
        }
        HasDismissButton = !isReallyIll;
        Title = "Act Sick";
        methods = DataHub::GetActSickMethodArray.Several(HeroSpecies(), Arg::Age{Person().Age},
                                                         Person().EffectiveGender(), Home().HabitatType);
        FeedbackStyleScenario = methods.empty();
        // Leaves before the drop-down and the offer, because Chosen could not index an empty list.
        if (methods.empty()) return Show("You want to show <someone> that you're sick, but nothing comes to mind.");
        Show("How will you show <someone> that you're sick?");
        AddDropDown("Pick your strategy", methods, [this](const auto* method) { return Parse(method->Method); });
        Offer(0, "Do it");
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        // The drop-down answers with a position, so the list must keep its order between Tell and
        // here.
        const DataActSickMethod& method = *methods[answers.DropDowns[0]];
        Person().HeroAgeAtLastActSick = Hero().Age;
        const FeedbackAndLog wording = DrawWording(method, Person().Age);
        // Drawn once and then used for both the bars and the consequences, so what the player sees
        // is what counts.
        const Reaction reaction(method, Person().CompassionScore());
        ShowReaction(wording.FeedbackScenario, reaction);

        // Going to the vet returns before the anger penalty, so an angry person who gives in costs
        // the hero no affection.
        if (IsAdult() && WillGoToVet(reaction.VetChance)) {
            FollowWith(VetClinic(Person(), false));
            return Log(wording.LogVersion);
        }
        // An anger of 95 costs 3, 60 costs 2, 30 costs 1, and 25 or less costs nothing.
        if (reaction.Anger > 25) Apply({.Someone = reaction.Anger > 90 ? -3 : reaction.Anger > 50 ? -2 : -1});
        // A child cannot drive to a clinic, so it gets neither the refusal news nor the loss of
        // happiness.
        if (!IsAdult()) return Log(wording.LogVersion);
        FollowWithNews({"No dice",
                        "But...but...",
                        "This is neglect!",
                        "Life goes on",
                        "Call protective services!",
                        {"Nobody cares", reaction.Compassion < 50}},
                       "<someone> did not take you to the vet.");
        Log(wording.LogVersion + " I was not taken to the vet.");
        Apply({.Happiness = -1});
    }

    void ShowReaction(const std::string& text, const Reaction& reaction) {
        auto& bars = Result({"Notice me",
                             "I don't feel so well",
                             {"Tastes better the second time", DataHub::THREW_UP.IsIn(text)},
                             "Oh the humanity!",
                             "I see the light!",
                             "Whoopsie"},
                            text)
                         .BarGraphArray;
        // The bar starts above 50, although affection already suffers above 25.
        if (reaction.Anger > 50) {
            bars.push_back({Parse("<his/her> Anger"), reaction.Anger, BAR_GRAPH_COLOR_SCHEME::ALL_RED});
        }
        // This number is for show and for one of the refusal titles; the vet decision reads
        // VetChance instead.
        if (IsAdult()) bars.push_back({Parse("<his/her> Compassion"), reaction.Compassion});
    }

    // The hard-hearted remember the last bill for a year.
    bool WillGoToVet(float chance) const {
        const float temper = Person().CompassionScore();
        const SimVeterinaryClinic* clinic = City().VetClinic;
        if (clinic && clinic->AgeAtLastVetVisit != 0 && temper < 50) {
            // Takes off 60 in the age step of the last visit, then 45, 30 and 15, and nothing from
            // the fourth step on. A last visit at age 0 counts as none.
            chance -= 15 * std::max(4 - (Hero().Age - clinic->AgeAtLastVetVisit), 0);
        }
        // A chance pushed below zero cannot beat the draw. A temper above 80 goes to the vet
        // whatever the draw says.
        return chance > GetRandomNumber(0, 100) || temper > 80;
    }

    SimPerson& Person() const { return *Subject().Person; }
    bool IsAdult() const { return Person().Age >= ADULT_AGE; }

    const bool isReallyIll;
    std::vector<const DataActSickMethod*> methods;
};
const Registered<ScenarioActSick> card;

}  // namespace
}  // namespace Tavrine
