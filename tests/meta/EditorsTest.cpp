#include "../scenarios/CardTest.h"
#include "avatars/FaceEditor.h"
#include "avatars/FacePictures.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "avatars/pet/Breeds.h"
#include "content/DogsAndCats.h"
#include "core/saving/SavedDump.h"
#include "data/Countries.h"
#include "data/DogsAndCats.h"
#include "emoji/EmojiHub.h"
#include "meta/CustomLifeConfig.h"
#include "meta/GameVars.h"
#include "scenarios/menus/ScenarioGodModeEdit.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/people/PersonEmojiScript.h"

using namespace Tavrine;
using TYPE = GOD_MODE_ATTRIBUTE_TYPE;

namespace {

GodModeAttribute& SliderOf(GodModeAttributes& attributes, TYPE type) {
    return attributes.at(std::ranges::find(attributes, type, &GodModeAttribute::Type) - attributes.begin());
}

std::vector<std::string> NamesOf(const GodModeAttributes& attributes) {
    std::vector<std::string> names;
    for (const GodModeAttribute& attribute : attributes) names.push_back(attribute.Name);
    return names;
}

// ---- "Edit"

class GodMode : public CardTest {
protected:
    // The face as any list would show it now.
    static const RodazurFaceContainer& FaceOf(const SimPerson& person) {
        EmojiHub::EmojiForPersonAndShowSkullAfterDeath(person, false);
        return person.EmojiScript->Face();
    }
    GodModeConfig& Copy() const { return *static_cast<const ScenarioGodModeEdit&>(Shown()).CurrentConfig; }
};

TEST_F(GodMode, NeitherACancelNorASaveWithoutAChangeLeavesATrace) {
    SimPerson& ann = Ann();
    SimSuperPet& neighbor = Sample::NewAdult(GENDER::MALE);
    ann.Att_health = neighbor.Att_health = 50.5f;
    ann.Att_homo = 16;
    FaceOf(ann);
    EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(neighbor, false, false);
    const std::string before = SavedDump::Write(Life());

    for (const Card& card : {ScenarioRegistry::Make("ScenarioGodModePersonEdit", &ann),
                             ScenarioRegistry::Make("ScenarioGodModeSuperPetEdit", &neighbor)}) {
        Show(card);
        Copy().UpdateWithNames("Other", "Name");
        for (GodModeAttribute& attribute : Copy().Attributes) attribute.Value = 3;
        const auto editor = Copy().EditFace();
        editor->Randomize();
        Copy().LookText = editor->GetData();
        Copy().Face();
        Close();
        EXPECT_TRUE(SavedDump::Write(Life()) == before) << "cancelled";

        Show(card);
        Copy().UpdateWithNames(Copy().FirstName, Copy().LastName.value_or(""));
        Copy().LookText = Copy().EditFace()->GetData();
        Copy().SaveChanges();
        Close();
        EXPECT_TRUE(SavedDump::Write(Life()) == before) << "saved";
    }
}

TEST_F(GodMode, SaveWritesWhatWasChangedAndTheHeroNotices) {
    SimPerson& ann = Ann();
    ann.Att_health = 50.5f;
    ann.Att_homo = 16;
    ann.Sexuality = SEXUALITY::BI;
    const auto config = GodModeConfig::Of(ann);
    config->UpdateWithNames("mary  jane", "mcdonald");
    SliderOf(config->Attributes, TYPE::KINDNESS).Value = 5;
    EXPECT_EQ(config->Face()->GetMood(), MOOD::ANGRY);
    config->SaveChanges();
    EXPECT_EQ(ann.Name.FirstName + " " + ann.Name.LastName, "Mary Jane McDonald");
    EXPECT_EQ(ann.Att_kindness, 5);
    EXPECT_EQ(FaceOf(ann).GetMood(), MOOD::ANGRY);
    EXPECT_EQ(ann.Att_health, 50.5f);
    EXPECT_EQ(ann.Att_homo, 16);
    EXPECT_NE(Log().find("Mary Jane"), std::string::npos);
    EXPECT_EQ(Home().Name, "McDonald Residence");
    ann.HumanType = HUMAN_TYPE::SHELTER_EMPLOYEE;
    config->UpdateWithNames("Mary", "Syed");
    config->SaveChanges();
    EXPECT_NE(Log().find("helter employee M"), std::string::npos) << Log();

    SimSuperPet& neighbor = Sample::NewAdult(GENDER::MALE);
    const auto animal = GodModeConfig::Of(neighbor);
    SliderOf(animal->Attributes, TYPE::STRENGTH).Value = 0;
    animal->SaveChanges();
    EXPECT_EQ(neighbor.GetMaxFightingAttribute(), 0);
}

TEST_F(GodMode, TheSlidersAndWordsFitWhoeverIsEdited) {
    SimPerson& ann = Ann();
    ann.Age = 18;
    EXPECT_EQ(NamesOf(GodModeConfig::Of(ann)->Attributes),
              (Strings{"Craziness", "Happiness", "Health", "Kindness", "Looks", "Sexuality", "Smarts"}));
    ann.Age = 17;
    EXPECT_EQ(NamesOf(GodModeConfig::Of(ann)->Attributes),
              (Strings{"Craziness", "Happiness", "Health", "Kindness", "Looks", "Smarts"}));
    EXPECT_EQ(
        NamesOf(GodModeConfig::Of(Hero())->Attributes),
        (Strings{"Cuteness", "Happiness", "Health", "Homosexuality", "Respect", "Smarts", "Strength", "Willpower"}));

    SimSuperPet& puppy = Sample::NewAdult(GENDER::FEMALE);
    puppy.Name.Name = "Bean";
    puppy.Age = 3;
    puppy.LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::CISGENDER;
    Show(ScenarioRegistry::Make("ScenarioGodModeSuperPetEdit", &puppy));
    EXPECT_EQ(Shown().Title + ": " + Body(), "Edit Dog: Edit Bean, a female puppy.");
    EXPECT_EQ(NamesOf(Copy().Attributes), (Strings{"Aggression", "Craziness", "Cuteness", "Happiness", "Health",
                                                   "Respect", "Smarts", "Strength", "Willpower"}));
}

TEST_F(GodMode, TheWordOnTheSexualitySliderIsWhatThePersonBecomes) {
    SimPerson& ann = Ann();
    const struct {
        int Slider;
        const char* Word;
        SEXUALITY Kept;
    } cases[] = {{32, "Straight", SEXUALITY::HETERO}, {33, "Bisexual", SEXUALITY::BI},
                 {65, "Bisexual", SEXUALITY::BI},     {66, "Gay", SEXUALITY::HOMO},
                 {100, "Gay", SEXUALITY::HOMO},       {0, "Straight", SEXUALITY::HETERO}};
    ann.Att_homo = 90;
    ann.Sexuality = SEXUALITY::HOMO;
    for (const auto& [slider, word, kept] : cases) {
        const auto config = GodModeConfig::Of(ann);
        SliderOf(config->Attributes, TYPE::HOMO).Value = slider;
        EXPECT_EQ(SliderOf(config->Attributes, TYPE::HOMO).ValueString(), word);
        config->SaveChanges();
        EXPECT_EQ(ann.Sexuality, kept) << slider;
        EXPECT_EQ(SliderOf(GodModeConfig::Of(ann)->Attributes, TYPE::HOMO).ValueString(), word) << slider;
    }
}

TEST_F(GodMode, TheFaceInTheMirrorIsTheFaceThatIsKept) {
    SimPerson& ann = Ann();
    for (int round = 0; round < 60; round++) {
        ann.Age = round * 3 / 2;
        ann.Att_kindness = round % 3 ? 80 : 5;
        ann.EmojiScript = Life().Objects.Make<PersonEmojiScript>(round % 7, GENDER(round % 2), ann.Age, MOOD::HAPPY,
                                                                 nullptr, true, std::to_string(round));
        ann.PlaceOfResidence->SetCountry(*DataHub::GetCountryForCountryCode("ie"));
        const auto config = GodModeConfig::Of(ann);
        const auto editor = config->EditFace();
        editor->Randomize();
        config->LookText = editor->GetData();
        config->SaveChanges();
        EXPECT_EQ(FaceOf(ann).Layers(), editor->Face().Layers()) << round;
        PersonEmojiScript read(ann.EmojiScript->SaveDataString);
        read.EmojiStringForPerson(ann);
        EXPECT_EQ(read.Face().Layers(), editor->Face().Layers()) << round;

        for (ann.Age++; FaceOf(ann).GetStage() == editor->Face().GetStage() && ann.Age < 100; ann.Age++)
            EXPECT_EQ(FaceOf(ann).Layers(), editor->Face().Layers()) << round << " at " << ann.Age;
        for (const int feature : {FEATURE::IRIS, FEATURE::SKIN})
            EXPECT_EQ(FaceOf(ann).GetColorForFeature(feature), editor->Face().GetColorForFeature(feature)) << round;
    }
}

TEST_F(GodMode, NewHairTakesOffAHatButAHijabComesBack) {
    SimPerson& ann = Ann();
    game.GameVars.SettingThirdPersonAccessories = true;
    for (const bool wearsHijab : {false, true}) {
        ann.EmojiScript = Life().Objects.Make<PersonEmojiScript>(2, GENDER::FEMALE, 40, MOOD::HAPPY, nullptr, false);
        ann.PlaceOfResidence->SetCountry(*DataHub::GetCountryForCountryCode(wearsHijab ? "ir" : "ie"));
        ann.AccessoryHeadwearIndex = ann.AccessorySunglassesIndex = 1;
        const auto config = GodModeConfig::Of(ann);
        const auto editor = config->EditFace();
        EXPECT_EQ(editor->Features,
                  (std::vector<int>{FEATURE::IRIS, FEATURE::SKIN, FEATURE::EYEBROWS, FEATURE::HAIR, FEATURE::GLASSES}));
        editor->PushDirection(1, FEATURE::HAIR);
        config->LookText = editor->GetData();
        EXPECT_EQ(static_cast<const RodazurFaceContainer&>(*config->Face()).GetShowingHijab(), wearsHijab);
        config->SaveChanges();
        EXPECT_EQ(ann.AccessoryHeadwearIndex, 0);
        EXPECT_EQ(ann.AccessorySunglassesIndex, 1);
    }
}

// ---- Faces

TEST(FaceEditor, StylesGoRoundAndTheEyesStayPut) {
    const std::string look = RodazurFaceContainer(3, 1, GENDER::FEMALE, 30, MOOD::SAD, nullptr, false).GetData();
    const auto editor = FaceEditor::OfPerson(look);
    for (int step = 0; step < 12; step++) editor->PushDirection(-1, FEATURE::EYEBROWS);
    EXPECT_EQ(editor->GetData(), look) << "twelve shapes, in its own mood";

    const auto nose = [&] {
        const Engine::PicturePtr picture = FacePictures::DrawInPlace(editor->Face(), 200);
        return std::vector(&picture->Pixels()[135 * 200 + 90], &picture->Pixels()[135 * 200 + 110]);
    };
    const std::vector<uint32_t> before = nose();
    for (int step = 0; step < 15; step++) {
        editor->PushDirection(1, FEATURE::HAIR);
        EXPECT_EQ(nose(), before) << step;
    }
}

TEST(FaceEditor, APersonGetsTheColourThatIsPicked) {
    const std::string look = RodazurFaceContainer(3, 1, GENDER::FEMALE, 30, MOOD::HAPPY, nullptr, false).GetData();
    for (const int feature : {FEATURE::IRIS, FEATURE::SKIN, FEATURE::HAIR}) {
        for (const int index : {0, 1, 2}) {
            const auto editor = FaceEditor::OfPerson(look);
            editor->ChangeToColorIndexForFeature(index, feature);
            EXPECT_EQ(FaceEditor::OfPerson(editor->GetData())->GetColorIndexForFeature(feature), index) << feature;
        }
    }
}

TEST(FaceEditor, EveryColourOfAnAnimalIsKeptAtBothAges) {
    for (const SUPER_PET_TYPE species : {SUPER_PET_TYPE::DOG, SUPER_PET_TYPE::CAT}) {
        const std::string look = VodozoFaceContainer(1, VODOZO_MOOD::ANGRY, 5, species, 3).GetData();
        const std::vector<int> features = FaceEditor::OfAnimal(look)->Features;
        EXPECT_EQ(features.size(), species == SUPER_PET_TYPE::CAT ? 4u : 3u);
        for (const int feature : features) {
            const auto editor = FaceEditor::OfAnimal(look);
            for (int index = 0; index < std::ssize(editor->GetPaletteColorsForFeature(feature)); index++) {
                editor->ChangeToColorIndexForFeature(index, feature);
                VodozoFaceContainer kept;
                kept.SetData(editor->GetData());
                const bool isCoat = feature == VODOZO_FEATURE::HEAD || feature == VODOZO_FEATURE::PATTERN;
                EXPECT_EQ(kept.GetPrimaryColorString() == "mixed", isCoat && editor->GetData() != look);
                kept.ExtrapolateDevolutionButKeepCurrentStage(false);
                EXPECT_EQ(FaceEditor::OfAnimal(kept.GetData())->GetColorIndexForFeature(feature), index);
                kept.SetAge(5);
                EXPECT_EQ(kept.Layers(), editor->Face().Layers());
                EXPECT_EQ(kept.GetStyleForFeature(VODOZO_FEATURE::LEFT_EYE),
                          kept.GetStyleForFeature(VODOZO_FEATURE::RIGHT_EYE));
            }
        }
    }
}

// ---- The custom life

using CustomLife = CardTest;

TEST_F(CustomLife, ExactlyThatAnimalIsBorn) {
    const auto breeds = CustomLifeConfig::Breeds();
    for (int round = 0; round < 8; round++) {
        CustomLifeConfig config;
        config.UpdateWithNames("sir  reginald");
        config.UpdateWithBreed(*breeds[round * (breeds.size() - 1) / 7]);
        config.UpdateWithGender(GENDER(round / 4));
        config.UpdateWithCountry(*DataHub::GetCountryForCountryCode("pt"));
        config.City = "Nowhere Much";
        config.Habitat = HABITAT(round % 4 + 1);
        GodModeAttributes attributes = config.Attributes;
        EXPECT_EQ(NamesOf(attributes), (Strings{"Cuteness", "Discipline", "Happiness", "Health", "Karma", "Smarts",
                                                "Strength", "Willpower"}));
        SliderOf(attributes, TYPE::STRENGTH).Value = 0;
        config.UpdateWithAttributes(attributes);
        config.StartCustomLife();

        EXPECT_EQ(Hero().Name.Name, "Sir Reginald");
        EXPECT_EQ(Hero().PetType(), config.Breed);
        EXPECT_EQ(Hero().Gender, config.Gender);
        EXPECT_EQ(Hero().PlaceOfResidence->City + Hero().PlaceOfResidence->CountryCode, "Nowhere Muchpt");
        EXPECT_EQ(Home().HabitatType, config.Habitat);
        for (const auto& [type, value] : {std::pair{TYPE::HAPPINESS, Hero().Att_happiness},
                                          {TYPE::HEALTH, Hero().Att_health},
                                          {TYPE::INTELLIGENCE, Hero().Att_intelligence},
                                          {TYPE::APPEARANCE, Hero().Att_appearance},
                                          {TYPE::KARMA, Hero().Att_karma},
                                          {TYPE::DISCIPLINE, Hero().Att_discipline},
                                          {TYPE::WILLPOWER, Hero().Att_willpower},
                                          {TYPE::STRENGTH, Hero().GetMaxFightingAttribute()}})
            EXPECT_EQ(value, GetValueForAttribute(attributes, type)) << static_cast<int>(type);
    }
}

TEST_F(CustomLife, TheNewbornHasTheLookThatWasShown) {
    const auto breeds = CustomLifeConfig::Breeds();
    std::set<SUPER_PET_TYPE> species;
    std::set<std::string> coats;
    for (int round = 0; round < 60; round++) {
        CustomLifeConfig config;
        if (round % 3) config.UpdateWithBreed(*breeds[round * 37 % breeds.size()]);
        const auto shown = config.Face().Layers();
        const auto mirror = FaceEditor::OfAnimal(config.LookText);
        EXPECT_EQ(mirror->Face().Layers(), shown) << round;
        if (round % 2) {
            mirror->Randomize();
            config.LookText = mirror->GetData();
        }
        config.UpdateWithGender(GENDER(round / 4 % 2));
        config.UpdateWithCountry(*DataHub::GetCountryForCountryCode("pt"));
        config.UpdateWithBreed(*config.Breed);
        EXPECT_EQ(config.Face().Layers(), mirror->Face().Layers()) << round;
        config.StartCustomLife();

        VodozoFaceContainer born = Hero().EmojiScript->Face();
        EXPECT_EQ(born.GetStage(), 0);
        born.SetAge(5);
        born.SetMood(config.Face().GetMood());
        EXPECT_EQ(born.Layers(), config.Face().Layers()) << round << ": " << config.Breed->Breed;
        species.insert(config.Breed->SuperPetType);
        coats.insert(born.GetPrimaryColorString());
    }
    EXPECT_EQ(species.size(), 2u);
    EXPECT_GT(coats.size(), 4u);
}

TEST_F(CustomLife, AChoiceUndoesOnlyWhatNoLongerFits) {
    CustomLifeConfig config;
    std::set<std::string> names;
    for (int round = 0; round < 20; round++) {
        config.UpdateWithGender(GENDER(round % 2));
        names.insert(config.FirstName);
    }
    EXPECT_GT(names.size(), 3u);

    const std::string name = config.FirstName, look = config.LookText;
    config.UpdateWithNames(name);
    config.UpdateWithCountry(*DataHub::GetCountryForCountryCode("ir"));
    EXPECT_EQ(config.FirstName, name);
    EXPECT_EQ(config.LookText, look);
    EXPECT_EQ(std::ranges::count(config.Country->GetCitiesArray(), config.City), 1);

    const auto breeds = CustomLifeConfig::Breeds();
    config.UpdateWithBreed(*(config.Breed == breeds[0] ? breeds[1] : breeds[0]));
    EXPECT_NE(config.LookText, look);
}

TEST_F(CustomLife, TheDiceShowBothSpeciesAndEveryHome) {
    std::map<SUPER_PET_TYPE, int> species;
    std::map<HABITAT, int> homes;
    CustomLifeConfig config;
    for (int i = 0; i < 300; i++) {
        config.RandomizeCustomLifeWithSkew(false);
        species[config.Breed->SuperPetType]++;
        homes[config.Habitat]++;
    }
    EXPECT_GT(species[SUPER_PET_TYPE::DOG], species[SUPER_PET_TYPE::CAT]);
    EXPECT_GT(species[SUPER_PET_TYPE::CAT], 50);
    EXPECT_EQ(homes.size(), 4u);
}

TEST(BreedPictures, ShowTheColoursThatABreedIsKnownBy) {
    for (const SUPER_PET_TYPE species : {SUPER_PET_TYPE::DOG, SUPER_PET_TYPE::CAT}) {
        for (int breed = 0; breed < Breeds::CountOf(species); breed++) {
            const Breeds::TypicalColours typical = Breeds::TypicalOf(species, breed);
            EXPECT_LT(typical.Coat, std::ssize(Breeds::CoatsOf(species, breed))) << "its word in breeds.csv: " << breed;
            EXPECT_LT(typical.Eyes, 7) << "their colour in breeds.csv: " << breed;
        }
    }
    constexpr int Blue = 0, Brown = 1, Golden = 2;
    for (const auto& [key, eyes, coat] :
         {std::tuple("cat14", Blue, "cream"), {"cat10", Golden, "brown"}, {"dog1", Brown, "yellow"}}) {
        const VodozoFaceContainer face = CustomLifeConfig::FaceOfBreed(*DataHub::GetSuperPetTypeForIndex(key));
        EXPECT_EQ(face.GetEyeColor(), eyes) << key;
        EXPECT_EQ(face.GetPrimaryColorString(), coat);
    }
}

}  // namespace
