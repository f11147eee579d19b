/*
 * Checks how a row of a table turns into a card with choices, and when such a card may come. One
 * row is planted and the household has one owner, so a draw brings either this card or null. The
 * tests change one condition at a time and draw again, or take a choice and look at what it did to
 * hero, owner and log.
 */
#include <gtest/gtest.h>

#include "../data/PlantedRows.h"
#include "../world/StreetLife.h"
#include "data/YearTexts.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/DumbScenario.h"
#include "scenarios/framework/Scenario.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimPerson.h"

using namespace Tavrine;

// A dog in a household with one owner, and one card about owners over thirty. Both choices read the same.
class DumbScenarioTest : public testing::Test, protected StreetLife {
protected:
    // The members below are ready before this body runs, so home and owner can be used here. The
    // owner's age of 31 is the lowest the row accepts.
    DumbScenarioTest() {
        home->HabitatType = HABITAT::HOUSEHOLD;
        owner->Name.FirstName = "Ann";
        owner->HumanType = HUMAN_TYPE::OWNER;
        owner->Age = 31;
        owner->Att_kindness = owner->Att_craziness = 50;
        home->HumanArray = {owner};
        Life->Habitat = home;
        Hero->Att_happiness = 50;
    }

    const PlantedRows aboutNobody{DataHub::DumbScenarioUniversalSet, ""};
    const PlantedRows aboutAnimals{DataHub::DumbScenarioSuperPetSet, ""};
    // Both choices are called "Hide" and differ in their effects, so a mix-up between them would
    // show.
    const PlantedRows aboutPersons{
        DataHub::DumbScenarioHumanSet,
        "index,min age,household,pronouns of,title,card,question,"
        "choice 1,log 1,happiness 1,choice 2,log 2,happiness 2,relationship 2\n"
        "7,31,x,human,Bath Day!,<human> is holding a towel.,What now?,Hide,I hid.,2,Hide,I hid badly.,-2,3\n"};
    SimHabitatHousehold* home = Life->Objects.Make<SimHabitatHousehold>();
    SimPerson* owner = Life->Objects.Make<SimPerson>();
};

TEST_F(DumbScenarioTest, ARowBecomesACardAndEachChoiceHasItsOwnEffects) {
    const auto card = DumbScenarioInterface::GetARandomPushDumbScenario();
    ASSERT_TRUE(card);
    card->RefreshScenario();
    EXPECT_EQ(card->FocusPerson, owner);
    EXPECT_EQ(*card->Body, "Your owner, Ann, is holding a towel.\n\nWhat now?");
    ASSERT_EQ(card->ChoiceArray.size(), 2u);
    // Chosen by its id, since the text fits both. The row's happiness of -2 takes 8 points, from
    // 50 to 42, and its relationship of 3 comes out as 16.
    card->ChoiceSelected(card->ChoiceArray[1].Id, {});
    EXPECT_EQ(Hero->Att_happiness, 42);
    EXPECT_EQ(owner->HeroRelationshipStrength, 16);
    EXPECT_EQ(Life->LifeLog.LogArray.back(), "I hid badly.");
}

TEST_F(DumbScenarioTest, ComesOnlyWhereItFitsAndOnceInALife) {
    // One year short of the row's minimum. Each condition is put right again before the next is
    // broken, so one cause at a time explains the null.
    owner->Age = 30;
    EXPECT_FALSE(DumbScenarioInterface::GetARandomPushDumbScenario());
    owner->Age = 31;
    Life->Habitat = Street;
    EXPECT_FALSE(DumbScenarioInterface::GetARandomPushDumbScenario());
    Life->Habitat = home;
    const auto card = DumbScenarioInterface::GetARandomPushDumbScenario();
    ASSERT_TRUE(card);
    // Logging the presentation is what uses the card up for this life. The name in the log comes
    // from the title, "Bath Day!", without its space and exclamation mark.
    Life->LogScenarioPresentation(*card);
    EXPECT_EQ(Life->ScenarioLogArray.back().ScenarioName, "DumbScenarioBathDay");
    EXPECT_FALSE(DumbScenarioInterface::GetARandomPushDumbScenario());
}

TEST_F(DumbScenarioTest, IsSkippedWhenAnEarlierCardOfTheYearTookItsSubject) {
    const auto card = DumbScenarioInterface::GetARandomPushDumbScenario();
    card->PushScenario = true;
    EXPECT_TRUE(card->StillFits());
    // The owner dies between the draw and the showing. The card still refers to this person, so it
    // has to look again before it is shown.
    owner->Alive = false;
    EXPECT_FALSE(card->StillFits());
}
