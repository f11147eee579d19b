/*
 * Lists the links that lead out of the game and carries out the actions behind them. Constant
 * tables pair an action with its link's name in the settings, and a table row is listed only when
 * that name has a link. A listed row keeps just the action's number, so a choice comes back
 * through PerformCommunityAction, which finds the table row again and launches its link. Feedback
 * and sharing are not in the tables and have branches of their own.
 */
#include "lists/CommunityList.h"

#include <algorithm>

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "emoji/MenuEmoji.h"
#include "lists/MainMenuManager.h"
#include "services/UISocialManager.h"

namespace Tavrine::MainMenuManager {

namespace {

using Action = LIST_ITEM_SELECTION_ACTION;

struct LinkRow {
    Action Opens;
    const char* Link;  // its name in the settings
    const char *Title, *SecondLine;
    const char* Platform = "Help";  // whose picture it has
    bool IsAccount = false;         // then the platform is named too
};

constexpr LinkRow OTHER_GAME = {Action::TAVRINE_COMMUNITY_TAVRINE, "tavrine", "Tavrine", "The same thing on two legs"};

constexpr LinkRow SOCIAL_MEDIA[] = {
    {Action::INSTAGRAM, "snoutshot", "@tavrine", "Enjoy our favorite Tavrine memes", "Snoutshot", true},
    {Action::SNAPCHAT, "poof", "tavrine", "Get your Tavrine news before it's gone", "Poof", true},
    {Action::TIKTOK, "loopsy", "@tavrine", "Follow our official Loopsy account", "Loopsy", true},
    {Action::TWITTER, "tattle", "@tavrine", "Keep up on news from Tavrine HQ", "Tattle", true},
    {Action::YOUTUBE, "screenful", "/tavrine", "View our favorite Tavrine videos", "Screenful", true},
    {Action::REDDIT, "forum", "Tavrine Forum", "Compare notes with other players", "Forum"},
    {Action::MERCH, "shop", "Tavrine Shop", "Things to wear, and things to chew", "Merch"},
    {Action::HELP, "support", "Tavrine Support", "Visit our help center"}};

// OTHER_GAME stands outside the array, so it is compared first. The result points into constant
// tables, so it stays valid and can be compared by address; null means that the action has no
// link, as with SHARE.
const LinkRow* RowOf(Action action) {
    if (action == OTHER_GAME.Opens) return &OTHER_GAME;
    const auto row = std::ranges::find(SOCIAL_MEDIA, action, &LinkRow::Opens);
    return row == std::end(SOCIAL_MEDIA) ? nullptr : row;
}

ListItem Item(const LinkRow& row, std::string emoji) {
    ListItem item = ListItem::Opens(row.Title, std::move(emoji), nullptr, "", row.SecondLine);
    item.SelectionAction = static_cast<int>(row.Opens);
    // Three accounts share the title "@tavrine"; only the platform in brackets tells them apart.
    if (row.IsAccount) item.Subtitle = row.Platform;
    return item;
}

ListItem TellAFriend(std::string secondLine, bool isButton) {
    ListItem item = ListItem::Opens("Tell a Friend", "", nullptr, "", std::move(secondLine), isButton);
    item.SelectionAction = static_cast<int>(Action::SHARE);
    return item;
}

void SendFeedback(bool byEmail) {
    GameManager::Inst().Screen->DismissAllLists(false);
    byEmail ? UISocialManager::LaunchEmailFeedback() : UISocialManager::Launch("tattle");
}

// With only one way there is nothing to ask.
void AskHowToSendFeedback() {
    const bool canEmail = UISocialManager::CanEmailFeedback();
    // canEmail doubles as the choice: false leads to Tattle, and true gets here only without a
    // Tattle link, so it leads to email.
    if (!canEmail || !LeadsSomewhere(Action::TWITTER)) return SendFeedback(canEmail);
    GameManager::Inst().Screen->ShowAlert(
        {.Title = "Feedback",
         .Message = "We get a ton of email feedback and are sometimes slow to respond. The fastest way to get in touch "
                    "with us is via Tattle.\n\nHow would you like to send your feedback?",
         .Buttons = {"Email", "Tattle", "Cancel"},
         .Answered = [](int button) {
             // The numbers follow the order of Buttons: 0 is Email, 1 is Tattle, and 2, Cancel,
             // does nothing.
             if (button < 2) SendFeedback(button == 0);
         }});
}

}  // namespace

bool LeadsSomewhere(Action action) {
    const LinkRow* row = RowOf(action);
    return row && UISocialManager::HasLink(row->Link);
}

List GetCommunityList() {
    List list{"TAVRINE COMMUNITY"};
    auto& rows = list.ListItemArray;
    if (LeadsSomewhere(OTHER_GAME.Opens))
        rows = {ListItem::Separator("Other Tavrine Games"), Item(OTHER_GAME, EmojiHub::EmojiForTavrine())};

    // Remembers where the social rows begin, 0 or 2, so that their heading can be put in front
    // once it is known that there are any. It is an index because push_back may invalidate
    // iterators.
    const size_t others = rows.size();
    for (const LinkRow& row : SOCIAL_MEDIA) {
        if (LeadsSomewhere(row.Opens)) rows.push_back(Item(row, EmojiHub::EmojiForSocialPlatform(row.Platform)));
    }
    if (UISocialManager::CanEmailFeedback()) {
        // This row is not in the table but counts below, so the heading appears for it even
        // without any social link.
        rows.push_back(Item({Action::FEEDBACK, "", "Send Feedback", "Tell us what you think"}, ""));
    }
    if (rows.size() > others) rows.insert(rows.begin() + others, ListItem::Separator("Social Media"));

    rows.push_back(TellAFriend("", true));
    return list;
}

// A size of 1 means that only the "Tell a Friend" button is left, so that row is offered directly
// instead of a menu around it. In DevMode the menu stays. The list built here is only counted; the
// row builds it anew when opened.
ListItem GetCommunityRow() {
    if (GetCommunityList().ListItemArray.size() == 1 && !GameManager::DevMode)
        return TellAFriend("Somebody you know has only had one life", false);
    ListItem row = ListItem::Opens("Tavrine Community", GetCommunityList);
    row.SecondLine = "See what other Tavrine players are doing";
    row.VisitEvent = "menu_community";
    return row;
}

bool PerformCommunityAction(Action action) {
    GameManager& game = GameManager::Inst();
    if (action == Action::SHARE) {
        game.Services->StartUnincentivizedShare();
    } else if (action == Action::FEEDBACK) {
        AskHowToSendFeedback();
    } else if (const LinkRow* row = RowOf(action)) {
        // Compares addresses, which works because RowOf returns the table's own row. The other
        // game's link leaves the lists open.
        if (row != &OTHER_GAME) game.Screen->DismissAllLists(false);
        UISocialManager::Launch(row->Link);
    } else {
        return false;
    }
    return true;
}

}  // namespace Tavrine::MainMenuManager
