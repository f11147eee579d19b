/*
 * Lets the player change the face held by a FaceEditor and shows the result at once. Choosing a
 * feature leads to ShowFeature, which sets the arrows and lays out new beads; choosing a bead or
 * pressing an arrow changes the editor, and ShowFace draws it again. The editor holds the look,
 * and the rows hold only which item is chosen. Save hands over the editor's data, then leaves the
 * screen.
 */
#include "ui/takeovers/UIDarklyAppearance.h"

#include <cmath>

#include "avatars/FaceEditor.h"
#include "avatars/FacePictures.h"
#include "emoji/MenuEmoji.h"
#include "engine/Transitions.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "ui/takeovers/UIDarklyTile.h"
#include "ui/takeovers/UISnapRow.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;
using UITheme::Paint;

constexpr float GlassSide = 784, FaceSide = 620, FaceRaised = 30;
constexpr float BeadSize = 86, ChosenBeadSize = 152, BeadStep = 114;

// The editor is reached through options, because given has been moved from by then; options must
// stay declared before editor. The shared pointer in it must not be null, and keeps the editor
// alive as long as the screen.
UIDarklyAppearance::UIDarklyAppearance(Node& parent, Options given)
    : UIDarkly(parent), options(std::move(given)), editor(*options.Editor) {
    Add<Image>({.Rect = Fill(), .Colour = Paint("floor")});
    Add<Image>(RoundBox(AcrossTop(1200, 650), Paint("deep"), 48));
    Add<Image>({.Rect = AcrossTop(0, 1320), .Picture = ImageForString("kv9_parlour")});
    AddHeading(EmojiHub::EmojiForGodModeEditViews(), "Appearance", options.Details);

    Node& glass =
        Add<Node>({.Rect = TopLeft(621 - GlassSide / 2, 740 - GlassSide / 2, GlassSide, GlassSide), .Clips = true});
    // Half the side as radius makes the square a circle, so a face that slides out vanishes at the
    // rim of the glass.
    glass.ClipRadius = GlassSide / 2;
    oldFace = &glass.Add<Image>();
    oldFace->Opacity = 0;
    face = &glass.Add<Image>({.Rect = Centred(0, 0, 0, -FaceRaised)});

    AddFeatureRow();
    left = &AddArrow(-1);
    right = &AddArrow(1);
    AddColourRow();
    AddSaveButton([this] {
        options.Saved(editor.GetData());
        darklyManager.GoBack();
    });

    // The row must have its choice before ShowFeature asks for it, and both need the arrows and
    // the bead row to be there.
    features->JumpTo(editor.FirstFeatureIndex);
    ShowFeature();
    ShowFace();
}

void UIDarklyAppearance::AddFeatureRow() {
    features =
        &Add<UISnapRow>({.Rect = AcrossTop(1346, 200),
                         .Dress =
                             [](TuvoButton& item, bool isHighlighted, float) {
                                 item.Picture =
                                     ImageForString(isHighlighted ? "kv9_featureButtonChosen" : "kv9_featureButton");
                                 item.AllBelow<Label>().front()->Style.Colour = isHighlighted ? Paint("deeper") : White;
                             },
                         .Selected = [this](int) { ShowFeature(); }});
    features->FocusedFirst = true;
    constexpr TextStyle Style = {.Font = FontsEnum::Bold, .Size = 46, .SingleLine = true};
    for (const int feature : editor.Features) {
        const char* name = editor.Face().Kind.Features[feature].SimpleName;
        TuvoButton& item = features->AddItem({MeasureText(name, Style).x + 56, 132}, 16);
        item.Colour = White;
        item.Border = {48, 56, 48, 48};
        item.Add<Label>({.Rect = Fill(0, 0, 0, 12), .Text = name, .Style = Style});
    }
}

Node& UIDarklyAppearance::AddArrow(int direction) {
    auto& arrow = Add<TuvoButton>({.Look = {.Rect = (direction < 0 ? TopLeft : TopRight)(20, 672, 112, 136),
                                            .Picture = ImageForString("kv9_featureButton"),
                                            .Border = {48, 56, 48, 48}},
                                   .OnClickMethod = [this, direction] { PushDirection(direction); },
                                   .Radius = 40});
    // The picture is used as it is for -1 and mirrored for 1, so one picture serves both sides.
    arrow.Add<Image>({.Rect = Centred(72, 72, 0, -6), .Picture = ImageForString("kv9_iconBack")}).Scale.x = -direction;
    return arrow;
}

// A bead is its rim, with the colour lying on it. It grows on its way to the middle.
void UIDarklyAppearance::AddColourRow() {
    Add<Image>({.Rect = AcrossTop(1660, 60), .Picture = ImageForString("kv9_beadLine")});
    colours = &Add<UISnapRow>({.Rect = AcrossTop(1570, 240),
                               .Room = 50,
                               .Dress =
                                   [](TuvoButton& bead, bool isHighlighted, float nearness) {
                                       // The extra 10 and 40 are twice the rim, so the colour
                                       // itself grows from 86 to 152: far away the bead is 96 with
                                       // a rim of 5, in the middle 192 with a rim of 20.
                                       const float size = std::lerp(BeadSize + 10, ChosenBeadSize + 40, nearness);
                                       const float rim = std::lerp(5, 20, nearness);
                                       bead.Rect.Size = {size, size};
                                       bead.Colour = isHighlighted ? Paint("toy") : White;
                                       Node &gap = *bead.Children()[0], &colour = *bead.Children()[1];
                                       // The ring stops at 12 while the colour's margin goes on to
                                       // 20, which opens a gap of up to 8 between them near the
                                       // middle.
                                       const float ring = std::min(rim, 12.0f);
                                       gap.Rect = Fill(ring, ring, ring, ring);
                                       colour.Rect = Fill(rim, rim, rim, rim);
                                   },
                               .Selected =
                                   [this](int index) {
                                       editor.ChangeToColorIndexForFeature(index, CurrentFeature());
                                       ShowFace();
                                   }});
}

int UIDarklyAppearance::CurrentFeature() const {
    // Turns a place in the row into the editor's own number for the feature, which need not be the
    // same.
    return editor.Features.at(features->SelectedIndex());
}

void UIDarklyAppearance::ShowFeature() {
    const int feature = CurrentFeature();
    for (Node* arrow : {left, right}) arrow->SetActive(editor.ShouldShowStylePickingForFeature(feature));
    const PicturePtr disc = ImageForString("kv9_colourBeadRim");
    // The beads keep the order of the palette, because a bead's index is passed to the editor as
    // the index of its colour.
    colours->Clear();
    for (const uint32_t colour : editor.GetPaletteColorsForFeature(feature)) {
        TuvoButton& bead = colours->AddItem({BeadSize, BeadSize}, BeadStep - BeadSize);
        bead.Picture = disc;
        bead.Add<Image>({.Picture = disc, .Colour = Paint("deep")});
        bead.Add<Image>({.Picture = ImageForString("kv9_colourBead"), .Colour = Rgb(editor.Painted(colour))});
    }
    colours->JumpTo(editor.GetColorIndexForFeature(feature));
}

// The picture of somebody in a hat is larger than the face.
void UIDarklyAppearance::ShowFace() {
    const int canvas = editor.Face().Kind.Canvas;
    face->Picture = FacePictures::DrawInPlace(editor.Face(), canvas);
    // Scales by the canvas, so the face keeps its size under a hat: a picture 1.2 times as wide as
    // the canvas is shown 744 wide, not 620. The position is left alone, so a slide under way goes
    // on.
    const float side = FaceSide * face->Picture->Width() / canvas;
    face->Rect.Size = {side, side};
}

// The old face leaves the glass on one side while the new one comes in from the other.
void UIDarklyAppearance::PushDirection(int direction) {
    // The old picture and its size have to be kept before the editor changes and ShowFace replaces
    // them.
    oldFace->Picture = face->Picture;
    oldFace->Rect = face->Rect;
    editor.PushDirection(direction, CurrentFeature());
    ShowFace();
    const auto slide = [this, way = 640.0f * direction](float t) {
        // For direction 1 the new face runs from 640 to 0 and the old one from 0 to -640; halfway
        // they stand at 320 and -320, each at half opacity.
        face->Rect.Position.x = way * (1 - t);
        face->Opacity = t;
        oldFace->Rect.Position.x = -way * t;
        oldFace->Opacity = 1 - t;
    };
    // Two slides at once would both write the same positions and opacities.
    sliding.Stop();
    sliding = Run(Tween(*this, 0.25f, slide, CurveType::Default));
}

void UIDarklyAppearance::Randomize() {
    editor.Randomize();
    ShowFeature();
    ShowFace();
}

}  // namespace Tavrine
