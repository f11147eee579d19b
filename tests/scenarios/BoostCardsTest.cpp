#include "../../tools/lives/PretendedServices.h"
#include "CardTest.h"
#include "data/YearTexts.h"
#include "meta/GameVars.h"
#include "scenarios/menus/Menus.h"

using namespace Tavrine;

struct BoostCards : CardTest {
    BoostCards() {
        row.Attribute = BOOST_ATTRIBUTE::HAPPINESS;
        row.Scenario = "<human> has <num100-900> pies.";
        row.YesChoice = "Yes";
        row.NoChoice = "No";
        row.YesFeedbackString = "You ate.";
        row.YesLogVersion = "<human> had <num100-900> pies.";
        Ann().HeroRelationshipStrength = 10;
        Hero().Att_happiness = Hero().Att_health = Hero().Att_appearance = Hero().Att_respect = 10;
        Home().SuperPetArray.clear();
        Home().PetArray.clear();
    }

    DataBoost row;
};

TEST_F(BoostCards, AYesRaisesTheAttributeThatWasOnOffer) {
    using enum BOOST_ATTRIBUTE;
    Sample::MainPerson().Att_kindness = 0;  // is won over all the same
    for (const auto& [attribute, value] : {std::pair(HAPPINESS, &Hero().Att_happiness),
                                           {HEALTH, &Hero().Att_health},
                                           {LOVE, &Sample::MainPerson().HeroRelationshipStrength},
                                           {CUTENESS, &Hero().Att_appearance},
                                           {RESPECT, &Hero().Att_respect}}) {
        row.Attribute = attribute;
        Show(Boost(row));
        const std::string pies = Body().substr(std::string("Your owner, Ann, has ").size(), 3);
        const float offered = Shown().BarGraphArray.at(0).value;
        Choose("Yes");
        EXPECT_GT(*value, 13) << Shown().Title;
        EXPECT_EQ(Shown().BarGraphArray.at(0).value, offered);
        EXPECT_GT(Shown().BarGraphArray.at(1).value, offered);
        Close();
        EXPECT_TRUE(Log().ends_with("My owner, Ann, had " + pies + " pies.")) << Log();
    }
}

TEST_F(BoostCards, ANoSpendsTheStoryAndChangesNothing) {
    Show(Boost(row));
    Choose("No");
    EXPECT_FALSE(IsShowing());
    EXPECT_EQ(Hero().Att_happiness, 10);
    EXPECT_EQ(Life().OfferedBoostArray, Strings{row.Scenario});
}

TEST_F(BoostCards, WithAdvertisementsOnlyAWatchedClipBringsIt) {
    PretendedServices outside;
    outside.TurnAdsOn();
    for (const CLIP_END end : {CLIP_END::SKIPPED, CLIP_END::WATCHED}) {
        GameManager::Vars().DateOfLastRewardedVideo = GameManager::Vars().DateOfLastInterstitial = "1/1/2001 1:00 PM";
        outside.ClipsEnd = end;
        Show(Boost(row));
        ASSERT_EQ(Shown().ChoiceArray.at(0).Icon, CHOICE_BUTTON_ICON::VIDEO);
        Choose("Yes");
        EXPECT_EQ(Life().OfferedBoostArray.back(), row.Scenario);
        EXPECT_EQ(Hero().Att_happiness > 10, end == CLIP_END::WATCHED);
    }
}
