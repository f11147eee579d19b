#pragma once

#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "scenarios/framework/ScenarioDescriptors.h"

namespace Tavrine {

class Life;
class SimGhost;
class SimPerson;
class SimPet;
class SimSuperPet;
struct MiniGameRecord;

enum class SCENARIO_COLOR_SCHEME { NORMAL = 0, DEATH = 1, PARANORMAL = 2, DISEASE = 3, PRISON = 4 };

enum class SCENARIO_MINI_GAME : int;

// How the person on the collar looks: as it feels these days, or as the card tells. Numbered as MOOD is.
enum class SCENARIO_MOOD { USUAL, SAD, ANGRY };

// A card: something happens, the player reads it and mostly has to answer. Every yearly event, menu action,
// profile and result is one. A card fills itself in when its turn comes, so earlier answers still change what
// it says.
//
// A card class lives whole in its .cpp file, with its line in the registry below it.
class Scenario {
public:
    // `className` is the card's name in the registry, in saved lives and for its picture. It never changes.
    explicit Scenario(const char* className);

    // A result card: a text, closed by a press anywhere, then `next`.
    Scenario(std::string title, std::string body, std::shared_ptr<Scenario> next = nullptr);

    virtual ~Scenario();

    // ---- What the card shows

    std::optional<std::string> ExteriorTitle;  // title on the collar; null: FocusExteriorTitle
    std::string Title;
    std::optional<std::string> Body;
    SimPerson* FocusPerson = nullptr;
    SimPet* FocusPet = nullptr;
    SimSuperPet* FocusSuperPet = nullptr;
    SimGhost* FocusGhost = nullptr;
    SCENARIO_MOOD FocusMood = SCENARIO_MOOD::USUAL;
    std::vector<std::pair<std::string, std::string>> Table;  // rows of a key and a value, in order
    std::vector<ScenarioBarGraph> BarGraphArray;
    std::vector<ScenarioInputField> InputFieldArray;
    std::vector<ScenarioDropDown> DropDownArray;
    std::vector<ScenarioSlider> SliderArray;
    std::vector<ScenarioChoice> ChoiceArray;
    bool RandomizeChoices = false;
    bool HasDismissButton = false;
    bool DisallowRandomSelection = false;  // no "Surprise me!"
    bool FeedbackStyleScenario = false;
    bool CollapseAnyOpenListsOnDismiss = false;
    int Damage = 0;  // red pulses when the card opens
    bool DeathAnimation = false;
    bool FadeInFromBlack = false;
    SCENARIO_COLOR_SCHEME ColorScheme = SCENARIO_COLOR_SCHEME::NORMAL;
    std::string CustomSoundFileName;
    SCENARIO_MINI_GAME MiniGame{};
    std::shared_ptr<MiniGameRecord> MiniGameData;

    // ---- Its place among other cards

    std::shared_ptr<Scenario> NextScenario;
    bool PushScenario = false;  // belongs to the year's own cards

    Scenario& LastOfChain();  // itself when nothing follows

    // Shows a card right after this one, before the rest of the chain. Inserted last is shown first.
    void FollowWith(std::shared_ptr<Scenario> card);

    // ---- What a card class defines

    // Asked when the card's turn comes: false skips it silently.
    virtual bool StillFits() { return true; }

    // Fills in all that the card shows. Runs exactly once for each showing and may have effects; lists are
    // replaced, never appended to.
    virtual void RefreshScenario() {}

    // The player took the choice with this id.
    virtual void ChoiceSelected(int id, const ScenarioAnswers& answers) {}

    // The player closed the card without a choice.
    virtual void DismissSelected() {}

    // The mini-game on the card has ended and written its outcome into MiniGameData.
    virtual void MiniGameCompleted() {}

    // Whether this card, when queued for the year, keeps a random one from joining it.
    virtual bool PreventRandomPushAfterScenario() const { return true; }

    // Picture beside the title.
    virtual std::string EmojiString() const;

    // The name under which showings are recorded: the class, or for a card from a table its row. Empty: none are.
    virtual std::string RecordedName() const { return ClassName; }

    // ---- The collar: whom the card is about

    std::string FocusName() const;
    std::string FocusEmojiString() const;
    std::string FocusExteriorTitle() const;

    const char* const ClassName;

    // The life this card was made in. Cards outlive it when a new life starts while they are open.
    const std::shared_ptr<Tavrine::Life> Life;
};

}  // namespace Tavrine
