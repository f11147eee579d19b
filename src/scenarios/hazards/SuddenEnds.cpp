// Ways in which a life may end before its time.
#include "content/HabitatMoves.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "scenarios/framework/StoryCard.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// The player gives up, from the list of activities.
class ScenarioSuicide final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioSuicide";
    ScenarioSuicide() : StoryCard(Name, GameManager::Hero()) {}

private:
    enum { CONTINUE, SURRENDER };

    void Tell() override {
        Title = "Surrender";
        HasDismissButton = true;
        Show("Don't give up on <hero-name>!");
        // Only surrendering asks for confirmation. Its question is put on the choice directly, so
        // the hero's name is filled in here with Parse().
        ChoiceArray = {{.Id = CONTINUE,
                        .Title = "Continue this life",
                        .IsDefaultStyle = true,
                        .CollapseAnyOpenListsWhenSelected = false},
                       {.Id = SURRENDER,
                        .Title = "Surrender",
                        .ConfirmationString = Parse("Are you sure you want to surrender the life of <hero-name>?")}};
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        // Any other answer leaves the life and its log as they were.
        if (id != SURRENDER) return;
        // Logged before the life ends, because the grave takes a copy of the log. The hero's death
        // card adds no line of its own for this kind of death.
        Log("I surrendered.");
        EndLife(SUPER_PET_DEATH_TYPE::SUICIDE);
    }
};
const Registered<ScenarioSuicide> surrender;

// Once in a life at most. It makes the hero perfect or a wreck, and a wreck may die of it.
class ScenarioLightningStrike final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioLightningStrike";
    ScenarioLightningStrike() : StoryCard(Name) {}

    // Static, because it is asked before there is a card; that is why it takes the life from the
    // GameManager.
    static bool ScenarioIsEligibleForRandomPush() {
        static constexpr std::pair<HABITAT, int> ONE_IN[] = {
            {HABITAT::HOUSEHOLD, 6}, {HABITAT::STREET, 3}, {HABITAT::SHELTER, 10}};
        // Inside a card the plain name Life means the current life, so the type needs its
        // namespace.
        const Tavrine::Life& life = *GameManager::Inst().Life;
        for (const auto& [habitat, odds] : ONE_IN) {
            if (habitat != life.Habitat->HabitatType) continue;
            // The upper bound is not drawn, so a household's 6 means 0 to 5 and one chance in six.
            // The count of earlier showings keeps it to once in a life.
            return GetRandomNumber(0, odds) == 0 && life.PresentedCountForScenario(Name) == 0;
        }
        // A habitat that isn't in the table has no lightning at all.
        return false;
    }

private:
    void Tell() override {
        ExteriorTitle = "Victim";
        Title = "Lightning Strike";
        Damage = 1;
        CustomSoundFileName = "kv9_sndThunder.aiff";
        // There may be no fitting circumstance, and then the text falls back on its own opening
        // words.
        const auto* when = DataHub::GetRandomCircumstanceOutdoor(HeroSpecies(), Home().HabitatType,
                                                                 Arg::HasEncounter{false}, Arg::HasChild{true});
        Say((when ? when->Snippet : "Out of the blue") + ", you were struck by lightning!",
            "I was struck by lightning!");

        // Draws 0 or 1, so good and bad luck are equally likely.
        const bool isBad = GetRandomNumber(0, 2) == 1;
        Strike(isBad ? -6 : 6);
        // Only a bad strike can kill. With a wiliness of 40 the draws 41 to 99 are fatal, 59 in
        // 100. The result is kept for Closed().
        willDie = isBad && Hero().Att_wiliness < GetRandomNumber(0, 100);
        // A fatal strike gets neither text: the card stops at the lightning, and the death tells
        // the rest.
        if (!isBad)
            Say("You got up healthier, cleverer and better looking.", "It was just what I had needed.");
        else if (!willDie)
            Say("It took your health, your wits and your looks.", "It took my health, my wits and my looks.");
        Earn("acLightning");
    }

    // One signed score serves both outcomes: 6 lifts the hero and its standing with everybody at
    // home, -6 lowers them. It takes effect while the card is being told, before any death.
    void Strike(int score) {
        SimSuperPetHero& hero = Hero();
        hero.ImpactRespect(score);
        hero.ImpactAppearance(score);
        hero.ImpactHealth(score);
        hero.ImpactIntelligence(score);
        hero.ShortTermImpactAttention(score);
        Home().ImpactAllHumanRelationshipStrengths(score);
        Home().ImpactAllAnimalRelationshipStrengths(score);
        hero.ImpactRespect(score);
    }

    void Closed() override {
        // The death waits for the card to close, so that the strike is told before the life ends.
        if (willDie) EndLife(SUPER_PET_DEATH_TYPE::LIGHTNING);
    }

    // Stays false after a good strike or one that was survived, so closing the card then does
    // nothing more.
    bool willDie = false;
};
const Registered<ScenarioLightningStrike> lightning;

// It follows the card that has frightened the hero to death.
class ScenarioFatalHeartAttack final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioFatalHeartAttack";
    ScenarioFatalHeartAttack() : StoryCard(Name) {}

private:
    void Tell() override {
        ExteriorTitle = "Disease";
        Title = "Heart Attack";
        Say("You have suffered a massive heart attack!", "I suffered a massive heart attack!");
    }

    // There is no roll here: whoever queues this card has already decided on the death, and
    // closing it carries that out.
    void Closed() override { EndLife(SUPER_PET_DEATH_TYPE::HEART_ATTACK); }
};
const Registered<ScenarioFatalHeartAttack> heartAttack;

}  // namespace
}  // namespace Tavrine
