/*
 * Supplies the titles for a welcome caress and the shared course of a card about an urge. Tell
 * looks up the target and offers the two answers; Chosen passes the answer on and, if the hero
 * gives in, lets the card named by prank follow. A derived card brings the target and that name.
 */
#include "scenarios/framework/Deeds.h"

#include "core/EnumTables.h"
#include "scenarios/framework/Acts.h"
#include "world/animals/SimAnimal.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

constexpr struct {
    AFFECTION_TYPE Id;
    Titles AmongGrownUps, WithTheYoung;
} CARESSES[] = {
    {AFFECTION_TYPE::LICK,
     {"Tastes...salty", "Just hit a lick", "Kisses all around", "Nice and clean", "A lick and a promise"},
     {"Just hit a lick", "Nice and clean", "A lick and a promise", "No soap needed"}},
    {AFFECTION_TYPE::NUZZLE,
     {"Face to face", "Soft rubs", "Nosey nuzzle", "Rubbed with love"},
     {"A nice nuzzle", "Nosey nuzzle", "Nuzzled up", "A gentle headbutt"}},
    {AFFECTION_TYPE::CUDDLE,
     {"Feelin' cuddly", "Nestled in their neck", "Curled up & comfy", "Snuggly wuggly", "Yea, this is cute"},
     {"Feelin' cuddly", "Curled up & comfy", "Snuggly wuggly", "Yea, this is cute", "Room for two",
      "Better than a blanket"}},
};

// Chosen takes an answer's id for its place in TO_THE_URGE, so both must keep the same order.
enum { GIVE_IN, RESIST };
constexpr Answer TO_THE_URGE[] = {
    {"Mess with <him/her>", "I felt an urge to mess with <someone>.", {.Happiness = 2}},
    {"Resist the temptation", "I resisted an urge to mess with <someone>.", {.Happiness = -1, .Discipline = 1}},
};

}  // namespace

Titles CaressQuips(AFFECTION_TYPE type, bool areBothGrownUp) {
    const auto& caress = RowIn<CARESSES>(type);
    return areBothGrownUp ? caress.AmongGrownUps : caress.WithTheYoung;
}

void UrgeCard::Tell() {
    const ScenarioSubject target = FindTarget();
    About(target);
    Title = "Urge";
    Show("You're feeling the urge to mess with <someone>.\n\nWhat will you do?");
    // Without a person the animal is read unchecked, so FindTarget must have found somebody, which
    // StillFits tests.
    AddBar("Relationship",
           target.Person ? target.Person->HeroRelationshipStrength : target.Animal->HeroRelationshipStrength);
    Offer(TO_THE_URGE);
}

void UrgeCard::Chosen(int id, const ScenarioAnswers& answers) {
    HomeCard::Chosen(id, answers);
    // The prank is about Subject(), not about a new FindTarget, which might answer differently by
    // now.
    if (id == GIVE_IN) FollowWith(ScenarioRegistry::Make(prank, Subject()));
}

}  // namespace Tavrine
