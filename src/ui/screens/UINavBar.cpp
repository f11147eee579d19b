/*
 * Builds the strip at the top and swaps its right corner between the achievements and the button
 * of a running challenge. RevealChallenge and DismissChallenge flip isInChallenge at once and then
 * start an animation; both keep it in the one handle, swapping, so starting either stops the
 * other. UpdateChallengeButton draws the button's content anew from the active challenge and does
 * nothing outside a challenge. The active challenge is looked up at each use, since it may be gone
 * by then.
 */
#include "ui/screens/UINavBar.h"

#include "core/Darklies.h"
#include "core/GameManager.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "meta/AchievementManager.h"
#include "services/challenges/ChallengeManager.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/VersionWatermark.h"

namespace Tavrine {

using namespace Engine;

constexpr float CHALLENGE_REVEAL_DURATION = 0.25f, FADE_DURATION = 0.2f;
constexpr float CHALLENGE_WIDTH = 340, CHALLENGE_HEIGHT = 104, STRIPE_HEIGHT = 46;
// Both places share the same x, so the button travels in a straight vertical line, 412 units long.
constexpr Vec2 CHALLENGE_SHOWN = {-24, -12}, CHALLENGE_HIDDEN = {-24, 400};

// Hands out the manager's own optional, which can be empty: test it before reading the challenge.
static const std::optional<Challenge>& ActiveChallenge() {
    return ChallengeManager::SharedChallengeManager().ActiveChallenge;
}

// A press while no challenge is active does nothing.
static void ChallengeButtonPressed() {
    if (ActiveChallenge())
        GameManager::Inst().Screen->ShowDarkly(DARKLY_TYPE::CHALLENGE, ActiveChallenge()->ChallengeID);
}

UINavBar::UINavBar(Node& parent, Options options)
    : Image(parent, {.Rect = AcrossTop(0, HEIGHT), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_BACKGROUND)}) {
    const Tavrine::Colour ink = UITheme::ColorForItem(THEME_COLOR::HERO_BAR_NAME);
    menuButton = &Add<TuvoButton>({.Look = {.Rect = TopLeft(20, 20, 112, 88), .Colour = Clear},
                                   .OnClickMethod = std::move(options.OpenMainMenu),
                                   .Sound = SOUND::MENU_BUTTON});
    menuButton->Name = "(menu)";
    menuButton->Add<Image>({.Rect = Centred(72, 72),
                            .Picture = UITheme::ImageForItem(THEME_IMAGE::NAV_BAR_MENU_BUTTON),
                            .Colour = ink,
                            .Solid = false});

    // The logo has two layers that must share one rectangle: the theme's picture is tinted with
    // the ink, while the toy gets no tint here.
    const Rectangle logo = TopLeft(499, 32, 244, 70);
    Add<Image>({.Rect = logo, .Picture = UITheme::ImageForItem(THEME_IMAGE::GAME_LOGO), .Colour = ink, .Solid = false});
    Add<Image>({.Rect = logo, .Picture = UIImageHub::ImageForString("GAME_LOGO_TOY"), .Solid = false});
    Add<Label>(VersionBesideLogo(UITheme::ColorForItem(THEME_COLOR::NAV_BAR_VERSION_TEXT)));

    achievementButton = &Add<TuvoButton>({.Look = {.Rect = TopRight(20, 20, 226, 88), .Colour = Clear},
                                          .OnClickMethod = std::move(options.OpenAchievements),
                                          .Sound = SOUND::MENU_BUTTON});
    trophy = &achievementButton->Add<Image>(
        {.Picture = UITheme::ImageForItem(THEME_IMAGE::NAV_BAR_ACHIEVEMENTS_BUTTON), .Colour = ink, .Solid = false});
    achievementCount = &achievementButton->Add<Label>({.Style = {.Font = FontsEnum::Heavy, .Size = 44, .Colour = ink}});
    totalNumberOfAchievements = &achievementButton->Add<Label>({.Style = {.Size = 30, .Colour = ink}});
    // The trophy and the two numbers were made without a place. This call gives them one, so it
    // has to come after all three exist.
    UpdateAchievementNumbers();

    challengeButton = &Add<TuvoButton>(
        {.Look = RoundBox(TopRight(0, 0, CHALLENGE_WIDTH, CHALLENGE_HEIGHT), UITheme::Paint("sheet"), 24),
         .OnClickMethod = ChallengeButtonPressed,
         .Sound = SOUND::MENU_BUTTON,
         .Radius = 24});
    // The rectangle above gives the size and the corner it hangs from; its position is replaced so
    // that the first Reveal starts from the hidden place.
    challengeButton->Rect.Position = CHALLENGE_HIDDEN;
    challengeButton->SetActive(false);
}

void UINavBar::RememberMenu() {
    GetStage().RememberPlace(*menuButton);
}

// The numbers end at the screen's margin, and the trophy stands in front of them.
void UINavBar::UpdateAchievementNumbers() {
    const AchievementManager& achievements = AchievementManager::SharedAchievementManager();
    // The texts are set before anything is placed, because the places follow from their widths.
    achievementCount->Text = std::to_string(achievements.NumberOfEarnedAchievements());
    totalNumberOfAchievements->Text = "/" + std::to_string(achievements.NumberOfPossibleAchievements());

    constexpr float Gap = 8;
    float right = 20;
    // Places a node at the current distance from the right edge, then moves that distance on for
    // the next one. So the calls run from right to left: with widths of 50 and 40, the total lies
    // at 20, the count at 20 + 50 + 8 = 78, and the trophy's turn comes at 126.
    const auto place = [&](Node& node, float width, float height, float top) {
        node.Rect = TopRight(right, top, width, height);
        right += width + Gap;
    };
    place(*totalNumberOfAchievements, totalNumberOfAchievements->PreferredWidth(), 36, 31);
    place(*achievementCount, achievementCount->PreferredWidth(), 53, 17);
    place(*trophy, 219, 107, -9);  // the picture has room for numbers at its right
    // Pushes the picture 163 to the right, under the numbers, so that only its left 56 units stand
    // in front of them.
    trophy->Rect.Position.x += 219 - 56;
}

// ---- The challenge

void UINavBar::UpdateChallengeButton() {
    // Leaves the old content as it is when there is nothing to draw. RevealChallenge therefore
    // sets isInChallenge before it calls this.
    if (!isInChallenge || !ActiveChallenge()) return;
    const ChallengeMetadata& challenge = ActiveChallenge()->Metadata;
    const std::vector<bool> met = challenge.GetRequirementsInProgressArray();
    const float boxes = met.size(), ticked = std::count(met.begin(), met.end(), true);
    // The boxes share 316 units but grow no larger than 56: five would get 63.2 and are held to
    // 56, eight get 39.5. The max keeps a challenge without requirements from dividing by zero.
    const float side = std::min(56.0f, (CHALLENGE_WIDTH - 24) / std::max(boxes, 1.0f));
    challengeButton->DestroyChildren();
    for (int box = 0; box < boxes; box++) {
        // The row is centred: three boxes of 56 lie at -56, 0 and 56. Half the stripe's height
        // lifts them to the middle of the 58 units above it. Only the number of ticks counts, so
        // {false, true, true} shows two ticked boxes and then an empty one.
        challengeButton->Add<Image>({.Rect = Centred(side, side, side * (box - (boxes - 1) / 2), -STRIPE_HEIGHT / 2),
                                     .Picture = UITheme::ImageForItem(box < ticked ? THEME_IMAGE::CHECKBOX_CHECKED
                                                                                   : THEME_IMAGE::CHECKBOX_UNCHECKED),
                                     .Solid = false});
    }
    Node& stripe = challengeButton->Add<Node>({.Rect = AcrossBottom(0, STRIPE_HEIGHT), .Clips = true});
    // The box is as high as the whole button but is clipped to the stripe, so only its two lower
    // corners look round.
    stripe.Add<Image>(RoundBox(AcrossBottom(0, CHALLENGE_HEIGHT), challenge.NavBarButtonStripeColor, 24)).Solid = false;
    stripe.Add<Label>(
        {.Rect = Fill(14, 0, 14),
         .Text = challenge.Name,
         .Style = {
             .Font = FontsEnum::Bold, .Size = 32, .Colour = challenge.NavBarButtonTextColor, .SingleLine = true}});
}

// Each of the two takes over from wherever the other has come.
void UINavBar::RevealChallenge() {
    // Only the first call starts the animation; later ones just refresh the boxes below.
    if (!std::exchange(isInChallenge, true)) {
        swapping.Stop();
        swapping = Run(Reveal());
    }
    UpdateChallengeButton();
}

void UINavBar::DismissChallenge() {
    if (!std::exchange(isInChallenge, false)) return;
    swapping.Stop();
    swapping = Run(Dismiss());
}

// The achievements fade out before the challenge slides in. Starting from the present opacity and
// position lets it take over from a Dismiss that was stopped halfway.
Step UINavBar::Reveal() {
    co_await Fade(*achievementButton, FADE_DURATION, achievementButton->Opacity, 0, true);
    challengeButton->SetActive(true);
    co_await Slide(*challengeButton, challengeButton->Rect.Position, CHALLENGE_SHOWN, CHALLENGE_REVEAL_DURATION);
}

Step UINavBar::Dismiss() {
    co_await Slide(*challengeButton, challengeButton->Rect.Position, CHALLENGE_HIDDEN, CHALLENGE_REVEAL_DURATION);
    challengeButton->SetActive(false);
    // Reveal has faded these out, so they are made active again before they fade in, and only
    // after the challenge has left the corner.
    achievementButton->SetActive(true);
    co_await Fade(*achievementButton, FADE_DURATION, achievementButton->Opacity, 1);
}

}  // namespace Tavrine
