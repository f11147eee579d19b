#pragma once

#include <memory>
#include <string>

#include "core/Types.h"
#include "data/HabitatMoves.h"

namespace Tavrine {

class BracketParser;
class Scenario;
class SimHabitat;
class SimHabitatHousehold;
class SimPerson;

// What the cards do alike that take the hero from one home to another. All of it happens in the hero's city.
namespace Homes {

std::string Called(const SimHabitat& habitat);  // "the Park Residence", "Mulberry Street"

// The largest int when the hero has never left it, or none of that kind.
int AgeUpsSinceLeaving(const SimHabitat& habitat);
int AgeUpsSinceLeaving(HABITAT type);

// Somebody who lives or works there, and old enough to reach the handle if anybody is. Null when nobody is left.
SimPerson* PersonAtTheDoor(const SimHabitat& habitat);

// A row's sentence of colour, alone or as the last paragraph of a text. Nothing when there is no row.
template <class Row>
std::string Color(const Row* row) {
    return row ? row->FeedbackColor : "";
}
template <class Row>
std::string WithColor(const std::string& text, const Row* row) {
    return row ? text + "\n\n" + row->FeedbackColor : text;
}

// ---- Where to

SimHabitat& LocalShelter();
SimHabitat& NewStreet();
SimHabitat& AnyStreet();  // mostly a new one, while the city has few
// Whoever flees from a building ends up on the same street each time. The building keeps its name.
SimHabitat& NearbyStreet(std::string& name);
SimHabitat& StreetNear(SimHabitat& shelterOrPetStore);

// The hero has found its way there: the card is followed by the move, or by what happens at the door. Gives a line for
// the log when nobody opens.
std::string Arrive(Scenario& card, SimHabitat& destination);

// Whether the hero gets away while somebody takes it along.
bool SlipsAway();

// ---- Being taken in

// In a shelter or a pet store, somebody may stop for a hero whose attention beats a draw below `odds`. Their card, or
// null.
std::shared_ptr<Scenario> MaybeAttractVisitor(int odds);

// The home of a stranger: the more appealing the hero (1 to 5), the better. The life keeps nothing of it unless it
// joins the city.
SimHabitatHousehold& InventHousehold(int appealScore);
void JoinCity(SimHabitatHousehold& household);

// The household joins the city, and the card is followed by the move and perhaps by a new name.
void MoveInWith(Scenario& card, SimHabitatHousehold& household, SimPerson& adopter);

// The card is followed by the move to the city's shelter, which the texts learn to call "<shelter>".
void MoveToShelter(Scenario& card, BracketParser& texts);

// ---- Sentences of colour, for texts about that person, which learn the names in them. Null when no row fits.

const DataAdoptionColor* Welcome(BracketParser& texts, const SimHabitatHousehold& household, const SimPerson& adopter);
// The hero's own household leaves it at such a place.
const DataHouseholdAbandonsHeroColor* Farewell(BracketParser& texts, bool isPunishment, HABITAT destination);

// "a wet towel": what one of the hero's kind may smell like where it lives.
std::string SmellOfOwnKind();

}  // namespace Homes
}  // namespace Tavrine
