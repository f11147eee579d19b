#include "ui/takeovers/UIDarklyName.h"

#include <cmath>
#include <numbers>

#include "core/text/TypedNames.h"
#include "data/DataCountry.h"
#include "emoji/MenuEmoji.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoInputField.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "world/people/DrawFitting.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;
using UITheme::Paint;

static bool IsAccepted(std::string_view typed, std::string_view before) {
    constexpr int LongestName = 14, Blanks = 1;
    return GameReference::IsShortened(typed, before) ||
           GameReference::ShouldAllowChange(typed, LongestName, Blanks, false);
}

static Step Shake(Node& field, float left) {
    return Tween(field, 0.15f, [&field, left](float t) {
        field.Rect.Position.x = left + (t < 1 ? 8 * std::sin(4 * std::numbers::pi_v<float> * t) : 0);
    });
}

UIDarklyName::UIDarklyName(Node& parent, Options given) : UIDarkly(parent), options(std::move(given)) {
    Add<Image>({.Rect = Fill(), .Colour = Paint("floor")});
    options.LastName ? AddLetter() : AddTag();
    firstName->Field().FocusedFirst = true;
    AddHeading(EmojiHub::EmojiForGodModeEditViews(), "Name", options.Details);
    AddSaveButton([this] { GoBack(); });
}

void UIDarklyName::AddTag() {
    Node& sky = Add<Image>({.Rect = AcrossTop(0, 1080), .Colour = Paint("sky")});
    sky.Clips = true;
    sky.Add<Image>(RoundBox(TopLeft(181, 270, 880, 880), Paint("plate"), 440));
    Add<Image>({.Rect = TopLeft(36, 1150, 1170, 580), .Picture = ImageForString("kv9_nameTag")});
    Add<Image>({.Rect = AcrossTop(970, 230), .Picture = ImageForString("kv9_nameCollar")});
    Add<Image>({.Rect = TopLeft(261, 350, 720, 720), .Picture = options.Face});
    Add<Label>({.Rect = AcrossTop(1320, 52),
                .Text = "Name",
                .Style = {.Font = FontsEnum::Bold, .Size = 40, .Colour = Rgb(0x4A3200)}});

    firstName = &AddField(TopLeft(271, 1384, 700, 160), "Name", options.FirstName);
    for (TextStyle* style : {&firstName->Field().Style, &firstName->Field().PlaceholderStyle}) {
        style->Font = FontsEnum::Bold;
        style->Size = 76;
        style->Alignment = TextAlignmentEnum::center;
    }
}

void UIDarklyName::AddLetter() {
    Add<Image>({.Rect = AcrossTop(0, 1860), .Picture = ImageForString("kv9_nameDoormat")});
    Add<Image>({.Rect = TopLeft(66, 660, 1110, 1096), .Picture = ImageForString("kv9_nameEnvelope")});
    Add<Image>({.Rect = TopLeft(766, 784, 300, 300), .Picture = options.Face});
    const auto addLine = [this](float top, const std::string& title, std::string& name) {
        Add<Label>(
            {.Rect = TopLeft(196, top - 70, 600, 56),
             .Text = title,
             .Style = {
                 .Font = FontsEnum::Bold, .Size = 44, .Colour = Paint("ink"), .Alignment = TextAlignmentEnum::left}});
        return &AddField(TopLeft(183, top, 875, 124), title, name);
    };
    firstName = addLine(1252, "First Name", options.FirstName);
    lastName = addLine(1482, "Last Name", *options.LastName);
}

// What the field accepts is in `name` at once.
TuvoInputField& UIDarklyName::AddField(const Rectangle& rect, const std::string& placeholder, std::string& name) {
    Node& place = Add<Node>({.Rect = rect});
    return place.Add<TuvoInputField>({.Rect = AcrossTop(0, 0),
                                      .Text = name,
                                      .Placeholder = placeholder,
                                      .BoxHeight = rect.Size.y,
                                      .OnValueChange =
                                          [&name, &place, left = rect.Position.x](const std::string& typed) {
                                              if (IsAccepted(typed, name))
                                                  name = typed;
                                              else
                                                  place.Run(Shake(place, left));
                                              return name;
                                          },
                                      .OnEndEdit =
                                          [this, &name](const std::string& typed, const std::string& before) {
                                              name = GameReference::ShouldAllowFinalEdit(typed, before);
                                              // Escape goes back, as it does everywhere.
                                              if (GetStage().WentDown(KEY::ESCAPE)) GoBack();
                                              return name;
                                          }});
}

void UIDarklyName::AfterTransitionOntoScreen() {
    if (!GetStage().Focus()) GetStage().SetFocus(&firstName->Field());
}

void UIDarklyName::Randomize() {
    const SimPersonName names =
        DrawFitting("names that can be typed", options.Draw, [this](const SimPersonName& drawn) {
            return IsAccepted(drawn.FirstName, "") && (!lastName || IsAccepted(drawn.LastName, ""));
        });
    firstName->SetText(names.FirstName);
    if (lastName) lastName->SetText(names.LastName);
}

void UIDarklyName::GoBack() {
    GetStage().SetFocus(nullptr);  // which ends an edit
    options.Named(options.FirstName, options.LastName.value_or(""));
    darklyManager.GoBack();
}

}  // namespace Tavrine
