#pragma once

#include "engine/Image.h"
#include "engine/RecentCache.h"
#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

class CustomLifeConfig;
class TuvoButton;
struct DataSuperPetType;

enum class CUSTOM_LIFE_SUB_GROUP { GENDER = 1, COUNTRY = 2, CITY = 3, BREED = 6, HABITAT = 7 };

// The faces of breeds, each drawn when it comes into sight.
class BreedPictures {
public:
    static constexpr int AtOnce = 18;  // are in sight
    Engine::PicturePtr Of(const DataSuperPetType& breed);

private:
    Engine::RecentCache<const DataSuperPetType*, Engine::PicturePtr> pictures{AtOnce + 1};  // and the chosen one
};

// All that one thing about the next life could be. A pick leads back.
class UIDarklyCustomLifeSubGroup final : public UIDarkly {
public:
    struct Options {
        CUSTOM_LIFE_SUB_GROUP List{};
        CustomLifeConfig* Config = nullptr;  // a pick goes straight into it
        std::shared_ptr<BreedPictures> Breeds;
    };
    UIDarklyCustomLifeSubGroup(Node& parent, Options options);

    void UpdateDarklyButtons() override;

private:
    void ListGenders();
    void ListCountries();
    void ListCities();
    void ListBreeds();
    void ListHabitats();

    void AddTop(const char* ground, const std::string& title, const std::string& details);
    Node& AddScroller(float bottom);
    std::function<void()> Picking(std::function<void()> pick);

    const Options options;
    CustomLifeConfig& config;
    std::vector<std::string> cities;  // as listed
};

}  // namespace Tavrine
