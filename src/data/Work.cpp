#include "data/Work.h"

#include <algorithm>

#include "core/text/English.h"
#include "data/Columns.h"
#include "data/DataCountry.h"
#include "data/Health.h"

namespace Tavrine {

// clang-format off
static constexpr CellWord COMPANY_TYPES[] = {
    {"Corporate", 1}, {"Newspaper", 2}, {"Television", 3}, {"Police Department", 4}, {"Fire Department", 5},
    {"Restaurant", 6}, {"Law Firm", 7}, {"Municipal", 8}, {"Strip Club", 9}, {"Ride Sharing App", 10},
    {"Car Dealer", 11}, {"Real Estate", 12}, {"Mortuary", 13}, {"Dental Office", 14}, {"Publisher", 15},
    {"Film Studio", 16}, {"Library", 17}, {"School District", 18}, {"Small Business", 19}, {"Medical Office", 20},
    {"Bank", 21}, {"Retailer", 22}, {"Airline", 23}, {"Travel Agency", 24}, {"Hospital", 25}, {"Salon", 26},
    {"Veterinary Clinic", 27}, {"Grocery Store", 28}, {"Farm", 29}, {"Insurance Agency", 30}, {"Church", 31},
    {"Circus", 32}, {"Nightclub", 33}, {"Fishery", 34}, {"Fast Food", 35}, {"Escort Agency", 36}, {"Gym", 37},
    {"Colony", 38}, {"Workshop", 39}, {"Treasure", 40}, {"Egg", 41}, {"Haunted House", 42}, {"Museum", 43},
    {"Orchestra", 44}, {"Record Label", 45}, {"Dance Company", 46}, {"Casino", 47}, {"Horse Track", 48},
    {"VIP Nightclub", 49}, {"Bar", 50}, {"Gay Bar", 51}, {"App Developer", 52}, {"Fertility Clinic", 53},
    {"Model Agency", 54}, {"Talk Show", 55}, {"Amusement Park", 56}, {"Coffee Shop", 57}, {"Bike Shop", 58},
    {"Bowling Alley", 59}, {"University", 60}, {"Car Wash", 61}, {"Donut Shop", 62}, {"Florist", 63},
    {"Golf Course", 64}, {"Swimming Pool", 65}, {"Mall", 66}, {"Movie Theater", 67}, {"Cafe", 68}, {"Hotel", 69},
    {"Pizza Chain", 70}, {"Monastery", 71}, {"Prison Minimum Security", 72}, {"Prison Medium Security", 73},
    {"Prison Maximum Security", 74}, {"Private School District", 75}, {"School Tier 1", 76}, {"School Tier 2", 77},
    {"School Tier 3", 78}, {"Private School", 79}, {"University District", 80}, {"Stock Exchange", 81},
    {"Architectural Firm", 82}, {"Engineering Firm", 83}, {"Mental Health Center", 84}, {"Convent", 85},
    {"Adult Film Studio", 86}, {"Trucking Company", 87}, {"Juvenile Detention Center", 88},
    {"Railroad Company", 89}, {"Orphanage", 90}, {"Jeweler", 91}, {"Fake Jeweler", 92}, {"Aircraft Dealer", 93},
    {"Watercraft Dealer", 94}, {"Pet Store", 95}, {"Animal Shelter", 96}, {"Ship", 97},
};
static constexpr CellWord MAJORS[] = {
    {"English", 1}, {"Mathematics", 2}, {"Psychology", 3}, {"Engineering", 4}, {"Information Systems", 5},
    {"Computer Science", 6}, {"Art History", 7}, {"Dance", 8}, {"Education", 9}, {"Nursing", 10}, {"Biology", 11},
    {"Chemistry", 12}, {"Music", 13}, {"History", 14}, {"Political Science", 15}, {"Finance", 16},
    {"Communications", 17}, {"Marketing", 18}, {"Anthropology", 19}, {"Accounting", 20}, {"Economics", 21},
    {"Philosophy", 22}, {"Physics", 23}, {"Religious Studies", 24}, {"Architecture", 25}, {"Graphic Design", 26},
    {"Criminal Justice", 27}, {"Archaeology", 28}, {"Journalism", 29},
};
// clang-format on

// ---- Careers

void DataCareer::PopulateSeniorityTrackArrayWithRawString(const std::vector<std::string>& titles) {
    const std::string word = titles.size() == 1 ? titles.front() : "";
    if (titles.empty() || word == "None") {
        SeniorityTrackType = SENIORITY_TRACK::NONE;
        SeniorityTrackArray = {Career};
    } else if (word == "Corporate" || word == "Abbreviated") {
        SeniorityTrackType = word == "Corporate" ? SENIORITY_TRACK::CORPORATE : SENIORITY_TRACK::ABBREVIATED;
        SeniorityTrackArray = {"Jr. " + Career, Career, "Sr. " + Career};
    } else if (word == "Working Class") {
        SeniorityTrackType = SENIORITY_TRACK::WORKING_CLASS;
        SeniorityTrackArray = {"Apprentice " + Career, Career};
    } else if (word == "Corporate Management") {
        SeniorityTrackType = SENIORITY_TRACK::CORPORATE_MANAGEMENT;
        SeniorityTrackArray = {
            "Assistant Vice President",
            "Vice President",
            "First Vice President",
            "Senior Vice President",
            "Executive Vice President",
            "Managing Director",
            "CEO"};
    } else {
        SeniorityTrackType = SENIORITY_TRACK::CUSTOM;
        SeniorityTrackArray = titles;
    }
}

int DataCareer::YearsPerSeniorityTrackPosition() const {
    const int titles = static_cast<int>(SeniorityTrackArray.size());
    return titles < 2 ? 1000 : std::max(1, SeniorityTrackYears / titles);
}

int DataCareer::EstimatedSeniorityTrackPositionZIForAge(int age) const {
    const int titles = static_cast<int>(SeniorityTrackArray.size());
    if (titles < 2 || age < 20) return 0;
    return std::min(titles - 1, 1 + (age - 20) / YearsPerSeniorityTrackPosition());
}

// ---- Schools

int DataCollege::RequiredEducationalAbilityScoreForAdmission() const {
    static constexpr int scores[] = {25, 45, 63, 73, 80};
    return DifficultyScore >= 1 && DifficultyScore <= 5 ? scores[DifficultyScore - 1] : 0;
}

bool DataCollege::PrerequisiteArrayIncludesMajor(SCHOOL_MAJOR major) const {
    return std::any_of(PrerequisiteArray.begin(), PrerequisiteArray.end(), [major](const std::string& name) {
        return DataHub::GetMajorForString(name) == major;
    });
}

namespace DataHub {

static int WordValue(std::span<const CellWord> words, std::string_view text, int other) {
    for (const CellWord& word : words) {
        if (text == word.Word) return word.Value;
    }
    return other;
}

COMPANY_TYPE GetCompanyTypeForString(std::string_view word) {
    return static_cast<COMPANY_TYPE>(WordValue(COMPANY_TYPES, word, static_cast<int>(COMPANY_TYPE::CORPORATE)));
}

SCHOOL_MAJOR GetMajorForString(std::string_view word) {
    return static_cast<SCHOOL_MAJOR>(WordValue(MAJORS, word, static_cast<int>(SCHOOL_MAJOR::ENGLISH)));
}

// What a bank makes of somebody in the end. It is nobody's first job.
static DataCareer GetCorporateManagementCareer() {
    DataCareer career;
    career.Career = "Executive";
    career.CompanyType = COMPANY_TYPE::CORPORATE;
    career.RequiredWorkingYears = 15;
    career.RequiredEducation = SCHOOL_TYPE::BUSINESS;
    career.Stress = 5;
    career.MinIntelligence = 70;
    career.HasDrugTests = career.RequiresCleanCriminalRecord = true;
    career.SeniorityTrackYears = 30;
    career.StartingSalary = 100123;
    career.SalaryCap = 200234;
    career.PopulateSeniorityTrackArrayWithRawString({"Corporate Management"});
    return career;
}

const Table<DataCareer> CareerSet(
    "careers",
    [](Columns& column, DataCareer& row) {
        column.Text("career", row.Career, "saved lives know it by this name");
        column.Word("company", row.CompanyType, COMPANY_TYPES, COMPANY_TYPE::CORPORATE);
        column.Range("working years", row.RequiredWorkingYears, 0, 50, "needed before it");
        static constexpr CellWord schools[] = {{"None", 0},           {"High School", 2}, {"Community College", 11},
                                               {"Undergraduate", 12}, {"Pharmacy", 21},   {"Law", 22},
                                               {"Veterinary", 23},    {"Dental", 24},     {"Medical", 25},
                                               {"Graduate", 26},      {"Nursing", 27},    {"Business", 28}};
        column.Word("education", row.RequiredEducation, schools, SCHOOL_TYPE::NONE);
        std::vector<std::string> majors, titles, diseases;
        column.List("majors", majors, ',', "empty: not for university graduates");
        for (const std::string& major : majors) {
            if (!WordValue(MAJORS, major, 0)) column.Complain("there is no major '" + major + "'");
            row.RequiredMajorArray.push_back(GetMajorForString(major));
        }
        column.List(
            "titles", titles, ',',
            "None, Abbreviated, Corporate, Working Class, Corporate Management, or the titles, the lowest first");
        row.PopulateSeniorityTrackArrayWithRawString(titles);
        column.Number("skips titles", row.SeniorityTrackCanSkipPositions);
        column.Range("years to the top", row.SeniorityTrackYears, 0, 60);
        double startingSalary = 0, salaryCap = 0;
        column.Decimal("first salary", startingSalary, "US dollars a year");
        column.Decimal("last salary", salaryCap);
        row.StartingSalary = static_cast<int>(startingSalary);
        row.SalaryCap = static_cast<int>(salaryCap);
        static constexpr CellWord attributes[] = {
            {"Discipline", 0}, {"Intelligence", 1}, {"Appearance", 2}, {"Karma", 3}, {"Health", 4}};
        column.Word(
            "success through", row.SuccessDefiningAttribute, attributes, SUCCESS_DEFINING_ATTRIBUTE::DISCIPLINE,
            "Discipline");
        column.List("diseases", diseases, ',', "that the job brings, as in disease-types");
        for (const std::string& name : diseases) {
            if (const DataDiseaseType* disease = GetDiseaseTypeForString(name))
                row.DiseaseArray.push_back(disease);
            else
                column.Complain("there is no disease '" + name + "' in disease-types");
        }
        column.Number("fame", row.MaxFame);
        column.Score("stress", row.Stress);
        column.Weight(row.CommonnessScore);
        column.Score("embezzlement", row.EmbezzlementScore);
        column.Score("politics", row.PoliticalAptitudeScore);
        column.Gender("gender", row.Gender);
        column.Age("min age", row.MinAge);
        column.Age("max age", row.MaxAge);
        column.Age("too old", row.TooOldAge);
        column.Percent("min intelligence", row.MinIntelligence);
        column.Percent("min looks", row.MinAppearance);
        column.Percent("min health", row.MinHealth);
        column.Percent("min karma", row.MinKarma);
        column.Flag("drug tests", row.HasDrugTests);
        column.Flag("clean record", row.RequiresCleanCriminalRecord);
        column.Flag("driving license", row.RequiresDrivingLicense);
        column.Flag("pilot's license", row.RequiresPilotsLicense);
        column.Flag("vehicle", row.RequiresVehicle);
        column.Flag("celibacy", row.RequiresCelibacy);
        column.Flag("upsets parents", row.CouldUpsetParents);
        column.Flag("outsourced", row.CanBeOutsourced);
        column.Flag("fans", row.SocialMediaFans);
        column.Text("holiday", row.HolidayDateString, "only in this season");
        row.Holiday = !row.HolidayDateString.empty();
        column.Flag("not for people", row.ExcludeThirdPersons);
        column.Flag("unavailable", row.Unavailable);
    },
    [](std::vector<DataCareer>& rows) { rows.push_back(GetCorporateManagementCareer()); });

const Table<DataCollege> CollegeSet("colleges", [](Columns& column, DataCollege& row) {
    static constexpr CellWord schools[] = {{"Undergraduate", 12}, {"Pharmacy", 21}, {"Law", 22},
                                           {"Veterinary", 23},    {"Dental", 24},   {"Medical", 25},
                                           {"Graduate", 26},      {"Nursing", 27},  {"Business", 28}};
    column.Word("school", row.SchoolType, schools, SCHOOL_TYPE::NONE);
    column.List("majors", row.PrerequisiteArray, '|', "that admit to it");
    for (const std::string& major : row.PrerequisiteArray) {
        if (!WordValue(MAJORS, major, 0)) column.Complain("there is no major '" + major + "'");
    }
    column.Range("years", row.Years, 1, 10);
    column.Number("tuition", row.Tuition, "US dollars a year");
    column.Range("difficulty", row.DifficultyScore, 1, 5);
    column.Weight(row.CommonnessScore);
});

const Table<DataMilitaryRank> MilitarySet("military-ranks", [](Columns& column, DataMilitaryRank& row) {
    std::string grade;
    column.Text("grade", grade, "a letter and a number: E4");
    if (grade.size() > 1) row.Rank = std::atoi(grade.c_str() + 1);
    if (row.Rank < 1) column.Complain("'" + grade + "' is no grade: E4 is one");
    static constexpr CellWord statuses[] = {{"Enlisted", 1}, {"Officer", 2}};
    column.Word("status", row.Status, statuses, MILITARY_STATUS::OFFICER);
    column.Text("air force", row.AirForceRankString);
    column.Text("air force, short", row.AirForceRankShorthandString);
    column.Text("army", row.ArmyRankString);
    column.Text("army, short", row.ArmyRankShorthandString);
    column.Text("coast guard", row.CoastGuardRankString);
    column.Text("coast guard, short", row.CoastGuardShorthandRankString);
    column.Text("marines", row.MarinesRankString);
    column.Text("marines, short", row.MarinesRankShorthandString);
    column.Text("navy", row.NavyRankString);
    column.Text("navy, short", row.NavyRankShorthandString);
    double salary = 0;
    column.Decimal("salary", salary, "US dollars a year");
    row.Salary = static_cast<int>(salary);
    column.Score("stress", row.Stress);
    column.Range("years", row.MinMilitaryYears, 0, 50, "of service before it");
    column.Percent("min intelligence", row.MinIntelligence);
    column.Percent("min discipline", row.MinDiscipline);
    column.Percent("min karma", row.MinKarma);
    column.Percent("min health", row.MinHealth);
});

const Table<DataCompanyNameStructure> CompanyNameStructureSet(
    "company-name-structure", [](Columns& column, DataCompanyNameStructure& row) {
        column.Word("company", row.CompanyType, COMPANY_TYPES, COMPANY_TYPE::CORPORATE);
        column.List(
            "formats", row.FormatArray, ',', "one is drawn for each company",
            "<prefix><suffix><color><type><random-surname><surname2><random-surname-possessive>"
            "<random-first-name><random-first-name-possessive><city><school-tier1><school-tier2><school-tier3>");
        column.List("prefixes", row.PrefixArray);
        column.List("suffixes", row.SuffixArray);
        column.List("names", row.PredefinedArray, ',', "ready-made");
    });

const Table<DataCompanyNameWord> CompanyNameColorSet(
    "company-name-color", [](Columns& column, DataCompanyNameWord& row) { column.Text("word", row.Word); });

const Table<DataCompanyNameWord> CompanyNameTypeSet("company-name-type", [](Columns& column, DataCompanyNameWord& row) {
    column.Text("word", row.Word);
});

}  // namespace DataHub
}  // namespace Tavrine
