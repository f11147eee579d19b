/*
 * Lays the log of a grave out on a sheet of paper that can be scrolled, over a darkened screen.
 * The constructor copies each entry into a LifeStory, fits the scroller to its height and starts
 * Reveal. The grave is read just then and no pointer to it is kept. The close button runs Dismiss,
 * which fades the journal out and destroys it.
 */
#include "ui/screens/UIJournal.h"

#include "engine/Label.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "meta/Grave.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/screens/LifeStory.h"

namespace Tavrine {

using namespace Engine;

constexpr Tavrine::Colour Paper = Rgb(0xFFFDF8), RedInk = Rgb(0xDE0B16), BrownInk = Rgb(0x3E010B);

UIJournal::UIJournal(Node& parent, Options options)
    : Image(parent, {.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f)}) {
    page = &Add<Node>({.Rect = Fill(40, 60, 40, 60)});
    page->Add<Image>(SoftShadow(SHADOW::FLOAT, 48));
    page->Add<Image>(RoundBox(Fill(), Paper, 48));
    page->Add<Label>({.Rect = AcrossTop(50, 60),
                      .Text = "The journal of",
                      .Style = {.Font = FontsEnum::Italic, .Size = 44, .Colour = BrownInk}});
    page->Add<Label>({.Rect = AcrossTop(106, 90, 160, 160),
                      .Text = Escaped(options.Data->Name),
                      .Style = {.Font = FontsEnum::Heavy, .Size = 70, .Colour = BrownInk, .SingleLine = true}});
    page->Add<Image>({.Rect = AcrossTop(220, 3, 60, 60), .Colour = RedInk.WithAlpha(0.35f)});

    scroller = &page->Add<ScrollView>({.Rect = Fill(60, 223, 60, 30), .Bar = BrownInk.WithAlpha(0.25f)});
    auto& story = scroller->Content().Add<LifeStory>({.Left = 10, .Width = 1012, .Ages = RedInk, .Texts = BrownInk});
    // The place in the log is the age: the first entry is age 0, the third is age 2.
    int age = 0;
    for (const std::string& text : options.Data->LogArray) story.Append(age++, text);
    // The height is known once every entry is in. The extra 150 let the end of the story be
    // scrolled up from the edge of the page.
    scroller->Content().Rect.Size.y = story.WholeHeight() + 150;

    auto& leave = page->Add<TuvoButton>({.Look = RoundBox(TopRight(40, 60, 92, 92), BrownInk, 46),
                                         .OnClickMethod = [this] { Run(Dismiss()); },
                                         .Sound = SOUND::BOOK,
                                         .Radius = 46});
    leave.Dismisses = leave.FocusedFirst = true;
    leave.Add<Image>({.Rect = Centred(56, 56), .Picture = UIImageHub::ImageForString("kv9_iconClose"), .Solid = false});
    Run(Reveal());
}

bool UIJournal::OnKey(const KeyPress& key) {
    constexpr float ThreeLines = 156;
    // Up scrolls by a positive amount, down by a negative one. Other keys return false without
    // touching the scroller; for the arrows its own answer is passed on.
    return (key.Key == KEY::UP || key.Key == KEY::DOWN) &&
           scroller->OnWheel(key.Key == KEY::UP ? ThreeLines : -ThreeLines);
}

// It comes up from below and a little too far.
Step UIJournal::Reveal() {
    // Y grows upward here, so subtracting the height of the stage starts the page below the
    // screen. It overshoots by 5 and settles back. The place of rest must be read before the first
    // slide changes it.
    const Vec2 rest = page->Rect.Position, below = rest - Vec2{0, StageHeight}, above = rest + Vec2{0, 5};
    const StepHandle fading = Run(Fade(*this, 0.1f, 0, 1));
    co_await Slide(*page, below, above, 0.2f);
    co_await Slide(*page, above, rest, 0.1f);
    // The fade takes 0.1 seconds beside slides of 0.3 in all, so this wait seldom adds anything.
    co_await fading;
}

Step UIJournal::Dismiss() {
    co_await Fade(*this, 0.15f, 1, 0);
    // The node goes when it can no longer be seen, as the last act of the step.
    Destroy();
}

}  // namespace Tavrine
