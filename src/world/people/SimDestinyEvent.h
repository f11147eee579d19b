#pragma once

#include <string>
#include <string_view>

namespace Tavrine {

class FieldVisitor;

// What can happen in a year of a person's planned life. The numbers stand in saved files.
enum class DESTINY_YEAR_TYPE {
    NOTHING = 0,

    SCHOOL_START_ELEMENTARY = 1,
    SCHOOL_START_HIGH = 2,
    SCHOOL_FINISH_HIGH = 3,
    SCHOOL_START_UNDERGRADUATE = 4,
    SCHOOL_FINISH_UNDERGRADUATE = 5,
    SCHOOL_START_POST_UNIVERSITY = 6,
    SCHOOL_FINISH_POST_UNIVERSITY = 7,
    SCHOOL_UNIVERSITY_REJECTION = 8,
    SCHOOL_START_COMMUNITY_COLLEGE = 9,
    SCHOOL_FINISH_COMMUNITY_COLLEGE = 10,
    SCHOOL_START_MIDDLE = 11,

    JOB_START = 101,
    JOB_RETIRE = 102,
    JOB_PROMOTION = 103,
    MILITARY_START_ENLISTED = 201,
    MILITARY_START_OFFICER = 202,
    MILITARY_RETIRE = 203,
    MILITARY_PROMOTION = 204,

    MOVE_OUT = 1001,
    WEDDING = 1002,
    MARRIAGE_NAME_CHANGE = 1003,
    DIVORCE = 1004,
    DIVORCE_NAME_CHANGE = 1005,
    WIDOWED = 1006,
    COMES_OUT = 1007,
    BABY = 1008,
    MOTHER_MARRIES_FATHER = 1009,
    MOTHER_AND_FATHER_BREAK_UP = 1010,
    MOTHER_AND_FATHER_DIVORCE = 1011,
    GENDER_IDENTITY_TRANS = 1012,
    GENDER_IDENTITY_TRANS_NAME_CHANGE = 1013,
    GENDER_IDENTITY_OTHER = 1014,
    BABY_BY_HERO_UNKNOWN = 1015,

    ACCESSORY_HEADWEAR_ON = 2001,
    ACCESSORY_HEADWEAR_OFF = 2002,
    ACCESSORY_SUNGLASSES_ON = 2003,
    ACCESSORY_SUNGLASSES_OFF = 2004,
    ACCESSORY_MASK_ON = 2005,
    ACCESSORY_MASK_OFF = 2006,

    SPECIAL_JOB_POLITICAL_TERM_FINISH = 3001,
    SPECIAL_JOB_ATHLETE_RETIRE = 3101,

    DISEASE_CONTRACT = 4001,
    DISEASE_CURE = 4002
};

// One event of a planned life. Events that have come to pass stay in the plan as its history.
struct SimDestinyEvent {
    static constexpr const char* SavedName = "SimDestinyEvent";
    void Fields(FieldVisitor& visit);

    DESTINY_YEAR_TYPE Type = DESTINY_YEAR_TYPE::NOTHING;
    int Age = 0;  // the person's, in years

    // The sentence with which the life log tells the event; empty for events that nobody talks about.
    std::string_view GetEventString() const;

    bool operator==(const SimDestinyEvent&) const = default;

    // ---- Nothing in the game asks for this today

    std::string Description() const;
};

}  // namespace Tavrine
