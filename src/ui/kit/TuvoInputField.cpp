/*
 * Assembles a form field from an optional title, a framed text field and, if there is random
 * content, a button that fills it in. Typed text passes through the caller's correction functions,
 * whose results are written back into the field. The member before holds the text from which the
 * current edit started and is renewed when that edit ends.
 */
#include "ui/kit/TuvoInputField.h"

#include "engine/Stage.h"
#include "ui/kit/FieldParts.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr float ChipWidth = 319;

// A text field whose frame shows that it has the keyboard.
class FramedField : public TextField {
public:
    FramedField(Node& parent, Options options) : TextField(parent, std::move(options)) {}
    void OnFocus(bool focused) override {
        // Relies on frame having been set, which the constructor below does right after creating
        // the field, before anything can be focused.
        frame->Colour =
            focused ? UITheme::Paint("accent") : UITheme::ColorForItem(THEME_COLOR::ALERT_INPUT_AND_DROP_FRAME);
        TextField::OnFocus(focused);
    }
    Image* frame = nullptr;
};

}  // namespace

// The text is copied into before here, ahead of being moved into the field further down.
TuvoInputField::TuvoInputField(Node& parent, Options options)
    : Node(parent, FieldParts::Column(options.Rect, options.Layout)),
      randomContent(std::move(options.RandomContent)),
      before(options.Text) {
    if (!options.Title.empty()) {
        Add<TuvoText>({.Text = std::move(options.Title),
                       .Style = FieldParts::TitleStyle(),
                       .Emoji = std::move(options.TitleEmoji),
                       .EmojiSize = 125,
                       .EmojiSpacing = 10,
                       .Layout = {.MinHeight = FieldParts::TitleHeight}});
    }

    Image& box = Add<Image>(FieldParts::Ground(UITheme::ColorForItem(THEME_COLOR::ALERT_TEXT_BOX_PRIMARY_BACKGROUND)));
    box.Layout.MinHeight = options.BoxHeight;
    // Asks the member, since the list has already been moved out of the options.
    const bool hasChip = !randomContent.empty();
    TextStyle placeholder = FieldParts::ValueStyle();
    placeholder.Colour = UITheme::ColorForItem(THEME_COLOR::TEXT_FIELD_PLACEHOLDER_TEXT);
    // With a chip the field ends 319 short of the right side, so that long text doesn't run
    // beneath it. The callbacks use the member field, which is set only after this call, so they
    // must not run during it.
    auto& framed = box.Add<FramedField>({
        .Look = {.Rect = Fill(0, 0, hasChip ? ChipWidth : 0), .Colour = Clear},
        .Text = std::move(options.Text),
        .Style = FieldParts::ValueStyle(),
        .Placeholder = std::move(options.Placeholder),
        .PlaceholderStyle = placeholder,
        .Caret = UITheme::Paint("accent"),
        .Inset = FieldParts::Inset,
        .Changed =
            [this, correct = std::move(options.OnValueChange)](const std::string& typed) {
                // Without a correction function the typed text stays as it is.
                if (correct) field->SetText(correct(typed));
            },
        .Ended =
            [this, correct = std::move(options.OnEndEdit)](const std::string& typed) {
                // The function also gets the earlier text, so it can refuse an edit: if "Ann" was
                // emptied, returning before brings "Ann" back.
                if (correct) field->SetText(correct(typed, before));
                // Read from the field and not from typed, so that the next edit is compared with
                // the corrected text.
                before = field->Text();
                // Moves on only if Enter ended the edit. Otherwise the focus is left alone.
                if (GetStage().WentDown(KEY::ENTER)) GetStage().MoveFocusPast(*this);
            },
    });
    field = &framed;
    // Added after the field, so that the frame is drawn over it.
    framed.frame = &box.Add<Image>(FieldParts::Frame());
    if (!hasChip) return;

    // The chip is 307 wide and 12 from the right, so its left side falls exactly where the field
    // ends.
    auto& chip =
        box.Add<TuvoButton>({.Look = RoundBox(TopRight(12, 12, ChipWidth - 12, 100), UITheme::Paint("chance"), 28),
                             .OnClickMethod = [this] { PickRandom(); },
                             .Sound = SOUND::DICE,
                             .Radius = 28});
    chip.Add<TuvoText>({.Rect = Fill(18, 0, 20),
                        .Text = "Pick Random",
                        .Style = {.Font = FontsEnum::Bold, .Size = 34, .Colour = Rgb(0x005A98), .SingleLine = true},
                        .Emoji = UIImageHub::ImageForString("kv9_alertDice"),
                        .EmojiSize = 54,
                        .EmojiSpacing = 12});
}

void TuvoInputField::PickRandom() {
    // The method is public and may be called on a field without the chip, where there would be
    // nothing to roll for.
    if (randomContent.empty()) return;
    // Not the dice of the game's rules: a suggestion that nobody takes must leave no trace in a life.
    field->SetText(randomContent[GetStage().Roll(static_cast<int>(randomContent.size()))]);
}

}  // namespace Tavrine
