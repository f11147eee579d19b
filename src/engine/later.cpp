#include "engine/Brush.h"
#include "engine/Sound.h"
#include "engine/Stage.h"
#include "engine/Window.h"

namespace Tavrine::Engine {
void Brush::Fill(const Box&, const Colour&) {}
void Brush::Draw(const PicturePtr&, const Box&, const Colour&, const Border&) {}
void Brush::Write(std::string_view, const TextStyle&, const Box&) {}
Box Brush::Visible() const { return {}; }
Vec2 MeasureText(std::string_view, const TextStyle&, float) { return {}; }
std::string Escaped(std::string_view typed) { return std::string(typed); }
std::string PlainText(std::string_view text) { return std::string(text); }
std::shared_ptr<const TextBlock> LayOutText(std::string_view, const TextStyle&, float) { return std::make_shared<TextBlock>(); }
PicturePtr LoadPicture(const std::string&) { return {}; }
PicturePtr DecodePng(const void*, size_t) { return {}; }
bool WritePng(const Picture&, const std::string&) { return false; }
PicturePtr Blurred(const Picture&, float, float) { return {}; }
PicturePtr Stage::Snapshot(float) { return {}; }
bool ShowInWindow(Stage&, const WindowOptions&) { return false; }
namespace Sound {
void Play(const std::string&) {}
bool IsPlaying(const std::string&) { return false; }
bool IsSounding() { return false; }
void SetVolume(float) {}
void Close() {}
}
}
