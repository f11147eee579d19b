#include "ui/screens/PrivacyPolicyView.h"

#include "core/GameManager.h"
#include "engine/Label.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using UITheme::Paint;

constexpr float ANIM_DUR = 0.24f;
constexpr float TextWidth = 860, TextMargin = 36, ArrowStep = 112;

PrivacyPolicyView::PrivacyPolicyView(Node& parent, Options options) : Node(parent, {.Rect = Fill()}) {
    shade = &Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f)});
    BuildWindow(options);
    shade->SetActive(false);
    window->SetActive(false);
    Run(Reveal());
}

void PrivacyPolicyView::BuildWindow(const Options& options) {
    window = &Add<Node>({.Rect = Fill()});
    auto& card = window->Add<Image>({.Rect = TopLeft(66, 520, 1110, 1400),
                                     .Picture = UIImageHub::ImageForString("ALERT_BACKGROUND"),
                                     .Border = UIImageHub::CardBorder});
    window->Add<Image>(
        {.Rect = TopLeft(271, 236, 700, 300), .Picture = UIImageHub::ImageForString("kv9_privacyHiding")});
    card.Add<Label>({.Rect = AcrossTop(66, 84),
                     .Text = "Privacy Policy",
                     .Style = {.Font = FontsEnum::Heavy, .Size = 70, .Colour = Paint("ink")}});

    const TextStyle style = {.Size = 42,
                             .Colour = Paint("ink"),
                             .Alignment = TextAlignmentEnum::left,
                             .Vertical = VERTICAL_ALIGNMENT::TOP,
                             .LineHeight = 56 / 42.0f};
    const float height = MeasureText(options.Message, style, TextWidth).y;
    auto& ground = card.Add<Image>(RoundBox(AcrossTop(200, 930, 84, 84), Paint("tint"), 36));
    text = &ground.Add<ScrollView>({.Rect = Fill(0, 20, 8, 20), .Bar = Paint("soft")});
    text->Content().Rect = AcrossTop(0, height + TextMargin);
    text->Content().Add<Label>(
        {.Rect = TopLeft(TextMargin, TextMargin / 2, TextWidth, height), .Text = options.Message, .Style = style});

    accept = &card.Add<ScenarioButton>({.Rect = AcrossTop(1170, 161, 84, 84),
                                        .Title = "Accept",
                                        .IsDefaultStyle = true,
                                        .ForceGreen = true,
                                        .OnClickMethod = [this, accepted = options.Accepted] {
                                            Run(Remove());
                                            accepted();
                                        }});
    // The window comes when a server answers, perhaps under a finger that is pressing Enter for the next age-up.
    refuse = &window->Add<ScenarioButton>(
        {.Rect = TopLeft(441, 1956, 360, 112), .Title = "Not now", .OnClickMethod = [this] { Run(Remove()); }});
    refuse->FocusedFirst = refuse->Dismisses = true;
}

Step PrivacyPolicyView::Reveal() {
    while (!GameManager::Inst().Session.PostStartSequence) co_await NextFrame();
    shade->SetActive(true);
    window->SetActive(true);
    Run(Fade(*shade, ANIM_DUR, 0, 1));
    co_await Slide(*window, {0, -StageHeight}, {0, 0}, ANIM_DUR, CurveType::Sin);
    GetStage().SetFocus(refuse);
}

Step PrivacyPolicyView::Remove() {
    window->SetActive(false);
    co_await Fade(*shade, ANIM_DUR, 1, 0);
    Destroy();
}

// The arrows scroll the text. Once it is at its end, another press leads to the button below it.
bool PrivacyPolicyView::OnKey(const KeyPress& key) {
    if (key.Key != KEY::UP && key.Key != KEY::DOWN) return false;
    if (text->OnWheel(key.Key == KEY::UP ? ArrowStep : -ArrowStep) || key.Repeated) return true;
    if (key.Key == KEY::UP || GetStage().Focus() != refuse) return false;
    GetStage().SetFocus(accept);
    return true;
}

}  // namespace Tavrine
