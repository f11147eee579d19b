#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Tavrine {

class FieldVisitor;

struct AchievementData {
    static constexpr const char* SavedName = "AchievementData";
    void Fields(FieldVisitor& visit);

    bool Earned = false;
    std::string Achievement;  // the id: it never changes
    std::string Name;
    std::string Description;
};

// The notable things that a dog or cat can do, each earned once and for all lives.
class AchievementManager {
public:
    struct Section {
        std::string Title;
        bool Alphabetize;
        std::vector<AchievementData> Achievements;

        int NumberOfCompletions() const;
        bool IsCompleted() const;
        // The earned ones first.
        std::vector<const AchievementData*> GetSorted() const;
    };

    static AchievementManager& SharedAchievementManager();

    // Something happened that earns this achievement. Only the first time counts, so callers needn't ask
    // before. It plays the sound and shows the banner.
    void CompleteAchievement(std::string_view achievement);

    bool AchievementEarnedFor(std::string_view achievement) const;
    const AchievementData* GetAchievementDataForAchievement(std::string_view achievement) const;  // may be null
    int NumberOfPossibleAchievements() const;
    int NumberOfEarnedAchievements() const;

    // Longevity, and ten years in one shelter: asked at every age-up.
    void AnnualCheckForAchievements();

    // Completed sections first, then those begun, then the others.
    std::vector<const Section*> GetSectionsArrayWithEarnedFirst() const;

    void LoadAchievements();
    void SaveAchievements();

private:
    AchievementManager() { LoadAchievements(); }
    AchievementData* Find(std::string_view achievement);
    std::vector<Section> sections;
};

// The table of all achievements, none of them earned.
std::vector<AchievementManager::Section> AllAchievements();

}  // namespace Tavrine
