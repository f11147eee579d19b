#pragma once

#include <chrono>
#include <memory>
#include <string>

#include "core/Types.h"
#include "core/UIManager.h"

namespace Tavrine {

class BusinessManager;
class GameVars;
class Life;
class ScenarioChain;
class SimHeirloom;
class SimSuperPetHero;
class SimSuperPetPast;
struct CustomHero;
struct KennelSuperPet;

// What leaves the game only if the player agrees.
enum class CONSENT { EVENTS, REPORTS };

// The game that is running: which edition this is, the life being lived, its cards, the settings, and the doors to the
// screen and to the world outside. Everybody may ask for them. What it does with lives, sessions and save slots is
// written in app/.
class GameManager {
public:
    static GameManager& Inst();

    static const char* const Version;  // the build names it
    static GAME Game;                  // which edition this is
    static bool DevMode;               // the makers' own tests; never in a player's game

    // Whoever looks into one of these includes its own header.
    std::shared_ptr<Tavrine::Life> Life;
    Tavrine::GameVars& GameVars = Vars();
    ScenarioChain& Chain = Cards();

    // Never null: a screen that shows nothing stands here until there is a window.
    UIManager* Screen = &noScreen;

    // Never null either: the game is offline until somebody puts real services here.
    BusinessManager* Services = &NoServices();

    // Of the current life; null while there is none.
    static SimSuperPetHero* Hero();
    static SimSuperPetPast* Past();
    static Tavrine::GameVars& Vars();

    // For the makers: the class name of a card that the year's lottery is to prefer.
    std::string DevPushScenario;

    // ---- Start

    // Reads settings, counters and what the player has read. Comes before everything else.
    void Start();

    // Goes on with the life of the current save slot. False when there is none that can be lived.
    bool CreateSavedLifeIfApplicable();

    // ---- The world outside (GameManagerSession.cpp)

    struct {
        std::chrono::local_seconds SessionStartDate;  // when the window last came to the front
        bool SemaphoreRan = false;       // the remote switches were asked for since the player last came back
        bool GDPROnScreen = false;       // the player has been asked for consent in this run
        bool SDKsInitialized = false;    // the services run
        bool PostStartSequence = false;  // the launch picture is gone
    } Session;
    SimHeirloom* TodaysHeirloom = nullptr;

    // Asks for the remote switches, and what follows from them may be a question. So it comes when there is a screen.
    void BeginSession();

    // Another window has come to the front, or this one again.
    void SetFocused(bool hasFocus);

    // The window is minimised or closed, which ends the session, or is back.
    void SetPaused(bool paused);

    // Whether the player must still agree before that is sent. What has no address needs no consent.
    bool LacksConsent(CONSENT matter) const;

    // Shows the banner if there is one to show.
    void BannerAdsCheck();

    // ---- New lives. Each replaces the current one, whose files stay.

    void CreateNewRandomLife();
    void CreateNewCustomLife(const CustomHero& choice);
    // A life in progress keeps its slot; the new one gets its own.
    void CreateNewKennelLife(KennelSuperPet& record);
    // The same hero once more from its birth.
    void CreateNewRepeatLife();

    // ---- Other lives

    // Goes back to the hero as it was that many age-ups ago, also from the grave. When that time is no longer kept, the
    // player is told and everything stays as it is.
    void RequestTimeMachineWithGoBackYears(int ageUps);

    // On with the life of another save slot. When it can't be read, everything stays as it is.
    void SwitchToSaveSlot(int index);

    // Tells the player that this needs the internet.
    static void OfflineAlert();

private:
    static ScenarioChain& Cards();
    static BusinessManager& NoServices();
    void AskForRemoteFlags();
    void SDKInitialization();
    void GDPRAccept();
    void StartSDKs();
    void CheckForHeirloom();

    void MakeCurrent(std::shared_ptr<Tavrine::Life> life);
    void BeginNewLife();
    void ShowNewLife(const std::string& type);
    void GoOnWith(std::shared_ptr<Tavrine::Life> life);

    UIManager noScreen;
};

}  // namespace Tavrine
