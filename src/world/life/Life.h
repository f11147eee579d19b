#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"
#include "core/saving/Pool.h"
#include "core/saving/Saved.h"
#include "world/animals/SimSuperPetDeath.h"
#include "world/animals/SimSuperPetName.h"
#include "world/animals/SimSuperPetPast.h"
#include "world/life/LifeLog.h"
#include "world/life/SimWorld.h"
#include "world/telling/ObituaryGenerator.h"

namespace Tavrine {

class Scenario;
class SimAddiction;
class SimHabitat;
class SimHeirloom;
class SimPerson;
class SimPet;
class SimPlace;
class SimSuperPet;
class SimSuperPetDisease;
class SimSuperPetHero;
class SimTrick;
enum class SUPER_PET_RELATIONSHIP_TYPE;
struct CustomHero;
struct DataTrick;
struct KennelSuperPet;

// One showing of a card, kept with the life.
struct ScenarioTimestamp {
    static constexpr const char* SavedName = "ScenarioTimestamp";
    void Fields(FieldVisitor& visit);

    std::string ScenarioName;
    int HeroAge = 0;  // in age-ups

    std::string Description() const;
};

// How a life began.
enum class META_LIFE_TYPE { NONE = 0, RANDOM = 1, CUSTOM = 2, REPEAT = 3, KENNEL = 5 };

// One playthrough: the hero and the whole world around it, from birth to death. It is saved as one piece.
// What begins with AgeAtLast holds the hero's age at the last event of a kind, mostly -1 for never.
class Life final : public Saved {
public:
    Life();
    ~Life() override;

    Pool Objects;  // owns every person, animal, place and thing of this life; itself not saved

    META_LIFE_TYPE MetaLifeType = META_LIFE_TYPE::NONE;
    std::string MetaGenerationID;
    std::string MetaHeroID;  // the same hero in graves and snapshots
    std::string MetaLastBootupVersion;
    std::string MetaStartLifeVersion;

    Tavrine::LifeLog LifeLog;
    Tavrine::ObituaryGenerator ObituaryGenerator;
    std::vector<ScenarioTimestamp> ScenarioLogArray;  // every card that was shown, oldest first
    bool IncrementAgeScenariosInProgress = false;     // the cards of the last age-up are on screen
    bool HasNews = false;                             // it began with a death or with news of the family; not saved
    bool HasDeath = false;  // somebody has died in the hero's home: no news of moods beside that; not saved

    SimSuperPetHero* Hero = nullptr;
    SimWorld World;  // not saved: it remembers nothing
    SimSuperPetPast Past;
    SimSuperPetDeath Death;                         // the hero's
    SimHabitat* Habitat = nullptr;                  // where the hero lives now
    std::vector<SimPlace*> AllPlacesArray;          // the place of birth first
    std::vector<SimSuperPetDisease*> DiseaseArray;  // the hero's present ones
    std::vector<SimAddiction*> AddictionArray;
    std::vector<SimHeirloom*> HeirloomArray;
    std::vector<SimTrick*> TrickArray;  // what the hero has practised

    // Already taken in this life.
    std::vector<std::string> CustomPersonsNameUsedArray;
    std::vector<std::string> CustomPetsNameUsedArray;
    std::vector<int> UsedSuperPetIDArray;

    float BaselineRespectAttribute = 0;  // the respect that the hero brings into a new habitat
    std::vector<std::string> OfferedBoostArray;
    std::vector<std::string> ToldFillerArray;  // rows about daily life that the log has already
    bool WasResurrected = false;               // the time machine undid a death of this hero

    int AgeAtLastBoost = 0;
    int AgeAtLastOfferedBoost = 0;
    int AgeAtLastTheseusEscapeAttempt = 0;
    int AgeAtLastSewerSwim = 0;
    int AgeAtLastDisciplineCheck = 0;
    int AgeAtLastLocatedLostAnimalInShelter = -1;
    int AgeAtLastScavenge = -1;
    int AgeAtLastRiotAttempt = -1;
    int AgeAtLastPlay = -1;
    int AgeAtLastActUp = -1;
    int AgeAtLastFuneral = -2;  // of a person of the hero's own household
    int AgeAtLastWanderedToNewStreet = -1;
    int AgeAtLastTrickAttributeBoost = -1;
    int AgeAtLastSeekAttention = -1;
    int AgeAtLastBegReward = -1;
    int AgeAtLastPraise = -1;
    int AgeAtLastHumpedHuman = -1;
    int AgeAtLastParanormalExperience = -1;
    int AgeAtLastDepressionAnxietyScenario = -1;
    int AgeAtLastRespectImpactFromAttackingHuman = -1;
    int AgeAtLastRespectImpactFromAttackingAnimal = -1;
    int AgeAtLastBackToBackDisciplines = -1;
    int AgeAtLastScentEmit = -1;
    int AgeAtLastSymptomlessDiseaseContraction = -1;

    int NumTheseusEscapes = 0;  // out of shelters and pet stores
    int NumMatchEscapes = 0;    // out of households
    int NumSuccessfulSewerSwims = 0;
    int NumKilledPersons = 0;
    int NumKilledAnimals = 0;
    int NumLivesSaved = 0;
    int NumDisciplineChecks = 0;
    int NumDisciplineScenarios = 0;
    int NumToolbarButtonsUsed = 0;
    int NumTimesRejected = 0;
    int NumSuccessfulWanders = 0;
    int NumAgeUpsAsAlpha = 0;
    int NumAgeUpsAsOmega = 0;

    // Sums over all age-ups; a grave shows the average.
    float CumulativeValue = 0;
    float CumulativeAttLove = 0;
    float CumulativeAttHappiness = 0;

    // ---- A new life. Create counts it; then one of the others builds the hero and its world, once.

    void Create();
    void SetupNewRandomHero();
    void SetupNewCustomHero(const CustomHero& choice);
    void SetupNewKennelLife(KennelSuperPet& record);

    // A life that was read from a file is shown again.
    void SetupFromSavedState();

    // A newborn gives its slot up to the next life, unless it is a friend's gift: that comes only once.
    bool KeepsItsSlot() const;

    // ---- Time

    // One quarter of a year: the whole world ages, and the year's cards are gathered and shown.
    void IncrementAge();

    // ---- The world. New lists each time; the hero is in none of them.

    // The living and the dead, first by place and habitat, then the archives of the past. An animal in two
    // lists comes twice.
    std::vector<SimSuperPet*> GetAllSuperPetsArray() const;
    std::vector<SimPet*> GetAllPetsArray() const;
    std::vector<SimSuperPet*> GetMateArray() const;
    std::vector<SimSuperPet*> GetOffspringArray() const;

    // Where somebody lives; null for those who only stand in an archive.
    SimHabitat* GetHabitatForPerson(const SimPerson* person) const;
    SimHabitat* GetHabitatForSuperPet(const SimSuperPet* superPet) const;
    SimHabitat* GetHabitatForPet(const SimPet* pet) const;

    // Five digits that no other dog or cat of this life has.
    std::string GenerateSuperPetID();

    SimTrick* GetTrickExperienceForTrick(const DataTrick* trick) const;
    std::vector<const DataTrick*> GetAllAvailableTrickDataArray() const;  // what the hero may practise now, A to Z
    // Of those that it can do where it lives, and before whom; null for none.
    SimTrick* GetMostImpressiveKnownTrick(bool amongGrownUps) const;

    // ---- The record of cards. Names compare without regard to upper and lower case.

    void LogScenarioPresentation(const Scenario& card);
    int PresentedCountForScenario(std::string_view scenarioClass) const;
    int AgeUpsSinceScenario(std::string_view scenarioClass) const;  // the largest int for never
    int AgeUpsSinceLastDumbScenario() const;
    bool HasDumbScenarioBeenPresentedBefore(std::string_view fakeClassName) const;

    // Six age-ups lie between two cards about a person's depression or anxiety; only the end of one that the hero knows of
    // may come sooner. True when a card may come now; it counts.
    bool ClaimDepressionAnxietyScenario();

    // The year's random card, or null (scenarios/framework/LifePushLottery.cpp).
    std::shared_ptr<Scenario> GetRandomPushScenario();

    // Names every broken rule of this world, one line each; empty when all is well.
    std::vector<std::string> Check() const;

    const char* SavedType() const override { return "Life"; }
    void Fields(FieldVisitor& visit) override;

    // ---- Nothing in the game asks for this today

    bool IsScenarioIncludedInCurrentQueue(std::string_view scenarioClass) const;  // among this age-up's own cards

private:
    std::vector<SimSuperPet*> GetRelatives(SUPER_PET_RELATIONSHIP_TYPE type) const;

    void BeginSetup(META_LIFE_TYPE type);
    void SetupEverythingElseForNewHeroWithCustomEmoji(const std::string& customEmoji);
    void SetupPlaces();
    std::string BirthSentence();
    void FinishSetupAndLogBirth();
    void TiAge();
};

// ---- Nothing in the game asks for this today

namespace GameReference {

// The place of the current life in that country, or null. Upper and lower case don't matter.
SimPlace* GetDeserializedPlace(std::string_view countryCode);

}  // namespace GameReference

}  // namespace Tavrine
