/*
 * Plans how and when an animal dies, and rewrites that plan when something else kills it. A setup
 * method stores the breed type and life expectancy and settles on a natural death or a fluke with
 * an age; moving house draws again from the stored expectancy. The update methods then overwrite
 * cause and sentence but leave the age alone. Natural deaths and flukes get their words only at
 * the moment of death, from a table row chosen by the stored type. Details of an earlier cause are
 * not cleared, so DeathType has to be read first to know which of them counts.
 */
#include "world/animals/SimSuperPetDeath.h"

#include "content/DogsAndCats.h"
#include "content/Fate.h"
#include "content/Health.h"
#include "content/SmallPets.h"
#include "content/Things.h"
#include "core/EnumTables.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

namespace {

using GameReference::GetRandomNumber;

using enum SUPER_PET_DEATH_TYPE;

// Read by UpdateDeathType. Rows without a sentence get their words from a method of their own,
// from the war texts or, for NATURAL and FLUKE, at the moment of death.
constexpr struct {
    SUPER_PET_DEATH_TYPE Id;
    const char* Sentence = nullptr;  // null: it comes from elsewhere
} CAUSES[] = {
    {NATURAL},
    {DISEASE},
    {FLUKE},
    {OVERDOSE},
    {ANIMAL},
    {WITCH_DOCTOR_REMEDY},
    {SUICIDE, "<pronoun> surrendered."},
    {PET},
    {SUPER_PET},
    {HEART_ATTACK, "<pronoun> died after suffering a massive heart attack."},
    {STROKE, "<pronoun> died after suffering a deadly stroke."},
    {WAR_ZONE},
    {LIGHTNING, "<pronoun> died after being struck by lightning."},
    {CHOKE},
    {SURGERY, "<pronoun> died from complications associated with surgery."},
    {EUTHANIZE, "<pronoun> died after being euthanized."},
    {AFTER_BIRTH, "<pronoun> died of weakness."},
    {WITCH_DOCTOR_FEE, "<pronoun> died while paying the witch doctor."},
    {SEWER, "<pronoun> died after swimming into a sewer pipe."},
    {CAR, "<pronoun> died after being hit by a car."},
    {DROWN, "<pronoun> died after drowning in a river."},
    {SNAKE, "<pronoun> died from a deadly snakebite."},
    {CROCODILE, "<pronoun> died after being eaten by a crocodile."},
    {EATEN},
    {ESCAPE, "<pronoun> died after escaping from home."},
    {ASSAULT, "<pronoun> died after an assault."},
    {ASSAULT_WITH_WEAPON},
    {LEFT_IN_CAR_HOT, "<pronoun> died after being left in the car on a very hot day."},
    {LEFT_IN_CAR_COLD, "<pronoun> died after being left in the car on a very cold day."},
    {GANGED_UP_ON, "<pronoun> died being ganged up on and brutally murdered."},
};

// An animal in this kind of place dies early one time in so many.
int FlukeOddsIn(HABITAT habitat) {
    // The higher the number, the rarer the fluke. HOUSEHOLD and UNKNOWN share the default.
    switch (habitat) {
        case HABITAT::STREET:
            return 3;
        case HABITAT::SHELTER:
        case HABITAT::PET_STORE:
            return 15;
        default:
            return 8;
    }
}

}  // namespace

// The quoted names are the keys under which the visitor knows the values. Renaming one would cut
// it off from lives already saved.
void SimSuperPetDeath::Fields(FieldVisitor& visit) {
    visit("SuperPetType", SuperPetType);
    visit("LifeExpectancy", LifeExpectancy);
    visit("DeathType", DeathType);
    visit("AgeAtDeath", AgeAtDeath);
    visit("DescriptiveSentence", DescriptiveSentence);
    visit("DrugName", DrugName);
    visit("FatalDisease", FatalDisease);
    visit("KillerAnimalName", KillerAnimalName);
    visit("WitchRemedyName", WitchRemedyName);
    visit("KillerPet", KillerPet);
    visit("KillerSuperPet", KillerSuperPet);
}

// ---- The plan

void SimSuperPetDeath::SetupOrganicNaturalDeathForHeroOfSuperPetTypeInHabitatWithLifeExpectancy(
    SUPER_PET_TYPE superPetType, int lifeExpectancy) {
    // No draw is made here: the hero starts with a natural death exactly at its life expectancy.
    SuperPetType = superPetType;
    LifeExpectancy = lifeExpectancy;
    DeathType = SUPER_PET_DEATH_TYPE::NATURAL;
    AgeAtDeath = lifeExpectancy;
}

void SimSuperPetDeath::SetupOrganicDeathForSuperPetTypeInHabitatWithMinAgeAndLifeExpectancy(SUPER_PET_TYPE superPetType,
                                                                                            HABITAT habitat, int minAge,
                                                                                            int lifeExpectancy) {
    SuperPetType = superPetType;
    LifeExpectancy = lifeExpectancy;
    // Comes last because it reads the LifeExpectancy stored just above.
    ReevaluateOrganicDeathForHabitatWithMinAge(habitat, minAge);
}

void SimSuperPetDeath::ReevaluateOrganicDeathForHabitatWithMinAge(HABITAT habitat, int minAge) {
    // Only a draw of 0 means a fluke. Sentence and killer details stay untouched here; the
    // sentence is written anew at death, since both outcomes are types that
    // SetDescriptiveSentenceForHabitatAndIsForHero handles.
    if (GetRandomNumber(0, FlukeOddsIn(habitat)) != 0) {
        DeathType = SUPER_PET_DEATH_TYPE::NATURAL;
        AgeAtDeath = LifeExpectancy;
        // An animal that has already outlived its expectancy would otherwise get an age of death
        // in the past. With minAge 60, expectancy 50 and a draw of 4 it dies at 65.
        if (minAge >= LifeExpectancy) AgeAtDeath = minAge + GetRandomNumber(0, 10) + 1;
    } else {
        DeathType = SUPER_PET_DEATH_TYPE::FLUKE;
        // The added 1 keeps the death after minAge even if both draws are 0. With minAge 10,
        // expectancy 50 and draws of 2 and 15 the age is 10 + 2 + 1 + 15 = 28.
        AgeAtDeath = minAge + GetRandomNumber(0, 5) + 1;
        // Skipped for an animal past its expectancy, where the range would be empty or negative.
        if (minAge < LifeExpectancy) AgeAtDeath += GetRandomNumber(0, LifeExpectancy - minAge);
    }
}

void SimSuperPetDeath::SetDescriptiveSentenceForHabitatAndIsForHero(HABITAT habitat, bool isHero,
                                                                    const SimSuperPet& dead) {
    // Every other cause keeps the sentence it already has.
    if (DeathType != NATURAL && DeathType != FLUKE) return;
    // Stands if the table has no row for this type, habitat and kind of animal.
    DescriptiveSentence = "<pronoun> died.";
    if (const DataSuperPetDeathType* row = DataHub::GetRandomSuperPetDeathTypeForSuperPetTypeAndIsHeroInHabitat(
            DeathType, SuperPetType, Arg::IsHero{isHero}, Arg::IsPlain{dead.DiesPlainly()}, habitat)) {
        BracketParser parser;
        parser.DoNotCapitalize = true;
        // The gender has to be set before parsing, as the row's text may depend on it.
        parser.Gender = dead.Gender;
        DescriptiveSentence = parser.GetParsedBodyString(row->DescriptiveSentence);
    }
}

// ---- Another cause

void SimSuperPetDeath::UpdateDeathType(SUPER_PET_DEATH_TYPE type) {
    DeathType = type;
    // War is handled before the table because its words come from DataHub. A type whose row has no
    // sentence changes only the cause and keeps the old words, as with UpdateDeathType(NATURAL).
    if (type == SUPER_PET_DEATH_TYPE::WAR_ZONE)
        DescriptiveSentence = DataHub::GetDescriptiveDeathInWar();
    else if (const char* sentence = RowIn<CAUSES>(type).Sentence)
        DescriptiveSentence = sentence;
}

void SimSuperPetDeath::UpdateWithOverdoseDrug(const DataDrug& drug) {
    DeathType = SUPER_PET_DEATH_TYPE::OVERDOSE;
    DrugName = drug.Name;
    // The article is chosen for the drug's name, not for "overdose": "aspirin" gives "died from an
    // aspirin overdose."
    DescriptiveSentence =
        "<pronoun> died from " + GameReference::AddIndefiniteArticleToString(drug.Name) + " overdose.";
}

void SimSuperPetDeath::UpdateWithFatalDisease(SimSuperPetDisease& disease) {
    DeathType = SUPER_PET_DEATH_TYPE::DISEASE;
    // Keeps the address, not a copy, so the disease must live as long as this record points to it.
    // The sentence, in contrast, is fixed now and does not follow later changes to the disease.
    FatalDisease = &disease;
    DescriptiveSentence = "<pronoun> died from complications associated with " + disease.Description() + ".";
}

void SimSuperPetDeath::UpdateWithKillerAnimal(const DataAnimal& animal) {
    DeathType = SUPER_PET_DEATH_TYPE::ANIMAL;
    // Keeps only the name; KillerAnimal finds the table row again from it.
    KillerAnimalName = animal.Animal;
    // AttackString has to be a participle, such as "bitten", to fit between "being" and "by".
    DescriptiveSentence = "<pronoun> died after being " + animal.AttackString + " by " +
                          GameReference::AddIndefiniteArticleToString(animal.Animal) + ".";
}

void SimSuperPetDeath::UpdateWithFatalWitchDoctorRemedy(const DataWitchDoctorRemedy& remedy) {
    DeathType = SUPER_PET_DEATH_TYPE::WITCH_DOCTOR_REMEDY;
    WitchRemedyName = remedy.Name;
    DescriptiveSentence = "<pronoun> died after taking " + remedy.Name + ".";
}

void SimSuperPetDeath::UpdateWithKillerPet(SimPet& pet) {
    DeathType = SUPER_PET_DEATH_TYPE::PET;
    // A pointer, not a copy, while the sentence takes the name that the pet has now. A pet renamed
    // later keeps its old name here.
    KillerPet = &pet;
    DescriptiveSentence =
        "<pronoun> died after being " + pet.PetType()->MainAttackString() + " by " + pet.GetNameTheAnimalString() + ".";
}

void SimSuperPetDeath::UpdateWithKillerSuperPet(SimSuperPet& superPet) {
    DeathType = SUPER_PET_DEATH_TYPE::SUPER_PET;
    KillerSuperPet = &superPet;
    DescriptiveSentence = "<pronoun> died after being " + superPet.PetType()->MainAttackString() + " by " +
                          superPet.GetNameTheAnimalString() + ".";
}

void SimSuperPetDeath::UpdateWithDeadlyAssaultWithWeapon(const DataWeapon& weapon) {
    DeathType = SUPER_PET_DEATH_TYPE::ASSAULT_WITH_WEAPON;
    DescriptiveSentence = "<pronoun> died after being attacked with " + weapon.GetNameWithIndefiniteArticle() + ".";
}

// Uses the type SUPER_PET without setting KillerSuperPet, so that type alone does not promise a
// killer to point to.
void SimSuperPetDeath::UpdateAfterBeingKilledByHero() {
    DeathType = SUPER_PET_DEATH_TYPE::SUPER_PET;
    DescriptiveSentence = "<pronoun> died after a fight.";
}

// ---- Nothing in the game asks for this today

const DataDrug* SimSuperPetDeath::OverdoseDrug() const {
    // Looked up anew on each call; the record itself holds no pointer to table data.
    return DataHub::GetDrugForName(DrugName);
}
const DataAnimal* SimSuperPetDeath::KillerAnimal() const {
    return DataHub::GetAnimalForName(KillerAnimalName);
}
const DataWitchDoctorRemedy* SimSuperPetDeath::FatalWitchRemedy() const {
    return DataHub::GetWitchDoctorRemedyForName(WitchRemedyName);
}

void SimSuperPetDeath::UpdateAfterBeingEatenByHero() {
    DeathType = SUPER_PET_DEATH_TYPE::EATEN;
    DescriptiveSentence = "<pronoun> died after being eaten.";
}

void SimSuperPetDeath::UpdateWithEatenBySuperPet(SimSuperPet& superPet) {
    DeathType = SUPER_PET_DEATH_TYPE::EATEN;
    // KillerSuperPet goes with EATEN here, so it is not tied to the type SUPER_PET alone.
    KillerSuperPet = &superPet;
    DescriptiveSentence = "<pronoun> died after being eaten by " +
                          GameReference::AddIndefiniteArticleToString(superPet.PetString()) + ".";
}

void SimSuperPetDeath::UpdateWithChokeOnFood(const std::string& food) {
    DeathType = SUPER_PET_DEATH_TYPE::CHOKE;
    // The food is put in as it comes, so the caller supplies any article, as in "a bone". No field
    // keeps it apart from the sentence.
    DescriptiveSentence = "<pronoun> died after choking on " + food + ".";
}

}  // namespace Tavrine
