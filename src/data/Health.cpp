/*
 * Binds the tables of people's diseases, drugs, deaths and body parts, and works out what follows
 * from a row: how readily others recover, what to call a drug, what kind of disease it is.
 * GetDiseaseTypeForString finds a row by name whatever the case, and the row's own methods then
 * compare its Name exactly. Names in the sheet are therefore part of the logic, and of saved lives
 * as well. The lookup is built on DiseaseTypeSet and has to stay below it, since globals in one
 * source file are initialized from top to bottom.
 */
#include "data/Health.h"

#include <algorithm>

#include "core/Deaths.h"
#include "core/Random.h"
#include "data/Columns.h"

namespace Tavrine {

int DataDiseaseType::ThirdPersonCureScore() const {
    // The better of treatment and self-healing counts. Treatment 3 with self-healing 2 gives
    // max(3, 2 * 2 + 1) = 5; treatment 4 with self-healing 1 gives max(4, 3) = 4. The + 1 keeps a
    // disease with 0 in both at 1, so that, with no score below 0, only NoCure yields 0.
    return NoCure ? 0 : std::max(TreatmentEffectivenessScore, 2 * CuresOrganicallyScore + 1);
}

std::string DataDrug::GetNameOrNickname() const {
    // Works on a copy, as the method is const and the row is shared. Adding the real name means
    // there is something to draw even without nicknames; with three nicknames there are four
    // candidates.
    std::vector<std::string> names = NicknameArray;
    names.insert(names.begin(), Name);
    return GameReference::PickRandom(names);
}

namespace DataHub {

const Table<DataDiseaseType> DiseaseTypeSet("disease-types", [](Columns& column, DataDiseaseType& row) {
    column.Text("disease", row.Name, "saved lives know it by this name");
    column.List("first symptoms", row.PrimarySymptomArray);
    column.List("later symptoms", row.SecondarySymptomArray);
    // With neither article the name stands bare, as "depression" does.
    column.Flag("a", row.UsesIndefiniteArticle);
    column.Flag("the", row.UsesDefiniteArticle);
    column.Flag("body part", row.ImpactsBodyPart, "... of the ear");
    column.Gender("gender", row.Gender);
    column.Flag("one year", row.SingleYearDisease, "gone within the year");
    column.Score("contagion", row.ContractsOrganicallyScore);
    column.Score("heals by itself", row.CuresOrganicallyScore);
    column.Score("treatment", row.TreatmentEffectivenessScore);
    column.Flag("can be fatal", row.CanBeFatal);
    column.Age("min age", row.MinAge);
    column.Age("max age", row.MaxAge);
    // This score and the next three count losses: the higher the number, the more the disease
    // takes away.
    column.Score("health", row.HealthImpactScore, "what it costs");
    column.Score("happiness", row.HappinessImpactScore, "what it costs");
    column.Score("looks", row.AppearanceImpactScore, "what it costs");
    column.Score("intelligence", row.IntelligenceImpactScore, "what it costs");
    column.Score("cost", row.CostScore);
    column.Score("seriousness", row.SeriousnessScore);
    column.Flag("chiropractor", row.TreatedByChiropractor);
    column.Flag("acupuncture", row.TreatedByAcupuncture);
    column.Flag("people catch it", row.ThirdPersonsContract);
    column.Flag("funny", row.IsFunny);
    column.Flag("no cure", row.NoCure);
});

// Apart from rabies, each name listed here is also compared letter for letter by a method of
// DataDiseaseType. The caller's case does not matter: "hiv" finds the row "HIV", and IsSTD then
// tests the row's spelling. Rename one in the sheet and both this list and that method have to
// follow.
const Lookup<DataDiseaseType, std::string_view> GetDiseaseTypeForString{
    "GetDiseaseTypeForString",
    DiseaseTypeSet,
    {AnyCase(&DataDiseaseType::Name)},
    {"depression", "anxiety", "high blood pressure", "PTSD", "gender dysphoria", "bipolar disorder", "gonorrhea",
     "chlamydia", "syphilis", "genital herpes", "HIV", "hepatitis B", "rabies"}};

const Table<DataDiseaseSymptomScenario> DiseaseSymptomScenarioSet(
    "disease-symptom-scenarios",
    [](Columns& column, DataDiseaseSymptomScenario& row) {
        column.Text("symptom", row.Symptom);
        column.Text("short", row.AbbreviatedSymptom);
        column.Flag("further", row.IsSupplementary);
        column.Card("card", row.Scenario);
        column.Log("log", row.LogVersion);
        column.Gender("gender", row.Gender);
        column.Score("concern", row.ConcernScore);
        column.Age("min age", row.MinAge);
    },
    Unread);

const Table<DataDrug> DrugSet("drugs", [](Columns& column, DataDrug& row) {
    column.Text("name", row.Name, "saved lives know it by this name");
    // Nicknames are split at '|' instead of List's default separator, so a nickname cannot contain
    // that character.
    column.List("nicknames", row.NicknameArray, '|');
    column.Score("addictiveness", row.AddictivenessScore);
    column.Score("overdose", row.OverdoseLikelinessScore, "how easily it happens");
    column.Weight(row.CommonnessScore);
    column.Score("damage", row.HealthDamageScore);
    column.Score("enlightenment", row.EnlightenmentLikelinessScore);
    column.Flag("shows in tests", row.SusceptibleToDrugTests);
    column.Flag("illegal", row.Illegal);
    column.Flag("club", row.ClubDrug);
    column.Flag("expensive club", row.VipClubDrug);
});

const Table<DataDeathType> DeathSet("death-types", [](Columns& column, DataDeathType& row) {
    // Pairs the word in the cell with the number of its DEATH_TYPE, so the numbers have to keep
    // step with that enum.
    static constexpr CellWord kinds[] = {{"Natural", 0}, {"Disease", 1}, {"Fluke", 2}};
    column.Word("death", row.DeathType, kinds, DEATH_TYPE::FLUKE);
    column.Weight(row.CommonnessScore);
    column.Age("min age", row.MinAge);
    column.Age("max age", row.MaxAge);
    column.Flag("plain", row.IsPlain, "no joke: also for the young");
    column.Template("sentence", row.DescriptiveSentence, "<pronoun><drug><body part>", "<pronoun> died after ...");
});

// Each kind of harm has its own mark: a part can be open to injury and still be left out of
// diseases.
const Table<DataBodyPart> BodyPartSet("body-parts", [](Columns& column, DataBodyPart& row) {
    column.Text("body part", row.Name, "harmless ones only: babies have them too");
    column.Yes("plural", row.IsPlural);
    column.Yes("disease", row.DiseasePossible);
    column.Yes("injury", row.InjuryPossible);
    column.Yes("assault", row.AssaultPossible);
    column.Yes("hump", row.HumpPossible);
    column.Gender("gender", row.Gender);
});

const Table<DataWitchRemedy> WitchRemedySet(
    "witch-remedies",
    [](Columns& column, DataWitchRemedy& row) {
        column.Text("remedy", row.Name);
        column.Score("effect", row.EffectivenessScore);
        column.Score("risk", row.RiskScore);
        column.Score("cost", row.CostScore);
        column.Text("disease", row.TreatsDisease);
    },
    Unread);

}  // namespace DataHub

// ---- Nothing in the game asks for this today

bool DataDiseaseType::IsSTD() const {
    static constexpr const char* names[] = {"gonorrhea",      "chlamydia", "syphilis",
                                            "genital herpes", "HIV",       "hepatitis B"};
    // Compares contents, not pointers, because Name is a std::string. Case counts.
    return std::any_of(std::begin(names), std::end(names), [this](const char* name) { return Name == name; });
}

// Works by exclusion: whatever is not one of these five names counts as treatable, even a disease
// with NoCure set. A new illness that is no matter for a medical doctor has to be added here.
bool DataDiseaseType::CanBeTreatedByMedicalDoctor() const {
    return !IsDepression() && !IsAnxiety() && !IsPTSD() && !IsGenderDysphoria() && Name != "bipolar disorder";
}

}  // namespace Tavrine
