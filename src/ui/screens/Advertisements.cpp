/*
 * Plays one of the built-in clips as a slide show over the whole screen, and builds the banner
 * strip from a still of one. The player's constructor starts two things side by side: Play, which
 * changes the pages, and a tween that moves the toy along the rail. Both are timed by the same two
 * constants, so the toy arrives as the last page ends. Whether a clip is watched, skipped or can't
 * be shown, it leaves through End, which takes the player down and then reports.
 */
#include "ui/screens/Advertisements.h"

#include "engine/Label.h"
#include "engine/Log.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;
using UITheme::Paint;

// The product's page is counted too: 4 pages of 3 seconds make a clip of 12. The skip button comes
// after 5, while the second page is showing.
constexpr int PAGES = 4;
constexpr float SECONDS_FOR_A_PAGE = 3, SECONDS_UNTIL_SKIP = 5;
// RailY is the middle of the rail: each part of it is placed higher by half its own height.
constexpr float PictureHeight = 1400, RailLeft = 66, RailWidth = 1110, RailY = 2050, ToySize = 86;

// Three pages with a caption, then the product with its name and its line.
struct Clip {
    const char* Pictures;  // with the page's number behind it
    const char* Captions[PAGES - 1];
    const char *Name, *Line;

    // Pages count from 0 and picture names from 1, so page 3 of "kv9_clipBed" is "kv9_clipBed4".
    PicturePtr Picture(int page) const { return ImageForString(Pictures + std::to_string(page + 1)); }
};

constexpr Clip CLIPS[] = {
    {"kv9_clipStick",
     {"We studied the stick\nfor eleven years.", "We changed nothing.", "Nine out of ten dogs\nbrought it back."},
     "Stick 2",
     "Also available outside, free."},
    {"kv9_clipDoor",
     {"You are on the wrong side\nof the door.", "You are on the wrong side\nof the door.", "Why choose?"},
     "The Halfway Door",
     "Heating not included."},
    {"kv9_clipBed",
     {"Velvet. Forty springs.\nStitched by hand.", "It arrives in a box.", "We know."},
     "The Archduchess",
     "Now without the bed. Same price."},
};

// Rolls anew at each call, so the banner's clip and the one that is played are chosen apart from
// each other.
static const Clip& AnyClip(Stage& stage) {
    return CLIPS[stage.Roll(std::size(CLIPS))];
}

// ---- The clips

static void AddWords(Node& page, const Clip& clip, int number) {
    // Pages 0 to 2 have a caption. Page 3 must not get here, as Captions ends before it; it shows
    // the name and the line instead.
    if (number < PAGES - 1) {
        page.Add<Label>({.Rect = AcrossTop(1540, 240, 66, 66),
                         .Text = clip.Captions[number],
                         .Style = {.Font = FontsEnum::Heavy, .Size = 80, .Colour = White}});
        return;
    }
    page.Add<Label>({.Rect = AcrossTop(1545, 130),
                     .Text = clip.Name,
                     .Style = {.Font = FontsEnum::Heavy, .Size = 104, .Colour = Paint("toy")}});
    page.Add<Label>({.Rect = AcrossTop(1700, 70), .Text = clip.Line, .Style = {.Size = 56, .Colour = White}});
}

ClipPlayer::ClipPlayer(Node& parent, Options options)
    : Image(parent, {.Rect = Fill(), .Colour = Paint("deeper")}), ended(std::move(options.Ended)) {
    // Added first, so that the rail, the toy and later the skip button lie over the pictures.
    page = &Add<Node>({.Rect = Fill()});
    Add<Image>(RoundBox(TopLeft(RailLeft, RailY - 10, RailWidth, 20), White.WithAlpha(0.16f), 10));
    line = &Add<Image>(RoundBox(TopLeft(RailLeft, RailY - 7, 0, 14), Paint("rope"), 7));
    Add<Image>(RoundBox(TopLeft(RailLeft - 2, RailY - 14, 28, 28), Paint("rope"), 14));
    toy = &Add<Image>({.Rect = TopLeft(RailLeft, RailY - ToySize / 2, ToySize, ToySize)});

    // Only Ended was moved out of the options above; the others can still be read. A Number that
    // isn't negative is used as an index into CLIPS as it is, so it must be below their count.
    Run(Tween(*this, PAGES * SECONDS_FOR_A_PAGE, [this](float share) { ShowProgress(share); }));
    Run(Play(options.Number < 0 ? &AnyClip(GetStage()) : &CLIPS[options.Number]));
    if (options.CanBeSkipped) CallAfter(SECONDS_UNTIL_SKIP, [this] { OfferSkip(); });
}

Step ClipPlayer::Play(const Clip* clip) {
    for (int number = 0; number < PAGES; number++) {
        // Looked up before the old page is cleared. A missing picture ends the clip at whatever
        // page wants it.
        const PicturePtr picture = clip->Picture(number);
        if (!picture) {
            Log::Warning(std::string("The clip of ") + clip->Name + " can't be played.");
            co_await NextFrame();  // the player may not be built yet
            co_return End(CLIP_END::NOT_SHOWN);
        }
        // The rail and the toy are siblings of the page, not children, and so outlast the change.
        page->DestroyChildren();
        page->Add<Image>({.Rect = AcrossTop(0, PictureHeight), .Picture = picture});
        AddWords(*page, *clip, number);
        co_await Seconds(SECONDS_FOR_A_PAGE);
    }
    End(CLIP_END::WATCHED);
}

// The toy rolls and pulls the line behind it.
void ClipPlayer::ShowProgress(float share) {
    // Halfway, way is 0.5 * (1110 - 86) = 512: the line is 555 wide, up to the middle of the toy,
    // which stands at 578. The picture is 18 % 12 = 6. At the end the toy's right edge is at 66 +
    // 1024 + 86 = 1176, just where the rail ends.
    constexpr int Turns = 3, PicturesInATurn = 12;
    const float way = share * (RailWidth - ToySize);
    line->Rect.Size.x = way + ToySize / 2;
    toy->Rect.Position.x = RailLeft + way;
    toy->Picture =
        ImageForString("kv9_loading" + std::to_string(std::lround(share * Turns * PicturesInATurn) % PicturesInATurn));
}

void ClipPlayer::OfferSkip() {
    auto& skip = Add<ScenarioButton>(
        {.Rect = TopLeft(942, 40, 260, 112), .Title = "Skip", .OnClickMethod = [this] { End(CLIP_END::SKIPPED); }});
    skip.FocusedFirst = skip.Dismisses = true;
    GetStage().SetFocus(&skip);
}

// The callback is taken out of the member first, because destroying the player may take its
// members along. It is called last, so that whoever is told finds the player already gone.
void ClipPlayer::End(CLIP_END end) {
    const auto report = std::move(ended);
    Destroy();
    if (report) report(end);
}

// ---- The banner

UIAdBannerBacker::UIAdBannerBacker(Node& parent)
    : Image(parent, {.Rect = AcrossBottom(0, HEIGHT), .Colour = Paint("deeper")}) {
    using UITheme::ColorForItem;
    Add<Image>({.Rect = Fill(), .Colour = ColorForItem(THEME_COLOR::AD_BANNER_BACKER_BACKGROUND).WithAlpha(0.77f)});
    Add<Image>({.Rect = AcrossTop(0, 3), .Colour = ColorForItem(THEME_COLOR::AD_BANNER_BACKER_TOP_BORDER)});

    // A press on it is none of the game's, and must not keep the buttons waiting.
    banner = &Add<Button>({.Look = RoundBox(Centred(960, 150), Paint("deeper"), 24),
                           .Clicked = [this] { GetStage().Input().ResetButtons(); },
                           .PressedBrightness = 1});
    banner->Focusable = false;
    const Clip& clip = AnyClip(GetStage());
    // A square window of 126 onto a picture 168 wide, which keeps the proportions of a full page.
    // What sticks out is cut off.
    Node& still = banner->Add<Node>({.Rect = TopLeft(12, 12, 126, 126), .Clips = true});
    still.ClipRadius = 14;
    still.Add<Image>({.Rect = Centred(168, 168 * PictureHeight / StageWidth), .Picture = clip.Picture(PAGES - 1)});
    constexpr auto Left = TextAlignmentEnum::left;
    banner->Add<Label>({.Rect = AcrossTop(16, 66, 170, 24),
                        .Text = clip.Name,
                        .Style = {.Font = FontsEnum::Heavy, .Size = 54, .Colour = Paint("toy"), .Alignment = Left}});
    banner->Add<Label>({.Rect = AcrossTop(82, 50, 170, 24),
                        .Text = clip.Line,
                        .Style = {.Size = 40, .Colour = White, .Alignment = Left}});
    banner->Add<Label>({.Rect = TopRight(20, 14, 50, 36), .Text = "Ad", .Style = {.Size = 30, .Colour = White}});
    // Hidden until ToggleBannerVisibility shows it; the empty strip behind it stays. SetCovered
    // works on the opacity instead, so neither of the two undoes the other.
    banner->SetActive(false);
}

}  // namespace Tavrine
