#include "core/GameManager.h"
#include "core/Sounds.h"
#include "lists/LifeInterface.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "scenarios/framework/StoryCard.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {
namespace {

// The last card of every life. The hero is dead and buried; now the log gets its last line, and the grave the whole log.
// The window plays the death instead of showing a card.
class ScenarioDeathHero final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioDeathHero";
    static constexpr auto Presentation = SCENARIO_PRESENTATION::HERO_DEATH;
    ScenarioDeathHero() : StoryCard(Name) {}

private:
    void Tell() override {
        const SimSuperPetDeath& death = Life->Death;
        Title = Hero().Name.Name;
        if (death.DeathType == SUPER_PET_DEATH_TYPE::SUICIDE) {
            Show("You surrendered.");
        } else {
            Say(FillPronoun(death.DescriptiveSentence, "<I/you>"));
            WriteLog();
            DeathAnimation = true;
            ColorScheme = SCENARIO_COLOR_SCHEME::DEATH;
            Earn("acCompleteLife");
        }

        AddRow("Age", std::to_string(death.AgeAtDeath));
        GraveyardManager& graveyard = GraveyardManager::SharedGraveyardManager();
        if (Grave* grave = graveyard.GetLastGraveOfHero(Life->MetaHeroID)) {
            AddRow("Ribbon", grave->BadgeString());
            grave->LogArray = Life->LifeLog.LogArray;
            graveyard.SaveGraves();
        }
        Offer(0, "Continue");

        UIManager& screen = *GameManager::Inst().Screen;
        screen.PlaySound(SOUND::DEATH);
        SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
        LifeInterface::RefreshUI();
        screen.HideBoosts();
    }
};

const Registered<ScenarioDeathHero> card;

}  // namespace
}  // namespace Tavrine
