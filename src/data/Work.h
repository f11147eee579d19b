#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"
#include "data/Table.h"

// The working world: careers, schools, military ranks and the parts of which company names are made.
namespace Tavrine {

class SimPerson;
struct DataDiseaseType;

// What a company does. The numbers stand in saved files.
// clang-format off
enum class COMPANY_TYPE {
    CORPORATE = 1, NEWSPAPER, TELEVISION, POLICE_DEPARTMENT, FIRE_DEPARTMENT, RESTAURANT, LAW_FIRM, MUNICIPAL,
    STRIP_CLUB, RIDE_SHARING_APP, CAR_DEALER, REAL_ESTATE, MORTUARY, DENTAL_OFFICE, PUBLISHER, FILM_STUDIO, LIBRARY,
    SCHOOL_DISTRICT, SMALL_BUSINESS, MEDICAL_OFFICE, BANK, RETAILER, AIRLINE, TRAVEL_AGENCY, HOSPITAL, SALON,
    VETERINARY_CLINIC, GROCERY_STORE, FARM, INSURANCE_AGENCY, CHURCH, CIRCUS, NIGHTCLUB, FISHERY, FAST_FOOD,
    ESCORT_AGENCY, GYM, THANKSGIVING, CHRISTMAS, ST_PATRICKS_DAY, EASTER, HALLOWEEN, MUSEUM, ORCHESTRA, RECORD_LABEL,
    DANCE_COMPANY, CASINO, HORSE_TRACK, VIP_NIGHTCLUB, BAR, GAY_BAR, APP_DEVELOPER, FERTILITY_CLINIC, MODEL_AGENCY,
    TALK_SHOW, AMUSEMENT_PARK, COFFEE_SHOP, BIKE_SHOP, BOWLING_ALLEY, UNIVERSITY, CAR_WASH, DONUT_SHOP, FLORIST,
    GOLF_COURSE, SWIMMING_POOL, MALL, MOVIE_THEATER, CAFE, HOTEL, PIZZA_CHAIN, MONASTERY, PRISON_MINIMUM_SECURTY,
    PRISON_MEDIUM_SECURTY, PRISON_MAXIMUM_SECURTY, PRIVATE_SCHOOL_DISTRICT, SCHOOL_TIER_1, SCHOOL_TIER_2,
    SCHOOL_TIER_3, PRIVATE_SCHOOL, UNIVERSITY_DISTRICT, STOCK_EXCHANGE, ARCHITECTURAL_FIRM, ENGINEERING_FIRM,
    MENTAL_HEALTH_CENTER, CONVENT, ADULT_FILM_STUDIO, TRUCKING_COMPANY, JUVENILE_DETENTION_CENTER, RAILROAD_COMPANY,
    ORPHANAGE, JEWELER, FAKE_JEWELER, AIRCRAFT_DEALER, WATERCRAFT_DEALER, PET_STORE, ANIMAL_SHELTER, SHIP
};
// clang-format on

enum class COMMERCIAL_REACH { NONE = 0, LOCAL = 1, REGIONAL = 2, INTERNATIONAL = 3 };

enum class SCHOOL_TYPE {
    NONE = 0,
    ELEMENTARY = 1,
    HIGH = 2,
    GED = 3,
    COMMUNITY_COLLEGE = 11,
    UNDERGRADUATE = 12,
    PHARMACY = 21,
    LAW = 22,
    VETERINARY = 23,
    DENTAL = 24,
    MEDICAL = 25,
    GRADUATE = 26,
    NURSING = 27,
    BUSINESS = 28,
    MIDDLE = 101,
};

enum class SCHOOL_MAJOR {
    NONE = 0,
    ENGLISH = 1,
    MATH = 2,
    PSYCHOLOGY = 3,
    ENGINEERING = 4,
    INFORMATION_SYSTEMS = 5,
    COMPUTER_SCIENCE = 6,
    ART_HISTORY = 7,
    DANCE = 8,
    EDUCATION = 9,
    NURSING = 10,
    BIOLOGY = 11,
    CHEMISTRY = 12,
    MUSIC = 13,
    HISTORY = 14,
    POLITICAL_SCIENCE = 15,
    FINANCE = 16,
    COMMUNICATIONS = 17,
    MARKETING = 18,
    ANTHROPOLOGY = 19,
    ACCOUNTING = 20,
    ECONOMICS = 21,
    PHILOSOPHY = 22,
    PHYSICS = 23,
    RELIGIOUS_STUDIES = 24,
    ARCHITECTURE = 25,
    GRAPHIC_DESIGN = 26,
    CRIMINAL_JUSTICE = 27,
    ARCHAEOLOGY = 28,
    JOURNALISM = 29,
};

enum class SENIORITY_TRACK {
    NONE = 0,
    CORPORATE = 1,
    CORPORATE_MANAGEMENT = 2,
    WORKING_CLASS = 3,
    ABBREVIATED = 4,
    CUSTOM = 5,
};

// The attribute of a person that decides about promotions and raises.
enum class SUCCESS_DEFINING_ATTRIBUTE {
    DISCIPLINE = 0,
    INTELLIGENCE = 1,
    APPEARANCE = 2,
    KARMA = 3,
    HEALTH = 4,
    HAPPINESS = 5,
};

enum class MILITARY_BRANCH { NONE = 0, ARMY = 1, AIR_FORCE = 2, NAVY = 3, MARINES = 4, COAST_GUARD = 5 };
enum class MILITARY_STATUS { ENLISTED = 1, OFFICER = 2 };

// A job that people can have. Its name is the key that saved jobs keep.
struct DataCareer {
    std::string Career;
    COMPANY_TYPE CompanyType{};
    int RequiredWorkingYears = 0;
    SCHOOL_TYPE RequiredEducation = SCHOOL_TYPE::NONE;
    std::vector<SCHOOL_MAJOR> RequiredMajorArray;  // empty: any
    std::vector<std::string> SeniorityTrackArray;  // job titles, the lowest first
    SENIORITY_TRACK SeniorityTrackType = SENIORITY_TRACK::NONE;
    int SeniorityTrackCanSkipPositions = 0;
    int SeniorityTrackYears = 0;  // from the bottom to the top
    int StartingSalary = 0, SalaryCap = 0;
    SUCCESS_DEFINING_ATTRIBUTE SuccessDefiningAttribute = SUCCESS_DEFINING_ATTRIBUTE::DISCIPLINE;
    std::vector<const DataDiseaseType*> DiseaseArray;  // what the job brings
    int MaxFame = 0, Stress = 0, CommonnessScore = 0, EmbezzlementScore = 0, PoliticalAptitudeScore = 0;
    GENDER Gender = GENDER::BOTH;
    int MinAge = 0, MaxAge = 0, TooOldAge = 0;
    int MinIntelligence = 0, MinAppearance = 0, MinHealth = 0, MinKarma = 0;
    bool HasDrugTests = false, RequiresCleanCriminalRecord = false, RequiresDrivingLicense = false;
    bool RequiresPilotsLicense = false, RequiresVehicle = false;
    bool CouldUpsetParents = false, CanBeOutsourced = false, SocialMediaFans = false;
    bool Holiday = false;
    std::string HolidayDateString;
    bool ExcludeThirdPersons = false, ManualAccessOnly = false, Unavailable = false;

    // Sets the track from the table's word for it ("Corporate"), or from the titles themselves.
    void PopulateSeniorityTrackArrayWithRawString(const std::vector<std::string>& titles);

    int YearsPerSeniorityTrackPosition() const;

    bool CheckEligibilityForPromotionToSeniorityTrackPositionForPerson(int positionZI, const SimPerson& person) const;

    // ---- Nothing in the game asks for this today

    // The position, counted from 0, that a person of this age would hold.
    int EstimatedSeniorityTrackPositionZIForAge(int age) const;
    bool CheckEligibilityForRaiseForPersonWithYearsInThisCareer(const SimPerson& person, int years) const;
};

struct DataCollege {
    SCHOOL_TYPE SchoolType = SCHOOL_TYPE::NONE;
    std::vector<std::string> PrerequisiteArray;  // majors that admit to it, capitalised
    int Years = 0, Tuition = 0, DifficultyScore = 0, CommonnessScore = 0;

    bool PrerequisiteArrayIncludesMajor(SCHOOL_MAJOR major) const;

    // ---- Nothing in the game asks for this today

    // Undergraduates pay nothing where the hero's country has free colleges.
    float TuitionAdjustedForThisLife() const;
    int RequiredEducationalAbilityScoreForAdmission() const;
};

struct DataMilitaryRank {
    int Rank = 0;
    MILITARY_STATUS Status = MILITARY_STATUS::OFFICER;
    std::string AirForceRankString, AirForceRankShorthandString;
    std::string ArmyRankString, ArmyRankShorthandString;
    std::string CoastGuardRankString, CoastGuardShorthandRankString;
    std::string MarinesRankString, MarinesRankShorthandString;
    std::string NavyRankString, NavyRankShorthandString;
    int Salary = 0, Stress = 0, MinMilitaryYears = 0;
    int MinIntelligence = 0, MinDiscipline = 0, MinKarma = 0, MinHealth = 0;
};

// How companies of one type are named: a format filled with prefixes and suffixes, or a ready-made name.
struct DataCompanyNameStructure {
    COMPANY_TYPE CompanyType{};
    std::vector<std::string> FormatArray, PrefixArray, SuffixArray, PredefinedArray;
};

struct DataCompanyNameWord {
    std::string Word;
};

namespace DataHub {
extern const Table<DataCareer> CareerSet;
extern const Table<DataCollege> CollegeSet;
extern const Table<DataMilitaryRank> MilitarySet;
extern const Table<DataCompanyNameStructure> CompanyNameStructureSet;
extern const Table<DataCompanyNameWord> CompanyNameColorSet;
extern const Table<DataCompanyNameWord> CompanyNameTypeSet;

std::string GetStringForCompanyType(COMPANY_TYPE type);  // "Law Firm"
int GetNumberOfCompanyTypes();
int PerPlaceNumberOfCompaniesOfType(COMPANY_TYPE type);  // how many of them a city has

SCHOOL_MAJOR GetMajorForString(std::string_view word);
std::string GetStringForMajor(SCHOOL_MAJOR major);  // "computer science"
int GetNumberOfMajors();
SCHOOL_MAJOR GetRandomMajor();  // psychology is the most likely one

// ---- Nothing in the game asks for this today

COMPANY_TYPE GetCompanyTypeForString(std::string_view word);

}  // namespace DataHub

}  // namespace Tavrine
