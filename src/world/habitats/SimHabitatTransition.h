#pragma once

namespace Tavrine {

class FieldVisitor;
class SimHabitat;

// One move of the hero from a place to another. The place a life begins in has no record of an arrival.
struct SimHabitatTransition {
    static constexpr const char* SavedName = "SimHabitatTransition";
    void Fields(FieldVisitor& visit);

    SimHabitat* FromHabitat = nullptr;
    SimHabitat* ToHabitat = nullptr;
    int HeroAgeAtTransition = 0;  // in age-ups
};

}  // namespace Tavrine
