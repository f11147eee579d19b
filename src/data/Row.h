#pragma once

#include <string>

#include "core/Types.h"

// What the rows of many tables have in common: gates that say in which situation a row fits.
// A row is plain data. It is read once, never changes and lives as long as the program, so everybody passes
// `const DataTreat*` around; saved objects keep the row's key text instead and look the row up again.
namespace Tavrine {

// The kinds of animals that are neither persons nor, as a row of their own, the hero. A table's kind cell that
// holds no known word leaves 0, which fits nothing.
enum class PET_ANIMAL {
    BIRD = 1,
    CAT = 2,
    DOG = 3,
    FISH = 4,
    RODENT = 5,
    RABBIT = 6,
    SNAKE = 7,
    BIG_CAT = 8,
    PRIMATE = 9,
    HORSE = 10,
    UNICORN = 11,
    LLAMA = 12,
    TURTLE = 13,
};

// The hero's species for which a row is written.
struct ForSpecies {
    SUPER_PET_TYPE SuperPetType = SUPER_PET_TYPE::BOTH;

    bool FitsSpecies(SUPER_PET_TYPE species) const {
        return SuperPetType == SUPER_PET_TYPE::BOTH || SuperPetType == species;
    }
};

// The flag of a row for one kind of animal or one habitat.
template <class Value, class Row>
struct GateColumn {
    Value For;
    const char* Heading;
    bool Row::*Flag;
};

// The kinds of the other animal for which a row is written. A kind for which the table has no column never fits.
struct ForAnimals {
    bool Cat = false, Dog = false, Bird = false, Rabbit = false, Snake = false;
    bool BigCat = false, Primate = false, Fish = false, Rodent = false, Turtle = false;

    static constexpr GateColumn<PET_ANIMAL, ForAnimals> GATES[] = {
        {PET_ANIMAL::CAT, "cat", &ForAnimals::Cat},
        {PET_ANIMAL::DOG, "dog", &ForAnimals::Dog},
        {PET_ANIMAL::BIRD, "bird", &ForAnimals::Bird},
        {PET_ANIMAL::RABBIT, "rabbit", &ForAnimals::Rabbit},
        {PET_ANIMAL::SNAKE, "snake", &ForAnimals::Snake},
        {PET_ANIMAL::BIG_CAT, "big cat", &ForAnimals::BigCat},
        {PET_ANIMAL::PRIMATE, "primate", &ForAnimals::Primate},
        {PET_ANIMAL::FISH, "fish", &ForAnimals::Fish},
        {PET_ANIMAL::RODENT, "rodent", &ForAnimals::Rodent},
        {PET_ANIMAL::TURTLE, "turtle", &ForAnimals::Turtle},
    };
    bool FitsAnimal(PET_ANIMAL animal) const {
        for (const auto& gate : GATES)
            if (gate.For == animal) return this->*gate.Flag;
        return false;
    }
};

// Where a row fits. UNKNOWN asks for rows of any habitat.
struct ForHabitats {
    bool Household = false, Street = false, Shelter = false, PetStore = false;

    static constexpr GateColumn<HABITAT, ForHabitats> GATES[] = {
        {HABITAT::HOUSEHOLD, "household", &ForHabitats::Household},
        {HABITAT::STREET, "street", &ForHabitats::Street},
        {HABITAT::SHELTER, "shelter", &ForHabitats::Shelter},
        {HABITAT::PET_STORE, "pet store", &ForHabitats::PetStore},
    };
    bool FitsHabitat(HABITAT habitat) const {
        for (const auto& gate : GATES)
            if (gate.For == habitat) return this->*gate.Flag;
        return habitat == HABITAT::UNKNOWN;
    }
};

// One event told twice: on the card, to the player ("you"), and in the life's log, by the hero ("I").
struct CardAndLog {
    std::string Scenario, LogVersion;
};
struct FeedbackAndLog {
    std::string FeedbackScenario, LogVersion;
};

}  // namespace Tavrine
