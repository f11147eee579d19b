#include "world/life/NewLife.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <string>
#include <string_view>
#include <vector>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "data/Countries.h"
#include "meta/GameVars.h"
#include "world/people/SimPlace.h"

namespace Tavrine::GameReference {

namespace {

// The country that the desktop's language suggests, or null: "fr_CA.UTF-8" suggests France. Where a language
// has the code of some other country (Swedish that of El Salvador), the region decides.
const DataCountry* GetCountryOfSystemLanguage() {
    constexpr std::string_view NAMED_LIKE_THEIR_COUNTRY[] = {"bg", "de", "es", "fi", "fo", "fr", "hu",
                                                             "is", "it", "lt", "lv", "nl", "no", "pl",
                                                             "pt", "ro", "ru", "sk", "th", "tr"};
    constexpr std::string_view NAMED_LIKE_ANOTHER[] = {"af", "ar", "ca", "et", "hr", "id", "sl", "sr", "sv", "vi"};
    std::string locale;
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(variable);
        if (value && *value) {
            locale = value;
            break;
        }
    }
    const std::string language = locale.substr(0, locale.find_first_of("_.@"));
    const auto isOneOf = [&](const auto& codes) { return std::ranges::find(codes, language) != std::end(codes); };
    if (isOneOf(NAMED_LIKE_THEIR_COUNTRY)) return DataHub::GetCountryForCountryCode(language);
    if (language == "be") return DataHub::GetCountryForCountryCode("by");
    if (language == "nb" || language == "nn") return DataHub::GetCountryForCountryCode("no");
    if (!isOneOf(NAMED_LIKE_ANOTHER) || locale.size() < 5 || locale[2] != '_') return nullptr;
    return DataHub::GetCountryForCountryCode(locale.substr(3, 2));
}

// The first lives take place where the player feels at home, later ones all over the world.
const DataCountry* GetCountryForNewLife() {
    std::vector<const DataCountry*> preferred;
    std::vector<const DataCountry*> elsewhere;
    const DataCountry* own = GetCountryOfSystemLanguage();
    const DataCountry* us = DataHub::GetCountryForCountryCode("us");
    if (own) preferred.push_back(own);
    for (const DataCountry& country : DataHub::CountrySet) {
        if (country.Code == "gb" || country.Code == "ca" || country.Code == "au")
            preferred.push_back(&country);
        else if (&country != own)
            elsewhere.push_back(&country);
    }

    const int livesStarted = GameManager::Vars().LivesStarted;
    if (livesStarted <= 1) return own ? own : us;
    if (livesStarted == 2) return own && own != us ? us : PickRandom(preferred);
    if (livesStarted % 4 == 1) return us;
    if (livesStarted % 4 == 3) return PickRandom(preferred);
    int cities = 0;
    for (const DataCountry* country : elsewhere) cities += static_cast<int>(country->Cities.size());
    int drawn = GetRandomNumber(0, cities);
    for (const DataCountry* country : elsewhere) {
        drawn -= static_cast<int>(country->Cities.size());
        if (drawn < 0) return country;
    }
    return us;
}

}  // namespace

SimPlace* GetRandomPlaceForNewLife(Pool& pool) {
    SimPlace* place = pool.Make<SimPlace>();
    if (const DataCountry* country = GetCountryForNewLife()) {
        place->SetCountry(*country);
        place->PickRandomCity();
    }
    return place;
}

// A habitat in which no life has begun yet comes first, the shelter last of all.
HABITAT GetRandomHabitatForNewLife() {
    const GameVars& vars = GameManager::Vars();
    const bool all = vars.HasStartedLifeHousehold && vars.HasStartedLifeStreet && vars.HasStartedLifeShelter &&
                     vars.HasStartedLifePetStore;
    if (all) {
        constexpr std::array<HABITAT, 7> SLOTS = {HABITAT::STREET,    HABITAT::STREET,    HABITAT::SHELTER,
                                                  HABITAT::PET_STORE, HABITAT::HOUSEHOLD, HABITAT::HOUSEHOLD,
                                                  HABITAT::HOUSEHOLD};
        return SLOTS[GetRandomNumber(0, SLOTS.size())];
    }
    std::vector<HABITAT> fresh;
    if (!vars.HasStartedLifeStreet) fresh.push_back(HABITAT::STREET);
    if (!vars.HasStartedLifePetStore) fresh.push_back(HABITAT::PET_STORE);
    if (!vars.HasStartedLifeHousehold) fresh.insert(fresh.end(), 4, HABITAT::HOUSEHOLD);
    return fresh.empty() ? HABITAT::SHELTER : PickRandom(fresh);
}

const DataSuperPetType* GetRandomBreedForNewLifeInHabitat(HABITAT habitat, GENDER gender, int livesLater) {
    const GameVars& vars = GameManager::Vars();
    // Every third hero is of the other edition's kind.
    const bool other = (vars.LivesStarted + vars.InstallToken + livesLater) % 3 == 0;
    const bool cat = (GameManager::Game == GAME::MIVESSA) != other;

    bool pureBred = vars.LivesStarted < 3;
    if (!pureBred) {
        switch (habitat) {
            case HABITAT::HOUSEHOLD:
                pureBred = GetRandomNumber(0, 3) <= 1;
                break;
            case HABITAT::STREET:
                pureBred = GetRandomNumber(0, 6) == 0;
                break;
            case HABITAT::SHELTER:
                pureBred = GetRandomNumber(0, 3) == 0;
                break;
            case HABITAT::PET_STORE:
                pureBred = GetRandomNumber(0, 2) == 0;
                break;
            case HABITAT::UNKNOWN:
                break;
        }
    }
    if (!pureBred) pureBred = GetRandomNumber(0, 2) == 0;
    return DataHub::GetRandomSuperPetTypeForSuperPetAndIsPureBred(cat ? SUPER_PET_TYPE::CAT : SUPER_PET_TYPE::DOG,
                                                                  gender, Arg::IsPureBred{pureBred});
}

}  // namespace Tavrine::GameReference
