#include "ui/takeovers/UIDarklyImportContacts.h"

#include "core/GameManager.h"
#include "core/text/Letters.h"
#include "emoji/MenuEmoji.h"
#include "engine/Stage.h"
#include "engine/Text.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "ui/takeovers/UIDarklyTickRow.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;
using UITheme::Paint;

constexpr float ListTop = 250, ListHeight = 1616, RowHeight = 156;

static std::string NameOf(const Contact& contact) {
    const auto& [first, last] = contact;
    return first.empty() || last.empty() ? first + last : first + " " + last;
}

UIDarklyImportContacts::UIDarklyImportContacts(Node& parent, Options options)
    : UIDarkly(parent), contacts(std::move(options.Contacts)) {
    Add<Image>({.Rect = Fill(), .Colour = Paint("floor")});
    Add<Image>({.Rect = AcrossTop(0, ListTop), .Colour = Paint("sky")});
    AddHeading(EmojiHub::EmojiForImportContacts(), "Import Contacts", "Select your friends to appear in the game!");
    scroller = &Add<ScrollView>(
        {.Rect = AcrossTop(ListTop, ListHeight), .Background = Paint("sheet"), .Bar = Paint("soft"), .Changed = [this] {
             ShowRowsInSight();
         }});
    scroller->Content().Rect = AcrossTop(0, RowHeight * contacts.size());
    AddSaveButton([this] { DoItButtonPress(); });
    ShowRowsInSight();
}

// And one more at each end, for the keyboard to go to.
void UIDarklyImportContacts::ShowRowsInSight() {
    const float top = scroller->Offset().y;
    const int first = std::max(0, static_cast<int>(top / RowHeight) - 1);
    const int end = std::min<int>(contacts.size(), static_cast<int>((top + ListHeight) / RowHeight) + 2);
    std::erase_if(nameButtons, [&](const auto& entry) {
        const bool isNeeded = entry.first >= first && entry.first < end;
        if (!isNeeded) entry.second->Destroy();
        return !isNeeded;
    });
    for (int index = first; index < end; index++) {
        if (!nameButtons.contains(index)) nameButtons[index] = &AddRow(index);
        nameButtons[index]->MoveToTop();  // the tab key goes by this order
        nameButtons[index]->FocusedFirst = index == static_cast<int>(std::ceil(top / RowHeight));
    }
}

// A letter goes on to the next name that begins with it.
bool UIDarklyImportContacts::OnKey(const KeyPress& key) {
    if (!key.Letter || key.Control) return false;
    std::vector<std::string> names;
    std::ranges::transform(contacts, std::back_inserter(names), NameOf);
    const auto isFocused = [focus = GetStage().Focus()](const auto& entry) { return entry.second == focus; };
    const auto from = std::ranges::find_if(nameButtons, isFocused);
    const int next = Letters::FindNext(key.Letter, names, from == nameButtons.end() ? -1 : from->first);
    if (next < 0) return false;
    if (!nameButtons.contains(next)) scroller->SetOffset({0, next * RowHeight});
    GetStage().SetFocus(nameButtons.at(next));
    scroller->Reveal(*nameButtons.at(next));
    return true;
}

// Each has its piece of the line, with a knot that a tick turns into a bead.
UIDarklyTickRow& UIDarklyImportContacts::AddRow(int index) {
    auto& row = scroller->Content().Add<UIDarklyTickRow>(
        {.Top = RowHeight * index, .Height = RowHeight, .Text = "<b>" + Escaped(NameOf(contacts[index])) + "</b>"});
    row.Add<Node>({.Rect = TopLeft(row.LINE_X - 7, 0, 14, RowHeight), .Clips = true})
        .Add<Image>({.Rect = AcrossTop(0, 1170), .Picture = ImageForString("kv9_logLine"), .Solid = false});
    auto& knot = row.Add<Image>({.Rect = TopLeft(row.LINE_X - 38, RowHeight / 2 - 38, 76, 76), .Solid = false});

    const auto show = [this, index, &row, &knot] {
        row.SetTicked(selectedItems.contains(index));
        knot.Picture = ImageForString(selectedItems.contains(index) ? "kv9_logBead" : "kv9_logKnot");
    };
    row.OnClickMethod = [this, index, show] {
        if (!selectedItems.erase(index)) selectedItems.insert(index);
        show();
    };
    show();
    return row;
}

void UIDarklyImportContacts::DoItButtonPress() {
    std::vector<Contact> ticked;
    for (const int index : selectedItems) ticked.push_back(contacts[index]);
    UIManager& screen = *GameManager::Inst().Screen;
    const std::string leftOut = ImportContacts(ticked);
    screen.RefreshLists();
    if (!leftOut.empty()) screen.ShowAlert({.Title = "Import Contacts", .Message = leftOut});
    darklyManager.Exit();
}

}  // namespace Tavrine
