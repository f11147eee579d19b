/*
 * Supplies people met in passing and the words used about them. Some of it is query objects over
 * data tables, some is functions that pick from word lists written out here. Where only one text
 * of a row is wanted, a private query finds the row and a function returns the field through
 * TextOf. KeepItClean is asked anew at each pick and narrows street people and insults. Several
 * texts still hold "<pronoun>", which the caller has to fill in.
 */
#include "content/People.h"

#include <climits>

#include "content/Edition.h"
#include "content/Rows.h"
#include "core/text/English.h"
#include "core/text/Time.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "world/telling/BracketParser.h"

namespace Tavrine::DataHub {

using GameReference::FastCompareStringWithString;
using GameReference::GetRandomNumber;
using GameReference::KeepItClean;
using GameReference::PickRandomFromStringArray;

// ---- Strangers

namespace {

// Shared by both street person queries, so that the rule for who may turn up stands in one place.
bool MayBeMet(const DataStreetPerson& person) {
    return person.Clean || !KeepItClean();
}

}  // namespace

// The argument works one way only: true leaves just people in need, while false leaves everyone,
// those in need included. For people who are surely not in need there is
// GetRandomStreetPersonWhoIsNotInNeed.
const Query<DataStreetPerson, Arg::MustBeInNeed> GetRandomStreetPersonAndMustBeInNeed{
    "GetRandomStreetPersonAndMustBeInNeed",
    StreetPersonSet,
    {Where<Arg::MustBeInNeed>({false, true}, [](const DataStreetPerson& person,
                                                bool mustBeInNeed) { return person.InNeed || !mustBeInNeed; })},
    {.When = MayBeMet}};
// No condition at all: unlike street people, celebrities aren't put through MayBeMet.
const Query<DataCelebrity> GetRandomCelebrity{"GetRandomCelebrity", CelebritySet, {}};
// MinAge itself counts: a place with MinAge 21 is open to someone of 21 but not of 20. There is no
// upper limit.
const Query<DataPublicPlace, Arg::Age> GetRandomPublicPlaceForAge{
    "GetRandomPublicPlaceForAge",
    PublicPlaceSet,
    {Where<Arg::Age>({21}, [](const DataPublicPlace& place, int age) { return place.MinAge <= age; })}};

namespace {

// Kept private because callers get only the name, through GetRandomMusician.
const Query<DataMusician> Musician{"GetRandomMusician", MusicianSet, {}};

}  // namespace

std::string GetRandomMusician() {
    return TextOf(Musician(), &DataMusician::Name);
}

// Finds the first row whose BelowAge is greater than the age, then picks one of its terms. A man
// of 18 passes the rows for 7 and 18 and stops at 30, so he is a "guy", "young man" or "dude"; at
// 17 he is still a "boy".
std::string GetGenericTermForPersonOfGenderAndAge(GENDER gender, int age) {
    struct Words {
        int BelowAge;
        std::vector<std::string> Terms;
    };
    // The rows must stay in rising order of BelowAge, with INT_MAX last: the search has no other
    // end, and a row out of order would hide those behind it.
    static const Words MEN[] = {{7, {"little boy"}},
                                {18, {"boy"}},
                                {30, {"guy", "young man", "dude"}},
                                {60, {"man", "guy"}},
                                {INT_MAX, {"gentleman", "fellow"}}};
    // The bounds differ from the men's: at 65 a woman is still a "lady" or "woman", while a man
    // has been a "gentleman" or "fellow" since 60.
    static const Words WOMEN[] = {{7, {"little girl"}},
                                  {18, {"girl"}},
                                  {30, {"young lady", "young woman"}},
                                  {70, {"lady", "woman"}},
                                  {INT_MAX, {"woman", "grandmother", "dame"}}};
    // Has to come before the choice of table, which sends whatever isn't MALE to the women's
    // words.
    if (gender == GENDER::BOTH) return "stranger";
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
                                 // A ghost for all countries fits any code; another fits only its
                                 // own. The weights below give a local ghost 5 against 1, so with
                                 // ten general ghosts and two local ones, half of the picks are
                                 // local.
                                 return ghost.AllCountries ||
                                        FastCompareStringWithString(ghost.SpecificCountryCode, country);
                             })},
    {.Weight = [](const DataGhost& ghost) { return ghost.AllCountries ? 1 : 5; }}};
const Lookup<DataGhost, std::string_view> GetGhostForName{"GetGhostForName", GhostSet, {AnyCase(&DataGhost::Name)}};

// ---- Words

std::string GetRandomAssaultVerb() {
    // Past tense verbs that take an object, so the sentence has to go on with who or what was hit.
    return PickRandomFromStringArray({"whacked",   "scraped",  "popped",    "bit",       "smacked",   "slapped",
                                      "scratched", "stamped",  "elbowed",   "snapped",   "ripped",    "grappled",
                                      "whipped",   "squeezed", "cracked",   "walloped",  "pounded",   "backhanded",
                                      "jammed",    "poked",    "socked",    "stretched", "spanked",   "banged",
                                      "grazed",    "busted",   "fractured", "trampled",  "bruised",   "bashed",
                                      "flattened", "inverted", "lacerated", "loosened",  "punctured", "squashed"});
}
std::string GetRandomAssaultTermPastTense() {
    // These too need an object after them; "lunged at" brings its own preposition, so the sentence
    // must not add one.
    return PickRandomFromStringArray({"lunged at", "stormed", "charged", "attacked"});
}

std::string GetRandomProstituteTermForGender(GENDER gender) {
    // Only FEMALE gets this list; GENDER::BOTH falls through to the male terms below.
    if (gender == GENDER::FEMALE)
        return PickRandomFromStringArray({"escort", "streetwalker", "courtesan", "lady of the night", "sex worker"});
    return PickRandomFromStringArray({"male prostitute", "male escort", "gigolo", "gentleman of the night"});
}
std::string GetRandomProstituteAction() {
    // Phrases that follow a form of "to be", as in "was waiting for customers". Some carry
    // "<pronoun>" and some don't, so the caller can't count on finding it.
    return PickRandomFromStringArray({"walking up and down", "waiting for customers", "hollering at <pronoun>",
                                      "sitting on a folding chair", "whistling at <pronoun>", "winking at <pronoun>",
                                      "calling <pronoun> over"});
}

// ---- Screens

const Query<DataNotificationVoice, NOTIFICATION_TYPE> GetRandomNotificationVoiceForVoice{
    "GetRandomNotificationVoiceForVoice",
    NotificationVoiceSet,
    {Equals<NOTIFICATION_TYPE>("voice", &DataNotificationVoice::Voice, {NOTIFICATION_TYPE::VOICE_HERO})}};

// ---- Nothing in the game asks for this today

namespace {

// How many words an insult must have: any, an article first, or an article and one more.
enum class INSULT_FORM { ANY, PLURAL, WITH_ARTICLE, ONE_NOUN };

// PLURAL looks only at the Plural column. ONE_NOUN wants exactly one space besides the article:
// "an idiot" fits, "a total idiot" has two spaces and doesn't.
// GetRandomInsultForGenderWithModifier relies on this when it cuts the text at the first space.
bool HasForm(const DataInsult& row, INSULT_FORM form) {
    const bool article = row.Insult.find("an ") != std::string::npos || row.Insult.find("a ") != std::string::npos;
    switch (form) {
        case INSULT_FORM::PLURAL:
            return !row.Plural.empty();
        case INSULT_FORM::WITH_ARTICLE:
            return article;
        case INSULT_FORM::ONE_NOUN:
            return article && std::count(row.Insult.begin(), row.Insult.end(), ' ') == 1;
        default:
            return true;
    }
}

// The one query behind the insult functions below, which differ in the form they ask for, in
// whether clean rows are forced and in the column they read. Gender, form and cleanness can
// together rule out the whole table, hence MayFindNothing; the result may then be null.
const TextQuery<DataInsult, GENDER, INSULT_FORM, Arg::MustBeClean> Insult{
    "GetRandomInsultForGender",
    InsultSet,
    {Gender("gender", &DataInsult::Gender), Where<INSULT_FORM>("form", {}, HasForm),
     Where<Arg::MustBeClean>({}, [](const DataInsult& row, bool mustBeClean) { return row.Clean || !mustBeClean; })},
    {.MayFindNothing = true}};
// Holiday is matched exactly, so an ordinary pick never gives a holiday pastime, nor the other way
// round. Rows without a text are left out, as they would give an empty phrase.
const Query<DataPastime, Arg::IsHoliday> Pastime{
    "GetRandomPastime",
    PastimeSet,
    {Equals<Arg::IsHoliday>(&DataPastime::Holiday)},
    {.When = [](const DataPastime& row) { return !row.Pastime.empty(); }, .MayFindNothing = true}};
const TextQuery<DataSuperPetCompliment, GENDER> Compliment{"GetRandomComplimentForGender",
                                                           ComplimentSet,
                                                           {Gender("gender", &DataSuperPetCompliment::Gender)},
                                                           {.MayFindNothing = true}};

}  // namespace

const Query<DataStreetPerson> GetRandomStreetPersonWhoIsNotInNeed{
    "GetRandomStreetPersonWhoIsNotInNeed", StreetPersonSet, {}, {.When = [](const DataStreetPerson& person) {
        // Here being in need rules a person out, which MustBeInNeed{false} in the query above
        // doesn't do.
        return !person.InNeed && MayBeMet(person);
    }}};
// May find no row, so a caller has to check the result before using it.
const Query<DataWealthyPerson> GetRandomWealthyPerson{
    "GetRandomWealthyPerson", WealthyPersonSet, {}, {.MayFindNothing = true}};

std::string GetRandomPastime() {
    // Outside the Christmas season the && stops at once: no random number is drawn and holiday
    // pastimes can't come up. Within it the draw decides for each call, so ordinary pastimes still
    // appear.
    const bool holiday = HolidayInterface::IsChristmasSeason() && GetRandomNumber(0, 2) == 0;
    BracketParser parser;
    // Must be set before the text is parsed; it keeps the parser from giving the phrase a capital
    // letter, so it can stand inside a sentence.
    parser.DoNotCapitalize = true;
    return parser.GetParsedBodyString(TextOf(Pastime(Arg::IsHoliday{holiday}), &DataPastime::Pastime));
}

std::string GetRandomInsultForGender(GENDER gender) {
    return TextOf(Insult(gender, INSULT_FORM::ANY, Arg::MustBeClean{KeepItClean()}), &DataInsult::Insult);
}
std::string GetRandomPluralInsultForGender(GENDER gender) {
    // Reads the Plural column, which PLURAL has made sure isn't empty.
    return TextOf(Insult(gender, INSULT_FORM::PLURAL, Arg::MustBeClean{KeepItClean()}), &DataInsult::Plural);
}
std::string GetRandomCleanInsultForGender(GENDER gender) {
    // Always asks for clean rows, whatever KeepItClean says; the other insult functions follow
    // that setting.
    return TextOf(Insult(gender, INSULT_FORM::ANY, Arg::MustBeClean{true}), &DataInsult::Insult);
}
std::string GetRandomInsultWithIndefiniteArticleForGender(GENDER gender) {
    return TextOf(Insult(gender, INSULT_FORM::WITH_ARTICLE, Arg::MustBeClean{KeepItClean()}), &DataInsult::Insult);
}
// Puts the modifier between article and noun. From "an idiot" and "smelly" it takes "idiot", joins
// "smelly idiot" and adds the article afresh, giving "a smelly idiot". The old article can't be
// kept, since it was chosen for the noun and now stands before another word.
std::string GetRandomInsultForGenderWithModifier(GENDER gender, std::string_view modifier) {
    const DataInsult* insult = Insult(gender, INSULT_FORM::ONE_NOUN, Arg::MustBeClean{KeepItClean()});
    // The row is read directly below, so a search without result must end here; the caller then
    // gets an empty string.
    if (!insult) return "";
    const std::string noun = insult->Insult.substr(insult->Insult.find(' ') + 1);
    return GameReference::AddIndefiniteArticleToString(std::string(modifier) + " " + noun);
}
std::string GetRandomComplimentForGender(GENDER gender) {
    return TextOf(Compliment(gender), &DataSuperPetCompliment::Compliment);
}
std::string GetRandomArguerAction() {
    // The arguer's verbs need the other person as their object, while the answers in
    // GetRandomArgueeAction are complete without one.
    return PickRandomFromStringArray({"shouted at", "argued with", "reprimanded", "screamed at", "berated",
                                      "verbally abused", "scolded", "yelled at", "ridiculed", "reamed", "lectured"});
}
std::string GetRandomArgueeAction() {
    return PickRandomFromStringArray(
        {"ran away", "apologized", "walked off", "started crying", "stormed off", "asked for forgiveness"});
}
std::string GetRandomInsultEmotion() {
    return PickRandomFromStringArray({"passion", "rage", "fear", "fury", "anger", "carelessness"});
}

// inNeed picks the list: bad manners for those who lack nothing, misery and begging for those in
// need. In both, some entries hold "<pronoun>" and some don't.
std::string GetRandomActionForStreetPersonInNeed(bool inNeed) {
    if (!inNeed)
        return PickRandomFromStringArray({"laughing at <pronoun>", "bothering <pronoun>", "acting obnoxiously",
                                          "winking at <pronoun>", "flipping <pronoun> off", "looking smug",
                                          "staring at <pronoun>", "pointing at <pronoun>",
                                          "giving <pronoun> the stink eye", "disrespecting <pronoun>"});
    // The list is built before the pick, so an insult is drawn on each call that gets here, even
    // if another entry wins. It follows KeepItClean like any other from GetRandomInsultForGender.
    return PickRandomFromStringArray({"looking miserable", "hassling <pronoun>", "cursing at <pronoun>",
                                      "asking <pronoun> for money", "mocking <pronoun>",
                                      "giving <pronoun> the stink eye", "leering at <pronoun>",
                                      "calling <pronoun> " + GetRandomInsultForGender(GENDER::BOTH)});
}

// Weighted by CommonnessScore, so well-known channels can be made to turn up more often in the
// data. The result may be null.
const Query<DataYouTubeChannel> GetRandomYouTubeChannel{
    "GetRandomYouTubeChannel",
    YouTubeChannelSet,
    {},
    {.Weight = &DataYouTubeChannel::CommonnessScore, .MayFindNothing = true}};
const Lookup<DataYouTubeChannel, std::string_view> GetYouTubeChannel{
    "GetYouTubeChannel", YouTubeChannelSet, {AnyCase(&DataYouTubeChannel::Channel)}};
const Query<DataNotificationBait> GetRandomNotificationBait{
    "GetRandomNotificationBait", NotificationBaitSet, {}, {.MayFindNothing = true}};
// Like the bait query above it draws without conditions or weights and may come back with nothing.
const Query<DataNotificationHeirloom> GetRandomNotificationHeirloom{
    "GetRandomNotificationHeirloom", NotificationHeirloomSet, {}, {.MayFindNothing = true}};

}  // namespace Tavrine::DataHub
