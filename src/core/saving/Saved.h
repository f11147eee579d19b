#pragma once

#include <cstddef>

namespace Tavrine {

class FieldVisitor;
class Pool;

// The base of every object that is written into a save file and that others may point to. Small records that
// belong to one owner are no Saved: they are plain structs with a SavedName and a Fields operation.
//
// The default constructor of a saved class draws nothing and has no effect, since reading a file calls it.
class Saved {
public:
    Saved() = default;
    Saved(const Saved&) = delete;
    Saved& operator=(const Saved&) = delete;
    virtual ~Saved() = default;

    // The name under which files know the class. It never changes.
    virtual const char* SavedType() const = 0;

    // Names every field that is kept, once, in a fixed order. The others say "not saved" where they are declared.
    virtual void Fields(FieldVisitor& visit) = 0;

    // The pool that owns this object: new neighbours are made there (Home->Make<SimHouse>()).
    Pool* Home = nullptr;  // not saved

private:
    friend class Pool;
    size_t indexInPool = 0;  // not saved
};

}  // namespace Tavrine
