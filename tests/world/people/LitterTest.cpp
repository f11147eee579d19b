/*
 * Checks what breed, size and parentage the litters have that the generator makes. Dog builds a
 * street dog of a given breed, and LitterOf hands a list of parents to the generator. Chance
 * decides each litter, so the tests gather many litters from the same parents and compare the set
 * of outcomes.
 */
#include <set>

#include "SmallWorld.h"
#include "world/people/PersonAndPetGenerator.h"

namespace Tavrine {

class LitterTest : public SmallWorld {
protected:
    SimSuperPet* Dog(GENDER gender, const char* breed, bool onlyLooksLikeIt = false) {
        SimSuperPet* dog = PersonAndPetGenerator::GenerateRandomSuperPetOfTypeForHabitatInPlaceAndIsBaby(
            SUPER_PET_TYPE::DOG, *city->GetAHabitatForType(HABITAT::STREET), false, false);
        dog->Gender = gender;
        dog->SetPetType(DataHub::GetSuperPetTypeForIndex(breed));
        dog->IsPurebredMix = onlyLooksLikeIt;
        return dog;
    }

    std::vector<SimSuperPet*> LitterOf(const std::vector<SimSuperPet*>& parents) {
        return PersonAndPetGenerator::GenerateSuperPetLitterForParents(pool, parents, HABITAT::STREET, *city);
    }
};

// A "~" marks who only looks like the breed; dog53 is the mutt.
TEST_F(LitterTest, PupsAreOfTheirParentsBreedsOrMutts) {
    const struct {
        std::string Mother, Father;
        // The exact outcome of twenty litters: a kind missing here fails the test, and so does a
        // listed kind that no litter brought.
        std::set<std::string> Pups;
    } cases[] = {
        {"dog1", "dog1", {"dog1"}},
        {"dog1", "~dog1", {"dog1"}},
        {"~dog1", "~dog1", {"~dog1"}},
        {"dog1", "dog2", {"~dog1", "~dog2", "dog53"}},
        {"~dog1", "dog2", {"~dog2", "dog53"}},
        {"dog1", "dog53", {"~dog1", "dog53"}},
        {"~dog1", "~dog2", {"dog53"}},
    };
    for (const auto& entry : cases) {
        const auto parent = [&](GENDER gender, const std::string& breed) {
            // Adding the bool to the pointer skips the mark: "~dog1" becomes "dog1" with the flag
            // set, while "dog1" stays as it is.
            return Dog(gender, breed.c_str() + breed.starts_with('~'), breed.starts_with('~'));
        };
        const std::vector parents = {parent(GENDER::FEMALE, entry.Mother), parent(GENDER::MALE, entry.Father)};
        std::set<std::string> pups;
        for (int litter = 0; litter < 20; litter++) {
            for (const SimSuperPet* pup : LitterOf(parents)) pups.insert((pup->IsPurebredMix ? "~" : "") + pup->Index);
        }
        EXPECT_EQ(pups, entry.Pups) << entry.Mother << " and " << entry.Father;
    }
}

TEST_F(LitterTest, AllPupsOfSeveralFathersCountAsTheHeros) {
    hero->Gender = GENDER::MALE;
    hero->SuperPetID = "hero";
    SimSuperPet* mother = Dog(GENDER::FEMALE, "dog2");
    const std::vector<SimSuperPet*> parents = {mother, Dog(GENDER::MALE, "dog2"), hero};
    std::set<size_t> sizes;
    int afterTheOtherMale = 0;
    for (int i = 0; i < 300; i++) {
        const std::vector<SimSuperPet*> litter = LitterOf(parents);
        sizes.insert(litter.size());
        // A litter of nothing but purebred dog2 pups is taken as one after the other male.
        afterTheOtherMale += std::ranges::all_of(
            litter, [](const SimSuperPet* pup) { return pup->Index == "dog2" && !pup->IsPurebredMix; });
        for (const SimSuperPet* pup : litter) {
            // Holds even for the litters that look like the other male's.
            EXPECT_EQ(pup->FatherSuperPetID, "hero");
            EXPECT_EQ(pup->MotherSuperPetID, mother->SuperPetID);
        }
    }
    EXPECT_EQ(sizes, (std::set<size_t>{2, 3, 4}));
    EXPECT_GT(afterTheOtherMale, 0) << "no pup need take after the hero";
    // A mother without a father gets an empty litter.
    EXPECT_TRUE(LitterOf({mother}).empty());
}

}  // namespace Tavrine
