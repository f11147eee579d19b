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

// One list field, whatever its entries are. An entry is visited like a field without a name.
class ListField {
public:
    virtual ~ListField() = default;
    virtual FieldKind EntryKind() const = 0;
    virtual const char* RecordType() const = 0;  // the entries' SavedName, for lists of records
    virtual size_t Size() const = 0;
    virtual void Resize(size_t size) = 0;
    virtual void VisitEntry(size_t index, FieldVisitor& visit) = 0;
};

// One dictionary field from text to something else. Entries keep the order of the map.
class DictionaryField {
public:
    virtual ~DictionaryField() = default;
    virtual size_t Size() const = 0;
    virtual void Clear() = 0;
    virtual void VisitEach(const std::function<void(const std::string& key, FieldVisitor& value)>& each,
                           FieldVisitor& visit) = 0;
    virtual void Insert(const std::string& key, FieldVisitor& visit) = 0;
};

// Walks over the fields of saved objects. The writer, the reader, the comparison and the dump for people are its
// implementations; a saved class only says `visit("Spouse", Spouse);` for each field.
//
// A field may be bool, int, int64_t, float, double, std::string, std::optional<std::string> (null or a text), an
// enumeration, a pointer to a Saved class, a record (a struct with `static constexpr const char* SavedName` and
// `void Fields(FieldVisitor&)`), a std::vector of any of these, or a std::map from text to any of these.
class FieldVisitor {
public:
    virtual ~FieldVisitor() = default;

    // True while a file is read: fields that are derived from others are set up again then.
    virtual bool IsReading() const { return false; }

    template <class T>
    void operator()(const char* name, T& field);

    virtual void Bool(const char* name, bool& field) = 0;
    virtual void Int(const char* name, int32_t& field) = 0;
    virtual void Long(const char* name, int64_t& field) = 0;
    virtual void Float(const char* name, float& field) = 0;
    virtual void Double(const char* name, double& field) = 0;
    virtual void Text(const char* name, std::optional<std::string>& field) = 0;
    // `fits` tells whether an object that was read may stand in this field; one that may not becomes null.
    virtual void Link(const char* name, Saved*& field, bool (*fits)(Saved&)) = 0;
    virtual void Record(const char* name, const char* type, const std::function<void(FieldVisitor&)>& fields) = 0;
    virtual void List(const char* name, ListField& field) = 0;
    virtual void Dictionary(const char* name, DictionaryField& field) = 0;
};

// The classes that a file may hold. Each saved class adds itself with one line in its .cpp file:
//     static const SavedClass<SimPerson> saved;
class SavedClasses {
public:
    using Maker = std::unique_ptr<Saved> (*)();
    static void Register(const char* type, Maker make);
    // Null for a name that no class has.
    static std::unique_ptr<Saved> Make(std::string_view type);
};

template <class T>
struct SavedClass {
    SavedClass() {
        SavedClasses::Register(T().SavedType(), [] { return std::unique_ptr<Saved>(std::make_unique<T>()); });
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
    if constexpr (std::is_same_v<T, bool>) return FieldKind::BOOL;
    else if constexpr (std::is_same_v<T, int64_t>) return FieldKind::LONG;
    else if constexpr (std::is_same_v<T, int32_t> || std::is_enum_v<T>) return FieldKind::INT;
    else if constexpr (std::is_same_v<T, float>) return FieldKind::FLOAT;
    else if constexpr (std::is_same_v<T, double>) return FieldKind::DOUBLE;
    else if constexpr (std::is_same_v<T, std::string> || std::is_same_v<T, std::optional<std::string>>)
        return FieldKind::TEXT;
    else if constexpr (std::is_pointer_v<T>) return FieldKind::LINK;
    else if constexpr (IsVector<T>::value) return FieldKind::LIST;
    else if constexpr (IsMap<T>::value) return FieldKind::DICTIONARY;
    else {
        static_assert(Record<T>, "This type can't be saved: see the comment on FieldVisitor.");
        return FieldKind::RECORD;
    }
}

template <class T>
class VectorField final : public ListField {
public:
    explicit VectorField(std::vector<T>& entries) : entries(entries) {}
    FieldKind EntryKind() const override { return KindOf<T>(); }
    const char* RecordType() const override {
        if constexpr (Record<T>) return T::SavedName;
        else return nullptr;
    }
    size_t Size() const override { return entries.size(); }
    void Resize(size_t size) override { entries.resize(size); }
    void VisitEntry(size_t index, FieldVisitor& visit) override { visit(nullptr, entries[index]); }

private:
    std::vector<T>& entries;
};

template <class T>
class MapField final : public DictionaryField {
public:
    explicit MapField(std::map<std::string, T>& entries) : entries(entries) {}
    size_t Size() const override { return entries.size(); }
    void Clear() override { entries.clear(); }
    void VisitEach(const std::function<void(const std::string&, FieldVisitor&)>& each,
                   FieldVisitor& visit) override {
        for (auto& [key, value] : entries) {
            each(key, visit);
            visit(nullptr, value);
        }
    }
    void Insert(const std::string& key, FieldVisitor& visit) override { visit(nullptr, entries[key]); }

private:
    std::map<std::string, T>& entries;
};

}  // namespace SavedFields

template <class T>
void FieldVisitor::operator()(const char* name, T& field) {
    using namespace SavedFields;
    constexpr FieldKind kind = KindOf<T>();
    if constexpr (std::is_enum_v<T>) {
        int32_t number = static_cast<int32_t>(field);
        Int(name, number);
        field = static_cast<T>(number);
    } else if constexpr (kind == FieldKind::BOOL) Bool(name, field);
    else if constexpr (kind == FieldKind::INT) Int(name, field);
    else if constexpr (kind == FieldKind::LONG) Long(name, field);
    else if constexpr (kind == FieldKind::FLOAT) Float(name, field);
    else if constexpr (kind == FieldKind::DOUBLE) Double(name, field);
    else if constexpr (std::is_same_v<T, std::optional<std::string>>) Text(name, field);
    else if constexpr (kind == FieldKind::TEXT) {
        std::optional<std::string> text(std::move(field));
        Text(name, text);
        field = text ? std::move(*text) : std::string();
    } else if constexpr (kind == FieldKind::LINK) {
        using Target = std::remove_pointer_t<T>;
        Saved* object = field;
        Link(name, object, [](Saved& candidate) { return dynamic_cast<Target*>(&candidate) != nullptr; });
        field = static_cast<Target*>(object);
    } else if constexpr (kind == FieldKind::LIST) {
        VectorField entries(field);
        List(name, entries);
    } else if constexpr (kind == FieldKind::DICTIONARY) {
        MapField entries(field);
        Dictionary(name, entries);
    } else {
        Record(name, T::SavedName, [&field](FieldVisitor& visit) { field.Fields(visit); });
    }
}

}  // namespace Tavrine
