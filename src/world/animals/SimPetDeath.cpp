/*
 * Settles how a small pet died and words it twice, once for the scenario and once for the
 * narrative. A known cause comes in through one of the UpdateDeath methods, which have SetDeath
 * write the type and both texts. Die then calls DetermineDeathIfApplicable, which draws a cause
 * from the data only if the scenario text is still empty. That text is thus also the mark that the
 * death has been explained, so a known cause has to be recorded before Die runs.
 */
#include "content/SmallPets.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/SmallPets.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPet.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

static const char* HeOrShe(GENDER gender) {
    return gender == GENDER::FEMALE ? "She" : "He";
}

void SimPet::Die() {
    Alive = false;
    DetermineDeathIfApplicable();
    const SimHabitat& home = *GameManager::Inst().Life->Habitat;
    // A pet outside the hero's present habitat dies without touching anyone's happiness or setting
    // HeroKnowsAboutDeath here.
    if (std::find(home.PetArray.begin(), home.PetArray.end(), this) == home.PetArray.end()) return;
    HeroKnowsAboutDeath = true;
    if (home.HabitatType != HABITAT::HOUSEHOLD) return;
    for (SimPerson* person : home.HumanArray) person->ShortTermImpactHappiness(-4);
}

void SimPet::DetermineDeathIfApplicable() {
    if (!DeathDescriptionStringScenario.empty()) return;
    const Life& life = *GameManager::Inst().Life;
    const SimHabitat* home = life.GetHabitatForPet(this);
    std::vector<SimPerson*> witnesses;  // who may have left the stove on
    // People count only if the pet shares the hero's present habitat; otherwise the list stays
    // empty and the lookup is told that no human is involved.
    if (home && home == life.Habitat) witnesses = home->GetAllAliveHumans();
    std::erase_if(witnesses, [](const SimPerson* person) { return person->Age < ADULT_AGE; });

    // A pet that no habitat lists is treated as a household pet, so that the lookup still has a
    // habitat to go by.
    const HABITAT habitat = home ? home->HabitatType : HABITAT::HOUSEHOLD;
    const DataPetDeathType* row = DataHub::GetRandomPetDeathForAnimalInHabitatWithDeathType(
        Animal, habitat, DeathType, Arg::IsPlain{DiesPlainly()}, Arg::InvolvesHuman{!witnesses.empty()});
    // With no fitting row the type is kept and the texts just say that it died.
    if (!row) return SetDeath(DeathType, "died.");
    BracketParser parser;
    parser.Gender = Gender;
    // The person has to be introduced before the sentence is parsed below. PickRandom draws from
    // the adults found above, which is why the lookup was told whether there are any.
    if (row->OtherPersonInvolved) parser.Introduce("person", *GameReference::PickRandom(witnesses));
    const std::string name = RelationshipStatusStringAndIsPossessive(false);
    DeathDescriptionStringScenario = FillPronoun(parser.GetParsedBodyString(row->DescriptiveSentence), HeOrShe(Gender));
    DeathDescriptionStringNarrative = FillPronoun(parser.GetParsedNarrativeString(row->DescriptiveSentence), name);
}

// `whatHappened` continues a sentence that begins with the animal.
void SimPet::SetDeath(PET_DEATH_TYPE type, const std::string& whatHappened) {
    DeathType = type;
    DeathDescriptionStringScenario = std::string(HeOrShe(Gender)) + " " + whatHappened;
    DeathDescriptionStringNarrative = RelationshipStatusStringAndIsPossessive(false) + " " + whatHappened;
}

void SimPet::UpdateDeathType(PET_DEATH_TYPE type) {
    switch (type) {
        case PET_DEATH_TYPE::DESTROYED:
            return SetDeath(type, "was destroyed by animal control for killing a person.");
        case PET_DEATH_TYPE::RUN_OVER:
            return SetDeath(type, "died after being run over by a car.");
        case PET_DEATH_TYPE::EUTHANIZED:
            return SetDeath(type, "was euthanized.");
        case PET_DEATH_TYPE::STARVATION:
            return SetDeath(type, "died of starvation.");
        case PET_DEATH_TYPE::ESCAPE:
            return SetDeath(type, "died after escaping from home.");
        case PET_DEATH_TYPE::GANGED_UP_ON:
            return SetDeath(type, "was ganged up on and brutally murdered.");
        default:
            // Only the type is stored and the texts are left as they are. If they are still empty,
            // Die later draws a row for this type.
            DeathType = type;
    }
}

void SimPet::UpdateDeathWithFatalDisease(const SimPetDisease& disease) {
    SetDeath(PET_DEATH_TYPE::DISEASE, "died from complications associated with " + disease.Description() + ".");
}

void SimPet::UpdateDeathWithMurderByPetTypeAndAttackVerb(const DataPetType& killer, const std::string& verb) {
    const std::string kind = GameReference::ConvertToLowercaseExceptAcronym(killer.AnimalString());
    const std::string by = " by " + GameReference::AddIndefiniteArticleToString(kind) + ".";
    // The verb "ate" needs its own form; any other must be a past participle that fits before "to
    // death". A snake as killer gives "was eaten by a snake." or, with "mauled", "was mauled to
    // death by a snake."
    SetDeath(PET_DEATH_TYPE::MURDERED, verb == "ate" ? "was eaten" + by : "was " + verb + " to death" + by);
}

void SimPet::UpdateDeathAfterBeingKilledByHero() {
    SetDeath(PET_DEATH_TYPE::MURDERED, "died after being killed.");
}

void SimPet::UpdateDeathAfterBeingKilledBySuperPet(const SimSuperPet& killer) {
    SetDeath(PET_DEATH_TYPE::MURDERED, "died after being mauled by " + killer.GetNameTheAnimalString() + ".");
}

// ---- Nothing in the game asks for this today

void SimPet::UpdateDeathAfterBeingEatenByHero() {
    SetDeath(PET_DEATH_TYPE::EATEN, "died after being eaten.");
}

}  // namespace Tavrine
