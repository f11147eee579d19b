#include <gtest/gtest.h>

#include "../world/StreetLife.h"
#include "data/Health.h"
#include "data/People.h"
#include "data/SmallPets.h"
#include "data/Things.h"
#include "data/Work.h"
#include "data/YearTexts.h"
#include "emoji/CardEmoji.h"
#include "emoji/CompositeEmoji.h"
#include "emoji/EmojiHub.h"
#include "emoji/EmojiPictures.h"
#include "emoji/MenuEmoji.h"
#include "emoji/StatEmoji.h"
#include "emoji/ThingEmoji.h"
#include "lists/MainMenuManager.h"
#include "meta/AchievementManager.h"
#include "meta/Grave.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/people/SimCar.h"
#include "world/people/SimCompany.h"

using namespace Tavrine;
using namespace Tavrine::EmojiHub;

namespace {

// Whatever the game can show has a name, and the name has a picture.
void ExpectPicture(const std::string& name, const std::string& of) {
    // An empty name fails at once. The second argument says whose picture is missing, since the
    // name alone seldom tells.
    EXPECT_TRUE(!name.empty() && ImageForEmojiString(name))
        << of << " has no picture \"" << name << "\": names come from src/emoji/, pictures from assets/emoji/";
}

// Follows each submenu down by calling the function that builds it, so a menu that led back to
// itself would make this run without end. Separators, styled buttons and the rights notice are
// shown without a picture, but a submenu behind one of them is still visited.
void ExpectPicturesInList(const List& list) {
    for (const ListItem& row : list.ListItemArray) {
        const bool needsNone = row.SeparatorItem || row.ButtonStyling || row.Title == ListItem::RIGHTS_NOTICE;
        if (!needsNone) ExpectPicture(row.EmojiString, list.Title + ": " + row.Title);
        if (row.SelectionList) ExpectPicturesInList(row.SelectionList());
    }
}

}  // namespace

TEST(Emoji, EveryRowOfTheTablesHasAPicture) {
    StreetLife life;
    for (const DataAnimal& animal : DataHub::AnimalSet) ExpectPicture(EmojiForAnimal(animal), animal.Animal);
    for (const DataDrug& drug : DataHub::DrugSet) ExpectPicture(EmojiForDrug(drug), drug.Name);
    for (const DataDiseaseType& disease : DataHub::DiseaseTypeSet)
        ExpectPicture(EmojiForDiseaseType(disease), disease.Name);
    for (const DataTrick& trick : DataHub::TrickSet) ExpectPicture(EmojiForTrick(trick), trick.Name);
    for (const DataAlcohol& drink : DataHub::AlcoholSet) ExpectPicture(EmojiForAlcohol(drink), drink.Name);
    for (const DataCareer& career : DataHub::CareerSet) ExpectPicture(EmojiForCareer(career), career.Career);
    for (const DataCountry& country : DataHub::CountrySet)
        ExpectPicture(EmojiForCountryCode(country.Code), country.Name);
    for (const DataSuperPetDiseaseSymptomScenario& row : DataHub::SuperPetDiseaseSymptomScenarioSet)
        ExpectPicture(EmojiForSuperPetSymptomScenario(row), row.Symptom);
    for (const DataSuperPetDiseaseType& row : DataHub::SuperPetDiseaseTypeSet)
        ExpectPicture(EmojiForSuperPetDiseaseType(row), row.Name);
    for (const DataPetDiseaseType& row : DataHub::PetDiseaseTypeSet)
        ExpectPicture(EmojiForPetDiseaseType(row), row.Name);
    // A house needs two pictures, the second under the same name with "-haunted" added.
    for (const DataHouseType& house : DataHub::HouseTypeSet) {
        ExpectPicture(house.EmojiFileName, house.Name);
        ExpectPicture(house.EmojiFileName + "-haunted", house.Name);
    }
    for (const DataPetType& pet : DataHub::PetTypeSet) {
        // Colors are told apart by their place in the list and not by their words: the third one
        // ends in "c". Putting a color in the middle of a list therefore shifts the pictures of
        // those after it.
        for (size_t color = 0; color < pet.ColorStringArray.size(); color++)
            ExpectPicture("pet-" + pet.EmojiFileName + static_cast<char>('a' + color), pet.Breed);
    }
    // Tries one gender and the skin color 3 for each person, not all combinations.
    for (const DataStreetPerson& person : DataHub::StreetPersonSet)
        ExpectPicture(EmojiForStreetPersonWithSkinColor(person, person.DrawGender(), 3), person.DescriptionString);
    // These rows name their picture themselves, so a misspelt cell shows up here.
    for (const DataDumbScenario& card : DataHub::DumbScenarioUniversalSet) ExpectPicture(card.Emoji, card.Title);
    for (const DataDumbScenario& card : DataHub::DumbScenarioHumanSet) ExpectPicture(card.Emoji, card.Title);
    for (const DataDumbScenario& card : DataHub::DumbScenarioSuperPetSet) ExpectPicture(card.Emoji, card.Title);
}

TEST(Emoji, EverythingThatIsNoRowHasAPicture) {
    // Heirlooms are numbered from 1 and the bound is written out, so a 97th would go unchecked
    // until it is raised.
    for (int index = 1; index <= 96; index++)
        ExpectPicture(EmojiForHeirloom({.IndexNI = index}), "heirloom " + std::to_string(index));
    // Counts up to the enumerator named in the condition. A type added after SHIP would be
    // skipped, and so is the value 0.
    for (int type = 1; type <= static_cast<int>(COMPANY_TYPE::SHIP); type++) {
        SimCompany company;
        company.CompanyType = static_cast<COMPANY_TYPE>(type);
        ExpectPicture(EmojiForCompany(company), "company " + std::to_string(type));
    }
    for (const DataCarModel& model : DataHub::CarModelSet) {
        SimCar car;
        car.Make = model.Make;
        car.ModelName = model.Model;
        // Each model is tried in each color, as a picture may be missing for a single pair. YELLOW
        // has to stay the last color for this to hold.
        for (int color = 1; color <= static_cast<int>(CAR_COLOR::YELLOW); color++) {
            car.Color = static_cast<CAR_COLOR>(color);
            ExpectPicture(EmojiForCar(car), car.MakeAndModel());
        }
    }
    for (const auto& section : AllAchievements()) {
        for (const auto& achievement : section.Achievements)
            ExpectPicture(EmojiForAchievementKey(achievement.Achievement), achievement.Achievement);
    }
    // Steps of 0.5 are exact in a float, so the loop does reach 100. The half values fall between
    // whole numbers, where a gap between two bands would show.
    for (float value = 0; value <= 100; value += 0.5f) {
        // The seven functions have the same signature, which lets them stand in one list.
        for (const auto& band : {EmojiForHappiness, EmojiForHealth, EmojiForAppearance, EmojiForLove,
                                 EmojiForIntelligence, EmojiForRespect, EmojiForAttention})
            ExpectPicture(band(value), "stat");
    }
}

TEST(Emoji, EveryCardAndMenuHasAPictureForDogsAndForCats) {
    // Written out by hand, since these titles are not collected from a table: a new act has to be
    // added here to be checked.
    constexpr const char* Acts[] = {
        "Surrender", "Time Machine",   "Switch Habitat", "Emigrate",   "Act Sick",     "Attack",    "Submit",
        "Escape",    "Mate",           "Locate",         "Sewer",      "Scavenge",     "Sniff",     "Riot",
        "Play",      "Act Up",         "Tricks",         "Attention",  "Witch Doctor", "Beg",       "Hump",
        "Mess",      "Seek Attention", "Snarl",          "Spend Time", "Bark",         "Jump",      "Lunge",
        "Urinate",   "Spray",          "Hiss",           "Lick",       "Nuzzle",       "Cuddle",    "Affection",
        "Eat",       "Scent",          "Edit",           "Wander",     "Love",         "Adopt Out", "Kick Out"};
    StreetLife life;
    for (const SUPER_PET_TYPE species : {SUPER_PET_TYPE::DOG, SUPER_PET_TYPE::CAT}) {
        // The functions below are not given an animal, yet their answers change with this one.
        life.Beagle.SuperPetType = species;
        const bool isCat = species == SUPER_PET_TYPE::CAT;
        // Proves that the change of species has taken hold; otherwise the second round could check
        // the dog's pictures twice.
        EXPECT_EQ(EmojiForListItemTitle("Attack"), isCat ? "cat-attack" : "dog-attack");
        EXPECT_EQ(EmojiForScenarioClassName("ScenarioPushWalk"), isCat ? "cat" : "guide-dog");
        for (const char* act : Acts) ExpectPicture(EmojiForListItemTitle(act), act);
        // Takes the cards from the registry, so a newly registered one is checked without a change
        // here.
        for (const ScenarioClass* card : ScenarioRegistry::All())
            ExpectPicture(EmojiForScenarioClassName(card->Name), card->Name);
        // The edition is global and the main menu is built anew for each, submenus included.
        for (const GAME edition : {GAME::RUVALEN, GAME::MIVESSA}) {
            GameManager::Game = edition;
            ExpectPicturesInList(MainMenuManager::GetMainMenuList());
            // Starts at 0, unlike the loops over companies and car colors, so the first badge
            // needs a picture too.
            for (int badge = 0; badge <= static_cast<int>(BADGE_TYPE::WASTEFUL); badge++)
                ExpectPicture(EmojiForBadge(static_cast<BADGE_TYPE>(badge)), "badge " + std::to_string(badge));
        }
        // Put back so that the round for cats and the tests after this one start with the same
        // edition.
        GameManager::Game = GAME::RUVALEN;
    }
}

TEST(Emoji, NamesThatNobodyKnowsHaveTheirStandIns) {
    DataAnimal animal;
    animal.Animal = "Alligator";
    EXPECT_EQ(EmojiForAnimal(animal), "warning");
    DataDiseaseType disease;
    disease.Name = "hiccups";
    // Seriousness decides for a disease with an unknown name: at 4 it still gets a mask, at 6 it
    // gets an empty name. ExpectPicture refuses that, so a serious disease in the table needs a
    // picture name of its own.
    disease.SeriousnessScore = 4;
    EXPECT_EQ(EmojiForDiseaseType(disease), "face-mask");
    disease.SeriousnessScore = 6;
    EXPECT_EQ(EmojiForDiseaseType(disease), "");
    DataTrick trick;
    // The title is a whole phrase, and still gets a picture that goes with the kiss in it.
    trick.Name = "steal a kiss";
    EXPECT_EQ(EmojiForTrick(trick), "kiss-mark");
    EXPECT_EQ(EmojiForCareerString("accountant"), "pin");
    EXPECT_EQ(EmojiForScenarioClassName("ScenarioTeaParty"), "hand-raised");
    // An empty name is a valid answer for a menu title; the caller has to cope with a row that has
    // no picture.
    EXPECT_EQ(EmojiForListItemTitle("Stats"), "");
    EXPECT_EQ(ImageForEmojiString("no such thing"), nullptr);
}

TEST(Emoji, ALostAnimalIsShownAsItLooksNow) {
    SuperPetEmojiScript face(SUPER_PET_TYPE::DOG, "beagle");
    const std::string lost = EmojiForMissingPet(face.EmojiForCurrentState());
    // Kept until the end of the test, because the later picture is compared with this one.
    const Engine::PicturePtr first = ImageForEmojiString(lost);
    ASSERT_TRUE(first);
    EXPECT_EQ(ImageForEmojiString(lost), first) << "it is drawn once";

    // The text in "lost" stays the same while the animal behind it turns from a beagle into a
    // poodle. A picture remembered by its name alone would now be out of date, so it has to be
    // drawn again.
    face.SetDataWithImageUpdate(SuperPetEmojiScript(SUPER_PET_TYPE::DOG, "poodle").GetData(), true);
    const Engine::PicturePtr changed = ImageForEmojiString(lost);
    ASSERT_TRUE(changed);
    EXPECT_NE(changed->Pixels(), first->Pixels());
}

TEST(Emoji, TeamsWearTheirColoursAndBrokenNamesGiveNoPicture) {
    const std::string badge = EmojiForSportsTeam(SPORT::BASKETBALL, 0xFF8000, 0);
    // The name carries the sport's number and both colors as six hexadecimal digits. Leading zeros
    // must stay, so the color 0 becomes #000000.
    EXPECT_EQ(badge, "SPORTS_TEAMS-2-#FF8000-#000000");
    ASSERT_TRUE(ImageForEmojiString(badge));
    // The index means row 24, column 32 in a picture 120 pixels wide. The pixel there shows the
    // first color, with FF for full opacity in the top byte.
    const uint32_t side = ImageForEmojiString(badge)->Pixels()[24 * 120 + 32];
    EXPECT_EQ(side, 0xFFFF8000) << std::hex << side;
    // The first 12 characters are "SPORTS_TEAMS". The ring variant puts "_RING" after them and
    // needs a metal at the end, here gold.
    EXPECT_TRUE(ImageForEmojiString(badge.substr(0, 12) + "_RING" + badge.substr(12) + "-gold"));
    // Each name breaks one part: a missing or unknown number, a color cut short, a ring without
    // its metal, a letter in place of the sport. They must give null like any unknown name and not
    // bring the game down.
    for (const char* broken :
         {"SPORTS_TEAMS-", "SPORTS_TEAMS-9-#FF8000-#000000", "SPORTS_TEAMS-2-#FF80", "ACC-", "ACC-7-1",
          "SPORTS_TEAMS_RING-2-#FF8000-#000000", "SPORTS_TEAMS_RING-x-#FF8000-#000000-gold"})
        EXPECT_EQ(ImageForEmojiString(broken), nullptr) << broken;
}
