#include "world/life/SimWorld.h"

#include <algorithm>
#include <string>
#include <vector>

#include "app/GameManager.h"
#include "content/YearTexts.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

namespace {

using GameReference::GetRandomNumber;

bool Fits(const DataFiller* row) {
    const SimSuperPetHero& hero = *GameManager::Hero();
    return row && row->FitsSpecies(hero.PetType()->SuperPetType) &&
           (row->HeroGender == GENDER::BOTH || row->HeroGender == hero.Gender) &&
           row->FitsHabitat(GameManager::Inst().Life->Habitat->HabitatType);
}

// Each of these tells of somebody, or finds nobody to tell of.

std::string AboutHero(const DataFillerHero& row) {
    const SimSuperPetHero& hero = *GameManager::Hero();
    if (row.MustBeBaby && hero.Age > 4) return "";
    if (row.MustBeNeutered && !hero.Fixed) return "";
    if (hero.Att_health < row.MinHealth || (row.MaxHealth != 0 && hero.Att_health > row.MaxHealth)) return "";
    return BracketParser().GetParsedNarrativeString(row.TheString);
}

std::string AboutHeat(const DataFillerHeat& row) {
    SimSuperPet* mate = nullptr;
    for (SimSuperPet* animal : GameManager::Inst().Life->Habitat->GetAllAliveSuperPets()) {
        if (animal->GetRelationshipType() == SUPER_PET_RELATIONSHIP_TYPE::MATE) mate = animal;
    }
    if (!mate && row.RequiresMate) return "";
    BracketParser parser;
    if (mate) parser.Introduce("mate", mate);
    return parser.GetParsedNarrativeString(row.TheString);
}

std::string AboutHuman(const DataFillerHuman& row) {
    const SimPerson* person = GameManager::Inst().Life->Habitat->GetPersonForFillerHuman(row);
    if (!person) return "";
    BracketParser parser;
    parser.Person = person;
    parser.Introduce("human", *person);
    return parser.GetParsedNarrativeString(row.TheString);
}

std::string AboutAnimal(const DataFillerAnimal& row) {
    const SimHabitat& habitat = *GameManager::Inst().Life->Habitat;
    const auto smallPet = [&] { return AnyAnimal(habitat.GetPetForFillerAnimal(row)); };
    const auto superPet = [&] { return AnyAnimal(habitat.GetSuperPetForFillerAnimal(row)); };
    const bool smallPetFirst = GetRandomNumber(0, 2) != 0;
    AnyAnimal animal = smallPetFirst ? smallPet() : superPet();
    if (!animal) animal = smallPetFirst ? superPet() : smallPet();
    if (!animal) return "";

    BracketParser parser;
    parser.Gender = animal->Gender;
    parser.Introduce("animal", animal);
    return parser.GetParsedNarrativeString(row.TheString);
}

// Somebody of the last household that the hero left within three years.
std::string AboutFormerOwner(const DataFillerFormerOwner& row) {
    const Life& life = *GameManager::Inst().Life;
    const SimPerson* person = nullptr;
    for (const SimHabitatTransition& move : life.Past.HabitatTransitionHistoryArray) {
        if (move.FromHabitat->HabitatType != HABITAT::HOUSEHOLD || life.Hero->Age - move.HeroAgeAtTransition > 12) {
            continue;
        }
        person = move.FromHabitat->GetPersonForFillerFormerOwner(row);
    }
    if (!person) return "";
    const std::string& name = person->Name.FirstName;
    BracketParser parser;
    parser.Person = person;
    parser.NarrativeBracketDictionary = {
        {"<human>", "my former owner, " + name + ","},
        {"<human-possessive>", "my former owner " + GameReference::AddPossessionToNameString(name)},
    };
    return parser.GetParsedNarrativeString(row.TheString);
}

// A life tells each row once.
template <class Row>
std::string Tell(const Row* row, std::string (*about)(const Row&)) {
    std::vector<std::string>& told = GameManager::Inst().Life->ToldFillerArray;
    if (!Fits(row) || std::ranges::count(told, row->TheString) > 0) return "";
    const std::string line = about(*row);
    if (!line.empty()) told.push_back(row->TheString);
    return line;
}

std::string TryALine() {
    if (GameManager::Hero()->InHeat) return Tell(DataHub::GetRandomHeatFiller(), AboutHeat);
    switch (GetRandomNumber(0, 4)) {
        case 0:
            return Tell(DataHub::GetRandomHeroFiller(), AboutHero);
        case 1:
            return Tell(DataHub::GetRandomHumanFiller(), AboutHuman);
        case 2:
            return Tell(DataHub::GetRandomAnimalFiller(), AboutAnimal);
        default:
            return Tell(DataHub::GetRandomFormerOwnerFiller(), AboutFormerOwner);
    }
}

}  // namespace

void SimWorld::IncrementAgeAndSuppressLog(bool suppress) {
    if (suppress) return;
    for (int attempt = 0; attempt < 12; attempt++) {
        const std::string line = TryALine();
        if (line.empty()) continue;
        GameManager::Inst().Life->LifeLog.Log(line);
        return;
    }
}

}  // namespace Tavrine
