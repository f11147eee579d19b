// The way to those ribbons and achievements that take more persistence than simulated lives have.
#include "CardTest.h"
#include "meta/GraveyardManager.h"
#include "scenarios/games/Games.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/humans/Humans.h"

namespace Tavrine {
namespace {

using enum HABITAT;
using ScenarioRegistry::Make;

class RareHonors : public CardTest {
protected:
    BADGE_TYPE Ribbon() const { return GraveyardManager::GetBadgeForLife(Life()); }

    // In the next age-up, with the first answer to everything, and every game won.
    void Play(const Card& card) {
        Hero().Age++;
        // Goes on through all follow-up cards until none is showing, so a chain that keeps adding
        // cards would not end here.
        for (Show(card); IsShowing();) Shown().MiniGameData ? WinGame() : AnswerSomehow();
    }

    static SimHabitat& New(HABITAT type) {
        SimHabitat& habitat = *Sample::City().CreateNewHabitatOfType(type);
        habitat.SetupForHeroType(Sample::Species());
        return habitat;
    }
    void MoveTo(HABITAT type) { Play(TransitionToNewHabitat(New(type))); }

    // Each with another female, who is then sent on her way.
    void FatherLitters(int litters) {
        Begin(STREET);
        Hero().Gender = GENDER::MALE;
        Hero().Att_fertility = 200;
        // Every round brings a new mate as well as a litter, so both counts grow together: 14
        // rounds earn the ribbon for litters, 25 the one for mates. Mating and birth are two
        // Play() calls, so a round also ages the hero by two.
        for (int i = 0; i < litters; i++) {
            SimSuperPet& female = Sample::NewAdult(GENDER::FEMALE);
            female.Fixed = false;
            female.Script->DiseaseArray = {};
            female.Att_fertility = 200;
            female.Att_connection = 100;
            Play(Make("ScenarioHeroMate", &female));
            Play(Make("ScenarioBirthLitter", &female));
        }
    }
};

TEST_F(RareHonors, SevenFamiliesMakeANomadAndFiveSheltersAnInmate) {
    // Six new households and the one the hero starts in make seven. The ribbon is not there yet
    // after the sixth move, only after the hero has left for the street.
    for (int i = 0; i < 6; i++) MoveTo(HOUSEHOLD);
    EXPECT_NE(Ribbon(), BADGE_TYPE::FAMILIES);
    MoveTo(STREET);
    EXPECT_EQ(Ribbon(), BADGE_TYPE::FAMILIES);

    Begin(STREET);
    Life().NumToolbarButtonsUsed = 1;
    // The street in between makes each shelter a stay of its own.
    for (int i = 0; i < 5; i++) MoveTo(SHELTER), MoveTo(STREET);
    EXPECT_EQ(Ribbon(), BADGE_TYPE::SHELTER);
}

TEST_F(RareHonors, AnEscapeArtistLeavesAHomeAndFiveShelters) {
    Play(Make("ScenarioGameEscapeHousehold"));
    for (int i = 0; i < 5; i++) MoveTo(SHELTER), Play(GameEscapeShelter(false));
    EXPECT_EQ(Ribbon(), BADGE_TYPE::SNEAKY);
}

TEST_F(RareHonors, StraysSwimWanderAndSail) {
    Begin(STREET);
    for (int i = 0; i < 11; i++) Play(Make("ScenarioGameCrosser", &New(STREET)));
    Hero().Age++;
    EXPECT_EQ(Ribbon(), BADGE_TYPE::WANDER);
    EXPECT_TRUE(HasEarned("acStreetsMultiple"));

    // Play() would take the first answer, but here the hero has to go home after each sewer, so
    // the cards are answered and the age raised by hand.
    for (int i = 0; i < 5; i++, Hero().Age++) {
        Show(Make("ScenarioGameSewer"));
        WinGame();
        Choose("No, go home");
    }
    EXPECT_EQ(Ribbon(), BADGE_TYPE::SEWER);

    for (int i = 0; i < 8; i++) Play(Make("ScenarioPort"));
    EXPECT_EQ(Ribbon(), BADGE_TYPE::COUNTRIES);
}

TEST_F(RareHonors, LittersMakeAHeroFertileUntilItsMatesAreMoreFamous) {
    FatherLitters(14);
    EXPECT_EQ(Ribbon(), BADGE_TYPE::FERTILE);
    EXPECT_TRUE(HasEarned("acMateMany"));
    FatherLitters(25);
    EXPECT_EQ(Ribbon(), BADGE_TYPE::MATES);
    EXPECT_TRUE(HasEarned("acOffspringMany"));
}

TEST_F(RareHonors, AKillerEatsTenNeighbors) {
    Begin(STREET);
    // Not every attempt has to end in a kill. The limit of 100 keeps the loop finite if ten are
    // never reached.
    for (int i = 0; i < 100 && Life().NumKilledAnimals < 10; i++) {
        // Play() adds to the age and a fight may cost health, so both are put back before each
        // attempt.
        Hero().Age = 12;
        Hero().Att_health = 100;
        Hero().Att_wiliness = Hero().MaxFightingAttribute = 1000;  // whatever its breed
        Play(Make("ScenarioEatSomebody", &Sample::NewPet()));
    }
    EXPECT_EQ(Ribbon(), BADGE_TYPE::KILLER);
}

TEST_F(RareHonors, ATricksterPracticesWhatItsMenuOffers) {
    Begin(STREET);
    Hero().Att_intelligence = 100;
    for (int lesson = 0; lesson < 40; lesson++) {
        // The menu is asked again for each lesson, as practice may change what it offers. All
        // tricks of one lesson start from the same age.
        for (const DataTrick* trick : Life().GetAllAvailableTrickDataArray()) {
            Hero().Age = 12 + lesson;
            Play(Trick(*trick));
        }
    }
    EXPECT_EQ(Ribbon(), BADGE_TYPE::TRICKS);
    EXPECT_TRUE(HasEarned("acTrickMasterOne") && HasEarned("acTrickMasterMany"));
}

}  // namespace
}  // namespace Tavrine
