/*
 * Puts one scenario at a time on the screen and hands the player's answer to the chain. ShowCard
 * first clears away the last card, then plays the death scene, leaves the scenario to a takeover,
 * or builds a card and reveals it. Presses come back through callbacks that end in Chain().Choose
 * or Chain().Dismiss. The timed scenes are steps that run over many frames, so what they hold may
 * be gone after a wait; the card is kept in a Ref that is tested for this. The layers they move
 * are built once and only switched on and off.
 */
#include "ui/cards/UIScenarioManager.h"

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/UIAnalyticsManager.h"
#include "engine/Label.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/cards/UIScenarioCard.h"
#include "ui/kit/AudioManager.h"
#include "ui/kit/Confirm.h"
#include "ui/kit/FadeCanvasGroup.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/VersionWatermark.h"

namespace Tavrine {

using namespace Engine;
using AudioManager::PlaySoundWithIndex;

static ScenarioChain& Chain() {
    return GameManager::Inst().Chain;
}

// From back to front.
UIScenarioManager::UIScenarioManager(Node& parent, Options options)
    : Node(parent, {.Rect = Fill()}), options(std::move(options)) {
    shade = &Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f)});
    banner = &shade->Add<Node>({.Rect = Fill()});
    banner->Add<Image>({.Rect = TopLeft(499, 32, 244, 70),
                        .Picture = UITheme::ImageForItem(THEME_IMAGE::GAME_LOGO_SHARE),
                        .Solid = false});
    banner->Add<Label>(VersionBesideLogo(White.WithAlpha(0.8f)));
    shadeFade = &shade->Attach<FadeCanvasGroup>();
    shade->SetActive(false);

    // Holds nothing but the card and its full-screen button, so that CloseCard can destroy all
    // children here and leave the other layers alone.
    cardParent = &Add<Node>({.Rect = Fill()});
    damageLayer = &Add<Image>({.Rect = Fill(), .Colour = Rgb(0xAA2318), .Solid = false});
    damageLayer->SetActive(false);

    // Anchored at a corner of the screen, so that a place from ToStage can be used as its Position
    // as it is. The pivot near the toes makes these, not the middle of the picture, land on the
    // button.
    const Rectangle byItsToes = {.AnchorMin = {0, 0}, .AnchorMax = {0, 0}, .Pivot = {0.5f, 0.85f}, .Size = {260, 300}};
    hand = &Add<Image>({.Rect = byItsToes, .Picture = UIImageHub::ImageForString("kv9_surpriseHand"), .Solid = false});
    hand->SetActive(false);

    blackCurtain = &Add<Image>({.Rect = Fill(), .Colour = Rgb(0x0C0F11)});
    blackCurtain->SetActive(false);
    curtain = &Add<Node>({.Rect = Fill()});
    curtain->Add<Image>({.Rect = Fill(), .Colour = Rgb(0x0C0F11)});
    curtain->Add<Image>(
        {.Rect = AcrossBottom(-100, 100), .Picture = UIImageHub::ImageForString("kv9_curtainHem"), .Solid = false});
    curtain->SetActive(false);
    // Added last and so in front of all the others: though it can't be seen, it catches the
    // presses meant for anything below.
    inputBlocker = &Add<Image>({.Rect = Fill(), .Colour = Clear});
    inputBlocker->SetActive(false);
}

UIScenarioCard* UIScenarioManager::Card() const {
    return card.Get();
}

// ---- A card comes and goes

void UIScenarioManager::ShowCard(Scenario& scenario, SCENARIO_PRESENTATION presentation) {
    CloseCard();
    // Death comes before the question about takeovers, because Die has to end the chain first and
    // then opens the takeover itself.
    if (presentation == SCENARIO_PRESENTATION::HERO_DEATH) {
        Run(Die());
        return;
    }
    if (presentation != SCENARIO_PRESENTATION::CARD && options.OpenTakeover && options.OpenTakeover(presentation))
        return;

    UIAnalyticsManager::LogEvent("game_scenario");
    const bool isResult = scenario.FeedbackStyleScenario;
    PlaySoundWithIndex(isResult ? SOUND::FEEDBACK_SCENARIO_APPEARS : SOUND::SCENARIO_APPEARS);
    card = cardParent->Add<UIScenarioCard>({.Card = &scenario,
                                            .Choose = [this](int index) { XChoiceButtonPress(index); },
                                            .Dismiss = [this] { XDismissButtonPress(); },
                                            .SurpriseMe = [this] { SurpriseMeOnClick(); },
                                            .ButtonsEnd = options.ToyTop});
    // Has to follow the card: the hint is placed by the card's height and scale, and the button
    // must lie in front of the card to get presses on it too.
    if (isResult && scenario.ChoiceArray.empty()) AddFullScreenButton(*cardParent);
    Run(RevealCard(scenario.FadeInFromBlack, scenario.Damage));
}

void UIScenarioManager::CloseCard() {
    if (!card) return;
    cardParent->DestroyChildren();
    shade->Solid = false;
    shadeFade->FadeOut();  // unless the next card comes within this call
}

Step UIScenarioManager::RevealCard(bool fadeInFromBlack, int damage) {
    // The member may point to another card after a wait, so this step keeps its own Ref to the one
    // it was started for. The two parameters are copies for the same reason: the scenario is not
    // read again later.
    const Ref<UIScenarioCard> shown = card;
    if (fadeInFromBlack) {
        cardParent->SetActive(false);
        co_await FadeInFromBlack();
        // Switched on again before the test for the card, since the next card needs this parent
        // too. The passage through black takes 0.4 + 0.1 + 0.4 = 0.9 seconds, time enough for the
        // card to be closed.
        cardParent->SetActive(true);
        if (!shown) co_return;
    }
    shade->Solid = true;
    const UIManager& screen = *GameManager::Inst().Screen;  // a takeover or a list has words where the banner is
    banner->SetActive(!screen.IsShowingDarkly() && !screen.IsShowingList());
    shadeFade->FadeIn();
    const StepHandle revealing = shown->Run(shown->Reveal());
    co_await revealing;
    // The wound waits until the card has landed, so that its shaking doesn't mix with the drop.
    // The damage is also the number of pulses.
    if (damage > 0 && shown) DoDamage(damage);
}

// A result is closed by a press anywhere. Whoever doesn't find out is told after a while.
void UIScenarioManager::AddFullScreenButton(Node& parent) {
    // The button has no sound of its own because XDismissButtonPress already plays one.
    auto& button = parent.Add<TuvoButton>({.Look = {.Rect = Fill(), .Colour = Clear},
                                           .OnClickMethod = [this] { XDismissButtonPress(); },
                                           .Sound = SOUND::NONE});
    button.FocusedFirst = button.Dismisses = true;
    // The distance from the top of the screen to the top of the hint. It grows with half the
    // card's height as shown, but the hint is 84 high, so the limit of StageHeight - 140 keeps 140
    // - 84 = 56 free below it.
    const float below = std::min(StageHeight / 2 + 60 + card->Height() * card->Scale.y / 2 + 70, StageHeight - 140);
    auto& hint = button.Add<Image>(RoundBox(Centred(480, 84), Black.WithAlpha(0.4f), 42));
    hint.Rect.AnchorMin.y = hint.Rect.AnchorMax.y = 1;
    hint.Rect.Position.y = -below - 42;
    hint.Add<Label>(
        {.Rect = Fill(),
         .Text = "Tap anywhere",
         .Style = {.Size = 42, .Colour = UITheme::ColorForItem(THEME_COLOR::ALERT_FEEDBACK_TAP_ANYWHERE_TEXT)}});
    hint.Attach<FadeCanvasGroup>(FadeOptions{.Delay = 5});
}

// ---- Answers

void UIScenarioManager::XChoiceButtonPress(int index) {
    if (!card || !Chain().Current()) return;
    const ScenarioChoice& choice = Chain().Current()->ChoiceArray.at(index);
    // Read now, while the card is sure to be there. The question is answered later, and its
    // callback works with copies of the index and the answers instead of the card.
    const ScenarioAnswers answers = card->Answers();
    if (!choice.RequiresConfirmation()) return Chain().Choose(index, answers);
    Confirm(choice.ConfirmationString, [index, answers] { Chain().Choose(index, answers); });
}

void UIScenarioManager::XDismissButtonPress() {
    PlaySoundWithIndex(SOUND::DISMISS_BUTTON);
    Chain().Dismiss();
}

// ---- Wounds and the passing of time

void UIScenarioManager::DoDamage(int pulses) {
    // Two alerts at once would both set the opacity of the same layer. The stopped one may leave
    // it half red, which is why RedAlert starts from 0.
    redAlert.Stop();
    redAlert = Run(RedAlert(pulses));
}

// Never more than three pulses in a second, and no bright red: faster flashes can cause seizures.
Step UIScenarioManager::RedAlert(int pulses) {
    damageLayer->Opacity = 0;
    damageLayer->SetActive(true);
    PlaySoundWithIndex(SOUND::DAMAGE);
    // One pulse lasts 0.1 + 0.3 = 0.4 seconds, which makes 2.5 in a second; shorter fades could
    // break the limit above. The card is looked up anew for each pulse, as it may be closed in
    // between.
    for (; pulses > 0; pulses--) {
        if (card) card->Run(card->Shake());
        co_await Fade(*damageLayer, 0.1f, 0, 0.5f);
        GameManager::Inst().Services->LightImpact();
        co_await Fade(*damageLayer, 0.3f, 0.5f, 0);
    }
    damageLayer->SetActive(false);
}

Step UIScenarioManager::FadeInFromBlack() {
    PlaySoundWithIndex(SOUND::CLOCK);
    blackCurtain->SetActive(true);
    co_await Fade(*blackCurtain, 0.4f, 0, 1);
    co_await Seconds(0.1f);
    co_await Fade(*blackCurtain, 0.4f, 1, 0, true);
}

// ---- What happens while the player only looks on

namespace {

// Keeps every press away for as long as it exists.
class InputBlock {
public:
    explicit InputBlock(Image& blocker) : blocker(blocker) { blocker.SetActive(true); }
    // Also runs when the step that holds the block is destroyed before its end, so that the screen
    // doesn't stay locked. The Ref is empty if the blocker itself went first.
    ~InputBlock() {
        if (blocker) blocker->SetActive(false);
    }
    InputBlock(const InputBlock&) = delete;
    InputBlock& operator=(const InputBlock&) = delete;

private:
    Ref<Image> blocker;
};

}  // namespace

void UIScenarioManager::SurpriseMeOnClick() {
    // With a single button there would be no other one to wander to, and the animation would have
    // to roll among count - 1 = 0 buttons.
    if (card && card->ChoiceButtons().size() > 1) Run(SurpriseMeAnimation());
}

// The paw comes in from the right, can't make up its mind, and presses: the recommended choice where there is one.
Step UIScenarioManager::SurpriseMeAnimation() {
    const InputBlock block(*inputBlocker);
    Stage& stage = GetStage();
    const std::vector<TuvoButton*> buttons = card->ChoiceButtons();
    const int count = static_cast<int>(buttons.size());
    const std::vector<ScenarioChoice>& choices = Chain().Current()->ChoiceArray;
    const auto recommended = std::ranges::find(choices, true, &ScenarioChoice::IsDefaultStyle);
    // The place of a choice in ChoiceArray is used as the place of its button, so the card must
    // keep its buttons in the order of the choices.
    const int goal = recommended == choices.end() ? stage.Roll(count) : static_cast<int>(recommended - choices.begin());

    std::vector<int> way;
    for (int left = 1 + stage.Roll(3); left > 0; left--) {
        // Any button but the one it is at.
        int next = way.empty() ? stage.Roll(count) : stage.Roll(count - 1);
        // The roll leaves out the present button by closing the gap. Of three buttons, at 1, it
        // gives 0 or 1: 0 stays 0, and 1 moves up to 2.
        if (!way.empty() && next >= way.back()) next++;
        way.push_back(next);
    }
    // One to three random stops, and the goal as one more unless the paw is already there.
    if (way.back() != goal) way.push_back(goal);

    const float size = std::max(0.6f, card->Scale.x);
    hand->Scale = {size, size};
    const auto placeAt = [&](int index) {
        const Node& button = *buttons[index];
        return button.ToStage({0.85f * button.Width(), 0.5f * button.Height()});
    };
    // Beyond the right edge: at full scale half the paw is 130 wide, so it starts 70 out of sight.
    // Its height is midway between the first and the last button.
    hand->Rect.Position = {StageWidth + 200, (placeAt(0).y + placeAt(count - 1).y) / 2};
    hand->SetActive(true);
    for (const int next : way) {
        const Vec2 from = hand->Rect.Position, to = placeAt(next);
        co_await Slide(*hand, from, to, 0.6f);
        co_await NextFrame();
    }
    co_await PressButton(buttons[goal]);
    hand->SetActive(false);
}

Step UIScenarioManager::PressButton(Ref<Node> node) {
    auto& button = static_cast<TuvoButton&>(*node);
    const float size = hand->Scale.x;
    co_await Morph(*hand, size, size - 0.1f, 0.15f, CurveType::Default);
    button.SetOverlayState(true);
    co_await Morph(*hand, size - 0.1f, size + 0.1f, 0.1f, CurveType::Default);
    button.SetOverlayState(false);
    co_await Seconds(0.05f);
    // Sent straight to the button, as the blocker lies over it. The button then acts as on a real
    // press, which may close the card, so nothing touches the button after this.
    GetStage().SendPointerDown(button);
    GetStage().SendPointerUp(button);
}

// The curtain falls over the life and rises again on what is left of it.
Step UIScenarioManager::Die() {
    const InputBlock block(*inputBlocker);
    // The last death faded it to 0. The start of the fall lies 100 above the screen's height
    // because the hem hangs 100 below the curtain.
    curtain->Opacity = 1;
    curtain->SetActive(true);
    co_await Slide(*curtain, {0, StageHeight + 100}, {0, 0}, 1.5f);

    GameManager::Inst().Screen->StartLoading("loading...");
    // The curtain fades for 0.6 seconds while this step goes on: after 0.3, with the curtain still
    // half there, the chain ends and the next screen opens behind it.
    const StepHandle rising = Run(Fade(*curtain, 0.6f, 1, 0, true));
    co_await Seconds(0.3f);
    GameManager::Inst().Screen->StopLoading();
    Chain().Dismiss();
    if (!options.OpenTakeover || !options.OpenTakeover(SCENARIO_PRESENTATION::HERO_DEATH)) {
        GameManager::Inst().Screen->ShowGravestone();
    }
    // Keeps the input block alive until the curtain is gone.
    co_await rising;
}

}  // namespace Tavrine
