/*
 * Plays the cards about mating for a hero of either gender and checks which ones are offered, what
 * follows a choice and what is left behind in the animals. A test calls BeginAs first, because it
 * starts the household and empties it, then fills it with Add and bends the returned animal to its
 * needs. Cards are either shown and answered or just asked whether they fit. Where Later() stands
 * behind a shown card, the list from Rest() also tells what was put in between.
 */
#include "../../tools/lives/PretendedServices.h"
#include "CardTest.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/animals/MatingCard.h"
#include "scenarios/hazards/Hazards.h"
#include "world/habitats/HabitatSteps.h"

using namespace Tavrine;
using ScenarioRegistry::Make;
using enum GENDER;

namespace {

class Mating : public CardTest {
protected:
    // The hero has the house to itself.
    void BeginAs(GENDER gender) {
        Begin(HABITAT::HOUSEHOLD);
        // Emptied after Begin, so that a test meets no animals but those it adds itself.
        Home().SuperPetArray = {};
        Home().PetArray = {};
        Hero().Gender = gender;
        Hero().InHeat = gender == FEMALE;
        Hero().Att_fertility = 200;  // never fails
    }

    // Willing, fertile, and too meek to mind anything.
    SimSuperPet& Add(GENDER gender, const char* name) {
        SimSuperPet& animal = Sample::NewAdult(gender);
        animal.Name.Name = name;
        animal.Fixed = false;
        animal.InHeat = gender == FEMALE;
        animal.AgeUpsInCurrentHabitat = 4;
        animal.Script->DiseaseArray = {};
        animal.Att_fertility = 200;
        animal.Att_connection = animal.Att_craziness = animal.Att_homo = animal.HeroRelationshipStrength = 100;
        animal.Att_aggression = 0;
        // Added animals start with equal respect, so a slightly higher value, such as 45 against
        // 40, is enough to put one on top.
        animal.Att_respect = 40;
        return animal;
    }
};

// Each card goes with the gender that the hero must have before the registry is asked about it.
constexpr std::pair<const char*, GENDER> UNASKED_CARDS[] = {{"ScenarioSuperPetHeat", MALE},
                                                            {"ScenarioMaleHeroMateGay", MALE},
                                                            {"ScenarioMaleHeroThreesome", MALE},
                                                            {"ScenarioFemaleHeroMateInbound", FEMALE},
                                                            {"ScenarioFemaleHeroThreesome", FEMALE}};

}  // namespace

TEST_F(Mating, NoCardComesWithAYoungAnimalOnEitherSide) {
    PretendedServices outside;
    outside.Settings.Flags["misc6"] = "1";
    for (const auto& [card, gender] : UNASKED_CARDS) {
        for (const auto& [heroAge, othersAge] : {std::pair(4, 4), {3, 4}, {4, 3}}) {
            BeginAs(gender);
            Hero().Age = heroAge;
            for (const GENDER other : {MALE, MALE, FEMALE}) Add(other, "Rex").Age = othersAge;
            // Equal ages mean two grown sides only because the list has {4, 4} and no {3, 3}.
            const bool areGrown = heroAge == othersAge;
            EXPECT_EQ(ScenarioRegistry::Find(card)->IsEligibleForRandomPush(), areGrown) << card;
            for (const Card& made : {Make(card), Make("ScenarioHeroMate", Home().SuperPetArray[0]),
                                     Make("ScenarioMateOutbound", Home().SuperPetArray[0])}) {
                EXPECT_EQ(made->StillFits(), areGrown) << made->ClassName;
            }
        }
    }
}

TEST_F(Mating, NoCardComesWithTheHerosOffspring) {
    PretendedServices outside;
    outside.Settings.Flags["misc6"] = "1";
    for (const auto& [card, gender] : UNASKED_CARDS) {
        BeginAs(gender);
        // The hero is entered as the mother even when male, so the card has to go by the ID and
        // not by the hero's gender. The father's field has its turn below.
        for (const GENDER other : {MALE, MALE, FEMALE}) Add(other, "Rex").MotherSuperPetID = Hero().SuperPetID;
        EXPECT_FALSE(ScenarioRegistry::Find(card)->IsEligibleForRandomPush()) << card;
    }
    BeginAs(MALE);
    Add(FEMALE, "Ada");
    Add(MALE, "Rex").FatherSuperPetID = Hero().SuperPetID;
    Show(Make("ScenarioSuperPetHeat"));
    // With a rival the choice would read "Try to mount her first", so the plain wording shows that
    // the son was left out.
    EXPECT_TRUE(Choices().contains("Try to mount her")) << "the son is a rival";
}

TEST_F(Mating, AnAdvanceIsAnswered) {
    for (const bool isWilling : {true, false}) {
        BeginAs(MALE);
        SimSuperPet& female = Add(FEMALE, "Ada");
        female.Fixed = !isWilling;
        Show({Make("ScenarioMateOutbound", &female), Later()});
        const Strings cards = Rest();
        // Without an answer cards[1] would be "Later", and the check below would take that for a
        // refusal.
        ASSERT_GE(cards.size(), 3u) << "there is no answer";
        EXPECT_EQ(cards[1] == "ScenarioHeroMate", isWilling) << cards[1];
    }
}

TEST_F(Mating, NoYoungAnimalLooksOn) {
    BeginAs(FEMALE);
    for (const char* name : {"Rex", "Max"}) Add(MALE, name);
    Add(FEMALE, "Tot").Age = GROWN_UP_AGE - 1;
    // Repeated because a single showing could leave Tot out by luck. She is one age short of grown
    // up, the closest case.
    for (int tries = 0; tries < 20; tries++) {
        Show(Make("ScenarioFemaleHeroThreesome"));
        Choose("Let them");
        EXPECT_EQ(Shown().BarGraphArray.size(), 3u);
    }
}

TEST_F(Mating, WhoGoesFirstIsShownFirstAndBothAreFathers) {
    for (const bool isPolite : {false, true}) {
        BeginAs(MALE);
        const SimSuperPet& female = Add(FEMALE, "Ada");
        SimSuperPet& rival = Add(MALE, "Rex");
        Show({Make("ScenarioSuperPetHeat"), Later()});
        Choose(isPolite ? "Let Rex go first" : "Try to mount her first");
        Strings cards = {"ScenarioHeroMate", "ScenarioOtherSuperPetsMate", "Later"};
        std::vector<SimSuperPet*> fathers = {&Hero(), &rival};
        // The hero leads in both lists until he is polite. Swapping them together ties the order
        // of the fathers to the order of the cards.
        if (isPolite) std::swap(cards[0], cards[1]), std::swap(fathers[0], fathers[1]);
        EXPECT_EQ(Rest(), cards);
        EXPECT_EQ(female.ActiveSuperPetSpermArray, fathers);
    }
}

TEST_F(Mating, TheRivalHasHisTurnUnlessTheRejectedHeroAttacks) {
    for (const char* answer : {"Give up", "Attack her"}) {
        BeginAs(MALE);
        SimSuperPet& female = Add(FEMALE, "Ada");
        Show(MateRejectionChoices(female, RivalsTurn(female, Add(MALE, "Rex"))));
        Choose(answer);
        // The comparison with a std::string goes by text, not by pointer. Its result serves as the
        // count: the rival's card comes once after "Give up" and not at all after the attack.
        EXPECT_EQ(std::ranges::count(Rest(), "ScenarioOtherSuperPetsMate"), answer == std::string("Give up"));
    }
}

TEST_F(Mating, OnlyAnEntirePairHasALitterAndOnlyOnceDoesItPlease) {
    BeginAs(FEMALE);
    SimSuperPet &fixed = Add(MALE, "Rex"), &entire = Add(MALE, "Max");
    fixed.Fixed = true;
    for (SimSuperPet* mate : {&fixed, &Add(FEMALE, "Ada"), &entire, &entire}) Show(Make("ScenarioHeroMate", mate));
    EXPECT_EQ(Hero().ActiveSuperPetSpermArray, std::vector{&entire});
    // Four matings with three different mates: each mate is worth 8 once, and the second time with
    // Max adds nothing, which makes 74.
    EXPECT_EQ(Hero().Att_happiness, 50 + 3 * 8);
}

TEST_F(Mating, RabiesPassesEitherWayAndItsCardComesNext) {
    for (const bool isHeroRabid : {true, false}) {
        BeginAs(FEMALE);
        Hero().Att_wiliness = -1;
        SimSuperPet& mate = Add(MALE, "Rex");
        isHeroRabid ? InfectHeroWithRabies() : InfectWithRabies(&mate);
        Show({Make("ScenarioHeroMate", &mate), Later()});
        // The card about the disease depends on who was rabid before, and it is put ahead of the
        // waiting "Later".
        EXPECT_EQ(Rest(),
                  (Strings{"ScenarioHeroMate",
                           isHeroRabid ? "ScenarioTransmitRabiesOutbound" : "ScenarioDiseaseContract", "Later"}));
        EXPECT_TRUE(Hero().IsRabid() && mate.IsRabid());
        EXPECT_TRUE(HasEarned("acRabiesGiveAnimal"));
    }
}

TEST_F(Mating, ARivalThatOutranksTheHeroKeepsBothFromMating) {
    BeginAs(MALE);
    Add(FEMALE, "Ada");
    SimSuperPet& rival = Add(MALE, "Rex");
    rival.Att_aggression = rival.Att_respect = 100;
    // Both numbers are at the bottom while the rival's are at the top, so he has the higher rank
    // and no liking that could soften him.
    rival.HeroRelationshipStrength = Hero().Att_respect = 0;
    Show({Make("ScenarioSuperPetHeat"), Later()});
    Choose("Try to mount her first");
    EXPECT_TRUE(Log().ends_with("became angry with me for not letting him go first!"));
    const Strings rest = Rest();
    for (const char* card : {"ScenarioHeroMate", "ScenarioOtherSuperPetsMate"})
        EXPECT_EQ(std::ranges::count(rest, card), 0);
}

TEST_F(Mating, AStrongScentBringsTheTopMaleAndAnotherForWhenHeIsSentAway) {
    BeginAs(FEMALE);
    const SimSuperPet& backup = Add(MALE, "Rex");
    SimSuperPet& top = Add(MALE, "Max");
    top.Att_respect = 45;
    Show(FemaleHeroScent(true));
    // At 0 the scent reaches nobody, although two willing males live in the house.
    Choose("Release my scent", {.Sliders = {0}});
    EXPECT_EQ(Rest(), Strings{"No males responded to your scent."});

    // He may take a rebuff badly, even kill for it, or be hidden from: then nobody else dares.
    const SimSuperPet* next = nullptr;
    // Stops at the first try that brings up another male. What an earlier try may have changed is
    // put back first: the hero's life, the last scent, and the top male's respect and liking.
    for (int tries = 0; tries < 300 && !next; tries++) {
        Hero().Alive = true;
        Life().AgeAtLastScentEmit = -1;
        top.Att_respect = 45;
        top.HeroRelationshipStrength = 100;
        Show(FemaleHeroScent(true));
        Choose("Release my scent", {.Sliders = {100}});
        ASSERT_EQ(Shown().FocusSuperPet, &top);
        // His card may come without this choice. Such a try proves nothing and is repeated.
        if (!Choices().contains("Ignore him")) continue;
        Choose("Ignore him");
        if (IsShowing() && Shown().Title == "Mate") next = Shown().FocusSuperPet;
    }
    // Still null if no try got as far as a second male, so running out of tries fails here too.
    EXPECT_EQ(next, &backup);
    EXPECT_TRUE(HasEarned("acScentMaleMultiple"));
}

TEST_F(Mating, AnUnusualMateIsWorthAnAchievement) {
    BeginAs(FEMALE);
    // This animal doesn't come from Add, so its gender, age and fertility have to be set by hand.
    SimSuperPet& cat = *HabitatSteps::AddNewSuperPet(Home(), SUPER_PET_TYPE::CAT, false);
    cat.Gender = MALE;
    cat.Age = GROWN_UP_AGE;
    cat.Fixed = false;
    cat.Att_fertility = cat.Att_connection = 200;
    Show(Make("ScenarioHeroMate", &cat));
    EXPECT_TRUE(HasEarned("acMateInterspecies")) << Body();

    SimSuperPet& grownSon = Add(MALE, "Rex");
    grownSon.MotherSuperPetID = Hero().SuperPetID;
    Show(Make("ScenarioHeroMate", &grownSon));
    Show(Make("ScenarioBirthLitter", &Hero()));
    // Looked for after the birth card, not straight after the mating.
    EXPECT_TRUE(HasEarned("acOffspringMate"));
}
