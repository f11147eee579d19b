/*
 * Sets the fixed course of profiles for those who may have died: the living are passed to
 * Describe, the dead to TellDeath with an offer to mourn.
 */
#include "scenarios/menus/ProfileCard.h"

#include "core/text/Time.h"
#include "emoji/EmojiHub.h"
#include "scenarios/framework/Portraits.h"

namespace Tavrine {

std::string ProfileCard::TimeSpan(int ageUps) {
    if (ageUps == 0) return "<1 Month";
    return Portraits::Heading(GameReference::GetStringForTimePeriodWithAgeUps(ageUps));
}

std::string MortalProfileCard::EmojiString() const {
    return IsSubjectAlive() ? ProfileCard::EmojiString() : EmojiHub::EmojiForDeath();
}

void MortalProfileCard::Tell() {
    // Chosen turns every choice into mourning, so Describe must not offer any.
    if (IsSubjectAlive()) return Describe();
    Title = "R.I.P.";
    ColorScheme = SCENARIO_COLOR_SCHEME::DEATH;
    TellDeath();
    Offer(0, "Mourn <his/her> death");
}

void MortalProfileCard::Chosen(int, const ScenarioAnswers&) {
    FollowWith(ScenarioRegistry::Make("ScenarioMournDeath", Subject()));
}

}  // namespace Tavrine
