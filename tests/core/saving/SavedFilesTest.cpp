/*
 * Tests the store of named files on a real folder: pending writes, previous copies, damaged files
 * set aside, and notices for the player. Write and Remove take effect for readers at once, while
 * Finish waits for the disk and tells whether it took everything. The fixture moves the store to a
 * folder with the process number in its name and deletes it afterwards, so that tests in several
 * processes do not meet.
 */
#include <gtest/gtest.h>
#include <sys/stat.h>
#include <unistd.h>

#include <fstream>

#include "core/saving/SavedFiles.h"

using namespace Tavrine;
using SavedFiles::Outcome;

namespace {

// Good content begins with "good".
std::pair<Outcome, std::string> Read(const std::string& name) {
    std::string content;
    // The callback is the judge: an exception from it marks the content as damaged, and the store
    // turns to the previous copy. The content is assigned after the check, so it stays empty if no
    // copy passes.
    const Outcome outcome = SavedFiles::Read(name, "your " + name, [&](std::string_view read) {
        if (read.substr(0, 4) != "good") throw std::runtime_error("bad");
        content = read;
    });
    return {outcome, content};
}

void Spoil(const std::string& name) {
    // Goes straight to the disk, behind the store's back, as damage from outside would.
    std::ofstream(SavedFiles::Folder() / name) << "bad";
}

class SavedFilesTest : public testing::Test {
protected:
    void SetUp() override {
        // stem() drops the number that the test before has added, so that the name does not grow:
        // "saves.41" becomes "saves" and then "saves.41" again.
        SavedFiles::UseFolder(SavedFiles::Folder().parent_path() /
                              (SavedFiles::Folder().stem().string() + "." + std::to_string(getpid())));
    }
    void TearDown() override {
        // Must come before the removal, as a write still under way could bring the folder back.
        SavedFiles::Finish();
        std::filesystem::remove_all(SavedFiles::Folder());
    }
};

}  // namespace

TEST_F(SavedFilesTest, WhatWasWrittenIsReadAtOnceAndLater) {
    EXPECT_EQ(Read("sg0/life").first, Outcome::MISSING);
    // The list names further files that get the same content. The later write of "good 2" has no
    // list, so life-age1 keeps "good 1".
    SavedFiles::Write("sg0/life", "good 1", {"sg0/life-age1"});
    // Nothing has been finished yet, but reading and listing already take the pending write into
    // account.
    EXPECT_EQ(Read("sg0/life").second, "good 1");
    EXPECT_EQ(SavedFiles::List("sg0"), (std::vector<std::string>{"life", "life-age1"}));
    EXPECT_TRUE(SavedFiles::Finish());
    SavedFiles::Write("sg0/life", "good 2");
    SavedFiles::Finish();
    EXPECT_EQ(Read("sg0/life").second, "good 2");
    EXPECT_EQ(Read("sg0/life-age1").second, "good 1");
    SavedFiles::Remove("sg0/life");
    EXPECT_FALSE(SavedFiles::Exists("sg0/life"));
    SavedFiles::Finish();
    // MISSING and not PREVIOUS: the removal has taken the older "good 1" along, which the second
    // write had turned into the previous copy.
    EXPECT_EQ(Read("sg0/life").first, Outcome::MISSING);
    EXPECT_EQ(SavedFiles::List("sg0"), std::vector<std::string>{"life-age1"});
    EXPECT_TRUE(SavedFiles::TakeNotices().empty());
}

TEST_F(SavedFilesTest, ADamagedFileIsSetAsideAndThePreviousCopyTaken) {
    SavedFiles::Write("graves", "good 1");
    SavedFiles::Finish();
    SavedFiles::Write("graves", "good 2");
    SavedFiles::Finish();
    Spoil("graves");
    EXPECT_EQ(Read("graves"), std::pair(Outcome::PREVIOUS, std::string("good 1")));
    const auto notices = SavedFiles::TakeNotices();
    ASSERT_EQ(notices.size(), 1u);
    EXPECT_TRUE(notices[0].starts_with("The file with your graves was damaged.")) << notices[0];
    // The previous copy has taken the place of the damaged file, so this is an ordinary read
    // without a new notice.
    EXPECT_EQ(Read("graves"), std::pair(Outcome::READ, std::string("good 1")));

    Spoil("graves");
    Spoil("graves.previous");
    EXPECT_EQ(Read("graves").first, Outcome::LOST);
    // Two bad copies of one file make a single notice. The earlier notice is gone because
    // TakeNotices hands them over once.
    EXPECT_EQ(SavedFiles::TakeNotices().size(), 1u);
    SavedFiles::Write("graves", "good 3");
    SavedFiles::Finish();
    int asides = 0;
    for (const auto& file : std::filesystem::directory_iterator(SavedFiles::Folder()))
        asides += file.path().string().find(".damaged") != std::string::npos;
    // One from the first damage and two from the second, the file and its previous copy. A later
    // good write leaves them alone.
    EXPECT_EQ(asides, 3);
}

TEST_F(SavedFilesTest, ADiskThatRefusesIsToldOnceAndTriedAgain) {
    const auto folder = SavedFiles::Folder();
    std::filesystem::remove_all(folder);
    // A plain file in place of the folder makes writing fail whatever rights the user has.
    std::ofstream(folder) << "a file where the folder should be";
    SavedFiles::Write("graves", "good 1");
    EXPECT_FALSE(SavedFiles::Finish());
    SavedFiles::Write("slots", "good 1");
    EXPECT_FALSE(SavedFiles::Finish());
    EXPECT_EQ(SavedFiles::TakeNotices().size(), 1u);
    // The refused content is kept in memory, so reading does not depend on the disk.
    EXPECT_EQ(Read("graves").second, "good 1");
    std::filesystem::remove(folder);
    // No new Write is needed: Finish tries again what was refused, and creates the folder as well.
    EXPECT_TRUE(SavedFiles::Finish());
    EXPECT_TRUE(std::filesystem::exists(folder / "graves"));
}

TEST_F(SavedFilesTest, WhatIsNoReadableFileIsSetAsideAndNotTakenForMissing) {
    const auto path = SavedFiles::Folder() / "graves";
    // The inner folder keeps "graves" from being empty, so a simple removal would fail; it has to
    // be renamed.
    std::filesystem::create_directories(path / "a folder in place of the file");
    EXPECT_EQ(Read("graves").first, Outcome::LOST);
    std::filesystem::create_symlink("graves", path);  // not even root can open this
    EXPECT_EQ(Read("graves").first, Outcome::LOST);
    EXPECT_EQ(SavedFiles::TakeNotices().size(), 2u);
    EXPECT_TRUE(std::filesystem::is_directory(path.string() + ".damaged"));
    // The plain name is taken by the folder, so the second one gets a number and overwrites
    // nothing that was set aside before.
    EXPECT_TRUE(std::filesystem::is_symlink(path.string() + ".damaged2"));
    SavedFiles::Write("graves", "good 1");
    EXPECT_TRUE(SavedFiles::Finish());
}

TEST_F(SavedFilesTest, LinksToThemselvesAndPipesHoldNothingUp) {
    const auto folder = SavedFiles::Folder();
    SavedFiles::Write("sg0/life", "good 1");
    SavedFiles::Finish();
    for (const char* inner : {"", "sg0"}) {
        std::filesystem::create_symlink("loop", folder / inner / "loop");
        // Opening a pipe for reading waits for a writer, so a store that opened whatever it finds
        // would hang here.
        ASSERT_EQ(mkfifo((folder / inner / "pipe").c_str(), 0600), 0);
    }
    for (const bool isPipe : {true, false}) {
        const auto changes = folder / "changes";  // the list of an interrupted save
        // Both branches have to be void, hence the cast. In the second round the link can be made
        // only because the store has cleared the pipe away; otherwise create_symlink would throw.
        isPipe ? void(mkfifo(changes.c_str(), 0600)) : std::filesystem::create_symlink("changes", changes);
        SavedFiles::UseFolder(folder);  // as at a start
        EXPECT_EQ(SavedFiles::Folders(), std::vector<std::string>{"sg0"});
        EXPECT_EQ(SavedFiles::List("sg0"), std::vector<std::string>{"life"});
        for (const char* name : {"sg0/life", "graves"}) SavedFiles::Write(name, "good 2");
        EXPECT_TRUE(SavedFiles::Finish());
    }
}

TEST_F(SavedFilesTest, ASecondGameTouchesNothingOfTheFirst) {
    const auto folder = SavedFiles::Folder();
    ASSERT_TRUE(SavedFiles::Claim());
    std::ofstream(folder / "graves.new") << "good, and half written";
    SavedFiles::UseFolder(folder);  // as at a start
    EXPECT_FALSE(SavedFiles::Claim());
    // The half-written file may belong to a save that the first game has not finished, so a start
    // without the claim has to leave it there.
    EXPECT_TRUE(std::filesystem::exists(folder / "graves.new"));
}
