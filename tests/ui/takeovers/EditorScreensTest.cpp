#include <gtest/gtest.h>

#include <set>

#include "core/Darklies.h"
#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "data/Countries.h"
#include "engine/Engine.h"
#include "meta/CustomCityManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "ui/GameSimulator.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/Start.h"
#include "ui/takeovers/UIDarklyCustomLife.h"
#include "ui/takeovers/UISnapRow.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using namespace Engine;

// A window with a dog of two quarters in a household.
class EditorScreens : public testing::Test {
protected:
    void SetUp() override {
        stage = std::make_unique<Stage>();
        ContinueStart(*stage);
        CustomLifeConfig dog;
        dog.Habitat = HABITAT::HOUSEHOLD;
        dog.StartCustomLife();
        Game.Life->Hero->Age = 2;
        stage->Pass(2);
    }
    void TearDown() override {
        Game.Chain = {};
        Game.Life = nullptr;
        stage = nullptr;
    }

    // The topmost of those that begin so.
    Label* Find(const std::string& text) const {
        Label* found = nullptr;
        for (Label* label : stage->Root().AllBelow<Label>())
            if (PlainText(label->Text).starts_with(text)) found = label;
        return found;
    }
    void Press(const std::string& text) {
        ASSERT_TRUE(Find(text)) << "nothing says " << text;
        stage->Tap(*Find(text));
        stage->Pass(1);
    }
    void Keys(std::initializer_list<KEY> keys) {
        for (const KEY key : keys) {
            stage->Key({.Key = key});
            stage->Pass(1);
        }
    }
    void Type(const std::string& text) {
        for (const char letter : text) stage->Type(std::string(1, letter));
        stage->Pass(0.2f);
    }
    template <class T>
    T& The(int index = 0) const {
        return *stage->Root().AllBelow<T>().at(index);
    }

    SimPerson& EditOwner() {
        SimPerson& owner = *Game.Life->Habitat->GetMainHuman();
        Game.Chain.ShowScenario(ScenarioRegistry::Make("ScenarioGodModePersonEdit", &owner));
        stage->Pass(1);
        return owner;
    }

    GameManager& Game = GameManager::Inst();
    std::unique_ptr<Stage> stage;
};

// After each choice the keyboard is back on its tile.
TEST_F(EditorScreens, ALifeIsMadeByKeyboardAlone) {
    using enum KEY;
    Game.Screen->ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE);
    stage->Pass(1);
    Keys({TAB, UP, UP, UP, UP, ENTER});
    Type("b1o b'o b");
    Keys({ENTER, ENTER});
    Keys({RIGHT, ENTER, HOME, RIGHT, DOWN, ENTER});  // the fifth breed
    Keys({ENTER, ESCAPE});
    Keys({DOWN, ENTER, DOWN, DOWN, DOWN, UP, ENTER});  // the last habitat but one
    Keys({LEFT, ENTER, RIGHT, ENTER});
    Keys({DOWN, RIGHT, ENTER, HOME, DOWN, ENTER});  // the second place
    Keys({DOWN, ENTER});
    The<Slider>().SetValue(40);
    Keys({RIGHT, RIGHT, LEFT});
    stage->Key({.Key = TAB, .Shift = true});  // round by the way back
    stage->Key({.Key = TAB, .Shift = true});
    Keys({ENTER, DOWN, ENTER});

    const SimSuperPetHero& hero = *Game.Life->Hero;
    EXPECT_FALSE(Game.Screen->IsShowingDarkly());
    EXPECT_EQ(hero.Name.Name, "Bo Bob");
    EXPECT_EQ(hero.PetType(), CustomLifeConfig::Breeds()[4]);
    EXPECT_EQ(hero.HabitatTypeAtBirth, HABITAT::SHELTER);
    EXPECT_EQ(hero.Gender, GENDER::FEMALE);
    EXPECT_EQ(hero.PlaceOfBirth->City, hero.PlaceOfBirth->Country()->GetCitiesArray().at(1));
    EXPECT_EQ(hero.Att_appearance, 41);
}

TEST_F(EditorScreens, AnEditIsOnTheDiskAtOnceAndOnlyWhatWasSavedIsInIt) {
    SimPerson& owner = EditOwner();
    const std::string lastName = owner.Name.LastName;
    const float craziness = owner.Att_craziness;
    Press("Name");
    Type("abcdefghijklmnop");
    Keys({KEY::ENTER, KEY::BACKSPACE, KEY::ESCAPE});  // no last name at all is the one from before
    EXPECT_TRUE(Find("Edit your owner, Abcdefghijklmn, "));
    Press("Edit " + owner.PronounStringForType(PRONOUN_TYPE::HIS_HER) + " attributes");
    EXPECT_TRUE(Find("Edit your owner Abcdefghijklmn's attributes!"));
    The<Slider>().SetValue(craziness < 50 ? 100 : 0);
    Keys({KEY::ESCAPE});
    Press("Save");

    EXPECT_FALSE(Game.Screen->IsShowingDarkly() || Game.Chain.Current());
    const auto read = SaveGameManager::GetSavedLife();
    const SimPerson& kept = *read->Habitat->GetMainHuman();
    EXPECT_EQ(kept.Name.FirstName, "Abcdefghijklmn");
    EXPECT_EQ(kept.Name.LastName, lastName);
    EXPECT_EQ(kept.Att_craziness, craziness);
}

TEST_F(EditorScreens, ARowOfColoursIsTurnedByWheelDragAndPress) {
    Game.Screen->ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE);
    stage->Pass(1);
    Press("Select your appearance");
    UISnapRow& colours = The<UISnapRow>(1);
    const Vec2 middle = colours.ToStage(colours.ActualSize() * 0.5f);
    stage->Wheel(middle, 100 * WheelStep);
    stage->Wheel(middle, -1.5f * WheelStep);
    stage->Wheel(middle, -0.5f * WheelStep);
    stage->Pass(1);
    EXPECT_EQ(colours.SelectedIndex(), 2);
    stage->PointerDown(middle);
    stage->PointerMove(middle - Vec2{350, 0});
    stage->PointerUp();
    stage->Pass(1);
    EXPECT_EQ(colours.SelectedIndex(), 5);
    stage->Tap(*colours.Children()[4]);
    stage->Pass(1);
    Press("Save");
    EXPECT_EQ(The<UIDarklyCustomLife>().Config.Face().GetColorForFeature(VODOZO_FEATURE::HEAD), 0xc3bbafu);
}

TEST_F(EditorScreens, TheMarkedColourCanBeChosenForACoatThatIsOnlyLikeIt) {
    Game.Screen->ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE);
    stage->Pass(1);
    CustomLifeConfig& config = The<UIDarklyCustomLife>().Config;
    VodozoFaceContainer face = config.Face();
    face.SetColorForFeature(0x675343, VODOZO_FEATURE::HEAD);
    config.LookText = face.GetData();
    const auto colourAfter = [&](auto touch) {
        Press("Select your appearance");
        touch(The<UISnapRow>(1));
        stage->Pass(1);
        Press("Save");
        stage->Pass(1);
        return config.Face().GetColorForFeature(VODOZO_FEATURE::HEAD);
    };
    const auto dragAndBack = [this](UISnapRow& colours) {
        const Vec2 middle = colours.ToStage(colours.ActualSize() * 0.5f);
        stage->PointerDown(middle);
        stage->PointerMove(middle - Vec2{350, 0});
        stage->PointerMove(middle);
        stage->PointerUp();
    };
    EXPECT_EQ(colourAfter(dragAndBack), 0x675343u);
    EXPECT_EQ(colourAfter([this](UISnapRow& colours) { stage->Tap(*colours.Children()[colours.SelectedIndex()]); }),
              0x565553u);
}

TEST_F(EditorScreens, ALongListOpensAtThePresentChoiceAndIsWalkedByLetters) {
    Game.Screen->ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE);
    stage->Pass(1);
    CustomLifeConfig& config = The<UIDarklyCustomLife>().Config;
    config.UpdateWithCountry(*DataHub::GetCountryForCountryCode("us"));
    const auto choose = [&](const std::string& tile, const KeyPress& key) {
        Press(tile);
        stage->Key(key);
        Keys({KEY::ENTER});
        return tile == "Breed"     ? CustomLifeConfig::BreedTitle(*config.Breed)
               : tile == "Country" ? config.Country->Name
                                   : config.City;
    };
    for (const std::string tile : {"Breed", "Place", "Country"}) {
        choose(tile, {.Key = KEY::HOME});
        const std::string first = choose(tile, {.Letter = 's'}), second = choose(tile, {.Letter = 's'});
        EXPECT_TRUE(first[0] == 'S' && second[0] == 'S' && first < second) << first << ", " << second;
        Press(tile);
        const Label& present = *Find(second);
        const ScrollView& list = *stage->Root().AllBelow<ScrollView>().back();
        EXPECT_TRUE(list.Offset() > 0 && list.Contains(present.ToStage({}))) << second;
        Keys({KEY::ESCAPE});
    }
}

TEST_F(EditorScreens, ANewCityStandsOnTheSignpostAtOnce) {
    Game.Screen->ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE);
    stage->Pass(1);
    const CustomLifeConfig& config = The<UIDarklyCustomLife>().Config;
    Press("Place");
    Keys({KEY::END});
    Press("Add a custom city");
    ASSERT_TRUE(Game.Chain.Current());
    The<TextField>().SetText("Aaville");
    Press(Game.Chain.Current()->ChoiceArray.at(0).Title);
    Keys({KEY::ENTER, KEY::ENTER});  // the first one shows where the keyboard is
    EXPECT_EQ(config.City, "Aaville");
}

TEST_F(EditorScreens, TheRobotFindsItsWayThrough) {
    The<MainScreen>().Attach<GameSimulator>().Simulate();
    std::map<bool, std::set<std::string>> seen;  // not all of them each time
    for (const bool isEdit : {true, false, true, false, true, false}) {
        const auto before = Game.Life;
        const int age = before->Hero->Age;
        if (isEdit)
            EditOwner();
        else
            Game.Screen->ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE);
        for (int frame = 0; frame < 3000 && Game.Life == before && before->Hero->Age == age; frame++) {
            stage->Frame(0.1f);
            for (const UIDarkly* screen : stage->Root().AllBelow<UIDarkly>())
                seen[isEdit].insert(typeid(*screen).name());
        }
        EXPECT_TRUE(Game.Life != before || before->Hero->Age > age);
    }
    EXPECT_GT(std::min(seen[true].size(), seen[false].size()), 1u);
}

}  // namespace
}  // namespace Tavrine
