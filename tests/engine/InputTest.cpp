#include <gtest/gtest.h>

#include "engine/Engine.h"

namespace Tavrine::Engine {
namespace {

constexpr float Sixtieth = 1 / 60.0f;

struct InputTest : testing::Test {
    Button& AddButton(Node& parent, Rectangle rect, std::string name) {
        return parent.Add<Button>({.Look = {.Rect = rect}, .Clicked = [this, name] { clicks += name + " "; }});
    }

    // A finger that goes from one place to another in five frames.
    void Drag(Vec2 from, Vec2 to) {
        stage.PointerDown(from);
        for (int i = 1; i <= 5; i++) {
            stage.Frame(Sixtieth);
            stage.PointerMove(from + (to - from) * (i / 5.0f));
        }
        stage.Frame(Sixtieth);
        stage.PointerUp();
        stage.Frame(Sixtieth);
    }

    Stage stage;
    std::string clicks;
};

TEST_F(InputTest, APressReachesTheNearestNodeThatTakesIt) {
    Node& root = stage.Root();
    Button& low = AddButton(root, Centred(400, 400), "low");
    Label& title = low.Add<Label>({.Rect = Fill(), .Text = "Press me"});
    stage.Tap(title);
    EXPECT_EQ(clicks, "low ");

    Image& cover = root.Add<Image>({.Rect = Centred(500, 500), .Colour = Clear});  // not seen, but solid
    stage.Tap(low);
    EXPECT_EQ(clicks, "low ");
    cover.Solid = false;
    stage.Tap(low);
    cover.Solid = true;
    cover.Destroy();
    stage.Tap(low);
    EXPECT_EQ(clicks, "low low low ");
}

TEST_F(InputTest, TransparentPartsOfAPictureLetAPressThrough) {
    const uint8_t halfClear[] = {255, 255, 255, 255, 0, 0, 0, 0};
    AddButton(stage.Root(), Centred(400, 100), "below");
    Button& above = AddButton(stage.Root(), Centred(400, 100), "above");
    above.Picture = std::make_shared<Picture>(2, 1, halfClear);
    above.AlphaThreshold = 0.001f;
    for (const float x : {500.0f, 700.0f}) {
        stage.PointerDown({x, StageHeight / 2});
        stage.PointerUp();
        stage.Pass(0.1f);
    }
    EXPECT_EQ(clicks, "above below ");
}

TEST_F(InputTest, TheBarOfAListFollowsTheFinger) {
    auto& list = stage.Root().Add<ScrollView>({.Rect = BottomLeft(0, 0, 600, 1000), .Bar = Black});
    list.Content().Rect.Size.y = 5000;
    stage.Frame(Sixtieth);
    Drag({590, 900}, {590, 500});  // half of its way
    EXPECT_FLOAT_EQ(list.Offset(), 2000);
    Drag({590, 900}, {590, 500});  // it is no longer there: this drags what the list shows
    EXPECT_FLOAT_EQ(list.Offset(), 1600);
}

TEST_F(InputTest, DraggingAButtonInAListScrollsTheList) {
    auto& list = stage.Root().Add<ScrollView>({.Rect = Centred(600, 500)});
    list.Content().Group = {.Direction = GROUP::VERTICAL, .ControlWidth = true};
    list.Content().Fit.Height = true;
    for (int row = 0; row < 10; row++) AddButton(list.Content(), {.Size = {0, 100}}, std::to_string(row));
    stage.Frame(Sixtieth);

    const Vec2 middle = {StageWidth / 2, StageHeight / 2};
    Drag(middle, middle + Vec2{0, 200});
    EXPECT_EQ(clicks, "");
    EXPECT_FLOAT_EQ(list.Offset(), 200);
    Drag(middle, middle + Vec2{3, -4});  // a finger that trembles still presses
    EXPECT_EQ(clicks, "4 ");

    stage.Wheel(middle, -1000);
    stage.Frame(Sixtieth);
    EXPECT_FLOAT_EQ(list.NormalizedPosition(), 0);
    stage.Key({.Key = KEY::HOME});
    for (int row = 0; row < 8; row++) stage.Key({.Key = KEY::DOWN});  // follows the keyboard
    stage.Frame(Sixtieth);
    EXPECT_FLOAT_EQ(list.Offset(), 400 + 24);  // with room for the focus ring
    clicks.clear();
    stage.Wheel(middle, 1000);
    stage.Key({.Key = KEY::ENTER});
    stage.Frame(Sixtieth);
    EXPECT_EQ(clicks, "");  // but the row is in sight again
    EXPECT_FLOAT_EQ(list.Offset(), 400 + 24);
    for (const KEY key : {KEY::HOME, KEY::ENTER, KEY::END, KEY::ENTER}) stage.Key({.Key = key});
    stage.Frame(Sixtieth);
    EXPECT_EQ(clicks, "0 9 ");
    // What has become shorter doesn't stay scrolled beyond its end.
    for (int row = 0; row < 4; row++) list.Content().Children().back()->Destroy();
    stage.Pass(0.1f);
    EXPECT_FLOAT_EQ(list.Offset(), 100);
}

TEST_F(InputTest, AHandlerMayDestroyWhatIsPressed) {
    Node& screen = stage.Root().Add<Node>({.Rect = Fill()});
    Button& close = AddButton(screen, Centred(100, 100), "close");
    close.Dismisses = true;
    close.Clicked = [&] {
        clicks += "closed ";
        screen.Destroy();
    };
    stage.Key({.Key = KEY::ESCAPE});
    stage.Frame(Sixtieth);
    stage.Key({.Key = KEY::ESCAPE});
    stage.PointerDown({StageWidth / 2, StageHeight / 2});
    stage.PointerUp();
    stage.Pass(0.1f);
    EXPECT_EQ(clicks, "closed ");
    EXPECT_TRUE(stage.Root().Children().empty());
}

TEST_F(InputTest, TheKeyboardReachesWhatAFingerCould) {
    Node& row = stage.Root().Add<Node>({.Rect = Fill()});
    AddButton(row, TopLeft(0, 0, 100, 100), "a");
    AddButton(row, TopLeft(200, 0, 100, 100), "b");
    AddButton(row, TopLeft(0, 200, 100, 100), "c");
    const auto press = [&](std::initializer_list<KEY> keys) {
        for (const KEY key : keys) stage.Key({.Key = key});
        stage.Frame(Sixtieth);
    };
    press({KEY::TAB, KEY::ENTER, KEY::RIGHT, KEY::ENTER, KEY::LEFT, KEY::DOWN, KEY::SPACE});
    EXPECT_EQ(clicks, "a b c ");

    Image& alert = stage.Root().Add<Image>({.Rect = Fill()});
    AddButton(alert, TopLeft(0, 0, 100, 100), "yes");
    AddButton(alert, TopLeft(200, 0, 100, 100), "no").FocusedFirst = true;
    press({KEY::ENTER, KEY::TAB, KEY::ENTER});
    EXPECT_EQ(clicks, "a b c no yes ");
    alert.Destroy();
    press({KEY::ENTER});  // back where it was
    EXPECT_EQ(clicks, "a b c no yes c ");

    row.Rect.Position.y = StageHeight;  // slid off the stage
    press({KEY::ENTER});
    EXPECT_FALSE(stage.Focus());
}

// As on the main screen: a corner, a bar across, and far below it a row.
TEST_F(InputTest, AnArrowGoesOnlyWhereItPoints) {
    Button& corner = AddButton(stage.Root(), TopLeft(0, 0, 100, 100), "corner");
    Button& bar = AddButton(stage.Root(), AcrossTop(100, 200), "bar");
    Button& home = AddButton(stage.Root(), BottomLeft(20, 0, 200, 200), "home");
    Button& toy = AddButton(stage.Root(), BottomLeft(500, 30, 242, 242), "toy");
    Button& clock = AddButton(toy, BottomLeft(170, -10, 90, 90), "clock");
    Button& menu = AddButton(stage.Root(), BottomLeft(1000, 0, 200, 200), "menu");
    // As among the lives, a button in a row; and as in an editor, two tiles above a button that is a little narrower.
    Button& row = AddButton(stage.Root(), AcrossTop(900, 200), "row");
    Button& can = AddButton(row, TopLeft(1100, 20, 120, 160), "can");
    Button& face = AddButton(stage.Root(), TopLeft(66, 1200, 523, 184), "face");
    Button& mind = AddButton(stage.Root(), TopLeft(653, 1200, 523, 184), "mind");
    Button& start = AddButton(stage.Root(), TopLeft(66, 1418, 1109, 230), "start");
    struct Press {
        Node& From;
        KEY Key;
        Node& To;
    } const steps[] = {
        {home, KEY::LEFT, home},   {home, KEY::UP, start},   {home, KEY::RIGHT, toy},   {toy, KEY::LEFT, home},
        {toy, KEY::RIGHT, menu},   {menu, KEY::LEFT, toy},   {toy, KEY::DOWN, clock},   {clock, KEY::UP, toy},
        {clock, KEY::RIGHT, menu}, {bar, KEY::DOWN, row},    {bar, KEY::LEFT, bar},     {corner, KEY::RIGHT, corner},
        {bar, KEY::UP, corner},    {corner, KEY::DOWN, bar}, {row, KEY::RIGHT, can},    {can, KEY::LEFT, row},
        {can, KEY::RIGHT, can},    {row, KEY::DOWN, face},   {can, KEY::UP, bar},       {mind, KEY::LEFT, face},
        {mind, KEY::DOWN, start},  {start, KEY::UP, face},   {start, KEY::RIGHT, start}};
    for (const Press& step : steps) {
        stage.SetFocus(&step.From);
        stage.Key({.Key = step.Key});
        stage.Frame(Sixtieth);
        EXPECT_EQ(stage.Focus(), &step.To) << &step - steps;
    }
}

TEST_F(InputTest, TheKeyboardReturnsToWhatALeavingScreenUncoversLast) {
    Button& toy = AddButton(stage.Root(), Centred(100, 100, 0, 0), "toy");
    toy.FocusedFirst = true;
    Button& menu = AddButton(stage.Root(), Centred(100, 100, 0, 400), "menu");
    stage.Key({.Key = KEY::TAB});
    stage.Frame(Sixtieth);
    stage.Key({.Key = KEY::DOWN});
    stage.Frame(Sixtieth);
    ASSERT_EQ(stage.Focus(), &menu);
    Image& screen = stage.Root().Add<Image>({.Rect = Fill()});
    stage.Frame(Sixtieth);
    screen.Run(Slide(screen, {0, 0}, {0, -StageHeight}, 0.3f));
    stage.Pass(0.5f);
    EXPECT_EQ(stage.Focus(), &menu);
}

// Except for a way back, and never at what was clicked before that.
TEST_F(InputTest, TheKeyboardBeginsAtWhatWasClickedLast) {
    Button& toy = AddButton(stage.Root(), Centred(100, 100), "toy");
    toy.FocusedFirst = true;
    Button& row = AddButton(stage.Root(), Centred(100, 100, 0, 400), "row");
    Button& back = AddButton(stage.Root(), TopLeft(0, 0, 100, 100), "back");
    back.Dismisses = true;
    const std::pair<KEY, KEY> answers[] = {{KEY::ESCAPE, KEY::DOWN}, {KEY::TAB, KEY::ENTER}};
    for (const auto& [first, second] : answers) {
        stage.Tap(row);
        stage.Tap(back);
        Image& question = stage.Root().Add<Image>({.Rect = Fill()});
        question.Add<Button>({.Look = {.Rect = Centred(100, 100)}, .Clicked = [&] { question.Destroy(); }}).Dismisses =
            true;
        stage.Key({.Key = first});
        stage.Frame(Sixtieth);
        stage.Key({.Key = second});
        stage.Frame(Sixtieth);
        EXPECT_EQ(stage.Focus(), &row);
    }

    stage.Tap(toy);
    stage.Tap(row);
    Button& answer = AddButton(stage.Root(), Centred(200, 200, 0, 400), "answer");  // the toy stays in reach
    answer.FocusedFirst = true;
    stage.Key({.Key = KEY::DOWN});
    stage.Frame(Sixtieth);
    EXPECT_EQ(stage.Focus(), &answer);
}

TEST_F(InputTest, WhoeverUsesAFingerIsShownNoFocusAndPressesNothingUnseen) {
    Button& toy = AddButton(stage.Root(), Centred(100, 100), "toy");
    toy.FocusedFirst = true;
    Button& menu = AddButton(stage.Root(), Centred(100, 100, 0, 400), "menu");
    Node& wall = stage.Root().Add<Image>({.Rect = TopLeft(0, 0, 100, 100)});
    stage.Key({.Key = KEY::TAB});
    stage.Tap(wall);
    stage.Key({.Key = KEY::ESCAPE});
    stage.Pass(0.1f);
    EXPECT_FALSE(stage.Focus());
    stage.Key({.Key = KEY::ENTER});
    stage.Pass(0.1f);
    EXPECT_EQ(stage.Focus(), &toy);
    EXPECT_EQ(clicks, "");

    menu.Destroy();  // with one button there is nothing to see first
    stage.Tap(wall);
    stage.Key({.Key = KEY::ENTER});
    stage.Pass(0.1f);
    EXPECT_EQ(clicks, "toy ");
}

TEST_F(InputTest, AKeyHoldsItsButtonDownUntilItIsLetGo) {
    Button& button = AddButton(stage.Root(), Centred(100, 100), "bark");
    stage.SetFocus(&button);
    stage.KeyDown({.Key = KEY::ENTER});
    stage.KeyDown({.Key = KEY::ENTER, .Repeated = true});
    stage.Key({.Key = KEY::SPACE});
    stage.Pass(0.1f);
    EXPECT_TRUE(button.IsPressed());
    EXPECT_EQ(clicks, "");
    stage.KeyUp(KEY::ENTER);
    stage.Pass(0.1f);
    EXPECT_EQ(clicks, "bark ");

    stage.KeyDown({.Key = KEY::ENTER});
    stage.Pass(0.1f);
    stage.SetPaused(true);
    stage.KeyUp(KEY::ENTER);
    stage.Pass(0.1f);
    EXPECT_FALSE(button.IsPressed());
    EXPECT_EQ(clicks, "bark ");
}

TEST_F(InputTest, TouchesBeginAndEndInOneFrameEach) {
    stage.PointerDown({10, 20});
    stage.PointerUp();
    std::string phases;
    for (int i = 0; i < 3; i++) {
        stage.Frame(Sixtieth);
        phases += stage.Touches().empty() ? "-" : std::to_string(static_cast<int>(stage.Touches()[0].Phase));
    }
    EXPECT_EQ(phases, "03-");
}

TEST_F(InputTest, TheGateLetsOnePressThroughAtATime) {
    InputManager& gate = stage.Input();
    int resets = 0;
    EXPECT_TRUE(gate.ReadyToClick() && !gate.IsPointerClicked() && gate.IsPointerReleased());
    gate.ResetButtons();  // nothing is held
    EXPECT_TRUE(gate.ReadyToClick());

    stage.PointerDown({30, 40});
    stage.Frame(Sixtieth);
    gate.Click([&] { resets++; });
    EXPECT_EQ(gate.LastInputPos(), (Vec2{30, 40}));
    EXPECT_TRUE(gate.IsPointerClicked() && !gate.ReadyToClick() && !gate.IsPointerReleased());
    gate.Release();
    gate.StartClickTimer();
    stage.Pass(0.27f);
    EXPECT_TRUE(gate.IsPointerClicked());
    stage.Pass(0.05f);
    EXPECT_TRUE(!gate.IsPointerClicked() && gate.ReadyToClick());

    gate.Click([&] { resets++; });
    stage.SetPaused(true);  // calls off what is held
    EXPECT_EQ(resets, 1);
    EXPECT_TRUE(gate.ReadyToClick() && !gate.IsPointerClicked());
}

TEST_F(InputTest, ATextFieldKeepsWhatItsOwnerMakesOfTheText) {
    std::string ended;
    TextField* field = nullptr;
    field = &stage.Root().Add<TextField>({
        .Look = {.Rect = Centred(600, 124)},
        .Text = "Suggested",
        .Changed = [&](const std::string& text) { field->SetText(text.substr(0, 6)); },
        .Ended = [&](const std::string& text) { ended = text; },
    });
    const auto pressBehindText = [&] {
        stage.PointerDown({StageWidth / 2 + 290, StageHeight / 2});
        stage.PointerUp();
        stage.Pass(0.1f);
    };
    pressBehindText();
    EXPECT_TRUE(field->IsEditing());
    stage.Type("Zoë");  // in the place of the suggestion
    pressBehindText();
    stage.Key({.Key = KEY::BACKSPACE});
    stage.Type("é");
    stage.Key({.Key = KEY::HOME});
    stage.Type("<b>");
    stage.Frame(Sixtieth);
    EXPECT_EQ(field->Text(), "<b>Zo\xC3");  // cut by its owner, who counts bytes
    field->SetText("Max");
    stage.PointerDown({5, 5});
    stage.Frame(Sixtieth);
    EXPECT_EQ(ended, "Max");
    EXPECT_FALSE(field->IsEditing());
}

}  // namespace
}  // namespace Tavrine::Engine
