#pragma once

#include <functional>

#include "engine/Image.h"

namespace Tavrine {

class Grave;

// The stone of a finished life, in the grass, with the toy beside it.
class UIGravestone : public Engine::Image {
public:
    struct Options {
        Grave* Data;
        bool IncludeJournal = false;
    };
    explicit UIGravestone(Node& parent, Options options);

private:
    void AddFootButton(Node& row, const char* picture, const char* text, std::function<void()> clicked);
    void AskToBulldoze();
    void Bulldoze();
    Engine::Step Rise();
    Engine::Step ExitGrave();

    Grave& grave;
    Node* stone;
};

}  // namespace Tavrine
