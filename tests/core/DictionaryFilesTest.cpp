/*
 * Sends a dictionary of strings through DictionaryFiles to the disk and back, with the file cut or
 * rewritten in between. All tests save under one fixed name, and Save ends with SavedFiles::Finish
 * so that File and Leave meet the finished file and not a write still pending. Load copies what it
 * read into a member, which the tests then compare with what they saved.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <sstream>

#include "core/DictionaryFiles.h"
#include "core/saving/SavedStream.h"

using namespace Tavrine;
using SavedFiles::Outcome;

class DictionaryFilesTest : public testing::Test {
protected:
    void SetUp() override {
        // Clears what an earlier test saved under the same name, so that a first load may expect
        // MISSING.
        SavedFiles::Remove("MissionVars");
        SavedFiles::Finish();
    }

    static void Save(const Dictionary& entries) {
        DictionaryFiles::SaveDictionary(entries, "MissionVars");
        SavedFiles::Finish();
    }
    Outcome Load() {
        return DictionaryFiles::LoadDictionary("MissionVars", "your settings",
                                               [this](const Dictionary& entries) { loaded = entries; });
    }

    // What an editor, a disk repair or an older version would see and leave.
    std::string File() const {
        std::ostringstream file;
        file << std::ifstream(path, std::ios::binary).rdbuf();
        return file.str();
    }
    void Leave(std::string_view file) const { std::ofstream(path, std::ios::binary) << file; }

    const std::filesystem::path path = SavedFiles::Folder() / "MissionVars";
    // The values are binary streams with zero bytes in them, so an entry survives only if the file
    // format can carry such bytes.
    const Dictionary some = {{"LivesStarted", SavedStream::Write(7)},
                             {R"(a\q)", SavedStream::Write(std::vector<std::string>{"Rex", "Łódź"})},
                             {"NumberOfEntries", SavedStream::Write(std::string("a flag may have any name"))}};
    // Begins with an entry that no test saves: a load that failed to call back would otherwise
    // pass for one that read an empty dictionary.
    Dictionary loaded = {{"nothing", "loaded"}};
};

TEST_F(DictionaryFilesTest, ComeBackAsTheyWereAlsoFromOlderVersions) {
    EXPECT_EQ(Load(), Outcome::MISSING);
    Save({});
    EXPECT_EQ(Load(), Outcome::READ);
    EXPECT_EQ(loaded, Dictionary());
    Save(some);
    EXPECT_EQ(Load(), Outcome::READ);
    EXPECT_EQ(loaded, some);
    const std::string file = File();
    Leave(file.substr(file.find('\n') + 1));  // without the number of entries
    EXPECT_EQ(Load(), Outcome::READ);
    EXPECT_EQ(loaded, some);
    // Loading the file without its count has queued a rewrite. Once that is finished, the bytes
    // equal the first save again, count included.
    SavedFiles::Finish();
    EXPECT_EQ(File(), file);
}

TEST_F(DictionaryFilesTest, WhatSomebodyHasCutGivesWayToThePreviousCopy) {
    Save(some);
    const std::string file = File();
    // Starting at size() - 2 steps over a newline at the very end. For "3\na\nb\n", 6 bytes long,
    // first is 2 and last is 4, the start of the final line.
    const size_t first = file.find('\n') + 1, last = file.rfind('\n', file.size() - 2) + 1;
    for (const size_t length : {size_t(0), first, last, file.size() - 5}) {
        // The second save turns the first into the previous copy, so both are whole before the
        // newer one is cut.
        for (int copies = 0; copies < 2; copies++) Save(some);
        Leave(file.substr(0, length));
        EXPECT_EQ(Load(), Outcome::PREVIOUS) << length;
        EXPECT_EQ(loaded, some);
        EXPECT_EQ(SavedFiles::TakeNotices().size(), 1u);
    }
    // Even with no copy the player hears of it.
    std::filesystem::remove(path.string() + ".previous");
    // An empty file still exists, so the outcome is LOST and not the MISSING of a first start.
    Leave("");
    EXPECT_EQ(Load(), Outcome::LOST);
    EXPECT_EQ(SavedFiles::TakeNotices().size(), 1u);
}
