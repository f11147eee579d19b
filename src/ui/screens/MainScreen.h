#pragma once

#include "core/UIManager.h"
#include "engine/Image.h"

namespace Tavrine {

class ClipPlayer;
class LoadingIndicator;
class UIAchievementBanner;
class UIAdBannerBacker;
class UIAlertView;
class UIBackButtonManager;
class UIDarklyManager;
class UIGravestone;
class UIHeroBar;
class UILifeLog;
class UILightning;
class UIListManager;
class UIMultiPurposeButtonManager;
class UINavBar;
class UIScenarioManager;
class UIStats;
class UITicker;
class UIToolbar;
class Grave;
struct ListItem;
enum class LIST_ITEM_SELECTION_ACTION : int;
enum class SCENARIO_PRESENTATION;

// The screen on which a life is lived, and the window's side of everything that rules, cards and menus ask of a
// screen. While it exists it is GameManager's Screen.
//
// All that it shows has the colours of one look. When the player changes the look, all of it is built anew.
class MainScreen final : public Engine::Node, public UIManager {
public:
    explicit MainScreen(Node& parent);
    ~MainScreen() override;

    // ---- The main screen
    void RefreshUI(const MainScreenState& state) override;
    void StartLife() override;
    void AgeUp() override;
    void AddEventToCurrentYear(const std::string& line) override;
    void ConstructLifeLog(const std::vector<std::string>& blocks, int ageAtLogStart) override;
    void ShowGravestone() override;
    void ShowGravestone(Grave& grave, bool includeJournal);
    void ShowBoost(BOOST_ATTRIBUTE attribute, std::shared_ptr<Scenario> offer) override;
    void HideBoosts() override;
    void UpdateTheme();  // the player changed the look

    // ---- Lists
    void ShowList(std::function<List()> list) override;
    void ShowMenu(std::function<List()> list);  // one of the main menu's
    void RefreshLists() override;
    void DismissAllLists(bool animated) override;
    bool IsShowingList() const override;

    // ---- Things that interrupt
    void ShowAlert(AlertOptions alert) override;
    bool IsShowingAlert() const override;
    void StartLoading(const std::string& text) override;
    void StopLoading(float delaySeconds) override;
    void DoDamage(int pulses) override;
    void LightningStrike() override;
    void ShowDarkly(DARKLY_TYPE screen, std::any subject = {}) override;
    bool IsShowingDarkly() const override;
    void UpdateDarklyButtons() override;
    void ShowAchievementBanner(const std::string& title, const std::string& description) override;
    void UpdateAchievementButton() override;

    // ---- For the services
    void ShowGDPRPolicy(std::function<void()> accepted) override;
    void ShowClip(bool canBeSkipped, std::function<void(CLIP_END)> ended) override;
    void ToggleBannerVisibility(bool isVisible) override;
    void ShowShareSheet(ShareSheetOptions sheet) override;

    // ---- Challenges
    void StartChallengeTicker(TICKER_CONTENT_TYPE type, float delaySeconds) override;
    void ShowChallengeNavBarButton() override;
    void UpdateChallengeNavBarButton() override;
    void HideChallengeNavBarButton() override;

    // ---- Sounds
    void PlaySound(SOUND sound) override;
    void PlaySound(std::string_view fileName) override;

    // ---- Nothing in the game asks for this today

    void ShowFullScreenBlocker() override;
    void HideFullScreenBlocker() override;

protected:
    void OnLateFrame() override;

private:
    void Build();
    void BuildRoom(float raised);
    bool OpenTakeover(SCENARIO_PRESENTATION presentation);
    void PerformListItemAction(const ListItem& item, bool isRightHand);
    void ApplySetting(LIST_ITEM_SELECTION_ACTION action);
    Engine::Step SaveLife();

    UIManager* const before;  // the screen that shows nothing

    Engine::Node* heroAndNavigation;
    UINavBar* navBar;
    UIHeroBar* heroBar;
    UITicker* ticker;
    UIStats* stats;
    UILifeLog* lifeLog;
    UIMultiPurposeButtonManager* multiPurposeButton;
    UIBackButtonManager* backButtonManager;
    UIToolbar* toolbar;
    Engine::Ref<UIAdBannerBacker> adBannerBacker;  // only in a game with advertisements
    Engine::Ref<ClipPlayer> clipPlayer;
    UIListManager* listManager;
    UIScenarioManager* scenarioManager;
    Engine::Ref<Engine::Node> room;  // before the first life
    Engine::Ref<UIGravestone> gravestone;
    UIDarklyManager* darklyManager;
    UIAchievementBanner* achievementBanner;
    Engine::Image* fullScreenBlocker;
    UILightning* lightning;
    LoadingIndicator* loadingIndicator;
    UIAlertView* alertView;
};

}  // namespace Tavrine
