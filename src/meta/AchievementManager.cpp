#include "meta/AchievementManager.h"

#include "core/DictionaryFiles.h"
#include "core/GameManager.h"
#include "core/Sounds.h"
#include "core/UIAnalyticsManager.h"
#include "core/saving/SavedStream.h"
#include "core/text/Letters.h"
#include "engine/Log.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {

constexpr const char* FileName = "achievements";
constexpr std::string_view AllOthers = "acCompleteAll";

void AchievementData::Fields(FieldVisitor& visit) {
    visit("Earned", Earned);
    visit("Achievement", Achievement);
    visit("Name", Name);
    visit("Description", Description);
}

AchievementManager& AchievementManager::SharedAchievementManager() {
    static AchievementManager manager;
    return manager;
}

// ---- The file: the earned ones. Their texts always come from the table.

void AchievementManager::LoadAchievements() {
    sections = AllAchievements();
    DictionaryFiles::LoadDictionary(FileName, "your achievements", [this](const Dictionary& entries) {
        std::vector<AchievementData> stored;
        for (const auto& [key, value] : entries) stored.push_back(SavedStream::Read<AchievementData>(value));
        for (const AchievementData& earned : stored) {
            if (AchievementData* known = Find(earned.Achievement)) known->Earned |= earned.Earned;
        }
    });
}

void AchievementManager::SaveAchievements() {
    Dictionary earned;
    for (const Section& section : sections) {
        for (const AchievementData& achievement : section.Achievements) {
            if (achievement.Earned) earned.emplace_back(achievement.Achievement, SavedStream::Write(achievement));
        }
    }
    DictionaryFiles::SaveDictionary(earned, FileName);
}

// ---- Earning

void AchievementManager::CompleteAchievement(std::string_view id) {
    AchievementData* achievement = Find(id);
    if (!achievement) {
        Log::Error("There is no achievement " + std::string(id) + ": Achievements.cpp lists them");
        return;
    }
    if (achievement->Earned) return;
    achievement->Earned = true;
    SaveAchievements();
    UIManager& screen = *GameManager::Inst().Screen;
    screen.PlaySound(SOUND::ACHIEVEMENT);
    screen.UpdateAchievementButton();
    screen.ShowAchievementBanner(achievement->Name, achievement->Description);
    UIAnalyticsManager::LogEvent("collectible_achievement", {{"identifier", achievement->Achievement}});
    UIAnalyticsManager::LogAttributionEvent("af_achievement");
    if (id != AllOthers && NumberOfEarnedAchievements() == NumberOfPossibleAchievements() - 1)
        CompleteAchievement(AllOthers);
}

void AchievementManager::AnnualCheckForAchievements() {
    const Life& life = *GameManager::Inst().Life;
    const int age = life.Hero->Age;
    if (age == 100)
        CompleteAchievement("acLiveTo25");
    else if (age == 80)
        CompleteAchievement("acLiveTo20");
    else if (age == 60)
        CompleteAchievement("acLiveTo15");

    if (!life.Habitat || life.Habitat->HabitatType != HABITAT::SHELTER) return;
    const auto& moves = life.Past.HabitatTransitionHistoryArray;
    const int ageAtArrival = moves.empty() ? 0 : moves.back().HeroAgeAtTransition;
    if (age - ageAtArrival >= 40) CompleteAchievement("acShelterManyYears");
}

// ---- What is there, and what was earned

AchievementData* AchievementManager::Find(std::string_view id) {
    return const_cast<AchievementData*>(GetAchievementDataForAchievement(id));
}

const AchievementData* AchievementManager::GetAchievementDataForAchievement(std::string_view id) const {
    for (const Section& section : sections) {
        for (const AchievementData& achievement : section.Achievements) {
            if (achievement.Achievement == id) return &achievement;
        }
    }
    return nullptr;
}

bool AchievementManager::AchievementEarnedFor(std::string_view id) const {
    const AchievementData* achievement = GetAchievementDataForAchievement(id);
    return achievement && achievement->Earned;
}

int AchievementManager::NumberOfPossibleAchievements() const {
    size_t count = 0;
    for (const Section& section : sections) count += section.Achievements.size();
    return static_cast<int>(count);
}

int AchievementManager::NumberOfEarnedAchievements() const {
    int count = 0;
    for (const Section& section : sections) count += section.NumberOfCompletions();
    return count;
}

int AchievementManager::Section::NumberOfCompletions() const {
    return static_cast<int>(std::count_if(Achievements.begin(), Achievements.end(),
                                          [](const AchievementData& achievement) { return achievement.Earned; }));
}

bool AchievementManager::Section::IsCompleted() const {
    return NumberOfCompletions() == static_cast<int>(Achievements.size());
}

std::vector<const AchievementData*> AchievementManager::Section::GetSorted() const {
    std::vector<const AchievementData*> sorted;
    for (const AchievementData& achievement : Achievements) sorted.push_back(&achievement);
    if (Alphabetize) {
        std::sort(sorted.begin(), sorted.end(), [](const AchievementData* one, const AchievementData* other) {
            return Letters::ComesBefore(one->Name, other->Name);
        });
    }
    std::stable_partition(sorted.begin(), sorted.end(),
                          [](const AchievementData* achievement) { return achievement->Earned; });
    return sorted;
}

std::vector<const AchievementManager::Section*> AchievementManager::GetSectionsArrayWithEarnedFirst() const {
    std::vector<const Section*> sorted;
    for (const Section& section : sections) sorted.push_back(&section);
    const auto rank = [](const Section* section) {
        return section->IsCompleted() ? 0 : section->NumberOfCompletions() > 0 ? 1 : 2;
    };
    std::stable_sort(sorted.begin(), sorted.end(),
                     [&](const Section* one, const Section* other) { return rank(one) < rank(other); });
    return sorted;
}

}  // namespace Tavrine
