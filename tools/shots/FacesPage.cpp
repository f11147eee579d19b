// Faces: families over the years, every breed, moods, newborns beside their parents. All made by the game's own rules.
#include "Gallery.h"
#include "avatars/FacePictures.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "avatars/pet/Breeds.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {
using namespace Engine;

namespace {

// Pictures in rows, like a contact sheet.
class Sheet {
public:
    Sheet(Stage& stage, int columns) : stage(stage), side(1242.0f / columns) {
        stage.Root().Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    }
    void Add(const FaceContainer& face) {
        const float left = next % columns() * side, top = next / columns() * side;
        next++;
        stage.Root().Add<Image>({.Rect = TopLeft(left + 3, top + 3, side - 6, side - 6),
                                 .Picture = FacePictures::Draw(face, FacePictures::Side)});
    }
    void NewRow() { next = (next + columns() - 1) / columns() * columns(); }

private:
    int columns() const { return static_cast<int>(1242 / side + 0.5f); }
    Stage& stage;
    float side;
    int next = 0;
};

using Person = RodazurFaceContainer;
using Pet = VodozoFaceContainer;

Person Stranger(uint64_t seed, GENDER gender, int skin) {
    return Person(seed, skin, gender, 0, MOOD::HAPPY, nullptr, true);
}

// A couple and two children, at six ages and in three moods.
void ShowFamilies(Stage& stage) {
    Sheet sheet(stage, 6);
    const Person mother = Stranger(31, GENDER::FEMALE, 1), father = Stranger(44, GENDER::MALE, 4);
    std::vector<Person> family;
    for (const Person* parent : {&mother, &father}) {
        Person& copy = family.emplace_back();
        copy.SetData(parent->GetData());
    }
    for (const GENDER gender : {GENDER::FEMALE, GENDER::MALE})
        family.emplace_back(7 + static_cast<int>(gender), mother, father, gender, true);
    for (Person& person : family)
        for (const int age : {1, 8, 16, 30, 52, 70}) {
            person.SetAge(age);
            sheet.Add(person);
        }
    for (Person& person : family) person.SetAge(30);
    for (const int mood : {MOOD::HAPPY, MOOD::SAD, MOOD::ANGRY})
        for (int i = 0; i < 2; i++) {
            family[i].SetMood(mood);
            sheet.Add(family[i]);
        }
}
const GalleryPage families("faces-families", ShowFamilies);

// People as chance makes them.
void ShowCrowd(Stage& stage) {
    Sheet sheet(stage, 8);
    for (int i = 0; i < 112; i++) {
        Person person(1000 + i, i % 7, i % 2 ? GENDER::MALE : GENDER::FEMALE, (i * 13) % 80, i % 5 == 4 ? i % 3 : 0,
                      nullptr, true);
        sheet.Add(person);
    }
}
const GalleryPage crowd("faces-crowd", ShowCrowd);

void ShowBreeds(Stage& stage) {
    Sheet sheet(stage, 8);
    for (const SUPER_PET_TYPE species : {SUPER_PET_TYPE::DOG, SUPER_PET_TYPE::CAT}) {
        for (int breed = 0; breed < Breeds::CountOf(species); breed++)
            sheet.Add(Pet(breed, VODOZO_MOOD::HAPPY, 8, species, breed));
        sheet.NewRow();
    }
}
const GalleryPage breeds("faces-breeds", ShowBreeds, GalleryPage::ALL);

// Parents, then their litter; and the moods of some breeds, grown up and young.
void ShowLitters(Stage& stage) {
    Sheet sheet(stage, 8);
    const int couples[][2] = {{11, 0}, {24, 18}, {50, 44}, {5, 36}};
    for (const auto& [one, other] : couples) {
        Pet mother(one, VODOZO_MOOD::HAPPY, 8, SUPER_PET_TYPE::DOG, one),
            father(other, VODOZO_MOOD::HAPPY, 8, SUPER_PET_TYPE::DOG, other);
        sheet.Add(mother);
        sheet.Add(father);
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
        sheet.NewRow();
    }
}
const GalleryPage litters("faces-litters", ShowLitters);

}  // namespace
}  // namespace Tavrine
