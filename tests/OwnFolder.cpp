#include <gtest/gtest.h>

#include <cstdlib>

#include "FirstStart.h"

// Tests never touch the player's files: each run has a folder of its own. And no test finds what another one has left.
namespace {

class FirstStart : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override { Tavrine::StartForTheFirstTime(); }
};

class OwnFolder : public testing::Environment {
    void SetUp() override {
        std::string pattern = std::filesystem::temp_directory_path() / "test-XXXXXX";
        Tavrine::SavedFiles::UseFolder(folder = mkdtemp(pattern.data()));
        testing::UnitTest::GetInstance()->listeners().Append(new FirstStart);
    }
    void TearDown() override {
        Tavrine::SavedFiles::Finish();
        std::filesystem::remove_all(folder);
    }
    std::filesystem::path folder;
};

const auto* const ownFolder = testing::AddGlobalTestEnvironment(new OwnFolder);

}  // namespace
