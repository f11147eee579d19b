/*
 * Scrolls a line of challenge news from right to left through a clipped strip. Show builds the
 * line and runs Enter, which slides the strip in and goes on to ScrollMessage; that moves the line
 * until timeRemaining is used up, slides the strip out and calls Remove. A pause only switches the
 * strip off and leaves timeRemaining alone, so SetPaused can take up the scrolling where it
 * stopped.
 */
#include "ui/screens/UITicker.h"

#include "core/Darklies.h"
#include "core/GameManager.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "services/challenges/ChallengeManager.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr float ANIM_DUR = 0.5f, SCROLL_DUR = 20;
constexpr float BOTTOM = 772, LINE_HEIGHT = 60, HEIGHT = LINE_HEIGHT + 48;  // it fills the round corners above it
constexpr float TOY = 44, GAP = 10, TAIL = 40;

ChallengeManager& Manager() {
    return ChallengeManager::SharedChallengeManager();
}

std::string Countdown(int seconds) {
    return GameReference::GetCountdownDisplayStringForSecondsAndIncludeSeconds(seconds, true);
}

}  // namespace

UITicker::UITicker(Node& parent) : Node(parent, {.Rect = AcrossTop(BOTTOM - HEIGHT, HEIGHT), .Clips = true}) {
    // Looks the challenge up at the press, as it may have ended since the line was built; then
    // nothing happens.
    strip = &Add<TuvoButton>({.Look = {.Rect = Fill()}, .OnClickMethod = [] {
                                  if (const auto& challenge = Manager().ActiveChallenge)
                                      GameManager::Inst().Screen->ShowDarkly(DARKLY_TYPE::CHALLENGE,
                                                                             challenge->ChallengeID);
                              }});
    strip->SetActive(false);
}

std::string UITicker::GetMessageText(TICKER_CONTENT_TYPE type) {
    if (type == TICKER_CONTENT_TYPE::CHALLENGE_UPCOMING) {
        const int seconds = Manager().GetSecondsUntilNextChallenge();
        return seconds < 1 ? "A new challenge will be announced imminently!"
                           : "A new challenge will be announced and go live in " + Countdown(seconds) + "!";
    }
    const auto& challenge = Manager().ActiveChallenge;
    // A missing challenge reads as one that has ended, so the text can be asked for at any time,
    // even when the challenge goes while the line is scrolling.
    if (!challenge || challenge->SecondsUntilEnd() < 1) return "This challenge has just ended!";
    return "The " + challenge->Metadata.Name + " is live! It will end in " + Countdown(challenge->SecondsUntilEnd()) +
           "!";
}

void UITicker::Show(TICKER_CONTENT_TYPE type) {
    // Ends a line that is still running. It also sets timeRemaining to 0, so the new time has to
    // be set after it.
    Remove();
    contentType = type;
    timeRemaining = SCROLL_DUR;

    // These colours serve the upcoming news. A live challenge brings its own, with its ground
    // blended towards black; live news without a challenge falls back to black on white.
    struct {
        Colour Ground = Rgb(0xFDE200), Toy = Rgb(0xE43316), Ink = Rgb(0x7A2A00);
    } paint;
    const bool isLive = type == TICKER_CONTENT_TYPE::CHALLENGE_ACTIVE;
    if (const auto& challenge = Manager().ActiveChallenge; isLive && challenge) {
        const ChallengeMetadata& look = challenge->Metadata;
        paint = {Blend(look.ScrollerBgColor, Black, 0.22f), look.ScrollerFgColor, look.ScrollerFgColor};
    } else if (isLive) {
        paint = {White, Black, Black};
    }
    strip->Colour = paint.Ground;
    strip->SetDisabled(!isLive);
    strip->DestroyChildren();
    // Starts just beyond the right edge and without a width, which UpdateMessage supplies below.
    messageContainer = &strip->Add<Node>({.Rect = BottomLeft(StageWidth, 0, 0, LINE_HEIGHT)});
    messageContainer->Add<Image>({.Rect = TopLeft(0, (LINE_HEIGHT - TOY) / 2, TOY, TOY),
                                  .Picture = UIImageHub::ImageForString("kv9_plainScroller"),
                                  .Colour = paint.Toy,
                                  .Solid = false});
    message = &messageContainer->Add<Label>(
        {.Rect = Fill(TOY + GAP),
         .Style = {.Font = FontsEnum::Bold, .Size = 38, .Colour = paint.Ink, .Alignment = TextAlignmentEnum::left}});
    UpdateMessage();
    // During a pause the line is left ready with its full time, and SetPaused starts it later,
    // without the slide of Enter.
    if (isOnPause) return;
    strip->SetActive(true);
    strip->Run(Enter());
}

// Its steps end with the strip.
void UITicker::Remove() {
    timeRemaining = 0;
    strip->SetActive(false);
}

void UITicker::SetPaused(bool paused) {
    if (paused == isOnPause) return;
    isOnPause = paused;
    strip->SetActive(!paused && timeRemaining > 0);
    if (strip->IsActive()) strip->Run(ScrollMessage());
}

Step UITicker::Enter() {
    co_await Slide(*strip, {0, HEIGHT}, {0, 0}, ANIM_DUR);
    co_await ScrollMessage();
}

// The countdown changes the line's width, so each frame aims anew at being through when the time is up.
Step UITicker::ScrollMessage() {
    // A pause may have cut Enter short, so the strip is put in its place before the scrolling goes
    // on.
    strip->Rect.Position = {};
    while (timeRemaining > 0) {
        co_await NextFrame();
        // The text comes first, since the step below needs its present width.
        UpdateMessage();
        const float seconds = GetStage().FrameSeconds();
        Rectangle& line = messageContainer->Rect;
        // Moves by the frame's share of the time left. With 2200 units to go in 20 seconds, a
        // frame of 0.02 seconds moves 2.2. The min lets the last frame cover just the rest,
        // however long it is.
        line.Position.x -= (line.Position.x + line.Size.x) * std::min(seconds / timeRemaining, 1.0f);
        timeRemaining -= seconds;
    }
    // The time is up by now, so a pause during this slide leaves the strip off for good.
    co_await Slide(*strip, {0, 0}, {0, HEIGHT}, ANIM_DUR);
    Remove();
}

void UITicker::UpdateMessage() {
    message->Text = GetMessageText(contentType);
    // A text of 700 makes 44 + 10 + 700 + 40 = 794. The tail counts as part of the line, so the
    // words are out of sight a little before the time is up.
    messageContainer->Rect.Size.x = TOY + GAP + message->PreferredWidth() + TAIL;
}

}  // namespace Tavrine
