/*
 * Lets the player edit a person or animal of the running life by way of a copy. A config takes the
 * attributes, names and look out of its subject, and NoteOriginal then keeps a snapshot of them.
 * The editor changes only the config, whose texts and face already show the new state. SaveChanges
 * compares with the snapshot, has the subclass write the differences back and adds a line to the
 * life's log. The two subclasses differ in which sliders they offer and how they write them, and
 * both hold a reference to their subject, which must outlive them.
 */
#include "meta/GodModeConfig.h"

#include <algorithm>

#include "avatars/FaceEditor.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "core/text/TypedNames.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "data/Things.h"
#include "emoji/EmojiHub.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using GameReference::AddIndefiniteArticleToString;
using TYPE = GOD_MODE_ATTRIBUTE_TYPE;

// A missing attribute reads as 0, just like one that stands at 0. Callers that must tell the two
// apart have to look into the list themselves.
int GetValueForAttribute(const GodModeAttributes& attributes, TYPE type) {
    const auto found = std::ranges::find(attributes, type, &GodModeAttribute::Type);
    return found == attributes.end() ? 0 : found->Value;
}

// Has to be the last step of a subclass's constructor, because whatever is filled in later would
// differ from the snapshot and count as an edit. Sorting comes first so that the snapshot has the
// same order.
void GodModeConfig::NoteOriginal() {
    std::ranges::sort(Attributes, {}, &GodModeAttribute::Name);
    original = *this;
}

void GodModeConfig::UpdateWithNames(const std::string& firstName, const std::string& lastName) {
    // The naming rules are only applied to a name that was changed, so one that breaks them
    // already survives an edit of something else.
    if (firstName != FirstName) FirstName = GameReference::ForceNameRulesInString(firstName);
    // Animals have no LastName, and whatever is passed for it is ignored.
    if (!LastName || lastName == *LastName) return;
    LastName =
        GameReference::ForceCapitalizeFirstCharacterAfterMcInString(GameReference::ForceNameRulesInString(lastName));
}

std::string GodModeConfig::StringForEditAppearanceBody() const {
    return "Edit " + Whom(2, true) + " appearance!";
}

std::string GodModeConfig::StringForEditAttributesBody() const {
    return "Edit " + Whom(2, true) + " attributes!";
}

void GodModeConfig::SaveChanges() {
    // Without an edit there is no line in the log either.
    if (!IsEdited()) return;
    // A slider shows less than the life knows: one that wasn't moved must not round anything.
    for (const GodModeAttribute& attribute : Attributes)
        if (attribute.Value != GetValueForAttribute(original.Attributes, attribute.Type)) WriteAttribute(attribute);
    if (LookText != original.LookText) {
        // Built anew from the edited LookText, and for a person with the mood that the edited
        // sliders give, so it doesn't touch the face in the life until WriteLook.
        const std::unique_ptr<FaceContainer> face = Face();
        face->ExtrapolateDevolutionButKeepCurrentStage(true);
        WriteLook(*face);
    }
    WriteNames();

    // Whom goes by the names in the config, so the log already uses the new ones.
    const std::string whom = Whom(1, false);
    const std::string line = GameReference::PickRandom<std::string>(
        {whom + " seems different.", "There is something off about " + whom + " lately.",
         whom + " seems like a whole different " + KindString() + ".", "Something happened to " + whom + ".",
         "I'm not sure what's gotten into " + whom + " lately."});
    LifeLog& log = GameManager::Inst().Life->LifeLog;
    log.QueueBlankLine();
    // Two of the five lines open with whom, which needn't begin with a capital.
    log.Log(GameReference::CapitalizeFirstLetterOfSentenceString(line));
}

namespace {

// Ties an attribute to its label and to the member that holds it, so that one table serves both
// filling the sliders and writing them back.
template <class Who>
struct Slider {
    TYPE Type;
    const char* Name;
    float Who::*Field;
};

template <class Who, size_t Count>
const Slider<Who>& SliderFor(const Slider<Who> (&sliders)[Count], TYPE type) {
    // There is no check for a miss: the type must have a row in the table. That is why the
    // person's HOMO, which has none, is handled before this is called.
    return *std::ranges::find(sliders, type, &Slider<Who>::Type);
}

// What the life would call somebody by other names.
template <class Who, class Names>
std::string CallBy(Names names, Who& who, int pointOfView, bool possessive) {
    // Lends the new names to the real object for a single question and then swaps the old ones
    // back. The relationship wording thus comes from the life itself, and the names stay unchanged
    // until WriteNames.
    std::swap(who.Name, names);
    std::string whom = who.RelationshipStatusStringForPointOfViewAndIsPossessive(pointOfView, possessive);
    std::swap(who.Name, names);
    return whom;
}

std::string GenderWord(GENDER gender) {
    return gender == GENDER::MALE ? "male" : "female";
}

// ---- Persons

constexpr Slider<SimPerson> PersonSliders[] = {{TYPE::HAPPINESS, "Happiness", &SimPerson::Att_happiness},
                                               {TYPE::HEALTH, "Health", &SimPerson::Att_health},
                                               {TYPE::INTELLIGENCE, "Smarts", &SimPerson::Att_intelligence},
                                               {TYPE::APPEARANCE, "Looks", &SimPerson::Att_appearance},
                                               {TYPE::CRAZINESS, "Craziness", &SimPerson::Att_craziness},
                                               {TYPE::KINDNESS, "Kindness", &SimPerson::Att_kindness}};

// Each has a third of the slider "Sexuality", though not of the attribute behind it.
constexpr struct Leaning {
    // The slider's ranges and the game's each cover 0 to 100 without a gap, in the same order.
    // LeaningAt relies on that, as it only looks at the upper ends.
    SEXUALITY Sexuality;
    const char* Word;
    int FirstOnSlider, LastOnSlider;
    int FirstInGame, LastInGame;
} Leanings[] = {{SEXUALITY::HETERO, "Straight", 0, 32, 0, 15},
                {SEXUALITY::BI, "Bisexual", 33, 65, 16, 40},
                {SEXUALITY::HOMO, "Gay", 66, 100, 41, 100}};

// The member pointer picks the scale, and the scale matters: 20 is "Straight" on the slider but
// "Bisexual" in the game. Whatever lies above the second bound falls to the last row.
const Leaning& LeaningAt(int value, int Leaning::*last) {
    return value <= Leanings[0].*last ? Leanings[0] : value <= Leanings[1].*last ? Leanings[1] : Leanings[2];
}

std::string SexualityOverrideForValue(int sliderValue) {
    return LeaningAt(sliderValue, &Leaning::LastOnSlider).Word;
}

int ConvertToSliderValueFromGameValue(int game) {
    // Three straight pieces, whose ends don't quite agree with the table. The clamp below makes
    // the table win: a game value of 40 gives 67, which would read "Gay", but belongs to
    // "Bisexual" and so becomes 65.
    const float slider = game <= 15 ? game * 2.2f : game < 40 ? 33 + (game - 15) * 1.32f : 67 + (game - 40) * 0.55f;
    const Leaning& leaning = LeaningAt(game, &Leaning::LastInGame);
    return std::clamp(static_cast<int>(slider), leaning.FirstOnSlider, leaning.LastOnSlider);
}

int ConvertToGameValueFromSliderValue(int slider) {
    // The way back, with the same clamp: slider 33 comes to about 15, which is still "Straight" in
    // the game, and is raised to 16. Fractions are cut off, so a round trip can drift: slider 50
    // gives 27, and 27 gives slider 48. SaveChanges therefore leaves an unmoved slider alone.
    const float game = slider <= 33   ? slider * 0.45454547f
                       : slider <= 67 ? 15 + (slider - 33) * 0.75757575f
                                      : 40 + (slider - 67) * 1.8181819f;
    const Leaning& leaning = LeaningAt(slider, &Leaning::LastOnSlider);
    return std::clamp(static_cast<int>(game), leaning.FirstInGame, leaning.LastInGame);
}

// Edits a person. All sliders but "Sexuality" show the attribute itself with its fraction cut off.
class GodModePersonConfig final : public GodModeConfig {
public:
    explicit GodModePersonConfig(SimPerson& person) : person(person) {
        EmojiHub::EmojiForPersonAndShowSkullAfterDeath(person, false);  // brings the face up to date
        FirstName = person.Name.FirstName;
        LastName = person.Name.LastName;
        // Must be read after the EmojiHub call above, or the snapshot would hold an outdated face.
        LookText = person.EmojiScript->GetData();
        for (const auto& [type, name, field] : PersonSliders)
            Attributes.push_back({type, name, static_cast<int>(person.*field)});
        // Younger people get no such slider, and as SaveChanges only walks the sliders present,
        // their attribute stays untouched.
        if (person.Age >= ADULT_AGE) {
            const int value = ConvertToSliderValueFromGameValue(static_cast<int>(person.Att_homo));
            // The function makes the slider show a word instead of the number.
            Attributes.push_back({TYPE::HOMO, "Sexuality", value, SexualityOverrideForValue});
        }
        HisOrHer = person.PronounStringForType(PRONOUN_TYPE::HIS_HER);
        NoteOriginal();
    }

    std::string StringForEditMainBody() const override {
        const std::string gender = GenderWord(person.EffectiveGender());
        const std::string what =
            person.Age == 0 ? gender + " baby" : std::to_string(person.Age) + "-year-old " + gender;
        return "Edit " + Whom(2, false) + ", " + AddIndefiniteArticleToString(what) + ".";
    }

    std::unique_ptr<FaceContainer> Face() const override {
        auto face = std::make_unique<RodazurFaceContainer>();
        face->SetData(LookText);
        // The mood follows the sliders as they stand now, so the face reacts before anything is
        // saved.
        face->SetMood(PersonEmojiScript::MoodWithTemper(person, {.Happiness = WillBe(TYPE::HAPPINESS),
                                                                 .Kindness = WillBe(TYPE::KINDNESS),
                                                                 .Craziness = WillBe(TYPE::CRAZINESS)}));
        return face;
    }

    std::unique_ptr<FaceEditor> EditFace() const override { return FaceEditor::OfPerson(Face()->GetData()); }

    SimPersonName RandomNames() const override {
        // Both pointers are followed unchecked, so the person needs a place of residence with a
        // country.
        const DataCountry& country = *person.PlaceOfResidence->Country();
        return {.FirstName = country.GetRandomFirstNameForGender(person.EffectiveGender()),
                .LastName = country.GetRandomLastNameAndCanBeCustom(false)};
    }

private:
    // An unmoved slider yields the exact attribute and a moved one its new value. With a happiness
    // of 72.6 the slider shows 72: left there, the mood is worked out from 72.6, and moved to 80,
    // from 80.
    float WillBe(TYPE type) const {
        const int value = GetValueForAttribute(Attributes, type);
        return value == GetValueForAttribute(Original().Attributes, type) ? person.*SliderFor(PersonSliders, type).Field
                                                                          : value;
    }

    std::string Whom(int pointOfView, bool possessive) const override {
        // Starts from a copy of the whole name, so that any part of it the editor doesn't offer is
        // kept.
        auto names = person.Name;
        names.FirstName = FirstName;
        names.LastName = *LastName;
        return CallBy(names, person, pointOfView, possessive);
    }

    std::string KindString() const override { return "person"; }

    void WriteAttribute(const GodModeAttribute& attribute) override {
        if (attribute.Type != TYPE::HOMO) {
            person.*SliderFor(PersonSliders, attribute.Type).Field = attribute.Value;
            return;
        }
        // The slider's value is converted, unlike the others, which are stored as they are.
        person.Att_homo = ConvertToGameValueFromSliderValue(attribute.Value);
        // Somebody undecided stays so, even though the attribute behind it has changed.
        if (person.Sexuality != SEXUALITY::UNDECIDED)
            person.Sexuality = LeaningAt(attribute.Value, &Leaning::LastOnSlider).Sexuality;
    }

    // Whoever has had something taken off wears just what the editor showed.
    void WriteLook(const FaceContainer& face) override {
        // Compares with the face still in the life, so it has to come before
        // SetDataWithImageUpdate replaces that. If the accessories are the same, the three indexes
        // keep what they had.
        const bool isUndressed = face.Attributes.Accessories != person.EmojiScript->Face().Attributes.Accessories;
        for (const auto& [type, index] : {std::pair{ACCESSORY::HEADWEAR, &person.AccessoryHeadwearIndex},
                                          {ACCESSORY::SUNGLASSES, &person.AccessorySunglassesIndex},
                                          {ACCESSORY::MASK, &person.AccessoryMaskIndex}})
            if (isUndressed) *index = face.GetAccessoryStyleForType(static_cast<int>(type));
        person.EmojiScript->SetDataWithImageUpdate(face.GetData(), true);
    }

    void WriteNames() override {
        // Runs on every save with an edit, even if only a slider moved; the names are then simply
        // the same as before.
        person.Name.FirstName = FirstName;
        person.Name.LastName = *LastName;
        // A home bears its owners' names.
        auto* home = dynamic_cast<SimHabitatHousehold*>(GameManager::Inst().Life->Habitat);
        // The cast gives null for any other habitat. The refresh must follow both assignments, or
        // the home would be named after the old names.
        if (home) home->RefreshHabitatName();
    }

    SimPerson& person;
};

// ---- Dogs and cats

constexpr Slider<SimSuperPet> AnimalSliders[] = {{TYPE::HAPPINESS, "Happiness", &SimSuperPet::Att_happiness},
                                                 {TYPE::HEALTH, "Health", &SimSuperPet::Att_health},
                                                 {TYPE::INTELLIGENCE, "Smarts", &SimSuperPet::Att_intelligence},
                                                 {TYPE::APPEARANCE, "Cuteness", &SimSuperPet::Att_appearance},
                                                 {TYPE::HOMO, "Homosexuality", &SimSuperPet::Att_homo},
                                                 {TYPE::WILLPOWER, "Willpower", &SimSuperPet::Att_willpower},
                                                 {TYPE::KARMA, "Karma", &SimSuperPet::Att_karma},
                                                 {TYPE::DISCIPLINE, "Discipline", &SimSuperPet::Att_discipline},
                                                 {TYPE::CRAZINESS, "Craziness", &SimSuperPet::Att_craziness},
                                                 {TYPE::RESPECT, "Respect", &SimSuperPet::Att_respect},
                                                 {TYPE::AGGRESSION, "Aggression", &SimSuperPet::Att_aggression},
                                                 {TYPE::STRENGTH, "Strength", &SimSuperPet::MaxFightingAttribute}};

// Edits a dog or cat, which has a single name and no LastName. No slider here needs converting, so
// each type is written through the table.
class GodModeSuperPetConfig final : public GodModeConfig {
public:
    explicit GodModeSuperPetConfig(SimSuperPet& animal) : animal(animal) {
        EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(animal, false, false);
        FirstName = animal.Name.Name;
        LookText = animal.EmojiScript->GetData();
        for (const auto& [type, name, field] : AnimalSliders) {
            // Strength is asked of the animal and not taken from the field, which the table names
            // only as the place to write to.
            const float value = type == TYPE::STRENGTH ? animal.GetMaxFightingAttribute() : animal.*field;
            if (Offers(type)) Attributes.push_back({type, name, static_cast<int>(value)});
        }
        HisOrHer = animal.PronounStringForType(PRONOUN_TYPE::HIS_HER);
        NoteOriginal();
    }

    std::string StringForEditMainBody() const override {
        using enum SUPER_PET_RELATIONSHIP_TYPE;
        static constexpr std::pair<SUPER_PET_RELATIONSHIP_TYPE, const char*> Relations[] = {
            {NORMAL, ""}, {MATE, "your mate, "}, {OFFSPRING, "your offspring, "}};
        // For a mate this gives "Edit your mate, Rex, " and then the description with its article;
        // a normal relationship adds nothing before the name.
        return std::string("Edit ") + RowIn<Relations>(animal.GetRelationshipType()).second + FirstName + ", " +
               AddIndefiniteArticleToString(Description()) + ".";
    }

    std::unique_ptr<FaceContainer> Face() const override {
        auto face = std::make_unique<VodozoFaceContainer>();
        face->SetData(LookText);
        return face;
    }

    // Starts from LookText as it is, since an animal's face gets no mood here.
    std::unique_ptr<FaceEditor> EditFace() const override { return FaceEditor::OfAnimal(LookText); }

    SimPersonName RandomNames() const override {
        const SimHabitat& home = Surroundings::HeroHome();
        const auto names = Surroundings::NamesForAnimal(home, animal.GetPossibleNamesForHabitat(home.HabitatType));
        // With no name to offer, the present one stays.
        return {.FirstName = names.empty() ? FirstName : names.front()};
    }

private:
    // Karma and discipline are only chosen for a life that is yet to begin.
    bool Offers(TYPE type) const {
        // The player's own animal doesn't get to see these two; the others do.
        if (type == TYPE::CRAZINESS || type == TYPE::AGGRESSION) return &animal != GameManager::Hero();
        if (type == TYPE::HOMO) return animal.IsGrownUp();
        return type != TYPE::KARMA && type != TYPE::DISCIPLINE;
    }

    std::string Description() const {
        const bool isDog = animal.PetType()->SuperPetType == SUPER_PET_TYPE::DOG;
        if (!animal.IsGrownUp()) return GenderWord(animal.EffectiveGender()) + (isDog ? " puppy" : " kitten");
        // Age counts quarters of a year, and the division drops the rest: 14 becomes "3-year-old".
        return std::to_string(animal.Age / 4) + "-year-old " +
               (isDog && animal.Gender == GENDER::FEMALE ? animal.BreedString() + " bitch"
                                                         : animal.GenderString() + " " + animal.BreedString());
    }

    std::string Whom(int pointOfView, bool possessive) const override {
        auto names = animal.Name;
        names.Name = FirstName;
        return CallBy(names, animal, pointOfView, possessive);
    }

    std::string KindString() const override { return animal.AnimalString(); }

    void WriteAttribute(const GodModeAttribute& attribute) override {
        animal.*SliderFor(AnimalSliders, attribute.Type).Field = attribute.Value;
        // The flag goes up only when the slider was moved, as SaveChanges skips the others. It
        // marks the field as set by hand.
        if (attribute.Type == TYPE::STRENGTH) animal.MaxFightingAttributeWasSet = true;
    }

    void WriteLook(const FaceContainer& face) override {
        animal.EmojiScript->SetDataWithImageUpdate(face.GetData(), true);
    }

    void WriteNames() override { animal.Name.Name = FirstName; }

    SimSuperPet& animal;
};

}  // namespace

// Makes an attribute without an animal at hand, with the label from the same table. It doesn't ask
// Offers, so karma and discipline can be had here, but the type must be one of the animal sliders.
GodModeAttribute GodModeAttribute::OfAnimal(TYPE type, int value) {
    return {type, SliderFor(AnimalSliders, type).Name, value};
}

// The config keeps a reference to the person and writes to it in SaveChanges, so it must not
// outlive that person.
std::unique_ptr<GodModeConfig> GodModeConfig::Of(SimPerson& person) {
    return std::make_unique<GodModePersonConfig>(person);
}

std::unique_ptr<GodModeConfig> GodModeConfig::Of(SimSuperPet& animal) {
    return std::make_unique<GodModeSuperPetConfig>(animal);
}

}  // namespace Tavrine
