/*
 * Lets the player choose a move and a target, turns the choice into a scored blow and tells how it
 * ended. AskHow fills the two lists and Aim reads the answers as indexes into them, so AskHow must
 * come first. Aim also sets the words that Narrate puts into its sentences. In between, the blow
 * is marked through Land and Kill, and Narrate shows a miss, a hit or a death from those marks.
 */
#include "scenarios/hazards/AttackCard.h"

#include <algorithm>

#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

AttackCard::AttackCard(const char* className, ScenarioSubject victim, bool isOwnIdea) : StoryCard(className, victim) {
    HasDismissButton = isOwnIdea;
}

void AttackCard::AskHow() {
    // The moves are drawn afresh on each call, while targets that are already filled in are kept.
    moves.clear();
    for (const DataCustomAttackAction* row : DataHub::GetRandomCustomAttackAction.Several()) {
        moves.push_back({row->Action, row->PastVerb, row->DamageScore(HeroSpecies())});
    }
    // Keeps the drop-down filled, so that Aim has a valid index.
    if (moves.empty()) moves = {{"bite", "bit", 3}};
    // The table has no column for a horse or a llama.
    if (targets.empty()) targets = {{"nose", 1}, {"leg", 1}, {"back", 1}, {"side", 2}, {"belly", 3}, {"neck", 5}};

    ExteriorTitle = "Conflict";
    Title = "Attack";
    Show("How will you attack <someone>?");
    AddDropDown("Pick your move", moves, [](const Move& move) { return GameReference::CapitalizeString(move.Verb); });
    AddDropDown("Pick your target", targets,
                [this](const Target& target) { return Parse("<His/Her> " + target.BodyPart); });
    Offer(0, "Attack <him/her>");
}

AttackCard::Blow AttackCard::Aim(const ScenarioAnswers& answers, float victimsStrength) {
    const Move& move = moves[answers.DropDowns[0]];
    const Target& target = targets[answers.DropDowns[1]];
    Texts.Set("do", move.Verb);
    Texts.Set("did", move.PastVerb);
    Texts.Set("part", target.BodyPart);

    int score = move.Score + target.Score;
    // A good choice is no guarantee: a sum of 4 or more is sometimes replaced by a roll that
    // starts at 3, for better or worse.
    if (score >= 4 && GetRandomNumber(0, 4) == 0) score = 3 + GetRandomNumber(0, 8);
    // A weak hero or a strong victim can shrink the score, down to 0. Only a blow that escapes
    // this can become a full 10, and then only with a strength lead above 50, such as 80 against
    // 20.
    if (Hero().GetFightStrengthAttribute() < GetRandomNumber(0, 90) || victimsStrength > GetRandomNumber(0, 110)) {
        score = GetRandomNumber(0, score);
    } else if (score >= 6 && StrengthOver(victimsStrength) > 50 && Hero().Att_wiliness > GetRandomNumber(0, 100)) {
        score = 10;
    }
    // Nobody is told to have died of a pinch, nor a person of a bite in the ankle.
    const bool isDeadly = move.Score > 1 && move.Score + target.Score > (Subject().Person ? 5 : 3);
    return {.Move = move.Verb, .Score = score, .IsDeadly = isDeadly};
}

void AttackCard::Blow::Land() {
    Hits = true;
    // A score of 4 gives 35 plus the roll. A score of 0 starts at -5, so a low roll falls below
    // zero and is drawn again on the next line.
    Damage = std::min(10 * Score - 5 + GetRandomNumber(0, 10), 100);
    if (Damage < 0) Damage = GetRandomNumber(0, 5);
}

// Call it after Land: Land would overwrite this damage, and Narrate reports a miss if Hits is
// false, even when Kills is set.
void AttackCard::Blow::Kill() {
    Kills = true;
    Damage = 95 + GetRandomNumber(0, 5);
}

Scenario& AttackCard::Narrate(const Blow& blow, Titles titles) {
    if (!blow.Hits) {
        Log("I tried to <do> <someone-possessive> <part> but missed.");
        return Result({"You missed", "Just grazed", "Way to go champ"},
                      "You tried to <do> <someone-possessive> <part> but failed!");
    }
    const std::string hit = "<you/I> <did> <someone-possessive> <part>!";
    const std::string death = blow.IsDeadly      ? "<he/she> died from <his/her> injuries."
                              : Subject().Person ? "<he/she> stepped back, fell and did not get up."
                                                 : "<he/she> died of fright.";
    Log(hit);
    if (blow.Kills) Log(death);
    const Titles lethal = {{"Lethal", blow.IsDeadly},
                           {"Survival of the fittest", blow.IsDeadly},
                           {"No sympathy from me", blow.IsDeadly},
                           "Okay, stop playing",
                           "All fun & games..."};
    const Titles regret = {"I went too far"};
    const bool isSad = Subject().Animal && Subject().Animal->DiesPlainly();
    // The caller's titles serve only a blow that the victim survives. A death uses the lists
    // above, where three titles need a deadly blow.
    Scenario& outcome = Result(!blow.Kills ? titles : isSad ? regret : lethal, blow.Kills ? hit + "\n\n" + death : hit);
    outcome.BarGraphArray = {{"Damage", static_cast<float>(blow.Damage), BAR_GRAPH_COLOR_SCHEME::ALL_RED}};
    return outcome;
}

float AttackCard::StrengthOver(float victimsStrength) const {
    return Hero().GetFightStrengthAttribute() - victimsStrength;
}

bool AttackCard::PassesOnRabies(const Blow& blow) const {
    // Only a survivor can be infected, and heavier damage makes it likelier.
    return blow.Hits && !blow.Kills && MayKill(Subject()) && Hero().IsRabid() && blow.Damage > GetRandomNumber(0, 100);
}

}  // namespace Tavrine
