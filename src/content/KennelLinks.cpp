#include "content/KennelLinks.h"

#include <algorithm>

#include "app/GameManager.h"
#include "core/BusinessManager.h"

namespace Tavrine::GameReference {

namespace {

constexpr size_t LONGEST_CODE = 64;

const std::string& SiteOf(GAME edition) {
    const ServiceSettings& settings = GameManager::Inst().Services->Settings;
    return edition == GAME::MIVESSA ? settings.CatSite : settings.DogSite;
}

std::string SchemeOf(GAME edition) {
    return edition == GAME::MIVESSA ? "mivessa://" : "ruvalen://";
}

std::string_view WhatStandsForTheCode(std::string_view link) {
    for (const GAME edition : {GAME::RUVALEN, GAME::MIVESSA}) {
        const std::string prefix = SiteOf(edition) + "/";
        const size_t site = SiteOf(edition).empty() ? link.npos : link.find(prefix);
        if (site != link.npos) return link.substr(site + prefix.size());
        if (link.find(SchemeOf(edition)) == link.npos) continue;
        const size_t mark = link.find('?');
        return mark == link.npos ? "" : link.substr(mark + 1, link.find('?', mark + 1) - mark - 1);
    }
    return "";
}

}  // namespace

const std::string& GetShareLink() {
    return SiteOf(GameManager::Game);
}

bool IsKennelCode(std::string_view text) {
    return !text.empty() && text.size() <= LONGEST_CODE && std::ranges::all_of(text, [](char c) {
        return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '-' || c == '_';
    });
}

std::string KennelLink(const std::string& code) {
    return GetShareLink().empty() ? SchemeOf(GameManager::Game) + "kennel_code?" + code : GetShareLink() + "/" + code;
}

std::string KennelCodeOfLink(std::string_view link) {
    const std::string_view code = WhatStandsForTheCode(link);
    return IsKennelCode(code) ? std::string(code) : "";
}

}  // namespace Tavrine::GameReference
