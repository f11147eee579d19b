/*
 * Draws drugs, deaths, diseases and body parts from their tables, by filters, weights and rules of
 * fit. A death takes several steps: a row is drawn for its type and age, then further draws supply
 * the drug or body part that its sentence leaves open. Disease queries share their age and gender
 * filters, and body part queries share a gender filter. Private queries sit behind functions where
 * the caller should get finished text or where another source is tried first.
 */
#include "content/Health.h"

#include "content/Edition.h"
#include "content/Rows.h"
#include "core/Deaths.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "data/Work.h"

namespace Tavrine::DataHub {

// ---- Drugs

namespace {

bool IsAnyOf(const DataDrug& drug, std::initializer_list<std::string_view> names) {
    return std::ranges::any_of(names,
                               [&](auto name) { return GameReference::FastCompareStringWithString(drug.Name, name); });
}

// Alcohol and cigarettes stand in the same table as the other drugs, so draws that should not
// yield them must ask this.
bool IsNoEverydayDrug(const DataDrug& drug) {
    return !IsAnyOf(drug, {"alcohol", "cigarettes"});
}

}  // namespace

const Query<DataDrug> GetRandomDrug{
    "GetRandomDrug", DrugSet, {}, {.Weight = &DataDrug::CommonnessScore, .When = IsNoEverydayDrug}};
const Query<DataDrug> GetRandomOwnerDrug{
    "GetRandomOwnerDrug", DrugSet, {}, {.Weight = &DataDrug::CommonnessScore, .When = [](const DataDrug& drug) {
                                            // Either reason is enough: an illegal drug with
                                            // AddictivenessScore 0 fits, a legal one with 0 does
                                            // not. Sleeping pills are barred by name whatever
                                            // their scores.
                                            return (drug.AddictivenessScore > 0 || drug.Illegal) &&
                                                   IsNoEverydayDrug(drug) && !IsAnyOf(drug, {"sleeping pills"});
                                        }}};
const Query<DataDrug> GetRandomIllegalDrug{"GetRandomIllegalDrug", DrugSet, {}, {.When = &DataDrug::Illegal}};
// The filters above spell out these same names, so renaming such a row in the table means changing
// them too.
const Lookup<DataDrug, std::string_view> GetDrugForName{
    "GetDrugForName", DrugSet, {&DataDrug::Name}, {"alcohol", "cigarettes", "sleeping pills"}};

// ---- Deaths

namespace {

// Nobody jokes about the death of the young.
bool MayBeTold(const DataDeathType& death, DEATH_TYPE, int age) {
    // Below ADULT_AGE only rows marked IsPlain pass, whatever the player's life or mode.
    if (age < ADULT_AGE && !death.IsPlain) return false;
    // Searches the sentence itself, so "overdosed" is caught as well. A sentence that leaves its
    // drug to a token is judged by its other words, before the token is filled.
    return !GameReference::KeepItClean() || death.DescriptiveSentence.find("overdose") == std::string::npos;
}

const TextQuery<DataDeathType, DEATH_TYPE, Arg::Age> DeathAtAge{
    "GetDescriptiveDeathForDeathTypeAtAge",
    DeathSet,
    {Equals<DEATH_TYPE>("death", &DataDeathType::DeathType, {DEATH_TYPE::NATURAL, DEATH_TYPE::FLUKE}),
     Between<Arg::Age>(&DataDeathType::MinAge, &DataDeathType::MaxAge)},
    {.Weight = &DataDeathType::CommonnessScore, .When = MayBeTold}};

// A score of 1 is enough to be a cause of death, and commoner drugs are drawn more often.
const Query<DataDrug> DeadlyDrug{
    "a death's <drug>", DrugSet, {}, {.Weight = &DataDrug::CommonnessScore, .When = [](const DataDrug& drug) {
                                          return drug.OverdoseLikelinessScore >= 1 && IsNoEverydayDrug(drug);
                                      }}};
const Query<DataBodyPart> InjuredBodyPart{
    "a death's <body part>", BodyPartSet, {}, {.When = [](const DataBodyPart& part) {
        // Tell knows only the death and not who died, so the part must be one that everybody has.
        return part.InjuryPossible && part.Gender == GENDER::BOTH;
    }}};

std::string Tell(const DataDeathType* death) {
    std::string sentence = TextOf(death, &DataDeathType::DescriptiveSentence);
    // The drug is put in lower case before its article is added, so a row must not write an
    // article in front of <drug>. A body part comes without one, so there the sentence brings its
    // own word.
    GameReference::FillToken(sentence, "<drug>", [] {
        return GameReference::AddIndefiniteArticleToString(Letters::ToLower(TextOf(DeadlyDrug(), &DataDrug::Name)));
    });
    GameReference::FillToken(sentence, "<body part>",
                             [] { return Letters::ToLower(TextOf(InjuredBodyPart(), &DataBodyPart::Name)); });
    return sentence;
}

}  // namespace

std::string GetDescriptiveDeathForDeathTypeAtAge(DEATH_TYPE type, Arg::Age age) {
    return Tell(DeathAtAge(type, age));
}

// People die like this while somebody plays: few words, and no joke.
std::string GetDescriptiveDeathInWar() {
    // These sentences bypass the death table, and with it the checks on age and wording. They hold
    // neither <drug> nor <body part>, so Tell is not needed; <pronoun> is left unfilled.
    return GameReference::PickRandomFromStringArray({
        "<pronoun> died in an air raid.",
        "<pronoun> died in the shelling.",
        "<pronoun> died after a shell hit the street.",
        "<pronoun> died in a fire after an air raid.",
    });
}

// ---- Diseases

namespace {

const auto DiseaseAge = Between<Arg::Age>(&DataDiseaseType::MinAge, &DataDiseaseType::MaxAge);
const auto DiseaseGender = Gender("gender", &DataDiseaseType::Gender);

// Common diseases count most, then those of the person's time of life; the young mostly get over it.
int DiseaseTickets(const DataDiseaseType& disease, int age, GENDER) {
    // The factors multiply. At age 30, a funny disease with score 4 and seriousness 2, for ages 0
    // to 90, gets 4 * 3 * 3 = 36 tickets. At 72, one with score 3 and seriousness 4, for ages 65
    // to 100, gets 3 * 3 * 3 = 27.
    int tickets = disease.ContractsOrganicallyScore;
    if (tickets < 0) return 0;
    // Scores 0 and 1 leave here with a single ticket, before any factor applies, so a rare disease
    // stays rare at every age.
    if (tickets < 2) return 1;
    if ((age >= 65 && disease.MinAge >= 65) || disease.MaxAge - disease.MinAge <= 10) tickets *= 3;
    if (disease.IsFunny) tickets *= 3;
    if (age < 18 && disease.SeriousnessScore <= 3) tickets *= 5;
    if (age >= 18 && age < 50 && disease.SeriousnessScore <= 3) tickets *= 3;
    // From 50 to 70 inclusive seriousness changes nothing; mild diseases gain before that span and
    // grave ones after it.
    if (age > 70 && disease.SeriousnessScore >= 4) tickets *= 3;
    return tickets;
}

}  // namespace

// The filters settle who can have the disease and the tickets only how often it comes, which is
// why DiseaseTickets leaves gender unnamed.
const Query<DataDiseaseType, Arg::Age, GENDER> GetRandomThirdPersonDiseaseForAgeAndGender{
    "GetRandomThirdPersonDiseaseForAgeAndGender",
    DiseaseTypeSet,
    {DiseaseAge, DiseaseGender},
    {.Weight = DiseaseTickets, .When = &DataDiseaseType::ThirdPersonsContract}};

// ---- Body parts

namespace {

const auto BodyPartGender = Gender("gender", &DataBodyPart::Gender);
const Query<DataBodyPart, GENDER> DiseasedBodyPart{
    "GetRandomDiseasedBodyPartForGender", BodyPartSet, {BodyPartGender}, {.When = &DataBodyPart::DiseasePossible}};
const Query<DataBodyPart, GENDER> AssaultableBodyPart{
    "GetRandomAssaultableBodyPartForGender", BodyPartSet, {BodyPartGender}, {.When = &DataBodyPart::AssaultPossible}};

}  // namespace

std::string GetRandomDiseasedBodyPartForGender(GENDER gender) {
    return TextOf(DiseasedBodyPart(gender), &DataBodyPart::Name);
}
std::string GetRandomAssaultableBodyPartForGender(GENDER gender) {
    return TextOf(AssaultableBodyPart(gender), &DataBodyPart::Name);
}
// Hands out the query itself, so callers get the whole row, where the two functions above return
// just a name.
const Query<DataBodyPart, GENDER> GetRandomHumpableBodyPartForGender{
    "GetRandomHumpableBodyPartForGender",
    BodyPartSet,
    {BodyPartGender},
    {.When = &DataBodyPart::HumpPossible, .Several = 12}};

// ---- Nothing in the game asks for this today

namespace {

// Has no weight, unlike the query for third persons: any score from 1 up qualifies and a higher
// one brings no advantage.
const Query<DataDiseaseType, Arg::Age, GENDER> OrganicDisease{
    "GetRandomOrganicDiseaseForAgeAndGenderAndCareer",
    DiseaseTypeSet,
    {DiseaseAge, DiseaseGender},
    {.When = [](const DataDiseaseType& disease) { return disease.ContractsOrganicallyScore >= 1; }}};

}  // namespace

// Asks for 2 where a told death is content with 1, and does not bar alcohol or cigarettes.
const Query<DataDrug> GetRandomOverdoseDrug{"GetRandomOverdoseDrug", DrugSet, {}, {.When = [](const DataDrug& drug) {
                                                return drug.OverdoseLikelinessScore >= 2;
                                            }}};
const Query<DataDrug> GetRandomClubDrug{"GetRandomClubDrug", DrugSet, {}, {.When = &DataDrug::ClubDrug}};
const Query<DataDrug> GetRandomVIPClubDrug{"GetRandomVIPClubDrug", DrugSet, {}, {.When = &DataDrug::VipClubDrug}};
const Query<DataDrug> GetRandomAddictiveDrug{
    "GetRandomAddictiveDrug", DrugSet, {}, {.When = [](const DataDrug& drug) { return drug.AddictivenessScore >= 1; }}};

const DataDiseaseType* GetRandomOrganicDiseaseForAgeAndGenderAndCareer(int age, GENDER gender,
                                                                       const DataCareer& career) {
    std::vector<const DataDiseaseType*> ofTheJob;
    for (const DataDiseaseType* disease : career.DiseaseArray) {
        // Null entries in the career's list are skipped. A MaxAge of 0 means no upper limit: a
        // disease from 18 to 0 fits a person of 40, one from 18 to 30 does not.
        const bool fits = disease && disease->MinAge <= age && (disease->MaxAge == 0 || disease->MaxAge >= age) &&
                          (disease->Gender == GENDER::BOTH || disease->Gender == gender);
        if (fits) ofTheJob.push_back(disease);
    }
    // The list is tested first, so PickRandom is not handed an empty one. With no fitting disease
    // of the job, or any roll but 0, the general draw below decides.
    if (!ofTheJob.empty() && GameReference::GetRandomNumber(0, 3) == 0) return GameReference::PickRandom(ofTheJob);
    return OrganicDisease(Arg::Age{age}, gender);
}

const DataDiseaseType* GetRandomSTDDiseaseType() {
    // The first roll chooses the group and a second the disease within it. The names are looked up
    // in the disease table, so they must be spelled as they are there.
    const bool rare = GameReference::GetRandomNumber(0, 10) == 0;
    return GetDiseaseTypeForString(
        rare ? GameReference::PickRandom<std::string>({"HIV", "hepatitis B"})
             : GameReference::PickRandom<std::string>({"gonorrhea", "chlamydia", "syphilis", "genital herpes"}));
}

// Age has only a lower bound: a row with MinAge 18 is closed to a person of 17 and open to anyone
// from 18 on.
const Query<DataDiseaseSymptomScenario, const DataDiseaseType*, Arg::IsSupplementary, Arg::Age, GENDER>
    GetSymptomForDiseaseAndIsSupplementaryForAgeAndGender{
        "GetSymptomForDiseaseAndIsSupplementaryForAgeAndGender",
        DiseaseSymptomScenarioSet,
        {Given<const DataDiseaseType*>("disease", {}),
         Equals<Arg::IsSupplementary>(&DataDiseaseSymptomScenario::IsSupplementary),
         Where<Arg::Age>({0, 100}, [](const DataDiseaseSymptomScenario& row, int age) { return row.MinAge <= age; }),
         Gender("gender", &DataDiseaseSymptomScenario::Gender)},
        {.Weight = [](const DataDiseaseSymptomScenario& row, const DataDiseaseType* disease, bool, int, GENDER) {
            // The disease has no column filter of its own; it affects the draw only here, through
            // the tickets that a row gets for it.
            return SymptomTickets(row, disease);
        }}};
const Lookup<DataBodyPart, std::string_view> GetBodyPartForString{
    "GetBodyPartForString", BodyPartSet, {AnyCase(&DataBodyPart::Name)}};

}  // namespace Tavrine::DataHub
