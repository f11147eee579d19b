#pragma once

#include "engine/Image.h"
#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

class FaceEditor;
class UISnapRow;

// A grooming parlour for persons and animals alike: the face in the mirror, a row of its features, and the colours of
// the chosen one as beads on the line.
class UIDarklyAppearance final : public UIDarkly {
public:
    struct Options {
        std::string Details;
        std::shared_ptr<FaceEditor> Editor;
        std::function<void(const std::string& lookText)> Saved;  // not on the way back
    };
    UIDarklyAppearance(Node& parent, Options options);

    bool CanRandomize() const override { return true; }
    void Randomize() override;

private:
    void AddFeatureRow();
    Node& AddArrow(int direction);
    void AddColourRow();

    int CurrentFeature() const;
    void ShowFeature();
    void ShowFace();
    void PushDirection(int direction);

    const Options options;
    FaceEditor& editor;
    Engine::Image *face, *oldFace;
    UISnapRow *features, *colours;
    Node *left, *right;
    Engine::StepHandle sliding;
};

}  // namespace Tavrine
