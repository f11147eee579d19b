#include <cmath>

#include "Gallery.h"
#include "core/GameManager.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoDropDown.h"
#include "ui/kit/TuvoInputField.h"
#include "ui/kit/TuvoSlider.h"
#include "ui/kit/TuvoTable.h"
#include "ui/kit/UIAlertView.h"

namespace Tavrine {
using namespace Engine;

namespace {

void ShowControls(Stage& stage) {
    Node& page =
        stage.Root().Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    Node& list = page.Add<Node>({.Rect = AcrossTop(40, 0, 150, 150),
                                 .Group = {.Direction = GROUP::VERTICAL,
                                           .Spacing = 30,
                                           .ControlWidth = true,
                                           .ControlHeight = true,
                                           .ForceExpandWidth = true},
                                 .Fit = {.Height = true}});
    list.Add<ScenarioButton>({.Title = "Hide under the bed"});
    list.Add<ScenarioButton>({.Title = "Accept my fate", .IsDefaultStyle = true});
    list.Add<ScenarioButton>({.Title = "OK", .ForceGreen = true});
    list.Add<ScenarioButton>({.Title = "Hide under the bed", .Disabled = true});
    list.Add<TuvoInputField>({.Title = "Stage name:", .Text = "The Great Dumplino", .RandomContent = {"Dumplini"}});
    auto& drop = list.Add<TuvoDropDown>({.Title = "Trick:",
                                         .MenuEntries = {{"Play dead"}, {"Roll over"}, {"Fetch the judge"}, {"Sing"}},
                                         .DefaultSelectedIndex = 1});
    list.Add<TuvoSlider>({.Title = "Effort", .Value = 60, .StringFromValue = [](float v) {
                              return std::to_string(std::lround(v)) + "%";
                          }});
    list.Add<TuvoTable>(
        {.Rows = {{"Animal", "Male Corgi"}, {"Debt", "-€580"}},
         .Style = {.Font = FontsEnum::Medium, .Colour = UITheme::ColorForItem(THEME_COLOR::ALERT_BODY_TEXT)},
         .PrimaryColour = UITheme::Paint("ink").WithAlpha(0.12f),
         .SecondaryColour = UITheme::Paint("ink").WithAlpha(0.03f)});
    stage.Pass(0.1f);
    drop.ToggleMenu();
}
const GalleryPage controls("kit-controls", ShowControls);

void ShowAlert(Stage& stage) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    stage.Root().Add<UIAlertView>().Show({.Title = "Confirm",
                                          .Message = "Are you sure you want to bark at your owner, Maeve?",
                                          .Buttons = {"Yes", "Cancel"}});
}
const GalleryPage alert("kit-alert", ShowAlert);

}  // namespace
}  // namespace Tavrine
