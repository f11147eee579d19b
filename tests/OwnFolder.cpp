#include <gtest/gtest.h>

#include <cstdlib>

#include "core/saving/SavedFiles.h"
#include "data/TextMemory.h"

// Tests never touch the player's files: each run has an empty folder of its own. And each test has read nothing yet.
namespace {

class NothingRead : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override { Tavrine::TextMemory::Begin(); }
};

class OwnFolder : public testing::Environment {
    void SetUp() override {
        std::string pattern = std::filesystem::temp_directory_path() / "test-XXXXXX";
        Tavrine::SavedFiles::UseFolder(folder = mkdtemp(pattern.data()));
        testing::UnitTest::GetInstance()->listeners().Append(new NothingRead);
    }
    void TearDown() override {
        Tavrine::SavedFiles::Finish();
        std::filesystem::remove_all(folder);
    }
    std::filesystem::path folder;
};

const auto* const ownFolder = testing::AddGlobalTestEnvironment(new OwnFolder);

}  // namespace
