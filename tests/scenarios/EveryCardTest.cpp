#include "CardTest.h"
#include "core/Log.h"

using namespace Tavrine;

using EveryCard = CardTest;

static void ExpectReadable(const std::string& text) {
    for (const char* gap : {"<", ">", "  ", " ,", " .", ",.", ",,", "\n\n\n"}) {
        EXPECT_EQ(text.find(gap), text.npos) << text;
    }
    EXPECT_FALSE(!text.empty() && text[0] >= 'a' && text[0] <= 'z') << text;
}

TEST_F(EveryCard, ReadsWellWhateverIsAnswered) {
    const int errors = Log::ErrorCount();
    for (const CardSample& sample : CardSamples()) {
        SCOPED_TRACE(sample.Name);
        for (int round = 0; round < 8; round++) {
            Begin(sample.Home, round < 4 ? GAME::RUVALEN : GAME::MIVESSA);
            Show(sample.Make());
            ASSERT_TRUE(IsShowing());
            for (; IsShowing(); Choices().empty() ? Close() : game.Chain.Choose(round % Choices().size())) {
                EXPECT_FALSE(Shown().Title.empty() || Body().empty());
                ExpectReadable(Body());
                for (const std::string& choice : Choices()) ExpectReadable(choice);
            }
            ExpectReadable(Log());
        }
    }
    EXPECT_EQ(Log::ErrorCount(), errors);
}

TEST_F(EveryCard, StandsInTheGallery) {
    std::set<std::string> shown;
    for (const CardSample& sample : CardSamples()) {
        Begin(sample.Home);
        shown.insert(sample.Make()->ClassName);
    }
    for (const ScenarioClass* card : ScenarioRegistry::All()) {
        const std::string name = card->Name;
        const bool belongsToATest = !name.starts_with("Scenario") || name.ends_with("Test");
        if (belongsToATest || card->Presentation != SCENARIO_PRESENTATION::CARD) continue;
        EXPECT_TRUE(shown.contains(name)) << name << " needs its line in tools/shots/CardSamples.cpp";
    }
}

// Cards about the hero itself, about a move and about the dead make sense anywhere.
TEST_F(EveryCard, ThatIsNewsOfTheHomeIsSkippedOnceTheHeroHasLeft) {
    Strings anywhere;
    for (const CardSample& sample : CardSamples()) {
        Begin(sample.Home);
        const Card card = sample.Make();
        Hero().SwitchToHabitat(*Hero().PlaceOfResidence->CreateNewHabitatOfType(HABITAT::STREET));
        if (card->StillFits()) anywhere.push_back(sample.Name);
    }
    EXPECT_EQ(anywhere,
              (Strings{"move", "rehomed", "left-at-shelter", "hero-ill", "hero-cured", "death-of-person",
                       "death-of-neighbor", "death-of-pet", "mourning", "lightning", "heart-attack", "surrender"}));
}
