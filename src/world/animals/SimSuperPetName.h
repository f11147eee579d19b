#pragma once

#include <string>

namespace Tavrine {

class FieldVisitor;

// A dog's or cat's name. The present one and the one given at birth are separate, so a new name leaves the old one.
struct SimSuperPetName {
    static constexpr const char* SavedName = "SimSuperPetName";
    void Fields(FieldVisitor& visit);

    std::string Name;
};

}  // namespace Tavrine
