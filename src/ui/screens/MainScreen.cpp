/*
 * Builds the main screen out of layers and hands on what the rules, cards and menus ask of it to
 * the part in charge. Build makes the parts from back to front and ties them together with
 * callbacks, and the members point to the newest set. UpdateTheme runs Build a second time while
 * the old parts still exist, carries over what they know, and then destroys them. RefreshUI brings
 * the parts in line with the state of the life, while OnLateFrame settles what depends on lists,
 * graves and cards that come and go.
 */
#include "ui/screens/MainScreen.h"

#include "core/GameManager.h"
#include "core/UIAnalyticsManager.h"
#include "engine/Label.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "lists/LifeInterface.h"
#include "lists/MainMenuManager.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/menus/ScenarioGodModeEdit.h"
#include "services/Publisher.h"
#include "ui/cards/UIScenarioManager.h"
#include "ui/kit/AudioManager.h"
#include "ui/kit/LoadingIndicator.h"
#include "ui/kit/UIAlertView.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UILightning.h"
#include "ui/kit/UITheme.h"
#include "ui/screens/Advertisements.h"
#include "ui/screens/PrivacyPolicyView.h"
#include "ui/screens/ShareSheet.h"
#include "ui/screens/UIAchievementBanner.h"
#include "ui/screens/UIBackButtonManager.h"
#include "ui/screens/UIDevModeDisplayManager.h"
#include "ui/screens/UIGravestone.h"
#include "ui/screens/UIHeroBar.h"
#include "ui/screens/UILifeLog.h"
#include "ui/screens/UIListManager.h"
#include "ui/screens/UIMultiPurposeButton.h"
#include "ui/screens/UINavBar.h"
#include "ui/screens/UIStats.h"
#include "ui/screens/UITicker.h"
#include "ui/screens/UIToolbar.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {

using namespace Engine;
using UITheme::ColorForItem;

static GameManager& Game() {
    return GameManager::Inst();
}

// The former screen is remembered before this one takes its place, and the destructor puts it
// back. Frames are followed only after Build, because OnLateFrame uses pointers that Build sets.
MainScreen::MainScreen(Node& parent) : Node(parent, {.Rect = Fill()}), before(Game().Screen) {
    Game().Screen = this;
    Build();
    FollowFrames();
}

// The presenter is one of this screen's children, so the chain must not keep pointing to it.
MainScreen::~MainScreen() {
    Game().Screen = before;
    Game().Chain.Presenter = nullptr;
}

// From back to front.
void MainScreen::Build() {
    // The banner's room is taken from the log: all that lies below that is raised.
    const float raised = Game().GameVars.Ads ? UIAdBannerBacker::HEIGHT : 0;
    // Each call makes a layer of its own at the current depth. The tags and the toolbar need two,
    // because the empty room comes between them.
    const auto addRaised = [&]() -> Node& { return Add<Node>({.Rect = Fill(0, -raised, 0, raised)}); };

    Add<Image>({.Rect = Fill(), .Colour = ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    lifeLog = &Add<UILifeLog>();
    lifeLog->Rect.Size.y -= raised;

    heroAndNavigation = &Add<Node>({.Rect = Fill()});
    heroBar = &heroAndNavigation->Add<UIHeroBar>({.OpenProfile = LifeInterface::UserSelectsProfile});
    navBar = &heroAndNavigation->Add<UINavBar>(
        {.OpenMainMenu = [this] { ShowMenu(MainMenuManager::GetMainMenuList); },
         .OpenAchievements = [this] { ShowMenu(MainMenuManager::GetAchievementList); }});
    ticker = &Add<UITicker>();
    stats = &Add<UIStats>();

    Node& tags = addRaised();
    multiPurposeButton =
        &tags.Add<UIMultiPurposeButtonManager>({.ShowMenu = [this](ListMaker list) { ShowMenu(std::move(list)); }});
    // Made here, the room covers the log, the stats and the tags, while the toolbar still lies
    // over it and its button can be pressed.
    if (!Game().Life) BuildRoom(raised);
    // The callbacks that need a part find it through this when they are called, and not now: the
    // toolbar's own pointer isn't set until Add returns.
    toolbar = &addRaised().Add<UIToolbar>(
        {.BigButton =
             [this] {
                 toolbar->Hop();
                 LifeInterface::UserSelectsBigTButton();
             },
         .AgeDown = [] { Game().Chain.ShowScenario(ScenarioRegistry::Make("ScenarioTimeMachine")); },
         .SmallButtons = {LifeInterface::UserSelectsT1Button,
                          [] {
                              LifeInterface::IsT2ListAvailable() ? LifeInterface::UserSelectsT2Button()
                                                                 : LifeInterface::T2ListUnavailableAlert();
                          },
                          LifeInterface::UserSelectsT3Button, LifeInterface::UserSelectsT4Button}});
    if (Game().GameVars.Ads) adBannerBacker = Add<UIAdBannerBacker>();

    // Needs the toolbar, which therefore has to be made earlier.
    listManager = &Add<UIListManager>(
        {.LowerPanel = toolbar,
         .Bottom = raised,
         .UncoversLog = [this] { lifeLog->ScrollToBottom(false); },
         .PerformAction = [this](const ListItem& row, bool atRight) { PerformListItemAction(row, atRight); }});
    // The list manager and the back button know each other. One of them has to exist first, so the
    // list manager gets its pointer afterwards.
    backButtonManager = &tags.Add<UIBackButtonManager>({.Lists = listManager, .Toolbar = toolbar});
    listManager->BackButton = backButtonManager;

    darklyManager = &Add<UIDarklyManager>();
    scenarioManager = &Add<UIScenarioManager>(
        {.OpenTakeover = [this](SCENARIO_PRESENTATION presentation) { return OpenTakeover(presentation); },
         .ToyTop = StageHeight - UIToolbar::HEIGHT - raised});
    // When the look changes, this also turns the chain to the new manager before the old one is
    // destroyed.
    Game().Chain.Presenter = scenarioManager;

    if (GameManager::DevMode) Add<UIDevModeDisplayManager>();
    achievementBanner = &Add<UIAchievementBanner>();
    // It can't be seen, and is off until it is asked for. Lightning, loading and alerts are added
    // later and stay above it.
    fullScreenBlocker = &Add<Image>({.Rect = Fill(), .Colour = Clear});
    fullScreenBlocker->SetActive(false);
    lightning = &Add<UILightning>();
    loadingIndicator = &Add<LoadingIndicator>();
    alertView = &Add<UIAlertView>();
}

// Before anybody lives here: an empty basket or box, and one button.
void MainScreen::BuildRoom(float raised) {
    const bool cat = GameManager::Game == GAME::MIVESSA;
    const Tavrine::Colour ink = ColorForItem(THEME_COLOR::HERO_BAR_TEXT);
    auto& wall =
        Add<Image>({.Rect = Fill(0, UINavBar::HEIGHT), .Colour = ColorForItem(THEME_COLOR::NAV_BAR_BACKGROUND)});
    // The picture inside is lifted by the banner's height, and what then rises beyond the wall has
    // to be cut off.
    wall.Clips = true;
    Node& place = wall.Add<Node>({.Rect = Fill(0, -raised, 0, raised)});
    place.Add<Image>({.Rect = AcrossTop(0, 1830), .Picture = UIImageHub::ImageForString("kv9_roomBeforeLife")});
    place.Add<Label>({.Rect = AcrossTop(702, 84),
                      .Text = cat ? "A box, a bowl, nobody." : "A basket, a bowl, nobody.",
                      .Style = {.Font = FontsEnum::Heavy, .Size = 70, .Colour = ink}});
    place.Add<Label>(
        {.Rect = AcrossTop(786, 60), .Text = "Somebody ought to be born.", .Style = {.Size = 50, .Colour = ink}});
    place.Add<Image>({.Rect = AcrossTop(1072, 760), .Picture = UIImageHub::ImageForString("kv9_roomLine")});
    // Kept so that the first RefreshUI can take the room away.
    room = wall;
}

// All that is to survive must be read here, before Build makes the members point to new and blank
// parts.
void MainScreen::UpdateTheme() {
    const UIStats::Boost boost = stats->OfferedBoost();
    const bool isInChallenge = navBar->IsInChallenge();
    const auto wayBack = backButtonManager->Way;
    GetStage().Surround = UIImageHub::ImageForString("kv9_wall");
    // A copy, made before Build adds the new children: the loop below must destroy these alone.
    const std::vector<Node*> old = Children();  // they know which lists are open, and where the player is in them
    // Bound to the old manager itself. After Build, listManager is the new one, and takes over the
    // open lists from this one; so the old parts can go only after that.
    const UIListManager& lists = *listManager;
    Build();
    navBar->RememberMenu();  // which led to the settings
    listManager->ShowMenuOf(lists);
    for (Node* node : old) node->Destroy();
    if (isInChallenge) navBar->RevealChallenge();
    // The new banner starts hidden, whatever the old one was.
    Game().BannerAdsCheck();
    if (Game().Life) {
        Game().Life->LifeLog.RefreshUI();
        // Set before the refresh, so that the back button is updated with its way known.
        backButtonManager->Way = wayBack;
        LifeInterface::RefreshUI();
        // Last, because RefreshUI removes the boosts when the state of the T1 button differs from
        // what the toolbar holds, and this toolbar is new.
        stats->ShowBoost(boost);
    }
}

// A list that comes up pushes the hero's bar over the navigation bar, and the ticker waits. No banner shows at a grave or
// a mini-game.
void MainScreen::OnLateFrame() {
    // With no list in the way the bar stays below the navigation bar, and the shift is 0. Once the
    // panel's top is no further down than the hero's bar is high, heroTop is 0 and both bars have
    // moved up by the whole height of the navigation bar. The clamp keeps them from going further
    // either way.
    const float heroTop = std::clamp(listManager->PanelTop() - UIHeroBar::HEIGHT, 0.0f, UINavBar::HEIGHT);
    heroAndNavigation->Rect.Position.y = UINavBar::HEIGHT - heroTop;
    ticker->SetPaused(listManager->IsShowingList());
    // What every game needs each frame has to stand above this line.
    if (!adBannerBacker) return;
    const auto& card = Game().Chain.Current();
    // Asked anew each frame, so the banner comes back by itself when the grave or the mini-game
    // has gone. Whether it is switched on at all is left alone.
    adBannerBacker->SetCovered(gravestone || (card && card->MiniGameData));
}

// ---- The life

void MainScreen::RefreshUI(const MainScreenState& state) {
    if (room) room->Destroy();
    const T1_BUTTON_STATE button = state.T1ButtonState;
    // What the hero could do in a home is over when it has left or died.
    if (button != toolbar->GetT1ButtonState()) {
        // Lists of the main menu don't depend on the home and may stay open.
        if (!listManager->IsShowingMenu()) listManager->RemoveLists(false);
        stats->RemoveBoosts();
    }
    navBar->UpdateAchievementNumbers();
    navBar->UpdateChallengeButton();
    heroBar->UpdateContent(state);
    // Not earlier: the comparison above needs the state of the last refresh, which this
    // overwrites.
    toolbar->UpdateToolBar(button);
    // The way back is dropped before the button is updated, so that it shows none.
    if (button == T1_BUTTON_STATE::DEATH) backButtonManager->ResetBackButton();
    backButtonManager->UpdateBackButtonState();
    stats->UpdateStats();
    // Counts the age-ups in the log, so the log has to be filled before a refresh.
    multiPurposeButton->SetShown(lifeLog->NumberOfAgeUps() >= 3);
}

// The log goes first, since RefreshUI decides by its length whether the multi-purpose button
// shows.
void MainScreen::StartLife() {
    Game().Life->LifeLog.RefreshUI();
    PlaySound(GameManager::Game == GAME::MIVESSA ? SOUND::WHISTLE_CAT : SOUND::WHISTLE);
    LifeInterface::RefreshUI();
}

// Another life, or the same one at another time: ways back and offers lead nowhere.
void MainScreen::ConstructLifeLog(const std::vector<std::string>& blocks, int ageAtLogStart) {
    toolbar->FocusToy();
    backButtonManager->ResetBackButton();
    stats->RemoveBoosts();
    lifeLog->ConstructLog(blocks, ageAtLogStart);
}

// Ways back belong to the time that has just passed. Boosts are not removed here, unlike in
// ConstructLifeLog.
void MainScreen::AgeUp() {
    backButtonManager->ResetBackButton();
    lifeLog->AddYearToLog();
}

void MainScreen::AddEventToCurrentYear(const std::string& line) {
    lifeLog->AddToCurrentYear(line);
}

void MainScreen::ShowBoost(BOOST_ATTRIBUTE attribute, std::shared_ptr<Scenario> offer) {
    stats->ShowBoost({attribute, std::move(offer)});
}

void MainScreen::HideBoosts() {
    stats->RemoveBoosts();
}

void MainScreen::UpdateAchievementButton() {
    navBar->UpdateAchievementNumbers();
}

// ---- The grave

// A hero may have been brought back to life and died again: its last grave counts.
void MainScreen::ShowGravestone() {
    if (!Game().Life) return;
    // A hero without a grave gives null, and then nothing is shown.
    Grave* grave = GraveyardManager::SharedGraveyardManager().GetLastGraveOfHero(Game().Life->MetaHeroID);
    if (grave) ShowGravestone(*grave, false);
}

void MainScreen::ShowGravestone(Grave& grave, bool includeJournal) {
    // One stone at a time: a new one replaces the old.
    if (gravestone) gravestone->Destroy();
    gravestone = Add<UIGravestone>({.Data = &grave, .IncludeJournal = includeJournal});
    // Add puts a child on top of everything. Taking the index of the takeovers moves the stone
    // just beneath them, so that they, the cards and the alerts can cover it.
    gravestone->SetSiblingIndex(darklyManager->SiblingIndex());
}

// ---- Lists

void MainScreen::ShowList(ListMaker list) {
    listManager->ShowList(std::move(list), true);
}

void MainScreen::ShowMenu(ListMaker list) {
    listManager->ShowMenu(std::move(list));
}

void MainScreen::RefreshLists() {
    listManager->RefreshLists();
}

void MainScreen::DismissAllLists(bool animated) {
    listManager->RemoveLists(animated);
}

bool MainScreen::IsShowingList() const {
    return listManager->IsShowingList();
}

// ---- Things that interrupt

void MainScreen::ShowAlert(AlertOptions alert) {
    alertView->Show(std::move(alert));
}

// What is loading often ends in one.
bool MainScreen::IsShowingAlert() const {
    return alertView->IsOpen() || loadingIndicator->IsActive();
}

void MainScreen::StartLoading(const std::string& text) {
    loadingIndicator->StartWithString(text);
}

void MainScreen::StopLoading(float delaySeconds) {
    loadingIndicator->StopLoading(delaySeconds);
}

void MainScreen::LightningStrike() {
    lightning->LightningStrike();
}

void MainScreen::ShowDarkly(DARKLY_TYPE screen, std::any subject) {
    darklyManager->ShowDarkly(screen, std::move(subject));
}

void MainScreen::UpdateDarklyButtons() {
    darklyManager->UpdateDarklyButtons();
}

bool MainScreen::IsShowingDarkly() const {
    return darklyManager->IsShowingDarkly();
}

// The takeover that stands in for a card. A card that comes up within a takeover is its next screen.
bool MainScreen::OpenTakeover(SCENARIO_PRESENTATION presentation) {
    // True means that a takeover shows the card; false leaves it to the caller.
    switch (presentation) {
        case SCENARIO_PRESENTATION::HERO_DEATH:
            ShowDarkly(DARKLY_TYPE::STATS);
            return true;
        case SCENARIO_PRESENTATION::TIME_MACHINE:
            // Within an open takeover this is a change of screen, not a second opening.
            darklyManager->IsShowingDarkly() ? darklyManager->TransitionDarklies(DARKLY_TYPE::TIME_MACHINE)
                                             : ShowDarkly(DARKLY_TYPE::TIME_MACHINE);
            return true;
        case SCENARIO_PRESENTATION::EDIT_PERSON:
        case SCENARIO_PRESENTATION::EDIT_PET: {
            // Null if there is no current card or it is of another kind; then no editor opens and
            // the answer is false. Otherwise the takeover is given a shared pointer to the card
            // itself.
            const auto editor = std::dynamic_pointer_cast<ScenarioGodModeEdit>(Game().Chain.Current());
            if (editor) ShowDarkly(DARKLY_TYPE::EDIT, editor);
            return editor != nullptr;
        }
        default:
            return false;
    }
}

void MainScreen::DoDamage(int pulses) {
    scenarioManager->DoDamage(pulses);
}

void MainScreen::ShowAchievementBanner(const std::string& title, const std::string& description) {
    achievementBanner->ShowBanner(title, description);
}

// ---- For the services. An alert may still come over these.

void MainScreen::ShowGDPRPolicy(std::function<void()> accepted) {
    // Placed right under the alerts, and so above the loading indicator, which comes just before
    // them.
    Add<PrivacyPolicyView>({.Message = Publisher::PrivacyText(), .Accepted = std::move(accepted)})
        .SetSiblingIndex(alertView->SiblingIndex());
}

void MainScreen::ShowClip(bool canBeSkipped, std::function<void(CLIP_END)> ended) {
    // A second clip is refused at once, and the one that is running goes on. Here ended is called
    // without a check, so it must not be empty.
    if (clipPlayer) return ended(CLIP_END::NOT_SHOWN);
    clipPlayer = Add<ClipPlayer>({.CanBeSkipped = canBeSkipped, .Ended = std::move(ended)});
    clipPlayer->SetSiblingIndex(alertView->SiblingIndex());
}

void MainScreen::ToggleBannerVisibility(bool isVisible) {
    // Without advertisements there is no strip, and the call does nothing.
    if (adBannerBacker) adBannerBacker->ToggleBannerVisibility(isVisible);
}

void MainScreen::ShowShareSheet(ShareSheetOptions sheet) {
    Add<ShareSheet>(std::move(sheet)).SetSiblingIndex(alertView->SiblingIndex());
}

// ---- Challenges

void MainScreen::StartChallengeTicker(TICKER_CONTENT_TYPE type, float delaySeconds) {
    // The ticker is looked up when the time comes, so a change of look in between does no harm.
    // The event is logged then too, not when the ticker is ordered.
    CallAfter(delaySeconds, [this, type] {
        ticker->Show(type);
        // Every type but CHALLENGE_ACTIVE is logged as upcoming.
        UIAnalyticsManager::LogEvent("challenge_ticker",
                                     {{"type", type == TICKER_CONTENT_TYPE::CHALLENGE_ACTIVE ? "active" : "upcoming"}});
    });
}

void MainScreen::ShowChallengeNavBarButton() {
    navBar->RevealChallenge();
}

void MainScreen::UpdateChallengeNavBarButton() {
    navBar->UpdateChallengeButton();
}

void MainScreen::HideChallengeNavBarButton() {
    navBar->DismissChallenge();
}

// ---- Sounds

void MainScreen::PlaySound(SOUND sound) {
    AudioManager::PlaySoundWithIndex(sound);
}

void MainScreen::PlaySound(std::string_view fileName) {
    AudioManager::PlaySoundWithFileName(std::string(fileName));
}

// ---- Nothing in the game asks for this today

void MainScreen::ShowFullScreenBlocker() {
    fullScreenBlocker->SetActive(true);
}

void MainScreen::HideFullScreenBlocker() {
    fullScreenBlocker->SetActive(false);
}

}  // namespace Tavrine
