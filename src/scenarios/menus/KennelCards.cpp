// The hero's young go to the kennel of a friend who plays elsewhere.
#include "content/Switches.h"
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/text/English.h"
#include "core/text/Time.h"
#include "lists/LifeInterface.h"
#include "meta/GameVars.h"
#include "meta/SaveGameManager.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/menus/Menus.h"
#include "services/kennel/KennelManager.h"
#include "world/animals/SimSuperPet.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

using GameReference::CapitalizeString;

enum { ADOPT_OUT, KEEP };

// Takes the animal out of its habitat, logs the farewell, refreshes the screen and saves. An
// animal without a habitat skips the first step, but the rest still happens. Saving comes last so
// that the saved life holds both the departure and its log line.
void Leave(Life& life, SimSuperPet& animal) {
    if (SimHabitat* home = life.GetHabitatForSuperPet(&animal)) HabitatSteps::SendAway(*home, &animal);
    life.LifeLog.Log("I adopted out " + animal.RelationshipStatusStringForPointOfViewAndIsPossessive(1, false) +
                     " to a real life friend!");
    LifeInterface::RefreshUI();
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
}

// The card is gone by the time the code comes. So may the life be: then it keeps the animal, and the friend gets one too.
void AdoptOutSuperPet(const std::shared_ptr<Life>& life, SimSuperPet& animal, const char* origin) {
    // The life is captured by value, so this shared pointer keeps it alive until the code arrives.
    // The animal is captured by reference and the origin as a bare pointer; both callers pass a
    // literal, which lasts as long as the program.
    KennelManager::SendToKennel(animal, [life, &animal, origin](const std::string& code) {
        // Without a code nothing changes: the animal stays, and neither the date nor the event is
        // recorded.
        if (code.empty()) return;
        GameManager& game = GameManager::Inst();
        animal.KennelCode = code;
        // Leave saves the current life, so it may run only if that is still the life the animal
        // came from. The code, the date and the shared link are dealt with in either case.
        if (game.Life == life) Leave(*life, animal);
        game.GameVars.DateOfLastKennelAdoptOut = TimeFormatter::SetDateString(TimeFormatter::Now());
        game.GameVars.SaveGameVars();
        game.Services->ShareLink(GameReference::GetKennelPrepopulatedStringWithSuperPet(animal), code);
        UIAnalyticsManager::LogEvent("kennel_send", {{"origin", origin}});
    });
}

// From the menu of a puppy or kitten.
class ScenarioKennelPull final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioKennelPull";
    explicit ScenarioKennelPull(SimSuperPet& animal) : HomeCard(Name, &animal), animal(animal) {}

private:
    void Tell() override {
        HasDismissButton = true;
        ExteriorTitle = "Kennel";
        Title = "Adopt Out";
        Show("Send <someone> to a real life friend today!");
        Show(std::string(animal.Gender == GENDER::MALE ? "He" : "She") +
             " will be placed safely in your friend's kennel!");
        AddRow("Name", animal.Name.Name);
        AddRow("Type", CapitalizeString(animal.BreedString()));
        AddRow("Gender", CapitalizeString(animal.GenderString()));
        Offer(ADOPT_OUT, "Do it");
    }

    // The id is ignored because the card makes just one offer.
    void Chosen(int, const ScenarioAnswers&) override { AdoptOutSuperPet(Life, animal, "pull"); }

    SimSuperPet& animal;
};
const Registered<ScenarioKennelPull> pull;

// Right after a litter has been named.
class ScenarioKennelPush final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioKennelPush";
    // The card holds its own copy of the list, so the caller's may go. The animals themselves are
    // not owned and must stay alive.
    explicit ScenarioKennelPush(std::vector<SimSuperPet*> litter) : HomeCard(Name), litter(std::move(litter)) {}

private:
    void Tell() override {
        // The litter must not be empty, as front() needs a first animal. That animal also decides
        // between "puppy" and "kitten" for the whole litter.
        const SimSuperPet& first = *litter.front();
        const bool isAlone = litter.size() == 1;
        const std::string young = first.AnimalString() == "dog" ? "puppy" : "kitten";
        // A single female gives "Adopt her out", while three puppies give "Adopt out this puppy",
        // which refers to the one picked in the list.
        const std::string them = !isAlone ? "this " + young : first.Gender == GENDER::MALE ? "him" : "her";
        ExteriorTitle = "Kennel";
        Title = "Adopt Out";
        Show("You're thinking about sending " +
             (isAlone ? "your " + young + ", " + first.Name.Name + "," : "one of your offspring") +
             " to a real life friend to put in their kennel.");
        Show("What will you do?");
        AddDropDown("Pick your offspring", litter, [](const SimSuperPet* animal) {
            return animal->Name.Name + " (" + CapitalizeString(animal->BreedString()) + ")";
        });
        Offer(ADOPT_OUT, isAlone ? "Adopt " + them + " out" : "Adopt out " + them);
        Offer(KEEP, "No, I want to keep " + them);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        // Keeping them only notes the refusal; the pick in the list is not read.
        if (id == KEEP) return GameReference::NoteKennelRejection();
        // The answer is an index into the same litter that filled the list. It is const, so the
        // order cannot have changed in between.
        AdoptOutSuperPet(Life, *litter[answers.DropDowns[0]], "push");
    }

    const std::vector<SimSuperPet*> litter;
};
const Registered<ScenarioKennelPush> push;

}  // namespace

std::shared_ptr<Scenario> KennelPush(const std::vector<SimSuperPet*>& litter) {
    return std::make_shared<ScenarioKennelPush>(litter);
}

}  // namespace Tavrine
