#pragma once

// Everything that a screen is built with. The stage is 1242 x 2208 units, y grows upward, and nothing here knows the
// game.
//
// A screen is a node whose constructor reads from top to bottom as the screen looks: option records within each other,
// each handler beside its control, a member only for what changes later.
//
//     class BathScreen : public Node {
//     public:
//         struct Options {
//             std::string Owner;
//             std::function<void()> Closed;
//         };
//
//         explicit BathScreen(Node& parent, Options options) : Node(parent, {.Rect = Fill()}) {
//             Add<Image>({.Rect = Fill(), .Colour = Black.WithAlpha(0.8f)});   // the shade stops presses
//             auto& card = Add<Image>({.Rect = Centred(1110, 900),
//                                      .Picture = LoadPicture("images/alert/ALERT_BACKGROUND"),
//                                      .Border = {60, 80, 60, 60}});
//             card.Add<Label>({.Rect = AcrossTop(66, 80), .Text = "Bath Time", .Style = CardTitle});
//             water = &card.Add<Label>({.Rect = AcrossTop(190, 300, 66, 66),
//                                       .Text = Escaped(options.Owner) + " has run a bath.",
//                                       .Style = {.Size = 50, .Colour = Theme::Ink}});
//             card.Add<Button>({
//                 .Look = {.Rect = AcrossBottom(84, 161, 84, 84), .Colour = Theme::Choice},
//                 .Clicked = [this] { Run(Leave()); },
//             });
//         }
//
//     private:
//         Step Leave() {
//             water->Text = "The water is now cold.";
//             co_await Seconds(1);
//             co_await Fade(*this, 0.15f, 1, 0);
//             Destroy();
//         }
//
//         Label* water;
//     };
//
//     auto& screen = stage.Root().Add<BathScreen>({.Owner = "Maeve Okafor"});
//
// Children live as long as their parent, so a member is a plain pointer. What lies elsewhere on the stage is kept as a
// Ref<T>, which reads as null once it is gone.

#include "engine/Colour.h"
#include "engine/Constraints.h"
#include "engine/Geometry.h"
#include "engine/Image.h"
#include "engine/InputManager.h"
#include "engine/Label.h"
#include "engine/Node.h"
#include "engine/Picture.h"
#include "engine/ScrollView.h"
#include "engine/Slider.h"
#include "engine/Stage.h"
#include "engine/Step.h"
#include "engine/Text.h"
#include "engine/TextField.h"
#include "engine/Transitions.h"
