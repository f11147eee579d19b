#include "scenarios/menus/ProfileCard.h"

#include "core/text/English.h"
#include "core/text/Time.h"
#include "emoji/EmojiHub.h"
#include "world/telling/Smellable.h"

namespace Tavrine {

// "A Night in a Cheese Cellar"
static std::string Heading(const std::string& words) {
    return GameReference::CapitalizeFirstLetterOfSentenceString(GameReference::CapitalizeAllMajorWordsInString(words));
}

std::string ProfileCard::TimeSpan(int ageUps) {
    if (ageUps == 0) return "<1 Month";
    return Heading(GameReference::GetStringForTimePeriodWithAgeUps(ageUps));
}

std::string ProfileCard::Smell(Smellable& someone) {
    return Heading(someone.GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(false, false));
}

std::string MortalProfileCard::EmojiString() const {
    return IsSubjectAlive() ? ProfileCard::EmojiString() : EmojiHub::EmojiForDeath();
}

void MortalProfileCard::Tell() {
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
