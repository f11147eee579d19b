#pragma once

#include <string>

// How many errors in the log of this test say that. One that nobody asks for fails the test in which it comes:
//     EXPECT_FALSE(ScenarioRegistry::Make("ScenarioNobodyWrote"));
//     EXPECT_EQ(LoggedErrors("ScenarioNobodyWrote"), 1);
int LoggedErrors(const std::string& words);
