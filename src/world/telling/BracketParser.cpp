#include "world/telling/BracketParser.h"

#include <charconv>

#include "content/DogsAndCats.h"
#include "content/Health.h"
#include "content/People.h"
#include "content/Rows.h"
#include "content/Things.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "core/text/Numbers.h"
#include "core/text/Pronouns.h"
#include "data/Countries.h"
#include "engine/Log.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/Surroundings.h"
#include "world/telling/Money.h"

namespace Tavrine {

using namespace GameReference;
using DataHub::TextOf;

namespace {

struct HeroWord {
    std::string_view Token, Log, Card;
};
constexpr HeroWord HERO_WORDS[] = {
    {"<you/I>", "I", "you"},       {"<your/my>", "my", "your"}, {"<you/we>", "we", "you"},
    {"<your/our>", "our", "your"}, {"<you/me>", "me", "you"},   {"<I/you>", "I", "you"},
    {"<my/your>", "my", "your"},   {"<we/you>", "we", "you"},   {"<our/your>", "our", "your"},
    {"<me/you>", "me", "you"},
};

constexpr std::string_view RESERVED = "<pronoun>";

// Point of view 1 is the log's, 2 the card's.
std::string NameOf(AnyAnimal animal, int pointOfView, bool possessive) {
    if (const SimSuperPet* dogOrCat = animal.SuperPet)
        return dogOrCat->RelationshipStatusStringForPointOfViewAndIsPossessive(pointOfView, possessive);
    return animal.Pet ? animal.Pet->RelationshipStatusStringAndIsPossessive(possessive) : "";
}

// The alternatives of a choice with tokens in it, at the start of the text: "<he hit <you/me>/he left>". None when it
// is never closed.
std::vector<std::string_view> NestedAlternatives(std::string_view text) {
    std::vector<std::string_view> alternatives;
    int depth = 0;
    for (size_t at = 0, begin = 1; at < text.size(); at++) {
        depth += (text[at] == '<') - (text[at] == '>');
        if (depth > 1 || (depth == 1 && text[at] != '/')) continue;
        alternatives.push_back(text.substr(begin, at - begin));
        if (depth == 0) return alternatives;
        begin = at + 1;
    }
    return {};
}

// From its "<" to its ">"; 0 where none begins: "I <3 tuna".
size_t LengthOfToken(std::string_view text) {
    const size_t end = text.find_first_of("<>", 1);
    if (end != text.npos && text[end] == '>') return end + 1;
    const std::vector<std::string_view> alternatives = NestedAlternatives(text);
    return alternatives.size() < 2 ? 0 : alternatives.back().end() - text.begin() + 1;
}

// "your mate, Rex," as one of several: "your mate Rex".
std::string InList(std::string name) {
    if (!name.ends_with(',')) return name;
    name.pop_back();
    return name.erase(name.find(','), 1);
}

void Enter(BracketDictionary& dictionary, std::string token, std::string words) {
    std::erase_if(dictionary, [&token](const auto& entry) { return entry.first == token; });
    dictionary.emplace_back(std::move(token), std::move(words));
}

}  // namespace

std::string FillPronoun(std::string_view sentence, std::string_view name) {
    std::string result(sentence);
    ReplaceAll(result, RESERVED, name);
    return result;
}

void BracketParser::Introduce(std::string_view token, const SimPerson& person) {
    for (const int pointOfView : {1, 2}) {
        const auto call = &SimPerson::RelationshipStatusStringForPointOfViewAndIsPossessive;
        Name(token, pointOfView, (person.*call)(pointOfView, false), (person.*call)(pointOfView, true));
    }
}

void BracketParser::Introduce(std::string_view token, AnyAnimal animal) {
    for (const int pointOfView : {1, 2}) {
        Name(token, pointOfView, NameOf(animal, pointOfView, false), NameOf(animal, pointOfView, true));
    }
}

void BracketParser::Introduce(std::string_view token, const std::vector<AnyAnimal>& animals) {
    for (const int pointOfView : {1, 2}) {
        std::vector<std::string> names;
        for (const AnyAnimal animal : animals) {
            const bool isHero = animal.SuperPet && animal.SuperPet == GameManager::Hero();
            names.push_back(!isHero ? InList(NameOf(animal, pointOfView, false)) : pointOfView == 1 ? "I" : "you");
        }
        const std::string all = GroupedStringForStringArray(names);
        Name(token, pointOfView, all, AddPossessionToNameString(all));
    }
}

void BracketParser::Set(std::string_view token, std::string onCard, std::string inLog) {
    unasked.erase(std::string(token));
    Enter(BodyBracketDictionary, "<" + std::string(token) + ">", std::move(onCard));
    Enter(NarrativeBracketDictionary, "<" + std::string(token) + ">", std::move(inLog));
}

void BracketParser::SetWhenAsked(std::string_view token, std::function<Words()> draw) {
    unasked[std::string(token)] = std::move(draw);
}

void BracketParser::Name(std::string_view token, int pointOfView, std::string name, std::string possessive) {
    BracketDictionary& dictionary = pointOfView == 1 ? NarrativeBracketDictionary : BodyBracketDictionary;
    Enter(dictionary, "<" + std::string(token) + ">", std::move(name));
    Enter(dictionary, "<" + std::string(token) + "-possessive>", std::move(possessive));
}

// ---- Expansion

std::string BracketParser::GetParsedBodyString(std::string_view text) {
    return Expand(text, Voice::CARD);
}
std::string BracketParser::GetParsedNarrativeString(std::string_view text) {
    return Expand(text, Voice::LOG);
}

std::string BracketParser::Expand(std::string_view text, Voice voice) {
    std::string result;
    result.reserve(text.size() * 2);
    Append(result, text, voice, 0);
    if (!DoNotCapitalize) result = CapitalizeAllSentencesInString(result);
    return CleanUpDuplicatePunctuationInString(result);
}

void BracketParser::Append(std::string& result, std::string_view text, Voice voice, size_t from) {
    while (true) {
        const size_t open = text.find('<');
        result.append(text.substr(0, open));
        if (open == text.npos) return;
        text.remove_prefix(open);
        const size_t length = LengthOfToken(text);
        if (length == 0) {
            result += '<';
            text.remove_prefix(1);
            continue;
        }
        const size_t before = result.size();
        AppendToken(result, text.substr(0, length), voice, from);
        text.remove_prefix(length);
        // Nothing came of it: no gap is left.
        if (result.size() == before && !text.empty() && (before == 0 || result.back() == ' ')) {
            if (text[0] == ' ')
                text.remove_prefix(1);
            else if (before > 0 && std::string_view(".,!?").find(text[0]) != std::string_view::npos)
                result.pop_back();
        }
    }
}

// `from`: which of the dictionary's entries and named tokens, counted through, may still be replaced. What a value
// holds is expanded too, but never by the entry it came from.
void BracketParser::AppendToken(std::string& result, std::string_view token, Voice voice, size_t from) {
    for (const HeroWord& word : HERO_WORDS) {
        if (word.Token != token) continue;
        result += voice == Voice::LOG ? word.Log : word.Card;
        return;
    }

    const std::string_view name = token.substr(1, token.size() - 2);
    if (const auto found = unasked.find(name); found != unasked.end()) {
        const Words words = found->second();
        Set(name, words.OnCard, words.InLog);
    }
    const BracketDictionary& dictionary = voice == Voice::LOG ? NarrativeBracketDictionary : BodyBracketDictionary;
    for (size_t i = from; i < dictionary.size(); i++)
        // A copy: the words in it may be asked for only now, and then the dictionary grows.
        if (dictionary[i].first == token) return Append(result, std::string(dictionary[i].second), voice, i + 1);

    if (const std::optional<PRONOUN_TYPE> pronoun = PronounTypeForToken(token)) {
        if (!Person && Gender == GENDER::BOTH) Gender = GetRandomNumber(0, 2) == 0 ? GENDER::MALE : GENDER::FEMALE;
        result += Person ? Person->PronounStringForType(*pronoun) : PronounString(*pronoun, Gender);
        return;
    }

    const std::span<const NamedToken> named = NamedTokens();
    for (size_t i = std::max(from, dictionary.size()) - dictionary.size(); i < named.size(); i++)
        if (named[i].Token == token) return Append(result, ValueOf(named[i]), voice, dictionary.size() + i + 1);

    if (token.find('<', 1) != token.npos) return AppendNestedChoice(result, token, voice, from);
    AppendFreeToken(result, token);
}

// Card and log take the same alternative, and each fills it with its own words.
void BracketParser::AppendNestedChoice(std::string& result, std::string_view token, Voice voice, size_t from) {
    const std::string* drawn = FindPick(token);
    const bool isNew = !drawn;
    const std::string chosen =
        isNew ? Remember(token, std::string(PickRandom(NestedAlternatives(token))), false) : *drawn;
    std::string words;
    Append(words, chosen, voice, from);
    if (isNew) Remember("", words, true);  // for "<rb>"
    result += words;
}

std::string BracketParser::ValueOf(const NamedToken& token) {
    if (!token.Drawn) return token.Value(*this);
    if (const std::string* drawn = FindPick(token.Token)) return *drawn;
    return Remember(token.Token, token.Value(*this), false);
}

// "<num3-9>", "<tea/gin>", "<rb2>" (the second of the event's choices once more), and what nobody knows.
void BracketParser::AppendFreeToken(std::string& result, std::string_view token) {
    if (token == RESERVED) {
        result += token;
        return;
    }
    if (const std::string* choice = FindRepeatedChoice(token)) {
        result += *choice;
        return;
    }
    if (const std::string* drawn = FindPick(token)) {
        result += *drawn;
        return;
    }
    if (const std::optional<std::string> number = DrawNumber(token)) {
        result += Remember(token, *number, false);
        return;
    }
    const std::string_view words = token.substr(1, token.size() - 2);
    const int slashes = static_cast<int>(std::count(words.begin(), words.end(), '/'));
    if (slashes == 0) {
        Log::Error("A text has the token " + std::string(token) + ", which no Introduce or Set fills in.");
        result += GameManager::DevMode ? token : words;
        return;
    }
    std::string_view choice = words;
    for (int skip = GetRandomNumber(0, slashes + 1); skip > 0; skip--) choice.remove_prefix(choice.find('/') + 1);
    result += Remember(token, std::string(choice.substr(0, choice.find('/'))), true);
}

const std::string* BracketParser::FindPick(std::string_view token) const {
    for (const Pick& pick : picks)
        if (pick.Token.size() == token.size() && FastCompareStringWithString(pick.Token, token)) return &pick.Text;
    return nullptr;
}

const std::string* BracketParser::FindRepeatedChoice(std::string_view token) const {
    int number = token == "<rb>" || token == "<rb1>" ? 1 : token == "<rb2>" ? 2 : token == "<rb3>" ? 3 : 0;
    if (number == 0) return nullptr;
    for (const Pick& pick : picks)
        if (pick.IsChoice && --number == 0) return &pick.Text;
    return nullptr;
}

const std::string& BracketParser::Remember(std::string_view token, std::string text, bool isChoice) {
    return picks.emplace_back(Pick{std::string(token), std::move(text), isChoice}).Text;
}

std::optional<std::string> BracketParser::DrawNumber(std::string_view token) {
    const auto draw = [&](std::string_view keyword, int scale) -> std::optional<int> {
        if (!token.starts_with(keyword)) return {};
        const char* const end = token.data() + token.size() - 1;
        int lowest = 0, highest = 0;
        const auto first = std::from_chars(token.data() + keyword.size(), end, lowest);
        if (first.ec != std::errc() || first.ptr == end || *first.ptr != '-') return {};
        const auto second = std::from_chars(first.ptr + 1, end, highest);
        if (second.ec != std::errc() || second.ptr != end || std::max(lowest, highest) > 100'000'000) return {};
        return lowest * scale + GetRandomNumber(0, (highest - lowest) * scale + 1);
    };
    if (const auto number = draw("<num", 1)) return NumberGroupingStringForAmount(*number);
    if (const auto amount = draw("<currency", 1)) return CurrencyStringForAmount(*amount);
    if (const auto tenths = draw("<decnum", 10))
        return std::to_string(*tenths / 10) + "." + std::to_string(*tenths % 10);
    return {};
}

// ---- Tokens with a name

namespace {

const SimPlace* HeroPlace() {
    return GameManager::Hero() ? GameManager::Hero()->PlaceOfResidence : nullptr;
}

const DataCountry& HeroCountry() {
    return *Surroundings::HeroCountry();
}

// What somebody calls the hero, or gives it.
template <class Draw>
std::string ForHero(Draw draw) {
    const SimSuperPetHero* hero = GameManager::Hero();
    return hero && hero->PetType() ? draw(*hero, hero->PetType()->SuperPetType) : "";
}
std::string Insult(const SimSuperPetHero& hero, SUPER_PET_TYPE species) {
    return TextOf(DataHub::GetRandomSuperPetInsult(species, hero.Gender, Arg::IsFixed{hero.IsTeasedForBeingFixed()}),
                  &DataSuperPetInsult::Insult);
}
std::string Compliment(const SimSuperPetHero& hero, SUPER_PET_TYPE species) {
    return TextOf(DataHub::GetRandomSuperPetCompliment(species, hero.Gender), &DataSuperPetCompliment::Compliment);
}
std::string Treat(const SimSuperPetHero&, SUPER_PET_TYPE species) {
    return TextOf(DataHub::GetRandomTreat(species), &DataTreat::Item);
}

std::string NameOf(const DataDrug* drug) {
    return drug ? drug->GetNameOrNickname() : "";
}

std::string Car() {
    const DataCarModel* car = DataHub::GetRandomCarModel();
    return car ? car->Make + " " + car->Model : "";
}

const Query<DataAlcohol> Drink{
    "<alcohol>", DataHub::AlcoholSet, {}, {.When = [](const DataAlcohol& drink) { return !drink.Indefinite.empty(); }}};
const Query<DataCountry, std::string_view> OtherCountry{
    "<country-other>",
    DataHub::CountrySet,
    {DataHub::Where<std::string_view>(
        "country", {""}, [](const DataCountry& country, std::string_view name) { return country.Name != name; })},
    {.When = [](const DataCountry& country, std::string_view) { return !DataHub::AreAtWar(country, HeroCountry()); }}};
const Query<DataCelebrity, GENDER> CelebrityOfGender{
    "<celebrity-male>, <celebrity-female>",
    DataHub::CelebritySet,
    {DataHub::Equals("gender", &DataCelebrity::Gender, {GENDER::MALE, GENDER::FEMALE})}};

}  // namespace

std::span<const BracketParser::NamedToken> BracketParser::NamedTokens() {
    // The third column: drawn once, the same in all texts of the event.
    using Parser = BracketParser&;
    static constexpr NamedToken TOKENS[] = {
        {"<hero-name>", false, [](Parser) { return GameManager::Hero() ? GameManager::Hero()->Name.Name : ""; }},
        {"<random-full-name>", true,
         [](Parser) {
             return HeroCountry()
                 .GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(GENDER::BOTH, false, false)
                 .FullName();
         }},
        {"<random-first-name>", true, [](Parser) { return HeroCountry().GetRandomFirstNameForGender(GENDER::BOTH); }},
        {"<random-first-name-male>", true,
         [](Parser) { return HeroCountry().GetRandomFirstNameForGender(GENDER::MALE); }},
        {"<random-first-name-female>", true,
         [](Parser) { return HeroCountry().GetRandomFirstNameForGender(GENDER::FEMALE); }},
        {"<random-surname>", true, [](Parser) { return HeroCountry().GetRandomLastNameAndCanBeCustom(true); }},
        {"<insult>", true, [](Parser) { return ForHero(Insult); }},
        {"<compliment>", true, [](Parser) { return ForHero(Compliment); }},
        {"<treat>", true, [](Parser) { return ForHero(Treat); }},
        {"<alcohol>", true, [](Parser) { return TextOf(Drink(), &DataAlcohol::Indefinite); }},
        {"<drug>", true, [](Parser) { return NameOf(DataHub::GetRandomDrug()); }},
        {"<drug-illegal>", true, [](Parser) { return NameOf(DataHub::GetRandomIllegalDrug()); }},
        {"<car-type>", true, [](Parser) { return Car(); }},
        {"<random-person>", true,
         [](Parser) {
             return TextOf(DataHub::GetRandomStreetPersonAndMustBeInNeed(Arg::MustBeInNeed{false}),
                           &DataStreetPerson::DescriptionString);
         }},
        {"<random-person-indefinite>", false,
         [](Parser parser) { return AddIndefiniteArticleToString(parser.ValueOf("<random-person>")); }},
        {"<body-part>", true,
         [](Parser) {
             return DataHub::GetRandomAssaultableBodyPartForGender(GameManager::Hero() ? GameManager::Hero()->Gender
                                                                                       : GENDER::BOTH);
         }},
        {"<city>", false, [](Parser) { return HeroPlace() ? HeroPlace()->City : ""; }},
        {"<country>", false, [](Parser) { return HeroCountry().FullName(); }},
        {"<country-adjectival>", false, [](Parser) { return HeroCountry().Adjectival; }},
        {"<country-possessive>", false, [](Parser) { return AddPossessionToNameString(HeroCountry().FullName()); }},
        {"<country-other>", true,
         [](Parser) {
             const DataCountry* country = OtherCountry(HeroCountry().Name);
             return country ? country->FullName() : "";
         }},
        {"<country-other-possessive>", false,
         [](Parser parser) { return AddPossessionToNameString(parser.ValueOf("<country-other>")); }},
        {"<musician>", true, [](Parser) { return DataHub::GetRandomMusician(); }},
        {"<musician-indefinite>", false,
         [](Parser parser) { return AddIndefiniteArticleToString(parser.ValueOf("<musician>")); }},
        {"<celebrity>", true, [](Parser) { return TextOf(DataHub::GetRandomCelebrity(), &DataCelebrity::Name); }},
        {"<celebrity-male>", true,
         [](Parser) { return TextOf(CelebrityOfGender(GENDER::MALE), &DataCelebrity::Name); }},
        {"<celebrity-female>", true,
         [](Parser) { return TextOf(CelebrityOfGender(GENDER::FEMALE), &DataCelebrity::Name); }},
    };
    return TOKENS;
}

std::string BracketParser::ValueOf(std::string_view token) {
    for (const NamedToken& named : NamedTokens())
        if (named.Token == token) return ValueOf(named);
    return "";
}

}  // namespace Tavrine
