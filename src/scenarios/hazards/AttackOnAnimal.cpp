// Every attack of the hero on a dog, a cat or a small pet.
#include <algorithm>

#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "data/SmallPets.h"
#include "data/WordInUse.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/hazards/AttackCard.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
using SITUATION = CUSTOM_ATTACK_ANIMAL_SITUATION;

// The answer runs the whole attack through `Chosen`: the blow is aimed, misses or hits, a living
// victim answers, rabies may pass over, and then it is told. `blow` carries the state between
// these steps, and `Narrate` comes last because `Hit` may have made the blow a deadly one.
class ScenarioCustomAttackOnAnimal final : public AttackCard {
public:
    static constexpr const char* Name = "ScenarioCustomAttackOnAnimal";
    ScenarioCustomAttackOnAnimal(AnyAnimal victim, SITUATION situation, bool canRetaliate)
        : AttackCard(Name, victim, situation == SITUATION::ACTIVITY),
          victim(victim),
          isSelfDefense(situation == SITUATION::RESPONSE_TO_ATTACK),
          canRetaliate(canRetaliate) {}

private:
    void Tell() override {
        AskHow(DataHub::GetRandomCustomAttackAnimalBodyPartForAnimalAndGender.Several(victim->Kind(), victim->Gender));
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        blow = Aim(answers, victim->GetFightStrengthAttribute());
        if (!Misses())
            Hit();
        else if (!isSelfDefense)
            Apply({.Discipline = -2, .Karma = -2, .Someone = -4});

        if (!blow.Kills) LetVictimAnswer();
        if (PassesOnRabies(blow)) FollowWith(InfectWithRabies(victim));
        victim->HeroAgeAtLastAttackedByHero = Hero().Age;
        Narrate(blow,
                {"That one landed!", "That was alpha", "I come with the heat", "MWAHAHA!", "Keeping them in line"});
    }

    // A stronger hero rolls against 30, an equal or weaker one against 50. With wiliness 20 the
    // first can't miss, while the second misses on anything above 30. The roll is new at each
    // call, so ask once for a blow.
    bool Misses() const { return Hero().Att_wiliness + 10 < GetRandomNumber(0, StrengthOverVictim() > 0 ? 30 : 50); }

    void Hit() {
        blow.Land();
        // Whole numbers: a score of 7 makes a harm of 3. A small pet's liking drops by that much,
        // a dog's or cat's by a flat 4, or not at all in self-defense.
        const int harm = blow.Score / 2;
        Apply({.Discipline = -3,
               .Karma = -3,
               .Someone = victim.Pet      ? -harm
                          : isSelfDefense ? 0
                                          : -4,
               .TheirHealth = victim->GetHealthImpactForAttackDamageScore(harm)});
        // Comes after `Apply`, so that `IsFatal` sees the health this very blow has left.
        IsFatal() ? Kill() : ShiftRespect();

        const int offense = blow.Damage > 80 ? 5 : blow.Damage > 50 ? 4 : 3;
        AnswerTo(Home().GetMainDisciplinarianHuman(), offense,
                 (blow.Kills ? "killing " : "fighting with ") + victim->GetNameTheAnimalString());
        // The kind is tested first, because a dog or cat has no `Pet` whose breed could be read.
        const bool isTiger = victim->Kind() == PET_ANIMAL::BIG_CAT && DataHub::TIGER.IsIn(victim.Pet->Breed);
        if (isTiger && DataHub::BITE.IsIn(blow.Move)) Earn("acTigerBite");
    }

    // ---- The victim dies

    bool IsFatal() const {
        if (!MayKill(victim)) return false;
        // Rolls anew at each call. A blow of 60 on a victim without health thus gets two chances:
        // by the strength of both, and if that fails, by the hero's alone.
        const auto isStrongEnough = [this] { return Hero().GetFightStrengthAttribute() > GetRandomNumber(0, 100); };
        if (blow.Damage > 50 && isStrongEnough() && victim->GetFightStrengthAttribute() < GetRandomNumber(0, 100)) {
            return true;
        }
        return blow.Damage > 20 && victim->Att_health < 1 && isStrongEnough();
    }

    void Kill() {
        const int respect = victim.Pet ? RespectForKillingPet() : 5;  // while it still has its rank
        blow.Kill();
        victim.Pet ? victim.Pet->UpdateDeathAfterBeingKilledByHero()
                   : victim.SuperPet->Script->Death.UpdateAfterBeingKilledByHero();
        // The animal has to outlast this call: its respect is read just below, and `Chosen` still
        // writes to it.
        KillAnimal(victim);

        Apply({.Respect = respect, .Karma = -5});
        Hero().Att_respect = std::max(Hero().Att_respect, victim->Att_respect);
        Life->NumKilledAnimals++;
        Home().HeroAgeAtLastKilledAnimal = Hero().Age;
    }

    int RespectForKillingPet() const {
        const float gap = StrengthOverVictim();
        const bool outranksHero = victim->KnowsRank() && Home().GetDominanceHierarchyRank(victim.Pet) <
                                                             Home().GetDominanceHierarchyRank(&Hero());
        // Killing one that is neither stronger nor of higher rank brings 1, or costs 1 from a gap
        // of 20 on. Otherwise the victim's strength sets the reward: 60 brings 4. A lower rank
        // number stands higher.
        if (gap >= 0 && !outranksHero) return gap < 20 ? 1 : -1;
        const float strength = victim->GetFightStrengthAttribute();
        return strength > 90 ? 6 : strength > 75 ? 5 : strength > 50 ? 4 : strength > 35 ? 3 : 2;
    }

    // ---- It lives

    // Taking on one's betters earns respect, and bullying costs it.
    int RespectForFighting() const {
        if (victim->Kind() == PET_ANIMAL::BIG_CAT || victim->Kind() == PET_ANIMAL::PRIMATE) return 5;
        const float strength = StrengthOverVictim();
        const float standing = Hero().Att_respect - victim->Att_respect;
        // The smaller of the two advantages counts, so being behind in one is enough to make the
        // attack brave: 40 ahead in strength but 30 behind in respect gives a lead of -30 and a
        // gain of 3.
        const float lead = std::min(strength, standing);
        if (lead < 10) return lead < -50 ? 4 : lead < -25 ? 3 : lead < 0 ? 2 : 1;
        if (isSelfDefense) return 0;
        return strength > 50 || standing > 50 ? -3 : strength > 30 || standing > 10 ? -2 : -1;
    }

    // What one gains the other loses, but a bully pays only once in an age-up.
    void ShiftRespect() {
        const int respect = RespectForFighting();
        // A gain is applied each time and marks the age too, so bullying later in that age-up
        // costs the hero nothing. The victim's side shifts regardless.
        if (respect > 0 || Life->AgeAtLastRespectImpactFromAttackingAnimal != Hero().Age) {
            Apply({.Respect = respect});
            Life->AgeAtLastRespectImpactFromAttackingAnimal = Hero().Age;
        }
        Apply({.TheirRespect = -respect});
    }

    void LetVictimAnswer() {
        // One answer at most. A victim that would strike back but isn't allowed to does nothing,
        // for the other branches are then skipped.
        if (victim->WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(blow.Damage)) {
            if (canRetaliate) FollowWith(ScenarioRegistry::Make("ScenarioAnimalAttackInbound", victim));
        } else if (victim->WillSubmitInResponseToOffenseScore(5) &&
                   victim->HeroAgeAtLastSubmissionInbound != Hero().Age) {
            FollowWith(AnimalSubmissionInbound(victim, {.IsReaction = true, .CanRetaliate = true}));
        } else if (victim->HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) {
            victim->HeroDominanceStatus = DOMINANCE_STATUS::EQUAL;
        }
    }

    float StrengthOverVictim() const { return StrengthOver(victim->GetFightStrengthAttribute()); }

    const AnyAnimal victim;
    const bool isSelfDefense, canRetaliate;
    Blow blow;
};
const Registered<ScenarioCustomAttackOnAnimal> card;

}  // namespace

std::shared_ptr<Scenario> CustomAttackOnAnimal(AnyAnimal animal, SITUATION situation, bool canRetaliate) {
    return std::make_shared<ScenarioCustomAttackOnAnimal>(animal, situation, canRetaliate);
}

}  // namespace Tavrine
