#include "CardTest.h"
#include "content/DogsAndCats.h"
#include "core/text/English.h"
#include "data/Countries.h"
#include "lists/MainMenuManager.h"
#include "meta/CustomCityManager.h"
#include "meta/CustomPersonManager.h"
#include "meta/CustomPetManager.h"
#include "meta/GameVars.h"
#include "scenarios/menus/Menus.h"
#include "world/habitats/HabitatSteps.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/Surroundings.h"

using namespace Tavrine;
using namespace MainMenuManager;
using ScenarioRegistry::Make;

// The main menu before anybody has been born.
struct CustomCards : CardTest, UIManager {
    CustomCards() {
        game.Life = nullptr;
        game.Screen = this;
    }
    ~CustomCards() override {
        game.Screen = screenBefore;
        cities.CustomCityArray.clear();
        cities.SaveCustomCities();
        people.CustomPersonArray.clear();
        people.SaveCustomPersons();
        pets.CustomPetArray.clear();
        pets.SaveCustomPets();
    }

    void ShowAlert(AlertOptions options) override { alert = std::move(options); }

    void Restart() {
        cities.LoadCustomCities();
        people.LoadCustomPersons();
        pets.LoadCustomPets();
    }
    static int Country(const std::string& name) {
        const Strings names = DataHub::GetCountryNamesAlphabetized();
        return static_cast<int>(std::ranges::find(names, name) - names.begin());
    }
    std::string Preselected(int dropDown) const {
        const ScenarioDropDown& entries = Shown().DropDownArray.at(dropDown);
        return entries.ContentsArray.at(entries.DefaultSelectedIndexZI);
    }

    CustomCityManager& cities = CustomCityManager::Manager();
    CustomPersonManager& people = CustomPersonManager::Manager();
    CustomPetManager& pets = CustomPetManager::Manager();
    UIManager* const screenBefore = game.Screen;
    AlertOptions alert;
};

TEST_F(CustomCards, OfTwoCitiesWithOneNameTheChosenOneIsChangedOrDeleted) {
    for (const char* country : {"Canada", "France"}) {
        Show(NewCustomCity(country));
        EXPECT_EQ(Preselected(0), country);
        Choose("Add city", {{"little écluse falls"}, {Country(country)}});
    }
    Show(GetCustomCitiesList().ListItemArray.at(1).SelectionScenario);
    EXPECT_EQ(Preselected(0), "France");
    Choose("Save city", {{Shown().InputFieldArray.at(0).StartingContents}, {Country("Japan")}});
    Restart();
    Show(GetCustomCitiesList().ListItemArray.at(0).SelectionScenario);
    Choose("Delete city");
    Restart();
    ASSERT_EQ(cities.CustomCityArray.size(), 1u);
    EXPECT_EQ(std::ranges::count(DataHub::GetCountryForCountryName("Japan")->GetCitiesArray(), "Little Écluse Falls"),
              1);
}

TEST_F(CustomCards, APersonIsAddedChangedAndDeletedForGood) {
    Show(Make("ScenarioCustomPerson"));
    Choose("Add person", {{"zoë", "mcdonald"}, {1}});
    EXPECT_TRUE(GameManager::Vars().HasAddedCustomPerson);
    Restart();
    const ListItem row = GetCustomPeopleList().ListItemArray.at(0);
    EXPECT_EQ(row.Title, "Zoë McDonald");
    Show(row.SelectionScenario);
    EXPECT_EQ(Preselected(0), "Female");
    Choose("Save person", {{"Zoe", "Lee"}, {0}});
    Restart();
    EXPECT_EQ(people.CustomPersonArray.at(0)->Name.FullName(), "Zoe Lee");
    EXPECT_EQ(people.CustomPersonArray.at(0)->Gender, GENDER::MALE);
    Show(EditCustom(*people.CustomPersonArray.at(0)));
    Choose("Delete person");
    Restart();
    EXPECT_TRUE(people.CustomPersonArray.empty());
}

TEST_F(CustomCards, APetKeepsTheBreedThatWasShownAndTurnsUpInALife) {
    Show(Make("ScenarioCustomPet"));
    const std::string shown = Shown().DropDownArray.at(1).ContentsArray.at(20);
    Choose("Add pet", {{"quibble"}, {1, 20}});
    Restart();
    const DataSuperPetType& breed = *DataHub::GetSuperPetTypeForIndex(pets.CustomPetArray.at(0)->SuperPetIndex);
    EXPECT_TRUE(GameReference::FastCompareStringWithString(breed.Breed, shown));
    Show(GetCustomPetsList().ListItemArray.at(0).SelectionScenario);
    EXPECT_EQ(Preselected(1), shown);

    Begin(HABITAT::STREET, breed.SuperPetType == SUPER_PET_TYPE::CAT ? GAME::MIVESSA : GAME::RUVALEN);
    const auto isQuibble = [](const SimSuperPet* animal) { return animal->Name.Name == "Quibble"; };
    const auto countAfterAWhile = [&] {
        for (int i = 0; i < 50; i++) HabitatSteps::AddNewSuperPet(Home(), breed.SuperPetType, true);
        return std::ranges::count_if(Life().GetAllSuperPetsArray(), isQuibble);
    };
    EXPECT_EQ(countAfterAWhile(), 1);
    Life().CustomPetsNameUsedArray = {};
    EXPECT_FALSE(Hero().DiesPlainly());
    Hero().Name.Name = "Quibble";
    EXPECT_TRUE(Hero().DiesPlainly());
    EXPECT_EQ(countAfterAWhile(), 1);
    Hero().NameAtBirth = std::exchange(Hero().Name, {.Name = "Pickle"});  // by new owners
    EXPECT_TRUE(Hero().DiesPlainly());
    EXPECT_EQ(countAfterAWhile(), 1);
    EXPECT_EQ(Surroundings::NamesForAnimal(Home(), {"Quibble", "Luna"}), Strings{"Luna"});
}

TEST_F(CustomCards, FriendsOfOneFamilyMeetInACityUnlessTheyAreCalledLikeTheHero) {
    Begin(HABITAT::HOUSEHOLD);
    for (const char* name : {"Ann", "Beth", "Cleo", "Dora"}) people.Add(name, "Quibbleworth", GENDER::FEMALE);
    Hero().Name.Name = "Dora";
    int met = 0;
    for (int i = 0; i < 300; i++) {
        SimPerson* person = PersonAndPetGenerator::
            GenerateRandomPersonOfGenderInPlaceWithMinAgeAndMaxAgeAndKindnessAndMoneyAndCanBeCustomAndHumanTypeAndIsMainOwner(
                Life().Objects, GENDER::FEMALE, *Home().Place, 18, 60, 50, 50, true, HUMAN_TYPE::UNKNOWN, false);
        if (!person->Name.IsCustom) continue;
        met++;
        Home().HumanArray.push_back(person);
    }
    EXPECT_EQ(met, 3);
}

TEST_F(CustomCards, ARefusedEntryIsExplainedAndComesBackAsItWasLeft) {
    const DataCountry& france = *DataHub::GetCountryForCountryName("France");
    cities.Add("Nod", "France");
    people.Add("Ann", "Lee", GENDER::FEMALE);
    CustomPet& rex = *pets.Add("Rex", GENDER::MALE, "");
    const struct {
        Card Form;
        ScenarioAnswers Entry;
        std::string Why;
    } cases[] = {
        {Make("ScenarioCustomCity"), {{""}, {3}}, "needs a name"},
        {Make("ScenarioCustomCity"), {{"Nod"}, {Country("France")}}, "already a city named Nod in France"},
        {Make("ScenarioCustomCity"), {{france.Cities.at(0)}, {Country("France")}}, "already a city"},
        {Make("ScenarioCustomPerson"), {{"Ann", ""}, {1}}, "needs a first and a last name"},
        {Make("ScenarioCustomPerson"), {{"Ann", "Lee"}, {0}}, "already added a person named Ann Lee"},
        {Make("ScenarioCustomPet"), {{"Rex"}, {1, 7}}, "already added a pet named Rex"},
        {EditCustom(rex), {{"-"}, {1, 7}}, "needs a name"},
    };
    for (const auto& [form, entry, why] : cases) {
        SCOPED_TRACE(why);
        alert = {};
        Show(form);
        game.Chain.Choose(0, entry);
        ASSERT_NE(alert.Message.find(why), std::string::npos) << alert.Message;
        alert.Answered(0);
        EXPECT_EQ(Shown().InputFieldArray.back().StartingContents, entry.InputFields.back());
        EXPECT_EQ(Shown().DropDownArray.back().DefaultSelectedIndexZI, entry.DropDowns.back());
    }
    EXPECT_EQ(cities.CustomCityArray.size() + people.CustomPersonArray.size() + pets.CustomPetArray.size(), 3u);
    EXPECT_EQ(rex.SuperPetName.Name + rex.SuperPetIndex, "Rex");
}
