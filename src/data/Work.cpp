#include "data/Work.h"

#include <algorithm>
#include <array>

#include "core/Random.h"
#include "core/text/English.h"
#include "data/Columns.h"
#include "data/DataCountry.h"
#include "data/Health.h"

namespace Tavrine {

namespace {

// clang-format off
// In the order of COMPANY_TYPE, and how many of each a city has.
constexpr struct {
    const char* Name;
    int PerPlace;
} COMPANIES[] = {
    {"Corporate", 8}, {"Newspaper", 3}, {"Television", 3}, {"Police Department", 1}, {"Fire Department", 1},
    {"Restaurant", 20}, {"Law Firm", 6}, {"Municipal", 1}, {"Strip Club", 3}, {"Ride Sharing App", 2},
    {"Car Dealer", 3}, {"Real Estate", 2}, {"Mortuary", 2}, {"Dental Office", 2}, {"Publisher", 3},
    {"Film Studio", 2}, {"Library", 1}, {"School District", 1}, {"Small Business", 20}, {"Medical Office", 3},
    {"Bank", 3}, {"Retailer", 3}, {"Airline", 3}, {"Travel Agency", 2}, {"Hospital", 2}, {"Salon", 2},
    {"Veterinary Clinic", 2}, {"Grocery Store", 3}, {"Farm", 2}, {"Insurance Agency", 2}, {"Church", 1},
    {"Circus", 2}, {"Nightclub", 3}, {"Fishery", 2}, {"Fast Food", 3}, {"Escort Agency", 2}, {"Gym", 1},
    {"Colony", 1}, {"Workshop", 1}, {"Treasure", 1}, {"Egg", 1}, {"Haunted House", 1}, {"Museum", 2},
    {"Orchestra", 1}, {"Record Label", 3}, {"Dance Company", 1}, {"Casino", 2}, {"Horse Track", 1},
    {"VIP Nightclub", 1}, {"Bar", 1}, {"Gay Bar", 1}, {"App Developer", 1}, {"Fertility Clinic", 2},
    {"Model Agency", 2}, {"Talk Show", 3}, {"Amusement Park", 2}, {"Coffee Shop", 2}, {"Bike Shop", 2},
    {"Bowling Alley", 2}, {"University", 3}, {"Car Wash", 2}, {"Donut Shop", 2}, {"Florist", 2}, {"Golf Course", 2},
    {"Swimming Pool", 2}, {"Mall", 3}, {"Movie Theater", 2}, {"Cafe", 2}, {"Hotel", 3}, {"Pizza Chain", 3},
    {"Monastery", 2}, {"Prison Minimum Security", 1}, {"Prison Medium Security", 1}, {"Prison Maximum Security", 1},
    {"Private School District", 1}, {"School Tier 1", 3}, {"School Tier 2", 3}, {"School Tier 3", 3},
    {"Private School", 3}, {"University District", 1}, {"Stock Exchange", 1}, {"Architectural Firm", 3},
    {"Engineering Firm", 3}, {"Mental Health Center", 3}, {"Convent", 2}, {"Adult Film Studio", 2},
    {"Trucking Company", 3}, {"Juvenile Detention Center", 1}, {"Railroad Company", 3}, {"Orphanage", 1},
    {"Jeweler", 1}, {"Fake Jeweler", 1}, {"Aircraft Dealer", 2}, {"Watercraft Dealer", 1}, {"Pet Store", 1},
    {"Animal Shelter", 1}, {"Ship", 2},
};

// In the order of SCHOOL_MAJOR: how it is called, and how often it is chosen.
constexpr struct {
    const char* Name;
    int Commonness;
} MAJORS[] = {
    {"", 0},
    {"English", 2}, {"mathematics", 2}, {"psychology", 4}, {"engineering", 3}, {"information systems", 3},
    {"computer science", 2}, {"art history", 3}, {"dance", 1}, {"education", 3}, {"nursing", 2}, {"biology", 1},
    {"chemistry", 1}, {"music", 1}, {"history", 2}, {"political science", 3}, {"finance", 3}, {"communications", 3},
    {"marketing", 3}, {"anthropology", 1}, {"accounting", 3}, {"economics", 2}, {"philosophy", 1}, {"physics", 1},
    {"religious studies", 1}, {"architecture", 1}, {"graphic design", 3}, {"criminal justice", 3}, {"archaeology", 1},
    {"journalism", 2},
};
// clang-format on

// The same names are the words of the tables.
constexpr auto COMPANY_WORDS = [] {
    std::array<CellWord, std::size(COMPANIES)> words{};
    for (size_t i = 0; i < words.size(); i++) words[i] = {COMPANIES[i].Name, static_cast<int>(i) + 1};
    return words;
}();

const auto* Company(COMPANY_TYPE type) {
    const size_t index = static_cast<size_t>(type) - 1;
    return index < std::size(COMPANIES) ? &COMPANIES[index] : nullptr;
}

SCHOOL_MAJOR FindMajor(std::string_view word) {
    for (size_t major = 1; major < std::size(MAJORS); major++) {
        if (GameReference::FastCompareStringWithString(word, MAJORS[major].Name))
            return static_cast<SCHOOL_MAJOR>(major);
    }
    return SCHOOL_MAJOR::NONE;
}

}  // namespace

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

// ---- Schools

bool DataCollege::PrerequisiteArrayIncludesMajor(SCHOOL_MAJOR major) const {
    return std::any_of(PrerequisiteArray.begin(), PrerequisiteArray.end(), [major](const std::string& name) {
        return DataHub::GetMajorForString(name) == major;
    });
}

namespace DataHub {

std::string GetStringForCompanyType(COMPANY_TYPE type) {
    return Company(type) ? Company(type)->Name : "";
}

int GetNumberOfCompanyTypes() {
    return std::size(COMPANIES);
}

int PerPlaceNumberOfCompaniesOfType(COMPANY_TYPE type) {
    return Company(type) ? Company(type)->PerPlace : 1;
}

SCHOOL_MAJOR GetMajorForString(std::string_view word) {
    const SCHOOL_MAJOR major = FindMajor(word);
    return major == SCHOOL_MAJOR::NONE ? SCHOOL_MAJOR::ENGLISH : major;
}

std::string GetStringForMajor(SCHOOL_MAJOR major) {
    const size_t index = static_cast<size_t>(major);
    return index < std::size(MAJORS) ? MAJORS[index].Name : "";
}

int GetNumberOfMajors() {
    return std::size(MAJORS) - 1;
}

SCHOOL_MAJOR GetRandomMajor() {
    const auto* drawn = GameReference::PickWeighted(MAJORS, [](const auto& major) { return major.Commonness; });
    return static_cast<SCHOOL_MAJOR>(drawn - MAJORS);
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
        column.Word("company", row.CompanyType, COMPANY_WORDS, COMPANY_TYPE::CORPORATE);
        column.Range("working years", row.RequiredWorkingYears, 0, 50, "needed before it");
        static constexpr CellWord schools[] = {{"None", 0},           {"High School", 2}, {"Community College", 11},
                                               {"Undergraduate", 12}, {"Pharmacy", 21},   {"Law", 22},
                                               {"Veterinary", 23},    {"Dental", 24},     {"Medical", 25},
                                               {"Graduate", 26},      {"Nursing", 27},    {"Business", 28}};
        column.Word("education", row.RequiredEducation, schools, SCHOOL_TYPE::NONE);
        std::vector<std::string> majors, titles, diseases;
        column.List("majors", majors, ',', "empty: not for university graduates");
        for (const std::string& major : majors) {
            if (FindMajor(major) == SCHOOL_MAJOR::NONE) column.Complain("there is no major '" + major + "'");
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
        column.Flag("upsets parents", row.CouldUpsetParents, "introduced as a consultant, and never mentioned to the young");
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
        if (FindMajor(major) == SCHOOL_MAJOR::NONE) column.Complain("there is no major '" + major + "'");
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
        column.Word("company", row.CompanyType, COMPANY_WORDS, COMPANY_TYPE::CORPORATE);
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

// ---- Nothing in the game asks for this today

COMPANY_TYPE GetCompanyTypeForString(std::string_view word) {
    const auto found = std::ranges::find(COMPANY_WORDS, word, &CellWord::Word);
    return found == COMPANY_WORDS.end() ? COMPANY_TYPE::CORPORATE : static_cast<COMPANY_TYPE>(found->Value);
}

}  // namespace DataHub

// ---- Nothing in the game asks for this today

int DataCareer::EstimatedSeniorityTrackPositionZIForAge(int age) const {
    const int titles = static_cast<int>(SeniorityTrackArray.size());
    if (titles < 2 || age < 20) return 0;
    return std::min(titles - 1, 1 + (age - 20) / YearsPerSeniorityTrackPosition());
}

int DataCollege::RequiredEducationalAbilityScoreForAdmission() const {
    static constexpr int scores[] = {25, 45, 63, 73, 80};
    return DifficultyScore >= 1 && DifficultyScore <= 5 ? scores[DifficultyScore - 1] : 0;
}

}  // namespace Tavrine
