/*
 * Keeps what is common to a kind of pet in code and what differs by breed in tables. A breed's
 * methods look up its kind through Kind(), and CostScore then picks one of five prices. Each table
 * gets a function that binds its columns to the fields of one row; it runs once for every row read
 * and also when only the headings are wanted. So these functions must do nothing but describe
 * columns, in the order of the file.
 */
#include "data/SmallPets.h"

#include <algorithm>

#include "core/Random.h"
#include "data/Columns.h"
#include "data/DataCountry.h"

namespace Tavrine {

// What is true of a whole kind. Prices are those of the five cost scores.
struct KindOfPet {
    PET_ANIMAL Animal;
    // Empty rather than null where a kind has no such word, because the methods build a
    // std::string from it, which a null pointer doesn't allow. The same holds for Sound.
    const char *Name, *Baby, *Endearment;
    int EscapePropensity, FoundAfterEscape, Euthanasia;
    const char* Sound;
    // Both are indexed by CostScore - 1: a snake with cost 3 is worth Values[2] = 40 and needs
    // MonthlyExpenses[2] = 25.
    int Values[5], MonthlyExpenses[5];
    // The two lists don't run in parallel: a rodent has "eat" in the present and no "ate" in the
    // past. An index into one says nothing about the other.
    std::vector<const char*> PastVerbs, PresentVerbs;
};

// The entries are built at the first call and stay until the program ends, so callers may keep
// references into them.
static const KindOfPet& Kind(PET_ANIMAL animal) {
    // clang-format off
    static const KindOfPet kinds[] = {
        {PET_ANIMAL::BIRD, "Bird", "", "birdy", 40, 25, 25, "kv9_sndPetBird.aiff",
         {10, 35, 150, 500, 1500}, {15, 20, 25, 30, 35},
         {"bit", "pecked", "clawed"}, {"bite", "peck", "claw"}},
        {PET_ANIMAL::FISH, "Fish", "", "fishy", 0, 0, 50, "",
         {2, 5, 15, 35, 50}, {10, 15, 20, 25, 30},
         {"bit"}, {"bite"}},
        {PET_ANIMAL::RODENT, "Rodent", "", "rodent", 5, 5, 25, "",
         {2, 4, 6, 8, 10}, {14, 16, 18, 20, 22},
         {"bit", "scratched", "clawed"}, {"bite", "scratch", "claw", "eat"}},
        {PET_ANIMAL::RABBIT, "Rabbit", "", "bunny", 20, 20, 25, "",
         {10, 15, 20, 35, 50}, {40, 50, 60, 70, 80},
         {"bit", "scratched", "chomped"}, {"bite", "scratch", "chomp"}},
        {PET_ANIMAL::SNAKE, "Snake", "", "snakey", 50, 40, 25, "kv9_sndPetSnake.aiff",
         {7, 20, 40, 75, 100}, {15, 20, 25, 30, 35},
         {"bit", "constricted"}, {"bite", "eat", "swallow"}},
        {PET_ANIMAL::BIG_CAT, "Big Cat", "Cub", "kitty", 80, 70, 300, "kv9_sndPetBigCat.aiff",
         {2500, 5000, 7500, 10000, 12500}, {1000, 2000, 3000, 4000, 5000},
         {"bit", "clawed", "mangled", "savaged", "raked", "destroyed", "slashed", "wrecked", "tore",
          "flattened", "maimed"},
         {"bite", "mangle", "savage", "rake", "slash", "tear", "flatten", "maim", "eat"}},
        {PET_ANIMAL::PRIMATE, "Primate", "", "monkey", 80, 70, 200, "kv9_sndPetPrimate.aiff",
         {1500, 10000, 25000, 37500, 50000}, {100, 200, 500, 1000, 5000},
         {"bit", "punched", "thumped", "bashed", "walloped", "clubbed", "beat", "maimed"},
         {"bite", "punch", "thump", "bash", "wallop", "club", "beat", "pinch", "maim"}},
        {PET_ANIMAL::TURTLE, "Turtle", "Hatchling", "turtle", 2, 90, 25, "",
         {20, 30, 40, 50, 60}, {15, 20, 25, 30, 35},
         {"bit", "clawed", "scratched"}, {"bite", "claw", "scratch"}},
    };
    // clang-format on
    static const KindOfPet other = {PET_ANIMAL{}, "", "", "", 0, 0, 50, "", {}, {50, 50, 50, 50, 50}, {}, {}};
    const auto found = std::find_if(
        std::begin(kinds), std::end(kinds), [animal](const KindOfPet& kind) { return kind.Animal == animal; });
    // Cats, dogs, horses and whatever else has no entry share one stand-by with empty words, no
    // verbs and values of 0, but 50 for euthanasia and for each month. Callers therefore need no
    // check of their own.
    return found == std::end(kinds) ? other : *found;
}

std::string DataPetType::AnimalString() const {
    return Kind(Animal).Name;
}
// Just big cats ("Cub") and turtles ("Hatchling") have a word here; the others give an empty
// string.
std::string DataPetType::AnimalStringIfBaby() const {
    return Kind(Animal).Baby;
}
int DataPetType::AnimalEscapePropensityScore() const {
    return Kind(Animal).EscapePropensity;
}

int DataPetType::GetBaseValueIfYoungAndHealthy() const {
    // The range is checked first because an unset CostScore of 0 would index -1. Outside 1 to 5
    // the value is 0, while a big cat with cost 2 gives Values[1] = 5000.
    return CostScore >= 1 && CostScore <= 5 ? Kind(Animal).Values[CostScore - 1] : 0;
}

std::string DataPetType::MainAttackString() const {
    return Animal == PET_ANIMAL::BIG_CAT || Animal == PET_ANIMAL::PRIMATE ? "mauled" : "attacked";
}

std::string DataPetType::GetRandomAttackVerbAndIsPastTense(bool pastTense) const {
    // Both arms are vectors inside Kind(), so this is a reference and no list is copied.
    const auto& verbs = pastTense ? Kind(Animal).PastVerbs : Kind(Animal).PresentVerbs;
    // A kind without an entry in Kind() has no verbs; the answer is then empty and nothing is
    // drawn.
    return verbs.empty() ? "" : GameReference::PickRandom(verbs);
}

std::vector<std::string> DataPetType::PastAttackVerbs() const {
    const auto& verbs = Kind(Animal).PastVerbs;
    return {verbs.begin(), verbs.end()};
}

namespace DataHub {

// Cells are taken one after the other, so moving a line here without moving the column in the file
// would put values into the wrong fields.
const Table<DataPetType> PetTypeSet("pets", [](Columns& column, DataPetType& row) {
    column.Animal(row.Animal);
    column.Text("picture", row.EmojiFileName, "followed by a letter for the color: a, b, c...");
    column.Text("breed", row.Breed, "lower case; saved lives know it by this name");
    column.Flag("pure-bred", row.PureBred);
    column.Flag("wild", row.Wild);
    column.Flag("exotic", row.Exotic);
    // The place in this list chooses the picture: the second color goes with the letter b.
    // Reordering the cell gives the colors each other's pictures.
    column.List("colors", row.ColorStringArray, ',', "in the order of the pictures");
    column.Range("lifespan", row.Lifespan, 1, 120, "years");
    column.Range("obedience", row.ObedienceScore, 1, 5);
    column.Range("intelligence", row.IntelligenceScore, 1, 5);
    column.Range("danger", row.DangerScore, 1, 5);
    column.Range("cost", row.CostScore, 1, 5);
    column.Range("commonness", row.CommonnessScore, 1, 5);
    column.Percent("fighting", row.FightingScore);
});

const Table<DataPetName> PetNameSet("pet-names", [](Columns& column, DataPetName& row) {
    column.Animal(row.Animal);
    column.Text("name", row.Name);
    column.List("colors", row.ColorStringArray, ',', "lower case; empty: any");
    // Colors are checked against those of the breeds, so a new color has to be in "pets" before a
    // name can ask for it.
    column.RefersEach(row.ColorStringArray, PetTypeSet, "colors");
    static constexpr CellWord genders[] = {{"male", 0}, {"female", 1}, {"both", 2}};
    column.Word("gender", row.Gender, genders, GENDER::MALE);
});

const Table<DataPetDeathType> PetDeathTypeSet("pet-death-types", [](Columns& column, DataPetDeathType& row) {
    column.Animal(row.Animal);
    // The file can name just these two of the ways to die. The numbers have to agree with NATURAL
    // = 0 and FLUKE = 1 in PET_DEATH_TYPE.
    static constexpr CellWord kinds[] = {{"Natural", 0}, {"Fluke", 1}};
    column.Word("death", row.DeathType, kinds, PET_DEATH_TYPE::FLUKE);
    column.Weight(row.CommonnessScore);
    column.Flag("plain", row.IsPlain, "no joke: also for the young");
    column.Flag("person involved", row.OtherPersonInvolved, "needed for <person>");
    column.Template("sentence", row.DescriptiveSentence, "<pronoun><person>", "<pronoun> died after ...");
    column.Speaks(row.DescriptiveSentence, "<person>", row.OtherPersonInvolved);
    // There is no column for the shelter, so that flag stays false: FitsHabitat refuses these rows
    // for SHELTER, yet takes them for UNKNOWN.
    column.Flag("household", row.Household);
    column.Flag("street", row.Street);
    column.Flag("pet store", row.PetStore);
});

const Table<DataPetDiseaseType> PetDiseaseTypeSet("pet-disease-types", [](Columns& column, DataPetDiseaseType& row) {
    column.Animal(row.Animal);
    column.Text("disease", row.Name);
    column.Flag("a", row.UsesIndefiniteArticle);
    column.Flag("the", row.UsesDefiniteArticle);
    column.Score("commonness", row.CommonnessScore);
    column.Score("heals by itself", row.CuresOrganicallyScore);
    column.Flag("can be fatal", row.CanBeFatal);
    column.Score("health", row.HealthImpactScore, "what it costs");
    column.Score("treatment", row.TreatmentEffectivenessScore);
    column.Score("cost", row.CostScore);
    column.Flag("euthanize", row.Euthanize);
});

const Table<DataAnimal> AnimalSet("animals", [](Columns& column, DataAnimal& row) {
    // Free text instead of a PET_ANIMAL, so a new wild animal needs a row and no new enumerator.
    column.Text("animal", row.Animal);
    column.Range("danger", row.DangerScore, 1, 5);
    column.Score("aggression", row.AggressionScore);
    column.Score("skittishness", row.SkittishnessScore);
    column.Text("attack", row.AttackString, "The bear ... your ear!");
    // 0 means never and 15 means with every attack; 3 would be one attack in five.
    column.Range("rabies", row.RabidScore, 0, 15, "chances in 15 that an attack brings it");
    column.List("continents", row.ContinentArray);
    // CountrySet lives in another source file. It is touched when the columns run, not while
    // AnimalSet is being constructed.
    column.RefersEach(row.ContinentArray, CountrySet, "continent");
});

// Unread selects the constructor that sets IsUnread. The columns are still described, since Visit
// and HasColumn work from them.
const Table<DataPetPastime> PetPastimeSet(
    "pet-pastimes",
    [](Columns& column, DataPetPastime& row) {
        column.Animal(row.Animal);
        column.Part("pastime", row.Pastime);
    },
    Unread);

const Table<DataPetRelease> PetReleaseSet(
    "pet-releases",
    [](Columns& column, DataPetRelease& row) {
        column.Animal(row.Animal);
        column.Card("card", row.Scenario);
    },
    Unread);

const Table<DataPetTreat> PetTreatSet(
    "pet-treats",
    [](Columns& column, DataPetTreat& row) {
        column.Animal(row.Animal);
        column.Text("treat", row.TreatString);
        column.Score("enjoyment", row.EnjoymentScore);
    },
    Unread);

}  // namespace DataHub

// ---- Nothing in the game asks for this today

std::string DataPetType::AnimalEndearmentString() const {
    return Kind(Animal).Endearment;
}
int DataPetType::AnimalFoundAfterEscapeProbability() const {
    return Kind(Animal).FoundAfterEscape;
}
int DataPetType::GetBaseEuthanasiaCost() const {
    return Kind(Animal).Euthanasia;
}
// The argument is ignored: praise or scolding, the kind has one sound. It is empty for fish,
// rodents, rabbits and turtles.
std::string DataPetType::SoundFileNameForDiscipline(bool) const {
    return Kind(Animal).Sound;
}

// An empty result means that this kind has no verb for that victim, so callers must be ready for
// it.
std::string DataPetType::GetAttackVerbOnOtherAnimal(PET_ANIMAL otherAnimal) const {
    const auto isOneOf = [otherAnimal](std::initializer_list<PET_ANIMAL> animals) {
        return std::find(animals.begin(), animals.end(), otherAnimal) != animals.end();
    };
    switch (Animal) {
        case PET_ANIMAL::BIRD:
        case PET_ANIMAL::RABBIT:
            if (otherAnimal == PET_ANIMAL::FISH) return "ate";
            // Birds and rabbits share these cases except for their own kind: a rabbit may have
            // "chomped" a rabbit, but a bird gets no verb for a bird.
            if (otherAnimal == PET_ANIMAL::RODENT || (Animal == otherAnimal && Animal == PET_ANIMAL::RABBIT))
                return GetRandomAttackVerbAndIsPastTense(true);
            return "";
        case PET_ANIMAL::SNAKE:
            // "ate" stands twice to double its share: two of the four entries. The victim makes no
            // difference.
            return GameReference::PickRandom(std::vector<std::string>{"suffocated", "ate", "ate", "swallowed"});
        case PET_ANIMAL::BIG_CAT:
            return "ate";
        case PET_ANIMAL::PRIMATE:
            // These five are eaten; for any other victim, such as a dog or another primate, a past
            // verb of its own is drawn.
            if (isOneOf(
                    {PET_ANIMAL::BIRD, PET_ANIMAL::FISH, PET_ANIMAL::RODENT, PET_ANIMAL::RABBIT, PET_ANIMAL::TURTLE}))
                return "ate";
            return GetRandomAttackVerbAndIsPastTense(true);
        // Fish, rodents and turtles end here, although they have attack verbs in Kind().
        default:
            return "";
    }
}

int DataPetType::GetBaseMonthlyExpense() const {
    // Outside 1 to 5 the answer is 50, not 0 as for the value. A primate with cost 5 needs 5000.
    return CostScore >= 1 && CostScore <= 5 ? Kind(Animal).MonthlyExpenses[CostScore - 1] : 50;
}

}  // namespace Tavrine
