/*
 * Checks that graves, ribbons and achievements are earned, ordered and kept. The fixture puts a
 * minimal life into GameManager, has the shared GraveyardManager bury it, and then looks at the
 * graves or at the cemetery lists that MainMenuManager builds from them. The achievement tests
 * drive the shared AchievementManager instead, through an ageing hero or a screen that records
 * banners. The managers are shared objects, so the exact counts need them to start empty.
 */
#include <gtest/gtest.h>

#include "../world/StreetLife.h"
#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "lists/ListActions.h"
#include "lists/MainMenuManager.h"
#include "meta/AchievementManager.h"
#include "meta/GraveyardManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

using namespace Tavrine;

namespace {

class GraveyardTest : public testing::Test {
protected:
    void TearDown() override { GameManager::Inst().Life = nullptr; }
    // GameManager holds the life, so the returned reference is good until the next Begin or
    // TearDown. Graves with the same heroId belong to one hero, and the fixed MetaGenerationID
    // puts them all into one family.
    Life& Begin(const std::string& name, int age, const std::string& heroId = "hero") {
        auto life = std::make_shared<Life>();
        life->Hero = life->Objects.Make<SimSuperPetHero>();
        life->Hero->Name.Name = name;
        life->Hero->Age = age;
        life->MetaHeroID = heroId;
        life->MetaGenerationID = "family";
        life->NumToolbarButtonsUsed = 1;
        GameManager::Inst().Life = life;
        return *life;
    }
    Grave* Bury(const std::string& name, int age, const std::string& heroId = "hero") {
        Begin(name, age, heroId);
        graveyard.AddGraveForCurrentLifeAndWillHauntGame(false);
        return graveyard.GraveArray.back();
    }
    std::vector<std::string> Titles(SORT_TYPE order) {
        std::vector<std::string> titles;
        for (const ListItem& row : MainMenuManager::GetCemeteryListWithSortType(order).ListItemArray)
            titles.push_back(row.Title);
        return titles;
    }
    GraveyardManager& graveyard = GraveyardManager::SharedGraveyardManager();
};

}  // namespace

TEST_F(GraveyardTest, GravesOutliveTheGame) {
    Bury("Rex", 40, "a");
    Bury("Mia", 12, "b");
    Bury("Rex", 44, "a");
    SavedFiles::Finish();
    // The graves are read back from what was stored; a count of three means that none was lost or
    // doubled.
    graveyard.LoadGraves();
    ASSERT_EQ(graveyard.GraveArray.size(), 3u);
    // Age counts quarters of a year: Mia's 12 is 12 / 4 = 3 years.
    EXPECT_EQ(graveyard.GraveArray[1]->AgeString(), "3 years");

    // The undone death is the hero's own, whoever died since. The last grave of all goes for good, too.
    graveyard.RemoveLastGraveOfHero("b");
    // Hero a has two graves, aged 40 and 44. The later one goes, and an id without a grave removes
    // nothing.
    graveyard.RemoveLastGraveOfHero("a");
    graveyard.RemoveLastGraveOfHero("nobody");
    ASSERT_EQ(graveyard.GraveArray.size(), 1u);
    EXPECT_EQ(graveyard.GraveArray[0]->Age, 40);
    graveyard.RemoveLastGraveOfHero("a");
    // The empty array has to be stored as well, or this load would bring Rex back.
    SavedFiles::Finish();
    graveyard.LoadGraves();
    EXPECT_TRUE(graveyard.GraveArray.empty());
}

TEST_F(GraveyardTest, TheCemeteryHasSeveralOrders) {
    Bury("Rex Park", 36, "a");
    Bury("Mia Park", 40, "b")->SuperPetType = SUPER_PET_TYPE::CAT;
    Bury("Tom Park", 36, "c");
    Bury("Leo Park", 12, "d");
    // A bulldozed grave is left out of both orders below, yet it still counts among the five
    // generations.
    Bury("Gus Park", 50, "e")->Bulldozed = true;
    EXPECT_EQ(Titles(SORT_TYPE::DATE_PLAYED),
              (std::vector<std::string>{"Leo Park", "Tom Park", "Mia Park", "Rex Park"}));
    // The oldest comes first, and equal ages share a rank: 40, 36, 36, 12 give 1, 2, 2, 4. Tom,
    // buried after Rex, stands above him.
    EXPECT_EQ(Titles(SORT_TYPE::AGE),
              (std::vector<std::string>{"1. Mia Park", "2. Tom Park", "2. Rex Park", "4. Leo Park"}));
    const List legacies = MainMenuManager::GetCemeteryListWithSortType(SORT_TYPE::LEGACY);
    ASSERT_EQ(legacies.ListItemArray.size(), 1u);
    EXPECT_EQ(legacies.ListItemArray[0].Title, "Park Legacy");
    EXPECT_EQ(legacies.ListItemArray[0].SecondLine, "5 Generations");
    const ListItem mia = legacies.ListItemArray[0].SelectionList().ListItemArray[1];
    // The action is a base value plus an index; Mia was buried second, so hers is GRAVE + 1.
    EXPECT_EQ(mia.SelectionAction, static_cast<int>(LIST_ITEM_SELECTION_ACTION::GRAVE) + 1);
    EXPECT_EQ(mia.SecondLine, "Age 10 years");
    EXPECT_EQ(mia.EmojiString, "face-cat");
}

// The first rule that holds gives the ribbon.
TEST_F(GraveyardTest, ALifeEarnsOneRibbon) {
    using Cause = SUPER_PET_DEATH_TYPE;
    // Each row changes a fresh life and names the ribbon it must get. Some rows sit on either side
    // of a limit: EUTHANIZE at age 7 is WASTEFUL and at 8 no longer, and 21 age-ups as alpha earn
    // ALPHA where 20 don't.
    struct {
        BADGE_TYPE Ribbon;
        int Age;
        std::function<void(Life&)> Live;
    } cases[] = {
        {BADGE_TYPE::ORDINARY, 40, [](Life&) {}},
        {BADGE_TYPE::WASTEFUL, 40, [](Life& life) { life.Death.DeathType = Cause::SUICIDE; }},
        {BADGE_TYPE::WASTEFUL, 7, [](Life& life) { life.Death.DeathType = Cause::EUTHANIZE; }},
        {BADGE_TYPE::ORDINARY, 8, [](Life& life) { life.Death.DeathType = Cause::EUTHANIZE; }},
        {BADGE_TYPE::UNLUCKY, 40, [](Life& life) { life.Death.DeathType = Cause::LIGHTNING; }},
        {BADGE_TYPE::HERO, 40,
         [](Life& life) {
             // Lightning alone gives UNLUCKY in the row above; one saved life outranks it.
             life.Death.DeathType = Cause::LIGHTNING;
             life.NumLivesSaved = 1;
         }},
        {BADGE_TYPE::SNEAKY, 40,
         [](Life& life) {
             life.NumTheseusEscapes = 5;
             life.NumMatchEscapes = 1;
         }},
        {BADGE_TYPE::REJECT, 40, [](Life& life) { life.NumTimesRejected = 8; }},
        {BADGE_TYPE::SEWER, 40, [](Life& life) { life.NumSuccessfulSewerSwims = 5; }},
        {BADGE_TYPE::WANDER, 40, [](Life& life) { life.NumSuccessfulWanders = 10; }},
        {BADGE_TYPE::ALPHA, 40, [](Life& life) { life.NumAgeUpsAsAlpha = 21; }},
        {BADGE_TYPE::ORDINARY, 40, [](Life& life) { life.NumAgeUpsAsAlpha = 20; }},
        {BADGE_TYPE::OMEGA, 40, [](Life& life) { life.NumAgeUpsAsOmega = 11; }},
    };
    for (const auto& [ribbon, age, live] : cases) {
        Life& life = Begin("Rex", age);
        live(life);
        EXPECT_EQ(GraveyardManager::GetStringForBadge(GraveyardManager::GetBadgeForLife(life)),
                  GraveyardManager::GetStringForBadge(ribbon));
    }
}

TEST_F(GraveyardTest, ADogsRibbonIsNoCats) {
    Grave* grave = Bury("Rex", 40);
    grave->Badge = BADGE_TYPE::HAPPY;
    grave->SuperPetType = SUPER_PET_TYPE::DOG;
    EXPECT_EQ(grave->BadgeString(), "Man's Best Friend");
    grave->SuperPetType = SUPER_PET_TYPE::CAT;
    EXPECT_EQ(grave->BadgeString(), "Purrfect");
}

TEST_F(GraveyardTest, EarnedRibbonsComeFirst) {
    EXPECT_EQ(graveyard.GetAllBadgesWithEarnedFirst().front(), BADGE_TYPE::ALPHA);
    Bury("Rex", 40)->Badge = BADGE_TYPE::WASTEFUL;
    Bury("Mia", 40)->Badge = BADGE_TYPE::HERO;
    Bury("Tom", 40)->Badge = BADGE_TYPE::WASTEFUL;
    const auto badges = graveyard.GetAllBadgesWithEarnedFirst();
    EXPECT_EQ(badges.size(), NAMES_OF<BADGE_TYPE>.size());
    EXPECT_EQ(badges[0], BADGE_TYPE::WASTEFUL);
    EXPECT_EQ(badges[1], BADGE_TYPE::HERO);
    // Kinds are counted, not graves: three burials, two kinds.
    EXPECT_EQ(graveyard.NumBadgesEarned(), 2);
    // A badge is new while a single grave has it. HERO has one; WASTEFUL has two, and is not new
    // although the last burial earned it.
    EXPECT_TRUE(graveyard.NewlyEarnedBadge(BADGE_TYPE::HERO));
    EXPECT_FALSE(graveyard.NewlyEarnedBadge(BADGE_TYPE::WASTEFUL));
}

namespace {

// Counts what an achievement shows.
class Banners : public UIManager {
public:
    std::vector<std::string> Shown;
    void ShowAchievementBanner(const std::string& title, const std::string&) override { Shown.push_back(title); }
};

}  // namespace

TEST(Achievements, ForAgeAndForPatienceComeWhenTheyAreDue) {
    StreetLife world;
    world.Street->HabitatType = HABITAT::SHELTER;
    AchievementManager& achievements = AchievementManager::SharedAchievementManager();
    std::map<std::string, int> earnedAt;
    // The loop variable is the hero's own age, so each turn makes the hero a quarter older before
    // the next check.
    for (int& age = world.Hero->Age; age <= 100; age++) {
        achievements.AnnualCheckForAchievements();
        // try_emplace keeps the first age at which an achievement was found; later turns change
        // nothing.
        for (const char* id : {"acShelterManyYears", "acLiveTo15", "acLiveTo20", "acLiveTo25"})
            if (achievements.AchievementEarnedFor(id)) earnedAt.try_emplace(id, age);
    }
    // At four quarters a year, 15, 20 and 25 years fall on 60, 80 and 100.
    EXPECT_EQ(earnedAt, (std::map<std::string, int>{
                            {"acShelterManyYears", 40}, {"acLiveTo15", 60}, {"acLiveTo20", 80}, {"acLiveTo25", 100}}));
}

TEST(Achievements, AreEarnedOnceAndForAllLives) {
    Banners banners;
    // The old screen is put back at the end, because banners is a local that GameManager must not
    // point to afterwards.
    UIManager* before = std::exchange(GameManager::Inst().Screen, &banners);
    AchievementManager& achievements = AchievementManager::SharedAchievementManager();
    achievements.CompleteAchievement("acLightning");
    achievements.CompleteAchievement("acLightning");
    EXPECT_EQ(banners.Shown, std::vector<std::string>{"ZAP!"});
    SavedFiles::Finish();
    achievements.LoadAchievements();
    EXPECT_TRUE(achievements.AchievementEarnedFor("acLightning"));
    EXPECT_FALSE(achievements.AchievementEarnedFor("acCompleteLife"));
    EXPECT_EQ(achievements.GetSectionsArrayWithEarnedFirst().front()->GetSorted().front()->Achievement, "acLightning");

    // The one for all the others comes by itself.
    for (const auto* section : achievements.GetSectionsArrayWithEarnedFirst()) {
        for (const AchievementData& achievement : section->Achievements) {
            if (achievement.Achievement != "acCompleteAll") achievements.CompleteAchievement(achievement.Achievement);
        }
    }
    EXPECT_EQ(achievements.NumberOfEarnedAchievements(), achievements.NumberOfPossibleAchievements());
    // One banner for each: the lightning from the start, the others from the loop, and
    // acCompleteAll, which the loop leaves out.
    EXPECT_EQ(static_cast<int>(banners.Shown.size()), achievements.NumberOfPossibleAchievements());
    GameManager::Inst().Screen = before;
}
