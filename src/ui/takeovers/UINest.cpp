#include "ui/takeovers/UINest.h"

#include "avatars/FacePictures.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "core/EnumTables.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

constexpr float Rim = 780, FaceSide = 460;

UINest::UINest(Node& parent, Options options) : Node(parent, {.Rect = TopLeft(0, options.Top, StageWidth, HEIGHT)}) {
    backdrop = &Add<Image>({.Rect = Fill()});
    oldBackdrop = &Add<Image>({.Rect = Fill()});
    animal = &Add<Node>({.Rect = AcrossTop(0, Rim), .Clips = true}).Add<Node>({.Rect = Fill()});
    shoulders =
        &animal->Add<Image>({.Rect = TopLeft(451, 600, 340, 200), .Picture = ImageForString("kv9_nestShoulders")});
    head = &animal->Add<Image>({.Rect = TopLeft(391, 320, FaceSide, FaceSide)});
    front = &Add<Image>({.Rect = TopLeft(271, 700, 700, 340)});
    oldFront = &Add<Image>({.Rect = front->Rect});
    paws = &Add<Image>({.Rect = TopLeft(421, 734, 400, 112), .Picture = ImageForString("kv9_nestPaws")});
}

void UINest::Show(HABITAT next, const FaceContainer& face) {
    oldBackdrop->Opacity = oldFront->Opacity = 0;
    if (next != habitat) ShowHabitat(next);

    const std::string before = std::exchange(look, face.GetData());
    if (before == look) return;
    const PicturePtr picture = FacePictures::Draw(face, face.Kind.Canvas);
    const uint32_t coat = face.GetColorForFeature(VODOZO_FEATURE::HEAD);
    changing.Stop();
    if (before.empty())
        ShowAnimal(picture, coat);
    else
        changing = Run(ChangeAnimal(picture, coat));
}

void UINest::ShowHabitat(HABITAT next) {
    using enum HABITAT;
    static constexpr std::pair<HABITAT, const char*> Names[] = {
        {UNKNOWN, ""}, {HOUSEHOLD, "Household"}, {STREET, "Street"}, {SHELTER, "Shelter"}, {PET_STORE, "PetStore"}};
    const std::string name = RowIn<Names>(next).second;
    habitat = next;
    oldBackdrop->Picture = std::exchange(backdrop->Picture, ImageForString("kv9_nest" + name));
    oldFront->Picture = std::exchange(front->Picture, ImageForString("kv9_nestFront" + name));
    if (!oldBackdrop->Picture) return;
    fading.Stop();
    fading = Run(Tween(*this, 0.2f, [this](float t) { oldBackdrop->Opacity = oldFront->Opacity = 1 - t; }));
}

void UINest::ShowAnimal(PicturePtr face, uint32_t coat) {
    head->Picture = std::move(face);
    shoulders->Colour = paws->Colour = Rgb(coat);
}

// The paws let go first and take hold last.
Step UINest::ChangeAnimal(PicturePtr face, uint32_t coat) {
    const Vec2 up = {0, 0}, down = {0, -FaceSide};
    paws->Opacity = 0;
    co_await Slide(*animal, animal->Rect.Position, down, 0.12f, CurveType::Default, PRESSES::TAKEN);
    ShowAnimal(face, coat);
    co_await Slide(*animal, down, up, 0.2f, CurveType::Default, PRESSES::TAKEN);
    paws->Opacity = 1;
}

}  // namespace Tavrine
