#pragma once

#include <memory>
#include <string>
#include <vector>

#include "avatars/FaceContainer.h"

namespace Tavrine {

// A face that the player changes by hand, feature by feature. It is a copy: nobody looks different until its text has
// been given to somebody.
class FaceEditor {
public:
    static std::unique_ptr<FaceEditor> OfPerson(const std::string& lookText);
    static std::unique_ptr<FaceEditor> OfAnimal(const std::string& lookText);
    virtual ~FaceEditor() = default;

    const FaceContainer& Face() const { return *face; }

    // What can be changed on this face, in the order in which it is offered, and the place of the one to begin with.
    std::vector<int> Features;
    int FirstFeatureIndex = 0;

    // ---- Styles

    virtual bool ShouldShowStylePickingForFeature(int feature) const { return false; }
    // On to the next style (1) or the one before (-1), round and round.
    virtual void PushDirection(int direction, int feature);

    // ---- Colours

    // Empty for a feature that takes its colour from another one.
    virtual const std::vector<uint32_t>& GetPaletteColorsForFeature(int feature) const = 0;
    virtual int GetColorIndexForFeature(int feature) const = 0;
    void ChangeToColorIndexForFeature(int index, int feature);  // one outside the palette changes nothing
    // A colour of the palette as the face shows it.
    virtual uint32_t Painted(uint32_t colour) const { return colour; }

    void Randomize();

    // The look text to keep. Of a face that looks as it did, it is the very text that the editor was given.
    std::string GetData() const;

protected:
    FaceEditor(std::unique_ptr<FaceContainer> face, std::string lookText);

    virtual void SetColor(int index, int feature) = 0;
    virtual std::string Finished() const = 0;  // the text of a face that has been changed

    const std::unique_ptr<FaceContainer> face;
    const std::string defaultData;

private:
    std::vector<int> StylesOf(int feature) const;

    const std::string untouched;  // the text of the face before the player's first change
};

}  // namespace Tavrine
