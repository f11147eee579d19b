// Persons. What animals need is in PersonAndPetGeneratorAnimals.cpp.
#include "world/people/PersonAndPetGenerator.h"

#include <algorithm>

#include "content/Work.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "data/DataCountry.h"
#include "engine/Log.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/DrawFitting.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"
#include "world/people/Surroundings.h"

namespace Tavrine::PersonAndPetGenerator {

using GameReference::GetRandomNumber;

namespace {

// What the staff of a city wears on the head: rows of the table of headwear.
constexpr int VETS_CAP = 1001, SHELTER_CAP = 1002, MAIL_CARRIERS_CAP = 1003;

GENDER EitherGender() {
    return GetRandomNumber(0, 2) == 1 ? GENDER::FEMALE : GENDER::MALE;
}

SEXUALITY SexualityFor(float inclination) {
    if (inclination <= 15) return SEXUALITY::HETERO;
    return inclination <= 40 ? SEXUALITY::BI : SEXUALITY::HOMO;
}

// One in `oneIn` comes from another country.
SimPlace* BirthplaceOfSomebodyIn(SimPlace& place, int oneIn) {
    if (GetRandomNumber(0, oneIn) != 0) return &place;
    place.RefreshAvailableEmigrationPlaces();
    SimPlace* abroad = GameReference::PickRandom(place.AvailableEmigrationPlaceArray);
    return abroad ? abroad : &place;
}

// Cards call people by their last names: "Mr. Chen has just taken you to the vet, Dr. Chen." So nobody new in a city is
// called like its staff, or like a family there.
bool IsInUse(const SimPlace& city, const SimPersonName& name) {
    std::vector<const SimPerson*> known = {city.MailCarrierPerson, city.VetClinic ? city.VetClinic->Vet : nullptr};
    for (const SimHabitat* habitat : city.HabitatArray) {
        for (const SimPerson* person : habitat->HumanArray) known.insert(known.end(), {person, person->Spouse});
    }
    return std::ranges::any_of(known, [&](const SimPerson* one) {
        return one && one->Name.LastName == name.LastName &&
               (!name.IsCustom || one->Name.FirstName == name.FirstName);  // the player's friends may be a family
    });
}

// Somebody whom the hero doesn't know yet, with sexuality and places, and no name or face.
SimPerson* MakeStranger(Pool& pool, GENDER gender, SimPlace& place) {
    SimPerson* person = pool.Make<SimPerson>();
    person->Create();
    person->Gender = gender;
    person->GenderAtBirth = gender;
    person->Sexuality = SexualityFor(person->Att_homo);
    person->PlaceOfBirth = &place;
    person->PlaceOfResidence = &place;
    return person;
}

SimPersonName DrawName(const SimPerson& person, const DataCountry& origin, bool canBeCustom, bool block,
                       const std::vector<std::string>& taken = {}) {
    return DrawFitting(
        "names",
        [&] {
            return origin.GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(person.Gender, canBeCustom,
                                                                                             block);
        },
        [&](const SimPersonName& name) {
            return std::ranges::count(taken, name.FirstName) + std::ranges::count(taken, name.LastName) == 0 &&
                   !IsInUse(*person.PlaceOfResidence, name);
        });
}

void GiveNameAndFace(SimPerson& person, SimPersonName name, const DataCountry& origin, bool canLookCrazy) {
    person.Name = std::move(name);
    person.NameAtBirth = person.Name.GetDuplicatePersonName();
    person.SkinColor = origin.GetASkinColorForNameAndGender(person.Name, person.Gender);
    person.EmojiScript =
        person.Home->Make<PersonEmojiScript>(person.SkinColor, person.Gender, 0, 0, &origin, canLookCrazy);
}

void SetRelationshipByKindness(SimPerson& person) {
    int strength = 0;
    if (person.Att_kindness > 75)
        strength = 40 + GetRandomNumber(0, 20);
    else if (person.Att_kindness > 50)
        strength = 20 + GetRandomNumber(0, 10);
    else if (person.Att_kindness > 25)
        strength = 10 + GetRandomNumber(0, 10);
    else
        strength = GetRandomNumber(0, 5);
    person.HeroRelationshipStrength = static_cast<float>(strength);
}

SimThirdPersonScript& GivePlan(SimPerson& person) {
    person.Script = person.Home->Make<SimThirdPersonScript>();
    return *person.Script;
}

void GiveMoney(SimPerson& person) {
    person.Assets = person.Home->Make<SimThirdPersonAssets>();
    person.Assets->SetupForPerson(person);
}

// The children came into the world while their parent's past was lived at once. Now they grow as old as they
// must be.
void CatchUpScriptsForAllDependentsOfPerson(SimPerson& person) {
    size_t number = 0;
    for (const SimDestinyEvent& event : person.Script->DestinyEventArray) {
        if (event.Type != DESTINY_YEAR_TYPE::BABY) continue;
        if (number >= person.ChildArray.size()) return;
        SimPerson& child = *person.ChildArray[number++];
        for (int year = event.Age; year < person.Age; year++) {
            if (!child.Alive) {
                child.IncrementYearsSinceDeath();
                continue;
            }
            child.IncrementAge();
            if (child.Age >= child.Script->Death.AgeAtDeath) child.Die();
        }
    }
}

struct Post {
    HUMAN_TYPE HumanType;
    const DataCareer* Career;
    SimCompany* Company;
    int Cap;
    bool FullPlan;  // illness and changes of identity too
};

void Employ(SimPerson& person, SimPlace& place, const Post& post) {
    person.PlaceOfBirth = BirthplaceOfSomebodyIn(place, 12);
    const DataCountry& country = *place.Country();
    GiveNameAndFace(person, DrawName(person, country, true, false), country, false);
    person.HumanType = post.HumanType;
    person.AccessoryHeadwearIndex = post.Cap;
    SetRelationshipByKindness(person);
    GivePlan(person).SetupForEmployeeInCareerAtCompany(person, post.Career, post.Company, post.FullPlan);
    CatchUpScriptsForAllDependentsOfPerson(person);
}

}  // namespace

SimPerson*
GenerateRandomPersonOfGenderInPlaceWithMinAgeAndMaxAgeAndKindnessAndMoneyAndCanBeCustomAndHumanTypeAndIsMainOwner(
    Pool& pool, GENDER gender, SimPlace& place, int minAge, int maxAge, int kindness, int money, bool canBeCustom,
    HUMAN_TYPE humanType, bool isMainOwner) {
    SimPerson& person = *MakeStranger(pool, gender, place);
    person.HumanType = humanType;
    person.Att_kindness = static_cast<float>(kindness);
    person.Att_money = static_cast<float>(money);
    person.PlaceOfBirth = BirthplaceOfSomebodyIn(place, 12);
    const DataCountry& origin = *person.PlaceOfBirth->Country();
    GiveNameAndFace(person, DrawName(person, origin, canBeCustom, true), origin, true);
    person.Age = minAge < maxAge ? minAge + GetRandomNumber(0, maxAge - minAge) : minAge;

    GiveMoney(person);
    SimThirdPersonScript& plan = GivePlan(person);
    if (isMainOwner)
        plan.SetupForMainOwner(person);
    else
        plan.SetupForPersonAndIncludeMovingOutAndIncludeLoveLife(person, false, humanType == HUMAN_TYPE::OWNER);
    CatchUpScriptsForAllDependentsOfPerson(person);
    if (person.Spouse && !person.Spouse->Alive) person.ThirdPersonDivorces();
    return &person;
}

SimPerson* GenerateMainOwnerInPlaceWithKindnessAndMoney(Pool& pool, SimPlace& place, int kindness, int money) {
    const int maxAge = GetRandomNumber(0, 4) < 3 ? 70 : OLDEST_OWNER + 1;
    const GENDER gender = EitherGender();
    SimPerson* owner =
        GenerateRandomPersonOfGenderInPlaceWithMinAgeAndMaxAgeAndKindnessAndMoneyAndCanBeCustomAndHumanTypeAndIsMainOwner(
            pool, gender, place, 18, maxAge, kindness, money, true, HUMAN_TYPE::OWNER, true);
    const int fondness = kindness > 75 ? 60 : kindness > 50 ? 40 : kindness > 20 ? 20 : 0;
    owner->HeroRelationshipStrength = static_cast<float>(fondness + GetRandomNumber(0, 20));
    return owner;
}

SimPerson* GenerateEmployeeForHabitatInPlace(Pool& pool, HABITAT habitat, SimPlace& place) {
    const bool shelter = habitat == HABITAT::SHELTER;
    SimPerson* person = MakeStranger(pool, EitherGender(), place);
    const int ageSpan = GetRandomNumber(0, 3) < 2 ? 30 : 60;
    person->Age = 21 + GetRandomNumber(0, ageSpan);

    const COMPANY_TYPE employer = shelter ? COMPANY_TYPE::ANIMAL_SHELTER : COMPANY_TYPE::PET_STORE;
    const DataCareer* career =
        DataHub::GetRandomCareerForCompanyTypeAndCanBeHoliday(employer, Arg::CanBeHoliday{false});
    HUMAN_TYPE type = shelter ? HUMAN_TYPE::SHELTER_EMPLOYEE : HUMAN_TYPE::PET_STORE_EMPLOYEE;
    if (career && career->Career == "Animal Shelter Volunteer") type = HUMAN_TYPE::SHELTER_VOLUNTEER;
    Employ(*person, place,
           {type, career, place.GetCompanyArrayForCompanyType(employer).front(), shelter ? SHELTER_CAP : 0, true});
    return person;
}

SimPerson* GenerateVeterinarianAtCompanyAndPlace(Pool& pool, SimCompany* company, SimPlace& place) {
    SimPerson* vet = MakeStranger(pool, EitherGender(), place);
    vet->Age = 30 + GetRandomNumber(0, 40);
    Employ(*vet, place, {HUMAN_TYPE::VET, DataHub::GetCareerForName("Veterinarian"), company, VETS_CAP, false});
    return vet;
}

SimPerson* GenerateMailCarrierInPlace(Pool& pool, SimPlace& place) {
    SimPerson* carrier = MakeStranger(pool, GENDER::MALE, place);
    carrier->Age = 30 + GetRandomNumber(0, 40);
    Employ(*carrier, place,
           {HUMAN_TYPE::MAIL_CARRIER, DataHub::GetCareerForName("Mail Carrier"),
            place.GetRandomCompanyForCompanyType(COMPANY_TYPE::MUNICIPAL), MAIL_CARRIERS_CAP, false});
    return carrier;
}

SimPerson* GenerateAnimalCatcherInPlace(Pool& pool, SimPlace& place) {
    const int kindness = GetRandomNumber(0, 20);
    const int money = GetRandomNumber(0, 20);
    SimPerson* catcher =
        GenerateRandomPersonOfGenderInPlaceWithMinAgeAndMaxAgeAndKindnessAndMoneyAndCanBeCustomAndHumanTypeAndIsMainOwner(
            pool, GENDER::MALE, place, 60, 80, kindness, money, false, HUMAN_TYPE::UNKNOWN, false);
    catcher->Script->CancelDestinyEventOfType(DESTINY_YEAR_TYPE::ACCESSORY_HEADWEAR_ON);
    catcher->Script->CancelDestinyEventOfType(DESTINY_YEAR_TYPE::ACCESSORY_HEADWEAR_OFF);
    catcher->AccessoryHeadwearIndex = SHELTER_CAP;
    return catcher;
}

// ---- Families

GENDER GetGenderForLoverOfPerson(const SimPerson& person) {
    const GENDER own = person.EffectiveGender();
    const GENDER other = own == GENDER::MALE ? GENDER::FEMALE : GENDER::MALE;
    switch (person.Sexuality) {
        case SEXUALITY::HETERO:
            return other;
        case SEXUALITY::HOMO:
            return own;
        case SEXUALITY::UNDECIDED:
            if (!person.HasIdentifiedAsNonBinary()) return other;
            [[fallthrough]];
        case SEXUALITY::BI:
            return GetRandomNumber(0, 2) == 1 ? other : own;
    }
    return GENDER::MALE;
}

SimPerson* GenerateSpouseForThirdPerson(Pool& pool, const SimPerson& person, int yearsMarried) {
    SimPlace& home = *person.PlaceOfResidence;
    SimPerson& spouse = *MakeStranger(pool, GetGenderForLoverOfPerson(person), home);
    // People who are neither crazy nor kind themselves often marry somebody who is.
    if (person.Att_craziness < 50 && person.Att_kindness < 75 && GetRandomNumber(0, 3) < 2)
        spouse.Att_craziness = 75.0f + GetRandomNumber(0, 25);
    spouse.Sexuality = person.Sexuality == SEXUALITY::UNDECIDED ? SEXUALITY::HETERO : person.Sexuality;
    spouse.Att_homo = person.Att_homo;
    const DataCountry& country = *home.Country();
    std::vector<std::string> taken = Surroundings::FirstNamesAround(person);
    taken.push_back(person.Name.LastName);
    // The player's friends aren't spent on the families of vets and mail carriers, whom nobody ever meets.
    const bool isSeen = person.HumanType == HUMAN_TYPE::OWNER;
    GiveNameAndFace(spouse, DrawName(spouse, country, isSeen, true, taken), country, true);

    // At the wedding neither is younger than half the other's age plus seven.
    const int age = person.Age - yearsMarried;
    const int gap = age <= 30 ? 8 : GetRandomNumber(0, 3) < 2 ? 10 : 30;
    const int youngest = std::max({country.FamilyAge(), age - gap, (age + 1) / 2 + 7});
    const int oldest = std::min({OLDEST_OWNER - yearsMarried, age + gap - 1, 2 * (age - 7)});
    spouse.Age = yearsMarried + GetRandomNumber(youngest, oldest + 1);
    SetRelationshipByKindness(spouse);
    GiveMoney(spouse);
    GivePlan(spouse).SetupForPersonAndIncludeMovingOutAndIncludeLoveLife(spouse, false, false);
    spouse.Script->CancelDestinyEventOfType(DESTINY_YEAR_TYPE::COMES_OUT);  // the wedding has told it
    // One that it has chosen since birth.
    if (std::ranges::count(taken, spouse.Name.FirstName) > 0)
        spouse.Name.FirstName = Surroundings::DrawFirstName(country, spouse.EffectiveGender(), taken);
    return &spouse;
}

namespace {

// A newborn with the parents' face and gifts, and its life still unplanned.
SimPerson* MakeChild(Pool& pool, SimPlace& place, const SimPerson& parent1, const SimPerson& parent2) {
    SimPerson& child = *MakeStranger(pool, EitherGender(), place);
    child.Sexuality = SEXUALITY::UNDECIDED;
    child.EmojiScript = pool.Make<PersonEmojiScript>(&parent1, &parent2, child.Gender, true);
    child.SkinColor = child.EmojiScript->GetSkinColor();
    child.Att_happiness = static_cast<float>(GetRandomNumber(0, 101));
    child.Att_karma = 50;
    child.Att_health = 10.0f + GetRandomNumber(0, 91);
    for (float SimPerson::*gift : {&SimPerson::Att_intelligence, &SimPerson::Att_appearance, &SimPerson::Att_craziness,
                                   &SimPerson::Att_kindness})
        child.*gift = (parent1.*gift + parent2.*gift) / 2;
    return &child;
}

void PlanChildhood(SimPerson& child) {
    GiveMoney(child);
    GivePlan(child).SetupForPersonAndIncludeMovingOutAndIncludeLoveLife(child, true, false);
}

}  // namespace

SimPerson* GenerateChildInPlaceWithParents(Pool& pool, SimPlace& place, const SimPerson& parent1,
                                           const SimPerson& parent2) {
    SimPerson* child = MakeChild(pool, place, parent1, parent2);
    const bool fond = GetRandomNumber(0, 4) < 3;
    child->HeroRelationshipStrength = static_cast<float>(fond ? 40 + GetRandomNumber(0, 20) : GetRandomNumber(0, 70));
    PlanChildhood(*child);
    return child;
}

SimPerson* GenerateAdoptionChildInPlaceAndCanBeForeignBorn(Pool& pool, SimPlace& place, bool canBeForeignBorn,
                                                           int maxAge) {
    SimPlace& origin = canBeForeignBorn ? *BirthplaceOfSomebodyIn(place, 4) : place;
    Pool strangers;
    const SimPerson* parents[2];
    for (const GENDER gender : {GENDER::MALE, GENDER::FEMALE}) {
        SimPerson* parent = MakeStranger(strangers, gender, origin);
        GiveNameAndFace(
            *parent,
            origin.Country()->GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(gender, false, false),
            *origin.Country(), true);
        parents[static_cast<int>(gender)] = parent;
    }
    SimPerson* child = MakeChild(pool, origin, *parents[0], *parents[1]);
    child->PlaceOfResidence = &place;
    child->Age = 1 + GetRandomNumber(0, 7);
    if (GetRandomNumber(0, 3) == 0) child->Age = 1 + GetRandomNumber(0, 14);
    child->Age = std::clamp(child->Age, 1, std::max(maxAge, 1));
    SetRelationshipByKindness(*child);
    PlanChildhood(*child);
    return child;
}

// ---- Careers

// How many of 500 careers, drawn as common as they are, would fit the education.
static float FittingAmong500(SCHOOL_TYPE school, SCHOOL_MAJOR major, int age, GENDER gender) {
    const auto weigh = [](const std::vector<const DataCareer*>& careers) {
        int weight = 0;
        for (const DataCareer* career : careers) weight += career->CommonnessScore;
        return weight;
    };
    const int all = weigh(DataHub::GetRandomCareerAndIsForThirdPerson.All(Arg::IsThirdPerson{true}));
    return 500.0f * weigh(DataHub::GetCareerForEducation.All(school, major, Arg::Age{age}, gender)) / std::max(all, 1);
}

const DataCareer* GetRandomCareerForPersonAtAgeWithHighestCompletedSchoolTypeAndUndergraduateMajor(
    const SimPerson& person, int age, SCHOOL_TYPE school, SCHOOL_MAJOR major) {
    // Eleven careers come into question: for the young and beautiful up to two that ask for looks, then those that the
    // education leads to, ten in all at most. The rest lie below the education: the rarer its careers, the more.
    std::vector<const DataCareer*> forLooks;
    if (age <= 29 && person.Att_appearance > 80) {
        for (int draw = 0; draw < 2; draw++) {
            const DataCareer* career = DataHub::GetRandomCareerForAppearance(Arg::Appearance{person.Att_appearance});
            if (career && career->MinAge <= age && (career->Gender == GENDER::BOTH || career->Gender == person.Gender))
                forLooks.push_back(career);
        }
    }
    const float choice = GetRandomNumber(0, 1100) / 100.0f;
    if (choice < forLooks.size()) return forLooks[static_cast<size_t>(choice)];
    const DataCareer* career = nullptr;
    if (choice < std::min(10.0f, forLooks.size() + FittingAmong500(school, major, age, person.Gender)))
        career = DataHub::GetCareerForEducation(school, major, Arg::Age{age}, person.Gender);
    if (!career) career = DataHub::GetCareerBelowEducation(school, Arg::Age{age}, person.Gender);
    if (!career) career = DataHub::GetCareerForEducation(school, major, Arg::Age{age}, person.Gender);
    if (career) return career;
    Log::Warning("no career for " + std::to_string(age) + " years and school " +
                 std::to_string(static_cast<int>(school)));
    return DataHub::GetRandomCareerAndIsForThirdPerson(Arg::IsThirdPerson{true});
}

// ---- Nothing in the game asks for this today

float GetAttributeOfSimilarValueToOtherAttribute(float value) {
    return static_cast<float>(std::clamp(static_cast<int>(value) + GetRandomNumber(0, 20) - 10, 0, 100));
}

}  // namespace Tavrine::PersonAndPetGenerator
