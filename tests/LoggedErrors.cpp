#include "LoggedErrors.h"

#include <SDL_log.h>
#include <gtest/gtest.h>

#include <cstdio>
#include <mutex>
#include <vector>

namespace {

std::mutex mutex;  // some come from other threads
std::vector<std::string> errors;

void Hear(void*, int, SDL_LogPriority priority, const char* text) {
    std::fprintf(stderr, "%s\n", text);
    if (priority < SDL_LOG_PRIORITY_ERROR) return;
    const std::lock_guard lock(mutex);
    errors.push_back(text);
}

class NoneIsLeft : public testing::EmptyTestEventListener {
    void OnTestEnd(const testing::TestInfo&) override {
        const std::lock_guard lock(mutex);
        for (const std::string& error : errors) {
            ADD_FAILURE() << "An error in the log: " << error
                          << "\nIf the test causes it on purpose, it must expect it: see tests/LoggedErrors.h";
        }
        errors.clear();
    }
};

class Listening : public testing::Environment {
    void SetUp() override {
        SDL_LogSetOutputFunction(Hear, nullptr);
        testing::UnitTest::GetInstance()->listeners().Append(new NoneIsLeft);
    }
};

const auto* const listening = testing::AddGlobalTestEnvironment(new Listening);

}  // namespace

int LoggedErrors(const std::string& words) {
    const std::lock_guard lock(mutex);
    return static_cast<int>(
        std::erase_if(errors, [&](const std::string& error) { return error.find(words) != error.npos; }));
}
