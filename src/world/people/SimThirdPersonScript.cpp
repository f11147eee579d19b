/*
 * Keeps the calendar of a person's life as a flat list of event types and ages. Planning appends
 * to it, the queries search it from the front, and past events stay until they are cancelled. The
 * list isn't sorted by age, so the first event of a type is the one planned first, not the
 * earliest. Questions about this year or the next count from the age of TheDelegate, which
 * therefore has to be set.
 */
#include "world/people/SimThirdPersonScript.h"

#include "content/Work.h"
#include "core/GameManager.h"
#include "core/saving/FieldVisitor.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimCompany.h"
#include "world/people/SimDisease.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

static const SavedClass<SimThirdPersonScript> saved;

void SimThirdPersonScript::Fields(FieldVisitor& visit) {
    visit("TheDelegate", TheDelegate);
    visit("Death", Death);
    visit("_DestinyEventArray", DestinyEventArray);
    visit("UndergraduateMajor", UndergraduateMajor);
    visit("PostUniversitySchoolType", PostUniversitySchoolType);
    visit("OccupationType", OccupationType);
    visit("SchoolType", SchoolType);
    visit("HighestCompletedSchoolType", HighestCompletedSchoolType);
    visit("CareerName", CareerName);
    visit("Job", Job);
    visit("Company", Company);
    visit("AgeAtLastJobStart", AgeAtLastJobStart);
    visit("AgeAtLastPromotion", AgeAtLastPromotion);
    visit("MilitaryBranch", MilitaryBranch);
    visit("MilitaryStatus", MilitaryStatus);
    visit("MilitaryRank", MilitaryRank);
    visit("AgeAtMilitaryStart", AgeAtMilitaryStart);
    visit("MilitaryPromotions", MilitaryPromotions);
    visit("SpecialJobTitle", SpecialJobTitle);
    visit("SpecialJobSalary", SpecialJobSalary);
    visit("AgeAtRetirement", AgeAtRetirement);
    visit("Pension", Pension);
    visit("_DiseaseArray", DiseaseArray);
    visit("LastCuredDisease", LastCuredDisease);
    visit("AgeAtLastInsertContractDepression", AgeAtLastInsertContractDepression);
    visit("AgeAtLastInsertContractAnxiety", AgeAtLastInsertContractAnxiety);
    visit("AgeAtLastInsertContractHighBloodPressure", AgeAtLastInsertContractHighBloodPressure);
    visit("AgeAtLastInsertCureDepression", AgeAtLastInsertCureDepression);
    visit("AgeAtLastInsertCureAnxiety", AgeAtLastInsertCureAnxiety);
    visit("AgeAtLastInsertCureHighBloodPressure", AgeAtLastInsertCureHighBloodPressure);
    visit("CachedName", CachedName);
}

// Only the name is kept and saved; the row is looked up anew on each call. An empty name doesn't
// reach the tables.
const DataCareer* SimThirdPersonScript::Career() const {
    return CareerName.empty() ? nullptr : DataHub::GetCareerForName(CareerName);
}

// Without a career there is nothing to hide. One that could upset parents is told only if there is
// a hero and the hero is grown up, so without a hero the answer is no.
bool SimThirdPersonScript::MayTellOfWork() const {
    const DataCareer* career = Career();
    return !career || !career->CouldUpsetParents || (GameManager::Hero() && GameManager::Hero()->IsGrownUp());
}

// Later events of the same type stay hidden: with JOB_START planned at 22 and then at 41, the
// answer is 22 even for somebody of 40. Use IsEventTypeHappeningAtAge to ask about a certain year.
int SimThirdPersonScript::GetAgeForDestinyEventType(DESTINY_YEAR_TYPE type) const {
    const auto found = std::ranges::find(DestinyEventArray, type, &SimDestinyEvent::Type);
    return found == DestinyEventArray.end() ? 0 : found->Age;
}

// An event of any type makes the year count as taken.
bool SimThirdPersonScript::IsSomethingSupposedToHappenAtAge(int age) const {
    return std::ranges::count(DestinyEventArray, age, &SimDestinyEvent::Age) > 0;
}

// An adult's wish never moves into childhood.
int SimThirdPersonScript::GetAvailableAgeNearAge(int age) const {
    // Nearest first, and later before earlier: with 25 and 26 taken, 25 gives 24. At 18 only 18 to
    // 21 are tried. If each candidate is taken or ruled out, the wish itself comes back, so the
    // result may be a year that already has an event.
    for (const int offset : {0, 1, -1, 2, -2, 3, -3}) {
        const int candidate = age + offset;
        if (offset < 0 && age >= 18 && candidate < 18) continue;
        if (!IsSomethingSupposedToHappenAtAge(candidate)) return candidate;
    }
    return age;
}

// Type and age have to match in one and the same event, and repeated events of a type are all
// looked at.
bool SimThirdPersonScript::IsEventTypeHappeningAtAge(DESTINY_YEAR_TYPE type, int age) const {
    return std::ranges::any_of(DestinyEventArray,
                               [&](const SimDestinyEvent& event) { return event.Type == type && event.Age == age; });
}

bool SimThirdPersonScript::IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE type) const {
    return IsEventTypeHappeningAtAge(type, TheDelegate->Age);
}

// Copies: playing an event may change the plan.
std::vector<SimDestinyEvent> SimThirdPersonScript::EventsAtAge(int age) const {
    std::vector<SimDestinyEvent> due;
    // The copies keep the order of planning, so a name change planned right after its wedding also
    // follows it here.
    std::ranges::copy_if(DestinyEventArray, std::back_inserter(due),
                         [&](const SimDestinyEvent& event) { return event.Age == age; });
    return due;
}

void SimThirdPersonScript::InsertDestinyEvent(DESTINY_YEAR_TYPE type, int age) {
    // Nothing checks for duplicates or a free year; who needs one asks GetAvailableAgeNearAge
    // first. The array may move in memory as it grows, so iterators and pointers into it must not
    // be used after this.
    DestinyEventArray.push_back({type, age});
}

void SimThirdPersonScript::InsertDestinyEventThisYear(DESTINY_YEAR_TYPE type) {
    InsertDestinyEvent(type, TheDelegate->Age);
}

// The first one like this.
void SimThirdPersonScript::RemoveEvent(SimDestinyEvent event) {
    // Only one of several equal events goes, and without a match nothing happens. The parameter is
    // a copy, so it stays valid when the caller passes an element of this very array.
    const auto found = std::ranges::find(DestinyEventArray, event);
    if (found != DestinyEventArray.end()) DestinyEventArray.erase(found);
}

// Afterwards GetAgeForDestinyEventType gives 0 for this type, so an age that is still needed has
// to be read before.
void SimThirdPersonScript::CancelDestinyEventOfType(DESTINY_YEAR_TYPE type) {
    std::erase_if(DestinyEventArray, [&](const SimDestinyEvent& event) { return event.Type == type; });
}

// ---- Nothing in the game asks for this today

bool SimThirdPersonScript::WillGoToUniversityNextYear() const {
    // The major alone isn't enough: it says that university is planned, the event says when.
    return UndergraduateMajor != SCHOOL_MAJOR::NONE &&
           IsEventTypeHappeningAtAge(DESTINY_YEAR_TYPE::SCHOOL_START_UNDERGRADUATE, TheDelegate->Age + 1);
}

bool SimThirdPersonScript::WillGetFirstJobWithoutGoingToUniversityNextYear() const {
    // A JOB_START next year also counts when it isn't the first in the plan.
    return UndergraduateMajor == SCHOOL_MAJOR::NONE &&
           IsEventTypeHappeningAtAge(DESTINY_YEAR_TYPE::JOB_START, TheDelegate->Age + 1);
}

bool SimThirdPersonScript::CameOutOfTheClosetThisYear() const {
    return IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE::COMES_OUT);
}

bool SimThirdPersonScript::ComingOutOfTheClosetNextYear() const {
    return IsEventTypeHappeningAtAge(DESTINY_YEAR_TYPE::COMES_OUT, TheDelegate->Age + 1);
}

}  // namespace Tavrine
