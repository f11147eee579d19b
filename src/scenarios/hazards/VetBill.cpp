// What the vet finds, what it costs, and whether anybody pays.
#include <algorithm>

#include "content/Fate.h"
#include "core/Random.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "scenarios/hazards/Vet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimVeterinaryClinic.h"
#include "world/telling/Money.h"

namespace Tavrine {
namespace {

using GameReference::CurrencyStringForAmount;
using GameReference::GetRandomNumber;

// Tell examines the hero and keeps what it finds in diseases; Cost and Closed work from that list
// later. An empty list means a healthy hero, and then the visit ends here without a bill.
class ScenarioVetTreatments final : public VetCard {
public:
    static constexpr const char* Name = "ScenarioVetTreatments";
    explicit ScenarioVetTreatments(SimPerson& person) : VetCard(Name, person) {}

private:
    void Tell() override {
        MeetAndLookAt(Vet());
        const Diagnosis diagnosis = Examine();
        // Kept in the member and not in a local, because Closed needs the list after Tell has
        // returned.
        diseases = diagnosis.All();
        if (diseases.empty()) {
            return BeHealthy({"Healthy", "Keep it up", "All's well!", "Feelin' good", "A fine specimen",
                              "Tip-top shape", "Everything checks out"});
        }
        ExteriorTitle = "Vet";
        Title = Clinic().Company->CompanyName;
        SayFindings(diagnosis);
        TakeTheNews(diagnosis);
        AddRow("Treatment Cost", CurrencyStringForAmount(Cost()));
    }

    void Closed() override {
        // The payment card gets the list and the finished sum, and works out no price of its own.
        // Both come from the same list as the "Treatment Cost" row, so what was shown is what is
        // asked.
        if (!diseases.empty()) FollowWith(VetPayment(person, diseases, Cost()));
    }

    float Cost() const {
        float cost = 0;
        for (const SimSuperPetDisease* disease : diseases) cost += Clinic().CostForTreatingDisease(*disease);
        return cost;
    }

    Diseases diseases;
};
// VetGoesOn asks ScenarioRegistry for this card by the text "ScenarioVetTreatments" and passes a
// pointer to the person. If Name changes here, that text in VetVisit.cpp has to change with it.
const Registered<ScenarioVetTreatments> treatments;

// How somebody looks at a price. Amounts are in dollars, before the local cost of living.
struct Purse {
    float Cheap, Expensive;  // below the one, above the other; 0: nothing is
    float Trifle, Ruin;      // between these the price speaks more and more against paying
    int Weight;              // of the price, beside 6 for all other reasons
};

// Sorts the payer by HumanType. The two shelter types share one purse and look at the price
// hardest, together with the pet store; whoever isn't listed finds no price cheap or expensive,
// but still weighs it between Trifle and Ruin.
Purse PurseOf(const SimPerson& person) {
    const float money = person.Att_money;
    switch (person.HumanType) {
        case HUMAN_TYPE::SHELTER_EMPLOYEE:
        case HUMAN_TYPE::SHELTER_VOLUNTEER:
            return {50, 200, 5, 200, 8};
        case HUMAN_TYPE::PET_STORE_EMPLOYEE:
            return {100, 500, 20, 500, 8};
        case HUMAN_TYPE::OWNER:
            // An owner's limits depend on money. With 15, under 100 dollars is cheap and over 1500
            // is expensive; with 10 or less nothing is cheap, with 25 or more nothing is
            // expensive. The lower bound of 1 matters at money 0: a limit of 0 would mean that
            // nothing is expensive, the opposite of what a penniless owner feels.
            return {money > 10 ? 100.0f : 0, money < 25 ? std::max(money * 100, 1.0f) : 0, 25, 2000, 3};
        default:
            return {0, 0, 25, 2000, 3};
    }
}

// The vet asks the same in every country, so the same bill weighs more in a cheap one.
float Local(float dollars) {
    return Now::City().Country()->GetLocalCostForAmountWithMinimumCostAndRoundTo(dollars, 1, 1);
}

// Whoever brought the hero pays, and it is treated; or doesn't.
class ScenarioVetPayment final : public VetCard {
public:
    static constexpr const char* Name = "ScenarioVetPayment";
    // The purse is worked out once, when the card is made, so a later change of the person's money
    // doesn't move the limits.
    ScenarioVetPayment(SimPerson& person, Diseases diseases, float cost)
        : VetCard(Name, person), diseases(std::move(diseases)), cost(cost), purse(PurseOf(person)) {}

private:
    void Tell() override {
        MeetAndLookAt(person);
        Texts.Set("cost", CurrencyStringForAmount(cost));
        Texts.Set("diseases", NamesOf(diseases));
        // WillPay rolls dice, so it is asked once. A second call could give another answer, and
        // the reaction would no longer fit the outcome.
        const bool pays = WillPay();
        // Looked up before Pay or Refuse, whose Apply comes afterwards, so the reaction rests on
        // the same feelings as the decision.
        const DataVetPaymentColor* reaction = DataHub::GetVetPaymentColor(
            HeroSpecies(), Arg::HumanPays{pays}, Arg::IsCheap{IsCheap()}, Arg::IsExpensive{IsExpensive()},
            Arg::Relationship{person.HeroRelationshipStrength}, Arg::Kindness{person.Att_kindness}, Home().HabitatType);
        pays ? Pay() : Refuse();
        ShowColor(reaction);
    }

    // ---- The decision

    bool IsExpensive() const { return purse.Expensive > 0 && cost > Local(purse.Expensive); }
    // Expensive is tested first, so a price can't be both. A price exactly on a limit is neither.
    bool IsCheap() const { return !IsExpensive() && purse.Cheap > 0 && cost < Local(purse.Cheap); }

    // The first reason that applies settles it.
    bool WillPay() const {
        using enum HUMAN_TYPE;
        const HUMAN_TYPE type = person.HumanType;
        const bool isOwner = type == OWNER;
        const bool isStaff = type == SHELTER_EMPLOYEE || type == SHELTER_VOLUNTEER || type == PET_STORE_EMPLOYEE;
        const float kindness = person.Att_kindness, fondness = person.HeroRelationshipStrength;
        // One disease that has not been treated before, with an age of 0 on record, makes the
        // whole bill a first try.
        const bool isFirstTry = std::ranges::count(diseases, 0, &SimSuperPetDisease::AgeAtLastTreatment) > 0;

        // A refusal holds for the rest of the hero's age. Refuse writes this age down, and asking
        // again before the next one gets the same answer without a roll.
        if (person.HeroAgeAtLastRefusedToPayForVetTreatment == Hero().Age) return false;
        // An owner with a kindness of 70 or less can't pass here. One with 85 passes when the roll
        // is below 15, whatever the price.
        if (isOwner && kindness > 70 + GetRandomNumber(0, 30)) return true;
        // The opposite end: only an owner with little fondness and a kindness below 10 can fail
        // here, and then by the roll.
        if (isOwner && fondness < 25 && kindness < GetRandomNumber(0, 10)) return false;
        if (isStaff && kindness > 95 && kindness > 90 + GetRandomNumber(0, 10)) return true;
        if (isStaff && kindness < 5 && fondness < 25 && kindness < GetRandomNumber(0, 10)) return false;
        if (isFirstTry && IsCheap()) return true;
        // Stands before the general weighing, so an expensive repeat is refused even by an owner
        // whose kindness and money would be enough further down.
        if (!isFirstTry && IsExpensive()) return false;
        if (isStaff && IsExpensive() && kindness < 50 && fondness < 50) return false;

        const float willingness = Willingness();
        // An owner with a kindness over 25 and money over 20 who gets this far pays without a
        // roll. For the others a willingness of 60 pays when the roll is below 60.
        if (willingness > 80 || (isOwner && kindness > 25 && person.Att_money > 20)) return true;
        return willingness > GetRandomNumber(0, 100);
    }

    // From 0 to 100. No price is a bargain for what has been treated in this age-up already.
    float Willingness() const {
        int prospects = 0;
        bool isAnythingNew = false;
        for (const SimSuperPetDisease* disease : diseases) {
            // The best prospect counts for the whole bill, so one disease that responds well can
            // carry others that don't.
            prospects = std::max(prospects, disease->DiseaseType()->TreatmentEffectivenessScore);
            isAnythingNew |= disease->AgeAtLastTreatment != Hero().Age;
        }
        const float trifle = Local(purse.Trifle), ruin = Local(purse.Ruin);
        // Runs from 0 at Trifle to 100 at Ruin. Where prices aren't adjusted, 500 dollars between
        // 25 and 2000 gives 475 / 1975 * 100, or about 24, and so a bargain of about 76.
        const float dearness = cost <= trifle ? 0 : cost >= ruin ? 100 : (cost - trifle) / (ruin - trifle) * 100;
        const float bargain = isAnythingNew ? 100 - dearness : 0;
        // A weighted mean. Fondness, gravity and prospects count once and kindness three times,
        // which makes the 6 in the divisor; a change of one weight needs the same change there.
        // Fondness 50, kindness 50, gravity 3, prospects 4 and a bargain of 76 at weight 3 give
        // (50 + 150 + 60 + 80 + 228) / 9, or about 63.
        return (person.HeroRelationshipStrength + 3 * person.Att_kindness + 20 * GravityOf(diseases) + 20 * prospects +
                purse.Weight * bargain) /
               (purse.Weight + 6);
    }

    // ---- What comes of it

    int Stakes() const { return std::max(GravityOf(diseases), 3); }

    void Pay() {
        BeResult({"My savior", "Put it on my tab", "Thank you!", "They do care", "Appreciate ya"});
        Say("<person> has agreed to pay the <cost> to treat your <diseases>.", "<person> paid <cost> to treat me.");
        Log("<vet> treated my <diseases>.");
        Apply({.Happiness = 1, .Someone = Stakes()});
        // The clinic is asked before this treatment is recorded, so it sees the disease as it was.
        // The record is written whether or not the cure works: the age ends the first try in
        // WillPay and the bargain in Willingness.
        const auto cures = [this](SimSuperPetDisease& disease) {
            const bool isCured = Clinic().CuresDisease(disease);
            disease.AgeAtLastTreatment = Hero().Age;
            disease.NumTreatments++;
            return isCured;
        };
        Treat(diseases, cures,
              {"Time to experiment", "Status: Still sick", "Treat me right", "Unsatisfied with my care", "Ill-advised",
               "I need a real doctor", "Feeling: Horrible", "Waste of money", "What a sham"});
    }

    // No disease is touched here, so they all keep their old treatment record, and a disease that
    // was new still counts as a first try at the next bill.
    void Refuse() {
        BeResult({"But I need it...", "C'mon. For me?", "It's not that much!", "Fork it over!", "Pony up bro!"});
        Say("<person> has refused to pay the <cost> to treat your <diseases>.",
            "<person> refused to pay the <cost> required to treat my <diseases>.");
        Apply({.Happiness = -Stakes(), .Someone = -Stakes()});
        person.HeroAgeAtLastRefusedToPayForVetTreatment = Hero().Age;
    }

    // The list is the card's own, but it holds pointers. The diseases behind them must live as
    // long as the card, and Pay changes them through it although the list is const.
    const Diseases diseases;
    const float cost;
    const Purse purse;
};
const Registered<ScenarioVetPayment> payment;

}  // namespace

std::shared_ptr<Scenario> VetPayment(SimPerson& person, Diseases diseases, float cost) {
    return std::make_shared<ScenarioVetPayment>(person, std::move(diseases), cost);
}

}  // namespace Tavrine
