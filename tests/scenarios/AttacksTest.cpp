#include "HazardTest.h"
#include "data/People.h"
#include "data/PersonEncounters.h"
#include "data/SmallPets.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/hazards/Vet.h"
#include "world/habitats/HabitatSteps.h"

using namespace Tavrine;
using enum CUSTOM_ATTACK_PERSON_SITUATION;
using enum HABITAT;

namespace {

// One move and one target, so that a blow is as hard as the test wants it.
class Attacks : public HazardTest {
protected:
    enum Outcome { MISS, HIT, KILL };

    // Wiliness decides whether a blow misses, and whether it can kill.
    void Arm(Outcome outcome) {
        Plant(DataHub::CustomAttackActionSet,
              "move,past,weight,a dog's damage\nbite,bit,1," + std::string(outcome == KILL ? "5" : "1"));
        Plant(DataHub::CustomAttackHumanBodyPartSet,
              "body part,weight,damage\n" + std::string(outcome == KILL ? "neck,1,6" : "shin,1,1"));
        Plant(DataHub::CustomAttackAnimalBodyPartSet,
              "body part,weight,damage,cat,dog,bird,rabbit,snake,big cat,primate,fish,rodent,turtle\n" +
                  std::string(outcome == KILL ? "neck,1,6" : "tail,1,1") + ",x,x,x,x,x,x,x,x,x,x");
        Hero().MaxFightingAttribute = 100;
        Hero().MaxFightingAttributeWasSet = true;
        Hero().Att_wiliness = outcome == MISS ? -100 : outcome == HIT ? 30 : 1000;
    }

    Outcome Strike(const std::vector<Card>& cards) {
        const auto killed = [this] { return Life().NumKilledPersons + Life().NumKilledAnimals; };
        const int before = killed();
        Show(cards);
        AnswerSomehow();
        return Shown().BarGraphArray.empty() ? MISS : killed() > before ? KILL : HIT;
    }
    Outcome Strike(const Card& card) { return Strike({card, Later()}); }

    // New lives, until the dice give this outcome.
    void StrikeUntil(Outcome outcome, HABITAT home, const std::function<Card()>& attack) {
        for (int i = 0; i < 50; i++) {
            Begin(home);
            Arm(outcome);
            if (Strike(attack()) == outcome) return;
        }
        FAIL() << "it never came to that";
    }

    SimPerson& Carrier() const { return *Sample::City().MailCarrierPerson; }
};

}  // namespace

TEST_F(Attacks, OfferTwelveMovesAndTargetsThatTheVictimHas) {
    const auto count = [this](int list) {
        const Strings& entries = Shown().DropDownArray.at(list).ContentsArray;
        return std::set(entries.begin(), entries.end()).size();
    };
    Show(CustomAttackOnPerson(Ann(), ACTIVITY));
    EXPECT_EQ(Body(), "How will you attack your owner, Ann?");
    EXPECT_EQ(count(0), 12u);
    EXPECT_EQ(count(1), 12u);
    EXPECT_TRUE(Shown().HasDismissButton);

    const std::string move = Shown().DropDownArray[0].ContentsArray[3];
    const std::string part = Shown().DropDownArray[1].ContentsArray[7].substr(sizeof "Her");
    Hero().Att_wiliness = -100;
    Choose("Attack her", {.DropDowns = {3, 7}});
    EXPECT_STRCASEEQ(Body().c_str(), ("You tried to " + move + " your owner Ann's " + part + " but failed!").c_str());

    SimPet& pet = Sample::NewPet();
    Show(CustomAttackOnAnimal(&pet, CUSTOM_ATTACK_ANIMAL_SITUATION::RESPONSE_TO_ATTACK));
    EXPECT_EQ(count(1), 8u);
    EXPECT_FALSE(Shown().HasDismissButton);
    Plant(DataHub::CustomAttackAnimalBodyPartSet, "");
    Show(CustomAttackOnAnimal(&pet, CUSTOM_ATTACK_ANIMAL_SITUATION::ACTIVITY));
    EXPECT_GT(count(1), 1u);
}

TEST_F(Attacks, EachSituationEndsInItsOwnWay) {
    const Strings seized = {"ScenarioShelterDropOffByAnimalControl", "Later"};
    const Strings putDown = {"ScenarioShelterEuthanize", "Later"};
    const struct {
        CUSTOM_ATTACK_PERSON_SITUATION Situation;
        HABITAT Home;
        Outcome Blow;
        Strings Then;
    } cases[] = {
        {ACTIVITY, HOUSEHOLD, KILL, seized},
        {ACTIVITY, SHELTER, KILL, putDown},
        {POST_PRAISE, SHELTER, KILL, putDown},
        {POST_CRUELTY, PET_STORE, KILL, seized},
        {OWNER_DOING_DRUGS, SHELTER, KILL, seized},
        {WHO_OPENS_DOOR_AFTER_WANDER, STREET, KILL, seized},
        {WHO_OPENS_DOOR_AFTER_WANDER, STREET, MISS, {"The plumber slammed the door in your face!", "Later"}},
        {OWNER_KICKS_HERO_ONTO_STREET, HOUSEHOLD, KILL, {"Later"}},  // too wily to be caught
        {MAIL_CARRIER, HOUSEHOLD, KILL, {"Later"}},
        {MAIL_CARRIER, PET_STORE, KILL, seized},
        {MAIL_CARRIER, SHELTER, KILL, putDown},
        {MAIL_CARRIER, SHELTER, HIT, {"Later"}},
        {STREET_ENCOUNTER, STREET, HIT, {"Later"}},
        {VET_BEFORE_EUTHANASIA, HOUSEHOLD, HIT, {"ScenarioVetEuthanasiaBackRoom", "Later"}},
        {EUTHANASIA_BACK_ROOM, HOUSEHOLD, MISS, {"ScenarioDeathHero"}},
    };
    for (const auto& [situation, home, blow, then] : cases) {
        SCOPED_TRACE(static_cast<int>(situation));
        StrikeUntil(blow, home, [&, situation = situation] {
            return CustomAttackOnPerson(Carrier(), situation, {"the plumber", Home().GetMainHuman()});
        });
        EXPECT_EQ(AfterResult(), then);
        EXPECT_EQ(Carrier().Alive, blow != KILL);
        EXPECT_EQ(Hero().Alive, situation != EUTHANASIA_BACK_ROOM);
    }
    EXPECT_TRUE(HasEarned("acMailmanKill"));
}

TEST_F(Attacks, ABurglarIsNeverMissedAndGoesOnOnlyIfHeLives) {
    const auto burglary = [this] {
        Ann().Att_kindness = 100;
        return CustomAttackOnBurglar(std::make_shared<Scenario>("Gone", "So is the silver."));
    };
    Arm(MISS);
    EXPECT_EQ(Strike(burglary()), HIT);
    EXPECT_EQ(Waiting(), (Strings{"You bit the burglar's shin!", "So is the silver.", "Later"}));
    StrikeUntil(KILL, HOUSEHOLD, burglary);
    EXPECT_EQ(AfterResult(), (Strings{"ScenarioHumanPraiseInbound", "Later"}));
}

TEST_F(Attacks, NobodyIsToldToHaveDiedOfAPinch) {
    Begin(STREET);
    Arm(HIT);
    Hero().Att_wiliness = 1000;  // every blow is a freak accident
    Strike(CustomAttackOnPerson(Carrier(), MAIL_CARRIER));
    EXPECT_FALSE(Carrier().Alive);
    EXPECT_TRUE(Body().ends_with("stepped back, fell and did not get up.")) << Body();
}

TEST_F(Attacks, TheYoungNeitherKillNorAreKilled) {
    Begin(STREET);
    Arm(KILL);
    SimPerson& person = Carrier();
    SimSuperPet& animal = Sample::NewAdult(GENDER::FEMALE);
    for (const auto& [heroAge, personAge, animalAge] : {std::tuple(3, 40, 4), {4, 17, 3}}) {
        for (int i = 0; i < 30; i++) {
            Hero().Age = heroAge;
            person.Age = personAge;
            animal.Age = animalAge;
            animal.Att_health = 0;
            EXPECT_NE(Strike(CustomAttackOnPerson(person, MAIL_CARRIER)), KILL);
            EXPECT_NE(Strike(CustomAttackOnAnimal(&animal, CUSTOM_ATTACK_ANIMAL_SITUATION::ACTIVITY)), KILL);
        }
    }
}

TEST_F(Attacks, WhereNobodyCanDieRespectGoesByStrengthAndBullyingCostsOnce) {
    Arm(KILL);
    Carrier().Age = 85;
    for (int i = 0; i < 20; i++) ASSERT_EQ(Strike(CustomAttackOnPerson(Carrier(), STREET_ENCOUNTER)), HIT);
    EXPECT_EQ(Hero().Att_respect, 46);

    Carrier().Age = 30;
    Hero().MaxFightingAttribute = 10;
    for (int i = 0; i < 2; i++) Strike(CustomAttackOnPerson(Carrier(), STREET_ENCOUNTER));
    EXPECT_EQ(Hero().Att_respect, 62);
}

TEST_F(Attacks, AMissIsHeldAgainstTheHeroTwice) {
    Arm(MISS);
    Ann().HeroRelationshipStrength = 100;
    Strike(CustomAttackOnPerson(Sample::MainPerson(), STREET_ENCOUNTER));
    EXPECT_EQ(Sample::MainPerson().HeroRelationshipStrength, 40);
}

TEST_F(Attacks, AHitFromTheMenuIsAGraverOffenseThanAMiss) {
    const auto happinessAfter = [this](Outcome outcome) {
        StrikeUntil(outcome, HOUSEHOLD, [this] {
            SimPerson& ann = Ann();
            ann.HeroRelationshipStrength = ann.Att_craziness = 0;  // she lets nothing pass
            ann.Att_kindness = 100;
            return CustomAttackOnPerson(ann, ACTIVITY);
        });
        EXPECT_TRUE(AfterResult().at(0).starts_with("ScenarioHumanDisciplineInbound"));
        return Hero().Att_happiness;
    };
    const float afterMiss = happinessAfter(MISS);
    EXPECT_LT(happinessAfter(HIT), afterMiss);
}

TEST_F(Attacks, StaffIsCalledByItsSurname) {
    StrikeUntil(HIT, SHELTER, [this] {
        SimPerson& ann = Ann();
        HabitatSteps::HireStaff(Home());
        for (SimPerson* other : Home().HumanArray) {
            Temper(*other).Att_willpower = other == &ann ? 0 : 100;
            other->Att_discipline = 100;
            other->Att_craziness = 0;
        }
        return CustomAttackOnPerson(ann, POST_DISCIPLINE);
    });
    Close();
    EXPECT_NE(Body().find(" you for attacking Ms. Park"), std::string::npos) << Body();
}

TEST_F(Attacks, KillingASpouseWidowsTheOwnerAndTurnsTheHouse) {
    SimPerson* spouse = nullptr;
    StrikeUntil(KILL, HOUSEHOLD, [&] {
        Ann();
        spouse = Sample::Married()->Spouse;
        return CustomAttackOnPerson(*spouse, ACTIVITY);
    });
    EXPECT_FALSE(spouse->Alive);
    EXPECT_NE(Sample::MainPerson().Spouse, spouse);
    EXPECT_EQ(Sample::MainPerson().HeroRelationshipStrength, 0);
    EXPECT_EQ(Life().NumKilledPersons, 1);
    EXPECT_GE(Shown().BarGraphArray.at(0).value, 95);
    EXPECT_TRUE(HasEarned("acOwnerMaul"));
}

TEST_F(Attacks, AHeroThatIsSeizedIsNotAlsoLeftOnTheStreet) {
    int seized = 0, left = 0;
    for (int i = 0; i < 100; i++) {
        Begin(HOUSEHOLD);
        Arm(KILL);
        Hero().Att_wiliness = 50;
        Ann().Age = 99;
        const Card move = TransitionToNewHabitat(*Sample::City().GetAHabitatForType(STREET));
        const Outcome outcome =
            Strike(CustomAttackOnPerson(Sample::MainPerson(), OWNER_KICKS_HERO_ONTO_STREET, {.Then = move}));
        const bool moves = Follows("ScenarioTransitionToNewHabitat");
        EXPECT_TRUE(moves || outcome == KILL);
        EXPECT_FALSE(moves && Follows("ScenarioShelterDropOffByAnimalControl"));
        EXPECT_EQ(Waiting().back(), "Later");
        (moves ? left : seized)++;
    }
    EXPECT_GT(seized, 0);
    EXPECT_GT(left, 0);
}

TEST_F(Attacks, RabiesIsToldBeforeWhatFollowsAndSparesStreetPersons) {
    Catch("rabies");
    Arm(KILL);
    const Card attack = CustomAttackOnPerson(*Clinic().Vet, VET_BEFORE_EUTHANASIA, {.AccompanyingPerson = &Ann()});
    for (int i = 0; i < 50 && !Follows("ScenarioTransmitRabiesOutbound"); i++) Strike(attack);
    EXPECT_EQ(AfterResult(), (Strings{"ScenarioTransmitRabiesOutbound", "ScenarioVetEuthanasiaBackRoom", "Later"}));

    Hero().Att_wiliness = 30;
    for (const std::string who : {"notary", "clown"}) {
        const DataStreetPerson person = {.DescriptionString = who, .MoneyScore = 2, .Age = 39};
        for (int i = 0; i < 10; i++) {
            Strike(CustomAttackOnStreetPerson(person, GENDER::FEMALE, nullptr));
            EXPECT_EQ(AfterResult(), Strings{"Later"});
        }
        EXPECT_EQ(HasEarned("acAttackClown"), who == "clown");
    }
}

// ---- Animals

TEST_F(Attacks, AKilledDogLeavesItsRespectAndNeverAnswers) {
    SimSuperPet* rival = nullptr;
    StrikeUntil(KILL, STREET, [&] {
        rival = &Sample::NewAdult(GENDER::FEMALE);
        rival->Att_respect = 90;
        Hero().Att_respect = 10;
        return CustomAttackOnAnimal(rival, CUSTOM_ATTACK_ANIMAL_SITUATION::ACTIVITY);
    });
    EXPECT_TRUE(Body().ends_with("neck!\n\nShe died from her injuries."));
    EXPECT_EQ(AfterResult(), Strings{"Later"});
    EXPECT_FALSE(rival->Alive);
    EXPECT_EQ(rival->Script->Death.AgeAtDeath, rival->Age);
    EXPECT_EQ(Hero().Att_respect, 90);
    EXPECT_EQ(Life().NumKilledAnimals, 1);
    EXPECT_EQ(Home().HeroAgeAtLastKilledAnimal, Hero().Age);
}

// The dead stand in no pecking order, which must not be taken for its top.
TEST_F(Attacks, KillingAWeakPetBelowTheHeroCostsRespect) {
    StrikeUntil(KILL, HOUSEHOLD, [&] {
        Sample::NewAdult(GENDER::MALE).Att_respect = 100;
        SimPet& pet = Sample::NewPet();
        pet.Att_danger = pet.Att_respect = 0;
        return CustomAttackOnAnimal(&pet, CUSTOM_ATTACK_ANIMAL_SITUATION::ACTIVITY);
    });
    EXPECT_EQ(Hero().Att_respect, 46);
}

TEST_F(Attacks, RespectPassesBetweenTheHeroAndAVictimThatLives) {
    using enum CUSTOM_ATTACK_ANIMAL_SITUATION;
    Begin(STREET);
    Arm(HIT);
    SimSuperPet& other = Sample::NewAdult(GENDER::MALE);
    other.MaxFightingAttributeWasSet = true;
    const struct {
        const char* Who;
        float Strength, Respect, HeroGains, OtherGains;
    } cases[] = {
        {"a much weaker one", 10, 30, -16, 16},
        {"the same again in this age-up", 10, 30, 0, 16},
        {"an equal", 95, 50, 4, -4},
        {"a weak one of a little more standing", 10, 60, 8, -8},
        {"one of much more standing", 10, 80, 16, -16},
    };
    for (const auto& [who, strength, respect, heroGains, otherGains] : cases) {
        other.MaxFightingAttribute = strength;
        other.Att_respect = respect;
        other.Att_health = 100;
        other.Age = 12;
        Hero().Att_respect = 50;
        Hero().Att_wiliness = 100;
        ASSERT_EQ(Strike(CustomAttackOnAnimal(&other, ACTIVITY)), HIT);
        EXPECT_EQ(Hero().Att_respect - 50, heroGains) << who;
        EXPECT_EQ(other.Att_respect - respect, otherGains) << who;
    }

    Arm(MISS);
    Hero().Att_karma = other.HeroRelationshipStrength = 50;
    Strike(CustomAttackOnAnimal(&other, RESPONSE_TO_ATTACK));
    EXPECT_EQ(std::pair(Hero().Att_karma, other.HeroRelationshipStrength), std::pair(50.0f, 50.0f));
    Strike(CustomAttackOnAnimal(&other, RESPONSE_TO_AGGRESSION));
    EXPECT_EQ(std::pair(Hero().Att_karma, other.HeroRelationshipStrength), std::pair(42.0f, 20.0f));
}

TEST_F(Attacks, BitingATigerIsAnAchievement) {
    const auto tiger = std::ranges::find_if(DataHub::PetTypeSet, [](const DataPetType& row) {
        return row.Animal == PET_ANIMAL::BIG_CAT && row.Breed.find("iger") != row.Breed.npos;
    });
    StrikeUntil(HIT, STREET, [&] {
        SimPet* pet = Home().PetArray.emplace_back(Life().Objects.Make<SimPet>());
        pet->Create(*tiger, PET_SOURCE::WILD, Home());
        return CustomAttackOnAnimal(pet, CUSTOM_ATTACK_ANIMAL_SITUATION::ACTIVITY);
    });
    EXPECT_TRUE(HasEarned("acTigerBite"));
    EXPECT_EQ(Hero().Att_respect, 100);
}
