// The ribbons: their titles, and which one a finished life earns.
#include <set>

#include "core/GameManager.h"
#include "data/DogsAndCats.h"
#include "meta/GraveyardManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

namespace {

// One row for each ribbon, behind the titles, the descriptions, the list and the count.
// GetBadgeForLife doesn't look here, so a new ribbon needs a row and a rule: without the row its
// texts are empty, without the rule nobody earns it.
struct Ribbon {
    BADGE_TYPE Badge;
    const char* DogTitle;
    const char* CatTitle;  // null: the same
    const char* ShortDescription;
};

// In the order in which ribbons are listed.
constexpr Ribbon Ribbons[] = {
    {BADGE_TYPE::ALPHA, "Alpha", nullptr, "Be a pack leader for life"},
    {BADGE_TYPE::BAD, "Bad Dog", "Bad Kitty", "Spend a life getting reprimanded"},
    {BADGE_TYPE::FERTILE, "Fertile", nullptr, "Spawn a lot of offspring"},
    {BADGE_TYPE::HERO, "Hero", nullptr, "Save a life"},
    {BADGE_TYPE::MATES, "Horndog", "Wildcat", "Have a lot of mates"},
    {BADGE_TYPE::KILLER, "Killer Dog", "Killer Cat", "Be responsible for many deaths"},
    {BADGE_TYPE::LAZY, "Lazy Dog", "Radiator Cat", "Live an idle life"},
    {BADGE_TYPE::RICH, "Lucky Dog", "Blue Blood", "Die in a really wealthy family"},
    {BADGE_TYPE::HAPPY, "Man's Best Friend", "Purrfect", "Live a happy & beloved life"},
    {BADGE_TYPE::FAMILIES, "Nomad", nullptr, "Live with many families"},
    {BADGE_TYPE::OLD, "Gray Muzzle", "Grimalkin", "Live for a very long time"},
    {BADGE_TYPE::OMEGA, "Omega", nullptr, "Pass a life without respect"},
    {BADGE_TYPE::ORDINARY, "Ordinary", nullptr, "Be completely ordinary"},
    {BADGE_TYPE::REJECT, "Reject", nullptr, "Spend a life unwanted"},
    {BADGE_TYPE::SEWER, "Sewer Rat", nullptr, "Spend a lot of time in the sewer"},
    {BADGE_TYPE::SHELTER, "Sheltered", nullptr, "Have several stints in the shelter"},
    {BADGE_TYPE::SNEAKY, "Sneaky", nullptr, "Be a true escape artist"},
    {BADGE_TYPE::STREET, "Stray", "Alley Cat", "Live a long life on the streets"},
    {BADGE_TYPE::COUNTRIES, "Territorial", nullptr, "Set foot in many countries"},
    {BADGE_TYPE::TRICKS, "Trickster", nullptr, "Be a trick master"},
    {BADGE_TYPE::UNLUCKY, "Unlucky", "Cat-astrophy", "Die young and unfortunately"},
    {BADGE_TYPE::WANDER, "Wanderer", nullptr, "Roam many streets"},
    {BADGE_TYPE::WASTEFUL, "Wasteful", nullptr, "Waste an opportunity at life"},
};

const Ribbon* Find(BADGE_TYPE badge) {
    for (const Ribbon& ribbon : Ribbons) {
        if (ribbon.Badge == badge) return &ribbon;
    }
    return nullptr;
}

// What the rules ask of a life besides its counters.
struct Judged {
    const Tavrine::Life& Life;
    // The members below are filled in from Life in the order of declaration, so Life has to stay
    // first. The life must have a hero and must outlive this object, which holds references into
    // it.
    const SimSuperPetHero& Hero = *Life.Hero;
    const std::vector<SimHabitatTransition>& Moves = Life.Past.HabitatTransitionHistoryArray;
    const SUPER_PET_DEATH_TYPE Death = Life.Death.DeathType;

    // A cat among the dogs' lives can't earn what is meant for dogs, and the other way round.
    bool IsOwnSpecies() const {
        // An unknown breed counts as no dog, so it is a stranger under RUVALEN and at home
        // otherwise.
        const DataSuperPetType* breed = Hero.PetType();
        const bool isDog = breed && breed->SuperPetType == SUPER_PET_TYPE::DOG;
        return isDog == (GameManager::Game == GAME::RUVALEN);
    }
    static bool Is(const SimHabitat* habitat, HABITAT type) { return habitat && habitat->HabitatType == type; }
    bool LivesIn(HABITAT type) const { return Is(Life.Habitat, type); }
    int MovesFrom(HABITAT type) const {
        return static_cast<int>(std::count_if(
            Moves.begin(), Moves.end(), [=](const SimHabitatTransition& move) { return Is(move.FromHabitat, type); }));
    }
    int MatedAnimals() const {
        const auto animals = Life.GetAllSuperPetsArray();
        return static_cast<int>(std::count_if(animals.begin(), animals.end(),
                                              [](const SimSuperPet* animal) { return animal->HeroAgeAtLastMate > 0; }));
    }
    // The set holds addresses, so leaving the same household twice counts once. The last home
    // isn't counted unless it was also left before: FAMILIES takes moves out of seven different
    // ones.
    int Households() const {
        std::set<const SimHabitat*> households;
        for (const SimHabitatTransition& move : Moves) {
            if (Is(move.FromHabitat, HABITAT::HOUSEHOLD)) households.insert(move.FromHabitat);
        }
        return static_cast<int>(households.size());
    }
    int MasteredTricks() const {
        return static_cast<int>(std::count_if(Life.TrickArray.begin(), Life.TrickArray.end(),
                                              [](const SimTrick* trick) { return trick->IsMastered(); }));
    }
    bool IsRich() const {
        // The cast gives null for a missing habitat as well as for one that is no household, and
        // neither is rich.
        const auto* household = dynamic_cast<const SimHabitatHousehold*>(Life.Habitat);
        return household && household->GetHouseholdMaxAttMoney() >= 92;
    }
    bool WasUnwanted() const {
        const bool wasReturned = std::any_of(Moves.begin(), Moves.end(), [](const SimHabitatTransition& move) {
            return Is(move.FromHabitat, HABITAT::PET_STORE) && Is(move.ToHabitat, HABITAT::SHELTER);
        });
        // A return from the pet store to the shelter is worth five rejections, and further returns
        // add nothing: with it three rejections reach 8, without it eight are needed. Any
        // household, left or still lived in, rules the ribbon out.
        return !LivesIn(HABITAT::HOUSEHOLD) && MovesFrom(HABITAT::HOUSEHOLD) == 0 &&
               Life.NumTimesRejected + (wasReturned ? 5 : 0) > 7;
    }
    bool WasBad() const {
        // Being put down weighs as much as five scoldings. The last check must also be recent: at
        // age 30 one at 23 still counts, as 7 < 8, but one at 22 doesn't.
        const int scoldings = Life.NumDisciplineScenarios + (Death == SUPER_PET_DEATH_TYPE::EUTHANIZE ? 5 : 0);
        return scoldings >= 10 && Hero.Age - Life.AgeAtLastDisciplineCheck < 8;
    }
    bool WasLoved() const {
        if (!LivesIn(HABITAT::HOUSEHOLD) || Life.NumDisciplineScenarios > 3) return false;
        // The last home counts twice.
        int time = Hero.Age;
        // Moved in at 8 and now 20 gives 20 + 12 = 32, just enough below. Without a recorded move
        // into this home the age alone has to reach 32.
        if (!Moves.empty() && Moves.back().ToHabitat == Life.Habitat)
            time += Hero.Age - Moves.back().HeroAgeAtTransition;
        const auto people = Life.Habitat->GetAllAliveHumans();
        // In a home without living people all_of holds, and the average relationship decides.
        // Otherwise one person who was ever marked as upset is enough to fail.
        return time >= 32 &&
               std::all_of(people.begin(), people.end(),
                           [](const SimPerson* person) { return person->HeroAgeAtLastMadeUpset == -1; }) &&
               Life.Habitat->GetAverageHeroRelationshipStrengthAndIncludeAnimals(false) >= 50;
    }
    bool WasStray() const {
        // A life without moves passes too, as all_of holds for an empty list. A single move from
        // or to another kind of habitat spoils it.
        return Hero.Age >= 40 && LivesIn(HABITAT::STREET) &&
               std::all_of(Moves.begin(), Moves.end(), [](const SimHabitatTransition& move) {
                   return Is(move.FromHabitat, HABITAT::STREET) && Is(move.ToHabitat, HABITAT::STREET);
               });
    }
    bool DiedYoungOf(std::initializer_list<SUPER_PET_DEATH_TYPE> causes) const {
        return Hero.Age <= 7 && std::find(causes.begin(), causes.end(), Death) != causes.end();
    }
};

}  // namespace

// The first rule that holds gives the ribbon.
BADGE_TYPE GraveyardManager::GetBadgeForLife(Life& life) {
    using enum BADGE_TYPE;
    using Cause = SUPER_PET_DEATH_TYPE;
    const Judged judged{life};
    // Guards KILLER, MATES, RICH, BAD and LAZY. A life of the other species falls through to the
    // rules after them.
    const bool isOwn = judged.IsOwnSpecies();
    const float age = static_cast<float>(life.Hero->Age);

    // Suicide counts at any age, being put down only up to age 7. Later than that it adds to the
    // scoldings in WasBad.
    if (judged.Death == Cause::SUICIDE || judged.DiedYoungOf({Cause::EUTHANIZE})) return WASTEFUL;
    if (life.NumLivesSaved > 0) return HERO;
    if (judged.Death == Cause::LIGHTNING || judged.Death == Cause::WAR_ZONE) return UNLUCKY;
    if (judged.DiedYoungOf({Cause::DISEASE, Cause::FLUKE, Cause::ANIMAL, Cause::PET, Cause::SUPER_PET})) return UNLUCKY;
    if (life.Past.GetAllPlacesLived().size() > 4) return COUNTRIES;
    // Three people are enough by themselves. Otherwise people and animals must make ten together:
    // 2 and 7 are too few.
    if (isOwn && (life.NumKilledPersons > 2 || life.NumKilledPersons + life.NumKilledAnimals > 9)) return KILLER;
    if (age > 119) return OLD;
    if (isOwn && judged.MatedAnimals() > 14) return MATES;
    if (life.GetOffspringArray().size() > 19) return FERTILE;
    if (isOwn && judged.IsRich()) return RICH;
    if (judged.Households() > 6) return FAMILIES;
    if (judged.MasteredTricks() > 9) return TRICKS;
    if (life.NumTheseusEscapes >= 5 && life.NumMatchEscapes >= 1) return SNEAKY;
    if (judged.WasUnwanted()) return REJECT;
    if (life.NumSuccessfulSewerSwims > 4) return SEWER;
    if (life.NumSuccessfulWanders > 9) return WANDER;
    // BAD and HAPPY exclude each other: a loved life has at most 3 scoldings, and even with the 5
    // for being put down that makes 8, short of 10.
    if (isOwn && judged.WasBad()) return BAD;
    if (judged.WasLoved()) return HAPPY;
    if (isOwn && life.NumToolbarButtonsUsed == 0) return LAZY;
    // Strictly more than half: at age 40 it takes 21 age-ups as alpha. OMEGA takes more than a
    // quarter, 11 at that age, and none as alpha.
    if (life.NumAgeUpsAsAlpha > age * 0.5f) return ALPHA;
    if (judged.MovesFrom(HABITAT::SHELTER) > 4) return SHELTER;
    if (judged.WasStray()) return STREET;
    if (life.NumAgeUpsAsAlpha == 0 && life.NumAgeUpsAsOmega > age * 0.25f) return OMEGA;
    return ORDINARY;
}

std::string GraveyardManager::GetStringForBadge(BADGE_TYPE badge, SUPER_PET_TYPE species) {
    const Ribbon* ribbon = Find(badge);
    if (!ribbon) return "";
    // Whatever isn't a cat gets the dog title, and so does a cat where the row has null.
    return species == SUPER_PET_TYPE::CAT && ribbon->CatTitle ? ribbon->CatTitle : ribbon->DogTitle;
}

std::string GraveyardManager::GetShortDescriptionForBadge(BADGE_TYPE badge) {
    const Ribbon* ribbon = Find(badge);
    return ribbon ? ribbon->ShortDescription : "";
}

std::vector<BADGE_TYPE> GraveyardManager::GetAllBadges() {
    std::vector<BADGE_TYPE> badges;
    for (const Ribbon& ribbon : Ribbons) badges.push_back(ribbon.Badge);
    return badges;
}

int GraveyardManager::NumPossibleBadges() {
    return std::size(Ribbons);
}

}  // namespace Tavrine
