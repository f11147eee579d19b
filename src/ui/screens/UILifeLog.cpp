/*
 * Keeps the life story on the main screen in a scroller, beside a drawn line. The public methods
 * change the LifeStory, then fit the height of the content to it and move the view. ConstructLog
 * replaces everything and jumps to the end, while additions glide there. The fitting must come
 * before any scrolling, because the scroll range depends on the height.
 */
#include "ui/screens/UILifeLog.h"

#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"
#include "ui/screens/LifeStory.h"

namespace Tavrine {

using namespace Engine;
using UITheme::ColorForItem;

constexpr float LineX = 62;
constexpr float RoomBelow = 140;  // for the tags and the toy

// From the colour of the ground to nothing, downward.
static PicturePtr Mist() {
    // Built on the first call and shared afterwards. Alpha goes 248, 240 and so on to 8, which
    // makes a picture 1 wide and 31 high. It is white so that the image's colour can tint it.
    static const PicturePtr mist = [] {
        std::vector<uint8_t> rgba;
        for (int alpha = 248; alpha > 0; alpha -= 8)
            rgba.insert(rgba.end(), {255, 255, 255, static_cast<uint8_t>(alpha)});
        return std::make_shared<Picture>(1, static_cast<int>(rgba.size() / 4), rgba.data());
    }();
    return mist;
}

UILifeLog::UILifeLog(Node& parent) : Node(parent, {.Rect = AcrossTop(712, 1244)}) {
    // The line ends where the toolbar's piece of it begins. Its picture repeats itself without a seam.
    const PicturePtr line = UIImageHub::ImageForString("kv9_logLine");
    // Seven to each side of LineX: the strip is 14 wide with the line in its middle.
    Node& strip = Add<Node>({.Rect = Fill(LineX - 7, 0, StageWidth - LineX - 7, 42), .Clips = true});
    // The strip is 1244 - 42 = 1202 high, 32 more than one picture, so a second stands on top of
    // the first and the clipping cuts off the rest.
    for (const float bottom : {0, 1170}) {
        strip.Add<Image>({.Rect = AcrossBottom(bottom, 1170), .Picture = line, .Solid = false});
    }
    scroller = &Add<ScrollView>({.Rect = Fill(), .Bar = UITheme::ScrollBar()});
    story = &scroller->Content().Add<LifeStory>({.Left = 132,
                                                 .Width = 1046,
                                                 .Ages = ColorForItem(THEME_COLOR::LOG_AGE_TEXT),
                                                 .Texts = ColorForItem(THEME_COLOR::LOG_DETAILS_TEXT),
                                                 .LineX = LineX});
    // Added after the scroller, so the text fades out beneath it at the top. It begins at 100, to
    // the right of the line, which stays clear.
    Add<Image>({.Rect = AcrossTop(0, 30, 100),
                .Picture = Mist(),
                .Colour = ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND),
                .Solid = false});
}

int UILifeLog::NumberOfAgeUps() const {
    return story->Count();
}

void UILifeLog::ConstructLog(const std::vector<std::string>& texts, int startAge) {
    story->Clear();
    for (const std::string& text : texts) story->Append(startAge++, text);
    ScrollToBottom(false);
}

void UILifeLog::AddYearToLog() {
    story->AppendNext();
    story->Run(story->TieKnot());
    ScrollToBottom(true);
}

void UILifeLog::AddToCurrentYear(const std::string& text) {
    // A text needs an age-up to belong to; in an empty story one is begun first.
    if (story->Count() == 0) story->AppendNext();
    story->AddText(text);
    ScrollToBottom(true);
}

void UILifeLog::UpdateLifeLogTextSize() {
    // The relative position is read while the old height still holds. It can be set again only
    // after the new text size has been fitted.
    const float position = scroller->NormalizedPosition();
    story->UpdateFontSize();
    FitContent();
    scroller->SetNormalizedPosition(position);
}

void UILifeLog::FitContent() {
    scroller->Content().Rect.Size.y = story->WholeHeight() + RoomBelow;
}

void UILifeLog::ScrollToBottom(bool isAnimated) {
    FitContent();
    if (!isAnimated) {
        // A glide still under way would pull the view on after the jump. Position 0 is the bottom.
        gliding.Stop();
        scroller->SetNormalizedPosition(0);
    } else if (!gliding.IsRunning()) {
        // The target is read anew at each step, so a glide already running also reaches text added
        // meanwhile and needn't be restarted. Halfway from 100 with the end at 300 it stands at
        // 200; if the end grows to 400, at 250.
        const auto glide = [this, from = scroller->Offset()](float t) {
            scroller->SetOffset(std::lerp(from, scroller->LargestOffset(), t));  // the story may grow on the way
        };
        gliding = Run(Tween(*scroller, 0.2f, glide, CurveType::Default));
    }
}

}  // namespace Tavrine
