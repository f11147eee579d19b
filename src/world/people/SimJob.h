#pragma once

#include <string>

#include "core/saving/Saved.h"

namespace Tavrine {

struct DataCareer;
struct DataCountry;
class SimCompany;

// A career at a company, and how far up its ladder the person has come.
class SimJob : public Saved {
public:
    const char* SavedType() const override { return "SimJob"; }
    void Fields(FieldVisitor& visit) override;

    std::string CareerName;            // row of the table of careers
    int SeniorityTrackPositionZI = 0;  // counted from 0
    SimCompany* Company = nullptr;
    bool AlreadyRejected = false;
    bool AlreadyPassed = false;
    std::string CountryCode;  // where it is paid
    int OvertimeHours = 0;
    int AgeAtLastGivenOvertime = 0;
    int AgeLastRequestedOvertime = 0;

    const DataCareer* Career() const;  // null for a career that the table doesn't know
    const DataCountry* Country() const;

    std::string JobTitle() const;
    int Salary() const;  // a year, in local money

    // ---- Nothing in the game asks for this today

    bool IsTheSameAsJob(const SimJob* other) const;
    std::string Description() const;
};

}  // namespace Tavrine
