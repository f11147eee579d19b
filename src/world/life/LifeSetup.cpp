// How a life begins: the hero, the world around it, and the first lines of its log.
#include <algorithm>
#include <vector>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/text/English.h"
#include "core/text/Numbers.h"
#include "data/DataCountry.h"
#include "lists/LifeInterface.h"
#include "meta/GameVars.h"
#include "meta/SaveGameManager.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/CustomHero.h"
#include "world/life/KennelSuperPet.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/telling/BracketParser.h"
#include "world/telling/Money.h"

namespace Tavrine {

using GameReference::AddIndefiniteArticleToString;
using GameReference::LonghandStringForAmount;

void Life::Create() {
    GameManager::Vars().LivesStarted++;
    GameManager::Vars().SaveGameVars();
}

void Life::BeginSetup(META_LIFE_TYPE type) {
    MetaLifeType = type;
    MetaGenerationID = GameReference::GetRandomIdentifier();
    MetaHeroID = GameReference::GetRandomIdentifier();
    Hero = Objects.Make<SimSuperPetHero>();
}

void Life::SetupNewRandomHero() {
    BeginSetup(META_LIFE_TYPE::RANDOM);
    MetaLastBootupVersion = MetaStartLifeVersion = GameManager::Version;
    Hero->CreateRandom();
    SetupEverythingElseForNewHeroWithCustomEmoji("");
}

void Life::SetupNewCustomHero(const CustomHero& choice) {
    BeginSetup(META_LIFE_TYPE::CUSTOM);
    Hero->CreateCustom(choice);
    SetupEverythingElseForNewHeroWithCustomEmoji(choice.LookText);
}

void Life::SetupNewKennelLife(KennelSuperPet& record) {
    BeginSetup(META_LIFE_TYPE::KENNEL);
    Hero->CreateFromKennel(record);
    SetupEverythingElseForNewHeroWithCustomEmoji(record.VodozoString);
}

// Cards and the log's view are not saved; they begin anew.
void Life::SetupFromSavedState() {
    IncrementAgeScenariosInProgress = false;
    LifeLog.RefreshUI();
}

bool Life::KeepsItsSlot() const {
    return Hero->Age > 0 || MetaLifeType == META_LIFE_TYPE::KENNEL;
}

void Life::SetupEverythingElseForNewHeroWithCustomEmoji(const std::string& customEmoji) {
    const SUPER_PET_TYPE species = Hero->PetType()->SuperPetType;
    if (!customEmoji.empty())
        Hero->EmojiScript = Objects.Make<SuperPetEmojiScript>(customEmoji, species, Hero->PetType()->Breed);
    Death.SetupOrganicNaturalDeathForHeroOfSuperPetTypeInHabitatWithLifeExpectancy(species,
                                                                                   Hero->GetPossibleNaturalDeathAge());
    Past.UsedPetNameArray.push_back(Hero->Name.Name);
    SetupPlaces();

    SimPlace& home = *Hero->PlaceOfResidence;
    home.SetupCompaniesAndHabitats();
    Habitat = home.GetAHabitatForType(Hero->HabitatTypeAtBirth);
    Habitat->SetupForHeroType(species);
    Habitat->SetHeroKnowsAllAnimals();
    // A female hero may meet a male outside from the start.
    if (Habitat->HabitatType != HABITAT::STREET && Hero->Gender == GENDER::FEMALE) {
        home.GetAHabitatForType(HABITAT::STREET)->SetupForHeroType(species);
    }
    FinishSetupAndLogBirth();
}

// The place of birth, and a port in every other country that has one: ships go there.
void Life::SetupPlaces() {
    AllPlacesArray = {Hero->PlaceOfBirth};
    for (const DataCountry& country : DataHub::CountrySet) {
        if (country.Code == Hero->PlaceOfBirth->CountryCode) continue;
        const std::string port = country.GetRandomPortCity();
        if (port.empty()) continue;
        SimPlace* place = Objects.Make<SimPlace>();
        place->SetCountry(country);
        place->City = port;
        AllPlacesArray.push_back(place);
    }
}

// ---- The birth lines

namespace {

// "three other dogs", "a cat" and "two birds": whom a stray or a shelter animal lives with.
std::vector<std::string> NeighborPhrases(const SimHabitat& habitat, SUPER_PET_TYPE heroSpecies) {
    std::vector<std::string> phrases;
    const bool heroIsCat = heroSpecies == SUPER_PET_TYPE::CAT;
    const auto same =
        std::count_if(habitat.SuperPetArray.begin(), habitat.SuperPetArray.end(),
                      [&](const SimSuperPet* animal) { return animal->PetType()->SuperPetType == heroSpecies; });
    const int others = static_cast<int>(habitat.SuperPetArray.size()) - static_cast<int>(same);
    if (same > 0) {
        phrases.push_back(LonghandStringForAmount(same) + " other " + (heroIsCat ? "cat" : "dog") +
                          (same > 1 ? "s" : ""));
    }
    if (others > 1) phrases.push_back(LonghandStringForAmount(others) + (heroIsCat ? " dogs" : " cats"));
    if (others == 1) phrases.push_back(AddIndefiniteArticleToString(heroIsCat ? "dog" : "cat"));

    constexpr std::pair<PET_ANIMAL, const char*> SMALL_PETS[] = {
        {PET_ANIMAL::BIRD, "birds"},       {PET_ANIMAL::FISH, "fish"},        {PET_ANIMAL::RODENT, "rodents"},
        {PET_ANIMAL::RABBIT, "rabbits"},   {PET_ANIMAL::SNAKE, "snakes"},     {PET_ANIMAL::TURTLE, "turtles"},
        {PET_ANIMAL::BIG_CAT, "big cats"}, {PET_ANIMAL::PRIMATE, "primates"},
    };
    for (const auto& [kind, plural] : SMALL_PETS) {
        const SimPet* first = nullptr;
        int count = 0;
        for (const SimPet* pet : habitat.PetArray) {
            if (pet->Animal != kind) continue;
            if (count++ == 0) first = pet;
        }
        if (count > 1)
            phrases.push_back(LonghandStringForAmount(count) + " " + plural);
        else if (first)
            phrases.push_back(AddIndefiniteArticleToString(first->PetString()));
    }
    return phrases;
}

std::string Introduction(const SimPerson& person) {
    return person.Name.FullName() + ", " + AddIndefiniteArticleToString(person.DescriptiveOccupationString()) +
           " (age " + std::to_string(person.Age) + ")";
}

void LogHousehold(LifeLog& log, const SimHabitat& household) {
    const SimPerson* owner = household.GetMainHuman();
    if (!owner) return;
    const SimPerson* spouse = owner->Spouse && owner->Spouse->Alive ? owner->Spouse : nullptr;
    if (spouse) {
        log.Log("My owners are " + Introduction(*owner) + ", and " +
                owner->PronounStringForType(PRONOUN_TYPE::HIS_HER) + " " + spouse->SpouseString() + ", " +
                Introduction(*spouse) + ".");
    } else {
        log.Log("My owner is " + Introduction(*owner) + ".");
    }
    const std::string they = spouse ? "They" : owner->PronounStringForType(PRONOUN_TYPE::HE_SHE_CAPITALIZED);
    const std::string have = spouse ? " have " : " has ";

    std::vector<std::string> children;
    for (const SimPerson* child : owner->ChildArray) {
        if (!child->LivesWithParents()) continue;
        children.push_back(child->Name.FirstName + " (age " + std::to_string(child->Age) + ")");
    }
    if (!children.empty()) {
        log.Log(they + have + LonghandStringForAmount(children.size()) +
                (children.size() > 1 ? " children" : " child") +
                " living at home: " + GameReference::GroupedStringForStringArray(children) + ".");
    }

    std::vector<std::string> pets;
    for (const SimSuperPet* animal : household.SuperPetArray) {
        pets.push_back(AddIndefiniteArticleToString(animal->BreedString()) + " named " + animal->Name.Name);
    }
    for (const SimPet* pet : household.PetArray) {
        pets.push_back(AddIndefiniteArticleToString(pet->PetString()) + " named " + pet->Name);
    }
    if (!pets.empty()) {
        log.Log(they + (children.empty() ? "" : " also") + have + LonghandStringForAmount(pets.size()) + " other " +
                (pets.size() > 1 ? "pets: " : "pet: ") + GameReference::GroupedStringForStringArray(pets) + ".");
    }
}

}  // namespace

// "I was born a male beagle in Lima, Peru." and, mostly, what was special about it.
std::string Life::BirthSentence() {
    const SUPER_PET_TYPE species = Hero->PetType()->SuperPetType;
    const std::string place = Hero->PlaceOfBirth->Description();
    GameVars& vars = GameManager::Vars();
    const bool seasonedPlayer = vars.LivesCompleted >= 2 && vars.MinutesSinceInstall() >= 10;
    std::string sentence;
    if (species == SUPER_PET_TYPE::DOG && Hero->Gender == GENDER::FEMALE && seasonedPlayer) {
        sentence = "I was born " + AddIndefiniteArticleToString(Hero->BreedString()) + " bitch in " + place + ".";
    } else {
        sentence = "I was born a " + Hero->GenderString() + " " + Hero->BreedString() + " in " + place + ".";
    }

    const std::string& breed = Hero->PetType()->Breed;
    const DataSuperPetBirthCircumstance* circumstance =
        DataHub::GetRandomBirthCircumstanceForSuperPetAndBreedStringAndHabitat(
            species, Arg::Breed{breed}, Habitat->HabitatType,
            Arg::IsFromKennel{MetaLifeType == META_LIFE_TYPE::KENNEL});
    if (!circumstance) return sentence;
    const int price = static_cast<int>(Hero->PetValue() * 0.8f) / 5 * 5;
    BracketParser parser;
    parser.BodyBracketDictionary = {
        {"<company>", Habitat->Name},
        {"<breed>", breed},
        {"<value>", GameReference::CurrencyStringForAmount(std::max(price, 1))},
    };
    const std::string special = parser.GetParsedBodyString(circumstance->Circumstance);
    return special.empty() ? sentence : sentence + " " + special;
}

void Life::FinishSetupAndLogBirth() {
    LifeLog.Log(BirthSentence() + "\n");
    LifeLog.Log("My name is " + Hero->Name.Name + ".");
    // "with two other dogs and a cat", or nothing for a hero on its own.
    const auto company = [this](const std::string& with) {
        const auto phrases = NeighborPhrases(*Habitat, Hero->PetType()->SuperPetType);
        return phrases.empty() ? "." : with + GameReference::GroupedStringForStringArray(phrases) + ".";
    };
    switch (Habitat->HabitatType) {
        case HABITAT::STREET:
            LifeLog.Log("I live as a stray on " + Habitat->Name + company(" in a neighborhood I share with "));
            break;
        case HABITAT::SHELTER:
            LifeLog.Log("I am awaiting my destiny in " + Habitat->Name + company(" with "));
            break;
        case HABITAT::PET_STORE:
            LifeLog.Log("I am for sale at " + Habitat->Name + " for " +
                        GameReference::CurrencyStringForAmount(Hero->PetStoreValue) + ".");
            break;
        case HABITAT::HOUSEHOLD:
            LogHousehold(LifeLog, *Habitat);
            break;
        case HABITAT::UNKNOWN:
            break;
    }
    LifeInterface::RefreshUI();
    LifeLog.QueueBlankLine();
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(true);
}

}  // namespace Tavrine
