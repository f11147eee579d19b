/*
 * Keeps how a person dies, as a cause, a sentence and, for an illness, a pointer to the disease.
 * The public update methods build the sentence for their cause and pass it through Update, which
 * replaces the former cause as a whole. HappenAtAge comes last, since it records the age and may
 * write the sentence anew.
 */
#include "world/people/SimDeath.h"

#include "content/Health.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "data/SmallPets.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPet.h"
#include "world/people/SimDisease.h"

namespace Tavrine {

using GameReference::AddIndefiniteArticleToString;

void SimDeath::Fields(FieldVisitor& visit) {
    visit("DeathType", DeathType);
    visit("DescriptiveSentence", DescriptiveSentence);
    visit("AgeAtDeath", AgeAtDeath);
    visit("FatalDisease", FatalDisease);
}

// Clears the disease as well, so that a person once marked for a fatal illness and then killed
// otherwise doesn't keep pointing to it. AgeAtDeath stays as it was.
void SimDeath::Update(DEATH_TYPE type, std::string sentence) {
    DeathType = type;
    DescriptiveSentence = std::move(sentence);
    FatalDisease = nullptr;
}

// For causes that need no further detail. Any type without its own case gets the plain sentence,
// which HappenAtAge later replaces for NATURAL and FLUKE.
void SimDeath::UpdateDeathType(DEATH_TYPE type) {
    switch (type) {
        case DEATH_TYPE::WAR_ZONE:
            Update(type, DataHub::GetDescriptiveDeathInWar());
            break;
        case DEATH_TYPE::STROKE:
            Update(type, "<pronoun> died after suffering a deadly stroke.");
            break;
        case DEATH_TYPE::HEART_ATTACK:
            Update(type, "<pronoun> died after suffering a massive heart attack.");
            break;
        case DEATH_TYPE::KILLED:
            Update(type, "<pronoun> was murdered.");
            break;
        default:
            Update(type, "<pronoun> died.");
    }
}

void SimDeath::HappenAtAge(int age) {
    AgeAtDeath = age;
    // These two sentences depend on the age, which is certain only now. For other causes a rewrite
    // would lose details such as the drug or the animal.
    if (DeathType == DEATH_TYPE::NATURAL || DeathType == DEATH_TYPE::FLUKE)
        DescriptiveSentence = DataHub::GetDescriptiveDeathForDeathTypeAtAge(DeathType, Arg::Age{age});
}

void SimDeath::UpdateWithOverdoseDrug(const DataDrug& drug) {
    // The article belongs to the drug's name because that name comes right before "overdose".
    Update(DEATH_TYPE::OVERDOSE, "<pronoun> died from " + AddIndefiniteArticleToString(drug.Name) + " overdose.");
}

// Description brings its own article and body part, as in "complications associated with cancer of
// the foot", so none is added here.
void SimDeath::UpdateWithFatalDisease(SimDisease& disease) {
    Update(DEATH_TYPE::DISEASE, "<pronoun> died from complications associated with " + disease.Description() + ".");
    // Must follow Update, which sets the pointer to null. The death refers to the caller's disease
    // and makes no copy of it.
    FatalDisease = &disease;
}

void SimDeath::UpdateWithKillerSuperPet(const SimSuperPet& animal) {
    Update(DEATH_TYPE::SUPER_PET, "<pronoun> died after being " + animal.PetType()->MainAttackString() + " by " +
                                      AddIndefiniteArticleToString(animal.PetString()) + ".");
}

void SimDeath::UpdateWithChokeOnFood(const std::string& food) {
    Update(DEATH_TYPE::CHOKE, "<pronoun> died after choking on " + food + ".");
}

// ---- Nothing in the game asks for this today

void SimDeath::UpdateWithEatenBySuperPet(const SimSuperPet& animal) {
    // Unlike the attack sentence, this one needs only the animal's name, not the verb of its main
    // attack.
    Update(DEATH_TYPE::EATEN,
           "<pronoun> died after being eaten by " + AddIndefiniteArticleToString(animal.PetString()) + ".");
}

void SimDeath::UpdateWithKillerPet(const SimPet& pet) {
    Update(DEATH_TYPE::PET, "<pronoun> died after being " + pet.PetType()->MainAttackString() + " by " +
                                AddIndefiniteArticleToString(pet.PetString()) + ".");
}

}  // namespace Tavrine
