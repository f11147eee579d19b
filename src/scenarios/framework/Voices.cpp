#include "scenarios/framework/Voices.h"

#include "data/SmallPets.h"
#include "world/animals/SimPet.h"
#include "world/people/SimPerson.h"

namespace Tavrine::Voices {

std::string Angry(AnyAnimal animal) {
    switch (animal->Kind()) {
        case PET_ANIMAL::CAT:
            return "kv9_sndCatAngry1.aiff";
        case PET_ANIMAL::DOG:
            return "kv9_sndDogAngry1.aiff";
        case PET_ANIMAL::BIRD:
            return "kv9_sndPetBirdAngry.aiff";
        case PET_ANIMAL::SNAKE:
            return "kv9_sndPetSnakeAngry.aiff";
        case PET_ANIMAL::BIG_CAT:
            return "kv9_sndPetBigCatAngry.aiff";
        case PET_ANIMAL::PRIMATE: {
            const std::string& breed = animal.Pet->Breed;
            if (breed == "chimpanzee" || breed == "gorilla") return "kv9_sndPetPrimateBigAngry.aiff";
            return breed == "squirrel monkey" || breed == "macaque" ? "kv9_sndPetPrimateSmallAngry.aiff" : "";
        }
        default:
            return "";
    }
}

std::string Attacking(AnyAnimal animal) {
    if (!animal.SuperPet) return Angry(animal);
    return animal->Kind() == PET_ANIMAL::CAT ? "kv9_sndCatAngry2.aiff" : "kv9_sndDogAngry2.aiff";
}

std::string Hurt(AnyAnimal animal) {
    if (!animal.SuperPet) return "";
    return animal->Kind() == PET_ANIMAL::CAT ? "kv9_sndCatDamage.aiff" : "kv9_sndDogDamage.aiff";
}

std::string Friendly(AnyAnimal animal) {
    if (!animal.SuperPet) return "";
    return animal->Kind() == PET_ANIMAL::CAT ? "kv9_sndCatFriendly.aiff" : "kv9_sndDogFriendly.aiff";
}

std::string Angry(const SimPerson& person) {
    return person.EffectiveGender() == GENDER::MALE ? "kv9_sndStopMan.aiff" : "kv9_sndStopWoman.aiff";
}

}  // namespace Tavrine::Voices
