// What the world's places and small animals don't answer yet.
#include "scenarios/framework/Scenario.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimHabitatPetStore.h"
#include "world/habitats/SimHabitatShelter.h"
#include "world/habitats/SimHabitatStreet.h"
#include "world/habitats/SimPet.h"
#include "world/habitats/SimTrick.h"

namespace Tavrine {

// Reads nothing from the row, so the trick's name, counts and skill stay as they were before the
// call.
void SimTrick::Create(const DataTrick& trick) {}
// The empty braces make a null pointer, which a caller has to test before reading the row.
const DataTrick* SimTrick::Data() const {
    return {};
}
// Leaves Att_skill as it is, for positive and negative scores alike.
void SimTrick::ImpactSkill(int impactScore) {}

// Null stands for no type. IsRabid compares with a row it has already found to be non-null, so an
// illness answered this way does not count as rabies.
const DataPetDiseaseType* SimPetDisease::DiseaseType() const {
    return nullptr;
}
std::string SimPetDisease::Description() const {
    return "";
}
// None of the three arguments is read, and no field is set from them.
void SimPet::Create(const DataPetType& petType, PET_SOURCE source, SimPlace* place) {}
// Null is an answer that KnowsRank, PetString and Description allow for: the first says no, the
// second gives the breed and the third leaves the animal blank. Scores that read the danger or the
// escape propensity need a real row.
const DataPetType* SimPet::PetType() const {
    return {};
}
// Age doesn't move, and AgeString takes its number from that field.
void SimPet::IncrementAge() {}
// This and the impact methods after it change no attribute, so scores built on those attributes
// are the same before and after the call.
void SimPet::ImpactHealth(int impactScore) {}
void SimPet::ImpactHappiness(int impactScore) {}
void SimPet::ImpactIntelligence(int impactScore) {}
void SimPet::ImpactCraziness(int impactScore) {}
void SimPet::ImpactRespect(int impactScore) {}
void SimPet::ImpactRelationshipStrength(int impactScore) {}
// Empty braces give a float of 0, not an unset value.
float SimPet::PetValue() const {
    return {};
}
void SimPet::UpdatePetStoreValue() {}
float SimPet::MonthlyExpense() const {
    return {};
}
// Alive is not touched, and HasActiveVendetta goes by that flag.
void SimPet::Die() {}
void SimPet::DetermineDeathIfApplicable() {}
// The type passed in is not recorded. The more specific death methods below don't hand over to
// this one.
void SimPet::UpdateDeathType(PET_DEATH_TYPE deathType) {}
void SimPet::UpdateDeathWithFatalDisease(const SimPetDisease& disease) {}
void SimPet::UpdateDeathWithMurderByPetTypeAndAttackVerb(const DataPetType& killer,
                                                         const std::string& attackVerb) {}
void SimPet::UpdateDeathAfterBeingKilledByHero() {}
void SimPet::UpdateDeathAfterBeingEatenByHero() {}
void SimPet::UpdateDeathAfterBeingKilledBySuperPet(const SimSuperPet& killer) {}
bool SimPet::HasActiveVendetta() const {
    return {};
}
void SimPet::BeginVendetta() {}
void SimPet::EndVendetta() {}
void SimPet::UpdateHeroKnowsInHabitat(const SimHabitat& habitat) {}
float SimPet::AttackPropensityScore() const {
    return {};
}
float SimPet::EscapePropensityScore() const {
    return {};
}
float SimPet::DisciplinePropensityScore() const {
    return {};
}
float SimPet::DesirabilityScore() const {
    return {};
}
float SimPet::ResponsivenessToTrainingScore() const {
    return {};
}
float SimPet::PredatorScore() const {
    return {};
}
float SimPet::PreyScore() const {
    return {};
}
int SimPet::GetHealthImpactForAttackDamageScore(int damageScore) const {
    return {};
}
int SimPet::GetDamageScoreForAttackOnHero() const {
    return {};
}
bool SimPet::WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const {
    return {};
}
bool SimPet::WillBackDownFromHeroAfterBeingChallengedWithScore(int challengeScore) const {
    return {};
}
int SimPet::GetAdjustedOffenseScore(int offenseScore) const {
    return {};
}
bool SimPet::WillAttackInResponseToOffenseScore(int offenseScore) const {
    return {};
}
bool SimPet::WillReactAggressivelyToOffenseScore(int offenseScore) const {
    return {};
}
bool SimPet::WillSubmitInResponseToOffenseScore(int offenseScore) const {
    return {};
}
int SimPet::GetAdjustedAffectionScore(int affectionScore) const {
    return {};
}
bool SimPet::WillShowAffectionInResponseToScore(int affectionScore) const {
    return {};
}
bool SimPet::WillAllowInboundAffection() const {
    return {};
}
bool SimPet::WillAllowHeroToKickOffStreet() const {
    return {};
}
bool SimPet::IsRabid() const {
    return {};
}
bool SimPet::CanHeroEat() const {
    return {};
}
std::string SimPet::PetString() const {
    return {};
}
std::string SimPet::GetNameTheAnimalString() const {
    return {};
}
std::string SimPet::RelationshipStatusStringAndIsPossessive(bool possessive) const {
    return {};
}
std::string SimPet::AgeString() const {
    return {};
}
std::string SimPet::AlphaOmegaString() const {
    return {};
}
std::string SimPet::LastSeenString() const {
    return {};
}
std::string SimPet::GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff,
                                                                                 bool includeArticle) {
    return {};
}
std::string SimPet::GetRandomAssaultableBodyPartString() const {
    return {};
}
GENDER_TAG SimPet::GetGenderTag() const {
    return {};
}
std::string SimPet::Description() const {
    return {};
}
// The place isn't read, so the answer is the empty string for any pointer, null included.
std::string SimPet::GetPossibleNameForPlace(const SimPlace* place) const {
    return {};
}
void SimPet::AnnualAttributeAdjustment() {}

// Stores no link to the place.
void SimHabitat::Create(SimPlace* place) {}
void SimHabitat::SetupForHeroType(SUPER_PET_TYPE superPetType) {}
// A null person is the answer for no main human, so test it before use.
SimPerson* SimHabitat::GetMainHuman() const {
    return {};
}
float SimHabitat::GetLoveAttribute() const {
    return {};
}
std::string SimHabitat::EmojiString() const {
    return {};
}
// A fresh empty vector, returned by value: a loop over it runs zero times, and changing it leaves
// the habitat alone.
std::vector<SimPerson*> SimHabitat::GetAllAliveHumans() const {
    return {};
}
std::vector<SimSuperPet*> SimHabitat::GetAllAliveSuperPets() const {
    return {};
}
// With this list and that of the super pets empty, AlphaOmegaString counts only the hero and the
// pet itself. Two are fewer than four, so it would not name the sex.
std::vector<SimPet*> SimHabitat::GetAllAlivePets() const {
    return {};
}
SimPerson* SimHabitat::GetMainDisciplinarianHuman() const {
    return {};
}
SimPerson* SimHabitat::GetMainLovingHuman() const {
    return {};
}
// The score reaches nobody; neither this nor the animal version below walks the habitat's members.
void SimHabitat::ImpactAllHumanRelationshipStrengths(int impactScore) {}
void SimHabitat::ImpactAllAnimalRelationshipStrengths(int impactScore) {}
// A value-initialised AnyAnimal, returned by value, so there is no pointer to test for null.
AnyAnimal SimHabitat::GetAnimalWithActiveVendetta() const {
    return {};
}
int SimHabitat::GetNumAnimalsHeroHasUpsetRecently() const {
    return {};
}
void SimHabitat::SetHeroKnowsAllAnimals() {}
// Gives 0 with or without animals, as the flag isn't read.
float SimHabitat::GetAverageHeroRelationshipStrengthAndIncludeAnimals(bool includeAnimals) const {
    return {};
}
bool SimHabitat::HeroHasBeenHereBefore() const {
    return {};
}
bool SimHabitat::HeroKnowsHabitat() const {
    return {};
}
int SimHabitat::HeroAgeUpsAtThisHabitat() const {
    return {};
}
std::vector<AnyAnimal> SimHabitat::GetDominanceHierarchyArray() const {
    return {};
}
// AlphaOmegaString compares the Pet in this answer with the pet asking. Only a result carrying
// that very pet can earn it the overall "Alpha".
AnyAnimal SimHabitat::GetTopAnimalInDominanceHierarchy() const {
    return {};
}
// Real ranks begin at 1, as IsTopAnimal shows, so 0 places nobody.
// WillSubmitInResponseToOffenseScore wants the hero's number strictly below the pet's, and 0
// against 0 doesn't meet that.
int SimHabitat::GetDominanceHierarchyRankForSuperPet(const SimSuperPet* superPet) const {
    return {};
}
// 0 is not 1, so IsTopAnimal says no. Neither the harsher view of offences nor the cooler view of
// affection that a top animal takes then applies.
int SimHabitat::GetDominanceHierarchyRankForPet(const SimPet* pet) const {
    return {};
}
void SimHabitat::CalibrateAnimalRespectAttributes() {}
// An empty shared_ptr, meaning no scenario follows. It holds nothing to keep alive and must be
// tested before use, as must those of the three methods below.
std::shared_ptr<Scenario>
SimHabitat::GetAnyDisciplineScenarioAfterHeroMisbehavesInFrontOfPersonWithOffenseScoreAndForString(
    SimPerson* person, int offenseScore, const std::string& forString) {
    return {};
}
std::shared_ptr<Scenario>
SimHabitat::GetDisciplineScenarioWithPersonAndForStringAndOffenseScoreAndFollowsAttack(
    SimPerson* person, const std::string& forString, int offenseScore, bool followsAttack) {
    return {};
}
std::shared_ptr<Scenario> SimHabitat::GetHeroKickedOutOfHabitatScenario() {
    return {};
}
std::shared_ptr<Scenario> SimHabitat::GetAnyPraiseScenarioAfterHeroEndearsPersonWithPraiseScore(
    SimPerson* person, int praiseScore) {
    return {};
}
// The row isn't consulted and the person is null; the other lookups by row answer in the same way.
SimPerson* SimHabitat::GetPersonForDumbScenarioHuman(const DataDumbScenarioHuman& row) const {
    return {};
}
SimSuperPet* SimHabitat::GetSuperPetForDumbScenarioSuperPet(const DataDumbScenarioSuperPet& row) const {
    return {};
}
SimPerson* SimHabitat::GetPersonForFillerHuman(const DataFillerHuman& row) const {
    return {};
}
SimSuperPet* SimHabitat::GetSuperPetForFillerAnimal(const DataFillerAnimal& row) const {
    return {};
}
SimPet* SimHabitat::GetPetForFillerAnimal(const DataFillerAnimal& row) const {
    return {};
}
SimPerson* SimHabitat::GetPersonForFillerFormerOwner(const DataFillerFormerOwner& row) const {
    return {};
}
// Empty braces make this false.
bool SimHabitat::IsCurrent() const {
    return {};
}

// Doesn't pass the place on to SimHabitat::Create either.
void SimHabitatHousehold::Create(SimPlace* place) {}
void SimHabitatHousehold::SetupForHeroType(SUPER_PET_TYPE superPetType) {}
// Neither the type nor the appeal score is read, so a high and a low score leave the same
// household.
void SimHabitatHousehold::SetupForHeroTypeWithAppealScore(SUPER_PET_TYPE superPetType, int appealScore) {}
void SimHabitatHousehold::IncrementAge() {}
void SimHabitatHousehold::RefreshHabitatAfterHumanDeath() {}
float SimHabitatHousehold::GetLoveAttribute() const {
    return {};
}
std::string SimHabitatHousehold::DescriptiveString() const {
    return {};
}
std::string SimHabitatHousehold::EmojiString() const {
    return {};
}
void SimHabitatHousehold::RefreshHabitatName() {}
// 0 is returned without looking at any member of the household.
float SimHabitatHousehold::GetHouseholdMaxAttMoney() const {
    return {};
}
// Not const, unlike the getters around it, so it can't be called on a const household.
SimHouse* SimHabitatHousehold::GetPossibleHouse() {
    return {};
}
void SimHabitatHousehold::SetupInitialCarArray() {}
// No seats at all, which is less than even one passenger needs.
int SimHabitatHousehold::NumPassengersAccommodatedByCurrentCars() const {
    return {};
}
// Null stands for no car, here and in the method that proposes one to add.
SimCar* SimHabitatHousehold::GetCarToGetRemoveIfApplicable() {
    return {};
}
SimCar* SimHabitatHousehold::GetCarToAddIfApplicable() {
    return {};
}
void SimHabitatHousehold::RehomeAnyAnimalsAfterHabitatRetirement() {}
void SimHabitatHousehold::CheckToPeriodicallyDisplaceAnimal() {}

void SimHabitatShelter::Create(SimPlace* place) {}
void SimHabitatShelter::SetupForHeroType(SUPER_PET_TYPE superPetType) {}
void SimHabitatShelter::IncrementAge() {}
// Gives its own null instead of asking SimHabitat::GetMainHuman.
SimPerson* SimHabitatShelter::GetMainHuman() const {
    return {};
}
float SimHabitatShelter::GetLoveAttribute() const {
    return {};
}

void SimHabitatPetStore::Create(SimPlace* place) {}
void SimHabitatPetStore::SetupForHeroType(SUPER_PET_TYPE superPetType) {}
void SimHabitatPetStore::IncrementAge() {}
SimPerson* SimHabitatPetStore::GetMainHuman() const {
    return {};
}
// A plain 0, without calling SimHabitat::GetLoveAttribute.
float SimHabitatPetStore::GetLoveAttribute() const {
    return {};
}

void SimHabitatStreet::Create(SimPlace* place) {}
void SimHabitatStreet::SetupForHeroType(SUPER_PET_TYPE superPetType) {}
void SimHabitatStreet::IncrementAge() {}

}  // namespace Tavrine
