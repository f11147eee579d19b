/*
 * Shows one alert at a time over a dark shade and tells the asker which button was pressed. Show
 * puts the alert in next, and OpenNext fades out an open window before it builds a new one from
 * it. A press goes through the window's Answer, which starts the closing and then calls the asker.
 * The handles opening and closing keep two runs of the same step from overlapping.
 */
#include "ui/kit/UIAlertView.h"

#include <numbers>

#include "core/GameManager.h"
#include "engine/Constraints.h"
#include "engine/Label.h"
#include "engine/Log.h"
#include "engine/ScrollView.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/FadeCanvasGroup.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr float WindowWidth = 960, RowHeight = 150, TextMargin = 90, Radius = 64;
constexpr float Room = StageHeight - RowHeight;  // more rows are scrolled, and for more text the window shrinks
// Two and a half rows, 375 high, so a list cut down to this still shows half of its third row.
constexpr float LeastList = 2.5f * RowHeight;
constexpr float StartScale = 2;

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
        // Answered gets the place in the caller's own list, so gaps must not renumber anything: of
        // "Yes", "" and "No" the places 0 and 2 are shown.
        std::vector<int> shown;  // places in the alert's buttons
        for (int i = 0; i < std::ssize(alert.Buttons); i++) {
            if (!alert.Buttons[i].empty()) shown.push_back(i);
        }
        if (shown.empty()) {  // nothing was asked, so nobody is answered
            // The alert is built anew from title and message, which drops Answered along with the
            // rest. The one row then just closes the window.
            alert = {.Title = alert.Title, .Message = alert.Message, .Buttons = {"OK"}};
            shown = {0};
        }
        // Alerts quote names that the player typed.
        const std::string title = Escaped(alert.Title), message = Escaped(alert.Message);
        const Tavrine::Colour ink = UITheme::ColorForItem(THEME_COLOR::ALERT_TITLE_TEXT);
        const TextStyle titleStyle = {.Font = FontsEnum::Heavy, .Size = 64, .Colour = ink};
        const TextStyle messageStyle = {.Size = 50, .Colour = ink, .LineHeight = 1.26f};
        const float textWidth = WindowWidth - 2 * TextMargin;
        // Measured with the same width and style that the labels get below; if one changes, the
        // other must too, or the text no longer fits its box.
        const float titleHeight = MeasureText(title, titleStyle, textWidth).y;
        const float messageHeight = MeasureText(message, messageStyle, textWidth).y;
        const float textHeight = 56 + titleHeight + 18 + messageHeight + 56;

        const float rowsHeight = RowHeight * shown.size();
        // One or two rows are shown in full whatever the text, since 300 is less than 375. Ten
        // rows need 1500: if the text leaves 1200, the list is 1200 high and scrolls. If the text
        // leaves less than 375, the list keeps 375 and the window becomes higher than Room.
        const float listHeight = std::min(rowsHeight, std::max(LeastList, Room - textHeight));
        // The node began with a height of 0. The real one must be set before ScaleToFit is given
        // it on the next line.
        Rect.Size.y = textHeight + listHeight;
        restingScale = ScaleToFit(*this, Height(), Room);

        AddEars();
        Add<Image>(SoftShadow(SHADOW::FLOAT, Radius));
        Add<Image>(RoundBox(Fill(), UITheme::ColorForItem(THEME_COLOR::ALERT_CELL_ROW), Radius));
        Node& inside = Add<Node>({.Rect = Fill(), .Clips = true});  // a row that is held keeps within the corners
        inside.ClipRadius = Radius;
        inside.Add<Label>(
            {.Rect = AcrossTop(56, titleHeight, TextMargin, TextMargin), .Text = title, .Style = titleStyle});
        inside.Add<Label>({.Rect = AcrossTop(56 + titleHeight + 18, messageHeight, TextMargin, TextMargin),
                           .Text = message,
                           .Style = messageStyle});
        auto& list = inside.Add<ScrollView>({.Rect = AcrossBottom(0, listHeight)});
        list.Content().Rect = AcrossTop(0, rowsHeight);
        // The cancel row is the last one shown, not the last in the alert's list, as buttons
        // without a title may follow it.
        for (const int button : shown) AddRow(list.Content(), button, alert.HasCancelRow && button == shown.back());
    }

    // It lands with a swing of its ears.
    Step Land() {
        co_await Morph(*this, StartScale * restingScale, restingScale, 0.2f);
        // The swing isn't waited for, so Land is over as soon as it has begun.
        Run(Tween(*this, 0.4f, [this](float t) {
            // One full sine wave: 6 one way at a quarter of the time, 6 the other way at three
            // quarters. The end is set to exactly 0, which the sine of a rounded 2 pi would miss
            // by a little.
            const float swing = t < 1 ? 6 * std::sin(t * 2 * std::numbers::pi_v<float>) : 0;
            ears[0]->Rotation = swing;
            ears[1]->Rotation = -swing;
        }));
    }

    // From now on it is on its way out, and no press counts any more.
    void Dismiss() {
        dismissed = true;
        for (TuvoButton* row : AllBelow<TuvoButton>()) row->Focusable = false;
    }

private:
    // A dog's hang over the corners, a cat's stand on them. They swing once when the window has landed.
    void AddEars() {
        const bool cat = GameManager::Game == GAME::MIVESSA;
        const PicturePtr ear = UIImageHub::ImageForString("kv9_alertEar");
        const float outside = cat ? 0 : -100, up = cat ? -136 : -36;
        for (const bool right : {false, true}) {
            // The right ear is placed by its outer edge and then flipped around it, because its
            // pivot lies at x 0. For a dog the left one covers -100 to 200, and the right one goes
            // from 1060 back to 760.
            Rectangle rect = TopLeft(right ? WindowWidth - outside : outside, up, 300, 330);
            rect.Pivot = {0, cat ? 0.3f : 0.7f};  // where it has grown on, or as far outside as the other one
            // The position belongs to the pivot, so it moves down the picture with it: 330 * 0.3 =
            // 99 for a dog, 330 * 0.7 = 231 for a cat.
            rect.Position.y -= 330 * (1 - rect.Pivot.y);
            ears[right] = &Add<Image>({.Rect = rect, .Picture = ear, .Solid = false});
            if (right) ears[right]->Scale.x = -1;
        }
    }

    void AddRow(Node& list, int button, bool cancels) {
        // Must be taken before the row is added, as the count of rows already there gives its
        // place: the third one starts at 300.
        const float top = RowHeight * list.Children().size();
        auto& row =
            list.Add<TuvoButton>({.Look = {.Rect = AcrossTop(top, RowHeight), .Colour = Clear},
                                  .OnClickMethod = [this, button] { Answer(button); },
                                  .Sound = SOUND::NONE,
                                  .PressedColour = UITheme::ColorForItem(THEME_COLOR::LIST_CELL_SELECTED_BACKGROUND),
                                  .Radius = Radius});
        row.Dismisses = cancels;
        // With a cancel row the keyboard starts there, otherwise on the first row.
        row.FocusedFirst = alert.HasCancelRow ? cancels : top == 0;
        row.Add<Image>(
            {.Rect = AcrossTop(0, 3), .Colour = UITheme::ColorForItem(THEME_COLOR::BORDER_LINE), .Solid = false});
        row.Add<Label>({.Rect = Fill(40, 0, 40),
                        .Text = Escaped(alert.Buttons[button]),
                        .Style = {.Font = cancels ? FontsEnum::Bold : FontsEnum::Regular,
                                  .Size = 54,
                                  .Colour = UITheme::ColorForItem(THEME_COLOR::ALERT_TITLE_TEXT),
                                  .SingleLine = true}});
    }

    void Answer(int button) {
        // The window can still be seen while it fades, and a second press in that time must not
        // answer again.
        if (dismissed) return;
        // Closing starts before the asker is called. If the asker shows another alert at once,
        // that one finds the closing under way and waits for it.
        view.Remove();
        if (alert.Answered) Guarded([&] { alert.Answered(button); });
    }

    UIAlertView& view;
    AlertOptions alert;
    Image* ears[2];
    float restingScale = 1;
    bool dismissed = false;
};

UIAlertView::UIAlertView(Node& parent) : Node(parent, {.Rect = Fill()}) {
    shade = &Add<Image>({.Rect = Fill()});
    shade->SetActive(false);
    shadeFade = &shade->Attach<FadeCanvasGroup>();
}

void UIAlertView::Show(AlertOptions alert) {
    next = std::move(alert);
    // A run that still waits for the old window takes whatever is in next when it gets there. Of
    // several alerts shown in that time the last one wins.
    if (!opening.IsRunning()) opening = Run(OpenNext());
}

bool UIAlertView::IsOpen() const {
    // Between two alerts there may be no window for a moment; next still counts as open then.
    return window || next;
}

void UIAlertView::Remove() {
    if (window && !closing.IsRunning()) closing = Run(Close());
}

Step UIAlertView::OpenNext() {
    Remove();
    if (closing.IsRunning()) co_await closing;
    // Read at each opening, so a change between light and dark shows with the next alert.
    shade->Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f);
    shade->SetActive(true);
    // Show fills next before it starts this step, and nothing but this line empties it, so there
    // is an alert to take here.
    window = Add<Window>({this, *std::exchange(next, std::nullopt)});
    windowFade = &window->Attach<FadeCanvasGroup>();
    // Landing isn't waited for: opening ends here, and a Show during the landing starts a run of
    // its own.
    window->Run(window->Land());
}

Step UIAlertView::Close() {
    window->Dismiss();
    // Started without waiting, so that window and shade fade together. Both must have ended before
    // the window is destroyed.
    const StepHandle fading = windowFade->FadeOut();
    co_await shadeFade->FadeOut();
    co_await fading;
    window->Destroy();
}

}  // namespace Tavrine
