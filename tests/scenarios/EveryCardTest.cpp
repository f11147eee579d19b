/*
 * Plays the sample cards of the gallery with each of their answers, reads the texts that come up,
 * and checks that the gallery covers achievements, random cards and card classes. PlayThrough does
 * the main work: it rebuilds one seeded world for each answer, so that differences between the
 * logs come from the answers. The fixture is also the game's screen, which lets it read alerts.
 * The named sets hold the exceptions to the rules, and a card that breaks a rule on purpose needs
 * its entry there.
 */
#include "CardTest.h"
#include "data/TextMemory.h"
#include "meta/AchievementManager.h"
#include "meta/GraveyardManager.h"

using namespace Tavrine;

// Finds what a badly filled text leaves behind: a placeholder's bracket, doubled spaces or stray
// punctuation, as in "Ann , sat". A text may be empty or begin with a digit or a quotation mark,
// but not with a small letter.
static void ExpectReadable(const std::string& text) {
    for (const char* gap : {"<", ">", "  ", " ,", " .", ",.", ",,", "\n\n\n"}) {
        EXPECT_EQ(text.find(gap), text.npos) << text;
    }
    EXPECT_FALSE(!text.empty() && text[0] >= 'a' && text[0] <= 'z') << text;
}

// These offer something and don't ask.
static const std::set<std::string> OFFERS = {
    "ScenarioDeathHuman", "ScenarioDeathPet",         "ScenarioDeathSuperPet",         "ScenarioEscapeOpportunityPull",
    "ScenarioSuicide",    "ScenarioDevSwitchHabitat", "ScenarioWitchDoctorTreatments",
};

// With one of their answers the hero lets things be, and the log has nothing to add.
static const std::set<std::string> CAN_BE_LET_BE = {
    "ScenarioAnimalSubmissionInbound",
    "ScenarioBoost",
    "ScenarioFemaleHeroHeat",
    "ScenarioHouseholdAnimalNew",
    "ScenarioKennelPush",
    "ScenarioMateRejectionChoices",
    "ScenarioPartyDrug",
    "ScenarioScriptEventOwnerComesOut",
    "ScenarioScriptEventOwnerGenderIdentity",
    "ScenarioShelterSuperPetNew",
    "ScenarioStreetPetNew",
    "ScenarioStreetScavengePush",
    "ScenarioStreetSuperPetNew",
    "ScenarioSuicide",
    "ScenarioTrickPush",
};

// Plays samples and reads all that comes.
class EveryCard : public CardTest, UIManager {
protected:
    EveryCard() { game.Screen = this; }
    // Without this the game would keep a pointer to a fixture that is gone.
    ~EveryCard() override { game.Screen = noScreen; }

    // In one world, with each answer to the sample's own card.
    void PlayThrough(const CardSample& sample, GAME edition);

private:
    void ExpectToSaySomething() const;
    void ShowAlert(AlertOptions alert) override {
        ExpectReadable(alert.Message);
    }  // a form's objection, left unanswered

    // Initialized before the constructor's body puts the fixture in its place, so it holds the
    // earlier screen.
    UIManager* const noScreen = game.Screen;
};

void EveryCard::PlayThrough(const CardSample& sample, GAME edition) {
    // Drawn once for the whole call. Seeding with it again before each answer repeats the same
    // world, while another call gets another one.
    const int world = GameReference::GetRandomNumber(0, 1'000'000);
    const GameVars player = game.GameVars;
    std::vector<std::string> logs;
    std::vector<size_t> last;  // the answers that no card follows
    std::string name;
    // The number of answers is known once the card is on show, so the loop starts with one round
    // and the body corrects the limit.
    for (size_t answer = 0, answers = 1; answer < answers; answer++) {
        // The seed has to come before Begin and Make, which both draw from it. Whatever else
        // outlasts a life, such as graves and remembered texts, is reset as well, or the second
        // answer would meet another world than the first.
        GameReference::SeedRandom(world);
        game.GameVars = player;  // the world depends on the lives that are behind them
        GraveyardManager::SharedGraveyardManager().GraveArray.clear();
        TextMemory::Begin();
        Begin(sample.Home, edition);
        Show(sample.Make());
        ASSERT_TRUE(IsShowing()) << sample.Name;
        name = Shown().ClassName;
        // A card without choices still gets its one round, in which it is closed.
        answers = std::max<size_t>(1, Shown().ChoiceArray.size());
        while (IsShowing()) {
            ExpectToSaySomething();
            // Cards further down the chain may have fewer choices, so the answer is wrapped
            // around: answer 3 takes choice 1 of two.
            if (Shown().MiniGameData)
                WinGame();
            else
                Choices().empty() ? Close() : game.Chain.Choose(answer % Shown().ChoiceArray.size());
            // Just the first step of each round is recorded, the log right after the answer. If
            // nothing is on show by then, the answer ended the chain and its log line is all the
            // player gets.
            if (logs.size() > answer) continue;
            logs.push_back(Log());
            if (!IsShowing()) last.push_back(answer);
        }
        ExpectReadable(Log());
    }
    if (CAN_BE_LET_BE.contains(name)) return;
    for (const size_t answer : last) {
        const auto adds = [&](const std::string& other) { return other.starts_with(logs[answer]); };
        EXPECT_EQ(std::ranges::count_if(logs, adds), 1)
            << name << " doesn't tell what was chosen, and isn't in CAN_BE_LET_BE: " << logs[answer];
    }
}

void EveryCard::ExpectToSaySomething() const {
    const std::string name = Shown().ClassName;
    // A form explains itself by its fields and a profile by its figures, so neither needs a body.
    const bool isForm = !Shown().InputFieldArray.empty();
    EXPECT_FALSE(Shown().Title.empty()) << name;
    if (!isForm && !name.starts_with("ScenarioProfile")) {
        EXPECT_FALSE(Body().empty() || Body() == "What will you do?") << name << " says nothing";
    }
    // "High five" has it on purpose.
    const bool hasStandIn = Shown().EmojiString() == "hand-raised" && !name.starts_with("ScenarioTrick");
    EXPECT_FALSE(hasStandIn) << name << " has no picture: it stands beside its name in src/emoji/CardEmoji.cpp";
    // Several choices call for a question, and the body has to end with it.
    const bool mustAsk = Shown().ChoiceArray.size() > 1 && !OFFERS.contains(name);
    EXPECT_TRUE(!mustAsk || Body().ends_with("?")) << name << " asks nothing, and isn't in OFFERS: " << Body();
    ExpectReadable(Body());
    for (const std::string& choice : Choices()) ExpectReadable(choice);
}

// One test for each sample: EveryCard/Sampled.ReadsWellAndKnowsWhereItBelongs/trombone.
class Sampled : public EveryCard, public testing::WithParamInterface<size_t> {};

TEST_P(Sampled, ReadsWellAndKnowsWhereItBelongs) {
    const CardSample& sample = CardSamples()[GetParam()];
    // Two worlds in each of two editions, so each answer is played four times.
    for (const GAME edition : {GAME::RUVALEN, GAME::MIVESSA}) {
        for (int world = 0; world < 2; world++) PlayThrough(sample, edition);
    }

    Begin(sample.Home);
    // Made before the move, so that the card has to notice that its surroundings have changed.
    const Card card = sample.Make();
    Hero().SwitchToHabitat(*Hero().PlaceOfResidence->CreateNewHabitatOfType(HABITAT::STREET));
    EXPECT_EQ(card->StillFits(), sample.OutlastsMove);
}

// GoogleTest accepts letters, digits and underscores in these names and wants each to be unique,
// hence the replaced hyphens.
INSTANTIATE_TEST_SUITE_P(EveryCard, Sampled, testing::Range<size_t>(0, CardSamples().size()), [](const auto& info) {
    std::string name = CardSamples()[info.param].Name;
    std::ranges::replace(name, '-', '_');
    return name;
});

// These need a long life, rare company or a certain text. The tests of their cards earn them.
static const std::set<std::string> RARE_ACHIEVEMENTS = {
    "acAttackClown",      "acBongBreak",        "acCompleteAll",
    "acEatBird",          "acFleabiscuit",      "acGetOtherFixed",
    "acGorillaAttack",    "acLionCuddle",       "acLiveTo15",
    "acLiveTo20",         "acLiveTo25",         "acMailmanKill",
    "acMateInterspecies", "acMateMany",         "acOffspringMany",
    "acOffspringMate",    "acRabiesGiveAnimal", "acRejectionReturnShelter",
    "acRollsRoyce",       "acScentDBMany",      "acScentMaleMultiple",
    "acShelterManyYears", "acSpaghetti",        "acStreetsMultiple",
    "acTigerBite",        "acTimeMachine",      "acToiletDrink",
    "acTrickMasterMany",  "acTrickMasterOne",   "acWasabi",
};

TEST_F(EveryCard, EarnsAllAchievementsButTheRareOnes) {
    std::set<std::string> missing;
    for (const auto& section : AllAchievements()) {
        for (const AchievementData& one : section.Achievements) {
            if (!RARE_ACHIEVEMENTS.contains(one.Achievement)) missing.insert(one.Achievement);
        }
    }
    // Chance decides what a round earns, so the gallery is played up to 100 times, with the
    // edition changing from round to round. It stops as soon as nothing is missing.
    for (int round = 0; round < 100 && !missing.empty(); round++) {
        for (const CardSample& sample : CardSamples()) PlayThrough(sample, static_cast<GAME>(round % 2));
        std::erase_if(missing, HasEarned);
    }
    EXPECT_EQ(missing, std::set<std::string>())
        << "No card of the gallery earns these. What is too rare for that belongs to RARE_ACHIEVEMENTS.";
}

// These wait for rare company, a cold owner, a whim or a second discount. The tests of their cards bring that about.
static const std::set<std::string> RARE_CARDS = {
    "ScenarioFemaleHeroThreesome",
    "ScenarioHouseholdOffspringLeave",
    "ScenarioMaleHeroThreesome",
    "ScenarioOwnerEmigration",
    "ScenarioPetStoreReturn",
    "ScenarioShelterDropOffFromHousehold",
    "ScenarioShelterDropOffFromPetStore",
    "ScenarioStreetAbandon",
};

TEST_F(EveryCard, OfTheLotteryMayComeInSomeWorldOfTheGallery) {
    std::set<std::string> missing;
    for (const ScenarioClass* card : ScenarioRegistry::All()) {
        const std::string name = card->Name;
        // A class without this function takes no part in the lottery. Here it is just tested for
        // being there; mayCome calls it, in a world where the answer means something.
        if (card->IsEligibleForRandomPush && !name.ends_with("Test") && !RARE_CARDS.contains(name))
            missing.insert(name);
    }
    const auto mayCome = [](const std::string& card) {
        return ScenarioRegistry::Find(card)->IsEligibleForRandomPush();
    };
    for (int round = 0; round < 30 && !missing.empty(); round++) {
        for (const CardSample& sample : CardSamples()) {
            Begin(sample.Home, static_cast<GAME>(round % 2));
            // Called for what it does to the world: a sample brings the company and circumstances
            // its card needs, and other cards may become eligible through them. The card itself is
            // dropped.
            sample.Make();
            std::erase_if(missing, mayCome);
        }
    }
    EXPECT_EQ(missing, std::set<std::string>())
        << "These never come at random. What is too rare for the gallery belongs to RARE_CARDS.";
}

TEST_F(EveryCard, StandsInTheGallery) {
    std::set<std::string> shown;
    for (const CardSample& sample : CardSamples()) {
        Begin(sample.Home);
        // The cards are made and not played, since the class name is all that is needed. A sample
        // still needs a world to build in, hence the Begin.
        shown.insert(sample.Make()->ClassName);
    }
    for (const ScenarioClass* card : ScenarioRegistry::All()) {
        const std::string name = card->Name;
        // Card classes defined by tests are registered too and have no place in the gallery.
        const bool belongsToATest = !name.starts_with("Scenario") || name.ends_with("Test");
        if (belongsToATest || card->Presentation != SCENARIO_PRESENTATION::CARD) continue;
        EXPECT_TRUE(shown.contains(name)) << name << " needs its line in tools/shots/cards/";
    }
}
