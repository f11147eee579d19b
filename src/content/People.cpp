#include "content/People.h"

#include "content/Edition.h"
#include "content/Rows.h"
#include "core/text/English.h"
#include "core/text/Time.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "world/telling/BracketParser.h"

namespace Tavrine::DataHub {

using GameReference::KeepItClean;
using GameReference::PickRandomFromStringArray;

// ---- Strangers

namespace {

bool MayBeMet(const DataStreetPerson& person) {
    return person.Clean || !KeepItClean();
}

}  // namespace

const Query<DataStreetPerson, Arg::MustBeInNeed> GetRandomStreetPersonAndMustBeInNeed{
    "GetRandomStreetPersonAndMustBeInNeed",
    StreetPersonSet,
    {Where<Arg::MustBeInNeed>({false, true}, [](const DataStreetPerson& person,
                                                bool mustBeInNeed) { return person.InNeed || !mustBeInNeed; })},
    {.When = MayBeMet}};
const Query<DataCelebrity> GetRandomCelebrity{"GetRandomCelebrity", CelebritySet, {}};
const Query<DataPublicPlace, Arg::Age> GetRandomPublicPlaceForAge{
    "GetRandomPublicPlaceForAge",
    PublicPlaceSet,
    {Where<Arg::Age>({21}, [](const DataPublicPlace& place, int age) { return place.MinAge <= age; })}};

namespace {

const Query<DataMusician> Musician{"GetRandomMusician", MusicianSet, {}};

}  // namespace

std::string GetRandomMusician() {
    return TextOf(Musician(), &DataMusician::Name);
}

std::string GetGenericTermForPersonOfGenderAndAge(GENDER gender, int age) {
    struct Words {
        int BelowAge;
        std::vector<std::string> Terms;
    };
    static const Words MEN[] = {{7, {"little boy"}},
                                {18, {"boy"}},
                                {30, {"guy", "young man", "dude"}},
                                {60, {"man", "male", "guy"}},
                                {INT_MAX, {"gentleman", "fellow"}}};
    static const Words WOMEN[] = {{7, {"little girl"}},
                                  {18, {"girl"}},
                                  {30, {"girl", "young lady", "young woman", "chick"}},
                                  {70, {"lady", "woman", "female"}},
                                  {INT_MAX, {"woman", "grandmother", "dame"}}};
    const Words* words = gender == GENDER::MALE ? MEN : WOMEN;
    while (age >= words->BelowAge) words++;
    return GameReference::PickRandom(words->Terms);
}

// ---- Ghosts

const Query<DataGhost, std::string_view> GetRandomGhostForCountryCode{
    "GetRandomGhostForCountryCode",
    GhostSet,
    {Where<std::string_view>("country", EachOf(CountrySet, &DataCountry::Code),
                             [](const DataGhost& ghost, std::string_view country) {
                                 return ghost.AllCountries || AnyLookup::Same(ghost.SpecificCountryCode, country, true);
                             })},
    {.Weight = [](const DataGhost& ghost) { return ghost.AllCountries ? 1 : 5; }}};
const Lookup<DataGhost, std::string_view> GetGhostForName{"GetGhostForName", GhostSet, {AnyCase(&DataGhost::Name)}};

// ---- Words

std::string GetRandomAssaultVerb() {
    return PickRandomFromStringArray(
        {"whacked",   "scraped",   "popped",   "bit",        "smacked",   "slapped",   "impaled",  "scratched",
         "stamped",   "elbowed",   "snapped",  "ripped",     "grappled",  "burst",     "whipped",  "crushed",
         "pierced",   "squeezed",  "cracked",  "perforated", "shattered", "walloped",  "pounded",  "backhanded",
         "jammed",    "poked",     "socked",   "stretched",  "spanked",   "banged",    "grazed",   "busted",
         "fractured", "trampled",  "detached", "bruised",    "bashed",    "flattened", "inverted", "lacerated",
         "loosened",  "punctured", "severed",  "squashed"});
}
std::string GetRandomAssaultTermPastTense() {
    return PickRandomFromStringArray({"lunged at", "stormed", "charged", "attacked"});
}

std::string GetRandomProstituteTermForGender(GENDER gender) {
    if (gender == GENDER::FEMALE)
        return PickRandomFromStringArray(
            {"hooker", "escort", "slut", "streetwalker", "courtesan", "lady of the night", "whore", "sex worker"});
    return PickRandomFromStringArray(
        {"male prostitute", "male escort", "gigolo", "man whore", "gentleman of the night"});
}
std::string GetRandomProstituteAction() {
    return PickRandomFromStringArray({"walking down the street", "turning tricks on the street",
                                      "hollering at <pronoun>", "sitting on the curb", "whistling at <pronoun>",
                                      "winking at <pronoun>", "hassling <pronoun>"});
}

// ---- Screens

const Query<DataNotificationVoice, NOTIFICATION_TYPE> GetRandomNotificationVoiceForVoice{
    "GetRandomNotificationVoiceForVoice",
    NotificationVoiceSet,
    {Equals<NOTIFICATION_TYPE>("voice", &DataNotificationVoice::Voice, {NOTIFICATION_TYPE::VOICE_HERO})}};

}  // namespace Tavrine::DataHub
