// What has to do with the world outside: the consent window, the clips and the banner, sharing and links.
#include "../lives/PretendedServices.h"
#include "Gallery.h"
#include "lists/MainMenuManager.h"
#include "services/DesktopServices.h"
#include "ui/screens/Advertisements.h"
#include "ui/screens/MainScreen.h"

namespace Tavrine {
namespace {

using namespace Engine;

const GalleryPage privacy(
    "services-privacy",
    [](Stage& stage) {
        PretendedServices outside;
        outside.Settings = {.EventsAddress = "https://events.example",
                            .MailServer = "smtp://mail.example",
                            .Mailbox = "reports@example.org"};
        // Set before the window is asked for, and the whole session is put back to its defaults
        // afterwards, so that later pages do not start with it.
        GameManager::Inst().Session.PostStartSequence = true;
        ShowMainScreen(stage).ShowGDPRPolicy([] {});
        GameManager::Inst().Session = {};
    },
    GalleryPage::ALL);

void ShowBanner(Stage& stage) {
    PretendedServices outside;
    // Ads have to be on before the screen is built and asked for its banner.
    outside.TurnAdsOn();
    ShowMainScreen(stage).ToggleBannerVisibility(true);
}

const GalleryPage banner("services-banner", ShowBanner, GalleryPage::ALL);

const GalleryPage bannerBelowList("services-banner-below-list", [](Stage& stage) {
    ShowBanner(stage);
    // ShowBanner hands nothing back, so the screen it made is fetched from GameManager.
    GameManager::Inst().Screen->ShowList(MainMenuManager::GetAchievementList);
});

void ShowShareSheet(Stage& stage, bool ofTheGame) {
    ShowMainScreen(stage);
    // Attached after the screen, as ShowMainScreen has to build what the sheet is to lie over.
    auto& services = stage.Root().Attach<DesktopServices>(ServiceSettings{});
    if (ofTheGame) return services.StartUnincentivizedShare();
    services.ShareLink(
        "I am sending you my beagle puppy, Biscuit, to play with in Ruvalen. Tap the link below to add "
        "Biscuit to your kennel:\n\nruvalen://kennel_code?" +
            std::string(64, 'W'),
        "");
}

const GalleryPage share(
    "services-share", [](Stage& stage) { ShowShareSheet(stage, true); }, GalleryPage::ALL);
const GalleryPage shareAnimal("services-share-animal", [](Stage& stage) { ShowShareSheet(stage, false); });

const GalleryPage community("services-community", [](Stage& stage) {
    PretendedServices outside;
    // The menu is built from the links, so all six are filled in first. They may share one
    // address, as nobody follows them here.
    for (const char* link : {"tavrine", "support", "shop", "forum", "snoutshot", "tattle"})
        outside.Settings.Links[link] = "https://example.org";
    ShowMainScreen(stage).ShowMenu(MainMenuManager::GetCommunityList);
});

// Another page of each.
template <int Number>
void ShowClip(Stage& stage) {
    // The number is a template argument, so each clip's function takes only the stage and can be
    // given to a page by name.
    stage.Root().Add<ClipPlayer>({.CanBeSkipped = true, .Number = Number});
    // Clip 0 is caught after 0.5 seconds, clip 1 after 5 and clip 2 after 9.5.
    stage.Pass(Number * 4.5f + 0.5f);
}

const GalleryPage stick("services-clip-stick", ShowClip<0>), door("services-clip-door", ShowClip<1>),
    bed("services-clip-bed", ShowClip<2>, GalleryPage::ALL);

}  // namespace
}  // namespace Tavrine
