// Attacks, doctors, ghosts and strangers.
#include "scenarios/hazards/Hazards.h"

#include <algorithm>

#include "Samples.h"
#include "data/DogsAndCats.h"
#include "scenarios/hazards/Vet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimGhost.h"
#include "world/people/SimHouse.h"

namespace Tavrine::Sample {
namespace {

Card AttackOnAnimal() {
    // Naming AnyAnimal in one branch is enough: the pointer to the pet in the other is converted
    // to it.
    return CustomAttackOnAnimal(Heads() ? AnyAnimal(&NewNeighbor()) : &NewPet(),
                                CUSTOM_ATTACK_ANIMAL_SITUATION::ACTIVITY);
}

// The hero has one disease or two different ones, and no others from the sample before.
void FallIll() {
    Diseases& diseases = Now::Life().DiseaseArray;
    diseases.clear();
    // An empty list goes on without a toss, a single disease goes on at heads, and two end the
    // loop, so the result is one or two.
    while (diseases.empty() || (diseases.size() < 2 && Heads())) {
        const DataSuperPetDiseaseType* type = AnimalsDisease().DiseaseType();
        // AnimalsDisease has already added the disease, so a count of 1 means that it is new and 2
        // that the hero had it before.
        const bool isNew = std::ranges::count(diseases, type, &SimSuperPetDisease::DiseaseType) == 1;
        // Takes back a duplicate or a disease no vet can treat. With one disease in the list and
        // the same drawn again, the size goes from 2 back to 1 and the toss decides anew.
        if (!isNew || !type->CanBeTreatedByVet()) diseases.pop_back();
    }
}

Card AtTheVet(const char* card) {
    // The diseases must be there before the card is made, as the cards at the vet deal with what
    // the life holds at that moment.
    FallIll();
    return Make(card, &MainPerson());
}

Card Bill() {
    FallIll();
    // Resets what an earlier bill in this life may have left behind if the owner refused to pay.
    MainPerson().HeroAgeAtLastRefusedToPayForVetTreatment = 0;
    return VetPayment(MainPerson(), Now::Life().DiseaseArray, GetRandomNumber(50, 1200));
}

Card WitchDoctorsDiagnosis() {
    FallIll();
    return Make("ScenarioWitchDoctorTreatments");
}

Card Remedy() {
    const Card diagnosis = WitchDoctorsDiagnosis();
    // Refreshing fills in the choices; before that there may be none, and front() needs at least
    // one. Taking the first choice then produces the next scenario, which is the remedy to show.
    diagnosis->RefreshScenario();
    diagnosis->ChoiceSelected(diagnosis->ChoiceArray.front().Id, {});
    return diagnosis->NextScenario;
}

SimGhost* Ghost() {
    // The cast is unchecked, so ghosts can be called up only where the home is a household, as in
    // both entries that use them.
    SimHouse& house = *static_cast<SimHabitatHousehold&>(Now::Home()).House;
    SimGhost* ghost = Now::Life().Objects.Make<SimGhost>();
    // The ghost is owned by the life's objects. It is tied to the house first and then listed
    // among its ghosts, so the card finds it from either side.
    ghost->Create(house);
    return house.GhostArray.emplace_back(ghost);
}

Card Outdoors(const char* card) {
    // Half of these cards have the main person present and half have the hero alone.
    return Heads() ? Make(card, &MainPerson()) : Make(card);
}

Card SexWorker() {
    // Must come before the card is made, because the place decides whether such an encounter can
    // occur.
    LiveWhereAnythingGoes();
    return Outdoors("ScenarioEncounterProstitute");
}

const Samples samples({
    {"attack-on-person", HOUSEHOLD,
     [] { return CustomAttackOnPerson(MainPerson(), CUSTOM_ATTACK_PERSON_SITUATION::ACTIVITY); }, ANYWHERE},
    {"attack-on-burglar", HOUSEHOLD, [] { return CustomAttackOnBurglar(nullptr); }, ANYWHERE},
    {"attack-on-animal", HOUSEHOLD, AttackOnAnimal, ANYWHERE},

    {"vet", HOUSEHOLD, [] { return VetClinic(MainPerson(), Heads()); }},
    {"vet-act-up", SHELTER, [] { return VetActUp(MainPerson(), Heads()); }},
    {"vet-refuses", HOUSEHOLD, [] { return VetAfterTrouble(MainPerson(), false, {.Annoyance = 100, .Offense = 3}); }},
    {"vet-fix", HOUSEHOLD, [] { return VetGoesOn(MainPerson(), true); }},
    {"vet-diagnosis", PET_STORE, [] { return AtTheVet("ScenarioVetTreatments"); }},
    {"vet-bill", HOUSEHOLD, Bill},
    {"vet-euthanasia", HOUSEHOLD, [] { return AtTheVet("ScenarioVetEuthanasia"); }},
    {"vet-back-room", SHELTER, [] { return AtTheVet("ScenarioVetEuthanasiaBackRoom"); }},
    {"vet-farewell", HOUSEHOLD, [] { return AtTheVet("ScenarioVetEuthanasiaShowLove"); }},

    {"witch-doctor", STREET, [] { return Make("ScenarioWitchDoctor"); }},
    {"witch-doctor-diagnosis", STREET, WitchDoctorsDiagnosis},
    {"witch-doctor-remedy", STREET, Remedy},

    {"ghost", HOUSEHOLD, [] { return Make("ScenarioGhostEncounter", Ghost()); }},
    {"ghost-attack", HOUSEHOLD, [] { return Make("ScenarioGhostAttackInbound", Ghost()); }},
    {"paranormal-phenomenon", HOUSEHOLD, [] { return Make("ScenarioParanormalPhenomenon"); }},
    {"paranormal-encounter", HOUSEHOLD, [] { return Make("ScenarioParanormalEncounter"); }},

    {"mail-carrier", HOUSEHOLD, [] { return Make("ScenarioEncounterMailCarrier"); }},
    {"wild-animal", HOUSEHOLD, [] { return Outdoors("ScenarioEncounterAnimal"); }},
    {"street-person", STREET, [] { return Make("ScenarioEncounterStreetPerson"); }},
    {"sex-worker", HOUSEHOLD, SexWorker},
});

}  // namespace
}  // namespace Tavrine::Sample
