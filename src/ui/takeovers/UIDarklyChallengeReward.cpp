/*
 * Plays the chest game that hands out the prize of a completed challenge. Once the screen has
 * arrived, the chests are shuffled, and only then are invisible buttons laid over them. A pick
 * takes the prize at once and afterwards shows it: the chest slides to the middle, opens, and the
 * prize rises out of it. The result and the button that leaves the screen come last, because there
 * is no way back. The steps are coroutines that wait for fixed times, so a changed duration has to
 * be matched by the waits around it.
 */
#include "ui/takeovers/UIDarklyChallengeReward.h"

#include "avatars/person/Accessories.h"
#include "core/text/English.h"
#include "data/Things.h"
#include "emoji/EmojiPictures.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "meta/AccessoryManager.h"
#include "services/challenges/ChallengeManager.h"
#include "ui/kit/AudioManager.h"
#include "ui/kit/TuvoText.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIChest.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyManager.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;
using UITheme::Paint;

namespace {

// Places are measured from the middle of the screen, upward.
constexpr Vec2 CORNERS[] = {{-265, 264}, {265, 264}, {-265, -336}, {265, -336}};
constexpr Vec2 MIDDLE = {0, 54}, IN_CHEST = {0, 80}, PRIZE = {0, 134};
// The prize is laid out at 500 and scaled down by 186.9 / 500, about 0.374, while it lies in the
// chest.
constexpr float PRIZE_IN_CHEST = 186.9f, PRIZE_SHOWN = 500;  // its longer side
constexpr float FADE_DURATION = 0.15f;

// Which two corners change places, one pair after the other.
constexpr std::pair<int, int> SHUFFLES[][6] = {{{0, 3}, {1, 2}, {1, 3}, {2, 0}, {1, 2}, {2, 3}},
                                               {{1, 2}, {1, 3}, {2, 0}, {3, 1}, {1, 2}, {0, 1}},
                                               {{3, 1}, {2, 3}, {2, 0}, {2, 3}, {1, 3}, {1, 2}},
                                               {{1, 2}, {2, 3}, {2, 0}, {1, 3}, {2, 1}, {3, 0}}};

// Centred counts its offset downward, so y changes its sign: the corner at 264 above the middle is
// passed on as -264.
Rectangle Around(Vec2 place, float width, float height) {
    return Centred(width, height, place.x, -place.y);
}

// The claim is spent in the same save that keeps the prize. Null when the player has everything.
const DataAccessory* TakePrize(int challengeID) {
    // The claim is made before the prize is known, so it is spent for an empty chest as well.
    ChallengeManager::SharedChallengeManager().ClaimPrize(challengeID);
    const DataAccessory* prize = AccessoryManager::GetChallengeRewardAccessory();
    if (prize && prize->Type == ACCESSORY::HEADWEAR) AccessoryManager::AcquireAccessoryHeadwearIndex(prize->Index);
    if (prize && prize->Type == ACCESSORY::SUNGLASSES) AccessoryManager::AcquireAccessorySunglassesIndex(prize->Index);
    return prize;
}

}  // namespace

UIDarklyChallengeReward::UIDarklyChallengeReward(Node& parent, Options options)
    : UIDarkly(parent), challengeID(options.ChallengeID) {
    Add<Image>({.Rect = Fill(), .Colour = Paint("deep")});
    Add<Image>({.Rect = TopLeft(66, 150, 1110, 1725), .Picture = ImageForString("kv9_rewardCard")});
    Add<TuvoText>({.Rect = AcrossTop(260, 84),
                   .Text = "Your Reward",
                   .Style = {.Font = FontsEnum::Heavy, .Size = 70, .Colour = Paint("ink")},
                   .Emoji = EmojiHub::ImageForEmojiString("party-popper"),
                   .EmojiSize = 72,
                   .EmojiSpacing = 20});
    details = &Add<Label>({.Rect = AcrossTop(370, 60),
                           .Text = "Pick a chest. They have been sniffed.",
                           .Style = {.Size = 48, .Colour = Paint("ink")}});
    for (size_t corner = 0; corner < chests.size(); corner++)
        chests[corner] = &Add<UIChest>({.Rect = Around(CORNERS[corner], UIChest::WIDTH, UIChest::HEIGHT)});
    // Stays empty until the shuffle is over, which is why no chest can be picked before that.
    buttons = &Add<Node>({.Rect = Fill()});
}

// Starting here and not in the constructor keeps the shuffle from running while the screen is
// still coming in.
void UIDarklyChallengeReward::AfterTransitionOntoScreen() {
    Run(StartRewardGameAnimation());
}

// The chests look alike, so each is back on its own corner after a swap, and nobody sees it.
Step UIDarklyChallengeReward::StartRewardGameAnimation() {
    // The roll is used as an index, so it has to lie between 0 and 3. Each sequence has six swaps
    // of 0.165 seconds, about one second together.
    const auto& swaps = SHUFFLES[GetStage().Roll(std::size(SHUFFLES))];
    for (const auto& swap : swaps) {
        const int a = swap.first, b = swap.second;
        StepHandle one = Run(Slide(*chests[a], CORNERS[a], CORNERS[b], 0.135f, CurveType::Parametric));
        StepHandle other = Run(Slide(*chests[b], CORNERS[b], CORNERS[a], 0.135f, CurveType::Parametric));
        // This is 0.03 seconds longer than the slides. Stopping them afterwards makes sure that
        // neither moves a chest again once it has been put back on its corner.
        co_await Seconds(0.165f);
        one.Stop();
        other.Stop();
        // For the pair 0 and 3, chest 0 has slid to corner 3 and now jumps back to corner 0. Thus
        // an index means both a chest and its corner in the next swap.
        for (const int corner : {a, b}) chests[corner]->Rect.Position = CORNERS[corner];
    }
    for (UIChest* chest : chests) {
        chest->Glow->SetActive(true);
        // The squares are centred 10 below the chests. With corners 530 apart across and 600 down,
        // squares of 480 don't overlap.
        buttons
            ->Add<TuvoButton>({.Look = {.Rect = Around(chest->Rect.Position + Vec2{0, -10}, 480, 480), .Colour = Clear},
                               .OnClickMethod = [this, chest] { Run(SelectionAnimation(chest)); }})
            .FocusedFirst = chest == chests.front();
    }
}

Step UIDarklyChallengeReward::SelectionAnimation(UIChest* picked) {
    // Hidden before anything else happens, so a second click can't take a second prize.
    buttons->SetActive(false);
    // Only the challenge counts here, not the chest that was picked. The prize is taken before the
    // animation, so it doesn't depend on the player watching to the end.
    const DataAccessory* accessory = TakePrize(challengeID);
    for (UIChest* chest : chests) {
        Run(chest == picked ? Slide(*chest, chest->Rect.Position, MIDDLE, 0.3f, CurveType::Parametric)
                            : Fade(*chest, FADE_DURATION, 1, 0, true));
    }
    // The slide takes 0.3 seconds, so the chest has come to rest before it opens and its place is
    // copied for the front.
    co_await Seconds(0.45f);
    co_await RevealPrize(picked, accessory);
}

// It lies in the open chest, then rises and grows in front of its rays.
Step UIDarklyChallengeReward::RevealPrize(UIChest* chest, const DataAccessory* accessory) {
    const PicturePtr picture =
        accessory ? Accessories::GetCenteredSprite({static_cast<int>(accessory->Type), accessory->Index}) : nullptr;
    // Without a picture a size of 1 by 1 keeps the division below defined; the image itself is
    // then hidden.
    const Vec2 size = picture ? Vec2(picture->Width(), picture->Height()) : Vec2(1, 1);
    // A picture of 200 by 400 gets a unit of 1.25 and is shown at 250 by 500, so its proportions
    // are kept.
    const float unit = PRIZE_SHOWN / std::max(size.x, size.y), small = PRIZE_IN_CHEST / PRIZE_SHOWN;

    AudioManager::PlaySoundWithIndex(SOUND::CHEST_OPEN);
    chest->Open();
    auto& starburst = Add<UIStarburst>({.Rect = Around(IN_CHEST, 900, 900)});
    starburst.Scale = {0, 0};
    auto& prize = Add<Image>({.Rect = Around(IN_CHEST, size.x * unit, size.y * unit), .Picture = picture});
    prize.Shown = picture != nullptr;
    prize.Scale = {small, small};
    // Added after the prize so that it covers the prize's lower part, which then seems to lie
    // inside the chest.
    auto& front = Add<Image>({.Rect = chest->Rect, .Picture = ImageForString("kv9_chestOpenFront")});
    co_await Seconds(0.4f);

    Run(Fade(*chest, FADE_DURATION, 1, 0, true));
    Run(Fade(front, FADE_DURATION, 1, 0, true));
    Run(Slide(prize, IN_CHEST, PRIZE, 0.26f, CurveType::Sin));
    Run(Morph(prize, small, 1, 0.26f, CurveType::Sin));
    co_await Seconds(0.06f);
    // The rays start from where the prize has got to after 0.06 seconds. Their 0.19 seconds bring
    // them to the final place just before the prize, which takes 0.26.
    Run(Slide(starburst, prize.Rect.Position, PRIZE, 0.19f, CurveType::Sin));
    Run(Morph(starburst, 0, 1, 0.19f));
    co_await Seconds(0.05f);

    AudioManager::PlaySoundWithIndex(SOUND::REWARD_REVEAL);
    auto& fireworks = Add<Image>({.Rect = Centred(1110, 860, 0, -204), .Picture = ImageForString("kv9_fireworks")});
    fireworks.Scale = {0.7f, 0.7f};
    Run(Morph(fireworks, 0.7f, 1, 0.32f, CurveType::Sin));
    co_await Seconds(0.32f);
    ShowResult(accessory);
    co_await Seconds(0.03f);
    co_await Fade(fireworks, 0.6f, 1, 0, true);
}

void UIDarklyChallengeReward::ShowResult(const DataAccessory* accessory) {
    details->Text = accessory ? "You won!" : "It is empty. You have everything already.";
    details->Style.Font = FontsEnum::Bold;
    // Added before the early return, since an empty chest needs a way out too.
    AddMainButton("Continue", [this] { darklyManager.Exit(); }).FocusedFirst = true;
    if (!accessory) return;
    Add<Label>({.Rect = AcrossTop(1470, 100, 120, 120),
                .Text = GameReference::CapitalizeAllMajorWordsInString(accessory->Name),
                .Style = {.Font = FontsEnum::Heavy, .Size = 84, .Colour = Paint("ink"), .SingleLine = true}});
    Add<Label>({.Rect = AcrossTop(1582, 60),
                .Text = GameReference::CapitalizeString(accessory->GetColorString()),
                .Style = {.Size = 50, .Colour = Paint("ink")}});
    if (const PicturePtr badge = ImageForString(AccessoryManager::GetBadgeImageForAccessory(accessory)))
        Add<Image>({.Rect = TopLeft(543, 1672, 156, 126), .Picture = badge});
}

}  // namespace Tavrine
