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

// One test for each sample: EveryCard/Sampled.ReadsWellAndKnowsWhereItBelongs/trombone.
class Sampled : public CardTest, public testing::WithParamInterface<size_t>, UIManager {
protected:
    Sampled() { game.Screen = this; }
    ~Sampled() override { game.Screen = noScreen; }

private:
    void ShowAlert(AlertOptions alert) override {
        ExpectReadable(alert.Message);
    }  // a form's objection, left unanswered

    UIManager* const noScreen = game.Screen;
};

TEST_P(Sampled, ReadsWellAndKnowsWhereItBelongs) {
    const CardSample& sample = CardSamples()[GetParam()];
    const int errors = Log::ErrorCount();
    for (int round = 0; round < 8; round++) {
        Begin(sample.Home, round < 4 ? GAME::RUVALEN : GAME::MIVESSA);
        Show(sample.Make());
        ASSERT_TRUE(IsShowing());
        for (; IsShowing(); Choices().empty() ? Close() : game.Chain.Choose(round % Choices().size())) {
            EXPECT_FALSE(Shown().Title.empty());
            EXPECT_FALSE(Body().empty() && Shown().Table.empty() && Shown().InputFieldArray.empty() &&
                         !Shown().MiniGameData && Shown().ClassName != std::string("ScenarioDeathHero"));
            ExpectReadable(Body());
            for (const std::string& choice : Choices()) ExpectReadable(choice);
        }
        ExpectReadable(Log());
    }
    EXPECT_EQ(Log::ErrorCount(), errors);

    Begin(sample.Home);
    const Card card = sample.Make();
    Hero().SwitchToHabitat(*Hero().PlaceOfResidence->CreateNewHabitatOfType(HABITAT::STREET));
    EXPECT_EQ(card->StillFits(), sample.OutlastsMove);
}

INSTANTIATE_TEST_SUITE_P(EveryCard, Sampled, testing::Range<size_t>(0, CardSamples().size()), [](const auto& info) {
    std::string name = CardSamples()[info.param].Name;
    std::ranges::replace(name, '-', '_');
    return name;
});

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
        EXPECT_TRUE(shown.contains(name)) << name << " needs its line in tools/shots/cards/";
    }
}
