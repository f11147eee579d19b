/*
 * Lets the player put together the next life. Config holds the whole state; the tiles open screens
 * that change it, and Refresh writes it back into the nest, the flag, the bowl and the captions.
 * The constructor only builds the parts, most of which are blank until Refresh has run. The other
 * screens return their results through callbacks or a pointer into Config, so this screen has to
 * stay alive while one of them is open. Nothing becomes a life until the start button is pressed.
 */
#include "ui/takeovers/UIDarklyCustomLife.h"

#include <ranges>

#include "avatars/FaceEditor.h"
#include "avatars/FacePictures.h"
#include "data/DataCountry.h"
#include "emoji/EmojiHub.h"
#include "emoji/EmojiPictures.h"
#include "emoji/MenuEmoji.h"
#include "meta/SaveSlotManager.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyAppearance.h"
#include "ui/takeovers/UIDarklyAttributes.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "ui/takeovers/UIDarklyName.h"
#include "ui/takeovers/UIDarklyTile.h"
#include "ui/takeovers/UINest.h"
#include "world/habitats/SimHabitat.h"

namespace Tavrine {

using namespace Engine;
using EmojiHub::ImageForEmojiString;
using UIImageHub::ImageForString;
using LIST = CUSTOM_LIFE_SUB_GROUP;

// A tile is 184 high, so a step of 204 leaves a gap of 20 between rows.
constexpr float TilesTop = 1070, TileStep = 204;
constexpr int TileRows = 4;

UIDarklyCustomLife::UIDarklyCustomLife(Node& parent, Options options) : UIDarkly(parent) {
    Add<Image>({.Rect = Fill(), .Colour = UITheme::Paint("floor")});
    nest = &Add<UINest>({.Top = 0});
    AddHeading(EmojiHub::EmojiForNewLifeView(), options.IsInitialDarkly ? "New Life" : "Custom Life",
               options.IsInitialDarkly ? "Start a new life!" : "Start a custom life!");

    Add<Image>({.Rect = TopLeft(60, 620, 80, 400), .Picture = ImageForString("kv9_nestPole")});
    flag = &Add<Image>({.Rect = TopLeft(104, 636, 150, 150)});
    bowlName = &Add<Image>({.Rect = TopLeft(880, 880, 340, 160), .Picture = ImageForString("kv9_nestBowl")})
                    .Add<Label>({.Rect = AcrossTop(60, 70, 40, 40),
                                 .Style = {.Font = FontsEnum::Bold, .Size = 54, .Colour = White, .SingleLine = true}});

    AddLine(621, 996, MAIN_BUTTON_TOP);
    // The columns end at 589 and begin at 653, so the middle of the gap is 621. A knot 76 wide is
    // therefore moved 38 to the left of it.
    for (int row = 0; row < TileRows; row++)
        Add<Image>({.Rect = TopLeft(621 - 38, TilesTop + TileStep * row + 48, 76, 76),
                    .Picture = ImageForString("kv9_logKnot")});
    AddTiles();

    // Has no caption yet, as Refresh writes the name into it.
    startLifeButton = &AddMainButton("", [this] {
        Config.StartCustomLife();
        darklyManager.Exit();
    });
    startLifeButton->FocusedFirst = true;
}

// Two in a row. Even a look at a choice makes the life the player's own.
void UIDarklyCustomLife::AddTiles() {
    // Each call gives the next place, so the order of the calls below is the order on the screen.
    // Tile 3, the fourth, lands in the right column at 653 and in the second row at 1274.
    auto next = [tile = 0]() mutable {
        const Rectangle rect = TopLeft(tile % 2 ? 653 : 66, TilesTop + TileStep * (tile / 2), 523, 184);
        tile++;
        return rect;
    };
    // The inner function copies choose, because the tile keeps it long after AddTiles has
    // returned.
    const auto modifying = [this](std::function<void()> choose) {
        return [this, choose] {
            Config.LifeModified = true;
            choose();
        };
    };
    const auto addList = [&](const char* caption, LIST list) {
        return &Add<UIDarklyTile>({next(), caption, modifying([this, list] { ChooseFromList(list); })});
    };
    nameButton = &Add<UIDarklyTile>({next(), "Name", modifying([this] { ChooseName(); })});
    breedButton = addList("Breed", LIST::BREED);
    genderButton = addList("Gender", LIST::GENDER);
    habitatButton = addList("Habitat", LIST::HABITAT);
    countryButton = addList("Country", LIST::COUNTRY);
    cityButton = addList("Place", LIST::CITY);
    // No pointers are kept to these two, since Refresh has nothing to write on them.
    Add<UIDarklyIconButton>(
        {next(), "kv9_panelComb", "Select your appearance", modifying([this] { ChooseAppearance(); })});
    Add<UIDarklyIconButton>(
        {next(), "kv9_panelSliders", "Select your attributes", modifying([this] { ChooseAttributes(); })});
}

void UIDarklyCustomLife::Refresh() {
    // Worked out once and used for both the nest and the name tile, so the two show the same
    // animal.
    const VodozoFaceContainer face = Config.Face();
    nest->Show(Config.Habitat, face);
    // Has to come before the country and place tiles, which borrow this picture.
    flag->Picture = ImageForEmojiString(EmojiHub::EmojiForCountryCode(Config.Country->Code));
    bowlName->Text = Escaped(Config.FirstName);

    nameButton->Show(Config.FirstName, FacePictures::Draw(face, FacePictures::Side), UIDarklyTile::FACE_SIZE);
    breedButton->Show(CustomLifeConfig::BreedTitle(*Config.Breed), breedPictures->Of(*Config.Breed),
                      UIDarklyTile::FACE_SIZE);
    const bool isMale = Config.Gender == GENDER::MALE;
    genderButton->Show(isMale ? "Male" : "Female",
                       ImageForEmojiString(EmojiHub::EmojiForCustomLifeGender(Config.Gender)), 80,
                       Rgb(isMale ? 0x17748F : 0xB92F5A));
    habitatButton->Show(SimHabitat::TitleOf(Config.Habitat),
                        ImageForEmojiString(EmojiHub::EmojiForHabitat(Config.Habitat)));
    countryButton->Show(Config.Country->Name, flag->Picture);
    cityButton->Show(Config.City, flag->Picture);
    startLifeButton->FirstLine->Text = "Start " + Escaped(Config.FirstName) + "'s life!";

    // Refresh can run many times, so a round that is still drawing is left alone. A later round
    // finds the pictures that are already known and doesn't draw them again.
    if (!drawingBreeds.IsRunning()) drawingBreeds = Run(SetupBreedEmojis());
}

// One in each frame while the player looks round, so that their list opens with its first rows ready.
Step UIDarklyCustomLife::SetupBreedEmojis() {
    for (const DataSuperPetType* breed : CustomLifeConfig::Breeds() | std::views::take(BreedPictures::AtOnce)) {
        co_await NextFrame();
        // Called only to fill the shared store; the picture it returns isn't needed here.
        breedPictures->Of(*breed);
    }
}

void UIDarklyCustomLife::Randomize() {
    Config.RandomizeCustomLifeWithSkew(false);
    // Randomizing changes only Config, so the parts have to be written anew.
    Refresh();
}

void UIDarklyCustomLife::GoBack() {
    // Giving up the new life also withdraws the plan to put it into a new slot; otherwise the mark
    // would still be set for a later life.
    SaveSlotManager::Manager().WillSetUpNewSlotForNextNewLife = false;
    darklyManager.GoBack();
}

// ---- The choices

void UIDarklyCustomLife::ChooseName() {
    // The face and the name are passed in as they are now. Later draws and the final name come
    // back through the two functions, and the second string given to Named is ignored.
    darklyManager.TransitionDarklies<UIDarklyName>(
        {.Details = "Select your name!",
         .Face = FacePictures::Draw(Config.Face(), FaceKind::Pets().Canvas),
         .FirstName = Config.FirstName,
         .Draw = [this] { return SimPersonName{.FirstName = Config.CreateRandomName()}; },
         .Named = [this](const std::string& name, const std::string&) { Config.UpdateWithNames(name); }});
}

void UIDarklyCustomLife::ChooseFromList(LIST list) {
    // The list gets a pointer to Config and writes the choice straight into it. It also shares the
    // store of breed pictures, so heads drawn here needn't be drawn again there.
    darklyManager.TransitionDarklies<UIDarklyCustomLifeSubGroup>({list, &Config, breedPictures});
}

void UIDarklyCustomLife::ChooseAppearance() {
    darklyManager.TransitionDarklies<UIDarklyAppearance>(
        {.Details = "Select your appearance!",
         .Editor = FaceEditor::OfAnimal(Config.LookText),
         .Saved = [this](const std::string& lookText) { Config.LookText = lookText; }});
}

void UIDarklyCustomLife::ChooseAttributes() {
    // The other screen works on the attributes it is given, and Config changes only when Saved is
    // called.
    darklyManager.TransitionDarklies<UIDarklyAttributes>(
        {.Details = "Select your attributes!",
         .Attributes = Config.Attributes,
         .Saved = [this](const GodModeAttributes& attributes) { Config.UpdateWithAttributes(attributes); }});
}

}  // namespace Tavrine
