#pragma once
namespace Tavrine::Engine {
constexpr float StageWidth = 1242, StageHeight = 2208;
}
