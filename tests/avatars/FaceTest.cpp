#include <gtest/gtest.h>

#include "avatars/FacePictures.h"
#include "avatars/person/PersonEmojiScript.h"
#include "avatars/person/PersonPalettes.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "avatars/pet/Breeds.h"
#include "avatars/pet/SuperPetEmojiScript.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "core/Random.h"

namespace Tavrine {
namespace {

RodazurFaceContainer Stranger(uint64_t seed, GENDER gender, int age = 0, int mood = MOOD::HAPPY) {
    return RodazurFaceContainer(seed, static_cast<int>(seed % 7), gender, age, mood, nullptr, true);
}

// Layers that a face can't do without, whatever else it wears.
void ExpectWhole(const FaceContainer& face, std::initializer_list<int> features) {
    for (const int feature : features) {
        const int sprite = face.Look()[feature].Sprite;
        EXPECT_TRUE(sprite != NoSprite && FaceSprites::Find(face.Bucket(feature), sprite))
            << "feature " << feature << " at stage " << face.GetStage() << ": " << face.GetData();
    }
}

TEST(PersonFace, AWholeLifeFindsItsSpritesAndReadsBackTheSame) {
    for (uint64_t seed = 0; seed < 200; seed++) {
        RodazurFaceContainer face =
            Stranger(seed, seed % 2 ? GENDER::FEMALE : GENDER::MALE, 0, static_cast<int>(seed % 3));
        for (const int age : {1, 5, 15, 30, 50, 70, 15, 50}) {
            face.SetAge(age);
            ExpectWhole(face, {FEATURE::EYE, FEATURE::IRIS, FEATURE::IRIS_LIGHTING, FEATURE::SKIN,
                               FEATURE::SKIN_LIGHTING, FEATURE::EYEBROWS});
            const int hair = face.Look()[FEATURE::HAIR].Sprite;
            EXPECT_EQ(hair == NoSprite, face.Look()[FEATURE::HAIR_LIGHTING].Sprite == NoSprite);
            for (const int feature : {FEATURE::SKIN_LIGHTING, FEATURE::EYEBROWS})
                EXPECT_TRUE(
                    FaceSprites::Find(face.Bucket(feature), face.Look()[feature].Sprite)->Shows(face.GetMood()));
            RodazurFaceContainer copy;
            ASSERT_TRUE(copy.SetData(face.GetData()));
            EXPECT_EQ(copy.GetData(), face.GetData());
        }
    }
}

TEST(PersonFace, GoingBackInTimeBringsBackTheSameLooks) {
    RodazurFaceContainer face = Stranger(5, GENDER::FEMALE, 30);
    const FaceLook young = face.Look();
    RodazurFaceContainer twin = Stranger(5, GENDER::FEMALE, 30);
    face.SetAge(70);
    twin.SetMood(MOOD::SAD);
    twin.SetAge(70);
    twin.SetMood(MOOD::HAPPY);
    EXPECT_EQ(face.Look(), twin.Look()) << "a mood must not change how somebody grows old";
    face.SetAge(30);
    EXPECT_EQ(face.Look(), young);
}

TEST(PersonFace, AChildTakesAfterItsParents) {
    using namespace PersonPalettes;
    const RodazurFaceContainer mother(1, 0, GENDER::FEMALE, 30, 0, nullptr, false),
        father(2, 6, GENDER::MALE, 60, 0, nullptr, false);
    int between = 0;
    for (uint64_t seed = 0; seed < 300; seed++) {
        const RodazurFaceContainer child(seed, mother, father, seed % 2 ? GENDER::FEMALE : GENDER::MALE, true);
        EXPECT_EQ(child.GetStage(), 0);
        ExpectWhole(child, {FEATURE::SKIN, FEATURE::SKIN_LIGHTING, FEATURE::EYEBROWS});
        // Red or blond and black make brown.
        EXPECT_TRUE(Holds(BrownHair, child.Look()[FEATURE::HAIR].Colour));
        between += child.Attributes.SkinType > 0 && child.Attributes.SkinType < 6;
    }
    EXPECT_NEAR(between, 225, 35);  // three in four
}

TEST(PersonFace, WhoeverChangesGenderHasDoneSoAtEveryAge) {
    RodazurFaceContainer face = Stranger(12, GENDER::MALE, 50);
    face.SetGender(GENDER::FEMALE);
    for (const int age : {50, 30, 15, 5, 1}) {
        face.SetAge(age);
        ExpectWhole(face, {FEATURE::SKIN, FEATURE::EYEBROWS, FEATURE::HAIR});
        EXPECT_EQ(face.Look()[FEATURE::FACIAL_HAIR].Sprite, NoSprite);
    }
}

TEST(PersonFace, DamagedTextsBecomeAFace) {
    const std::string whole = Stranger(3, GENDER::FEMALE, 30).GetData();
    std::vector<std::string> texts = {"", "a face", ",", "0:99[A]1:7,x[H]", "0:3[A]1:1", "0:-1,0:1:2[C]99:0:000000"};
    for (size_t cut = 0; cut < whole.size(); cut += 7)
        texts.push_back(whole.substr(0, cut) + "?" + whole.substr(cut + 1));
    for (const std::string& text : texts) {
        PersonEmojiScript person(text);
        SuperPetEmojiScript animal(text);
        ExpectWhole(person.Face(), {FEATURE::SKIN, FEATURE::EYEBROWS});
        ExpectWhole(animal.Face(), {VODOZO_FEATURE::HEAD, VODOZO_FEATURE::LEFT_EYE});
    }
}

TEST(PetFace, EveryBreedGrowsUpWithItsOwnMuzzleAndEyes) {
    for (const SUPER_PET_TYPE species : {SUPER_PET_TYPE::CAT, SUPER_PET_TYPE::DOG})
        for (int breed = 0; breed < Breeds::CountOf(species); breed++) {
            VodozoFaceContainer face(breed, VODOZO_MOOD::HAPPY, 0, species, breed);
            const int eyes = face.Attributes.EyeColor;
            for (const int mood : {VODOZO_MOOD::SAD, VODOZO_MOOD::ANGRY, VODOZO_MOOD::NORMAL}) {
                face.SetAge(8);
                face.SetMood(mood);
                ExpectWhole(face, {VODOZO_FEATURE::HEAD, VODOZO_FEATURE::PATTERN_LIGHTING, VODOZO_FEATURE::MUZZLE});
                const auto version = [&](int feature) {
                    return FaceSprites::Find(face.Bucket(feature), face.Look()[feature].Sprite)->Version;
                };
                EXPECT_EQ((version(VODOZO_FEATURE::RIGHT_EYE) - 1) % 7, eyes);
                EXPECT_EQ(version(VODOZO_FEATURE::MUZZLE), species == SUPER_PET_TYPE::DOG ? breed + 1 : 0);
                face.SetAge(2);
            }
        }
}

TEST(PetFace, ANewbornHasItsParentsColours) {
    const VodozoFaceContainer mother(1, 0, 8, SUPER_PET_TYPE::DOG, 11), father(2, 0, 8, SUPER_PET_TYPE::DOG, 0);
    for (uint64_t seed = 0; seed < 50; seed++) {
        const VodozoFaceContainer pup(seed, mother, father, seed % 3 == 0 ? 5 : seed % 2 ? 11 : 0);
        for (const int feature : {VODOZO_FEATURE::HEAD, VODOZO_FEATURE::PATTERN}) {
            const uint32_t colour = pup.GetColorForFeature(feature);
            EXPECT_TRUE(colour == mother.GetColorForFeature(feature) || colour == father.GetColorForFeature(feature));
        }
        const std::string parents = (pup.Attributes.Breed == 11 ? mother : father).GetPrimaryColorString();
        EXPECT_EQ(pup.GetPrimaryColorString(), pup.Attributes.ColorGroup == -1 ? "mixed" : parents);
    }
}

TEST(FacePictures, AFaceIsDrawnUnderItsNameAndLeavesTheGamesDiceAlone) {
    GameReference::SeedRandom(4);
    const int next = GameReference::GetRandomNumber(0, 1000000);
    GameReference::SeedRandom(4);
    SuperPetEmojiScript beagle(SUPER_PET_TYPE::DOG, "beagle"), sibling(SUPER_PET_TYPE::DOG, "beagle", "another one");
    const std::string name = beagle.EmojiForCurrentState();
    EXPECT_NE(name, sibling.EmojiForCurrentState());
    const Engine::PicturePtr picture = FacePictures::Get(name);
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture, FacePictures::Get(name));
    EXPECT_EQ(picture->Width(), 200);
    EXPECT_GT(picture->Alpha(100, 100), 0.9f);
    EXPECT_EQ(picture->Alpha(0, 0), 0);
    EXPECT_EQ(GameReference::GetRandomNumber(0, 1000000), next);
    EXPECT_FALSE(FacePictures::Get("house"));
}

}  // namespace
}  // namespace Tavrine
