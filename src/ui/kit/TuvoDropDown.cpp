/*
 * Shows the chosen entry in a box and opens a Menu on the stage's root to change it. The box's
 * click goes to ToggleMenu, while an entry's click and a typed letter both end in
 * OnDropDownSelection, the one place that changes the choice after construction. The menu reads
 * its owner's entries and position when it is built and holds a reference to it, so it must not
 * outlive the drop-down.
 */
#include "ui/kit/TuvoDropDown.h"

#include "core/text/Letters.h"
#include "engine/Stage.h"
#include "ui/kit/ChoiceList.h"
#include "ui/kit/FieldParts.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"

namespace Tavrine {

using namespace Engine;
using FieldParts::FrameWidth, FieldParts::Inset, FieldParts::Radius;

namespace {

constexpr float EntryHeight = 104, MenuDistance = 14;

// Used by the box and the menu, so an entry looks the same in both. Escaped keeps a typed name
// from being read as markup.
TuvoTextOptions EntryText(const Rectangle& rect, const TuvoDropDownEntry& entry) {
    return {.Rect = rect,
            .Text = Escaped(entry.Text),
            .Style = FieldParts::ValueStyle(),
            .Emoji = entry.Picture,
            .EmojiSpacing = 24};
}

// One entry of a menu is lit: the chosen one at first, then the one to which the pointer or the keyboard has come.
class MenuEntry : public Button {
public:
    // The base is constructed first, so Colour already holds the row's own ground, and Light can
    // restore it later.
    MenuEntry(Node& parent, Options options) : Button(parent, std::move(options)), stripe(Colour) {}

    void Light() {
        // Resets the whole menu first, which leaves one entry lit without anyone having to
        // remember which it was.
        for (MenuEntry* entry : Parent()->AllBelow<MenuEntry>()) entry->Colour = entry->stripe;
        Colour = UITheme::ColorForItem(THEME_COLOR::ALERT_TEXT_BOX_SELECTED);
    }
    void OnPointerEnter(const Pointer&) override { Light(); }
    void OnFocus(bool focused) override {
        if (focused) Light();
    }

private:
    const Tavrine::Colour stripe;
};

}  // namespace

// Lies over the whole stage, so that a press anywhere else closes it.
class TuvoDropDown::Menu : public Image {
public:
    struct Options {
        TuvoDropDown* Owner;
    };
    Menu(Node& root, Options options) : Image(root, {.Rect = Fill(), .Colour = Clear}), owner(*options.Owner) {
        TakesPresses = Dismisses = true;
        const int count = static_cast<int>(owner.entries.size());
        // When there is more to scroll, half a row is added: 8 entries with 5 revealed give 5.5
        // rows, and the cut one hints at the rest.
        const float rows = count <= owner.revealedItemCount ? count : owner.revealedItemCount + 0.5f;
        const float height = 2 * FrameWidth + rows * EntryHeight;

        const Node& box = *owner.box;
        const float scale = box.TotalScale();
        const Vec2 corner = box.ToStage({0, 0}), upper = box.ToStage({0, box.Height()});
        // Heights count upwards here, and both values are the menu's top edge. With scale 1, a
        // height of 500 and a box from 300 to 424, below is 286 and above is 938.
        const float below = corner.y - MenuDistance * scale, above = upper.y + (MenuDistance + height) * scale;
        // In that example a menu below would end at -214, so it goes above if 938 fits the stage.
        // If neither side has room, it stays below.
        const float top = below - height * scale >= 0 || above > StageHeight ? below : above;

        // The position is in stage units, the size in the box's own, because Scale enlarges the
        // panel afterwards. TopLeft counts from the top, hence the subtraction.
        Node& panel = Add<Node>({.Rect = TopLeft(corner.x, StageHeight - top, box.Width(), height)});
        panel.Scale = {scale, scale};
        panel.Add<Image>(SoftShadow(SHADOW::LIFT, Radius));
        const float hidden = FrameWidth / 2;  // below the frame, and with it the hard edge of the round corners
        auto& list =
            panel.Add<ChoiceList>({.Rect = Fill(hidden, hidden, hidden, hidden),
                                   .Background = UITheme::ColorForItem(THEME_COLOR::ALERT_DROP_LIST_BACKGROUND),
                                   .Bar = UITheme::ColorForItem(THEME_COLOR::ALERT_INPUT_AND_DROP_FRAME)});
        list.ClipRadius = Radius - hidden;
        list.Content().Group = {.Direction = GROUP::VERTICAL, .Padding = {0, 0, hidden, hidden}, .ControlWidth = true};
        list.Content().Fit.Height = true;
        for (int i = 0; i < count; i++) {
            const auto stripe =
                i % 2 ? THEME_COLOR::ALERT_DROP_LIST_BACKGROUND : THEME_COLOR::ALERT_TEXT_BOX_SECONDARY_BACKGROUND;
            auto& entry = list.Content().Add<MenuEntry>({
                .Look = {.Rect = {.Size = {0, EntryHeight}}, .Colour = UITheme::ColorForItem(stripe)},
                .Clicked = [this, i] { owner.OnDropDownSelection(i); },
            });
            // The keyboard's starting point and the lit row are both the current choice.
            entry.FocusedFirst = i == owner.selected;
            if (i == owner.selected) entry.Light();
            // The list already begins hidden further in, so subtracting it lines the text up with
            // that of the box.
            entry.Add<TuvoText>(EntryText(Fill(Inset - hidden, 0, Inset), owner.entries[i]));
        }
        // Added after the list so that it covers the list's edge.
        panel.Add<Image>(FieldParts::Frame());
        // Reveal needs the rows in their places, so the layout can't wait.
        panel.LayOut();
        // Rows were added in the order of the entries, so the index fits both. It can't be -1, as
        // ToggleMenu opens no menu without entries.
        Node* const chosen = list.Content().Children()[owner.selected];
        list.Reveal(*chosen);
        if (!GetStage().Focus()) GetStage().SetFocus(chosen);  // an arrow moves on from it, also after a press
    }

    void OnPointerDown(const Pointer&) override { Destroy(); }

private:
    TuvoDropDown& owner;
};

// The default is held within range: 7 of 3 entries becomes 2. The inner max keeps the upper limit
// from falling to -1 with no entries, which std::clamp doesn't allow. The size is read from the
// member, which is declared before selected and so already filled.
TuvoDropDown::TuvoDropDown(Node& parent, Options options)
    : Node(parent, FieldParts::Column(options.Rect, options.Layout)),
      entries(std::move(options.MenuEntries)),
      selected(std::clamp(options.DefaultSelectedIndex, 0, std::max(0, static_cast<int>(entries.size()) - 1))),
      revealedItemCount(options.RevealedItemCount),
      onSelection(std::move(options.OnSelection)) {
    if (!options.Title.empty()) {
        Add<Label>({.Text = std::move(options.Title),
                    .Style = FieldParts::TitleStyle(),
                    .Layout = {.MinHeight = FieldParts::TitleHeight}});
    }
    box = &Add<TuvoButton>({.Look = FieldParts::Ground(UITheme::ColorForItem(THEME_COLOR::ALERT_DROP_LIST_BACKGROUND)),
                            .OnClickMethod = [this] { ToggleMenu(); },
                            .Sound = SOUND::DROP_DOWN_MENU,
                            .Disabled = entries.empty(),
                            .Radius = Radius});
    // The clamp above gave 0 here, which would point at an entry that doesn't exist.
    if (entries.empty()) selected = -1;
    shown =
        &box->Add<TuvoText>(EntryText(Fill(Inset, 0, 130), entries.empty() ? TuvoDropDownEntry() : entries[selected]));
    box->Add<Image>(
        {.Rect = TopRight(12, 12, 100, 100), .Picture = UITheme::ImageForItem(THEME_IMAGE::ALERT_DROP_BUTTON)});
    box->Add<Image>(FieldParts::Frame());
}

void TuvoDropDown::ToggleMenu() {
    // The menu can also close by itself, so this counts on the Ref being empty once its node is
    // gone.
    if (menu) return menu->Destroy();
    if (!entries.empty()) menu = GetStage().Root().Add<Menu>({this});
}

bool TuvoDropDown::OnKey(const KeyPress& key) {
    // Returning false tells the caller that the key wasn't used, as it does below when no entry
    // matches.
    if (!key.Letter || key.Control) return false;
    std::vector<std::string> texts;
    for (const TuvoDropDownEntry& entry : entries) texts.push_back(entry.Text);
    const int next = Letters::FindNext(key.Letter, texts, selected);
    // Chooses at once, with the menu open or closed, and so calls onSelection too.
    if (next >= 0) OnDropDownSelection(next);
    return next >= 0;
}

void TuvoDropDown::OnDisable() {
    // The menu hangs on the stage's root and not below this node, so it wouldn't go along by
    // itself.
    if (menu) menu->Destroy();
}

void TuvoDropDown::OnDropDownSelection(int index) {
    // An index out of range changes nothing and calls nobody.
    if (index < 0 || index >= static_cast<int>(entries.size())) return;
    selected = index;
    shown->Text = Escaped(entries[index].Text);
    shown->Emoji = entries[index].Picture;
    if (menu) menu->Destroy();
    // Comes last, so that a handler asking for the selection gets the new one. It is called even
    // if the same entry is chosen again.
    if (onSelection) onSelection(index);
}

std::string TuvoDropDown::GetCurrentSelection() const {
    return selected < 0 ? "" : entries[selected].Text;
}

}  // namespace Tavrine
