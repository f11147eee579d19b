// Faces: families over the years, crowds, everything people wear, every breed and coat, moods, newborns beside their
// parents. All made by the game's own rules.
#include "Gallery.h"
#include "avatars/FaceDrawing.h"
#include "avatars/FacePictures.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "avatars/pet/Breeds.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "data/DataCountry.h"
#include "data/Things.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {
using namespace Engine;

namespace {

// Pictures in rows, like a contact sheet.
class Sheet {
public:
    // The width of 1242 is shared out evenly, so 6 columns give squares of 207 and 15 columns
    // squares of 82.8. The background is added before the pictures because later children are
    // drawn over earlier ones.
    Sheet(Stage& stage, int columns) : stage(stage), columns(columns), side(1242.0f / columns) {
        stage.Root().Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    }
    // The running number gives the cell: the remainder is the column, the whole quotient is the
    // row. With 6 columns, number 8 lands in column 2 of row 1, at left 414 and top 207. One pixel
    // is left free on each side, so neighbours stand 2 apart.
    void Add(const PicturePtr& picture) {
        const float left = next % columns * side, top = next / columns * side;
        next++;
        stage.Root().Add<Image>({.Rect = TopLeft(left + 1, top + 1, side - 2, side - 2), .Picture = picture});
    }
    // Faces in squares wider than 210 are drawn at 500 so that they stay sharp. Three columns give
    // 414 and pass that mark; six give 207 and stay at the usual size.
    void Add(const FaceContainer& face) { Add(FacePictures::Draw(face, side > 210 ? 500 : FacePictures::Side)); }
    // Rounds up to the next multiple of the column count. With 10 columns, 13 becomes 20, while 20
    // stays 20, so a row that is exactly full is not followed by an empty one.
    void NewRow() { next = (next + columns - 1) / columns * columns; }

private:
    Stage& stage;
    int columns;
    float side;
    // Counts cells, not pictures: those that NewRow skips are included.
    int next = 0;
};

// ---- People

using Person = RodazurFaceContainer;
// Other code leans on there being six: a family sheet has one column per age, and ShowHats and
// ShowWardrobe pick from here by index. A change of length has to be followed there.
constexpr int Ages[] = {1, 8, 16, 30, 52, 70};
constexpr GENDER Genders[] = {GENDER::MALE, GENDER::FEMALE};

// The country is static because its address is handed to the person, and so stays valid after the
// return.
Person Stranger(int seed, GENDER gender, int age, int skin) {
    static const DataCountry anywhere;
    return Person(seed, skin, gender, age, MOOD::HAPPY, &anywhere, true);
}
// Everything follows from the seed, so a crowd can be repeated. Seed 7 gives the second gender,
// age 91 % 80 = 11 and skin 0. As 13 and 80 share no factor, 80 seeds in a row meet each age from
// 0 to 79 once.
Person Stranger(int seed) {
    return Stranger(1000 + seed, Genders[seed % 2], seed * 13 % 80, seed % 7);
}

// A couple and two children, at six ages and in three moods; and their ghosts.
void ShowFamilies(Stage& stage) {
    Sheet sheet(stage, 6);
    std::vector<Person> family = {Stranger(31, GENDER::FEMALE, 0, 1), Stranger(44, GENDER::MALE, 0, 5)};
    // The parents must stay in places 0 and 1. Each child is complete before push_back can move
    // the vector's storage, so the references to the parents hold while it is being made.
    for (const GENDER gender : Genders) family.push_back(Person(7 + int(gender), family[0], family[1], gender, true));
    // The loop goes by reference, so changes stay: everybody leaves it at the last age, 70. The
    // loops below therefore set the age again for themselves.
    for (Person& person : family)
        for (const int age : Ages) {
            person.SetAge(age);
            sheet.Add(person);
        }
    // Four people in three moods make 12 pictures per age, which is two full rows of six.
    for (const int age : {30, 1})
        for (Person& person : family)
            for (const int mood : {MOOD::HAPPY, MOOD::SAD, MOOD::ANGRY}) {
                person.SetAge(age);
                person.SetMood(mood);
                sheet.Add(person);
            }
    // The loop before left everyone aged 1 and angry, so both are set back before the ghosts are
    // made.
    for (Person& person : family) {
        person.SetAge(70);
        person.SetMood(MOOD::HAPPY);
        sheet.Add(FaceDrawing::Ghostly(*FacePictures::Draw(person, FacePictures::Side)));
    }
}
const GalleryPage families("faces-families", ShowFamilies);

// People as chance makes them.
template <int Columns>
void ShowCrowd(Stage& stage) {
    Sheet sheet(stage, Columns);
    // The row count is rounded down to keep within 16:9. Three columns give 5 rows and 15 faces,
    // eight give 14 rows and 112, fifteen give 26 rows and 390.
    for (int i = 0; i < Columns * (Columns * 16 / 9); i++) {
        Person person = Stranger(i);
        // Every fifth face gets mood 0, 1 or 2 instead: number 4 gets 1, number 9 gets 0, number
        // 14 gets 2.
        person.SetMood(i % 5 == 4 ? i % 3 : MOOD::HAPPY);
        person.SetWearingGlasses(person.Attributes.AgeToStartWearingPrescriptionGlasses && i % 3 == 0);
        sheet.Add(person);
    }
}
const GalleryPage closeUp("faces-close-up", ShowCrowd<3>), crowd("faces-crowd", ShowCrowd<8>),
    smallCrowd("faces-crowd-small", ShowCrowd<15>, GalleryPage::ALL);

// One row with every style of a feature on the same person.
void AddStyles(Sheet& sheet, Person person, int feature, int count = 0) {
    // Optional serves as the first style number, so where it is 1, style 0 is left out. The person
    // is a copy, and the caller's keeps its style.
    const int first = person.Kind.Features[feature].Optional;
    // A count of 0 means as many styles as this person exposes; any other count replaces that
    // limit and is itself not reached, so 12 ends with style 11.
    for (int style = first; style < (count ? count : person.GetNumberOfExposedStylesForFeature(feature)); style++) {
        person.SetStyleForFeature(style, feature);
        sheet.Add(person);
    }
    sheet.NewRow();
}

// Every build at every age, on skins from light to dark; then under beards and long hair, which have to fit them all.
void ShowBuilds(Stage& stage) {
    Sheet sheet(stage, 10);
    int row = 0;
    // The row number picks skins 0, 2, 4, 6 and then 0 again. It runs on through both genders, so
    // the men start at 0 and the women, at row 6, at 4.
    for (const GENDER gender : Genders)
        for (const int age : Ages) AddStyles(sheet, Stranger(3, gender, age, row++ % 4 * 2), FEATURE::SKIN);
    // The beard is put on before AddStyles, which changes only the feature it is given, so the
    // same beard stays on through the whole row.
    for (const int beard : {1, 8, 9, 12}) {
        Person man = Stranger(3, GENDER::MALE, 52, 2);
        man.SetStyleForFeature(beard, FEATURE::FACIAL_HAIR);
        AddStyles(sheet, man, FEATURE::SKIN);
    }
    Person woman = Stranger(3, GENDER::FEMALE, 30, 3);
    woman.SetStyleForFeature(3, FEATURE::HAIR);
    AddStyles(sheet, woman, FEATURE::SKIN);
}
const GalleryPage builds("faces-builds", ShowBuilds);

void ShowWardrobe(Stage& stage) {
    Sheet sheet(stage, 14);
    // The age is also the seed, so each row shows another person; age 8 gets skin 8 % 5 = 3.
    for (const GENDER gender : Genders)
        for (const int age : Ages) AddStyles(sheet, Stranger(age, gender, age, age % 5), FEATURE::HAIR);
    for (const int age : {30, 70}) AddStyles(sheet, Stranger(5, GENDER::MALE, age, 2), FEATURE::FACIAL_HAIR);
    for (const GENDER gender : Genders) {
        AddStyles(sheet, Stranger(9, gender, 30, 3), FEATURE::EYEBROWS, 12);
        AddStyles(sheet, Stranger(9, gender, 16, 1), FEATURE::GLASSES);
    }
    for (int i = 0; i < 14; i++) {
        // The index starts at 2, so the ages go round 16, 30, 52 and 70. Fourteen women fill
        // exactly one row.
        Person woman = Stranger(i, GENDER::FEMALE, Ages[2 + i % 4], i % 7);
        woman.SetShowHijab(true);
        sheet.Add(woman);
    }
}
const GalleryPage wardrobe("faces-wardrobe", ShowWardrobe);

// The pointers lead into DataHub's own sets and hold only while those are left unchanged. Headwear
// comes first, and this order decides which seed an accessory gets.
std::vector<const DataAccessory*> AllAccessories() {
    std::vector<const DataAccessory*> all;
    for (const DataAccessory& hat : DataHub::AccessoryHeadwearSet) all.push_back(&hat);
    for (const DataAccessory& glasses : DataHub::AccessorySunglassesSet) all.push_back(&glasses);
    return all;
}
Person Wearing(Person person, const DataAccessory& accessory) {
    person.SetAccessoryStyle(static_cast<int>(accessory.Type), accessory.Index);
    return person;
}

void ShowHats(Stage& stage) {
    Sheet sheet(stage, 6);
    int seed = 0;
    for (const DataAccessory* accessory : AllAccessories()) {
        // An accessory for both genders takes turns by its place in the list; others keep to their
        // own gender.
        const GENDER gender = accessory->Gender == GENDER::BOTH ? Genders[seed % 2] : accessory->Gender;
        // The age goes round from 8 to 70 but is raised to the accessory's minimum: with a minimum
        // of 18, seed 0 gives 18 instead of 8.
        sheet.Add(
            Wearing(Stranger(seed, gender, std::max(accessory->MinAge, Ages[1 + seed % 5]), seed % 7), *accessory));
        seed++;
    }
}
const GalleryPage hats("faces-hats", ShowHats);

// Each on all twelve heads.
void ShowHowHatsFit(Stage& stage) {
    // Twelve heads per accessory put two accessories in each row. Their gender and minimum age are
    // not looked at here, unlike in ShowHats.
    Sheet sheet(stage, 24);
    int seed = 0;
    for (const DataAccessory* accessory : AllAccessories())
        for (const GENDER gender : Genders)
            for (const int age : Ages) sheet.Add(Wearing(Stranger(seed++, gender, age, 3), *accessory));
}
const GalleryPage fit("faces-hats-fit", ShowHowHatsFit);

// ---- Dogs and cats

using Pet = VodozoFaceContainer;
constexpr SUPER_PET_TYPE Species[] = {SUPER_PET_TYPE::DOG, SUPER_PET_TYPE::CAT};

// With the eyes that the breed is known by.
Pet InCoat(SUPER_PET_TYPE species, int breed, int coat, int age) {
    // The first argument is the same for all, so pets differ only by species, breed, coat and age.
    Pet pet(0, VODOZO_MOOD::HAPPY, age, species, breed);
    pet.SetCoat(coat);
    pet.SetEyeColor(Breeds::TypicalOf(species, breed).Eyes);
    return pet;
}

// The age is a template parameter so that each age yields a plain function of a stage, which is
// what GalleryPage takes.
template <int Age>
void ShowBreeds(Stage& stage) {
    Sheet sheet(stage, 8);
    for (const SUPER_PET_TYPE species : Species) {
        for (int breed = 0; breed < Breeds::CountOf(species); breed++) sheet.Add(InCoat(species, breed, 0, Age));
        sheet.NewRow();
    }
}
const GalleryPage breeds("faces-breeds", ShowBreeds<8>, GalleryPage::ALL), young("faces-breeds-young", ShowBreeds<0>);

// At 80 pixels.
void ShowCoats(Stage& stage) {
    // Each square is 82.8 wide, less the 2 that Sheet leaves free. No row is ended between the
    // species, so the cats follow straight on from the dogs.
    Sheet sheet(stage, 15);
    for (const SUPER_PET_TYPE species : Species)
        for (int breed = 0; breed < Breeds::CountOf(species); breed++)
            for (int coat = 0; coat < std::ssize(Breeds::CoatsOf(species, breed)); coat++)
                sheet.Add(InCoat(species, breed, coat, 8));
}
const GalleryPage coats("faces-coats", ShowCoats);

// Parents, then their litter; and the moods of some breeds, grown up and young.
void ShowLitters(Stage& stage) {
    Sheet sheet(stage, 8);
    const int couples[][2] = {{11, 0}, {24, 18}, {50, 44}, {5, 36}};
    for (const auto& [one, other] : couples) {
        Pet mother(one, VODOZO_MOOD::HAPPY, 8, SUPER_PET_TYPE::DOG, one),
            father(other, VODOZO_MOOD::HAPPY, 8, SUPER_PET_TYPE::DOG, other);
        sheet.Add(mother);
        sheet.Add(father);
        // Two parents and six pups fill a row of eight. Odd pups take the mother's breed and even
        // ones the father's: for 11 and 0, pup 0 is of breed 0 and pup 1 of breed 11.
        for (int pup = 0; pup < 6; pup++) sheet.Add(Pet(pup, mother, father, pup % 2 ? one : other));
    }
    const std::pair<SUPER_PET_TYPE, int> models[] = {
        {SUPER_PET_TYPE::DOG, 1},  {SUPER_PET_TYPE::DOG, 11}, {SUPER_PET_TYPE::DOG, 17}, {SUPER_PET_TYPE::DOG, 45},
        {SUPER_PET_TYPE::CAT, 13}, {SUPER_PET_TYPE::CAT, 15}, {SUPER_PET_TYPE::CAT, 10}};
    for (const auto& [species, breed] : models) {
        for (const int age : {8, 0})
            for (int mood = 0; mood < (age ? 4 : 2); mood++) {  // the young are never sad for long enough to be drawn
                Pet pet(breed, VODOZO_MOOD::NORMAL, age, species, breed);
                pet.SetMood(mood);
                sheet.Add(pet);
            }
        // Four moods grown up and two young make six pictures; the last two cells of the row stay
        // empty.
        sheet.NewRow();
    }
}
const GalleryPage litters("faces-litters", ShowLitters);

}  // namespace
}  // namespace Tavrine
