#include "world/people/SimVeterinaryClinic.h"

#include "core/saving/FieldVisitor.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

static const SavedClass<SimVeterinaryClinic> saved;

void SimVeterinaryClinic::Fields(FieldVisitor& visit) {
    visit("Place", Place);
    visit("Company", Company);
    visit("Vet", Vet);
    visit("NearbyStreetHabitatName", NearbyStreetHabitatName);
    visit("Att_cost", Att_cost);
    visit("NumTimesHeroActedCrazy", NumTimesHeroActedCrazy);
    visit("AgeAtLastEuthanizeRecommendation", AgeAtLastEuthanizeRecommendation);
    visit("AgeAtLastEuthanizeForOldAgeRecommendation", AgeAtLastEuthanizeForOldAgeRecommendation);
    visit("AgeAtLastVetVisit", AgeAtLastVetVisit);
    visit("AgeAtLastKickedOut", AgeAtLastKickedOut);
}

}  // namespace Tavrine
