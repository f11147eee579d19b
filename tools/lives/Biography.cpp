#include "Biography.h"

#include <algorithm>
#include <cstdio>
#include <string>

#include "content/Money.h"
#include "content/Work.h"
#include "core/GameManager.h"
#include "core/Life.h"
#include "core/Random.h"
#include "core/SimSuperPetHero.h"
#include "data/DataCountry.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCompany.h"
#include "world/people/SimDisease.h"
#include "world/people/SimHouse.h"
#include "world/people/SimJob.h"
#include "world/people/SimLoan.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/SimThirdPersonScript.h"

using namespace Tavrine;

namespace {

void Line(const std::string& text) {
    std::printf("%s\n", text.c_str());
}

// "Ann Oak (41, nurse)"
std::string Short(const SimPerson& person) {
    return person.Name.FullName() + " (" + std::to_string(person.Age) + ", " +
           (person.Alive ? person.DescriptiveOccupationString() : "dead") + ")";
}

// The plan keeps no names, diagnoses or former titles: weddings and births follow the order of the person's own lists,
// and the rest is told in general.
class Past {
public:
    explicit Past(const SimPerson& person) : person(person), partners(person.ExSpouseArray) {
        if (person.Spouse) partners.push_back(person.Spouse);
    }

    std::string Tell(const SimDestinyEvent& event) {
        using enum DESTINY_YEAR_TYPE;
        const SimThirdPersonScript& life = *person.Script;
        switch (event.Type) {
            case SCHOOL_START_UNDERGRADUATE:
                return "studies " + DataHub::GetStringForMajor(life.UndergraduateMajor);
            case JOB_START:
                return "starts to work as " + life.CareerName;
            case WEDDING:
                return "marries, now " + Next(partners, wedding);
            case DIVORCE:
                return "divorces";
            case BABY:
                return "has a child, now " + Next(person.ChildArray, birth);
            case JOB_PROMOTION:
            case MILITARY_PROMOTION:
                return "is promoted";
            case DISEASE_CONTRACT:
                return "falls ill";
            case DISEASE_CURE:
                return "gets well";
            default:
                return life.TellEvent(event, person.Name.FirstName);
        }
    }

private:
    static std::string Next(const std::vector<SimPerson*>& list, size_t& number) {
        return number < list.size() ? Short(*list[number++]) : "somebody unknown";
    }

    const SimPerson& person;
    std::vector<SimPerson*> partners;
    size_t wedding = 0, birth = 0;
};

void PrintNow(const SimPerson& person) {
    const SimThirdPersonScript& life = *person.Script;
    const std::string& code = person.PlaceOfResidence->CountryCode;
    const auto money = [&](double amount) { return GameReference::CurrencyStringForAmountInCountryCode(amount, code); };
    std::string line = std::to_string(person.Age) + " years old, " + person.HumanString() + ", " +
                       person.OccupationString() + ", earns " + money(life.GetAnnualIncome()) + " and spends " +
                       money(person.AnnualCostOfLiving()) + " a year, has " + money(person.Assets->BankBalance);
    for (const SimHouse* house : person.Assets->HouseArray) {
        line += " and a " + house->Description();
        if (house->Mortgage) line += ", of which " + money(house->Mortgage->Balance) + " belong to the bank";
    }
    if (person.Spouse) line += "; married to " + Short(*person.Spouse);
    for (const SimPerson* child : person.ChildArray) line += "; child " + Short(*child);
    for (const SimDisease* disease : life.DiseaseArray) line += "; has " + disease->Description();
    Line(line);
    char attributes[200];
    std::snprintf(attributes, sizeof attributes,
                  "happiness %.0f, health %.0f, intelligence %.0f, looks %.0f, discipline %.0f, kindness %.0f, "
                  "craziness %.0f, money %.0f, stress %.0f",
                  person.Att_happiness, person.Att_health, person.Att_intelligence, person.Att_appearance,
                  person.Att_discipline, person.Att_kindness, person.Att_craziness, person.Att_money,
                  person.CurrentStress());
    Line(attributes);
}

}  // namespace

void PrintBiography(uint64_t seed) {
    GameReference::SeedRandom(seed);
    const auto life = std::make_shared<Life>();
    GameManager::Inst().Life = life;
    life->Create();
    life->SetupNewRandomHero();

    SimPlace& city = *life->Hero->PlaceOfResidence;
    const int kindness = GameReference::GetRandomNumber(0, 101);
    const int money = GameReference::GetRandomNumber(0, 101);
    SimPerson& person =
        *PersonAndPetGenerator::GenerateMainOwnerInPlaceWithKindnessAndMoney(life->Objects, city, kindness, money);

    Line(person.NameAtBirth.FullName() + ", born in " + person.PlaceOfBirth->Description() + ", lives in " +
         city.Description());
    std::vector<SimDestinyEvent> events = person.Script->DestinyEventArray;
    std::ranges::stable_sort(events, {}, &SimDestinyEvent::Age);
    Past past(person);
    for (const SimDestinyEvent& event : events) {
        if (event.Age > person.Age) break;
        if (const std::string text = past.Tell(event); !text.empty())
            Line("  " + std::to_string(event.Age) + ": " + text);
    }
    PrintNow(person);

    // From here on with the hero, whose log tells the rest.
    SimHabitatHousehold household;
    household.HabitatType = HABITAT::HOUSEHOLD;
    household.HumanArray = {&person};
    life->Habitat = &household;
    while (person.Alive) {
        const size_t told = life->LifeLog.LogArray.back().size();
        life->Hero->Age += 4;
        person.IncrementAge();
        for (SimPerson* relative : person.ChildArray) {
            if (relative->Alive) relative->IncrementAge();
        }
        if (person.Spouse) person.Spouse->IncrementAge();
        if (person.Age >= person.Script->Death.AgeAtDeath) person.Die();
        std::string year = life->LifeLog.LogArray.back().substr(told);
        std::ranges::replace(year, '\n', ' ');
        if (!year.empty()) Line("  " + std::to_string(person.Age) + ":" + year);
        if (person.Age % 10 == 0 && person.Alive) PrintNow(person);
    }
    Line("  " + std::to_string(person.Age) + ": " + person.Script->Death.DescriptiveSentence);
    PrintNow(person);
    GameManager::Inst().Life = nullptr;
}
