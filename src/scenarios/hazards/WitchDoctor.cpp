// The street's answer to the vet. The fee may kill, and so may the cure.
#include <algorithm>
#include <iterator>

#include "content/Fate.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/hazards/DoctorCard.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// Hurts the hero with a score of 0 to 5, and says whether that is its end.
bool HurtsToDeath(int damage) {
    // Without damage there is no roll either, so a hero already at the end of its health can't die
    // of nothing.
    if (damage == 0) return false;
    SimSuperPetHero& hero = Now::Hero();
    // Read before the blow. A hero that was already down faces an extra roll, which one that is
    // brought down just now doesn't.
    const bool wasSpent = hero.Att_health < 1;
    hero.ImpactHealth(-damage);
    hero.ImpactHappiness(-damage);
    // Damage 4 ends it when the roll is below 4. Whoever gets past this still faces the rolls
    // below, unless its health is back at 1.
    if (wasSpent && GetRandomNumber(0, 10) < damage) return true;
    if (hero.Att_health >= 1) return false;
    // A heavy blow is rolled against wiliness: at 40 it kills when the roll up to 200 is below 60,
    // in about three cases of ten.
    if (damage >= 3 && 100 - hero.Att_wiliness > GetRandomNumber(0, 200)) return true;
    // The last small chance, also after a heavy blow that was survived. Wiliness 40 leaves 85 in
    // 1000, and even 100 leaves 25.
    return 125 - hero.Att_wiliness > GetRandomNumber(0, 1000);
}

// Harm comes before help. Tell first settles whether the remedy kills, and only a survivor gets a
// try at a cure; the death itself waits until the card is closed.
class ScenarioWitchDoctorRemedy final : public DoctorCard {
public:
    static constexpr const char* Name = "ScenarioWitchDoctorRemedy";
    ScenarioWitchDoctorRemedy(const DataWitchDoctorRemedy& remedy, Diseases diseases)
        : DoctorCard(Name), remedy(remedy), diseases(std::move(diseases)) {}

private:
    void Tell() override {
        BeResult({"Rolling the dice", "I'm feelin' funny", "I can't feel my tail", "I'm seeing sounds rn",
                  "When will it hit?", "Here goes nothing"});
        Say("<you/I> took " + remedy.Name + "!");
        // Rolled once and kept, so that the damage on the card is the damage the hero takes.
        Damage = SideEffects();
        isFatal = HurtsToDeath(Damage);
        if (isFatal) return;

        const bool helps =
            Treat(diseases, [this](const SimSuperPetDisease& disease) { return CuresDisease(disease); },
                  {"Time to experiment", "Status: Still sick", "Treat me right", "Unsatisfied with my care",
                   "Ill-advised", "What a fraud", "Wasted my time", "Great. Thanks.", "2/10. Would not return"});
        if (helps) Earn("acWitchDoctorCure");
    }

    void Closed() override {
        if (!isFatal) return;
        // The remedy is put down as the cause before EndLife, which gets no type of death here.
        Life->Death.UpdateWithFatalWitchDoctorRemedy(remedy);
        EndLife();
    }

    // From 0 for none to 5. The wily know how much to swallow.
    int SideEffects() const {
        // The roll has to beat the hero's wiliness. At 70 and odds of 100 that happens in about
        // three cases of ten; at odds of 250 even a wiliness of 100 fails more often than not.
        const auto isUnlucky = [this](int odds) { return Hero().Att_wiliness < GetRandomNumber(0, odds); };
        // Up to a risk of 3 one lucky roll spares the hero altogether. Above that at least 1 is
        // certain.
        if (remedy.RiskScore <= 3 && !isUnlucky(100)) return 0;
        if (remedy.RiskScore == 5 && isUnlucky(250)) return 4 + GetRandomNumber(0, 2);
        int damage = 1;
        // Each point of risk beyond the first has its own roll. A risk of 4 therefore gives 1 to
        // 4, and a risk of 5 that escaped the line above gives 1 to 5.
        for (int risk = 1; risk < remedy.RiskScore; risk++) damage += isUnlucky(100);
        return damage;
    }

    bool CuresDisease(const SimSuperPetDisease& disease) const {
        static constexpr int RESISTANCE[] = {500, 200, 120, 80, 50};  // by how well it can be treated, from 1
        const int treatable = disease.DiseaseType()->TreatmentEffectivenessScore;
        // Keeps the index inside the table. A disease with a score outside 1 to 5 can't be cured
        // here.
        if (treatable < 1 || treatable > std::ssize(RESISTANCE)) return false;
        // A score of 3 means a roll up to 120. A remedy with an effectiveness of 4 cures when it
        // is below 80, in about two cases of three. Where the product exceeds the resistance, as
        // 60 does 50, the cure is certain.
        return GetRandomNumber(0, RESISTANCE[treatable - 1]) < 20 * remedy.EffectivenessScore;
    }

    const DataWitchDoctorRemedy& remedy;
    const Diseases diseases;
    bool isFatal = false;
};
const Registered<ScenarioWitchDoctorRemedy> remedyCard;

// Follows once the fee has been paid and survived. Tell keeps the diseases and one remedy, and
// Chosen hands both on or lets them go.
class ScenarioWitchDoctorTreatments final : public DoctorCard {
public:
    static constexpr const char* Name = "ScenarioWitchDoctorTreatments";
    ScenarioWitchDoctorTreatments() : DoctorCard(Name) {}

private:
    enum { TRY, PASS };

    void Tell() override {
        CallSubject("the witch doctor");
        // Noted before the examination, so the age's one meeting is used up even if the hero is
        // healthy, declines or finds no remedy. ScenarioWitchDoctor reads it.
        City().AgeAtLastDiagnosedByWitchDoctor = Hero().Age;
        const Diagnosis diagnosis = Examine();
        diseases = diagnosis.All();
        if (diseases.empty()) {
            return BeHealthy(
                {"Keep it up", "Healthy as a horse", "Error: No issues found", "Nothing to heal", "Fit as a fiddle"});
        }
        ExteriorTitle = "Healthcare";
        Title = "Diagnosis";
        // The graver the hero's diseases, the riskier the remedy that is looked for. The lower
        // bound of 1 keeps the search among remedies when the gravity is 0.
        remedy = DataHub::GetRandomWitchDoctorRemedyForSuperPetOfRiskScore(
            HeroSpecies(), Arg::RiskScore{std::max(GravityOf(Life->DiseaseArray), 1)});
        SayFindings(diagnosis, remedy ? remedy->Name : "");
        TakeTheNews(diagnosis);
        // Returns before any choice is offered, so Chosen may use the remedy without testing it.
        if (!remedy) return Say("The jar for that was empty.");

        AddRow("Treatment", Portraits::Heading(remedy->Name));
        Offer(TRY, "Try it, why not?");
        Offer(PASS, "No, I'll pass");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == TRY) return FollowWith(std::make_shared<ScenarioWitchDoctorRemedy>(*remedy, diseases));
        Log("I decided not to take " + remedy->Name + ".");
    }

    Diseases diseases;
    const DataWitchDoctorRemedy* remedy = nullptr;
};
const Registered<ScenarioWitchDoctorTreatments> treatmentsCard;

// From the list of activities, where the same card may be opened again and again.
class ScenarioWitchDoctor final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioWitchDoctor";
    ScenarioWitchDoctor() : HomeCard(Name) { HasDismissButton = true; }

private:
    void Tell() override {
        // The refresh has to come first, as the next line takes whatever fee is stored.
        City().RefreshWitchDoctorFee();
        fee = City().CachedWitchDoctorFee();
        const int lastDiagnosis = City().AgeAtLastDiagnosedByWitchDoctor;
        // A last diagnosis of 0 means none. Without that test a hero of age 0 would seem to have
        // been there already.
        FeedbackStyleScenario = !fee || (lastDiagnosis != 0 && lastDiagnosis == Hero().Age);
        ExteriorTitle = FeedbackStyleScenario ? "" : "Healthcare";
        Title = FeedbackStyleScenario ? "No luck" : "Witch Doctor";
        // This way out offers nothing, so Chosen, which reads the fee, is not reached without one.
        if (FeedbackStyleScenario) return Show("You were unable to locate the witch doctor.");

        Show("The witch doctor has offered to treat you in exchange for a fee.");
        AddRow("Fee", Portraits::Heading(Parse(fee->Name)));
        Offer(0, "Do it");
    }

    void Chosen(int, const ScenarioAnswers&) override {
        Log("The witch doctor offered to treat me.");
        Log(fee->LogVersion);
        // Rolled once, for the card and for the harm alike.
        const int damage = Toll();
        Result({"Paid in full, I hope", "Ready for some magic", "What happens now?", "Mysterious transaction"},
               fee->Scenario)
            .Damage = damage;
        // A hero that dies of the fee gets no treatment card. The return has to stand before
        // FollowWith.
        if (HurtsToDeath(damage)) return EndLife(SUPER_PET_DEATH_TYPE::WITCH_DOCTOR_FEE);
        FollowWith(std::make_shared<ScenarioWitchDoctorTreatments>());
    }

    int Toll() const {
        if (fee->DangerScore < 1) return 0;
        // The wily get away with 1 even when the fee is dangerous. With a danger of 5, wiliness 30
        // and a roll of 60 the hero takes 3, the most a fee can do.
        return Hero().Att_wiliness < GetRandomNumber(0, 100) ? std::min(fee->DangerScore, 3) : 1;
    }

    const DataWitchDoctorFee* fee = nullptr;
};
const Registered<ScenarioWitchDoctor> feeCard;

}  // namespace
}  // namespace Tavrine
