/*
 * Keeps the open lists side by side in one strip and shows the last of them by moving the strip,
 * while the header follows along. SetupList appends a list and GoBack takes the last one off; both
 * change the vector first, fill the header from its new end, and only then bring strip and titles
 * to where they now belong. RefreshLists walks the levels from the root, as each depends on the
 * one before it. HideListPanel merely moves the panel, so its lists stay open until
 * DismissAllLists is called.
 */
#include "ui/screens/UIListContainer.h"

#include "core/GameManager.h"
#include "core/text/Letters.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "lists/List.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/VersionWatermark.h"
#include "ui/screens/UIList.h"

namespace Tavrine {

using namespace Engine;
using UITheme::ColorForItem;

constexpr float SHOW_DURATION = 0.3f, LIST_SHUFFLE_DURATION = 0.3f;
constexpr float NEW_TITLE_SPACE = 60;
// Heights count upwards, so this is one whole screen below the resting place at the top.
constexpr float Hidden = -StageHeight;

UIListContainer::UIListContainer(Node& parent, Options givenOptions)
    : Node(parent,
           {.Rect = AcrossTop(StageHeight, StageHeight - givenOptions.Top - givenOptions.Bottom), .Clips = true}),
      options(std::move(givenOptions)) {
    Add<Image>({.Rect = Fill(0, HEADER_HEIGHT), .Colour = ColorForItem(THEME_COLOR::LIST_COPYRIGHT_BACKGROUND)});
    columns = &Add<Node>({.Rect = AcrossTop(HEADER_HEIGHT, Height() - HEADER_HEIGHT)});

    // Its lower corners are round as well, but out of sight; at the top of the screen so are the upper ones.
    constexpr float Radius = 48;
    Node& header = Add<Node>({.Rect = AcrossTop(0, HEADER_HEIGHT), .Clips = true});
    header.Add<Image>(RoundBox(Fill(0, options.Top > 0 ? 0 : -Radius, 0, -Radius), options.HeaderColour, Radius));
    const TextStyle style = {
        .Font = FontsEnum::Heavy, .Size = 52, .Colour = White, .SingleLine = true, .LetterSpacing = 3};
    title = &header.Add<Label>({.Rect = AcrossTop(0, 128, 150, 150), .Style = style});
    shuffleTitle = &header.Add<Label>({.Rect = AcrossTop(0, 128, 150, 150), .Style = style});
    crumbs = &header.Add<Node>({.Rect = AcrossTop(106, 22),
                                .Group = {.Direction = GROUP::HORIZONTAL, .Spacing = 14, .Alignment = MiddleCenter}});
    header.Add<Label>(VersionWatermark(TopRight(30, 111, 92, 36), White.WithAlpha(0.65f)));

    navigationButton =
        &header.Add<TuvoButton>({.Look = {.Rect = TopLeft(22, 22, 108, 108), .Colour = Clear},
                                 .OnClickMethod = [this] { lists.size() > 1 ? GoBack() : options.Dismissed(); },
                                 .Sound = SOUND::DISMISS_BUTTON});
    navigationButton->Dismisses = true;
    navigationPicture = &navigationButton->Add<Image>({.Rect = Centred(72, 72), .Solid = false});
    questionButton = &header.Add<TuvoButton>(
        {.Look = {.Rect = TopRight(22, 22, 108, 108), .Colour = Clear}, .OnClickMethod = [this] { ShowHelp(); }});
    questionButton->Add<Image>(
        {.Rect = Centred(72, 72), .Picture = UIImageHub::ImageForString("kv9_iconHelp"), .Solid = false});
    SetActive(false);
}

// ---- The panel

Step UIListContainer::ShowListPanel(bool isAnimated) {
    // Inactive since the constructor or the last DismissAllLists, so it has to be woken before it
    // can be seen sliding.
    SetActive(true);
    const Vec2 shown = {0, -options.Top};
    if (isAnimated) co_await Slide(*this, {0, Hidden}, shown, SHOW_DURATION);
    Rect.Position = shown;
}

Step UIListContainer::HideListPanel() {
    co_await Slide(*this, {0, -options.Top}, {0, Hidden}, SHOW_DURATION);
}

void UIListContainer::DismissAllLists() {
    // The strip owns the lists and the vector only points to them, so both are emptied together. A
    // list that is still sliding out goes as well.
    columns->DestroyChildren();
    columns->Rect.Position.x = 0;
    lists.clear();
    Rect.Position = {0, Hidden};
    SetActive(false);
}

// ---- From list to list

void UIListContainer::SetupList(ListItem opener, bool isAnimated) {
    // Has to come before UpdateHeader, which overwrites the title that is to slide away.
    shuffleTitle->Text = title->Text;
    // The size is read before the new list is pushed: the first stands at 0, the second at one
    // StageWidth, the third at two.
    lists.push_back(&columns->Add<UIList>(
        {.Left = StageWidth * lists.size(), .Opener = std::move(opener), .Chosen = options.Chosen}));
    UpdateHeader();
    if (lists.size() > 1 && isAnimated) {
        Run(ShowNext());
    } else {
        columns->Rect.Position.x = -StageWidth * (lists.size() - 1);
        title->Rect.Position = {};  // it may have been on its way when the last lists were closed
        title->Opacity = 1;
        shuffleTitle->Text.clear();
    }
}

void UIListContainer::RefreshLists() {
    for (size_t level = 0; level < lists.size(); level++) {
        if (level > 0) {
            const List& parent = lists[level - 1]->Data();
            // The parent has been refreshed in the round before, so the opener is looked up among
            // its new rows.
            const int row = parent.PositionOf(lists[level]->Opener);
            if (row < 0 || parent.ListItemArray[row].WillBeDisabled()) {
                while (lists.size() > level) GoBack();
                return;
            }
        }
        lists[level]->Refresh();
    }
    UpdateHeader();
}

void UIListContainer::GoBack() {
    if (lists.size() < 2) return;
    const Ref<UIList> leaving = lists.back();
    // Off the vector before anything moves, so Current() is the parent already while the old list
    // is still sliding out.
    lists.pop_back();
    shuffleTitle->Text = title->Text;
    UpdateHeader();
    options.WentBack();
    Run(RemoveLeaving(leaving));
}

Step UIListContainer::ShowNext() {
    co_await ShuffleLists(1);
    // True for a list without rows as well as for one that has nothing but buttons. ShowHelp then
    // does nothing if the list has no help.
    const bool isStillEmpty = std::ranges::all_of(Current()->Data().ListItemArray, &ListItem::ButtonStyling);
    if (isStillEmpty) ShowHelp();
}

Step UIListContainer::RemoveLeaving(Ref<UIList> leaving) {
    co_await ShuffleLists(-1);
    // DismissAllLists may have destroyed it during the slide, and then there is no current list to
    // give the keyboard to either.
    if (!leaving) co_return;
    // In a list that is only read, the keyboard has had to wait on the way back.
    if (!leaving->HasButtons() && GetStage().Focus() == navigationButton)
        Current()->FocusRow(Current()->Data().PositionOf(leaving->Opener));
    leaving->Destroy();
}

// Moves one list on or back, while the titles cross over in the header.
Step UIListContainer::ShuffleLists(int direction) {
    // Far enough that the two centred titles never touch. With widths of 400 and 200 it is 300 +
    // 60 = 360, which leaves 60 between their edges.
    const float way = (title->PreferredWidth() + shuffleTitle->PreferredWidth()) / 2 + NEW_TITLE_SPACE;
    const Vec2 rest, aside = {way * direction, 0};
    // The callers have changed the number of lists already, so this is the final place. From one
    // list to two the strip goes from 0 to -StageWidth; back again it starts at -StageWidth and
    // ends at 0.
    const Vec2 to = {-StageWidth * (lists.size() - 1), columns->Rect.Position.y};
    const StepHandle crossing[] = {title->Run(Slide(*title, rest + aside, rest, LIST_SHUFFLE_DURATION)),
                                   title->Run(Fade(*title, LIST_SHUFFLE_DURATION, 0, 1)),
                                   shuffleTitle->Run(Slide(*shuffleTitle, rest, rest - aside, LIST_SHUFFLE_DURATION)),
                                   shuffleTitle->Run(Fade(*shuffleTitle, 0.2f, 1, 0))};
    co_await Slide(*columns, to + Vec2{StageWidth * direction, 0}, to, LIST_SHUFFLE_DURATION);
    // All four were started together with the strip; waiting for them here keeps the old title
    // from being put back while it still moves.
    for (const StepHandle& step : crossing) co_await step;
    shuffleTitle->Rect.Position = rest;
}

bool UIListContainer::OnKey(const KeyPress& key) {
    if (IsInTransit()) return false;
    if (key.Letter && !key.Control) return Current()->FocusNext(key.Letter);
    if (key.Key != KEY::UP && key.Key != KEY::DOWN) return false;
    return Current()->MoveFocus(key.Key == KEY::UP ? -1 : 1);
}

// ---- The header

void UIListContainer::UpdateHeader() {
    // Escaped last, so that the capitals cannot spoil what the escaping puts in.
    title->Text = Escaped(Letters::ToUpper(Current()->Data().Title));
    navigationPicture->Picture = UIImageHub::ImageForString(lists.size() > 1 ? "kv9_iconBack" : "kv9_iconClose");
    // Without a row to press, the keyboard starts on this button. RemoveLeaving relies on that
    // when it hands the keyboard back to a row.
    navigationButton->FocusedFirst = !Current()->HasButtons();
    questionButton->SetActive(Current()->Data().Help.has_value());
    crumbs->DestroyChildren();
    for (const UIList* list : lists) {
        const bool isCurrent = list == Current();
        crumbs->Add<Image>({.Rect = Centred(44, 22),
                            .Picture = UIImageHub::ImageForString("kv9_tableCrumb"),
                            .Colour = isCurrent ? UITheme::Paint("toy") : White.WithAlpha(0.45f),
                            .Solid = false});
    }
}

void UIListContainer::ShowHelp() {
    if (const std::optional<ListHelp>& help = Current()->Data().Help)
        GameManager::Inst().Screen->ShowAlert({.Title = help->Title, .Message = help->Message});
}

}  // namespace Tavrine
