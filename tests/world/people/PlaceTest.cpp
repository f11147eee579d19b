#include <algorithm>
#include <set>

#include "SmallWorld.h"
#include "core/saving/SavedStream.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimCompany.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {

class PlaceTest : public SmallWorld {
protected:
    PlaceTest() { city->SetupCompaniesAndHabitats(); }
};

TEST_F(PlaceTest, StaffThatRetiresOrDiesIsReplaced) {
    SimPerson* carrier = city->MailCarrierPerson;
    SimPerson* vet = city->VetClinic->Vet;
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

TEST_F(PlaceTest, OffersEightOtherPlacesToGoTo) {
    city->RefreshAvailableEmigrationPlaces();
    const std::set<SimPlace*> places(city->AvailableEmigrationPlaceArray.begin(),
                                     city->AvailableEmigrationPlaceArray.end());
    EXPECT_EQ(places.size(), 8u);
    EXPECT_FALSE(places.contains(city));

    life->AllPlacesArray.resize(3);  // a small world
    city->RefreshAvailableEmigrationPlaces();
    EXPECT_LE(city->AvailableEmigrationPlaceArray.size(), 3u);
}

}  // namespace Tavrine
