#include "ui/takeovers/UIDarklyEdit.h"

#include "avatars/FaceEditor.h"
#include "avatars/FacePictures.h"
#include "core/GameManager.h"
#include "emoji/MenuEmoji.h"
#include "engine/Transitions.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/menus/ScenarioGodModeEdit.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyAppearance.h"
#include "ui/takeovers/UIDarklyAttributes.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "ui/takeovers/UIDarklyName.h"
#include "ui/takeovers/UIDarklyTile.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

UIDarklyEdit::UIDarklyEdit(Node& parent, Options options)
    : UIDarkly(parent), card(std::move(options.Card)), config(*card->CurrentConfig), shown(config) {
    Add<Image>({.Rect = Fill(), .Colour = UITheme::Paint("floor")});
    Add<Image>({.Rect = AcrossTop(0, 1240), .Picture = ImageForString("kv9_portraitWall")});
    AddHeading(EmojiHub::EmojiForGodModeEditViews(), card->Title, *card->Body);
    portrait = &Add<Node>({.Rect = TopLeft(341, 440, 560, 560)}).Add<Image>({.Rect = Fill()});

    const auto row = [](int index) { return AcrossTop(1274 + 204 * index, 184, 66, 66); };
    nameButton = &Add<UIDarklyTile>({row(0), "Name", [this] { ChooseName(); }});
    nameButton->Add<Image>({.Rect = TopRight(44, 50, 72, 72), .Picture = ImageForString("kv9_tablePencil")});
    nameButton->FocusedFirst = true;
    const std::string edit = "Edit " + config.HisOrHer;
    Add<UIDarklyIconButton>({row(1), "kv9_panelComb", edit + " appearance", [this] { ChooseAppearance(); }});
    Add<UIDarklyIconButton>({row(2), "kv9_panelSliders", edit + " attributes", [this] { ChooseAttributes(); }});
    AddSaveButton([this] {
        config.SaveChanges();
        GoBack();
    });
}

void UIDarklyEdit::Refresh() {
    const std::unique_ptr<FaceContainer> face = config.Face();
    portrait->Picture = FacePictures::Draw(*face, face->Kind.Canvas);
    ShowDetails(config.StringForEditMainBody());
    nameButton->Show(config.FullName(), portrait->Picture, UIDarklyTile::FACE_SIZE);
    if (shown != config) Run(Swell());
    shown = config;
}

// When the wall is back in its place.
Step UIDarklyEdit::Swell() {
    co_await Seconds(0.35f);
    co_await Morph(*portrait, 1, 1.05f, 0.1f);
    co_await Morph(*portrait, 1.05f, 1, 0.1f);
}

// The end of the card saves the life.
void UIDarklyEdit::GoBack() {
    darklyManager.Exit();
    GameManager::Inst().Chain.Dismiss();
}

void UIDarklyEdit::ChooseName() {
    darklyManager.TransitionDarklies<UIDarklyName>(
        {.Details = "Edit the name!",
         .Face = portrait->Picture,
         .FirstName = config.FirstName,
         .LastName = config.LastName,
         .Draw = [this] { return config.RandomNames(); },
         .Named = [this](const std::string& first, const std::string& last) { config.UpdateWithNames(first, last); }});
}

void UIDarklyEdit::ChooseAppearance() {
    darklyManager.TransitionDarklies<UIDarklyAppearance>(
        {.Details = config.StringForEditAppearanceBody(),
         .Editor = config.EditFace(),
         .Saved = [this](const std::string& lookText) { config.LookText = lookText; }});
}

void UIDarklyEdit::ChooseAttributes() {
    darklyManager.TransitionDarklies<UIDarklyAttributes>(
        {.Details = config.StringForEditAttributesBody(),
         .Attributes = config.Attributes,
         .Saved = [this](const GodModeAttributes& attributes) { config.Attributes = attributes; }});
}

}  // namespace Tavrine
