#pragma once

#include <string>
#include <vector>

#include "core/saving/Pool.h"
#include "core/saving/Saved.h"

namespace Tavrine {

struct DataCountry;

// A home town that the player added.
class CustomCity : public Saved {
public:
    const char* SavedType() const override { return "CustomCity"; }
    void Fields(FieldVisitor& visit) override;

    std::string Name;
    std::string CountryName;

    const DataCountry* Country() const;  // null when no country has that name
};

class CustomCityManager {
public:
    static CustomCityManager& Manager();

    std::vector<CustomCity*> CustomCityArray;

    void LoadCustomCities();
    void SaveCustomCities();
    CustomCity* Add(const std::string& name, const std::string& countryName);

    std::vector<CustomCity*> GetCustomCitiesForCountry(const DataCountry& country) const;

private:
    CustomCityManager() { LoadCustomCities(); }
    Pool objects;
};

}  // namespace Tavrine
