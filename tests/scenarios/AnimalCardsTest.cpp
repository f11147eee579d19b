/*
 * Checks the cards about animals: whom a card picks, what each answer does to respect, karma,
 * friendship and health, and which card comes next. Every test begins with the fixture's hero, Ann
 * and no other animal, moves in those it needs, and sets their numbers so that the result is fixed
 * or lies just on either side of a limit. Show puts up a card, Choose or Close goes on from it,
 * and Body, Log, Class and Rest tell what came of it. Where a draw remains, the test repeats the
 * card or the whole life.
 */
#include "../data/PlantedRows.h"
#include "CardTest.h"
#include "content/AnimalEncounters.h"
#include "core/Deaths.h"
#include "core/saving/SavedFiles.h"
#include "data/DogsAndCats.h"
#include "data/PersonEncounters.h"
#include "data/SmallPets.h"
#include "data/YearTexts.h"
#include "meta/AchievementManager.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/Deeds.h"
#include "scenarios/hazards/Hazards.h"
#include "world/habitats/AnimalSearch.h"

using namespace Tavrine;
using enum DOMINANCE_STATUS;
using enum PET_ANIMAL;
using ScenarioRegistry::Make;

namespace {

// Sets up a household with numbers that are easy to count from: most attributes are 50, so an
// expected 66 or 34 reads as 16 gained or lost. Alone runs before each test and may be called
// again inside one to begin another life.
class AnimalCards : public CardTest {
protected:
    AnimalCards() { Alone(); }

    // A new hero of strength 50, with Ann and no other animal.
    void Alone(GAME edition = GAME::RUVALEN) {
        Begin(HABITAT::HOUSEHOLD, edition);
        Ann();
        Home().SuperPetArray.clear();
        Home().PetArray.clear();
        Hero().MaxFightingAttribute = Hero().Att_wiliness = 50;
        Hero().Att_health = 100;
        // Achievements are kept in a file that outlasts a life. Without removing it and loading
        // anew, HasEarned could report one from an earlier test.
        SavedFiles::Remove("achievements");
        AchievementManager::SharedAchievementManager().LoadAchievements();
    }

    // These move in, as the hero's equals and at 50 in everything.
    SimSuperPet& Dog(const std::string& name, float strength = 50) {
        SimSuperPet& dog = Sample::NewAdult(GENDER::MALE);
        // The newcomer gets the hero's own type, so in an edition where the hero is a cat, Dog
        // makes a cat.
        dog.SetPetType(Hero().PetType());
        dog.Name.Name = name;
        dog.Age = 8;
        dog.MaxFightingAttribute = strength;
        dog.Att_respect = dog.Att_aggression = dog.Att_intelligence = dog.Att_connection = 50;
        dog.HeroRelationshipStrength = 50;
        return dog;
    }
    // Strength goes into Att_danger here, but into MaxFightingAttribute for a Dog. Without a breed
    // the first type of that kind is taken, so the table must have at least one. The pet is male,
    // which settles the "him" in choices and texts.
    SimPet& Pet(PET_ANIMAL kind, float strength, const std::string& breed = "") {
        SimPet& pet = *Home().PetArray.emplace_back(Life().Objects.Make<SimPet>());
        const auto isWanted = [&](const DataPetType& type) {
            return type.Animal == kind && (breed.empty() || type.Breed == breed);
        };
        pet.Create(*std::ranges::find_if(DataHub::PetTypeSet, isWanted), PET_SOURCE::PET_STORE, Home());
        pet.Gender = GENDER::MALE;
        pet.Att_danger = strength;
        pet.Att_respect = pet.Att_aggression = pet.HeroRelationshipStrength = 50;
        return pet;
    }
    void HeroOfSize(int size) {
        Hero().SetPetType(&*std::ranges::find_if(DataHub::SuperPetTypeSet, [&](const DataSuperPetType& breed) {
            return breed.SuperPetType == Sample::Species() && breed.SizeScore == size;
        }));
    }

    // Shows such cards until one has this choice, and takes it.
    template <class MakeCard>
    void Answer(const std::string& choice, MakeCard make) {
        // Every try makes a new card, which is why make is a function and not a finished card.
        // After 200 tries without success Choose is still called, on the last card shown.
        for (int tries = 0; tries < 200; tries++) {
            Show(make());
            if (Choices().contains(choice)) break;
        }
        Choose(choice);
    }
    // The lambda holds its own copy of the animal, as it is called after this function has
    // returned.
    static auto ThreatOf(AnyAnimal animal) {
        return [=] { return AnimalAggressionInbound(animal, {.CanRetaliate = true}); };
    }

    // Whom a random card would be about; null when it can't come.
    const SimAnimal* Found(const char* card) {
        // The card is really shown, with all that this changes: the animal found has then had its
        // turn, and the next call may find another.
        Show(Make(card));
        if (!IsShowing()) return nullptr;
        return Shown().FocusPet ? static_cast<SimAnimal*>(Shown().FocusPet) : Shown().FocusSuperPet;
    }
    std::string Class() const { return Shown().ClassName; }
};

constexpr float CERTAIN = 1000;  // beyond every draw

}  // namespace

// ---- Who comes

TEST_F(AnimalCards, TheAggressorIsTheAngriestEqualThatHasCooledOff) {
    SimSuperPet &rex = Dog("Rex"), &max = Dog("Max");
    // The fish is liked least of all, yet it must be passed over because it isn't the hero's
    // equal.
    Pet(FISH, 1).HeroRelationshipStrength = 0;
    // The limit lies between these two values: at 25 nobody is angry enough, at 24 both are.
    rex.HeroRelationshipStrength = max.HeroRelationshipStrength = 25;
    EXPECT_FALSE(GetAggressiveAnimal());
    rex.HeroRelationshipStrength = max.HeroRelationshipStrength = 24;
    EXPECT_EQ(Found("ScenarioAnimalAggressionInbound"), &rex);
    EXPECT_EQ(GetAggressiveAnimal().Get(), &max);  // Rex has just had his turn

    max.HeroAgeAtLastDeterredFromBotheringHero = Hero().Age;
    max.Att_aggression = 90;
    // The hero's age becomes 14, 15, 18 and 19. At 14 neither has cooled off, at 15 and 18 Rex has
    // but Max hasn't, and at 19 both have, so Max goes first with his aggression of 90.
    for (const auto& [ageUps, who] : {std::pair<int, SimAnimal*>(2, nullptr), {3, &rex}, {6, &rex}, {7, &max}}) {
        Hero().Age = 12 + ageUps;
        EXPECT_EQ(GetAggressiveAnimal().Get(), who) << ageUps;
    }
    max.HeroDominanceStatus = UNDER_HERO;
    EXPECT_EQ(GetAggressiveAnimal().Get(), &rex);
}

TEST_F(AnimalCards, TheWeakestSubmitsFirstAndThenWhoeverDidLongestAgo) {
    SimSuperPet &strong = Dog("Rex", 90), &weak = Dog("Max", 10);
    Pet(TURTLE, 1).Att_respect = 0;
    strong.Att_respect = weak.Att_respect = 10;
    const char* card = "ScenarioAnimalSubmissionInbound";
    EXPECT_EQ(Found(card), nullptr);  // exactly 40 below
    // One more point makes the gap 41, and both would now submit. Max goes first with his strength
    // of 10 against 90.
    Hero().Att_respect = 51;
    EXPECT_EQ(Found(card), &weak);
    EXPECT_EQ(weak.HeroDominanceStatus, UNDER_HERO);
    // If Max submitted at age A, Rex does so at A+1. At A+3 it is too soon for both, and at A+5 it
    // is Max's turn again, whose last time is longer ago.
    Hero().Age++;
    EXPECT_EQ(Found(card), &strong);
    Hero().Age += 2;
    EXPECT_EQ(Found(card), nullptr);
    Hero().Age += 2;
    EXPECT_EQ(Found(card), &weak);
}

TEST_F(AnimalCards, WhoeverWasPesteredStaysAwayFromGamesForTwoYears) {
    SimSuperPet& rex = Dog("Rex");
    // Seven age-ups since the pestering are too few. The decrement below makes it eight, and Rex
    // comes to play.
    rex.HeroAgeAtLastMessedWith = Hero().Age - 7;
    EXPECT_EQ(Found("ScenarioAnimalPlayInbound"), nullptr);
    rex.HeroAgeAtLastMessedWith--;
    EXPECT_EQ(Found("ScenarioAnimalPlayInbound"), &rex);
    Choose("Play with him");
    EXPECT_EQ(Hero().Att_karma, 66);
    EXPECT_EQ(rex.HeroRelationshipStrength, 66);
}

TEST_F(AnimalCards, ACatsUrgeGoesForTheBirdAndElseForTheWeakest) {
    for (const GAME edition : {GAME::MIVESSA, GAME::RUVALEN}) {
        Alone(edition);
        Dog("Rex").HeroRelationshipStrength = 0;  // of the hero's own species
        // The fish is the weaker with 1 against 30, so finding the bird shows the cat's
        // preference, and finding the fish shows the rule for everybody else. Rex is passed over
        // both times, although he is liked least.
        const SimPet &fish = Pet(FISH, 1), &bird = Pet(BIRD, 30);
        EXPECT_EQ(Found("ScenarioAnimalMessWithPush"), edition == GAME::MIVESSA ? &bird : &fish);
    }
}

// ---- Threats

TEST_F(AnimalCards, AChallengeIsToldFirstAndThenWhatTheOtherMakesOfIt) {
    for (const bool backsDown : {true, false}) {
        Alone();
        SimSuperPet& rex = Dog("Rex");
        // Plus or minus 1000 lies outside every draw, so Rex surely attacks or surely backs down.
        rex.Att_aggression = backsDown ? -CERTAIN : CERTAIN;
        Answer("Bare my teeth at him", ThreatOf(&rex));
        EXPECT_TRUE(Body().starts_with("You flashed your teeth at Rex the ")) << Body();
        // All three numbers start from 50. If Rex backs down, the hero gains the 16 points of
        // respect that he loses; if he doesn't, the hero loses 30 and Rex gains nothing. The
        // friendship drops by 30 either way.
        EXPECT_EQ(Hero().Att_respect, backsDown ? 66 : 20);
        EXPECT_EQ(rex.Att_respect, backsDown ? 34 : 50);
        EXPECT_EQ(rex.HeroRelationshipStrength, 20);
        Close();
        EXPECT_EQ(Class(), backsDown ? "ScenarioAnimalAggressionBackDown" : "ScenarioAnimalAttackInbound");
    }
}

TEST_F(AnimalCards, HidingCostsTheHeroItsPlace) {
    SimSuperPet& rex = Dog("Rex");
    Hero().Att_respect = 60;
    rex.Att_respect = 40;
    // At first the hero stands above Rex, and the two trade places: 60 and 40 become 40 and 60.
    // The second time it is already below him, so another 30 points go from the hero to Rex.
    for (const auto& expected : {std::pair(40.f, 60.f), {10.f, 90.f}}) {
        Answer("Hide from him", ThreatOf(&rex));
        EXPECT_EQ(std::pair(Hero().Att_respect, rex.Att_respect), expected);
    }
}

TEST_F(AnimalCards, OnlyTheFirstProvocationOfAnAgeUpPaysAndASmallPetFeelsItLess) {
    SimSuperPet& rex = Dog("Rex");
    rex.HeroRelationshipStrength = 100;  // a friend takes no offense at a snarl
    for (int time = 0; time < 2; time++) Show(AnimalAggression(&rex, ANIMAL_AGGRESSION::SNARL));
    // Two snarls have brought the 8 points of one.
    EXPECT_EQ(Hero().Att_respect, 58);
    EXPECT_EQ(Hero().Att_karma, 34);

    // Another act against another animal counts again within the same age-up: respect rises by 4
    // to 62, and karma falls by 30 to 4.
    Show(AnimalAggression(&Pet(TURTLE, 5), ANIMAL_AGGRESSION::URINATE));
    EXPECT_EQ(Hero().Att_respect, 62);
    EXPECT_EQ(Hero().Att_karma, 4);
}

TEST_F(AnimalCards, BeingAttackedForAPrankCostsRespectUnlessItIsBySomebodySmall) {
    for (const bool isSmall : {false, true}) {
        Alone();
        const AnyAnimal animal = isSmall ? AnyAnimal(&Pet(RABBIT, 50)) : AnyAnimal(&Dog("Rex"));
        animal->Att_aggression = CERTAIN;
        animal->HeroRelationshipStrength = 0;
        Show(Make("ScenarioAnimalMessWith", animal));
        // An equal takes 8 points of respect from the hero by attacking. With the rabbit nothing
        // moves, though the attack itself follows in both cases.
        EXPECT_EQ(std::pair(Hero().Att_respect, animal->Att_respect),
                  isSmall ? std::pair(50.f, 50.f) : std::pair(42.f, 58.f));
        Close();
        EXPECT_EQ(Class(), "ScenarioAnimalAttackInbound");
    }
}

TEST_F(AnimalCards, NobodyAttacksAfterDyingOrLeaving) {
    SimSuperPet &dead = Dog("Rex"), &gone = Dog("Max");
    // The cards are made while everybody is still alive and at home, so whether they fit has to be
    // decided when their turn comes. The fight between Bo and the absent Max must fall away as
    // well, which leaves Later alone.
    const std::vector cards = {Make("ScenarioAnimalAttackInbound", &dead), Make("ScenarioAnimalAttackInbound", &gone),
                               OtherAnimalsFightResult(&Dog("Bo"), &gone, true), Later()};
    dead.Die();
    std::erase(Home().SuperPetArray, &gone);
    Show(cards);
    EXPECT_EQ(Rest(), Strings{"Later"});
}

TEST_F(AnimalCards, WhoeverGivesWayToAThreatDoesItOnTheSpot) {
    SimSuperPet& rex = Dog("Rex");
    // The parser knows the same animal and gender as the card, so its finished texts can be
    // compared with a whole body. The set holds what the table offers for a meeting face to face,
    // and thirty cards have to stay within it.
    BracketParser texts;
    texts.Gender = rex.Gender;
    texts.Introduce("animal", &rex);
    std::set<std::string> fitting;
    for (const auto* row : DataHub::GetSubmissionOutboundScenario.All(Sample::Species(), Arg::IsFaceToFace{true},
                                                                      rex.Kind(), HABITAT::HOUSEHOLD)) {
        fitting.insert(texts.GetParsedBodyString(row->Scenario));
    }
    for (int time = 0; time < 30; time++) {
        Answer("Submit to him", ThreatOf(&rex));
        EXPECT_TRUE(fitting.contains(Body())) << Body();
    }
}

TEST_F(AnimalCards, WhoeverLashesOutAtACaressIsStillThere) {
    // Of these two rows just the second is marked as face to face. Rex is certain to lash out, and
    // he can't do that after leaving, so the first text must not be told.
    const PlantedRows methods(DataHub::ShowAnimalAffectionMethodSet,
                              "method,\"rejected, card\",face to face,cat,dog,household\n"
                              "Lick,He left.,,x,x,x\n"
                              "Lick,He stayed.,x,x,x,x\n");
    SimSuperPet& rex = Dog("Rex");
    rex.HeroDominanceStatus = OVER_HERO;
    rex.HeroRelationshipStrength = 0;
    rex.Att_aggression = CERTAIN;
    for (int time = 0; time < 3; time++) {
        for (const auto& card :
             {AnimalAffectionOutbound(&rex, AFFECTION_TYPE::LICK), Make("ScenarioAnimalLove", &rex)}) {
            Show(card);
            EXPECT_EQ(Body(), "He stayed.");
        }
    }
}

TEST_F(AnimalCards, TheHerosYoungPlayAndKeepOutOfQuarrels) {
    SimSuperPet &rex = Dog("Rex"), &whelp = Dog("Whelp");
    // The hero's ID as the mother's makes Whelp one of the hero's own young.
    whelp.MotherSuperPetID = Hero().SuperPetID;
    whelp.Age = 3;
    whelp.HeroRelationshipStrength = 60;
    EXPECT_EQ(Found("ScenarioAnimalPlayInbound"), &whelp);
    EXPECT_EQ(Choices(), (std::set<std::string>{"Play with him", "Ignore him", "Walk away from him"}));

    // Such numbers would make a grown dog the aggressor: full of anger, without respect and
    // without love for the hero.
    whelp.Att_aggression = 90;
    whelp.Att_respect = whelp.HeroRelationshipStrength = 0;
    for (const bool isGrown : {false, true}) {
        // A bool adds 0 or 1 here: at age 3 Whelp is spared, at 4 he is treated like any other
        // dog. The size of the list below grows in the same way.
        whelp.Age = 3 + isGrown;
        EXPECT_EQ(bool(GetAggressiveAnimal()), isGrown);
        EXPECT_EQ(Found("ScenarioOtherAnimalsFight"), isGrown ? &whelp : nullptr);
        Show(AnimalAttackInboundSeekHelp(&rex, true));
        EXPECT_EQ(Shown().DropDownArray[0].ContentsArray.size(), 1u + isGrown);  // Ann, and maybe Whelp
    }
}

// ---- Attacks

TEST_F(AnimalCards, WhoDiesOfAnAttack) {
    // Each row is played for twelve lives. Most rows allow no chance at all, with 12 deaths or
    // none. The hero of age 0 attacked by a dog may die now and then, so up to 3 are accepted.
    const struct {
        int Age;
        bool ByDog, IsVendetta;
        float Health;
        int Least, Most;  // deaths in twelve
    } CASES[] = {
        {20, true, false, 0, 12, 12}, {0, false, false, 0, 12, 12}, {0, true, false, 0, 0, 3},
        {20, true, true, 0, 0, 0},    {20, true, false, 60, 0, 0},
    };
    // The harmless move has nine times the weight of the bite and would normally fill most
    // attacks. That makes its absence from a deadly attack, checked below, mean something.
    const PlantedRows moves(DataHub::CustomAttackActionSet,
                            "move,past,weight,a dog's damage\nsneeze on,sneezed on,9,0\nbite,bit,1,4");
    for (const auto& row : CASES) {
        int deaths = 0;
        for (int life = 0; life < 12; life++) {
            Alone();
            const AnyAnimal attacker = row.ByDog ? AnyAnimal(&Dog("Rex", 200)) : AnyAnimal(&Pet(BIG_CAT, 200));
            Hero().Age = row.Age;
            Hero().Att_health = row.Health;
            Hero().Att_wiliness = -1;
            attacker->HeroAgeAtLastVendettaBegin = 1;
            const char* card = "ScenarioAnimalAttackInbound";
            // Without an attacker the card looks for one with a grudge by itself, and such an
            // attack kills nobody here. Later stands behind it to show that a death drops whatever
            // was still to come.
            Show({row.IsVendetta ? Make(card) : Make(card, attacker), Later()});
            if (Hero().Alive) continue;
            deaths++;
            EXPECT_EQ(Life().Death.AgeAtDeath, row.Age);
            EXPECT_EQ(Life().Death.DeathType, row.ByDog ? SUPER_PET_DEATH_TYPE::SUPER_PET : SUPER_PET_DEATH_TYPE::PET);
            EXPECT_NE(Log().find("attacked me!"), std::string::npos);
            EXPECT_EQ(Body().find("sneezed on"), std::string::npos) << Body();
            EXPECT_GE(std::ranges::count(Body(), '\n'), 3) << Body();  // the opening, a gap and two blows
            Close();
            EXPECT_EQ(Class(), "ScenarioDeathHero");
            EXPECT_EQ(Shown().NextScenario, nullptr);
        }
        // The pointer difference is the row's place in the table, counted from 0, so that a
        // failure names its case.
        EXPECT_TRUE(deaths >= row.Least && deaths <= row.Most) << "case " << &row - CASES << ": " << deaths;
    }
}

TEST_F(AnimalCards, ARabidGorillaIsWorthAnAchievementAndAnInfection) {
    SimPet& gorilla = Pet(PRIMATE, 200, "gorilla");
    gorilla.DiseaseArray.push_back({.Animal = PRIMATE, .DiseaseString = "rabies"});
    Hero().Att_wiliness = -1;
    Show(Make("ScenarioAnimalAttackInbound", &gorilla));
    // This damage of 5 halves the hero's health from 100 to 50. The rabies isn't told on the same
    // card but follows as one of its own.
    EXPECT_EQ(Shown().Damage, 5);
    EXPECT_EQ(std::ranges::count(Body(), '\n'), 5) << Body();  // the opening, a gap and four blows
    EXPECT_EQ(Hero().Att_health, 50);
    EXPECT_TRUE(HasEarned("acGorillaAttack"));
    EXPECT_EQ(Rest(), (Strings{"ScenarioAnimalAttackInbound", "ScenarioDiseaseContract"}));
}

TEST_F(AnimalCards, OnlyThoseCatchRabiesWhoCanHaveIt) {
    for (const auto& [kind, can] : {std::pair(RODENT, true), {FISH, false}, {BIRD, false}})
        EXPECT_EQ(InfectWithRabies(&Pet(kind, 1)) != nullptr, can) << static_cast<int>(kind);
}

TEST_F(AnimalCards, AGrudgeBeginsWithAnAttackAndEndsWithAFriendsHelp) {
    // All three have the same name and get the same label in the list of helpers, so the choice
    // below has to go by position.
    SimSuperPet &rex = Dog("Rex"), &second = Dog("Rex"), &twin = Dog("Rex");
    for (SimSuperPet* enemy : {&rex, &second}) {
        enemy->Att_aggression = CERTAIN;
        enemy->Att_respect = 90;
        enemy->HeroRelationshipStrength = 0;
        Show(Make("ScenarioAnimalAttackInbound", enemy));
        Close();
    }
    EXPECT_TRUE(rex.HasActiveVendetta());
    // The second enemy attacks just as the first did, but no second grudge begins while Rex's is
    // still open.
    EXPECT_FALSE(second.HasActiveVendetta());

    twin.HeroRelationshipStrength = 80;
    EXPECT_EQ(Found("ScenarioAnimalAttackInbound"), &rex);
    Choose("Get help");
    const Strings saviors = Shown().DropDownArray[0].ContentsArray;
    // The attacker himself is missing from the list: it has Ann, the second enemy and the twin.
    ASSERT_EQ(saviors.size(), 3u);
    EXPECT_EQ(saviors[0], "Ann Park (Age 40)");
    EXPECT_EQ(saviors[1], saviors[2]);
    // Positions count from 0, so 2 is the twin. His friendship rising from 80 to 96 proves that he
    // was asked and not his namesake.
    Choose("Seek help now", {.DropDowns = {2}});
    EXPECT_EQ(twin.HeroRelationshipStrength, 96);
    EXPECT_FALSE(rex.HasActiveVendetta());
    EXPECT_EQ(Class(), "ScenarioOtherAnimalsFightResult");
    EXPECT_NE(Log().find(" for help.\nHe attacked Rex the "), std::string::npos) << Log();
}

TEST_F(AnimalCards, AnAttackOutOfAGrudgeHasFourAnswers) {
    for (SimAnimal* enemy : std::vector<SimAnimal*>{&Pet(TURTLE, 45), &Dog("Rex", 45)}) {
        enemy->BeginVendetta();
        std::set<std::string> seen;
        // One card offers four answers out of a larger stock. Forty cards are shown to see the
        // whole stock at least once.
        for (int time = 0; time < 40; time++) {
            Show(Make("ScenarioAnimalAttackInbound"));
            const auto choices = Choices();
            EXPECT_EQ(choices.size(), 4u);
            // "Take it" may not stand beside "Pay no attention", nor on a card whose attack does
            // no damage.
            EXPECT_FALSE(choices.contains("Take it") && (choices.contains("Pay no attention") || Shown().Damage == 0));
            seen.insert(choices.begin(), choices.end());
        }
        // An enemy that knows rank allows one more kind of answer, six instead of five.
        EXPECT_EQ(seen.size(), enemy->KnowsRank() ? 6u : 5u);
    }
}

TEST_F(AnimalCards, AChildIsNoHelpAndNeitherIsAnEmptyHouse) {
    SimSuperPet& rex = Dog("Rex");
    // At 11 Ann can still be asked, but she ignores the hero. Body tells it as "you", and the log
    // tells the same thing as "me".
    Home().HumanArray[0]->Age = 11;
    Show(AnimalAttackInboundSeekHelp(&rex, true));
    Choose("Seek help now");
    EXPECT_TRUE(Body().ends_with("ignored you!")) << Body();
    EXPECT_TRUE(Log().ends_with("for help.\nShe ignored me!")) << Log();

    Home().HumanArray.clear();
    Show(AnimalAttackInboundSeekHelp(&rex, true));
    // With nobody left to ask, the card just reports this and has no list to choose from.
    EXPECT_TRUE(Shown().FeedbackStyleScenario && Shown().DropDownArray.empty());
}

TEST_F(AnimalCards, WhatAPersonDoesWhenTheHeroComesForHelp) {
    // Each row differs from a neighbour in one thing. Age 18 instead of 17 allows throwing the
    // animal out, but only after an attack, and a love of 24 instead of 25 turns Ann against the
    // hero.
    const struct {
        int Age;
        bool WasAttack;
        float Love;
        const char* Card;
    } CASES[] = {
        {18, true, CERTAIN, "ScenarioHumanDisciplineOtherAnimalKickOut"},
        {17, true, CERTAIN, "ScenarioHumanDisciplineOtherAnimal"},
        {18, false, CERTAIN, "ScenarioHumanDisciplineOtherAnimal"},
        {18, false, 25, "ScenarioHumanDisciplineOtherAnimal"},
        {18, false, 24, "ScenarioHumanDisciplineInbound"},  // the hero gets the blame
    };
    for (const auto& row : CASES) {
        Alone();
        SimPerson& ann = *Home().HumanArray[0];
        ann.Age = row.Age;
        ann.HeroRelationshipStrength = row.Love;
        // Discipline is beyond every draw and the two others are 0, which leaves age, cause and
        // love to decide the card.
        ann.Att_discipline = CERTAIN;
        ann.Att_kindness = ann.Att_craziness = 0;
        Show(AnimalAttackInboundSeekHelp(&Dog("Rex"), row.WasAttack));
        Choose("Seek help now");
        EXPECT_EQ(Class(), row.Card) << &row - CASES;
    }
}

// ---- Fights of others

TEST_F(AnimalCards, AnAnimalPicksOnTheOneJustAboveItWhateverItIsCalled) {
    SimSuperPet &rex = Dog("Rex"), &top = Dog("Max"), &victim = Dog("Whelp");
    // Whelp stands one point above Rex and Max twenty, so Whelp is the one to be picked on. An
    // aggression of 40 isn't enough to begin, 41 is.
    rex.Att_respect = 30;
    victim.Att_respect = 31;
    rex.Att_aggression = top.Att_aggression = victim.Att_aggression = 40;
    EXPECT_EQ(Found("ScenarioOtherAnimalsFight"), nullptr);
    rex.Att_aggression = 41;
    EXPECT_EQ(Found("ScenarioOtherAnimalsFight"), &rex);
    EXPECT_EQ(Shown().Title, "Dog Fight");

    // The hero is sure to win, so Rex backs down, and the rescued Whelp comes to show his
    // affection.
    Hero().MaxFightingAttribute = CERTAIN;
    Choose("Defend Whelp");
    EXPECT_EQ(victim.HeroRelationshipStrength, 100);
    EXPECT_EQ(Rest(), (Strings{"ScenarioAnimalAggressionBackDown", "ScenarioAnimalAffectionInbound"}));
}

TEST_F(AnimalCards, GangingUpKillsOnlyOneThatIsWeakerThanBoth) {
    // The hero and Rex both have a strength of 50. A victim of 49 is weaker than both and can be
    // killed, one of 50 can't. The killing is still a draw, hence fifty lives in which it has to
    // happen at least once.
    for (const float strength : {49.f, 50.f}) {
        int kills = 0;
        for (int life = 0; life < 50; life++) {
            Alone();
            Dog("Rex").Att_respect = 10;
            SimSuperPet& victim = Dog("Max", strength);
            victim.Att_respect = 95;
            Show(Make("ScenarioOtherAnimalsFight"));
            Choose("Help Rex attack Max");
            // The hero takes over the victim's rank of 95 whether the victim dies or not.
            EXPECT_EQ(Hero().Att_respect, 95);
            EXPECT_EQ(Life().NumKilledAnimals, !victim.Alive);
            EXPECT_EQ(Log().ends_with("We killed him."), !victim.Alive);
            EXPECT_EQ(victim.Script->Death.DeathType == SUPER_PET_DEATH_TYPE::GANGED_UP_ON, !victim.Alive);
            kills += !victim.Alive;
        }
        EXPECT_EQ(kills > 0, strength < 50);
    }
}

TEST_F(AnimalCards, AFightHasTwoBoutsAtMostAndTheTinyDoNotSurviveOne) {
    SimSuperPet &rex = Dog("Rex"), &max = Dog("Max", 51);
    rex.Att_wiliness = max.Att_wiliness = 0;
    Show(OtherAnimalsFightResult(&rex, &max, true));
    // Rex loses with 50 against 51. The rest holds two cards, and after them the matter is over
    // although both are still alive. An age of -1 on Max means that he hasn't lost yet.
    EXPECT_EQ(Rest().size(), 2u);
    EXPECT_EQ(rex.HeroAgeAtLastLostOtherAnimalFight, Hero().Age);
    EXPECT_EQ(max.HeroAgeAtLastLostOtherAnimalFight, -1);

    Home().SuperPetArray = {&rex};
    rex.Script->DiseaseArray = {};
    DataFillerAnimal everyday;
    everyday.Dog = true;
    for (const bool isMissed : {false, true}) {
        SimPet& mouse = Pet(RODENT, 9);
        mouse.Age = 1;
        // The mouse is missed from 20 upward. Then it gets a death card of its own, and Rex falls
        // from 60 to 10 in the hero's eyes. At 19 the result card tells of the death itself, and
        // Rex is forgiven.
        mouse.HeroRelationshipStrength = isMissed ? 20 : 19;
        rex.HeroRelationshipStrength = 60;
        Show(OtherAnimalsFightResult(&rex, &mouse, true));
        EXPECT_FALSE(mouse.Alive);
        EXPECT_EQ(Body().ends_with("died from his injuries."), !isMissed) << Body();
        EXPECT_EQ(rex.HeroRelationshipStrength, isMissed ? 10 : 60);
        EXPECT_EQ(Home().GetSuperPetForFillerAnimal(everyday) == &rex, !isMissed) << "no jokes about the killer";
        EXPECT_EQ(Rest().back(), isMissed ? "ScenarioDeathPet" : "ScenarioOtherAnimalsFightResult");
    }
}

// ---- Eating

TEST_F(AnimalCards, WhoCanEatWhom) {
    // The hero's strength is 50, so a cat gets a bird of 49 but not one of 50, while a fish is
    // eaten even at 90. For dogs the size counts: the smallest can eat a rabbit, but a snake is
    // beyond size 3 and a primate beyond size 5, weak as they are.
    const struct {
        int DogSize;  // 0: a cat
        PET_ANIMAL Prey;
        float Strength;
        bool IsEaten;
    } CASES[] = {
        {0, BIRD, 49, true},  {0, BIRD, 50, false}, {0, FISH, 90, true},  {0, RABBIT, 1, false},
        {1, RABBIT, 1, true}, {3, SNAKE, 1, false}, {4, TURTLE, 1, true}, {5, PRIMATE, 1, false},
    };
    for (const auto& row : CASES) {
        SCOPED_TRACE(&row - CASES);
        Alone(row.DogSize ? GAME::RUVALEN : GAME::MIVESSA);
        if (row.DogSize) HeroOfSize(row.DogSize);
        // With wiliness beyond every draw, a failure comes from who the two are and not from bad
        // luck.
        Hero().Att_wiliness = CERTAIN;
        SimPet& prey = Pet(row.Prey, row.Strength);
        Show(Make("ScenarioEatSomebody", &prey));
        EXPECT_EQ(prey.Alive, !row.IsEaten);
        EXPECT_EQ(Life().NumKilledAnimals, row.IsEaten);
        EXPECT_EQ(HasEarned("acEatBird"), row.IsEaten && row.Prey == BIRD);
        Close();
        // A successful meal has no further card, not even one of suspicion. A failed one makes the
        // prey strike back.
        EXPECT_EQ(IsShowing() ? Class() : "", row.IsEaten ? "" : "ScenarioAnimalAttackInbound");
    }
}

TEST_F(AnimalCards, SuspicionNeedsSomebodyToHaveItAndShameLooksAtThem) {
    SimPerson& ann = *Home().HumanArray[0];
    SimPet& missing = Pet(RODENT, 1);
    missing.Die();
    // The hero is sure to get away with it here, so the shameful look has no consequences. Further
    // down the same look with a wiliness of 0 ends in discipline.
    Hero().Att_wiliness = CERTAIN;
    Show(Make("ScenarioEatSomebodySuspicion", &missing));
    Choose("Look ashamedly at her");
    EXPECT_TRUE(Log().ends_with("was missing.\nI stared at her in shame.")) << Log();
    EXPECT_FALSE(IsShowing());

    Hero().Att_wiliness = 0;  // is found out
    Show(Make("ScenarioEatSomebodySuspicion", &missing));
    Choose("Look ashamedly at her");
    EXPECT_TRUE(Class().starts_with("ScenarioHumanDiscipline"));

    // With Ann dead nobody is left to suspect anything, and the card doesn't come.
    ann.Die();
    Show(Make("ScenarioEatSomebodySuspicion", &missing));
    EXPECT_FALSE(IsShowing());
}

// ---- Affection and scent

TEST_F(AnimalCards, EachKindOfAffectionCountsOnceInAnAgeUp) {
    SimSuperPet& rex = Dog("Rex");
    rex.HeroDominanceStatus = UNDER_HERO;
    using enum AFFECTION_TYPE;
    // The first cuddle has brought happiness to 54 and the second adds nothing. A lick is another
    // kind, so it adds 4 more in the same age-up.
    for (const auto& [type, happiness] : {std::pair(CUDDLE, 54), {CUDDLE, 54}, {LICK, 58}}) {
        Show(AnimalAffectionOutbound(&rex, type));
        EXPECT_EQ(Hero().Att_happiness, happiness);
    }
    // Showing affection to somebody below the hero raises them to an equal.
    EXPECT_EQ(rex.HeroDominanceStatus, EQUAL);

    // The achievement needs a cuddle: licking the same lion first must not earn it.
    SimPet& lion = Pet(BIG_CAT, 1, "lion");
    Show(AnimalAffectionOutbound(&lion, LICK));
    EXPECT_FALSE(HasEarned("acLionCuddle"));
    Show(AnimalAffectionOutbound(&lion, CUDDLE));
    EXPECT_TRUE(HasEarned("acLionCuddle"));
}

TEST_F(AnimalCards, AffectionForTheYoungHasTitlesOfItsOwn) {
    SimSuperPet& rex = Dog("Rex");
    const auto isAmong = [this](Titles titles) {
        return std::ranges::count(titles, Shown().Title, &Wording::Text) > 0;
    };
    // Ten stands for the grown and one for the young. The second argument of CaressQuips chooses
    // between their two lists of titles.
    for (const int age : {10, 1}) {
        rex.Age = age;
        for (const AFFECTION_TYPE type : {AFFECTION_TYPE::LICK, AFFECTION_TYPE::NUZZLE, AFFECTION_TYPE::CUDDLE}) {
            Show(AnimalAffectionOutbound(&rex, type));
            EXPECT_TRUE(isAmong(CaressQuips(type, age == 10))) << Shown().Title;
        }
    }
    for (const char* card : {"ScenarioAnimalLove", "ScenarioAnimalAffectionInbound"}) {
        Show(Make(card, &rex));
        EXPECT_TRUE(isAmong(Quips::YOUNG_AND_WELCOME)) << Shown().Title;
    }
    // A grudge turns the welcome into a refusal, even from one so young.
    rex.BeginVendetta();
    Show(Make("ScenarioAnimalLove", &rex));
    EXPECT_TRUE(isAmong(Quips::YOUNG_AND_REFUSED));
}

TEST_F(AnimalCards, AnAdvanceIsMetWithTeethOrTurnedDownInOneSentence) {
    SimSuperPet& rex = Dog("Rex");
    rex.BeginVendetta();
    rex.Att_aggression = CERTAIN;
    rex.HeroRelationshipStrength = 10;
    Show(Make("ScenarioAnimalLove", &rex));  // love alone doesn't stir up a grudge
    EXPECT_EQ(Rest(), Strings{"ScenarioAnimalLove"});
    // Nothing about Rex was changed since the card before. It is the lick that brings on his
    // attack.
    Show(AnimalAffectionOutbound(&rex, AFFECTION_TYPE::LICK));
    EXPECT_EQ(Rest(), (Strings{"ScenarioAnimalAffectionOutbound", "ScenarioAnimalAttackInbound"}));
}

TEST_F(AnimalCards, TheFiftiethScentIsAnAchievementAndTheSecondSniffALiberty) {
    SimSuperPet& rex = Dog("Rex");
    rex.Att_respect = 90;
    rex.Att_aggression = CERTAIN;
    rex.HeroRelationshipStrength = 0;
    // The first fish keeps -1, which means not sniffed yet, and the other 48 count as known. Rex
    // becomes number 49, his second sniff adds nobody, and the first fish is then the fiftieth.
    for (int others = 0; others < 49; others++) Pet(FISH, 1).HeroAgeAtLastSniff = others > 0 ? 1 : -1;
    Home().SetHeroKnowsAllAnimals();
    Show(Make("ScenarioAnimalSniff", &rex));
    // The first sniff is tolerated even by an angry Rex and brings no other card.
    EXPECT_EQ(Rest().size(), 1u);
    Show(Make("ScenarioAnimalSniff", &rex));
    EXPECT_EQ(std::ranges::count(Rest(), "ScenarioAnimalAttackInbound"), 1);  // a disease may follow it
    EXPECT_FALSE(HasEarned("acScentDBMany"));
    // With a single row in the table the fish can smell of nothing else, so one sniff earns both
    // achievements.
    const PlantedRows smells(DataHub::SmellAnimalSet, "smell,weight,fish,household\nwasabi,1,x,x\n");
    Show(Make("ScenarioAnimalSniff", Home().PetArray[0]));
    EXPECT_TRUE(HasEarned("acScentDBMany") && HasEarned("acWasabi"));
}
