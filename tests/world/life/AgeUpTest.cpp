/*
 * Lets lives grow older step by step and checks what an age up does to the hero, its family, its
 * illnesses and the places around it. The fixture starts in a peaceful, emptied household. Pass
 * then runs one whole age up and returns the class names of the queued cards, while tests of a
 * single part call IncrementAge on the hero or the home directly. An age up is a quarter of a
 * year, so people and small pets have their birthday in one quarter out of four. Where chance
 * decides, tests repeat the step and put back the values that would drift.
 */
#include <cmath>
#include <set>

#include "../../data/PlantedRows.h"
#include "../../scenarios/CardTest.h"
#include "content/DogsAndCats.h"
#include "data/Countries.h"
#include "data/DataCountry.h"
#include "data/Health.h"
#include "data/SmallPets.h"
#include "meta/GameVars.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimDisease.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {
namespace {

// Ann and the hero alone in a house, in a country at peace, with nothing planned for years.
class AgeUp : public CardTest {
protected:
    AgeUp() { Settle(HABITAT::HOUSEHOLD); }

    // Begins lives until one lands in a country without war danger, then removes what would
    // disturb a test: other animals, an early death, poor health. For homes other than a household
    // it returns before Ann is touched, so tests there must not count on her.
    void Settle(HABITAT home) {
        do Begin(home);
        while (Hero().PlaceOfResidence->Country()->WarZoneDanger > 0);
        Home().SuperPetArray.clear();
        Home().PetArray.clear();
        Life().Death.AgeAtDeath = 100;
        Hero().Att_health = 100;
        if (home != HABITAT::HOUSEHOLD) return;
        Ann().Script->DestinyEventArray.clear();
        Ann().Script->Death.AgeAtDeath = 100;
    }

    // The quarter that the next age up falls in. At hero age 6 it is 7 % 4 = 3, so a person or pet
    // with BirthAgeUp 3 has its birthday in the next Pass.
    int NextQuarter() const { return (Hero().Age + 1) % 4; }

    // The classes of the year's cards, which stay unanswered.
    Strings Pass() {
        Show(Card());
        Life().IncrementAge();
        Strings names;
        for (const Card& card : game.Chain.IncrementAgeScenarioQueueArray) names.push_back(card->ClassName);
        return names;
    }

    // The result is dereferenced at once, so the name must be one that the table has for dogs and
    // the hero must be able to get the disease.
    SimSuperPetDisease& Contract(const char* name) const {
        const auto* type = DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(SUPER_PET_TYPE::DOG, name);
        return *Hero().ContractDiseaseTypeAndShouldBeDiagnosedImmediately(type, true);
    }
};

// Uses Begin and not Settle, because Settle would clear away the very animals that the birth text
// has to name. Ten lives give different families.
TEST_F(AgeUp, ComesAfterABirthThatNamesEverybodyInTheHome) {
    for (int i = 0; i < 10; i++) {
        Begin(HABITAT::HOUSEHOLD);
        const std::string& birth = Life().LifeLog.LogArray[0];
        EXPECT_TRUE(birth.starts_with("I was born a male " + Hero().BreedString() + " in ")) << birth;
        // Expected as one piece, so the blank line before the name and the line break after it are
        // checked too.
        Strings named = {"\n\nMy name is Dumpling.\nMy owner"};
        for (const SimPerson* person : Home().GetAllAliveHumans()) named.push_back(person->Name.FirstName);
        for (const SimSuperPet* animal : Home().SuperPetArray) named.push_back(" named " + animal->Name.Name);
        for (const SimPet* pet : Home().PetArray) named.push_back(" named " + pet->Name);
        for (const std::string& name : named) EXPECT_NE(birth.find(name), std::string::npos) << name << ": " << birth;
    }
}

// Plans one event of each kind for the same age up and checks the order of their cards. The hero
// is depressed all the while, and no card or cure may take that away.
TEST_F(AgeUp, BringsDeathsThenTheFamilyThenALitterAndNobodyCheersUpMeanwhile) {
    SimPerson& ann = Ann();
    // The birthday makes Ann 41 in this very age up, which is the age her event is planned for.
    ann.BirthAgeUp = NextQuarter();
    ann.Att_homo = 100;
    ann.Script->DestinyEventArray = {{DESTINY_YEAR_TYPE::COMES_OUT, 41}};
    Contract("depression");
    SimSuperPet& mother = Sample::NewAdult(GENDER::FEMALE);
    mother.ActiveSuperPetSpermArray = {&Hero()};
    mother.Script->DestinyEventArray.clear();
    // Far beyond any age reached here, so the mother lives to have her litter.
    mother.Script->Death.AgeAtDeath = 1000;
    SimPet& pet = Sample::NewPet();
    pet.BirthAgeUp = NextQuarter();
    pet.AgeAtDeath = pet.Age + 1;
    Sample::NewNeighbor().Script->Death.AgeAtDeath = 0;

    const Strings expected = {"ScenarioDeathSuperPet", "ScenarioDeathPet", "ScenarioScriptEventOwnerComesOut",
                              "ScenarioBirthLitter"};
    Strings cards = Pass();
    // The lottery may add other cards. Dropping them leaves the expected ones in their own order,
    // so a wrong order still fails.
    std::erase_if(cards, [&](const std::string& byChance) { return !std::ranges::count(expected, byChance); });
    EXPECT_EQ(cards, expected);
    // The depression is still there.
    EXPECT_EQ(Life().DiseaseArray.size(), 1u);
    const auto& queue = game.Chain.IncrementAgeScenarioQueueArray;
    // The queue is also a linked chain: each card must point to the one behind it, or the player
    // would not get from one to the next.
    for (size_t i = 1; i < queue.size(); i++) EXPECT_EQ(queue[i - 1]->NextScenario, queue[i]);
    EXPECT_TRUE(mother.ActiveSuperPetSpermArray.empty());
    // No card has been answered, so the age up isn't over.
    EXPECT_TRUE(Life().IncrementAgeScenariosInProgress);
}

TEST_F(AgeUp, TellsWhenAGraveIllnessOfTheFamilyHasPassed) {
    SimPerson& ann = Ann();
    ann.BirthAgeUp = NextQuarter();
    SimDisease& illness = *Life().Objects.Make<SimDisease>();
    illness.HeroKnows = true;
    // Takes the first type of seriousness 5 that another person can recover from. The result of
    // the search is used unchecked, so the table must contain such a type.
    illness.DiseaseTypeName = std::ranges::find_if(DataHub::DiseaseTypeSet, [](const DataDiseaseType& type) {
                                  return type.SeriousnessScore == 5 && type.ThirdPersonCureScore() > 0;
                              })->Name;
    ann.Script->DiseaseArray = {&illness};
    ann.Script->DestinyEventArray = {{DESTINY_YEAR_TYPE::DISEASE_CURE, 41}};
    EXPECT_EQ(std::ranges::count(Pass(), "ScenarioScriptEventHumanDiseaseCure"), 1);
    EXPECT_TRUE(Life().HasNews);
    // The news lasts for one age up: the next one, without a cure, clears the flag.
    Pass();
    EXPECT_FALSE(Life().HasNews);
}

// Looks at the last card of the queue, where a random one would stand. The dog's death must allow
// one in at least one of ten lives, the small pet's in none of ten.
TEST_F(AgeUp, LeavesRoomForARandomCardAfterADogsDeathButNotAfterASmallPets) {
    const auto bringsRandomCard = [this](auto doom) {
        for (int i = 0; i < 10; i++) {
            Settle(HABITAT::HOUSEHOLD);
            doom();
            // back() needs a card in the queue; the death that doom has planned provides one.
            const std::string last = Pass().back();
            // Where there is a car, a ride mostly comes before the lottery.
            if (last == "DumbScenario" || last == "ScenarioCarRide") return true;
        }
        return false;
    };
    EXPECT_TRUE(bringsRandomCard([] { Sample::NewNeighbor().Script->Death.AgeAtDeath = 0; }));
    EXPECT_FALSE(bringsRandomCard([this] {
        SimPet& pet = Sample::NewPet();
        pet.BirthAgeUp = NextQuarter();
        // Long past, so the pet dies on the birthday set above.
        pet.AgeAtDeath = 0;
    }));
}

// Plans an end at the present age for animals and people in the store, for a dog that was sent
// away and for the mail carrier. They must all die, though no death card comes, since none of them
// lives with the hero.
TEST_F(AgeUp, EndsWhoeverIsOverdueWhereverItLives) {
    SimHabitat& store = *Hero().PlaceOfResidence->GetAHabitatForType(HABITAT::PET_STORE);
    // Has to come before front() is used below, as it stocks the store for a dog.
    store.SetupForHeroType(SUPER_PET_TYPE::DOG);
    SimSuperPet &forSale = *store.SuperPetArray.front(), &gone = Sample::NewNeighbor();
    HabitatSteps::SendAway(Home(), &gone, HABITAT::HOUSEHOLD);
    for (SimSuperPet* animal : {&forSale, &gone}) animal->Script->Death.AgeAtDeath = animal->Age;
    SimPet& pet = *store.PetArray.front();
    pet.AgeAtDeath = pet.Age;
    SimPerson &clerk = *store.HumanArray.front(), &carrier = *Hero().PlaceOfResidence->MailCarrierPerson;
    for (SimPerson* person : {&clerk, &carrier}) person->Script->Death.AgeAtDeath = person->Age;
    // People and small pets grow older on their birthday, so it is moved to the coming age up for
    // all three.
    pet.BirthAgeUp = clerk.BirthAgeUp = carrier.BirthAgeUp = NextQuarter();

    for (const std::string& card : Pass()) EXPECT_FALSE(card.starts_with("ScenarioDeath")) << card;
    EXPECT_FALSE(forSale.Alive || gone.Alive || pet.Alive || clerk.Alive || carrier.Alive);
    EXPECT_FALSE(forSale.HeroKnowsAboutDeath);
    for (const std::string& sentence : {forSale.Script->Death.DescriptiveSentence,
                                        clerk.Script->Death.DescriptiveSentence, pet.DeathDescriptionStringScenario}) {
        EXPECT_TRUE(sentence.ends_with('.')) << "the hero may still hear of it";
    }
    // The plan was the clerk's age before the birthday. If that was 30, the record must say 31
    // afterwards.
    EXPECT_EQ(clerk.Script->Death.AgeAtDeath, clerk.Age) << "the record of death tells the age that was reached";
    EXPECT_EQ(Life().Check(), Strings());
}

// Puts Ann into the home's list a second time and the dog into the archive as well as the home.
// Four age ups must still make Ann one year older, from 40 to 41, and the dog four age ups older.
TEST_F(AgeUp, MakesNobodyOlderTwiceAndCountsNoTimeForWhoHasJustDied) {
    SimPerson& ann = Ann();
    SimSuperPet &dog = Sample::NewNeighbor(), &dying = Sample::NewNeighbor();
    Home().HumanArray.push_back(&ann);
    Life().Past.AddToArchiveSuperPet(dog);
    dog.Script->Death.AgeAtDeath = 1000;
    dog.Script->DestinyEventArray.clear();
    dying.Script->Death.AgeAtDeath = dying.Age + 1;
    const int dogAge = dog.Age;

    for (int i = 0; i < 4; i++) Pass();
    EXPECT_EQ(ann.Age, 41);
    EXPECT_EQ(dog.Age, dogAge + 4);
    // The first of the four passes brings the death and doesn't count, which leaves three.
    EXPECT_EQ(dying.AgeUpsSinceDeath, 3);
    EXPECT_GT(Life().CumulativeAttLove, 0) << "the final moments tell how loved the hero was";
}

// A hero in perfect condition gains two age ups and one in the worst loses two, but just when the
// end is near. At age 12 an end at 24 stays, while one at 23 becomes 25 or 21. At 119 an end at
// 125 stays although it is near.
TEST_F(AgeUp, MovesTheHerosEndOnlyWhenItIsNear) {
    const struct {
        int Age, Planned;
        float Condition;
        int PlannedAfter;
    } cases[] = {{12, 24, 100, 24}, {12, 23, 100, 25}, {12, 23, 0, 21}, {119, 125, 100, 125}};
    for (const auto& one : cases) {
        Settle(HABITAT::SHELTER);
        Hero().Age = one.Age;
        Hero().Att_health = Hero().Att_happiness = one.Condition;
        Life().Death.AgeAtDeath = one.Planned;
        Hero().IncrementAge();
        EXPECT_EQ(Life().Death.AgeAtDeath, one.PlannedAfter) << one.Age << " " << one.Planned;
    }
}

// The three calls of live share one life and their order matters: the first brings the depression,
// the second ends it, and the third shows that it doesn't return at once.
TEST_F(AgeUp, AMiserableHeroFallsIntoDepressionAndAHappierOneGetsOverIt) {
    Settle(HABITAT::SHELTER);
    const auto live = [this](float happiness) {
        // Emptied first, so that the size checked below counts the cards of a single call.
        game.Chain.IncrementAgeScenarioQueueArray.clear();
        Hero().Att_health = 15;
        Hero().Att_respect = 0;
        Hero().Att_happiness = happiness;
        Hero().IncrementAge();
        return std::ranges::count(Life().DiseaseArray, "depression", &SimSuperPetDisease::DiseaseName);
    };
    Sample::NewNeighbor().Att_respect = 100;
    EXPECT_EQ(live(0), 1);
    EXPECT_EQ(game.Chain.IncrementAgeScenarioQueueArray.size(), 1u);
    EXPECT_EQ(live(60), 0);
    EXPECT_EQ(live(0), 0) << "not again so soon";
}

// Tries sixty times to lose the depression while the hero has no happiness and no respect. Age and
// health are put back each round, so the rounds are alike.
TEST_F(AgeUp, NoDepressionPassesUntoldWhileTheHeroIsMiserable) {
    Settle(HABITAT::SHELTER);
    Sample::NewNeighbor().Att_respect = 100;
    SimSuperPetDisease& depression = Contract("depression");
    for (int i = 0; i < 60; i++) {
        Hero().Age = 12;
        Hero().Att_health = 15;
        Hero().Att_happiness = Hero().Att_respect = 0;
        Life().DiseaseArray = {&depression};
        Hero().IncrementAge();
        // Compares the pointer, not the name, so a new depression in place of the old one would
        // fail as well.
        ASSERT_EQ(std::ranges::count(Life().DiseaseArray, &depression), 1);
    }
}

// There is one disease in the world. A young hero of a sound breed resists with 40, and its health counts too.
TEST_F(AgeUp, CatchesADiseaseByItsContagionTheHerosHealthAndTheStreet) {
    // Percent is the chance in one age up. At contagion 3, full health gives 300 / (40 + 100),
    // about 2.1 percent, and health 20 gives 300 / (40 + 20) = 5 percent. The street raises 500 to
    // 800 at contagion 5. A fatal disease stays away after one completed life and may come after
    // two.
    const struct {
        HABITAT Home;
        int Contagion;
        float Health;
        bool Fatal;
        int LivesCompleted;
        float Percent;
        int MinAge = 0;
    } cases[] = {
        {HABITAT::SHELTER, 5, 100, false, 0, 500.0f / 65},
        {HABITAT::SHELTER, 5, 100, false, 0, 500.0f / 65, 1},
        {HABITAT::SHELTER, 5, 100, false, 0, 0, 2},
        {HABITAT::STREET, 5, 100, false, 0, 800.0f / 65},
        {HABITAT::SHELTER, 4, 100, false, 0, 500.0f / 80},
        {HABITAT::SHELTER, 3, 100, false, 0, 300.0f / 140},
        {HABITAT::SHELTER, 3, 20, false, 0, 300.0f / 60},
        {HABITAT::SHELTER, 1, 100, false, 0, 100.0f / 540},
        {HABITAT::SHELTER, 5, 100, true, 1, 0},
        {HABITAT::SHELTER, 5, 100, true, 2, 500.0f / 65},
    };
    const auto& diseases = DataHub::SuperPetDiseaseTypeSet;
    for (const auto& one : cases) {
        Settle(one.Home);
        const PlantedRows rows(
            diseases, "species,disease,contagion,can be fatal,min age,health,happiness,cost\ndog,cough," +
                          std::to_string(one.Contagion) + "," + (one.Fatal ? "x," : ",") + std::to_string(one.MinAge) +
                          ",1,1,1");
        // A copy, so the lower score doesn't change the breed that other lives share.
        DataSuperPetType breed = *Hero().PetType();
        breed.HealthProblemScore = 1;
        Hero().SetPetType(&breed);
        game.GameVars.LivesCompleted = one.LivesCompleted;
        constexpr int Tries = 8000;
        int caught = 0;
        for (int i = 0; i < Tries; i++) {
            // Four age ups are one year, so a minimum age of 1 lets the disease in and one of 2
            // keeps it out. IncrementAge changes these values, hence they are set again for each
            // try.
            Hero().Age = 4;
            Hero().Att_health = one.Health;
            Hero().Att_happiness = 60;
            Hero().Att_wiliness = 0;
            Hero().IncrementAge();
            // Takes the diseases out while counting them, so each try starts healthy and none is
            // counted twice.
            caught += std::exchange(Life().DiseaseArray, {}).size();
            game.Chain.IncrementAgeScenarioQueueArray.clear();
        }
        const float expected = one.Percent / 100 * Tries;
        // Allows five standard deviations: 300 / 140 percent of 8000 is about 171, give or take
        // 65. Where 0 is expected the margin is 0 too, so a single case fails.
        EXPECT_NEAR(caught, expected, 5 * std::sqrt(expected)) << "case " << &one - cases;
    }
}

// The household moves abroad and is renamed before the hero leaves it for the street. What the
// hero remembers of rex must be the name and place at the parting, not those at birth.
TEST_F(AgeUp, LeavesAMemoryOfWhereTheOthersWereSeen) {
    const SimSuperPet& rex = *HabitatSteps::AddNewSuperPet(Home(), SUPER_PET_TYPE::DOG, false);
    SimPlace& abroad = *Life().AllPlacesArray.back();
    static_cast<SimHabitatHousehold&>(Home()).EmigrateWithHero(abroad);
    Home().Name = "Oak Residence";
    Hero().SwitchToHabitat(*abroad.GetAHabitatForType(HABITAT::STREET));
    EXPECT_EQ(rex.HeroKnowsHabitatName, "Oak Residence (Household)");
    EXPECT_EQ(rex.HeroKnowsPlaceName, abroad.Description());
}

// Ann emigrates with a hat on, once to Ireland and once to Iran. The index stays 1 in the first
// case and becomes 0 in the second.
TEST_F(AgeUp, NoHatEmigratesToSitOnAHeadscarf) {
    for (const bool wearsHijab : {false, true}) {
        Begin(HABITAT::HOUSEHOLD);
        SimPlace& abroad = *Life().AllPlacesArray.back();
        abroad.SetCountry(*DataHub::GetCountryForCountryCode(wearsHijab ? "ir" : "ie"));
        Ann().AccessoryHeadwearIndex = 1;
        static_cast<SimHabitatHousehold&>(Home()).EmigrateWithHero(abroad);
        EXPECT_EQ(Ann().AccessoryHeadwearIndex, !wearsHijab);
    }
}

// The planted row is the one way for a fish to die by a fluke, and its sentence needs a person.
// Ann may be named at 40 but not at 17.
TEST_F(AgeUp, NoChildLeavesThePanOnTheStove) {
    const PlantedRows rows(DataHub::PetDeathTypeSet,
                           "kind,death,weight,person involved,sentence,household\n"
                           "Fish,Fluke,1,x,<pronoun> died after <person> left the pan on the stove.,x\n");
    for (const int age : {40, 17}) {
        Ann().Age = age;
        SimPet& fish = *PersonAndPetGenerator::GenerateHouseholdPetOfTypeInPlace(PET_ANIMAL::FISH, Home());
        // The generator leaves it to the caller to put the fish into the home.
        Home().PetArray.push_back(&fish);
        fish.Age = 8;
        fish.DeathType = PET_DEATH_TYPE::FLUKE;
        fish.Die();
        EXPECT_EQ(fish.DeathDescriptionStringScenario.find("Ann") != std::string::npos, age == 40);
    }
}

// Plants the empty table before the lives begin, because stores and streets get small pets of
// their own otherwise.
TEST_F(AgeUp, GoesOnWithoutSmallPetsWhenTheirTableIsEmpty) {
    const PlantedRows none(DataHub::PetTypeSet, "");
    for (const HABITAT home : {HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::PET_STORE}) {
        for (int life = 0; life < 5; life++) {
            Begin(home);
            for (int i = 0; i < 4; i++) Pass();
            EXPECT_TRUE(Life().GetAllPetsArray().empty());
        }
    }
}

// Five age ups of suffering and no health at all must come together: 4 with health 0 and 5 with
// health 10 both leave the hero alive.
TEST_F(AgeUp, AFatalDiseaseKillsOnlyWhenItHasLastedAndNoHealthIsLeft) {
    SimSuperPetDisease& rabies = Contract("rabies");
    const auto survives = [&](int suffered, float health) {
        for (int i = 0; i < 20; i++) {
            Life().DiseaseArray = {&rabies};
            rabies.AgeUpsSuffered = suffered;
            Hero().Age = 12;
            Hero().Att_health = health;
            Hero().Att_wiliness = 0;
            Hero().IncrementAge();
        }
        // 100 is the end that Settle planned. It is too far from age 12 to be moved by the hero's
        // condition, so a change means the disease has killed. Nothing sets it back, which is why
        // the deadly case is tried last.
        return Life().Death.AgeAtDeath == 100;
    };
    EXPECT_TRUE(survives(4, 0));
    EXPECT_TRUE(survives(5, 10));
    EXPECT_FALSE(survives(5, 0));
    EXPECT_EQ(Life().Death.DescriptiveSentence, "<pronoun> died from complications associated with rabies.");
}

// ---- What the habitats do meanwhile

TEST_F(AgeUp, AStoreKeepsItsStockAndSellsNoMotherToBe) {
    Begin(HABITAT::PET_STORE);
    // A copy, since the store's own list changes as animals are sold and replaced.
    const std::vector<SimSuperPet*> mothers = Home().SuperPetArray;
    const size_t pets = Home().PetArray.size(), staff = Home().HumanArray.size();
    Home().HumanArray.front()->Alive = false;
    for (int i = 0; i < 20; i++) {
        // Set again each time, so that newcomers are expecting too. With no animal for sale, the
        // archive has to stay empty.
        for (SimSuperPet* animal : Home().SuperPetArray) animal->ActiveSuperPetSpermArray = {&Hero()};
        Home().IncrementAge();
    }
    EXPECT_TRUE(Life().Past.SuperPetArchiveArray.empty());
    EXPECT_EQ(Home().PetArray.size(), pets);
    EXPECT_EQ(Home().GetAllAliveHumans().size(), staff);

    for (SimSuperPet* animal : Home().SuperPetArray) animal->ActiveSuperPetSpermArray.clear();
    const size_t stock = Home().SuperPetArray.size();
    mothers.front()->Alive = false;
    for (int i = 0; i < 20; i++) Home().IncrementAge();
    EXPECT_EQ(Home().GetAllAliveSuperPets().size(), stock);
    // More than the one that died, so others were sold as well.
    EXPECT_GT(Life().Past.SuperPetArchiveArray.size(), 1u);

    Home().SuperPetArray.resize(1);  // strangers have bought the others
    Home().IncrementAge();
    // One age up is enough to fill the store from one animal to five.
    EXPECT_EQ(Home().SuperPetArray.size(), 5u);
}

// Both leavers are marked as retired, but the first is dead. That gives one retirement card, two
// cards for new employees, and both leavers in the archive.
TEST_F(AgeUp, AShelterReplacesEachLeaverOnceAndTheDeadDontRetire) {
    Begin(HABITAT::SHELTER);
    const std::vector<SimPerson*> staff = Home().HumanArray;
    staff[0]->Alive = false;
    staff[0]->Script->OccupationType = staff[1]->Script->OccupationType = OCCUPATION_TYPE::RETIREE;
    HabitatSteps::RenewStaff(Home());

    Strings cards;
    for (const Card& card : game.Chain.IncrementAgeScenarioQueueArray) cards.push_back(card->ClassName);
    EXPECT_EQ(cards, (Strings{"ScenarioEmployeeRetired", "ScenarioEmployeeNew", "ScenarioEmployeeNew"}));
    EXPECT_EQ(Home().GetAllAliveHumans().size(), staff.size());
    EXPECT_EQ(Life().Past.HumanArchiveArray, (std::vector{staff[0], staff[1]}));
}

TEST_F(AgeUp, NobodyInTheCityHasTheLastNameOfSomebodyOnTheStaff) {
    for (int shelter = 0; shelter < 30; shelter++) {
        Begin(HABITAT::SHELTER);
        for (int i = 0; i < 3; i++) HabitatSteps::HireStaff(Home());  // no country has names for many more
        std::set<std::string> names;
        for (const SimPerson* person : Home().HumanArray) {
            // insert reports false for a name that is already in the set.
            EXPECT_TRUE(names.insert(person->Name.LastName).second) << person->Name.LastName;
        }
        const SimPerson& owner =
            *PersonAndPetGenerator::GenerateMainOwnerInPlaceWithKindnessAndMoney(Life().Objects, *Home().Place, 50, 50);
        EXPECT_FALSE(names.contains(owner.Name.LastName)) << owner.Name.LastName;
    }
}

// Attention decides, but just among those with three age ups of stay: admired with 80 goes before
// plain with 10, while the two with 90 are spared for their short stay.
TEST_F(AgeUp, AShelterPutsDownTheMostAdmiredOfThoseWhoStayedLong) {
    Settle(HABITAT::SHELTER);
    SimSuperPet &plain = Sample::NewNeighbor(), &admired = Sample::NewNeighbor(), &newcomer = Sample::NewNeighbor(),
                &returning = Sample::NewNeighbor();
    plain.Att_attention = 10;
    admired.Att_attention = 80;
    newcomer.Att_attention = returning.Att_attention = 90;
    for (int i = 0; i < 30; i++) {
        Home().SuperPetArray = {&plain, &admired, &newcomer, &returning};
        // Has to stand before ChangeHabitat, or the 3 would overwrite the fresh start of the
        // returning dog.
        plain.AgeUpsAtShelter = admired.AgeUpsAtShelter = returning.AgeUpsAtShelter = 3;
        newcomer.AgeUpsAtShelter = 2;
        returning.Script->ChangeHabitat(HABITAT::SHELTER);  // an earlier stay doesn't count
        Home().IncrementAge();
    }
    // Doomed means that the end is planned for the next age up, with this cause.
    const auto isDoomed = [](const SimSuperPet& animal) {
        const SimSuperPetDeath& death = animal.Script->Death;
        return death.DeathType == SUPER_PET_DEATH_TYPE::EUTHANIZE && death.AgeAtDeath == animal.Age + 1;
    };
    EXPECT_TRUE(isDoomed(admired));
    EXPECT_FALSE(isDoomed(plain) || isDoomed(newcomer) || isDoomed(returning));
}

TEST_F(AgeUp, AStreetTakesInWhoLeftAnotherPlaceAndNeverStaysEmpty) {
    Settle(HABITAT::STREET);
    Home().IncrementAge();
    ASSERT_EQ(Home().PetArray.size(), 1u);
    SimPet* wildAnimal = Home().PetArray.front();
    EXPECT_TRUE(Home().SuperPetArray.empty()) << "no stray comes to a deserted street";

    SimSuperPet &restless = Sample::NewNeighbor(), &sentAway = Sample::NewNeighbor();
    // The kennel code is the one thing set differently for the two, and it keeps this dog from
    // coming to the street.
    sentAway.KennelCode = "ABC";
    for (SimSuperPet* animal : {&restless, &sentAway}) {
        HabitatSteps::SendAway(Home(), animal, HABITAT::HOUSEHOLD);
        animal->Att_craziness = 100;
        animal->AgeUpsInCurrentHabitat = 2;
    }
    for (int i = 0; i < 20; i++) {
        // Strays and small animals from earlier rounds are removed, so each round starts with the
        // same wild animal and whichever of the two has come.
        std::erase_if(Home().SuperPetArray, [&](auto* stray) { return stray != &restless && stray != &sentAway; });
        Home().PetArray = {wildAnimal};
        Home().IncrementAge();
    }
    EXPECT_EQ(Life().GetHabitatForSuperPet(&restless), &Home());
    EXPECT_EQ(Life().GetHabitatForSuperPet(&sentAway), nullptr);
    // Whoever has come to the street must be gone from the archive, or it would be listed twice.
    EXPECT_EQ(std::ranges::count(Life().Past.SuperPetArchiveArray, &restless), 0);
}

}  // namespace
}  // namespace Tavrine
