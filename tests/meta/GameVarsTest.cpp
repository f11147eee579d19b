#include <gtest/gtest.h>

#include <filesystem>
#include <limits>

#include "core/DictionaryFiles.h"
#include "core/saving/SavedFiles.h"
#include "core/saving/SavedStream.h"
#include "core/text/Time.h"
#include "meta/GameVars.h"
#include "world/life/KennelSuperPet.h"

using namespace Tavrine;

namespace {

// Each test begins without a file.
class Settings : public testing::Test {
protected:
    void SetUp() override { SavedFiles::Remove("MissionVars"); }
    void TearDown() override { SavedFiles::Remove("MissionVars"); }

    static GameVars Load() {
        SavedFiles::Finish();
        GameVars vars;
        vars.LoadGameVars();
        return vars;
    }
};

}  // namespace

TEST_F(Settings, SurviveARestart) {
    GameVars first = Load();
    EXPECT_TRUE(first.SoundEffects);
    EXPECT_FALSE(first.HasInteractedWithToolbar);
    EXPECT_GE(first.InstallToken, 1);
    EXPECT_EQ(first.FavoriteActivitiesArray.back(), "Salon & Spa");
    first.SoundEffects = false;
    first.LivesCompleted = 3;
    first.KennelSuperPetArray.push_back({.Name = "Rex", .Att_health = 71.5f});
    first.CachedKennelSuperPetDict["AB12"].Name = "Zorro";
    first.SaveGameVars();

    const GameVars second = Load();
    EXPECT_FALSE(second.SoundEffects);
    EXPECT_EQ(second.LivesCompleted, 3);
    EXPECT_EQ(second.InstallToken, first.InstallToken);
    ASSERT_EQ(second.KennelSuperPetArray.size(), 1u);
    EXPECT_EQ(second.KennelSuperPetArray[0].Att_health, 71.5f);
    EXPECT_EQ(second.CachedKennelSuperPetDict.at("AB12").Name, "Zorro");
}

TEST_F(Settings, TakeWhatAnOlderFileLacksAndWhatItHoldsWrongly) {
    DictionaryFiles::SaveDictionary({{"GameLaunchedBefore", SavedStream::Write(true)},
                                     {"LivesStarted", SavedStream::Write(std::string("seven"))},
                                     {"LivesCompleted", SavedStream::Write(7)},
                                     {"FavoriteActivitiesArray", SavedStream::Write(12)}},
                                    "MissionVars");
    const GameVars vars = Load();
    EXPECT_EQ(vars.LivesStarted, 0);
    EXPECT_EQ(vars.LivesCompleted, 7);
    EXPECT_EQ(vars.FavoriteActivitiesArray.back(), "Social Media");
    EXPECT_FALSE(vars.HapticEffects);
    EXPECT_TRUE(vars.HasInteractedWithToolbar);
}

TEST_F(Settings, AreReadFromThePreviousCopyWhenTheFileIsDamaged) {
    GameVars vars = Load();
    vars.LivesStarted = 5;
    vars.SaveGameVars();
    SavedFiles::Finish();
    vars.SaveGameVars();
    SavedFiles::Finish();
    std::filesystem::resize_file(SavedFiles::Folder() / "MissionVars", 100);
    EXPECT_EQ(Load().LivesStarted, 5);
}

TEST_F(Settings, TellHowLongAgoThingsWere) {
    const DateTime now = DateTime(std::chrono::hours(500000));
    TimeFormatter::StopClockAt(now);
    GameVars vars = Load();
    EXPECT_EQ(vars.MinutesSinceLastAd(), std::numeric_limits<int>::max());
    vars.DateOfLastInterstitial = TimeFormatter::SetDateString(now - std::chrono::minutes(30));
    vars.DateOfLastRewardedVideo = TimeFormatter::SetDateString(now - std::chrono::minutes(10));
    EXPECT_EQ(vars.MinutesSinceLastAd(), 10);
    vars.DateOfLastShare = "not a date";
    EXPECT_EQ(vars.MinutesSinceLastShare(), 0);
    EXPECT_EQ(vars.DateOfLastShare, TimeFormatter::SetDateString(now));
}
