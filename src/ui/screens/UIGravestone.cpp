/*
 * Shows a grave as a full-screen scene with buttons on its stone to read the journal or to
 * bulldoze it. The constructor builds the scene and starts Rise, which brings the stone in.
 * Bulldozing goes through a question, then marks the grave, saves, refreshes the lists and leaves
 * by the same ExitGrave as the close button. The grave is held by reference, so it must outlive
 * this node.
 */
#include "ui/screens/UIGravestone.h"

#include "core/GameManager.h"
#include "engine/Label.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "meta/GraveyardManager.h"
#include "ui/kit/Confirm.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UIStone.h"
#include "ui/screens/UIJournal.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

UIGravestone::UIGravestone(Node& parent, Options options)
    : Image(parent, {.Rect = Fill(), .Picture = ImageForString("kv9_obituaryScene")}), grave(*options.Data) {
    stone = &Add<UIStone>({.Data = &grave});

    Node& foot =
        stone->Add<Node>({.Rect = AcrossTop(1565, 104),
                          .Group = {.Direction = GROUP::HORIZONTAL, .Spacing = 40, .Alignment = MiddleCenter}});
    if (options.IncludeJournal) {
        AddFootButton(foot, "kv9_iconJournal", "Journal", [this] { Add<UIJournal>({.Data = &grave}); });
    }
    // A grave that has been bulldozed before doesn't offer it again.
    if (!grave.Bulldozed) AddFootButton(foot, "kv9_iconBulldoze", "Bulldoze", [this] { AskToBulldoze(); });

    Add<Image>({.Rect = AcrossBottom(0, 360), .Picture = ImageForString("kv9_obituaryGrass"), .Solid = false});
    // This node has no size and marks the middle of the toy. 85 is half of the picture's 170, so
    // before it is turned its corner lies at 990, 130.
    Node& toy = Add<Node>({.Rect = BottomLeft(990 + 85, 130 + 85, 0, 0)});
    toy.Add<Image>({.Rect = Centred(170, 170), .Picture = ImageForString("kv9_toy"), .Solid = false}).Rotation = -24;

    auto& leave = Add<TuvoButton>({.Look = RoundBox(TopRight(40, 40, 92, 92), UITheme::Paint("sheet"), 46),
                                   .OnClickMethod = [this] { Run(ExitGrave()); },
                                   .Sound = SOUND::DISMISS_BUTTON,
                                   .Radius = 46});
    leave.Dismisses = leave.FocusedFirst = true;
    leave.Add<Image>({.Rect = Centred(56, 56),
                      .Picture = ImageForString("kv9_iconClose"),
                      .Colour = UITheme::Paint("ink"),
                      .Solid = false});
    Run(Rise());
}

void UIGravestone::AddFootButton(Node& row, const char* picture, const char* text, std::function<void()> clicked) {
    const TextStyle style = {
        .Font = FontsEnum::Bold, .Size = 42, .Colour = Chiselled, .Alignment = TextAlignmentEnum::left};
    // The text is measured first because the button is sized around it. 40 of margin, 64 of icon
    // and 18 of gap put the text at 122; another 40 on the right makes 162. A text 200 wide gives
    // a button of 362.
    const float width = MeasureText(text, style).x;
    auto& button = row.Add<TuvoButton>({.Look = RoundBox(Centred(width + 162, 104), Black.WithAlpha(0.35f), 40),
                                        .OnClickMethod = std::move(clicked),
                                        .Radius = 40});
    button.Add<Image>(
        {.Rect = TopLeft(40, 20, 64, 64), .Picture = ImageForString(picture), .Colour = Chiselled, .Solid = false});
    button.Add<Label>({.Rect = TopLeft(122, 0, width, 104), .Text = text, .Style = style});
}

void UIGravestone::AskToBulldoze() {
    // The answer may come after this screen has gone, so the question keeps a Ref and checks it
    // before the call.
    Confirm("Are you sure you want to bulldoze this grave?", [shown = Ref<UIGravestone>(this)] {
        if (shown) shown->Bulldoze();
    });
}

void UIGravestone::Bulldoze() {
    GameManager::Inst().Screen->PlaySound(SOUND::BULLDOZE);
    // The mark must be set before saving, or the stored graves would lack it, and before the lists
    // are built again.
    grave.Bulldozed = true;
    GraveyardManager::SharedGraveyardManager().SaveGraves();
    GameManager::Inst().Screen->RefreshLists();
    Run(ExitGrave());
}

Step UIGravestone::Rise() {
    // The place of rest is read before Slide begins to move the stone.
    const Vec2 rest = stone->Rect.Position;
    // Run lets the fade go on beside the slide; awaiting it here would make one follow the other.
    // The last line waits for whichever is left.
    const StepHandle fading = Run(Fade(*this, 0.2f, 0, 1));
    co_await Slide(*stone, {rest.x, -StageHeight}, rest, 0.2f);
    co_await fading;
}

Step UIGravestone::ExitGrave() {
    co_await Fade(*this, 0.15f, 1, 0);
    // Destroying comes last, when the fade is over and nothing here touches the node any more.
    Destroy();
}

}  // namespace Tavrine
