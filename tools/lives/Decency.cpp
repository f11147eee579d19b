/*
 * Finds lewd lines and cards that concern somebody young. The check of a text mostly looks for
 * lewd words first and then for the young one: the hero, the subject of the card, and at last the
 * names in the text. The check of a card goes by its class name and may also blame children at
 * home or childish words in the body. Fault makes the sentence and stays empty without a young
 * one, so the helpers simply pass names along. Both checks read the hero and the habitat of the
 * current life, which must be set.
 */
#include "Decency.h"

#include <algorithm>
#include <cctype>
#include <map>
#include <span>

#include "core/GameManager.h"
#include "core/text/Letters.h"
#include "data/DogsAndCats.h"
#include "data/Fate.h"
#include "data/Work.h"
#include "data/YearTexts.h"
#include "scenarios/framework/Scenario.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimVeterinaryClinic.h"

using namespace Tavrine;

namespace {

// "My mate, Rex," only says who somebody is.
constexpr std::string_view LEWD_WORDS[] = {
    "hump",  "Hump",    "humps",   "humped",    "humping", "to mate",    "mated", "mating",    "a mate",
    "mount", "mounted", "in heat", "into heat", "butt",    "crotch",     "groin", "back end",  "lower lip",
    "lover", "naked",   "nude",    "sex",       "sexual",  "prostitute", "pimp",  "Threesome", "pheromones"};

// Harmless among the grown.
constexpr std::string_view TITLES_FOR_GROWN_UPS[] = {
    "Tastes...salty",      "Kisses all around",    "Soft rubs",       "Rubbed with love",     "Nestled in their neck",
    "Give me some sugar",  "Ooh that feels right", "Ooh that's good", "Strangely satisfying", "Turn back around",
    "That felt good huh?", "Like what you see?"};

// Looked for as parts of a class name, with capitals as written: "Mate" would also hit a class
// with "Material" in its name, so compare a new entry with the names of the other cards.
constexpr std::string_view CARDS_FOR_GROWN_UPS[] = {"Mate",      "Heat",       "Scent",     "Hump",
                                                    "Threesome", "Prostitute", "PartyDrug", "Addiction"};

// What goes on in the house where the hero lives, and a child might too.
constexpr std::string_view VICES_AT_HOME[] = {"OwnerCheats", "HiresProstitute", "OwnerDrug"};

// Where these are, children are, and nothing lewd.
constexpr std::string_view CHILDISH_WORDS[] = {"family",    "children",    "kids",  "school", "playground", "sandbox",
                                               "ice cream", "wading pool", "candy", "toys",   "birthday"};

bool HasWord(std::string_view text, std::string_view word) {
    // At the start of the text, at - 1 wraps round to the largest size_t, which is past the end
    // and so counts as no letter.
    const auto isLetter = [text](size_t at) {
        return at < text.size() && std::isalpha(static_cast<uint8_t>(text[at]));
    };
    // A hit inside a longer word doesn't end the search: in "sexual sex" the word "sex" is refused
    // at 0, where a "u" follows, and found at 7.
    for (size_t at = text.find(word); at != text.npos; at = text.find(word, at + 1)) {
        if (!isLetter(at - 1) && !isLetter(at + word.size())) return true;
    }
    return false;
}

bool HasAnyOf(std::span<const std::string_view> parts, std::string_view name) {
    return std::ranges::any_of(parts, [name](std::string_view part) { return name.find(part) != name.npos; });
}

std::string ChildAtHome() {
    for (const SimPerson* one : GameManager::Inst().Life->Habitat->GetAllAliveHumans()) {
        if (one->Age < ADULT_AGE) return one->Name.FirstName + " of the house";
    }
    return "";
}

std::string YoungSubject(const Scenario* card) {
    if (!card) return "";
    if (card->FocusPerson && card->FocusPerson->Age < ADULT_AGE) return card->FocusPerson->Name.FirstName;
    if (card->FocusSuperPet && !card->FocusSuperPet->IsGrownUp()) return card->FocusSuperPet->Name.Name;
    if (card->FocusPet && !card->FocusPet->IsGrownUp()) return card->FocusPet->Name;
    return "";
}

std::string YoungActor(const Scenario* card) {
    return GameManager::Hero()->IsGrownUp() ? YoungSubject(card) : "the hero";
}

// The longest come first: the kitten Esther isn't meant by "Esther Sithole", nor Mama by "Mama Cat".
struct LongestFirst {
    bool operator()(const std::string& one, const std::string& other) const {
        // The sizes are crossed, so the longer name sorts first: "Esther Sithole" against "Esther"
        // compares 6 with 14. Equal lengths fall back to the alphabet, or two names of one length
        // would count as the same key.
        return std::pair(other.size(), one) < std::pair(one.size(), other);
    }
};
// Whether a name may mean somebody grown.
using Names = std::map<std::string, bool, LongestFirst>;

// A new name starts as false, and one grown bearer makes it true for good. If a child of 9 and a
// woman of 40 share a name, it accuses nobody.
void AddLongNames(Names& names, const SimPerson* person) {
    if (!person) return;
    for (const std::string& name : {person->Name.FullName(), person->HonorificString(), "Dr. " + person->Name.LastName})
        names[name] |= person->Age >= ADULT_AGE;
}

// Outside the hero's home nobody is called by a first name alone.
Names AllNames(const Life& life, const Scenario* card) {
    Names names;
    // Breeds count as grown, so YoungOneNamedIn cuts them out before it looks for shorter names
    // inside them.
    for (const DataSuperPetType& type : DataHub::SuperPetTypeSet) names[type.Breed] = true;
    for (const SimPlace* place : life.AllPlacesArray) {
        AddLongNames(names, place->MailCarrierPerson);
        if (place->VetClinic) AddLongNames(names, place->VetClinic->Vet);
        for (const SimHabitat* habitat : place->HabitatArray) {
            for (const SimPerson* one : habitat->GetAllAliveHumans()) AddLongNames(names, one);
        }
    }
    for (const SimPerson* one : life.Habitat->GetAllAliveHumans()) names[one->Name.FirstName] |= one->Age >= ADULT_AGE;
    for (const SimSuperPet* one : life.Habitat->SuperPetArray) names[one->Name.Name] |= one->IsGrownUp();
    for (const SimPet* one : life.Habitat->PetArray) names[one->Name] |= one->IsGrownUp();
    if (!card) return names;
    AddLongNames(names, card->FocusPerson);
    if (const SimSuperPet* one = card->FocusSuperPet) names[one->Name.Name] |= one->IsGrownUp();
    return names;
}

// Takes a copy because grown names are cut out of it, longest first. In "Esther Sithole met
// Esther" the grown woman goes, and the Esther that is left is the kitten.
std::string YoungOneNamedIn(std::string text, const Scenario* card) {
    for (const auto& [name, isGrown] : AllNames(*GameManager::Inst().Life, card)) {
        if (!HasWord(text, name) || text.starts_with(name + " my ")) continue;  // "Flash my butt" calls no Flash
        if (!isGrown) return name;
        for (size_t at; (at = text.find(name)) != text.npos;) text.erase(at, name.size());
    }
    return "";
}

// Of work that is kept from a young hero.
bool TellsOfWorkForGrownUps(std::string_view text) {
    if (GameManager::Hero()->IsGrownUp()) return false;
    // Careers are tried as the table spells them and in small letters, as they stand within a
    // sentence.
    return std::ranges::any_of(DataHub::CareerSet, [text](const DataCareer& row) {
        return row.CouldUpsetParents && (HasWord(text, row.Career) || HasWord(text, Letters::ToLower(row.Career)));
    });
}

// A joke about what the vet has taken away, while the hero is young.
bool TeasesTheNeutered(std::string_view text) {
    if (!GameManager::Hero()->Fixed || GameManager::Hero()->IsGrownUp()) return false;
    const auto tells = [text](std::string_view row) {
        // Only the part before the first "<" is compared, since a token there would have been
        // filled in by the time the text is told. A row that starts with one leaves an empty
        // beginning, which would be found in any text.
        const std::string_view beginning = row.substr(0, row.find('<'));
        return !beginning.empty() && text.find(beginning) != text.npos;
    };
    for (const DataSuperPetInsult& row : DataHub::SuperPetInsultSet) {
        if (row.MustBeNeutered && (tells("called you " + row.Insult) || tells("called me " + row.Insult))) return true;
    }
    for (const DataFillerHero& row : DataHub::FillerHeroSet) {
        if (row.MustBeNeutered && tells(row.TheString)) return true;
    }
    for (const DataWitchDoctorFee& row : DataHub::WitchDoctorFeeSet) {
        if (row.Unfixed && (tells(row.Scenario) || tells(row.LogVersion))) return true;
    }
    return false;
}

std::string Fault(const std::string& young, std::string_view what) {
    return young.empty() ? "" : "is for grown-ups, and " + young + " is young: " + std::string(what);
}

}  // namespace

std::string IndecencyOf(std::string_view text, const Scenario* card) {
    if (text.starts_with("Sexuality")) return Fault(YoungSubject(card), text);  // a row of a profile
    // Only names before the phrase count, since that is where the one who comes out is named.
    if (const size_t at = text.find(" out of the closet"); at != text.npos) {
        return Fault(YoungOneNamedIn(std::string(text.substr(0, at)), card), text);
    }
    const auto isIn = [text](std::string_view word) { return HasWord(text, word); };
    const bool isLewd = std::ranges::any_of(LEWD_WORDS, isIn) || std::ranges::any_of(TITLES_FOR_GROWN_UPS, isIn) ||
                        TellsOfWorkForGrownUps(text) || TeasesTheNeutered(text);
    if (!isLewd) return "";
    const std::string actor = YoungActor(card);
    return Fault(actor.empty() ? YoungOneNamedIn(std::string(text), card) : actor, text);
}

std::string IndecencyOf(const Scenario& card) {
    const bool isVice = HasAnyOf(VICES_AT_HOME, card.ClassName);
    if (!isVice && !HasAnyOf(CARDS_FOR_GROWN_UPS, card.ClassName)) return "";
    const std::string body = card.Body.value_or("");
    std::string young = YoungActor(&card);
    if (young.empty()) young = YoungOneNamedIn(body, &card);
    // For a vice at home a child needn't be named: living in the house is enough.
    if (young.empty() && isVice) young = ChildAtHome();
    if (!young.empty()) return Fault(young, card.Title);
    const auto isIn = [&body](std::string_view word) { return HasWord(body, word); };
    // Nobody young was found, but the body may still speak of children's things or places. Fault
    // would stay empty here for want of a name, so the sentence is made on the spot.
    return std::ranges::any_of(CHILDISH_WORDS, isIn) ? "is for grown-ups, but happens among children: " + body : "";
}
