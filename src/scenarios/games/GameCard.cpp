/*
 * Gives cards built around a mini-game their common steps: checking the home they are played in,
 * limiting tries, reporting outcomes and wording injuries. A card that limits its tries calls
 * TakeOpportunity before launching and stops on false, since by then the card has become the
 * refusal. DrawInjuries sets text that the card and the log quote afterwards, so it has to run
 * before they are written.
 */
#include "scenarios/games/GameCard.h"

#include <set>

#include "core/GameManager.h"
#include "core/Random.h"
#include "core/UIAnalyticsManager.h"
#include "core/text/Letters.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"

namespace Tavrine {

namespace {

// Whatever one can live on with.
constexpr const char* ACCIDENT_VERBS[] = {"scraped",   "popped",   "scratched", "snapped",   "ripped",
                                          "cracked",   "jammed",   "stretched", "grazed",    "busted",
                                          "fractured", "bruised",  "bashed",    "flattened", "inverted",
                                          "lacerated", "loosened", "punctured", "squashed"};
constexpr int MostDrawsForANewPart = 50;

}  // namespace

GameCard::GameCard(const char* className, ScenarioSubject about) : HomeCard(className, about) {}

GameCard::GameCard(const char* className, HABITAT playedIn) : HomeCard(className), playedIn(playedIn) {
    OutlastMove();
}

bool GameCard::StillFits() {
    return HomeCard::StillFits() && (playedIn == HABITAT::UNKNOWN || Home().HabitatType == playedIn);
}

bool GameCard::TakeOpportunity(int& ageAtLastAttempt, const std::string& what, ATTEMPT attempt) {
    // With ONCE_FROM_AGE_1 a stored 0 does not count as a try, so a hero aged 0 is let through,
    // while a stored 3 at age 3 is refused.
    const bool hasTried = ageAtLastAttempt == Hero().Age && (attempt == ONCE || ageAtLastAttempt != 0);
    if (hasTried && attempt != ALWAYS) {
        MiniGame = SCENARIO_MINI_GAME::NONE;
        MiniGameData = nullptr;
        BeResult({"No luck"});
        Show("You were unable to find an opportunity to " + what + ".");
        return false;
    }
    ageAtLastAttempt = Hero().Age;
    FeedbackStyleScenario = false;
    GameManager::Inst().Screen->DismissAllLists(false);
    return true;
}

void GameCard::Report(const char* event, int outcome) {
    // The enum's bare number is logged, so renumbering an outcome changes what the recorded values
    // mean.
    UIAnalyticsManager::LogEvent(event, {{"outcome", std::to_string(outcome)}});
}

void GameCard::DrawInjuries(int count) {
    std::vector<const char*> verbs(std::begin(ACCIDENT_VERBS), std::end(ACCIDENT_VERBS));
    std::set<std::string> parts;
    std::string lines;
    for (int line = 0; line < count; line++) {
        const char* verb = GameReference::PickRandom(verbs);
        // Each verb is used once, so count must not exceed the 19 in the list.
        std::erase(verbs, verb);
        std::string part;
        // Looks for a part not yet named, but after 50 draws accepts a repeat rather than loop
        // forever.
        for (int draw = 0; draw < MostDrawsForANewPart; draw++) {
            part = Hero().GetRandomAssaultableBodyPartString();
            if (parts.insert(part).second) break;
        }
        lines +=
            (line > 0 ? "\n<pronoun> " : "<pronoun> ") + part + (part.ends_with('s') ? " were " : " was ") + verb + ".";
    }
    Texts.Set("injuries", FillPronoun(lines, "Your"), FillPronoun(lines, "My"));
}

SimPerson* GameCard::NewWorker() const {
    return PersonAndPetGenerator::GenerateEmployeeForHabitatInPlace(Life->Objects, Home().HabitatType, City());
}

int GameCard::LevelForName(const std::string& name, int lowest) {
    // With lowest 1, a decoded name of 7 letters gives 1 + 7 % 5 = 3. lowest must stay below 6, or
    // the remainder divides by zero or less.
    return lowest + static_cast<int>(Letters::Decode(name).size()) % (6 - lowest);
}

}  // namespace Tavrine
