/*
 * Turns a super pet into a flat record and that record into JSON text and back. A single list of
 * fields serves saving, writing and reading, so the three can't drift apart. Writing copies the
 * values as they are, but reading takes each through a Read overload that limits or replaces what
 * doesn't fit, and then mends the names. Text that isn't a JSON object, or that lacks an Index,
 * gives no record.
 */
#include "world/life/KennelSuperPet.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "core/GameManager.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/Letters.h"
#include "data/Countries.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

namespace {

// The first limit counts bytes, as it is held against a std::string's size. The second counts
// whole characters, since names are cut after decoding.
constexpr size_t LONGEST_TEXT = 2000, LONGEST_NAME = 30;
// Stands in for an attribute that is absent or not a number.
constexpr float USUAL_ATTRIBUTE = 50;

// Each string is the key in both the save and the JSON, so renaming one loses the value in older
// data. The order here is also the order in the JSON. A field of a new type needs a Read overload
// of its own.
template <class Visit>
void EachField(KennelSuperPet& record, Visit&& visit) {
    visit("Version", record.Version);
    visit("Name", record.Name);
    visit("Index", record.Index);
    visit("IsPurebredMix", record.IsPurebredMix);
    visit("Gender", record.Gender);
    visit("HabitatType", record.HabitatType);
    visit("CountryCode", record.CountryCode);
    visit("City", record.City);
    visit("Att_happiness", record.Att_happiness);
    visit("Att_health", record.Att_health);
    visit("Att_intelligence", record.Att_intelligence);
    visit("Att_appearance", record.Att_appearance);
    visit("Att_respect", record.Att_respect);
    visit("MaxFightingAttribute", record.MaxFightingAttribute);
    visit("VodozoString", record.VodozoString);
    visit("DateRedeemed", record.DateRedeemed);
    visit("IsAvailable", record.IsAvailable);
}

// ---- What a stranger has written

void Read(const nlohmann::json& value, std::string& text) {
    // Text that is too long is skipped whole, not cut, and the record keeps its default.
    if (value.is_string() && value.get_ref<const std::string&>().size() <= LONGEST_TEXT) value.get_to(text);
}

void Read(const nlohmann::json& value, bool& flag) {
    // Only the JSON literal true counts; 1 and "true" both give false.
    flag = value == true;
}

void Read(const nlohmann::json& value, float& attribute) {
    // Clamps as a double before narrowing, so a huge number doesn't overflow the float. 250
    // becomes 100 and null becomes 50.
    attribute = value.is_number() ? static_cast<float>(std::clamp(value.get<double>(), 0.0, 100.0)) : USUAL_ATTRIBUTE;
}

void Read(const nlohmann::json& value, GENDER& gender) {
    // Whatever isn't the number for FEMALE, null included, ends as MALE.
    gender = value == static_cast<int>(GENDER::FEMALE) ? GENDER::FEMALE : GENDER::MALE;
}

void Read(const nlohmann::json& value, HABITAT& habitat) {
    // Starts from the household, so an unknown number or a wrong type ends there.
    habitat = HABITAT::HOUSEHOLD;
    for (const HABITAT other : {HABITAT::STREET, HABITAT::SHELTER, HABITAT::PET_STORE}) {
        if (value == static_cast<int>(other)) habitat = other;
    }
}

// Without markup, tokens or line breaks. It begins with a letter or digit, or is empty.
std::string PlainName(std::string_view text) {
    std::u32string name;
    for (const char32_t character : Letters::Decode(text)) {
        // Joining characters count only once something has been kept, which drops leading blanks
        // and dashes. " -Rex <3" becomes "Rex 3": the bracket goes, the digit stays.
        const bool joins =
            !name.empty() && std::u32string_view(U" .-'\u2019").find(character) != std::u32string_view::npos;
        if (Letters::IsLetter(character) || Letters::IsDigit(character) || joins) name += character;
        // Stops at 30 characters. The cut may land just behind a space, so trailing spaces are
        // removed afterwards.
        if (name.size() == LONGEST_NAME) break;
    }
    while (name.ends_with(' ')) name.pop_back();
    return Letters::Encode(name);
}

void MendNames(KennelSuperPet& record) {
    record.Name = PlainName(record.Name);
    if (record.Name.empty()) record.Name = "Stranger";
    const DataCountry* country = DataHub::GetCountryForCountryCode(record.CountryCode);
    // Decided before the fallback country is chosen, so that a city from an unknown country isn't
    // placed in the fallback one.
    record.City = country ? PlainName(record.City) : "";
    // The data must contain this country, and the country used must have a city, because neither
    // is tested below.
    if (!country) country = DataHub::GetCountryForCountryCode("us");
    record.CountryCode = country->Code;
    if (record.City.empty()) record.City = country->Cities.front();
}

}  // namespace

// Saving walks the same list as the JSON but without the Read overloads, so values pass here
// unchecked.
void KennelSuperPet::Fields(FieldVisitor& visit) {
    EachField(*this, visit);
}

// The animal must have a place of residence. A missing face becomes an empty string, and
// DateRedeemed isn't set, so it keeps its default.
KennelSuperPet KennelSuperPet::Of(const SimSuperPet& animal) {
    const SuperPetEmojiScript* face = SuperPetEmojiScript::Of(animal);
    return {.Version = GameManager::Version,
            .Name = animal.Name.Name,
            .Index = animal.Index,
            .IsPurebredMix = animal.IsPurebredMix,
            .Gender = animal.Gender,
            .HabitatType = animal.HabitatTypeAtBirth,
            .CountryCode = animal.PlaceOfResidence->CountryCode,
            .City = animal.PlaceOfResidence->City,
            .Att_happiness = animal.Att_happiness,
            .Att_health = animal.Att_health,
            .Att_intelligence = animal.Att_intelligence,
            .Att_appearance = animal.Att_appearance,
            .Att_respect = animal.Att_respect,
            .MaxFightingAttribute = animal.MaxFightingAttribute,
            .VodozoString = face ? face->GetData() : "",
            .IsAvailable = true};
}

std::string KennelSuperPet::ToJson() const {
    nlohmann::ordered_json object;
    // EachField takes a record it may change, so this const method hands it a copy.
    KennelSuperPet record = *this;
    EachField(record, [&](const char* name, const auto& field) { object[name] = field; });
    // The key already exists, so it keeps its place in the order and only its value turns to null.
    // FromJson passes over that null, as it isn't a string.
    if (VodozoString.empty()) object["VodozoString"] = nullptr;
    return object.dump();
}

std::optional<KennelSuperPet> KennelSuperPet::FromJson(std::string_view text) {
    // With the last argument false, broken text yields a discarded value instead of an exception.
    // That value isn't an object, so the next test catches it along with arrays and bare numbers.
    nlohmann::json object = nlohmann::json::parse(text, nullptr, false);
    if (!object.is_object()) return std::nullopt;
    KennelSuperPet record;
    // Indexing adds a null for a missing key, which is why the object isn't const. Missing and
    // null fields thus take the same path: a text keeps its default, an attribute becomes 50.
    EachField(record, [&](const char* name, auto& field) { Read(object[name], field); });
    // The Index is the one field without a substitute.
    if (record.Index.empty()) return std::nullopt;
    MendNames(record);
    return record;
}

}  // namespace Tavrine
