#pragma once

#include <string>
#include <vector>

#include "core/Types.h"
#include "core/saving/Saved.h"
#include "world/people/SimDoctor.h"
#include "world/people/SimStreetName.h"

namespace Tavrine {

struct DataCountry;
struct DataWitchDoctorFee;
class Pool;
class SimCompany;
class SimHabitat;
class SimHouse;
class SimPerson;
class SimVeterinaryClinic;
enum class COMPANY_TYPE;

// A city. A life knows one in each country; only those where the hero has lived are set up with companies,
// streets, habitats, a vet and a mail carrier.
class SimPlace : public Saved {
public:
    const char* SavedType() const override { return "SimPlace"; }
    void Fields(FieldVisitor& visit) override;

    std::string City;
    std::string CountryCode;
    std::vector<SimCompany*> CompanyArray;
    std::vector<SimHabitat*> HabitatArray;
    SimVeterinaryClinic* VetClinic = nullptr;  // null until the city is set up, as the mail carrier
    SimPerson* MailCarrierPerson = nullptr;
    SimPerson* AnimalCatcherPerson = nullptr;  // ask GetCurrentAnimalCatcher
    std::vector<SimDoctor> CurrentDoctorArray;
    int AgeAtLastCompanyPersonsRefresh = 0;                // the hero's, in age-ups; 0: never, as below
    std::vector<SimPlace*> AvailableEmigrationPlaceArray;  // as of the last refresh
    std::vector<SimStreetName> StreetNameArray;
    int AgeAtLastDiagnosedByWitchDoctor = 0;
    int AgeAtLastRefreshedWitchDoctorFee = 0;
    std::string WitchDoctorFeeName;  // row of the table of fees

    // The row of the country. Never null: a country that the table doesn't know has no name and no people.
    const DataCountry* Country() const;
    void SetCountry(const DataCountry& country);
    void PickRandomCity();
    std::string Description() const;  // "Lima, Peru"

    // Gives the city all that it lacks. Asking again changes nothing.
    void SetupCompaniesAndHabitats();

    void IncrementAge();  // every age-up

    std::vector<SimHabitat*> GetAllHabitatsForType(HABITAT type) const;  // without the retired ones
    SimHabitat* GetAHabitatForType(HABITAT type);                        // a new one when there is none
    SimHabitat* CreateNewHabitatOfType(HABITAT type);                    // empty; the habitat fills itself later

    std::vector<SimCompany*> GetCompanyArrayForCompanyType(COMPANY_TYPE type);  // sets the city up if need be
    SimCompany* GetRandomCompanyForCompanyType(COMPANY_TYPE type);              // null when there is none

    void RefreshAvailableEmigrationPlaces();  // where the hero has lived, and others up to eight
    SimPerson* GetCurrentAnimalCatcher();

    const DataWitchDoctorFee* CachedWitchDoctorFee() const;
    void RefreshWitchDoctorFee();  // drawn once in each age-up

    // A house with an address, as dear as possible below the value; the cheapest on offer when nothing is.
    SimHouse* GenerateHouseOfApproximateValue(Pool& pool, float value);
    std::string GetStreetAddressForHouse(const SimHouse& house);
    void CreateStreetAddressesIfApplicable();

    // ---- Nothing in the game asks for this today

    void RefreshCompanyPersons();  // new doctors, at most every 30 age-ups

private:
    void CreateCompanies();

    mutable const DataCountry* country = nullptr;  // found once by CountryCode; not saved
};

}  // namespace Tavrine
