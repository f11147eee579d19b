#include <gtest/gtest.h>

#include <set>

#include "../world/StreetLife.h"
#include "avatars/FaceDrawing.h"
#include "avatars/FacePictures.h"
#include "avatars/person/PersonPalettes.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "avatars/pet/Breeds.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "data/Things.h"
#include "engine/Resources.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimPerson.h"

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

int VersionOf(const FaceContainer& face, int feature) {
    return FaceSprites::Find(face.Bucket(feature), face.Look()[feature].Sprite)->Version;
}

TEST(FaceDice, ChancesAreAskedOneAfterAnother) {
    const std::pair<std::vector<int>, std::vector<int>> cases[] = {
        {{50, 50}, {75, 25}},       {{50, 12, 38}, {50, 31, 19}}, {{80, 50, 50}, {80, 10, 10}},
        {{25, 50, 0}, {50, 50, 0}}, {{100, 80}, {100, 0}},        {{5}, {100}}};
    FaceDice dice(1);
    for (const auto& [chances, odds] : cases) {
        std::vector<FaceChance> candidates;
        for (const int chance : chances) candidates.push_back({static_cast<int>(candidates.size()), chance});
        std::vector<int> wins(chances.size());
        for (int roll = 0; roll < 10000; roll++) wins.at(dice.PickByChance(candidates))++;
        for (size_t i = 0; i < odds.size(); i++) EXPECT_NEAR(wins[i] / 100.0, odds[i], 2) << chances[0] << ", " << i;
    }
    EXPECT_EQ(dice.PickByChance({{0, 0}, {1, -3}}), -1);
}

TEST(FaceSprites, EveryOneIsDrawnAndNoMoodOrHairTypeLacksAny) {
    for (const FaceKind* kind : {&FaceKind::Persons(), &FaceKind::Pets()})
        for (int place = 0; place < kind->Stages * 2; place++)
            for (int feature = 0; feature < std::ssize(kind->Features); feature++) {
                const FaceBucket& bucket = FaceSprites::Bucket(*kind, place / 2, feature, place % 2);
                std::map<int, unsigned> moodsOfVersion;
                std::set<FACE_HAIR> hair;
                for (const FaceSprite& sprite : bucket) {
                    if (sprite.Number == NoSprite) continue;
                    moodsOfVersion[sprite.Version] |= sprite.Moods;
                    hair.insert(sprite.Hair);
                    const std::string file = std::to_string(100000 + sprite.Number).substr(1) + ".png";
                    EXPECT_TRUE(std::filesystem::exists(Engine::Resources::Path("faces/drawn/small/" + file))) << file;
                }
                for (const auto& [version, moods] : moodsOfVersion)
                    EXPECT_TRUE(moods == 0 || moods == (1u << kind->Moods.size()) - 1) << feature << " " << version;
                if (kind != &FaceKind::Persons() || feature != FEATURE::HAIR) continue;
                EXPECT_TRUE(hair.contains(FACE_HAIR::CURLY) && hair.contains(FACE_HAIR::STRAIGHT)) << place;
            }
}

TEST(PersonFace, AWholeLifeFindsItsSpritesAndReadsBackTheSame) {
    for (uint64_t seed = 0; seed < 200; seed++) {
        RodazurFaceContainer face =
            Stranger(seed, seed % 2 ? GENDER::FEMALE : GENDER::MALE, 0, static_cast<int>(seed % 3));
        const int build = VersionOf(face, FEATURE::SKIN);
        for (const int age : {1, 5, 15, 30, 50, 70, 15, 50}) {
            if (age == 15) face.SetMood((face.GetMood() + 1) % 3);
            face.SetAge(age);
            EXPECT_EQ(VersionOf(face, FEATURE::SKIN), build);
            EXPECT_EQ(VersionOf(face, FEATURE::SKIN_LIGHTING), build);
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

TEST(PersonFace, PlansShowWhenTheirTimeHasCome) {
    using namespace PersonPalettes;
    RodazurFaceContainer man = Stranger(8, GENDER::MALE), woman = Stranger(8, GENDER::FEMALE);
    man.Attributes.WillGoBald = man.Attributes.WillHaveFacialHair = man.Attributes.WillDyeHair = 1;
    man.Attributes.WillShaveHead = 0;
    man.Attributes.AgedHairColorType = AGED_HAIR_COLOR_TYPE::GRAY_STAGE_5;
    woman.Attributes.RequiresHijab = 1;
    for (const int age : {11, 12, 20, 21, 44, 45, 64, 65}) {
        man.SetAge(age);
        woman.SetAge(age);
        const FaceLook& look = man.Look();
        EXPECT_EQ(look[FEATURE::HAIR].Sprite == NoSprite, age >= 45) << age;
        EXPECT_EQ(look[FEATURE::FACIAL_HAIR].Sprite != NoSprite, age >= 21) << age;
        EXPECT_EQ(Holds(DyedHair, look[FEATURE::EYEBROWS].Colour), age >= 21 && age < 65) << age;
        EXPECT_EQ(Holds(GrayHair, look[FEATURE::FACIAL_HAIR].Colour), age >= 65) << age;
        EXPECT_EQ(woman.GetShowingHijab(), age >= 12) << age;
        EXPECT_EQ(woman.IsHidden(FEATURE::HAIR), age >= 12) << age;
    }
}

TEST(PersonFace, ManyMenGoBaldAndNoWomanDoes) {
    int men = 0, women = 0;
    for (uint64_t seed = 0; seed < 100; seed++) {
        men += Stranger(seed, GENDER::MALE).Attributes.WillGoBald;
        women += Stranger(seed, GENDER::FEMALE).Attributes.WillGoBald;
    }
    EXPECT_GT(men, 50);
    EXPECT_EQ(women, 0);
}

TEST(PersonFace, HairIsBlackInAsiaAndStaysSoInTheOtherGenderAndInChildren) {
    using namespace PersonPalettes;
    DataCountry korea;
    korea.Continent = "Asia";
    int black = 0;
    for (uint64_t seed = 0; seed < 100; seed++) {
        RodazurFaceContainer face(seed, 3, GENDER::FEMALE, 30, MOOD::HAPPY, &korea, false);
        const bool isBlack = Holds(BlackHair, face.Look()[FEATURE::HAIR].Colour);
        black += isBlack;
        face.SetColorForFeature(DyedHair[0], FEATURE::HAIR);
        face.SetGender(GENDER::MALE);
        EXPECT_EQ(Holds(BlackHair, (*face.LookOfStage(0))[FEATURE::HAIR].Colour), isBlack) << seed;
        const RodazurFaceContainer child(seed, face, face, GENDER::MALE, false);
        const uint32_t inherited = child.Look()[FEATURE::HAIR].Colour;
        EXPECT_TRUE(Holds(BlackHair, inherited) || Holds(DarkBrownHair, inherited)) << seed;
    }
    EXPECT_GT(black, 85);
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
    RodazurFaceContainer mother(1, 0, GENDER::FEMALE, 0, 0, nullptr, false);
    const RodazurFaceContainer father(2, 6, GENDER::MALE, 60, 0, nullptr, false);
    constexpr int Pigtails = 8;
    mother.SetStyleForFeature(Pigtails, FEATURE::HAIR);
    mother.SetAge(30);
    int between = 0;
    for (uint64_t seed = 0; seed < 300; seed++) {
        const RodazurFaceContainer child(seed, mother, father, seed % 2 ? GENDER::FEMALE : GENDER::MALE, true);
        EXPECT_EQ(child.GetStage(), 0);
        ExpectWhole(child, {FEATURE::SKIN, FEATURE::SKIN_LIGHTING, FEATURE::EYEBROWS});
        for (const RodazurFaceContainer& baby : {child, Stranger(seed, GENDER::MALE)})
            EXPECT_TRUE(baby.Attributes.Gender || VersionOf(baby, FEATURE::HAIR) != Pigtails) << "a boy in pigtails";
        EXPECT_EQ(VersionOf(child, FEATURE::SKIN), VersionOf(seed % 2 ? mother : father, FEATURE::SKIN));
        // Red or blond and black make brown.
        EXPECT_TRUE(Holds(BrownHair, child.Look()[FEATURE::HAIR].Colour));
        between += child.Attributes.SkinType > 0 && child.Attributes.SkinType < 6;
    }
    EXPECT_NEAR(between, 225, 35);  // three in four

    RodazurFaceContainer boy = Stranger(1, GENDER::MALE), saved;
    boy.SetStyleForFeature(Pigtails, FEATURE::HAIR);
    ASSERT_TRUE(saved.SetData(boy.GetData()));
    EXPECT_EQ(VersionOf(saved, FEATURE::HAIR), Pigtails) << "who has them keeps them";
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

TEST(PersonFace, ItFollowsItsPerson) {
    StreetLife life;
    SimPerson person;
    person.HumanType = HUMAN_TYPE::OWNER;
    PersonEmojiScript script(2, GENDER::FEMALE, 0, MOOD::HAPPY, nullptr, false);
    RodazurFaceContainer& face = script.Face();
    face.Attributes.AgeToStartWearingPrescriptionGlasses = 8;
    face.Attributes.AgeToStartWearingPrescriptionContacts = 15;
    for (const int age : {7, 8, 14, 15, 9}) {
        person.Age = age;
        script.EmojiStringForPerson(person);
        EXPECT_EQ(face.Look()[FEATURE::GLASSES].Sprite != NoSprite, age >= 8 && age < 15) << age;
    }
    const struct {
        float Kindness, Happiness;
        int HeroAge, UpsetAt, Mood;
    } cases[] = {{60, 60, 0, -1, MOOD::HAPPY}, {19, 60, 9, -1, MOOD::ANGRY}, {60, 24, 9, -1, MOOD::SAD},
                 {49, 60, 9, 8, MOOD::ANGRY},  {50, 60, 9, 8, MOOD::SAD},    {50, 60, 9, 7, MOOD::HAPPY}};
    for (const auto& [kindness, happiness, heroAge, upsetAt, mood] : cases) {
        person.Att_kindness = kindness, person.Att_happiness = happiness, person.HeroAgeAtLastMadeUpset = upsetAt;
        GameManager::Hero()->Age = heroAge;
        const Engine::PicturePtr picture = FacePictures::Get(script.EmojiStringForPerson(person));
        EXPECT_EQ(face.GetMood(), mood) << kindness << " " << upsetAt;
        EXPECT_EQ(picture->Pixels(), FacePictures::Draw(face, FacePictures::Side)->Pixels());
        EXPECT_EQ(FacePictures::Get(script.EmojiStringForPerson(person)), picture) << "it is drawn once";
    }
    person.AccessoryHeadwearIndex = 1;
    for (const bool alive : {true, false}) {
        person.Alive = alive;
        script.EmojiStringForPerson(person);
        EXPECT_EQ(face.GetAccessoryStyleForType(0), alive) << "nobody is shown dead in a hat";
    }
}

TEST(PersonFace, WhatIsWornIsDrawnAndHidesWhatItCovers) {
    RodazurFaceContainer face = Stranger(4, GENDER::MALE, 30);
    face.SetWearingGlasses(true);
    // From the glasses upwards: glasses, hair, and accessories by their first letter.
    const auto upperLayers = [&](int hat, int sunglasses) {
        face.SetAccessoryStyle(0, hat);
        face.SetAccessoryStyle(1, sunglasses);
        std::string letters;
        for (const FaceLayer& layer : face.Layers())
            if (!layer.Accessory.empty())
                letters += layer.Accessory[0];
            else if (layer.Feature == FEATURE::GLASSES || layer.Feature == FEATURE::HAIR)
                letters += layer.Feature == FEATURE::HAIR ? 'H' : 'G';
        return letters;
    };
    constexpr int Cap = 1, WoolHat = 3, Unknown = 777;
    EXPECT_EQ(upperLayers(0, 0), "GH");
    EXPECT_EQ(upperLayers(WoolHat, 0), "hG");
    EXPECT_EQ(upperLayers(Cap, 0), "Gh");
    EXPECT_EQ(upperLayers(0, 1), "sH");
    EXPECT_EQ(upperLayers(Cap, 1), "sh");
    EXPECT_EQ(upperLayers(Unknown, Unknown), "GH");
    face.SetGender(GENDER::FEMALE);
    face.SetWearingGlasses(true);
    for (const int hat : {Cap, WoolHat}) EXPECT_EQ(upperLayers(hat, 0), "GHh") << "a woman's hair hangs out below";

    const auto expectPicture = [&](int hat, int sunglasses, const std::string& name) {
        upperLayers(hat, sunglasses);
        std::vector<FaceLayer> worn = face.Layers();
        std::erase_if(worn, [](const FaceLayer& layer) { return layer.Accessory.empty(); });
        EXPECT_TRUE(FaceDrawing::Compose(face.Kind, worn, 200)) << name << " is not in accessories.svg";
    };
    for (const DataAccessory& hat : DataHub::AccessoryHeadwearSet) expectPicture(hat.Index, 0, hat.Name);
    for (const DataAccessory& pair : DataHub::AccessorySunglassesSet) expectPicture(0, pair.Index, pair.Name);
}

TEST(PersonFace, DamagedTextsBecomeAFace) {
    const std::string whole = Stranger(3, GENDER::FEMALE, 30).GetData();
    std::vector<std::string> texts = {"",           "a face",
                                      ",",          "0:99[A]1:7,x[H]",
                                      "0:3[A]1:1",  "0:-1,0:1:2[C]99:0:000000",
                                      "4:0[A]5:70", "4:0[A]5:70,0:1:000000"};
    for (size_t cut = 0; cut < whole.size(); cut += 7)
        texts.push_back(whole.substr(0, cut) + "?" + whole.substr(cut + 1));
    for (const std::string& text : texts) {
        PersonEmojiScript person(text);
        SuperPetEmojiScript animal(text);
        ExpectWhole(person.Face(), {FEATURE::SKIN, FEATURE::EYEBROWS});
        ExpectWhole(animal.Face(), {VODOZO_FEATURE::HEAD, VODOZO_FEATURE::LEFT_EYE});
    }
}

TEST(PetFace, LostSpritesAreThoseOfItsBreedAgain) {
    constexpr int Pug = 50;
    const VodozoFaceContainer pug(1, VODOZO_MOOD::NORMAL, 8, SUPER_PET_TYPE::DOG, Pug);
    std::string text = pug.GetData();
    for (size_t at; (at = text.find(":4", text.find(','))) != std::string::npos;) text[at + 1] = '9';
    const SuperPetEmojiScript read(text);
    for (const int feature : {VODOZO_FEATURE::HEAD, VODOZO_FEATURE::MUZZLE, VODOZO_FEATURE::LEFT_EYE})
        EXPECT_EQ(read.Face().Look()[feature].Sprite, pug.Look()[feature].Sprite) << feature;
}

TEST(PetFace, EveryBreedOfTheTablesHasAHead) {
    for (const DataSuperPetType& type : DataHub::SuperPetTypeSet)
        EXPECT_FALSE(Breeds::CoatsOf(type.SuperPetType, Breeds::BreedIndexForBreedString(type.Breed, 0)).empty())
            << type.Breed;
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
                EXPECT_EQ((VersionOf(face, VODOZO_FEATURE::RIGHT_EYE) - 1) % 7, eyes);
                EXPECT_EQ(VersionOf(face, VODOZO_FEATURE::MUZZLE), species == SUPER_PET_TYPE::DOG ? breed + 1 : 0);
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
    }
}

TEST(PetFace, SomeBreedsHaveBlueEyesUnlessThePlayerHasChosenOthers) {
    constexpr int Tabby = 15, Siamese = 13, Husky = 18, Blue = 0, Green = 4;
    VodozoFaceContainer chosen(1, VODOZO_MOOD::NORMAL, 0, SUPER_PET_TYPE::CAT, Siamese);
    chosen.SetEyeColor(Green);
    int blueHuskies = 0;
    for (uint64_t seed = 0; seed < 100; seed++) {
        const VodozoFaceContainer cat(seed, VODOZO_MOOD::NORMAL, 8, SUPER_PET_TYPE::CAT, Siamese),
            tabby(seed, VODOZO_MOOD::NORMAL, 0, SUPER_PET_TYPE::CAT, Tabby);
        VodozoFaceContainer kitten(seed, chosen, tabby, Siamese);
        kitten.SetAge(8);
        EXPECT_EQ(cat.GetEyeColor(), Blue);
        EXPECT_EQ(kitten.GetEyeColor(), Blue);
        blueHuskies +=
            VodozoFaceContainer(seed, VODOZO_MOOD::NORMAL, 0, SUPER_PET_TYPE::DOG, Husky).GetEyeColor() == Blue;
    }
    EXPECT_NEAR(blueHuskies, 79, 14);
    SuperPetEmojiScript read(chosen.GetData(), SUPER_PET_TYPE::CAT, "Siamese cat");
    read.Face().SetAge(8);
    EXPECT_EQ(read.Face().GetEyeColor(), Green);
}

TEST(PetFace, AKittensPadGoesWithItsMaskOrItsFur) {
    constexpr int Tabby = 15, Siamese = 13;
    const int couples[][2] = {{Siamese, Siamese}, {Tabby, Tabby}, {Siamese, Tabby}, {Tabby, Siamese}};
    for (const auto& [one, other] : couples)
        for (uint64_t seed = 0; seed < 40; seed++) {
            VodozoFaceContainer mother(1, 0, 0, SUPER_PET_TYPE::CAT, one), father(2, 0, 0, SUPER_PET_TYPE::CAT, other);
            mother.SetCoat(0);
            father.SetCoat(1);
            const VodozoFaceContainer kitten(seed, mother, father, one);
            const uint32_t fur = kitten.GetColorForFeature(VODOZO_FEATURE::HEAD),
                           mask = kitten.GetColorForFeature(VODOZO_FEATURE::PATTERN),
                           pad = kitten.GetColorForFeature(VODOZO_FEATURE::SNOUT);
            const auto isUsual = [&](const Breeds::Coat& coat) { return coat.Head == fur && coat.Snout == pad; };
            const bool suitsFur = pad == fur || std::ranges::any_of(Breeds::CoatsOf(SUPER_PET_TYPE::CAT, one), isUsual);
            EXPECT_TRUE(one == Siamese ? pad == mask : suitsFur) << one << " " << other << " " << seed;
        }
}

TEST(PetFace, WhoIsDeadLooksCalm) {
    StreetLife life;
    SimSuperPet& rival = *life.AddNeighbor("Rex");
    rival.Age = 40;
    rival.Att_respect = 50;
    rival.HeroRelationshipStrength = 0;
    for (const int mood : {VODOZO_MOOD::ANGRY, VODOZO_MOOD::NORMAL}) {
        SuperPetEmojiScript::Of(rival)->EmojiStringForSuperPet(rival);
        EXPECT_EQ(rival.EmojiScript->Face().GetMood(), mood);
        rival.Alive = false;
    }
}

TEST(PetFace, ANewbornInAParentsWholeCoatIsCalledAsItsBreedCallsThatColour) {
    constexpr int Labrador = 0, Doberman = 20, Maltese = 52;
    const struct {
        int MothersBreed, MothersCoat, FathersBreed, FathersCoat;
        std::string LikeMother, LikeFather;
    } litters[] = {{Labrador, 0, Labrador, 2, "black", "chocolate"},
                   {Labrador, 0, Doberman, 1, "black", "chocolate"},
                   {Labrador, 0, Maltese, 0, "mixed", "white"}};  // no Maltese is black
    for (const auto& litter : litters) {
        VodozoFaceContainer mother(1, 0, 0, SUPER_PET_TYPE::DOG, litter.MothersBreed);
        VodozoFaceContainer father(2, 0, 0, SUPER_PET_TYPE::DOG, litter.FathersBreed);
        mother.SetCoat(litter.MothersCoat);
        father.SetCoat(litter.FathersCoat);
        for (uint64_t seed = 0; seed < 40; seed++) {
            const VodozoFaceContainer pup(seed, mother, father, litter.FathersBreed);
            const auto isLike = [&](const VodozoFaceContainer& parent) {
                return pup.GetColorForFeature(VODOZO_FEATURE::HEAD) ==
                           parent.GetColorForFeature(VODOZO_FEATURE::HEAD) &&
                       pup.GetColorForFeature(VODOZO_FEATURE::PATTERN) ==
                           parent.GetColorForFeature(VODOZO_FEATURE::PATTERN);
            };
            EXPECT_EQ(pup.GetPrimaryColorString(), isLike(mother)   ? litter.LikeMother
                                                   : isLike(father) ? litter.LikeFather
                                                                    : "mixed");
        }
    }
}

TEST(PetFace, ALitterLooksTheSameWhetherItsParentsWereSeenOrNot) {
    std::set<std::string> looks;
    for (const bool seen : {false, true}) {
        StreetLife life;
        SimSuperPet *mother = life.AddNeighbor("Dot"), *father = life.AddNeighbor("Biscuit");
        mother->SuperPetID = "one", father->SuperPetID = "another";
        if (seen) SuperPetEmojiScript::Of(*father)->EmojiStringForSuperPet(*father);
        GameReference::SeedRandom(4);
        looks.insert(SuperPetEmojiScript(mother, father, SUPER_PET_TYPE::DOG, "beagle").GetData());
    }
    EXPECT_EQ(looks.size(), 1u);
}

TEST(PetFace, APupOfMuttsLooksLikeOneOfThem) {
    StreetLife life;
    SimSuperPet* parents[] = {life.AddNeighbor("Dot"), life.AddNeighbor("Biscuit")};
    std::set<int> heads;
    for (const char* who : {"one", "another"}) {
        SimSuperPet& parent = *parents[heads.size()];
        parent.EmojiScript = parent.Home->Make<SuperPetEmojiScript>(SUPER_PET_TYPE::DOG, "mutt", who);
        heads.insert(parent.EmojiScript->Face().Attributes.Breed);
    }
    ASSERT_EQ(heads.size(), 2u);
    std::set<int> litter;
    for (int pup = 0; pup < 20; pup++) {
        GameReference::GetRandomNumber(0, 2);  // the looks depend on where the dice lie
        litter.insert(SuperPetEmojiScript(parents[0], parents[1], SUPER_PET_TYPE::DOG, "mutt").Face().Attributes.Breed);
    }
    EXPECT_EQ(litter, heads);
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

    EXPECT_NEAR(FacePictures::Get(beagle.EmojiForGhostState())->Alpha(100, 100), 148 / 255.0, 0.001);
    EXPECT_EQ(FacePictures::Get(beagle.EmojiForCurrentState())->Pixels(), picture->Pixels());
    EXPECT_NEAR(FacePictures::Get(beagle.EmojiForGhostState())->Alpha(100, 100), 148 / 255.0, 0.001);
}

TEST(PetFace, KeepsItsSpeciesAndBreedWhenItsLooksAreDamaged) {
    for (const SUPER_PET_TYPE species : {SUPER_PET_TYPE::CAT, SUPER_PET_TYPE::DOG}) {
        const VodozoFaceContainer whole(
            1, VODOZO_MOOD::NORMAL, 8, species,
            Breeds::BreedIndexForBreedString(species == SUPER_PET_TYPE::CAT ? "siamese cat" : "pug", 0));
        const std::string text = whole.GetData();
        for (size_t cut = text.find(','); cut < text.size(); cut += 7) {
            const SuperPetEmojiScript read(text.substr(0, cut));
            EXPECT_EQ(read.Face().Attributes.Species, whole.Attributes.Species) << text.substr(0, cut);
            EXPECT_EQ(read.Face().Attributes.Breed, whole.Attributes.Breed) << text.substr(0, cut);
        }
    }
}

}  // namespace
}  // namespace Tavrine
