/*
 * Defines the tables of what passes between the hero and other animals, and of heat and mating.
 * Each table gets a name and a function that takes one row through its columns; a reading call in
 * it names a column and fills the field it is given. `Cells` hands its cells out by position, so
 * these calls must stand in the order of the table's columns: one that is moved, added or dropped
 * shifts what the fields after it receive. `IsA` stands apart and sorts a method of affection by
 * its own words.
 */
#include "data/AnimalEncounters.h"

#include "core/text/Letters.h"
#include "data/Arguments.h"
#include "data/Columns.h"

namespace Tavrine {

// Looks for the type's word anywhere in the lower-cased method, so capitals don't matter and one
// method can be of several types: "Lick and nuzzle" is LICK and NUZZLE, but not CUDDLE. The words
// in `SituationWord` must stay lower case, or they would never be found.
bool DataShowAnimalAffectionMethod::IsA(AFFECTION_TYPE type) const {
    return Letters::ToLower(Method).find(SituationWord(type)) != std::string::npos;
}

namespace DataHub {

static constexpr const char* REACTION = "answers something the hero has just done";

const Table<DataAnimalAggressionInboundScenario> AnimalAggressionInboundScenarioSet(
    "animal-aggression-inbound-scenarios", [](Columns& column, DataAnimalAggressionInboundScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::ANIMAL, BEFORE_AN_ACT);
        column.Log("log", row.LogVersion, Tokens::ANIMAL, BEFORE_AN_ACT);
        column.Flag("reaction", row.IsReaction, REACTION);
        // Leaves out fish and turtle. Without their columns, `EachOf(ForAnimals::GATES)` doesn't
        // count these two among the kinds that callers pass for this table.
        column.EightKinds(row);
    });

const Table<DataAnimalAggressionBackDownScenario> AnimalAggressionBackDownScenarioSet(
    "animal-aggression-back-down-scenarios", [](Columns& column, DataAnimalAggressionBackDownScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::ANIMAL);
        column.Log("log", row.LogVersion, Tokens::ANIMAL);
        column.EightKinds(row);
        column.Habitats(row);
    });

const Table<DataSubmissionInboundScenario> SubmissionInboundScenarioSet(
    "submission-inbound-scenarios", [](Columns& column, DataSubmissionInboundScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, "<animal><he/she>");
        column.Log("log", row.LogVersion, "<animal><he/she>", "never shown");
        column.Flag("reaction", row.IsReaction, REACTION);
        column.EightKinds(row);
        column.Habitats(row);
    });

const Table<DataSubmissionOutboundScenario> SubmissionOutboundScenarioSet(
    "submission-outbound-scenarios", [](Columns& column, DataSubmissionOutboundScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::ANIMAL);
        column.Log("log", row.LogVersion, Tokens::ANIMAL);
        column.Flag(
            "face to face", row.IsFaceToFace,
            "the hero gives way on the spot, to somebody awake: needed where one of the two has more to say");
        column.EightKinds(row);
        column.Habitats(row);
    });

const Table<DataSubmissionReactionScenario> SubmissionReactionScenarioSet(
    "submission-reactions", [](Columns& column, DataSubmissionReactionScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::ANIMAL);
        column.Log("log", row.LogVersion, Tokens::ANIMAL);
        column.EightKinds(row);
        column.Habitats(row);
    });

const Table<DataAnimalPlayScenario> AnimalPlayScenarioSet(
    "animal-play-scenarios", [](Columns& column, DataAnimalPlayScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::ANIMAL);
        column.Log("log", row.LogVersion, Tokens::ANIMAL);
        // Takes a column for each gate, fish and turtle included. With `EightKinds` in its place,
        // the habitats after it would take their values from the wrong cells.
        column.TenKinds(row);
        column.Habitats(row);
    });

const Table<DataAnimalAffectionInboundScenario> AnimalAffectionInboundScenarioSet(
    "animal-affection-inbound-scenarios", [](Columns& column, DataAnimalAffectionInboundScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::ANIMAL);
        column.Log("log", row.LogVersion, Tokens::ANIMAL);
        column.EightKinds(row);
    });

const Table<DataMessWithAnimalScenario> MessWithAnimalScenarioSet(
    "mess-with-animal-scenarios", [](Columns& column, DataMessWithAnimalScenario& row) {
        column.Species(row);
        // The text goes to `FeedbackScenario`, as the row is built on `FeedbackAndLog` instead of
        // `CardAndLog`.
        column.Card("card", row.FeedbackScenario, Tokens::ANIMAL);
        column.Log("log", row.LogVersion, Tokens::ANIMAL);
        column.Score("offense", row.OffenseScore);
        column.TenKinds(row);
        column.Habitats(row);
    });

const Table<DataSeekAnimalAttentionScenario> SeekAnimalAttentionScenarioSet(
    "seek-animal-attention-scenarios", [](Columns& column, DataSeekAnimalAttentionScenario& row) {
        column.Species(row);
        column.Card("card", row.FeedbackScenario, Tokens::ANIMAL);
        column.Log("log", row.LogVersion, Tokens::ANIMAL);
        column.Score("offense", row.OffenseScore, "counts while the affection is 0");
        column.Score("affection", row.AffectionScore);
        column.TenKinds(row);
        column.Habitats(row);
    });

const Table<DataShowAnimalAffectionMethod> ShowAnimalAffectionMethodSet(
    "show-animal-affection-methods", [](Columns& column, DataShowAnimalAffectionMethod& row) {
        column.Species(row);
        column.Text("method", row.Method, "a choice; with the word lick, nuzzle or cuddle it is offered in menus too");
        // The first pair of texts, in the fields of `CardAndLog`, is for affection that is
        // accepted; the pair after it is for the same method turned down. One row thus holds both
        // outcomes, and the face-to-face flag further down speaks only of the rejection.
        column.Card("accepted, card", row.Scenario, Tokens::ANIMAL);
        column.Log("accepted, log", row.LogVersion, Tokens::ANIMAL);
        column.Card("rejected, card", row.RejectScenario, Tokens::ANIMAL);
        column.Log("rejected, log", row.RejectLogVersion, Tokens::ANIMAL);
        column.Flag(
            "face to face", row.IsFaceToFace,
            "when it is rejected, <animal> is still there and awake: needed where it lashes out");
        column.Score("affection", row.AffectionScore);
        column.TenKinds(row);
        column.Habitats(row);
    });

const Table<DataHeatColor> HeatColorSet("heat-color", [](Columns& column, DataHeatColor& row) {
    column.Species(row);
    column.Card("card", row.FeedbackColor, "<mate><he/she>");
    column.Flag("has a mate", row.RequiresHabitatMate, "needed for <mate>");
    // Reads no cell but compares two fields that are already filled, so it must come after both
    // the card and the flag. A card that names the mate without an x under "has a mate" draws a
    // complaint, since such a row is also for a hero who has none.
    column.Speaks(row.FeedbackColor, "<mate>", row.RequiresHabitatMate);
    column.Percent("min heat", row.MinHeat);
    column.Percent("max heat", row.MaxHeat);
});

const Table<DataHeatInanimateReliefColorScenario> HeatInanimateReliefColorScenarioSet(
    "heat-inanimate-relief-color-scenario", [](Columns& column, DataHeatInanimateReliefColorScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario);
        column.Log("log", row.LogVersion);
        column.Percent("min relief", row.MinEnjoyment);
        column.Percent("max relief", row.MaxEnjoyment);
        column.Habitats(row);
    });

const Table<DataMaleMateInboundScenario> MaleMateInboundScenarioSet(
    "male-mate-inbound-scenario", [](Columns& column, DataMaleMateInboundScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, "<animal><he/she>", BEFORE_AN_ACT);
        column.Log("log", row.LogVersion, "<animal><he/she>", BEFORE_AN_ACT);
        // An empty cell is a condition here too. That differs from "has a mate" in `HeatColorSet`,
        // where a row without x is for heroes with and without a mate.
        column.Flag(
            "other species", row.Interspecies, "only for a male of another species; without x only for one of hers");
        column.Percent("min desire", row.MinDesire);
        column.Percent("max desire", row.MaxDesire);
    });

// `Unread` goes to the table as a third argument, which the other tables here do without.
const Table<DataMateOutboundScenario> MateOutboundScenarioSet(
    "mate-outbound-scenario",
    [](Columns& column, DataMateOutboundScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::ANIMAL);
        column.Log("log", row.LogVersion, Tokens::ANIMAL);
        // An empty cell gives `BOTH`, which the `Gender` test in Arguments.h accepts for male and
        // female alike.
        column.Gender("gender", row.Gender);
        column.Flag("same sex", row.IsSameSex);
        column.EightKinds(row);
    },
    Unread);

}  // namespace DataHub

}  // namespace Tavrine
