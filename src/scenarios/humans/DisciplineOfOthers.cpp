// The hero has run to a person for help, and the person deals with the animal that bothered it.
#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/humans/HumanCard.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// "<animal>" and the pronouns are the attacker's, "<human>" is the person.
class JudgementCard : public HomeCard {
public:
    bool StillFits() override { return HomeCard::StillFits() && person.Alive && LivesWithHero(attacker); }

protected:
    JudgementCard(const char* className, SimPerson& person, AnyAnimal attacker)
        : HomeCard(className, attacker), person(person), attacker(attacker) {
        HideSubject();
    }

    SimPerson& person;
    const AnyAnimal attacker;
};

class ScenarioHumanDisciplineOtherAnimal final : public JudgementCard {
public:
    static constexpr const char* Name = "ScenarioHumanDisciplineOtherAnimal";
    ScenarioHumanDisciplineOtherAnimal(SimPerson& person, AnyAnimal attacker) : JudgementCard(Name, person, attacker) {
        CollapseAnyOpenListsOnDismiss = true;
    }

private:
    void Tell() override {
        AlsoAbout("human", &person);
        if (person.Att_craziness > 75 && person.HeroRelationshipStrength + person.Att_discipline < 100) return Laugh();
        WillHaveItFixed() ? HaveItFixed(*attacker.SuperPet) : Scold();
        Apply({.Happiness = 3, .Someone = -5, .TheirRespect = -4});
        attacker->HeroAgeAtLastDeterredFromBotheringHero = Hero().Age;
        if (attacker->HasActiveVendetta()) attacker->EndVendetta();
    }

    void Laugh() {
        person.ImpactRelationshipStrength(-1);
        Apply({.Happiness = -3});
        BeResult({"It's a big joke huh?", "Oh, that's funny?", "HA! HA! So funny...", "We'll see who'll be laughing",
                  "A real knee-slapper"});
        const std::string joke = OneOf({"<animal>", "<animal-possessive> antics"});
        Say("<human> <giggled/laughed/chuckled> at " + joke + "!", "<human> laughed at <animal>.");
    }

    // Staff never hesitate.
    bool WillHaveItFixed() const {
        if (person.Age < ADULT_AGE || !attacker.SuperPet || attacker.SuperPet->Fixed) return false;
        return person.Att_craziness < GetRandomNumber(0, 70) || IsOnDisplay();
    }

    void HaveItFixed(SimSuperPet& animal) {
        BeResult({"LOL Later!", "Toodaloo!", "Karma's giving me a bone", "Well deserved"});
        Texts.Set("fixed", animal.Gender == GENDER::FEMALE ? "spayed" : "neutered");
        Say("<human> took <animal> to the vet to get <fixed>!", "<human> had <animal> <fixed>!");
        AddBar("<his/her> Pain", 90 + GetRandomNumber(0, 11), BAR_GRAPH_COLOR_SCHEME::ALL_RED);
        const bool isCat = animal.PetType()->SuperPetType == SUPER_PET_TYPE::CAT;
        CustomSoundFileName = isCat ? "kv9_sndCatDamage.aiff" : "kv9_sndDogDamage.aiff";
        animal.Fixed = true;
        animal.Att_aggression /= 2;
        Earn("acGetOtherFixed");
    }

    void Scold() {
        BeResult({"Someone's on my side", "Thank you, kind stranger", "How you like it?", "Not so nice huh?"});
        Say("<human> disciplined <animal>!");
        Texts.Set("human", person.PronounStringForType(PRONOUN_TYPE::HE_SHE));
        if (attacker.Pet) {
            Texts.Set("kind", attacker->PetString());
            return Show(OneOf({"<human> screamed 'bad <kind>' at <him/her>!",
                               "<human> wagged a finger in <his/her> face and shouted 'no'!"}));
        }
        const auto* row = DataHub::GetDisciplineThirdPersonScenario(
            attacker.SuperPet->PetType()->SuperPetType, Arg::Craziness{person.Att_craziness},
            Arg::Kindness{person.Att_kindness}, Home().HabitatType);
        if (row) Show(row->ThirdPersonVersion);
    }
};
const Registered<ScenarioHumanDisciplineOtherAnimal> discipline;

class ScenarioHumanDisciplineOtherAnimalKickOut final : public JudgementCard {
public:
    static constexpr const char* Name = "ScenarioHumanDisciplineOtherAnimalKickOut";
    ScenarioHumanDisciplineOtherAnimalKickOut(SimPerson& person, AnyAnimal attacker)
        : JudgementCard(Name, person, attacker) {}

private:
    void Tell() override {
        AlsoAbout("human", &person);
        BeResult({"Gonzo"});
        const bool ontoStreet = person.Att_kindness <= 10;
        Say(ontoStreet ? "<human> kicked <animal> out onto the street!"
                       : "<human> dropped <animal> off at the local animal shelter!");
        if (attacker.Pet) {
            Life->Past.AddToArchivePet(*attacker.Pet);
            std::erase(Home().PetArray, attacker.Pet);
            return;
        }
        attacker.SuperPet->Script->ChangeHabitat(ontoStreet ? HABITAT::STREET : HABITAT::SHELTER);
        Life->Past.AddToArchiveSuperPet(*attacker.SuperPet);
        std::erase(Home().SuperPetArray, attacker.SuperPet);
    }
};
const Registered<ScenarioHumanDisciplineOtherAnimalKickOut> kickOut;

}  // namespace

std::shared_ptr<Scenario> HumanDisciplineOtherAnimal(SimPerson& person, AnyAnimal animal) {
    return std::make_shared<ScenarioHumanDisciplineOtherAnimal>(person, animal);
}

std::shared_ptr<Scenario> HumanDisciplineOtherAnimalKickOut(SimPerson& person, AnyAnimal animal) {
    return std::make_shared<ScenarioHumanDisciplineOtherAnimalKickOut>(person, animal);
}

}  // namespace Tavrine
