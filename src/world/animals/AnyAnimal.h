#pragma once

namespace Tavrine {

class SimAnimal;
class SimPet;
class SimSuperPet;

// A dog or cat (the hero among them), a small pet, or nobody: the answer of questions about all animals of a
// place.
struct AnyAnimal {
    SimSuperPet* SuperPet = nullptr;
    SimPet* Pet = nullptr;

    AnyAnimal() = default;
    AnyAnimal(SimSuperPet* superPet) : SuperPet(superPet) {}
    AnyAnimal(SimPet* pet) : Pet(pet) {}

    SimAnimal* Get() const;  // whichever it is
    SimAnimal* operator->() const { return Get(); }
    explicit operator bool() const { return SuperPet || Pet; }
    bool operator==(const AnyAnimal&) const = default;
};

}  // namespace Tavrine
