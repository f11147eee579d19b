/*
 * Plays simulated lives through the real game and reports how they went. PlayLife fixes folder,
 * clock and language, then builds a Sitting, which puts a dice player and a pretended outside
 * world into GameManager before the game starts. The Sitting presses the age-up button and lets
 * the player answer cards until the hero dies, gathering times, readings and failures in its
 * Report. An exception ends the playing but not the report, which gets the error as one more
 * failure. The game's state belongs to the whole process, so two Sittings must not overlap.
 */
#include "OneLife.h"

#include <sys/resource.h>

#include <exception>
#include <fstream>
#include <ranges>
#include <sstream>

#include "DicePlayer.h"
#include "PretendedKennel.h"
#include "Story.h"
#include "Timed.h"
#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/SavedDump.h"
#include "core/saving/SavedFiles.h"
#include "core/saving/SavedStream.h"
#include "core/text/Time.h"
#include "data/Arguments.h"
#include "data/DogsAndCats.h"
#include "data/Table.h"
#include "data/TextMemory.h"
#include "data/YearTexts.h"
#include "lists/LifeInterface.h"
#include "meta/AchievementManager.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/menus/Menus.h"
#include "services/kennel/KennelManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"
#include "world/telling/BracketParser.h"

using namespace Tavrine;

namespace {

// Cities and habitats stand empty until the hero comes by. This is the world of one that has been everywhere.
void FillCities(Life& life, size_t count) {
    // A count beyond the number of places takes them all, and 0 changes nothing. The two checks
    // skip what is already set up, as it may be in a loaded life.
    for (SimPlace* city : life.AllPlacesArray | std::views::take(count)) {
        if (city->HabitatArray.empty()) city->SetupCompaniesAndHabitats();
        for (SimHabitat* habitat : city->HabitatArray) {
            if (!habitat->HabitatSetUp) habitat->SetupForHeroType(life.Hero->PetType()->SuperPetType);
        }
    }
}

// Scenes aren't drawn through a query. Those count that were shown.
void MarkShownScenes(const Life& life) {
    const auto mark = [&life](const auto& scenes) {
        // Counts along with the scenes, since MarkDrawable wants a position; it has to advance for
        // scenes that weren't shown, too.
        size_t row = 0;
        for (const DataDumbScenario& scene : scenes) {
            if (life.HasDumbScenarioBeenPresentedBefore(scene.FakeClassName())) scenes.MarkDrawable(row);
            row++;
        }
    };
    mark(DataHub::DumbScenarioUniversalSet);
    mark(DataHub::DumbScenarioHumanSet);
    mark(DataHub::DumbScenarioSuperPetSet);
}

// A file that can't be opened gives an empty string, not an exception.
std::string ReadFile(const std::filesystem::path& path) {
    std::ostringstream content;
    content << std::ifstream(path, std::ios::binary).rdbuf();
    return content.str();
}

// By what it is given for: its title differs between the editions.
std::string NameOfRibbon(BADGE_TYPE ribbon) {
    return "ribbon: " + GraveyardManager::GetShortDescriptionForBadge(ribbon);
}

// One player in front of the game. Play comes first; UndoDeath and GoOnToTheNextLife go on from
// the state that it leaves, and Finish completes the Report, also after a Play that was cut short.
class Sitting {
public:
    explicit Sitting(const LifeOptions& options) : options(options), player(options.Seed) {
        const uint64_t seed = options.Seed;
        GameManager::Game = seed % 2 ? GAME::MIVESSA : GAME::RUVALEN;
        GameReference::SeedRandom(seed);
        GameManager::DevMode = player.Nature->IsMaker;
        // The player has to be in place before Start and BeginSession, so that it gets whatever
        // they show.
        game.Screen = &player;
        game.Chain.Presenter = &player;
        game.Start();
        game.BeginSession();
        if (options.LivesInARow > 1)  // it takes time, which others measure
            TextMemory::Watch = [this](const TextMemory::Reading& reading) { NoteReading(reading); };
        // Different divisors mix the circumstances. Seed 15 gets the flag, ads and an open kennel,
        // but can't share. Of the seeds that can share, every second one has its shares sent: 8
        // does, 4 doesn't.
        if (!Story::IsForReaders) {
            if (seed % 3 == 0) outside.Settings.Flags["misc6"] = "1";
            if (seed % 5 == 0) outside.TurnAdsOn();
            if (seed % 7 < 2) outside.Open();
            outside.CanShare = seed % 4 == 0;
            outside.SharesAreSent = seed % 8 == 0;
        }
        // Some cards, most countries and the shelters only come to players who have lived before.
        const int livesBefore = options.LivesInARow > 1 ? 0 : static_cast<int>(seed / 2 % 12);
        // Halving the seed first keeps this number apart from the parity that chose the game:
        // seeds 14 and 15 both have 7 lives behind them, one in each game.
        game.GameVars.LivesStarted = game.GameVars.LivesCompleted = livesBefore;
        if (Story::IsForReaders) game.GameVars.InstallToken = 13 - livesBefore;  // see NewLife.cpp
        game.GameVars.HasStartedLifeHousehold = game.GameVars.HasStartedLifeStreet = livesBefore > 1;
        game.GameVars.HasStartedLifeShelter = game.GameVars.HasStartedLifePetStore = livesBefore > 3;
    }

    // The watch holds a pointer to this Sitting and would outlive it.
    ~Sitting() { TextMemory::Watch = nullptr; }

    LifeReport Report;

    void Play() {
        options.From.empty() ? LifeInterface::UserSelectsBigTButton() : Load(options.From);
        if (!game.Life) throw std::runtime_error("no life began");
        FillCities(*game.Life, options.Cities);
        Report.Birthplace = game.Life->Habitat->TypeString();
        Settle();
        LiveToTheEnd();
        // The first life is over by now. The counter is a member because NoteReading stamps each
        // reading with it.
        for (lifeNumber = 2; lifeNumber <= options.LivesInARow; lifeNumber++) {
            GoOnToTheNextLife();
            LiveToTheEnd();
        }
        MarkShownScenes(*game.Life);
        // A reference into the current life, so it must be read before another life takes that
        // one's place.
        const SimSuperPetDeath& death = game.Life->Death;
        Report.AgeAtDeath = game.Life->Hero->Age;
        NoteWhatWasEarned();
        Report.CauseOfDeath = NameOf(death.DeathType);
        const std::string sentence = FillPronoun(death.DescriptiveSentence, "I");
        player.Read("The death", sentence);
        if (!sentence.ends_with('.')) Report.Failures.push_back("the death is no sentence: " + sentence);
    }

    // One round is an age-up, the playful deeds, some menus and a save. The hero can die while any
    // card is settled, hence the check before each further step.
    void LiveToTheEnd() {
        while (game.Life->Hero->Alive) {
            AgeUp();
            for (const auto deed : {&DicePlayer::Play, &DicePlayer::BeNiceToSomebody}) {
                if (!player.Nature->IsPlayful || !game.Life->Hero->Alive) break;
                (player.*deed)();
                Settle();
            }
            for (int menus = player.DrawNumberOfMenus(); menus > 0 && game.Life->Hero->Alive; menus--) {
                Report.MenuTimes.push_back(Timed([this] { player.OpenSomeMenu(); }));
                Settle();
            }
            // Happens in lives without reloading as well, so that both of a pair go on with an
            // equally empty window.
            player.Forget();
            // Both lives of a pair save here: the time machine goes back to what was saved last.
            Save();
            if (options.Reloads) Reload();
        }
    }

    // Back from the grave, and on from there.
    void UndoDeath() {
        // Without a time machine the hero stays dead. Otherwise it lives one more age-up, which
        // counts in AgeUps, while AgeAtDeath keeps what Play noted.
        if (!IsTimeMachineAvailable()) return;
        game.RequestTimeMachineWithGoBackYears(1);
        if (!game.Life->Hero->Alive) Report.Failures.push_back("the time machine brings nobody back");
        Settle();
        AgeUp();
    }

    void GoOnToTheNextLife() {
        // A copy, because the life that owns the text is about to be replaced.
        const std::string lastHero = game.Life->MetaHeroID;
        // WasAsked stays set after the kennel's first request, so from then on each next life is a
        // kennel animal's. The hero can still be alive here after UndoDeath, and then a new life
        // is created directly instead of by the button.
        if (outside.WasAsked)
            BeginAsKennelAnimal();
        else if (game.Life->Hero->Alive)
            game.CreateNewRandomLife();
        else
            LifeInterface::UserSelectsBigTButton();
        // A new life shows by another ID and a living hero; either one missing is a failure.
        if (game.Life->MetaHeroID == lastHero || !game.Life->Hero->Alive) {
            Report.Failures.push_back("no new life follows the death");
        }
        Settle();
    }

    void Finish() {
        Report.Player = player.Nature->Name;
        Report.WasMakers = player.Nature->IsMaker;
        Report.Cards = player.Cards;
        Report.CardsByClass = player.CardsByClass;
        for (const std::string& fault : player.Faults) Report.Failures.push_back(fault);
        rusage usage{};
        getrusage(RUSAGE_SELF, &usage);
        // Linux gives this in kilobytes.
        Report.MemoryKilobytes = static_cast<int>(usage.ru_maxrss);
        for (const AnyTable* table : AnyTable::All()) {
            std::string& rows = Report.DrawableRows[table->Name];
            for (const bool drawable : table->Drawable()) rows += drawable ? '1' : '0';
        }
    }

private:
    // Puts the file where the game keeps the save of its first slot and reads it from there, so
    // this reading also has its entry in ReadTimes.
    void Load(const std::filesystem::path& file) {
        SavedFiles::Write(SaveSlotManager::FolderOfSlot(0) + "/savedLife.data", ReadFile(file));
        Reload();
    }

    void BeginAsKennelAnimal() {
        KennelManager::AdoptPet(PretendedKennel::CODE);
        // The pretended kennel answers within the request itself, so the animal must be there as
        // soon as AdoptPet returns.
        if (game.GameVars.KennelSuperPetArray.empty()) throw std::runtime_error("the kennel keeps its animal");
        game.CreateNewKennelLife(game.GameVars.KennelSuperPetArray.back());
    }

    void NoteWhatWasEarned() {
        Report.Earned = {NameOfRibbon(GraveyardManager::GetBadgeForLife(*game.Life))};
        for (const std::string& id : AllThatCanBeEarned()) {
            if (AchievementManager::SharedAchievementManager().AchievementEarnedFor(id)) Report.Earned.push_back(id);
        }
    }

    void AgeUp() {
        Report.AgeUps++;
        // Counted before the button is pressed, because the age-up can move the hero elsewhere.
        Report.AgeUpsByHabitat[game.Life->Habitat->TypeString()]++;
        // Only the press is timed. Answering the cards that follow is left to Settle.
        Report.AgeUpTimes.push_back(Timed([] { LifeInterface::UserSelectsBigTButton(); }));
        Settle();
    }

    // Whoever chooses among rows by other rules than a query's doesn't say what they are.
    void NoteReading(const TextMemory::Reading& reading) {
        std::string situation = reading.Situation;
        if (situation.empty()) {
            situation = SituationWord(game.Life->Hero->PetType()->SuperPetType) + ", " +
                        SituationWord(game.Life->Habitat->HabitatType);
        }
        // AgeUps runs on through all lives in a row, so the distance between two readings is right
        // even across a death.
        Report.Readings.push_back({lifeNumber, Report.AgeUps, reading.Table.Name, static_cast<int>(reading.Row),
                                   situation, static_cast<int>(reading.Fitting)});
    }

    // Lets the frames pass until nothing waits for an answer.
    void Settle() {
        // Every action on the game ends here, before the next one begins. Then the life is checked
        // for broken rules and the newest entry of its log for gaps.
        int frames = 0;
        while (player.Frame()) {
            SaveGameManager::FinishFrame();
            // Cards that keep calling up new ones would hang the simulation; the exception turns
            // that into a failure in the report.
            if (++frames > 5000) throw std::runtime_error("the cards have no end");
        }
        SaveGameManager::FinishFrame();
        for (const std::string& broken : game.Life->Check()) Report.Failures.push_back(broken);
        if (!game.Life->LifeLog.LogArray.empty()) player.LookForGaps("The log", game.Life->LifeLog.LogArray.back());
    }

    void Save() {
        SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
        // Measures the frame that does the saving. Finishing the files stays outside the measured
        // time, but has to come before Reload reads them.
        Report.SaveTimes.push_back(Timed(SaveGameManager::FinishFrame));
        SavedFiles::Finish();
    }

    void Reload() {
        SaveGameManager::RecallReadTexts();
        Report.ReadTimes.push_back(Timed([this] {
            if (!game.CreateSavedLifeIfApplicable()) throw std::runtime_error("the saved life can't be read");
        }));
    }

    GameManager& game = GameManager::Inst();
    const LifeOptions options;
    // Created before the player and before the constructor's body, so the pretended services are
    // already GameManager's when the game starts.
    PretendedKennel outside;
    DicePlayer player;
    int lifeNumber = 1;
};

void WriteFile(const std::filesystem::path& path, const std::string& content) {
    std::ofstream(path, std::ios::binary) << content;
}

}  // namespace

std::vector<std::string> AllThatCanBeEarned() {
    std::vector<std::string> all;
    for (const AchievementManager::Section& section : AllAchievements()) {
        for (const AchievementData& achievement : section.Achievements) all.push_back(achievement.Achievement);
    }
    for (const BADGE_TYPE ribbon : GraveyardManager::GetAllBadges()) all.push_back(NameOfRibbon(ribbon));
    return all;
}

LifeReport PlayLife(const LifeOptions& options) {
    using namespace std::chrono;
    // Folder, clock and language must be settled before the Sitting, whose constructor starts the
    // game. With them fixed, the seed and the options decide how the life goes.
    SavedFiles::UseFolder(options.Folder / "files");
    TimeFormatter::StopClockAt(local_days(year(2026) / March / 2) + hours(20));
    setenv("LC_ALL", "C", true);  // the desktop's language has a say in where a first life begins

    Sitting sitting(options);
    try {
        sitting.Play();
        // Written before the time machine or a next life changes the state, so that
        // CompareLastStates sees the life as it ended.
        const std::string lastState = SavedStream::WriteGraph(*GameManager::Inst().Life);
        sitting.Report.SavedKilobytes = static_cast<int>(lastState.size() / 1024);
        WriteFile(options.Folder / "last-state", lastState);
        if (!options.EndsAtTheGrave) {
            // Seeds divisible by 3 try the time machine first: 6 does, 7 goes straight on to the
            // next life.
            if (options.Seed % 3 == 0) sitting.UndoDeath();
            sitting.GoOnToTheNextLife();
        }
    } catch (const std::exception& error) {
        sitting.Report.Failures.push_back(error.what());
    }
    sitting.Finish();
    SavedFiles::Finish();
    return sitting.Report;
}

std::string CompareLastStates(const std::filesystem::path& one, const std::filesystem::path& other) {
    // Each life is read into its own object, and both last until the comparison has returned its
    // text.
    const auto read = [](const std::filesystem::path& path) {
        auto life = std::make_unique<Life>();
        SavedStream::ReadGraph(ReadFile(path), *life, life->Objects);
        return life;
    };
    return SavedDump::FirstDifference(*read(one), *read(other));
}
