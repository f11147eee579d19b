// Somebody of the household has fallen ill or is well again: six cards that differ only in whom they name.
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "data/Health.h"
#include "data/SmallPets.h"
#include "emoji/HealthEmoji.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/household/Household.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

// What a card needs to know of a disease, whoever has it.
struct Case {
    ScenarioSubject Patient;
    const float* Relationship;  // of an animal; the hero feels for every person
    int Severity;               // 1 to 5
    std::string Name, Description, Emoji;
};

Case CaseOf(SimPerson& person, const SimDisease& disease) {
    const DataDiseaseType& type = *disease.DiseaseType();
    return {
        &person, nullptr, type.SeriousnessScore, type.Name, disease.Description(), EmojiHub::EmojiForDiseaseType(type)};
}

Case CaseOf(SimSuperPet& animal, const SimSuperPetDisease& disease) {
    const DataSuperPetDiseaseType& type = *disease.DiseaseType();
    return {&animal,
            &animal.HeroRelationshipStrength,
            type.HealthImpactScore,
            type.Name,
            disease.Description(),
            EmojiHub::EmojiForSuperPetDiseaseType(type)};
}

Case CaseOf(SimPet& pet, const SimPetDisease& disease) {
    const DataPetDiseaseType& type = *disease.DiseaseType();
    return {&pet,      &pet.HeroRelationshipStrength, type.HealthImpactScore,
            type.Name, disease.Description(),         EmojiHub::EmojiForPetDiseaseType(type)};
}

struct Turn {
    bool IsCure;
    const char *Mild, *Serious;
    int Happiness;  // the hero's, when it is a matter of life and death
};
constexpr Turn FALLS_ILL{false, "is suffering from", "has been diagnosed with", -3};
constexpr Turn RECOVERS{true, "is no longer suffering from", "has been cured of", 5};

class IllnessCard final : public HomeCard {
public:
    IllnessCard(const char* className, const Turn& turn, const Case& illness)
        : HomeCard(className, illness.Patient), turn(turn), illness(illness) {}

    bool PreventRandomPushAfterScenario() const override { return false; }
    std::string EmojiString() const override { return turn.IsCure ? HomeCard::EmojiString() : illness.Emoji; }

private:
    void Tell() override {
        const bool isDear = !illness.Relationship || *illness.Relationship >= 75;
        if (illness.Severity == 5 && isDear) Apply({.Happiness = turn.Happiness});
        ColorScheme = SCENARIO_COLOR_SCHEME::DISEASE;
        Title = turn.IsCure ? "Cured" : GameReference::CapitalizeString(illness.Name);
        Show(Sentence(illness.Severity > 3 ? turn.Serious : turn.Mild));
        // The log has heard of it already, unless it has come over a person between two birthdays
        // (QuarterlyCheckForDepression).
        const SimPerson* person = illness.Patient.Person;
        if (person && person->BirthAgeUp != Hero().Age % 4) Log(Sentence(turn.IsCure ? turn.Mild : turn.Serious));
    }

    std::string Sentence(const std::string& verb) const {
        return "<someone> " + verb + " " + illness.Description + ".";
    }

    const Turn& turn;
    const Case illness;
};

// One of the six: its line in the registry, and the way to make it.
class Kind : ScenarioRegistry::Entry {
public:
    Kind(const char* className, const Turn& turn) : Entry({.Name = className}), className(className), turn(turn) {}
    std::shared_ptr<Scenario> About(const Case& illness) const {
        return std::make_shared<IllnessCard>(className, turn, illness);
    }

private:
    const char* const className;
    const Turn& turn;
};
const Kind humanContract{"ScenarioScriptEventHumanDiseaseContract", FALLS_ILL};
const Kind humanCure{"ScenarioScriptEventHumanDiseaseCure", RECOVERS};
const Kind superPetContract{"ScenarioScriptEventSuperPetDiseaseContract", FALLS_ILL};
const Kind superPetCure{"ScenarioScriptEventSuperPetDiseaseCure", RECOVERS};
const Kind petContract{"ScenarioScriptEventPetDiseaseContract", FALLS_ILL};
const Kind petCure{"ScenarioScriptEventPetDiseaseCure", RECOVERS};

}  // namespace

std::shared_ptr<Scenario> HumanDiseaseContract(SimPerson& person, SimDisease& disease) {
    return humanContract.About(CaseOf(person, disease));
}
std::shared_ptr<Scenario> HumanDiseaseCure(SimPerson& person, SimDisease& disease) {
    return humanCure.About(CaseOf(person, disease));
}
std::shared_ptr<Scenario> SuperPetDiseaseContract(SimSuperPet& superPet, SimSuperPetDisease& disease) {
    return superPetContract.About(CaseOf(superPet, disease));
}
std::shared_ptr<Scenario> SuperPetDiseaseCure(SimSuperPet& superPet, SimSuperPetDisease& disease) {
    return superPetCure.About(CaseOf(superPet, disease));
}
std::shared_ptr<Scenario> PetDiseaseContract(SimPet& pet, const SimPetDisease& disease) {
    return petContract.About(CaseOf(pet, disease));
}
std::shared_ptr<Scenario> PetDiseaseCure(SimPet& pet, const SimPetDisease& disease) {
    return petCure.About(CaseOf(pet, disease));
}

}  // namespace Tavrine
