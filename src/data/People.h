/*
 * Declares plain rows of content and, in DataHub, one constant table for each row type. A row
 * starts with the defaults written here, and its table, defined in a .cpp file, holds the finished
 * rows. They are shared and constant, so whatever the game works out from a row has to be kept
 * somewhere else. DrawGender is the only method; everything else is data.
 */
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

    // Const, so the drawn gender isn't kept in the row: a caller who goes on talking about the
    // same person has to remember the result, as a second call may give another.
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
    // The empty braces give 0, which is NONE: a row starts without a voice rather than with an
    // undefined one.
    NOTIFICATION_TYPE Voice{};
    std::string Title, NotificationString;
    bool RequiresHero = false;
};

// ---- Nothing in the game reads the tables of these rows.

struct DataInsult {
    std::string Insult, Plural;
    // Starts as MALE, not as BOTH like the ghosts and celebrities above: a row on which no gender
    // is set counts as a man's.
    GENDER Gender = GENDER::MALE;
    bool Clean = false;
};
struct DataPastime {
    std::string Pastime;
    bool Holiday = false;
};
struct DataWealthyPerson {
    std::string DescriptionString;
    GENDER Gender = GENDER::MALE;
};
struct DataSong : ForSpecies {
    std::string SongTitle;
};
struct DataYouTubeChannel {
    std::string Channel;
    int CommonnessScore = 0, EnjoymentScore = 0;
    GENDER Gender = GENDER::BOTH;
};
struct DataNotificationBait {
    int Index = 0;
    std::string NotificationString, LogVersion;
    int MinAge = 0, MaxAge = 0;
    // Two flags for the lover leave room for a third case: with both false, a row asks for neither
    // state.
    bool MustBeStudent = false, MustHaveJob = false, HeroHasLover = false, HeroDoesntHaveLover = false;
    bool MustHaveBothParents = false;
    GENDER Gender = GENDER::BOTH, LoverGender = GENDER::BOTH;
};
struct DataNotificationHeirloom {
    int Index = 0;
    std::string Title, NotificationString;
};
// The written-out numbers keep their meaning when a line is added in the middle or the order
// changes.
enum class HERO_FILLER_CONDITION {
    NONE = 0,
    CAR = 1,
    JOB = 2,
    STUDENT = 3,
    PARENTS = 4,
    SOCIAL_MEDIA = 5,
    PRISON = 6,
    FAME = 7,
    OVERWORK = 8,
    ADDICT = 9,
    FORMER_ADDICT = 10,
    ROYAL = 11,
};
enum class HERO_FILLER_SUBJECT {
    NONE = 0,
    CHILD = 1,
    FATHER = 2,
    MOTHER = 3,
    SIBLING = 4,
    LOVER = 5,
    GRANDCHILD = 6,
};
// Holds two sets of conditions, one for the hero and one for the person whom Subject names. Both
// start from the same values: BOTH, UNDECIDED and 0.
struct DataHeroFiller {
    HERO_FILLER_CONDITION Condition = HERO_FILLER_CONDITION::NONE;
    std::string TheString;
    GENDER HeroGender = GENDER::BOTH;
    int HeroMinAge = 0, HeroMaxAge = 0;
    SEXUALITY HeroSexuality = SEXUALITY::UNDECIDED;
    int HeroMinHappiness = 0, HeroMaxHappiness = 0;
    HERO_FILLER_SUBJECT Subject = HERO_FILLER_SUBJECT::NONE;
    GENDER SubjectGender = GENDER::BOTH;
    int SubjectMinAge = 0, SubjectMaxAge = 0;
    SEXUALITY SubjectSexuality = SEXUALITY::UNDECIDED;
    int SubjectMinRelationshipStrength = 0, SubjectMaxRelationshipStrength = 0;
    bool Clean = false;
};

namespace DataHub {
// Without extern, a const at namespace scope would be private to each .cpp file. The defining file
// has to include this header for the same reason, or its table stays invisible to the linker.
extern const Table<DataStreetPerson> StreetPersonSet;
extern const Table<DataCelebrity> CelebritySet;
extern const Table<DataMusician> MusicianSet;
extern const Table<DataPublicPlace> PublicPlaceSet;
extern const Table<DataGhost> GhostSet;
extern const Table<DataNotificationVoice> NotificationVoiceSet;
extern const Table<DataInsult> InsultSet;
extern const Table<DataPastime> PastimeSet;
extern const Table<DataWealthyPerson> WealthyPersonSet;
extern const Table<DataSong> SongSet;
extern const Table<DataYouTubeChannel> YouTubeChannelSet;
extern const Table<DataNotificationBait> NotificationBaitSet;
extern const Table<DataNotificationHeirloom> NotificationHeirloomSet;
extern const Table<DataHeroFiller> HeroFillerSet;
}  // namespace DataHub

}  // namespace Tavrine
