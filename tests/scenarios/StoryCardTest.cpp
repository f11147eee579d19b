#include <gtest/gtest.h>

#include "../LoggedErrors.h"
#include "../world/StreetLife.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/StoryCard.h"

using namespace Tavrine;

namespace {

// A neighbour has come; whoever greets it gets something to eat.
class VisitCard final : public HomeCard {
public:
    static constexpr const char* Name = "VisitCard";
    explicit VisitCard(SimSuperPet& visitor) : HomeCard(Name, &visitor) {}

private:
    void Tell() override {
        Title = OneOf({"Visit", {"Nobody came", !IsSubjectAlive()}});
        Say("<someone> has brought <you/me> a bone. <he/she> sits down.");
        Show("");
        const Answer onlyHere[] = {{"Greet <him/her>", "I greeted <him/her>.", {.Happiness = 2, .Someone = 3}},
                                   {"Leave", "", {}}};
        Offer(onlyHere);
    }
    void Chosen(int id, const ScenarioAnswers& answers) override {
        Result({"Thanks"}, "You ate it with <someone>.");
        FollowWith(std::make_shared<Scenario>("Second", ""));
        FollowWith(std::make_shared<Scenario>("First", ""));
        HomeCard::Chosen(id, answers);
    }
};
const Registered<VisitCard> registered;

class StoryCardTest : public testing::Test, protected StreetLife {
protected:
    SimSuperPet* neighbor = AddNeighbor("Ada");
    std::shared_ptr<Scenario> card = ScenarioRegistry::Make("VisitCard", neighbor);

    std::vector<std::string> TitlesBehind(const Scenario& first) const {
        std::vector<std::string> titles;
        for (const Scenario* next = first.NextScenario.get(); next; next = next->NextScenario.get()) {
            titles.push_back(next->Title);
        }
        return titles;
    }
};

}  // namespace

TEST_F(StoryCardTest, TellsTheCardToTheHeroAndTheLogAsTheHero) {
    neighbor->Gender = GENDER::FEMALE;
    neighbor->HeroAgeAtLastProducedOffspringWithHero = 1;
    for (int showing = 0; showing < 20; showing++) {
        card->RefreshScenario();
        EXPECT_EQ(card->Title, "Visit");  // the other title doesn't fit
    }
    EXPECT_EQ(*card->Body, "Your mate, Ada, has brought you a bone. She sits down.");
    EXPECT_EQ(card->FocusSuperPet, neighbor);
    ASSERT_EQ(card->ChoiceArray.size(), 2u);
    EXPECT_EQ(card->ChoiceArray[0].Title, "Greet her");

    Hero->Att_happiness = 50;
    card->ChoiceSelected(card->ChoiceArray[0].Id, {});
    EXPECT_EQ(Hero->Att_happiness, 58);
    EXPECT_EQ(neighbor->HeroRelationshipStrength, 16);
    EXPECT_EQ(Life->LifeLog.LogArray.back(), "My mate, Ada, has brought me a bone. She sits down.\nI greeted her.");
}

TEST_F(StoryCardTest, TheResultComesFirstAndTheRestOfTheChainLast) {
    card->NextScenario = std::make_shared<Scenario>("Tomorrow", "");
    card->RefreshScenario();
    card->ChoiceSelected(1, {});
    EXPECT_EQ(TitlesBehind(*card), (std::vector<std::string>{"Thanks", "First", "Second", "Tomorrow"}));
}

TEST_F(StoryCardTest, ACardAboutTheHomeIsSkippedWhenTheHeroHasMovedOrItsSubjectIsDead) {
    EXPECT_TRUE(card->StillFits());
    neighbor->Alive = false;
    EXPECT_FALSE(card->StillFits());
    neighbor->Alive = true;
    Life->Habitat = Life->Objects.Make<SimHabitatStreet>();
    EXPECT_FALSE(card->StillFits());
}

TEST_F(StoryCardTest, AskingForACardInAWayThatItCantBeMadeIsAnError) {
    EXPECT_FALSE(ScenarioRegistry::Make("VisitCard", AnyAnimal()));
    EXPECT_EQ(LoggedErrors("VisitCard"), 0);
    EXPECT_FALSE(ScenarioRegistry::Make("VisitCard", Life->Habitat));
    EXPECT_FALSE(ScenarioRegistry::Make("VisitCard"));
    EXPECT_EQ(LoggedErrors("VisitCard"), 2);
}
