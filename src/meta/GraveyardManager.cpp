/*
 * Keeps the graves of finished lives in one list, ordered by death, and answers questions about
 * families and ribbons by scanning it. The list is read when the shared manager is first built,
 * and adding or removing a grave writes it out again at once. Ribbons are not stored apart from
 * the graves, so removing a grave can also take back the ribbon that only it had earned. The
 * searches for the newest and the earliest grave rely on new ones being appended at the end.
 */
#include "meta/GraveyardManager.h"

#include <set>

#include "core/GameManager.h"
#include "core/UIAnalyticsManager.h"
#include "core/saving/SavedList.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "core/text/Time.h"
#include "data/DogsAndCats.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

constexpr const char* FileName = "graves.data";

GraveyardManager& GraveyardManager::SharedGraveyardManager() {
    // Built on the first call, and its constructor loads the graves, so no caller has to load them
    // first.
    static GraveyardManager manager;
    return manager;
}

void GraveyardManager::LoadGraves() {
    SavedList::Read(FileName, "your pet cemetery", GraveArray, &objects);
}

void GraveyardManager::SaveGraves() {
    SavedList::Write(FileName, GraveArray);
}

static std::string Today() {
    // Rounding down to whole days drops the time of day. The month is cut to three letters and the
    // day gets no leading zero, as in "Mar 5, 2026".
    const std::chrono::year_month_day today(std::chrono::floor<std::chrono::days>(TimeFormatter::Now()));
    return GameReference::GetStringForMonth(static_cast<int>(unsigned(today.month()))).substr(0, 3) + " " +
           std::to_string(unsigned(today.day())) + ", " + std::to_string(int(today.year()));
}

// Needs a current life with a hero, as both are dereferenced right away. The argument has no name
// because it is not used.
void GraveyardManager::AddGraveForCurrentLifeAndWillHauntGame(bool) {
    Life& life = *GameManager::Inst().Life;
    const SimSuperPetHero& hero = *life.Hero;
    const DataSuperPetType* breed = hero.PetType();
    // At least 1, so that a hero who died at age 0 does not cause a division by zero below. With 8
    // age-ups, a cumulative value of 400 becomes an average of 50.
    const float ageUps = static_cast<float>(std::max(hero.Age, 1));

    auto* grave = objects.Make<Grave>();
    grave->Name = hero.Name.Name;
    // Without a breed the grave keeps its defaults: a cat with an empty breed.
    if (breed) {
        grave->SuperPetType = breed->SuperPetType;
        grave->Breed = GameReference::CapitalizeAllMajorWordsInString(breed->Breed);
    }
    if (hero.EmojiScript) {
        grave->ColorString =
            GameReference::CapitalizeAllMajorWordsInString(hero.EmojiScript->GetColorString().value_or(""));
        // The grave gets a script of its own, made in this manager's pool from the hero's data,
        // and so holds no pointer to the hero's script.
        grave->EmojiScript = objects.Make<SuperPetEmojiScript>(hero.EmojiScript->GetData());
    }
    grave->Age = hero.Age;
    grave->Gender = hero.Gender;
    if (hero.PlaceOfResidence) grave->PlaceOfResidenceString = hero.PlaceOfResidence->Description();
    grave->TheFixed = hero.Fixed;
    grave->Offspring = static_cast<int>(life.GetOffspringArray().size());
    grave->Mates = static_cast<int>(life.GetMateArray().size());
    // The comparison adds 1 or 0, and -1 marks an animal that never counted as a mate: ages of -1,
    // 4 and 9 add up to 2 lovers.
    for (const SimSuperPet* animal : life.GetAllSuperPetsArray()) grave->Lovers += animal->HeroAgeAtLastMate != -1;
    grave->AvgValue = life.CumulativeValue / ageUps;
    grave->AvgLove = life.CumulativeAttLove / ageUps;
    grave->AvgHappiness = life.CumulativeAttHappiness / ageUps;
    grave->Suicide = life.Death.DeathType == SUPER_PET_DEATH_TYPE::SUICIDE;
    grave->ObituaryString = life.ObituaryGenerator.GetObituaryString();
    grave->LogArray = life.LifeLog.LogArray;
    grave->Badge = GetBadgeForLife(life);
    // BadgeString reads Badge and SuperPetType, so both must be set before this. A suicide still
    // gets its badge but sends no event.
    if (!grave->Suicide) UIAnalyticsManager::LogEvent("game_ribbon_earn", {{"badge", grave->BadgeString()}});
    grave->DieDateString = Today();
    grave->GameVersionString = GameManager::Version;
    grave->MetaLifeType = static_cast<int>(life.MetaLifeType);
    grave->MetaGenerationID = life.MetaGenerationID;
    grave->MetaHeroID = life.MetaHeroID;
    GraveArray.push_back(grave);
    SaveGraves();
}

Grave* GraveyardManager::GetLastGraveOfHero(const std::string& metaHeroID) const {
    // Searches from the back, where the newest graves are, so the first match is the latest death.
    const auto found = std::find_if(GraveArray.rbegin(), GraveArray.rend(),
                                    [&](const Grave* grave) { return grave->MetaHeroID == metaHeroID; });
    return found == GraveArray.rend() ? nullptr : *found;
}

void GraveyardManager::RemoveLastGraveOfHero(const std::string& metaHeroID) {
    // If the hero has no grave, the search gives null, which matches no entry in a list of real
    // graves. Only the pointer leaves the list here; the grave itself belongs to the pool.
    std::erase(GraveArray, GetLastGraveOfHero(metaHeroID));
    SaveGraves();
}

// ---- Families

std::vector<Grave*> GraveyardManager::GravesWithGenerationID(const std::string& generationID) const {
    std::vector<Grave*> heroes;
    for (Grave* grave : GraveArray) {
        // Graves lacking either ID are skipped, so an empty generationID finds nothing rather than
        // all graves without a family.
        if (grave->MetaGenerationID.empty() || grave->MetaHeroID.empty() || grave->MetaGenerationID != generationID)
            continue;
        // A later grave replaces the hero's earlier one in the same position. Deaths of A, B and
        // again A give A's second grave, then B's.
        const auto same = std::find_if(heroes.begin(), heroes.end(),
                                       [&](const Grave* earlier) { return earlier->MetaHeroID == grave->MetaHeroID; });
        if (same == heroes.end())
            heroes.push_back(grave);
        else
            *same = grave;
    }
    return heroes;
}

// ---- Which ribbons were earned

int GraveyardManager::NumBadgesEarned() const {
    // The set drops repeats: five graves with two different badges count as 2.
    std::set<BADGE_TYPE> badges;
    for (const Grave* grave : GraveArray) badges.insert(grave->Badge);
    return static_cast<int>(badges.size());
}

bool GraveyardManager::HasUserEarnedBadge(BADGE_TYPE badge) const {
    return GetEarliestGraveIndexForBadge(badge) >= 0;
}

int GraveyardManager::GetEarliestGraveIndexForBadge(BADGE_TYPE badge) const {
    const auto found =
        std::find_if(GraveArray.begin(), GraveArray.end(), [=](const Grave* grave) { return grave->Badge == badge; });
    return found == GraveArray.end() ? -1 : static_cast<int>(found - GraveArray.begin());
}

std::vector<BADGE_TYPE> GraveyardManager::GetAllBadgesWithEarnedFirst() const {
    std::vector<BADGE_TYPE> badges = GetAllBadges();
    // Unearned badges all have index -1 and would sort ahead of the earned ones, so the two groups
    // are parted first and then sorted separately.
    const auto unearned = std::stable_partition(badges.begin(), badges.end(),
                                                [this](BADGE_TYPE badge) { return HasUserEarnedBadge(badge); });
    // A grave has just one badge, so two different earned badges cannot share an earliest index
    // and there are no ties.
    std::sort(badges.begin(), unearned, [this](BADGE_TYPE one, BADGE_TYPE other) {
        return GetEarliestGraveIndexForBadge(one) < GetEarliestGraveIndexForBadge(other);
    });
    std::sort(unearned, badges.end(), [](BADGE_TYPE one, BADGE_TYPE other) {
        return Letters::ComesBefore(GetStringForBadge(one), GetStringForBadge(other));
    });
    return badges;
}

// ---- Nothing in the game asks for this today

bool GraveyardManager::LastPlayedGraveBulldozed() const {
    // The emptiness test must come first, because back() on an empty vector is undefined.
    return !GraveArray.empty() && GraveArray.back()->Bulldozed;
}

int GraveyardManager::NumberOfUniqueHeroGravesWithGenerationID(const std::string& generationID) const {
    return static_cast<int>(GravesWithGenerationID(generationID).size());
}

bool GraveyardManager::NewlyEarnedBadge(BADGE_TYPE badge) const {
    // Counts graves already in the list, so a new grave must be added before asking: its badge is
    // new if the count is then 1, and not if it is 2.
    return std::count_if(GraveArray.begin(), GraveArray.end(),
                         [=](const Grave* grave) { return grave->Badge == badge; }) == 1;
}

}  // namespace Tavrine
