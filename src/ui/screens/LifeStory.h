#pragma once

#include <string>
#include <vector>

#include "engine/Node.h"
#include "engine/Picture.h"
#include "engine/Text.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

// The texts of a life, one for each age-up, under their ages. It measures each of them once and draws those that can
// be seen, so a log of any length costs the same.
class LifeStory : public Engine::Node {
public:
    struct Options {
        float Left = 0, Width = 0;  // of the texts
        Colour Ages, Texts;
        float LineX = 0;  // where the line of the life runs; 0: these texts are not strung on one
    };
    explicit LifeStory(Node& parent, Options options);

    int Count() const { return static_cast<int>(ageUps.size()); }
    float WholeHeight() const;

    void Clear() { ageUps.clear(); }
    void Append(int age, const std::string& text);
    void AppendNext();                      // a quarter after the last one, still without a text
    void AddText(const std::string& text);  // to the last one
    void UpdateFontSize();                  // after "Bigger Text" was switched

    // The newest knot is pulled tight; the bead of a birthday bounces.
    Engine::Step TieKnot();

    void Draw(Engine::Brush& brush) override;

private:
    struct AgeUp {
        int Age;
        float Top, Height;
        std::string Text;
    };
    float LineHeight() const { return fontSize * 52 / 38; }
    Engine::TextStyle Style(Engine::FontsEnum font, const Colour& colour) const;
    template <class Use>
    float ForEachLine(const AgeUp& ageUp, Use use) const;
    void Measure(AgeUp& ageUp) const;
    void DrawOne(Engine::Brush& brush, const AgeUp& ageUp, float top) const;

    Options options;
    float fontSize = 0;
    std::vector<AgeUp> ageUps;
    Engine::PicturePtr knot, bead;
    float newestKnot = 1;  // its scale
};

}  // namespace Tavrine
