// One quarter of a year, for the hero and for everybody else.
//
// Persons and small pets age once a year, on their own quarter; dogs and cats every time. Where the hero
// lives, those whose time has come die first, and a card tells of each. Elsewhere they die without one.
#include <algorithm>
#include <unordered_set>
#include <vector>

#include "core/GameManager.h"
#include "core/Random.h"
#include "data/TextMemory.h"
#include "lists/LifeInterface.h"
#include "meta/AchievementManager.h"
#include "meta/SaveGameManager.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "services/challenges/ChallengeManager.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimHeirloom.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {

namespace {

void Announce(const char* card, ScenarioSubject whom) {
    HabitatSteps::Queue(ScenarioRegistry::Make(card, whom));
}

// Few of these deaths are ever told. They leave the new words to those that are.
void DieElsewhere(auto& one) {
    const TextMemory::WhileNobodyReads words;
    one.Die();
}

// Everybody but the hero. Somebody who stands in two lists ages once.
class WorldAgeUp {
public:
    explicit WorldAgeUp(Life& life) : life(life), home(*life.Habitat), quarter((life.Hero->Age + 1) % 4) {}

    void Run() {
        const std::vector<SimPerson*> persons = PersonsAround(home, true);
        const auto& cards = GameManager::Inst().Chain.IncrementAgeScenarioQueueArray;
        LetDieAtHome(persons);
        life.HasDeath = !cards.empty();  // these are the first
        AgePersonsAtHome(persons);
        life.HasNews = life.LifeLog.HasContentBeenAddedToCurrentYear() || !cards.empty();
        for (SimHabitat* habitat : OtherHabitats()) {
            if (!habitat->HabitatRetired) AgePersonsIn(*habitat);
        }
        for (SimPlace* place : life.AllPlacesArray) {
            if (place->VetClinic && place->VetClinic->Vet) AgeStranger(*place->VetClinic->Vet);
            if (place->MailCarrierPerson) AgeStranger(*place->MailCarrierPerson);
        }

        AgeSuperPets(home.SuperPetArray, true);
        for (SimHabitat* habitat : OtherHabitats()) AgeSuperPets(habitat->SuperPetArray, false);
        AgeSuperPets(life.Past.SuperPetArchiveArray, false);

        AgePets(home.PetArray, true);
        for (SimHabitat* habitat : OtherHabitats()) AgePets(habitat->PetArray, false);
        AgePets(life.Past.PetArchiveArray, false);
    }

private:
    template <class One>
    bool IsOnQuarter(const One* one) const {
        return one->BirthAgeUp == quarter;
    }

    std::vector<SimHabitat*> OtherHabitats() const {
        std::vector<SimHabitat*> others;
        for (const SimPlace* place : life.AllPlacesArray) {
            for (SimHabitat* habitat : place->HabitatArray) {
                if (habitat != &home && habitat->HabitatSetUp) others.push_back(habitat);
            }
        }
        return others;
    }

    // The members of a habitat, each owner followed by its family.
    std::vector<SimPerson*> PersonsAround(const SimHabitat& habitat, bool withDeadFamily) {
        std::vector<SimPerson*> persons;
        const auto add = [&](SimPerson* person) {
            if (visited.insert(person).second) persons.push_back(person);
        };
        for (SimPerson* member : habitat.HumanArray) {
            add(member);
            if (member->HumanType != HUMAN_TYPE::OWNER) continue;
            if (member->Spouse && (withDeadFamily || member->Spouse->Alive)) add(member->Spouse);
            for (SimPerson* child : member->ChildArray) {
                if (withDeadFamily || child->Alive) add(child);
            }
            for (SimPerson* exSpouse : member->ExSpouseArray) {
                if (!exSpouse->Alive) add(exSpouse);
            }
        }
        return persons;
    }

    // Whoever would reach the planned age in this step dies now, before the others age. All that this last birthday
    // brings is the age.
    void LetDieAtHome(const std::vector<SimPerson*>& persons) {
        const auto letDie = [this](auto* one) {
            one->Age++;
            one->Die();
            visited.insert(one);
            diedNow.insert(one);
        };
        const bool isStore = home.HabitatType == HABITAT::PET_STORE;
        for (SimSuperPet* animal : home.SuperPetArray) {
            if (!animal->Alive || animal->Age + 1 < animal->Script->Death.AgeAtDeath) continue;
            letDie(animal);
            if (!isStore) Announce("ScenarioDeathSuperPet", animal);
        }
        for (SimPet* pet : home.PetArray) {
            if (!IsOnQuarter(pet) || !pet->Alive || pet->Age + 1 < pet->AgeAtDeath) continue;
            letDie(pet);
            if (!isStore) Announce("ScenarioDeathPet", pet);
        }
        // After them, since the death of an owner may take the hero elsewhere.
        for (SimPerson* person : persons) {
            if (!IsOnQuarter(person) || !person->Alive || person->Age + 1 < person->Script->Death.AgeAtDeath) continue;
            letDie(person);
            if (!person->MovedOut) Announce("ScenarioDeathHuman", person);
        }
    }

    void AgePersonsAtHome(const std::vector<SimPerson*>& persons) {
        bool someoneDied = false;
        for (SimPerson* person : persons) {
            if (diedNow.contains(person)) {
                someoneDied = true;
                continue;
            }
            if (person->Alive) person->AgeUpsWithHero++;
            if (IsOnQuarter(person)) {
                if (person->Alive)
                    person->IncrementAge();
                else
                    person->IncrementYearsSinceDeath();
            } else if (person->Alive && home.HabitatType == HABITAT::HOUSEHOLD) {
                person->QuarterlyCheckForDepression();
            }
        }
        if (someoneDied) home.RefreshHabitatAfterHumanDeath();
    }

    // True when the person dies of it.
    bool AgeStranger(SimPerson& person) {
        if (!IsOnQuarter(&person)) return false;
        if (!person.Alive) {
            person.IncrementYearsSinceDeath();
            return false;
        }
        person.IncrementAge();
        if (person.Age < person.Script->Death.AgeAtDeath) return false;
        DieElsewhere(person);
        return true;
    }

    void AgePersonsIn(SimHabitat& habitat) {
        bool someoneDied = false;
        for (SimPerson* person : PersonsAround(habitat, false)) someoneDied |= AgeStranger(*person);
        if (someoneDied) habitat.RefreshHabitatAfterHumanDeath();
        if (habitat.HabitatType != HABITAT::HOUSEHOLD) return;
        auto& household = static_cast<SimHabitatHousehold&>(habitat);
        if (household.HabitatRetired)  // just now, with the last owner's death
            household.RehomeAnyAnimalsAfterHabitatRetirement();
        else
            household.CheckToPeriodicallyDisplaceAnimal();
    }

    void AgeSuperPets(const std::vector<SimSuperPet*>& animals, bool atHome) {
        for (SimSuperPet* animal : animals) {
            if (!visited.insert(animal).second) continue;
            if (!animal->Alive) {
                animal->IncrementAgeUpsSinceDeath();
                continue;
            }
            if (atHome) animal->AgeUpsWithHero++;
            animal->IncrementAge();
            if (!atHome && animal->Age >= animal->Script->Death.AgeAtDeath) DieElsewhere(*animal);
        }
    }

    void AgePets(const std::vector<SimPet*>& pets, bool atHome) {
        for (SimPet* pet : pets) {
            if (!visited.insert(pet).second || !IsOnQuarter(pet)) continue;
            if (!pet->Alive) {
                pet->IncrementYearsSinceDeath();
                continue;
            }
            if (atHome) pet->AgeUpsWithHero++;
            pet->IncrementAge();
            if (!atHome && pet->Age >= pet->AgeAtDeath) DieElsewhere(*pet);
        }
    }

    Life& life;
    SimHabitat& home;
    const int quarter;
    std::unordered_set<const Saved*> visited;
    std::unordered_set<const Saved*> diedNow;
};

}  // namespace

void Life::IncrementAge() {
    LifeInterface::HideAnyBoosts();
    GameManager::Inst().Chain.IncrementAgeScenarioQueueArray.clear();
    LifeLog.IncrementAge();
    for (SimHeirloom* heirloom : HeirloomArray) heirloom->IncrementAge();
    WorldAgeUp(*this).Run();

    LifeLog.QueueBlankLine();
    Hero->IncrementAge();
    LifeLog.QueueBlankLine();
    const bool suppress = LifeLog.HasContentBeenAddedToCurrentYear() && GameReference::GetRandomNumber(0, 4) == 0;
    World.IncrementAgeAndSuppressLog(suppress || HasDeath);
    LifeLog.QueueBlankLine();

    for (SimPlace* place : AllPlacesArray) place->IncrementAge();
    AchievementManager::SharedAchievementManager().AnnualCheckForAchievements();
    if (Hero->Age >= Death.AgeAtDeath) {
        Death.AgeAtDeath = Hero->Age;
        Hero->Die();
    }
    TiAge();
}

// Shows what the age-up has brought: its cards and at most one random one, or the hero's end.
void Life::TiAge() {
    GameManager& game = GameManager::Inst();
    auto& queue = game.Chain.IncrementAgeScenarioQueueArray;
    if (!Hero->Alive) {
        queue.clear();
        game.Chain.ShowScenario(ScenarioRegistry::Make("ScenarioDeathHero"));
        LifeInterface::RefreshUI();
        return;
    }

    const bool roomForMore = std::none_of(queue.begin(), queue.end(),
                                          [](const auto& card) { return card->PreventRandomPushAfterScenario(); });
    if (roomForMore) {
        if (auto push = GetRandomPushScenario()) queue.push_back(std::move(push));
    }
    if (queue.empty()) {
        SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
        LifeInterface::RefreshUI();
        LifeInterface::CheckForBoosts();
        ChallengeManager::SharedChallengeManager().CheckForChallengeCompletionIfApplicable();
        return;
    }
    for (size_t i = 0; i < queue.size(); i++) {
        queue[i]->PushScenario = true;
        queue[i]->NextScenario = i + 1 < queue.size() ? queue[i + 1] : nullptr;
    }
    // Before the first card: should none of them fit any more, the chain ends within this call.
    IncrementAgeScenariosInProgress = true;
    game.Chain.ShowScenario(queue.front());
    LifeInterface::RefreshUI();
}

}  // namespace Tavrine
