#pragma once

#include <optional>

#include "data/SimPersonName.h"
#include "engine/Picture.h"
#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

class TuvoInputField;

// An animal's name is typed on its tag, a person's as the address of a bitten letter.
class UIDarklyName final : public UIDarkly {
public:
    struct Options {
        std::string Details;
        Engine::PicturePtr Face;
        std::string FirstName;
        std::optional<std::string> LastName;  // animals have none

        std::function<SimPersonName()> Draw;                                                   // what the dice show
        std::function<void(const std::string& firstName, const std::string& lastName)> Named;  // also on the way back
    };
    UIDarklyName(Node& parent, Options options);

    void AfterTransitionOntoScreen() override;
    void GoBack() override;
    bool CanRandomize() const override { return true; }
    void Randomize() override;

private:
    void AddTag();
    void AddLetter();
    TuvoInputField& AddField(const Engine::Rectangle& rect, const std::string& placeholder, std::string& name);

    Options options;  // its names are those that the fields have accepted
    TuvoInputField *firstName, *lastName = nullptr;
};

}  // namespace Tavrine
