#include "HazardTest.h"
#include "data/DataCountry.h"
#include "data/Fate.h"
#include "data/People.h"
#include "data/SmallPets.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimGhost.h"
#include "world/people/SimHouse.h"

using namespace Tavrine;
using ScenarioRegistry::Make;

namespace {

class Encounters : public HazardTest {
protected:
    static bool IsEligible(const char* card) { return ScenarioRegistry::Find(card)->IsEligibleForRandomPush(); }

    // Shows such cards until one has this choice. False when none of a hundred has.
    bool Offers(const std::function<Card()>& make, const std::string& choice) {
        for (int i = 0; i < 500; i++) {
            Show({make(), Later()});
            if (Choices().contains(choice)) return true;
        }
        return false;
    }
    void Answer(const std::function<Card()>& make, const std::string& choice) {
        Offers(make, choice);
        Choose(choice);
    }

    SimHouse& House() const { return *static_cast<SimHabitatHousehold&>(Home()).House; }

    // From now on the only one in the house.
    SimGhost& Haunt(float friendliness) const {
        SimGhost& ghost = *Life().Objects.Make<SimGhost>();
        ghost.Name = "Edna";
        ghost.Gender = GENDER::FEMALE;
        ghost.Age = 70;
        ghost.Att_friendliness = friendliness;
        ghost.Att_activeness = 60;
        House().GhostArray = {&ghost};
        House().Att_hauntedness = 1;
        return ghost;
    }

    SimPerson& Carrier() const {
        SimPerson& carrier = Temper(*Sample::City().MailCarrierPerson);
        carrier.Name.LastName = "Boot";
        return carrier;
    }
};

const auto Ghost = [] { return Make("ScenarioGhostEncounter"); };
const auto Apparition = [] { return Make("ScenarioParanormalEncounter"); };
const auto Mail = [] { return Make("ScenarioEncounterMailCarrier"); };
const auto Stranger = [] { return Make("ScenarioEncounterStreetPerson"); };

}  // namespace

TEST_F(Encounters, TheDeadComeOnlyToAHauntedHouseAndThenLeaveAYearOfPeace) {
    const auto eligible = [] {
        return IsEligible("ScenarioGhostEncounter") + IsEligible("ScenarioParanormalPhenomenon") +
               IsEligible("ScenarioParanormalEncounter");
    };
    House().GhostArray.clear();
    House().Att_hauntedness = 0;
    EXPECT_EQ(eligible(), 0);
    SimGhost& ghost = Haunt(50);
    EXPECT_EQ(eligible(), 2);
    ghost.Att_activeness = 70;
    EXPECT_EQ(eligible(), 3);

    Show(Make("ScenarioParanormalPhenomenon"));
    Hero().Age += 3;
    EXPECT_EQ(eligible(), 0);
    Hero().Age++;
    EXPECT_EQ(eligible(), 3);
    Begin(HABITAT::STREET);
    EXPECT_EQ(eligible(), 0);
}

TEST_F(Encounters, AGhostAttacksByItsTemperAndTheProvocation) {
    const auto attacks = [this](const std::function<Card()>& make, float friendliness, const char* choice) {
        Haunt(friendliness);
        const auto isAttacked = [&] {
            Hero().Att_health = 100;
            Answer(make, choice);
            return Follows("ScenarioGhostAttackInbound");
        };
        return Percent(isAttacked, 1300);
    };
    EXPECT_NEAR(attacks(Ghost, 0, "Urinate on it"), 75, 7);
    EXPECT_NEAR(attacks(Ghost, 40, "Run for my life"), 8, 4);
    EXPECT_EQ(attacks(Ghost, 70, "Urinate on it"), 0);
    Plant(DataHub::ParanormalEncounterSet,
          "card,log,entity,danger\n"
          "A coat.,A coat.,coat,3\n");
    EXPECT_NEAR(attacks(Apparition, 39, "Urinate on it"), 60, 7);
    EXPECT_NEAR(attacks(Apparition, 40, "Urinate on it"), 5, 4);
}

TEST_F(Encounters, AWeakHeartStopsUnlessTheHeroCalledTheGhostItself) {
    SimGhost& ghost = Haunt(10);
    Hero().Att_health = 1;
    Answer(Ghost, "Bark at it");
    EXPECT_EQ(Waiting(),
              (Strings{"You barked at the ghost of Edna.", "The ghost of Edna vanished as quickly as it appeared.",
                       "ScenarioFatalHeartAttack", "Later"}));
    EXPECT_TRUE(HasEarned("acParanormalEncounter"));
    Answer([&] { return Make("ScenarioGhostEncounter", &ghost); }, "Run for my life");
    EXPECT_FALSE(Follows("ScenarioFatalHeartAttack"));
}

TEST_F(Encounters, OnlyAnArmedGhostKillsAHeroOfPerfectKarma) {
    int deaths = 0;
    for (int i = 0; i < 30; i++) {
        if (!Hero().Alive) Begin(HABITAT::HOUSEHOLD);
        Hero().Att_health = 0;
        Hero().Att_karma = 100;
        Show({Make("ScenarioGhostAttackInbound", &Haunt(0)), Later()});
        const bool isArmed = Body().starts_with("The ghost of Edna attacked you with ");
        Close();
        EXPECT_EQ(Waiting(), Strings{isArmed ? "ScenarioDeathHero" : "Later"});
        deaths += Life().Death.DeathType == SUPER_PET_DEATH_TYPE::ASSAULT_WITH_WEAPON;
    }
    EXPECT_GT(deaths, 0);
}

TEST_F(Encounters, TheMailCarrierComesToDogsAndNeverForgets) {
    EXPECT_TRUE(IsEligible("ScenarioEncounterMailCarrier"));
    SimPerson& carrier = Carrier();
    Ann().Att_discipline = 100;
    Plant(DataHub::SuperPetInsultSet, "insult\na fleabiscuit\n");
    Answer(Mail, "Urinate on him");
    ASSERT_EQ(Waiting().size(), 4u);
    EXPECT_TRUE(Waiting()[0].starts_with("You walked up and urinated"));
    EXPECT_NE(Waiting()[1].find("Mr. Boot, called you a fleabiscuit"), std::string::npos) << Waiting()[1];
    EXPECT_TRUE(HasEarned("acFleabiscuit"));
    EXPECT_TRUE(Waiting()[2].starts_with("ScenarioHumanDisciplineInbound"));
    EXPECT_FALSE(IsEligible("ScenarioEncounterMailCarrier"));

    carrier.HeroRelationshipStrength = 24;
    Answer(Mail, "Whimper at him");
    EXPECT_TRUE(Body().ends_with("ignored you."));
    EXPECT_EQ(carrier.HeroRelationshipStrength, 24);
    carrier.Att_kindness = 51;
    Answer(Mail, "Lick him");
    EXPECT_EQ(AfterResult(), (Strings{"ScenarioHumanPraiseInbound", "Later"}));

    Begin(HABITAT::HOUSEHOLD, GAME::MIVESSA);
    EXPECT_FALSE(IsEligible("ScenarioEncounterMailCarrier"));
}

TEST_F(Encounters, AStrangersTemperDecidesBetweenInsultAndCompliment) {
    const auto called = [this](int confrontation, const char* choice, float happiness) {
        Plant(DataHub::StreetPersonSet,
              "person,confrontation,money,clean,age\nnotary," + std::to_string(confrontation) + ",2,x,50\n");
        const auto isCalled = [&] {
            Hero().Att_happiness = 50;
            Answer(Stranger, choice);
            return Hero().Att_happiness == happiness;
        };
        return Percent(isCalled, 1200);
    };
    EXPECT_EQ(called(4, "Lunge at her", 34), 100);
    EXPECT_NEAR(called(0, "Lunge at her", 34), 20, 7);
    EXPECT_NEAR(called(0, "Nuzzle up to her", 66), 60, 8);
    EXPECT_EQ(called(5, "Nuzzle up to her", 66), 0);

    // On a walk it is the walker who has something to say.
    Ann().Att_discipline = 100;
    Answer([] { return Make("ScenarioEncounterStreetPerson", &Sample::MainPerson()); }, "Lunge at her");
    ASSERT_EQ(AfterResult().size(), 2u);
    EXPECT_TRUE(AfterResult()[0].starts_with("ScenarioHumanDisciplineInbound"));

    Plant(DataHub::StreetPersonSet,
          "person,percent men,confrontation,money,clean,age\n"
          "clown,75,2,2,x,39\n");
    const auto isMan = [this] {
        Show(Stranger());
        return Choices().contains("Lunge at him");
    };
    EXPECT_NEAR(Percent(isMan, 800), 75, 8);
}

TEST_F(Encounters, NothingLewdHappensAroundTheYoung) {
    Sample::LiveWhereAnythingGoes();
    Plant(DataHub::StreetPersonSet,
          "person,percent men,confrontation,money,clean,age\n"
          "notary,0,2,2,x,50\n");
    SimPerson& walker = Ann();
    const auto walk = [&] { return Make("ScenarioEncounterStreetPerson", &walker); };
    const auto redLight = [&] { return Make("ScenarioEncounterProstitute", &walker)->StillFits(); };
    EXPECT_TRUE(Offers(walk, "Sniff her crotch") && redLight());
    for (const std::string smell : {"chalk", "sweat"}) {
        Plant(DataHub::SmellHumanSet, "smell,weight\n" + smell + ",1\n");
        Answer(walk, "Sniff her crotch");
        EXPECT_EQ(HasEarned("acSniffCrotch"), smell == "sweat");
    }
    walker.Age = 17;
    EXPECT_FALSE(Offers(walk, "Sniff her crotch") || redLight());

    SimGhost& ghost = Haunt(50);
    EXPECT_TRUE(Offers(Ghost, "Flash my butt at it") && Offers(Apparition, "Flash my butt at it"));
    ghost.Age = 9;
    Plant(DataHub::ParanormalEncounterSet,
          "card,log,entity,danger,gender,child\n"
          "A boy.,A boy.,boy,1,male,x\n");
    EXPECT_FALSE(Offers(Ghost, "Flash my butt at it") || Offers(Apparition, "Flash my butt at it"));

    walker.Age = 40;
    Hero().Age = 3;
    EXPECT_FALSE(Offers(walk, "Sniff her crotch") || redLight() || IsEligible("ScenarioEncounterProstitute"));
    EXPECT_TRUE(Offers(walk, "Sniff her"));
}

TEST_F(Encounters, AWildAnimalsStrikeComesBeforeWhatItBringsAbout) {
    const auto meet = [this](const std::string& animal, const char* choice) {
        Plant(DataHub::AnimalSet, "animal,danger,aggression,skittishness,attack,rabies,continents\n" + animal + "," +
                                      Sample::City().Country()->Continent + "\n");
        Ann().Att_discipline = 100;
        Show({Make("ScenarioEncounterAnimal", &Sample::MainPerson()), Later()});
        Choose(choice);
        Strings cards = Waiting();
        for (std::string& card : cards) card = card.substr(0, card.find(" your "));
        return cards;
    };
    Hero().Att_health = 100;
    EXPECT_EQ(meet("bear,5,5,1,mauled,0", "Jump into Ann's arms").size(), 2u);
    const Strings scolded = meet("goose,2,5,1,pinched,0", "Lunge at it");
    ASSERT_EQ(scolded.size(), 4u);
    EXPECT_TRUE(scolded[1].starts_with("ScenarioHumanDisciplineInbound"));
    EXPECT_EQ(scolded[2], "The goose pinched");
    EXPECT_EQ(meet("bat,2,5,1,scratched,15", "Lunge at it"),
              (Strings{"You lunged at the bat!", "The bat scratched", "ScenarioDiseaseContract", "Later"}));
    EXPECT_TRUE(Hero().IsRabid());

    Hero().Att_health = 10;
    Hero().Att_wiliness = -1;
    EXPECT_EQ(meet("bear,5,5,1,mauled,0", "Urinate on it"),
              (Strings{"You urinated on the bear!", "The bear mauled", "ScenarioDeathHero"}));
    EXPECT_EQ(Life().Death.DescriptiveSentence, "<pronoun> died after being mauled by a bear.");
}
