#pragma once

#include <memory>
#include <string>

#include "scenarios/framework/Acts.h"
#include "world/animals/AnyAnimal.h"

// Cards between the hero and persons that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;
class SimPerson;
struct DataTrick;

std::shared_ptr<Scenario> HumanAggression(SimPerson& person, HUMAN_AGGRESSION type);
std::shared_ptr<Scenario> HumanAffection(SimPerson& person, AFFECTION_TYPE type);
std::shared_ptr<Scenario> Trick(const DataTrick& trick);

// `forString` names what the hero did: "begging", "sniffing my crotch". The score is the person's own, 0
// to 5.
std::shared_ptr<Scenario> HumanDisciplineInbound(SimPerson& person, const std::string& forString, int offenseScore,
                                                 bool followsAttack);
std::shared_ptr<Scenario> HumanDisciplineLaughOff(SimPerson& person, const std::string& forString);
// The last warning: before the hero is thrown out, or before it is taken to the vet to be fixed.
std::shared_ptr<Scenario> HumanDisciplineInboundPrePunish(SimPerson& person, const std::string& forString,
                                                          int offenseScore, bool isPreFix = false);

// A person deals with an animal that bothered the hero.
std::shared_ptr<Scenario> HumanDisciplineOtherAnimal(SimPerson& person, AnyAnimal animal);
std::shared_ptr<Scenario> HumanDisciplineOtherAnimalKickOut(SimPerson& person, AnyAnimal animal);

// By name: ScenarioHumanPraiseInbound for a person, ScenarioActSick with or without one.

}  // namespace Tavrine
