/*
 * Builds tags that slide in from the left edge with an invitation, and decides what a press on one
 * leads to. One table holds the text, pictures and analytics event of each type; the constructor
 * takes the looks from it and ButtonPress the event. The manager makes a community tag and a
 * custom pet tag, hands both the same ShowMenu callback, and its SetShown wants at most one of
 * them in at a time. The sliding itself is left to UISideTag.
 */
#include "ui/screens/UIMultiPurposeButton.h"

#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "core/UIAnalyticsManager.h"
#include "engine/Label.h"
#include "lists/CommunityList.h"
#include "lists/DeveloperMenu.h"
#include "lists/MainMenuManager.h"
#include "meta/CustomPetManager.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;

using Type = MULTI_PURPOSE_BUTTON_TYPE;

namespace {

constexpr float TagWidth = 494;

// The community's words come from TextOf instead, so that tag and menu row can't drift apart.
constexpr struct Content {
    Type Id;
    const char *Text, *Tag, *Icon, *Event;
    Tavrine::Colour Ink = White;
} Contents[] = {{Type::COMMUNITY, "", "MULTI_PURPOSE_COMMUNITY_BG", "", "community_button", Rgb(0xFFF200)},
                {Type::HEIRLOOM, "New Heirloom!", "kv9_multiPurposeHeirloomButton", "kv9_multiPurposeHeirloomIcon",
                 "heirloom_button"},
                {Type::CUSTOM_PERSON, "Add your friends...", "kv9_multiPurposeCustomPersonButton",
                 "kv9_multiPurposeCustomPersonIcon", "custom_person_button"},
                {Type::CUSTOM_PET, "Add real life pets!", "kv9_multiPurposeCustomPersonButton",
                 "kv9_multiPurposeCustomPersonIcon", "custom_pet_button"}};

const Content& ContentOf(Type type) {
    return RowIn<Contents>(type);
}

// The community's tag says what its row in the menu says.
std::string TextOf(Type type) {
    return type == Type::COMMUNITY ? MainMenuManager::GetCommunityRow().Title + "..." : ContentOf(type).Text;
}

}  // namespace

// The tag lies at x = 0 and goes away by its own width, so its hidden place is x = -494, just past
// the left edge. The parameter has another name than the member because it is moved from: in the
// body, options has to mean the member.
UIMultiPurposeButton::UIMultiPurposeButton(Node& parent, Options givenOptions)
    : UISideTag(parent, {.Button = {.Look = {.Rect = TopLeft(0, TOP, TagWidth, 78)}}, .Away = -TagWidth}),
      options(std::move(givenOptions)) {
    const Content& content = ContentOf(options.ContentType);
    Picture = UIImageHub::ImageForString(content.Tag);
    OnClickMethod = [this] { ButtonPress(); };
    const PicturePtr icon = UIImageHub::ImageForString(content.Icon);
    if (icon) Add<Image>({.Rect = TopLeft(76, 11, icon->Width(), icon->Height()), .Picture = icon, .Solid = false});
    // The text starts at 146 to clear an icon, or at 129 when there is none.
    Add<Label>({.Rect = TopLeft(icon ? 146 : 129, 15, 340, 42),
                .Text = TextOf(options.ContentType),
                .Style = {.Font = FontsEnum::Bold,
                          .Size = 34,
                          .Colour = content.Ink,
                          .Alignment = TextAlignmentEnum::left,
                          .SingleLine = true}});
}

void UIMultiPurposeButton::ButtonPress() {
    // Leaves before the event is logged, so opening the developer menu doesn't count as a press on
    // the community.
    if (options.ContentType == Type::COMMUNITY && GameManager::DevMode) return options.ShowMenu(GetDeveloperMenu);
    UIAnalyticsManager::LogEvent(ContentOf(options.ContentType).Event);
    switch (options.ContentType) {
        case Type::COMMUNITY: {
            // The row is fetched anew at each press. A row with a list opens it; one without has
            // its action number cast back to the enum and performed.
            const ListItem row = MainMenuManager::GetCommunityRow();
            if (row.SelectionList) return options.ShowMenu(row.SelectionList);
            MainMenuManager::PerformCommunityAction(static_cast<LIST_ITEM_SELECTION_ACTION>(row.SelectionAction));
            return;
        }
        case Type::HEIRLOOM:
            if (GameManager::Inst().TodaysHeirloom) SetShown(false);
            return;
        case Type::CUSTOM_PERSON:
            return options.ShowMenu(MainMenuManager::GetCustomPeopleList);
        case Type::CUSTOM_PET:
            return options.ShowMenu(MainMenuManager::GetCustomPetsList);
    }
}

UIMultiPurposeButtonManager::UIMultiPurposeButtonManager(Node& parent, Options options)
    : Node(parent, {.Rect = Fill()}),
      communityButton(&Add<UIMultiPurposeButton>({Type::COMMUNITY, options.ShowMenu})),
      customPetButton(&Add<UIMultiPurposeButton>({Type::CUSTOM_PET, options.ShowMenu})) {}

void UIMultiPurposeButtonManager::SetShown(bool shown) {
    // The pet manager is asked only when a tag is wanted at all and outside DevMode, where the
    // community tag must stay because it opens the developer menu.
    const bool asksForPets =
        shown && !GameManager::DevMode && CustomPetManager::Manager().ShouldOverrideShareButtonToCustomPet();
    // Both tags are told every time. That costs nothing, as a tag ignores a state it already has,
    // and when the choice changes one leaves while the other comes.
    customPetButton->SetShown(asksForPets);
    communityButton->SetShown(shown && !asksForPets);
}

}  // namespace Tavrine
