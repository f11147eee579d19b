/*
 * Draws random sample texts from the game's tables, with their brackets filled in from a fixed
 * cast. Samples first gathers the rows of many differently built tables into one list of card and
 * log templates. GetSampleTexts shuffles that list, cuts it to the wanted number and only then
 * expands what is left, line by line, so no work goes into rows that aren't drawn.
 */
#include "content/SampleTexts.h"

#include <concepts>

#include "content/BracketParser.h"
#include "core/Random.h"
#include "data/DataHub.h"

namespace Tavrine {

namespace {

// The cast of the samples: whom the cards of the game would put in.
BracketParser NewParser() {
    // Card speaks to the hero ("your owner") and Log lets the hero speak ("my owner"). Token
    // stands without its angle brackets, which are added below.
    struct Name {
        const char *Token, *Card, *Log;
    };
    static constexpr Name CAST[] = {
        {"human", "your owner, Helen,", "my owner, Helen,"},
        {"owner", "your owner, Helen,", "my owner, Helen,"},
        {"owner-female", "your owner, Helen,", "my owner, Helen,"},
        {"owner-male", "your owner, Tim,", "my owner, Tim,"},
        {"animal", "Rex the pug", "Rex the pug"},
        {"mate", "your mate, Olive,", "my mate, Olive,"},
        {"person", "a notary", "a notary"},
        {"person-indefinite", "a notary", "a notary"},
        {"child", "Ada", "Ada"},
        {"spouse-term", "husband", "husband"},
        {"disease", "gout", "gout"},
        {"smell", "an old tent", "an old tent"},
        {"company", "Bolt & Daughters", "Bolt & Daughters"},
        {"breed", "pug", "pug"},
        {"value", "$900", "$900"},
        {"habitat-type", "shelter", "shelter"},
        {"treat", "cheese", "cheese"},
        {"compliment", "a hat that got away", "a hat that got away"},
        {"hero-name", "Walter", "Walter"},
        {"city", "Lima", "Lima"},
        {"country", "Peru", "Peru"},
        {"country-adjectival", "Peruvian", "Peruvian"},
    };
    BracketParser parser;
    parser.Gender = GENDER::FEMALE;
    // Enters a name twice, plain and possessive. The plain entry has to come first, because the
    // closing comma is then taken off the same string: "your owner, Helen," stays so for "<human>"
    // and becomes "your owner, Helen's" for "<human-possessive>".
    const auto add = [](BracketDictionary& dictionary, std::string token, std::string name) {
        dictionary.emplace_back("<" + token + ">", name);
        if (name.ends_with(',')) name.pop_back();
        dictionary.emplace_back("<" + token + "-possessive>", name + "'s");
    };
    for (const Name& name : CAST) {
        add(parser.BodyBracketDictionary, name.Token, name.Card);
        add(parser.NarrativeBracketDictionary, name.Token, name.Log);
    }
    return parser;
}

// Gathers rows of different types as plain pairs of card and log. It keeps only a view of the
// table name, so the caller's string has to outlive it.
class Samples {
public:
    explicit Samples(std::string_view onlyTable) : onlyTable(onlyTable) {}

    std::vector<SampleText> Rows;  // still templates

    // Picks the columns at compile time by the row's type, and the first branch that fits wins.
    // The base classes are asked before single members, so a row derived from CardAndLog goes by
    // that even if it also has a FeedbackColor. A type that fits no branch needs a String member,
    // or this won't compile.
    template <class Row>
    void Add(const Table<Row>& table) {
        // An empty name lets any table in. A name that belongs to none of the tables added leaves
        // the list empty.
        if (!onlyTable.empty() && onlyTable != table.Name) return;
        const auto add = [&](std::string card, std::string log) { Rows.push_back({table.Name, card, log}); };
        for (const Row& row : table) {
            if constexpr (std::derived_from<Row, CardAndLog>)
                add(row.Scenario, row.LogVersion);
            else if constexpr (std::derived_from<Row, FeedbackAndLog>)
                add(row.FeedbackScenario, row.LogVersion);
            else if constexpr (std::derived_from<Row, DataFiller>)
                add("", row.TheString);
            else if constexpr (std::derived_from<Row, DataDumbScenario>)
                add(CardOf(row), LogOf(row));
            else if constexpr (requires { row.FeedbackColor; })
                add(row.FeedbackColor, "");
            else if constexpr (requires { row.ColorString; })
                add(row.ColorString, "");
            else if constexpr (requires { row.DescriptiveSentence; })
                add("", FillPronoun(row.DescriptiveSentence, "I"));
            else if constexpr (requires { row.Circumstance; })
                add("", row.Circumstance);
            else
                add(row.String, "");
        }
    }

private:
    std::string_view onlyTable;

    // Sets the card out in lines: the title, then body and call on one line, then a line in square
    // brackets for each choice. ExpandLines later splits it at these same breaks.
    static std::string CardOf(const DataDumbScenario& row) {
        std::string card = row.Title + "\n" + row.Body + " " + row.Cta;
        for (const DataDumbScenarioChoice& choice : row.ChoiceArray) card += "\n[" + choice.Choice + "]";
        return card;
    }
    static std::string LogOf(const DataDumbScenario& row) {
        std::string log;
        for (const DataDumbScenarioChoice& choice : row.ChoiceArray)
            log += (log.empty() ? "" : "\n") + choice.Narrative;
        return log;
    }
};

}  // namespace

// Each line of a sample is a text of its own.
static std::string ExpandLines(std::string_view text, const std::function<std::string(std::string_view)>& expand) {
    std::string result;
    while (!text.empty()) {
        // Without a further newline, find gives npos and substr takes all that is left.
        const std::string_view line = text.substr(0, text.find('\n'));
        // The last line has no newline after it, so its size plus one would go past the end, which
        // remove_prefix doesn't allow. For "ab" the minimum of 3 and 2 removes just 2.
        text.remove_prefix(std::min(line.size() + 1, text.size()));
        // A break goes in only once there is text, so leading empty lines vanish, while one
        // between two texts is kept. An empty text never gets here and stays empty.
        result += (result.empty() ? "" : "\n") + expand(line);
    }
    return result;
}

std::vector<SampleText> GetSampleTexts(int count, std::string_view table) {
    using namespace DataHub;
    Samples samples(table);
    // Tables have different row types, so they can't share an array; the fold calls Add for one
    // after another. A new table has to be named in one of these lists to show up in samples.
    const auto add = [&](const auto&... tables) { (samples.Add(tables), ...); };
    add(AnimalAggressionInboundScenarioSet, AnimalAggressionBackDownScenarioSet, SubmissionInboundScenarioSet,
        SubmissionOutboundScenarioSet, SubmissionReactionScenarioSet, AnimalPlayScenarioSet,
        AnimalAffectionInboundScenarioSet, MessWithAnimalScenarioSet, SeekAnimalAttentionScenarioSet,
        ShowAnimalAffectionMethodSet, HeatColorSet, HeatInanimateReliefColorScenarioSet, MaleMateInboundScenarioSet);
    add(MessWithHumanScenarioSet, SeekHumanAttentionScenarioSet, SpendTimeHumanScenarioSet, AttentionMethodSet,
        PraiseScenarioSet, DisciplineInboundScenarioSet, CrueltyScenarioSet, PlayScenarioSet, ActUpScenarioSet,
        PlayfulFeedbackScenarioSet);
    add(OwnerSadScenarioSet, OwnerHappyScenarioSet, OwnerSadRevelationSet, OwnerHappyRevelationSet,
        HumanPushCuddleScenarioSet, AggressiveBabyScenarioSet, OwnerCheatScenarioSet, CarRideFunScenarioSet,
        OwnerChildBirthCircumstanceSet, OwnersDivorceColorSet, ChildMovesOutColorSet, HouseholdEscapeScenarioSet,
        HouseholdOffspringLeaveScenarioSet);
    add(AnimalCatcherColorSet, StreetHumanShelterDropoffColorSet, AdoptionColorSet, HouseholdAbandonsHeroColorSet,
        PetStoreAbandonsHeroColorSet, ShelterEuthanizesHeroColorSet, ShelterAdoptedColorSet, ShelterNewAnimalColorSet,
        StreetAnimalDisappearColorSet, StreetEncounterHumanScenarioSet);
    add(VetPaymentColorSet, VetActUpScenarioSet, VetRefusesHeroFeedbackSet, WitchDoctorFeeSet, ParanormalPhenomenonSet,
        ParanormalEncounterSet, PostDeathColorSet);
    add(SuperPetBirthCircumstanceSet, SuperPetDeathTypeSet, SuperPetDiseaseSymptomScenarioSet);
    add(FillerHeroSet, FillerHeatSet, FillerHumanSet, FillerAnimalSet, FillerFormerOwnerSet, DumbScenarioUniversalSet,
        DumbScenarioHumanSet, DumbScenarioSuperPetSet);

    // Rows of all tables are shuffled together, so a long table turns up more often than a short
    // one.
    std::vector<SampleText> drawn = GameReference::RandomizeOrderOfArray(std::move(samples.Rows));
    // A negative count would turn into a huge size, hence the maximum with 0: -1 gives no samples.
    // With 30 rows and a count of 50, all 30 stay.
    if (static_cast<int>(drawn.size()) > count) drawn.resize(std::max(count, 0));
    for (SampleText& sample : drawn) {
        // A fresh parser for each sample, so nothing that parsing leaves behind reaches the next
        // one. Card and log of one sample share it, the card going first.
        BracketParser parser = NewParser();
        sample.Card = ExpandLines(sample.Card, [&](auto line) { return parser.GetParsedBodyString(line); });
        sample.Log = ExpandLines(sample.Log, [&](auto line) { return parser.GetParsedNarrativeString(line); });
    }
    return drawn;
}

}  // namespace Tavrine
