/*
 * Lays down the columns of the tables about cats and dogs, and works out two things from their
 * rows: what a young and healthy animal is worth, and how well a disease heals in a habitat. Each
 * layout fills its row cell by cell, and a check stands right behind the cell that it speaks of.
 * Several tables are tied together by words: breeds and colours must stand in super-pets, symptoms
 * in the table of symptom scenarios. Whoever renames one of these has to change the cells that
 * name it, too.
 */
#include "data/DogsAndCats.h"

#include "core/Deaths.h"
#include "data/Columns.h"

namespace Tavrine {

// Cost 3 makes 200 for a cat and 350 for a dog; whatever isn't a cat is priced as a dog. A score
// outside 1 to 5 gives 0 and never reaches the arrays.
int DataSuperPetType::GetBaseValueIfYoungAndHealthy() const {
    static constexpr int cats[] = {50, 100, 200, 250, 350}, dogs[] = {100, 200, 350, 600, 750};
    if (CostScore < 1 || CostScore > 5) return 0;
    return (SuperPetType == SUPER_PET_TYPE::CAT ? cats : dogs)[CostScore - 1];
}

// The higher the score, the better the cure. The street gives 1 whatever the disease, which is
// also the least that the formula below can give for a disease that never heals by itself.
int DataSuperPetDiseaseType::CureScoreForHabitat(HABITAT habitat) const {
    if (habitat == HABITAT::STREET) return 1;
    // Healing by itself counts double, plus one: scores 0 to 5 become 1, 3, 5, 7, 9 and 11.
    const int untreated = 2 * CuresOrganicallyScore + 1;
    // A shelter treats only what costs 0 to 2; homes and pet stores treat at any cost. Treatment
    // never makes things worse, as the better of the two scores counts: 1 for healing by itself
    // gives 3, and a treatment of 5 lifts that to 5.
    const bool treated = habitat == HABITAT::HOUSEHOLD || habitat == HABITAT::PET_STORE ||
                         (habitat == HABITAT::SHELTER && CostScore < 3);
    return treated ? std::max(untreated, TreatmentEffectivenessScore) : untreated;
}

namespace DataHub {

const Table<DataSuperPetType> SuperPetTypeSet("super-pets", [](Columns& column, DataSuperPetType& row) {
    // The numbers are cast to SUPER_PET_TYPE and must stay equal to its values. A cell with any
    // other word reads as a cat.
    static constexpr CellWord species[] = {{"cat", 0}, {"dog", 1}};
    column.Word("species", row.SuperPetType, species, SUPER_PET_TYPE::CAT);
    column.Text("index", row.Index, "the key in saved lives: it never changes");
    column.Text("breed", row.Breed);
    column.Gender("gender", row.Gender, "none of the other is born with this coat");
    // The names of animals refer to these colours, and to the breeds above.
    column.List("colors", row.ColorStringArray);
    column.Flag("pure-bred", row.PureBred);
    column.Range("lifespan", row.Lifespan, 1, 30, "years");
    column.Range("obedience", row.ObedienceScore, 1, 5);
    column.Range("intelligence", row.IntelligenceScore, 1, 5);
    column.Range("cuteness", row.CutenessScore, 1, 5);
    column.Range("health problems", row.HealthProblemScore, 1, 5);
    column.Range("aggression", row.AggressionScore, 1, 5);
    column.Range("size", row.SizeScore, 1, 5);
    // Picks the entry in GetBaseValueIfYoungAndHealthy, whose arrays have exactly these five
    // steps.
    column.Range("cost", row.CostScore, 1, 5);
    column.Range("commonness", row.CommonnessScore, 1, 5);
    column.Percent("fighting", row.FightingScore);
    column.Flag("available", row.Available);
});

const Table<DataSuperPetName> SuperPetNameSet("super-pet-names", [](Columns& column, DataSuperPetName& row) {
    column.Species("species", row.SuperPetType, "a name for both needs two rows");
    column.Text("name", row.Name);
    column.Gender("gender", row.Gender);
    column.List("colors", row.ColorStringArray, ',', "lower case; empty: any");
    // The check doesn't mind the letters' case, so a lower-case "black" here finds "Black" in
    // super-pets.
    column.RefersEach(row.ColorStringArray, SuperPetTypeSet, "colors");
    column.List("breeds", row.BreedArray, ',', "lower case; empty: any");
    column.RefersEach(row.BreedArray, SuperPetTypeSet, "breed");
    column.Habitats(row);
});

const Table<DataSuperPetBirthCircumstance> SuperPetBirthCircumstanceSet(
    "super-pet-birth-circumstances", [](Columns& column, DataSuperPetBirthCircumstance& row) {
        column.Species(row);
        column.Log("log", row.Circumstance, "<company><breed><value>", "I was born a female pug in Lima. ...");
        column.List("not for breeds", row.ExcludedBreedArray, ',', "as in super-pets");
        // An excluded breed that super-pets doesn't have would exclude nothing, so the checker
        // looks each one up.
        column.RefersEach(row.ExcludedBreedArray, SuperPetTypeSet, "breed");
        column.Weight(row.CommonnessScore);
        column.Habitats(row);
        column.Flag("kennel", row.Kennel, "only for lives from the kennel; without x only for others");
    });

const Table<DataSuperPetBodyPart> SuperPetBodyPartSet(
    "super-pet-body-parts", [](Columns& column, DataSuperPetBodyPart& row) {
        column.Species(row);
        column.Text("body part", row.Name);
        column.Flag("plural", row.IsPlural);
        // This column and the next two hold yes, where the other flags of these tables hold x.
        column.Yes("disease", row.DiseasePossible);
        column.Yes("injury", row.InjuryPossible);
        column.Yes("assault", row.AssaultPossible);
        column.Gender("gender", row.Gender);
    });

const Table<DataSuperPetDeathType> SuperPetDeathTypeSet(
    "super-pet-death-types", [](Columns& column, DataSuperPetDeathType& row) {
        column.Species(row);
        // The numbers are values of SUPER_PET_DEATH_TYPE, not positions in this list: 1 has no
        // word here, and closing the gap would change the meaning of Fluke. Other words read as
        // FLUKE, but the null below tells the checker that the cell must not be empty.
        static constexpr CellWord kinds[] = {{"Natural", 0}, {"Fluke", 2}};
        column.Word(
            "death", row.DeathType, kinds, SUPER_PET_DEATH_TYPE::FLUKE, nullptr, "the player's own is always Natural");
        column.Weight(row.CommonnessScore);
        column.Flag("plain", row.IsPlain, "no joke: also for the young, and for the player's custom pets");
        column.Flag("person involved", row.HumanInvolved);
        column.Flag("the hero too", row.CanApplyToHero);
        column.Template("sentence", row.DescriptiveSentence, "<pronoun>", "<pronoun> died after ...");
        column.Habitats(row);
    });

const Table<DataSuperPetDiseaseType> SuperPetDiseaseTypeSet(
    "super-pet-disease-types", [](Columns& column, DataSuperPetDiseaseType& row) {
        column.Species("species", row.SuperPetType, "depression, anxiety and rabies need one row for each");
        column.Text("disease", row.Name, "lower case; saved lives know it by this name");
        column.List("first symptoms", row.PrimarySymptomArray, ',', "as in super-pet-disease-symptom-scenarios");
        // The symptom table is defined further down. That does no harm, as the layout only passes
        // a reference to it.
        column.RefersEach(row.PrimarySymptomArray, SuperPetDiseaseSymptomScenarioSet, "symptom");
        column.List("later symptoms", row.SecondarySymptomArray);
        column.RefersEach(row.SecondarySymptomArray, SuperPetDiseaseSymptomScenarioSet, "symptom");
        column.Flag("a", row.UsesIndefiniteArticle, "a tapeworm");
        column.Flag("the", row.UsesDefiniteArticle, "the mange");
        column.Flag("body part", row.ImpactsBodyPart, "... of the ear");
        column.Score("contagion", row.ContractsOrganicallyScore, "also how often it is drawn; 0: never by itself");
        column.Score("heals by itself", row.CuresOrganicallyScore);
        // Matters only while it beats healing by itself: from a 2 in the column before, the
        // untreated score is 5 already, and no treatment up to 5 adds to it.
        column.Score("treatment", row.TreatmentEffectivenessScore);
        column.Flag("can be fatal", row.CanBeFatal);
        column.Age("min age", row.MinAge, "years before which nobody catches it by itself");
        column.Score("health", row.HealthImpactScore, "what it costs");
        column.Score("happiness", row.HappinessImpactScore, "what it costs");
        // Also decides about shelters: from 3 on, CureScoreForHabitat leaves the animal there
        // untreated.
        column.Score("cost", row.CostScore);
        column.Flag("chiropractor", row.TreatedByChiropractor);
        column.Flag("acupuncture", row.TreatedByAcupuncture);
        column.Flag("euthanize", row.Euthanize, "the vet may recommend it");
    });

const Table<DataSuperPetDiseaseSymptomScenario> SuperPetDiseaseSymptomScenarioSet(
    "super-pet-disease-symptom-scenarios", [](Columns& column, DataSuperPetDiseaseSymptomScenario& row) {
        column.Species(row);
        // Both symptom lists of the diseases name this cell, so a new spelling here needs the same
        // one there.
        column.Text("symptom", row.Symptom);
        column.Text("short", row.AbbreviatedSymptom, "empty: the symptom is short enough");
        column.Flag(
            "further", row.IsSupplementary, "only when the disease has shown already; without x only the first time");
        column.Card("card", row.Scenario);
        column.Log("log", row.LogVersion);
        column.Score("concern", row.ConcernScore);
    });

const Table<DataTrick> TrickSet("tricks", [](Columns& column, DataTrick& row) {
    column.Species(row);
    // This and the next cell are two forms of one trick, such as "sit" and "sitting", and change
    // together.
    column.Text("trick", row.Name, "learn how to ...: saved lives know it by this name");
    column.Text("practice", row.Snippet, "You practiced ...: the -ing form");
    column.Range("difficulty", row.DifficultyScore, 1, 5);
    column.Flag("for grown-ups", row.IsForGrownUps, "nothing for a young hero, nor for anybody under 18 to see");
    column.Habitats(row);
});

const Table<DataTreat> TreatSet("treats", [](Columns& column, DataTreat& row) {
    column.Species(row);
    column.Text("treat", row.Item, "with its article, if it has one");
    // Must come before the weight is read, or the complaint would land on that cell. The blanks
    // around the word let "thatch" pass, while "a toy that squeaks" is caught.
    if (row.Item.find(" that ") != std::string::npos) column.Complain("has a clause, which swallows what follows");
    column.Weight(row.CommonnessScore);
});

const Table<DataSuperPetInsult> SuperPetInsultSet("super-pet-insults", [](Columns& column, DataSuperPetInsult& row) {
    column.Species(row);
    column.Part("insult", row.Insult, "", "The clown called you ...! No 'I' and no 'my'");
    column.Gender("gender", row.Gender);
    column.Flag("fixed", row.MustBeNeutered, "only for a hero that is fixed");
});

const Table<DataSuperPetCompliment> SuperPetComplimentSet(
    "super-pet-compliments", [](Columns& column, DataSuperPetCompliment& row) {
        column.Species(row);
        column.Part("compliment", row.Compliment, "", "She called you ...! No 'I' and no 'my'");
        column.Gender("gender", row.Gender);
    });

// Shares its row type with super-pet-compliments, but has no column for the species: that field
// keeps the value that a new row starts with.
const Table<DataSuperPetCompliment> ComplimentSet(
    "compliments",
    [](Columns& column, DataSuperPetCompliment& row) {
        column.Text("compliment", row.Compliment);
        column.Gender("gender", row.Gender);
    },
    Unread);

const Table<DataSmellAnimal> SmellAnimalSet("smells-animal", [](Columns& column, DataSmellAnimal& row) {
    column.Species(row);
    // The article is kept apart from the smell, so the cell further on holds the bare words.
    column.Flag("a", row.IndefiniteArticle, "it smells like a ...");
    column.Part("smell", row.Name);
    column.Weight(row.CommonnessScore);
    column.TenKinds(row);
    column.Habitats(row);
});

const Table<DataSmellHuman> SmellHumanSet("smells-human", [](Columns& column, DataSmellHuman& row) {
    column.Species(row);
    column.Flag("a", row.IndefiniteArticle, "she smells like a ...");
    column.Part("smell", row.Name);
    // Must stay right before the max age, which the checker compares with it. A max of 0 is no
    // bound: 60 and 0 mean 60 or older.
    column.Age("min age", row.HumanMinAge);
    column.Age("max age", row.HumanMaxAge);
    column.Gender("gender", row.HumanGender);
    column.Weight(row.CommonnessScore);
});

}  // namespace DataHub
}  // namespace Tavrine
