// The custom life with its lists, and the editors of persons and animals.
#include "Gallery.h"
#include "cards/Samples.h"
#include "core/Darklies.h"
#include "core/GameManager.h"
#include "data/Countries.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "ui/kit/TuvoButton.h"
#include "ui/screens/MainScreen.h"
#include "ui/takeovers/UIDarklyCustomLife.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using namespace Engine;
using Presses = std::vector<std::string>;

// Presses the buttons in whose texts these words stand, one after the other, and puts the keyboard in its first place.
void Press(Stage& stage, const Presses& words) {
    for (const std::string& word : words) {
        // Gives the screen a second to settle after the press before, which may have opened
        // another one.
        stage.Pass(1);
        // Searches the last of the open takeovers, so a list opened by one word is where the next
        // word is looked for.
        for (TuvoButton* button : stage.Root().AllBelow<UIDarkly>().back()->AllBelow<TuvoButton>()) {
            // Any part of the text will do, but case counts: "appearance" doesn't find
            // "Appearance".
            const auto hasWord = [&](const Label* label) { return label->Text.find(word) != std::string::npos; };
            if (std::ranges::none_of(button->AllBelow<Label>(), hasWord)) continue;
            // Just the first button that fits is pressed. A word that no button has is passed over
            // in silence, so a renamed button shows in the picture and not as an error.
            button->OnClick();
            break;
        }
    }
    stage.Pass(1);
    // Tab is sent when nothing has the focus yet; a field that has taken it keeps it.
    if (!stage.Focus()) stage.Key({.Key = KEY::TAB});
}

// Breed must be spelled exactly as BreedTitle gives it, and Country is a country code, such as
// "ie".
struct Animal {
    const char *Name, *Breed, *Country, *City;
    GENDER Gender;
};
constexpr Animal Dumpling = {"Dumpling", "Welsh Corgi", "ie", "Galway", GENDER::MALE};
constexpr Animal Marzipan = {"Marzipan", "Birman Cat", "se", "Uppsala", GENDER::FEMALE};
constexpr Animal Longest = {"Wolfram Mumbly", "Cavalier King Charles Spaniel", "ae", "Abu Dhabi", GENDER::MALE};

GalleryPage CustomLife(const std::string& name, Presses presses, HABITAT habitat = HABITAT::HOUSEHOLD,
                       const Animal* other = nullptr) {
    // Everything is captured by copy, since the page runs long after this function has returned.
    // Of other just the pointer is copied, so it must point to something lasting, like the
    // constants above.
    const auto show = [=](Stage& stage) {
        ShowMainScreen(stage).ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE);
        // Decided when the page is shown, not when the table is built.
        const Animal& animal = other ? *other : GameManager::Game == GAME::MIVESSA ? Marzipan : Dumpling;
        UIDarklyCustomLife& screen = *stage.Root().AllBelow<UIDarklyCustomLife>().at(0);
        CustomLifeConfig& config = screen.Config;
        // A breed whose title matches none leaves the config's breed as it was. The animal's own
        // values are written after this, so they have the last word over what UpdateWithBreed
        // sets.
        for (const DataSuperPetType* breed : CustomLifeConfig::Breeds())
            if (CustomLifeConfig::BreedTitle(*breed) == animal.Breed) config.UpdateWithBreed(*breed);
        config.FirstName = animal.Name;
        config.Gender = animal.Gender;
        config.Country = DataHub::GetCountryForCountryCode(animal.Country);
        config.City = animal.City;
        config.Habitat = habitat;
        // The config has been changed behind the screen's back, so the screen must be told before
        // any button is pressed.
        screen.Refresh();
        Press(stage, presses);
    };
    return {"editor-" + name, show, GalleryPage::ALL};
}

GalleryPage Edit(const std::string& name, bool isPerson, Presses presses) {
    const auto show = [=](Stage& stage) {
        // Comes first, because MainPerson and NewAdult belong to the life that it begins.
        Sample::BeginLife(HABITAT::HOUSEHOLD);
        stage.Root().Add<MainScreen>();
        // One side of the conditional is evaluated, so the other adult moves in for the animal's
        // pages and not for the person's.
        GameManager::Inst().Chain.ShowScenario(
            isPerson ? ScenarioRegistry::Make("ScenarioGodModePersonEdit", &Sample::MainPerson())
                     : ScenarioRegistry::Make("ScenarioGodModeSuperPetEdit", &Sample::NewAdult(GENDER::FEMALE)));
        Press(stage, presses);
    };
    return {"editor-" + name, show, GalleryPage::ALL};
}

// An empty list of words shows the editor as it opens. {"appearance", "Save"} goes into the
// appearance and out again by saving.
const GalleryPage pages[] = {
    CustomLife("new-life-household", {}),
    CustomLife("new-life-street", {"appearance", "Save"}, HABITAT::STREET),
    CustomLife("new-life-shelter", {}, HABITAT::SHELTER, &Longest),
    CustomLife("new-life-store", {}, HABITAT::PET_STORE),
    CustomLife("list-breed", {"Breed"}),
    CustomLife("list-habitat", {"Habitat"}, HABITAT::SHELTER),
    CustomLife("list-gender", {"Gender"}),
    CustomLife("list-country", {"Country"}),
    CustomLife("list-place", {"Place"}),
    CustomLife("animal-name", {"Name"}),
    CustomLife("animal-appearance", {"appearance"}),
    Edit("animal-portrait", false, {}),
    Edit("animal-attributes", false, {"attributes"}),
    Edit("person-portrait", true, {}),
    Edit("person-name", true, {"Name"}),
    Edit("person-appearance", true, {"appearance"}),
    Edit("person-attributes", true, {"attributes"}),
};

}  // namespace
}  // namespace Tavrine
