#include "world/people/SimPlace.h"

#include "core/saving/FieldVisitor.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPerson.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {

static const SavedClass<SimPlace> saved;

void SimPlace::Fields(FieldVisitor& visit) {
    visit("City", City);
    visit("CountryCode", CountryCode);
    visit("_CompanyArray", CompanyArray);
    visit("_HabitatArray", HabitatArray);
    visit("VetClinic", VetClinic);
    visit("MailCarrierPerson", MailCarrierPerson);
    visit("AnimalCatcherPerson", AnimalCatcherPerson);
    visit("_CurrentDoctorArray", CurrentDoctorArray);
    visit("AgeAtLastCompanyPersonsRefresh", AgeAtLastCompanyPersonsRefresh);
    visit("_AvailableEmigrationPlaceArray", AvailableEmigrationPlaceArray);
    visit("_StreetNameArray", StreetNameArray);
    visit("AgeAtLastDiagnosedByWitchDoctor", AgeAtLastDiagnosedByWitchDoctor);
    visit("AgeAtLastRefreshedWitchDoctorFee", AgeAtLastRefreshedWitchDoctorFee);
    visit("WitchDoctorFeeName", WitchDoctorFeeName);
}

}  // namespace Tavrine
