#include "../data/PlantedRows.h"
#include "HazardTest.h"
#include "data/Health.h"
#include "data/TextMemory.h"
#include "meta/GraveyardManager.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/humans/Humans.h"
#include "world/habitats/HabitatSteps.h"
#include "world/people/SimThirdPersonScript.h"

using namespace Tavrine;
using ScenarioRegistry::Make;

using Litter = CardTest;
using Deaths = CardTest;
using HeroDisease = HazardTest;

TEST_F(Litter, IsNamedAndBornWhereTheHeroHasMovedTo) {
    Begin(HABITAT::HOUSEHOLD, GAME::MIVESSA);
    SimSuperPet& father = Sample::NewAdult(GENDER::MALE);
    Hero().ActiveSuperPetSpermArray = {&father};
    Show({TransitionToNewHabitat(*Hero().PlaceOfResidence->GetAHabitatForType(HABITAT::STREET)),
          Make("ScenarioBirthLitter", &Hero())});
    Close();
    const auto fields = Shown().InputFieldArray;
    std::set<std::string> names;
    for (const ScenarioInputField& field : fields) names.insert(field.StartingContents);
    EXPECT_EQ(names.size(), fields.size());

    Choose(*Choices().begin(), {.InputFields = {"Crumb", "", "", ""}});
    const auto litter = Life().GetOffspringArray();
    ASSERT_EQ(litter.size(), fields.size());
    for (size_t i = 0; i < litter.size(); i++) {
        EXPECT_EQ(litter[i]->Name.Name, i == 0 ? "Crumb" : fields[i].StartingContents);
        EXPECT_EQ(Life().GetHabitatForSuperPet(litter[i]), &Home());
    }
    EXPECT_EQ(father.GetRelationshipType(), SUPER_PET_RELATIONSHIP_TYPE::MATE);
    EXPECT_EQ(Life().Check(), Strings{});
}

TEST_F(Litter, FollowsAMotherWhoComesAlong) {
    SimSuperPet& mother = Sample::NewAdult(GENDER::FEMALE);
    mother.ActiveSuperPetSpermArray = {&Hero()};
    Hero().Att_karma = 0;
    Show({MoveAfterDeathOfLastOwner(Ann()), Make("ScenarioBirthLitter", &mother)});
    Close();
    EXPECT_NE(Body().find("\n\nYou are the father.\n\n"), std::string::npos);
}

TEST_F(Litter, IsBornElsewhereWhenItsMotherHasBeenThrownOut) {
    SimSuperPet& mother = Sample::NewAdult(GENDER::FEMALE);
    mother.ActiveSuperPetSpermArray = {&Hero()};
    Show({HumanDisciplineOtherAnimalKickOut(Ann(), &mother), Make("ScenarioBirthLitter", &mother), Later()});
    Close();
    EXPECT_EQ(Shown().Title, "Later");
}

TEST_F(Litter, LosesItsWeakestBelowHalfHealthBeforeTheRestOfTheYear) {
    std::set<bool> outcomes;
    for (int i = 0; i < 30; i++) {
        Begin(HABITAT::STREET, GAME::MIVESSA);
        Hero().ActiveSuperPetSpermArray = {&Sample::NewAdult(GENDER::MALE)};
        Show({Make("ScenarioBirthLitter", &Hero()), Later()});
        AnswerSomehow();
        const auto litter = Life().GetOffspringArray();
        const SimSuperPet& weakest = *std::ranges::min(litter, {}, &SimSuperPet::Att_health);
        const bool dies = weakest.Att_health < 50;
        outcomes.insert(dies);
        EXPECT_EQ(std::ranges::count(litter, false, &SimSuperPet::Alive), dies);
        EXPECT_EQ(Rest(), dies ? (Strings{"ScenarioDeathSuperPet", "Later"}) : Strings{"Later"});
    }
    EXPECT_EQ(outcomes.size(), 2u);
}

TEST_F(Deaths, TheHeroGrievesAsMuchAsItWasLiked) {
    const struct {
        HABITAT Home;
        float Relationship;
        const char* Choice;
        float Happiness, Karma;
    } cases[] = {{HABITAT::HOUSEHOLD, 60, "Skip it", 0, 0},
                 {HABITAT::HOUSEHOLD, 10, "Skip it", 42, 42},
                 {HABITAT::HOUSEHOLD, 9, "Attend the funeral", 54, 54},
                 {HABITAT::SHELTER, 40, nullptr, 34, 50},
                 {HABITAT::SHELTER, 24, nullptr, 50, 50}};
    for (const auto& test : cases) {
        Begin(test.Home);
        SimPerson& ann = Ann();
        ann.HeroRelationshipStrength = test.Relationship;
        ann.Die();
        Show(Make("ScenarioDeathHuman", &ann));
        EXPECT_EQ(Choices().empty(), !test.Choice);
        test.Choice ? Choose(test.Choice) : Close();
        EXPECT_EQ(Hero().Att_happiness, test.Happiness) << test.Relationship;
        EXPECT_EQ(Hero().Att_karma, test.Karma) << test.Relationship;
    }
}

TEST_F(Deaths, NobodyCannotBeBotheredToMournTheYoung) {
    SimPerson& ann = Ann();
    ann.Age = 17;
    ann.Die();
    Show(Make("ScenarioDeathHuman", &ann));
    Choose("Stay at home");
    EXPECT_TRUE(Log().ends_with("I stayed at home during the funeral.")) << Log();
}

TEST_F(Deaths, NobodyJokesAboutTheYoungOrThePlayersCustomPets) {
    const PlantedRows persons(DataHub::DeathSet,
                              "death,weight,min age,plain,sentence\n"
                              "Fluke,1,,x,<pronoun> died after a fall.\n"
                              "Fluke,1,18,,<pronoun> died after a toast.\n");
    const PlantedRows animals(DataHub::SuperPetDeathTypeSet,
                              "death,weight,plain,sentence,household\n"
                              "Fluke,1,x,<pronoun> died after a fall.,x\n"
                              "Fluke,1,,<pronoun> died after a second toast.,x\n");
    Begin(HABITAT::HOUSEHOLD);
    TextMemory::Begin();  // the toast has its turn once the fall has been read
    SimPerson& ann = Ann();
    ann.Script->Death.UpdateDeathType(DEATH_TYPE::FLUKE);
    for (const auto& [age, end] : {std::pair(17, " fall."), {18, " toast."}}) {
        ann.Age = age;
        ann.Die();
        Show(Make("ScenarioDeathHuman", &ann));
        EXPECT_TRUE(Body().ends_with(end)) << Body();
    }
    for (const auto& [age, isOwn, end] : {std::tuple(3, false, " fall."), {4, true, " fall."}, {4, false, " toast."}}) {
        SimSuperPet& rex = Sample::NewNeighbor();
        rex.Script->Death = {.DeathType = SUPER_PET_DEATH_TYPE::FLUKE};
        rex.Age = age;
        Life().CustomPetsNameUsedArray = {isOwn ? rex.NameAtBirth.Name : "Bella"};
        rex.Name.Name = "Sir Rex";  // renamed since
        rex.Die();
        Show(Make("ScenarioDeathSuperPet", &rex));
        EXPECT_TRUE(Body().ends_with(end)) << Body();
    }
}

TEST_F(Deaths, TheHeroLeavesAHomeWhoseLastTwoOwnersDiedTogetherAfterBothFunerals) {
    SimPerson& ann = Ann();
    SimPerson& bob = *Sample::Married()->Spouse;
    for (SimPerson* owner : {&ann, &bob}) owner->Die();
    Home().RefreshHabitatAfterHumanDeath();
    Show({Make("ScenarioDeathHuman", &ann), Make("ScenarioDeathHuman", &bob), Later()});
    const Strings cards = Rest();
    ASSERT_GE(cards.size(), 4u);
    EXPECT_EQ(cards[1], "ScenarioDeathHuman");
    EXPECT_TRUE(cards[2].starts_with("ScenarioPostDeath")) << cards[2];
    EXPECT_EQ(
        std::ranges::count_if(cards, [](const std::string& card) { return card.starts_with("ScenarioPostDeath"); }), 1);
    EXPECT_EQ(cards.back(), "Later");
}

TEST_F(Deaths, AnOwnerDiesAsAnOwnerAlsoWhenAPartnerIsLeft) {
    SimPerson& owner = *Sample::Married();
    SimPerson& spouse = *owner.Spouse;
    for (SimPerson* dead : {&spouse, &owner}) {
        dead->Die();
        Home().RefreshHabitatAfterHumanDeath();
        Show(Make("ScenarioDeathHuman", dead));
        EXPECT_TRUE(Body().starts_with("Your owner, " + dead->Name.FirstName + ", passed away")) << Body();
    }
}

TEST_F(Deaths, NoAnimalIsEuthanizedBySomebodyWhoStartsWorkAfterwards) {
    Begin(HABITAT::SHELTER);
    SimPerson& ann = Ann();
    ann.HumanType = HUMAN_TYPE::SHELTER_EMPLOYEE;
    SimSuperPet& animal = Sample::NewNeighbor();
    animal.Script->Death.UpdateDeathType(SUPER_PET_DEATH_TYPE::EUTHANIZE);
    animal.Die();
    const Card death = Make("ScenarioDeathSuperPet", &animal);
    HabitatSteps::HireStaff(Home());
    for (SimPerson* other : Home().HumanArray) other->Att_willpower = other == &ann ? 0 : 100;
    Show(death);
    EXPECT_TRUE(Body().ends_with(" Ms. Park.")) << Body();
}

TEST_F(Deaths, MourningCountsOnceAnAgeUpAndNotForSmallPets) {
    SimPerson& ann = Ann();
    Show({Make("ScenarioMournDeath", &Sample::NewPet()), Make("ScenarioMournDeath", &ann),
          Make("ScenarioMournDeath", &ann)});
    Rest();
    EXPECT_EQ(Hero().Att_karma, 54);
    EXPECT_TRUE(Log().ends_with("I mourned my owner, Ann.\nI mourned my owner, Ann."));
}

TEST_F(Deaths, TheHerosEndReplacesTheRestOfTheChainAndItsGraveHasTheWholeLog) {
    const struct {
        const char *Card, *Choice, *Body, *Log;
    } cases[] = {{"ScenarioFatalHeartAttack", nullptr, "You died after suffering a massive heart attack.",
                  "I suffered a massive heart attack!\nI died after suffering a massive heart attack."},
                 {"ScenarioSuicide", "Surrender", "You surrendered.", "I surrendered."}};
    for (const auto& test : cases) {
        Begin(HABITAT::STREET);
        Show({Make(test.Card), Later()});
        test.Choice ? Choose(test.Choice) : Close();
        EXPECT_EQ(Body(), test.Body);
        EXPECT_EQ(Rest(), Strings{"ScenarioDeathHero"});
        const Grave* grave = GraveyardManager::SharedGraveyardManager().GetLastGraveOfHero(Life().MetaHeroID);
        ASSERT_TRUE(grave);
        EXPECT_EQ(grave->LogArray.back(), test.Log);
    }

    Begin(HABITAT::STREET);
    Show(Make("ScenarioSuicide"));
    Choose("Continue this life");
    EXPECT_TRUE(Hero().Alive);
}

TEST_F(Deaths, LightningKillsOnlyWithABadStrikeAndNeverTheWily) {
    for (const float wiliness : {0, 99}) {
        std::set<std::pair<float, bool>> outcomes;
        for (int i = 0; i < 12; i++) {
            Begin(HABITAT::STREET);
            Hero().Att_wiliness = wiliness;
            Show(Make("ScenarioLightningStrike"));
            EXPECT_TRUE(Hero().Alive);
            Rest();
            outcomes.emplace(Hero().Att_health, Hero().Alive);
        }
        EXPECT_EQ(outcomes.contains({0, false}), wiliness == 0);
        EXPECT_TRUE(outcomes.contains({100, true}));
        EXPECT_FALSE(outcomes.contains({100, false}));
    }
}

TEST_F(Deaths, LightningIsRareAndNeverStrikesTwiceOrInAStore) {
    const auto strikes = [this] {
        int count = 0;
        for (int i = 0; i < 2400; i++)
            count += ScenarioRegistry::Find("ScenarioLightningStrike")->IsEligibleForRandomPush();
        return count;
    };
    EXPECT_NEAR(strikes(), 400, 95);
    int drawn = 0;
    for (int i = 0; i < 300; i++) {
        const Card card = Life().GetRandomPushScenario();
        drawn += card && card->ClassName == std::string("ScenarioLightningStrike");
        Life().ScenarioLogArray.clear();
    }
    EXPECT_LT(drawn, 4);
    Show(Make("ScenarioLightningStrike"));
    EXPECT_EQ(strikes(), 0);
    Begin(HABITAT::PET_STORE);
    EXPECT_EQ(strikes(), 0);
}

TEST_F(HeroDisease, ShowsEachSymptomOnceAndThenItsName) {
    Begin(HABITAT::STREET);
    const auto* type = DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(SUPER_PET_TYPE::DOG, "rabies");
    SimSuperPetDisease& disease = *Hero().ContractDiseaseTypeAndShouldBeDiagnosedImmediately(type, false);
    std::set<std::string> titles;
    while (disease.IsUndiagnosed) {
        Show(DiseaseContract(disease));
        ASSERT_TRUE(titles.insert(Shown().Title).second);
        EXPECT_TRUE(Choices().empty());  // on the street nobody would notice
    }
    EXPECT_GT(titles.size(), 1u);
    EXPECT_EQ(Body(), "You have been infected with rabies!");

    Hero().CureDisease(disease);
    Hero().Att_health = 10;
    Show({DiseaseContract(disease), DiseaseCure(disease)});
    EXPECT_EQ(Rest(), Strings{"ScenarioDiseaseCure"});
    EXPECT_GT(Hero().Att_health, 10);
}

TEST_F(HeroDisease, TellsASymptomInOtherWordsTheNextTime) {
    Plant(DataHub::SuperPetDiseaseSymptomScenarioSet,
          "symptom,card,log,concern\n"
          "aggression,You growl.,Log.,4\n"
          "aggression,You snap.,Log.,4\n");
    const auto* rabies = DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(SUPER_PET_TYPE::DOG, "rabies");
    const auto& symptoms = DataHub::GetSuperPetSymptomForSuperPetTypeAndDiseaseAndIsSupplementary;
    EXPECT_EQ(symptoms.All(SUPER_PET_TYPE::DOG, rabies, Arg::IsSupplementary{false}).size(), 1u) << "and no likelier";
    std::string last;
    for (int i = 0; i < 10; i++) {
        SimSuperPetDisease& disease = Catch("rabies", false);
        Show(DiseaseContract(disease));
        EXPECT_NE(Body(), std::exchange(last, Body()));
        Hero().CureDisease(disease);
    }
}

TEST_F(HeroDisease, MayShowAnOldSymptomBesideTheNewOne) {
    const auto* type = DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(SUPER_PET_TYPE::DOG, "rabies");
    SimSuperPetDisease& disease = *Hero().ContractDiseaseTypeAndShouldBeDiagnosedImmediately(type, false);
    std::set<std::string> beside;
    for (int i = 0; i < 60; i++) {
        auto& shown = disease.SufferedSymptomArray = {"aggression"};
        Show(DiseaseContract(disease));
        ASSERT_NE(shown.at(1), "aggression");
        if (shown.size() < 3) continue;
        EXPECT_NE(shown[2], shown[1]);
        beside.insert(shown[2]);
    }
    EXPECT_TRUE(beside.contains("aggression"));
}

TEST_F(HeroDisease, AKindOwnerNoticesWhateverTheHeroDoes) {
    const auto* type = DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(SUPER_PET_TYPE::DOG, "rabies");
    for (const auto& [kindness, notices] : {std::pair(71, true), {24, false}}) {
        Ann().Att_kindness = kindness;
        Hero().Att_discipline = 50;
        Show(DiseaseContract(*Hero().ContractDiseaseTypeAndShouldBeDiagnosedImmediately(type, false)));
        Choose("It doesn't bother me");
        EXPECT_EQ(Hero().Att_discipline, 42);
        EXPECT_EQ(IsShowing() && Body().starts_with("Your owner, Ann, can tell you are suffering"), notices);
        EXPECT_EQ(Log().ends_with("My owner, Ann, detected that I am suffering from something."), notices);
    }
}
