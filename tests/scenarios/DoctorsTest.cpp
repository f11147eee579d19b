/*
 * Takes the hero to the vet and to the witch doctor and follows the chain of cards from diagnosis
 * over payment to cure, refusal or death. The fixture pins down the vet, the country and the
 * hero's health, and Invent adds diseases with chosen scores, so that texts and prices can be
 * compared word for word. Where a table of texts would bring chance in, Plant puts a few rows of
 * its own there; where a decision is random, Percent measures how often it falls one way. The
 * clinic and the list of diseases remember what happened, so the steps within a test build on each
 * other and can't be reordered freely.
 */
#include <list>

#include "HazardTest.h"
#include "data/Countries.h"
#include "data/Fate.h"
#include "scenarios/hazards/Vet.h"

using namespace Tavrine;
using ScenarioRegistry::Make;

namespace {

class Doctors : public HazardTest {
protected:
    // The vet is Dr. Moss, a kind man, in a country where a dollar is a dollar.
    Doctors() {
        const auto home = std::ranges::find(DataHub::CountrySet, "United States", &DataCountry::Name);
        Sample::City().SetCountry(*home);
        // Name, gender and identity are all set, because the expected texts contain "Dr. Moss" and
        // "He".
        SimPerson& vet = *Clinic().Vet;
        vet.Name.LastName = "Moss";
        vet.Gender = vet.GenderAtBirth = GENDER::MALE;
        vet.LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::CISGENDER;
        vet.Att_kindness = 90;
        Hero().Att_health = 50;
    }

    // How well it can be treated, 0 for not at all and 5 for surely; how much it harms.
    SimSuperPetDisease& Invent(const char* name, int treatable, int harm, bool isKnown = true) {
        DataSuperPetDiseaseType& type = types.emplace_back();
        type.Name = name;
        type.TreatmentEffectivenessScore = treatable;
        type.HealthImpactScore = harm;
        SimSuperPetDisease& disease = *Life().DiseaseArray.emplace_back(Life().Objects.Make<SimSuperPetDisease>());
        disease.SetDiseaseType(&type);
        disease.IsUndiagnosed = !isKnown;
        return disease;
    }

    // A list, because its elements stay where they are when more are added. The diseases point to
    // their types, and in a vector a second Invent could leave the first disease with a dangling
    // pointer.
    std::list<DataSuperPetDiseaseType> types;
};

}  // namespace

TEST_F(Doctors, AVisitLeadsFromTheDiagnosisOverTheBillToTheCures) {
    SimPerson& ann = Ann();
    ann.Att_kindness = 100;
    Invent("mange", 5, 1);
    SimSuperPetDisease& gout = Invent("gout", 0, 3, false);
    Invent("worms", 5, 1);
    // Harmful, undiagnosed and rated as surely treatable, and still it appears neither in the
    // diagnosis nor on the bill: the vet has nothing to do with it.
    Invent("depression", 5, 5, false);

    Show({VetClinic(ann, false), Later()});
    Choose("Cooperate with the vet");
    EXPECT_EQ(Body(),
              "The vet, Dr. Moss, has diagnosed you with gout.\n\nYou continue to suffer from mange and worms.");
    EXPECT_EQ(Shown().Table.at(0).second, "$150");
    EXPECT_EQ(Hero().Att_happiness, 34);
    Close();
    EXPECT_TRUE(
        Body().starts_with("Your owner, Ann, has agreed to pay the $150 to treat your gout, mange, and worms."));
    EXPECT_EQ(AfterResult(),
              (Strings{"ScenarioDiseaseCure", "ScenarioDiseaseCure", "You continue to suffer from gout.", "Later"}));
    Close();
    EXPECT_EQ(Body(), "You are no longer suffering from worms.");
    // Mange and worms are cured; gout, which resists treatment, and depression are left.
    EXPECT_EQ(Life().DiseaseArray.size(), 2u);
    // Gout counts as treated although it didn't go away. 12 is the hero's age, and the next
    // decision about payment looks at it.
    EXPECT_EQ(std::tuple(gout.IsUndiagnosed, gout.NumTreatments, gout.AgeAtLastTreatment), std::tuple(false, 1, 12));

    // Leaves depression as the sole disease.
    std::erase(Life().DiseaseArray, &gout);
    Show({Make("ScenarioVetTreatments", &ann), Later()});
    Close();
    EXPECT_EQ(Waiting(), Strings{"Later"}) << "no bill for what the vet can't treat";
}

TEST_F(Doctors, TheFirstReasonThatAppliesSettlesTheBill) {
    using enum HUMAN_TYPE;
    // The hero's age at the last treatment. JUST_NOW equals the present age of 12, and 0 stands
    // for no treatment yet.
    constexpr int NEVER = 0, EARLIER = 5, JUST_NOW = 12;
    const struct {
        const char* Why;
        HUMAN_TYPE Type;
        float Kindness, Fondness, Money, Cost;
        int LastTreated;
        // How often out of a hundred the person pays. The two scored rows work out as 620 / 14 =
        // 44.3 and, without the 400 for the price, 220 / 14 = 15.7.
        double Pays;
    } cases[] = {
        {"a very kind owner, whatever it costs", OWNER, 100, 0, 5, 9000, EARLIER, 100},
        {"a kind one, one time in two", OWNER, 85, 0, 5, 9000, EARLIER, 50},
        {"a heartless one, however cheap", OWNER, 0, 10, 90, 50, NEVER, 10},
        {"very kind staff", SHELTER_VOLUNTEER, 100, 0, 50, 9000, EARLIER, 100},
        {"heartless staff", PET_STORE_EMPLOYEE, 4, 10, 50, 50, NEVER, 50},
        {"cheap and new", OWNER, 15, 0, 15, 99, NEVER, 100},
        {"dear and tried before", OWNER, 70, 100, 24, 2401, EARLIER, 0},
        {"dear to cool staff", SHELTER_EMPLOYEE, 49, 49, 50, 201, NEVER, 0},
        {"a decent owner with some money", OWNER, 26, 0, 25, 9000, EARLIER, 100},
        {"else by the score: (50 + 150 + 20 + 0 + 8 * 50) / 14", PET_STORE_EMPLOYEE, 50, 50, 50, 260, EARLIER, 45},
        {"without the price, the second time: 220 / 14", PET_STORE_EMPLOYEE, 50, 50, 50, 260, JUST_NOW, 16},
    };
    SimPerson& ann = Ann();
    SimSuperPetDisease& gout = Invent("gout", 0, 1);
    for (const auto& row : cases) {
        // One trial. The decision falls while the card is refreshed, and a refusal leaves the
        // hero's age on the person. That mark has to be set back to 0 each time, since a refusal
        // holds for the rest of the age-up and would decide the trials after it.
        const auto pays = [&] {
            ann.HumanType = row.Type;
            ann.Att_kindness = row.Kindness;
            ann.HeroRelationshipStrength = row.Fondness;
            ann.Att_money = row.Money;
            ann.HeroAgeAtLastRefusedToPayForVetTreatment = 0;
            gout.AgeAtLastTreatment = row.LastTreated;
            VetPayment(ann, {&gout}, row.Cost)->RefreshScenario();
            return ann.HeroAgeAtLastRefusedToPayForVetTreatment == 0;
        };
        // A row of 0 or 100 allows no exception; the others may be off by 5 points.
        EXPECT_NEAR(Percent(pays), row.Pays, row.Pays == 0 || row.Pays == 100 ? 0 : 5) << row.Why;
    }

    // This kindness pays at any price in the first row of the table, so the refusal below comes
    // from the mark alone.
    ann.Att_kindness = 100;
    ann.HeroAgeAtLastRefusedToPayForVetTreatment = Hero().Age;
    Show({VetPayment(ann, {&gout}, 50), Later()});
    EXPECT_NE(Body().find("has refused"), std::string::npos) << "no stays no for an age-up";
    EXPECT_EQ(AfterResult(), Strings{"Later"});
}

TEST_F(Doctors, TheVetsPatienceWearsOutAndNeverComesBack) {
    SimPerson& ann = Ann();
    Plant(DataHub::VetActUpScenarioSet,
          "card,log,reaction\n"
          "You bit.,I bit.,5\n");
    // How often the vet goes on with the operation after a scene. Both marks are set in each
    // trial, because the scene itself adds to the count and may throw the hero out.
    const auto goesOn = [&](int scenesBefore, int kickedOut) {
        return Percent([&] {
            Clinic().NumTimesHeroActedCrazy = scenesBefore;
            Clinic().AgeAtLastKickedOut = kickedOut;
            const Card scene = VetActUp(ann, true);
            scene->RefreshScenario();
            // One side is a std::string, so the names are compared by their letters and not by
            // their addresses.
            return scene->NextScenario->ClassName == std::string("ScenarioVetFix");
        });
    };
    EXPECT_NEAR(goesOn(0, 0), 75, 5);
    // Two earlier scenes cost 20 points, from 75 down to 55.
    EXPECT_NEAR(goesOn(2, 0), 55, 5);
    // Having been thrown out once, at 3, is enough at any later age.
    EXPECT_EQ(goesOn(0, 3), 0);
    // What the last trial left behind: its count began at 0 and went up by one, and the old age of
    // 3 gave way to the present one.
    EXPECT_EQ(std::pair(Clinic().NumTimesHeroActedCrazy, Clinic().AgeAtLastKickedOut), std::pair(1, Hero().Age));

    Hero().Fixed = false;
    Show(VetClinic(ann, true));
    // The clinic still has the hero down as thrown out, so this scene is bound to end in a
    // refusal.
    Choose("Attack the vet");
    AnswerSomehow();
    Close();
    EXPECT_TRUE(Body().starts_with("The vet, Dr. Moss, has refused to treat you."));
    EXPECT_TRUE(HasEarned("acVetKickOut"));
    EXPECT_FALSE(Hero().Fixed);

    Clinic().AgeAtLastEuthanizeRecommendation = 3;
    Show(VetClinic(ann, true));
    EXPECT_GE(Shown().BarGraphArray.at(0).value, 95);
    // The vet's lost patience matters when the hero makes a scene. One who cooperates is operated
    // on all the same.
    Choose("Cooperate with the vet");
    EXPECT_EQ(Body(), "You have been neutered!");
    EXPECT_TRUE(Hero().Fixed);
}

TEST_F(Doctors, AVetWithoutKindnessNeedsAReasonAndAGrownHero) {
    Clinic().Vet->Att_kindness = 0;
    EXPECT_FALSE(Clinic().WillRecommendEuthanasia());
    Invent("gout", 1, 1);
    EXPECT_TRUE(Clinic().WillRecommendEuthanasia());
    // Nothing but the age differs from the check before.
    Hero().Age = 3;
    EXPECT_FALSE(Clinic().WillRecommendEuthanasia());
}

TEST_F(Doctors, TheVetSaysWhyItIsTime) {
    SimPerson& ann = Ann();
    // Returns the text before the recommendation, which is where the reason stands. Without those
    // words find gives npos and the whole body comes back.
    const auto advice = [&] {
        Show(Make("ScenarioVetEuthanasia", &ann));
        return Body().substr(0, Body().find(" has recommended"));
    };
    EXPECT_EQ(advice(), "The vet, Dr. Moss,");
    EXPECT_EQ(Clinic().AgeAtLastEuthanizeRecommendation, Hero().Age);
    Invent("gout", 1, 1);
    // One year before the hero's present age of 12. Old age is now the reason, although there is
    // gout as well.
    Clinic().AgeAtLastEuthanizeForOldAgeRecommendation = 11;
    EXPECT_EQ(advice(), "The vet, Dr. Moss, has diagnosed you with old age.\n\nHe");
    // The disease reads its type through the pointer, so the change takes effect at once. A
    // disease marked like this goes before old age.
    types.back().Euthanize = true;
    EXPECT_EQ(advice(), "The vet, Dr. Moss, has established that you are suffering from gout.\n\nHe");
}

TEST_F(Doctors, NothingDoneInTheBackRoomSavesTheHero) {
    Plant(DataHub::FinalMomentsLoveInboundSet,
          "card,min love,max love,household\n"
          "She shrugged.,,30,x\n"
          "She wept.,60,,x\n");
    for (const std::string choice : {"Show her love", "Ignore her", "Attack her"}) {
        Begin(HABITAT::HOUSEHOLD);
        // The sum is divided by the age before it is compared. At an age of 12 it is 240, which
        // would fit the row from 60 up, but 20 for each age-up fits the one up to 30.
        Life().CumulativeAttLove = 20 * Hero().Age;  // little, though it adds up
        Show({Make("ScenarioVetEuthanasia", &Ann()), Later()});
        Choose("Accept my fate gracefully");
        Choose(choice);
        EXPECT_EQ(Body().ends_with("She shrugged."), choice == "Show her love");
        // Death has taken the place of the waiting Later.
        EXPECT_EQ(Rest().back(), "ScenarioDeathHero") << choice;
        EXPECT_EQ(Life().Death.DeathType, SUPER_PET_DEATH_TYPE::EUTHANIZE);
    }
}

// ---- The witch doctor

TEST_F(Doctors, TheWitchDoctorTakesAFeeAndIsFoundOnceInAnAgeUp) {
    Plant(DataHub::WitchDoctorFeeSet,
          "fee,card,log,weight,danger\n"
          "<num2-900> hairs,You gave <num2-900> hairs.,I paid.,1,0\n");
    // Two remedies that differ in risk, 1 and 3. Anxiety, with a harm of 3, calls for the second,
    // although the treatment neither cures nor mentions it.
    Plant(DataHub::WitchDoctorRemedySet,
          "remedy,effect,risk\n"
          "pond,1,1\n"
          "a toad,5,3\n");
    Hero().Att_wiliness = 100;
    Invent("gout", 0, 1, false);
    Invent("worms", 5, 1);
    Invent("anxiety", 5, 3);

    // The same card is shown four times, and each showing decides afresh what it offers.
    const Card visit = Make("ScenarioWitchDoctor");
    const std::string log = Log();
    Show(visit);
    Close();
    EXPECT_EQ(Log(), log) << "looking costs nothing";

    Show({visit, Later()});
    // The number of hairs is drawn at random, so the fee is read from the card. The table
    // capitalizes its words, hence the comparison without regard to case.
    const std::string fee = Shown().Table.at(0).second;
    Choose("Do it");
    EXPECT_STRCASEEQ(Body().c_str(), ("You gave " + fee + ".").c_str());
    Close();
    EXPECT_EQ(Shown().Table.at(0).second, "A Toad") << "as risky as the worst disease, treatable or not";
    Choose("Try it, why not?");
    EXPECT_EQ(Shown().Damage, 0);
    EXPECT_EQ(AfterResult(), (Strings{"ScenarioDiseaseCure", "You continue to suffer from gout.", "Later"}));
    EXPECT_TRUE(HasEarned("acWitchDoctorCure"));

    Show(visit);
    EXPECT_EQ(Shown().Title, "No luck");
    Hero().Age++;
    Show(visit);
    EXPECT_EQ(Choices(), std::set<std::string>{"Do it"});
    // The same object has just served as the "No luck" card, and nothing of that may stick to it.
    EXPECT_FALSE(Shown().FeedbackStyleScenario);
}

TEST_F(Doctors, WhatNobodyCanTreatIsNoSignOfHealth) {
    SimSuperPetDisease& gloom = Invent("depression", 3, 3);
    for (const bool isUndiagnosed : {false, true}) {
        gloom.IsUndiagnosed = isUndiagnosed;
        Show(Make("ScenarioWitchDoctorTreatments"));
        EXPECT_EQ(Body(), "The witch doctor has found nothing that can be treated.");
    }
}

TEST_F(Doctors, FeeAndRemedyMayBothBeTheEnd) {
    Plant(DataHub::WitchDoctorFeeSet,
          "fee,card,log,weight,danger\n"
          "blood,You bled.,I bled.,1,3\n");
    Plant(DataHub::WitchDoctorRemedySet,
          "remedy,effect,risk\n"
          "the lamp,5,5\n");
    // A new life, since the hero dies in each half of the test, and one so weak and unlucky that
    // the harm is fatal. Diseases have to be invented after this call, because Begin starts over.
    const auto weaken = [this] {
        Begin(HABITAT::STREET);
        Hero().Att_health = 0;
        Hero().Att_wiliness = -1000;
    };
    weaken();
    Show({Make("ScenarioWitchDoctor"), Later()});
    Choose("Do it");
    EXPECT_EQ(Waiting(), (Strings{"You bled.", "ScenarioDeathHero"}));
    EXPECT_EQ(Shown().Damage, 3);
    EXPECT_EQ(Life().Death.DeathType, SUPER_PET_DEATH_TYPE::WITCH_DOCTOR_FEE);

    weaken();
    Invent("worms", 5, 5);
    Show({Make("ScenarioWitchDoctorTreatments"), Later()});
    Choose("Try it, why not?");
    EXPECT_GE(Shown().Damage, 4);
    EXPECT_EQ(Rest(), (Strings{"ScenarioWitchDoctorRemedy", "ScenarioDeathHero"}));
    // The sentence is kept with its placeholder and filled in later.
    EXPECT_EQ(Life().Death.DescriptiveSentence, "<pronoun> died after taking the lamp.");
}
