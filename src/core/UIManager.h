#pragma once

#include <any>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"

namespace Tavrine {

class Scenario;
class LifeLog;
enum class SOUND : int;
enum class BOOST_ATTRIBUTE;
enum class GENDER_TAG;
enum class DARKLY_TYPE : int;
struct List;

// A question that must be answered before anything else happens.
struct AlertOptions {
    std::string Title;
    std::string Message;
    std::vector<std::string> Buttons = {"OK"};  // top to bottom; the last one is the harmless one
    std::function<void(int button)> Answered;   // the position in Buttons
    bool HasCancelRow = true;                   // false: all answers are alike, and Escape gives none
};

// One way in which something can leave the game.
struct ShareTarget {
    std::string Title;
    std::string Note;  // what the player reads after taking it
    std::function<void()> Use;
};

struct ShareSheetOptions {
    std::string Text;
    std::string Picture;  // its name in the resources; may be empty
    std::vector<ShareTarget> Targets;
    std::function<void()> Done;
};

enum class CLIP_END { NOT_SHOWN, SKIPPED, WATCHED };

enum class TICKER_CONTENT_TYPE { CHALLENGE_ACTIVE = 0, CHALLENGE_UPCOMING = 1 };

// What the toolbar's first small button stands for: where the hero lives, or that it is dead.
enum class T1_BUTTON_STATE { HOUSEHOLD = 0, STREET = 1, SHELTER = 2, PET_STORE = 3, DEATH = 4 };

// What the main screen shows about the hero.
struct MainScreenState {
    T1_BUTTON_STATE T1ButtonState = T1_BUTTON_STATE::HOUSEHOLD;
    std::string HeroFullName;
    std::string OccupationString;
    std::string HeroCountryCode;
    std::string OccupationImage;  // name of a picture of a thing
    bool HeroIsInHeat = false;
    GENDER_TAG GenderTag{};
    std::string HeroValueString;
    int HeroValueSign = 0;  // -1: a debt, 1: it is worth something
};

// The one door from the rules and cards of the game to the screen. By itself it is a screen that shows nothing; MainScreen
// is the real one. A question that waits for an answer is a fault here: nobody would ever give one. Cards go to
// ScenarioChain, not here.
class UIManager {
public:
    virtual ~UIManager() = default;

    // ---- The main screen
    virtual void RefreshUI(const MainScreenState& state) {}
    virtual void StartLife() {}
    virtual void AgeUp() {}  // a new year block in the log
    virtual void AddEventToCurrentYear(const std::string& line) {}
    virtual void ConstructLifeLog(const std::vector<std::string>& blocks, int ageAtLogStart) {}
    virtual void ShowGravestone() {}
    virtual void ShowBoost(BOOST_ATTRIBUTE attribute, std::shared_ptr<Scenario> offer) {}
    virtual void HideBoosts() {}

    // ---- Lists
    virtual void ShowList(std::function<List()> list) {}
    virtual void RefreshLists() {}  // something that the open ones tell has changed
    virtual void DismissAllLists(bool animated) {}
    virtual bool IsShowingList() const { return false; }

    // ---- Things that interrupt
    virtual void ShowAlert(AlertOptions alert) {
        if (alert.Answered) throw std::logic_error("There is no screen to ask on: " + alert.Message);
    }
    virtual bool IsShowingAlert() const { return false; }
    virtual void StartLoading(const std::string& text) {}
    virtual void StopLoading(float delaySeconds = 0) {}
    virtual void DoDamage(int pulses) {}
    virtual void LightningStrike() {}                                      // thunder and a flash
    virtual void ShowDarkly(DARKLY_TYPE screen, std::any subject = {}) {}  // a full-screen takeover
    virtual bool IsShowingDarkly() const { return false; }
    virtual void UpdateDarklyButtons() {}  // what the open takeover offers has changed
    virtual void ShowAchievementBanner(const std::string& title, const std::string& description) {}
    virtual void UpdateAchievementButton() {}

    // ---- For the services
    virtual void ShowGDPRPolicy(std::function<void()> accepted) {
        throw std::logic_error("There is no screen to ask for consent on.");
    }
    virtual void ShowClip(bool canBeSkipped, std::function<void(CLIP_END)> ended) { ended(CLIP_END::NOT_SHOWN); }
    virtual void ToggleBannerVisibility(bool isVisible) {}
    virtual void ShowShareSheet(ShareSheetOptions sheet) { sheet.Done(); }

    // ---- Challenges. The button is that of the active one.
    virtual void StartChallengeTicker(TICKER_CONTENT_TYPE type, float delaySeconds) {}
    virtual void ShowChallengeNavBarButton() {}
    virtual void UpdateChallengeNavBarButton() {}
    virtual void HideChallengeNavBarButton() {}

    // ---- Sounds
    virtual void PlaySound(SOUND sound) {}
    virtual void PlaySound(std::string_view fileName) {}

    // ---- Nothing in the game asks for this today

    virtual void ShowFullScreenBlocker() {}
    virtual void HideFullScreenBlocker() {}
};

}  // namespace Tavrine
