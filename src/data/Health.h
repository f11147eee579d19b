#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"
#include "data/Lookup.h"
#include "data/Table.h"

// What ails and ends people. The animals' diseases are in SmallPets.h and DogsAndCats.h.
namespace Tavrine {

enum class DEATH_TYPE;

struct DataDiseaseType {
    std::string Name;  // the key; some are tested letter for letter
    bool UsesIndefiniteArticle = false, UsesDefiniteArticle = false;
    std::vector<std::string> PrimarySymptomArray, SecondarySymptomArray;
    bool ImpactsBodyPart = false;
    GENDER Gender = GENDER::BOTH;
    bool SingleYearDisease = false;
    int MinAge = 0, MaxAge = 0;
    bool CanBeFatal = false, NoCure = false;
    int ContractsOrganicallyScore = 0, CuresOrganicallyScore = 0, TreatmentEffectivenessScore = 0;
    int HealthImpactScore = 0, HappinessImpactScore = 0, AppearanceImpactScore = 0, IntelligenceImpactScore = 0;
    int CostScore = 0, SeriousnessScore = 0;
    bool TreatedByChiropractor = false, TreatedByAcupuncture = false, ThirdPersonsContract = false, IsFunny = false;

    bool IsDepression() const { return Name == "depression"; }
    bool IsAnxiety() const { return Name == "anxiety"; }
    bool IsHighBloodPressure() const { return Name == "high blood pressure"; }

    // How readily people other than the hero's doctor-goers get well; 0 is never.
    int ThirdPersonCureScore() const;

    // ---- Nothing in the game asks for this today

    bool IsSTD() const;
    bool IsPTSD() const { return Name == "PTSD"; }
    bool IsGenderDysphoria() const { return Name == "gender dysphoria"; }
    bool CanBeTreatedByMedicalDoctor() const;
};

struct DataDiseaseSymptomScenario {
    std::string Symptom, AbbreviatedSymptom;
    bool IsSupplementary = false;
    std::string Scenario, LogVersion;
    GENDER Gender = GENDER::BOTH;
    int MinAge = 0, ConcernScore = 0;

    const std::string& GetShortName() const { return AbbreviatedSymptom.empty() ? Symptom : AbbreviatedSymptom; }
};

struct DataDrug {
    std::string Name;  // the key
    std::vector<std::string> NicknameArray;
    int AddictivenessScore = 0, OverdoseLikelinessScore = 0, CommonnessScore = 0, HealthDamageScore = 0;
    int EnlightenmentLikelinessScore = 0;
    bool SusceptibleToDrugTests = false, Illegal = false, ClubDrug = false, VipClubDrug = false;

    std::string GetNameOrNickname() const;  // one of them, drawn
};

// A sentence that tells how a person died, of old age, a disease or bad luck.
struct DataDeathType {
    DEATH_TYPE DeathType{};
    int CommonnessScore = 0;
    int MinAge = 0, MaxAge = 0;
    bool IsPlain = false;
    std::string DescriptiveSentence;
};

struct DataBodyPart {
    std::string Name;
    bool IsPlural = false;
    bool DiseasePossible = false, InjuryPossible = false, AssaultPossible = false, HumpPossible = false;
    GENDER Gender = GENDER::BOTH;
};

struct DataWitchRemedy {
    std::string Name;
    int EffectivenessScore = 0, RiskScore = 0, CostScore = 0;
    std::string TreatsDisease;
};

namespace DataHub {
extern const Table<DataDiseaseType> DiseaseTypeSet;
extern const Table<DataDiseaseSymptomScenario> DiseaseSymptomScenarioSet;
extern const Table<DataDrug> DrugSet;
extern const Table<DataDeathType> DeathSet;
extern const Table<DataBodyPart> BodyPartSet;
extern const Table<DataWitchRemedy> WitchRemedySet;

// Saved diseases keep the name; the letters' case makes no difference.
extern const Lookup<DataDiseaseType, std::string_view> GetDiseaseTypeForString;
}  // namespace DataHub

}  // namespace Tavrine
