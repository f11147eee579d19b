/*
 * Tells whether a row fits an animal or a habitat, and which heading belongs to that gate. The two
 * Fits methods turn the value asked for into one of the row's own flags; the two ColumnOf methods
 * turn the same value into a word and need no row. Those words equal the headings in GATES, so a
 * change to one must be made in the other.
 */
#include "data/Row.h"

namespace Tavrine {

bool ForAnimals::FitsAnimal(PET_ANIMAL animal) const {
    switch (animal) {
        case PET_ANIMAL::BIRD:
            return Bird;
        case PET_ANIMAL::CAT:
            return Cat;
        case PET_ANIMAL::DOG:
            return Dog;
        case PET_ANIMAL::FISH:
            return Fish;
        case PET_ANIMAL::RODENT:
            return Rodent;
        case PET_ANIMAL::RABBIT:
            return Rabbit;
        case PET_ANIMAL::SNAKE:
            return Snake;
        case PET_ANIMAL::BIG_CAT:
            return BigCat;
        case PET_ANIMAL::PRIMATE:
            return Primate;
        case PET_ANIMAL::TURTLE:
            return Turtle;
        // HORSE, UNICORN, LLAMA and the 0 of an unknown kind have no flag, so no row fits them.
        default:
            return false;
    }
}

bool ForHabitats::FitsHabitat(HABITAT habitat) const {
    switch (habitat) {
        // Accepted before any flag is looked at, so even a row with all four flags false fits.
        case HABITAT::UNKNOWN:
            return true;
        case HABITAT::HOUSEHOLD:
            return Household;
        case HABITAT::STREET:
            return Street;
        case HABITAT::SHELTER:
            return Shelter;
        case HABITAT::PET_STORE:
            return PetStore;
    }
    return false;
}

const char* ForAnimals::ColumnOf(PET_ANIMAL animal) {
    switch (animal) {
        case PET_ANIMAL::BIRD:
            return "bird";
        case PET_ANIMAL::CAT:
            return "cat";
        case PET_ANIMAL::DOG:
            return "dog";
        case PET_ANIMAL::FISH:
            return "fish";
        case PET_ANIMAL::RODENT:
            return "rodent";
        case PET_ANIMAL::RABBIT:
            return "rabbit";
        case PET_ANIMAL::SNAKE:
            return "snake";
        case PET_ANIMAL::BIG_CAT:
            return "big cat";
        case PET_ANIMAL::PRIMATE:
            return "primate";
        case PET_ANIMAL::TURTLE:
            return "turtle";
        default:
            return "";
    }
}

const char* ForHabitats::ColumnOf(HABITAT habitat) {
    switch (habitat) {
        case HABITAT::HOUSEHOLD:
            return "household";
        case HABITAT::STREET:
            return "street";
        case HABITAT::SHELTER:
            return "shelter";
        case HABITAT::PET_STORE:
            return "pet store";
        // No column belongs to it, though FitsHabitat accepts it: an empty heading doesn't mean
        // that the row is refused.
        case HABITAT::UNKNOWN:
            return "";
    }
    return "";
}

}  // namespace Tavrine
