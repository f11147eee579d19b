#include <algorithm>

#include "SmallWorld.h"
#include "core/saving/SavedStream.h"
#include "data/Health.h"
#include "data/Work.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCompany.h"
#include "world/people/SimDisease.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

class PlannedLifeTest : public SmallWorld {
protected:
    SimPerson& MakeOwner() {
        return *PersonAndPetGenerator::GenerateMainOwnerInPlaceWithKindnessAndMoney(
            pool, *city, GameReference::GetRandomNumber(0, 101), GameReference::GetRandomNumber(0, 101));
    }
};

TEST_F(PlannedLifeTest, FindsAFreeYearNearby) {
    SimThirdPersonScript plan;
    for (const int age : {18, 19, 27, 28, 29, 30, 31, 32, 33}) plan.InsertDestinyEvent(DESTINY_YEAR_TYPE::BABY, age);
    EXPECT_EQ(plan.GetAvailableAgeNearAge(17), 17);
    EXPECT_EQ(plan.GetAvailableAgeNearAge(18), 20);  // an adult's wish stays in adulthood
    EXPECT_EQ(plan.GetAvailableAgeNearAge(30), 30);  // no year is free
    EXPECT_EQ(plan.GetAvailableAgeNearAge(33), 34);
}

TEST_F(PlannedLifeTest, EveryOwnerHasLivedALifeThatHoldsTogether) {
    int married = 0, parents = 0, employed = 0, houses = 0;
    for (int i = 0; i < 300; i++) {
        const SimPerson& owner = MakeOwner();
        const SimThirdPersonScript& life = *owner.Script;
        const std::string who = owner.Name.FullName() + ", " + std::to_string(owner.Age);
        EXPECT_TRUE(owner.Alive) << who;
        EXPECT_GE(owner.Age, 18) << who;
        EXPECT_GT(life.Death.AgeAtDeath, owner.Age) << who;
        EXPECT_FALSE(life.Death.DescriptiveSentence.empty()) << who;

        employed += life.OccupationType == OCCUPATION_TYPE::EMPLOYEE;
        EXPECT_EQ(life.OccupationType == OCCUPATION_TYPE::EMPLOYEE, life.Job != nullptr) << who;
        if (life.Job) {
            EXPECT_TRUE(life.Job->Company && life.Job->Career()) << who;
            EXPECT_GT(life.Job->Salary(), 0) << who;
        }

        married += owner.Spouse != nullptr;
        if (owner.Spouse) {
            EXPECT_TRUE(owner.Spouse->Alive && owner.Spouse->Age >= 18) << who;
            EXPECT_EQ(owner.Spouse->HumanType, HUMAN_TYPE::OWNER) << who;
        }

        std::vector<SimPerson*> partners = owner.ExSpouseArray;
        if (owner.Spouse) partners.push_back(owner.Spouse);
        size_t weddings = 0;
        for (const SimDestinyEvent& event : life.DestinyEventArray) {
            if (event.Type != DESTINY_YEAR_TYPE::WEDDING || event.Age > owner.Age) continue;
            ASSERT_LT(weddings, partners.size()) << who;
            EXPECT_GE(event.Age, 18) << who;
            EXPECT_GE(partners[weddings++]->Age - (owner.Age - event.Age), 18) << who;
        }

        parents += !owner.ChildArray.empty();
        size_t births = 0;
        for (const SimDestinyEvent& event : life.DestinyEventArray) {
            if (event.Type != DESTINY_YEAR_TYPE::BABY) continue;
            EXPECT_GE(event.Age, 19) << who;
            if (event.Age > owner.Age) continue;
            ASSERT_LT(births, owner.ChildArray.size()) << who;
            const SimPerson& child = *owner.ChildArray[births++];
            const int years = child.Age + (child.Alive ? 0 : child.YearsSinceDeath);
            EXPECT_GE(years, owner.Age - event.Age) << who;
            EXPECT_TRUE(child.WasAdopted || years == owner.Age - event.Age) << who;
        }
        EXPECT_EQ(births, owner.ChildArray.size()) << who;
        houses += !owner.Assets->HouseArray.empty();
    }
    // It is a world with families, work and houses.
    EXPECT_GT(married, 60);
    EXPECT_GT(parents, 60);
    EXPECT_GT(employed, 120);
    EXPECT_GT(houses, 20);
}

TEST_F(PlannedLifeTest, ACureSavesFromTheDeathThatWasPlannedAlsoAfterALoad) {
    SimPerson& owner = MakeOwner();
    owner.Age = 40;
    const DataDiseaseType* deadly = nullptr;
    for (const DataDiseaseType& type : DataHub::DiseaseTypeSet) {
        if (type.CanBeFatal && type.HealthImpactScore >= 5) deadly = &type;
    }
    ASSERT_TRUE(deadly);
    SimDisease* disease = pool.Make<SimDisease>();
    disease->DiseaseTypeName = deadly->Name;
    owner.Script->DiseaseArray = {disease};
    owner.Script->Death.AgeAtDeath = 42;
    owner.Script->Death.UpdateWithFatalDisease(*disease);

    Pool other;
    SimPerson* loaded = other.Make<SimPerson>();
    SavedStream::ReadGraph(SavedStream::WriteGraph(owner), *loaded, other);
    loaded->Script->CureDisease(*loaded->Script->DiseaseArray.at(0));
    EXPECT_NE(loaded->Script->Death.DeathType, DEATH_TYPE::DISEASE);
    EXPECT_EQ(loaded->Script->LastCuredDisease->DiseaseTypeName, deadly->Name);
    EXPECT_TRUE(loaded->Script->DiseaseArray.empty());
}

TEST_F(PlannedLifeTest, WorkIsFoundInTheNewCountry) {
    SimPerson& owner = MakeOwner();
    while (owner.Script->OccupationType != OCCUPATION_TYPE::EMPLOYEE || owner.Age > 50) {
        owner.Age++;
        owner.Script->UpdateStatesForAge(owner.Age);
        if (owner.Age > 50) return;
    }
    SimPlace* abroad = life->AllPlacesArray.back();
    owner.PlaceOfResidence = abroad;
    owner.Script->EmigrateWithHero();
    EXPECT_EQ(owner.Script->OccupationType, OCCUPATION_TYPE::NONE);
    EXPECT_EQ(owner.Script->Job, nullptr);
    owner.Age++;
    owner.Script->UpdateStatesForAge(owner.Age);
    ASSERT_TRUE(owner.Script->Job);
    EXPECT_GT(std::ranges::count(abroad->CompanyArray, owner.Script->Company), 0);
    EXPECT_EQ(owner.Script->Job->CountryCode, abroad->CountryCode);
}

}  // namespace Tavrine
