/*
 * Builds and reads the links that carry a kennel code. KennelLink writes one form for the running
 * edition: the site's if it has a site, else the scheme's. KennelCodeOfLink tries both forms for
 * both editions and lets IsKennelCode decide whether what it cut out is a code. The sites come
 * from the GameManager's service settings, so these must exist before a link is made or read.
 */
#include "content/KennelLinks.h"

#include <algorithm>

#include "core/BusinessManager.h"
#include "core/GameManager.h"

namespace Tavrine::GameReference {

namespace {

constexpr size_t LONGEST_CODE = 64;

// Returns a reference into the settings, which GetShareLink hands on; it lasts only as long as
// they do.
const std::string& SiteOf(GAME edition) {
    const ServiceSettings& settings = GameManager::Inst().Services->Settings;
    return edition == GAME::MIVESSA ? settings.CatSite : settings.DogSite;
}

std::string SchemeOf(GAME edition) {
    return edition == GAME::MIVESSA ? "mivessa://" : "ruvalen://";
}

// What stands in the code's place, if the link has that form.
std::string_view BehindTheSite(std::string_view link, GAME edition) {
    const std::string prefix = SiteOf(edition) + "/";
    // An empty site must be ruled out first: its prefix would be just "/", which matches nearly
    // any link.
    const size_t site = SiteOf(edition).empty() ? link.npos : link.find(prefix);
    return site == link.npos ? "" : link.substr(site + prefix.size());
}

std::string_view BehindTheScheme(std::string_view link, GAME edition) {
    const size_t mark = link.find('?');
    if (mark == link.npos || link.find(SchemeOf(edition)) == link.npos) return "";
    return link.substr(mark + 1, link.find('?', mark + 1) - mark - 1);
}

}  // namespace

const std::string& GetShareLink() {
    return SiteOf(GameManager::Game);
}

bool IsKennelCode(std::string_view text) {
    // The ranges are spelled out so that the locale has no say and letters beyond ASCII don't
    // pass.
    return !text.empty() && text.size() <= LONGEST_CODE && std::ranges::all_of(text, [](char c) {
        return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '-' || c == '_';
    });
}

std::string KennelLink(const std::string& code) {
    // The code isn't checked here; only one that passes IsKennelCode can be read back by
    // KennelCodeOfLink.
    return GetShareLink().empty() ? SchemeOf(GameManager::Game) + "kennel_code?" + code : GetShareLink() + "/" + code;
}

// Every form is tried, since one edition's site may lie within the other's.
std::string KennelCodeOfLink(std::string_view link) {
    for (const GAME edition : {GAME::RUVALEN, GAME::MIVESSA}) {
        for (const std::string_view code : {BehindTheSite(link, edition), BehindTheScheme(link, edition)}) {
            // If one site is SITE and the other SITE/cats, the link SITE/cats/AB12 first yields
            // "cats/AB12". The slash makes it no code, so the search goes on and finds "AB12".
            if (IsKennelCode(code)) return std::string(code);
        }
    }
    return "";
}

}  // namespace Tavrine::GameReference
