#pragma once

#include <cstddef>
#include <unordered_map>
#include <utility>

namespace Tavrine::Engine {

// Keeps what was asked for lately. When as much as the limit has been used since the last time, everything
// else goes. The weight of a value is whatever the limit counts: pieces or bytes.
template <class Key, class Value, class Hash = std::hash<Key>>
class RecentCache {
public:
    explicit RecentCache(size_t limit) : limit(limit) {}

    // The value, or null. It stays where it is until the next Put.
    Value* Find(const Key& key) {
        if (const auto found = recent.find(key); found != recent.end()) return &found->second.value;
        const auto found = older.find(key);
        if (found == older.end()) return nullptr;
        Entry entry = std::move(found->second);
        older.erase(found);
        return &Keep(key, std::move(entry));
    }

    Value& Put(const Key& key, Value value, size_t weight = 1) { return Keep(key, {std::move(value), weight}); }

    void Clear() {
        recent.clear();
        older.clear();
        used = 0;
    }

private:
    struct Entry {
        Value value;
        size_t weight;
    };

    Value& Keep(const Key& key, Entry entry) {
        if (used + entry.weight > limit) {
            older = std::exchange(recent, {});
            used = 0;
        }
        used += entry.weight;
        return recent.insert_or_assign(key, std::move(entry)).first->second.value;
    }

    size_t limit, used = 0;
    std::unordered_map<Key, Entry, Hash> recent, older;
};

}  // namespace Tavrine::Engine
