/*
 * Lays a card's collar in order: the strap, the tag with the face when a picture is found for the
 * emoji, then a title line and a name line beside it. HasFocus looks at the same three texts
 * without building anything. It goes by the emoji's string, so it can be true for one that gets no
 * tag.
 */
#include "ui/cards/UIScenarioFocusBar.h"

#include "emoji/EmojiPictures.h"
#include "engine/Label.h"
#include "ui/kit/Shapes.h"

namespace Tavrine {

using namespace Engine;

// A title set on the card wins even when it is empty; the focus title serves only where none is
// set.
static std::string TitleOf(const Scenario& card) {
    return card.ExteriorTitle ? *card.ExteriorTitle : card.FocusExteriorTitle();
}

bool UIScenarioFocusBar::HasFocus(const Scenario& card) {
    return !TitleOf(card).empty() || !card.FocusName().empty() || !card.FocusEmojiString().empty();
}

UIScenarioFocusBar::UIScenarioFocusBar(Node& parent, Options options) : Node(parent, {.Rect = AcrossTop(0, 240)}) {
    const Scenario& card = *options.Card;
    const UIScenarioColorScheme& scheme = options.Scheme;
    const bool death = card.ColorScheme == SCENARIO_COLOR_SCHEME::DEATH;  // the name lies on the strap too
    Add<Image>({.Rect = AcrossTop(46, death ? 150 : 108, -8, -8),
                .Picture = scheme.FocusBarBackground,
                .Border = {.Left = 20, .Right = 280},  // what hangs on it keeps its shape on a wide card
                .Solid = false});

    // Without a tag the text starts at 84. The tag ends at 68 + 196 = 264, so beside it the text
    // starts at 296.
    float left = 84;
    if (const PicturePtr face = EmojiHub::ImageForEmojiString(card.FocusEmojiString())) {
        Node& tag = Add<Node>({.Rect = TopLeft(68, 28, 196, 196)});
        tag.Add<Node>({.Rect = Fill(12, 8, 12, 16)}).Add<Image>(TagShadow());
        tag.Add<Image>(RoundBox(Fill(), scheme.Sheet, 98));
        tag.Add<Image>(RoundBox(Fill(10, 10, 10, 10), UITheme::Paint("plate"), 88));
        tag.Add<Image>({.Rect = Centred(152, 152), .Picture = face, .Solid = false});
        left = 296;
    }
    const auto write = [&](float top, const std::string& text, FontsEnum font, float size, const Colour& colour,
                           float roomAtTheRight) {
        Add<Label>({.Rect = AcrossTop(top, size * 1.24f, left, roomAtTheRight),
                    .Text = Escaped(text),
                    .Style = {.Font = font,
                              .Size = size,
                              .Colour = colour,
                              .Alignment = TextAlignmentEnum::left,
                              .SingleLine = true}});
    };
    // The usual strap reaches from 46 to 46 + 108 = 154: the title, 60 * 1.24 or about 74 high,
    // ends on it near 137, and the name starts below it at 168. On a death card the strap reaches
    // 196, so the name, from 124 to 186, still lies on it.
    write(death ? 55 : 63, TitleOf(card), FontsEnum::Bold, 60, scheme.FocusExteriorTitleColor, death ? 60 : 260);
    write(death ? 124 : 168, card.FocusName(), FontsEnum::Demi, 50, scheme.FocusNameColor,
          card.HasDismissButton && !death ? 160 : 60);
}

// It lies close to the card.
ImageOptions UIScenarioFocusBar::TagShadow() {
    return SoftShadow(SHADOW::REST, 86);
}

}  // namespace Tavrine
