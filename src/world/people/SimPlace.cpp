/*
 * Fills a city with companies, habitats, a vet and a mail carrier, and keeps it going from year to
 * year. Setup makes only what is missing, so it can run again on a loaded city, and the lookups
 * lean on this by creating what they don't find. New objects come from Home, and the city holds
 * plain pointers to them. The yearly step passes the age-up on to habitats and clinic and replaces
 * a mail carrier who has died or retired. Emigration targets, the witch doctor's fee and the
 * doctors are drawn on request and kept until their next refresh.
 */
#include "world/people/SimPlace.h"

#include <set>

#include "content/Fate.h"
#include "content/Work.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/saving/Pool.h"
#include "data/Countries.h"
#include "data/DogsAndCats.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimHabitatPetStore.h"
#include "world/habitats/SimHabitatShelter.h"
#include "world/habitats/SimHabitatStreet.h"
#include "world/life/Life.h"
#include "world/people/DrawFitting.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

// Nothing below refers to this object; it exists for what its construction does.
static const SavedClass<SimPlace> saved;

// The strings are the keys of the saved values, and some have an underscore that the member lacks.
// A member can be renamed freely, but changing its key would cut it off from existing saves. The
// cached country pointer is left out on purpose, since Country finds it again from CountryCode.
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

const DataCountry* SimPlace::Country() const {
    static const DataCountry nowhere;
    // Comparing the codes catches a cached row gone stale after SetCountry or a load, so nobody
    // has to reset the pointer. An unknown code leaves it null, is looked up again on each call
    // and yields the shared empty row.
    if (!country || country->Code != CountryCode) country = DataHub::GetCountryForCountryCode(CountryCode);
    return country ? country : &nowhere;
}

void SimPlace::SetCountry(const DataCountry& row) {
    // The city keeps its old name until PickRandomCity is called, which has to come afterwards
    // because it draws from the new country.
    CountryCode = row.Code;
}

void SimPlace::PickRandomCity() {
    City = Country()->GetRandomCity();
}

std::string SimPlace::Description() const {
    return City == Country()->Name ? City : City + ", " + Country()->Name;  // Singapore
}

// ---- Setting the city up

void SimPlace::SetupCompaniesAndHabitats() {
    CreateCompanies();
    if (!VetClinic) {
        VetClinic = Home->Make<SimVeterinaryClinic>();
        VetClinic->Create(*this);
    }
    // Only a city without any habitat gets the set of four. A single type missing later is made by
    // GetAHabitatForType.
    if (HabitatArray.empty()) {
        for (const HABITAT type : {HABITAT::STREET, HABITAT::SHELTER, HABITAT::PET_STORE, HABITAT::HOUSEHOLD})
            CreateNewHabitatOfType(type);
    }
    if (!MailCarrierPerson) MailCarrierPerson = PersonAndPetGenerator::GenerateMailCarrierInPlace(*Home, *this);
}

// Companies of every type. A city of an older save gets only the types that are new.
void SimPlace::CreateCompanies() {
    // Types count as new when their number is above the highest one present. A city that stops at
    // 12 gets 13 and 14 from a table of 14, while a gap below 12 stays empty. New types therefore
    // belong at the end of the enum.
    int highestType = 0;
    for (const SimCompany* company : CompanyArray)
        highestType = std::max(highestType, static_cast<int>(company->CompanyType));

    std::set<std::string> names;
    for (int number = highestType + 1; number <= DataHub::GetNumberOfCompanyTypes(); number++) {
        const COMPANY_TYPE type = static_cast<COMPANY_TYPE>(number);
        for (int count = DataHub::PerPlaceNumberOfCompaniesOfType(type); count > 0; count--) {
            const std::string name = DrawFitting(
                "company names",
                [&] { return DataHub::GetRandomCompanyNameForCompanyTypeInCountryAndCity(type, *Country(), City); },
                [&](const std::string& drawn) { return !drawn.empty() && !names.contains(drawn); });
            names.insert(name);
            CompanyArray.push_back(Home->Make<SimCompany>());
            // The draw can come back without a name, and then the company is called after its
            // type.
            CompanyArray.back()->Create(type, name.empty() ? DataHub::GetStringForCompanyType(type) : name);
        }
    }
}

SimHabitat* SimPlace::CreateNewHabitatOfType(HABITAT type) {
    SimHabitat* habitat = nullptr;
    switch (type) {
        case HABITAT::HOUSEHOLD:
            habitat = Home->Make<SimHabitatHousehold>();
            break;
        case HABITAT::STREET:
            habitat = Home->Make<SimHabitatStreet>();
            break;
        case HABITAT::SHELTER:
            habitat = Home->Make<SimHabitatShelter>();
            break;
        case HABITAT::PET_STORE:
            habitat = Home->Make<SimHabitatPetStore>();
            break;
        // Returns before anything is added to the city. A new habitat type needs its own case
        // above, or the pointer would still be null when Create is called.
        case HABITAT::UNKNOWN:
            return nullptr;
    }
    habitat->Create(this);
    HabitatArray.push_back(habitat);
    return habitat;
}

// ---- Time

void SimPlace::IncrementAge() {
    // Creating a habitat appends to HabitatArray, which may move its storage while a loop is
    // running over it. With the copy, newcomers also wait until the next age-up before they age.
    const std::vector<SimHabitat*> habitats = HabitatArray;  // a year may bring new ones
    for (SimHabitat* habitat : habitats) {
        if (habitat->HabitatSetUp) habitat->IncrementAge();
    }
    if (VetClinic) VetClinic->IncrementAge();
    // A city that was never set up has no carrier and gets none here; only an existing one is
    // replaced. The test reads Script directly, so every carrier must have one.
    if (MailCarrierPerson &&
        (!MailCarrierPerson->Alive || MailCarrierPerson->Script->OccupationType == OCCUPATION_TYPE::RETIREE))
        MailCarrierPerson = PersonAndPetGenerator::GenerateMailCarrierInPlace(*Home, *this);
}

// ---- What there is

std::vector<SimHabitat*> SimPlace::GetAllHabitatsForType(HABITAT type) const {
    std::vector<SimHabitat*> found;
    std::ranges::copy_if(HabitatArray, std::back_inserter(found), [&](const SimHabitat* habitat) {
        return habitat->HabitatType == type && !habitat->HabitatRetired;
    });
    return found;
}

SimHabitat* SimPlace::GetAHabitatForType(HABITAT type) {
    const std::vector<SimHabitat*> found = GetAllHabitatsForType(type);
    // Retired habitats don't count, so a city with nothing but a retired shelter gets a new one.
    // With several to choose from, the pick is random.
    return found.empty() ? CreateNewHabitatOfType(type) : GameReference::PickRandom(found);
}

std::vector<SimCompany*> SimPlace::GetCompanyArrayForCompanyType(COMPANY_TYPE type) {
    const auto find = [&] {
        std::vector<SimCompany*> found;
        std::ranges::copy_if(CompanyArray, std::back_inserter(found),
                             [&](const SimCompany* company) { return company->CompanyType == type; });
        return found;
    };
    std::vector<SimCompany*> found = find();
    if (!found.empty()) return found;
    // Setup fills in more than companies: asking an untouched city for one shop also brings its
    // habitats, vet and mail carrier. The second search can still come back empty, so callers have
    // to expect that.
    SetupCompaniesAndHabitats();
    return find();
}

SimCompany* SimPlace::GetRandomCompanyForCompanyType(COMPANY_TYPE type) {
    return GameReference::PickRandom(GetCompanyArrayForCompanyType(type));
}

// ---- People of the city

SimPerson* SimPlace::GetCurrentAnimalCatcher() {
    // Made when first asked for and then kept, unlike the mail carrier, who comes with setup.
    if (!AnimalCatcherPerson) AnimalCatcherPerson = PersonAndPetGenerator::GenerateAnimalCatcherInPlace(*Home, *this);
    return AnimalCatcherPerson;
}

// ---- Elsewhere

void SimPlace::RefreshAvailableEmigrationPlaces() {
    // Places are compared by city and country code, not by pointer, because two objects may stand
    // for the same city. The city itself and countries at war with its own are left out.
    const auto isNew = [&](const SimPlace* place) {
        const auto same = [&](const SimPlace* other) {
            return other->City == place->City && other->CountryCode == place->CountryCode;
        };
        return !same(this) && std::ranges::none_of(AvailableEmigrationPlaceArray, same) &&
               !DataHub::AreAtWar(*Country(), *place->Country());
    };
    // Has to be emptied first, because isNew checks against this list and would turn away
    // everything still on it from last time.
    AvailableEmigrationPlaceArray.clear();
    // Former homes come first and have no limit; the shuffled rest only fills up to eight. Three
    // former homes leave room for five others, ten leave none.
    for (SimPlace* place : GameManager::Past()->GetAllPlacesLived()) {
        if (isNew(place)) AvailableEmigrationPlaceArray.push_back(place);
    }
    for (SimPlace* place : GameReference::RandomizeOrderOfArray(GameManager::Inst().Life->AllPlacesArray)) {
        if (AvailableEmigrationPlaceArray.size() >= 8) break;
        if (isNew(place)) AvailableEmigrationPlaceArray.push_back(place);
    }
}

// ---- The witch doctor

const DataWitchDoctorFee* SimPlace::CachedWitchDoctorFee() const {
    // Only the name of the row is stored, so the fee is looked up afresh on each call and follows
    // changes to the table.
    return DataHub::GetWitchDoctorFeeForName(WitchDoctorFeeName);
}

void SimPlace::RefreshWitchDoctorFee() {
    const SimSuperPetHero& hero = *GameManager::Hero();
    // The fee stays the same within one age of the hero, however often this is called. If its row
    // can't be found, a new one is drawn even in the same year.
    if (CachedWitchDoctorFee() && AgeAtLastRefreshedWitchDoctorFee == hero.Age) return;
    const DataWitchDoctorFee* fee = DataHub::GetRandomWitchDoctorFeeForSuperPetAndGenderAndIsHeroFixed(
        hero.PetType()->SuperPetType, hero.Gender, Arg::IsFixed{hero.IsTeasedForBeingFixed()});
    WitchDoctorFeeName = fee ? fee->Name : "";
    AgeAtLastRefreshedWitchDoctorFee = hero.Age;
}

// ---- Nothing in the game asks for this today

void SimPlace::RefreshCompanyPersons() {
    const int now = Surroundings::HeroAge();
    // An age of 0 stands for never. Refreshed when the hero is 12, the doctors stay until 42.
    if (AgeAtLastCompanyPersonsRefresh != 0 && now - AgeAtLastCompanyPersonsRefresh < 30) return;
    AgeAtLastCompanyPersonsRefresh = now;

    SimDoctor good, other;
    good.Create(*Country(), true);
    other.Create(*Country(), false);
    // The two must not share a last name, or they would be hard to tell apart. Only the second is
    // renamed, with a name that fits the gender already drawn.
    if (other.Name.LastName == good.Name.LastName) {
        other.Name = DrawFitting(
            "last names",
            [&] {
                return Country()->GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(other.Gender,
                                                                                                     false, true);
            },
            [&](const SimPersonName& name) { return name.LastName != good.Name.LastName; });
    }
    // Shuffled so that the position in the array doesn't give away which of the two is the good
    // one. The array holds copies, so the local doctors may go out of scope.
    CurrentDoctorArray = GameReference::RandomizeOrderOfArray(std::vector{good, other});
}

}  // namespace Tavrine
