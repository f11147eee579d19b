#include "meta/CustomCityManager.h"

#include "core/saving/SavedList.h"
#include "data/Countries.h"

namespace Tavrine {

static const SavedClass<CustomCity> saved;
constexpr const char* FileName = "custom/cities.data";

void CustomCity::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("CountryName", CountryName);
}

const DataCountry* CustomCity::Country() const {
    return DataHub::GetCountryForCountryName(CountryName);
}

CustomCityManager& CustomCityManager::Manager() {
    static CustomCityManager manager;
    return manager;
}

void CustomCityManager::LoadCustomCities() {
    SavedList::Read(FileName, "your custom cities", CustomCityArray, &objects);
}

void CustomCityManager::SaveCustomCities() {
    SavedList::Write(FileName, CustomCityArray);
}

CustomCity* CustomCityManager::Add(const std::string& name, const std::string& countryName) {
    auto* city = objects.Make<CustomCity>();
    city->Name = name;
    city->CountryName = countryName;
    CustomCityArray.push_back(city);
    return city;
}

std::vector<CustomCity*> CustomCityManager::GetCustomCitiesForCountry(const DataCountry& country) const {
    std::vector<CustomCity*> cities;
    std::copy_if(CustomCityArray.begin(), CustomCityArray.end(), std::back_inserter(cities),
                 [&](const CustomCity* city) { return city->Country() == &country; });
    return cities;
}

}  // namespace Tavrine
