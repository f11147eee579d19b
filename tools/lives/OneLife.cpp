#include "OneLife.h"

#include <time.h>

#include <exception>
#include <fstream>
#include <sstream>

#include "DicePlayer.h"
#include "Fate.h"
#include "content/Time.h"
#include "core/GameManager.h"
#include "core/Life.h"
#include "core/Random.h"
#include "core/SimSuperPetHero.h"
#include "core/saving/SavedDump.h"
#include "core/saving/SavedFiles.h"
#include "core/saving/SavedStream.h"
#include "data/Table.h"
#include "meta/SaveGameManager.h"
#include "scenarios/framework/LifeInterface.h"
#include "world/habitats/SimHabitat.h"

using namespace Tavrine;

namespace {

// Runs the operation and tells how many milliseconds this thread computed for it, whatever else the machine did.
template <class Operation>
double Timed(Operation operation) {
    const auto now = [] {
        timespec time;
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
    };
    const double start = now();
    operation();
    return now() - start;
}

std::string NameOf(SUPER_PET_DEATH_TYPE type) {
    static constexpr const char* names[] = {
        "old age",   "a disease",   "a fluke",         "an overdose",    "a wild animal", "a witch doctor's remedy",
        "surrender", "a small pet", "a dog or cat",    "a heart attack", "a stroke",      "war",
        "lightning", "choking",     "surgery",         "euthanasia",     "giving birth",  "a witch doctor's fee",
        "the sewer", "a car",       "drowning",        "a snake",        "a crocodile",   "being eaten",
        "an escape", "a person",    "an armed person", "a hot car",      "a cold car",    "a gang of animals"};
    const size_t index = static_cast<size_t>(type);
    return index < std::size(names) ? names[index] : "something unheard of";
}

class Sitting {
public:
    Sitting(uint64_t seed, bool reload) : player(seed), fate(seed), reload(reload) {
        GameManager::Game = seed % 2 ? GAME::MIVESSA : GAME::RUVALEN;
        GameReference::SeedRandom(seed);
        game.Screen = &player;
        game.Chain.Presenter = &player;
        game.Start();
        // Some cards, most countries and the shelters only come to players who have lived before.
        const int livesBefore = static_cast<int>(seed / 2 % 12);
        game.GameVars.LivesStarted = game.GameVars.LivesCompleted = livesBefore;
        game.GameVars.HasStartedLifeHousehold = game.GameVars.HasStartedLifeStreet = livesBefore > 1;
        game.GameVars.HasStartedLifeShelter = game.GameVars.HasStartedLifePetStore = livesBefore > 3;
    }

    LifeReport Report;

    void Play() {
        LifeInterface::UserSelectsBigTButton();
        if (!game.Life) throw std::runtime_error("no life began");
        const std::string heroID = game.Life->MetaHeroID;
        Report.Birthplace = game.Life->Habitat->TypeString();
        Settle();
        while (game.Life->Hero->Alive) {
            AgeUp();
            Settle();
            for (int acts = 0; acts < 2 && game.Life->Hero->Alive; acts++) {
                player.OpenSomeMenu();
                Settle();
            }
            fate.Meddle();
            Settle();
            player.Forget();
            // Both lives of a pair save here: the time machine goes back to what was saved last.
            SaveGameManager::SaveCurrentLifeNow();
            if (reload) Reload();
        }
        const SimSuperPetDeath& death = game.Life->Death;
        Report.AgeAtDeath = game.Life->Hero->Age;
        Report.CauseOfDeath = NameOf(death.DeathType);
        if (!death.DescriptiveSentence.starts_with("<pronoun> ")) {
            Report.Failures.push_back("the death has no sentence: " + death.DescriptiveSentence);
        } else {
            player.Read("The death", death.DescriptiveSentence.substr(10));
        }
    }

    void GoOnToTheNextLife() {
        const std::string lastHero = game.Life->MetaHeroID;
        LifeInterface::UserSelectsBigTButton();
        if (game.Life->MetaHeroID == lastHero || !game.Life->Hero->Alive) {
            Report.Failures.push_back("no new life follows the death");
        }
        Settle();
    }

    void Finish() {
        Report.Cards = player.Cards;
        Report.CardsByClass = player.CardsByClass;
        for (const std::string& fault : player.Faults) Report.Failures.push_back(fault);
        for (const AnyTable* table : AnyTable::All()) {
            std::string& rows = Report.DrawableRows[table->Name];
            for (const bool drawable : table->Drawable()) rows += drawable ? '1' : '0';
        }
    }

private:
    void AgeUp() {
        const SimSuperPetHero& hero = *game.Life->Hero;
        if (hero.Age > game.Life->Death.AgeAtDeath) {
            throw std::runtime_error("the hero is " + std::to_string(hero.Age) + " and should have died at " +
                                     std::to_string(game.Life->Death.AgeAtDeath));
        }
        Report.AgeUps++;
        Report.AgeUpsByHabitat[game.Life->Habitat->TypeString()]++;
        Report.AgeUpTimes.push_back(Timed([] { LifeInterface::UserSelectsBigTButton(); }));
    }

    // Lets the frames pass until nothing waits for an answer.
    void Settle() {
        int frames = 0;
        while (player.Frame()) {
            EndFrame();
            if (++frames > 5000) throw std::runtime_error("the cards have no end");
        }
        EndFrame();
        for (const std::string& broken : game.Life->Check()) Report.Failures.push_back(broken);
        if (!game.Life->LifeLog.LogArray.empty()) player.Read("The log", game.Life->LifeLog.LogArray.back());
    }

    void EndFrame() {
        const double time = Timed([] { SaveGameManager::FinishFrame(); });
        if (time > 0.1) Report.SaveTimes.push_back(time);  // less: nobody had asked for a save
    }

    void Reload() {
        SavedFiles::Finish();
        if (!game.CreateSavedLifeIfApplicable()) throw std::runtime_error("the saved life can't be read");
    }

    GameManager& game = GameManager::Inst();
    DicePlayer player;
    Fate fate;
    bool reload;
};

void WriteFile(const std::filesystem::path& path, const std::string& content) {
    std::ofstream(path, std::ios::binary) << content;
}

std::string ReadFile(const std::filesystem::path& path) {
    std::ostringstream content;
    content << std::ifstream(path, std::ios::binary).rdbuf();
    return content.str();
}

}  // namespace

LifeReport PlayLife(uint64_t seed, const std::filesystem::path& folder, bool reload,
                    const std::filesystem::path& lastState) {
    using namespace std::chrono;
    SavedFiles::UseFolder(folder);
    TimeFormatter::StopClockAt(local_days(year(2026) / March / 2) + hours(20));
    Sitting sitting(seed, reload);
    try {
        sitting.Play();
        WriteFile(lastState, SavedStream::WriteGraph(*GameManager::Inst().Life));
        sitting.GoOnToTheNextLife();
    } catch (const std::exception& error) {
        sitting.Report.Failures.push_back(error.what());
    }
    sitting.Finish();
    SavedFiles::Finish();
    return sitting.Report;
}

std::string CompareLastStates(const std::filesystem::path& one, const std::filesystem::path& other) {
    const auto read = [](const std::filesystem::path& path) {
        auto life = std::make_unique<Life>();
        SavedStream::ReadGraph(ReadFile(path), *life, life->Objects);
        return life;
    };
    return SavedDump::FirstDifference(*read(one), *read(other));
}
