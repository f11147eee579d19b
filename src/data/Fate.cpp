/*
 * Binds the columns of eleven tables to the fields of their row types. Each table gets its name
 * and a callback; the callback is handed the columns and one row, and ties each heading to a
 * field, with the tokens a sentence may use and a note on filling the cell. The callbacks capture
 * nothing and share no state, so each table can be changed alone. Including data/Fate.h matters
 * for linkage too: its extern declarations make these const objects visible to other source files,
 * which a const at namespace scope otherwise is not.
 */
#include "data/Fate.h"

#include "data/Columns.h"

namespace Tavrine::DataHub {

const Table<DataVetPaymentColor> VetPaymentColorSet("vet-payment-color", [](Columns& column, DataVetPaymentColor& row) {
    column.Species(row);
    column.Flag("pays", row.HumanPays, "only when the person pays; without x only on a refusal");
    column.Card("card", row.ColorString, Tokens::HE_SHE);
    // Two flags code three cases: x under cheap alone is for a cheap treatment, x under dear alone
    // for an expensive one, x under both for these and whatever lies between.
    column.Flag("cheap", row.CheapTreatment, "x under cheap and dear: any price");
    column.Flag("dear", row.ExpensiveTreatment);
    column.Percent("min relationship", row.MinRelationship);
    column.Percent("max relationship", row.MaxRelationship);
    column.Percent("min kindness", row.MinKindness);
    column.Percent("max kindness", row.MaxKindness);
    column.HabitatsButStreet(row);
});

const Table<DataVetActUpScenario> VetActUpScenarioSet(
    "vet-act-up-scenarios", [](Columns& column, DataVetActUpScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::HE_SHE);
        column.Log("log", row.LogVersion, Tokens::HE_SHE);
        column.Range("reaction", row.ReactionScore, 1, 5);
    });

const Table<DataVetRefusesHeroFeedback> VetRefusesHeroFeedbackSet(
    "vet-refuses-hero-feedback", [](Columns& column, DataVetRefusesHeroFeedback& row) {
        column.Species(row);
        column.Card("card", row.ColorString, Tokens::HE_SHE);
        // Splits the rows into two groups that do not stand in for each other, so a first refusal
        // and a repeated one each need rows.
        column.Flag("not the first time", row.MultipleOffender, "only then; without x only the first time");
    });

const Table<DataWitchDoctorRemedy> WitchDoctorRemedySet(
    "witch-doctor-remedies", [](Columns& column, DataWitchDoctorRemedy& row) {
        column.Species(row);
        column.Text("remedy", row.Name, "with its article, if it has one");
        column.Score("effect", row.EffectivenessScore);
        // Measures the disease, not the remedy: a 5 goes with the gravest. How well the remedy
        // works is the score above.
        column.Range("risk", row.RiskScore, 1, 5, "the gravity of the disease against which it is given");
    });

const Table<DataWitchDoctorFee> WitchDoctorFeeSet("witch-doctor-fees", [](Columns& column, DataWitchDoctorFee& row) {
    column.Species(row);
    column.Text("fee", row.Name);
    column.Card("card", row.Scenario);
    column.Log("log", row.LogVersion);
    column.Gender("gender", row.HeroGender, "the hero's");
    column.Flag("fixed", row.Unfixed, "only for a hero that is fixed");
    column.Weight(row.CommonnessScore);
    // Another scale than the danger of paranormal encounters: a 3 hurts here and is harmless
    // there.
    column.Score("danger", row.DangerScore, "from 1 on it hurts, and it may kill");
});

const Table<DataParanormalPhenomenon> ParanormalPhenomenonSet(
    "paranormal-phenomena", [](Columns& column, DataParanormalPhenomenon& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::HUMAN);
        column.Log("log", row.LogVersion, Tokens::HUMAN);
    });

const Table<DataParanormalEncounter> ParanormalEncounterSet(
    "paranormal-encounters", [](Columns& column, DataParanormalEncounter& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::HUMAN);
        column.Log("log", row.LogVersion, Tokens::HUMAN);
        column.Text("entity", row.Entity);
        // Of the values 1 to 5, only 4 and 5 do harm.
        column.Range("danger", row.DangerScore, 1, 5, "up to 3 it is harmless");
        column.Gender("gender", row.Gender, "the entity's");
        column.Flag("child", row.IsChild, "nothing lewd is offered toward it");
    });

const Table<DataFinalMomentsLoveOutbound> FinalMomentsLoveOutboundSet(
    "final-moments-love-outbound", [](Columns& column, DataFinalMomentsLoveOutbound& row) {
        column.Species(row);
        column.Card("card", row.FeedbackString, Tokens::HUMAN);
        column.HabitatsButStreet(row);
    });

const Table<DataFinalMomentsLoveInbound> FinalMomentsLoveInboundSet(
    "final-moments-love-inbound", [](Columns& column, DataFinalMomentsLoveInbound& row) {
        column.Species(row);
        column.Card("card", row.FeedbackString, Tokens::HUMAN);
        column.Percent("min love", row.MinLove);
        column.Percent("max love", row.MaxLove);
        column.HabitatsButStreet(row);
    });

const Table<DataPostDeathColor> PostDeathColorSet("post-death-color", [](Columns& column, DataPostDeathColor& row) {
    column.Species(row);
    // The token list is written out for this sentence alone; a new token in the sheet has to be
    // added here too.
    column.Template(
        "sentence", row.String, "<human><human-possessive><animal><animal-possessive><he/she>",
        "for the obituary, after the hero's death");
    column.Percent("min love", row.MinLove);
    column.Percent("max love", row.MaxLove);
    // Unlike the two tables of final moments, this one takes in the street.
    column.Habitats(row);
});

const Table<DataTimeMachineScenario> TimeMachineScenarioSet(
    "time-machine-scenarios", [](Columns& column, DataTimeMachineScenario& row) {
        column.Species(row);
        // There is no card here: the log's text goes into Scenario, the field that holds the card
        // in other tables.
        column.Log("log", row.Scenario);
        column.Flag("was dead", row.WasDead, "only then; without x only otherwise");
        column.Habitats(row);
    });

}  // namespace Tavrine::DataHub
