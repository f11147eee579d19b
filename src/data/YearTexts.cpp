/*
 * Describes the tables behind small yearly texts: log lines for quiet quarters, cards with up to
 * four choices, and boosts. Each Table gets a function that binds the columns of one row to its
 * fields; the filler tables also stamp the row with its kind. The three card tables first read
 * their own gates, then hand over to Card for the columns they have in common. That order counts,
 * since Card looks at the scenario type and the street while it reads.
 */
#include "data/YearTexts.h"

#include "core/text/Letters.h"
#include "data/Columns.h"

namespace Tavrine {

// Builds a name from the title by keeping only letters and digits: "The Cat's 9 Lives!" gives
// "DumbScenarioTheCats9Lives". Titles that differ only in spaces or punctuation get the same name,
// and an empty title gives the bare prefix.
std::string DataDumbScenario::FakeClassName() const {
    std::string name = "DumbScenario";
    // The loop has no step of its own: Next moves the position past the letter it returns. Working
    // on whole letters instead of bytes keeps accented ones intact.
    for (size_t position = 0; position < Title.size();) {
        const char32_t letter = Letters::Next(Title, position);
        if (Letters::IsLetter(letter) || Letters::IsDigit(letter)) Letters::Append(name, letter);
    }
    return name;
}

namespace DataHub {

// ---- Lines for the log of a quiet quarter

const Table<DataFillerHero> FillerHeroSet("filler-hero", [](Columns& column, DataFillerHero& row) {
    // The kind comes from the table a row stands in, not from a column.
    row.FillerType = FILLER_TYPE::HERO;
    column.Log("log", row.TheString);
    column.Species(row);
    column.Gender("gender", row.HeroGender);
    column.Habitats(row);
    column.Flag("baby", row.MustBeBaby);
    column.Flag("fixed", row.MustBeNeutered);
    column.Percent("min health", row.MinHealth);
    column.Percent("max health", row.MaxHealth);
});

const Table<DataFillerHeat> FillerHeatSet("filler-heat", [](Columns& column, DataFillerHeat& row) {
    row.FillerType = FILLER_TYPE::HEAT;
    column.Species(row);
    column.Log("log", row.TheString, "<mate><he/she>");
    column.Flag("has a mate", row.RequiresMate, "needed for <mate>");
    // Gets both the log line and the flag, so it has to follow the two columns that fill them.
    column.Speaks(row.TheString, "<mate>", row.RequiresMate);
    column.Habitats(row);
});

const Table<DataFillerHuman> FillerHumanSet("filler-human", [](Columns& column, DataFillerHuman& row) {
    row.FillerType = FILLER_TYPE::HUMAN;
    column.Species(row);
    // The tokens name the markers this log may use. Lines about a person take the human set, those
    // in filler-animal the animal one.
    column.Log("log", row.TheString, Tokens::HUMAN);
    column.Age("min age", row.HumanMinAge);
    column.Age("max age", row.HumanMaxAge);
    column.Percent("min relationship", row.MinRelationship);
    column.Percent("max relationship", row.MaxRelationship);
    column.Habitats(row);
});

const Table<DataFillerAnimal> FillerAnimalSet("filler-animal", [](Columns& column, DataFillerAnimal& row) {
    row.FillerType = FILLER_TYPE::ANIMAL;
    column.Species(row);
    column.Log("log", row.TheString, Tokens::ANIMAL);
    column.Percent("min relationship", row.MinRelationship);
    column.Percent("max relationship", row.MaxRelationship);
    column.TenKinds(row);
    column.Habitats(row);
});

const Table<DataFillerFormerOwner> FillerFormerOwnerSet(
    "filler-former-owner", [](Columns& column, DataFillerFormerOwner& row) {
        // Uses the human tokens like filler-human, but has no age columns, so a row cannot be
        // limited to an age.
        row.FillerType = FILLER_TYPE::FORMER_OWNER;
        column.Species(row);
        column.Log("log", row.TheString, Tokens::HUMAN);
        column.Percent("min relationship", row.MinRelationship);
        column.Percent("max relationship", row.MaxRelationship);
        column.Habitats(row);
    });

// ---- Cards that are nothing but a row

// The headings above one of a card's four choices.
struct ChoiceHeadings {
    // Plain pointers, meant for string literals, which live as long as the program.
    const char *Choice, *Log, *Happiness, *Health, *Love, *Respect, *Karma, *Discipline, *Relationship;
};
// One row for each choice a card can have, and Card loops over them. The texts are the headings of
// the tables, so a changed text needs the same change there.
static constexpr ChoiceHeadings CHOICES[] = {
    {"choice 1", "log 1", "happiness 1", "health 1", "love 1", "respect 1", "karma 1", "discipline 1",
     "relationship 1"},
    {"choice 2", "log 2", "happiness 2", "health 2", "love 2", "respect 2", "karma 2", "discipline 2",
     "relationship 2"},
    {"choice 3", "log 3", "happiness 3", "health 3", "love 3", "respect 3", "karma 3", "discipline 3",
     "relationship 3"},
    {"choice 4", "log 4", "happiness 4", "health 4", "love 4", "respect 4", "karma 4", "discipline 4",
     "relationship 4"},
};

// The columns that follow the gates, alike in all three tables.
static void Card(Columns& column, DataDumbScenario& row, const char* tokens) {
    // The row comes in as the base type, so only fields shared by all cards can be filled here.
    // The scenario type and Street must have their values before the call, as nothing in this
    // function sets them.
    column.Flag("shuffle", row.RandomizeChoices, "the choices come in random order");
    static constexpr CellWord brackets[] = {{"human", 1}, {"animal", 2}};
    int whose = 0;
    column.Word("pronouns of", whose, brackets, 0, "the hero");
    // 0, the default, leaves the bracket empty and stands for the hero; 1 and 2 name the card's
    // person or animal.
    row.GenderBracket = whose == 1 ? "human" : whose == 2 ? "animal" : "";
    column.Text("outer title", row.ExteriorTitle);
    column.Text("title", row.Title, "saved lives remember it: it never changes, and no two cards have the same");
    column.Card("card", row.Body, tokens);
    column.Card("question", row.Cta, "", "What will you do?");
    for (const ChoiceHeadings& heading : CHOICES) {
        // A fresh choice on each round, so no impact carries over from the one before.
        DataDumbScenarioChoice choice;
        column.LogPart(heading.Choice, choice.Choice, tokens);
        column.Log(heading.Log, choice.Narrative, tokens);
        // True when exactly one of the two is empty. Both empty is fine and means an unused
        // choice.
        if (choice.Choice.empty() != choice.Narrative.empty())
            column.Complain("a choice and its log line need each other");
        column.Range(heading.Happiness, choice.HappinessImpact, -3, 3);
        column.Range(heading.Health, choice.HealthImpact, -3, 3);
        column.Range(heading.Love, choice.LoveImpact, -3, 3, "of everybody in the habitat");
        column.Range(heading.Respect, choice.RespectImpact, -3, 3);
        column.Range(heading.Karma, choice.KarmaImpact, -3, 3);
        column.Range(heading.Discipline, choice.DisciplineImpact, -3, 3);
        // A universal card has no person or animal to relate to, so its tables have no such
        // columns. This is why the other two tables set their type before calling Card.
        if (row.DumbScenarioType != DUMB_SCENARIO_TYPE::UNIVERSAL)
            column.Range(heading.Relationship, choice.RelationshipImpact, -3, 3, "with the card's person or animal");
        // Unused choices are dropped and the rest move up: with only choices 1 and 3 filled, the
        // array has two entries and choice 3 is at index 1. Code that uses the array must go by
        // its size, not by four.
        if (!choice.Choice.empty()) row.ChoiceArray.push_back(std::move(choice));
    }
    // Nobody shares the street with the hero.
    column.Speaks(row.Body, "<human", !row.Street);
    column.Text("emoji", row.Emoji, "the card's picture");
}

const Table<DataDumbScenario> DumbScenarioUniversalSet(
    "dumb-scenarios-universal", [](Columns& column, DataDumbScenario& row) {
        column.Number("index", row.Index);
        column.Species(row);
        column.Gender("gender", row.HeroGender, "the hero's");
        column.Habitats(row);
        // The type is not set in this table, so the row keeps the one it was made with.
        Card(column, row, Tokens::HUMAN);
    });

const Table<DataDumbScenarioHuman> DumbScenarioHumanSet(
    "dumb-scenarios-human", [](Columns& column, DataDumbScenarioHuman& row) {
        // Must come before Card, which reads the relationship columns only for cards that are not
        // universal.
        row.DumbScenarioType = DUMB_SCENARIO_TYPE::HUMAN;
        column.Number("index", row.Index);
        column.Species(row);
        column.Gender("gender", row.HeroGender, "the hero's");
        column.Gender("person's gender", row.HumanGender);
        column.Age("min age", row.HumanMinAge);
        column.Age("max age", row.HumanMaxAge);
        column.Flag("has a job", row.HumanMustHaveJob);
        column.Percent("min relationship", row.HumanMinRelationship);
        column.Percent("max relationship", row.HumanMaxRelationship);
        column.Percent("min kindness", row.HumanMinKindness);
        column.Percent("max kindness", row.HumanMaxKindness);
        column.Percent("min craziness", row.HumanMinCraziness);
        column.Percent("max craziness", row.HumanMaxCraziness);
        column.Habitats(row);
        Card(column, row, Tokens::HUMAN);
    });

const Table<DataDumbScenarioSuperPet> DumbScenarioSuperPetSet(
    "dumb-scenarios-super-pet", [](Columns& column, DataDumbScenarioSuperPet& row) {
        row.DumbScenarioType = DUMB_SCENARIO_TYPE::SUPER_PET;
        column.Number("index", row.Index);
        column.Species(row);
        column.Gender("gender", row.HeroGender, "the hero's");
        // The animal in the card, as opposed to the hero, whose species is read two lines up.
        column.Species("animal's species", row.SubjectSuperPetType);
        column.Gender("animal's gender", row.SubjectGender);
        static constexpr CellWord ranks[] = {{"over", 1}, {"under", 2}};
        // EQUAL is the fallback and means that any rank will do, not that the two must be of equal
        // rank.
        column.Word(
            "animal's rank", row.SubjectDominanceStatusRequirement, ranks, DOMINANCE_STATUS::EQUAL, "any",
            "over or under the hero");
        column.Percent("min relationship", row.SubjectMinRelationship);
        column.Percent("max relationship", row.SubjectMaxRelationship);
        column.Percent("min aggression", row.SubjectMinAggression);
        column.Percent("max aggression", row.SubjectMaxAggression);
        column.Percent("min craziness", row.SubjectMinCraziness);
        column.Percent("max craziness", row.SubjectMaxCraziness);
        column.Habitats(row);
        Card(column, row, Tokens::ANIMAL);
    });

const Table<DataBoost> BoostSet("boosts", [](Columns& column, DataBoost& row) {
    column.Species(row);
    // Numbers of BOOST_ATTRIBUTE, to be kept in step with it.
    static constexpr CellWord attributes[] = {{"happiness", 1}, {"health", 2},    {"love", 3},   {"looks", 4},
                                              {"cuteness", 5},  {"attention", 6}, {"respect", 7}};
    column.Word("attribute", row.Attribute, attributes, BOOST_ATTRIBUTE::NONE);
    column.Card("card", row.Scenario, Tokens::HUMAN);
    column.Card("question", row.Conclusion, Tokens::HUMAN);
    column.LogPart("yes", row.YesChoice);
    column.LogPart("no", row.NoChoice);
    // Only a yes has a card and a log line to follow it; a no has just its choice text.
    column.Card("yes, card", row.YesFeedbackString, Tokens::HUMAN);
    column.Log("yes, log", row.YesLogVersion, Tokens::HUMAN);
    column.Flag("baby", row.MustBeBaby);
    column.Habitats(row);
});

}  // namespace DataHub
}  // namespace Tavrine
