/*
 * Decides whether to ask for a review, first with a question about how the game is liked and then
 * with the offer of the review page. The progress is kept in GameVars and saved with each change,
 * so the limits hold across restarts. Once the page has been offered, later prompts skip the first
 * question.
 */
#include "services/RatingPrompt.h"

#include "content/Edition.h"
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/text/Time.h"
#include "meta/GameVars.h"
#include "services/Publisher.h"

namespace Tavrine::RatingPrompt {

namespace {

constexpr int MINUTES_BETWEEN_PROMPTS = 720, LEAST_LIVES = 6, MOST_PROMPTS = 3;

const std::string& ReviewPage() {
    return GameManager::Inst().Services->Settings.ReviewPage;
}

void LaunchNativeRatingPrompt() {
    // Counted when the offer is made, so a "Cancel" uses up one of the three as well.
    GameManager::Vars().NumRatingPrompts++;
    GameManager::Vars().SaveGameVars();
    Publisher::OfferPage("Rate " + GameReference::AppName(),
                         "Would you like to leave a review? The page opens in your browser.", ReviewPage());
}

// Only the two best answers lead on; any other ends the asking for good.
void TakeAnswer(int button) {
    // Buttons count from 0 in the order given in AskHowItIs: "It's Great" is 1 and passes, "It's
    // Good" is 2 and doesn't. Reordering them there changes the meaning here.
    const bool passed = button < 2;
    if (passed) {
        LaunchNativeRatingPrompt();
    } else {
        GameManager::Vars().HasCompletedRatingPrompt = true;
        GameManager::Vars().SaveGameVars();
    }
    UIAnalyticsManager::LogEvent("rating_prompt", {{"prescreen", passed ? "pass" : "fail"}});
}

void AskHowItIs() {
    const std::string game = GameReference::AppName();
    GameManager::Inst().Screen->ShowAlert(
        {.Title = "Quick Question",
         .Message = "Hey, thanks for enjoying " + game + "!\n\nHow would you describe our app?",
         .Buttons = {"It's Awesome!", "It's Great", "It's Good", "I don't like " + game},
         .Answered = TakeAnswer,
         .HasCancelRow = false});
}

}  // namespace

bool OpportunityForRatingPrompt() {
    GameVars& vars = GameManager::Vars();
    if (ReviewPage().empty() || vars.MinutesSinceLastRatingPrompt() < MINUTES_BETWEEN_PROMPTS ||
        vars.LivesStarted < LEAST_LIVES || vars.HasCompletedRatingPrompt || vars.NumRatingPrompts >= MOST_PROMPTS) {
        return false;
    }
    // Stamped before the question appears, so the 720 minutes, or twelve hours, run even if it is
    // never answered.
    vars.DateOfLastRatingPrompt = TimeFormatter::SetDateString(TimeFormatter::Now());
    vars.SaveGameVars();
    vars.NumRatingPrompts > 0 ? LaunchNativeRatingPrompt() : AskHowItIs();
    return true;
}

}  // namespace Tavrine::RatingPrompt
