// What persons do to the hero, and the hero to them.
#include "HazardTest.h"
#include "avatars/FacePictures.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "content/HouseholdEvents.h"
#include "data/HabitatMoves.h"
#include "data/Health.h"
#include "data/PersonEncounters.h"
#include "data/TextMemory.h"
#include "scenarios/humans/Humans.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimThirdPersonScript.h"

using namespace Tavrine;
using Sample::Make;

namespace {

class PersonCards : public HazardTest {
protected:
    // Ann and the hero start afresh with each other.
    SimPerson& Ann(float kindness = 50, float liking = 50) const {
        // Named with its class, because a plain Ann() would call this very method. It is the same
        // person each time, so a reference from an earlier call sees the new values.
        SimPerson& ann = CardTest::Ann();
        ann.Att_kindness = kindness;
        ann.HeroRelationshipStrength = liking;
        // An age of -1 stands for never, so no earlier upset or punishment weighs on the next
        // card.
        ann.HeroAgeAtLastMadeUpset = ann.HeroAgeAtLastDiscipline = -1;
        // The numbers expected in the tests count from this 50: a happiness of 34, for example, is
        // a loss of 16.
        Hero().Att_happiness = Hero().Att_discipline = Hero().Att_karma = 50;
        return ann;
    }

    SimPerson& Child(int age) const {
        SimPerson& child = *Life().Objects.Make<SimPerson>();
        // Comes before the fields below, so that the name and age given here are the ones that
        // stay.
        child.Create();
        Temper(child);
        child.Name.FirstName = "Tim";
        child.Age = age;
        // As an owner the child can take part in the household's cards, for example as the rescuer
        // when somebody chokes.
        child.HumanType = HUMAN_TYPE::OWNER;
        child.PlaceOfResidence = &Sample::City();
        Sample::MainPerson().ChildArray.push_back(&child);
        return child;
    }

    // Not every showing offers the wanted choice, so the card is made again until it does, at most
    // 500 times. A card that is already up counts too, so a test that uses this in a loop must
    // first replace the one from the round before.
    void ShowUntil(const char* card, const std::string& choice) {
        for (int i = 0; i < 500 && !(IsShowing() && Choices().contains(choice)); i++) Show({Make(card), Later()});
    }

    static bool IsEligible(const char* card) { return ScenarioRegistry::Find(card)->IsEligibleForRandomPush(); }
};

TEST_F(PersonCards, WhoMakesAnAdvanceDependsOnKindnessLikingAndAge) {
    // The cases sit on the limits. Cruelty needs a kindness below 25, a liking below 50 and an age
    // of at least 16. Praise is given at 60 and 41 but not at 60 and 40, and a liking of 99
    // doesn't make up for a kindness of 50.
    const struct {
        float Kindness, Liking;
        int Age;
        bool Mean, Nice;
    } cases[] = {{24, 49, 16, true, false},  {25, 49, 40, false, false}, {24, 50, 40, false, false},
                 {24, 49, 15, false, false}, {60, 41, 16, false, true},  {60, 40, 40, false, false},
                 {50, 99, 40, false, false}, {99, 99, 15, false, false}};
    for (const auto& c : cases) {
        Ann(c.Kindness, c.Liking).Age = c.Age;
        EXPECT_EQ(IsEligible("ScenarioHumanPushCruelty"), c.Mean) << c.Kindness << " " << c.Liking << " " << c.Age;
        EXPECT_EQ(IsEligible("ScenarioHumanPushPraise"), c.Nice) << c.Kindness << " " << c.Liking << " " << c.Age;
        // Cuddling is held to the same conditions as praise, though it is asked through the card
        // itself.
        EXPECT_EQ(Make("ScenarioHumanPushCuddle")->StillFits(), c.Nice);
    }
    // Even the youngest person who may make an advance, with no job, family or disease to talk
    // about, must find a text.
    EXPECT_TRUE(DataHub::GetHumanPushCuddleScenario(GENDER::MALE, Arg::Age{16}, Arg::HasJob{false},
                                                    Arg::HasSpouse{false}, Arg::HasChild{false}, Arg::HasDisease{false},
                                                    HABITAT::HOUSEHOLD));
}

TEST_F(PersonCards, TheSameAnswerWeighsDifferentlyWithEachAdvance) {
    // A happiness of -1 means that it isn't checked, as in the rows where a discipline check
    // follows.
    const struct {
        const char* Card;
        float Kindness, Liking;
        const char* Choice;
        float Happiness, Karma;
        int DisciplineChecks;
    } cases[] = {
        {"ScenarioHumanPushCruelty", 10, 30, "Hide from her", 34, 42, 0},
        {"ScenarioHumanPushCruelty", 10, 0, "Ignore her", 34, 42, 0},
        {"ScenarioHumanPushCruelty", 10, 0, "Hide from her", -1, 34, 1},
        {"ScenarioHumanPushCruelty", 10, 30, "Avoid eye contact with her", 34, 50, 0},
        {"ScenarioHumanPushCruelty", 10, 30, "Lick her", 34, 54, 0},
        {"ScenarioHumanPushCuddle", 90, 60, "Ignore her", 50, 46, 0},
        {"ScenarioHumanPushCuddle", 90, 60, "Hide from her", -1, 42, 1},
        {"ScenarioHumanPushPraise", 90, 60, "Hide from her", 80, 46, 0},
        {"ScenarioHumanPushPraise", 90, 60, "Bark at her", -1, 42, 1},
        {"ScenarioHumanPushPraise", 90, 60, "Accept the treat", 80, 54, 0},
        {"ScenarioHumanPushPraise", 90, 60, "Attack her", 80, 50, 0},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(std::string(c.Card) + ": " + c.Choice);
        Ann(c.Kindness, c.Liking);
        Life().NumDisciplineChecks = 0;
        // Takes away the card left from the last case. ShowUntil would otherwise stop at once if
        // that one happened to offer the same choice.
        Show(Later());
        ShowUntil(c.Card, c.Choice);
        Choose(c.Choice);
        if (c.Happiness >= 0) {
            EXPECT_EQ(Hero().Att_happiness, c.Happiness);
        }
        EXPECT_EQ(Hero().Att_karma, c.Karma);
        EXPECT_EQ(Life().NumDisciplineChecks, c.DisciplineChecks);
    }
    // Looks at what the last case left waiting, so the row with "Attack her" has to stay at the
    // end of the table.
    EXPECT_EQ(Waiting(), (Strings{"ScenarioCustomAttackOnPerson", "Later"}));
}

TEST_F(PersonCards, ACuddleComesBeforeItsReward) {
    Ann(100, 60);
    Show({Make("ScenarioHumanPushCuddle"), Later()});
    Choose("Cuddle with her");
    const Strings cards = Waiting();
    // The cuddle, then the reward, then the "Later" that was waiting. A reward put first would
    // fail the checks below.
    ASSERT_EQ(cards.size(), 3u);
    EXPECT_TRUE(cards[0].starts_with("You cuddled with your owner, Ann, for ")) << cards[0];
    EXPECT_TRUE(cards[1].starts_with("She gave you ") || cards[1].starts_with("She called you ")) << cards[1];
    // Two line breaks make three lines in the log.
    EXPECT_EQ(std::ranges::count(Log(), '\n'), 2) << Log();
}

TEST_F(PersonCards, EachCaressCountsOnceInAnAgeUpAndAlwaysAsGoodManners) {
    SimPerson& ann = Ann(25);  // too cold to praise, warm enough to be licked
    Show(HumanAffection(ann, AFFECTION_TYPE::LICK));
    Show(HumanAffection(ann, AFFECTION_TYPE::LICK));
    // Only the first lick is liked, from 50 to 58, and it alone lifts happiness to 54. Karma rises
    // by 8 for both, to 66.
    EXPECT_EQ(ann.HeroRelationshipStrength, 58);
    EXPECT_EQ(Hero().Att_happiness, 54);
    EXPECT_EQ(Hero().Att_karma, 66);
    Show(HumanAffection(ann, AFFECTION_TYPE::NUZZLE));
    // A nuzzle still counts after the licks, because each kind of caress is kept apart.
    EXPECT_EQ(ann.HeroRelationshipStrength, 62);

    // Changes the person behind ann and puts the hero back at 50, so the rebuff costs 8 of
    // happiness while the good manners still earn 8 of karma.
    Ann(0);
    Show(HumanAffection(ann, AFFECTION_TYPE::CUDDLE));
    EXPECT_TRUE(Body().starts_with("You tried to cuddle with your owner, Ann, but she ")) << Body();
    EXPECT_EQ(Hero().Att_happiness, 42);
    EXPECT_EQ(Hero().Att_karma, 58);
    EXPECT_EQ(ann.HeroAgeAtLastAffectionRejection, Hero().Age);
}

TEST_F(PersonCards, JumpingOnASmallChildIsFarWorse) {
    // Starting from 60, a child of 5 loses 50 of its liking and one of 6 only 8. The hero's karma
    // falls to 42 in both cases.
    for (const auto& [age, liking] : {std::pair(5, 10), {6, 52}}) {
        Ann();
        SimPerson& tim = Child(age);
        tim.HeroRelationshipStrength = 60;
        Show(HumanAggression(tim, HUMAN_AGGRESSION::JUMP));
        EXPECT_EQ(tim.HeroRelationshipStrength, liking);
        EXPECT_EQ(Hero().Att_karma, 42);
    }
    // Both jumps happened at the same age in the same household, so they are counted together.
    EXPECT_EQ(Home().NumTimesMisbehavedAtLastMisbehaveAge, 2);
}

TEST_F(PersonCards, WhoeverSpeaksUpForASmallChildNamesIt) {
    SimPerson& ann = Ann();
    ann.Att_discipline = 100;
    ann.HeroRelationshipStrength = ann.Att_craziness = 0;
    SimPerson& tim = Child(4);
    tim.HeroRelationshipStrength = tim.Att_kindness = 0;
    Show(Make("ScenarioHumanSniff", &tim));
    // The scolding is a card of its own and comes up when the one about sniffing is closed.
    Close();
    EXPECT_NE(Body().find(" you for sniffing Tim."), std::string::npos) << Body();
}

TEST_F(PersonCards, ChildrenAreOnTheirParentsMindUntilTheyAreGrown) {
    // The only row asks for a child, so its text must appear at 17 and be passed over at 18.
    Plant(DataHub::OwnerSadRevelationSet, "card,log,has a child\nHomework.,Homework.,x\n");
    for (const auto& [age, worries] : {std::pair(17, true), {18, false}}) {
        SimPerson& ann = Ann();
        Child(age);
        Show(Make("ScenarioOwnerSadRevelation", &ann));
        EXPECT_EQ(Body() == "Homework.", worries) << age;
    }
}

TEST_F(PersonCards, BeggingPaysOnceAndANoHoldsForTheAgeUp) {
    Plant(DataHub::BegRewardSet,
          "reward,weight\n"
          "cold spaghetti,3\n");
    SimPerson& ann = Ann(95);
    for (int i = 0; i < 2; i++) Show({Make("ScenarioHumanBeg", &ann), Later()});
    EXPECT_EQ(AfterResult(), (Strings{"Your owner, Ann, gave you cold spaghetti!", "Later"}));
    // Begged twice, but paid once: happiness goes from 50 to 58 and her liking from 50 to 54.
    EXPECT_EQ(Hero().Att_happiness, 58);
    EXPECT_EQ(ann.HeroRelationshipStrength, 54);
    EXPECT_TRUE(HasEarned("acSpaghetti"));
    Close();
    EXPECT_EQ(Log(), "I begged from my owner, Ann.\nShe gave me cold spaghetti.");

    // Ann() doesn't clear this age, so the refusal holds through all the tries below in spite of a
    // kindness of 95.
    ann.HeroAgeAtLastBegRejection = Hero().Age;
    for (int i = 0; i < 20; i++) {
        Show(Make("ScenarioHumanBeg", &Ann(95)));
        ASSERT_EQ(Waiting().size(), 2u);  // a refusal or a scolding, never both
        EXPECT_EQ(Waiting()[1].find("gave"), std::string::npos);
    }
}

TEST_F(PersonCards, AttentionWearsOffWhenItIsAskedForTwice) {
    Plant(DataHub::SeekHumanAttentionScenarioSet,
          "card,log,household,shelter,pet store\n"
          "You sighed.,I sighed.,x,x,x\n");
    SimPerson& ann = Ann(50, 100);
    Show(Make("ScenarioHumanSeekAttention", &ann));
    // The graph with her answer is on the card that follows. The first request gets at least 95
    // and adds 4 to happiness, the second gets less than 25 and takes the 4 away.
    EXPECT_GE(Shown().NextScenario->BarGraphArray.at(0).value, 95);
    EXPECT_EQ(Hero().Att_happiness, 54);
    Show(Make("ScenarioHumanSeekAttention", &ann));
    EXPECT_LT(Shown().NextScenario->BarGraphArray.at(0).value, 25);
    EXPECT_EQ(Hero().Att_happiness, 50);
    Show(Make("ScenarioHumanSeekAttention", &Ann(50, 0)));
    // Without any liking the answer stands on the same card, after an empty line. Closing it
    // leaves nothing, and the log holds only the hero's own part.
    EXPECT_TRUE(Body().starts_with("You sighed.\n\n")) << Body();
    Close();
    EXPECT_FALSE(IsShowing());
    EXPECT_EQ(Log(), "I sighed.");
}

TEST_F(PersonCards, NobodyBeamsWhileChoking) {
    SimPerson& ann = Ann();
    ann.Att_happiness = 80;
    // Without a disease, a happiness of 80 is enough for the happy face that is kept for her.
    ann.Script->DiseaseArray = {};
    Show(Make("ScenarioSomeoneChokes"));
    const std::string face = Shown().FocusEmojiString();
    // Taken before her ordinary face is asked for below. Both go by the same string, so afterwards
    // the picture under it is a different one.
    const Engine::PicturePtr choking = FacePictures::Get(face);
    EXPECT_EQ(ann.EmojiScript->Face().GetMood(), MOOD::HAPPY) << "this one is saved";
    EXPECT_EQ(ann.EmojiScript->EmojiStringForPerson(ann), face);
    EXPECT_NE(FacePictures::Get(face), choking) << "only that card shows it";
}

TEST_F(PersonCards, NothingLewdInvolvesTheYoung) {
    // The hero is too young in the first case and the person in the second. In the third both are
    // just old enough.
    for (const auto& [heroAge, personAge] : {std::pair(3, 40), {12, 17}, {4, 18}}) {
        SimPerson& ann = Ann();
        Hero().Age = heroAge;
        ann.Age = personAge;
        const bool areGrown = heroAge == 4;
        EXPECT_EQ(Make("ScenarioHumanHump", &ann)->StillFits(), areGrown);
        Show(Make("ScenarioSomeoneChokes"));
        // A person under 18 keeps the whole card away. A hero who is too young still gets it, but
        // without that choice.
        EXPECT_EQ(IsShowing(), personAge >= 18);
        EXPECT_EQ(IsShowing() && Choices().contains("Hump her leg"), areGrown);

        Show(Make("ScenarioHumanSniff", &ann));
        // Copied before Close, because Body() tells about the card that is showing at the time.
        const std::string onCard = Body();
        Close();
        EXPECT_EQ(onCard.find("butt") != onCard.npos, areGrown) << onCard;
        EXPECT_EQ(Log().find("butt") != onCard.npos, areGrown) << Log();
        // From "She smelled" on, the log must repeat the card word for word, so the two can't
        // differ in what they leave out.
        EXPECT_TRUE(Log().ends_with(onCard.substr(onCard.find("She smelled")))) << Log();
    }
}

TEST_F(PersonCards, TheTargetIsTheOneThatWasPickedHoweverFewThereAre) {
    // One name begins with the other, so a mix-up between them would show in the text.
    Plant(DataHub::BodyPartSet,
          "body part,assault,hump\n"
          "knee,yes,yes\n"
          "kneecap,yes,yes\n");
    for (int target = 0; target < 3; target++) {
        Show(Make("ScenarioHumanHump", &Ann(100)));
        const Strings targets = Shown().DropDownArray.at(0).ContentsArray;
        ASSERT_EQ(targets.size(), 3u);
        Choose("Do it", {.DropDowns = {target}});
        // Cutting three letters takes the "Her" from the entry and keeps the space, so the rest
        // fits behind "Ann's".
        EXPECT_EQ(Body(), "You humped your owner Ann's" + targets[target].substr(3) + "!");
        EXPECT_EQ(Shown().BarGraphArray.at(0).title, "Satisfaction");
    }
}

TEST_F(PersonCards, OnlyGivingInToAnUrgeLeadsToAPrank) {
    for (const bool givesIn : {true, false}) {
        Ann(10, 10);
        Show({Make("ScenarioHumanMessWithPush"), Later()});
        Choose(givesIn ? "Mess with her" : "Resist the temptation");
        EXPECT_EQ(Waiting().front(), givesIn ? "ScenarioHumanMessWith" : "Later");
        // Giving in costs 16 of discipline and resisting earns 4, both counted from 50.
        EXPECT_EQ(Hero().Att_discipline, givesIn ? 34 : 54);
    }
}

TEST_F(PersonCards, CompassionAgeAndTheLastBillDecideAboutTheVet) {
    Plant(DataHub::ActSickMethodSet,
          "method,effect,anger,compassion,card 1,log 1,min age 2,max age 2,min age 3,max age 3,"
          "household,shelter,pet store\n"
          "Faint,5,1,4,You fainted.,I fainted.,999,999,999,999,x,x,x\n");
    // At a kindness of 45 the chance is 40 percent right after a visit and grows by 15 with each
    // age-up: 70 after two and 100 after four. A kindness of 70 makes it certain even at once,
    // while a person of 17 doesn't go at all.
    const struct {
        float Kindness;
        int Age, AgeUpsSinceVisit;
        double Percent;
    } cases[] = {{45, 40, 4, 100}, {45, 40, 0, 40},  {45, 40, 2, 70}, {26, 40, 4, 50},
                 {0, 40, 4, 25},   {70, 18, 0, 100}, {100, 17, 4, 0}};
    for (const auto& c : cases) {
        const auto goesToVet = [&] {
            SimPerson& ann = Ann(c.Kindness);
            ann.Age = c.Age;
            // Set in each trial, because a trial that ends at the vet could move the date of the
            // last visit.
            Sample::City().VetClinic->AgeAtLastVetVisit = Hero().Age - c.AgeUpsSinceVisit;
            Show(Make("ScenarioActSick", &ann));
            Choose("Do it");
            EXPECT_EQ(Body(), "You fainted.");
            EXPECT_NE(Shown().Title, "Tastes better the second time");
            return Follows("ScenarioVetClinic");
        };
        // A chance of 100 allows no miss at all. The others may stray by 7.
        EXPECT_NEAR(Percent(goesToVet, 1300), c.Percent, c.Percent == 100 ? 0 : 7) << c.Kindness << " " << c.Age;
    }

    // With no method to choose from, the card says so and offers nothing.
    Plant(DataHub::ActSickMethodSet, "");
    Show(Make("ScenarioActSick"));
    EXPECT_EQ(Body(), "You want to show your owner, Ann, that you're sick, but nothing comes to mind.");
    EXPECT_TRUE(Choices().empty());
}

TEST_F(PersonCards, SavingSomebodyWhoChokesTakesWilesAndARescuerOverFive) {
    // Each failing row lacks one thing: a child over 5, some wiliness, or the attempt itself.
    const struct {
        int ChildAge;
        float Wiliness;
        const char* Choice;
        bool Survives;
    } cases[] = {{6, 60, "Run for help", true},
                 {5, 100, "Run for help", false},
                 {6, 0, "Bark loudly to attract attention", false},
                 {6, 100, "Sit and watch", false}};
    for (const auto& c : cases) {
        // A new life per case, so that NumLivesSaved is 1 or 0 and an earlier death has no effect.
        Begin(HABITAT::HOUSEHOLD);
        SimPerson& ann = Ann(20);
        Child(c.ChildAge).Script = ann.Script;
        Hero().Att_wiliness = c.Wiliness;
        Show({Make("ScenarioSomeoneChokes"), Later()});
        Choose(c.Choice);
        EXPECT_EQ(ann.Alive, c.Survives);
        EXPECT_EQ(Life().NumLivesSaved, c.Survives);
        Strings expected = {"ScenarioDeathHuman", "Later"};
        if (c.Survives)
            expected[0] = "You were able to attract the attention of your owner, Tim, who came and saved her life!";
        else if (c.Choice[0] != 'S')
            expected.insert(expected.begin(), "You were unable to attract anyone to help!");
        EXPECT_EQ(AfterResult(), expected);
        // One choking is enough for a life, whether she survived it or not.
        EXPECT_FALSE(IsEligible("ScenarioSomeoneChokes"));
    }
}

TEST_F(PersonCards, ASpouseWhoChokesLeavesAWidow) {
    Ann();
    SimPerson& owner = *Sample::Married();
    SimPerson& spouse = *owner.Spouse;
    // Either of the two may be the one who chokes, so the card is made again until it is the
    // spouse.
    do Show(Make("ScenarioSomeoneChokes"));
    while (Shown().FocusPerson != &spouse);
    Choose("Sit and watch");
    EXPECT_EQ(spouse.Script->Death.AgeAtDeath, spouse.Age);
    // The death unlinks the two, which is why the spouse was taken as a reference beforehand.
    EXPECT_EQ(owner.Spouse, nullptr);
}

TEST_F(PersonCards, AStrangerDoesNotPraiseLikeAnOwner) {
    // Only the second row is marked for strangers, so the text shows which kind of person was
    // assumed.
    Plant(DataHub::PraiseScenarioSet,
          "card,log,reaction,stranger,weight,household\n"
          "<human> gave you a pillow.,Log.,x,,3,x\n"
          "<human> shook your paw.,Log.,x,x,3,x\n");
    const auto praise = [this](SimPerson& person) {
        Show(Make("ScenarioHumanPraiseInbound", &person));
        return Body();
    };
    for (int i = 0; i < 5; i++) EXPECT_TRUE(praise(*Sample::City().MailCarrierPerson).ends_with("shook your paw."));
    EXPECT_EQ(praise(Ann()), "Your owner, Ann, gave you a pillow.");

    Begin(HABITAT::HOUSEHOLD, GAME::MIVESSA);
    std::set<std::string> heard;
    for (int i = 0; i < 300; i++) {
        Show(Make("ScenarioHouseholdBurglary"));
        Choose("Groom myself");
        // A card of any special class is noted as an empty text, so the set holds just the plain
        // result cards. Over 300 burglaries the owner's pillow must not turn up among them.
        heard.insert(Shown().ClassName == std::string("Scenario") ? Body() : "");
    }
    EXPECT_EQ(heard, (std::set<std::string>{"", "The burglar shook your paw."}));
}

TEST_F(PersonCards, OnlyWhatACardShowsCountsAsRead) {
    const struct {
        HABITAT Home;
        const char* Card;
        const AnyTable& Table;
        const char* Row;
    } cases[] = {
        {HABITAT::HOUSEHOLD, "ScenarioHumanPushCruelty", DataHub::CrueltyScenarioSet,
         "card,log,weight,household\n<human> barks.,Log.,3,x\n"},
        {HABITAT::HOUSEHOLD, "ScenarioShelterDropOffFromHousehold", DataHub::HouseholdAbandonsHeroColorSet,
         "card,weight,street,shelter,pet store\nIt rains.,3,x,x,x\n"},
        {HABITAT::SHELTER, "ScenarioShelterEuthanize", DataHub::ShelterEuthanizesHeroColorSet, "card\nIt rains.\n"},
    };
    for (const auto& [home, card, table, row] : cases) {
        Begin(home);
        Plant(table, row);
        Ann(10, 30);
        // Starts the memory after the setting up, so that just the texts of this card are counted.
        TextMemory::Begin();
        Show(Make(card));
        // The planted table has a single row. A count of 0 would mean that the shown text was
        // missed, and more than 1 that something unseen was counted.
        EXPECT_EQ(TextMemory::Texts().size(), 1u) << card;
    }
}

TEST_F(PersonCards, ABullyIsLaughedAtFixedOrScolded) {
    Begin(HABITAT::SHELTER);
    SimSuperPet& bully = Sample::NewAdult(GENDER::FEMALE);
    bully.Fixed = false;
    bully.Att_aggression = bully.HeroRelationshipStrength = 80;
    SimPerson& ann = Ann(50, 40);
    ann.Att_craziness = 80;
    Show(HumanDisciplineOtherAnimal(ann, &bully));
    // She laughs instead of helping: the hero loses 16 of happiness, and the bully's liking stays
    // at 80.
    EXPECT_EQ(Hero().Att_happiness, 34);
    EXPECT_EQ(bully.HeroRelationshipStrength, 80);

    bully.InHeat = true;
    Show(HumanDisciplineOtherAnimal(Ann(), &bully));
    EXPECT_TRUE(Body().ends_with("to get spayed!")) << Body();
    EXPECT_EQ(Shown().BarGraphArray.at(0).title, "Her Pain");
    EXPECT_TRUE(bully.Fixed);
    EXPECT_TRUE(HasEarned("acGetOtherFixed"));
    EXPECT_FALSE(bully.InHeat);
    // The operation halves the aggression from 80 to 40, ends the heat and costs the hero 50 of
    // her liking.
    EXPECT_EQ(bully.Att_aggression, 40);
    EXPECT_EQ(bully.HeroRelationshipStrength, 30);
    EXPECT_EQ(bully.HeroAgeAtLastDeterredFromBotheringHero, Hero().Age);

    // The bully is fixed by now, so the same call has to end in another way, with a scolding that
    // she reacts to.
    Show(HumanDisciplineOtherAnimal(Ann(), &bully));
    EXPECT_NE(Body().find("!\n\nShe "), std::string::npos) << Body();
}

TEST_F(PersonCards, ABullyThatIsThrownOutLivesWhereItWasLeft) {
    // The limit lies just above 10: at 10 the bully is left on the street, and at 10.5 she is
    // taken to a shelter.
    for (const auto& [kindness, habitat] : {std::pair(10.f, HABITAT::STREET), {10.5f, HABITAT::SHELTER}}) {
        SimSuperPet& bully = Sample::NewNeighbor();
        SimPerson& ann = Ann(kindness);
        // The same card is queued twice. The first one removes the bully, so the second no longer
        // fits and is dropped, and she is archived once.
        Show({HumanDisciplineOtherAnimalKickOut(ann, &bully), HumanDisciplineOtherAnimalKickOut(ann, &bully)});
        EXPECT_EQ(Rest().size(), 1u);
        EXPECT_EQ(bully.Script->Habitat, habitat);
        // She belongs to none of the life's own habitats any more. Only her script tells what kind
        // of place she lives in.
        EXPECT_EQ(Life().GetHabitatForSuperPet(&bully), nullptr);
        EXPECT_EQ(std::ranges::count(Life().Past.SuperPetArchiveArray, &bully), 1);
    }
}

}  // namespace
