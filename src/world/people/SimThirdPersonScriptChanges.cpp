// How a plan changes on the way: a new love after a divorce or a death, a new start abroad.
#include <utility>

#include "content/Work.h"
#include "core/Random.h"
#include "data/DataCountry.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

using GameReference::GetRandomNumber;
using enum DESTINY_YEAR_TYPE;

// Clears past and future events alike, since cancelling goes by type and not by age. Babies go
// only on request, so that planned births can outlast the couple.
void SimThirdPersonScript::CancelFutureLoveLifeAndIncludeBabies(bool babies) {
    for (const DESTINY_YEAR_TYPE type :
         {WEDDING, MARRIAGE_NAME_CHANGE, DIVORCE, DIVORCE_NAME_CHANGE, WIDOWED, COMES_OUT, MOTHER_MARRIES_FATHER,
          MOTHER_AND_FATHER_BREAK_UP, MOTHER_AND_FATHER_DIVORCE})
        CancelDestinyEventOfType(type);
    if (!babies) return;
    CancelDestinyEventOfType(BABY);
    CancelDestinyEventOfType(BABY_BY_HERO_UNKNOWN);
}

// The old plan is cleared before the draw, so a person who won't love again is left without one.
// Otherwise the wedding age is settled first, because the name change, divorce and children all
// depend on it.
void SimThirdPersonScript::SetupFutureLoveLifeAndIncludeBabies(bool babies) {
    const SimPerson& person = *TheDelegate;
    const int now = person.Age;
    CancelFutureLoveLifeAndIncludeBabies(babies);

    // The chance falls with age. From 70 on, Att_craziness has to exceed the age itself plus a
    // draw, so at 80 a value of 80 or less rules it out.
    bool lovesAgain = false;
    if (now < 35)
        lovesAgain = GetRandomNumber(0, 4) < 3;
    else if (now < 50)
        lovesAgain = GetRandomNumber(0, 3) < 2;
    else if (now < 70)
        lovesAgain = GetRandomNumber(0, 2) == 0;
    else
        lovesAgain = person.Att_craziness > GetRandomNumber(0, 150) + now;
    if (!lovesAgain) return;

    const float success = person.ThirdPersonSuccessPropensityScore();
    // Drawn without regard to the present age: from 18 for little success, from 24 for much,
    // otherwise from 20.
    int wedding = 20 + GetRandomNumber(0, 15);
    if (success < 30)
        wedding = 18 + GetRandomNumber(0, 5);
    else if (success >= 65)
        wedding = 24 + GetRandomNumber(0, 30);
    // A drawn age that isn't in the future is replaced by one counted from now. At 40, a draw of
    // 26 becomes 41 at the earliest, while at 24 a draw of 33 stays.
    if (wedding <= now) {
        wedding = now + (person.Att_craziness > GetRandomNumber(0, 100) ? 1 : 2);
        wedding += GetRandomNumber(0, 4);
    }
    // The last entry of ExSpouseArray decides; the check for an empty array has to come first, as
    // back() needs an element. A widow of 40 with a wedding planned at 41 waits until 42.
    const bool isWidowed = !person.ExSpouseArray.empty() && !person.ExSpouseArray.back()->Alive;
    if (isWidowed) wedding = std::max(wedding, now + 2);  // the next birthday may be three months after the funeral
    InsertDestinyEvent(WEDDING, wedding);

    const bool newName = person.Gender == GENDER::FEMALE && person.PlaceOfResidence->Country()->NameChangingFemale &&
                         GetRandomNumber(0, 5) <= 3;
    // Same age as the wedding, but planned after it, so EventsAtAge lists the wedding first.
    if (newName) InsertDestinyEvent(MARRIAGE_NAME_CHANGE, wedding);

    // The less discipline, the likelier a divorce. At 100 the left side is 0, which no draw can be
    // below.
    if (100 - person.Att_discipline > GetRandomNumber(0, 150)) PlanDivorce(wedding, newName);
    // Children start the year after the wedding at the earliest. With babies false the old births
    // are still in the plan, so no new ones are added.
    if (wedding <= 39 && babies && person.Att_fertility >= 93)
        PlanChildren(1 + GetRandomNumber(0, wedding < 25 ? 3 : wedding < 35 ? 2 : 1), wedding + 1);
}

// Before the end of high school, the whole path through school and work is drawn anew. After it,
// only soldiers and employees are affected: they retire at once or start a new job next year.
void SimThirdPersonScript::EmigrateWithHero() {
    const SimPerson& person = *TheDelegate;
    const int now = person.Age;
    // Without a planned end of high school the age is 0, and the person is treated as one who has
    // left school.
    if (now < GetAgeForDestinyEventType(SCHOOL_FINISH_HIGH)) {
        for (const DESTINY_YEAR_TYPE type :
             {SCHOOL_START_ELEMENTARY, SCHOOL_START_MIDDLE, SCHOOL_START_HIGH, SCHOOL_FINISH_HIGH,
              SCHOOL_START_COMMUNITY_COLLEGE, SCHOOL_FINISH_COMMUNITY_COLLEGE, SCHOOL_START_UNDERGRADUATE,
              SCHOOL_FINISH_UNDERGRADUATE, SCHOOL_START_POST_UNIVERSITY, SCHOOL_FINISH_POST_UNIVERSITY, JOB_START,
              JOB_RETIRE, JOB_PROMOTION, MILITARY_START_ENLISTED, MILITARY_START_OFFICER, MILITARY_RETIRE,
              MILITARY_PROMOTION})
            CancelDestinyEventOfType(type);
        SetupSchoolAndJobDestinyWithExistingAgeAndIncludeMovingOut(now, false);

        OccupationType = OCCUPATION_TYPE::NONE;
        // In the new plan school may already be over at this age. The person then stays without an
        // occupation until an event gives one.
        if (now >= GetAgeForDestinyEventType(SCHOOL_FINISH_HIGH)) return;
        // Remembers the old school and clears the field, which then shows the loop whether a new
        // one has been found.
        const SCHOOL_TYPE before = std::exchange(SchoolType, SCHOOL_TYPE::NONE);
        bool hasBegun = false;
        // From the highest school down, so that the first one already begun is the one attended.
        for (const auto& [start, school] : {std::pair{SCHOOL_START_HIGH, SCHOOL_TYPE::HIGH},
                                            {SCHOOL_START_MIDDLE, SCHOOL_TYPE::MIDDLE},
                                            {SCHOOL_START_ELEMENTARY, SCHOOL_TYPE::ELEMENTARY}}) {
            const auto event = std::ranges::find(DestinyEventArray, start, &SimDestinyEvent::Type);
            // True from the old school downwards: somebody from middle school counts as having
            // begun middle and elementary school, but not high school.
            hasBegun |= school == before;
            if (event == DestinyEventArray.end()) continue;
            // At 12, somebody from middle school whose new one would begin at 13 enters it now,
            // because 13 is within 12 + 2. With a start at 15, the event stays in the future and a
            // lower school is looked for.
            if (hasBegun && event->Age <= now + 2) event->Age = now;  // nobody begins the same school twice in a row
            if (event->Age > now || SchoolType != SCHOOL_TYPE::NONE) continue;
            OccupationType = OCCUPATION_TYPE::STUDENT;
            SchoolType = school;
        }
        return;
    }

    const bool isSoldier = OccupationType == OCCUPATION_TYPE::MILITARY;
    // Students past high school, prisoners, retirees and people with special jobs keep their plan.
    if (!isSoldier && OccupationType != OCCUPATION_TYPE::EMPLOYEE) return;
    const DESTINY_YEAR_TYPE retirement = isSoldier ? MILITARY_RETIRE : JOB_RETIRE;
    CancelDestinyEventOfType(retirement);
    const int retirementAge = person.PlaceOfResidence->Country()->GetRetirementAgeForGender(person.Gender);
    // With a retirement age of 65, somebody of 64 retires right now. At 63 there is just room for
    // JOB_START at 64 and JOB_RETIRE at 65.
    if (now >= retirementAge - 1) {  // too late for a new start
        PlayEvent({retirement, now});
        return;
    }
    // A soldier goes on as a civilian, since the new start is a JOB_START, and so needs no more
    // promotions in the forces.
    if (isSoldier) CancelDestinyEventOfType(MILITARY_PROMOTION);
    Company = nullptr;
    Job = nullptr;
    // Clears the present work until JOB_START comes next year. CareerName isn't touched.
    OccupationType = OCCUPATION_TYPE::NONE;
    InsertDestinyEvent(JOB_START, now + 1);
    InsertDestinyEvent(JOB_RETIRE, retirementAge);
}

// ---- Nothing in the game asks for this today

void SimThirdPersonScript::InsertNextYearDivorceIntoDestiny() {
    // Has to be asked before the cancelling, which also removes MARRIAGE_NAME_CHANGE.
    const bool tookNewName = GetAgeForDestinyEventType(MARRIAGE_NAME_CHANGE) != 0;
    CancelFutureLoveLifeAndIncludeBabies(false);
    const int nextYear = TheDelegate->Age + 1;
    InsertDestinyEvent(DIVORCE, nextYear);
    if (tookNewName && GetRandomNumber(0, 5) <= 3) InsertDestinyEvent(DIVORCE_NAME_CHANGE, nextYear);
}

void SimThirdPersonScript::InsertNextYearParentsDivorceIntoDestinyForMother() {
    InsertDestinyEvent(MOTHER_AND_FATHER_DIVORCE, TheDelegate->Age + 1);
}

void SimThirdPersonScript::InsertNextYearBabyByHeroUnknown() {
    const int nextYear = TheDelegate->Age + 1;
    // A planned baby of that year is replaced, not joined. Without one, the new event is added all
    // the same.
    RemoveEvent({BABY, nextYear});
    InsertDestinyEvent(BABY_BY_HERO_UNKNOWN, nextYear);
}

void SimThirdPersonScript::ThirdPersonSpouseJustDied() {
    const int now = TheDelegate->Age;
    // Inserted before the search, because the array may move as it grows and would leave next
    // pointing at nothing.
    InsertDestinyEvent(WIDOWED, now);
    const SimDestinyEvent* next = nullptr;
    for (const SimDestinyEvent& event : DestinyEventArray) {
        // Finds the earliest divorce from now on. At 40, with divorces at 35 and 47, the one at 47
        // goes and the past one stays.
        if (event.Type == DIVORCE && event.Age >= now && (!next || event.Age < next->Age)) next = &event;
    }
    if (next) RemoveEvent(SimDestinyEvent(*next));
}

void SimThirdPersonScript::DelayComingOut() {
    const auto event = std::ranges::find(DestinyEventArray, COMES_OUT, &SimDestinyEvent::Type);
    if (event == DestinyEventArray.end()) return;
    // A draw of 0 drops the event altogether. Otherwise it moves by at least a year, counted from
    // its planned age and not from the present one.
    if (GetRandomNumber(0, 4) != 0)
        event->Age += 1 + GetRandomNumber(0, 10);
    else
        DestinyEventArray.erase(event);
}

void SimThirdPersonScript::InsertCollegeIntoDestiny() {
    const auto job = std::ranges::find(DestinyEventArray, JOB_START, &SimDestinyEvent::Type);
    if (job == DestinyEventArray.end()) return;
    UndergraduateMajor = DataHub::GetRandomMajor();
    const int start = job->Age;
    const int finish = start + YearsAtUniversity();
    // With a first job at 18 and four years of study, university runs from 18 to 22 and the job
    // moves to 23. The job has to be changed before the insertions, which may make its iterator
    // unusable.
    job->Age = finish + 1;
    InsertDestinyEvent(SCHOOL_START_UNDERGRADUATE, start);
    InsertDestinyEvent(SCHOOL_FINISH_UNDERGRADUATE, finish);
}

void SimThirdPersonScript::InsertCollegeRejectionIntoDestiny() {
    const auto job = std::ranges::find(DestinyEventArray, JOB_START, &SimDestinyEvent::Type);
    if (job == DestinyEventArray.end()) return;
    // The rejection takes the old year and the job moves on by one: a job at 18 gives a rejection
    // at 18 and work at 19.
    const int rejection = job->Age++;
    InsertDestinyEvent(SCHOOL_UNIVERSITY_REJECTION, rejection);
}

}  // namespace Tavrine
