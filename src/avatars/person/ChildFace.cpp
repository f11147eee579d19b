// The face of a newborn person: what its parents looked like as babies, mixed.
#include "avatars/person/PersonPalettes.h"
#include "avatars/person/RodazurFaceContainer.h"

namespace Tavrine {

using namespace PersonPalettes;

namespace {

// The order is that of the rows, columns and entries of HairChances, which these values index.
enum HairFamily { BLACK, BROWN, RED, BLOND };
// The first three index EyeChances. UNUSUAL has no row there, so InheritedEyes must deal with it
// before it looks anything up.
enum EyeFamily { BROWN_EYED, BLUE_EYED, GREEN_EYED, UNUSUAL };

// Chances of black, brown, red and blond hair, for the hair of both parents.
constexpr int HairChances[4][4][4] = {{{100, 0, 0, 0}, {50, 50, 0, 0}, {0, 100, 0, 0}, {0, 100, 0, 0}},
                                      {{50, 50, 0, 0}, {25, 50, 0, 0}, {0, 50, 16, 34}, {0, 50, 0, 34}},
                                      {{0, 100, 0, 0}, {0, 50, 16, 34}, {0, 0, 100, 0}, {0, 0, 50, 50}},
                                      {{0, 100, 0, 0}, {0, 50, 0, 34}, {0, 0, 50, 50}, {0, 0, 0, 100}}};

// Chances of brown, blue and green eyes.
constexpr int EyeChances[3][3][3] = {{{100, 0, 0}, {50, 50, 0}, {50, 12, 38}},
                                     {{50, 50, 0}, {0, 100, 0}, {0, 50, 50}},
                                     {{50, 12, 38}, {0, 50, 50}, {0, 25, 75}}};

template <size_t Count>
int Inherited(const int (&chances)[Count], FaceDice& dice) {
    std::vector<FaceChance> candidates;
    // The position in the row becomes the item, so the result can be read as a HairFamily or an
    // EyeFamily.
    for (size_t item = 0; item < Count; item++) candidates.push_back({static_cast<int>(item), chances[item]});
    return dice.PickByChance(candidates);
}

HairFamily FamilyOfHair(uint32_t colour) {
    // Whatever stands in none of the three palettes counts as brown, gray and dyed hair included.
    return Holds(RedHair, colour) ? RED : Holds(BlondHair, colour) ? BLOND : Holds(BlackHair, colour) ? BLACK : BROWN;
}

EyeFamily FamilyOfEyes(uint32_t colour) {
    // This must come first: the blacklist shares one green with GreenEyes and one blue with
    // BlueEyes, which would otherwise pass for ordinary eyes.
    if (Holds(BlacklistEyes, colour)) return UNUSUAL;
    return Holds(BlueEyes, colour) ? BLUE_EYED : Holds(GreenEyes, colour) ? GREEN_EYED : BROWN_EYED;
}

uint32_t InheritedSkin(uint32_t one, uint32_t other, FaceDice& dice) {
    const bool fromFirst = dice.Roll(50);
    // The child has exactly one parent's skin on this roll, else a tone between the two. Both
    // rolls are made before the choice, so either way takes the same number of draws.
    if (dice.Roll(25)) return fromFirst ? one : other;
    return GetAveragedSkinColorFromColor1Color2(one, other);
}

bool IsDark(uint32_t hair) {
    return Holds(BlackHair, hair) || Holds(DarkBrownHair, hair);
}

uint32_t InheritedHair(uint32_t one, uint32_t other, uint32_t skin, FaceDice& dice) {
    switch (Inherited(HairChances[FamilyOfHair(one)][FamilyOfHair(other)], dice)) {
        case BLACK:
            return dice.Pick(BlackHair);
        case RED:
            return dice.Pick(RedHair);
        case BLOND:
            return dice.Pick(Natural(BlondHair));
        default:
            // Brown becomes dark brown for skin types 5 and 6 and for two dark-haired parents:
            // black and dark brown hair give black or dark brown, not light brown. BrownHair holds
            // the dark shades too, so other children may still get one.
            return dice.Pick(GetSkinTypeForColor(skin) >= 5 || (IsDark(one) && IsDark(other)) ? DarkBrownHair
                                                                                              : BrownHair);
    }
}

uint32_t InheritedEyes(uint32_t one, uint32_t other, FaceDice& dice) {
    const EyeFamily family1 = FamilyOfEyes(one), family2 = FamilyOfEyes(other);
    int family;
    // Half the time the child follows the one parent, half the time the other. With one red-eyed
    // and one blue-eyed parent it gets that very red or any natural blue. With two unusual parents
    // it copies one of them exactly.
    if (family1 == UNUSUAL || family2 == UNUSUAL) {
        const bool fromFirst = dice.PickByChance({{0, 50}, {1, 50}}) == 0;
        family = fromFirst ? family1 : family2;
        if (family == UNUSUAL) return fromFirst ? one : other;
    } else
        family = Inherited(EyeChances[family1][family2], dice);
    return dice.Pick(Natural(family == BLUE_EYED ? BlueEyes : family == GREEN_EYED ? GreenEyes : BrownEyes));
}

// What a parent's hair was like as a child tells more than its plan: players may have changed it.
int HairTypeOf(const RodazurFaceContainer& parent) {
    const FaceLook* asChild = parent.LookOfStage(1);
    const FACE_HAIR hair = asChild ? FaceSprites::HairOf((*asChild)[FEATURE::HAIR].Sprite) : FACE_HAIR::EITHER;
    // A baby's hair may still change, and a style that suits both types tells nothing, so the plan
    // decides then. Otherwise whatever isn't curly counts as straight.
    if (parent.GetStage() == 0 || !asChild || hair == FACE_HAIR::EITHER) return parent.Attributes.HairType;
    return hair == FACE_HAIR::CURLY ? HAIR_TYPE::CURLY : HAIR_TYPE::STRAIGHT;
}

}  // namespace

// Draws the plan first, then the inherited colours, then the sprites, and hands the finished baby
// look to Begin. Both parents must have a look of stage 0, which is read straight away. The draws
// share one dice, so a new, dropped or moved draw changes those after it, and with them the face
// that a seed gives.
RodazurFaceContainer::RodazurFaceContainer(uint64_t seed, const RodazurFaceContainer& parent1,
                                           const RodazurFaceContainer& parent2, GENDER gender, bool allowDyedHair)
    : FaceContainer(FaceKind::Persons()) {
    FaceDice dice(seed);
    const FaceAttributes &plan1 = parent1.Attributes, &plan2 = parent2.Attributes;
    const FaceLook &baby1 = *parent1.LookOfStage(0), &baby2 = *parent2.LookOfStage(0);
    const int hairType1 = HairTypeOf(parent1), hairType2 = HairTypeOf(parent2);
    const bool isBoy = gender != GENDER::FEMALE;

    FaceAttributes& plan = Attributes;
    // 0 is a boy and 1 a girl; anything but FEMALE makes a boy.
    plan.Gender = !isBoy;
    plan.HairType = dice.Roll(50) ? hairType1 : hairType2;
    plan.AgedHairColorType = dice.Roll(50) ? plan1.AgedHairColorType : plan2.AgedHairColorType;
    // A son can get a beard plan from either parent, a daughter only from a mother who has one.
    const bool beardedMother = (plan1.Gender && plan1.WillHaveFacialHair) || (plan2.Gender && plan2.WillHaveFacialHair);
    if (isBoy && (plan1.WillHaveFacialHair || plan2.WillHaveFacialHair)) plan.WillHaveFacialHair = dice.Roll(80);
    if (!isBoy && beardedMother) plan.WillHaveFacialHair = dice.Roll(50);
    if (isBoy && (plan1.WillGoBald || plan2.WillGoBald)) plan.WillGoBald = dice.Roll(80);
    // A parent who shaves rules out dyed hair for the child, even when the roll for shaving fails.
    if (plan1.WillShaveHead || plan2.WillShaveHead)
        plan.WillShaveHead = dice.Roll(isBoy ? 5 : 2);
    else if (allowDyedHair && (plan1.WillDyeHair || plan2.WillDyeHair))
        plan.WillDyeHair = dice.Roll(isBoy ? 3 : 5);
    const auto chance = [](const FaceAttributes& parent) {
        return parent.AgeToStartWearingPrescriptionGlasses ? 45 : 5;
    };
    // A single parent given twice isn't counted twice in full. Two different parents with glasses
    // give 45 + 45 = 90, one given twice gives 45 + 22 = 67, and two without glasses give 5 + 5 =
    // 10.
    const int glasses = chance(plan1) + (&parent1 == &parent2 ? 22 : chance(plan2));
    if (dice.Roll(glasses)) PlanGlasses(plan, dice);

    const uint32_t skin = InheritedSkin(baby1[FEATURE::SKIN].Colour, baby2[FEATURE::SKIN].Colour, dice);
    plan.SkinType = GetSkinTypeForColor(skin);
    const uint32_t hair = InheritedHair(baby1[FEATURE::HAIR].Colour, baby2[FEATURE::HAIR].Colour, skin, dice);

    // Apart from the hair, the sprites come from the parent of the child's gender, the first if
    // both are. Without such a parent they are drawn at random.
    const FaceLook* alike = plan1.Gender == plan.Gender ? &baby1 : plan2.Gender == plan.Gender ? &baby2 : nullptr;
    // The child's hair type is that of one of the parents, so the chosen source has hair of the
    // planned type. If both have it, the first parent's is taken.
    const FaceLook& hairSource = hairType1 == plan.HairType ? baby1 : baby2;
    FaceLook look;
    for (int feature = 0; feature < FEATURE::NUMBER_OF_FEATURES; feature++) {
        const bool isHair = feature == FEATURE::FACIAL_HAIR ||
                            (feature >= FEATURE::HAIR && feature <= FEATURE::HAIR_ACCESSORY_LIGHTING);
        FacePart& part = look[feature];
        if (isHair)
            part.Sprite = hairSource[feature].Sprite;
        else
            part.Sprite = alike ? (*alike)[feature].Sprite : AnySprite(feature, dice, true);
        // Skin, hair, eyebrows, facial hair and iris get their inherited colours below; for the
        // other features this random colour stays.
        if (const Palette* palette = Kind.Features[feature].Palette) part.Colour = dice.Pick(*palette);
    }
    int& style = look[FEATURE::HAIR].Sprite;
    // This relies on the gender and hair type set above. A bald baby is left bald.
    if (style != NoSprite) style = FittingHair(style, dice);  // no boy gets his mother's pigtails
    look[FEATURE::SKIN].Colour = skin;
    for (const int feature : {FEATURE::EYEBROWS, FEATURE::FACIAL_HAIR, FEATURE::HAIR}) look[feature].Colour = hair;
    look[FEATURE::IRIS].Colour = InheritedEyes(baby1[FEATURE::IRIS].Colour, baby2[FEATURE::IRIS].Colour, dice);
    // Only the sprites are cleared. The colours drawn above stay in the look for headgear and
    // glasses of later years.
    look[FEATURE::HEADGEAR].Sprite = look[FEATURE::GLASSES].Sprite = NoSprite;
    ShowMood(look, dice);  // a newborn is happy, whatever its parents were
    Begin(look);
}

}  // namespace Tavrine
