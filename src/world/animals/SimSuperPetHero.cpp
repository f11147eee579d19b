/*
 * Carries the hero from birth through moves and quarrels to its grave. Each way of creating it
 * fills in place, habitat, gender and breed, then hands over to one common setup, which rolls the
 * attributes; values chosen or recorded beforehand are therefore written after it. Respect is what
 * ties the later methods together: moving house caches or restores it, a submission may swap it
 * between two animals, and the dominance statuses around the hero are then brought into line with
 * it. Death finishes the sentence first, then digs the grave, counts the life and saves.
 */
#include "world/animals/SimSuperPetHero.h"

#include <algorithm>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "data/Countries.h"
#include "data/DataCountry.h"
#include "lists/LifeInterface.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "world/animals/SimPet.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/CustomHero.h"
#include "world/life/KennelSuperPet.h"
#include "world/life/Life.h"
#include "world/life/LifeAnalytics.h"
#include "world/life/NewLife.h"
#include "world/people/SimPlace.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

static const SavedClass<SimSuperPetHero> saved;

// ---- A new life

void SimSuperPetHero::CreateRandom() {
    Create();
    PlaceOfBirth = GameReference::GetRandomPlaceForNewLife(*Home);
    HabitatTypeAtBirth = GameReference::GetRandomHabitatForNewLife();
    // Gender and habitat are settled before the breed, because the draw of a breed takes both.
    GenderAtBirth = GameReference::GetRandomNumber(0, 2) == 0 ? GENDER::MALE : GENDER::FEMALE;
    SetPetType(GameReference::GetRandomBreedForNewLifeInHabitat(HabitatTypeAtBirth, GenderAtBirth));
    SetupEverythingElseForNewHero("");
}

void SimSuperPetHero::CreateCustom(const CustomHero& choice) {
    Create();
    SetPlaceOfBirth(choice.CountryCode, choice.City);
    HabitatTypeAtBirth = choice.Habitat;
    SetPetType(DataHub::GetSuperPetTypeForIndex(choice.SuperPetIndex));
    GenderAtBirth = choice.Gender;
    SetupEverythingElseForNewHero(choice.Name);

    // Has to follow the common setup, whose habitat and breed attributes would overwrite these
    // values. Without edits the rolled ones stand.
    if (const auto& edited = choice.EditedAttributes) {
        Att_happiness = edited->Happiness;
        Att_health = edited->Health;
        Att_intelligence = edited->Intelligence;
        Att_appearance = edited->Appearance;
        Att_karma = edited->Karma;
        Att_discipline = edited->Discipline;
        Att_willpower = edited->Willpower;
        MaxFightingAttribute = edited->Strength;
        // Makes even a chosen strength of 0 count; GetMaxFightingAttribute would otherwise answer
        // with the breed's score.
        MaxFightingAttributeWasSet = true;
    }
}

void SimSuperPetHero::CreateFromKennel(KennelSuperPet& record) {
    Create();
    SetPlaceOfBirth(record.CountryCode, record.City);
    HabitatTypeAtBirth = record.HabitatType;
    SetPetType(DataHub::GetSuperPetTypeForIndex(record.Index));
    GenderAtBirth = record.Gender;
    SetupEverythingElseForNewHero(record.Name);

    // Written after the setup, so that the recorded values replace the freshly rolled ones.
    Att_happiness = record.Att_happiness;
    Att_health = record.Att_health;
    Att_intelligence = record.Att_intelligence;
    Att_appearance = record.Att_appearance;
    Att_respect = record.Att_respect;
    MaxFightingAttribute = record.MaxFightingAttribute;
    // After a crash the record must not start a second life.
    record.IsAvailable = false;
    GameManager::Vars().SaveGameVars();
}

void SimSuperPetHero::SetPlaceOfBirth(const std::string& countryCode, const std::string& city) {
    PlaceOfBirth = Home->Make<SimPlace>();
    PlaceOfBirth->City = city;
    // An unknown country code leaves a place with a city but no country set.
    if (const DataCountry* country = DataHub::GetCountryForCountryCode(countryCode)) PlaceOfBirth->SetCountry(*country);
}

// What all new heroes have in common, once their breed and place are known. Without a name it gets one.
void SimSuperPetHero::SetupEverythingElseForNewHero(const std::string& name) {
    PlaceOfResidence = PlaceOfBirth;
    SetRandomColor();
    NameAtBirth.Name = name.empty() ? GetPossibleNameForHabitat(HabitatTypeAtBirth) : name;
    Name = NameAtBirth;
    Gender = GenderAtBirth;
    Sexuality = SEXUALITY::UNDECIDED;
    // Needs the breed set by the caller. It also has to run before the next line, which keeps the
    // resulting respect as the baseline for every new home.
    SetHabitatAndBreedSpecificAttributesForHabitat(HabitatTypeAtBirth);
    GameManager::Inst().Life->BaselineRespectAttribute = Att_respect;
    EmojiScript = Home->Make<SuperPetEmojiScript>(PetType()->SuperPetType, PetType()->Breed);

    GameVars& vars = GameManager::Vars();
    switch (HabitatTypeAtBirth) {
        case HABITAT::HOUSEHOLD:
            vars.HasStartedLifeHousehold = true;
            break;
        case HABITAT::STREET:
            vars.HasStartedLifeStreet = true;
            break;
        case HABITAT::SHELTER:
            vars.HasStartedLifeShelter = true;
            break;
        case HABITAT::PET_STORE:
            vars.HasStartedLifePetStore = true;
            UpdatePetStoreValue();
            break;
        case HABITAT::UNKNOWN:
            break;
    }
    vars.SaveGameVars();
}

// ---- The end

void SimSuperPetHero::Die() {
    // A second call does nothing, so one death cannot bring two graves or be counted twice.
    if (!Alive) return;
    SimSuperPet::Die();
    Life& life = *GameManager::Inst().Life;
    // The sentence must be final before the grave is made from the current life.
    life.Death.SetDescriptiveSentenceForHabitatAndIsForHero(life.Habitat->HabitatType, true, *this);
    GraveyardManager::SharedGraveyardManager().AddGraveForCurrentLifeAndWillHauntGame(false);
    // A hero whose death was undone before has been counted already.
    if (!life.WasResurrected) {
        GameManager::Vars().LivesCompleted++;
        GameManager::Vars().SaveGameVars();
        LifeAnalytics::ReportEnd(life);
    }
    // Saving comes last, so that the saved life includes its death and the finished sentence.
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
}

// ---- Its place among the animals

void SimSuperPetHero::SwitchToHabitat(SimHabitat& nextHabitat) {
    Life& life = *GameManager::Inst().Life;
    if (!nextHabitat.HabitatSetUp) nextHabitat.SetupForHeroType(PetType()->SuperPetType);
    // Put away before Att_respect changes below. A later return to this home takes it up again
    // from here.
    life.Habitat->CachedHeroRespectAttribute = Att_respect;
    life.Habitat->SetHeroKnowsAllAnimals();  // the home may have a new name, or a new country

    const bool resumed = nextHabitat.HeroHasLivedHere();
    if (resumed) {
        Att_respect = nextHabitat.CachedHeroRespectAttribute;
    } else {
        // A new home starts within about 5 points of the baseline: 50 with a draw of 7 gives 52. A
        // result outside 0 to 100 is drawn again near the limit it crossed, so newcomers don't all
        // start at exactly 0 or 100.
        Att_respect = life.BaselineRespectAttribute - 5 + GameReference::GetRandomNumber(0, 10);
        if (Att_respect < 0)
            Att_respect = GameReference::GetRandomNumber(0, 5);
        else if (Att_respect > 100)
            Att_respect = 95 + GameReference::GetRandomNumber(0, 5);
    }
    // Recorded while life.Habitat is still the old home; after the switch below, both ends of the
    // entry would be the same.
    life.Past.HabitatTransitionHistoryArray.push_back({life.Habitat, &nextHabitat, Age});

    std::vector<AnyAnimal> again = nextHabitat.GetAllAliveAnimals();  // whom it knows from elsewhere
    // Leaves the old acquaintances whom the hero last knew to live somewhere else. This must be
    // sorted out before SetHeroKnowsAllAnimals runs for the new home and brings the hero's
    // knowledge up to date.
    std::erase_if(again, [&nextHabitat](AnyAnimal animal) {
        return !animal->IsOldAcquaintance() || animal->HeroKnowsHabitatName == nextHabitat.NameAndType();
    });
    // Also has to come before the switch, since it gathers the kin in the home being left.
    std::vector<AnyAnimal> family = life.Habitat->GetAllAliveAnimals();
    std::erase_if(family, [](AnyAnimal animal) { return !animal->IsKin(); });
    BracketParser texts;
    texts.Introduce("again", again);
    texts.Introduce("family", family);

    life.Habitat = &nextHabitat;
    LifeInterface::HideAnyBoosts();  // their stories belong to the old home
    nextHabitat.SetHeroKnowsAllAnimals();
    AgeUpsInCurrentHabitat = 0;
    // Goes by life.Habitat and Att_respect, so both must already be those of the new home.
    RecalibrateHeroDominanceInHabitat();
    life.LifeLog.Log(std::string("I ") + (resumed ? "resumed" : "started a new") + " life " +
                     nextHabitat.DescriptiveString() + "." +
                     (again.empty() ? "" : " " + texts.GetParsedNarrativeString("I met <again> there again.")) +
                     (family.empty() ? "" : " " + texts.GetParsedNarrativeString("<family> stayed behind.")));
}

void SimSuperPetHero::RecalibrateHeroDominanceInHabitat() {
    using enum DOMINANCE_STATUS;
    for (const AnyAnimal& animal : GameManager::Inst().Life->Habitat->GetAllAliveAnimals()) {
        // Only ever relaxes a status to EQUAL; dominance itself is won through submission. An
        // animal OVER_HERO with respect 40 becomes EQUAL once the hero rises from 38 to 45. At
        // equal respect the status stays.
        const bool outdated = (animal->HeroDominanceStatus == OVER_HERO && animal->Att_respect < Att_respect) ||
                              (animal->HeroDominanceStatus == UNDER_HERO && animal->Att_respect > Att_respect);
        if (outdated) animal->HeroDominanceStatus = EQUAL;
    }
}

void SimSuperPetHero::ImpactRespect(int impactScore) {
    // The respect has to change first, as the statuses are then compared with the new value.
    SimSuperPet::ImpactRespect(impactScore);
    RecalibrateHeroDominanceInHabitat();
}

namespace {

// The winner takes the higher respect of the two. True when it had the lower one.
bool TakeHigherRespect(float& winner, float& loser) {
    // A tie leaves both as they are. A winner with 30 and a loser with 55 end up with 55 and 30.
    if (loser <= winner) return false;
    std::swap(winner, loser);
    return true;
}

}  // namespace

void SimSuperPetHero::AcceptSubmission(SimAnimal& animal) {
    // Either the hero gains respect or, if it already had at least as much, it is cheered up. The
    // cheer comes once per age for each animal, so repeated submissions don't pile up happiness.
    if (TakeHigherRespect(Att_respect, animal.Att_respect))
        RecalibrateHeroDominanceInHabitat();
    else if (animal.HeroAgeAtLastSubmissionToHero != Age)
        ImpactHappiness(2);
    animal.ImpactRespect(-4);
    // Set after the recalibration, so it stands whatever that did to this animal.
    animal.HeroDominanceStatus = DOMINANCE_STATUS::UNDER_HERO;
    animal.HeroAgeAtLastSubmissionToHero = Age;
}

void SimSuperPetHero::SubmitTo(SimAnimal& animal, bool losesFace) {
    // The mirror image of AcceptSubmission: the hero pays with its higher respect or, having none
    // to give, with happiness.
    if (TakeHigherRespect(animal.Att_respect, Att_respect))
        RecalibrateHeroDominanceInHabitat();
    else
        ImpactHappiness(-3);
    // A further loss on top of any swap. ImpactRespect recalibrates the habitat itself, which is
    // why the status of this animal is set only afterwards.
    if (losesFace) ImpactRespect(-4);
    animal.HeroDominanceStatus = DOMINANCE_STATUS::OVER_HERO;
}

void SimSuperPetHero::HandleSubmissionFromSuperPet(SimSuperPet& superPet) {
    AcceptSubmission(superPet);
}
void SimSuperPetHero::HandleHeroSubmissionToSuperPet(SimSuperPet& superPet) {
    // Giving way to another dog or cat costs face every time; with pets it depends on the kind.
    SubmitTo(superPet, true);
}
void SimSuperPetHero::HandleSubmissionFromPet(SimPet& pet) {
    AcceptSubmission(pet);
}
void SimSuperPetHero::HandleHeroSubmissionToPet(SimPet& pet) {
    // Nobody thinks less of a dog that gives way to a tiger.
    SubmitTo(pet, pet.Animal != PET_ANIMAL::BIG_CAT && pet.Animal != PET_ANIMAL::PRIMATE);
}

float SimSuperPetHero::GetStreetAppealAttribute() const {
    const float lifespan = GetPossibleNaturalDeathAge();
    const float condition = (Att_happiness + Att_health + Att_appearance) / 3;
    // Falls from 1.25 at birth to 0.75 at the natural age of death.
    const float youth = 1.25f - 0.5f * Age / lifespan;
    // Maps a condition of 0 to 100 onto 0.75 to 1.25, so 60 gives 1.05.
    const float looks = ((condition + 50) + 100) * 0.5f / 100;
    // A CostScore of 4 with youth 1 and looks 1.05 gives 84. A score of 5 with both factors at
    // 1.25 would give 156 and is capped at 100.
    return std::min(20 * PetType()->CostScore * youth * looks, 100.0f);
}

bool HappenedWithin(int ageUps, int heroAgeAtLast) {
    const SimSuperPetHero* hero = GameManager::Hero();
    // An age of -1 means that it never happened, and without a hero the answer is false. With the
    // hero at 10 and the event at 8, the difference of 2 is within 3 age-ups but not within 2;
    // ageUps of 1 means at the present age.
    return hero && heroAgeAtLast != -1 && hero->Age - heroAgeAtLast < ageUps;
}

}  // namespace Tavrine
