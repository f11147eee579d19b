#pragma once

#include "core/Types.h"
#include "engine/Image.h"

namespace Tavrine {

class FaceContainer;

// An animal that is not born yet, looking out of the basket, bin, pen or crate in which its life would begin.
class UINest final : public Engine::Node {
public:
    struct Options {
        float Top = 0;
    };
    explicit UINest(Node& parent, Options options);

    static constexpr float HEIGHT = 1060;

    // The first time it is simply there. Later the old animal ducks for the new one, and one habitat fades into the next.
    void Show(HABITAT habitat, const FaceContainer& face);

private:
    void ShowHabitat(HABITAT next);
    void ShowAnimal(Engine::PicturePtr face, uint32_t coat);
    Engine::Step ChangeAnimal(Engine::PicturePtr face, uint32_t coat);

    HABITAT habitat = HABITAT::UNKNOWN;
    std::string look;
    Engine::Image *backdrop, *oldBackdrop, *shoulders, *head, *front, *oldFront, *paws;
    Engine::Node* animal;
    Engine::StepHandle fading, changing;
};

}  // namespace Tavrine
