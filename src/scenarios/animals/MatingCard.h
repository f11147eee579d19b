#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "scenarios/framework/ActCard.h"

namespace Tavrine {

// A card about mating. It is only ever shown to a grown hero and about grown animals, onlookers too: the two searches
// below find no others.
class MatingCard : public ActCard {
public:
    bool StillFits() override;

protected:
    explicit MatingCard(const char* className, AnyAnimal other = {}, std::span<const OwnAct> ownActs = {});

    bool IsWithOffspring() const;  // then the titles are plain

    // The grown dogs and cats of the hero's home that pass a test, without its offspring; none for a hero that is young
    // itself.
    using AnimalTest = std::function<bool(const SimSuperPet&)>;
    static std::vector<SimSuperPet*> GrownAnimals(const AnimalTest& fits);
    // The one of them that has the most of something, the first of equals; null when there is none.
    static SimSuperPet* GrownAnimalWithMost(float SimSuperPet::*attribute, const AnimalTest& fits);
    // Among suitors it is the last of equals.
    static SimSuperPet* MostRespected(const std::vector<SimSuperPet*>& suitors);

    static bool IsOfHerosSpecies(const SimSuperPet& animal);
    static bool IsEntireMale(const SimSuperPet& animal);

    // Whether a mating takes, as far as each of the two goes.
    static bool IsPotent(const SimSuperPet& male);
    static bool IsFertile(const SimSuperPet& female);
    static void AddFather(SimSuperPet& female, SimSuperPet& male);  // of her next litter

    // A rabid hero gives it to the partner; a rabid partner gives it to a hero that isn't wily. The cards follow.
    void ShareRabies(SimSuperPet& partner);

    static constexpr const char* SOUND_OF_IT = "kv9_sndHookupMale.aiff";
};

// The hero has been turned down and may be rude about it. `rivalsTurn` follows unless the hero attacks; it may be null.
std::shared_ptr<Scenario> MateRejectionChoices(SimSuperPet& mate, std::shared_ptr<Scenario> rivalsTurn = nullptr);
// What another male makes of a female in heat: she takes him, or thinks too much of herself for it.
std::shared_ptr<Scenario> RivalsTurn(SimSuperPet& female, SimSuperPet& male);
// A male wants the hero. `backup` tries next if she turns him away; it may be null.
std::shared_ptr<Scenario> FemaleHeroMateInbound(SimSuperPet& mate, SimSuperPet* backup = nullptr);

}  // namespace Tavrine
