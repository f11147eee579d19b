/*
 * Checks what a city is filled with, how it is saved, how it replaces its staff and how it copes
 * with little data. The fixture sets the city up before each test, drawing companies, habitats,
 * streets, a vet and a mail carrier. Tests then change this state and call the yearly update or a
 * generator to see what is kept and what is made anew. The last test empties shared tables and
 * must fill them again for the tests after it.
 */
#include <algorithm>
#include <set>

#include "SmallWorld.h"
#include "core/saving/SavedStream.h"
#include "data/DataHub.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCompany.h"
#include "world/people/SimGhost.h"
#include "world/people/SimHouse.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {

class PlaceTest : public SmallWorld {
protected:
    PlaceTest() { city->SetupCompaniesAndHabitats(); }
};

TEST_F(PlaceTest, ACityHasAllItNeedsAndKeepsIt) {
    EXPECT_EQ(city->CompanyArray.size(), 235u);
    // A set drops duplicates, so equal sizes mean that no two companies share a name.
    std::set<std::string> names;
    for (const SimCompany* company : city->CompanyArray) names.insert(company->CompanyName);
    EXPECT_EQ(names.size(), city->CompanyArray.size());

    std::vector<HABITAT> habitats;
    for (const SimHabitat* habitat : city->HabitatArray) habitats.push_back(habitat->HabitatType);
    // Vectors are compared in order, so the sequence of the habitats counts as well.
    EXPECT_EQ(habitats, (std::vector{HABITAT::STREET, HABITAT::SHELTER, HABITAT::PET_STORE, HABITAT::HOUSEHOLD}));

    std::set<std::string> streets;
    for (const SimStreetName& street : city->StreetNameArray) streets.insert(street.Name);
    EXPECT_EQ(city->StreetNameArray.size(), 100u);
    // Names are drawn by chance and a few may repeat.
    EXPECT_GT(streets.size(), 95u);

    EXPECT_EQ(city->VetClinic->Company->CompanyType, COMPANY_TYPE::VETERINARY_CLINIC);
    EXPECT_EQ(city->VetClinic->Vet->Script->Job->Company, city->VetClinic->Company);
    EXPECT_EQ(city->MailCarrierPerson->Gender, GENDER::MALE);

    const std::string before = SavedStream::WriteGraph(*city);
    // A second setup must leave the city as it is. Comparing the whole saved graph would also show
    // a change in a company or a person, not just in the counts.
    city->SetupCompaniesAndHabitats();
    EXPECT_EQ(SavedStream::WriteGraph(*city), before);

    // Loading into a pool of its own and writing again must give the same text, so nothing gets
    // lost on the way.
    Pool other;
    SimPlace* loaded = other.Make<SimPlace>();
    SavedStream::ReadGraph(before, *loaded, other);
    EXPECT_EQ(SavedStream::WriteGraph(*loaded), before);
}

TEST_F(PlaceTest, StraysAndFamiliesLiveOnDifferentStreets) {
    SimHouse& house = *city->GenerateHouseOfApproximateValue(pool, 100'000);
    // Once the household has this house, its street counts as taken by a family.
    static_cast<SimHabitatHousehold*>(city->GetAHabitatForType(HABITAT::HOUSEHOLD))->House = &house;
    // "12 Elm Street" gives "Elm Street". Without a space, npos + 1 wraps to 0 and the whole text
    // is returned.
    const auto streetOf = [](const std::string& address) { return address.substr(address.find(' ') + 1); };
    while (city->GetAllHabitatsForType(HABITAT::STREET).size() < city->StreetNameArray.size() - 1)
        EXPECT_NE(city->CreateNewHabitatOfType(HABITAT::STREET)->Name, streetOf(house.StreetAddress));
    EXPECT_EQ(streetOf(city->GetStreetAddressForHouse(house)), streetOf(house.StreetAddress)) << "no other is left";
    // With a single name left, family and strays have to share it, and both calls must still
    // return.
    city->StreetNameArray.resize(1);
    EXPECT_EQ(streetOf(city->GetStreetAddressForHouse(house)), city->CreateNewHabitatOfType(HABITAT::STREET)->Name);
}

TEST_F(PlaceTest, StaffThatRetiresOrDiesIsReplaced) {
    SimPerson* carrier = city->MailCarrierPerson;
    SimPerson* vet = city->VetClinic->Vet;
    // Serves as a mark: the count outlives a year with the same vet and goes back to zero with a
    // new one.
    city->VetClinic->NumTimesHeroActedCrazy = 3;
    city->IncrementAge();
    EXPECT_EQ(city->MailCarrierPerson, carrier);
    EXPECT_EQ(city->VetClinic->NumTimesHeroActedCrazy, 3);

    carrier->Script->OccupationType = OCCUPATION_TYPE::RETIREE;
    vet->Die();
    city->IncrementAge();
    EXPECT_NE(city->MailCarrierPerson, carrier);
    EXPECT_NE(city->VetClinic->Vet, vet);
    EXPECT_EQ(city->VetClinic->NumTimesHeroActedCrazy, 0);
}

TEST_F(PlaceTest, AVetWhoHasGivenUpOnOldAgeNeverTakesItBack) {
    SimVeterinaryClinic& clinic = *city->VetClinic;
    // Even at age 200, health 30 is enough to keep this vet from recommending it.
    clinic.Vet->Att_kindness = 50;
    hero->Age = 200;
    hero->Att_health = 30;
    EXPECT_FALSE(clinic.WillRecommendEuthanasia());

    hero->Att_health = 20;
    hero->Att_wiliness = -1;  // loses against every draw
    EXPECT_TRUE(clinic.WillRecommendEuthanasia());
    // Good health and a new vet don't undo the verdict, so it has to be kept by the clinic and not
    // by the vet.
    hero->Att_health = 100;
    clinic.Vet->Die();
    clinic.IncrementAge();
    EXPECT_TRUE(clinic.WillRecommendEuthanasiaForOldAge());
}

TEST_F(PlaceTest, NoTwoGhostsOfAHouseShareAName) {
    size_t most = 0;
    for (int i = 0; i < 40; i++) {
        SimHouse& house = *city->GenerateHouseOfApproximateValue(pool, 300000);
        house.Att_hauntedness = 100;
        house.PopulateGhostsIfApplicable();
        std::set<std::string> names;
        for (const SimGhost* ghost : house.GhostArray) names.insert(ghost->Name);
        EXPECT_EQ(names.size(), house.GhostArray.size());
        most = std::max(most, names.size());
    }
    // At least one house must be crowded, or the check for equal names would prove little.
    EXPECT_GE(most, 7u);
}

TEST_F(PlaceTest, OffersEightOtherPlacesToGoTo) {
    city->RefreshAvailableEmigrationPlaces();
    const std::set<SimPlace*> places(city->AvailableEmigrationPlaceArray.begin(),
                                     city->AvailableEmigrationPlaceArray.end());
    EXPECT_EQ(places.size(), 8u);
    EXPECT_FALSE(places.contains(city));

    // With fewer than eight places to offer, the refresh has to make do with what there is.
    life->AllPlacesArray.resize(3);  // a small world
    city->RefreshAvailableEmigrationPlaces();
    EXPECT_LE(city->AvailableEmigrationPlaceArray.size(), 3u);
}

TEST_F(PlaceTest, PoorTablesStopNobody) {
    // The order matters when the tables are restored: countries take up people's names as they are
    // read, so NameSet must come before CountrySet.
    const std::initializer_list<const AnyTable*> tables = {
        &DataHub::NameSet,       &DataHub::CountrySet, &DataHub::CareerSet,      &DataHub::CompanyNameStructureSet,
        &DataHub::CollegeSet,    &DataHub::DeathSet,   &DataHub::DiseaseTypeSet, &DataHub::HouseTypeSet,
        &DataHub::StreetNameSet, &DataHub::GhostSet};
    for (const AnyTable* table : tables) {
        if (table != &DataHub::CountrySet) table->ReadText("");
    }
    DataHub::CountrySet.ReadText(AnyTable::TextOf(DataHub::CountrySet));  // countries without people's names

    // The fixture has already filled its city from the full tables, so another place is set up
    // from the empty ones.
    SimPlace& village = *life->AllPlacesArray.back();
    village.SetupCompaniesAndHabitats();
    village.RefreshCompanyPersons();
    EXPECT_EQ(village.CompanyArray.size(), 235u);
    EXPECT_TRUE(village.VetClinic->Vet && village.MailCarrierPerson);
    for (int i = 0; i < 20; i++) {
        const SimPerson* owner =
            PersonAndPetGenerator::GenerateMainOwnerInPlaceWithKindnessAndMoney(pool, village, 50, 90);
        EXPECT_GE(owner->Age, 18);
    }

    // The tables are shared by the whole program, so later tests would otherwise run on empty
    // ones.
    for (const AnyTable* table : tables) table->ReadText(AnyTable::TextOf(*table));
}

}  // namespace Tavrine
