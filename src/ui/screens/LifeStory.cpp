/*
 * Keeps the texts of a life as a stack of measured blocks and draws those in view. Each block's
 * Top and Height count downward from the start of the log, and are worked out when a text or the
 * font size changes, not while drawing. Measuring and drawing both go through ForEachLine, so that
 * they agree on where a line lies. AddText and TieKnot work on the last block and need at least
 * one to be there.
 */
#include "ui/screens/LifeStory.h"

#include "core/GameManager.h"
#include "core/text/Time.h"
#include "engine/Brush.h"
#include "engine/Transitions.h"
#include "meta/GameVars.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;

constexpr float KnotSize = 76;
constexpr float LineGap = 10;

// The font size has to be known before the first text is measured.
LifeStory::LifeStory(Node& parent, Options options) : Node(parent, {.Rect = Fill()}), options(options) {
    UpdateFontSize();
    if (options.LineX == 0) return;
    knot = UIImageHub::ImageForString("kv9_logKnot");
    bead = UIImageHub::ImageForString("kv9_logBead");
}

static bool IsBirthday(int age) {
    // Ages count quarters of a year: 0, 4 and 8 are birthdays, 5 is not.
    return age % 4 == 0;
}

// ---- The texts

float LifeStory::WholeHeight() const {
    // The blocks lie without gaps, so the lower edge of the last is the height of all.
    return ageUps.empty() ? 0 : ageUps.back().Top + ageUps.back().Height;
}

void LifeStory::Append(int age, const std::string& text) {
    // WholeHeight is read before the new block is in the list, and so gives the place where it
    // begins.
    ageUps.push_back({age, WholeHeight(), 0, text});
    Measure(ageUps.back());
}

void LifeStory::AppendNext() {
    Append(ageUps.empty() ? 0 : ageUps.back().Age + 1, "");
}

void LifeStory::AddText(const std::string& text) {
    // Nothing is put between the old text and the new: a line break has to come with the text.
    // Only the last block can grow like this, as no other lies below it to be moved.
    ageUps.back().Text += text;
    Measure(ageUps.back());
}

void LifeStory::UpdateFontSize() {
    // A new size changes the heights, so each Top has to be summed up again.
    fontSize = GameManager::Vars().SettingBiggerText ? 48 : 38;
    float top = 0;
    for (AgeUp& ageUp : ageUps) {
        ageUp.Top = top;
        Measure(ageUp);
        top += ageUp.Height;
    }
}

TextStyle LifeStory::Style(FontsEnum font, const Colour& colour) const {
    return {.Font = font,
            .Size = fontSize,
            .Colour = colour,
            .Alignment = TextAlignmentEnum::left,
            .Vertical = VERTICAL_ALIGNMENT::TOP,
            .LineHeight = 52 / 38.0f};
}

// Calls for each line of the text with its distance from the top of the age-up, and returns the whole height.
template <class Use>
float LifeStory::ForEachLine(const AgeUp& ageUp, Use use) const {
    const TextStyle style = Style(FontsEnum::Regular, options.Texts);
    float down = 2 * LineHeight();  // a free line and the age
    for (size_t begin = 0; begin < ageUp.Text.size();) {
        const size_t end = std::min(ageUp.Text.find('\n', begin), ageUp.Text.size());
        // Escaped before it is measured, so that the very same string is measured and drawn.
        const std::string line = Escaped(std::string_view(ageUp.Text).substr(begin, end - begin));
        if (line.empty()) {
            down += LineHeight() / 2;  // a pause in the story
        } else {
            const float height = MeasureText(line, style, options.Width).y;
            use(line, style, down + LineGap, height);
            down += LineGap + height;
        }
        begin = end + 1;
    }
    return down;
}

void LifeStory::Measure(AgeUp& ageUp) const {
    ageUp.Height = ForEachLine(ageUp, [](const std::string&, const TextStyle&, float, float) {});
}

// ---- What is seen of them

Step LifeStory::TieKnot() {
    // A knot grows from 0.6 to 1. A bead overshoots: it is at 1.15 when t is 0.7, then settles at
    // 1.
    const auto grow = [this, bounces = IsBirthday(ageUps.back().Age)](float t) {
        newestKnot = !bounces   ? 0.6f + 0.4f * t
                     : t < 0.7f ? 0.6f + 0.55f * t / 0.7f
                                : 1.15f - 0.15f * (t - 0.7f) / 0.3f;
    };
    return Tween(*this, 0.2f, grow, CurveType::Default);
}

void LifeStory::Draw(Brush& brush) {
    // Node places grow upward, Tops downward, hence height - Top. The blocks are in order, so a
    // binary search finds the first that isn't wholly above the view. With a height of 1000 and a
    // view from 300 to 600, a block with Top 350 and Height 100 reaches from 650 down to 550 and
    // is the first drawn; the loop ends at a Top of 700 or more.
    const Box visible = brush.Visible();
    const float height = Height();
    const auto isAbove = [&](const AgeUp& ageUp) { return height - ageUp.Top - ageUp.Height > visible.Top(); };
    auto ageUp = std::partition_point(ageUps.begin(), ageUps.end(), isAbove);
    for (; ageUp != ageUps.end() && height - ageUp->Top > visible.y; ++ageUp)
        DrawOne(brush, *ageUp, height - ageUp->Top);
}

void LifeStory::DrawOne(Brush& brush, const AgeUp& ageUp, float top) const {
    const float ageBottom = top - 2 * LineHeight();
    if (options.LineX > 0) {
        // The newest is known by its address, so ageUp must be the element in the list and not a
        // copy.
        const float size = KnotSize * (&ageUp == &ageUps.back() ? newestKnot : 1);
        const float middle = ageBottom + LineHeight() / 2;
        brush.Draw(IsBirthday(ageUp.Age) ? bead : knot, {options.LineX - size / 2, middle - size / 2, size, size});
    }
    brush.Write("Age: " + GameReference::GetStringForTimePeriodWithAgeUps(ageUp.Age),
                Style(FontsEnum::Bold, options.Ages), {options.Left, ageBottom, options.Width, LineHeight()});
    ForEachLine(ageUp, [&](const std::string& line, const TextStyle& style, float down, float height) {
        // down leads to the upper edge of the line, but the box starts at its lower one.
        brush.Write(line, style, {options.Left, top - down - height, options.Width, height});
    });
}

}  // namespace Tavrine
