/*
 * Decides how a person's face looks from stage 0 to 5 and what changes it. The constructor for
 * strangers draws a lifelong plan into Attributes and a baby look, then brings the face to its
 * age. Older, Younger and Swapped derive a new look from the present one through weighted links
 * between sprites, then correct it with shared rules for hair, beard, headgear and glasses. Those
 * rules read stage, gender and hair type from Attributes, which must already describe the look
 * being made. Layers turns the result into what is painted.
 */
#include "avatars/person/RodazurFaceContainer.h"

#include "avatars/person/Accessories.h"
#include "avatars/person/PersonPalettes.h"
#include "avatars/person/RodazurFeatureLinks.h"
#include "core/text/English.h"
#include "data/DataCountry.h"

namespace Tavrine {

using namespace PersonPalettes;

namespace {

// From which stage on a plan shows.
constexpr int StageForFacialHair = 3, StageForDyedHair = 3, StageForShavedHead = 3, StageForBaldness = 4,
              StageForHijab = 2;

bool Suits(FACE_HAIR hair, int hairType) {
    // NONE and HIJAB suit neither hair type.
    return hair == FACE_HAIR::EITHER || hair == (hairType == HAIR_TYPE::CURLY ? FACE_HAIR::CURLY : FACE_HAIR::STRAIGHT);
}

bool LiesIn(std::string_view continent, const DataCountry* country) {
    // No country lies nowhere, so callers fall through to their general case.
    return country && GameReference::FastCompareStringWithString(country->Continent, continent);
}

uint32_t PickHairColor(int skinType, const DataCountry* country, FaceDice& dice) {
    // This comes before the skin type, which then plays no part.
    if (LiesIn("Asia", country)) return dice.Pick(dice.Roll(95) ? BlackHair : DarkBrownHair);
    switch (skinType) {
        case 0:
        case 1:
            // For type 0 red takes 30 of 100, and the remaining 70 are split evenly between blond
            // and brown. For type 1 red takes 10.
            if (dice.Roll(skinType ? 10 : 30)) return dice.Pick(RedHair);
            [[fallthrough]];
        case 2:
            return dice.Pick(Natural(dice.Roll(50) ? BlondHair : BrownHair));
        case 3:
            return dice.Pick(dice.Roll(70) ? DarkBrownHair : BrownHair);
        case 4:
            return dice.Pick(DarkBrownHair);
        case 5:
            return dice.Pick(dice.Roll(25) ? DarkBrownHair : BlackHair);
        default:
            return dice.Pick(BlackHair);
    }
}

uint32_t PickEyeColor(int skinType, FaceDice& dice) {
    const Palette* palette = &BrownEyes;
    if (skinType == 0)
        palette = dice.Roll(50) ? &BlueEyes : &GreenEyes;
    else if (skinType <= 2)
        palette = dice.Roll(33) ? &BlueEyes : dice.Roll(50) ? &GreenEyes : &BrownEyes;
    return dice.Pick(Natural(*palette));
}

void PlanStranger(FaceAttributes& plan, const DataCountry* country, bool canBeCrazy, FaceDice& dice) {
    const bool isMan = plan.Gender == 0;
    const bool middleEast = LiesIn("Middle East", country), asia = LiesIn("Asia", country);
    if (dice.Roll(44)) RodazurFaceContainer::PlanGlasses(plan, dice);
    // The roll is made only for a known country outside the Middle East and Asia; everyone else
    // has straight hair.
    plan.HairType = country && !middleEast && !asia && dice.Roll(isMan ? 17 : 25);
    const int beardOfStraightHaired = middleEast ? (isMan ? 80 : 35) : asia ? (isMan ? 5 : 2) : 30;
    plan.WillHaveFacialHair = dice.Roll(plan.HairType ? (isMan ? 20 : 10) : beardOfStraightHaired);
    if (canBeCrazy) {
        plan.WillShaveHead = dice.Roll(isMan ? 5 : 2);
        // A shaved head and dyed hair exclude each other, as both belong to the same stage.
        if (!plan.WillShaveHead) plan.WillDyeHair = dice.Roll(isMan ? 3 : 5);
    }
    // The second roll is for those whom the first passed over. Of 100 men 40 turn gray at stage 4,
    // 36 at stage 5 and 24 never; of 100 women it is 25, 45 and 30.
    plan.AgedHairColorType = dice.Roll(isMan ? 40 : 25) ? AGED_HAIR_COLOR_TYPE::GRAY_STAGE_4
                             : dice.Roll(60)            ? AGED_HAIR_COLOR_TYPE::GRAY_STAGE_5
                                                        : AGED_HAIR_COLOR_TYPE::NO_CHANGE;
    plan.WillGoBald = isMan && dice.Roll(80);
    plan.RequiresHijab = RodazurFaceContainer::CountryRequiresHijab(country);
}

}  // namespace

void RodazurFaceContainer::PlanGlasses(FaceAttributes& plan, FaceDice& dice) {
    // Glasses start at 5 to 9 or, more often, at 10 to 17.
    plan.AgeToStartWearingPrescriptionGlasses = dice.Roll(25) ? 5 + dice.Below(5) : 10 + dice.Below(8);
    if (!dice.Roll(33)) return;
    const int lenses = 13 + dice.Below(5);
    // Contacts can't come before glasses: with glasses from 16 and lenses drawn as 14, both start
    // at 16. Without this step the contacts age keeps its earlier value.
    plan.AgeToStartWearingPrescriptionContacts = std::max(lenses, plan.AgeToStartWearingPrescriptionGlasses);
}

RodazurFaceContainer::RodazurFaceContainer()
    : RodazurFaceContainer(0, 0, GENDER::MALE, 0, MOOD::HAPPY, nullptr, false) {}

RodazurFaceContainer::RodazurFaceContainer(uint64_t seed, int skinType, GENDER gender, int age, int mood,
                                           const DataCountry* country, bool canBeCrazy)
    : FaceContainer(FaceKind::Persons()) {
    FaceDice dice(seed);
    // Anything but FEMALE is stored as 0, a man.
    Attributes.Gender = gender == GENDER::FEMALE;
    Attributes.SkinType = std::clamp(skinType, 0, 6);
    Attributes.Mood = std::clamp<int>(mood, MOOD::HAPPY, MOOD::ANGRY);
    // The plan must be ready before the look, since the choice of hair below depends on the hair
    // type.
    PlanStranger(Attributes, country, canBeCrazy, dice);

    FaceLook look = UsualLook(0);
    // These features may appear only years later, and their colours are drawn now.
    for (const int feature : {FEATURE::HAIR_ACCESSORY, FEATURE::HEADGEAR, FEATURE::GLASSES})
        look[feature].Colour = dice.Pick(*Kind.Features[feature].Palette);
    look[FEATURE::SKIN].Sprite = AnySprite(FEATURE::SKIN, dice, false);
    look[FEATURE::SKIN].Colour = dice.Pick(SkinTypes[Attributes.SkinType]);
    look[FEATURE::IRIS].Colour = PickEyeColor(Attributes.SkinType, dice);
    const uint32_t hair = PickHairColor(Attributes.SkinType, country, dice);
    for (const int feature : {FEATURE::EYEBROWS, FEATURE::FACIAL_HAIR, FEATURE::HAIR}) look[feature].Colour = hair;

    std::vector<int> styles;
    for (const FaceSprite& sprite : Bucket(FEATURE::HAIR)) {
        // A straight-haired baby may still be bald.
        if (sprite.Number == NoSprite ? Attributes.HairType == HAIR_TYPE::STRAIGHT
                                      : Suits(sprite.Hair, Attributes.HairType))
            styles.push_back(sprite.Number);
    }
    // If no style suits, the usual one stays.
    if (!styles.empty()) look[FEATURE::HAIR].Sprite = dice.Pick(styles);
    ShowMood(look, dice);
    Begin(look);
    // Even an old stranger starts as a baby. Begin must have the first look before the age is set.
    SetAge(age);
}

int RodazurFaceContainer::GetStageForAge(int age) {
    // Each limit opens the next stage: 2 is stage 0, 3 is stage 1, 20 is stage 2, 21 is stage 3,
    // 64 is stage 4 and 65 is stage 5.
    return age < 3 ? 0 : age < 12 ? 1 : age < 21 ? 2 : age < 45 ? 3 : age < 65 ? 4 : 5;
}

// ---- Rules that growing older, growing younger and a change of gender share

// The mouth needs no word here: the skin's lighting follows the skin.
void RodazurFaceContainer::ShowMood(FaceLook& look, FaceDice& dice) const {
    int& brows = look[FEATURE::EYEBROWS].Sprite;
    // The version is carried over, so that the same kind of brows shows the new mood. Brows that
    // this bucket doesn't have fall back to version 0.
    const FaceSprite* present = FaceSprites::Find(Bucket(FEATURE::EYEBROWS), brows);
    brows = SpriteForMood(FEATURE::EYEBROWS, present ? present->Version : 0, dice);
}

void RodazurFaceContainer::ApplyPlans(FaceLook& look, FaceDice& dice) const {
    look[FEATURE::FACIAL_HAIR].Sprite = FittingFacialHair(look[FEATURE::FACIAL_HAIR].Sprite, dice);
    // Whatever headgear the links chose is replaced here: either the hijab or nothing.
    look[FEATURE::HEADGEAR].Sprite = Attributes.RequiresHijab ? Hijab() : NoSprite;
}

bool RodazurFaceContainer::PlansNoHair() const {
    // Baldness lasts from stage 4 on, while a head is planned shaved at stage 3 alone.
    return (Attributes.WillGoBald && Attributes.Stage >= StageForBaldness) ||
           (Attributes.WillShaveHead && Attributes.Stage == StageForShavedHead);
}

int RodazurFaceContainer::AnySprite(int feature, FaceDice& dice, bool orNone) const {
    // With orNone, having nothing is as likely as any one style. An empty bucket gives no sprite.
    std::vector<int> sprites;
    for (const FaceSprite& sprite : Bucket(feature))
        if (orNone || sprite.Number != NoSprite) sprites.push_back(sprite.Number);
    return sprites.empty() ? NoSprite : dice.Pick(sprites);
}

// The same hair when it suits the hair type, else any that does.
int RodazurFaceContainer::FittingHair(int sprite, FaceDice& dice) const {
    const FaceBucket& bucket = Bucket(FEATURE::HAIR);
    const FaceSprite* same = FaceSprites::Find(bucket, sprite);
    if (same && Suits(same->Hair, Attributes.HairType)) return sprite;
    std::vector<int> fitting;
    // A straight-haired person keeps a style that suits either type but is never given a new one;
    // a curly-haired person may get it. If nothing fits, the old number comes back, so the result
    // may still be unsuitable.
    for (const FaceSprite& other : bucket)
        if (Suits(other.Hair, Attributes.HairType) &&
            (Attributes.HairType == HAIR_TYPE::CURLY || other.Hair != FACE_HAIR::EITHER))
            fitting.push_back(other.Number);
    return fitting.empty() ? sprite : dice.Pick(fitting);
}

int RodazurFaceContainer::FittingFacialHair(int sprite, FaceDice& dice) const {
    if (!Attributes.WillHaveFacialHair) return NoSprite;
    // Before stage 3 the number passes through as it is, and a beard once chosen is kept. Only a
    // missing one is drawn anew.
    if (Attributes.Stage < StageForFacialHair || sprite != NoSprite) return sprite;
    const FaceBucket& bucket = Bucket(FEATURE::FACIAL_HAIR);
    if (bucket.size() < 2) return sprite;
    // Entry 0 is no beard, so a draw of 0 is raised to 1. With four entries the first beard comes
    // up two times in four, the others once each.
    return bucket[std::max(1, dice.Below(static_cast<int>(bucket.size())))].Number;
}

int RodazurFaceContainer::Hijab() const {
    // Below stage 2 there is none, even when the plan requires it.
    if (Attributes.Stage < StageForHijab) return NoSprite;
    for (const FaceSprite& sprite : Bucket(FEATURE::HEADGEAR))
        if (sprite.Hair == FACE_HAIR::HIJAB) return sprite.Number;
    return NoSprite;
}

// ---- Growing older

FaceLook RodazurFaceContainer::Older(const FaceLook& present, FaceDice& dice) const {
    // The stage is already the new one, and the present look belongs to the stage before.
    const int stage = Attributes.Stage;
    // This and the gray are drawn whether or not they are used, so the plan doesn't shift the
    // draws that follow.
    const uint32_t dyed = dice.Pick(DyedHair);
    const bool turnsGray = (stage == 4 && Attributes.AgedHairColorType == AGED_HAIR_COLOR_TYPE::GRAY_STAGE_4) ||
                           (stage == 5 && Attributes.AgedHairColorType == AGED_HAIR_COLOR_TYPE::GRAY_STAGE_5);
    const uint32_t gray = dice.Pick(GrayHair);

    FaceLook look = present;
    for (int feature = 0; feature < FEATURE::NUMBER_OF_FEATURES; feature++) {
        const FaceBucket& before = FaceSprites::Bucket(Kind, stage - 1, feature, Attributes.Gender);
        const FaceSprite* from =
            present[feature].Sprite == NoSprite ? nullptr : FaceSprites::Find(before, present[feature].Sprite);
        std::vector<FaceChance> links;
        // A feature without a sprite, or with one that the younger bucket doesn't have, has no
        // links and gets any sprite or none.
        if (from) links = RodazurFeatureLinks::GetEvolutionLinks(feature, stage - 1, *from, Bucket(feature));
        if (feature == FEATURE::HAIR) {
            std::vector<FaceChance> fitting;
            for (const FaceChance& link : links)
                if (Suits(FaceSprites::HairOf(link.Item), Attributes.HairType)) fitting.push_back(link);
            // The filter counts only if something is left. Otherwise all links stay, and
            // FittingHair corrects the result below.
            if (!fitting.empty()) links = std::move(fitting);
        }
        look[feature].Sprite = links.empty() ? AnySprite(feature, dice, true) : dice.PickByChance(links);
    }
    // The beard keeps its own colour here, unlike when the hair turns gray. Since the look starts
    // as a copy of the present one, dyed hair lasts until it turns gray, if it ever does.
    if (Attributes.WillDyeHair && stage == StageForDyedHair)
        look[FEATURE::HAIR].Colour = look[FEATURE::EYEBROWS].Colour = dyed;
    if (turnsGray)
        look[FEATURE::HAIR].Colour = look[FEATURE::EYEBROWS].Colour = look[FEATURE::FACIAL_HAIR].Colour = gray;

    int& hair = look[FEATURE::HAIR].Sprite;
    hair = FittingHair(hair, dice);
    // This must follow FittingHair, which would give a bald head new hair. From stage 3 on whoever
    // is bald stays bald, so a shaved head doesn't grow back at stage 4, while a bald baby can
    // still get hair.
    if (PlansNoHair() || (present[FEATURE::HAIR].Sprite == NoSprite && stage >= StageForShavedHead)) hair = NoSprite;
    ApplyPlans(look, dice);
    int& glasses = look[FEATURE::GLASSES].Sprite;
    // Whether glasses are worn is decided by the attribute and not by the links, which may have
    // added or dropped a pair.
    if (!Attributes.WearingGlasses)
        glasses = NoSprite;
    else if (glasses == NoSprite)
        glasses = AnySprite(FEATURE::GLASSES, dice, false);
    return look;
}

// ---- Growing younger: whatever could have become the present look

FaceLook RodazurFaceContainer::Younger(const FaceLook& present, FaceDice& dice) const {
    const int stage = Attributes.Stage;
    uint32_t natural = present[FEATURE::HAIR].Colour;
    // Dyed and gray hair come with age, so the colour is taken from the baby look, or drawn from
    // the skin type when there is none.
    if (Holds(DyedHair, natural) || Holds(GrayHair, natural)) {
        const FaceLook* first = LookOfStage(0);
        natural = first ? (*first)[FEATURE::HAIR].Colour : PickHairColor(Attributes.SkinType, nullptr, dice);
    }

    FaceLook look = present;
    for (int feature = 0; feature < FEATURE::NUMBER_OF_FEATURES; feature++) {
        const FaceBucket& older = FaceSprites::Bucket(Kind, stage + 1, feature, Attributes.Gender);
        std::vector<int> likely, possible;
        // Follows the links backwards: a style of this younger stage is a candidate if one of its
        // own links leads to the present sprite. With links of 85 from one style and 10 from
        // another, only the first remains, because a link of 80 or more beats the weaker ones.
        for (const FaceSprite& sprite : Bucket(feature)) {
            if (sprite.Number == NoSprite) continue;
            for (const FaceChance& link : RodazurFeatureLinks::GetEvolutionLinks(feature, stage, sprite, older))
                if (link.Item == present[feature].Sprite)
                    (link.Percent >= 80 ? likely : possible).push_back(sprite.Number);
        }
        // Whoever is made younger should stay the same person.
        if (!likely.empty()) possible = likely;
        look[feature].Sprite = possible.empty() ? AnySprite(feature, dice, true) : dice.Pick(possible);
    }
    look[FEATURE::HAIR].Colour = look[FEATURE::EYEBROWS].Colour = natural;
    int& hair = look[FEATURE::HAIR].Sprite;
    hair = FittingHair(hair, dice);
    // Only the plan counts here, not a bald present look: somebody who went bald at stage 4 has
    // hair again at stage 3 unless it was shaved.
    if (PlansNoHair()) hair = NoSprite;
    ApplyPlans(look, dice);
    if (!Attributes.WearingGlasses) look[FEATURE::GLASSES].Sprite = NoSprite;
    return look;
}

// ---- The other gender

void RodazurFaceContainer::SetGender(GENDER gender) {
    const int wanted = gender == GENDER::FEMALE;
    if (gender == GENDER::BOTH || wanted == Attributes.Gender) return;
    FaceDice dice = DiceFor(200);
    // A copy, taken before the gender changes and Begin replaces the looks.
    const FaceLook present = Look();
    Attributes.Gender = wanted;
    // A new woman loses the plans for beard and baldness and seldom keeps that for a shaved head.
    // A new man gets no such plans in exchange.
    if (wanted) {
        Attributes.WillHaveFacialHair = Attributes.WillGoBald = 0;
        if (Attributes.WillShaveHead) Attributes.WillShaveHead = dice.Roll(2);
    }
    // Whoever looks at an old picture sees the same person there, so the other ages are thought out anew.
    Begin(Swapped(present, dice));
    ExtrapolateDevolutionButKeepCurrentStage(true);
}

FaceLook RodazurFaceContainer::Swapped(const FaceLook& present, FaceDice& dice) const {
    FaceLook look = present;
    for (int feature = 0; feature < FEATURE::NUMBER_OF_FEATURES; feature++) {
        // The gender in Attributes is already the new one, so the present sprites are looked up
        // under the other.
        const FaceBucket& before = FaceSprites::Bucket(Kind, Attributes.Stage, feature, 1 - Attributes.Gender);
        const FaceSprite* from =
            present[feature].Sprite == NoSprite ? nullptr : FaceSprites::Find(before, present[feature].Sprite);
        std::vector<FaceChance> links;
        if (from) links = RodazurFeatureLinks::GetGenderSwapLinks(feature, *from, Bucket(feature));
        // Without a link, glasses come off instead of being drawn at random, so nobody gets a pair
        // by accident.
        if (!links.empty())
            look[feature].Sprite = dice.PickByChance(links);
        else if (feature == FEATURE::GLASSES)
            look[feature].Sprite = NoSprite;
        else
            look[feature].Sprite = AnySprite(feature, dice, true);
    }
    int& hair = look[FEATURE::HAIR].Sprite;
    // Only existing hair is fitted, so a bald man isn't given any at this step.
    if (hair != NoSprite) hair = FittingHair(hair, dice);
    if (Attributes.Gender == 0 && Attributes.WillShaveHead && Attributes.Stage == StageForShavedHead) hair = NoSprite;
    // A woman is never left bald by the change, whatever the links chose.
    if (Attributes.Gender == 1 && hair == NoSprite) hair = FittingHair(hair, dice);
    ApplyPlans(look, dice);
    ShowMood(look, dice);
    return look;
}

// ---- What changes from one day to the next

void RodazurFaceContainer::SetWearingGlasses(bool wearing) {
    Attributes.WearingGlasses = wearing;
    FacePart& glasses = Look()[FEATURE::GLASSES];
    // If the look already agrees, sprite and colour stay as they are, so repeated calls don't
    // change the frame.
    if (wearing == (glasses.Sprite != NoSprite) || Bucket(FEATURE::GLASSES).empty()) return;
    glasses.Sprite = NoSprite;
    if (!wearing) return;
    FaceDice dice = DiceFor(400);
    glasses.Sprite = AnySprite(FEATURE::GLASSES, dice, false);
    const bool plain = dice.Roll(50);
    // Half of the new pairs have a standard colour. The others are dark, except on skin type 6,
    // where they are bright.
    glasses.Colour = dice.Pick(plain ? GlassesStandard : Attributes.SkinType == 6 ? GlassesBright : GlassesDark);
}

bool RodazurFaceContainer::GetShowingHijab() const {
    // Below stage 2 Hijab gives no sprite, which would equal a bare head without the first
    // comparison.
    return Attributes.Gender == 1 && Look()[FEATURE::HEADGEAR].Sprite != NoSprite &&
           Look()[FEATURE::HEADGEAR].Sprite == Hijab();
}

void RodazurFaceContainer::SetShowHijab(bool show) {
    if (Attributes.Gender == 0 || show == GetShowingHijab()) return;
    Attributes.RequiresHijab = show;
    // The wish is already stored, so ApplyPlans can put the hijab on at a later stage that has
    // one.
    if (show && Hijab() == NoSprite) return;
    Look()[FEATURE::HEADGEAR].Sprite = show ? Hijab() : NoSprite;
    SyncStyles();
}

bool RodazurFaceContainer::IsHidden(int feature) const {
    // Any headgear hides the hair and what belongs to it, not just a hijab.
    return feature >= FEATURE::HAIR && feature <= FEATURE::HAIR_ACCESSORY_LIGHTING &&
           Look()[FEATURE::HEADGEAR].Sprite != NoSprite;
}

std::vector<FaceLayer> RodazurFaceContainer::Layers() const {
    std::vector<FaceLayer> layers = FaceContainer::Layers();
    for (FaceLayer& layer : layers) {
        // The look keeps the palette colour; only the layer gets the painted one. The beard below
        // is darkened from this painted shade.
        layer.Tint = Painted(layer.Tint);
        // A baby's brows are about half opaque, later ones about three quarters.
        if (layer.Feature == FEATURE::EYEBROWS) layer.Opacity = Attributes.Stage == 0 ? 127 : 191;
        if (layer.Feature != FEATURE::FACIAL_HAIR) continue;
        // A beard is a little darker than the hair, and as brown or as red.
        const uint32_t hair = std::exchange(layer.Tint, 0);
        // Each channel is darkened by itself and rounded down: 0x40261a becomes 0x382116. The tint
        // was emptied before the loop because the channels are joined with a bitwise or.
        for (const int shift : {0, 8, 16}) layer.Tint |= (hair >> shift & 255) * 7 / 8 << shift;
    }
    // Comes last, so that the accessories' layers aren't tinted like those of the face.
    Accessories::Dress(layers, Attributes);
    return layers;
}

// ---- After changes by hand

void RodazurFaceContainer::SyncForManualGlassesChange() {
    const bool shown = Look()[FEATURE::GLASSES].Sprite != NoSprite;
    int& glassesAge = Attributes.AgeToStartWearingPrescriptionGlasses;
    int& contactsAge = Attributes.AgeToStartWearingPrescriptionContacts;
    if (Attributes.WearingGlasses && !shown) {
        // Glasses taken off by hand mean contacts from the age at which the glasses began: glasses
        // from 12 and contacts from 16 become contacts from 12. Without a planned age only the
        // wearing ends.
        if (glassesAge) contactsAge = glassesAge;
        Attributes.WearingGlasses = 0;
    } else if (!Attributes.WearingGlasses && shown && (contactsAge || !glassesAge)) {
        // Reached when contacts were planned or glasses never were. A plan with glasses but no
        // contacts is left as it is.
        contactsAge = 0;
        Attributes.WearingGlasses = 1;
    }
}

void RodazurFaceContainer::SyncForManualHairChange() {
    const int hair = Look()[FEATURE::HAIR].Sprite;
    // The hair chosen by hand replaces both plans, so that growing older doesn't undo it: no hair
    // now means bald from stage 4 on, and any style cancels baldness.
    Attributes.WillShaveHead = 0;
    Attributes.WillGoBald = hair == NoSprite;
    const FACE_HAIR type = FaceSprites::HairOf(hair);
    // A style that suits either type says nothing and leaves the hair type as it was.
    if (type == FACE_HAIR::CURLY) Attributes.HairType = HAIR_TYPE::CURLY;
    if (type == FACE_HAIR::STRAIGHT) Attributes.HairType = HAIR_TYPE::STRAIGHT;
}

void RodazurFaceContainer::SyncForManualFacialHairChange() {
    // Without this a beard added by hand would vanish at the next ApplyPlans, and one removed
    // could come back.
    Attributes.WillHaveFacialHair = Look()[FEATURE::FACIAL_HAIR].Sprite != NoSprite;
}

void RodazurFaceContainer::SyncForManualSkinColorChange() {
    // A colour outside the skin palettes gives type 0.
    Attributes.SkinType = GetSkinTypeForColor(Look()[FEATURE::SKIN].Colour);
}

bool RodazurFaceContainer::CountryRequiresHijab(const DataCountry* country) {
    constexpr std::string_view Countries[] = {"Saudi Arabia", "Iran", "Iraq", "Afghanistan", "United Arab Emirates"};
    // No country requires nothing.
    return country && std::ranges::any_of(Countries, [country](std::string_view name) {
               return GameReference::FastCompareStringWithString(country->Name, name);
           });
}

}  // namespace Tavrine
