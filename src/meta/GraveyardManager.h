#pragma once

#include <string>
#include <vector>

#include "content/Edition.h"
#include "core/saving/Pool.h"
#include "meta/Grave.h"

namespace Tavrine {

class Life;

// The graves of all finished lives, whatever slot they were lived in, and the ribbons that they earned.
class GraveyardManager {
public:
    static GraveyardManager& SharedGraveyardManager();

    std::vector<Grave*> GraveArray;  // in order of death, the oldest first

    void LoadGraves();
    void SaveGraves();

    // Judges the current life and buries its hero. Nothing comes of `hauntGame`: no ghost has a grave.
    void AddGraveForCurrentLifeAndWillHauntGame(bool hauntGame);

    // The newest grave of that hero, or null.
    Grave* GetLastGraveOfHero(const std::string& metaHeroID) const;
    // A death was undone: the hero's newest grave goes. Other lives keep theirs.
    void RemoveLastGraveOfHero(const std::string& metaHeroID);

    // ---- Families: lives that descend from each other

    // Each hero's newest grave, in the order in which the heroes first died.
    std::vector<Grave*> GravesWithGenerationID(const std::string& generationID) const;

    // ---- Ribbons

    static BADGE_TYPE GetBadgeForLife(Life& life);
    static std::string GetStringForBadge(BADGE_TYPE badge, SUPER_PET_TYPE species = GameReference::EditionSpecies());
    static std::string GetShortDescriptionForBadge(BADGE_TYPE badge);
    static std::vector<BADGE_TYPE> GetAllBadges();
    std::vector<BADGE_TYPE> GetAllBadgesWithEarnedFirst() const;
    static int NumPossibleBadges();
    int NumBadgesEarned() const;
    bool HasUserEarnedBadge(BADGE_TYPE badge) const;
    int GetEarliestGraveIndexForBadge(BADGE_TYPE badge) const;  // -1: never earned

    // ---- Nothing in the game asks for this today

    bool LastPlayedGraveBulldozed() const;

    int NumberOfUniqueHeroGravesWithGenerationID(const std::string& generationID) const;
    static bool ShouldObfuscateBadge(BADGE_TYPE badge) { return false; }
    // Exactly one grave has it.
    bool NewlyEarnedBadge(BADGE_TYPE badge) const;

private:
    GraveyardManager() { LoadGraves(); }
    Pool objects;
};

}  // namespace Tavrine
