#include "services/Publisher.h"

#include <SDL.h>

#include "app/GameManager.h"
#include "core/Log.h"

namespace Tavrine::Publisher {

constexpr std::string_view PrivacyPolicy = PRIVACY_POLICY_ADDRESS;

const char* Name() {
    return PUBLISHER_NAME;
}

bool HasPrivacyPolicy() {
    return !PrivacyPolicy.empty();
}

void OfferPrivacyPolicy() {
    GameManager::Inst().Screen->ShowAlert(
        {.Title = "Privacy Policy",
         .Message = "Are you sure you want to leave the app to visit our privacy policy?",
         .Buttons = {"Yes", "Cancel"},
         .Answered = [](int button) {
             if (button == 0 && SDL_OpenURL(PrivacyPolicy.data()) != 0) Log::Warning(SDL_GetError());
         }});
}

}  // namespace Tavrine::Publisher
