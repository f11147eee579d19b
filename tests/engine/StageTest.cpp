#include <gtest/gtest.h>
#include "engine/Engine.h"
TEST(Stage, IsPortrait) { EXPECT_LT(Tavrine::Engine::StageWidth, Tavrine::Engine::StageHeight); }
