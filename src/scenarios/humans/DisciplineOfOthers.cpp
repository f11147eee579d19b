// The hero has run to a person for help, and the person deals with the animal that bothered it.
#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/framework/Voices.h"
#include "scenarios/humans/Humans.h"
#include "world/habitats/HabitatSteps.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// "<animal>" and the pronouns are the bully's, "<human>" is the person.
class JudgementCard : public AnimalCard {
public:
    // Both must hold: whatever AnimalCard asks of the animal, and a person still alive to act.
    bool StillFits() override { return AnimalCard::StillFits() && person.Alive; }

protected:
    JudgementCard(const char* className, SimPerson& person, AnyAnimal animal)
        : AnimalCard(className, animal), person(person) {}

    // Held by reference, so the person has to outlive the card.
    SimPerson& person;
};

// Tell ends in one of three ways: a laugh, a trip to the vet or a scolding. The laugh returns
// early, so it skips what the other two share.
class ScenarioHumanDisciplineOtherAnimal final : public JudgementCard {
public:
    static constexpr const char* Name = "ScenarioHumanDisciplineOtherAnimal";
    ScenarioHumanDisciplineOtherAnimal(SimPerson& person, AnyAnimal animal) : JudgementCard(Name, person, animal) {}

private:
    void Tell() override {
        AlsoAbout("human", &person);
        // A crazy person laughs unless fondness for the hero and discipline make up for it. With
        // craziness 80, a relationship of 30 and discipline of 60 add up to 90, so it is a laugh;
        // 40 and 60 reach 100 and it is not.
        if (person.Att_craziness > 75 && person.HeroRelationshipStrength + person.Att_discipline < 100) return Laugh();
        WillHaveItFixed() ? HaveItFixed() : Scold();
        // Reached after the vet and after the scolding alike, also when Scold returns early.
        Apply({.Happiness = 3, .Someone = -5, .TheirRespect = -4});
        Deter();
    }

    // The hero comes off worse for having asked: it loses happiness and the bully is not deterred.
    void Laugh() {
        person.ImpactRelationshipStrength(-1);
        Apply({.Happiness = -3});
        BeDeed({"It's a big joke huh?", "Oh, that's funny?", "HA! HA! So funny...", "We'll see who'll be laughing",
                "A real knee-slapper"});
        // The tag is drawn first and pasted into the sentence, which then ends in "at <animal>!"
        // or "at <animal-possessive> antics!".
        const std::string joke = OneOf({"<animal>", "<animal-possessive> antics"});
        Say("<human> <giggled/laughed/chuckled> at " + joke + "!", "<human> laughed at <animal>.");
    }

    // Staff never hesitate.
    bool WillHaveItFixed() const {
        // SuperPet is tested before Fixed is read, and HaveItFixed relies on this test when it
        // writes through the pointer.
        if (person.Age < ADULT_AGE || !animal.SuperPet || animal.SuperPet->Fixed) return false;
        // The calmer the person, the likelier the vet: craziness 20 passes on a draw of 21 or
        // more, while 70 and up cannot pass. Being on display overrules a failed draw.
        return person.Att_craziness < GetRandomNumber(0, 70) || Now::IsOnDisplay();
    }

    void HaveItFixed() {
        BeDeed({"LOL Later!", "Toodaloo!", "Karma's giving me a bone", "Well deserved"});
        Texts.Set("fixed", animal->Gender == GENDER::FEMALE ? "spayed" : "neutered");
        Say("<human> took <animal> to the vet to get <fixed>!", "<human> had <animal> <fixed>!");
        AddBar("<his/her> Pain", 90 + GetRandomNumber(0, 11), BAR_GRAPH_COLOR_SCHEME::ALL_RED);
        CustomSoundFileName = Voices::Hurt(animal);
        // A lasting change to the animal itself. With Fixed set, WillHaveItFixed turns it down
        // from now on.
        animal.SuperPet->Fixed = true;
        animal.SuperPet->InHeat = false;
        // Halves what is there, so 80 becomes 40.
        animal->Att_aggression /= 2;
        Earn("acGetOtherFixed");
    }

    void Scold() {
        BeDeed({"Someone's on my side", "Thank you, kind human", "How you like it?", "Not so nice huh?"});
        Say("<human> disciplined <animal>!");
        // Puts "he" or "she" in place of the name for the detail below, which is why it comes
        // after the sentence that names the person.
        Texts.Set("human", person.PronounStringForType(PRONOUN_TYPE::HE_SHE));
        if (animal.Pet) {
            Texts.Set("kind", animal->PetString());
            return Show(OneOf({"<human> screamed 'bad <kind>' at <him/her>!",
                               "<human> wagged a finger in <his/her> face and shouted 'no'!"}));
        }
        // Only animals without a Pet get this far, so SuperPet is used here without a test.
        const auto* row = DataHub::GetDisciplineThirdPersonScenario(
            animal.SuperPet->PetType()->SuperPetType, Arg::Craziness{person.Att_craziness},
            Arg::Kindness{person.Att_kindness}, Arg::Age{person.Age}, Home().HabitatType);
        // Without a fitting row the card keeps just the sentence above.
        if (row) Show(row->ThirdPersonVersion);
    }
};
const Registered<ScenarioHumanDisciplineOtherAnimal> discipline;

class ScenarioHumanDisciplineOtherAnimalKickOut final : public JudgementCard {
public:
    static constexpr const char* Name = "ScenarioHumanDisciplineOtherAnimalKickOut";
    ScenarioHumanDisciplineOtherAnimalKickOut(SimPerson& person, AnyAnimal animal)
        : JudgementCard(Name, person, animal) {}

private:
    void Tell() override {
        AlsoAbout("human", &person);
        BeResult({"Gonzo"});
        // Kindness 10 still means the street, 11 the shelter. One flag picks both the sentence and
        // the destination, so the two agree.
        const bool ontoStreet = person.Att_kindness <= 10;
        Texts.Set("shelter", Now::IsAt(HABITAT::SHELTER) ? "another animal shelter" : "the local animal shelter");
        Say(ontoStreet ? "<human> kicked <animal> out onto the street!" : "<human> dropped <animal> off at <shelter>!");
        HabitatSteps::SendAway(Home(), animal, ontoStreet ? HABITAT::STREET : HABITAT::SHELTER);
    }
};
const Registered<ScenarioHumanDisciplineOtherAnimalKickOut> kickOut;

}  // namespace

// The card classes sit in an unnamed namespace, so other files make them through these two
// functions.
std::shared_ptr<Scenario> HumanDisciplineOtherAnimal(SimPerson& person, AnyAnimal animal) {
    return std::make_shared<ScenarioHumanDisciplineOtherAnimal>(person, animal);
}

std::shared_ptr<Scenario> HumanDisciplineOtherAnimalKickOut(SimPerson& person, AnyAnimal animal) {
    return std::make_shared<ScenarioHumanDisciplineOtherAnimalKickOut>(person, animal);
}

}  // namespace Tavrine
