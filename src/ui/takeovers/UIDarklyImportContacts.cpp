#include "ui/takeovers/UIDarklyImportContacts.h"

#include "core/GameManager.h"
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
    const float top = scroller->Offset();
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

// Each has its piece of the line, with a knot that a tick turns into a bead.
UIDarklyTickRow& UIDarklyImportContacts::AddRow(int index) {
    const auto& [first, last] = contacts[index];
    const std::string name = first.empty() || last.empty() ? first + last : first + " " + last;
    auto& row = scroller->Content().Add<UIDarklyTickRow>(
        {.Top = RowHeight * index, .Height = RowHeight, .Text = "<b>" + Escaped(name) + "</b>"});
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
    const std::string message = ImportContacts(ticked);
    screen.RefreshLists();
    if (!message.empty()) screen.ShowAlert({.Title = "Import Contacts", .Message = message});
    darklyManager.Exit();
}

}  // namespace Tavrine
