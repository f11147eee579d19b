/*
 * Binds thirteen tables of what happens in a household: moods, revelations, cuddles, affairs,
 * births, partings and escapes. Where tables share columns, a helper does the common part:
 * OwnerMood fills whole rows for the two mood tables, and Revelation handles the texts of three
 * others. Revelation also ties the tokens <disease> and <spouse-term> to the flags that must
 * accompany them, so its callers read those flags first. A change in a helper therefore changes
 * the columns of every table that uses it.
 */
#include "data/HouseholdEvents.h"

#include "data/Columns.h"

namespace Tavrine::DataHub {

// Serves any row type that has the fields named here, without a common base; a type that lacks one
// fails to compile. The template is instantiated once per row type, and each instance is passed to
// its Table where other tables pass a lambda.
template <class Row>
static void OwnerMood(Columns& column, Row& row) {
    column.Gender("gender", row.Gender);
    column.Age("min age", row.MinAge);
    column.Age("max age", row.MaxAge);
    column.Card("card", row.Scenario, Tokens::OWNER, BEFORE_AN_ACT);
    column.Log("log", row.LogVersion, Tokens::OWNER, BEFORE_AN_ACT);
    column.Weight(row.CommonnessScore);
    // Works by its absence: an x means the scene already makes the reason plain, so <owner> does
    // not go on to explain it.
    column.Flag("shows why", row.ShowsWhy, "without it, <owner> may tell the hero why");
}
const Table<DataOwnerSadScenario> OwnerSadScenarioSet("owner-sad-scenarios", OwnerMood<DataOwnerSadScenario>);
const Table<DataOwnerHappyScenario> OwnerHappyScenarioSet("owner-happy-scenarios", OwnerMood<DataOwnerHappyScenario>);

// Shared notes, so that the same flag is explained in the same words in each table. Both are
// constant-initialized and thus ready before the tables below are built.
static constexpr const char* ILL = "needed for <disease>";
static constexpr const char* MARRIED = "needed for <spouse-term>";

// Takes the texts by reference, to fill them, but the flags by value. A caller has to read its
// marriage and illness columns before the call; otherwise the texts would be held against the
// flags' defaults.
static void Revelation(
    Columns& column, std::string& card, std::string& log, bool isMarried, bool isIll, const char* note = "") {
    static constexpr const char* tokens = "<owner><owner-possessive><he/she><disease><spouse-term>";
    column.Card("card", card, tokens, note);
    column.Log("log", log, tokens, note);
    // The braces copy both strings, so the loop has to come after Card and Log have filled them.
    // Each text is checked on its own: if only the log says <disease>, the row still needs its x
    // under "is ill".
    for (const std::string& text : {card, log}) {
        column.Speaks(text, "<disease>", isIll);
        column.Speaks(text, "<spouse-term>", isMarried);
    }
}

const Table<DataOwnerSadRevelation> OwnerSadRevelationSet(
    "owner-sad-revelations", [](Columns& column, DataOwnerSadRevelation& row) {
        column.Gender("gender", row.Gender);
        column.Age("min age", row.MinAge);
        column.Age("max age", row.MaxAge);
        // Job and child have no token in these texts, so unlike marriage and illness they are not
        // passed on to Revelation.
        column.Flag("has a job", row.HasJob);
        column.Flag("is married", row.RequiresSpouse, MARRIED);
        column.Flag("has a child", row.HasChild);
        column.Flag("is ill", row.DiseaseRelated, ILL);
        column.Percent("min craziness", row.MinCraziness);
        column.Percent("max craziness", row.MaxCraziness);
        Revelation(column, row.FeedbackScenario, row.LogVersion, row.RequiresSpouse, row.DiseaseRelated);
    });

const Table<DataOwnerHappyRevelation> OwnerHappyRevelationSet(
    "owner-happy-revelations", [](Columns& column, DataOwnerHappyRevelation& row) {
        column.Gender("gender", row.Gender);
        column.Age("min age", row.MinAge);
        column.Age("max age", row.MaxAge);
        column.Flag("has a job", row.HasJob);
        column.Flag("is married", row.RequiresSpouse, MARRIED);
        column.Flag("has a child", row.HasChild);
        column.Flag("is ill", row.DiseaseRelated, ILL);
        // The limits on the relationship are what this table has beyond the sad revelations; the
        // other columns are the same.
        column.Percent("min relationship", row.MinRelationship);
        column.Percent("max relationship", row.MaxRelationship);
        column.Percent("min craziness", row.MinCraziness);
        column.Percent("max craziness", row.MaxCraziness);
        Revelation(column, row.FeedbackScenario, row.LogVersion, row.RequiresSpouse, row.DiseaseRelated);
    });

const Table<DataHumanPushCuddleScenario> HumanPushCuddleScenarioSet(
    "human-push-cuddle-scenarios", [](Columns& column, DataHumanPushCuddleScenario& row) {
        column.Gender("gender", row.Gender);
        column.Age("min age", row.MinAge);
        column.Age("max age", row.MaxAge);
        column.Flag("has a child", row.HasChild);
        column.Flag("is married", row.HasSpouse, MARRIED);
        column.Flag("has a job", row.HasJob);
        column.Flag("is ill", row.DiseaseRelated, ILL);
        // Here the card and the log both carry the note BEFORE_AN_ACT, which the two revelation
        // tables leave out. The spouse flag is called HasSpouse in this row type but plays the
        // same part as RequiresSpouse there.
        Revelation(column, row.Scenario, row.LogVersion, row.HasSpouse, row.DiseaseRelated, BEFORE_AN_ACT);
        column.HabitatsButStreet(row);
    });

const Table<DataAggressiveBabyScenario> AggressiveBabyScenarioSet(
    "aggressive-baby-scenarios", [](Columns& column, DataAggressiveBabyScenario& row) {
        column.Species(row);
        // The token is borrowed: <owner> means the baby in the log as well, although the log's
        // column has room only for the other note.
        column.Card("card", row.Scenario, "<owner><he/she>", "<owner> is the baby");
        column.Log("log", row.LogVersion, "<owner><he/she>", BEFORE_AN_ACT);
        column.Flag("can walk", row.CanWalk);
    });

const Table<DataOwnerCheatScenario> OwnerCheatScenarioSet(
    "owner-cheat-scenarios", [](Columns& column, DataOwnerCheatScenario& row) {
        column.Gender("owner's gender", row.OwnerGender);
        column.Gender("lover's gender", row.LoverGender);
        // Completes "Attack the ...", so it is written without an article: "mailman" gives "Attack
        // the mailman".
        column.Text("lover", row.LoverDescription, "Attack the ...");
        column.Card("card", row.Scenario, Tokens::OWNER);
        column.Log("log", row.LogVersion, Tokens::OWNER);
        column.Flag("has a job", row.OwnerHasJob);
    });

const Table<DataCarRideFunScenario> CarRideFunScenarioSet(
    "car-ride-fun-scenarios", [](Columns& column, DataCarRideFunScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, Tokens::HUMAN);
        column.Log("log", row.LogVersion, Tokens::HUMAN);
        column.Range("enjoyment", row.EnjoymentScore, 1, 5);
    });

const Table<DataOwnerChildBirthCircumstance> OwnerChildBirthCircumstanceSet(
    "owner-child-birth-circumstances", [](Columns& column, DataOwnerChildBirthCircumstance& row) {
        column.Card("card", row.Circumstance, "<owner-male><owner-female>");
        column.Flag("adoption", row.Adoption);
        column.Text("couples", row.Type, "the kinds of couple it fits");
    });

const Table<DataOwnersDivorceColor> OwnersDivorceColorSet(
    "owners-divorce-color", [](Columns& column, DataOwnersDivorceColor& row) {
        column.Species(row);
        column.Card("card", row.ColorString, "<owner-male><owner-female>");
        // Two flags code three kinds of couple, and a blank row is one of them: it does not mean
        // that any couple will do.
        column.Flag("two men", row.GayMale, "neither x: a man and a woman");
        column.Flag("two women", row.GayFemale);
    });

const Table<DataChildMovesOutColor> ChildMovesOutColorSet(
    "child-moves-out-color", [](Columns& column, DataChildMovesOutColor& row) {
        column.Species(row);
        // Only the he/she tokens are offered, so the sentence has to get by without a token for
        // the child.
        column.Card("card", row.ColorString, Tokens::HE_SHE);
        column.Percent("min relationship", row.MinRelationship);
        column.Percent("max relationship", row.MaxRelationship);
        column.Percent("min kindness", row.MinKindness);
        column.Percent("max kindness", row.MaxKindness);
    });

const Table<DataHouseholdEscapeScenario> HouseholdEscapeScenarioSet(
    "household-escape-scenarios", [](Columns& column, DataHouseholdEscapeScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, "<animal><human><he/she>");
        column.Log("log", row.LogVersion, "<animal><human><he/she>");
        // Species is read apart from these kinds, so a row can be limited by both. Turtle and fish
        // lie outside the eight and have flags of their own.
        column.EightKinds(row);
        column.Flag("turtle", row.Turtle);
        column.Flag("fish", row.Fish);
    });

const Table<DataHouseholdOffspringLeaveScenario> HouseholdOffspringLeaveScenarioSet(
    "household-offspring-leave-scenarios", [](Columns& column, DataHouseholdOffspringLeaveScenario& row) {
        column.Species(row);
        // <value> is offered in this table alone; card and log take the same four tokens, so
        // either can use it.
        column.Card("card", row.Scenario, "<animal><human><value><he/she>");
        column.Log("log", row.LogVersion, "<animal><human><value><he/she>");
        column.Percent("min kindness", row.MinKindness, "of the household's main person");
        column.Percent("max kindness", row.MaxKindness);
        column.Percent("min craziness", row.MinCraziness);
        column.Percent("max craziness", row.MaxCraziness);
    });

}  // namespace Tavrine::DataHub
