/*
 * Keeps the player's own pets in one list, which a single manager reads when it is first asked for
 * and writes back on request. The list holds bare pointers, while the pets themselves are made in
 * the manager's pool. Whether a life gets one of them is rolled separately from which one it gets,
 * and the second step can still find none of the wanted species.
 */
#include "meta/CustomPetManager.h"

#include <algorithm>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/SavedList.h"
#include "core/text/English.h"
#include "meta/GameVars.h"

namespace Tavrine {

static const SavedClass<CustomPet> saved;
constexpr const char* FileName = "custom/pets.data";

void CustomPet::Fields(FieldVisitor& visit) {
    visit("SuperPetName", SuperPetName);
    visit("Gender", Gender);
    visit("SuperPetIndex", SuperPetIndex);
}

CustomPetManager& CustomPetManager::Manager() {
    static CustomPetManager manager;
    return manager;
}

void CustomPetManager::LoadCustomPets() {
    SavedList::Read(FileName, "your custom pets", CustomPetArray, &objects);
}

void CustomPetManager::SaveCustomPets() {
    SavedList::Write(FileName, CustomPetArray);
}

// Changes only the list in memory and doesn't look for duplicates; the pet reaches the file with
// the next SaveCustomPets.
CustomPet* CustomPetManager::Add(const std::string& name, GENDER gender, const std::string& superPetIndex) {
    auto* pet = objects.Make<CustomPet>();
    pet->SuperPetName.Name = name;
    pet->Gender = gender;
    pet->SuperPetIndex = superPetIndex;
    CustomPetArray.push_back(pet);
    return pet;
}

bool CustomPetManager::IsCustomPet(const std::string& name) const {
    return std::ranges::any_of(CustomPetArray, [&name](const CustomPet* pet) {
        return GameReference::FastCompareStringWithString(pet->SuperPetName.Name, name);
    });
}

bool CustomPetManager::ShouldTryToUseCustomPet() const {
    const size_t count = CustomPetArray.size();
    if (count == 0) return false;
    // The upper bound is left out of the draw: 7 pets give one chance in five, 8 give one in four,
    // 20 give one in three.
    return GameReference::GetRandomNumber(0, count < 8 ? 5 : count < 20 ? 4 : 3) == 0;
}

const CustomPet* CustomPetManager::GetRandomCustomPet(SUPER_PET_TYPE species) const {
    std::vector<const CustomPet*> pets;
    for (const CustomPet* pet : CustomPetArray) {
        const DataSuperPetType* breed = DataHub::GetSuperPetTypeForIndex(pet->SuperPetIndex);
        // A pet whose breed key finds no row is passed over.
        if (breed && breed->SuperPetType == species) pets.push_back(pet);
    }
    return GameReference::PickRandom(pets);
}

bool CustomPetManager::ShouldOverrideShareButtonToCustomPet() const {
    const GameVars& vars = GameManager::Vars();
    return vars.LivesCompleted >= 1 && CustomPetArray.empty() && vars.LivesStarted % 3 == 0;
}

}  // namespace Tavrine
