// Tricks, showing off, play, acting up, walks and the pet store's dealings.
#include "../../tools/lives/PretendedServices.h"
#include "HazardTest.h"
#include "data/PersonEncounters.h"
#include "meta/GameVars.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/SimHabitatPetStore.h"

using namespace Tavrine;
using Sample::Make;

namespace {

class Pastimes : public HazardTest {
protected:
    // The name must be in the trick table, because the result is dereferenced at once.
    static const DataTrick& Row(const char* trick) { return *DataHub::GetTrickForName(trick); }

    // Enters the trick in the life without a lesson. The skill is set after Create, so that the
    // given value is the one that stays.
    SimTrick& Know(const DataTrick& trick, float skill) const {
        SimTrick& known = *Life().TrickArray.emplace_back(Life().Objects.Make<SimTrick>());
        known.Create(trick);
        known.Att_skill = skill;
        return known;
    }

    // Gives the skill afterwards.
    float Practice(const char* trick) {
        Show({Trick(Row(trick)), Later()});
        Choose("Practice it");
        return Shown().BarGraphArray.at(0).value;
    }

    void Pick(const std::string& entry) {
        // A drop-down is answered with a position, so the entry's text is looked up first. If it
        // is missing, the ASSERT leaves only this helper, and the calling test goes on with
        // nothing chosen.
        const Strings& entries = Shown().DropDownArray.at(0).ContentsArray;
        const auto found = std::ranges::find(entries, entry);
        ASSERT_NE(found, entries.end()) << entry;
        Choose("Do it", {.DropDowns = {static_cast<int>(found - entries.begin())}});
    }

    // The hero has just been bought.
    SimHabitatPetStore& Buy() {
        Begin(HABITAT::PET_STORE);
        // Taken before the move, because afterwards Home() is the household. The store outlives
        // the move, and a test can compare it with a later home.
        auto& store = static_cast<SimHabitatPetStore&>(Home());
        Show(TransitionToNewHabitat(*Sample::City().CreateNewHabitatOfType(HABITAT::HOUSEHOLD)));
        Rest();
        return store;
    }

    static bool IsEligible(const char* card) { return ScenarioRegistry::Find(card)->IsEligibleForRandomPush(); }
};

TEST_F(Pastimes, AFirstLessonGoesByWitsAndDifficulty) {
    // The same wits of 80 give 4, 8 or 30 depending on the trick, so the table covers difficulty
    // as well as intelligence.
    const struct {
        const char* Trick;
        float Intelligence, Skill;
    } cases[] = {{"handstand", 80, 4}, {"somersault", 80, 8}, {"roll over", 80, 30}, {"wave", 10, 16}, {"sing", 50, 8}};
    for (const auto& c : cases) {
        Hero().Att_intelligence = c.Intelligence;
        EXPECT_EQ(Practice(c.Trick), c.Skill) << c.Trick;
    }
    EXPECT_EQ(Hero().Att_happiness, 66);  // once for all of them
}

TEST_F(Pastimes, ThreeLessonsAnAgeUpCountAndMasteryIsToldOnce) {
    Hero().Att_intelligence = 80;
    // Brings the known tricks up to nine, all at 90, and leaves out singing, which then becomes
    // the tenth.
    for (const DataTrick& other : DataHub::TrickSet) {
        if (other.Name != "sing" && Life().TrickArray.size() < 9) Know(other, 90);
    }
    Know(Row("sing"), 76);
    // From 76 each lesson adds 4 up to 88, and the fourth in the same age-up adds nothing. One
    // age-up later it goes on to 92.
    for (const float skill : {80, 84, 88, 88}) EXPECT_EQ(Practice("sing"), skill);
    Hero().Age++;
    EXPECT_EQ(Practice("sing"), 92);
    EXPECT_EQ(Body(), "You have mastered singing!");
    EXPECT_TRUE(HasEarned("acTrickMasterMany"));
    // The skill was already past mastery before this lesson, so the card is back to its ordinary
    // text.
    Practice("sing");
    EXPECT_EQ(Body(), "You practiced singing.");
}

TEST_F(Pastimes, AClipTeachesMoreAndOneThatFailsLosesNothingElse) {
    // A watched clip teaches 100 with three completed lives and 50 with four. One that isn't shown
    // still leaves a lesson worth 16.
    const struct {
        CLIP_END End;
        int LivesCompleted;
        float Skill;
    } cases[] = {{CLIP_END::WATCHED, 3, 100}, {CLIP_END::WATCHED, 4, 50}, {CLIP_END::NOT_SHOWN, 0, 16}};
    // With a single row in the table the pushed card can be about nothing but singing.
    Plant(DataHub::TrickSet,
          "trick,practice,difficulty,household,street,shelter,pet store\n"
          "sing,singing,3,x,x,x,x\n");
    for (const auto& c : cases) {
        Begin(HABITAT::HOUSEHOLD);
        PretendedServices outside;
        outside.TurnAdsOn();
        outside.ClipsEnd = c.End;
        game.GameVars.LivesCompleted = c.LivesCompleted;
        Hero().Att_intelligence = 60;
        // Nothing but the connection changes between the two questions, so it alone decides about
        // the card.
        outside.Online = false;
        EXPECT_FALSE(IsEligible("ScenarioTrickPush"));
        outside.Online = true;
        EXPECT_TRUE(IsEligible("ScenarioTrickPush"));

        Show({Make("ScenarioTrickPush"), Later()});
        Choose("Learn it now!");
        EXPECT_EQ(Waiting(), (Strings{"ScenarioTrickPracticed", "Later"}));
        EXPECT_EQ(Life().TrickArray.at(0)->Att_skill, c.Skill);
        EXPECT_EQ(Log(), "I thought about learning how to sing.");

        Practice("sing");  // within a minute of the last clip
        // One clip is counted even where the end was NOT_SHOWN, so the number stands for attempts.
        // The second lesson must not start another.
        EXPECT_EQ(outside.RewardedClips, 1);
    }
}

TEST_F(Pastimes, ATrickThatNeedsAHouseIsNeitherPracticedNorShownInAShelter) {
    // The row has a mark for the household and none for a shelter, so the place alone stands in
    // the way. The skill is at its best.
    Plant(DataHub::TrickSet,
          "trick,practice,difficulty,household\n"
          "open the fridge,opening the fridge,4,x\n");
    Begin(HABITAT::SHELTER);
    Know(Row("open the fridge"), 100);
    Show(Trick(Row("open the fridge")));
    EXPECT_EQ(Shown().Title, "No luck");
    EXPECT_TRUE(Choices().empty());
    Show(Make("ScenarioAttention"));
    EXPECT_EQ(Shown().DropDownArray.at(0).ContentsArray.size(), 8u);
    EXPECT_EQ(Life().GetMostImpressiveKnownTrick(true), nullptr);
}

TEST_F(Pastimes, PlayThatIsNoFunIsNotCalledFun) {
    for (int i = 0; i < 100; i++) {
        Show(Make("ScenarioPlay"));
        const std::string& title = Shown().Title;
        const bool isCalledFun =
            title == "SO much fun" || title == "Isn't this fun?!" || title == "Thoroughly entertained";
        // This goes one way only: a title that speaks of fun needs at least 50, but a high value
        // may come with another title.
        EXPECT_TRUE(!isCalledFun || Shown().BarGraphArray.at(0).value >= 50);
    }
}

TEST_F(Pastimes, OnlyTheFirstShowOfAnAgeUpFindsAHomeAndRepeatsAnnoy) {
    Plant(DataHub::AttentionMethodSet,
          "method,card,log,annoyance,effect,weight,shelter,pet store\n"
          "Try a dirty trick,You screamed.,I screamed.,5,2,3,x,x\n");
    Begin(HABITAT::SHELTER);
    Know(Row("stand"), 100);
    Know(Row("handstand"), 100);
    Hero().Att_attention = 40;
    const auto findsHome = [&] {
        Show(Make("ScenarioAttention"));
        Pick("\"handstand\" trick");
        return Follows("ScenarioAdoptionOpportunity");
    };
    // Setting the age to -1 makes each trial count as the first show. The next check leaves it
    // alone, so its 20 trials come after a show in the same age-up and find no home.
    EXPECT_NEAR(Percent([&] { return Life().AgeAtLastSeekAttention = -1, findsHome(); }), 85, 4);
    EXPECT_EQ(Body(), "You showed off your \"doing handstands\" trick to everyone who visited the shelter.");
    EXPECT_EQ(Percent(findsHome, 20), 0);

    SimSuperPet& neighbor = Sample::NewNeighbor();
    neighbor.HeroRelationshipStrength = 100;
    Hero().Age++;
    // The first time in the new age-up costs 16, from 100 to 84, and the repeat costs 30.
    for (const float liking : {84, 54}) {
        Show(Make("ScenarioAttention"));
        Pick("Try a dirty trick");
        EXPECT_EQ(neighbor.HeroRelationshipStrength, liking);
    }
}

TEST_F(Pastimes, BreakingSomethingIsToldBeforeTheScoldingAndTheYoungAreForgiven) {
    Plant(DataHub::PlayScenarioSet,
          "card,log,may break things,enjoyment,weight,household,street,pet store\n"
          "You ran.,I ran.,x,3,3,x,x,x\n");
    Plant(DataHub::BreakThingSet,
          "thing,weight,offense,household,shelter,pet store\n"
          "bong,3,1,x,x,x\n");
    for (const int age : {3, 4}) {
        SimPerson& ann = Ann();
        ann.Att_discipline = 100;
        ann.Att_craziness = ann.Att_kindness = 0;
        Hero().Age = age;
        Hero().Att_karma = Hero().Att_wiliness = 0;
        // Breaking something is a matter of chance, so the hero plays until a card follows.
        do Show(Make("ScenarioPlay"));
        while (!Shown().NextScenario);
        const Strings cards = AfterResult();
        EXPECT_EQ(cards[0], "You accidentally broke your owner Ann's bong while you were playing!");
        // At 3 the broken thing is the last that is heard of it. At 4 a second card with the
        // scolding comes after it.
        EXPECT_EQ(cards.size(), age == 3 ? 1u : 2u);
        EXPECT_EQ(Shown().NextScenario->BarGraphArray.at(0).value < 5, age == 3);
    }
    EXPECT_TRUE(HasEarned("acBongBreak"));
}

TEST_F(Pastimes, ActingUpCostsTheYoungAsMuchButIsNotHeldAgainstThem) {
    Plant(DataHub::ActUpScenarioSet,
          "card,log,misdeed,offense,weight,household,shelter,pet store\n"
          "You ate the rent.,I ate the rent.,eating the rent,2,3,x,x,x\n");
    for (const auto& [age, checks] : {std::pair(1, 0), {2, 1}}) {
        // A new life for each age keeps the two apart: both lose karma down to 42, but the check
        // is counted only at 2.
        Begin(HABITAT::HOUSEHOLD);
        Hero().Age = age;
        Show(Make("ScenarioActUp"));
        EXPECT_EQ(Hero().Att_karma, 42);
        EXPECT_EQ(Life().NumDisciplineChecks, checks);
    }
}

TEST_F(Pastimes, AWalkLeadsToEncountersAndTheWilyToTheStreet) {
    // Ann() is called for each walk, so that one walk's effect on her doesn't carry over into the
    // next trial.
    const auto walk = [&](const char* choice, const char* card) {
        Ann();
        Show(Make("ScenarioPushWalk"));
        Choose(choice);
        return Follows(card);
    };
    EXPECT_NEAR(Percent([&] { return walk("Let her take me", "ScenarioEncounterAnimal"); }), 16.7, 4);
    for (const auto& [wiliness, percent] : {std::pair(90, 22.5), {95, 63.3}}) {
        Hero().Att_wiliness = wiliness;
        EXPECT_NEAR(Percent([&] { return walk("Go but try to escape", "ScenarioTransitionToNewHabitat"); }), percent,
                    5);
    }
    // The trials above escape many times over, so a new street for each escape would go far beyond
    // five.
    EXPECT_LE(Sample::City().GetAllHabitatsForType(HABITAT::STREET).size(), 5u);
    // The card stays away for three age-ups after the last walk and may return on the fourth.
    Hero().Age += 3;
    EXPECT_FALSE(IsEligible("ScenarioPushWalk"));
    Hero().Age++;
    EXPECT_TRUE(IsEligible("ScenarioPushWalk"));
}

TEST_F(Pastimes, AStoreMarksTheHeroDownTwice) {
    Begin(HABITAT::PET_STORE);
    Hero().Att_attention = 0;
    // The first markdown takes 18 to 10. The second starts at 1 and stays there, so the value
    // doesn't fall to zero.
    for (const auto& [before, after] : {std::pair(18, 10), {1, 1}}) {
        EXPECT_NEAR(Percent([] { return IsEligible("ScenarioPetStoreHeroSale"); }), 66.7, 5);
        Hero().PetStoreValue = before;
        Show(Make("ScenarioPetStoreHeroSale"));
        EXPECT_EQ(Hero().PetStoreValue, after);
        EXPECT_TRUE(Body().ends_with(before == 18 ? "on sale!" : "on clearance!")) << Body();
        // Two age-ups after a markdown the card is still out, and the third, added below, makes
        // room for the second one.
        Hero().Age += 2;
        EXPECT_EQ(Percent([] { return IsEligible("ScenarioPetStoreHeroSale"); }, 20), 0);
        Hero().Age++;
    }
    // The usual wait is over by now, so it is the number of markdowns that rules the card out. At
    // two chances in three, 20 misses in a row would hardly be luck.
    EXPECT_EQ(Percent([] { return IsEligible("ScenarioPetStoreHeroSale"); }, 20), 0);
}

TEST_F(Pastimes, ARefundIsPossibleForAYearAndEndsInTheStoreOrOnItsStreet) {
    SimHabitatPetStore& store = Buy();
    Hero().Age += 4;
    Hero().Att_wiliness = 100;
    Ann().Att_kindness = 0;
    EXPECT_NEAR(Percent([] { return IsEligible("ScenarioPetStoreReturn"); }), 25, 5);
    // The card is shown while a return is still possible, and the hero ages with it open. The
    // right has lapsed by the time of the choice, yet the card keeps its word and leads to the
    // store.
    Show(Home().GetHeroKickedOutOfHabitatScenario());
    Hero().Age++;
    EXPECT_FALSE(CanReturnHeroToPetStore());
    Choose("Cooperate with her");
    Rest();
    EXPECT_EQ(&Home(), &store);
    EXPECT_TRUE(HasEarned("acRejectionReturnPetStore"));

    SimHabitatPetStore& another = Buy();
    Hero().Att_wiliness = 150;
    Show(PetStoreReturn(false));
    Choose("Try to escape onto the street");
    EXPECT_EQ(Waiting(), (Strings{"You successfully escaped onto the street!", "ScenarioTransitionToNewHabitat"}));
    Close();
    Close();
    // The first Close leaves the message and the second the move, after which the hero lives on
    // the street that belongs to this store.
    EXPECT_EQ(Home().Name, another.NearbyStreetHabitatName);
}

}  // namespace
