// A female is in heat: one next door, or the hero herself.
#include <algorithm>

#include "content/AnimalEncounters.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "meta/GameVars.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/animals/MatingCard.h"
#include "scenarios/framework/Portraits.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
using Animals = std::vector<SimSuperPet*>;

// Null when none of them has had a litter with the hero.
SimSuperPet* LastMateAmong(const Animals& animals) {
    // Searches from the back, so that the last of several mates in the list is found.
    const auto mate = std::find_if(animals.rbegin(), animals.rend(), [](const SimSuperPet* animal) {
        return animal->GetRelationshipType() == SUPER_PET_RELATIONSHIP_TYPE::MATE;
    });
    return mate == animals.rend() ? nullptr : *mate;
}

// A male hero has noticed, and so may a rival have.
class ScenarioSuperPetHeat final : public MatingCard {
public:
    static constexpr const char* Name = "ScenarioSuperPetHeat";
    ScenarioSuperPetHeat() : MatingCard(Name) {}
    static bool ScenarioIsEligibleForRandomPush() {
        // The hero must be able to mate, there must be a female to notice, and more than three
        // age-ups must have passed since the last such card.
        return IsEntireMale(Now::Hero()) && !FemalesInHeat().empty() && Now::Life().AgeUpsSinceScenario(Name) > 3;
    }

    // Tell picks from these females without checking for an empty list, so one must still be in
    // heat when the card comes up.
    bool StillFits() override { return MatingCard::StillFits() && !FemalesInHeat().empty(); }

private:
    enum { TRY, LET_RIVAL, RESIST };

    static Animals FemalesInHeat() {
        return GrownAnimals([](const SimSuperPet& animal) {
            return IsOfHerosSpecies(animal) && animal.Gender == GENDER::FEMALE && animal.InHeat;
        });
    }

    void Tell() override {
        const Animals females = FemalesInHeat();
        // A former mate comes before any other female; only without one is the choice random.
        female = LastMateAmong(females);
        if (!female) female = GameReference::PickRandom(females);
        // Null when there is no other entire male of the hero's species. The wording and the
        // number of choices depend on it.
        rival = GrownAnimalWithMost(&SimSuperPet::Att_respect,
                                    [](const SimSuperPet& one) { return IsOfHerosSpecies(one) && IsEntireMale(one); });
        About(female);
        AlsoAbout("rival", rival);
        ExteriorTitle = "Love";
        Title = "Heat";
        const std::string admirers = rival ? "both you and <rival>" : "you";
        Show("<someone> is in heat and is releasing pheromones that are attracting " + admirers + " to her.");
        Show("What will you do?");
        Portray();
        Offer(TRY, rival ? "Try to mount her first" : "Try to mount her");
        // Offered only when there is a rival, which is why Chosen may use the rival without a
        // check for this answer.
        if (rival) Offer(LET_RIVAL, "Let " + rival->Name.Name + " go first");
        Offer(RESIST, rival ? "Resist the urge altogether" : "Resist the urge");
    }

    void Portray() {
        AddRow("Name", female->Name.Name);
        AddRow("Type", Portraits::Breed(*female));
        AddRow("Age", Portraits::Age(*female));
        // -1 means that the hero has not sniffed her yet, and then her smell stays unknown.
        if (female->HeroAgeAtLastSniff != -1) AddRow("Smells Like", Portraits::Smell(*female));
        AddBar("Looks", female->Att_appearance);
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == RESIST) {
            Apply({.Discipline = 2});
            return Log("I resisted the urge to try to mate with <someone> while she was in heat.");
        }
        const bool isWilling = female->WillMateWithHero();
        // Her answer and the rival's turn are settled before the choice changes any feelings.
        // Without a rival the turn is null and is handed on as it is, so the calls below have to
        // accept null.
        const std::shared_ptr<Scenario> rivalsTurn = rival ? RivalsTurn(*female, *rival) : nullptr;
        if (id == LET_RIVAL) {
            rival->ImpactRelationshipStrength(2);
            Log("I decided to try to mate with <someone> while she was in heat, but offered to let <rival> go first.");
            // Here the hero's card is added before the rival's, and when the hero goes first it is
            // the other way round. The order of the two calls is part of the choice, so it can't
            // be changed freely.
            FollowWith(isWilling ? Mate() : MateRejectionChoices(*female));
            return FollowWith(rivalsTurn);
        }
        const std::string tried = "I identified that <someone> was in heat and decided to try to mount her.";
        // More than a question: when the rival is angered, his answer has already been added as
        // the next card, and neither of them gets to mate.
        if (AngersRival()) return Log(tried + " <rival> became angry with me for not letting him go first!");
        Log(tried);
        if (!isWilling) return FollowWith(MateRejectionChoices(*female, rivalsTurn));
        FollowWith(rivalsTurn);
        FollowWith(Mate());
    }

    std::shared_ptr<Scenario> Mate() const { return ScenarioRegistry::Make("ScenarioHeroMate", female); }

    // One who outranks the hero expects to go first. Then nobody does.
    bool AngersRival() {
        // A rival who has accepted a place under the hero doesn't object, however much respect he
        // has.
        if (!rival || rival->HeroDominanceStatus == DOMINANCE_STATUS::UNDER_HERO) return false;
        const float lead = rival->Att_respect - Hero().Att_respect;
        if (lead <= 0) return false;
        // Each comparison adds 1 when it holds: a lead of 60 gives 1 + 1 + 1 + 0 = 3. The range is
        // 1 to 4.
        const int offense = 1 + (lead > 25) + (lead > 50) + (lead > 75);
        // True only if the rival does something about it. Otherwise the hero carries on as if
        // there were no offense.
        return FollowWithIfAny(
            AnswerToOffense(rival, offense, {.Attack = {-3, 2}, .Threat = {-2, 2}, .CanAnswerThreat = true}));
    }

    // Set by Tell and read by Chosen, so the answer concerns the same pair that was shown.
    SimSuperPet *female = nullptr, *rival = nullptr;
};
const Registered<ScenarioSuperPetHeat> neighborInHeat;

class ScenarioFemaleHeroHeat final : public MatingCard {
public:
    static constexpr const char* Name = "ScenarioFemaleHeroHeat";
    ScenarioFemaleHeroHeat() : MatingCard(Name, &Now::Hero()) {}
    static bool ScenarioIsEligibleForRandomPush() {
        return Now::Hero().InHeat && Now::Life().AgeUpsSinceScenario(Name) > 7;
    }

    // An earlier card of the year may have had her spayed.
    bool StillFits() override { return MatingCard::StillFits() && Hero().InHeat; }

private:
    enum { SCENT, SUFFER, COOL_OFF };

    void Tell() override {
        Title = "Heat";
        // Her fertility, moved by up to 10 either way. What falls outside 30 to 100 is drawn again
        // near the end it passed: a fertility of 15 with a draw of 5 gives 10, which becomes
        // something from 30 to 40.
        float heat = Hero().Att_fertility + GetRandomNumber(0, 20) - 10;
        if (heat < 30) heat = GetRandomNumber(30, 40);
        if (heat > 100) heat = GetRandomNumber(95, 100);
        Say("You're in heat!", "I went into heat.");
        // The more detailed description is kept for players who have completed more than two
        // lives.
        if (GameManager::Vars().LivesCompleted > 2) TellHow(heat);
        Ask("What will you do?");

        // This count is for the player and for the wording of the first choice. Suitors makes its
        // own tests when the scent is released.
        const size_t males = GrownAnimals([](const SimSuperPet& one) {
                                 return one.Gender == GENDER::MALE && IsOfHerosSpecies(one);
                             }).size();
        AddRow("Males Nearby", std::to_string(males));
        AddBar("Horniness", heat, BAR_GRAPH_COLOR_SCHEME::ALL_RED);
        Offer(SCENT, males > 0 ? "Put out a scent to attract a male" : "Put out a scent anyway");
        Offer(SUFFER, "Suffer through it");
        Offer(COOL_OFF, "Look for some relief");
    }

    void TellHow(float heat) {
        SimSuperPet* mate = LastMateAmong(Home().GetAllAliveSuperPets());
        // Introduced before the text is shown, since a row chosen for a hero with a mate may speak
        // of him.
        if (mate) Texts.Introduce("mate", mate);
        const auto* row = DataHub::GetHeatColor(HeroSpecies(), Arg::HasMate{mate != nullptr}, Arg::Heat{heat});
        // Without a fitting row the card simply says less.
        if (row) Show(row->FeedbackColor);
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == SCENT) return FollowWith(FemaleHeroScent(false));
        if (id == SUFFER) return Apply({.Happiness = -3, .Health = -2});

        // Given before the lookup, so that the hero has them even when no row fits and only the
        // plain line is logged.
        Apply({.Happiness = 3, .Discipline = -2});
        const auto* row = DataHub::GetInanimateReliefColorScenario(Home().HabitatType, HeroSpecies());
        if (!row) return Log("I lay on a cold floor until it passed.");
        // A maximum of 0 stands for no upper limit of its own: with a minimum of 20 the draw then
        // runs from 20 to 101.
        const float relief = GetRandomNumber(row->MinEnjoyment, row->MaxEnjoyment ? row->MaxEnjoyment : 101);
        Result({"Ingenuity at its finest",
                "A will = a way",
                {"Now I can chill", relief >= 50},
                "So that's what it's for",
                "The possibilities..."},
               row->Scenario)
            .BarGraphArray = {{"Relief", relief}};
        Log(row->LogVersion);
    }
};
const Registered<ScenarioFemaleHeroHeat> heroInHeat;

constexpr std::pair<float, const char*> AMOUNTS[] = {
    {10, "a trace of pheromones"},         {25, "a small amount of pheromones"},
    {50, "a decent amount of pheromones"}, {75, "a sizeable amount of pheromones"},
    {90, "a lot of pheromones"},
};

// The player says how much. A strong scent may bring a second male along.
class ScenarioFemaleHeroScent final : public MatingCard {
public:
    static constexpr const char* Name = "ScenarioFemaleHeroScent";
    explicit ScenarioFemaleHeroScent(bool isPull) : MatingCard(Name, &Now::Hero()), isPull(isPull) {}

private:
    void Tell() override {
        HasDismissButton = isPull;
        ExteriorTitle = "Love";
        Title = "Scent";
        Show(isPull ? "Release some pheromones to attract a male today!" : "How many pheromones will you release?");
        SliderArray = {{.Title = "Pheromones", .HideValue = true, .DefaultSelectedPercentage = 0.25f}};
        Offer(0, "Release my scent");
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        const float amount = answers.Sliders[0];
        const auto* words = std::ranges::find_if(AMOUNTS, [amount](const auto& below) { return amount < below.first; });
        Log(std::string("I released ") +
            (words == std::end(AMOUNTS) ? "as many pheromones as I could" : words->second) + ".");

        // The first scent at a given age is worth five times a repeated one: an amount of 60 gives
        // 90 the first time and 18 after that. Out of heat the 90 shrinks to 4.5.
        float strength = amount * (Life->AgeAtLastScentEmit == Hero().Age ? 0.3f : 1.5f);
        if (!Hero().InHeat) strength *= 0.05f;
        // Must follow the comparison above, or each scent would count as a repeated one. It is
        // noted even if nobody comes.
        Life->AgeAtLastScentEmit = Hero().Age;

        Animals suitors = Suitors();
        if (suitors.empty() || !Attracts(strength)) {
            Apply({.Happiness = -2});
            Result({"No luck"}, "No males responded to your scent.");
            return Log("No males responded to them.");
        }
        SimSuperPet* mate = MostRespected(suitors);
        // The chosen mate is taken out first, so that the one at the front is really another male.
        // He comes along only above a strength of 75.
        std::erase(suitors, mate);
        FollowWith(FemaleHeroMateInbound(*mate, strength > 75 && !suitors.empty() ? suitors.front() : nullptr));
    }

    bool Attracts(float strength) const {
        // A strength above 50 always attracts. Below that her looks give a second chance, but only
        // if there is some scent at all, so an amount of 0 attracts nobody.
        return strength > GetRandomNumber(0, 50) || (strength > 0 && Hero().Att_appearance > GetRandomNumber(0, 100));
    }

    // Those who have settled in here; failing them a stray, where one can get in.
    Animals Suitors() const {
        Animals suitors = GrownAnimals([](const SimSuperPet& one) {
            // A male must have been here for at least one age-up. One of another species is
            // considered only if he is very close to the hero or highly respected.
            return IsEntireMale(one) && one.AgeUpsInCurrentHabitat >= 1 &&
                   (IsOfHerosSpecies(one) || one.Att_connection > 90 || one.Att_respect > 85);
        });
        // Strays are looked for only when nobody here will do, and not at all while the hero is on
        // display.
        if (!suitors.empty() || Now::IsOnDisplay()) return suitors;
        SimSuperPet* stray = TopStray();
        return stray ? Animals{stray} : Animals{};
    }

    SimSuperPet* TopStray() const {
        SimSuperPet* top = nullptr;
        for (const SimHabitat* street : City().GetAllHabitatsForType(HABITAT::STREET)) {
            for (SimSuperPet* stray : street->GetAllAliveSuperPets()) {
                const bool fits =
                    stray->IsGrownUp() && IsEntireMale(*stray) && IsOfHerosSpecies(*stray) && !stray->IsKin();
                // Only strictly more respect replaces the best so far, so the first one found wins
                // a tie. Without a fitting stray the result stays null.
                if (fits && (!top || stray->Att_respect > top->Att_respect)) top = stray;
            }
        }
        return top;
    }

    const bool isPull;  // from the menu, so she may change her mind
};
const Registered<ScenarioFemaleHeroScent> scent;

}  // namespace

std::shared_ptr<Scenario> FemaleHeroScent(bool pull) {
    return std::make_shared<ScenarioFemaleHeroScent>(pull);
}

}  // namespace Tavrine
