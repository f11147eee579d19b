#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/Physics.h"

namespace Tavrine::Engine {
namespace {

TEST(Physics, AJumpIsAsHighAndAsLongOnASlowMachineAsOnAFastOne) {
    for (const float frame : {1 / 240.0f, 1 / 60.0f, 1 / 20.0f}) {
        Stage stage;
        Node& dog = stage.Root().Add<Node>({.Rect = Centred(100, 100, 0, -500)});
        auto& body = dog.Attach<Body>(BodyOptions{.Gravity = 9.81f * 850, .Ground = 0});
        EXPECT_FALSE(body.IsResting());
        stage.Pass(1);
        ASSERT_TRUE(body.IsResting());

        body.Velocity.y = 2100;
        float highest = 0, seconds = 0;
        for (; !body.IsResting() && seconds < 2; seconds += frame) {
            stage.Frame(frame);
            highest = std::max(highest, dog.Rect.Position.y);
        }
        EXPECT_NEAR(highest, 264, 1) << frame;
        EXPECT_NEAR(seconds, 0.51f, frame + 0.01f) << frame;
        EXPECT_EQ(dog.Rect.Position.y, 0);
    }
}

TEST(Physics, OnlyWhatIsInsideTheShapeTouches) {
    Stage stage;
    Node& board = stage.Root().Add<Node>({.Rect = Fill()});
    board.Scale = {0.5f, 0.5f};
    Node& crocodile = board.Add<Node>({.Rect = Centred(400, 100)});
    crocodile.Scale.x = -1;  // so its jaws are at the left
    const auto& back = crocodile.Attach<Collider>();
    const auto& jaws = crocodile.Attach<Collider>(ColliderOptions{.Rect = Fill(250), .IsCapsule = true});
    Node& cat = board.Add<Node>({.Rect = Centred(20, 20)});
    const auto& fur = cat.Attach<Collider>();
    const struct {
        Vec2 Place;
        bool Back, Jaws;
    } cases[] = {{{-125, 0}, true, true},   {{125, 0}, true, false},   {{-205, 0}, true, true},
                 {{-205, 55}, true, false}, {{-215, 0}, false, false}, {{-125, 65}, false, false}};
    for (const auto& [place, onBack, inJaws] : cases) {
        cat.Rect.Position = place;
        EXPECT_EQ(fur.Touches(back), onBack) << place.x << " " << place.y;
        EXPECT_EQ(jaws.Touches(fur), inJaws) << place.x << " " << place.y;
    }
}

TEST(Physics, EveryTouchThatBeganIsSaidToEnd) {
    Stage stage;
    std::string log;
    Node& cat = stage.Root().Add<Node>({.Rect = Centred(100, 100)});
    auto& fur = cat.Attach<Collider>();
    Node& raft = stage.Root().Add<Node>({.Rect = Centred(100, 100, 500)});
    raft.Attach<Collider>(ColliderOptions{
        .Watches = fur, .Entered = [&] { log += "("; }, .Stayed = [&] { log += "-"; }, .Left = [&] { log += ")"; }});
    const std::function<void()> frames[] = {
        [] {},
        [&] { raft.Rect.Position.x = 50; },
        [] {},
        [&] { fur.Enabled = false; },
        [&] { fur.Enabled = true; },
        [&] { cat.SetActive(false); },
        [&] { cat.SetActive(true); },
        [&] { cat.Destroy(); },
        [] {},
    };
    for (const auto& change : frames) {
        change();
        stage.Frame(1 / 60.0f);
    }
    EXPECT_EQ(log, "(-)()()");
}

}  // namespace
}  // namespace Tavrine::Engine
