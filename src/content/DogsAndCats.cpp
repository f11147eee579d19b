#include "content/DogsAndCats.h"

#include "content/Rows.h"
#include "core/Deaths.h"

namespace Tavrine::DataHub {

std::string GetStringForSexuality(SEXUALITY sexuality) {
    switch (sexuality) {
        case SEXUALITY::UNDECIDED:
            return "Undecided";
        case SEXUALITY::HETERO:
            return "Straight";
        case SEXUALITY::HOMO:
            return "Gay";
        case SEXUALITY::BI:
            return "Bisexual";
    }
    return "";
}

std::string GetStringForGenderIdentityAndGender(LGBTQ_GENDER_IDENTITY identity, GENDER gender) {
    switch (identity) {
        case LGBTQ_GENDER_IDENTITY::CISGENDER:
            return "cisgender";
        case LGBTQ_GENDER_IDENTITY::TRANSGENDER:
            return gender == GENDER::MALE ? "transgender female" : "transgender male";
        case LGBTQ_GENDER_IDENTITY::GENDERQUEER:
            return "genderqueer";
        case LGBTQ_GENDER_IDENTITY::NONBINARY:
            return "non-binary";
    }
    return "";
}

// ---- Breeds

const Query<DataSuperPetType, SUPER_PET_TYPE, GENDER, Arg::IsPureBred> GetRandomSuperPetTypeForSuperPetAndIsPureBred{
    "GetRandomSuperPetTypeForSuperPetAndIsPureBred",
    SuperPetTypeSet,
    {Equals("species", &DataSuperPetType::SuperPetType, {SUPER_PET_TYPE::CAT, SUPER_PET_TYPE::DOG}),
     Gender("gender", &DataSuperPetType::Gender), Equals<Arg::IsPureBred>(&DataSuperPetType::PureBred)},
    {.Weight = [](const DataSuperPetType& breed) { return BreedTickets(breed.CommonnessScore); },
     .When = &DataSuperPetType::Available}};
const Lookup<DataSuperPetType, std::string_view> GetSuperPetTypeForIndex{
    "GetSuperPetTypeForIndex", SuperPetTypeSet, {AnyCase(&DataSuperPetType::Index)}, {"dog53", "cat1"}};

std::vector<const DataSuperPetType*> GetAllAvailableSuperPetTypesAndCanIncludeCats(bool canIncludeCats) {
    std::vector<const DataSuperPetType*> breeds;
    for (const DataSuperPetType& breed : SuperPetTypeSet)
        if (breed.Available && (canIncludeCats || breed.SuperPetType == SUPER_PET_TYPE::DOG)) breeds.push_back(&breed);
    return breeds;
}

// ---- Birth and name

const TextQuery<DataSuperPetBirthCircumstance, SUPER_PET_TYPE, Arg::Breed, HABITAT, Arg::IsFromKennel>
    GetRandomBirthCircumstanceForSuperPetAndBreedStringAndHabitat{
        "GetRandomBirthCircumstanceForSuperPetAndBreedStringAndHabitat",
        SuperPetBirthCircumstanceSet,
        {Species,
         Where<Arg::Breed>(EachOf(SuperPetTypeSet, &DataSuperPetType::Breed),
                           [](const DataSuperPetBirthCircumstance& row, std::string_view breed) {
                               return !Contains(row.ExcludedBreedArray, breed);
                           }),
         Habitat, Equals<Arg::IsFromKennel>(&DataSuperPetBirthCircumstance::Kennel)},
        {.Weight = &DataSuperPetBirthCircumstance::CommonnessScore}};

namespace {

int NameTickets(const DataSuperPetName& name) {
    return !name.ColorStringArray.empty() ? 3 : !name.BreedArray.empty() ? 12 : 1;
}

const Query<DataSuperPetName, SUPER_PET_TYPE, GENDER, Arg::Color, Arg::Breed, HABITAT> FittingName{
    "GetRandomSuperPetNameForTypeAndGenderAndColorStringAndBreedStringAndHabitat",
    SuperPetNameSet,
    {Equals("species", &DataSuperPetName::SuperPetType, {SUPER_PET_TYPE::CAT, SUPER_PET_TYPE::DOG}),
     Gender("gender", &DataSuperPetName::Gender),
     Where<Arg::Color>(EachOf(SuperPetTypeSet, &DataSuperPetType::ColorStringArray),
                       [](const DataSuperPetName& name, std::string_view color) {
                           return IsAnyOrAmong(color, name.ColorStringArray);
                       }),
     Where<Arg::Breed>(
         EachOf(SuperPetTypeSet, &DataSuperPetType::Breed),
         [](const DataSuperPetName& name, std::string_view breed) { return IsAnyOrAmong(breed, name.BreedArray); }),
     Habitat},
    {.Weight = NameTickets, .When = [](const DataSuperPetName& name) { return !name.Name.empty(); }}};

}  // namespace

std::string GetRandomSuperPetNameForTypeAndGenderAndColorStringAndBreedStringAndHabitat(SUPER_PET_TYPE species,
                                                                                        GENDER gender, Arg::Color color,
                                                                                        Arg::Breed breed,
                                                                                        HABITAT habitat) {
    return TextOf(FittingName(species, gender, color, breed, habitat), &DataSuperPetName::Name);
}
std::vector<std::string> GetSuperPetNamesInRandomOrder(SUPER_PET_TYPE species, GENDER gender, Arg::Color color,
                                                       Arg::Breed breed, HABITAT habitat) {
    constexpr size_t ENOUGH = 100;  // a litter and everybody at home have fewer
    return TextsOf(FittingName.Some(ENOUGH, species, gender, color, breed, habitat), &DataSuperPetName::Name);
}

// ---- Diseases and deaths

const Query<DataSuperPetDiseaseType, SUPER_PET_TYPE, Arg::Age> GetRandomOrganicDiseaseForSuperPetType{
    "GetRandomOrganicDiseaseForSuperPetType",
    SuperPetDiseaseTypeSet,
    {Species, Where<Arg::Age>({0, 20}, [](const DataSuperPetDiseaseType& row, int age) { return row.MinAge <= age; })},
    {.Weight = &DataSuperPetDiseaseType::ContractsOrganicallyScore}};
const Lookup<DataSuperPetDiseaseType, SUPER_PET_TYPE, std::string_view>
    GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName{
        "GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName",
        SuperPetDiseaseTypeSet,
        {&DataSuperPetDiseaseType::SuperPetType, AnyCase(&DataSuperPetDiseaseType::Name)},
        {{SUPER_PET_TYPE::CAT, "rabies"},
         {SUPER_PET_TYPE::DOG, "rabies"},
         {SUPER_PET_TYPE::CAT, "depression"},
         {SUPER_PET_TYPE::DOG, "depression"},
         {SUPER_PET_TYPE::CAT, "anxiety"},
         {SUPER_PET_TYPE::DOG, "anxiety"}}};

// However many texts a symptom has, it is drawn as often as any other: its first text stands for it.
static bool StandsForSymptom(const DataSuperPetDiseaseSymptomScenario& row, SUPER_PET_TYPE species,
                             const DataSuperPetDiseaseType*, bool) {
    return &row == &*std::ranges::find_if(SuperPetDiseaseSymptomScenarioSet, [&](const auto& other) {
        return other.Symptom == row.Symptom && other.IsSupplementary == row.IsSupplementary &&
               other.FitsSpecies(species);
    });
}
const Query<DataSuperPetDiseaseSymptomScenario, SUPER_PET_TYPE, const DataSuperPetDiseaseType*, Arg::IsSupplementary>
    GetSuperPetSymptomForSuperPetTypeAndDiseaseAndIsSupplementary{
        "GetSuperPetSymptomForSuperPetTypeAndDiseaseAndIsSupplementary",
        SuperPetDiseaseSymptomScenarioSet,
        {Species, Given<const DataSuperPetDiseaseType*>("disease", EachOf(SuperPetDiseaseTypeSet)),
         Equals<Arg::IsSupplementary>(&DataSuperPetDiseaseSymptomScenario::IsSupplementary, {false})},
        {.Weight = [](const DataSuperPetDiseaseSymptomScenario& row, SUPER_PET_TYPE,
                      const DataSuperPetDiseaseType* disease, bool) { return SymptomTickets(row, disease); },
         .When = StandsForSymptom,
         .Never = [](SUPER_PET_TYPE species, const DataSuperPetDiseaseType* disease,
                     bool) { return !disease->FitsSpecies(species); }}};
const TextQuery<DataSuperPetDiseaseSymptomScenario, SUPER_PET_TYPE, std::string_view> GetSymptomScenario{
    "GetSymptomScenario",
    SuperPetDiseaseSymptomScenarioSet,
    {Species, Where<std::string_view>(
                  "symptom", EachOf(SuperPetDiseaseSymptomScenarioSet, &DataSuperPetDiseaseSymptomScenario::Symptom),
                  [](const DataSuperPetDiseaseSymptomScenario& row, std::string_view symptom) {
                      return row.Symptom == symptom && !row.IsSupplementary;
                  })},
    {.MayFindNothing = true}};  // some are a dog's or a cat's alone

namespace {

const auto BodyPartGender = Gender("gender", &DataSuperPetBodyPart::Gender);
const Query<DataSuperPetBodyPart, SUPER_PET_TYPE, GENDER> DiseasedBodyPart{
    "GetRandomDiseasedSuperPetBodyPartForSuperPetTypeAndGender",
    SuperPetBodyPartSet,
    {Species, BodyPartGender},
    {.When = &DataSuperPetBodyPart::DiseasePossible}};

}  // namespace

std::string GetRandomDiseasedSuperPetBodyPartForSuperPetTypeAndGender(SUPER_PET_TYPE species, GENDER gender) {
    return TextOf(DiseasedBodyPart(species, gender), &DataSuperPetBodyPart::Name);
}

// Other kinds of death write their own sentence.
const TextQuery<DataSuperPetDeathType, SUPER_PET_DEATH_TYPE, SUPER_PET_TYPE, Arg::IsHero, Arg::IsPlain, HABITAT>
    GetRandomSuperPetDeathTypeForSuperPetTypeAndIsHeroInHabitat{
        "GetRandomSuperPetDeathTypeForSuperPetTypeAndIsHeroInHabitat",
        SuperPetDeathTypeSet,
        {Equals("death", &DataSuperPetDeathType::DeathType,
                {SUPER_PET_DEATH_TYPE::NATURAL, SUPER_PET_DEATH_TYPE::FLUKE}),
         Species,
         Where<Arg::IsHero>({false, true}, [](const DataSuperPetDeathType& row,
                                              bool isHero) { return row.CanApplyToHero || !isHero; }),
         Plainly, Habitat},
        {.Weight = &DataSuperPetDeathType::CommonnessScore,
         .When = [](const DataSuperPetDeathType&, SUPER_PET_DEATH_TYPE, SUPER_PET_TYPE, bool, bool,
                    HABITAT habitat) { return habitat != HABITAT::UNKNOWN; },
         .Never = [](SUPER_PET_DEATH_TYPE death, SUPER_PET_TYPE, bool isHero, bool,
                     HABITAT) { return death == SUPER_PET_DEATH_TYPE::FLUKE && isHero; }}};

// ---- What the hero smells on somebody

const TextQuery<DataSmellAnimal, SUPER_PET_TYPE, PET_ANIMAL, HABITAT>
    GetRandomSmellDetectedBySuperPetForAnimalInHabitat{"GetRandomSmellDetectedBySuperPetForAnimalInHabitat",
                                                       SmellAnimalSet,
                                                       {Species, OtherAnimal, Habitat},
                                                       {.Weight = &DataSmellAnimal::CommonnessScore}};
const TextQuery<DataSmellHuman, SUPER_PET_TYPE, Arg::Age, GENDER>
    GetRandomSmellDetectedBySuperPetForHumanOfAgeAndGender{
        "GetRandomSmellDetectedBySuperPetForHumanOfAgeAndGender",
        SmellHumanSet,
        {Species, Between<Arg::Age>(&DataSmellHuman::HumanMinAge, &DataSmellHuman::HumanMaxAge),
         Gender("gender", &DataSmellHuman::HumanGender)},
        {.Weight = &DataSmellHuman::CommonnessScore}};

// ---- Tricks and treats

const Query<DataTrick, Arg::MaxDifficulty, SUPER_PET_TYPE, HABITAT> GetRandomTrick{
    "GetRandomTrick",
    TrickSet,
    {Where<Arg::MaxDifficulty>(
         {3, 5}, [](const DataTrick& trick, int difficulty) { return trick.DifficultyScore <= difficulty; }),
     Species, Habitat}};
const Lookup<DataTrick, std::string_view> GetTrickForName{"GetTrickForName", TrickSet, {AnyCase(&DataTrick::Name)}};
const TextQuery<DataTreat, SUPER_PET_TYPE> GetRandomTreat{
    "GetRandomTreat", TreatSet, {Species}, {.Weight = &DataTreat::CommonnessScore}};

// ---- What people call the hero

const TextQuery<DataSuperPetInsult, SUPER_PET_TYPE, GENDER, Arg::IsFixed> GetRandomSuperPetInsult{
    "GetRandomSuperPetInsult",
    SuperPetInsultSet,
    {Species, Gender("gender", &DataSuperPetInsult::Gender), Needs<Arg::IsFixed>(&DataSuperPetInsult::MustBeNeutered)}};
const TextQuery<DataSuperPetCompliment, SUPER_PET_TYPE, GENDER> GetRandomSuperPetCompliment{
    "GetRandomSuperPetCompliment", SuperPetComplimentSet, {Species, Gender("gender", &DataSuperPetCompliment::Gender)}};

// ---- Nothing in the game asks for this today

namespace {

const Query<DataSuperPetBodyPart, SUPER_PET_TYPE, GENDER> AssaultableBodyPart{
    "GetRandomAssaultableSuperPetBodyPartForSuperPetTypeAndGender",
    SuperPetBodyPartSet,
    {Species, BodyPartGender},
    {.When = &DataSuperPetBodyPart::AssaultPossible}};

}  // namespace

std::string GetRandomAssaultableSuperPetBodyPartForSuperPetTypeAndGender(SUPER_PET_TYPE species, GENDER gender) {
    return TextOf(AssaultableBodyPart(species, gender), &DataSuperPetBodyPart::Name);
}

}  // namespace Tavrine::DataHub
