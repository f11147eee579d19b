/*
 * Turns the tables of careers, colleges, military ranks and company names into rows, and
 * translates between the words of those tables and the enums. Each Table has a function that binds
 * one row's columns to fields, in an order that matters where a later step uses an earlier field.
 * The two constant arrays at the top serve both directions: the reading of cells and the lookups
 * by type or major. An unknown major in a table draws a complaint, while the plain lookups fall
 * back to a default.
 */
#include "data/Work.h"

#include <algorithm>
#include <array>

#include "core/EnumTables.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/Columns.h"
#include "data/DataCountry.h"
#include "data/Health.h"

namespace Tavrine {

namespace {

using enum COMPANY_TYPE;
using enum SCHOOL_MAJOR;

// clang-format off
constexpr struct {
    // The rows stand in the order of the enum with the blank row at 0, so LAW_FIRM, which is 7, is
    // also at index 7. The blank row's {} is the number 0, which no enumerator has. A new type
    // needs a row here as well as an enumerator, at the end of both, because saved files hold the
    // numbers.
    COMPANY_TYPE Id;
    const char* Name;
    int PerPlace;  // how many a city has
} COMPANIES[] = {
    {{}, "", 1},  // for a number that no company has
    {CORPORATE, "Corporate", 8}, {NEWSPAPER, "Newspaper", 3}, {TELEVISION, "Television", 3},
    {POLICE_DEPARTMENT, "Police Department", 1}, {FIRE_DEPARTMENT, "Fire Department", 1},
    {RESTAURANT, "Restaurant", 20}, {LAW_FIRM, "Law Firm", 6}, {MUNICIPAL, "Municipal", 1},
    {STRIP_CLUB, "Strip Club", 3}, {RIDE_SHARING_APP, "Ride Sharing App", 2}, {CAR_DEALER, "Car Dealer", 3},
    {REAL_ESTATE, "Real Estate", 2}, {MORTUARY, "Mortuary", 2}, {DENTAL_OFFICE, "Dental Office", 2},
    {PUBLISHER, "Publisher", 3}, {FILM_STUDIO, "Film Studio", 2}, {LIBRARY, "Library", 1},
    {SCHOOL_DISTRICT, "School District", 1}, {SMALL_BUSINESS, "Small Business", 20},
    {MEDICAL_OFFICE, "Medical Office", 3}, {BANK, "Bank", 3}, {RETAILER, "Retailer", 3}, {AIRLINE, "Airline", 3},
    {TRAVEL_AGENCY, "Travel Agency", 2}, {HOSPITAL, "Hospital", 2}, {SALON, "Salon", 2},
    {VETERINARY_CLINIC, "Veterinary Clinic", 2}, {GROCERY_STORE, "Grocery Store", 3}, {FARM, "Farm", 2},
    {INSURANCE_AGENCY, "Insurance Agency", 2}, {CHURCH, "Church", 1}, {CIRCUS, "Circus", 2},
    {NIGHTCLUB, "Nightclub", 3}, {FISHERY, "Fishery", 2}, {FAST_FOOD, "Fast Food", 3},
    {ESCORT_AGENCY, "Escort Agency", 2}, {GYM, "Gym", 1}, {THANKSGIVING, "Colony", 1}, {CHRISTMAS, "Workshop", 1},
    {ST_PATRICKS_DAY, "Treasure", 1}, {EASTER, "Egg", 1}, {HALLOWEEN, "Haunted House", 1}, {MUSEUM, "Museum", 2},
    {ORCHESTRA, "Orchestra", 1}, {RECORD_LABEL, "Record Label", 3}, {DANCE_COMPANY, "Dance Company", 1},
    {CASINO, "Casino", 2}, {HORSE_TRACK, "Horse Track", 1}, {VIP_NIGHTCLUB, "VIP Nightclub", 1}, {BAR, "Bar", 1},
    {GAY_BAR, "Gay Bar", 1}, {APP_DEVELOPER, "App Developer", 1}, {FERTILITY_CLINIC, "Fertility Clinic", 2},
    {MODEL_AGENCY, "Model Agency", 2}, {TALK_SHOW, "Talk Show", 3}, {AMUSEMENT_PARK, "Amusement Park", 2},
    {COFFEE_SHOP, "Coffee Shop", 2}, {BIKE_SHOP, "Bike Shop", 2}, {BOWLING_ALLEY, "Bowling Alley", 2},
    {UNIVERSITY, "University", 3}, {CAR_WASH, "Car Wash", 2}, {DONUT_SHOP, "Donut Shop", 2}, {FLORIST, "Florist", 2},
    {GOLF_COURSE, "Golf Course", 2}, {SWIMMING_POOL, "Swimming Pool", 2}, {MALL, "Mall", 3},
    {MOVIE_THEATER, "Movie Theater", 2}, {CAFE, "Cafe", 2}, {HOTEL, "Hotel", 3}, {PIZZA_CHAIN, "Pizza Chain", 3},
    {MONASTERY, "Monastery", 2}, {PRISON_MINIMUM_SECURTY, "Prison Minimum Security", 1},
    {PRISON_MEDIUM_SECURTY, "Prison Medium Security", 1}, {PRISON_MAXIMUM_SECURTY, "Prison Maximum Security", 1},
    {PRIVATE_SCHOOL_DISTRICT, "Private School District", 1}, {SCHOOL_TIER_1, "School Tier 1", 3},
    {SCHOOL_TIER_2, "School Tier 2", 3}, {SCHOOL_TIER_3, "School Tier 3", 3}, {PRIVATE_SCHOOL, "Private School", 3},
    {UNIVERSITY_DISTRICT, "University District", 1}, {STOCK_EXCHANGE, "Stock Exchange", 1},
    {ARCHITECTURAL_FIRM, "Architectural Firm", 3}, {ENGINEERING_FIRM, "Engineering Firm", 3},
    {MENTAL_HEALTH_CENTER, "Mental Health Center", 3}, {CONVENT, "Convent", 2},
    {ADULT_FILM_STUDIO, "Adult Film Studio", 2}, {TRUCKING_COMPANY, "Trucking Company", 3},
    {JUVENILE_DETENTION_CENTER, "Juvenile Detention Center", 1}, {RAILROAD_COMPANY, "Railroad Company", 3},
    {ORPHANAGE, "Orphanage", 1}, {JEWELER, "Jeweler", 1}, {FAKE_JEWELER, "Fake Jeweler", 1},
    {AIRCRAFT_DEALER, "Aircraft Dealer", 2}, {WATERCRAFT_DEALER, "Watercraft Dealer", 1}, {PET_STORE, "Pet Store", 1},
    {ANIMAL_SHELTER, "Animal Shelter", 1}, {SHIP, "Ship", 2},
};

constexpr struct {
    // Row n holds major n, from NONE at 0 to JOURNALISM at 29. Keep it so when adding one.
    SCHOOL_MAJOR Id;
    const char* Name;
    // The weights add up to 61, of which psychology has 4 and dance 1. NONE has 0, which keeps the
    // blank row out of a weighted draw.
    int Commonness;  // how often it is chosen
} MAJORS[] = {
    {NONE, "", 0}, {ENGLISH, "English", 2}, {MATH, "mathematics", 2}, {PSYCHOLOGY, "psychology", 4},
    {ENGINEERING, "engineering", 3}, {INFORMATION_SYSTEMS, "information systems", 3},
    {COMPUTER_SCIENCE, "computer science", 2}, {ART_HISTORY, "art history", 3}, {DANCE, "dance", 1},
    {EDUCATION, "education", 3}, {NURSING, "nursing", 2}, {BIOLOGY, "biology", 1}, {CHEMISTRY, "chemistry", 1},
    {MUSIC, "music", 1}, {HISTORY, "history", 2}, {POLITICAL_SCIENCE, "political science", 3}, {FINANCE, "finance", 3},
    {COMMUNICATIONS, "communications", 3}, {MARKETING, "marketing", 3}, {ANTHROPOLOGY, "anthropology", 1},
    {ACCOUNTING, "accounting", 3}, {ECONOMICS, "economics", 2}, {PHILOSOPHY, "philosophy", 1}, {PHYSICS, "physics", 1},
    {RELIGIOUS_STUDIES, "religious studies", 1}, {ARCHITECTURE, "architecture", 1},
    {GRAPHIC_DESIGN, "graphic design", 3}, {CRIMINAL_JUSTICE, "criminal justice", 3}, {ARCHAEOLOGY, "archaeology", 1},
    {JOURNALISM, "journalism", 2},
};
// clang-format on

// The same names are the words of the tables.
constexpr auto COMPANY_WORDS = [] {
    // Shifted by one against COMPANIES, because the blank row is left out: words[0] is "Corporate"
    // with 1 and words[6] is "Law Firm" with 7. An empty string is therefore not among the words.
    std::array<CellWord, std::size(COMPANIES) - 1> words{};
    for (size_t i = 0; i < words.size(); i++) words[i] = {COMPANIES[i + 1].Name, static_cast<int>(COMPANIES[i + 1].Id)};
    return words;
}();

// The strict lookup: NONE means that the word is no major, which is how the tables find misspelt
// cells. An empty word ends at NONE as well, since it meets the blank row first. GetMajorForString
// puts its fallback on top of this.
SCHOOL_MAJOR FindMajor(std::string_view word) {
    for (const auto& major : MAJORS) {
        if (GameReference::FastCompareStringWithString(word, major.Name)) return major.Id;
    }
    return SCHOOL_MAJOR::NONE;
}

}  // namespace

// ---- Careers

void DataCareer::PopulateSeniorityTrackArrayWithRawString(const std::vector<std::string>& titles) {
    // Only a lone entry can be a keyword. With two or more titles the word stays empty, no keyword
    // matches, and the list is taken as it is: "Cook, Chef" becomes a CUSTOM track of two. Career
    // must be set before the call, because several tracks build their titles from it.
    const std::string word = titles.size() == 1 ? titles.front() : "";
    if (titles.empty() || word == "None") {
        SeniorityTrackType = SENIORITY_TRACK::NONE;
        // A career without a track still gets one title, its own name, so the array is not empty
        // here.
        SeniorityTrackArray = {Career};
    } else if (word == "Corporate" || word == "Abbreviated") {
        // Both words give the same three titles, for instance "Jr. Accountant", "Accountant", "Sr.
        // Accountant". Only the stored type tells them apart.
        SeniorityTrackType = word == "Corporate" ? SENIORITY_TRACK::CORPORATE : SENIORITY_TRACK::ABBREVIATED;
        SeniorityTrackArray = {"Jr. " + Career, Career, "Sr. " + Career};
    } else if (word == "Working Class") {
        SeniorityTrackType = SENIORITY_TRACK::WORKING_CLASS;
        SeniorityTrackArray = {"Apprentice " + Career, Career};
    } else if (word == "Corporate Management") {
        SeniorityTrackType = SENIORITY_TRACK::CORPORATE_MANAGEMENT;
        // These titles take nothing from Career, unlike the tracks above.
        SeniorityTrackArray = {
            "Assistant Vice President",
            "Vice President",
            "First Vice President",
            "Senior Vice President",
            "Executive Vice President",
            "Managing Director",
            "CEO"};
    } else {
        // A lone title that is no keyword lands here too and makes a track of one, which
        // YearsPerSeniorityTrackPosition treats as having no steps.
        SeniorityTrackType = SENIORITY_TRACK::CUSTOM;
        SeniorityTrackArray = titles;
    }
}

// Spreads the years to the top evenly over the titles, rounding down: 30 years over seven titles
// give 4 each. With fewer than two titles there is nothing to climb to, and the answer is 1000.
// The lower bound of 1 covers short tracks, where 2 years over three titles would give 0, and
// EstimatedSeniorityTrackPositionZIForAge divides by this result.
int DataCareer::YearsPerSeniorityTrackPosition() const {
    const int titles = static_cast<int>(SeniorityTrackArray.size());
    return titles < 2 ? 1000 : std::max(1, SeniorityTrackYears / titles);
}

// ---- Schools

bool DataCollege::PrerequisiteArrayIncludesMajor(SCHOOL_MAJOR major) const {
    // Each name is translated on every call, through the lookup that turns unknown words into
    // ENGLISH. So a misspelt name admits English majors, which is why CollegeSet complains about
    // it on reading. An empty list admits nobody, and asking for NONE is always false, as that
    // lookup never returns it.
    return std::any_of(PrerequisiteArray.begin(), PrerequisiteArray.end(), [major](const std::string& name) {
        return DataHub::GetMajorForString(name) == major;
    });
}

namespace DataHub {

std::string GetStringForCompanyType(COMPANY_TYPE type) {
    return RowIn<COMPANIES>(type).Name;
}

// The blank row is not counted. As the enum has no gaps, the types run from 1 up to and including
// this number.
int GetNumberOfCompanyTypes() {
    return std::size(COMPANIES) - 1;
}

int PerPlaceNumberOfCompaniesOfType(COMPANY_TYPE type) {
    return RowIn<COMPANIES>(type).PerPlace;
}

// Never returns NONE: an unknown or empty word becomes ENGLISH. Code that has to know whether the
// word was good must ask FindMajor instead.
SCHOOL_MAJOR GetMajorForString(std::string_view word) {
    const SCHOOL_MAJOR major = FindMajor(word);
    return major == SCHOOL_MAJOR::NONE ? SCHOOL_MAJOR::ENGLISH : major;
}

std::string GetStringForMajor(SCHOOL_MAJOR major) {
    return RowIn<MAJORS>(major).Name;
}

// Leaves out NONE, so the majors run from 1 to 29, both included.
int GetNumberOfMajors() {
    return std::size(MAJORS) - 1;
}

SCHOOL_MAJOR GetRandomMajor() {
    // The result is used without a test for null, which relies on at least one major having a
    // weight above 0.
    return GameReference::PickWeighted(MAJORS, [](const auto& major) { return major.Commonness; })->Id;
}

// What a bank makes of somebody in the end. It is nobody's first job.
static DataCareer GetCorporateManagementCareer() {
    // Built in code instead of read from the table. CommonnessScore keeps its default of 0, as do
    // the age limits.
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
    // Gives the seven titles from "Assistant Vice President" to "CEO"; with the 30 years set
    // above, each is held for 4.
    career.PopulateSeniorityTrackArrayWithRawString({"Corporate Management"});
    return career;
}

// The first function fills one row from its columns; the second gets the whole list of rows and
// appends the executive career, which has no row in the table.
const Table<DataCareer> CareerSet(
    "careers",
    [](Columns& column, DataCareer& row) {
        column.Text("career", row.Career, "saved lives know it by this name");
        column.Word("company", row.CompanyType, COMPANY_WORDS, COMPANY_TYPE::CORPORATE);
        column.Range("working years", row.RequiredWorkingYears, 0, 50, "needed before it");
        // The numbers are those of SCHOOL_TYPE and must stay in step with it. ELEMENTARY, GED and
        // MIDDLE have no word, so no career in the table can ask for them.
        static constexpr CellWord schools[] = {{"None", 0},           {"High School", 2}, {"Community College", 11},
                                               {"Undergraduate", 12}, {"Pharmacy", 21},   {"Law", 22},
                                               {"Veterinary", 23},    {"Dental", 24},     {"Medical", 25},
                                               {"Graduate", 26},      {"Nursing", 27},    {"Business", 28}};
        column.Word("education", row.RequiredEducation, schools, SCHOOL_TYPE::NONE);
        // Holding places for cells that are not stored as written: majors become enum values,
        // titles become a track, and diseases become pointers.
        std::vector<std::string> majors, titles, diseases;
        column.List("majors", majors, ',', "empty: not for university graduates");
        for (const std::string& major : majors) {
            // The complaint does not stop the reading: the unknown major is still added on the
            // next line, as ENGLISH.
            if (FindMajor(major) == SCHOOL_MAJOR::NONE) column.Complain("there is no major '" + major + "'");
            row.RequiredMajorArray.push_back(GetMajorForString(major));
        }
        column.List(
            "titles", titles, ',',
            "None, Abbreviated, Corporate, Working Class, Corporate Management, or the titles, the lowest first");
        // Has to come after the "career" column, or titles such as "Jr. " would be built on an
        // empty name.
        row.PopulateSeniorityTrackArrayWithRawString(titles);
        column.Number("skips titles", row.SeniorityTrackCanSkipPositions);
        column.Range("years to the top", row.SeniorityTrackYears, 0, 60);
        // Read as decimals and then cut to whole dollars, so 45000.75 becomes 45000.
        double startingSalary = 0, salaryCap = 0;
        column.Decimal("first salary", startingSalary, "US dollars a year");
        column.Decimal("last salary", salaryCap);
        row.StartingSalary = static_cast<int>(startingSalary);
        row.SalaryCap = static_cast<int>(salaryCap);
        // Numbers of SUCCESS_DEFINING_ATTRIBUTE. HAPPINESS, its 5, has no word here.
        static constexpr CellWord attributes[] = {
            {"Discipline", 0}, {"Intelligence", 1}, {"Appearance", 2}, {"Karma", 3}, {"Health", 4}};
        column.Word(
            "success through", row.SuccessDefiningAttribute, attributes, SUCCESS_DEFINING_ATTRIBUTE::DISCIPLINE,
            "Discipline");
        column.List("diseases", diseases, ',', "that the job brings, as in disease-types");
        // The row keeps bare pointers and owns none of them, so the diseases must stay in place
        // for as long as the careers are used. An unknown name is reported and left out, so the
        // array holds no null.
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
        column.Flag(
            "upsets parents", row.CouldUpsetParents, "introduced as a consultant, and never mentioned to the young");
        column.Flag("outsourced", row.CanBeOutsourced);
        column.Flag("fans", row.SocialMediaFans);
        column.Text("holiday", row.HolidayDateString, "only in this season");
        // Holiday has no column of its own: any text in the cell above makes the job a seasonal
        // one.
        row.Holiday = !row.HolidayDateString.empty();
        column.Flag("not for people", row.ExcludeThirdPersons);
        column.Flag("unavailable", row.Unavailable);
    },
    [](std::vector<DataCareer>& rows) { rows.push_back(GetCorporateManagementCareer()); });

const Table<DataCollege> CollegeSet("colleges", [](Columns& column, DataCollege& row) {
    // A shorter list than the one for careers, with the same numbers. It starts at
    // "Undergraduate", as the lower schools are not colleges of this table.
    static constexpr CellWord schools[] = {{"Undergraduate", 12}, {"Pharmacy", 21}, {"Law", 22},
                                           {"Veterinary", 23},    {"Dental", 24},   {"Medical", 25},
                                           {"Graduate", 26},      {"Nursing", 27},  {"Business", 28}};
    column.Word("school", row.SchoolType, schools, SCHOOL_TYPE::NONE);
    column.List("majors", row.PrerequisiteArray, '|', "that admit to it");
    // The names stay strings in the row and are translated later by
    // PrerequisiteArrayIncludesMajor, so this is the place where a wrong one is noticed.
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
    // Skips the letter and reads the number behind it: "E4" gives 4. The letter itself is not
    // looked at, so "O4" gives 4 as well, and only Status tells the two apart.
    if (grade.size() > 1) row.Rank = std::atoi(grade.c_str() + 1);
    // Catches all the bad forms at once: "E" is too short and leaves Rank at 0, "EX" reads as 0,
    // and "E-4" reads as -4.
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
        // The last text lists the markers that a format may hold. They are kept unfilled in the
        // row.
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
    // Compares exactly, capitals included: "Law Firm" is found, "law firm" is not. Unknown and
    // empty words become CORPORATE, so the result alone does not show whether the word was good.
    const auto found = std::ranges::find(COMPANY_WORDS, word, &CellWord::Word);
    return found == COMPANY_WORDS.end() ? COMPANY_TYPE::CORPORATE : static_cast<COMPANY_TYPE>(found->Value);
}

}  // namespace DataHub

// ---- Nothing in the game asks for this today

int DataCareer::EstimatedSeniorityTrackPositionZIForAge(int age) const {
    const int titles = static_cast<int>(SeniorityTrackArray.size());
    // From 20 on the second title is assumed, then one more for each full span of years, up to the
    // last. For the executive career, with seven titles of 4 years, age 30 gives 1 + 10 / 4 = 3,
    // "Senior Vice President", and from 40 on the answer stays at 6, "CEO".
    if (titles < 2 || age < 20) return 0;
    return std::min(titles - 1, 1 + (age - 20) / YearsPerSeniorityTrackPosition());
}

int DataCollege::RequiredEducationalAbilityScoreForAdmission() const {
    // One score for each difficulty from 1 to 5, so a 3 asks for 63. The range is tested before
    // the array is touched, and a difficulty outside it, such as the default 0, asks for nothing.
    static constexpr int scores[] = {25, 45, 63, 73, 80};
    return DifficultyScore >= 1 && DifficultyScore <= 5 ? scores[DifficultyScore - 1] : 0;
}

}  // namespace Tavrine
