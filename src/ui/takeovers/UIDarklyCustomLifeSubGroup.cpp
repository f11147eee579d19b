/*
 * Shows one list of choices for a custom life: gender, country, place, breed or habitat.
 * UpdateDarklyButtons clears the screen, builds the list that was asked for and settles which
 * button gets the focus first. A pick writes its value into the shared config and goes back at
 * once, so there is no separate confirmation. Long lists stand in a scroller, whose content is
 * shifted so that places can be given as on the stage. Breed heads are drawn only when they come
 * into sight and are kept in a store shared with the screen before.
 */
#include "ui/takeovers/UIDarklyCustomLifeSubGroup.h"

#include <cmath>
#include <numbers>

#include "avatars/FacePictures.h"
#include "core/GameManager.h"
#include "data/Countries.h"
#include "data/DogsAndCats.h"
#include "emoji/EmojiHub.h"
#include "emoji/EmojiPictures.h"
#include "emoji/MenuEmoji.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "meta/CustomLifeConfig.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/menus/Menus.h"
#include "ui/kit/ChoiceList.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoText.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "ui/takeovers/UIDarklyTile.h"
#include "ui/takeovers/UINest.h"
#include "world/habitats/SimHabitat.h"

namespace Tavrine {

using namespace Engine;
using EmojiHub::ImageForEmojiString;
using UIImageHub::ImageForString;
using UITheme::Paint;

// Pictures are kept under the address of the breed, not its contents. Callers must therefore pass
// the lasting entry of the data; a copy would be drawn anew and stored as another breed.
PicturePtr BreedPictures::Of(const DataSuperPetType& breed) {
    if (const PicturePtr* known = pictures.Find(&breed)) return *known;
    return pictures.Put(&breed, FacePictures::Draw(CustomLifeConfig::FaceOfBreed(breed), FacePictures::Side));
}

namespace {

constexpr float TickSize = 76;

// Marks the present value.
void AddTick(Node& parent, const Rectangle& rect) {
    parent.Add<Image>({.Rect = rect, .Picture = ImageForString("kv9_darkCheckboxChecked")});
}

TextStyle Bold(float size, const Colour& colour, TextAlignmentEnum alignment = TextAlignmentEnum::center) {
    return {.Font = FontsEnum::Bold,
            .Size = size,
            .Colour = colour,
            .Alignment = alignment,
            .SingleLine = true,
            .LineHeight = 1.05f};
}

PicturePtr FlagOf(const DataCountry& country) {
    return ImageForEmojiString(EmojiHub::EmojiForCountryCode(country.Code));
}

// A head that isn't drawn before it comes into sight.
class BreedFace final : public Node {
public:
    using Options = std::function<PicturePtr()>;
    // Takes a function instead of a picture, so that making the button costs no drawing.
    BreedFace(Node& parent, Options picture) : Node(parent, {.Rect = Centred(260, 260, 0, -52)}), picture(picture) {}

    void Draw(Brush& brush) override {
        // Outside the visible part the function isn't called at all. In sight it is called at
        // every draw, which is cheap only because BreedPictures::Of remembers its results.
        if (brush.Visible().height > 0) brush.Draw(picture(), brush.Area());
    }

private:
    Options picture;
};

// A head on a collar that bears the breed's name. It tilts its head at whoever takes an interest.
class BreedButton final : public TuvoButton {
public:
    using TuvoButton::TuvoButton;
    // Must be set before the button can get the focus or the pointer, since Tilt uses it without
    // asking. ListBreeds does so right after adding the button.
    Node* Head = nullptr;

    void OnFocus(bool focused) override { Tilt(focused); }
    void OnPointerEnter(const Pointer&) override { Tilt(true); }
    void OnPointerExit(const Pointer& pointer) override {
        TuvoButton::OnPointerExit(pointer);
        // When the pointer leaves, the head stays tilted if the button still has the focus.
        Tilt(GetStage().Focus() == this);
    }

private:
    void Tilt(bool isCurious) {
        // Starts from the present angle, so a change of mind halfway doesn't make the head jump: a
        // head at 3 degrees goes back from 3 to 0. The earlier tween is stopped first, as two of
        // them would pull at the same rotation.
        const float from = Head->Rotation, to = isCurious ? 6 : 0;
        tilting.Stop();
        tilting = Run(Tween(*Head, 0.15f, [this, from, to](float t) { Head->Rotation = std::lerp(from, to, t); }));
    }

    StepHandle tilting;
};

// A board of the signpost, with a frame of its shape for the keyboard.
class SignButton final : public TuvoButton {
public:
    using TuvoButton::TuvoButton;
    // Belongs to the board and is set by ListCities right after the button is made; OnFocus relies
    // on it.
    Image* Frame = nullptr;

    void OnFocus(bool focused) override { Frame->Shown = focused; }
    // The button draws nothing of its own, because the board and the frame are images below it.
    void Draw(Brush&) override {}
};

// There and back again, once, as the screen arrives.
Step Swing(Node& tag, float degrees) {
    co_await Seconds(0.2f);
    co_await Tween(tag, 0.6f, [&tag, degrees](float t) {
        // Follows one full sine wave: the whole angle at a quarter of the time, zero at half, the
        // opposite angle at three quarters. The last value is set to exactly 0, as the rounded
        // sine would leave a tiny remainder.
        tag.Rotation = t < 1 ? degrees * std::sin(2 * std::numbers::pi_v<float> * t) : 0;
    });
}

}  // namespace

// The parameter hides the member of the same name and has been moved from, so config is reached
// through this->options. That works only while options is declared before config.
UIDarklyCustomLifeSubGroup::UIDarklyCustomLifeSubGroup(Node& parent, Options options)
    : UIDarkly(parent), options(std::move(options)), config(*this->options.Config) {
    UpdateDarklyButtons();
}

// Can be called again to rebuild the list after its data has changed. Pointers to the old buttons
// are of no use afterwards.
void UIDarklyCustomLifeSubGroup::UpdateDarklyButtons() {
    DestroyChildren();
    switch (options.List) {
        case CUSTOM_LIFE_SUB_GROUP::GENDER:
            ListGenders();
            break;
        case CUSTOM_LIFE_SUB_GROUP::COUNTRY:
            ListCountries();
            break;
        case CUSTOM_LIFE_SUB_GROUP::CITY:
            ListCities();
            break;
        case CUSTOM_LIFE_SUB_GROUP::BREED:
            ListBreeds();
            break;
        case CUSTOM_LIFE_SUB_GROUP::HABITAT:
            ListHabitats();
            break;
    }
    const auto buttons = AllBelow<TuvoButton>();
    const auto chosen = std::ranges::find(buttons, true, &Node::FocusedFirst);
    if (chosen == buttons.end()) {
        // Reached when the present value isn't in the list. It needs at least one button; the list
        // of places brings one even without any cities, the one for adding a city.
        buttons.front()->FocusedFirst = true;
    } else {
        // The lists of genders and habitats have no scroller, so nothing happens here for them.
        for (ChoiceList* list : AllBelow<ChoiceList>()) list->Reveal(**chosen);
    }
}

// ---- What all lists have

void UIDarklyCustomLifeSubGroup::AddTop(const char* ground, const std::string& title, const std::string& details) {
    // The ground comes first, the strip of sky over it and the heading on top. ListCities counts
    // on the ground being the first child.
    Add<Image>({.Rect = Fill(), .Colour = Paint(ground)});
    Add<Image>({.Rect = AcrossTop(0, HEADING_HEIGHT), .Colour = Paint("sky")});
    AddHeading(EmojiHub::EmojiForGodModeEditViews(), title, details);
}

// Places within it are those on the stage before it has been scrolled; the last entry ends at `bottom`.
Node& UIDarklyCustomLifeSubGroup::AddScroller(float bottom) {
    // The view begins below the heading, and the inner node is moved up by the same height. A tile
    // placed at 260 therefore appears at 260 on the stage until the list is scrolled. The content
    // ends 50 below the given bottom.
    Node& content = Add<ChoiceList>({.Rect = Fill(0, HEADING_HEIGHT), .Bar = UITheme::ScrollBar()}).Content();
    content.Rect.Size.y = bottom + 50 - HEADING_HEIGHT;
    return content.Add<Node>({.Rect = Fill(0, -HEADING_HEIGHT)});
}

std::function<void()> UIDarklyCustomLifeSubGroup::Picking(std::function<void()> pick) {
    return [this, pick] {
        // The value is written before going back, while this screen and what the function has
        // captured are surely still there.
        pick();
        darklyManager.GoBack();
    };
}

// ---- The lists

void UIDarklyCustomLifeSubGroup::ListGenders() {
    AddTop("sky", "Gender", "Pick your gender!");
    Add<UINest>({.Top = StageHeight - UINest::HEIGHT}).Show(config.Habitat, config.Face());
    Add<Image>({.Rect = AcrossTop(390, 140), .Picture = ImageForString("kv9_genderLine")});
    for (const GENDER gender : {GENDER::MALE, GENDER::FEMALE}) {
        const bool isMale = gender == GENDER::MALE;
        const std::string title = isMale ? "Male" : "Female";
        // A node without a size, placed where the tag hangs. Turning it swings the tag round that
        // point and not round the tag's own middle.
        Node& ring = Add<Node>({.Rect = TopLeft(isMale ? 346 : 896, 506, 0, 0)});
        auto& tag = ring.Add<TuvoButton>({.Look = {.Rect = TopLeft(-236, 28, 472, 484), .Colour = Clear},
                                          .OnClickMethod = Picking([this, gender] { config.UpdateWithGender(gender); }),
                                          .Radius = 236});
        tag.FocusedFirst = gender == config.Gender;
        tag.Add<Image>({.Rect = TopLeft(-4, -84, 480, 570), .Picture = ImageForString("kv9_genderTag" + title)});
        tag.Add<Label>({.Rect = AcrossTop(312, 80), .Text = title, .Style = Bold(66, White)});
        // The tick lies on a round patch in the colour of the sky, 116 wide with a radius of 58.
        if (gender == config.Gender)
            AddTick(tag.Add<Image>(RoundBox(TopLeft(355, 351, 116, 116), Paint("sky"), 58)),
                    Centred(TickSize, TickSize));
        // Opposite signs make the two tags swing against each other.
        ring.Run(Swing(ring, isMale ? 4 : -4));
    }
}

void UIDarklyCustomLifeSubGroup::ListCountries() {
    constexpr float Top = 260, Step = 160;
    AddTop("floor", "Country", "Pick your country!");
    AddLine(621, HEADING_HEIGHT, StageHeight);
    const std::vector<std::string> names = DataHub::GetCountryNamesAlphabetized();
    // Adding one rounds an odd number up to a whole row: five names need three rows, so the list
    // ends at 260 + 480 = 740.
    Node& list = AddScroller(Top + Step * ((names.size() + 1) / 2));
    for (size_t i = 0; i < names.size(); i++) {
        const DataCountry* country = DataHub::GetCountryForCountryName(names[i]);
        const bool isChosen = country == config.Country;
        auto& tile =
            list.Add<TuvoButton>({.Look = TileLook(TopLeft(i % 2 ? 653 : 66, Top + Step * (i / 2), 523, 140), isChosen),
                                  .OnClickMethod = Picking([this, country] { config.UpdateWithCountry(*country); })});
        tile.FocusedFirst = isChosen;
        tile.Add<Image>({.Rect = TopLeft(30, 18, 92, 92), .Picture = FlagOf(*country)});
        // The tick reaches 100 in from the right edge, so a chosen tile keeps 110 free of text
        // there, the others only 16.
        WriteToFit(tile.Add<Label>({.Rect = Fill(146, 0, isChosen ? 110 : 16, 12),
                                    .Style = Bold(46, Paint("ink"), TextAlignmentEnum::left)}),
                   names[i], 46, 38);
        if (isChosen) AddTick(tile, TopRight(24, 26, TickSize, TickSize));
    }
}

// A signpost. Every second board points to the left.
void UIDarklyCustomLifeSubGroup::ListCities() {
    constexpr float Top = 290, Step = 164, Tip = 120;
    AddTop("sky", "Place", "Pick your place or city!");
    // Moved to index 1, just above the ground, so that the strip of sky and the heading stay in
    // front of it.
    Add<Image>({.Rect = Fill(), .Picture = ImageForString("kv9_signPark")}).SetSiblingIndex(1);
    // Keeps the new list for the next rebuild and hands back the former one, which is empty the
    // first time.
    const std::vector<std::string> before = std::exchange(cities, config.Country->GetCitiesArray());
    std::string first = config.City;  // for the keyboard, unless the player has just added another one
    for (const std::string& city : cities) {
        // Going from A, B to A, B, C puts the focus on C, though the tick stays with the present
        // place. If several are new, the last one wins.
        if (!before.empty() && !std::ranges::count(before, city)) first = city;
    }
    const float foot = Top + Step * cities.size() + 40;
    Node& list = AddScroller(foot + 161);
    // The post ends 50 below foot, so its lower end disappears behind the button for adding a
    // city.
    list.Add<Image>(RoundBox(TopLeft(597, 250, 48, foot - 200), Paint("wickerDark"), 24));
    for (size_t i = 0; i < cities.size(); i++) {
        const bool isChosen = cities[i] == config.City, pointsLeft = i % 2;
        // The buttons stand in one column, for the arrow keys; only the tips stick out.
        auto& button =
            list.Add<SignButton>({.Look = {.Rect = TopLeft(209, Top + Step * i, 824, 146)},
                                  .OnClickMethod = Picking([this, city = cities[i]] { config.City = city; })});
        button.FocusedFirst = cities[i] == first;
        // The negative margin of 120 lets the board reach beyond the button on the side it points
        // to.
        auto& board =
            button.Add<Image>({.Rect = Fill(pointsLeft ? -Tip : 0, 0, pointsLeft ? 0 : -Tip),
                               .Picture = ImageForString(isChosen ? "kv9_signBoardChosen" : "kv9_signBoard")});
        // Mirrors the board together with its frame. The text hangs on the button instead, or it
        // would be mirrored too.
        board.Scale.x = pointsLeft ? -1 : 1;
        button.Frame = &board.Add<Image>(
            {.Rect = Fill(-18, -18, -18, -18), .Picture = ImageForString("kv9_signFrame"), .Solid = false});
        button.Frame->Shown = false;
        button.Add<TuvoText>({.Rect = Fill(44, 0, 44, 14),
                              .Text = Escaped(cities[i]),
                              .Style = Bold(54, Paint("ink")),
                              .Emoji = FlagOf(*config.Country),
                              .EmojiSpacing = 24});
        if (isChosen) AddTick(button, (pointsLeft ? TopLeft : TopRight)(-40, 28, TickSize, TickSize));
    }
    // Isn't wrapped in Picking, because opening the scenario chooses nothing yet and shouldn't
    // lead back.
    list.Add<TuvoButton>(
            {.Look = ChoiceLook(TopLeft(209, foot, 824, 161)),
             .OnClickMethod = [this] { GameManager::Inst().Chain.ShowScenario(NewCustomCity(config.Country->Name)); }})
        .Add<Label>({.Rect = Fill(0, 0, 0, 12), .Text = "Add a custom city", .Style = Bold(54, White)});
}

void UIDarklyCustomLifeSubGroup::ListBreeds() {
    constexpr float Top = 262, Across = 378, Down = 412;
    AddTop("paper", "Breed", "Pick your breed!");
    const std::vector<const DataSuperPetType*> breeds = CustomLifeConfig::Breeds();
    // Adding two rounds up to whole rows of three. Seven breeds need three rows, so the list ends
    // at 262 + 1236 - 40 = 1458; the 40 takes off most of the gap below the last row.
    Node& list = AddScroller(Top + Down * ((breeds.size() + 2) / 3) - 40);
    for (size_t i = 0; i < breeds.size(); i++) {
        const DataSuperPetType* breed = breeds[i];
        // Breed 4, the fifth, stands in the second column at 444 and in the second row at 674.
        const float left = 66 + Across * (i % 3), top = Top + Down * (i / 3);
        const bool isChosen = breed == config.Breed, isCat = breed->SuperPetType == SUPER_PET_TYPE::CAT;
        // Added before the button so that it lies behind it, showing 12 on each side.
        if (isChosen) list.Add<Image>(RoundBox(TopLeft(left - 12, top - 12, 378, 388), Paint("mine"), 48));
        auto& button =
            list.Add<BreedButton>({.Look = {.Rect = TopLeft(left, top, 354, 364), .Colour = Clear},
                                   .OnClickMethod = Picking([this, breed] { config.UpdateWithBreed(*breed); }),
                                   .Radius = 36});
        button.FocusedFirst = isChosen;
        button.Add<Image>(RoundBox(TopLeft(37, 6, 280, 280), Paint("plate"), 140));
        auto& collar =
            button.Add<Image>({.Rect = AcrossTop(232, 132),
                               .Picture = ImageForString(isCat ? "kv9_breedCollarCat" : "kv9_breedCollarDog")});
        WriteToFit(collar.Add<Label>({.Rect = Fill(14, 26, 14, 14), .Style = Bold(38, White)}),
                   CustomLifeConfig::BreedTitle(*breed), 38, 34);
        // Added after the plate and the collar, so the head covers both where they overlap. The
        // function asks the shared store only when the head is drawn.
        button.Head = &button.Add<BreedFace>([this, breed] { return options.Breeds->Of(*breed); });
        if (isChosen) AddTick(button, TopRight(0, 2, TickSize, TickSize));
    }
}

void UIDarklyCustomLifeSubGroup::ListHabitats() {
    AddTop("floor", "Habitat", "Pick your habitat!");
    // The animal is the same in all the tiles, so its face is made once before the loop.
    const VodozoFaceContainer face = config.Face();
    float top = 270;
    for (const HABITAT habitat : {HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::SHELTER, HABITAT::PET_STORE}) {
        const bool isChosen = habitat == config.Habitat;
        auto& tile = Add<TuvoButton>({.Look = TileLook(AcrossTop(top, 452, 66, 66), isChosen),
                                      .OnClickMethod = Picking([this, habitat] { config.Habitat = habitat; })});
        tile.FocusedFirst = isChosen;
        // The nest is shown at half size and moved up, and the window cuts off what reaches beyond
        // its rounded edges.
        Node& window = tile.Add<Node>({.Rect = TopLeft(16, 16, 621, 408), .Clips = true});
        window.ClipRadius = 32;
        auto& nest = window.Add<UINest>({.Top = -116});
        nest.Scale = {0.5f, 0.5f};
        nest.Show(habitat, face);
        tile.Add<Image>(
            {.Rect = TopLeft(818, 111, 110, 110), .Picture = ImageForEmojiString(EmojiHub::EmojiForHabitat(habitat))});
        tile.Add<Label>(
            {.Rect = AcrossTop(250, 70, 637), .Text = SimHabitat::TitleOf(habitat), .Style = Bold(56, Paint("ink"))});
        if (isChosen) AddTick(tile, TopRight(24, 26, TickSize, TickSize));
        // A tile is 452 high, which leaves 24 between two of them.
        top += 476;
    }
}

}  // namespace Tavrine
