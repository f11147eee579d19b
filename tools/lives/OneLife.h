#pragma once

#include <cstdint>
#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "Repeats.h"

// What became of one simulated life.
struct LifeReport {
    std::vector<std::string> Failures;
    std::string Player;  // its temperament
    int AgeUps = 0;      // lived: the time machine gives some of them back
    int AgeAtDeath = 0;
    int Cards = 0;
    std::vector<double> AgeUpTimes;  // milliseconds of the processor, as the next
    std::vector<double> MenuTimes;
    std::vector<double> SaveTimes;
    std::vector<double> ReadTimes;
    int SavedKilobytes = 0;   // the life at its end
    int MemoryKilobytes = 0;  // the most that its process ever held, with all tables
    std::string Birthplace;   // kind of habitat
    std::map<std::string, int> AgeUpsByHabitat;
    std::string CauseOfDeath;
    bool WasMakers = false;
    std::vector<std::string> Earned;  // its ribbon and the achievements
    std::map<std::string, int> CardsByClass;
    std::map<std::string, std::string> DrawableRows;  // for each table "1" and "0" for its rows
    std::vector<Reading> Readings;                    // of all its lives
};

struct LifeOptions {
    uint64_t Seed = 0;
    std::filesystem::path Folder;  // gets the game's own folder as "files", and the life at its end as "last-state"
    bool Reloads = false;          // it is read back from its file after every age-up
    bool EndsAtTheGrave = false;   // no next life takes its files
    std::filesystem::path From;    // a saved life that goes on, in place of a new one
    int Cities = 0;                // in so many of them every habitat has its people and animals from the start
    int LivesInARow = 1;           // one player lives them, who has read nothing before
};

// All achievements and ribbons, as LifeReport::Earned has them.
std::vector<std::string> AllThatCanBeEarned();

// Plays a life from birth to death, or several, and on to the next birth.
LifeReport PlayLife(const LifeOptions& options);

// The first field in which two such last states differ; empty when they are the same.
std::string CompareLastStates(const std::filesystem::path& one, const std::filesystem::path& other);
