#pragma once

#include <string>

// How many errors with these words the test has logged since it last asked. An error that it never asks for fails it, so
// a test that causes one on purpose says so afterwards:
//     EXPECT_FALSE(ScenarioRegistry::Make("ScenarioNobodyWrote"));
//     EXPECT_EQ(LoggedErrors("ScenarioNobodyWrote"), 1);
int LoggedErrors(const std::string& words);
