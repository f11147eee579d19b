#include "world/life/Life.h"

#include <algorithm>
#include <limits>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimAddiction.h"
#include "world/people/SimHeirloom.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

static const SavedClass<Life> saved;

Life::Life() = default;
Life::~Life() = default;

void Life::Fields(FieldVisitor& visit) {
    visit("MetaLifeType", MetaLifeType);
    visit("MetaGenerationID", MetaGenerationID);
    visit("MetaHeroID", MetaHeroID);
    visit("MetaLastBootupVersion", MetaLastBootupVersion);
    visit("MetaStartLifeVersion", MetaStartLifeVersion);
    visit("LifeLog", LifeLog);
    visit("ObituaryGenerator", ObituaryGenerator);
    visit("ScenarioLogArray", ScenarioLogArray);
    visit("IncrementAgeScenariosInProgress", IncrementAgeScenariosInProgress);
    visit("Hero", Hero);
    visit("Past", Past);
    visit("Death", Death);
    visit("Habitat", Habitat);
    visit("_AllPlacesArray", AllPlacesArray);
    visit("_DiseaseArray", DiseaseArray);
    visit("_AddictionArray", AddictionArray);
    visit("_HeirloomArray", HeirloomArray);
    visit("_TrickArray", TrickArray);
    visit("_CustomPersonsNameUsedArray", CustomPersonsNameUsedArray);
    visit("_CustomPetsNameUsedArray", CustomPetsNameUsedArray);
    visit("_UsedSuperPetIDArray", UsedSuperPetIDArray);
    visit("BaselineRespectAttribute", BaselineRespectAttribute);
    visit("_OfferedBoostArray", OfferedBoostArray);
    visit("ToldFillerArray", ToldFillerArray);
    visit("WasResurrected", WasResurrected);
    visit("AgeAtLastBoost", AgeAtLastBoost);
    visit("AgeAtLastOfferedBoost", AgeAtLastOfferedBoost);
    visit("AgeAtLastTheseusEscapeAttempt", AgeAtLastTheseusEscapeAttempt);
    visit("AgeAtLastSewerSwim", AgeAtLastSewerSwim);
    visit("AgeAtLastDisciplineCheck", AgeAtLastDisciplineCheck);
    visit("AgeAtLastLocatedLostAnimalInShelter", AgeAtLastLocatedLostAnimalInShelter);
    visit("AgeAtLastScavenge", AgeAtLastScavenge);
    visit("AgeAtLastRiotAttempt", AgeAtLastRiotAttempt);
    visit("AgeAtLastPlay", AgeAtLastPlay);
    visit("AgeAtLastActUp", AgeAtLastActUp);
    visit("AgeAtLastFuneral", AgeAtLastFuneral);
    visit("AgeAtLastWanderedToNewStreet", AgeAtLastWanderedToNewStreet);
    visit("AgeAtLastTrickAttributeBoost", AgeAtLastTrickAttributeBoost);
    visit("AgeAtLastSeekAttention", AgeAtLastSeekAttention);
    visit("AgeAtLastBegReward", AgeAtLastBegReward);
    visit("AgeAtLastPraise", AgeAtLastPraise);
    visit("AgeAtLastHumpedHuman", AgeAtLastHumpedHuman);
    visit("AgeAtLastParanormalExperience", AgeAtLastParanormalExperience);
    visit("AgeAtLastDepressionAnxietyScenario", AgeAtLastDepressionAnxietyScenario);
    visit("AgeAtLastRespectImpactFromAttackingHuman", AgeAtLastRespectImpactFromAttackingHuman);
    visit("AgeAtLastRespectImpactFromAttackingAnimal", AgeAtLastRespectImpactFromAttackingAnimal);
    visit("AgeAtLastBackToBackDisciplines", AgeAtLastBackToBackDisciplines);
    visit("AgeAtLastScentEmit", AgeAtLastScentEmit);
    visit("AgeAtLastSymptomlessDiseaseContraction", AgeAtLastSymptomlessDiseaseContraction);
    visit("NumTheseusEscapes", NumTheseusEscapes);
    visit("NumMatchEscapes", NumMatchEscapes);
    visit("NumSuccessfulSewerSwims", NumSuccessfulSewerSwims);
    visit("NumKilledPersons", NumKilledPersons);
    visit("NumKilledAnimals", NumKilledAnimals);
    visit("NumLivesSaved", NumLivesSaved);
    visit("NumDisciplineChecks", NumDisciplineChecks);
    visit("NumDisciplineScenarios", NumDisciplineScenarios);
    visit("NumToolbarButtonsUsed", NumToolbarButtonsUsed);
    visit("NumTimesRejected", NumTimesRejected);
    visit("NumSuccessfulWanders", NumSuccessfulWanders);
    visit("NumAgeUpsAsAlpha", NumAgeUpsAsAlpha);
    visit("NumAgeUpsAsOmega", NumAgeUpsAsOmega);
    visit("CumulativeValue", CumulativeValue);
    visit("CumulativeAttLove", CumulativeAttLove);
    visit("CumulativeAttHappiness", CumulativeAttHappiness);
}

// ---- The world

namespace {

// The members of that kind of every habitat, then those in the archive of the past.
template <class Animal>
std::vector<Animal*> Everyone(const Life& life, std::vector<Animal*> SimHabitat::*members,
                              const std::vector<Animal*>& archive) {
    std::vector<Animal*> all;
    for (const SimPlace* place : life.AllPlacesArray) {
        for (const SimHabitat* habitat : place->HabitatArray) {
            const auto& here = habitat->*members;
            all.insert(all.end(), here.begin(), here.end());
        }
    }
    all.insert(all.end(), archive.begin(), archive.end());
    return all;
}

template <class Member>
SimHabitat* HabitatOf(const Life& life, std::vector<Member*> SimHabitat::*members, const Member* member) {
    for (const SimPlace* place : life.AllPlacesArray) {
        for (SimHabitat* habitat : place->HabitatArray) {
            const auto& here = habitat->*members;
            if (std::find(here.begin(), here.end(), member) != here.end()) return habitat;
        }
    }
    return nullptr;
}

}  // namespace

std::vector<SimSuperPet*> Life::GetAllSuperPetsArray() const {
    return Everyone(*this, &SimHabitat::SuperPetArray, Past.SuperPetArchiveArray);
}

std::vector<SimPet*> Life::GetAllPetsArray() const {
    return Everyone(*this, &SimHabitat::PetArray, Past.PetArchiveArray);
}

std::vector<SimSuperPet*> Life::GetRelatives(SUPER_PET_RELATIONSHIP_TYPE type) const {
    std::vector<SimSuperPet*> relatives = GetAllSuperPetsArray();
    std::erase_if(relatives, [type](const SimSuperPet* animal) { return animal->GetRelationshipType() != type; });
    return relatives;
}

std::vector<SimSuperPet*> Life::GetMateArray() const {
    return GetRelatives(SUPER_PET_RELATIONSHIP_TYPE::MATE);
}

std::vector<SimSuperPet*> Life::GetOffspringArray() const {
    return GetRelatives(SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING);
}

SimHabitat* Life::GetHabitatForPerson(const SimPerson* person) const {
    return HabitatOf(*this, &SimHabitat::HumanArray, person);
}

SimHabitat* Life::GetHabitatForSuperPet(const SimSuperPet* superPet) const {
    return HabitatOf(*this, &SimHabitat::SuperPetArray, superPet);
}

SimHabitat* Life::GetHabitatForPet(const SimPet* pet) const {
    return HabitatOf(*this, &SimHabitat::PetArray, pet);
}

std::string Life::GenerateSuperPetID() {
    std::string digits;
    int number = 0;
    do {
        digits.clear();
        for (int i = 0; i < 5; i++) digits += static_cast<char>('0' + GameReference::GetRandomNumber(0, 10));
        number = std::stoi(digits);
    } while (std::find(UsedSuperPetIDArray.begin(), UsedSuperPetIDArray.end(), number) != UsedSuperPetIDArray.end());
    UsedSuperPetIDArray.push_back(number);
    return digits;
}

// ---- Tricks

SimTrick* Life::GetTrickExperienceForTrick(const DataTrick* trick) const {
    const auto found = std::find_if(TrickArray.begin(), TrickArray.end(),
                                    [trick](const SimTrick* known) { return known->Data() == trick; });
    return found == TrickArray.end() ? nullptr : *found;
}

// Each mastered level opens the next one. What the hero has practised once stays available.
std::vector<const DataTrick*> Life::GetAllAvailableTrickDataArray() const {
    int best = 0;
    for (const SimTrick* trick : TrickArray) {
        if (trick->IsMastered() && trick->Data()) best = std::max(best, trick->Data()->DifficultyScore);
    }
    std::vector<const DataTrick*> available = DataHub::GetRandomTrick.All(
        Arg::MaxDifficulty{std::clamp(best + 1, 3, 5)}, Hero->PetType()->SuperPetType, Habitat->HabitatType);
    for (const SimTrick* trick : TrickArray) {
        const DataTrick* row = trick->Data();
        if (row && std::find(available.begin(), available.end(), row) == available.end()) available.push_back(row);
    }
    std::erase_if(available, [this](const DataTrick* row) { return row->IsForGrownUps && !Hero->IsGrownUp(); });
    std::stable_sort(available.begin(), available.end(),
                     [](const DataTrick* one, const DataTrick* other) { return one->Name < other->Name; });
    return available;
}

SimTrick* Life::GetMostImpressiveKnownTrick(bool amongGrownUps) const {
    const auto impression = [](const SimTrick* trick) {
        return trick->Att_skill + 100 * trick->Data()->DifficultyScore;
    };
    SimTrick* best = nullptr;
    for (SimTrick* trick : TrickArray) {
        if (!trick->IsMastered() || !trick->Data() || !trick->Data()->FitsHabitat(Habitat->HabitatType)) continue;
        if (trick->Data()->IsForGrownUps && !amongGrownUps) continue;
        if (!best || impression(trick) > impression(best)) best = trick;
    }
    return best;
}

// ---- The record of cards

namespace {

bool IsSameName(std::string_view one, std::string_view other) {
    return one.size() == other.size() && GameReference::FastCompareStringWithString(one, other);
}

}  // namespace

void Life::LogScenarioPresentation(const Scenario& card) {
    if (const std::string name = card.RecordedName(); !name.empty()) ScenarioLogArray.push_back({name, Hero->Age});
}

int Life::PresentedCountForScenario(std::string_view scenarioClass) const {
    return static_cast<int>(
        std::count_if(ScenarioLogArray.begin(), ScenarioLogArray.end(),
                      [&](const ScenarioTimestamp& shown) { return IsSameName(shown.ScenarioName, scenarioClass); }));
}

int Life::AgeUpsSinceScenario(std::string_view scenarioClass) const {
    // The hero never gets younger: the last showing is the most recent one.
    const auto last =
        std::find_if(ScenarioLogArray.rbegin(), ScenarioLogArray.rend(),
                     [&](const ScenarioTimestamp& shown) { return IsSameName(shown.ScenarioName, scenarioClass); });
    return last == ScenarioLogArray.rend() ? std::numeric_limits<int>::max() : Hero->Age - last->HeroAge;
}

int Life::AgeUpsSinceLastDumbScenario() const {
    const auto last = std::find_if(
        ScenarioLogArray.rbegin(), ScenarioLogArray.rend(),
        [](const ScenarioTimestamp& shown) { return shown.ScenarioName.find("DumbScenario") != std::string::npos; });
    return last == ScenarioLogArray.rend() ? std::numeric_limits<int>::max() : Hero->Age - last->HeroAge;
}

bool Life::HasDumbScenarioBeenPresentedBefore(std::string_view fakeClassName) const {
    return PresentedCountForScenario(fakeClassName) > 0;
}

bool Life::ClaimDepressionAnxietyScenario() {
    if (HappenedWithin(6, AgeAtLastDepressionAnxietyScenario)) return false;
    AgeAtLastDepressionAnxietyScenario = Hero->Age;
    return true;
}

void ScenarioTimestamp::Fields(FieldVisitor& visit) {
    visit("ScenarioName", ScenarioName);
    visit("HeroAge", HeroAge);
}

// ---- Nothing in the game asks for this today

bool Life::IsScenarioIncludedInCurrentQueue(std::string_view scenarioClass) const {
    const auto& queue = GameManager::Inst().Chain.IncrementAgeScenarioQueueArray;
    return std::any_of(queue.begin(), queue.end(),
                       [&](const auto& card) { return IsSameName(card->ClassName, scenarioClass); });
}

SimPlace* GameReference::GetDeserializedPlace(std::string_view countryCode) {
    const Life* life = GameManager::Inst().Life.get();
    if (!life) return nullptr;
    const auto found = std::find_if(
        life->AllPlacesArray.begin(), life->AllPlacesArray.end(),
        [&](const SimPlace* place) { return FastCompareStringWithString(place->CountryCode, countryCode); });
    return found == life->AllPlacesArray.end() ? nullptr : *found;
}

std::string ScenarioTimestamp::Description() const {
    return "Age " + std::to_string(HeroAge) + ": " + ScenarioName;
}

}  // namespace Tavrine
