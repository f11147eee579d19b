#pragma once

#include <string>

#include "core/saving/Saved.h"

namespace Tavrine {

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

// A business or authority of a city, where persons work.
class SimCompany : public Saved {
public:
    const char* SavedType() const override { return "SimCompany"; }
    void Fields(FieldVisitor& visit) override;

    void Create(COMPANY_TYPE type, std::string name);

    COMPANY_TYPE CompanyType{};
    std::string CompanyName;
    float CompensationCoef = 0;  // how much better or worse than usual it pays
    float ProfitMarginCoef = 0;
    int ReputationScore = 0;  // 0 to 100
    int AgeAtLastHeroOpportunity = 0;

    COMMERCIAL_REACH CommercialReach() const;
    int MinimumYearsForPension() const { return 20; }
    float GetPensionAmountForCurrentSalaryAndYearsAtCompany(float salary, int years) const;  // a year
    std::string Description() const;
};

}  // namespace Tavrine
