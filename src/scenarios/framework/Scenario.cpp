#include "scenarios/framework/Scenario.h"

#include "core/GameManager.h"
#include "core/saving/FieldVisitor.h"

namespace Tavrine {

Scenario::Scenario(const char* className) : ClassName(className), Life(GameManager::Inst().Life) {}

Scenario::Scenario(std::string title, std::string body, std::shared_ptr<Scenario> next)
    : Scenario("Scenario") {
    FeedbackStyleScenario = true;
    HasDismissButton = true;
    ExteriorTitle = "";
    Title = std::move(title);
    Body = std::move(body);
    NextScenario = std::move(next);
}

Scenario::~Scenario() {
    // A long chain is taken apart card by card: nested destructors could run out of stack.
    std::shared_ptr<Scenario> next = std::move(NextScenario);
    while (next && next.use_count() == 1) next = std::move(next->NextScenario);
}

void Scenario::FollowWith(std::shared_ptr<Scenario> card) {
    if (!card) return;
    Scenario* last = card.get();
    while (last->NextScenario) last = last->NextScenario.get();
    last->NextScenario = std::move(NextScenario);
    NextScenario = std::move(card);
}

void Scenario::EndWith(std::shared_ptr<Scenario> card) {
    NextScenario = std::move(card);
}

std::string Scenario::EmojiString() const {
    return "";
}
std::string Scenario::FocusName() const {
    return "";
}
std::string Scenario::FocusEmojiString() const {
    return "";
}
std::string Scenario::FocusExteriorTitle() const {
    return "";
}

void ScenarioTimestamp::Fields(FieldVisitor& visit) {
    visit("ScenarioName", ScenarioName);
    visit("HeroAge", HeroAge);
}

std::string ScenarioTimestamp::Description() const {
    return "Age " + std::to_string(HeroAge) + ": " + ScenarioName;
}

}  // namespace Tavrine
