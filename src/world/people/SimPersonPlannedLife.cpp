// What the events of a planned life do to the person, and the words with which the life log tells them.
#include "content/DogsAndCats.h"
#include "content/Things.h"
#include "content/Work.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "core/text/English.h"
#include "data/DataCountry.h"
#include "data/Health.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

float SimPerson::ThirdPersonSuccessPropensityScore() const {
    return (2 * Att_intelligence + Att_discipline + Att_appearance) * 0.25f;
}

// ---- Who it loves and who it is

void SimPerson::ThirdPersonComesOutOfTheCloset() {
    if (Att_homo > 40)
        Sexuality = SEXUALITY::HOMO;
    else if (Att_homo > 15)
        Sexuality = SEXUALITY::BI;
}

void SimPerson::ThirdPersonIdentifiesGenderTrans() {
    LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::TRANSGENDER;
    Att_homo = 100 - Att_homo;
    if (Sexuality == SEXUALITY::HOMO)
        Sexuality = SEXUALITY::HETERO;
    else if (Sexuality != SEXUALITY::BI)
        Sexuality = SEXUALITY::HOMO;
    if (EmojiScript) EmojiScript->ChangeSex();
}

void SimPerson::ThirdPersonChangesNameAfterIdentifiesGenderTrans() {
    const DataCountry& country = *PlaceOfBirth->Country();
    const std::vector<std::string> taken = Surroundings::FirstNamesAround(*this);
    Name.FirstName =
        country.GetRandomFirstNameForGenderAndTryToStartWithSameLetterAsName(EffectiveGender(), Name.FirstName);
    if (std::ranges::count(taken, Name.FirstName) > 0)
        Name.FirstName = Surroundings::DrawFirstName(country, EffectiveGender(), taken);
}

void SimPerson::ThirdPersonIdentifiesGenderOther() {
    LgbtqGenderIdentity =
        GetRandomNumber(0, 2) != 0 ? LGBTQ_GENDER_IDENTITY::NONBINARY : LGBTQ_GENDER_IDENTITY::GENDERQUEER;
}

std::string SimPerson::ThirdPersonGenderIdentityString() const {
    if (LgbtqGenderIdentity == LGBTQ_GENDER_IDENTITY::TRANSGENDER) return "transgender";
    return DataHub::GetStringForGenderIdentityAndGender(LgbtqGenderIdentity, Gender);
}

// ---- What it wears

bool SimPerson::MayWearAccessoryHeadwear() const {
    return EffectiveGender() != GENDER::FEMALE || !PersonEmojiScript::CountryRequiresHijab(PlaceOfResidence->Country());
}

void SimPerson::ThirdPersonStartsWearingAccessoryHeadwear() {
    if (!MayWearAccessoryHeadwear()) return;
    const DataAccessoryHeadwear* row = DataHub::GetRandomAccessoryHeadwearForGenderAndAgeAndCrazinessAndCountryCode(
        Gender, Arg::Age{Age}, Arg::Craziness{Att_craziness}, PlaceOfBirth->Country()->Code);
    if (row) AccessoryHeadwearIndex = row->Index;
}

void SimPerson::ThirdPersonStartsWearingAccessorySunglasses() {
    const DataAccessorySunglasses* row = DataHub::GetRandomAccessorySunglassesForGenderAndAgeAndCraziness(
        Gender, Arg::Age{Age}, Arg::Craziness{Att_craziness});
    if (row) AccessorySunglassesIndex = row->Index;
}

void SimPerson::ThirdPersonStartsWearingAccessoryMask() {
    if (const DataAccessoryMask* row = DataHub::GetRandomAccessoryMask()) AccessoryMaskIndex = row->Index;
}

// ---- Money and health

void SimPerson::ThirdPersonEarnsIncome(float income) {
    if (!Assets) return;
    if (income > 0) income *= 1 - DataHub::GetTaxRateForUnadjustedIncomeInCountry(income, *PlaceOfResidence->Country());
    float expenses = 0;
    if (Age >= 18) expenses = AnnualCostOfLiving() + static_cast<float>(Assets->AnnualExpensesForAssets());
    Assets->IncrementAgeWithSalaryAndLivingExpenses(income, expenses);
}

void SimPerson::ThirdPersonContractDisease(const SimDisease& disease) {
    const DataDiseaseType* type = disease.DiseaseType();
    if (!type) return;
    if (type->HealthImpactScore > 0) ImpactHealth(-type->HealthImpactScore);
    if (type->HappinessImpactScore > 0) ImpactHappiness(-type->HappinessImpactScore);
    if (type->AppearanceImpactScore > 0) ImpactAppearance(-type->AppearanceImpactScore);
}

void SimPerson::ThirdPersonCureDisease(const SimDisease& disease) {
    const DataDiseaseType* type = disease.DiseaseType();
    if (!type) return;
    if (type->HealthImpactScore > 0) ImpactHealth(type->HealthImpactScore);
    ImpactHappiness(std::max(type->HappinessImpactScore, 3));
    if (type->AppearanceImpactScore > 0) ImpactAppearance(type->AppearanceImpactScore);
    if (type->IntelligenceImpactScore > 0) ImpactIntelligence(type->IntelligenceImpactScore);
}

// ---- Home and marriage

// `age` is the person's at the time, here and below: while its past is being lived, that may be long ago.
void SimPerson::ThirdPersonMarries(int age) {
    Spouse = PersonAndPetGenerator::GenerateSpouseForThirdPerson(*Home, *this, Age - age);
    if (HumanType == HUMAN_TYPE::OWNER) Spouse->HumanType = HUMAN_TYPE::OWNER;
}

void SimPerson::ThirdPersonChangesNameAfterMarriage() {
    if (Name.IsCustom) return;  // the player wouldn't know a friend again
    const DataCountry& country = *PlaceOfResidence->Country();
    if (!Spouse || !(Gender == GENDER::MALE ? country.NameChangingMale : country.NameChangingFemale)) return;
    const std::string& own = Name.LastName;
    const std::string& other = Spouse->Name.LastName;
    const bool hyphenated = own.find('-') != std::string::npos || other.find('-') != std::string::npos;
    const bool wantsBoth = GetRandomNumber(0, 3) == 0;
    Name.LastName = wantsBoth && country.NameChangingHyphenation && !hyphenated ? own + "-" + other : other;
}

void SimPerson::ThirdPersonDivorces() {
    if (!Spouse) return;
    ExSpouseArray.push_back(Spouse);
    Spouse = nullptr;
}

// ---- Children

namespace {

// A child with both looks and gifts of its parents. A parent who isn't known is made up and forgotten again.
SimPerson* BearChild(SimPerson& person) {
    Pool strangers;
    const SimPerson* partner = person.Spouse;
    if (!partner || !partner->Alive) {
        const GENDER gender = person.Gender == GENDER::MALE ? GENDER::FEMALE : GENDER::MALE;
        const int maxAge = 18 + GetRandomNumber(0, 30);
        const int kindness = GetRandomNumber(0, 101);
        const int money = GetRandomNumber(0, 101);
        partner = PersonAndPetGenerator::
            GenerateRandomPersonOfGenderInPlaceWithMinAgeAndMaxAgeAndKindnessAndMoneyAndCanBeCustomAndHumanTypeAndIsMainOwner(
                strangers, gender, *person.PlaceOfResidence, 18, maxAge, kindness, money, false, HUMAN_TYPE::UNKNOWN,
                false);
    }
    SimPerson* child = PersonAndPetGenerator::GenerateChildInPlaceWithParents(*person.Home, *person.PlaceOfResidence,
                                                                              person, *partner);
    child->BirthAgeUp = person.BirthAgeUp;
    return child;
}

}  // namespace

void SimPerson::ThirdPersonTriesForBaby(int age) {
    const bool sameSex = Spouse ? Spouse->Gender == Gender : Sexuality == SEXUALITY::HOMO;
    const int spouseAge = Spouse ? Spouse->Age - (Age - age) : age;
    const bool able = Gender != GENDER::MALE ? age < 45 : !Spouse || spouseAge < 45;
    SimPerson* child = nullptr;
    if (able && !sameSex) {
        child = BearChild(*this);
    } else {
        // Both parents were grown up when it was born.
        child = PersonAndPetGenerator::GenerateAdoptionChildInPlaceAndCanBeForeignBorn(*Home, *PlaceOfResidence, true,
                                                                                       std::min(age, spouseAge) - 18);
        child->WasAdopted = true;
    }

    child->Name.FirstName = Surroundings::DrawFirstName(*child->PlaceOfBirth->Country(), child->Gender,
                                                        Surroundings::FirstNamesAround(*this));
    child->Name.LastName = Spouse && Spouse->Gender == GENDER::MALE ? Spouse->Name.LastName : Name.LastName;
    child->Name.ReversesNames = PlaceOfResidence->Country()->ReversesNames;
    child->NameAtBirth = child->Name;

    if (HumanType == HUMAN_TYPE::OWNER) child->HumanType = HUMAN_TYPE::OWNER;
    HeroAgeAtLastChild = Surroundings::HeroAge();
    ChildArray.push_back(child);
    if (Spouse) Spouse->ChildArray.push_back(child);
}

std::string SimPerson::ThirdPersonBabyBirthString(const std::string& parent) const {
    if (ChildArray.empty()) return "";
    const SimPerson& child = *ChildArray.back();
    std::string parents, verb;
    if (Spouse && Spouse->Alive) {
        parents = "My owners, " + Name.FirstName + " and " + Spouse->Name.FirstName + ", ";
        verb = child.WasAdopted ? "have adopted" : "had";
    } else {
        parents = parent + " ";
        verb = child.WasAdopted ? "has adopted" : Gender == GENDER::FEMALE ? "gave birth to" : "fathered";
    }
    return parents + verb + " a " + (child.Age == 0 ? "baby " : "") + (child.Gender == GENDER::MALE ? "boy" : "girl") +
           " named " + child.Name.FullName() + ".";
}

std::string SimPerson::ThirdPersonSpouseIdentityStringWithDescription(bool includeDescription) const {
    const SimPerson* partner = Spouse ? Spouse : ExSpouseArray.empty() ? nullptr : ExSpouseArray.back();
    if (!partner) return "";
    const std::string name = partner->Name.FullName();
    if (!includeDescription) return name;
    const std::string who = std::to_string(partner->Age) + "-year-old " + partner->DescriptiveOccupationString();
    return name + ", " + GameReference::AddIndefiniteArticleToString(who);
}

}  // namespace Tavrine
