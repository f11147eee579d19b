#include "ui/screens/PlainCards.h"

#include "core/GameManager.h"
#include "engine/Label.h"
#include "engine/ScrollView.h"
#include "scenarios/framework/Scenario.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoDropDown.h"
#include "ui/kit/TuvoInputField.h"
#include "ui/kit/TuvoSlider.h"
#include "ui/kit/TuvoTable.h"

namespace Tavrine {

using namespace Engine;
using UITheme::ColorForItem;

PlainCards::PlainCards(Node& parent, Options) : Node(parent, {.Rect = Fill()}) {}

void PlainCards::ShowCard(Scenario& card, SCENARIO_PRESENTATION) {
    CloseCard();
    Add<Image>({.Rect = Fill(), .Colour = ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f)});
    Node& window = Add<Node>({.Rect = Centred(1110, 0)});
    window.Add<Image>(SoftShadow(SHADOW::FLOAT, 56));
    window.Add<Image>(RoundBox(Fill(), ColorForItem(THEME_COLOR::ALERT_CELL_ROW), 56));
    auto& scroller = window.Add<ScrollView>({.Rect = Fill(84, 60, 84, 60)});
    Node& content = scroller.Content();

    float top = 0;
    const Tavrine::Colour ink = ColorForItem(THEME_COLOR::ALERT_BODY_TEXT);
    const auto write = [&](const std::string& text, FontsEnum font, float size) {
        if (text.empty()) return;
        const TextStyle style = {.Font = font, .Size = size, .Colour = ink, .LineHeight = 1.26f};
        const float height = MeasureText(text, style, 942).y;
        content.Add<Label>({.Rect = AcrossTop(top, height), .Text = text, .Style = style});
        top += height + 40;
    };
    const std::string about = card.ExteriorTitle.value_or(card.FocusExteriorTitle()), name = card.FocusName();
    write(about + (about.empty() || name.empty() ? "" : ": ") + name, FontsEnum::Medium, 42);
    write(card.Title, FontsEnum::Bold, 70);
    write(card.Body.value_or(""), FontsEnum::Medium, 50);
    top = AddFields(content, card, top);

    const int choices = static_cast<int>(card.ChoiceArray.size());
    const auto addButton = [&](const std::string& title, bool isDefault, std::function<void()> clicked) {
        auto& button = content.Add<ScenarioButton>({.Rect = AcrossTop(top, 161),
                                                    .Title = title,
                                                    .IsDefaultStyle = isDefault,
                                                    .ForceGreen = choices < 2,
                                                    .OnClickMethod = std::move(clicked)});
        button.FocusedFirst = choices < 2;
        top += 191;
    };
    for (int i = 0; i < choices; i++) {
        addButton(card.ChoiceArray[i].Title, card.ChoiceArray[i].IsDefaultStyle, [this, i] { Choose(i); });
    }
    if (choices == 0 || card.HasDismissButton) {
        addButton(choices ? "Close" : "OK", false, [] { GameManager::Inst().Chain.Dismiss(); });
    }
    content.Rect.Size.y = top;
    window.Rect.Size.y = std::min(top + 90, 2000.0f);
}

float PlainCards::AddFields(Node& content, const Scenario& card, float top) {
    const auto place = [&](Node& control, float gap) {
        top += control.PreferredHeight() + gap;
        return &control;
    };
    if (!card.Table.empty()) {
        place(content.Add<TuvoTable>({.Rect = AcrossTop(top, 0),
                                      .Rows = card.Table,
                                      .Style = {.Size = 44, .Colour = ColorForItem(THEME_COLOR::ALERT_BODY_TEXT)}}),
              40);
    }
    for (const ScenarioInputField& field : card.InputFieldArray) {
        inputFields.push_back(&content.Add<TuvoInputField>({.Rect = AcrossTop(top, 0),
                                                            .Title = field.Title,
                                                            .Text = field.StartingContents,
                                                            .Placeholder = field.Placeholder,
                                                            .RandomContent = field.RandomContentsArray}));
        top += 240;
    }
    for (const ScenarioDropDown& menu : card.DropDownArray) {
        std::vector<TuvoDropDownEntry> entries;
        for (const std::string& entry : menu.ContentsArray) entries.push_back({entry});
        dropDowns.push_back(&content.Add<TuvoDropDown>({.Rect = AcrossTop(top, 0),
                                                        .Title = menu.Title,
                                                        .MenuEntries = std::move(entries),
                                                        .DefaultSelectedIndex = menu.DefaultSelectedIndexZI}));
        top += 240;
    }
    for (const ScenarioSlider& slider : card.SliderArray) {
        sliders.push_back(&content.Add<TuvoSlider>(
            {.Rect = AcrossTop(top, 0),
             .Title = slider.Title,
             .Minimum = static_cast<float>(slider.MinAmount),
             .Maximum = static_cast<float>(slider.MaxAmount),
             .Value = static_cast<float>(slider.StartingAmount()),
             .HideValue = slider.HideValue,
             .StringFromValue = [slider](float value) { return slider.GetFormattedStringForAmount(value); }}));
        top += 220;
    }
    return top;
}

void PlainCards::CloseCard() {
    DestroyChildren();
    inputFields.clear();
    dropDowns.clear();
    sliders.clear();
}

void PlainCards::Choose(int index) {
    ScenarioAnswers answers;
    for (const TuvoInputField* field : inputFields) answers.InputFields.push_back(field->GetText());
    for (const TuvoDropDown* menu : dropDowns) answers.DropDowns.push_back(menu->GetSelectedIndex());
    for (const TuvoSlider* slider : sliders) answers.Sliders.push_back(slider->GetValue());
    ScenarioChain& chain = GameManager::Inst().Chain;
    const ScenarioChoice& choice = chain.Current()->ChoiceArray[index];
    if (!choice.RequiresConfirmation()) return chain.Choose(index, answers);
    GameManager::Inst().Screen->ShowAlert({.Title = "Confirm",
                                           .Message = choice.ConfirmationString,
                                           .Buttons = {"Yes", "Cancel"},
                                           .Answered = [index, answers](int button) {
                                               if (button == 0) GameManager::Inst().Chain.Choose(index, answers);
                                           }});
}

}  // namespace Tavrine
