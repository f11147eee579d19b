#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/Engine.h"

namespace Tavrine {

// A page of the gallery: one screen, card or control in one state. Each stands in a .cpp file of this folder:
//
//     static void ShowBath(Engine::Stage& stage) {
//         stage.Root().Add<BathScreen>({.Owner = "Maeve Okafor"});
//     }
//     static const GalleryPage bath("card-bath", ShowBath);
//
// The picture is taken one second later, when everything has slid into its place. A page is drawn for the dog edition in
// light, or for both editions in light and dark: card-bath-dog-light, card-bath-dog-dark...
struct GalleryPage {
    enum LOOKS { ONE, ALL };
    GalleryPage(std::string name, std::function<void(Engine::Stage&)> show, LOOKS looks = ONE);

    std::string Name;
    std::function<void(Engine::Stage&)> Show;
    LOOKS Looks;
};

const std::vector<GalleryPage>& GalleryPages();  // by name
void AddStoryCardPages();                        // once, when all of cards/ is known
void AddGamePages();                             // once all the mini-games are known

// The main screen with a life that stands still, for what is shown over it.
class MainScreen;
MainScreen& ShowMainScreen(Engine::Stage& stage);
class Scenario;
std::vector<std::shared_ptr<Scenario>> CardsOfEveryKind();  // the five colours and a result, about that life
class Grave;
Grave& SomeGrave();  // what will remain of that life

}  // namespace Tavrine
