#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Tavrine::EmojiHub {

// Which picture stands for which names of one kind of thing:
//
//     const NameTable Drugs = {{"syringe", {"heroin", "morphine"}}, {"weed", {"marijuana"}}};
class NameTable {
public:
    struct Group {
        const char* Emoji;
        std::initializer_list<std::string_view> Names;
    };
    NameTable(std::initializer_list<Group> groups) {
        for (const Group& group : groups) {
            for (const std::string_view name : group.Names) entries.emplace_back(name, group.Emoji);
        }
    }

    std::string Find(std::string_view name, const char* otherwise = "") const {
        for (const auto& [key, emoji] : entries) {
            if (key == name) return emoji;
        }
        return otherwise;
    }

private:
    std::vector<std::pair<std::string_view, const char*>> entries;
};

}  // namespace Tavrine::EmojiHub
