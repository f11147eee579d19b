#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/Types.h"

namespace Tavrine {

class FieldVisitor;
class SimSuperPet;

// A dog or cat on its way from one player to another. A life can be started from it, once.
struct KennelSuperPet {
    static constexpr const char* SavedName = "KennelSuperPet";
    void Fields(FieldVisitor& visit);

    std::string Version;
    std::string Name;
    std::string Index;  // the breed's key
    bool IsPurebredMix = false;
    GENDER Gender = GENDER::MALE;
    HABITAT HabitatType = HABITAT::UNKNOWN;  // where it was born
    std::string CountryCode;
    std::string City;
    float Att_happiness = 0;
    float Att_health = 0;
    float Att_intelligence = 0;
    float Att_appearance = 0;
    float Att_respect = 0;
    float MaxFightingAttribute = 0;
    std::string VodozoString;  // look text of its face; empty: none
    std::string DateRedeemed;
    bool IsAvailable = false;  // no life has been started from it yet

    static KennelSuperPet Of(const SimSuperPet& animal);

    // The form in which it travels. What is read comes from a stranger: each field that is missing or doesn't fit takes
    // a default, so that a life can begin with it. What is no object, or names no breed, gives nothing.
    std::string ToJson() const;
    static std::optional<KennelSuperPet> FromJson(std::string_view text);
};

}  // namespace Tavrine
