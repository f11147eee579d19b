/*
 * Draws a new small pet from the row of its breed, takes it through one year at a time, prices it
 * and hands its fields to the visitor. One start score, drawn by where the animal comes from,
 * shapes its age, happiness and health; the breed's scores shape the rest. A year runs in a fixed
 * order: age, attributes, recovery, infection, suffering, and each step reads what the ones before
 * it left behind. Death is planned at creation as an age, and a fatal disease can bring that age
 * forward. Random draws leave out their upper bound, except through Between.
 */
#include "world/animals/SimPet.h"

#include "content/Rows.h"
#include "content/SmallPets.h"
#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "data/Countries.h"
#include "data/SmallPets.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimPet> saved;

namespace {

struct Range {
    int Low, High;
};

// A value from the range, both ends included.
float Between(Range range) {
    return GetRandomNumber(range.Low, range.High + 1);
}

// The same for one of five ranges, by a breed's score from 1 to 5.
float ByScore(int score, const Range (&ranges)[5]) {
    // A score outside 1 to 5 has no range and gives 0 instead of reading past the table.
    return score >= 1 && score <= 5 ? Between(ranges[score - 1]) : 0;
}

// How good a start in life an animal from there has had.
Range StartScore(PET_SOURCE source) {
    switch (source) {
        case PET_SOURCE::SHELTER:
            return {0, 59};
        case PET_SOURCE::PET_STORE:
            return {75, 99};
        case PET_SOURCE::CAT_BREEDER:
        case PET_SOURCE::DOG_BREEDER:
            return {85, 99};
        case PET_SOURCE::HORSE_RANCH:
        case PET_SOURCE::LLAMA_FARM:
            return {90, 99};
        default:
            // Whatever has no case of its own, such as WILD or EXOTIC_DEALER, can have had any
            // start at all.
            return {0, 100};
    }
}

int StartingAge(int startScore, PET_SOURCE source, int lifespan) {
    int age;
    // A breeder's animal is 0 to 2 years old whatever its score. A pet store draws 75 to 99, so
    // its animals fall in this branch from 90 up and in the next one below that.
    if (startScore > 89 || source == PET_SOURCE::CAT_BREEDER || source == PET_SOURCE::DOG_BREEDER) {
        age = GetRandomNumber(0, 3);
    } else if (startScore >= 60) {
        age = 1 + GetRandomNumber(0, 5);
    } else {
        age = 2 + GetRandomNumber(0, lifespan);
        // Keeps a poor start from also meaning an animal about to die. With a lifespan of 10, a
        // draw of 6 leaves only 4 years, so the age becomes 4.
        if (lifespan - age <= 5) age = lifespan - 6;
    }
    // A short lifespan can make the age negative above: a lifespan of 3 gives -3, which ends as 0.
    // The upper limit keeps the animal below its breed's lifespan.
    return std::max(0, std::min(age, lifespan - 1));
}

// The strength of one animal: half of them about as strong as their breed, the others weaker.
float FightingStrength(int fightingScore) {
    float danger = fightingScore;
    const int luck = GetRandomNumber(0, 100);
    if (luck < 25) {
        // One in ten starts at half its breed's strength, another 15 in a hundred at three
        // quarters, and then wins back part of the loss. A score of 40 with luck 5 falls to 20,
        // loses 20, and gets 0 to 19 back, which makes 20 to 39.
        danger *= luck < 10 ? 0.5f : 0.75f;
        const float lost = fightingScore - danger;
        if (lost > 1) danger += GetRandomNumber(0, static_cast<int>(lost));
    } else if (danger >= 10) {
        if (luck < 50) danger -= 3;
        danger += GetRandomNumber(0, 4);
    }
    return std::clamp(danger, 1.0f, 100.0f);
}

}  // namespace

// The order matters: the age is needed for the planned death, kind, gender and colour for the
// name, and danger and temperament for the respect at the end.
void SimPet::Create(const DataPetType& type, PET_SOURCE source, const SimHabitat& home) {
    Source = source;
    const int startScore = Between(StartScore(source));
    Animal = type.Animal;
    Breed = type.Breed;
    // Replaces the 0 that SimAnimal starts with.
    HeroAgeAtLastVendettaEnd = -1;
    Gender = static_cast<GENDER>(GetRandomNumber(0, 2));
    Age = StartingAge(startScore, source, type.Lifespan);
    if (type.Wild && home.HabitatType == HABITAT::STREET) Age = std::max(Age, type.Lifespan / 4);  // it came alone
    if (!type.ColorStringArray.empty()) {
        const int color = GetRandomNumber(0, static_cast<int>(type.ColorStringArray.size()));
        ColorString = GameReference::CapitalizeString(type.ColorStringArray[color]);
        // Each colour has its own picture, told apart by a letter: the first is 'a', the third
        // 'c'. There are letters for 26 colours, and any beyond that share 'a'.
        EmojiFileName = type.EmojiFileName + static_cast<char>('a' + (color < 26 ? color : 0));
    }
    PlaceOfResidence = home.Place;

    Name = Surroundings::NameNewAnimal(
        home, DataHub::TextsOf(DataHub::GetRandomPetNameForPetTypeAndGenderAndColorString.Some(SIZE_MAX, Animal, Gender,
                                                                                               Arg::Color{ColorString}),
                               &DataPetName::Name));
    BirthAgeUp = GetRandomNumber(0, 4);

    // The lifespan of the breed, give or take a fifth, or something sudden before that.
    const int tenths = 10 * type.Lifespan, fifth = tenths / 5;  // of years
    // At least one year is left, even for an animal that is already older than the number drawn.
    const int natural = std::max(Age + 1, (tenths - fifth + GetRandomNumber(0, 2 * fifth)) / 10);
    AgeAtDeath = natural;
    DeathType = PET_DEATH_TYPE::NATURAL;
    if (GetRandomNumber(0, 5) == 0) {
        DeathType = PET_DEATH_TYPE::FLUKE;
        // With only one year left there is no room for an earlier end, so the age stays and just
        // the type of death changes.
        if (natural - Age >= 2) AgeAtDeath = Age + 2 + GetRandomNumber(0, natural - Age);
    }

    Att_danger = FightingStrength(type.FightingScore);
    Att_happiness = std::clamp(startScore - 15 + GetRandomNumber(0, 30), 0, 100);
    Att_health = std::clamp(startScore - 15 + GetRandomNumber(0, 30), 0, 100);
    // Comes after FightingStrength because it may replace Att_danger, and before the respect,
    // which is made from both danger and aggression.
    DrawTemperament(type);
    // Danger counts double: aggression 30 and danger 60 give a respect of 50.
    Att_respect = (Att_aggression + 2 * Att_danger) / 3;
}

// Intelligence, craziness and aggression, by the kind of animal. A few of each kind turn out far worse than
// anybody expects of a rabbit.
void SimPet::DrawTemperament(const DataPetType& type) {
    const auto obedientCraziness = [&type] {
        // The draw is 0 to 6, so an ObedienceScore of 5 keeps craziness within 20 in five cases
        // out of seven. The others can still draw a low value from the full range.
        const bool obedient = GetRandomNumber(0, 7) < type.ObedienceScore;
        return Between({0, obedient ? 20 : 100});
    };
    const auto turnsOutDangerous = [this](Range danger, Range aggression) {
        Att_danger = Between(danger);
        Att_aggression = Between(aggression);
    };
    const int smart = type.IntelligenceScore;
    switch (type.Animal) {
        case PET_ANIMAL::BIRD:
            Att_intelligence = ByScore(smart, {{0, 20}, {0, 50}, {10, 60}, {30, 80}, {50, 100}});
            Att_craziness = obedientCraziness();
            Att_aggression = Between({0, 4});
            // Above 97 is within reach only for an IntelligenceScore of 5, whose range goes up to
            // 100.
            if (IsBreed("parrot") && Att_intelligence > 97) turnsOutDangerous({80, 99}, {50, 99});
            break;
        case PET_ANIMAL::FISH:
            Att_intelligence = Between({0, 4});
            if (IsBreed("betta fish")) Att_aggression = Between({0, 4});
            break;
        case PET_ANIMAL::RODENT:
            Att_intelligence = Between({0, 4});
            Att_aggression = Between({0, 2});
            if (IsBreed("rat")) Att_aggression = Between({10, 29});
            // Only a rat can get here, as other rodents stop at 2. It takes a 28 or 29 out of 10
            // to 29, so one rat in ten.
            if (Att_aggression >= 28) turnsOutDangerous({80, 99}, {80, 99});
            break;
        case PET_ANIMAL::RABBIT:
            Att_intelligence = Between({5, 74});
            Att_craziness = Between({0, 100});
            Att_aggression = Between({0, 19});
            if (Att_craziness > 97) turnsOutDangerous({50, 99}, {50, 99});
            break;
        case PET_ANIMAL::SNAKE:
            Att_intelligence = Between({0, 19});
            Att_craziness = Between({0, 100});
            Att_aggression = ByScore(type.DangerScore, {{0, 9}, {0, 19}, {0, 39}, {0, 49}, {0, 79}});
            if (Att_craziness > 90 && type.DangerScore == 5) turnsOutDangerous({90, 99}, {90, 99});
            break;
        case PET_ANIMAL::BIG_CAT:
            Att_intelligence = ByScore(smart, {{30, 80}, {40, 90}, {50, 100}, {70, 100}, {80, 100}});
            Att_craziness = Between({0, 100});
            // Craziness of 16 or more, about 84 in 100, makes it nearly as aggressive as can be; a
            // calmer one may turn out any way.
            Att_aggression = Att_craziness >= 16 ? Between({90, 99}) : Between({0, 100});
            break;
        case PET_ANIMAL::PRIMATE:
            Att_intelligence = ByScore(smart, {{30, 100}, {60, 100}, {70, 100}, {75, 100}, {85, 100}});
            Att_craziness = obedientCraziness();
            // The first two ranges are only there to fill the table, since lower scores take the
            // other branch.
            Att_aggression = type.DangerScore >= 3 && type.DangerScore <= 5
                                 ? ByScore(type.DangerScore, {{}, {}, {70, 99}, {75, 99}, {90, 99}})
                                 : Between({40, 99});
            break;
        case PET_ANIMAL::TURTLE:
            Att_intelligence = Between({30, 89});
            Att_craziness = Between({0, 9});
            Att_aggression = Between({0, 4});
            break;
        default:
            break;
    }
}

const DataPetType* SimPet::PetType() const {
    // The row is kept after the first successful search, so Animal and Breed must be set before
    // anyone asks. A search that finds nothing is repeated on the next call.
    if (!petType) petType = DataHub::GetPetTypeForAnimalAndBreed(Animal, Breed);
    return petType;
}

bool SimPet::IsBreed(std::string_view breed) const {
    return GameReference::FastCompareStringWithString(Breed, breed);
}

// ---- A year of its life

void SimPet::IncrementAge() {
    // Age goes up first because a cure is stamped with it and the later steps compare against it.
    // Recovery comes before infection, so a new disease can't be cured in the year it begins, yet
    // it already hurts in that year.
    Age++;
    AgeUpsInCurrentHabitat++;
    AnnualAttributeAdjustment();
    RecoverFromDiseases();
    CheckForContractingDisease();
    SufferFromDiseases();
}

void SimPet::AnnualAttributeAdjustment() {
    using namespace GameReference;
    const DataPetType* type = PetType();
    // Without a row the animal counts as old from its first year.
    const float lifespan = type ? type->Lifespan : 1;
    ImpactRelationshipStrength(-1 - GetRandomNumber(0, 2));
    // Happiness moves before health, because the new happiness decides which way health leans.
    ImpactHappiness(AttributeImpactSkewNeutral());
    const bool old = Age >= 0.75f * lifespan;
    if (Att_happiness > 80)
        ImpactHealth(old ? AttributeImpactSkewNeutral() : AttributeImpactSkewPositive());
    else if (Att_happiness > 20 && !old)
        ImpactHealth(AttributeImpactSkewNeutral());
    else
        ImpactHealth(AttributeImpactSkewNegative());
    // Health here is already this year's. With a lifespan of 20, an animal of 19 needs more than
    // 70 to keep its wits from leaning downward.
    const bool sharp = Age < 0.9f * lifespan || Att_health > 70;
    ImpactIntelligence(sharp ? AttributeImpactSkewNeutral() : AttributeImpactSkewNegative());
    ImpactRespect(AttributeImpactSkewNeutral());
}

void SimPet::RecoverFromDiseases() {
    if (DiseaseArray.empty()) return;
    std::vector<SimPetDisease> remaining;
    const auto cure = [this](SimPetDisease disease, const DataPetDiseaseType* row) {
        disease.PetAgeAtCure = Age;
        ImpactHealth(row->HealthImpactScore);
        ImpactHappiness(row->HealthImpactScore);
        DiseaseHistoryArray.push_back(std::move(disease));
    };
    for (SimPetDisease& disease : DiseaseArray) {
        disease.YearsSuffered++;
        const DataPetDiseaseType* row = disease.DiseaseType();
        if (!row) continue;  // the table no longer knows it: it is gone
        // The better of the two scores counts: 5 cures for certain, 4 in two years out of three,
        // and anything less leaves it to the single lucky draw below.
        const int chance = std::max(row->CuresOrganicallyScore, row->TreatmentEffectivenessScore);
        if (chance >= 5 || (chance == 4 && GetRandomNumber(0, 3) < 2))
            cure(std::move(disease), row);
        else
            remaining.push_back(std::move(disease));
    }
    // Must be compared before the move below replaces the list. A disease dropped for want of a
    // row makes the sizes differ as well, so past the next check each one left has a row.
    const bool noneCured = remaining.size() == DiseaseArray.size();
    DiseaseArray = std::move(remaining);
    if (!noneCured || DiseaseArray.empty()) return;
    const int lucky = GetRandomNumber(0, static_cast<int>(DiseaseArray.size()));
    const DataPetDiseaseType* row = DiseaseArray[lucky].DiseaseType();
    // One disease, picked at random, gets a small chance in a year without cures: a score of 3
    // makes it 3 in 15.
    if (row->CuresOrganicallyScore <= 3 && GetRandomNumber(0, 15) < row->CuresOrganicallyScore) {
        cure(DiseaseArray[lucky], row);
        DiseaseArray.erase(DiseaseArray.begin() + lucky);
    }
}

void SimPet::CheckForContractingDisease() {
    const DataPetDiseaseType* row = DataHub::GetRandomDiseaseForAnimal(Animal);
    if (!row) return;
    const auto isIt = [&](const SimPetDisease& disease) { return disease.DiseaseType() == row; };
    const auto wasItThisYear = [&](const SimPetDisease& cured) { return isIt(cured) && cured.PetAgeAtCure == Age; };
    // It can't have the same disease twice at once, nor catch again what it was cured of this very
    // year. An older cure doesn't protect it.
    if (std::ranges::any_of(DiseaseArray, isIt) || std::ranges::any_of(DiseaseHistoryArray, wasItThisYear)) return;
    const DataPetType* type = PetType();
    const float lived = type && type->Lifespan > 0 ? static_cast<float>(Age) / type->Lifespan : 1;
    // The number is a divisor of the odds, so a higher one means fewer diseases: the young get 2,
    // the old 1.
    const float ageFactor = lived < 0.5f ? 2 : lived < 0.6f ? 1.75f : lived < 0.7f ? 1.5f : lived < 0.8f ? 1.25f : 1;
    const bool common = row->CommonnessScore >= 1 && row->CommonnessScore <= 5;
    float commonness = common ? 14 - 2 * row->CommonnessScore : 20;
    if (Att_health <= 25 || Source == PET_SOURCE::SHELTER)
        commonness *= 0.75f;
    else if (Att_health >= 75)
        commonness *= 1.25f;
    // One chance in that many. A CommonnessScore of 5 gives 4, so a young animal of middling
    // health has 1 in 8, and an old one from a shelter 1 in 3. The smallest possible number is 3,
    // so the draw has a valid range.
    if (GetRandomNumber(0, static_cast<int>(ageFactor * commonness)) != 0) return;
    DiseaseArray.push_back({.Animal = row->Animal, .DiseaseString = row->Name});
}

void SimPet::SufferFromDiseases() {
    for (const SimPetDisease& disease : DiseaseArray) {
        // This is already its last year. The check also stops the loop after a fatal disease, so
        // that a later one doesn't replace the cause.
        if (Age == AgeAtDeath) return;
        const DataPetDiseaseType* row = disease.DiseaseType();
        if (!row) continue;
        if (row->HealthImpactScore >= 1) {
            const int severity = std::min(row->HealthImpactScore, 3);
            // It gets used to the milder ones.
            if (severity == 3 || disease.YearsSuffered <= 3) ImpactHealth(-severity);
            ImpactHappiness(-severity);
            ImpactRelationshipStrength(-1);
        }
        if (row->CanBeFatal && Att_health < 1) {
            AgeAtDeath = Age;
            UpdateDeathWithFatalDisease(disease);
        }
    }
}

// ---- What it is worth

static float LocalCost(float amount) {
    // Needs a hero who lives somewhere, in a known country.
    const DataCountry* country = GameManager::Hero()->PlaceOfResidence->Country();
    return country->GetLocalCostForAmountWithMinimumCostAndRoundTo(amount, 1, 1);
}

// Needs the row of its breed. The age steps are tested from the oldest down, since 0.95 of a
// lifespan would also pass the test for 0.7; between 0.3 and 0.7 the base value stands.
float SimPet::PetValue() const {
    const DataPetType* type = PetType();
    float value = type->GetBaseValueIfYoungAndHealthy();
    const float lived = static_cast<float>(Age) / std::max(1, type->Lifespan);
    if (lived < 0.3f)
        value *= 1.2f;
    else if (lived > 0.9f)
        value *= 0.3f;
    else if (lived > 0.8f)
        value *= 0.5f;
    else if (lived > 0.7f)
        value *= 0.7f;
    // The weights add up to 7, so this is an average from 0 to 100, raised by 50. The next line
    // turns it into a factor from 0.75 to 1.25; an animal with 50 in everything gets exactly 1.
    const float condition = (Att_happiness + 3 * Att_health + 2 * Att_intelligence + (100 - Att_craziness)) / 7 + 50;
    return LocalCost(value * (condition + 100) * 0.5f / 100);
}

// ---- Saving

void SimPet::Fields(FieldVisitor& visit) {
    // The names in quotes are not always those of the members, as with "_DiseaseArray". petType is
    // left out, since Animal and Breed find it again.
    SimAnimal::Fields(visit);
    visit("Animal", Animal);
    visit("Breed", Breed);
    visit("Name", Name);
    visit("BirthAgeUp", BirthAgeUp);
    visit("Source", Source);
    visit("Att_danger", Att_danger);
    visit("_DiseaseArray", DiseaseArray);
    visit("_DiseaseHistoryArray", DiseaseHistoryArray);
    visit("AgeAtDeath", AgeAtDeath);
    visit("DeathType", DeathType);
    visit("DeathDescriptionStringScenario", DeathDescriptionStringScenario);
    visit("DeathDescriptionStringNarrative", DeathDescriptionStringNarrative);
    visit("YearsSinceDeath", YearsSinceDeath);
    visit("YearsSinceEscape", YearsSinceEscape);
    visit("NumTimesAttackedHero", NumTimesAttackedHero);
    visit("NumTimesAttackedOtherPerson", NumTimesAttackedOtherPerson);
    visit("NumTimesAttackedOtherPet", NumTimesAttackedOtherPet);
}

void SimPetDisease::Fields(FieldVisitor& visit) {
    visit("YearsSuffered", YearsSuffered);
    visit("PetAgeAtCure", PetAgeAtCure);
    visit("_Animal", Animal);
    visit("_DiseaseString", DiseaseString);
    visit("HeroKnows", HeroKnows);
}

// ---- Diseases

const DataPetDiseaseType* SimPetDisease::DiseaseType() const {
    // Searched anew on each call; the result is null when the table has no such disease, which
    // callers check for.
    return DataHub::GetPetDiseaseTypeForAnimalAndString(Animal, DiseaseString);
}

std::string SimPetDisease::Description() const {
    const DataPetDiseaseType* row = DiseaseType();
    if (row && row->UsesIndefiniteArticle) return GameReference::AddIndefiniteArticleToString(DiseaseString);
    if (row && row->UsesDefiniteArticle) return "the " + DiseaseString;
    return DiseaseString;
}

// ---- Nothing in the game asks for this today

void SimPet::ImpactCraziness(int impactScore) {
    GameReference::Impact(Att_craziness, impactScore);
}

float SimPet::MonthlyExpense() const {
    return LocalCost(PetType()->GetBaseMonthlyExpense());
}

}  // namespace Tavrine
