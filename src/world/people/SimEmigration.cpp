/*
 * Moves the hero to another city and keeps a record of the move. TakeHeroTo makes the record in
 * the life's object store, lists it in the past and changes the residence.
 */
#include "world/people/SimEmigration.h"

#include <utility>

#include "core/GameManager.h"
#include "core/saving/FieldVisitor.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

static const SavedClass<SimEmigration> saved;

void SimEmigration::Fields(FieldVisitor& visit) {
    visit("Type", Type);
    visit("FromPlace", FromPlace);
    visit("ToPlace", ToPlace);
    visit("HeroAgeAtEmigration", HeroAgeAtEmigration);
}

void SimEmigration::TakeHeroTo(SimPlace& abroad, EMIGRATION_TYPE type) {
    Life& life = *GameManager::Inst().Life;
    abroad.SetupCompaniesAndHabitats();
    SimEmigration& move = *life.Past.EmigrationHistoryArray.emplace_back(life.Objects.Make<SimEmigration>());
    move.Type = type;
    // The exchange sets the new residence and returns the old one in a single step; assigning the
    // residence first would lose where the hero came from.
    move.FromPlace = std::exchange(life.Hero->PlaceOfResidence, &abroad);
    move.ToPlace = &abroad;
    move.HeroAgeAtEmigration = life.Hero->Age;
}

}  // namespace Tavrine
