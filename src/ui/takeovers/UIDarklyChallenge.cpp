/*
 * Builds the screen for one challenge: a card with its name, description and requirements, and
 * then a countdown, an offered chest or a stamp. The standing is copied once in the constructor
 * and decides which of these parts are made, so the layout stays as it was when the screen opened.
 * Only the countdown goes back to the manager for fresh values. Whatever belongs to the card hangs
 * under one content node, so the stamp can shake the card without moving the backdrop. When a
 * reward is offered, there is no way back, and the main button leads on to the reward screen.
 */
#include "ui/takeovers/UIDarklyChallenge.h"

#include "core/text/Numbers.h"
#include "emoji/EmojiPictures.h"
#include "emoji/MenuEmoji.h"
#include "engine/Transitions.h"
#include "ui/kit/AudioManager.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoText.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIChest.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyChallengeReward.h"
#include "ui/takeovers/UIDarklyManager.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;
using UITheme::Paint;

constexpr float DETAILS_TOP = 540, ROW_WIDTH = 942, ROW_HEIGHT = 108, ROW_GAP = 11;

// challengeID is declared before standing in the class, so it already has its value when the
// standing is asked for. Changing the order of the two members would break this.
UIDarklyChallenge::UIDarklyChallenge(Node& parent, Options options)
    : UIDarkly(parent),
      challengeID(options.ChallengeID),
      standing(ChallengeManager::SharedChallengeManager().GetStanding(challengeID)) {
    const ChallengeMetadata& challenge = *Challenges::GetMetadataForChallenge(challengeID);
    Add<Image>({.Rect = Fill(), .Colour = Paint("deep")});
    content = &Add<Node>({.Rect = Fill()});
    content->Add<Image>({.Rect = TopLeft(66, 150, 1110, 1725),
                         .Picture = UITheme::ImageForItem(THEME_IMAGE::ALERT_BACKGROUND),
                         .Border = UIImageHub::CardBorder});
    const PicturePtr medal = EmojiHub::ImageForEmojiString(EmojiHub::EmojiMedalForChallenge(challengeID));
    // Without a medal picture the rosette takes its place, 380 high instead of 300 from the same
    // upper edge.
    content->Add<Image>({.Rect = TopLeft(471, 40, 300, medal ? 300 : 380),
                         .Picture = medal ? medal : ImageForString("kv9_challengeRosette")});
    content->Add<TuvoText>({.Rect = AcrossTop(438, 84, 150, 150),
                            .Text = challenge.Name,
                            .Style = {.Font = FontsEnum::Heavy, .Size = 70, .Colour = Paint("ink"), .SingleLine = true},
                            .Emoji = EmojiHub::ImageForEmojiString(EmojiHub::EmojiForChallenge(challengeID)),
                            .EmojiSize = 72,
                            .EmojiSpacing = 20});
    AddDetails(challenge);
    if (standing.IsRunning) AddCountdown();
    if (standing.ShouldOfferReward) AddRewardOffer();
    if (standing.IsCompleted) Run(StampAnimation());
}

// Description, requirements and status. Together they shrink until they leave room for the stamp or the chest.
void UIDarklyChallenge::AddDetails(const ChallengeMetadata& challenge) {
    // Anchor and pivot are both at the top middle, so scaling the area later leaves its upper edge
    // at DETAILS_TOP and pulls in only the sides and the bottom. Its height is 0 until all rows
    // have been placed.
    Node& area = content->Add<Node>({.Rect = {.AnchorMin = {0.5f, 1},
                                              .AnchorMax = {0.5f, 1},
                                              .Pivot = {0.5f, 1},
                                              .Position = {0, -DETAILS_TOP},
                                              .Size = {ROW_WIDTH, 0}}});
    const TextStyle described = {.Size = 48, .Colour = Paint("ink"), .LineHeight = 1.3f};
    // From here on, top is the running height of what has been placed, counted from the upper edge
    // of the area.
    float top = MeasureText(challenge.ColorfulDescription, described, ROW_WIDTH).y;
    area.Add<Label>({.Rect = AcrossTop(0, top), .Text = challenge.ColorfulDescription, .Style = described});
    top += 35;

    const TextStyle asked = {.Size = 46, .Colour = Paint("ink"), .Alignment = TextAlignmentEnum::left};
    const std::vector<bool> met = challenge.GetRequirementsInProgressArray();
    for (size_t i = 0; i < met.size(); i++) {
        const std::string& text = challenge.Requirements[i].Text;
        // A completed challenge ticks all its requirements, whatever the progress array says.
        const bool isChecked = standing.IsCompleted || met[i];
        // The 150 taken off is the 120 on the left and the 30 on the right that the label below
        // leaves free, so the text is measured at the width it gets. A text 60 high needs 92 and
        // gets the least height of 108; one 200 high makes a row of 232.
        const float height = std::max(ROW_HEIGHT, MeasureText(text, asked, ROW_WIDTH - 150).y + 32);
        auto& row = area.Add<Image>(RoundBox(AcrossTop(top, height), Paint(isChecked ? "mine" : "tint"), 28));
        row.Add<Image>({.Rect = TopLeft(16, height / 2 - 42, 84, 84),
                        .Picture = UITheme::ImageForItem(isChecked ? THEME_IMAGE::CHECKBOX_CHECKED
                                                                   : THEME_IMAGE::CHECKBOX_UNCHECKED)});
        row.Add<Label>({.Rect = Fill(120, 0, 30), .Text = text, .Style = asked});
        top += height + ROW_GAP;
    }

    if (const std::string status = StatusLine(); !status.empty()) {
        area.Add<Label>(
            {.Rect = AcrossTop(top + 16, 68),
             .Text = status,
             .Style = {.Font = FontsEnum::Bold, .Size = 46, .Colour = Paint("accent"), .SingleLine = true}});
        top += 84;
    }
    // The room is 795 above the stamp, the chest or the countdown, and 1270 otherwise. With 795, a
    // height of 1000 is scaled by 0.795, while 600 would give 1.325 and is held at 1. The fixed
    // gap of 35 keeps top above zero for the division.
    const float bottom = standing.IsCompleted || standing.IsRunning ? 1335 : 1810;
    const float scale = std::min((bottom - DETAILS_TOP) / top, 1.0f);
    area.Rect.Size.y = top;
    area.Scale = {scale, scale};
}

std::string UIDarklyChallenge::StatusLine() const {
    // A rank goes before the number of completions, also while the challenge still runs.
    if (standing.Rank > 0)
        return "You finished " + GameReference::OrdinalStringForInt(standing.Rank) + " in the world!";
    // An empty answer makes AddDetails leave out the line and its space, so nobody reads that zero
    // players have made it.
    if (!standing.IsRunning || standing.NumCompletions <= 0) return "";
    return "Completed by " + GameReference::NumberGroupingStringForAmount(standing.NumCompletions) +
           (standing.NumCompletions == 1 ? " player!" : " players!");
}

// ---- While it runs

void UIDarklyChallenge::AddCountdown() {
    content->Add<UIChest>({.Rect = Centred(UIChest::WIDTH, UIChest::HEIGHT, 0, 430)}).Scale = {1.3f, 1.3f};
    auto& banner = Add<Image>({.Rect = Fill(0, 1930), .Colour = Paint("deeper")});
    banner.Add<Image>({.Rect = AcrossTop(-7, 14), .Colour = Paint("rope")});
    banner.Add<Label>({.Rect = AcrossTop(48, 56), .Text = "Challenge ends in", .Style = {.Size = 44, .Colour = White}});
    Run(UpdateCountdownTimer(&banner.Add<Label>(
        {.Rect = AcrossTop(116, 116), .Style = {.Font = FontsEnum::Heavy, .Size = 96, .Colour = Paint("toy")}})));
}

// It stands still at its last second.
Step UIDarklyChallenge::UpdateCountdownTimer(Label* countdownLabel) {
    // This is a reference to the manager's own member, so each round sees its present state. The
    // loop ends when the time is up, or when the challenge is gone or another has taken its place.
    const auto& active = ChallengeManager::SharedChallengeManager().ActiveChallenge;
    while (active && active->ChallengeID == challengeID && active->SecondsUntilEnd() > 0) {
        countdownLabel->Text =
            GameReference::GetCountdownDisplayStringForSecondsAndIncludeSeconds(active->SecondsUntilEnd(), true);
        co_await Seconds(0.2f);
    }
}

// ---- When it is completed

void UIDarklyChallenge::AddRewardOffer() {
    content->Add<UIStarburst>({.Rect = Centred(430, 430, 320, 456)});
    content->Add<Image>({.Rect = Centred(216, 192, 320, 446), .Picture = ImageForString("kv9_chest")});
    AddMainButton("Continue", [this] {
        // The next screen gets only the ID; the prize is claimed there, once a chest is picked.
        darklyManager.TransitionDarklies<UIDarklyChallengeReward>({.ChallengeID = challengeID});
    }).FocusedFirst = true;
    AudioManager::PlaySoundWithIndex(SOUND::CHALLENGE_COMPLETED);
}

Step UIDarklyChallenge::StampAnimation() {
    co_await Seconds(0.5f);
    // The stamp is a child of content, so it shakes along with the card. It moves 215 to the left
    // when the chest stands on the right, and is centred otherwise.
    auto& stamp = content->Add<Image>({.Rect = Centred(620, 230, standing.ShouldOfferReward ? -215 : 0, 457),
                                       .Picture = ImageForString("kv9_challengeStamp"),
                                       .Solid = false});
    // Set before the next wait, so the stamp isn't seen at its final size before it falls.
    stamp.Scale = {15, 15};
    // Waiting for the whole fall makes the sound and the shake begin as the stamp lands.
    co_await Morph(stamp, 15, 1, 0.25f);
    AudioManager::PlaySoundWithIndex(SOUND::CHALLENGE_STAMP);
    co_await Morph(*content, 1, 0.98f, 0.15f);
    co_await Morph(*content, 0.98f, 1, 0.15f);
}

}  // namespace Tavrine
