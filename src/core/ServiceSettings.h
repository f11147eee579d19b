#pragma once

#include <map>
#include <string>

namespace Tavrine {

using TextsByKey = std::map<std::string, std::string, std::less<>>;

// What the edition's services.json says; docs/services.md explains each entry. A service without an address is absent.
// No address ends in a slash unless it is a page to open.
struct ServiceSettings {
    bool Ads = false;
    bool Reminders = true;  // once they are installed
    TextsByKey Flags;
    std::string CaFile;  // whom to trust in place of the system's authorities

    // ---- Servers: https, or http on this machine
    std::string FlagsAddress;
    std::string FlagsKey;  // empty: the edition's bundle identifier
    std::string EventsAddress;
    std::string EventsKey;
    std::string KennelAddress;
    std::string KennelKey = "qomtarbelvin";
    std::string ChallengesAddress;

    // ---- Web pages: https
    std::string DogSite, CatSite;  // where shared links lead
    std::string ReviewPage;
    // "tavrine", "support", "shop", "forum", "snoutshot", "poof", "loopsy", "tattle", "screenful"
    TextsByKey Links;

    // ---- Mail
    std::string FeedbackMail;  // to whom players write
    std::string MailServer;    // "smtp://host:587"; failure reports go through it, from and to the mailbox
    std::string Mailbox;
    std::string MailPasswordFile;

    bool HasMailbox() const { return !MailServer.empty() && !Mailbox.empty(); }
};

}  // namespace Tavrine
