/*
 * Draws random rows from the tables and fills their tokens with fixed names, so that they read
 * like finished cards and log lines. AllScenes gathers the listed tables through Samples, which
 * turns each row into a Scene: its raw texts and the human and animal that suit it. Draw shuffles
 * the scenes, lets a filter choose by the raw texts, and only then expands a chosen one with a
 * parser made for it. The two public functions differ just in their filter.
 */
#include "SampleTexts.h"

#include <concepts>

#include "core/Random.h"
#include "data/DataHub.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

namespace {

// Somebody or something that the game's cards would put in for a token.
struct Role {
    // Log falls back to Card when it is left out, so "Ada" serves both, while the owner needs two
    // forms: "your owner" on the card, "my owner" in the log. The pointers own nothing and rely on
    // string literals.
    const char *Token, *Card, *Log = Card;
};

// Tokens stand here without their angle brackets, which ParserFor adds. The tokens human and
// animal are missing because they depend on the row.
constexpr Role EXTRAS[] = {
    {"owner", "your owner, Helen,", "my owner, Helen,"},
    {"owner-female", "your owner, Helen,", "my owner, Helen,"},
    {"owner-male", "your owner, Tim,", "my owner, Tim,"},
    {"mate", "your mate, Olive,", "my mate, Olive,"},
    {"person", "a notary"},
    {"person-indefinite", "a notary"},
    {"child", "Ada"},
    {"spouse-term", "husband"},
    {"disease", "gout"},
    {"smell", "an old tent"},
    {"company", "Bolt & Daughters"},
    {"breed", "pug"},
    {"value", "$900"},
    {"habitat-type", "shelter"},
    {"treat", "cheese"},
    {"compliment", "a hat that got away"},
    {"hero-name", "Walter"},
    {"city", "Lima"},
    {"country", "Peru"},
    {"country-adjectival", "Peruvian"},
};

// The two whom a row is about are cast as the row asks: no owner in a shelter, no pug in a fishbowl.
template <class Row>
Role HumanFor(const Row& row) {
    // Rows without habitats skip this block at compile time, as they needn't have its fields. A
    // row that fits a household gets the owner even if it fits a shelter too; one for both shelter
    // and pet store gets the shelter's employee.
    if constexpr (std::derived_from<Row, ForHabitats>) {
        if (!row.Household && row.Shelter) return {"human", "shelter employee Ms. Park"};
        if (!row.Household && row.PetStore) return {"human", "pet store employee Ms. Lind"};
    }
    return {"human", "your owner, Helen,", "my owner, Helen,"};
}

template <class Row>
Role AnimalFor(const Row& row) {
    if constexpr (std::derived_from<Row, ForAnimals>) {
        using enum PET_ANIMAL;
        constexpr std::pair<PET_ANIMAL, const char*> ANIMALS[] = {
            {DOG, "Bess the pug"},       {CAT, "Mabel the tabby"},     {BIRD, "Pia the parrot"},
            {RABBIT, "Nell the rabbit"}, {SNAKE, "Edna the python"},   {BIG_CAT, "Vera the lion"},
            {PRIMATE, "Dot the gibbon"}, {FISH, "Greta the goldfish"}, {RODENT, "Fran the hamster"},
            {TURTLE, "Ruth the turtle"}};
        // The first kind that fits wins, so the order of the list counts: a row for cats and birds
        // gets Mabel, and one that also fits dogs gets Bess. When none fits, the function ends
        // with Bess as well.
        for (const auto& [kind, name] : ANIMALS) {
            if (row.FitsAnimal(kind)) return {"animal", name};
        }
    }
    return {"animal", "Bess the pug"};
}

// A row before it is expanded.
struct Scene {
    // Still with tokens. Draw's filter sees these texts, not the expanded ones.
    SampleText Templates;
    Role Human, Animal;
};

BracketParser ParserFor(const Scene& scene) {
    BracketParser parser;
    parser.Gender = GENDER::FEMALE;
    const auto add = [](BracketDictionary& dictionary, const std::string& token, std::string name) {
        dictionary.emplace_back("<" + token + ">", name);
        // The bool counts as 0 or 1, which puts the ending before a closing comma: "your owner,
        // Helen," becomes "your owner, Helen's," and "gout" becomes "gout's". The plain name has
        // to be stored before this line changes it.
        name.insert(name.size() - name.ends_with(','), "'s");
        dictionary.emplace_back("<" + token + "-possessive>", name);
    };
    std::vector<Role> cast = {scene.Human, scene.Animal};
    cast.insert(cast.end(), std::begin(EXTRAS), std::end(EXTRAS));
    for (const Role& role : cast) {
        // The same token goes into both dictionaries, with the card's wording in one and the log's
        // in the other.
        add(parser.BodyBracketDictionary, role.Token, role.Card);
        add(parser.NarrativeBracketDictionary, role.Token, role.Log);
    }
    return parser;
}

class Samples {
public:
    std::vector<Scene> Scenes;

    template <class Row>
    void Add(const Table<Row>& table) {
        for (const Row& row : table) {
            const auto add = [&](std::string card, std::string log) {
                Scenes.push_back({{table.Name, card, log}, HumanFor(row), AnimalFor(row)});
            };
            // The row's type picks the branch at compile time, and the first match decides, so a
            // row that fits several is handled by the uppermost. Base classes are tried before
            // single fields. A type that matches none must have a String, or this won't compile.
            // An empty argument marks the side that the row doesn't have.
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
    static std::string CardOf(const DataDumbScenario& row) {
        std::string card = row.Title + "\n" + row.Body + " " + row.Cta;
        // Each choice gets a line in brackets, as in "[Run]", so that ExpandLines expands it by
        // itself.
        for (const DataDumbScenarioChoice& choice : row.ChoiceArray) card += "\n[" + choice.Choice + "]";
        return card;
    }
    static std::string LogOf(const DataDumbScenario& row) {
        std::string log;
        // Joins the narratives of all choices, one to a line; a sample thus shows every outcome,
        // not one that was picked.
        for (const DataDumbScenarioChoice& choice : row.ChoiceArray)
            log += (log.empty() ? "" : "\n") + choice.Narrative;
        return log;
    }
};

// Each line of a sample is a text of its own.
std::string ExpandLines(std::string_view text, const std::function<std::string(std::string_view)>& expand) {
    std::string result;
    while (!text.empty()) {
        const std::string_view line = text.substr(0, text.find('\n'));
        // The last line has no break behind it, and remove_prefix must not go past the end. For
        // "a\nb" the first pass removes two characters, the second only one. Empty text never
        // reaches the parser and stays empty.
        text.remove_prefix(std::min(line.size() + 1, text.size()));
        result += (result.empty() ? "" : "\n") + expand(line);
    }
    return result;
}

std::vector<Scene> AllScenes() {
    using namespace DataHub;
    Samples samples;
    // Calls Add once for each table, since every table has its own row type. A table that isn't
    // passed to it below is never sampled.
    const auto add = [&](const auto&... tables) { (samples.Add(tables), ...); };
    add(AnimalAggressionInboundScenarioSet, AnimalAggressionBackDownScenarioSet, SubmissionInboundScenarioSet,
        SubmissionOutboundScenarioSet, SubmissionReactionScenarioSet, AnimalPlayScenarioSet,
        AnimalAffectionInboundScenarioSet, MessWithAnimalScenarioSet, SeekAnimalAttentionScenarioSet,
        ShowAnimalAffectionMethodSet, HeatColorSet, HeatInanimateReliefColorScenarioSet, MaleMateInboundScenarioSet);
    add(MessWithHumanScenarioSet, SeekHumanAttentionScenarioSet, SpendTimeHumanScenarioSet, AttentionMethodSet,
        PraiseScenarioSet, DisciplineInboundScenarioSet, CrueltyScenarioSet, PlayScenarioSet, ActUpScenarioSet,
        PlayfulFeedbackScenarioSet, NothingMoreScenarioSet);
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

    // A member isn't moved on return by itself; without the move, all scenes would be copied.
    return std::move(samples.Scenes);
}

std::vector<SampleText> Draw(int count, const std::function<bool(const SampleText&)>& wanted) {
    std::vector<SampleText> drawn;
    for (const Scene& scene : GameReference::RandomizeOrderOfArray(AllScenes())) {
        // Rows are shuffled before they are filtered, so the wanted ones come in random order.
        // When fewer than count match, the result is just shorter.
        if (std::ssize(drawn) >= count) break;
        const SampleText& row = scene.Templates;
        if (!wanted(row)) continue;
        BracketParser parser = ParserFor(scene);
        drawn.push_back({row.Table, ExpandLines(row.Card, [&](auto line) { return parser.GetParsedBodyString(line); }),
                         ExpandLines(row.Log, [&](auto line) { return parser.GetParsedNarrativeString(line); })});
    }
    return drawn;
}

}  // namespace

std::vector<SampleText> GetSampleTexts(int count, std::string_view table) {
    // The name must match exactly; an unknown one gives an empty list, not an error.
    return Draw(count, [&](const SampleText& row) { return table.empty() || row.Table == table; });
}

std::vector<SampleText> GetSampleCards(int count) {
    return Draw(count, [](const SampleText& row) { return !row.Card.empty() && !row.Log.empty(); });
}

}  // namespace Tavrine
