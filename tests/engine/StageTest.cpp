#include <gtest/gtest.h>

#include <set>

#include "engine/Engine.h"

namespace Tavrine::Engine {
namespace {

constexpr float Sixtieth = 1 / 60.0f;

struct Probe : Node {
    using Options = std::string*;
    Probe(Node& parent, std::string* log) : Node(parent, {.Rect = Fill()}), log(log) { CallEachFrame(); }
    void OnEnable() override { *log += "on "; }
    void OnDisable() override { *log += "off "; }
    void OnFrame() override { *log += "frame "; }
    void OnLateFrame() override { *log += "late "; }
    std::string* log;
};

Step Count(int* count, int times) {
    struct AtEnd {
        ~AtEnd() { *count += 100; }
        int* count;
    } atEnd{count};
    for (int i = 0; i < times; i++) {
        ++*count;
        co_await NextFrame();
    }
}

Step CloseEyes(float seconds) {
    co_await Seconds(seconds);
}

Step CountTwice(int* count, Component* other) {
    co_await Count(count, 2);
    co_await other->Run(Count(count, 2));
    *count += 1000;
}

TEST(Stage, ComponentsFollowTheirPlaceInTheTree) {
    Stage stage;
    std::string log;
    auto& panel = stage.Root().Add<Node>();
    panel.SetActive(false);
    const Ref<Probe> probe = panel.Add<Probe>(&log);
    stage.Frame(Sixtieth);
    EXPECT_EQ(log, "");
    panel.SetActive(true);
    stage.Frame(Sixtieth);
    panel.SetActive(false);
    panel.SetActive(true);
    panel.Destroy();
    EXPECT_FALSE(probe);
    stage.Frame(Sixtieth);
    EXPECT_EQ(log, "on frame late off on off ");
}

TEST(Stage, StepsRunWithTheirComponentAndAlwaysCleanUp) {
    Stage stage;
    int count = 0;
    auto& node = stage.Root().Add<Node>();
    const StepHandle handle = node.Run(Count(&count, 3));
    EXPECT_EQ(count, 1);  // the first part runs inside the call
    stage.Frame(Sixtieth);
    EXPECT_EQ(count, 2);
    node.SetActive(false);
    EXPECT_EQ(count, 102);
    EXPECT_FALSE(handle.IsRunning());
    node.SetActive(true);
    stage.Pass(1);
    EXPECT_EQ(count, 102);
}

TEST(Stage, StepsWaitForEachOtherWithoutLosingFrames) {
    Stage stage;
    int count = 0;
    auto& node = stage.Root().Add<Node>();
    auto& other = stage.Root().Add<Node>();
    node.Run(CountTwice(&count, &other));
    for (int i = 0; i < 4; i++) stage.Frame(Sixtieth);
    EXPECT_EQ(count, 1204);

    count = 0;  // the one waited for ends early, and the waiting one goes on
    node.Run(CountTwice(&count, &other));
    for (int i = 0; i < 2; i++) stage.Frame(Sixtieth);
    other.Destroy();
    stage.Frame(Sixtieth);
    EXPECT_EQ(count, 1203);
}

// Refills its parent when it comes on, as often as `left` says: the list changes under whoever walks it.
struct Refill : Node {
    using Options = int*;
    Refill(Node& parent, int* left) : Node(parent), left(left) {}
    void OnEnable() override {
        if (*left <= 0) return;
        --*left;
        Node& list = *Parent();
        list.Children().front()->Destroy();  // perhaps itself
        for (int i = 0; i < 2; i++) list.Add<Refill>(left);
    }
    int* left;
};

Step DestroyAndGoOn(Node* node, std::string* log) {
    const std::string name = node->Name;
    node->Destroy();
    *log += node->Name + " ";  // still there until the frame ends
    co_await NextFrame();
    *log += "never";
}

TEST(Stage, AStepEndsAlsoWithAComponentThatWasNeverOn) {
    Stage stage;
    int count = 0;
    auto& hidden = stage.Root().Add<Node>();
    hidden.SetActive(false);
    hidden.Run(Count(&count, 3));
    hidden.Destroy();
    EXPECT_EQ(count, 101);
    const StepHandle late = hidden.Run(Count(&count, 3));  // by a handler that has just closed its own screen
    stage.Frame(Sixtieth);
    EXPECT_FALSE(late.IsRunning());
    stage.Pass(1);
    EXPECT_EQ(count, 202);
}

TEST(Stage, ADelayedCallOutlastsSwitchingOffButNotItsComponent) {
    Stage stage;
    std::string log;
    auto& pad = stage.Root().Add<Node>();
    pad.CallAfter(0, [&] { log += "next "; });
    for (int i = 0; i < 2; i++) pad.CallAfter(0.2f, [&] { log += "later "; });
    pad.CallAfter(0.2f, [&] { log += "called off "; }).Stop();
    pad.CallAfter(1, [&] { log += "too late "; });
    EXPECT_EQ(log, "");
    pad.SetActive(false);
    stage.Pass(0.1f);
    EXPECT_EQ(log, "next ");
    stage.Pass(0.2f);
    pad.Destroy();
    stage.Pass(1);
    EXPECT_EQ(log, "next later later ");
}

TEST(Stage, ItsDiceShowEverySideAndRepeatWithTheirSeed) {
    const auto rolls = [](uint64_t seed) {
        Stage stage;
        stage.SeedDice(seed);
        std::string sides;
        for (int i = 0; i < 40; i++) sides += std::to_string(stage.Roll(3));
        return sides;
    };
    EXPECT_EQ(rolls(7), rolls(7));
    EXPECT_NE(rolls(7), rolls(8));
    const std::string sides = rolls(7);
    EXPECT_EQ(std::set(sides.begin(), sides.end()), (std::set{'0', '1', '2'}));
}

TEST(Stage, SaysWhenTheNextFrameIsNeeded) {
    Stage stage;
    std::string log;
    const double never = stage.SecondsToNextFrame();
    EXPECT_GT(never, 1e9);
    Node& node = stage.Root().Add<ScrollView>({});  // only follows
    node.Run(CloseEyes(2));
    stage.Frame(0.5f);
    EXPECT_DOUBLE_EQ(stage.SecondsToNextFrame(), 1.5);
    const Ref<Probe> mover = node.Add<Probe>(&log);
    EXPECT_EQ(stage.SecondsToNextFrame(), 0);
    mover->Destroy();
    EXPECT_DOUBLE_EQ(stage.SecondsToNextFrame(), 1.5);
    stage.PointerDown({});
    stage.PointerUp();
    stage.Frame(Sixtieth);
    EXPECT_EQ(stage.SecondsToNextFrame(), 0);  // the finger's going up is still to come
}

TEST(Stage, TheTreeMayChangeUnderItsOwnHooks) {
    Stage stage;
    auto& list = stage.Root().Add<Node>();
    list.SetActive(false);
    int refills = 10;
    for (int i = 0; i < 3; i++) list.Add<Refill>(&refills);
    list.SetActive(true);
    EXPECT_EQ(list.Children().size(), 13u);
    for (const Node* child : list.Children()) EXPECT_TRUE(child->IsOn());
    list.DestroyChildren();
    EXPECT_TRUE(list.Children().empty());

    std::string log;
    auto& node = list.Add<Node>({.Name = "node"});
    node.Run(DestroyAndGoOn(&node, &log));
    stage.Pass(0.1f);
    EXPECT_EQ(log, "node ");
}

}  // namespace
}  // namespace Tavrine::Engine
