#pragma once

#include <cstdint>
#include <filesystem>
#include <map>
#include <string>
#include <vector>

// What became of one simulated life.
struct LifeReport {
    std::vector<std::string> Failures;
    int AgeUps = 0;  // lived: the time machine gives some of them back
    int AgeAtDeath = 0;
    int Cards = 0;
    std::vector<double> AgeUpTimes;  // milliseconds of the processor, as the next
    std::vector<double> SaveTimes;
    std::string Birthplace;  // kind of habitat
    std::map<std::string, int> AgeUpsByHabitat;
    std::string CauseOfDeath;
    std::map<std::string, int> CardsByClass;
    std::map<std::string, std::string> DrawableRows;  // for each table "1" and "0" for its rows
};

// Plays the life of that seed from birth to death and on to the next birth, with its files in `folder`. With
// `reload` the life is saved and read back after every age-up. The last state of the life goes into `lastState`.
LifeReport PlayLife(uint64_t seed, const std::filesystem::path& folder, bool reload,
                    const std::filesystem::path& lastState);

// The first field in which two such last states differ; empty when they are the same.
std::string CompareLastStates(const std::filesystem::path& one, const std::filesystem::path& other);
