#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "core/saving/Saved.h"

// Included by the .cpp file of a saved class, never by its header.
namespace Tavrine {

enum class FieldKind { BOOL, INT, LONG, FLOAT, DOUBLE, TEXT, LINK, RECORD, LIST, DICTIONARY };

// What a visitor can do with a value whose C++ type it doesn't know. There is one constant table for each
// type.
struct FieldType {
    FieldKind Kind;
    size_t Size;                                                        // in memory
    void (*Visit)(FieldVisitor& visit, const char* name, void* value);  // like the field itself
    const char* RecordName = nullptr;                                   // of records
    void (*Fields)(void* record, FieldVisitor& visit) = nullptr;
    const FieldType* Entry = nullptr;  // of lists and dictionaries
    size_t (*Count)(const void* container) = nullptr;
    void (*Resize)(void* list, size_t count) = nullptr;  // a dictionary can only be emptied
    void* (*At)(void* list, size_t index) = nullptr;
    void (*Each)(void* dictionary, const std::function<void(const std::string& key, void* value)>&) = nullptr;
    void* (*Insert)(void* dictionary,
                    const std::string& key) = nullptr;  // null when the key is there already
};

// A field that has parts: a record, a list or a dictionary. It may be kept as long as the field stays in its
// place.
struct FieldParts {
    const FieldType& Type;
    void* Value;

    size_t Count() const { return Type.Count(Value); }
    void VisitEntry(size_t index, FieldVisitor& visit) const {
        Type.Entry->Visit(visit, nullptr, Type.At(Value, index));
    }
};

// Walks over the fields of saved objects. The writer, the reader, the comparison and the dump for people are
// its implementations; a saved class only says `visit("Spouse", Spouse);` for each field.
//
// A field may be bool, int, int64_t, float, double, std::string, std::optional<std::string> (null or a text),
// an enumeration, a pointer to a Saved class, a record (a struct with `static constexpr const char*
// SavedName` and `void Fields(FieldVisitor&)`), a std::vector of any of these (use int for a list of flags),
// or a std::map from text to any of these. Names are literals.
class FieldVisitor {
public:
    virtual ~FieldVisitor() = default;

    // True while a file is read: fields that are derived from others are set up again then.
    virtual bool IsReading() const { return false; }

    template <class T>
    void operator()(const char* name, T& field);

    // Entries of lists and dictionaries have a null name.
    virtual void Bool(const char* name, bool& field) = 0;
    virtual void Int(const char* name, int32_t& field) = 0;
    virtual void Long(const char* name, int64_t& field) = 0;
    virtual void Float(const char* name, float& field) = 0;
    virtual void Double(const char* name, double& field) = 0;
    virtual void Text(const char* name, std::string& field) = 0;
    virtual void OptionalText(const char* name, std::optional<std::string>& field) = 0;
    // `fits` tells whether an object that was read may stand in this field; one that may not becomes null.
    virtual void Link(const char* name, Saved*& field, bool (*fits)(Saved*)) = 0;
    virtual void Record(const char* name, const FieldParts& record) = 0;
    virtual void List(const char* name, const FieldParts& list) = 0;
    virtual void Dictionary(const char* name, const FieldParts& dictionary) = 0;
};

// The classes that a file may hold. Each saved class adds itself with one line in its .cpp file:
//     static const SavedClass<SimPerson> saved;
class SavedClasses {
public:
    using Maker = std::unique_ptr<Saved> (*)();
    struct Entry {
        Maker Make;
        size_t Size;  // in memory
    };
    static void Register(const char* type, Entry entry);
    // Null for a name that no class has.
    static const Entry* Find(std::string_view type);
};

template <class T>
struct SavedClass {
    SavedClass() {
        SavedClasses::Register(T().SavedType(),
                               {[] { return std::unique_ptr<Saved>(std::make_unique<T>()); }, sizeof(T)});
    }
};

// ---- How each type of field reaches the operations above

namespace SavedFields {

template <class T>
concept Record = requires(T& value, FieldVisitor& visit) {
    T::SavedName;
    value.Fields(visit);
};

template <class T>
struct IsVector : std::false_type {};
template <class T>
struct IsVector<std::vector<T>> : std::true_type {};
template <class T>
struct IsMap : std::false_type {};
template <class T>
struct IsMap<std::map<std::string, T>> : std::true_type {};

template <class T>
constexpr FieldKind KindOf() {
    if constexpr (std::is_same_v<T, bool>)
        return FieldKind::BOOL;
    else if constexpr (std::is_same_v<T, int64_t>)
        return FieldKind::LONG;
    else if constexpr (std::is_same_v<T, int32_t> || std::is_enum_v<T>)
        return FieldKind::INT;
    else if constexpr (std::is_same_v<T, float>)
        return FieldKind::FLOAT;
    else if constexpr (std::is_same_v<T, double>)
        return FieldKind::DOUBLE;
    else if constexpr (std::is_same_v<T, std::string> || std::is_same_v<T, std::optional<std::string>>)
        return FieldKind::TEXT;
    else if constexpr (std::is_pointer_v<T>)
        return FieldKind::LINK;
    else if constexpr (IsVector<T>::value)
        return FieldKind::LIST;
    else if constexpr (IsMap<T>::value)
        return FieldKind::DICTIONARY;
    else {
        static_assert(Record<T>, "This type can't be saved: see the comment on FieldVisitor.");
        return FieldKind::RECORD;
    }
}

template <class T>
constexpr FieldType Describe();

template <class T>
inline constexpr FieldType TypeOf = Describe<T>();

template <class T>
constexpr FieldType Describe() {
    constexpr FieldKind kind = KindOf<T>();
    FieldType type{.Kind = kind, .Size = sizeof(T), .Visit = [](FieldVisitor& visit, const char* name, void* value) {
                       visit(name, *static_cast<T*>(value));
                   }};
    if constexpr (kind == FieldKind::RECORD) {
        type.RecordName = T::SavedName;
        type.Fields = [](void* record, FieldVisitor& visit) { static_cast<T*>(record)->Fields(visit); };
    } else if constexpr (kind == FieldKind::LIST) {
        type.Entry = &TypeOf<typename T::value_type>;
        type.Count = [](const void* list) { return static_cast<const T*>(list)->size(); };
        type.Resize = [](void* list, size_t count) { static_cast<T*>(list)->resize(count); };
        type.At = [](void* list, size_t index) -> void* { return &(*static_cast<T*>(list))[index]; };
    } else if constexpr (kind == FieldKind::DICTIONARY) {
        type.Entry = &TypeOf<typename T::mapped_type>;
        type.Count = [](const void* dictionary) { return static_cast<const T*>(dictionary)->size(); };
        type.Resize = [](void* dictionary, size_t) { static_cast<T*>(dictionary)->clear(); };
        type.Each = [](void* dictionary, const std::function<void(const std::string&, void*)>& each) {
            for (auto& [key, value] : *static_cast<T*>(dictionary)) each(key, &value);
        };
        type.Insert = [](void* dictionary, const std::string& key) -> void* {
            const auto [place, isNew] = static_cast<T*>(dictionary)->try_emplace(key);
            return isNew ? &place->second : nullptr;
        };
    }
    return type;
}

}  // namespace SavedFields

template <class T>
void FieldVisitor::operator()(const char* name, T& field) {
    using namespace SavedFields;
    constexpr FieldKind kind = KindOf<T>();
    if constexpr (std::is_enum_v<T>) {
        int32_t number = static_cast<int32_t>(field);
        Int(name, number);
        field = static_cast<T>(number);
    } else if constexpr (kind == FieldKind::BOOL)
        Bool(name, field);
    else if constexpr (kind == FieldKind::INT)
        Int(name, field);
    else if constexpr (kind == FieldKind::LONG)
        Long(name, field);
    else if constexpr (kind == FieldKind::FLOAT)
        Float(name, field);
    else if constexpr (kind == FieldKind::DOUBLE)
        Double(name, field);
    else if constexpr (std::is_same_v<T, std::optional<std::string>>)
        OptionalText(name, field);
    else if constexpr (kind == FieldKind::TEXT)
        Text(name, field);
    else if constexpr (kind == FieldKind::LINK) {
        using Target = std::remove_pointer_t<T>;
        Saved* object = field;
        Link(name, object, [](Saved* candidate) { return dynamic_cast<Target*>(candidate) != nullptr; });
        if (IsReading()) field = static_cast<Target*>(object);
    } else if constexpr (kind == FieldKind::LIST)
        List(name, {TypeOf<T>, &field});
    else if constexpr (kind == FieldKind::DICTIONARY)
        Dictionary(name, {TypeOf<T>, &field});
    else
        Record(name, {TypeOf<T>, &field});
}

}  // namespace Tavrine
