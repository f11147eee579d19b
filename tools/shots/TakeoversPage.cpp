// The takeovers, and the buttons that all of them share.
#include "Gallery.h"
#include "core/Darklies.h"
#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "services/Contacts.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"
#include "ui/screens/MainScreen.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyTickRow.h"
#include "ui/takeovers/UIDarklyTile.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

using namespace Engine;
using COLOR = UIDARKLY_BUTTON_COLOR_TYPE;

// A hero of that age, and the time machine reaches back as far as it can.
MainScreen& ShowAgedHero(Stage& stage, int age) {
    // The main screen comes first, and the age is set on the hero that is there afterwards.
    MainScreen& screen = ShowMainScreen(stage);
    GameManager::Hero()->Age = age;
    const std::string start = SaveSlotManager::FolderOfSlot(0) + "/savedLife-age";
    // The age is part of the file name, and the files have no content. For an age of 30 they are
    // called savedLife-age29.data down to savedLife-age10.data in the folder of slot 0.
    for (int back = 1; back <= 20; back++) SavedFiles::Write(start + std::to_string(age - back) + ".data", "");
    return screen;
}

const GalleryPage stats(
    "takeover-stats",
    [](Stage& stage) {
        Grave& grave = SomeGrave();
        MainScreen& screen = ShowAgedHero(stage, grave.Age);
        // The life and the grave get the same id, which ties them together; the text itself is
        // arbitrary. The hero also has the age of the grave, so the two agree on the page.
        GameManager::Inst().Life->MetaHeroID = grave.MetaHeroID = "this one";
        // Replaces whatever graves there were with this single one, before the takeover is opened.
        // The array holds a pointer, so the grave has to live on after this function.
        GraveyardManager::SharedGraveyardManager().GraveArray = {&grave};
        screen.ShowDarkly(DARKLY_TYPE::STATS);
    },
    GalleryPage::ALL);

const GalleryPage chooseLife(
    "takeover-choose-life", [](Stage& stage) { ShowMainScreen(stage).ShowDarkly(DARKLY_TYPE::CHOOSE_LIFE); },
    GalleryPage::ALL);

const GalleryPage contacts(
    "takeover-contacts",
    [](Stage& stage) {
        // Besides plain names, the book has one without a last name, one without a first name, one
        // with markup characters, one with an accent and one that is too long for most rows.
        const std::vector<Contact> book = {
            {"Ada", "Okafor"},       {"Bruno", "Tellheim"},
            {"Carys", "Pemberly"},   {"Dentist", ""},
            {"Edda <b>&", "Voss"},   {"Farid", "Amrani"},
            {"Greta", "Downstairs"}, {"", "Quill"},
            {"Inès", "Marlowe"},     {"Jonas Maximilian Bartholomew", "Wick-Featherstonehaugh"},
            {"Kit", "Lund"},         {"Lio", "Park"}};
        MainScreen& screen = ShowMainScreen(stage);
        screen.ShowDarkly(DARKLY_TYPE::IMPORT_CONTACTS, book);
        // Gives the takeover time to build and settle before its rows are looked up.
        stage.Pass(1);
        // Rows count from 0, and ticks go through the same method as a click. With fewer than
        // seven rows, at() throws instead of ticking something else.
        for (const int row : {0, 2, 3, 6}) screen.AllBelow<UIDarklyTickRow>().at(row)->OnClickMethod();
    },
    GalleryPage::ALL);

const GalleryPage timeMachine(
    "takeover-time-machine",
    [](Stage& stage) {
        // At 30 the hero has saved lives from 10 to 29. They must be written before the scenario
        // is made, and it is shown through the chain, not with ShowDarkly as the other takeovers
        // are.
        ShowAgedHero(stage, 30);
        GameManager::Inst().Chain.ShowScenario(ScenarioRegistry::Make("ScenarioTimeMachine"));
    },
    GalleryPage::ALL);

const GalleryPage buttons("takeover-buttons", [](Stage& stage) {
    Node& page = stage.Root().Add<Image>({.Rect = Fill(), .Colour = UITheme::Paint("deep")});
    // The options are taken by value, so the place can be filled in here while the calls below
    // list just what sets their button apart.
    const auto add = [&](float top, UIDarklyButton::Options options) {
        options.Top = top;
        page.Add<UIDarklyButton>(options);
    };
    constexpr auto Large = UIDARKLY_BUTTON_TYPE::Large;
    add(40, {.Type = Large, .Text = "Do it!"});
    add(290, {.Type = Large, .Colour = COLOR::LightBlue, .Text = "Rex", .SecondLine = "Your name"});
    add(540, {.Type = Large, .Colour = COLOR::Yellow, .Text = "Beagle", .SecondLine = "Your breed"});
    add(790, {.Type = Large, .Text = "Not yet", .Disabled = true});
    float top = 1040;
    // These buttons leave out the type and so show the default one. They stand at 1040, 1246, 1452
    // and 1658, and the loop leaves top at 1864 for the last row.
    for (const COLOR colour : {COLOR::Green, COLOR::White, COLOR::Pink, COLOR::Black}) {
        add(top, {.Colour = colour, .Text = "Lima", .Bracket = "Peru"});
        top += 206;
    }
    page.Add<UIDarklyTile>({.Rect = TopLeft(66, top, 523, 184), .Caption = "Country"})
        .Show("United Arab Emirates", UIImageHub::ImageForString("kv9_toy"));
    // Shares its row with the tile: that one spans 66 to 589, this one 653 to 1176, with 64
    // between them.
    page.Add<UIDarklyIconButton>(
        {.Rect = TopLeft(653, top, 523, 184), .Icon = "kv9_panelComb", .Text = "Select your appearance"});
});

}  // namespace
}  // namespace Tavrine
