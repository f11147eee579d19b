/*
 * Asks a server which challenge runs, presents it, and carries a completion from the life to the
 * saved file, the server and the reward screen. A reply goes from RequestChallenge through
 * TranslateWebResponse to Activate or AnnounceNextChallenge. A completion is saved first, then
 * posted, and TakeRank marks it as submitted and celebrates it. Both countdowns are stored as
 * seconds counted from DeviceDateOfLastChallengeRequest, so whoever moves that date must first
 * bring the seconds up to date.
 */
#include "services/challenges/ChallengeManager.h"

#include <algorithm>
#include <charconv>
#include <nlohmann/json.hpp>

#include "core/BusinessManager.h"
#include "core/Darklies.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/saving/SavedList.h"
#include "engine/Log.h"
#include "lists/LifeInterface.h"
#include "meta/AccessoryManager.h"
#include "meta/GameVars.h"

namespace Tavrine {

namespace {

using Json = nlohmann::ordered_json;

constexpr const char* FileName = "ChallengeData.data";
constexpr float GET_TIME_OUT = 7, POST_TIME_OUT = 10;

// A new player is left in peace, and nobody sees the same ticker twice in six hours.
constexpr int LIVES_BEFORE_ANNOUNCEMENTS = 2, MINUTES_BETWEEN_SCROLLERS = 360, SECONDS_OF_NOTICE = 86400;
constexpr float TICKER_DELAY = 5;

constexpr int DEV_SECONDS = 10800, DEV_MOST_COMPLETIONS = 49999, DEV_RANK = 666;

GameManager& Game() {
    return GameManager::Inst();
}

// Subtracts the time since the last request: 600 seconds told 150 seconds ago leave 450, and told
// 700 seconds ago they leave -100. The difference is clamped before it is narrowed to int, as a
// changed device clock can put the date very far away.
int SecondsLeftOf(int seconds) {
    const auto passed =
        TimeFormatter::Now() - ChallengeManager::SharedChallengeManager().DeviceDateOfLastChallengeRequest;
    return static_cast<int>(std::clamp<int64_t>(seconds - passed.count(), INT32_MIN, INT32_MAX));
}

bool WantsAnnouncements() {
    return Game().GameVars.LivesStarted >= LIVES_BEFORE_ANNOUNCEMENTS && Game().GameVars.ChallengeAnnouncements;
}

// The date must be a member of GameVars, passed by reference, because saving GameVars is what
// keeps it. It is what the six hours are measured from.
void StartTicker(TICKER_CONTENT_TYPE type, std::string& dateOfLast) {
    dateOfLast = TimeFormatter::SetDateString(TimeFormatter::Now());
    Game().GameVars.SaveGameVars();
    Game().Screen->StartChallengeTicker(type, TICKER_DELAY);
}

// ---- The server

bool CanAsk() {
    return !Game().Services->Settings.ChallengesAddress.empty() && Game().Services->IsOnline();
}

std::string Address() {
    return Game().Services->Settings.ChallengesAddress + "/api/challenge";
}

std::string GetAppID() {
    return GameManager::DevMode ? "jw4dev" : "jw4";
}

// Throws for what is no object. An ordered one is copied level by level, so a reply must be short and shallow.
Json Parse(const std::string& text) {
    constexpr int Deepest = 16;
    if (text.size() > ServerReply::LongestList) throw std::runtime_error("It is too long.");
    // Returning false would merely drop the value and parse on, so the callback throws to stop at
    // once.
    const Json reply = Json::parse(text, [](int depth, Json::parse_event_t, Json&) {
        return depth <= Deepest ? true : throw std::runtime_error("It is too deep.");
    });
    if (!reply.is_object()) throw std::runtime_error("It is no object.");
    return reply;
}

// It may come as a text. Throws when it is missing or no whole number.
int NumberOf(const Json& object, const char* name) {
    const Json& value = object.at(name);
    // A string gives its bare text and anything else its JSON form, so "42" and 42 both arrive as
    // the same two digits.
    const std::string text = value.is_string() ? value.get<std::string>() : value.dump();
    int number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be used up: 3.5 stops at the point, null has no digits, and a number too
    // large for int sets the error. All of them are refused.
    if (error != std::errc() || end != text.data() + text.size())
        throw std::runtime_error(std::string(name) + " is no whole number.");
    return number;
}

void LogFault(const std::exception& fault) {
    Log::Warning(std::string("The challenge server's reply makes no sense. ") + fault.what());
}

}  // namespace

int Challenge::SecondsUntilEnd() const {
    return SecondsLeftOf(SecondsUntilEndOfChallengeFromLastChallengeRequest);
}

void CompletedChallenge::Fields(FieldVisitor& visit) {
    visit("ChallengeID", ChallengeID);
    visit("CompletionDate", CompletionDate);
    visit("Submitted", Submitted);
    visit("GlobalPosition", GlobalPosition);
    visit("ClaimedPrize", ClaimedPrize);
}

ChallengeManager& ChallengeManager::SharedChallengeManager() {
    static ChallengeManager manager;
    return manager;
}

ChallengeManager::ChallengeManager() {
    SavedList::Read(FileName, "your challenges", CompletedChallengeArray);
}

void ChallengeManager::SaveCompletedChallenges() const {
    SavedList::Write(FileName, CompletedChallengeArray);
}

// ---- Which challenge runs

void ChallengeManager::RequestChallenge() {
    if (!CanAsk()) return;
    // With an override the server isn't asked, though CanAsk must still have agreed. The date is
    // set first, so that DEV_SECONDS counts from now.
    if (DevOverrideActiveChallengeID != 0) {
        DeviceDateOfLastChallengeRequest = TimeFormatter::Now();
        return Activate({.ChallengeID = DevOverrideActiveChallengeID,
                         .SecondsUntilEndOfChallengeFromLastChallengeRequest = DEV_SECONDS,
                         .NumCompletions = GameReference::GetRandomNumber(0, DEV_MOST_COMPLETIONS + 1)});
    }
    // A challenge with 0 seconds left is over. Dropping it before the request means it can't be
    // completed while the answer is awaited, or after an answer that names no new one.
    if (ActiveChallenge && ActiveChallenge->SecondsUntilEnd() < 1) ActiveChallenge.reset();
    const auto ended = [this](const ServerReply& reply) {
        // A failed request keeps the challenge, both countdowns and their date as they were; just
        // the button goes.
        if (!reply.Error.empty()) {
            Game().Screen->HideChallengeNavBarButton();
            return Log::Warning("Error while awaiting response: " + reply.Error);
        }
        // What is still counting down from the last reply goes on from this one, whatever it says.
        if (ActiveChallenge)
            ActiveChallenge->SecondsUntilEndOfChallengeFromLastChallengeRequest = ActiveChallenge->SecondsUntilEnd();
        // Must come before the date moves. 3600 seconds told 600 seconds ago become 3000 here;
        // read after the next line they would be 3600 again, and each reply would start the
        // countdown over.
        secondsUntilNextChallengeFromLastChallengeRequest = GetSecondsUntilNextChallenge();
        DeviceDateOfLastChallengeRequest = TimeFormatter::Now();
        try {
            if (!reply.Text.empty()) TranslateWebResponse(reply.Text);
        } catch (const std::exception& fault) {
            // Caught here so that a bad reply costs no more than a warning. The numbers of a
            // challenge are all read before Activate is called, so a broken one doesn't replace
            // the challenge that is held.
            LogFault(fault);
        }
    };
    Game().Services->Request({.Address = Address() + "?app_id=" + GetAppID(), .TimeOut = GET_TIME_OUT}, ended);
}

// The members of "challenge" count as the reply's own; of two with one name the later holds.
void ChallengeManager::TranslateWebResponse(const std::string& text) {
    const Json reply = Parse(text);
    Json table = Json::object();
    for (const auto& member : reply.items()) {
        if (member.key() == "challenge")
            table.update(member.value());
        else
            table[member.key()] = member.value();
    }
    // Tests the reply and not the table, since the merge above leaves the key "challenge" itself
    // out.
    if (reply.contains("challenge")) {
        Activate({.ChallengeID = NumberOf(table, "challenge_id"),
                  .SecondsUntilEndOfChallengeFromLastChallengeRequest = NumberOf(table, "seconds_until_end"),
                  .NumCompletions = NumberOf(table, "completions")});
    } else if (!table["next_challenge"].contains("challenge_id")) {
        // Also reached when "next_challenge" is absent: the lookup then puts a null into the
        // table, and a null contains nothing.
        Game().Screen->HideChallengeNavBarButton();
    } else if (table.contains("seconds_until_start")) {
        // A start in 0 seconds is passed over, and nothing is changed or announced.
        if (const int seconds = NumberOf(table, "seconds_until_start")) AnnounceNextChallenge(seconds);
    }
}

void ChallengeManager::Activate(Challenge challenge) {
    const ChallengeMetadata* metadata = Challenges::GetMetadataForChallenge(challenge.ChallengeID);
    // An ID without metadata is ignored, and a challenge that was active before stays so.
    if (!metadata) return;
    challenge.Metadata = *metadata;
    // Must be stored before it is presented, because PresentActiveChallenge and the completion
    // check read ActiveChallenge.
    ActiveChallenge = std::move(challenge);
    PresentActiveChallenge();
    if (Game().Life) LifeInterface::RefreshUI();
}

// Needs an ActiveChallenge. A completed one gets no button and at most a post or a celebration; an
// unfinished one may get the ticker and the button, and is then tested against the life.
void ChallengeManager::PresentActiveChallenge() {
    GameVars& vars = Game().GameVars;
    const int id = ActiveChallenge->ChallengeID;
    if (const CompletedChallenge* completion = GetCompletionForChallenge(id)) {
        Game().Screen->HideChallengeNavBarButton();
        // Who completed it offline gets rank and reward now, and who left before picking a chest gets the reward.
        if (!completion->Submitted && postingChallengeID != id) PostCompletedChallengeID(id);
        // celebratedChallengeID stops further replies in this run from opening the screen again.
        // It isn't saved, so an unclaimed reward is offered again after a restart while the
        // challenge is active.
        if (completion->Submitted && celebratedChallengeID != id && GetStanding(id).ShouldOfferReward) Celebrate(id);
        return;
    }
    const bool isDue = vars.MinutesSinceLastActiveChallengeScroller() >= MINUTES_BETWEEN_SCROLLERS;
    // DevMode skips the six hours but not the two lives.
    if (WantsAnnouncements() && (isDue || GameManager::DevMode))
        StartTicker(TICKER_CONTENT_TYPE::CHALLENGE_ACTIVE, vars.DateOfLastChallengeScrollerActive);
    // DevMode does skip the two lives for the button: with one life started and announcements on,
    // a maker gets the button without the ticker. Leaving here also skips the completion check
    // below.
    if (!WantsAnnouncements() && !(GameManager::DevMode && vars.ChallengeAnnouncements))
        return Game().Screen->HideChallengeNavBarButton();
    Game().Screen->ShowChallengeNavBarButton();
    // The life may already meet the requirements when the challenge arrives.
    CheckForChallengeCompletionIfApplicable();
}

void ChallengeManager::AnnounceNextChallenge(int seconds) {
    GameVars& vars = Game().GameVars;
    secondsUntilNextChallengeFromLastChallengeRequest = seconds;
    Game().Screen->HideChallengeNavBarButton();
    // Both limits must be met: a start 90000 seconds away is too early to announce, and one 80000
    // seconds away waits only for the six hours. DevMode passes over these and over the player's
    // setting.
    const bool isDue =
        seconds <= SECONDS_OF_NOTICE && vars.MinutesSinceLastUpcomingChallengeScroller() >= MINUTES_BETWEEN_SCROLLERS;
    if ((WantsAnnouncements() && isDue) || GameManager::DevMode)
        StartTicker(TICKER_CONTENT_TYPE::CHALLENGE_UPCOMING, vars.DateOfLastChallengeScrollerUpcoming);
}

int ChallengeManager::GetSecondsUntilNextChallenge() const {
    return SecondsLeftOf(secondsUntilNextChallengeFromLastChallengeRequest);
}

// ---- Completing it

CompletedChallenge* ChallengeManager::GetCompletionForChallenge(int challengeID) {
    const auto found = std::ranges::find(CompletedChallengeArray, challengeID, &CompletedChallenge::ChallengeID);
    return found == CompletedChallengeArray.end() ? nullptr : &*found;
}

const Challenge* ChallengeManager::UnfinishedChallenge() {
    return ActiveChallenge && !GetCompletionForChallenge(ActiveChallenge->ChallengeID) ? &*ActiveChallenge : nullptr;
}

// Returns false both when there is nothing to complete and when the requirements aren't met yet;
// the button is updated in the second case too.
bool ChallengeManager::CheckForChallengeCompletionIfApplicable() {
    if (!UnfinishedChallenge()) return false;
    Game().Screen->UpdateChallengeNavBarButton();
    if (!ActiveChallenge->Metadata.DidJustComplete()) return false;
    CompleteActiveChallenge();
    return true;
}

void ChallengeManager::CompleteActiveChallenge() {
    // Tested again because this can be called directly. It keeps a challenge from being entered
    // twice.
    if (!UnfinishedChallenge()) return;
    const int id = ActiveChallenge->ChallengeID;
    CompletedChallengeArray.push_back(
        {.ChallengeID = id, .CompletionDate = TimeFormatter::SetDateString(TimeFormatter::Now())});
    // Saved before the post, so a completion outlasts a lost connection or a closed game.
    // PresentActiveChallenge posts it later if the challenge is still active by then.
    SaveCompletedChallenges();
    CanAsk() ? PostCompletedChallengeID(id) : Game().Screen->HideChallengeNavBarButton();
}

void ChallengeManager::PostCompletedChallengeID(int challengeID) {
    // Set before the request goes out, so a reply that presents the same challenge meanwhile
    // doesn't post it a second time.
    postingChallengeID = challengeID;
    Game().Services->Request(
        {.Address = Address() + "/complete",
         .Body = Engine::UrlEncoded({{"app_id", GetAppID()}, {"challenge_id", std::to_string(challengeID)}}),
         .TimeOut = POST_TIME_OUT},
        [this, challengeID](const ServerReply& reply) { TakeRank(challengeID, reply); });
}

void ChallengeManager::TakeRank(int challengeID, const ServerReply& reply) {
    // Cleared ahead of every return below, so that after a failure the next presentation may post
    // again.
    postingChallengeID = 0;
    Game().Screen->HideChallengeNavBarButton();
    // Looked up anew by ID, as the vector can have grown since the request was sent.
    CompletedChallenge* completion = GetCompletionForChallenge(challengeID);
    if (!completion || !reply.Error.empty()) return;
    try {
        const Json challenge = Parse(reply.Text).at("challenge");
        // An answer without a count still confirms the completion and leaves the rank as it was. A
        // negative count becomes 0, which means no rank.
        if (challenge.contains("completions"))
            completion->GlobalPosition = std::max(NumberOf(challenge, "completions"), 0);
    } catch (const std::exception& fault) {
        // Leaves Submitted false, so an answer that can't be read is treated like a post that
        // failed.
        return LogFault(fault);
    }
    completion->Submitted = true;
    SaveCompletedChallenges();
    Celebrate(challengeID);
}

void ChallengeManager::Celebrate(int challengeID) {
    celebratedChallengeID = challengeID;
    Game().Screen->ShowDarkly(DARKLY_TYPE::CHALLENGE, challengeID);
}

void ChallengeManager::ClaimPrize(int challengeID) {
    if (CompletedChallenge* completion = GetCompletionForChallenge(challengeID)) completion->ClaimedPrize = true;
    SaveCompletedChallenges();
}

// Builds the true standing first and then lets a maker's forced state replace parts of it. A
// reward needs an active, completed and unclaimed challenge and an accessory that is still
// available.
ChallengeStanding ChallengeManager::GetStanding(int challengeID) {
    const CompletedChallenge* completion = GetCompletionForChallenge(challengeID);
    const bool isActive = ActiveChallenge && ActiveChallenge->ChallengeID == challengeID;
    ChallengeStanding standing = {.IsCompleted = completion != nullptr,
                                  .Rank = completion ? completion->GlobalPosition : 0,
                                  .ShouldOfferReward = isActive && completion && !completion->ClaimedPrize &&
                                                       AccessoryManager::IsAChallengeRewardAccessoryAvailable(),
                                  .IsRunning = isActive && !completion,
                                  .NumCompletions = isActive ? ActiveChallenge->NumCompletions : 0};
    using enum TestState;
    // Without DevMode and an override this is NotCompleted, which changes nothing below.
    const TestState forced =
        GameManager::DevMode && DevOverrideActiveChallengeID != 0 ? DevOverrideForcedPathState : NotCompleted;
    if (forced == NotCompleted_Active) standing.IsRunning = !completion;
    // Relies on the order of TestState: the two values below this one are the uncompleted states.
    if (forced < Completed_NotRanked_NoRewards) return standing;
    // Completed_Ranked_NoRewards gives rank 666 and no reward, while
    // Completed_NotRanked_HasRewards keeps the real rank and offers one. IsRunning and
    // NumCompletions aren't named, so they fall back to false and 0.
    return {.IsCompleted = true,
            .Rank = forced >= Completed_Ranked_NoRewards ? DEV_RANK : standing.Rank,
            .ShouldOfferReward = forced == Completed_NotRanked_HasRewards || forced == Completed_Ranked_HasRewards};
}

}  // namespace Tavrine
