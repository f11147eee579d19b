// Quarrels, games and meals among the animals of a home.
#include "scenarios/animals/Animals.h"

#include "Samples.h"

namespace Tavrine::Sample {
namespace {

// A newcomer of any kind, beside a hero that can take a bite.
AnyAnimal Other() {
    // Health is set again on each call because cards made earlier in the same life may have used
    // it up. Both branches are wrapped in AnyAnimal, as a neighbor and a pet have no common
    // pointer type here.
    Hero().Att_health = 100;
    return Heads() ? AnyAnimal(&NewNeighbor()) : AnyAnimal(&NewPet());
}

// Fond of the hero at 90 but without respect, so liking alone has to bring about the friendly
// cards.
AnyAnimal Friend() {
    const AnyAnimal animal = Other();
    animal->HeroRelationshipStrength = 90;
    animal->Att_respect = 0;
    return animal;
}

// Aggressive, without liking or respect for the hero, and adult: the qualities that the hostile
// cards below build on.
SimSuperPet& Bully() {
    Hero().Att_health = 100;
    SimSuperPet& bully = NewAdult(GENDER::MALE);
    bully.Att_aggression = 90;
    bully.HeroRelationshipStrength = bully.Att_respect = 0;
    return bully;
}

Card Threat() {
    // The result is not needed: the card is made by name alone, so the bully can reach it only as
    // one of the animals in the current life.
    Bully();
    return Make("ScenarioAnimalAggressionInbound");
}

Card Grudge() {
    // The vendetta has to begin before the card is made, since that is what sets this attack apart
    // from a plain threat.
    Bully().BeginVendetta();
    return Make("ScenarioAnimalAttackInbound");
}

Card Provocation() {
    using enum ANIMAL_AGGRESSION;
    const bool isCat = Species() == SUPER_PET_TYPE::CAT;
    // The kind of provocation follows the hero's species: a cat hisses or sprays, any other hero
    // snarls or urinates.
    const ANIMAL_AGGRESSION type = Heads() ? (isCat ? HISS : SNARL) : (isCat ? SPRAY : URINATE);
    return AnimalAggression(Other(), type);
}

Card Fight() {
    Bully();
    // A second animal gives the bully an opponent other than the hero; its low respect of 10 adds
    // a reason to quarrel.
    NewAdult(GENDER::FEMALE).Att_respect = 10;
    return Make("ScenarioOtherAnimalsFight");
}

Card Bout() {
    SimSuperPet& bully = Bully();
    return OtherAnimalsFightResult(&bully, Other(), true);
}

Card Submission() {
    // Bully changes the hero's health but not the respect, so the 100 set here still holds when
    // the card is made.
    Hero().Att_respect = 100;
    Bully();
    return Make("ScenarioAnimalSubmissionInbound");
}

Card Invitation() {
    Friend();
    return Make("ScenarioAnimalPlayInbound");
}

Card Urge() {
    Bully();
    return Make("ScenarioAnimalMessWithPush");
}

// Entries hold functions, not cards, because each card needs a life that has already begun. The
// story pages call an entry several times in one life, so animals from earlier calls may still be
// around; helpers therefore set the values they rely on every time.
const Samples samples({
    {"animal-threat", HOUSEHOLD, Threat},
    {"animal-threat-in-answer", STREET, [] { return AnimalAggressionInbound(Other()); }},
    {"animal-backs-down", SHELTER, [] { return Make("ScenarioAnimalAggressionBackDown", &Bully()); }},
    {"animal-grudge", STREET, Grudge},
    {"animal-attacks", HOUSEHOLD, [] { return Make("ScenarioAnimalAttackInbound", Other()); }},
    {"animal-provoked", HOUSEHOLD, Provocation},
    {"animal-help", HOUSEHOLD, [] { return AnimalAttackInboundSeekHelp(&Bully(), true); }},
    {"animals-fight", HOUSEHOLD, Fight},
    {"animals-bout", STREET, Bout},
    {"animal-submits", HOUSEHOLD, Submission},
    {"animal-submitted-to", STREET, [] { return Make("ScenarioAnimalSubmissionOutbound", &Bully()); }},
    {"animal-gloats", SHELTER, [] { return Make("ScenarioAnimalSubmissionOutboundReaction", &Bully()); }},
    {"animal-wants-to-play", HOUSEHOLD, Invitation},
    {"animal-play", PET_STORE, [] { return Make("ScenarioAnimalPlayOutbound", Other()); }},
    {"animal-urge", HOUSEHOLD, Urge},
    {"animal-pestered", SHELTER, [] { return Make("ScenarioAnimalMessWith", Other()); }},
    {"animal-attention", HOUSEHOLD, [] { return Make("ScenarioAnimalSeekAttention", Friend()); }},
    {"animal-sniffed", STREET, [] { return Make("ScenarioAnimalSniff", Other()); }},
    {"animal-affectionate", HOUSEHOLD, [] { return Make("ScenarioAnimalAffectionInbound", Friend()); }},
    {"animal-licked", HOUSEHOLD, [] { return AnimalAffectionOutbound(Other(), AFFECTION_TYPE::LICK); }},
    {"animal-love", HOUSEHOLD, [] { return Make("ScenarioAnimalLove", Other()); }},
    {"animal-eaten", HOUSEHOLD, [] { return Make("ScenarioEatSomebody", &NewPet()); }},
    {"animal-missed", HOUSEHOLD, [] { return Make("ScenarioEatSomebodySuspicion", &NewPet()); }},
});

}  // namespace
}  // namespace Tavrine::Sample
