#pragma once

#include <memory>
#include <utility>
#include <vector>

#include "core/saving/Saved.h"

namespace Tavrine {

// Owns saved objects that point to each other: a whole life, or one file of graves. Links between them are
// plain pointers, cycles included; nothing is freed before the whole pool is.
class Pool {
public:
    Pool() = default;
    Pool(const Pool&) = delete;
    Pool& operator=(const Pool&) = delete;
    ~Pool();

    template <class T, class... Arguments>
    T* Make(Arguments&&... arguments) {
        auto made = std::make_unique<T>(std::forward<Arguments>(arguments)...);
        T* object = made.get();
        Add(std::move(made));
        return object;
    }

    void Add(std::unique_ptr<Saved> object);

    // Moves an object, and all that it reaches within its own pool, over into this one. Of fifty candidates
    // made in a scratch pool the chosen one is taken this way; the others go with the scratch pool.
    void Take(Saved* object);

    size_t Size() const { return objects.size(); }

    // A number below Size() for each object of this pool, until one is added or taken.
    size_t IndexOf(const Saved& object) const { return object.indexInPool; }

private:
    std::vector<std::unique_ptr<Saved>> objects;
};

}  // namespace Tavrine
