#pragma once

#include <memory>
#include <string>

#include "scenarios/framework/Acts.h"
#include "scenarios/framework/ScenarioRegistry.h"

// Cards about danger and fate that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;
class SimPerson;
class SimSuperPetDisease;
struct DataStreetPerson;
struct DataWeapon;

// ---- The hero attacks

// What some situations need besides the victim.
struct AttackScene {
    std::string PersonString;                 // how texts call a stranger: "the plumber". Empty: as the hero knows them
    SimPerson* AccompanyingPerson = nullptr;  // who brought the hero to the vet
    std::shared_ptr<Scenario> Then;  // what the victim had in mind for the hero. It follows unless a death prevents it
};
std::shared_ptr<Scenario> CustomAttackOnPerson(SimPerson& person, CUSTOM_ATTACK_PERSON_SITUATION situation,
                                               AttackScene scene = {});
// These make their victim. `accompanying` is whoever sees it, and may be null.
std::shared_ptr<Scenario> CustomAttackOnStreetPerson(const DataStreetPerson& row, GENDER gender,
                                                     SimPerson* accompanying);
std::shared_ptr<Scenario> CustomAttackOnLover(GENDER gender, const std::string& description, SimPerson* accompanying);
std::shared_ptr<Scenario> CustomAttackOnBurglar(std::shared_ptr<Scenario> ifHeSurvives);
std::shared_ptr<Scenario> CustomAttackOnAnimal(AnyAnimal animal, CUSTOM_ATTACK_ANIMAL_SITUATION situation,
                                               bool canRetaliate = true);

// ---- Harm that many cards do (Harm.cpp)

// A person dies before their time, and their household closes ranks. Their SimDeath must already tell how.
void KillPerson(SimPerson& person);
// So does an animal, whose record must tell how as well.
void KillAnimal(AnyAnimal animal);
// Whether wounds of a score from 1 to 5, which the hero has just taken, are its end. `wasSpent`: it had no health left
// before them. Nobody dies with health to spare.
bool DiesOfWounds(int wounds, bool wasSpent);
// What a blow with it does to the hero's health and happiness, as a score from 1 to 6.
int DrawDamage(const DataWeapon& weapon);
// These infect at once and give the card that tells of it; null for one who is rabid already, or can't be.
std::shared_ptr<Scenario> InfectHeroWithRabies();
std::shared_ptr<Scenario> InfectWithRabies(ScenarioSubject victim);

// ---- The vet

// Somebody takes the hero to the vet. `willFix`: to have it neutered or spayed.
std::shared_ptr<Scenario> VetClinic(SimPerson& person, bool willFix);
// By name: ScenarioVetFix; for whoever brought the hero ScenarioVetTreatments, ScenarioVetEuthanasia and
// ScenarioVetEuthanasiaBackRoom.

// ---- Strangers and fate

// By name: for whoever walks the hero ScenarioEncounterAnimal, ScenarioEncounterStreetPerson and
// ScenarioEncounterProstitute; for a summoned ghost ScenarioGhostEncounter; for the dead ScenarioDeathHuman,
// ScenarioDeathSuperPet, ScenarioDeathPet and ScenarioMournDeath.

// The hero falls ill, or an illness shows one more symptom.
std::shared_ptr<Scenario> DiseaseContract(SimSuperPetDisease& disease);
// The hero is well again; with the card its health comes back.
std::shared_ptr<Scenario> DiseaseCure(SimSuperPetDisease& disease);

}  // namespace Tavrine
