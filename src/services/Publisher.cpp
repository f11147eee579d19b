/*
 * Supplies the publisher's name and privacy policy from the build, and words the consent window
 * after the service settings and the consents given so far. PrivacyText lists first what depends
 * on the player's answer and then what is sent in any case, so it has to change along with what
 * the services send. OfferPage is the step from a question to the browser that the privacy policy
 * and the rating prompt share.
 */
#include "services/Publisher.h"

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "meta/GameVars.h"

namespace Tavrine::Publisher {

constexpr std::string_view PrivacyPolicy = PRIVACY_POLICY_ADDRESS;

const char* Name() {
    return PUBLISHER_NAME;
}

bool HasPrivacyPolicy() {
    return !PrivacyPolicy.empty();
}

void OfferPrivacyPolicy() {
    OfferPage("Privacy Policy", "Are you sure you want to leave the app to visit our privacy policy?",
              std::string(PrivacyPolicy));
}

std::string PrivacyText() {
    const ServiceSettings& settings = GameManager::Inst().Services->Settings;
    const GameVars& vars = GameManager::Vars();
    // A service that isn't set up gets no paragraph, so players aren't asked about data that has
    // nowhere to go.
    const bool hasEvents = !settings.EventsAddress.empty(), hasReports = settings.HasMailbox();
    std::string text = "If you accept, this game sends the following to " + std::string(Name()) +
                       ". If you don't, none of it is sent, you can play all the same, and you are asked again at the "
                       "next start.\n\n";
    // Only a missing consent is asked for: if events were accepted and reports weren't, this
    // paragraph is left out, and the sentence on earlier consent further down covers the events.
    if (hasEvents && !vars.GDPRAccept) {
        text +=
            "<b>What happens in the game,</b> while you play: that you started it, that a life began or ended and how, "
            "which menus, cards, games and advertisements you saw, and what you chose. With it go the game's edition "
            "and version, but no number for you or your computer.\n\n";
    }
    if (hasReports && !vars.GDPRAcceptReports) {
        text +=
            "<b>A report,</b> when something fails: what went wrong; your computer's model, system, memory, processor, "
            "battery and language; a number drawn for this installation; and copies of your settings, achievements, "
            "graves and current life. These hold the names that you typed or imported, your friends' names too.\n\n";
    }
    // Gathered apart from `text`, so that its heading appears only when something follows it.
    std::string always;
    if ((hasEvents && vars.GDPRAccept) || (hasReports && vars.GDPRAcceptReports))
        always += "What you accepted before is sent as before.\n\n";
    // From here on an address alone decides, not a consent.
    if (!settings.FlagsAddress.empty())
        always += "The game asks a server which features are on. It tells it only its edition and version.\n\n";
    if (!settings.KennelAddress.empty()) {
        always +=
            "When you adopt an animal out, the kennel gets its name, town, looks and attributes; when you adopt one, "
            "its code. With both goes a number drawn for this installation.\n\n";
    }
    if (!settings.ChallengesAddress.empty())
        always += "The game may ask a server which challenge is on, and tells it when you have completed one.\n\n";
    if (!always.empty()) text += "<b>Whether you accept or not,</b> the following is sent:\n\n" + always;
    return text + "Like any server, those that the game talks to see your internet address.";
}

void OfferPage(const std::string& title, const std::string& question, const std::string& address) {
    // The address is copied into the answer's function, because the player answers later, when the
    // caller's string may be gone: OfferPrivacyPolicy passes a temporary one.
    GameManager::Inst().Screen->ShowAlert(
        {.Title = title, .Message = question, .Buttons = {"Yes", "Cancel"}, .Answered = [address](int button) {
             if (button == 0) GameManager::Inst().Services->OpenAddress(address);
         }});
}

}  // namespace Tavrine::Publisher
