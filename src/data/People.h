#pragma once

#include <string>

#include "data/Row.h"
#include "data/Table.h"

// People whom the hero meets in passing, the words of their world, ghosts, and the notifications.
namespace Tavrine {

// What a message outside the game is about, or who speaks in it.
enum class NOTIFICATION_TYPE {
    NONE = 0,
    HEIRLOOM = 201,
    BAIT = 301,
    VOICE_APP = 401,
    VOICE_HERO = 402,
    VOICE_SYSTEM = 403
};

struct DataStreetPerson {
    std::string DescriptionString;  // "notary"; some have pictures of their own
    int PercentMen = 50;
    int ConfrontationScore = 0, MoneyScore = 0;
    bool InNeed = false, CanBeBurgled = false;
    int Age = 0, SkinColorOverride = 0;  // 0: no override
    bool Clean = false;                  // may appear in a player's first life

    GENDER DrawGender() const;
};

struct DataCelebrity {
    std::string Name;
    GENDER Gender = GENDER::BOTH;
};

struct DataMusician {
    std::string Name;
};

struct DataPublicPlace {
    std::string Place;
    int MinAge = 0;
};

struct DataGhost {
    std::string Name;  // the key
    bool UsesDefiniteArticle = false, IsActualPerson = false;
    int FriendlinessScore = 0;
    bool AllCountries = false;
    std::string SpecificCountryCode;
    GENDER Gender = GENDER::BOTH;
    int MinAge = 0, MaxAge = 0;
    bool IsPrefix = false, IsSuffix = false;  // before or after a first name
};

struct DataNotificationVoice : ForSpecies, ForHabitats {
    NOTIFICATION_TYPE Voice{};
    std::string Title, NotificationString;
    bool RequiresHero = false;
};

namespace DataHub {
extern const Table<DataStreetPerson> StreetPersonSet;
extern const Table<DataCelebrity> CelebritySet;
extern const Table<DataMusician> MusicianSet;
extern const Table<DataPublicPlace> PublicPlaceSet;
extern const Table<DataGhost> GhostSet;
extern const Table<DataNotificationVoice> NotificationVoiceSet;
}  // namespace DataHub

}  // namespace Tavrine
