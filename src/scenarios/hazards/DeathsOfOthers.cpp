// Somebody of the hero's home has died. A member of the family gets a funeral, and the hero is asked to it.
#include <span>

#include "scenarios/framework/Acts.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Habitats.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {
namespace {

// How much the hero misses somebody who liked it at least that much. Part of it is over by the next age-up.
struct Grief {
    // The least relationship for the row, itself included. The tables go from the highest down,
    // for `Mourn` takes the first row that fits; in another order the weak griefs would hide the
    // strong ones.
    float FromRelationship;
    int Happiness;
    // Positive, and subtracted directly, while the score below is negative and goes through
    // `ShortTermImpactHappiness`. Zero means there is none.
    int ShortTermPoints = 0;
    int ShortTermScore = 0;
};
// An owner at 30 falls into the second row: 5 off happiness and 4 off the short-term points. Below
// 10 the hero feels nothing.
constexpr Grief FOR_OWNERS[] = {{50, -6}, {25, -5, 4}, {10, -2, 3}};
constexpr Grief FOR_OTHER_PERSONS[] = {{75, -5}, {40, -3}, {25, -1}};
constexpr Grief FOR_ANIMALS[] = {{85, -5, 0, -5}, {65, -4, 0, -5}, {45, -3, 0, -4}, {30, -2, 0, -3}, {15, -1, 0, -2}};

// The first table serves a card whose question about the funeral was answered, the second one that
// just closes.
struct Mourning {
    std::span<const Grief> WithFuneral, WithoutFuneral;
    int KarmaForSkippingFriend;
};
constexpr Mourning FOR_PERSON{FOR_OWNERS, FOR_OTHER_PERSONS, -5};
constexpr Mourning FOR_PET{FOR_ANIMALS, FOR_ANIMALS, -3};
// The second table is empty: a dog or cat that gets no funeral isn't grieved for.
constexpr Mourning FOR_DOG_OR_CAT{FOR_ANIMALS, {}, -3};

constexpr Answer ATTEND = {
    "Attend the funeral", "I paid my respects at the funeral.", {.Happiness = 1, .Discipline = 1, .Karma = 1}};
constexpr Answer FUNERAL[] = {ATTEND, {"Skip it", "I couldn't be bothered to attend the funeral.", {}}};
constexpr Answer FUNERAL_OF_THE_YOUNG[] = {ATTEND, {"Stay at home", "I stayed at home during the funeral.", {}}};
// Index of the refusal, so `ATTEND` must stay first in both lists; otherwise those who attend
// would be punished.
constexpr int SKIP = 1;

// A derived card tells of the death in `Tell` and decides there whether to invite. With an
// invitation the grief comes in `Chosen`, along with the price of staying away; without one it
// comes in `Closed`. The derived cards supply the dead, the relationship and the tables.
class DeathCard : public StoryCard {
protected:
    DeathCard(const char* className, ScenarioSubject dead, const float& relationship, const Mourning& mourning)
        : StoryCard(className, dead), relationship(relationship), mourning(mourning) {
        Title = "Death";
        ColorScheme = SCENARIO_COLOR_SCHEME::DEATH;
    }

    void InviteToFuneral() { IsYoung(Subject()) ? Offer(FUNERAL_OF_THE_YOUNG) : Offer(FUNERAL); }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        Mourn(mourning.WithFuneral);
        StoryCard::Chosen(id, answers);
        if (id != SKIP) return;
        const bool wereFriends = relationship >= 50;
        // Skipping the funeral of an owner who was a friend costs 3 discipline and 5 karma; below
        // a relationship of 50 it is 2 and 2, whoever has died.
        Apply(wereFriends ? Effects{.Discipline = -3, .Karma = mourning.KarmaForSkippingFriend}
                          : Effects{.Discipline = -2, .Karma = -2});
    }

    void Closed() override { Mourn(mourning.WithoutFuneral); }

private:
    void Mourn(std::span<const Grief> table) {
        const auto misses = [this](const Grief& grief) { return relationship >= grief.FromRelationship; };
        const auto grief = std::find_if(table.begin(), table.end(), misses);
        if (grief == table.end()) return;
        Hero().ImpactHappiness(grief->Happiness);
        Hero().ShortTermHappinessPoints -= grief->ShortTermPoints;
        if (grief->ShortTermScore) Hero().ShortTermImpactHappiness(grief->ShortTermScore);
    }

    // Refers to the dead one's own field, so `Mourn` sees the value of that moment, and the dead
    // must outlive the card.
    const float& relationship;
    const Mourning& mourning;
};

class ScenarioDeathHuman final : public DeathCard {
public:
    static constexpr const char* Name = "ScenarioDeathHuman";
    explicit ScenarioDeathHuman(SimPerson& person)
        : DeathCard(Name, &person, person.HeroRelationshipStrength, FOR_PERSON), person(person) {}

private:
    void Tell() override {
        const SimDeath& death = person.Script->Death;
        Show("<someone> passed away " + Portraits::AgeAtDeath(death.AgeAtDeath) + ".");
        // The line above has just named the dead, so a pronoun will do on the card; the second
        // version, for the log, uses the name.
        Say(FillPronoun(death.DescriptiveSentence, "<he/she>"), FillPronoun(death.DescriptiveSentence, "<someone>"));
        // Others get no question about a funeral, so the move in `Chosen` can come up for owners
        // alone.
        if (person.HumanType != HUMAN_TYPE::OWNER) return;
        Life->AgeAtLastFuneral = Hero().Age;
        InviteToFuneral();
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        DeathCard::Chosen(id, answers);
        const bool wasLastOwner = Home().HabitatRetired && !IsFollowedByAnotherOwner();
        if (wasLastOwner) FollowWith(MoveAfterDeathOfLastOwner(person));
    }

    // The last two may die in one age-up. The hero leaves after both funerals.
    bool IsFollowedByAnotherOwner() const {
        // Null if nothing follows or if another kind of card does. When two owners die, the first
        // card finds the second here and leaves the move to it.
        const auto* next = dynamic_cast<const ScenarioDeathHuman*>(NextScenario.get());
        return next && next->person.HumanType == HUMAN_TYPE::OWNER;
    }

    SimPerson& person;
};
const Registered<ScenarioDeathHuman> human;

class ScenarioDeathPet final : public DeathCard {
public:
    static constexpr const char* Name = "ScenarioDeathPet";
    explicit ScenarioDeathPet(SimPet& pet) : DeathCard(Name, &pet, pet.HeroRelationshipStrength, FOR_PET), pet(pet) {}

private:
    void Tell() override {
        Show("<someone> died " + Portraits::AgeAtDeath(pet.Age) + ".");
        Say(pet.DeathDescriptionStringScenario, pet.DeathDescriptionStringNarrative);
        if (Home().HabitatType == HABITAT::HOUSEHOLD) InviteToFuneral();
    }

    SimPet& pet;
};
const Registered<ScenarioDeathPet> pet;

class ScenarioDeathSuperPet final : public DeathCard {
public:
    static constexpr const char* Name = "ScenarioDeathSuperPet";
    explicit ScenarioDeathSuperPet(SimSuperPet& animal)
        : DeathCard(Name, &animal, animal.HeroRelationshipStrength, FOR_DOG_OR_CAT), animal(animal) {}

    bool PreventRandomPushAfterScenario() const override { return animal.IsMissed(); }

private:
    void Tell() override {
        const SimSuperPetScript& script = *animal.Script;
        Show("<someone> died " + Portraits::AgeAtDeath(animal) + ".");
        std::string sentence = script.Death.DescriptiveSentence;
        const bool wasPutDown =
            script.Death.DeathType == SUPER_PET_DEATH_TYPE::EUTHANIZE && script.Habitat == HABITAT::SHELTER;
        // There may be no worker at all, or just a volunteer; then the recorded sentence stands.
        if (wasPutDown && worker && worker->HumanType == HUMAN_TYPE::SHELTER_EMPLOYEE) {  // no volunteer does it
            Texts.Introduce("worker", *worker);
            sentence = "<pronoun> was euthanized by <worker>.";
        }
        Say(FillPronoun(sentence, "<he/she>"), FillPronoun(sentence, "<someone>"));
        // Goes by the place in the dead animal's own script, not by the hero's home.
        if (script.Habitat == HABITAT::HOUSEHOLD) InviteToFuneral();
    }

    SimSuperPet& animal;
    // Chosen when the animal dies: until the card is shown, the shelter may have hired somebody.
    const SimPerson* const worker = Home().GetMainDisciplinarianHuman();
};
const Registered<ScenarioDeathSuperPet> superPet;

}  // namespace
}  // namespace Tavrine
