#pragma once

#include "scenarios/framework/StoryCard.h"

// What the hero does to persons and to other animals alike.
namespace Tavrine {

// The titles of a lick, a nuzzle or a cuddle that is welcome.
Titles CaressQuips(AFFECTION_TYPE type);

// The hero feels like messing with somebody, and may resist. The card is skipped when nobody is asking for it any more.
class UrgeCard : public HomeCard {
public:
    bool StillFits() override { return HomeCard::StillFits() && FindTarget(); }

protected:
    // `prank` names the card that follows when the hero gives in.
    UrgeCard(const char* className, const char* prank) : HomeCard(className), prank(prank) {}

    virtual ScenarioSubject FindTarget() const = 0;

private:
    void Tell() final;
    void Chosen(int id, const ScenarioAnswers& answers) final;

    const char* const prank;
};

}  // namespace Tavrine
