/*
 * Models a doctor by price and competence and decides what a treatment costs and whether it works.
 * Create draws both figures, mostly close together, so that price is a fair but not certain hint
 * of skill. The cost then follows from the price, the cure from competence and chance.
 */
#include "world/people/SimDoctor.h"

#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "data/DataCountry.h"
#include "data/Health.h"
#include "world/people/SimDisease.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

void SimDoctor::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("Gender", Gender);
    visit("Att_cost", Att_cost);
    visit("Att_competence", Att_competence);
}

void SimDoctor::Create(const DataCountry& country, bool highQuality) {
    Gender = GetRandomNumber(0, 2) == 0 ? GENDER::MALE : GENDER::FEMALE;
    // Needs the gender drawn just before.
    Name = country.GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(Gender, false, true);
    const int competence = highQuality ? 70 + GetRandomNumber(0, 31) : GetRandomNumber(0, 101);
    // Three doctors in four charge about what they are worth: competence 60 leads to a cost from
    // 50 to 69. The fourth's price is drawn without regard to skill. The clamp below lifts results
    // such as 0 - 10 to 10.
    const bool worthIt = GetRandomNumber(0, 4) < 3;
    const int cost = worthIt ? competence - 10 + GetRandomNumber(0, 20) : 1 + GetRandomNumber(0, 100);
    Att_competence = static_cast<float>(competence);
    Att_cost = static_cast<float>(std::clamp(cost, 10, 100));
}

float SimDoctor::CostForTreatingDisease(const SimDisease& disease) const {
    const DataCountry& country = *Surroundings::HeroCountry();
    const DataDiseaseType* type = disease.DiseaseType();
    if (Surroundings::HeroAge() < 18 || country.FreeHealthcare || !type) return 0;
    // With a cost attribute of 80 and scores of 2 and 3 this is 80 * 0.5 * 54 * 0.5 = 1080, before
    // conversion to local prices. Small results rise to 100.
    const float cost = std::max(Att_cost * 0.5f * (type->CostScore * type->SeriousnessScore * 9) * 0.5f, 100.0f);
    return static_cast<float>(country.GetLocalCostForAmountWithMinimumCostAndRoundTo(cost, 100, 1));
}

bool SimDoctor::CuresDisease(const SimDisease& disease) const {
    // Indexed by the effectiveness score, so entry 0 is just a filler. Competence 80 cures with a
    // chance of 80 in 2000 at score 1 and 80 in 100 at score 4; at score 5 a competence of 50 is
    // already certain to succeed.
    constexpr int DIFFICULTY[] = {0, 2000, 1000, 300, 100, 50};
    const DataDiseaseType* type = disease.DiseaseType();
    if (!type || type->SingleYearDisease) return true;
    const int effectiveness = type->TreatmentEffectivenessScore;
    if (effectiveness < 1 || effectiveness > 5) return false;
    return Att_competence > GetRandomNumber(0, DIFFICULTY[effectiveness]);
}

std::string SimDoctor::NameString() const {
    return "Dr. " + Name.LastName;
}

}  // namespace Tavrine
