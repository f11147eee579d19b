/*
 * Defines the tables of what the hero does to people and of how they answer. Each definition pairs
 * the name of a table with a function that ties column headings to the fields of one row, with
 * limits and notes for whoever writes the rows. Nothing is drawn here: queries (data/Query.h) hold
 * a reference to a table, filter its rows and weigh them. Adding a field therefore takes a member
 * in the header, a column here and, if it is to restrict the draw, a rule in the query.
 */
#include "data/PersonEncounters.h"

#include "data/Columns.h"

namespace Tavrine::DataHub {

const Table<DataMessWithHumanScenario> MessWithHumanScenarioSet(
    "mess-with-human-scenarios", [](Columns& column, DataMessWithHumanScenario& row) {
        // Takes the whole row, not one field, because the species are kept in the base ForSpecies.
        // A row type without that base has no such column.
        column.Species(row);
        column.Card("card", row.FeedbackScenario, Tokens::HUMAN);
        column.Log("log", row.LogVersion, Tokens::HUMAN);
        column.Age("min age", row.HumanMinAge);
        column.Age("max age", row.HumanMaxAge);
        column.Gender("gender", row.HumanGender, "the person's");
        column.Score("offense", row.OffenseScore);
        // Leaves out the street, so a query that asks with HABITAT::STREET finds nothing in this
        // table. Habitats(row), as in the play scenarios, is the call for texts that may happen
        // there too.
        column.HabitatsButStreet(row);
    });

// Carries both an offense and a praise score, since the same approach may annoy or please. Unlike
// the table above it has no gender column, so every text has to suit a man as well as a woman.
const Table<DataSeekHumanAttentionScenario> SeekHumanAttentionScenarioSet(
    "seek-human-attention-scenarios", [](Columns& column, DataSeekHumanAttentionScenario& row) {
        column.Species(row);
        column.Card("card", row.FeedbackScenario, Tokens::HUMAN);
        column.Log("log", row.LogVersion, Tokens::HUMAN);
        column.Age("min age", row.HumanMinAge);
        column.Age("max age", row.HumanMaxAge);
        column.Score("offense", row.OffenseScore);
        column.Score("praise", row.PraiseScore);
        column.HabitatsButStreet(row);
    });

const Table<DataSpendTimeHumanScenario> SpendTimeHumanScenarioSet(
    "spend-time-human-scenarios", [](Columns& column, DataSpendTimeHumanScenario& row) {
        column.Species(row);
        column.Card("card", row.FeedbackScenario, Tokens::HUMAN);
        column.Log("log", row.LogVersion, Tokens::HUMAN);
        // Splits the table into two halves that never stand in for each other. A species and
        // habitat with marked rows only has no text for a person who doesn't enjoy it, so both
        // kinds have to be written.
        column.Flag("enjoys it", row.TargetReciprocates, "only then; without x only otherwise");
        column.Age("min age", row.HumanMinAge);
        column.Age("max age", row.HumanMaxAge);
        // Signed, unlike the scores: -6 harms the relationship as much as 6 helps it.
        column.Range("relationship", row.RelationshipImpact, -6, 6);
        column.HabitatsButStreet(row);
    });

// One row is one method with up to three wordings. The three scores, the gender and the habitats
// are shared, while each wording has its own card, log and ages. A method that should anger men
// and women differently therefore needs two rows.
const Table<DataActSickMethod> ActSickMethodSet("act-sick-methods", [](Columns& column, DataActSickMethod& row) {
    column.Species(row);
    column.Text("method", row.Method, "a choice");
    column.Score("effect", row.EffectivenessScore);
    column.Score("anger", row.AngerScore);
    column.Score("compassion", row.CompassionScore);
    column.Card(
        "card 1", row.FeedbackScenarioOne, Tokens::HUMAN, "for people of one age, with the log and the ages beside it");
    column.Log("log 1", row.LogVersionOne, Tokens::HUMAN);
    column.Age("min age 1", row.HumanMinAgeOne);
    column.Age("max age 1", row.HumanMaxAgeOne, "0 to 0 is every age: an unused wording needs ages that nobody has");
    column.Card("card 2", row.FeedbackScenarioTwo, Tokens::HUMAN);
    column.Log("log 2", row.LogVersionTwo, Tokens::HUMAN);
    // Left at 0 to 0, an unused second wording would count for every age and rival the first. A
    // row with a single wording has to put ages here that no person reaches; the same goes for the
    // third.
    column.Number("min age 2", row.HumanMinAgeTwo);
    column.Number("max age 2", row.HumanMaxAgeTwo);
    column.Card("card 3", row.FeedbackScenarioThree, Tokens::HUMAN);
    column.Log("log 3", row.LogVersionThree, Tokens::HUMAN);
    column.Number("min age 3", row.HumanMinAgeThree);
    column.Number("max age 3", row.HumanMaxAgeThree);
    column.Gender("gender", row.HumanGender, "the person's");
    column.HabitatsButStreet(row);
});

const Table<DataAttentionMethod> AttentionMethodSet("attention-methods", [](Columns& column, DataAttentionMethod& row) {
    column.Species(row);
    column.Text("method", row.Name, "a choice");
    column.Card("card", row.Scenario, "<habitat-type>");
    column.Log("log", row.LogVersion, "<habitat-type>");
    column.Score("annoyance", row.AnnoyanceScore);
    column.Range("effect", row.EffectivenessScore, 1, 10);
    column.Weight(row.CommonnessScore);
    // Two single flags replace the usual habitat columns, because the method is about catching the
    // eye of visitors. No other habitat can be marked in this table.
    column.Flag("shelter", row.Shelter);
    column.Flag("pet store", row.PetStore);
});

// Has a card but no log, and says nothing of what the hero gets: the rewards have a table of their
// own, so that any scene can go with any reward.
const Table<DataBegScenario> BegScenarioSet("beg-scenarios", [](Columns& column, DataBegScenario& row) {
    column.Species(row);
    column.Card("card", row.FeedbackScenario, Tokens::HUMAN);
    column.HabitatsButStreet(row);
});

const Table<DataBegReward> BegRewardSet("beg-rewards", [](Columns& column, DataBegReward& row) {
    column.Species(row);
    column.Part("reward", row.Item, "", "She gave you ...! With its article, if it has one");
    column.Weight(row.CommonnessScore);
    // Both bounds describe the giver. With 60 and 100, somebody whose kindness is 40 doesn't hand
    // out this reward.
    column.Percent("min kindness", row.MinKindness);
    column.Percent("max kindness", row.MaxKindness);
    column.Age("min age", row.HumanMinAge, "the giver's");
    column.Age("max age", row.HumanMaxAge);
});

// The three flags tell what the wording takes for granted. They have to agree with the text, as
// nothing here compares the two: a card that mentions a treat needs its x under "treat".
const Table<DataPraiseScenario> PraiseScenarioSet("praise-scenarios", [](Columns& column, DataPraiseScenario& row) {
    column.Species(row);
    column.Card("card", row.FeedbackScenario, "<human><he/she>", BEFORE_AN_ACT);
    column.Log("log", row.LogVersion, "<human><he/she>", BEFORE_AN_ACT);
    column.Flag("reaction", row.IsReaction, "answers something the hero has just done");
    column.Flag("treat", row.IsTreat, "there is one to accept");
    column.Flag("stranger", row.FitsStranger, "a burglar or the mail carrier may do it too, at night or at the gate");
    column.Weight(row.CommonnessScore);
    column.HabitatsButStreet(row);
});

const Table<DataDisciplineInboundScenario> DisciplineInboundScenarioSet(
    "discipline-inbound-scenarios", [](Columns& column, DataDisciplineInboundScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, "<human><he/she>", "<human> is a subject only");
        column.Log("log", row.LogVersion, "<human><he/she>", BEFORE_AN_ACT);
        // A third text beside card and log, for a scene in which the hero isn't the one
        // disciplined. Leaving it empty limits the row to the hero.
        column.Card(
            "to another animal", row.ThirdPersonVersion, "<human><he/she>",
            "the same done to another animal, <him/her>; empty: never");
        // The border lies between 3 and 4: a row with 3 is still mild, one with 4 counts as a
        // punishment.
        column.Score("severity", row.DisciplineScore, "above 3 it is a punishment");
        // Craziness and kindness are separate limits. With craziness 0 to 30 and kindness 50 to
        // 100, a person of craziness 80 is out, however kind.
        column.Percent("min craziness", row.MinCraziness);
        column.Percent("max craziness", row.MaxCraziness);
        column.Percent("min kindness", row.MinKidness);
        column.Percent("max kindness", row.MaxKindness);
        column.Age("min age", row.HumanMinAge, "the person's");
        column.Age("max age", row.HumanMaxAge);
        // Marked and unmarked rows exclude each other, so a situation needs at least one of each:
        // one for the first time, one for when patience has run out.
        column.Flag("exasperated", row.Exasperated, "only for the second time in a quarter; without x only the first");
        column.HabitatsButStreet(row);
    });

// No ages, no gender and no score: among rows of the right species and habitat only the weight
// makes a difference, and the text has to suit any person.
const Table<DataCrueltyScenario> CrueltyScenarioSet("cruelty-scenarios", [](Columns& column, DataCrueltyScenario& row) {
    column.Species(row);
    column.Card("card", row.FeedbackScenario, "<human><he/she>", BEFORE_AN_ACT);
    column.Log("log", row.LogVersion, "<human><he/she>", BEFORE_AN_ACT);
    column.Weight(row.CommonnessScore);
    column.HabitatsButStreet(row);
});

// Supplies only the end of a sentence, so it starts with a verb, as in "pushed you away". Card and
// log need separate versions because the hero is "you" in one and "me" in the other. There is no
// habitat column: the words have to fit any place.
const Table<DataRejectSnippet> RejectSnippetSet("reject-snippets", [](Columns& column, DataRejectSnippet& row) {
    column.Species(row);
    column.CardPart("card", row.FeedbackSnippet, Tokens::HE_SHE, "You tried to lick her but she ...");
    column.LogPart("log", row.LogVersionSnippet, Tokens::HE_SHE, "I tried to lick her but she ...");
    column.Weight(row.CommonnessScore);
    column.Percent("min craziness", row.MinCraziness);
    column.Percent("max craziness", row.MaxCraziness);
    column.Percent("min kindness", row.MinKindness);
    column.Percent("max kindness", row.MaxKindness);
    column.Age("min age", row.HumanMinAge, "the person's");
    column.Age("max age", row.HumanMaxAge);
});

const Table<DataPlayScenario> PlayScenarioSet("play-scenarios", [](Columns& column, DataPlayScenario& row) {
    column.Species(row);
    column.Card("card", row.FeedbackScenario);
    column.Log("log", row.LogVersion);
    column.Flag("may break things", row.CanBreakSomething, "something at home can fall or tear");
    column.Range("enjoyment", row.EnjoymentScore, 1, 5);
    // GetPlayScenario, the example in data/Query.h, is a text query: there the weight counts only
    // among rows that the player read equally long ago. A weight of 0 still keeps a row out of the
    // draw.
    column.Weight(row.CommonnessScore);
    // Compared for equality in that example, so a scene that suits both a baby and an older hero
    // has to be written twice.
    column.Flag("baby", row.IsBaby, "only for a baby; without x only for older ones");
    column.Habitats(row);
});

// Has no species column, as DataBreakThing lacks the base ForSpecies: the thing has to be one that
// any hero can break. The ages limit the owner, so that a toy isn't blamed on the wrong household.
const Table<DataBreakThing> BreakThingSet("break-things", [](Columns& column, DataBreakThing& row) {
    column.Part("thing", row.Item, "", "You broke your owner Tim's ... Without an article");
    column.Age("min age", row.HumanMinAge, "the owner's");
    column.Age("max age", row.HumanMaxAge);
    column.Weight(row.CommonnessScore);
    column.Score("offense", row.OffenseScore, "0: nobody minds");
    column.HabitatsButStreet(row);
});

const Table<DataActUpScenario> ActUpScenarioSet("act-up-scenarios", [](Columns& column, DataActUpScenario& row) {
    column.Species(row);
    column.Card("card", row.FeedbackScenario, "<human-possessive><he/she>");
    column.Log("log", row.LogVersion, "<human-possessive><he/she>");
    // Names the deed once more for a later sentence about the scolding. It has to describe the
    // same deed as card and log: "You ate the rent" goes with "eating the rent".
    column.Part(
        "misdeed", row.DisciplineSnippet, "<human-possessive><he/she>",
        "She is furious with you for ...: an -ing form");
    column.Score("offense", row.OffenseScore);
    column.Weight(row.CommonnessScore);
    column.HabitatsButStreet(row);
});

// Only words: without a score or a weight column, no row is worth more than another.
const Table<DataPlayfulFeedbackScenario> PlayfulFeedbackScenarioSet(
    "playful-feedback-scenarios", [](Columns& column, DataPlayfulFeedbackScenario& row) {
        column.Species(row);
        column.Card("card", row.FeedbackScenario, Tokens::HUMAN);
        column.Log("log", row.LogVersion, Tokens::HUMAN);
        column.Habitats(row);
    });

// With neither species nor habitat, a row can follow any scene of those tables. A text that
// mentions a paw on the sofa or a bark would be wrong for some of them.
const Table<DataNothingMoreScenario> NothingMoreScenarioSet(
    "nothing-more-scenarios", [](Columns& column, DataNothingMoreScenario& row) {
        column.Card(
            "card", row.ColorString, "",
            "after any row of the two seek-...-attention tables, when nobody does more: only about the hero");
    });

const Table<DataHidingPlace> HidingPlaceSet("hiding-places", [](Columns& column, DataHidingPlace& row) {
    column.Species(row);
    column.Part("place", row.HidingPlace, "", "You hid from her ...: the preposition first");
    column.Range("max size", row.MaxSize, 0, 5, "the largest hero that fits; empty: any");
    // An empty cell and a written 0 both become 5, the top of the range. Without this step, a row
    // with an empty cell would admit only heroes of size 0 instead of all.
    if (row.MaxSize == 0) row.MaxSize = 5;
});

const Table<DataTemptationScenario> TemptationScenarioSet(
    "temptation-scenarios", [](Columns& column, DataTemptationScenario& row) {
        column.Species(row);
        // Divides the rows by whether somebody is there, so a habitat needs temptations of both
        // kinds.
        column.Flag("person", row.InvolvesHuman, "only when there is one; without x only when there is none");
        column.Gender("gender", row.HumanGender, "the person's");
        // The two snippets are one deed in two forms, first as an offer and then as done: "steal
        // the roast" and "stole the roast".
        column.Part("tempted to", row.SnippetPresent, Tokens::HUMAN, "You're feeling tempted to ...");
        column.Part("did", row.SnippetPast, Tokens::HUMAN, "the same in the past tense");
        column.Score("offense", row.OffenseScore);
        column.HabitatsButStreet(row);
    });

const Table<DataCustomAttackAction> CustomAttackActionSet(
    "custom-attack-actions", [](Columns& column, DataCustomAttackAction& row) {
        column.Text("move", row.Action, "present tense: a choice");
        column.Text("past", row.PastVerb);
        column.Weight(row.CommonnessScore);
        // DamageScore(attacker) in the header chooses between these two: CAT gets this one, any
        // other type the dog's. With 7 and 3, the same move scores 7 for a cat and 3 for a dog.
        column.Range("a cat's damage", row.DamageScoreCat, 0, 10);
        column.Range("a dog's damage", row.DamageScoreDog, 0, 10);
    });

// The second half of a directed fight. The damage here belongs to the target and is separate from
// that of the move above.
const Table<DataCustomAttackHumanBodyPart> CustomAttackHumanBodyPartSet(
    "custom-attack-human-body-parts", [](Columns& column, DataCustomAttackHumanBodyPart& row) {
        column.Text("body part", row.BodyPart);
        column.Gender("gender", row.Gender);
        column.Weight(row.CommonnessScore);
        column.Range("damage", row.DamageScore, 0, 10);
    });

const Table<DataCustomAttackAnimalBodyPart> CustomAttackAnimalBodyPartSet(
    "custom-attack-animal-body-parts", [](Columns& column, DataCustomAttackAnimalBodyPart& row) {
        column.Text("body part", row.BodyPart);
        column.Gender("gender", row.Gender);
        column.Weight(row.CommonnessScore);
        column.Range("damage", row.DamageScore, 0, 10);
        // Fills the fields of the base ForAnimals, which the table of human body parts does
        // without: not every animal has the same parts.
        column.TenKinds(row);
    });

}  // namespace Tavrine::DataHub
