// How a person is called and described on cards, in lists and in the life log.
#include "content/DogsAndCats.h"
#include "content/Edition.h"
#include "content/People.h"
#include "content/Work.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "core/text/Pronouns.h"
#include "data/DataCountry.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimCompany.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

namespace {

// "your owner, Helen,", with commas around the name. A role without an article belongs to the name and needs none:
// "shelter employee Ms. Park".
struct Introduction {
    std::string Role, Name;
};

Introduction Introduce(const SimPerson& person, int pointOfView) {
    switch (person.HumanType) {
        case HUMAN_TYPE::OWNER:
            return {pointOfView == 1 ? "my owner" : "your owner", person.Name.FirstName};
        case HUMAN_TYPE::SHELTER_EMPLOYEE:
            return {"", "shelter employee " + person.HonorificString()};
        case HUMAN_TYPE::SHELTER_VOLUNTEER:
            return {"", "shelter volunteer " + person.HonorificString()};
        case HUMAN_TYPE::PET_STORE_EMPLOYEE:
            return {"", "pet store employee " + person.HonorificString()};
        case HUMAN_TYPE::VET:
            return {"the vet", person.HonorificString()};
        case HUMAN_TYPE::MAIL_CARRIER:
            return {"the " + GameReference::GetMailCarrierString(), person.HonorificString()};
        default:
            return {"", person.Name.FullName()};
    }
}

bool IsFamilyOfHero(const SimPerson& person) {
    const SimHabitat* habitat = Surroundings::HeroHabitat();
    return habitat && Surroundings::IsFamilyOf(*habitat, person, true);
}

}  // namespace

std::string SimPerson::RelationshipStatusStringForPointOfViewAndIsPossessive(int pointOfView, bool possessive) const {
    Introduction words = Introduce(*this, pointOfView);
    if (Age <= 2)
        words = {"", Name.FirstName + " the baby"};
    else if (HumanType == HUMAN_TYPE::OWNER && !IsFamilyOfHero(*this))
        words = {"", Name.FullName()};
    if (possessive) {
        const std::string whose = GameReference::AddPossessionToNameString(words.Name);
        return words.Role.empty() ? whose : words.Role + " " + whose;
    }
    return words.Role.empty() ? words.Name : words.Role + ", " + words.Name + ",";
}

std::string SimPerson::HonorificString() const {
    std::string title;
    if (HumanType == HUMAN_TYPE::VET)
        title = "Dr.";
    else if (HasIdentifiedAsNonBinary())
        title = "Mx.";
    else if (EffectiveGender() == GENDER::MALE)
        title = "Mr.";
    else
        title = Spouse ? "Mrs." : "Ms.";
    return title + " " + Letters::WithFirstUpper(Name.LastName);  // Anna de Boer is Dr. De Boer
}

std::string SimPerson::ShortName() const {
    return HumanType == HUMAN_TYPE::OWNER ? Name.FirstName : HonorificString();
}

std::string SimPerson::RelationshipString() const {
    switch (HumanType) {
        case HUMAN_TYPE::OWNER:
            return "owner";
        case HUMAN_TYPE::SHELTER_EMPLOYEE:
        case HUMAN_TYPE::PET_STORE_EMPLOYEE:
            return "employee";
        case HUMAN_TYPE::SHELTER_VOLUNTEER:
            return "volunteer";
        case HUMAN_TYPE::VET:
            return "veterinarian";
        default:
            return "";
    }
}

std::string SimPerson::GenderString() const {
    if (Age < 4) return EffectiveGender() == GENDER::MALE ? "male" : "female";
    if (HasIdentifiedAsDifferentGender())
        return DataHub::GetStringForGenderIdentityAndGender(LgbtqGenderIdentity, Gender);
    const std::string word = Gender == GENDER::MALE ? "male" : "female";
    return Gender == GenderAtBirth ? word : "transsexual " + word;
}

std::string SimPerson::HumanString() const {
    if (Age < 2) return EffectiveGender() == GENDER::MALE ? "baby boy" : "baby girl";
    std::string text = GenderString();
    if (const size_t female = text.find("female"); female != std::string::npos)
        return text.replace(female, 6, Age < 18 ? "girl" : "woman");
    if (const size_t male = text.find("male"); male != std::string::npos)
        return text.replace(male, 4, Age < 18 ? "boy" : "man");
    return text;
}

std::string SimPerson::SpouseString() const {
    const GENDER gender = PronounGender();
    return gender == GENDER::BOTH ? "spouse" : gender == GENDER::MALE ? "husband" : "wife";
}

std::string SimPerson::SexualityString() const {
    return DataHub::GetStringForSexuality(Sexuality);
}

std::string SimPerson::EducationString() const {
    if (!Script || Script->HighestCompletedSchoolType == SCHOOL_TYPE::NONE) return "";
    const std::string school =
        DataHub::GetStringForSchoolTypeInCountry(Script->HighestCompletedSchoolType, *PlaceOfResidence->Country());
    if (Script->HighestCompletedSchoolType != SCHOOL_TYPE::UNDERGRADUATE) return school;
    return school + " (" + GameReference::CapitalizeString(DataHub::GetStringForMajor(Script->UndergraduateMajor)) +
           ")";
}

// ---- What a person does, in three lengths

namespace {

struct Occupation {
    std::string Long, Short, Descriptive;
};

Occupation OccupationOf(const SimPerson& person) {
    using namespace GameReference;
    if (!person.Script) return {};
    const SimThirdPersonScript& life = *person.Script;
    const DataCountry& country = *person.PlaceOfResidence->Country();
    if (person.Age < 3) return {"Infant", "Infant", "infant"};
    if (person.Age < country.SchoolTier1StartAge) return {"Preschooler", "Preschooler", "preschooler"};

    const Occupation unemployed = {"Unemployed", "Unemployed", "unemployed person"};
    const DataCareer* career = life.Career();
    const std::string work = !career ? "" : life.MayTellOfWork() ? career->Career : "Consultant";
    const std::string branch = DataHub::GetStringForMilitaryBranch(life.MilitaryBranch);
    const bool officer = life.MilitaryStatus == MILITARY_STATUS::OFFICER;

    switch (life.OccupationType) {
        case OCCUPATION_TYPE::STUDENT: {
            const std::string text = DataHub::GetStringForSchoolTypeInCountry(life.SchoolType, country) + " Student";
            return {text, text, "student"};
        }
        case OCCUPATION_TYPE::EMPLOYEE:
            if (!life.Job || !career) return unemployed;
            if (!life.MayTellOfWork()) return {work, work, "consultant"};
            return {life.Job->JobTitle() + (life.Job->Company ? " at " + life.Job->Company->CompanyName : ""),
                    CapitalizeString(work), ConvertToLowercaseExceptAcronym(work)};
        case OCCUPATION_TYPE::MILITARY:
            return {DataHub::GetMilitaryRankStringForRankAndStatusAndBranchAndUseShorthand(
                        life.MilitaryRank, life.MilitaryStatus, life.MilitaryBranch, false) +
                        " in the " + branch,
                    branch + (officer ? " Officer" : " Enlistee"), branch + (officer ? " officer" : " enlistee")};
        case OCCUPATION_TYPE::PRISONER:
            if (person.Age < 18) return {"Juvenile Delinquent", "Juvenile Delinquent", "juvenile delinquent"};
            return {"Prisoner", "Prisoner", "prisoner"};
        case OCCUPATION_TYPE::SPECIAL:
            return {CapitalizeAllMajorWordsInString(life.SpecialJobTitle), unemployed.Short, unemployed.Descriptive};
        case OCCUPATION_TYPE::RETIREE: {
            if (career) {
                const std::string text = "Retired " + work;
                return {text, text, "retired " + ConvertToLowercaseExceptAcronym(work)};
            }
            if (life.MilitaryBranch == MILITARY_BRANCH::NONE) return {"Retired", "Retired", "retired person"};
            const std::string text = "Retired " + branch + (officer ? " Officer" : "");
            return {text, text, "retired " + branch + (officer ? " officer" : " enlistee")};
        }
        case OCCUPATION_TYPE::NONE:
            break;
    }
    return unemployed;
}

}  // namespace

std::string SimPerson::OccupationString() const {
    return OccupationOf(*this).Long;
}
std::string SimPerson::DescriptiveOccupationString() const {
    return OccupationOf(*this).Descriptive;
}

// ---- Smell and pronouns

const DataSmell* SimPerson::DrawSmell() const {
    const SUPER_PET_TYPE nose = GameManager::Hero()->PetType()->SuperPetType;
    return DataHub::GetRandomSmellDetectedBySuperPetForHumanOfAgeAndGender(nose, Arg::Age{Age}, Gender);
}

std::string SimPerson::PronounStringForType(PRONOUN_TYPE type) const {
    return GameReference::PronounString(type, PronounGender());
}

std::string SimPerson::ReplacePronounsInString(std::string text) const {
    return GameReference::ReplacePronouns(std::move(text), PronounGender());
}

// ---- Nothing in the game asks for this today

std::string SimPerson::ShortOccupationString() const {
    return OccupationOf(*this).Short;
}

namespace GameReference {

std::string StringForPersonArray(const std::vector<SimPerson*>& list) {
    std::vector<std::string> names;
    for (const SimPerson* person : list) names.push_back(person->Name.FirstName);
    return GroupedStringForStringArray(names);
}

}  // namespace GameReference

namespace DataHub {

std::string GetGenericTermForPersonInPlace(const SimPerson& person, const SimPlace& place) {
    if (person.LgbtqGenderIdentity != LGBTQ_GENDER_IDENTITY::CISGENDER) return "person";
    const std::string term = GetGenericTermForPersonOfGenderAndAge(person.Gender, person.Age);
    if (!person.PlaceOfBirth || person.PlaceOfBirth->Country()->Name == place.Country()->Name) return term;
    const DataCountry& origin = *person.PlaceOfBirth->Country();
    return GameReference::GetRandomNumber(0, 2) == 1 ? term + " from " + origin.FullName()
                                                     : origin.Adjectival + " " + term;
}

}  // namespace DataHub

}  // namespace Tavrine
