/*
 * Builds a scenario card as one column of blocks, fits it to the screen and moves it in. The
 * constructor adds the blocks from top to bottom, so the order of its Add calls is the order on
 * the card, and FitTheScreen follows because it measures the finished column. Spaces and button
 * rows are remembered on the way, as they give when a card is too high. Presses go out through the
 * callbacks in options, and Answers reads fields, menus and sliders back. Reveal and Shake work
 * from the scale and resting position that fitting has set.
 */
#include "ui/cards/UIScenarioCard.h"

#include "core/text/TypedNames.h"
#include "emoji/EmojiPictures.h"
#include "engine/Log.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/cards/UIScenarioBarGraphs.h"
#include "ui/cards/UIScenarioFocusBar.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoDropDown.h"
#include "ui/kit/TuvoInputField.h"
#include "ui/kit/TuvoSlider.h"
#include "ui/kit/TuvoTable.h"
#include "ui/kit/UIImageHub.h"
#include "ui/minigames/MiniGames.h"

namespace Tavrine {

using namespace Engine;

namespace {

// Half of what a card is wider than its blocks becomes the margin: (1110 - 942) / 2 = 84, and 60
// for a result. A wide card keeps the 84, so its blocks get 1112.
constexpr float CardWidth = 1110, WideCardWidth = 1280, ResultWidth = 942;
constexpr float BlockWidth = 942, ResultBlockWidth = 822;
constexpr float ButtonHeight = 161, CornerRadius = 56;
constexpr float Lip = 16;                             // its lower edge
constexpr float BannerHeight = 120;                   // the game's name stands above the cards
constexpr float WidestCard = StageWidth - 32;         // its collar stands out
constexpr float LowestEdge = StageHeight - Lip - 40;  // from the top of the screen

// The spaces between the blocks of a card. Sliders and buttons stand in groups: a row has its own space, and the first
// one the group's as well.
constexpr float OverCollar = 124, Collar = 84, OverTitle = 116, OverBlock = 85, OverGroup = 55, OverRow = 30,
                AtTheBottom = 120, AroundResult = 60, UnderResultTitle = 14;

TextStyle BodyStyle(const Colour& colour) {
    return {.Font = FontsEnum::Medium, .Size = 50, .Colour = colour, .LineHeight = 1.26f};
}

// Small overrides count as none: an OverrideMaxCharacters of 0 means 14, and an OverrideMaxSpaces
// of 0 or 1 means one space.
bool IsNameAllowed(const ScenarioInputField& field, const std::string& text) {
    const int characters = field.OverrideMaxCharacters >= 1 ? field.OverrideMaxCharacters : 14;
    const int spaces = field.OverrideMaxSpaces >= 2 ? field.OverrideMaxSpaces : 1;
    return GameReference::ShouldAllowChange(text, characters, spaces, field.OverrideNumberRules);
}

std::string WithColon(const std::string& title) {
    return title.empty() ? "" : title + ":";
}

}  // namespace

UIScenarioCard::UIScenarioCard(Node& parent, Options givenOptions)
    : Node(parent),
      options(std::move(givenOptions)),
      card(*options.Card),
      style(GetCardStyle(card.FeedbackStyleScenario)),
      scheme(GetColorScheme(SchemeOf(card))),
      hasMiniGame(MiniGames::IsMiniGameAvailableForType(card.MiniGame)) {
    const bool isResult = card.FeedbackStyleScenario;
    const float width = hasMiniGame ? WideCardWidth : isResult ? ResultWidth : CardWidth;
    const float margin = isResult ? (ResultWidth - ResultBlockWidth) / 2 : (CardWidth - BlockWidth) / 2;
    Rect = Centred(width, 0, 0, BannerHeight / 2);

    Add<Image>(SoftShadow(SHADOW::FLOAT, CornerRadius));
    Add<Image>({.Rect = Fill(0, 0, 0, -Lip),
                .Picture = isResult ? UITheme::ImageForItem(THEME_IMAGE::ALERT_FEEDBACK_STYLE_BACKGROUND)
                                    : scheme.ScenarioBackground,
                .Border = UIImageHub::CardBorder});
    column = &Add<Node>({.Rect = AcrossTop(0, 0, margin, margin),
                         .Group = {.Direction = GROUP::VERTICAL, .ControlWidth = true, .ControlHeight = true},
                         .Fit = {.Height = true}});
    AddHead();
    AddTable();
    if (!card.BarGraphArray.empty()) {
        AddSpace(OverBlock);
        column->Add<UIScenarioBarGraphs>({.Bars = card.BarGraphArray,
                                          .TitleColor = style.BarGraphsTitleColor,
                                          .Background = scheme.BarGraphsBackgroundColor});
    }
    AddInputFields();
    AddMiniGame();
    AddDropDowns();
    AddSliders();
    AddChoices();
    AddSpace(isResult ? AroundResult : AtTheBottom);

    FitTheScreen();
    // Taken only after fitting, which may have raised the card. The sliders' thumbs wait for the
    // final scale too.
    rest = Rect.Position;
    for (TuvoSlider* slider : sliders) slider->SetThumbHandleScale();
}

void UIScenarioCard::LoadPictures() {
    SoftShadow(SHADOW::FLOAT, CornerRadius);
    UIScenarioFocusBar::TagShadow();
    GetColorScheme(SCENARIO_COLOR_SCHEME::NORMAL);
}

// What is too high moves together and is shown smaller, and as much wider as there is room for then: longer lines make
// fewer of them. A card with a mini-game is wider than the screen, and always shown a little smaller.
void UIScenarioCard::FitTheScreen() {
    // The width on the screen, which stays the same at every scale tried. The scale starts at 1
    // unless the card is wider than WidestCard.
    const float width = std::min(Rect.Size.x, WidestCard);
    fittedScale = width / Rect.Size.x;
    // Lays the card out for a scale and returns its height on the screen. The layout stays as it
    // is then, so the last call decides how the card looks. Scale 0.8 makes an ordinary card 1110
    // / 0.8 = 1387.5 wide inside, a button row 128.8 high and a space 0.64 of its height. Each try
    // starts from the remembered heights, so the shrinking doesn't add up.
    const auto heightAt = [&](float scale) {
        Rect.Size.x = width / scale;
        for (const auto& [space, height] : spaces)
            space->Layout.PreferredHeight = height * std::max(0.5f, scale * scale);
        for (Node* row : buttonRows) row->Layout.PreferredHeight = ButtonHeight * std::max(0.75f, scale);
        if (table) table->SetWidth(column->Width());
        column->LayOut();
        return column->Height() * scale;
    };
    // Where the card may end, as it was last laid out.
    const auto lowestEdge = [&](float scale) {
        // The last space is the one below the buttons: it may reach past ButtonsEnd, the buttons
        // may not. The constructor adds it before fitting, so there is always one.
        const float belowButtons = spaces.back().first->Height() * scale;
        return buttonRows.empty() ? LowestEdge : std::min(LowestEdge, options.ButtonsEnd + belowButtons);
    };
    const auto fitsAt = [&](float scale) {
        // This has to come first, as lowestEdge reads the height that the last space has just been
        // given.
        const float height = heightAt(scale);
        return BannerHeight + height <= lowestEdge(scale);
    };
    if (!fitsAt(fittedScale)) {
        // Halves the range between a scale that doesn't fit and one that does, where 0.1 is taken
        // to fit untried. Starting from 1, seven tries bring the range of 0.9 below 0.01. The last
        // try may have been too large, so the chosen scale is laid out once more.
        float tooLarge = fittedScale;
        for (fittedScale = 0.1f; tooLarge - fittedScale > 0.01f;) {
            const float scale = (fittedScale + tooLarge) / 2;
            (fitsAt(scale) ? fittedScale : tooLarge) = scale;
        }
        heightAt(fittedScale);
    }
    Rect.Size.y = column->Height();
    Scale = {fittedScale, fittedScale};
    // Centred under the banner, the card may still reach too low; the excess lifts it, as y grows
    // upwards. Its top stays clear of the banner, because fitting has compared BannerHeight plus
    // the height with the same edge.
    const float edgeWhenCentred = (StageHeight + BannerHeight + Rect.Size.y * fittedScale) / 2;
    Rect.Position.y += std::max(0.0f, edgeWhenCentred - lowestEdge(fittedScale));
}

Node& UIScenarioCard::AddBlock(float height) {
    return column->Add<Node>({.Layout = {.PreferredHeight = height}});
}

// Remembers the height asked for, from which FitTheScreen reckons. A block from AddBlock alone
// keeps its height, unless it is a button row.
void UIScenarioCard::AddSpace(float height) {
    spaces.emplace_back(&AddBlock(height), height);
}

void UIScenarioCard::AddHead() {
    const bool isResult = card.FeedbackStyleScenario;
    if (isResult) {
        AddSpace(AroundResult);
    } else {
        Add<UIScenarioFocusBar>({.Card = &card, .Scheme = scheme});
        // The bar hangs on the card and not in the column, so this block keeps its place free: 124
        // high, or 208 with the collar.
        AddBlock(OverCollar + (UIScenarioFocusBar::HasFocus(card) ? Collar : 0));
        if (card.HasDismissButton) AddDismissButton();
    }
    if (!card.Title.empty()) {
        if (!isResult) AddSpace(OverTitle);
        column->Add<TuvoText>(
            {.Text = Escaped(card.Title),
             .Style = {.Font = FontsEnum::Bold, .Size = 70, .Colour = style.TitleColor, .SingleLine = true},
             .Emoji = EmojiHub::ImageForEmojiString(card.EmojiString())});
    }
    if (!card.Body) return;
    AddSpace(isResult ? (card.Title.empty() ? 0 : UnderResultTitle) : OverBlock);
    column->Add<Label>({.Text = Escaped(*card.Body), .Style = BodyStyle(style.BodyColor)});
}

// Lies on the card, outside the column, and takes no room from the blocks. GameSimulator finds it
// by Dismisses when it looks for a way out.
void UIScenarioCard::AddDismissButton() {
    const float top = card.ColorScheme == SCENARIO_COLOR_SCHEME::DEATH ? 224 : 182;  // its strap is wider
    auto& button = Add<TuvoButton>({.Look = {.Rect = TopRight(44, top, 92, 92),
                                             .Picture = UITheme::ImageForItem(THEME_IMAGE::ALERT_DISMISS_BUTTON)},
                                    .OnClickMethod = options.Dismiss,
                                    .Sound = SOUND::NONE,
                                    .Radius = 46});
    button.Dismisses = true;
}

void UIScenarioCard::AddTable() {
    if (card.Table.empty()) return;
    AddSpace(OverBlock);
    table = &column->Add<TuvoTable>(
        {.Rows = card.Table,
         .Style = {.Font = FontsEnum::Medium, .Size = 50, .Colour = style.TableColor, .LineHeight = 1.26f},
         .PrimaryColour = scheme.TablePrimaryColor,
         .SecondaryColour = scheme.TableSecondaryColor});
    table->Clips = true;
    table->ClipRadius = 36;
}

// What is typed against the rules of a name goes back to what was there before. A name that the card itself has put
// in may break them, and can still be shortened.
void UIScenarioCard::AddInputFields() {
    for (const ScenarioInputField& field : card.InputFieldArray) {
        const bool hasFaceAbove = !inputFields.empty() && !field.TitleEmoji.empty();  // high enough to keep them apart
        AddSpace(hasFaceAbove ? OverRow : OverBlock);
        // Suggestions that break the rules are dropped, so that the field doesn't propose what it
        // would refuse when typed.
        std::vector<std::string> suggestions = field.RandomContentsArray;
        std::erase_if(suggestions, [&](const std::string& name) { return !IsNameAllowed(field, name); });
        inputFields.push_back(&column->Add<TuvoInputField>(
            {.Title = Escaped(WithColon(field.Title)),
             .TitleEmoji = EmojiHub::ImageForEmojiString(field.TitleEmoji),
             .Text = field.StartingContents,
             .Placeholder = field.Placeholder,
             .RandomContent = std::move(suggestions),
             .OnValueChange =
                 [field, accepted = field.StartingContents](const std::string& typed) mutable {
                     // Each field has its own `accepted`, which moves on with every text let
                     // through. When "Ann" is followed by a longer text that breaks the rules,
                     // "Ann" is returned.
                     if (GameReference::IsShortened(typed, accepted) || IsNameAllowed(field, typed)) accepted = typed;
                     return accepted;
                 },
             .OnEndEdit = GameReference::ShouldAllowFinalEdit}));
    }
}

// A game that fails to be set up leaves the card its "OK", and nothing comes of it.
void UIScenarioCard::AddMiniGame() {
    if (!hasMiniGame) return;
    AddSpace(OverBlock);
    // The game is built into this block, so its height is known only afterwards: a game 800 high
    // at scale 0.5 takes 400. After a failure it stays at 0.
    Node& block = AddBlock(0);
    try {
        const Node& game = MiniGames::InstantiateMiniGame(block, card);
        block.Layout.PreferredHeight = game.Rect.Size.y * game.Scale.y;
    } catch (const std::exception& error) {
        Log::Error(std::string(card.ClassName) + " failed to set up its game: " + error.what());
        // AddChoices reads this, so the game has to be tried before the choices are added. The
        // card's width was settled earlier and stays.
        hasMiniGame = false;
    }
}

void UIScenarioCard::AddDropDowns() {
    for (const ScenarioDropDown& menu : card.DropDownArray) {
        std::vector<TuvoDropDownEntry> entries;
        // One entry for each of ContentsArray, in its order, so that the selected index in Answers
        // counts in that array too.
        for (const std::string& entry : menu.ContentsArray) entries.push_back({.Text = Escaped(entry)});
        AddSpace(OverBlock);
        dropDowns.push_back(&column->Add<TuvoDropDown>({.Title = Escaped(WithColon(menu.Title)),
                                                        .MenuEntries = std::move(entries),
                                                        .DefaultSelectedIndex = menu.DefaultSelectedIndexZI}));
    }
}

void UIScenarioCard::AddSliders() {
    // The first slider gets 55 + 30 = 85 above it, the later ones 30.
    if (!card.SliderArray.empty()) AddSpace(OverGroup);
    for (const ScenarioSlider& slider : card.SliderArray) {
        AddSpace(OverRow);
        sliders.push_back(&column->Add<TuvoSlider>(
            {.Title = Escaped(slider.Title),
             .Minimum = static_cast<float>(slider.MinAmount),
             .Maximum = static_cast<float>(slider.MaxAmount),
             .Value = static_cast<float>(slider.StartingAmount()),
             .HideValue = slider.HideValue,
             .StringFromValue = [slider](float value) { return slider.GetFormattedStringForAmount(value); }}));
    }
}

// There is always a way out: a choice, the cross, a press anywhere on a result, the end of the mini-game, or an "OK".
void UIScenarioCard::AddChoices() {
    const int count = static_cast<int>(card.ChoiceArray.size());
    if (count == 0) {
        // With MiniGameData only the game counts, even beside a cross: when it isn't available or
        // has failed, the card gets the "OK".
        const bool hasOtherWayOut =
            card.MiniGameData ? hasMiniGame : card.FeedbackStyleScenario || card.HasDismissButton;
        if (hasOtherWayOut) return;
        AddSpace(OverBlock);
        AddButton("OK", {}, true, options.Dismiss);
        return;
    }
    AddSpace(OverGroup);
    const bool isOnlyOne =
        count == 1 && !card.HasDismissButton && card.DropDownArray.empty() && card.InputFieldArray.empty();
    for (int i = 0; i < count; i++) {
        AddSpace(OverRow);
        AddButton(card.ChoiceArray[i].Title, card.ChoiceArray[i], isOnlyOne, [this, i] { options.Choose(i); });
    }
    if (count >= 2 && !card.HasDismissButton && !card.DisallowRandomSelection) AddSurpriseMe();
}

// Sets no height, as FitTheScreen gives one to each of buttonRows. The first button added is the
// one focused first.
void UIScenarioCard::AddButton(std::string title, const ScenarioChoice& choice, bool isOnlyOne,
                               std::function<void()> clicked) {
    choiceButtons.push_back(&column->Add<ScenarioButton>({.Title = Escaped(title),
                                                          .IsDefaultStyle = choice.IsDefaultStyle,
                                                          .ForceGreen = isOnlyOne,
                                                          .Icon = choice.Icon,
                                                          .OnClickMethod = std::move(clicked)}));
    choiceButtons.back()->FocusedFirst = choiceButtons.size() == 1;
    buttonRows.push_back(choiceButtons.back());
}

void UIScenarioCard::AddSurpriseMe() {
    AddSpace(OverRow);
    const Colour blue = Rgb(0x0068B9);
    // Counts among buttonRows, to shrink with the others, but not among choiceButtons. At the
    // lowest factor of 0.75 the row is 120.75 high, about the chip's 121.
    buttonRows.push_back(&AddBlock(ButtonHeight));
    auto& chip = buttonRows.back()->Add<TuvoButton>({.Look = RoundBox(Centred(520, 121), UITheme::Paint("chance"), 60),
                                                     .OnClickMethod = options.SurpriseMe,
                                                     .Sound = SOUND::DICE,
                                                     .Radius = 60});
    chip.Add<TuvoText>(
        {.Rect = Fill(),
         .Text = "Surprise me!",
         .Style = {.Font = FontsEnum::Medium, .Size = 50, .Colour = blue, .SingleLine = true, .Underlined = true},
         .Emoji = UIImageHub::ImageForString("kv9_alertDice"),
         .EmojiSize = 82,
         .EmojiSpacing = 35});
}

// The values keep the order of the card's own arrays, as the Add methods went through those from
// first to last.
ScenarioAnswers UIScenarioCard::Answers() const {
    ScenarioAnswers answers;
    for (const TuvoInputField* field : inputFields) answers.InputFields.push_back(field->GetText());
    for (const TuvoDropDown* menu : dropDowns) answers.DropDowns.push_back(menu->GetSelectedIndex());
    for (const TuvoSlider* slider : sliders) answers.Sliders.push_back(slider->GetValue());
    return answers;
}

// ---- Movement

Step UIScenarioCard::Reveal() {
    const TransitMark mark(*this);
    if (card.FeedbackStyleScenario) {
        // Both scales are multiples of fittedScale, or a card that was made smaller would end at
        // full size. It grows 15% too large and settles, in 0.3 seconds together.
        co_await Morph(*this, 0, 1.15f * fittedScale, 0.16f);
        co_await Morph(*this, 1.15f * fittedScale, fittedScale, 0.14f);
    } else {
        const Vec2 above = {0, (StageHeight + Height() * fittedScale) / 2 + 140};  // out of sight, with its shadow
        const Vec2 below = rest + Vec2{0, -40};
        // Moved away before the pause, or the card would stand in its place for 0.2 seconds and
        // then jump. It then falls 40 too far and comes back up.
        Rect.Position = above;
        co_await Seconds(0.2f);
        co_await Slide(*this, above, below, 0.16f);
        co_await Slide(*this, below, rest, 0.12f);
        // Whoever ages in a hurry has pressed once more before seeing that there is something to decide, or taps on.
        if (!card.HasDismissButton) GetStage().Input().StartClickTimer();
        if (card.ChoiceArray.size() > 1) GetStage().Input().AwaitPause();
    }
    // A form that the player has opened can be typed into at once; a litter's names are only proposed.
    if (!inputFields.empty() && card.HasDismissButton) GetStage().SetFocus(&inputFields[0]->Field());
}

// Each jerk begins 2.5% of the width to the left, 27.75 for a width of 1110, and ends at `rest`,
// so repeated shakes never shift the card.
Step UIScenarioCard::Shake() {
    for (int jerk = 0; jerk < 2; jerk++) {
        co_await Slide(*this, rest + Vec2{-0.025f * Width(), 0}, rest, 0.1f, CurveType::Default, PRESSES::TAKEN);
    }
}

}  // namespace Tavrine
