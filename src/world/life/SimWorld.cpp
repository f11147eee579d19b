#include "world/life/SimWorld.h"

#include <algorithm>
#include <string>
#include <vector>

#include "content/YearTexts.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

namespace {

using GameReference::GetRandomNumber;

// ---- Whether a line is true now. None of these composes it: many rows are asked.

bool FitsHero(const DataFiller& row) {
    const SimSuperPetHero& hero = *GameManager::Hero();
    return row.FitsSpecies(hero.PetType()->SuperPetType) &&
           (row.HeroGender == GENDER::BOTH || row.HeroGender == hero.Gender) &&
           row.FitsHabitat(GameManager::Inst().Life->Habitat->HabitatType);
}

bool HasSubject(const DataFillerHero& row) {
    const SimSuperPetHero& hero = *GameManager::Hero();
    return (!row.MustBeBaby || hero.Age <= 4) && (!row.MustBeNeutered || hero.IsTeasedForBeingFixed()) &&
           hero.Att_health >= row.MinHealth && (row.MaxHealth == 0 || hero.Att_health <= row.MaxHealth);
}

SimSuperPet* FindMate() {
    SimSuperPet* mate = nullptr;
    for (SimSuperPet* animal : GameManager::Inst().Life->Habitat->GetAllAliveSuperPets()) {
        if (animal->GetRelationshipType() == SUPER_PET_RELATIONSHIP_TYPE::MATE) mate = animal;
    }
    return mate;
}
bool HasSubject(const DataFillerHeat& row) {
    return !row.RequiresMate || FindMate();
}

// Beside a wedding or an illness nobody is seen looking for a sock.
bool HasSubject(const DataFillerHuman& row) {
    const Life& life = *GameManager::Inst().Life;
    return !life.HasNews && life.Habitat->GetPersonForFillerHuman(row);
}

bool HasSubject(const DataFillerAnimal& row) {
    const SimHabitat& habitat = *GameManager::Inst().Life->Habitat;
    return habitat.GetPetForFillerAnimal(row) || habitat.GetSuperPetForFillerAnimal(row);
}

// Somebody of the household that the hero left last, within three years, as long as it stands in the hero's city and
// isn't home again.
const SimPerson* FindFormerOwner(const DataFillerFormerOwner& row) {
    const Life& life = *GameManager::Inst().Life;
    const SimPerson* person = nullptr;
    for (const SimHabitatTransition& move : life.Past.HabitatTransitionHistoryArray) {
        const SimHabitat& home = *move.FromHabitat;
        if (home.HabitatType != HABITAT::HOUSEHOLD || life.Hero->Age - move.HeroAgeAtTransition > 12) continue;
        const bool isNearby = !home.HabitatRetired && home.Place == life.Hero->PlaceOfResidence;
        person = isNearby && !home.IsCurrent() ? home.GetPersonForFillerFormerOwner(row) : nullptr;
    }
    return person;
}
bool HasSubject(const DataFillerFormerOwner& row) {
    return FindFormerOwner(row);
}

// ---- The line itself

std::string Compose(const DataFillerHero& row) {
    return BracketParser().GetParsedNarrativeString(row.TheString);
}

std::string Compose(const DataFillerHeat& row) {
    BracketParser parser;
    if (SimSuperPet* mate = FindMate()) parser.Introduce("mate", mate);
    return parser.GetParsedNarrativeString(row.TheString);
}

std::string Compose(const DataFillerHuman& row) {
    const SimPerson& person = *GameManager::Inst().Life->Habitat->GetPersonForFillerHuman(row);
    BracketParser parser;
    parser.Person = &person;
    parser.Introduce("human", person);
    return parser.GetParsedNarrativeString(row.TheString);
}

std::string Compose(const DataFillerAnimal& row) {
    const SimHabitat& habitat = *GameManager::Inst().Life->Habitat;
    const auto smallPet = [&] { return AnyAnimal(habitat.GetPetForFillerAnimal(row)); };
    const auto superPet = [&] { return AnyAnimal(habitat.GetSuperPetForFillerAnimal(row)); };
    const bool smallPetFirst = GetRandomNumber(0, 2) != 0;
    AnyAnimal animal = smallPetFirst ? smallPet() : superPet();
    if (!animal) animal = smallPetFirst ? superPet() : smallPet();

    BracketParser parser;
    parser.Gender = animal->Gender;
    parser.Introduce("animal", animal);
    return parser.GetParsedNarrativeString(row.TheString);
}

std::string Compose(const DataFillerFormerOwner& row) {
    const SimPerson* person = FindFormerOwner(row);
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
bool CanBeTold(const Row& row) {
    return FitsHero(row) && std::ranges::count(GameManager::Inst().Life->ToldFillerArray, row.TheString) == 0 &&
           HasSubject(row);
}

// The table has its turn when a row that was drawn from all of it can be told. Then it is that row's turn which the
// player hasn't read for the longest time.
template <class Row>
std::string Tell(const Row* drawn, const Table<Row>& table) {
    if (!drawn || !CanBeTold(*drawn)) return "";
    const Row& row = *TextMemory::DrawFitting(table, CanBeTold<Row>);
    GameManager::Inst().Life->ToldFillerArray.push_back(row.TheString);
    return Compose(row);
}

std::string TryALine() {
    using namespace DataHub;
    // Only beside the card that says so.
    if (ScenarioRegistry::Find("ScenarioFemaleHeroHeat")->IsEligibleForRandomPush())
        return Tell(GetRandomHeatFiller(), FillerHeatSet);
    switch (GetRandomNumber(0, 4)) {
        case 0:
            return Tell(GetRandomHeroFiller(), FillerHeroSet);
        case 1:
            return Tell(GetRandomHumanFiller(), FillerHumanSet);
        case 2:
            return Tell(GetRandomAnimalFiller(), FillerAnimalSet);
        default:
            return Tell(GetRandomFormerOwnerFiller(), FillerFormerOwnerSet);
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
