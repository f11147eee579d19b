/*
 * Builds the four lists behind the toolbar buttons: the hero's home, the scent database, the
 * dominance hierarchy and the activities. A UserSelects function passes a list builder to Show,
 * which notes the press and hands the screen a function that makes the list. The builders read the
 * current life through Now and GameManager and turn its people, animals and things into rows that
 * lead to a card or a further list. The first two gather their rows in groups and join these under
 * headings at the end. Many rows hold references to persons or animals, which must outlive the
 * list.
 */
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "core/text/Numbers.h"
#include "data/DogsAndCats.h"
#include "emoji/EmojiHub.h"
#include "lists/LifeInterface.h"
#include "meta/GameVars.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/Now.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/games/Games.h"
#include "scenarios/humans/Humans.h"
#include "scenarios/menus/Menus.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/AnimalSearch.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimCar.h"
#include "world/people/SimGhost.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"
#include "world/telling/Money.h"

namespace Tavrine::LifeInterface {

namespace {

using Rows = std::vector<ListItem>;
using Card = std::shared_ptr<Scenario>;

bool InShelter() {
    return Now::IsAt(HABITAT::SHELTER);
}
bool InPetStore() {
    return Now::IsAt(HABITAT::PET_STORE);
}

// Compares pointers, so it tells whether this very animal is among the residents; one with the
// same name doesn't count.
template <class T>
bool LivesHere(const std::vector<T*>& residents, const T* one) {
    return std::find(residents.begin(), residents.end(), one) != residents.end();
}

// Stable, so rows whose titles tie under Letters::ComesBefore keep the order in which they were
// added.
void SortByTitle(Rows& rows) {
    std::stable_sort(rows.begin(), rows.end(), [](const ListItem& one, const ListItem& other) {
        return Letters::ComesBefore(one.Title, other.Title);
    });
}

// Adds a group and its heading, if there is anybody in it.
void AddGroup(Rows& rows, const std::string& heading, Rows group) {
    // An empty group leaves no heading behind, so callers can pass their groups without checking
    // them first.
    if (group.empty()) return;
    rows.push_back(ListItem::Separator(heading));
    std::move(group.begin(), group.end(), std::back_inserter(rows));
}

// The animals of a list, by what they are to the hero.
struct AnimalGroups {
    Rows Offspring, Mates, Others;

    // Returns the group itself and not a copy, so a caller can push straight into it. Whatever is
    // neither offspring nor mate lands in Others, which puts an animal in exactly one group.
    Rows& Of(const SimSuperPet& animal) {
        const auto type = animal.GetRelationshipType();
        if (type == SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING) return Offspring;
        return type == SUPER_PET_RELATIONSHIP_TYPE::MATE ? Mates : Others;
    }
};

// ---- Rows of persons and animals. Each opens what the hero can do about that one.

ListItem PersonRow(SimPerson& person) {
    ListItem row;
    const std::string role = GameReference::CapitalizeString(person.RelationshipString());
    row.Subject = &person;
    // In a household people go by full name and age, elsewhere by honorific and role.
    const bool family = Now::IsAt(HABITAT::HOUSEHOLD);
    row.Title = family ? person.Name.FullName() : person.HonorificString();
    row.Subtitle = family ? "Age " + std::to_string(person.Age) : role;
    row.EmojiString = EmojiHub::EmojiForPersonAndShowSkullAfterDeath(person, true);
    // The role is copied because this function may run after PersonRow has returned. The person is
    // held by reference and has to live as long as the row.
    row.SelectionList = [&person, role] { return List{role, RelationshipItemArrayForHuman(person)}; };
    row.BarGraphTitle = "Relationship";
    row.BarGraphValue = person.HeroRelationshipStrength;
    return row;
}

// Both overloads must be declared above AnimalRow, whose call picks one by the animal's type. The
// relationship text can be empty here, and the pet string then serves as the title.
List ActionsFor(SimSuperPet& animal) {
    std::string title = Portraits::Relationship(animal);
    if (title.empty()) title = GameReference::CapitalizeString(animal.PetString());
    return List{title, RelationshipItemArrayForSuperPet(animal)};
}

List ActionsFor(SimPet& pet) {
    return List{GameReference::CapitalizeString(pet.PetString()), RelationshipItemArrayForPet(pet)};
}

template <class Animal>
ListItem AnimalRow(Animal& animal) {
    // Leaves Title and EmojiString to the caller, since the two animal types keep their names
    // differently: Name.Name for a SimSuperPet, plain Name for a SimPet.
    ListItem row;
    row.Subject = &animal;
    row.SelectionList = [&animal] { return ActionsFor(animal); };
    row.Subtitle = InPetStore() ? GameReference::CurrencyStringForAmount(animal.PetStoreValue)
                                : GameReference::CapitalizeString(animal.PetString());
    row.PrisonBarsOnEmoji = InShelter();
    row.BarGraphTitle = "Relationship";
    row.BarGraphValue = animal.HeroRelationshipStrength;
    row.GenderTag = animal.GetGenderTag();
    // The price as a number, for the sort in GetT1List. Sorting the currency text from high to low
    // would put 900 ahead of 1,200.
    if (InPetStore()) row.SortableVar = animal.PetStoreValue;
    return row;
}

// The two overloads let the row templates ask for a picture without knowing which type they hold.
// The defaults suit residents: a skull if dead, and not lost. ScentRow sets both flags itself.
std::string Picture(const SimSuperPet& animal, bool showSkull = true, bool lost = false) {
    return EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(animal, showSkull, lost);
}

std::string Picture(const SimPet& pet, bool showSkull = true, bool lost = false) {
    return EmojiHub::EmojiForPetAndShowSkullAfterDeathAndIsLocationUnknown(pet, showSkull, lost);
}

// ---- The household's things

Rows AssetRows(const SimHabitatHousehold& home) {
    Rows rows;
    // No house means no asset rows at all, so the cars are left out too.
    if (!home.House) return rows;
    const std::string your = home.HasSeveralOwners() ? "View your owners' " : "View your owner's ";
    SimHouse& house = *home.House;
    // The title is the first of three texts that isn't empty: the colorful name, the street
    // address, then a generated description. A house without a name but with an address is thus
    // listed by its address.
    std::string title = GameReference::CapitalizeString(house.ColorfulName);
    if (title.empty()) title = house.StreetAddress;
    if (title.empty()) {
        title = house.HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(false, true, false, true);
    }
    // Goes on the end of "View your owner's ", so it is asked for with all four flags off, where
    // the title above turned two on.
    const std::string kind =
        house.HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(false, false, false, false);
    rows.push_back(ListItem::Opens(title, EmojiHub::EmojiForHouse(&house), ProfileHouse(house), "", your + kind));
    for (SimCar* car : home.CarArray) {
        // Also continues the sentence and is therefore lowercased, though an acronym such as SUV
        // keeps its capitals.
        const std::string type = GameReference::ConvertToLowercaseExceptAcronym(car->TypeString());
        rows.push_back(
            ListItem::Opens(car->MakeAndModel(), EmojiHub::EmojiForCar(*car), ProfileCar(*car), "", your + type));
    }
    return rows;
}

Rows GhostRows(const SimHabitatHousehold& home) {
    Rows rows;
    if (!home.House) return rows;
    for (SimGhost* ghost : home.House->GhostArray) {
        ListItem row = ListItem::Opens(ghost->Name, ghost->EmojiString(),
                                       ScenarioRegistry::Make("ScenarioProfileGhost", ghost), ghost->GhostTypeString());
        row.BarGraphTitle = "Activeness";
        row.BarGraphValue = ghost->Att_activeness;
        row.BarGraphColorScheme = BAR_GRAPH_COLOR_SCHEME::HIGH_IS_RED;
        rows.push_back(std::move(row));
    }
    // Sorted here among themselves, because GetT1List appends the ghosts after its own sort is
    // done.
    SortByTitle(rows);
    return rows;
}

// Everybody at home: owners with their spouses and children, or the staff.
Rows PersonRows(const SimHabitat& home) {
    Rows rows;
    // Drops null as well as the dead, so an owner without a spouse needs no check at the call
    // below.
    const auto add = [&rows](SimPerson* person) {
        if (person && person->Alive) rows.push_back(PersonRow(*person));
    };
    for (SimPerson* person : home.HumanArray) {
        add(person);
        // Relatives come in only through the owners of a household. The test looks at the type and
        // not at Alive: a dead owner gets no row, but a living spouse and the children at home are
        // still listed.
        if (home.HabitatType != HABITAT::HOUSEHOLD || person->HumanType != HUMAN_TYPE::OWNER) continue;
        add(person->Spouse);
        for (SimPerson* child : person->ChildArray) {
            if (child->LivesWithParents()) add(child);
        }
    }
    return rows;
}

}  // namespace

// ---- Buttons

static void Show(int button, List (*make)(), bool isAvailable = true) {
    // The press is recorded before availability is looked at, so a button whose list isn't
    // available yet counts as well.
    GameManager::Vars().HasInteractedWithToolbar = true;
    Now::Life().NumToolbarButtonsUsed++;
    if (!isAvailable) return;
    // The screen gets a function, so the list reflects the state at the moment it is made. The
    // builder and the button number are captured by value, since Show may have returned by then.
    // The number marks the list with the button that opened it.
    GameManager::Inst().Screen->ShowList([=] {
        List list = make();
        list.ToolbarButton = button;
        return list;
    });
}

void UserSelectsT1Button() {
    // For a dead hero the gravestone takes the place of the home list. That path bypasses Show, so
    // it sets the interaction flag itself, and the life's button count stays as it was.
    if (GameManager::Hero()->Alive) return Show(1, GetT1List);
    GameManager::Vars().HasInteractedWithToolbar = true;
    GameManager::Inst().Screen->ShowGravestone();
}
void UserSelectsT2Button() {
    Show(2, GetT2List, IsT2ListAvailable());
}
void UserSelectsT3Button() {
    Show(3, GetT3List, IsT3ListAvailable());
}
void UserSelectsT4Button() {
    // Needs no availability check: Play, Tricks and Surrender are added in any habitat and at any
    // age, so this list is never empty.
    Show(4, GetT4List);
}

// ---- T1: where the hero lives

List GetT1List() {
    const SimHabitat& home = Now::Home();
    // Null unless the home is a household. This one pointer then decides the heading for the
    // people and whether ghosts and assets are listed.
    const auto* household = dynamic_cast<const SimHabitatHousehold*>(&home);
    Rows rows = {ListItem::Opens(home.Name, home.EmojiString(), ScenarioRegistry::Make("ScenarioProfileHabitat"), "",
                                 "View your home")};

    AnimalGroups groups;
    for (SimSuperPet* animal : home.GetAllAliveSuperPets()) {
        ListItem row = AnimalRow(*animal);
        row.Title = animal->Name.Name;
        row.EmojiString = Picture(*animal);
        row.ListItemTag = animal->InHeat ? LIST_ITEM_TAG::HEAT : LIST_ITEM_TAG::NONE;
        groups.Of(*animal).push_back(std::move(row));
    }
    for (SimPet* pet : home.GetAllAlivePets()) {
        ListItem row = AnimalRow(*pet);
        row.Title = pet->Name;
        row.EmojiString = Picture(*pet);
        groups.Others.push_back(std::move(row));
    }
    if (InPetStore()) {
        // Dearest first. Both kinds of animals come from AnimalRow, which sets the price in a pet
        // store, so the rows can be compared. With 350, 900 and 350 the order becomes 900, 350,
        // 350, and the two equal ones keep their places relative to each other.
        std::stable_sort(groups.Others.begin(), groups.Others.end(), [](const ListItem& one, const ListItem& other) {
            return one.SortableVar > other.SortableVar;
        });
    } else {
        // Only Others is sorted; offspring and mates stay in the order in which the home gives
        // them.
        SortByTitle(groups.Others);
    }
    // Added after the sort, so that the ghosts stand below the living animals of the same group.
    if (household) {
        Rows ghosts = GhostRows(*household);
        std::move(ghosts.begin(), ghosts.end(), std::back_inserter(groups.Others));
    }

    // The order of these calls is the order on the screen, below the row for the home itself. The
    // groups are moved from and must not be read afterwards.
    AddGroup(rows, household ? "Owners" : "Employees", PersonRows(home));
    AddGroup(rows, "Offspring", std::move(groups.Offspring));
    AddGroup(rows, "Mates", std::move(groups.Mates));
    AddGroup(rows, Now::IsOnDisplay() ? "Other Animals" : "Other Residents", std::move(groups.Others));
    if (household) AddGroup(rows, "Assets", AssetRows(*household));
    return List{home.TypeString(), std::move(rows)};
}

// ---- T2: everybody whom the hero has sniffed, wherever they are now

namespace {

std::string DiedYearsAgo(int years) {
    if (years == 0) return "Died this year";
    if (years == 1) return "Died last year";
    return "Died " + GameReference::NumberGroupingStringForAmount(years) + " years ago";
}

// `profile` and `lostProfile` name the card for an animal that is here, or dead, and for one that is
// elsewhere.
template <class Animal>
ListItem ScentRow(Animal& animal, const std::string& name, bool here, int yearsSinceDeath, const char* profile,
                  const char* lostProfile) {
    // A death shows only if the animal is here or the hero has heard of it. Otherwise a dead
    // animal elsewhere looks like any lost one, with no skull, its smell as second line and the
    // card for the lost. Testing Alive alone would tell the player what the hero doesn't know.
    const bool knownDead = !animal.Alive && (here || animal.HeroKnowsAboutDeath);
    ListItem row = ListItem::Opens(name, Picture(animal, knownDead, !here),
                                   ScenarioRegistry::Make(here || knownDead ? profile : lostProfile, &animal),
                                   GameReference::CapitalizeString(animal.PetString()));
    row.Subject = &animal;
    if (knownDead) {
        row.SecondLine = DiedYearsAgo(yearsSinceDeath);
    } else {
        row.SecondLine =
            "Smells like " + animal.GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(false, true);
        row.GenderTag = animal.GetGenderTag();
    }
    return row;
}

}  // namespace

List GetT2List() {
    Life& life = Now::Life();
    AnimalGroups groups;
    for (SimSuperPet* animal : life.GetAllSuperPetsArray()) {
        if (!IsInScentDatabase(animal)) continue;
        const bool here = LivesHere(life.Habitat->SuperPetArray, animal);
        // The age-ups count four to a year, and whole division drops the rest: 3 gives 0, "Died
        // this year"; 7 gives 1, "Died last year"; 9 gives 2, "Died 2 years ago". A SimPet already
        // keeps whole years, so its number is passed on undivided.
        ListItem row = ScentRow(*animal, animal->Name.Name, here, animal->AgeUpsSinceDeath / 4,
                                "ScenarioProfileSuperPet", "ScenarioProfileLostSuperPet");
        // Bars and heat are for living residents; an animal that is elsewhere or dead shows
        // neither.
        if (here && animal->Alive) {
            row.PrisonBarsOnEmoji = InShelter();
            row.ListItemTag = animal->InHeat ? LIST_ITEM_TAG::HEAT : LIST_ITEM_TAG::NONE;
        }
        groups.Of(*animal).push_back(std::move(row));
    }
    for (SimPet* pet : life.GetAllPetsArray()) {
        if (!IsInScentDatabase(pet)) continue;
        groups.Others.push_back(ScentRow(*pet, pet->Name, LivesHere(life.Habitat->PetArray, pet), pet->YearsSinceDeath,
                                         "ScenarioProfilePet", "ScenarioProfileLostPet"));
    }
    Rows rows;
    for (Rows* group : {&groups.Offspring, &groups.Mates, &groups.Others}) SortByTitle(*group);
    AddGroup(rows, "Offspring", std::move(groups.Offspring));
    AddGroup(rows, "Mates", std::move(groups.Mates));
    // With no offspring and no mates, the others fill the list without a heading, as there is
    // nothing to set them apart from.
    if (rows.empty())
        rows = std::move(groups.Others);
    else
        AddGroup(rows, "Other", std::move(groups.Others));
    return List{"Scent Database", std::move(rows)};
}

bool IsT2ListAvailable() {
    // Uses the same filter as GetT2List, so the button is available exactly when that list would
    // have a row. The array is kept in a local so that both iterators come from the same one.
    const auto animals = Now::Life().GetAllSuperPetsArray();
    if (std::any_of(animals.begin(), animals.end(), IsInScentDatabase)) return true;
    const auto pets = Now::Life().GetAllPetsArray();
    return std::any_of(pets.begin(), pets.end(), IsInScentDatabase);
}

void T2ListUnavailableAlert() {
    GameManager::Inst().Screen->ShowAlert(
        {.Title = "Scent Database", .Message = "Sniff other animals to add them to your Scent Database!"});
}

// ---- T3: the pecking order

template <class Animal>
static ListItem RankRow(int rank, const std::string& name, Animal& animal) {
    // The bar shows respect here, where AnimalRow shows the relationship. Subtitle, bars and heat
    // are left to GetT3List.
    ListItem row;
    row.Title = std::to_string(rank) + ". " + name;
    row.Subject = &animal;
    row.EmojiString = Picture(animal);
    row.SelectionList = [&animal] { return ActionsFor(animal); };
    row.GenderTag = animal.GetGenderTag();
    row.BarGraphTitle = "Respect";
    row.BarGraphValue = animal.Att_respect;
    row.BarGraphColorScheme = BAR_GRAPH_COLOR_SCHEME::PURPLE;
    return row;
}

List GetT3List() {
    // With no living animal at home, the result is an empty list without even a title.
    if (!IsT3ListAvailable()) return {};
    const SimSuperPetHero* hero = GameManager::Hero();
    Rows rows;
    int rank = 0;
    for (const AnyAnimal& animal : Now::Home().GetDominanceHierarchyArray()) {
        // One count runs through both kinds of animals and goes up before the pet branch
        // continues, so the ranks have no gaps.
        rank++;
        if (SimPet* pet = animal.Pet) {
            rows.push_back(RankRow(rank, pet->Name, *pet));
            rows.back().Subtitle = pet->AlphaOmegaString();
            continue;
        }
        // An entry holds either a pet or a super pet: once Pet is null, SuperPet is taken to be
        // set.
        SimSuperPet& other = *animal.SuperPet;
        ListItem row = RankRow(rank, other.Name.Name, other);
        row.PrisonBarsOnEmoji = InShelter();
        row.Highlight = &other == hero;
        const std::string standing = other.AlphaOmegaString();
        row.Subtitle = row.Highlight ? "You" : Portraits::Relationship(other);
        // The dash joins only texts that are both there. With a standing S the hero reads "You –
        // S", an animal without a relationship text reads just "S", and without a standing the
        // first part stays as it is.
        if (!standing.empty()) row.Subtitle += row.Subtitle.empty() ? standing : " – " + standing;
        if (row.Highlight) {
            // RankRow gave this row the actions toward another animal. They are taken away so that
            // the hero's own row leads to the profile instead.
            row.SelectionList = nullptr;
            row.SelectionScenario = ScenarioRegistry::Make("ScenarioProfileHero");
        } else {
            row.ListItemTag = other.InHeat ? LIST_ITEM_TAG::HEAT : LIST_ITEM_TAG::NONE;
        }
        rows.push_back(std::move(row));
    }
    return List{"Dominance Hierarchy", std::move(rows)};
}

bool IsT3ListAvailable() {
    return !Now::Home().GetAllAliveSuperPets().empty() || !Now::Home().GetAllAlivePets().empty();
}

// ---- T4: what the hero can do by itself

static List TrickList() {
    Life& life = Now::Life();
    Rows rows;
    for (const DataTrick* trick : life.GetAllAvailableTrickDataArray()) {
        ListItem row = ListItem::Opens(GameReference::CapitalizeAllMajorWordsInString(trick->Name),
                                       EmojiHub::EmojiForTrick(*trick), Trick(*trick));
        // Null means there is no experience with this trick yet; the row then describes the
        // practice instead of showing a skill bar.
        if (const SimTrick* experience = life.GetTrickExperienceForTrick(trick)) {
            row.BarGraphTitle = "Skill";
            row.BarGraphValue = experience->Att_skill;
        } else {
            row.SecondLine = "Practice " + trick->Snippet;
        }
        rows.push_back(std::move(row));
    }
    return List{"Tricks", std::move(rows)};
}

List GetT4List() {
    Life& life = Now::Life();
    const SimSuperPetHero& hero = *life.Hero;
    const HABITAT home = life.Habitat->HabitatType;
    const bool street = home == HABITAT::STREET;
    const bool grown = hero.IsGrownUp();
    Rows rows;
    // An activity that isn't possible yet is listed without a card: the player sees what is to come.
    const auto add = [&rows](const char* title, std::string what, Card card, std::string question = "") {
        rows.push_back(ListItem::Opens(title, "", std::move(card), "", std::move(what)));
        rows.back().ConfirmationString = std::move(question);
    };
    // For a hero who isn't grown up this gives a null card, which keeps the row in the list
    // without anything to open.
    const auto whenGrown = [grown](const char* card) { return grown ? ScenarioRegistry::Make(card) : nullptr; };

    if (GameManager::DevMode) {
        rows.push_back(ListItem::Separator("Dev"));
        add("Emigrate", "Move to another country", ScenarioRegistry::Make("ScenarioDevEmigrate"));
        add("Switch Habitat", "Change your habitat", ScenarioRegistry::Make("ScenarioDevSwitchHabitat"));
        rows.push_back(ListItem::Separator("Prod"));
    }
    if (!street) {
        // The street is already ruled out, so whatever is neither household nor shelter is worded
        // as the pet store. The phrase serves both the row and the question.
        const std::string where = home == HABITAT::HOUSEHOLD ? "in the house"
                                  : home == HABITAT::SHELTER ? "at the shelter"
                                                             : "in the pet store";
        add("Act Up", "Act up " + where, ScenarioRegistry::Make("ScenarioActUp"),
            "Are you sure you want to act up " + where + "?");
    }
    if (Now::IsOnDisplay()) {
        add("Attention", "Try to attract attention", ScenarioRegistry::Make("ScenarioAttention"));
    }
    // The first match wins: on display with sharing available, this card replaces the habitat's
    // own escape and asks no question. On the street no branch matches, so there is no Escape row.
    if (Now::IsOnDisplay() && GameManager::Inst().Services->IsIncentivizedShareAvailable()) {
        add("Escape", "Attempt to escape", whenGrown("ScenarioEscapeOpportunityPull"));
    } else if (InShelter()) {
        add("Escape", "Attempt to escape", grown ? GameEscapeShelter(false) : nullptr,
            "Are you sure you want to try to escape from the shelter?");
    } else if (InPetStore()) {
        add("Escape", "Attempt to escape", whenGrown("ScenarioGameEscapePetStore"),
            "Are you sure you want to try to escape from the pet store?");
    } else if (!street) {
        add("Escape", "Attempt to escape", whenGrown("ScenarioGameEscapeHousehold"),
            "Are you sure you want to try to escape from the " + life.Habitat->Name + "?");
    }
    // Play stays listed in the shelter but without a card. Scent below does the same for a female
    // hero who is in the shelter or not grown up.
    add("Play", "Play by yourself", InShelter() ? nullptr : ScenarioRegistry::Make("ScenarioPlay"));
    if (InShelter()) {
        add("Riot", "Try to start a riot", whenGrown("ScenarioGameRiot"),
            "Are you sure you want to try to start a riot?");
    }
    if (street) add("Scavenge", "Scavenge for food", whenGrown("ScenarioGameScavenge"));
    if (hero.Gender == GENDER::FEMALE) {
        add("Scent", "Attract a mate", grown && !InShelter() ? FemaleHeroScent(true) : nullptr);
    }
    if (street) {
        add("Sewer", "Go for a swim in the sewer", whenGrown("ScenarioGameSewer"),
            "Are you sure you want to go for a swim in the sewer?");
    }
    if (IsTimeMachineAvailable()) {
        add("Time Machine", "Travel back in time", ScenarioRegistry::Make("ScenarioTimeMachine"));
    }
    // Passes the function itself and not its result, so the tricks needn't be gathered to build
    // this row.
    rows.push_back(ListItem::Opens("Tricks", TrickList));
    rows.back().SecondLine = "Practice a trick";
    // Disabled rather than left out, for a hero of age 1 or less or when there is no trick to
    // practice.
    rows.back().IsDisabled = hero.Age <= 1 || life.GetAllAvailableTrickDataArray().empty();
    if (street) {
        add("Wander", "Wander to a different habitat", whenGrown("ScenarioWander"));
        add("Witch Doctor", "Seek alternative treatments", whenGrown("ScenarioWitchDoctor"));
    }
    rows.push_back(ListItem::Opens("Surrender", "", ScenarioRegistry::Make("ScenarioSuicide"), "", "", true));
    return List{"Activities", std::move(rows)};
}

}  // namespace Tavrine::LifeInterface
