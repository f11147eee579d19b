#include "ui/screens/UIGravestone.h"

#include "core/GameManager.h"
#include "engine/Label.h"
#include "engine/ScrollView.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "meta/GraveyardManager.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoBarGraph.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/TuvoTable.h"
#include "ui/kit/UIImageHub.h"
#include "ui/screens/UIJournal.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

constexpr Tavrine::Colour Chiselled = Rgb(0xDADBD2), Weathered = Rgb(0xB2B3A7);

// Gold ribbons are written on in brown, all others in white.
static Tavrine::Colour RibbonText(BADGE_TYPE badge) {
    static constexpr int Gold[] = {3, 7, 10, 17, 19, 21};
    return std::ranges::find(Gold, static_cast<int>(badge)) == std::end(Gold) ? White : Rgb(0x3B2A00);
}

UIGravestone::UIGravestone(Node& parent, Options givenOptions)
    : Image(parent, {.Rect = Fill(), .Picture = ImageForString("kv9_obituaryScene")}),
      options(std::move(givenOptions)),
      grave(*options.Data) {
    const bool cat = grave.SuperPetType == SUPER_PET_TYPE::CAT;
    stone = &Add<Image>({.Rect = TopLeft(66, 210, 1110, 1900),
                         .Picture = ImageForString(cat ? "kv9_obituaryBackground-cat" : "kv9_obituaryBackground-dog"),
                         .Solid = false});
    stone->Add<Label>({.Rect = AcrossTop(190, 120, 60, 60),
                       .Text = Escaped(grave.Name),
                       .Style = {.Font = FontsEnum::Heavy, .Size = 104, .Colour = Chiselled, .SingleLine = true}});
    std::string age = grave.AgeString();
    for (char& letter : age) letter = static_cast<char>(std::toupper(letter));
    stone->Add<Label>({.Rect = AcrossTop(310, 50),
                       .Text = "AGED " + age,
                       .Style = {.Font = FontsEnum::Medium, .Size = 42, .Colour = Chiselled, .LetterSpacing = 6}});
    auto& sash = stone->Add<Image>(
        {.Rect = TopLeft(-40, 404, 1190, 150),
         .Picture = ImageForString("kv9_obituarySash" + std::to_string(static_cast<int>(grave.Badge))),
         .Solid = false});
    sash.Add<Label>({.Rect = AcrossTop(32, 74),
                     .Text = grave.BadgeString(),
                     .Style = {.Font = FontsEnum::Bold, .Size = 60, .Colour = RibbonText(grave.Badge)}});
    CarveFacts();

    Node& foot =
        stone->Add<Node>({.Rect = AcrossTop(1490, 104),
                          .Group = {.Direction = GROUP::HORIZONTAL, .Spacing = 40, .Alignment = MiddleCenter}});
    if (options.IncludeJournal) {
        AddFootButton(foot, "kv9_iconJournal", "Journal", [this] { Add<UIJournal>({.Data = &grave}); });
    }
    AddFootButton(foot, "kv9_iconBulldoze", "Bulldoze", [this] { Bulldoze(); });

    Add<Image>({.Rect = AcrossBottom(0, 360), .Picture = ImageForString("kv9_obituaryGrass"), .Solid = false});
    Node& toy = Add<Node>({.Rect = BottomLeft(990 + 85, 130 + 85, 0, 0)});
    toy.Add<Image>({.Rect = Centred(170, 170), .Picture = ImageForString("kv9_toy"), .Solid = false}).Rotation = -24;

    auto& leave = Add<TuvoButton>({.Look = RoundBox(TopRight(40, 40, 92, 92), UITheme::Paint("sheet"), 46),
                                   .OnClickMethod = [this] { Run(ExitGrave()); },
                                   .Sound = SOUND::DISMISS_BUTTON,
                                   .Radius = 46});
    leave.Dismisses = leave.FocusedFirst = true;
    leave.Add<Image>({.Rect = Centred(56, 56),
                      .Picture = ImageForString("kv9_iconClose"),
                      .Colour = UITheme::Paint("ink"),
                      .Solid = false});
    Run(Rise());
}

// What is too much for the stone is scrolled.
void UIGravestone::CarveFacts() {
    std::vector<std::pair<std::string, std::string>> rows = {{"Animal", grave.AnimalString()},
                                                             {"Residence", grave.PlaceOfResidenceString}};
    for (const auto& [name, count] :
         {std::pair("Offspring", grave.Offspring), {"Mates", grave.Mates}, {"Lovers", grave.Lovers}}) {
        if (count > 0) rows.emplace_back(name, std::to_string(count));
    }
    if (grave.AverageValueString() != "0") rows.emplace_back("Average Value", grave.AverageValueString());

    auto& scroller = stone->Add<ScrollView>({.Rect = AcrossTop(598, 860, 84, 84), .Bar = Weathered.WithAlpha(0.4f)});
    Node& content = scroller.Content();
    auto& table = content.Add<TuvoTable>({.Rect = AcrossTop(0, 0),
                                          .Rows = std::move(rows),
                                          .Style = {.Size = 44, .Colour = Chiselled, .LineHeight = 58 / 44.0f},
                                          .PrimaryColour = Clear,
                                          .SecondaryColour = Clear,
                                          .HorizontalInset = 60,
                                          .VerticalInset = 0});
    float top = table.PreferredHeight() + 40;

    const TextStyle style = {.Size = 44, .Colour = Weathered, .LineHeight = 58 / 44.0f};
    const float textHeight = MeasureText(Escaped(grave.ObituaryString), style, 822).y;
    content.Add<Label>(
        {.Rect = AcrossTop(top, textHeight, 60, 60), .Text = Escaped(grave.ObituaryString), .Style = style});
    top += textHeight + 52;

    if (!std::isnan(grave.AvgHappiness) && !std::isnan(grave.AvgLove)) {
        for (const auto& [name, value] : {std::pair("Happiness", grave.AvgHappiness), {"Love", grave.AvgLove}}) {
            content.Add<Label>(
                {.Rect = TopLeft(71, top, 220, 55),
                 .Text = name,
                 .Style = {
                     .Font = FontsEnum::Bold, .Size = 44, .Colour = Chiselled, .Alignment = TextAlignmentEnum::right}});
            content.Add<TuvoBarGraph>({.Rect = TopLeft(317, top, 554, 55),
                                       .Value = value,
                                       .Bar = GameReference::GetUIBarGraphColorForValueAndColorScheme(
                                           value, BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED),
                                       .Background = Black.WithAlpha(0.35f)});
            top += 77;
        }
    }
    content.Rect.Size.y = top - 22;
}

void UIGravestone::AddFootButton(Node& row, const char* picture, const char* text, std::function<void()> clicked) {
    const TextStyle style = {
        .Font = FontsEnum::Bold, .Size = 42, .Colour = Chiselled, .Alignment = TextAlignmentEnum::left};
    const float width = MeasureText(text, style).x;
    auto& button = row.Add<TuvoButton>({.Look = RoundBox(Centred(width + 162, 104), Black.WithAlpha(0.35f), 40),
                                        .OnClickMethod = std::move(clicked),
                                        .Radius = 40});
    button.Add<Image>(
        {.Rect = TopLeft(40, 20, 64, 64), .Picture = ImageForString(picture), .Colour = Chiselled, .Solid = false});
    button.Add<Label>({.Rect = TopLeft(122, 0, width, 104), .Text = text, .Style = style});
}

void UIGravestone::Bulldoze() {
    GameManager::Inst().Screen->ShowAlert({.Title = "Confirm",
                                           .Message = "Are you sure you want to bulldoze this grave?",
                                           .Buttons = {"Yes", "Cancel"},
                                           .Answered = [grave = Ref<UIGravestone>(this)](int button) {
                                               if (button != 0 || !grave) return;
                                               GameManager::Inst().Screen->PlaySound(SOUND::BULLDOZE);
                                               grave->grave.Bulldozed = true;
                                               GraveyardManager::SharedGraveyardManager().SaveGraves();
                                               grave->options.Bulldozed();
                                               grave->Run(grave->ExitGrave());
                                           }});
}

Step UIGravestone::Rise() {
    const Vec2 rest = stone->Rect.Position;
    stone->Rect.Position.y = -StageHeight;
    const StepHandle fading = Run(Fade(*this, 0.2f, 0, 1));
    co_await Slide(*stone, {rest.x, -StageHeight}, rest, 0.2f);
    co_await fading;
}

Step UIGravestone::ExitGrave() {
    co_await Fade(*this, 0.15f, 1, 0);
    Destroy();
}

}  // namespace Tavrine
