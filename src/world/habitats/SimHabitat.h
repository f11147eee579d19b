#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"
#include "core/saving/Saved.h"
#include "world/animals/AnyAnimal.h"

namespace Tavrine {

struct DataDumbScenarioHuman;
struct DataDumbScenarioSuperPet;
struct DataFillerAnimal;
struct DataFillerFormerOwner;
struct DataFillerHuman;
class Scenario;
class SimPerson;
class SimPlace;

// One place where the hero can live: a household, a street, a shelter or a pet store. Every city has a few of
// each; most stand empty until the hero first comes by.
//
// The order of the member lists counts: "the first" is the one who came first. The dead stay in them until
// the next yearly step.
class SimHabitat : public Saved {
public:
    void Fields(FieldVisitor& visit) override;

    // Puts an empty place into a city.
    virtual void Create(SimPlace* place);

    HABITAT HabitatType = HABITAT::UNKNOWN;
    std::string Name;
    SimPlace* Place = nullptr;
    std::vector<SimPerson*> HumanArray;       // owners or staff
    std::vector<SimSuperPet*> SuperPetArray;  // never the hero
    std::vector<SimPet*> PetArray;
    bool HabitatSetUp = false;             // only such places take part in yearly steps
    bool HabitatRetired = false;           // a household without a living person
    float CachedHeroRespectAttribute = 0;  // the hero's respect when it last left
    bool HeroLocatedLostAnimalHere = false;
    bool HeroKnowsWayHere = false;

    // The hero's age, in age-ups, when this last happened here.
    int HeroAgeAtLastForgotWayHere = 0;
    int HeroAgeAtLastMisbehave = 0;
    int NumTimesMisbehavedAtLastMisbehaveAge = 0;
    int HeroAgeAtLastDisciplineTripToVetForFixing = -1;
    int HeroAgeAtLastKilledAnimal = -1;
    int HeroAgeAtLastKilledPerson = -1;
    int HeroAgeAtLastAttackedPerson = -1;

    // ---- What each kind of place does in its own way

    // Fills the place with persons and animals for a hero of that species.
    virtual void SetupForHeroType(SUPER_PET_TYPE superPetType);
    // What happens here in one age-up. Cards are queued only where the hero lives.
    virtual void IncrementAge() {}
    virtual SimPerson* GetMainHuman() const;
    virtual void RefreshHabitatAfterHumanDeath() {}
    virtual float GetLoveAttribute() const;
    virtual std::string DescriptiveString() const { return ""; }  // "on Mulberry Street"
    virtual std::string EmojiString() const;

    static std::string TitleOf(HABITAT type);  // "Pet Store"
    std::string TypeString() const { return TitleOf(HabitatType); }
    std::string NameAndType() const { return Name + " (" + TypeString() + ")"; }

    // ---- Its persons and animals

    // In a household also the spouses and the children at home. Somebody reached twice is listed twice.
    std::vector<SimPerson*> GetAllAliveHumans() const;
    bool HasPersonCalled(std::string_view firstName) const;  // or had: nobody names an animal after them
    std::vector<SimSuperPet*> GetAllAliveSuperPets() const;
    std::vector<SimPet*> GetAllAlivePets() const;
    std::vector<AnyAnimal> GetAllAliveAnimals() const;  // the dogs and cats, then the small pets

    SimPerson* GetMainDisciplinarianHuman() const;
    SimPerson* GetMainLovingHuman() const;
    void ImpactAllHumanRelationshipStrengths(int impactScore);
    void ImpactAllAnimalRelationshipStrengths(int impactScore);
    AnyAnimal GetAnimalWithActiveVendetta() const;
    int GetNumAnimalsHeroHasUpsetRecently() const;
    void SetHeroKnowsAllAnimals();

    float GetAverageHeroRelationshipStrengthAndIncludeAnimals(bool includeAnimals) const;

    // ---- The hero's history here

    // Whether the hero lives here now: only then does the place queue cards.
    bool IsCurrent() const;
    bool HeroHasLivedHere() const;
    bool HeroHasBeenHereBefore() const;
    bool HeroKnowsHabitat() const;
    int HeroAgeUpsAtThisHabitat() const;

    // ---- The pecking order (Dominance.cpp)

    // Strongest first. The hero stands in it where it lives.
    std::vector<AnyAnimal> GetDominanceHierarchyArray() const;
    AnyAnimal GetTopAnimalInDominanceHierarchy() const;
    // 1 is the top, and the answer for an animal that isn't ranked here.
    int GetDominanceHierarchyRank(const SimAnimal* animal) const;
    int GetDominanceHierarchyRankForSuperPet(const SimSuperPet* superPet) const;
    // Spreads the animals' respect evenly again and ends vendettas that have run their course.
    void CalibrateAnimalRespectAttributes();

    // ---- Which card answers the hero's behaviour (HabitatSelectors.cpp). Null: nothing follows.

    std::shared_ptr<Scenario> GetAnyDisciplineScenarioAfterHeroMisbehavesInFrontOfPersonWithOffenseScoreAndForString(
        SimPerson* person, int offenseScore, const std::string& forString);
    std::shared_ptr<Scenario> GetDisciplineScenarioWithPersonAndForStringAndOffenseScoreAndFollowsAttack(
        SimPerson* person, const std::string& forString, int offenseScore, bool followsAttack);
    std::shared_ptr<Scenario> GetHeroKickedOutOfHabitatScenario();
    std::shared_ptr<Scenario> GetAnyPraiseScenarioAfterHeroEndearsPersonWithPraiseScore(SimPerson* person,
                                                                                        int praiseScore);

    // ---- Whom a card or a line of the log is about. Null: nobody fits the row.

    SimPerson* GetPersonForDumbScenarioHuman(const DataDumbScenarioHuman& row) const;
    SimSuperPet* GetSuperPetForDumbScenarioSuperPet(const DataDumbScenarioSuperPet& row) const;
    SimPerson* GetPersonForFillerHuman(const DataFillerHuman& row) const;
    SimSuperPet* GetSuperPetForFillerAnimal(const DataFillerAnimal& row) const;
    SimPet* GetPetForFillerAnimal(const DataFillerAnimal& row) const;
    SimPerson* GetPersonForFillerFormerOwner(const DataFillerFormerOwner& row) const;

    // ---- Nothing in the game asks for this today

    int GetDominanceHierarchyRankForPet(const SimPet* pet) const;

private:
    std::shared_ptr<Scenario> Discipline(SimPerson& person, const std::string& forString, int offenseScore,
                                         bool followsAttack);
    std::shared_ptr<Scenario> LetItPass(SimPerson& person, const std::string& forString, int offenseScore);
    bool WillHaveHeroFixed(const SimPerson& person, int offenseScore, int adjustedScore) const;
};

}  // namespace Tavrine
