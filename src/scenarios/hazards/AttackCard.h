#pragma once

#include <string>
#include <vector>

#include "scenarios/framework/Acts.h"
#include "scenarios/framework/StoryCard.h"

namespace Tavrine {

// What the hero's attacks on a person and on an animal share: the player picks a move and a target, and one roll of the
// dice makes a blow of them. Whether it misses or kills, and what comes of that, each card says itself.
class AttackCard : public StoryCard {
public:
    bool StillFits() override { return IsSubjectAlive() && MayAttack(Subject()); }

protected:
    // `isOwnIdea`: it comes from a menu, and the player may think better of it.
    AttackCard(const char* className, ScenarioSubject victim, bool isOwnIdea);

    struct Blow {
        std::string Move;       // "bite"
        int Score = 0;          // 0 to about 10
        int Damage = 0;         // 0 to 100; 0 for a miss
        bool IsDeadly = false;  // sounds as if one could die of it
        bool Hits = false, Kills = false;

        void Land();
        void Kill();
    };

    // Fills in the card. The rows are body parts of the victim.
    template <class Row>
    void AskHow(const std::vector<const Row*>& bodyParts) {
        targets.clear();
        for (const Row* row : bodyParts) targets.push_back({row->BodyPart, row->DamageScore});
        AskHow();
    }

    // How hard the chosen attack will be, if it lands.
    Blow Aim(const ScenarioAnswers& answers, float victimsStrength);
    // The result and the log's line. The titles are those of a hit that doesn't kill.
    Scenario& Narrate(const Blow& blow, Titles titles);

    float StrengthOver(float victimsStrength) const;
    bool PassesOnRabies(const Blow& blow) const;

private:
    struct Move {
        std::string Verb, PastVerb;
        int Score;
    };
    struct Target {
        std::string BodyPart;
        int Score;
    };

    void AskHow();

    std::vector<Move> moves;
    std::vector<Target> targets;
};

}  // namespace Tavrine
