#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <iterator>

#include "core/DictionaryFiles.h"
#include "core/saving/SavedStream.h"

using namespace Tavrine;

class DictionaryFilesTest : public testing::Test {
protected:
    void SetUp() override {
        SavedFiles::Remove("MissionVars");
        SavedFiles::Finish();
    }

    void Save(int lives) {
        DictionaryFiles::SaveDictionary({{"LivesStarted", SavedStream::Write(lives)},
                                         {"Names", SavedStream::Write(std::vector<std::string>{"Rex", "Łódź"})}},
                                        "MissionVars");
        SavedFiles::Finish();
    }

    SavedFiles::Outcome Load() {
        return DictionaryFiles::LoadDictionary("MissionVars", [this](const Dictionary& entries) {
            lives = SavedStream::Read<int>(entries.at(0).second);
            names = SavedStream::Read<std::vector<std::string>>(entries.at(1).second);
        });
    }

    int lives = 0;
    std::vector<std::string> names;
};

TEST_F(DictionaryFilesTest, ValuesOfAnyKindComeBack) {
    EXPECT_EQ(Load(), SavedFiles::Outcome::MISSING);
    Save(7);
    EXPECT_EQ(Load(), SavedFiles::Outcome::READ);
    EXPECT_EQ(lives, 7);
    EXPECT_EQ(names, (std::vector<std::string>{"Rex", "Łódź"}));
}

TEST_F(DictionaryFilesTest, OneDamagedLineBringsThePreviousCopyBack) {
    Save(7);
    Save(8);
    const std::filesystem::path path = SavedFiles::Folder() / "MissionVars";
    std::string file;
    {
        std::ifstream in(path, std::ios::binary);
        file.assign(std::istreambuf_iterator<char>(in), {});
    }
    ASSERT_FALSE(file.empty());
    std::ofstream(path, std::ios::binary) << file.substr(0, file.size() - 5);
    EXPECT_EQ(Load(), SavedFiles::Outcome::PREVIOUS);
    EXPECT_EQ(lives, 7);
}
