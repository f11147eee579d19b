// Whose street it is, and what there is to eat on it.
#include <cmath>

#include "scenarios/framework/StoryCard.h"
#include "scenarios/framework/Voices.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

constexpr int CLAIM_TO_THE_STREET = 5;  // as a challenge and as an offense, the gravest

// The street's top animal tells the hero to go. Refusing ends in the animal backing down or
// attacking, leaving moves the hero to a new street, and attacking goes on to a separate attack
// card.
class ScenarioStreetAnimalKicksOutHero final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioStreetAnimalKicksOutHero";
    // The animal may be left out, as with a random push; Tell then picks one through GetAnimal.
    explicit ScenarioStreetAnimalKicksOutHero(AnyAnimal animal = {}) : HomeCard(Name, animal) {}

    static bool ScenarioIsEligibleForRandomPush() { return Now::IsAt(HABITAT::STREET) && GetAnimal(); }

    // Without a subject there must still be a candidate, or Tell would have nobody to speak about.
    bool StillFits() override { return HomeCard::StillFits() && (Subject() || GetAnimal()); }

private:
    enum { REFUSE, LEAVE, ATTACK };

    // The street's top animal, if it dislikes the hero and has reason to fear it. Nobody bothers with the last in rank.
    static AnyAnimal GetAnimal() {
        const SimHabitat& street = Now::Home();
        const SimSuperPetHero& hero = Now::Hero();
        const AnyAnimal top = street.GetTopAnimalInDominanceHierarchy();
        // The rank is compared with the number of living animals: with four in that list, rank 5
        // counts as last and rank 4 does not.
        const bool isLast = street.GetDominanceHierarchyRank(&hero) > std::ssize(street.GetAllAliveAnimals());
        if (top.SuperPet == &hero || isLast) return {};
        // Close means a gap below 20 in either direction: 60 against 79 passes, 60 against 80 does
        // not.
        const bool isClose = std::abs(top->GetFightStrengthAttribute() - hero.GetFightStrengthAttribute()) < 20;
        return isClose && top->HeroRelationshipStrength < 15 ? top : AnyAnimal();
    }

    void Tell() override {
        if (!Subject()) About(GetAnimal());
        CustomSoundFileName = Voices::Angry(Subject().Animal);
        ExteriorTitle = "Conflict";
        Title = "Territory";
        FocusMood = SCENARIO_MOOD::ANGRY;
        // The name is stored while the hero still lives here. Chosen and Leave use <street> again,
        // also in the lines about the new home.
        Texts.Set("street", Home().Name);
        Show("<someone> is trying to kick you off of <street> and force you to find a new street to live on.");
        Ask("What will you do?");
        Offer(REFUSE, "Refuse to leave");
        Offer(LEAVE, "Leave peacefully");
        if (MayAttack(Subject())) Offer(ATTACK, "Attack <him/her>");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        // Every answer costs this much. Leave takes another 4, so going peacefully costs 8
        // happiness in all.
        Apply({.Happiness = -4});
        // Leave writes its own log line, so it branches off before the one below.
        if (id == LEAVE) return Leave();
        Log("<someone> tried to kick me off of <street>.");
        if (id == REFUSE) return Refuse();
        Apply({.Discipline = 3, .Someone = -5});
        FollowWith(CustomAttackOnAnimal(Subject().Animal,
                                        CUSTOM_ATTACK_ANIMAL_SITUATION::RESPONSE_TO_BEING_KICKED_OFF_STREET));
    }

    void Refuse() {
        // Refusing earns 2 respect at once, and the outcome is added to it: 2 + 4 = 6 if the
        // animal backs down, 2 - 4 = -2 if it attacks.
        Apply({.Respect = 2});
        if (Subject().Animal->WillBackDownFromHeroAfterBeingChallengedWithScore(CLAIM_TO_THE_STREET)) {
            Apply({.Respect = 4, .TheirRespect = -2});
            FollowWith(ScenarioRegistry::Make("ScenarioAnimalAggressionBackDown", Subject()));
        } else {
            Apply({.Respect = -4});
            FollowWith(ScenarioRegistry::Make("ScenarioAnimalAttackInbound", Subject()));
        }
    }

    void Leave() {
        Apply({.Respect = -5, .Happiness = -4});
        Subject().Animal->HeroAgeAtLastKickedHeroOut = Hero().Age;  // it will be waiting if the hero comes back
        // ScenarioWander reads the same field, so a hero driven out at this age can't also go
        // looking for a new street before the next one.
        Life->AgeAtLastWanderedToNewStreet = Hero().Age;
        SimHabitat& street = Homes::NewStreet();
        Texts.Set("new-street", street.Name);
        Result(
            {"Off the block", "A new hood", "A change of scenery", "I'll GLADLY leave", "Don't have to tell me twice"},
            "You left <street> and found a new home on <new-street>.");
        Log("<someone> drove me off of <street>. I found a new home on <new-street>.");
        FollowWith(TransitionToNewHabitat(street));
    }
};
const Registered<ScenarioStreetAnimalKicksOutHero> kicksOutHero;

// The hero has spoken. Whether the other one goes shows when the card is closed.
class ScenarioStreetKickOutAnimal final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioStreetKickOutAnimal";
    explicit ScenarioStreetKickOutAnimal(AnyAnimal animal) : HomeCard(Name, animal), animal(animal) {}

private:
    void Tell() override {
        BeDeed({"Get outta 'ere!!", "I banish thee", "Never to return", "Be gone by sundown", "Sick of their face"});
        Say("<you/I> kicked <someone> off of " + Home().Name + ".");
    }

    void Closed() override {
        Apply({.Someone = -6});
        // The animal goes without a further card text from here. The 6 points of liking are lost
        // either way, since they are taken before the question is settled.
        if (animal->WillAllowHeroToKickOffStreet()) return HabitatSteps::SendAway(Home(), animal);
        Apply({.Respect = -4, .TheirRespect = 4});
        // An attack comes on top of the refusal and doesn't replace it: the result and the log
        // line below follow in both cases.
        if (animal->WillAttackInResponseToOffenseScore(CLAIM_TO_THE_STREET)) {
            FollowWith(ScenarioRegistry::Make("ScenarioAnimalAttackInbound", animal));
        }
        Result({"Ouch"}, "<someone> refused to leave!");
        Log("<he/she> refused to leave!");
    }

    // Kept from the constructor because Closed needs it after the card has been told.
    const AnyAnimal animal;
};
const Registered<ScenarioStreetKickOutAnimal> kickOutAnimal;

class ScenarioStreetScavengePush final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioStreetScavengePush";
    ScenarioStreetScavengePush() : HomeCard(Name) {}

    // All four conditions must hold. Health of exactly 50 still counts as hungry, and with three
    // earlier showings the card may come once more, but not after a fourth. The scavenging game
    // must lie more than 5 age-ups back, so the card doesn't push the hero into it again too soon.
    static bool ScenarioIsEligibleForRandomPush() {
        return Now::IsAt(HABITAT::STREET) && Now::Hero().Att_health <= 50 &&
               Now::Life().PresentedCountForScenario(Name) <= 3 &&
               Now::Life().AgeUpsSinceScenario("ScenarioGameScavenge") > 5;
    }

private:
    enum { SCAVENGE, RESIST };

    void Tell() override {
        ExteriorTitle = "Street";
        Title = "Hunger";
        Say("You're really hungry and are thinking about scavenging for food.", "I suffered from hunger.");
        Show("What will you do?");
        Offer(SCAVENGE, "Try to scavenge");
        Offer(RESIST, "Resist the urge");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == RESIST) return Apply({.Discipline = -2});
        Log("I decided to scavenge for food.");
        FollowWith(ScenarioRegistry::Make("ScenarioGameScavenge"));
    }
};
const Registered<ScenarioStreetScavengePush> scavenge;

}  // namespace
}  // namespace Tavrine
