// Scoldings and praise.
#include "Samples.h"
#include "scenarios/humans/Humans.h"

namespace Tavrine::Sample {
namespace {

SimPerson& AngryOwner() {
    // Overwrites the age of an insult that an earlier card may have recorded; -1 lies before any
    // age of the hero.
    MainPerson().HeroAgeAtLastInsultInbound = -1;
    return MainPerson();
}

std::string Offense() {
    // Half of the cards name an offense and half pass an empty text, so both forms get shown.
    return Heads() ? "eating the rent" : "";
}

// As a template argument the flag leaves a function without parameters, which the table can take
// directly.
template <bool IsPreFix>
Card Punishment() {
    return HumanDisciplineInboundPrePunish(AngryOwner(), Offense(), 4, IsPreFix);
}

const Samples samples({
    {"discipline", HOUSEHOLD, [] { return HumanDisciplineInbound(AngryOwner(), Offense(), 3, false); }},
    {"before-kick-out", HOUSEHOLD, Punishment<false>},
    {"before-fixing", SHELTER, Punishment<true>},
    {"laugh-off", HOUSEHOLD, [] { return HumanDisciplineLaughOff(MainPerson(), Offense()); }},
    {"praise", PET_STORE, [] { return Make("ScenarioHumanPraiseInbound", &MainPerson()); }},
});

}  // namespace
}  // namespace Tavrine::Sample
