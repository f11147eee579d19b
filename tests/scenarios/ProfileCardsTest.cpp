/*
 * Shows profile cards by their registered names and reads back what the player would see: rows,
 * bars, choices, text and log. Most tests change an animal or a person and show the card again,
 * since its rows follow the state at that moment. Choosing an answer moves the chain on, and
 * Rest() then names the cards that are due. The ghost test calls the card's own methods instead,
 * to try thousands of times. The last two tests move the hero at once to another country or
 * habitat.
 */
#include "CardTest.h"
#include "content/DogsAndCats.h"
#include "data/DataCountry.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimTrick.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimGhost.h"
#include "world/people/SimThirdPersonScript.h"

using namespace Tavrine;
using ScenarioRegistry::Make;

struct Profiles : CardTest {
    // Row() returns this text for a key that the table lacks, so a missing row can be expected
    // like any value.
    static constexpr const char* NO_ROW = "(no row)";

    std::string Row(const std::string& key) const {
        const auto row = std::ranges::find(Shown().Table, key, &std::pair<std::string, std::string>::first);
        return row == Shown().Table.end() ? NO_ROW : row->second;
    }
    Strings Bars() const {
        Strings titles;
        for (const ScenarioBarGraph& bar : Shown().BarGraphArray) titles.push_back(bar.title);
        return titles;
    }
    static SimSuperPet& Rex() {
        SimSuperPet& rex = Sample::NewAdult(GENDER::MALE);
        rex.Name.Name = "Rex";
        return rex;
    }
};

TEST_F(Profiles, TheHeroSeesWhatIsKnownAndMasteredAtThisMoment) {
    const Card card = Make("ScenarioProfileHero");
    Show(card);
    for (const char* row : {"Offspring", "Diseases", "Tricks", "Price"}) EXPECT_EQ(Row(row), NO_ROW);
    EXPECT_EQ(Bars().back(), "Love");

    // The two skills lie on either side of mastery: 90 gets the trick listed, 89 does not.
    for (const auto& [name, skill] : {std::pair("roll over", 90), {"sit", 89}}) {
        SimTrick& trick = *Life().TrickArray.emplace_back(Life().Objects.Make<SimTrick>());
        trick.TrickName = name;
        trick.Att_skill = skill;
    }
    Rex().FatherSuperPetID = Hero().SuperPetID;
    const auto* rabies = DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(SUPER_PET_TYPE::DOG, "rabies");
    SimSuperPetDisease& disease = *Hero().ContractDiseaseTypeAndShouldBeDiagnosedImmediately(rabies, false);
    // Set by hand, whatever contracting the disease did to it: the hero is ill, but the row must
    // stay away until the diagnosis.
    disease.IsUndiagnosed = true;
    Show(card);
    EXPECT_EQ(Row("Tricks"), "Roll Over");
    EXPECT_TRUE(Row("Offspring").starts_with("Rex ("));
    EXPECT_EQ(Row("Diseases"), NO_ROW);

    disease.IsUndiagnosed = false;
    Hero().SwitchToHabitat(*Hero().PlaceOfResidence->GetAHabitatForType(HABITAT::PET_STORE));
    Show(card);
    EXPECT_EQ(Row("Diseases"), "Rabies");
    EXPECT_NE(Row("Price"), NO_ROW);
    EXPECT_EQ(Bars().back(), "Respect");
}

TEST_F(Profiles, ANeighborsSmellTakesASniffAndOnlyAGrownFemaleHasAHeatRow) {
    SimSuperPet& animal = Sample::NewAdult(GENDER::FEMALE);
    const Card card = Make("ScenarioProfileSuperPet", &animal);
    animal.Smell = "wet carpet";
    Show(card);
    EXPECT_EQ(Row("Smells Like"), "???");
    // Zero counts as an age at which the hero sniffed, not as "never", so the smell is known from
    // here on.
    animal.HeroAgeAtLastSniff = 0;
    animal.InHeat = false;
    // At 4 an unfixed female has the row, even out of heat. Being fixed takes it away, and at 3 it
    // has not come yet.
    for (const auto& [age, isFixed, heat] : {std::tuple(4, false, "No"), {4, true, NO_ROW}, {3, false, NO_ROW}}) {
        animal.Age = age;
        animal.Fixed = isFixed;
        Show(card);
        EXPECT_EQ(Row("In Heat"), heat);
    }
    EXPECT_EQ(Row("Smells Like"), "Wet Carpet");
}

TEST_F(Profiles, TheDeadAreMournedBeforeTheRestOfTheChain) {
    SimSuperPet& rex = Rex();
    const Card card = Make("ScenarioProfileSuperPet", &rex);
    Show(card);
    // Ages count quarters of a year: 13 make 3 years and 3 months, told as 3. The 2 set further
    // down make 6 months, told in months because no year is full.
    rex.Age = 13;
    rex.Die();
    rex.Script->Death.DescriptiveSentence = "<pronoun> ate a sock.";
    // Later() waits behind the profile, so the test can see the mourning card slip in ahead of it.
    Show({card, Later()});
    EXPECT_EQ(Shown().Title, "R.I.P.");
    EXPECT_EQ(Body(), rex.GetNameTheAnimalString() + " died at the age of 3.\n\nHe ate a sock.");
    EXPECT_TRUE(Shown().Table.empty() && Bars().empty());
    Choose("Mourn his death");
    EXPECT_EQ(Rest(), (Strings{"ScenarioMournDeath", "Later"}));
    rex.Age = 2;
    Show(card);
    EXPECT_EQ(Body(), rex.GetNameTheAnimalString() + " died at the age of 6 months.\n\nHe ate a sock.");
}

TEST_F(Profiles, ALostAnimalIsRememberedWhereItWasAndKeepsItsDeathToItself) {
    SimSuperPet& rex = Rex();
    rex.UpdateHeroKnowsInHabitat(Home());
    rex.HeroAgeAtLastSeen = Hero().Age;
    // Cleared directly, without Die(). The card must still offer to locate him and give no hint
    // that he is dead.
    rex.Alive = false;
    const Card card = Make("ScenarioProfileLostSuperPet", &rex);
    Show(card);
    EXPECT_EQ(Row("Last Seen"), "<1 Month Ago");
    EXPECT_EQ(Row("Last Seen Location"), Home().Name + " (Household)");
    EXPECT_EQ(Choices(), std::set<std::string>{"Locate him"});

    // Six quarters of a year are 18 months, hence "1 Year, 6 Months Ago".
    rex.HeroAgeAtLastSeen -= 6;
    rex.HeroKnowsPlaceName = "Nod, Chad";
    Show(card);
    EXPECT_EQ(Row("Last Seen"), "1 Year, 6 Months Ago");
    EXPECT_EQ(Row("Last Seen Location"), Home().Name + " (Household) in Nod, Chad");
    Choose("Locate him");
    EXPECT_EQ(Rest().at(0), "ScenarioLocateAnimal");

    // A kennel code outranks the last sighting: Status replaces Last Seen, and resending adds no
    // card before Later.
    rex.KennelCode = "ABC123";
    Show({card, Later()});
    EXPECT_EQ(Row("Status"), "Adopted out");
    EXPECT_EQ(Row("Last Seen"), NO_ROW);
    Choose("Resend him to a friend");
    EXPECT_EQ(Rest(), Strings{"Later"});
}

TEST_F(Profiles, WhereALostSmallPetLivesIsKnownOnceItIsFound) {
    SimPet& pet = Sample::NewPet();
    // Moves the pet from the household to the archive. Only the pointer is erased, so the pet
    // itself stays valid for the card.
    std::erase(Home().PetArray, &pet);
    Life().Past.PetArchiveArray.push_back(&pet);
    Show(Make("ScenarioProfileLostPet", &pet));
    EXPECT_EQ(Row("Home"), "Unknown");
    Choose(pet.Gender == GENDER::FEMALE ? "Locate her" : "Locate him");
    const std::string home = Row("Home");
    Show(Make("ScenarioProfileLostPet", &pet));
    EXPECT_EQ(Row("Home"), home);
}

TEST_F(Profiles, AnOwnersMarriagesAndChildren) {
    SimPerson& ann = Ann();
    // Each call leaves its new card on show, so the plain Row() and Bars() calls after it read the
    // person asked for last.
    const auto row = [this](SimPerson& person, const char* key) {
        Show(Make("ScenarioProfileOwner", &person));
        return Row(key);
    };
    ann.Age = 17;
    ann.Sexuality = SEXUALITY::BI;
    EXPECT_EQ(row(ann, "Marital Status"), NO_ROW);
    EXPECT_EQ(Row("Sexuality"), NO_ROW);
    EXPECT_EQ(Bars().back(), "Kindness");
    ann.Age = 18;
    EXPECT_EQ(row(ann, "Marital Status"), "Single");
    EXPECT_EQ(Row("Sexuality"), "Bisexual");
    EXPECT_EQ(Bars().back(), "Money");

    ann.Age = 40;
    ann.ThirdPersonMarries(40);
    // Bound before the divorce, so this person can still be reached without ann.Spouse.
    SimPerson& spouse = *ann.Spouse;
    EXPECT_EQ(row(ann, "Marital Status"), "Married to " + spouse.Name.FullName());
    EXPECT_EQ(row(spouse, "Marital Status"), "Married to " + ann.Name.FullName());
    ann.ThirdPersonDivorces();
    EXPECT_EQ(row(ann, "Marital Status"), "Divorced");
    // The death of a divorced spouse counts too: "Divorced" gives way to "Widow".
    spouse.Die();
    EXPECT_EQ(row(ann, "Marital Status"), "Widow");

    ann.ChildArray.clear();
    // Al at 26 is left out, while Bo at 25 is still named. Age 0 reads "Baby", and the dead are
    // listed without an age.
    for (const auto& [name, age] : {std::pair("Al", 26), {"Bo", 25}, {"Cy", 3}, {"Di", 0}}) {
        SimPerson& child = *ann.ChildArray.emplace_back(Life().Objects.Make<SimPerson>());
        child.Name = {.FirstName = name, .LastName = "Lee"};
        child.Age = age;
        child.Alive = age != 3;
    }
    EXPECT_EQ(row(ann, "Children"), "Bo Lee (Age 25), Cy Lee (Deceased), and Di Lee (Baby)");
}

TEST_F(Profiles, AGhostComesAQuarterAsOftenAsItIsActiveAndTheHeroWily) {
    SimGhost& ghost = *Life().Objects.Make<SimGhost>();
    ghost.Name = "Edna";
    Hero().Att_wiliness = 60;
    int failures = 0;
    for (int attempt = 0; attempt < 2500; attempt++) {
        // Every attempt raises the activeness, as checked below. Without this reset the odds would
        // drift during the loop.
        ghost.Att_activeness = 40;
        const Card card = Make("ScenarioProfileGhost", &ghost);
        card->RefreshScenario();
        ASSERT_EQ(card->ChoiceArray.at(0).ConfirmationString,
                  "Are you sure you want to try to summon the ghost of Edna?");
        card->ChoiceSelected(0, {});
        ASSERT_GT(ghost.Att_activeness, 40);
        ASSERT_TRUE(card->NextScenario);
        const bool failed = card->NextScenario->Title == "No luck";
        ASSERT_NE(failed, card->NextScenario->ClassName == std::string("ScenarioGhostEncounter"));
        ASSERT_TRUE(Log().ends_with(failed ? "Edna but was unsuccessful." : "I tried to summon the ghost of Edna."));
        failures += failed;
    }
    // 2175 of 2500 means 87 failures in 100. The standard deviation is about 17, so the margin of
    // 85 is five times that and chance will hardly break it.
    EXPECT_NEAR(failures, 2175, 85);
}

// ---- The makers' shortcuts

using DeveloperCards = CardTest;

TEST_F(DeveloperCards, EmigratingLeadsToAStreetOfTheChosenCountry) {
    const SimPlace* from = Hero().PlaceOfResidence;
    Show(Make("ScenarioDevEmigrate"));
    const std::string country = Shown().DropDownArray.at(0).ContentsArray.at(5);
    Choose("Select country", {.DropDowns = {5}});
    EXPECT_EQ(Home().Place->Country()->Name, country);
    EXPECT_EQ(Home().HabitatType, HABITAT::STREET);
    EXPECT_LT(Log().find("I emigrated to"), Log().find("I started a new life"));
    EXPECT_EQ(Life().Past.EmigrationHistoryArray.at(0)->FromPlace, from);
    EXPECT_EQ(Life().Check(), Strings{});
}

TEST_F(DeveloperCards, OfTwoHabitatsWithOneNameTheChosenOneIsTaken) {
    SimPlace& city = *Hero().PlaceOfResidence;
    for (SimHabitat* street :
         {city.CreateNewHabitatOfType(HABITAT::STREET), city.CreateNewHabitatOfType(HABITAT::STREET)})
        street->Name = "Twin Street";
    const SimHabitat* second = city.HabitatArray.back();
    Show(Make("ScenarioDevSwitchHabitat"));
    const Strings names = Shown().DropDownArray.at(0).ContentsArray;
    // The list is one shorter than HabitatArray, so a position in one need not be the same
    // position in the other.
    EXPECT_EQ(names.size(), city.HabitatArray.size() - 1);
    // find() stops at the first twin, and one further is the second. A card that looked its answer
    // up by name would end at the first.
    Choose("Select habitat",
           {.DropDowns = {static_cast<int>(std::ranges::find(names, "Twin Street") - names.begin()) + 1}});
    EXPECT_EQ(Rest().at(0), "ScenarioTransitionToNewHabitat");
    EXPECT_EQ(&Home(), second);
}
