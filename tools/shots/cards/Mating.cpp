// Heat, suitors and what comes of them.
#include "Samples.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/animals/MatingCard.h"
#include "world/habitats/HabitatSteps.h"

namespace Tavrine::Sample {
namespace {

using enum GENDER;

// Grown, entire and game for anything.
SimSuperPet& Keen(GENDER gender) {
    // NewAdult has already seen to gender, name and least age and has moved the animal in, so only
    // what matters for mating is set here.
    SimSuperPet& animal = NewAdult(gender);
    animal.Fixed = false;
    animal.InHeat = gender == FEMALE;
    animal.Att_craziness = GetRandomNumber(86, 100);
    animal.Att_homo = GetRandomNumber(16, 100);
    return animal;
}

SimSuperPet& Partner() {
    // Depends on the hero's gender at the time of the call, so a sample that changes that gender
    // has to do so first.
    return Keen(Hero().Gender == MALE ? FEMALE : MALE);
}

// For a hero of that gender, among these others.
Card Among(const char* card, GENDER hero, std::initializer_list<GENDER> others) {
    // BeginLife gives a dog hero one gender and a cat hero the other, so the gender is forced here
    // to suit the card in both editions. Heat follows it: a female hero is in heat, a male one is
    // not.
    Hero().Gender = hero;
    Hero().InHeat = hero == FEMALE;
    // The returned references are dropped on purpose. The newcomers stay in the hero's home, and
    // the card is made without a subject.
    for (const GENDER gender : others) Keen(gender);
    return Make(card);
}

Card OtherSpecies() {
    const bool isDog = Species() == SUPER_PET_TYPE::DOG;
    // Keen is no help here, as it goes through NewNeighbor, which adds animals of the hero's own
    // species. So the male of the other species is added directly and given the same kind of
    // traits by hand.
    SimSuperPet& male =
        *HabitatSteps::AddNewSuperPet(Now::Home(), isDog ? SUPER_PET_TYPE::CAT : SUPER_PET_TYPE::DOG, false);
    male.Gender = MALE;
    male.Age = std::max(male.Age, GROWN_UP_AGE);
    male.Fixed = false;
    male.Att_craziness = 90;
    // The empty list adds nobody else; Among just makes the hero a female in heat and creates the
    // card.
    return Among("ScenarioFemaleHeroMateInterspecies", FEMALE, {});
}

Card Scent() {
    // Needed in the dog edition, where BeginLife starts with a male hero.
    Hero().Gender = FEMALE;
    return FemaleHeroScent(Heads());
}

// The respect is a template argument so that each variant is a function without parameters, as
// CardSample::Make requires. The female always has 80: Rival<80> puts the male level with her for
// the mating, and Rival<10> puts him 70 below her for the rejection.
template <int Respect>
Card Rival() {
    SimSuperPet &female = Keen(FEMALE), &male = Keen(MALE);
    female.Att_respect = 80;
    male.Att_respect = Respect;
    return RivalsTurn(female, male);
}

// The rows with Among fix the hero's gender to suit their card. Those with Partner leave it alone
// and fit the other animal to the hero instead.
const Samples samples({
    {"heat-next-door", STREET,
     [] {
         return Among("ScenarioSuperPetHeat", MALE, {FEMALE, MALE});
     }},
    {"heat", HOUSEHOLD, [] { return Among("ScenarioFemaleHeroHeat", FEMALE, {MALE}); }},
    {"scent", HOUSEHOLD, Scent},

    {"suitor", HOUSEHOLD, [] { return Among("ScenarioFemaleHeroMateInbound", FEMALE, {MALE}); }},
    {"suitor-other-species", HOUSEHOLD, OtherSpecies},
    {"suitor-same-sex", STREET, [] { return Among("ScenarioMaleHeroMateGay", MALE, {MALE}); }},
    {"suitors-two-males", PET_STORE,
     [] {
         return Among("ScenarioFemaleHeroThreesome", FEMALE, {MALE, MALE});
     }},
    {"suitors-mixed", STREET,
     [] {
         return Among("ScenarioMaleHeroThreesome", MALE, {MALE, FEMALE});
     }},

    {"mate-approach", HOUSEHOLD, [] { return Make("ScenarioMateOutbound", &Partner()); }},
    {"mate", HOUSEHOLD, [] { return Make("ScenarioHeroMate", &Partner()); }},
    {"mate-rejected", HOUSEHOLD, [] { return MateRejectionChoices(Partner()); }},
    {"mate-told-off", HOUSEHOLD, [] { return Make("ScenarioMateRejectionFeedback", &Partner()); }},
    {"rival-mates", STREET, Rival<80>},
    {"rival-rejected", STREET, Rival<10>},
});

}  // namespace
}  // namespace Tavrine::Sample
