#pragma once

#include <string>

#include "data/Lookup.h"
#include "data/People.h"
#include "data/Query.h"

// People met in passing, and the words for them and for what they do.
namespace Tavrine {

namespace DataHub {

// ---- Strangers. In a player's first life only the presentable ones are about.

extern const Query<DataStreetPerson, Arg::MustBeInNeed> GetRandomStreetPersonAndMustBeInNeed;
extern const Query<DataCelebrity> GetRandomCelebrity;
extern const Query<DataPublicPlace, Arg::Age> GetRandomPublicPlaceForAge;
std::string GetRandomMusician();

// "young woman"; in another country than her own also "young Peruvian woman" or "young woman from Peru".
std::string GetGenericTermForPersonOfGenderAndAge(GENDER gender, int age);

// ---- Ghosts. Those of the country itself are more often at home.

extern const Query<DataGhost, std::string_view> GetRandomGhostForCountryCode;
extern const Lookup<DataGhost, std::string_view> GetGhostForName;

// ---- Words. "<pronoun>" stands for whom they are about (see FillPronoun).

std::string GetRandomAssaultVerb();
std::string GetRandomAssaultTermPastTense();
std::string GetRandomProstituteTermForGender(GENDER gender);
std::string GetRandomProstituteAction();

// ---- Screens

extern const Query<DataNotificationVoice, NOTIFICATION_TYPE> GetRandomNotificationVoiceForVoice;

// ---- Nothing in the game asks for this today

extern const Query<DataStreetPerson> GetRandomStreetPersonWhoIsNotInNeed;
extern const Query<DataWealthyPerson> GetRandomWealthyPerson;
std::string GetRandomPastime();

std::string GetRandomInsultForGender(GENDER gender);
std::string GetRandomPluralInsultForGender(GENDER gender);
std::string GetRandomCleanInsultForGender(GENDER gender);
std::string GetRandomInsultWithIndefiniteArticleForGender(GENDER gender);
std::string GetRandomInsultForGenderWithModifier(GENDER gender, std::string_view modifier);  // "a smelly idiot"
std::string GetRandomComplimentForGender(GENDER gender);
std::string GetRandomArguerAction();
std::string GetRandomArgueeAction();
std::string GetRandomInsultEmotion();
std::string GetRandomActionForStreetPersonInNeed(bool inNeed);

extern const Query<DataYouTubeChannel> GetRandomYouTubeChannel;
extern const Lookup<DataYouTubeChannel, std::string_view> GetYouTubeChannel;
extern const Query<DataNotificationBait> GetRandomNotificationBait;
extern const Query<DataNotificationHeirloom> GetRandomNotificationHeirloom;

}  // namespace DataHub
}  // namespace Tavrine
