// The hero and persons: their advances, its deeds, its tricks and pastimes.
#include "scenarios/humans/Humans.h"

#include "Samples.h"
#include "content/DogsAndCats.h"
#include "scenarios/framework/Scenario.h"

namespace Tavrine::Sample {
namespace {

// Kindness and relationship strength both get the same value, 10 for the hostile cards and 90 for
// the friendly ones. They are set before Make, so the card finds them in place from the start.
Card WithSomebody(float kindness, const char* card) {
    MainPerson().Att_kindness = MainPerson().HeroRelationshipStrength = kindness;
    return Make(card);
}

// Hands the main person to the card as its subject. Samples that call Make with the name alone
// leave the card without one.
Card Toward(const char* card) {
    return Make(card, &MainPerson());
}

Card Affection() {
    // The drawn number is cast straight to the enum without a check, so its range has to stay
    // within the values of AFFECTION_TYPE.
    return HumanAffection(MainPerson(), static_cast<AFFECTION_TYPE>(GetRandomNumber(0, 3)));
}

Card Aggression() {
    using enum HUMAN_AGGRESSION;
    // The choice follows the edition's species: a dog draws from five kinds of aggression, any
    // other species from two. A new kind has to go into the list of each species that can show it.
    const auto types =
        Species() == SUPER_PET_TYPE::DOG ? std::vector{SNARL, BARK, JUMP, LUNGE, URINATE} : std::vector{SPRAY, HISS};
    return HumanAggression(MainPerson(), GameReference::PickRandom(types));
}

Card Hump() {
    // Lifts the main person to ADULT_AGE if younger and leaves an older one as is. This comes
    // before the card is made.
    MainPerson().Age = std::max(MainPerson().Age, ADULT_AGE);
    return Toward("ScenarioHumanHump");
}

AnyAnimal Bully() {
    // Just one branch runs, so one animal joins the home, either a neighbor of the hero's species
    // or a pet. Both pointers are wrapped because their types differ and the conditional needs a
    // common one.
    return Heads() ? AnyAnimal(&NewNeighbor()) : AnyAnimal(&NewPet());
}

Card Lesson() {
    // The result is dereferenced at once, so there must be a trick that fits the species, the
    // current home and the difficulty limit.
    return Trick(*DataHub::GetRandomTrick(Arg::MaxDifficulty{5}, Species(), Now::Home().HabitatType));
}

Card Practiced() {
    const Card lesson = Lesson();
    // Plays the lesson one step on to reach the card that follows it. A card comes from Make
    // unrefreshed, so it is refreshed before the choice with Id 0 is taken; only then is
    // NextScenario read.
    lesson->RefreshScenario();
    lesson->ChoiceSelected(0, {});
    return lesson->NextScenario;
}

Card Play() {
    // Both traits are levelled before the card is made, so it meets the same values in each life,
    // whatever the hero was given.
    Hero().Att_karma = Hero().Att_wiliness = 0;
    return Make("ScenarioPlay");
}

// Constructing this object enters the rows into the shared list during static initialization; the
// functions in them run later, when a card is wanted. The lambdas capture nothing, since
// CardSample::Make is a plain function pointer. The order of rows is free, as the shared list is
// sorted by name.
const Samples samples({
    {"mean-person", HOUSEHOLD, [] { return WithSomebody(10, "ScenarioHumanPushCruelty"); }},
    {"wants-cuddle", HOUSEHOLD, [] { return WithSomebody(90, "ScenarioHumanPushCuddle"); }},
    {"staff-wants-cuddle", SHELTER, [] { return WithSomebody(90, "ScenarioHumanPushCuddle"); }},
    {"nice-person", PET_STORE, [] { return WithSomebody(90, "ScenarioHumanPushPraise"); }},
    {"urge-to-mess", SHELTER, [] { return WithSomebody(10, "ScenarioHumanMessWithPush"); }},
    {"choking", HOUSEHOLD, [] { return Make("ScenarioSomeoneChokes"); }},
    {"walk", HOUSEHOLD, [] { return Make("ScenarioPushWalk"); }},
    {"bully-disciplined", HOUSEHOLD, [] { return HumanDisciplineOtherAnimal(MainPerson(), Bully()); }},
    {"bully-thrown-out", HOUSEHOLD, [] { return HumanDisciplineOtherAnimalKickOut(MainPerson(), Bully()); }},

    {"person-affection", HOUSEHOLD, Affection},
    {"person-aggression", HOUSEHOLD, Aggression},
    {"person-beg", HOUSEHOLD, [] { return Toward("ScenarioHumanBeg"); }},
    {"person-hump", HOUSEHOLD, Hump},
    {"person-mess", HOUSEHOLD, [] { return Toward("ScenarioHumanMessWith"); }},
    {"person-seek-attention", SHELTER, [] { return Toward("ScenarioHumanSeekAttention"); }},
    {"person-sniff", HOUSEHOLD, [] { return Toward("ScenarioHumanSniff"); }},
    {"person-spend-time", PET_STORE, [] { return Toward("ScenarioHumanSpendTime"); }},
    {"act-sick", HOUSEHOLD, [] { return Heads() ? Toward("ScenarioActSick") : Make("ScenarioActSick"); }},

    {"trick", HOUSEHOLD, Lesson},
    {"trick-idea", SHELTER, [] { return Make("ScenarioTrickPush"); }},
    {"trick-practiced", PET_STORE, Practiced, ANYWHERE},
    {"attract-visitors", SHELTER, [] { return Make("ScenarioAttention"); }},
    {"play-alone", HOUSEHOLD, Play},
    {"act-up", HOUSEHOLD, [] { return Make("ScenarioActUp"); }},
});

}  // namespace
}  // namespace Tavrine::Sample
