#include "ui/screens/ShareSheet.h"

#include "core/text/Letters.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using UITheme::Paint;

namespace {

constexpr float ANIM_DUR = 0.24f;
constexpr float CardWidth = 1110, Margin = 84, InnerWidth = CardWidth - 2 * Margin, TextMargin = 36;
constexpr float ButtonHeight = 161, ButtonStep = 185, NoteHeight = 96;

// Emoji go with the text, but the game's letters have none to show. Each has a blank before it.
std::string WithoutEmoji(const std::string& text) {
    std::u32string letters = Letters::Decode(text);
    for (size_t i = 1; i < letters.size(); i++) {
        if (letters[i] >= U'🌀') letters.erase(i - 1, letters[i + 1] == '!' ? 3 : 2);
    }
    return Letters::Encode(letters);
}

}  // namespace

ShareSheet::ShareSheet(Node& parent, Options options) : Node(parent, {.Rect = Fill()}) {
    shade = &Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f)});
    window = &Add<Node>({.Rect = Fill()});
    card = &window->Add<Image>(
        {.Picture = UIImageHub::ImageForString("ALERT_BACKGROUND"), .Border = UIImageHub::CardBorder});
    card->Add<Label>({.Rect = AcrossTop(66, 84),
                      .Text = "Share",
                      .Style = {.Font = FontsEnum::Heavy, .Size = 70, .Colour = Paint("ink")}});
    const float top = AddPreview(options, 190);
    note = &card->Add<Label>(
        {.Rect = AcrossTop(top, NoteHeight, Margin, Margin), .Style = {.Size = 38, .Colour = Paint("soft")}});
    card->Rect = Centred(CardWidth, AddButtons(options, top + NoteHeight) + 60);
    Run(Reveal());
}

// Both return where they end.
float ShareSheet::AddPreview(const Options& options, float top) {
    auto& ground = card->Add<Image>(RoundBox({}, Paint("tint"), 36));
    float height = 0;
    if (const PicturePtr picture = options.Picture.empty() ? nullptr : LoadPicture(options.Picture)) {
        const float width = InnerWidth - 2 * TextMargin, pictureHeight = width * picture->Height() / picture->Width();
        ground.Add<Image>({.Rect = TopLeft(TextMargin, TextMargin, width, pictureHeight), .Picture = picture});
        height = TextMargin + pictureHeight;
    }
    const std::string text = Escaped(WithoutEmoji(options.Text));
    const TextStyle style = {
        .Size = 42, .Colour = Paint("ink"), .Alignment = TextAlignmentEnum::left, .LineHeight = 56 / 42.0f};
    const float textHeight = MeasureText(text, style, InnerWidth - 2 * TextMargin).y + 2 * TextMargin;
    ground.Add<Label>({.Rect = AcrossTop(height, textHeight, TextMargin, TextMargin), .Text = text, .Style = style});
    ground.Rect = AcrossTop(top, height + textHeight, Margin, Margin);
    return top + height + textHeight;
}

float ShareSheet::AddButtons(const Options& options, float top) {
    for (const ShareTarget& target : options.Targets) {
        auto& button = card->Add<ScenarioButton>({.Rect = AcrossTop(top, ButtonHeight, Margin, Margin),
                                                  .Title = target.Title,
                                                  .OnClickMethod = [this, target] {
                                                      note->Text = target.Note;
                                                      target.Use();
                                                  }});
        button.Sound = SOUND::SHARE_BUTTON;
        if (!firstButton) (firstButton = &button)->FocusedFirst = true;
        top += ButtonStep;
    }
    auto& done = card->Add<ScenarioButton>({.Rect = AcrossTop(top, ButtonHeight, Margin, Margin),
                                            .Title = "Done",
                                            .IsDefaultStyle = true,
                                            .ForceGreen = true,
                                            .OnClickMethod = [this, done = options.Done] { Run(Remove(done)); }});
    done.Dismisses = true;
    return top + ButtonStep;
}

Step ShareSheet::Reveal() {
    Run(Fade(*shade, ANIM_DUR, 0, 1));
    co_await Slide(*window, {0, -StageHeight}, {0, 0}, ANIM_DUR, CurveType::Sin);
}

Step ShareSheet::Remove(std::function<void()> done) {
    window->SetActive(false);
    done();
    co_await Fade(*shade, ANIM_DUR, 1, 0);
    Destroy();
}

}  // namespace Tavrine
