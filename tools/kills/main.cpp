// Kills a game at random moments while it saves, and looks at what is left: build/tools/kills --times 1000 --seed 7
//
// The game in question lives short lives in a hurry. Every death leaves a grave and earns an achievement, and every
// step is numbered. Whenever it is killed, the files must show the last step or the one before, in all its parts.
#include <signal.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <random>
#include <set>

#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "meta/AchievementManager.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

using namespace Tavrine;

namespace {

// Memory that the killer shares with the killed.
struct Progress {
    // Play lets Begun run ahead of OnDisk by at most one step. With OnDisk 41 and Begun 42 a kill
    // may leave either step in the files, and Look accepts both.
    int Begun;   // the step that was handed over last
    int OnDisk;  // the step that was surely written
    int Seen;    // the step that was found after the kill
    int Graves;
};

std::string NameOf(int hero) {
    return "Hero " + std::to_string(hero);
}

int& StepOf(Life& life) {
    return life.AgeAtLastBoost;
}  // a field that the game doesn't use

class Game {
public:
    Game(Progress& progress, unsigned seed) : progress(progress), dice(seed) {
        GameManager::Inst().Life = SaveGameManager::GetSavedLife();
    }

    [[noreturn]] void Play() {
        for (int step = progress.Seen + 1;; step++) {
            // A reference to the game's own pointer, not a copy: after Begin has put a new life
            // there, the lines below number and save the new one.
            std::shared_ptr<Life>& life = GameManager::Inst().Life;
            if (!life || !life->Hero->Alive) {
                if (life && dice() % 2) SaveSlotManager::Manager().SetupNewSlot();
                Begin(step);
            } else if (dice() % 4) {
                life->Hero->Age++;
            } else {
                // Death, grave and achievement belong to one step, so Look can demand that they
                // agree whatever the moment of the kill.
                life->Hero->Alive = false;
                GraveyardManager& graveyard = GraveyardManager::SharedGraveyardManager();
                graveyard.AddGraveForCurrentLifeAndWillHauntGame(false);
                graveyard.GraveArray.back()->LogArray.clear();
                graveyard.SaveGraves();
                EarnOne();
            }
            StepOf(*life) = step;
            SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(life->Hero->Age == 0);
            // Begun must rise before FinishFrame, and OnDisk only after Finish. Otherwise a kill
            // in between would make a good file look like a step too far, or a step still on its
            // way look lost.
            progress.Begun = step;
            SaveGameManager::FinishFrame();
            SavedFiles::Finish();
            progress.OnDisk = step;
        }
    }

private:
    // Name and ID come from the step. Numbers go on from the highest step found, so two lives on
    // disk don't share an ID, and Look may take a repeated one for a double burial.
    void Begin(int step) {
        auto life = std::make_shared<Life>();
        life->Hero = life->Objects.Make<SimSuperPetHero>();
        life->Hero->Name.Name = life->MetaHeroID = NameOf(step);
        life->LifeLog.LogArray.emplace_back(dice() % 4 ? 1000 : 2'000'000, 'x');  // now and then a long life
        GameManager::Inst().Life = std::move(life);
    }
    // Earns the first achievement that is still open and returns out of both loops. When none is
    // left it does nothing, which is why Look caps the number it expects.
    static void EarnOne() {
        AchievementManager& achievements = AchievementManager::SharedAchievementManager();
        for (const auto* section : achievements.GetSectionsArrayWithEarnedFirst()) {
            for (const AchievementData& achievement : section->Achievements) {
                if (!achievement.Earned) return achievements.CompleteAchievement(achievement.Achievement);
            }
        }
    }

    Progress& progress;
    std::mt19937 dice;
};

// What is wrong with the files; empty when nothing is.
std::string Look(Progress& progress) {
    const auto& graves = GraveyardManager::SharedGraveyardManager().GraveArray;
    std::set<std::string> buried;
    for (const Grave* grave : graves) buried.insert(grave->MetaHeroID);
    if (buried.size() != graves.size()) return "somebody was buried twice";
    if (static_cast<int>(graves.size()) < progress.Graves) return "a grave is gone";
    progress.Graves = static_cast<int>(graves.size());
    if (AchievementManager::SharedAchievementManager().NumberOfEarnedAchievements() !=
        std::min(progress.Graves, AchievementManager::SharedAchievementManager().NumberOfPossibleAchievements()))
        return "the achievements don't belong to the graves";

    int lastStep = 0;
    for (const SaveSlot* slot : SaveSlotManager::Manager().SlotArray) {
        const auto life = SaveGameManager::GetSavedLifeInSlot(slot->IndexZI);
        if (!life) return "the life in slot " + std::to_string(slot->IndexZI) + " is gone";
        if (life->Hero->Name.Name != slot->HeroName) return "a slot has another life than it says";
        // Alive is compared with a count of 0 or 1, and equal means wrong: 1 and 1 is a living
        // hero with a grave, 0 and 0 a dead one without.
        if (life->Hero->Alive == buried.count(life->MetaHeroID)) return "the living are buried, or the dead are not";
        if (life->Hero->Alive && !SaveGameManager::HasTimeMachineSavedLifeForHeroAge(life->Hero->Age) &&
            slot->IsCurrentSlot())
            return "the time machine has no snapshot";
        lastStep = std::max(lastStep, StepOf(*life));
    }
    if (lastStep < progress.OnDisk || lastStep > progress.Begun)
        return "step " + std::to_string(lastStep) + " was found after step " + std::to_string(progress.OnDisk);
    if (!SavedFiles::TakeNotices().empty()) return "a file was damaged";
    // What was found becomes the new floor. If OnDisk was 41 and 42 was found, the next game
    // starts at 43, and a kill before its first save must still show 42.
    progress.Seen = progress.OnDisk = progress.Begun = lastStep;
    return "";
}

// Runs the work in a child that never returns to the caller. The parent itself loads nothing of
// the game, so games and looks start from the files and not from memory.
template <class Work>
pid_t Start(const std::string& folder, Work work) {
    const pid_t child = fork();
    if (child) return child;
    SavedFiles::UseFolder(folder);
    work();
    std::fflush(nullptr);
    // _exit skips the exit handlers and static destructors copied from the parent, and the
    // flushing too, hence the fflush before it.
    _exit(0);
}

}  // namespace

int main(int count, char** words) {
    int times = 100;
    unsigned seed = std::random_device()();
    for (int i = 1; i + 1 < count; i += 2) {
        if (!std::strcmp(words[i], "--times")) times = std::atoi(words[i + 1]);
        if (!std::strcmp(words[i], "--seed")) seed = std::atoi(words[i + 1]);
    }
    std::mt19937 dice(seed);
    std::string folder = std::filesystem::temp_directory_path() / "kills-XXXXXX";
    if (!mkdtemp(folder.data())) return 1;
    // Shared, because plain memory would be copied by fork and the child's changes lost. An
    // anonymous mapping starts zeroed, so steps count from 1.
    auto* progress = static_cast<Progress*>(
        mmap(nullptr, sizeof(Progress), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));

    for (int kill = 1; kill <= times; kill++) {
        const unsigned life = dice();
        const pid_t game = Start(folder, [&] { Game(*progress, life).Play(); });
        // Just under 80 milliseconds at most, which include the start of the game, so a kill can
        // come before its first step.
        usleep(dice() % 80'000);
        ::kill(game, SIGKILL);
        waitpid(game, nullptr, 0);

        const pid_t look = Start(folder, [&] {
            const std::string fault = Look(*progress);
            if (fault.empty()) return;
            std::printf("kill %d: %s\n", kill, fault.c_str());
            std::fflush(nullptr);
            _exit(1);
        });
        int status = 0;
        waitpid(look, &status, 0);
        // Also true when the look itself crashed, since the status then carries its signal. The
        // folder stays, so the files can be looked at.
        if (status != 0) {
            std::printf("seed %u; the files are in %s\n", seed, folder.c_str());
            return 1;
        }
    }
    std::filesystem::remove_all(folder);
    std::printf("kills %d, steps %d, graves %d, nothing lost\n", times, progress->Seen, progress->Graves);
}
