/*
 * Plans the life of an animal other than the hero and carries the plan out age by age. Setup draws
 * a death and the ages at which diseases come, then replays the ages already lived. After that
 * each age-up works off the events of the present age: a contraction adds a disease and may plan
 * its cure or an earlier death, and a cure removes one. What really happened is then told as a
 * line for the log. Setup must come first, since the rest reads the animal it stores.
 */
#include "world/animals/SimSuperPetScript.h"

#include <algorithm>

#include "content/DogsAndCats.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/saving/Pool.h"
#include "core/text/English.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SimSuperPetDisease.h"

namespace Tavrine {

static const SavedClass<SimSuperPetScript> saved;

namespace {

using enum SUPER_PET_DESTINY_YEAR_TYPE;
using GameReference::GetRandomNumber;
using GameReference::ReplaceAll;

// The last one, should there be several.
SimSuperPetDisease* FindDepression(const std::vector<SimSuperPetDisease*>& diseases) {
    const auto found = std::find_if(diseases.rbegin(), diseases.rend(), [](const SimSuperPetDisease* disease) {
        return disease->DiseaseType() && disease->DiseaseType()->IsDepression();
    });
    return found == diseases.rend() ? nullptr : *found;
}

}  // namespace

void SimSuperPetDestinyEvent::Fields(FieldVisitor& visit) {
    visit("Type", Type);
    visit("Age", Age);
}

// Only a template: LogStringAfterAgeIncrement fills in the marks in angle brackets. An event that
// came to nothing has no sentence.
std::string SimSuperPetDestinyEvent::GetEventString() const {
    switch (Type) {
        case DISEASE_CONTRACT:
            return "<animal> is suffering from <disease-new>.";
        case DISEASE_CURE:
            return "<animal> is no longer suffering from <disease-old>.";
        case NOTHING:
            break;
    }
    return "";
}

void SimSuperPetScript::Fields(FieldVisitor& visit) {
    visit("Delegate", Delegate);
    visit("Death", Death);
    visit("DestinyEventArray", DestinyEventArray);
    visit("Habitat", Habitat);
    visit("_DiseaseArray", DiseaseArray);
    visit("LastCuredDisease", LastCuredDisease);
    visit("AgeAtLastInsertContractDepression", AgeAtLastInsertContractDepression);
    visit("AgeAtLastInsertCureDepression", AgeAtLastInsertCureDepression);
}

// ---- The plan

void SimSuperPetScript::SetupForSuperPetInHabitat(SimSuperPet& animal, HABITAT habitat) {
    Delegate = &animal;
    Habitat = habitat;
    // The order matters: drawing the death reads the animal and habitat set above, and the
    // diseases are planned only up to the age of that death.
    SetupDeathWithMinimumAge(animal.Age);
    if (habitat != HABITAT::PET_STORE) PlanDiseases();
    // Lives through the past at once, so that a grown animal arrives with its illnesses and cures
    // behind it. One aged 12 goes through ages 0 to 12, including cures planned on the way.
    for (int age = 0; age <= animal.Age; age++) UpdateStatesForAge(age);
    // A disease that should have killed it by now does so at the next age-up.
    Death.AgeAtDeath = std::max(Death.AgeAtDeath, animal.Age);
}

// The chance of a disease is that of the breed, half of it for the young and twice for the old.
void SimSuperPetScript::PlanDiseases() {
    const int lifespan = Delegate->GetPossibleNaturalDeathAge();
    const int problems = Delegate->PetType()->HealthProblemScore;
    for (int age = 0; age < Death.AgeAtDeath; age++) {
        // The cast keeps this from being an integer division, which would give 0 for the whole
        // natural lifespan. With a lifespan of 60 and a problem score of 4, the chance is about 2
        // percent at age 10, 4 at 30 and 8 at 50.
        const double lived = static_cast<float>(age) / lifespan;
        const float percent = problems * (lived < 0.3 ? 0.5f : lived > 0.7 ? 2.0f : 1.0f);
        if (percent > GetRandomNumber(0, 100)) DestinyEventArray.push_back({DISEASE_CONTRACT, age});
    }
}

// Replaces the whole death, so a fatal disease noted in the old one is forgotten too.
void SimSuperPetScript::SetupDeathWithMinimumAge(int minAge) {
    const int lifeExpectancy = Delegate->GetPossibleNaturalDeathAge();
    Death = SimSuperPetDeath();
    Death.SetupOrganicDeathForSuperPetTypeInHabitatWithMinAgeAndLifeExpectancy(Delegate->PetType()->SuperPetType,
                                                                               Habitat, minAge, lifeExpectancy);
}

// Planned events stay as they are, but later cures are weighed by the new habitat's scores. The
// death is adjusted with the present age as its minimum.
void SimSuperPetScript::ChangeHabitat(HABITAT newHabitat) {
    Habitat = newHabitat;
    Delegate->AgeUpsInCurrentHabitat = 0;
    Delegate->AgeUpsAtShelter = 0;
    Death.ReevaluateOrganicDeathForHabitatWithMinAge(newHabitat, Delegate->Age);
}

// This only plans. The event takes effect when UpdateStatesForAge runs for this same age; a later
// age passes over it.
void SimSuperPetScript::InsertDestinyEventThisAgeUp(SUPER_PET_DESTINY_YEAR_TYPE type) {
    DestinyEventArray.push_back({type, Delegate->Age});
}

// Once the age has been worked through, a yes means that it really happened, since failed events
// are erased.
bool SimSuperPetScript::IsEventTypeHappeningThisAgeUp(SUPER_PET_DESTINY_YEAR_TYPE type) const {
    return std::any_of(DestinyEventArray.begin(), DestinyEventArray.end(),
                       [&](const auto& event) { return event.Type == type && event.Age == Delegate->Age; });
}

// Any kind of event counts, which keeps new cures and deaths off an age that is already taken.
bool SimSuperPetScript::IsSomethingSupposedToHappenAtAge(int age) const {
    return std::any_of(DestinyEventArray.begin(), DestinyEventArray.end(),
                       [&](const auto& event) { return event.Age == age; });
}

// ---- What comes of it

void SimSuperPetScript::UpdateStatesForAge(int age) {
    // What happens may plan more, so the list grows under our feet, though never at this age.
    const size_t planned = DestinyEventArray.size();
    for (size_t i = 0; i < planned; i++) {
        // A copy, and an index in place of an iterator, because catching a disease appends to this
        // list and may move its storage.
        const SimSuperPetDestinyEvent event = DestinyEventArray[i];
        if (event.Age != age) continue;
        const bool happened = event.Type == DISEASE_CONTRACT ? CheckForContractingDiseaseAtAge(age)
                              : event.Type == DISEASE_CURE   ? CheckToCureDisease()
                                                             : true;
        // Only marked here and erased after the loop, so that the indices still to come stay
        // right.
        if (!happened) DestinyEventArray[i].Type = NOTHING;
    }
    std::erase_if(DestinyEventArray, [](const auto& event) { return event.Type == NOTHING; });
}

bool SimSuperPetScript::CheckForContractingDiseaseAtAge(int age) {
    const SUPER_PET_TYPE species = Delegate->PetType()->SuperPetType;
    const auto named = [species](const char* name) {
        return DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(species, name);
    };
    const DataSuperPetDiseaseType* type = nullptr;
    // Depression that was put in on purpose skips the drawing of a random disease.
    if (age == AgeAtLastInsertContractDepression) {
        type = named("depression");
    } else {
        // Five tries to find a disease that the animal doesn't have yet; if all fail, the event is
        // dropped. Rabies can come up by name in the first try only, on the street, and the
        // likelier the crazier the animal is.
        for (int attempt = 0; attempt < 5; attempt++) {
            const bool rabid =
                attempt == 0 && Habitat == HABITAT::STREET && Delegate->Att_craziness > GetRandomNumber(0, 100);
            type =
                rabid ? named("rabies") : DataHub::GetRandomOrganicDiseaseForSuperPetType(species, Arg::Age{age / 4});
            // A null type isn't suffered from either, so a lookup that finds nothing ends the
            // tries and the event fails.
            if (!IsCurrentlySufferingFromDiseaseType(type)) break;
            type = nullptr;
        }
    }
    if (!type) return false;
    ContractDiseaseTypeAtAge(*type, age);
    return true;
}

void SimSuperPetScript::ContractDiseaseTypeAtAge(const DataSuperPetDiseaseType& type, int age) {
    SimSuperPetDisease* disease = Home->Make<SimSuperPetDisease>();
    disease->SetDiseaseType(&type);
    if (type.ImpactsBodyPart) {
        disease->BodyPart = DataHub::GetRandomDiseasedSuperPetBodyPartForSuperPetTypeAndGender(
            Delegate->PetType()->SuperPetType, Delegate->Gender);
    }
    disease->AgeAtContraction = age;
    DiseaseArray.push_back(disease);
    Delegate->SuperPetContractDisease(*disease);

    // It may pass again...
    int cureAge = 0;
    const int cureScore = type.CureScoreForHabitat(Habitat);
    // Looks for the cure from two age-ups on, so nothing is added at the age being worked through.
    // Caught at 10, it tries 12 to 30, and the first free age that wins the draw is taken. A score
    // of 5 wins about one draw in four; a score below 1 plans no cure.
    for (int candidate = age + 2; cureScore >= 1 && candidate <= age + 20; candidate++) {
        if (GetRandomNumber(0, 20) >= cureScore || IsSomethingSupposedToHappenAtAge(candidate)) continue;
        DestinyEventArray.push_back({DISEASE_CURE, candidate});
        cureAge = candidate;
        break;
    }
    // ... or kill the animal before.
    if (!type.CanBeFatal) return;
    // The same span is searched again with the health impact as the score, so a worse disease
    // tends to find an early age. The first free age that wins ends the search.
    for (int candidate = age + 2; candidate <= age + 20; candidate++) {
        if (GetRandomNumber(0, 20) >= type.HealthImpactScore) continue;
        if (IsSomethingSupposedToHappenAtAge(candidate)) continue;
        if (candidate < cureAge) {
            Death.AgeAtDeath = candidate;
            Death.UpdateWithFatalDisease(*disease);
        }
        break;
    }
}

// The event doesn't say which disease it was planned for. Unless a cure of depression was put in
// for this age, the one that heals best in this habitat goes: of scores 2, 4 and 4 the first 4.
// Scores of 0 never qualify, and with nothing to cure the event is dropped.
bool SimSuperPetScript::CheckToCureDisease() {
    SimSuperPetDisease* cured = nullptr;
    if (AgeAtLastInsertCureDepression == Delegate->Age) {
        cured = FindDepression(DiseaseArray);
    } else {
        int best = 0;
        for (SimSuperPetDisease* disease : DiseaseArray) {
            const DataSuperPetDiseaseType* type = disease->DiseaseType();
            const int score = type ? type->CureScoreForHabitat(Habitat) : 0;
            if (score <= best) continue;
            best = score;
            cured = disease;
        }
    }
    if (!cured) return false;
    CureDisease(*cured);
    return true;
}

void SimSuperPetScript::CureDisease(SimSuperPetDisease& disease) {
    if (std::erase(DiseaseArray, &disease) == 0) return;
    // The planned death came from this disease, so a new one is drawn from the present age on.
    // Names are compared, so another bout of the same disease counts as well.
    if (Death.DeathType == SUPER_PET_DEATH_TYPE::DISEASE && Death.FatalDisease &&
        Death.FatalDisease->DiseaseName == disease.DiseaseName) {
        SetupDeathWithMinimumAge(Delegate->Age);
    }
    // Kept after it has left the list, since the log line and the cards of the household still
    // tell of it.
    LastCuredDisease = &disease;
    Delegate->SuperPetCureDisease(disease);
}

bool SimSuperPetScript::IsCurrentlySufferingFromDiseaseType(const DataSuperPetDiseaseType* type) const {
    return type && std::ranges::count(DiseaseArray, type, &SimSuperPetDisease::DiseaseType);
}

// Call it once the animal has aged, as events are matched with its present age. It carries them
// out before telling of them, so what failed is never mentioned; a quiet age-up gives an empty
// line.
std::string SimSuperPetScript::LogStringAfterAgeIncrement() {
    UpdateStatesForAge(Delegate->Age);
    std::string line;
    for (const SimSuperPetDestinyEvent& event : DestinyEventArray) {
        if (event.Age != Delegate->Age) continue;
        // Telling of an illness makes it known to the hero, which later lets its cure be told. The
        // cure of one that the hero never knew of is left out.
        if (event.Type == DISEASE_CONTRACT && !DiseaseArray.empty()) DiseaseArray.back()->HeroKnows = true;
        if (event.Type == DISEASE_CURE && LastCuredDisease && !LastCuredDisease->HeroKnows) continue;
        std::string sentence = event.GetEventString();
        // The first sentence names the animal by its relationship, and those after it use a
        // pronoun.
        ReplaceAll(sentence, "<animal>",
                   line.empty() ? Delegate->RelationshipStatusStringForPointOfViewAndIsPossessive(1, false)
                                : Delegate->PronounStringForType(PRONOUN_TYPE::HE_SHE));
        if (!DiseaseArray.empty()) ReplaceAll(sentence, "<disease-new>", DiseaseArray.back()->Description());
        if (LastCuredDisease) ReplaceAll(sentence, "<disease-old>", LastCuredDisease->Description());
        if (!line.empty()) line += " ";
        line += GameReference::CapitalizeFirstLetterOfSentenceString(sentence);
    }
    return line;
}

}  // namespace Tavrine
