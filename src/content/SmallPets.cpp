/*
 * Ties the tables of wild animals and small pets to the conditions they are asked by. A Query
 * draws among the rows that fit, while a Lookup goes by a key such as kind and breed. The pet
 * queries take their condition on the animal from Kind, so they agree on which kinds there are.
 * The functions at the end turn a drawn row into text through TextOf, which makes a missing row an
 * empty string.
 */
#include "content/SmallPets.h"

#include "content/Rows.h"
#include "data/DataCountry.h"
#include "world/telling/BracketParser.h"

namespace Tavrine::DataHub {

namespace {

// Which kinds a table is asked for.
const std::vector<PET_ANIMAL> SMALL_PETS = {PET_ANIMAL::BIRD,    PET_ANIMAL::FISH,  PET_ANIMAL::RODENT,
                                            PET_ANIMAL::RABBIT,  PET_ANIMAL::SNAKE, PET_ANIMAL::BIG_CAT,
                                            PET_ANIMAL::PRIMATE, PET_ANIMAL::TURTLE};

// Works for any row with an Animal column. Row can't be deduced, since there is no parameter, so
// each use has to spell it out.
template <class Row>
auto Kind() {
    return Equals("animal", &Row::Animal, SMALL_PETS);
}

}  // namespace

// ---- Wild animals

const Query<DataAnimal, std::string_view> GetRandomAnimalForContinent{
    "GetRandomAnimalForContinent",
    AnimalSet,
    {Where<std::string_view>("continent", EachOf(CountrySet, &DataCountry::Continent),
                             [](const DataAnimal& animal, std::string_view continent) {
                                 // Contains compares letter for letter, so "africa" would not
                                 // match "Africa".
                                 return Contains(animal.ContinentArray, continent);
                             })}};
const Lookup<DataAnimal, std::string_view> GetAnimalForName{"GetAnimalForName", AnimalSet, {&DataAnimal::Animal}};

// ---- Small pets

const Query<DataPetType, PET_ANIMAL> GetRandomPetTypeForAnimal{
    "GetRandomPetTypeForAnimal", PetTypeSet, {Kind<DataPetType>()}, {.Weight = [](const DataPetType& type) {
        // The score becomes tickets: 5 gives ten and 2 gives two, so the first breed comes up five
        // times as often as the second. Scores of 0 or outside 0 to 5 still give one ticket, which
        // keeps such breeds in the draw.
        return BreedTickets(type.CommonnessScore);
    }}};
// Kind and breed make up the key together, so "rat" has to be asked for with RODENT. Capitals in
// the breed make no difference.
const Lookup<DataPetType, PET_ANIMAL, std::string_view> GetPetTypeForAnimalAndBreed{
    "GetPetTypeForAnimalAndBreed",
    PetTypeSet,
    {&DataPetType::Animal, AnyCase(&DataPetType::Breed)},
    {{PET_ANIMAL::PRIMATE, "gorilla"},
     {PET_ANIMAL::RODENT, "rat"},
     {PET_ANIMAL::BIG_CAT, "lion"},
     {PET_ANIMAL::PRIMATE, "chimpanzee"},
     {PET_ANIMAL::PRIMATE, "squirrel monkey"},
     {PET_ANIMAL::PRIMATE, "macaque"},
     {PET_ANIMAL::BIRD, "parrot"},
     {PET_ANIMAL::FISH, "betta fish"}}};

// The colour condition has already dropped names tied to other colours, so the weight need only
// ask whether a name lists colours at all. For a brown animal, a name listing brown has three
// tickets, a name without colours has one, and a name listing only white is out. Rows with an
// empty name are skipped.
const Query<DataPetName, PET_ANIMAL, GENDER, Arg::Color> GetRandomPetNameForPetTypeAndGenderAndColorString{
    "GetRandomPetNameForPetTypeAndGenderAndColorString",
    PetNameSet,
    {Kind<DataPetName>(), Gender("gender", &DataPetName::Gender),
     Where<Arg::Color>(
         EachOf(PetTypeSet, &DataPetType::ColorStringArray),
         [](const DataPetName& name, std::string_view color) { return IsAnyOrAmong(color, name.ColorStringArray); })},
    {.Weight = [](const DataPetName& name) { return name.ColorStringArray.empty() ? 1 : 3; },
     .When = [](const DataPetName& name) { return !name.Name.empty(); }}};

const Query<DataPetDiseaseType, PET_ANIMAL> GetRandomDiseaseForAnimal{
    "GetRandomDiseaseForAnimal", PetDiseaseTypeSet, {Kind<DataPetDiseaseType>()}};
const Lookup<DataPetDiseaseType, PET_ANIMAL, std::string_view> GetPetDiseaseTypeForAnimalAndString{
    "GetPetDiseaseTypeForAnimalAndString",
    PetDiseaseTypeSet,
    {&DataPetDiseaseType::Animal, AnyCase(&DataPetDiseaseType::Name)}};

namespace {

// Tells which kinds may occur in a habitat. A rabbit may be in a pet store or a household but not
// on the street; a big cat on the street or in a household but not in a pet store.
bool IsFoundIn(PET_ANIMAL kind, HABITAT habitat) {
    using enum PET_ANIMAL;
    if (habitat == HABITAT::STREET) return kind != FISH && kind != TURTLE && kind != RABBIT;
    if (habitat == HABITAT::PET_STORE) return kind != BIG_CAT && kind != PRIMATE;
    // A household may have any kind. Whatever habitat is left, such as SHELTER or UNKNOWN, has
    // none.
    return habitat == HABITAT::HOUSEHOLD;
}

// Other kinds of death write their own sentence.
const auto PetDeath = Equals("death", &DataPetDeathType::DeathType, {PET_DEATH_TYPE::NATURAL, PET_DEATH_TYPE::FLUKE});

}  // namespace

// `When` looks at the habitat alone and turns down every row for UNKNOWN and SHELTER. `Never`
// marks pairs of kind and habitat that don't occur, such as a fish on the street.
const TextQuery<DataPetDeathType, PET_ANIMAL, HABITAT, PET_DEATH_TYPE, Arg::IsPlain, Arg::InvolvesHuman>
    GetRandomPetDeathForAnimalInHabitatWithDeathType{
        "GetRandomPetDeathForAnimalInHabitatWithDeathType",
        PetDeathTypeSet,
        {Kind<DataPetDeathType>(), Habitat, PetDeath, Plainly,
         Needs<Arg::InvolvesHuman>(&DataPetDeathType::OtherPersonInvolved)},
        {.Weight = &DataPetDeathType::CommonnessScore,
         .When = [](const DataPetDeathType&, PET_ANIMAL, HABITAT habitat, PET_DEATH_TYPE, bool,
                    bool) { return habitat != HABITAT::UNKNOWN && habitat != HABITAT::SHELTER; },
         .Never = [](PET_ANIMAL kind, HABITAT habitat, PET_DEATH_TYPE, bool,
                     bool) { return !IsFoundIn(kind, habitat); }}};

// ---- Nothing in the game asks for this today

namespace {

// This query and the next may come back without a row, which TextOf turns into an empty string for
// their callers below.
const Query<DataPetPastime, PET_ANIMAL> PastimeOf{
    "GetRandomPetPastimeForAnimal", PetPastimeSet, {Kind<DataPetPastime>()}, {.MayFindNothing = true}};
const Query<DataPetRelease, PET_ANIMAL> ReleaseOf{
    "GetRandomPetReleaseForAnimal", PetReleaseSet, {Kind<DataPetRelease>()}, {.MayFindNothing = true}};

}  // namespace

// Asks for no habitat, plainness or other person, so it may draw a death that the query above
// would turn down for the place.
const Query<DataPetDeathType, PET_ANIMAL, PET_DEATH_TYPE> GetRandomPetDeathForAnimalAndDeathType{
    "GetRandomPetDeathForAnimalAndDeathType",
    PetDeathTypeSet,
    {Kind<DataPetDeathType>(), PetDeath},
    {.Weight = &DataPetDeathType::CommonnessScore}};

// The minimum itself counts: asking for 3 takes treats scored 3 and up. There may be none, so
// callers have to expect null.
const Query<DataPetTreat, PET_ANIMAL, Arg::MinEnjoyment> GetRandomPetTreatForAnimalWithMinimumEnjoymentScore{
    "GetRandomPetTreatForAnimalWithMinimumEnjoymentScore",
    PetTreatSet,
    {Kind<DataPetTreat>(), Where<Arg::MinEnjoyment>({1}, [](const DataPetTreat& treat,
                                                            int minimum) { return treat.EnjoymentScore >= minimum; })},
    {.MayFindNothing = true}};

std::string GetRandomPetPastimeForAnimal(PET_ANIMAL animal) {
    BracketParser parser;
    // Has to be set before the text is parsed, or it would have no effect on it.
    parser.DoNotCapitalize = true;
    return parser.GetParsedBodyString(TextOf(PastimeOf(animal), &DataPetPastime::Pastime));
}

// Gives the text as it stands in the table, without the parser that pastimes go through, so any
// brackets in it are still there.
std::string GetRandomPetReleaseForAnimal(PET_ANIMAL animal) {
    return TextOf(ReleaseOf(animal), &DataPetRelease::Scenario);
}

// The entries are past-tense verbs that lead straight into an object, as in "shouted at the
// parrot"; a new one has to read the same way.
std::string GetRandomPetYellAction() {
    return GameReference::PickRandom<std::string>(
        {"shouted at", "reprimanded", "screamed at", "reamed", "scolded", "yelled at", "lectured"});
}

}  // namespace Tavrine::DataHub
