#include "ui/kit/UIAlertView.h"

#include <numbers>

#include "core/GameManager.h"
#include "engine/Label.h"
#include "engine/Log.h"
#include "engine/ScrollView.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/FadeCanvasGroup.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr float WindowWidth = 960, RowHeight = 150, TextMargin = 90, Radius = 64;
constexpr float StartScale = 2;

// A button of the window. It answers at once: the gate of the other buttons may be closed by the press that led here.
class Row : public Button {
public:
    Row(Node& parent, Options options) : Button(parent, std::move(options)) { PressedBrightness = 1; }
    void OnPointerDown(const Pointer& pointer) override {
        Button::OnPointerDown(pointer);
        Light(true);
    }
    void OnPointerUp(const Pointer& pointer) override {
        Light(false);
        Button::OnPointerUp(pointer);
    }
    void OnPointerExit(const Pointer& pointer) override {
        Light(false);
        Button::OnPointerExit(pointer);
    }
    void OnPressTaken(const Pointer& pointer) override {
        Light(false);
        Button::OnPressTaken(pointer);
    }
    void OnFocus(bool focused) override { Light(focused); }

private:
    void Light(bool on) { Colour = on ? UITheme::ColorForItem(THEME_COLOR::LIST_CELL_SELECTED_BACKGROUND) : Clear; }
};

}  // namespace

class UIAlertView::Window : public Node {
public:
    struct Options {
        UIAlertView* View;
        AlertOptions Alert;
    };

    Window(Node& parent, Options options)
        : Node(parent, {.Rect = Centred(WindowWidth, 0, 0, -68)}),
          view(*options.View),
          alert(std::move(options.Alert)) {
        if (alert.Buttons.empty()) alert.Buttons = {"OK"};
        const Tavrine::Colour ink = UITheme::ColorForItem(THEME_COLOR::ALERT_TITLE_TEXT);
        const TextStyle titleStyle = {.Font = FontsEnum::Heavy, .Size = 64, .Colour = ink};
        const TextStyle messageStyle = {.Size = 50, .Colour = ink, .LineHeight = 1.26f};
        const float textWidth = WindowWidth - 2 * TextMargin;
        const float titleHeight = alert.Title.empty() ? 0 : MeasureText(alert.Title, titleStyle, textWidth).y;
        const float messageHeight = alert.Message.empty() ? 0 : MeasureText(alert.Message, messageStyle, textWidth).y;
        const float textHeight = 56 + titleHeight + 18 + messageHeight + 56;

        const float rowsHeight = RowHeight * alert.Buttons.size();
        const float listHeight = std::clamp(rowsHeight, 0.0f, StageHeight - textHeight - RowHeight);
        Rect.Size.y = textHeight + listHeight;

        AddEars();
        Add<Image>(SoftShadow(SHADOW::FLOAT, Radius));
        Add<Image>(RoundBox(Fill(), UITheme::ColorForItem(THEME_COLOR::ALERT_CELL_ROW), Radius));
        Node& inside = Add<Node>({.Rect = Fill(), .Clips = true});  // a row that is held keeps within the corners
        inside.ClipRadius = Radius;
        inside.Add<Label>(
            {.Rect = AcrossTop(56, titleHeight, TextMargin, TextMargin), .Text = alert.Title, .Style = titleStyle});
        inside.Add<Label>({.Rect = AcrossTop(56 + titleHeight + 18, messageHeight, TextMargin, TextMargin),
                           .Text = alert.Message,
                           .Style = messageStyle});
        auto& list = inside.Add<ScrollView>({.Rect = AcrossBottom(0, listHeight)});
        list.Content().Rect = AcrossTop(0, rowsHeight);
        for (size_t i = 0; i < alert.Buttons.size(); i++) AddRow(list.Content(), static_cast<int>(i), ink);
    }

    // It lands with a swing of its ears.
    Step Land() {
        co_await Morph(*this, StartScale, 1, 0.2f);
        constexpr float Duration = 0.4f, Degrees = 6;
        for (float elapsed = 0; elapsed < Duration; elapsed += GetStage().FrameSeconds()) {
            const float swing = Degrees * std::sin(elapsed / Duration * 2 * std::numbers::pi_v<float>);
            ears[0]->Rotation = swing;
            ears[1]->Rotation = -swing;
            co_await NextFrame();
        }
        ears[0]->Rotation = ears[1]->Rotation = 0;
    }

private:
    // A dog's hang over the corners, a cat's stand on them. They swing once when the window has landed.
    void AddEars() {
        const bool cat = GameManager::Game == GAME::MIVESSA;
        const PicturePtr ear = UIImageHub::ImageForString("kv9_alertEar");
        const float outside = cat ? 0 : -100, up = cat ? -136 : -36;
        for (const bool right : {false, true}) {
            Rectangle rect = TopLeft(right ? WindowWidth - outside : outside, up, 300, 330);
            rect.Pivot = {0, cat ? 0.3f : 0.7f};  // where it has grown on, or as far outside as the other one
            rect.Position.y -= 330 * (1 - rect.Pivot.y);
            ears[right] = &Add<Image>({.Rect = rect, .Picture = ear, .Solid = false});
            if (right) ears[right]->Scale.x = -1;
        }
    }

    void AddRow(Node& list, int index, const Tavrine::Colour& ink) {
        const bool last = index + 1 == static_cast<int>(alert.Buttons.size());
        auto& row = list.Add<Row>({.Look = {.Rect = AcrossTop(RowHeight * index, RowHeight), .Colour = Clear},
                                   .Clicked = [this, index] { Answer(index); }});
        row.Dismisses = row.FocusedFirst = last;
        row.Add<Image>(
            {.Rect = AcrossTop(0, 3), .Colour = UITheme::ColorForItem(THEME_COLOR::BORDER_LINE), .Solid = false});
        row.Add<Label>(
            {.Rect = Fill(40, 0, 40),
             .Text = alert.Buttons[index],
             .Style = {
                 .Font = last ? FontsEnum::Bold : FontsEnum::Regular, .Size = 54, .Colour = ink, .SingleLine = true}});
    }

    // Only the first press counts: the window is on its way out after it.
    void Answer(int index) {
        if (std::exchange(answered, true)) return;
        view.Remove();
        if (alert.Answered) Guarded([&] { alert.Answered(index); });
    }

    UIAlertView& view;
    AlertOptions alert;
    Image* ears[2];
    bool answered = false;
};

UIAlertView::UIAlertView(Node& parent, Options) : Node(parent, {.Rect = Fill()}) {
    shade = &Add<Image>({.Rect = Fill()});
    shade->SetActive(false);
    shade->Attach<FadeCanvasGroup>();
}

void UIAlertView::Show(AlertOptions alert) {
    next = std::move(alert);
    if (!opening.IsRunning()) opening = Run(OpenNext());
}

bool UIAlertView::IsOpen() const {
    return window || next;
}

void UIAlertView::Remove() {
    if (window && !closing.IsRunning()) closing = Run(Close());
}

Step UIAlertView::OpenNext() {
    Remove();
    if (closing.IsRunning()) co_await closing;
    shade->Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f);
    shade->SetActive(true);
    window = Add<Window>({this, *std::exchange(next, std::nullopt)});
    window->Attach<FadeCanvasGroup>();
    window->Run(window->Land());
}

Step UIAlertView::Close() {
    constexpr float Duration = 0.15f;
    const StepHandle fading = Run(Fade(*shade, Duration, shade->Opacity, 0));
    co_await Fade(*window, Duration, window->Opacity, 0);
    co_await fading;
    shade->SetActive(false);
    window->Destroy();
}

}  // namespace Tavrine
