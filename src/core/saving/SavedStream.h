#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

#include "core/saving/FieldVisitor.h"
#include "core/saving/Pool.h"

// Saved objects and values as bytes: one stream in the public MS-NRBF format for each.
namespace Tavrine::SavedStream {

// Thrown when bytes are no stream, are damaged, or hold something else than what was asked for.
class Damaged : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// An object and all that can be reached from it: links, shared objects and cycles come back as they were.
std::string WriteGraph(Saved& root);

// Reads into `root`, which is new and of the class that was written; all other objects are made in `pool`.
void ReadGraph(std::string_view bytes, Saved& root, Pool& pool);

// Details of the two below.
std::string WriteRoot(const FieldType& type, void* value);
void ReadRoot(std::string_view bytes, const FieldType& type, void* value, Pool* pool);

// Any value that may be a field of a saved class: `Write(7)`, `Write(std::vector<std::string>{...})`.
template <class T>
std::string Write(const T& value) {
    return WriteRoot(SavedFields::TypeOf<T>, const_cast<T*>(&value));
}

// The value that was written: `Read<int>(bytes)`. The objects behind its pointers, if it has any, are made in
// `pool`; without a pool pointers are null.
template <class T>
T Read(std::string_view bytes, Pool* pool = nullptr) {
    T value{};
    ReadRoot(bytes, SavedFields::TypeOf<T>, &value, pool);
    return value;
}

}  // namespace Tavrine::SavedStream
