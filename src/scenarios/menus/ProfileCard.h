#pragma once

#include "scenarios/framework/StoryCard.h"

namespace Tavrine {

// A card that describes somebody or something in rows and bars, as it is at this moment. The player opens it from a
// list and may simply close it again.
class ProfileCard : public StoryCard {
protected:
    explicit ProfileCard(const char* className, ScenarioSubject about = {}) : StoryCard(className, about) {
        Title = "Profile";
        HasDismissButton = true;
    }

    static ScenarioBarGraph RespectBar(float respect) { return {"Respect", respect, BAR_GRAPH_COLOR_SCHEME::PURPLE}; }
    static std::string TimeSpan(int ageUps);  // "<1 Month", "2 Years, 6 Months"
};

// The profile of somebody who may have died. Then it tells how, and offers to mourn.
class MortalProfileCard : public ProfileCard {
public:
    std::string EmojiString() const override;

protected:
    using ProfileCard::ProfileCard;

    virtual void Describe() = 0;
    virtual void TellDeath() = 0;

private:
    void Tell() final;
    void Chosen(int id, const ScenarioAnswers& answers) final;
};

}  // namespace Tavrine
