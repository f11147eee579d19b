#pragma once

#include "scenarios/framework/StoryCard.h"

// What the hero does to persons and to other animals alike.
namespace Tavrine {

// Titles of affection of any kind, between two of whom at least one is young.
namespace Quips {
constexpr Titles YOUNG_AND_WELCOME = {"How nice", "Good company", "The warmth. The love.", "One of the good days"};
constexpr Titles YOUNG_AND_REFUSED = {"Another time", "Busy elsewhere", "Other plans", "Not today, then"};
}  // namespace Quips

// The titles of a lick, a nuzzle or a cuddle that is welcome. Some are for the grown only.
Titles CaressQuips(AFFECTION_TYPE type, bool areBothGrownUp);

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
