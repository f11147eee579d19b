/*
 * Writes a graph of saved objects, or a single value, as a .NET binary serialization stream and
 * closes it with a checksum text. WriteGraph and WriteRoot each make a Writer, which puts out the
 * header, gives the root number 1 and then visits the fields. A reference is written at once as a
 * number, while the object behind it waits in a queue that Finish works off before it adds the
 * seal. Classes, the library and short texts are written out at first need and cited by number
 * afterwards, so one Writer serves for one stream.
 */
#include <atomic>
#include <bit>
#include <deque>
#include <stdexcept>
#include <unordered_map>

#include "core/saving/SavedStream.h"
#include "core/saving/StreamFormat.h"

namespace Tavrine::SavedStream {

namespace {

constexpr std::string_view SystemLibrary =
    "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089";
constexpr std::string_view OwnLibrary = "Tavrine, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null";

// These strings are built one after the other at startup and the later ones contain the earlier,
// so their order matters. The addresses of some also serve as class keys in BeginClass.
const std::string Generic = "System.Collections.Generic.";
const std::string OfText = "[[System.String, " + std::string(SystemLibrary) + "]]";
const std::string OfTextToObject =
    "[[System.String, " + std::string(SystemLibrary) + "],[System.Object, " + std::string(SystemLibrary) + "]]";
const std::string DictionaryName = Generic + "Dictionary`2" + OfTextToObject;
const std::string PairName = Generic + "KeyValuePair`2" + OfTextToObject;
const std::string ComparerName = Generic + "GenericEqualityComparer`1" + OfText;

std::string NameOf(const FieldType& type) {
    switch (type.Kind) {
        case FieldKind::BOOL:
            return "System.Boolean";
        case FieldKind::INT:
            return "System.Int32";
        case FieldKind::LONG:
            return "System.Int64";
        case FieldKind::FLOAT:
            return "System.Single";
        case FieldKind::DOUBLE:
            return "System.Double";
        case FieldKind::TEXT:
            return "System.String";
        case FieldKind::LINK:
            return "System.Object";
        case FieldKind::RECORD:
            return type.RecordName;
        // Values are declared as plain objects whatever their type, so one name serves all
        // dictionaries. Pairs has to box numbers for that reason.
        case FieldKind::DICTIONARY:
            return DictionaryName;
        case FieldKind::LIST:
            break;
    }
    // The library belongs to the entry, not to the list: a list of INT becomes
    // List`1[[System.Int32, mscorlib, ...]]. A list of lists of records names the system library
    // outside and the own library inside, because the inner List`1 is a system class.
    const std::string_view library = type.Entry->Kind == FieldKind::RECORD ? OwnLibrary : SystemLibrary;
    return Generic + "List`1[[" + NameOf(*type.Entry) + ", " + std::string(library) + "]]";
}

// Number is set for numbers and arrays of them, Class for the two class kinds. MemberTypes writes
// whichever is set, so a wrong combination would shift everything that follows.
struct Member {
    std::string Name;
    MemberKind Kind;
    NumberKind Number = NO_NUMBER;
    std::string Class = {};
};

Member Describe(const char* name, const FieldType& type) {
    if (const NumberKind number = NumberOf(type.Kind)) return {name, NUMBER_MEMBER, number};
    switch (type.Kind) {
        case FieldKind::TEXT:
            return {name, TEXT_MEMBER};
        case FieldKind::LINK:
            return {name, OBJECT_MEMBER};
        case FieldKind::RECORD:
            return {name, CLASS_MEMBER, NO_NUMBER, type.RecordName};
        default:
            return {name, SYSTEM_CLASS_MEMBER, NO_NUMBER, NameOf(type)};
    }
}

Member DescribeArray(const char* name, const FieldType& entry) {
    if (const NumberKind number = NumberOf(entry.Kind)) return {name, NUMBER_ARRAY_MEMBER, number};
    switch (entry.Kind) {
        case FieldKind::TEXT:
            return {name, TEXT_ARRAY_MEMBER};
        case FieldKind::LINK:
            return {name, OBJECT_ARRAY_MEMBER};
        case FieldKind::RECORD:
            return {name, CLASS_MEMBER, NO_NUMBER, std::string(entry.RecordName) + "[]"};
        default:
            return {name, SYSTEM_CLASS_MEMBER, NO_NUMBER, NameOf(entry) + "[]"};
    }
}

// Lists the fields of a class without looking at their values.
class MemberList final : public FieldVisitor {
public:
    std::vector<Member> Members;

    void Bool(const char* name, bool&) override { Add(name, SavedFields::TypeOf<bool>); }
    void Int(const char* name, int32_t&) override { Add(name, SavedFields::TypeOf<int32_t>); }
    void Long(const char* name, int64_t&) override { Add(name, SavedFields::TypeOf<int64_t>); }
    void Float(const char* name, float&) override { Add(name, SavedFields::TypeOf<float>); }
    void Double(const char* name, double&) override { Add(name, SavedFields::TypeOf<double>); }
    void Text(const char* name, std::string&) override { Add(name, SavedFields::TypeOf<std::string>); }
    // Declared like a plain text, because a missing one is written as a null in the same place and
    // the class description stays the same.
    void OptionalText(const char* name, std::optional<std::string>&) override {
        Add(name, SavedFields::TypeOf<std::string>);
    }
    void Link(const char* name, Saved*&, bool (*)(Saved*)) override { Members.push_back({name, OBJECT_MEMBER}); }
    void Record(const char* name, const FieldParts& record) override { Add(name, record.Type); }
    void List(const char* name, const FieldParts& list) override { Add(name, list.Type); }
    void Dictionary(const char* name, const FieldParts& dictionary) override { Add(name, dictionary.Type); }

private:
    void Add(const char* name, const FieldType& type) { Members.push_back(Describe(name, type)); }
};

// The stream so far. Whole lives run through here, a few bytes at a time.
class Bytes {
public:
    explicit Bytes(size_t expected) : content(expected, '\0') {}

    template <class... Numbers>
    [[gnu::always_inline]] void Add(Numbers... numbers) {
        // The types of the arguments alone decide how many bytes go out, in the machine's byte
        // order: Add(count, 0) with two 32-bit numbers writes eight. Callers cast for that reason.
        // One check of the room covers them all.
        constexpr size_t size = (sizeof numbers + ...);
        if (content.size() - used < size) Grow(size);
        char* at = content.data() + used;
        ((std::memcpy(at, &numbers, sizeof numbers), at += sizeof numbers), ...);
        used += size;
    }
    void Copy(const void* from, size_t size) {
        if (content.size() - used < size) Grow(size);
        std::memcpy(content.data() + used, from, size);
        used += size;
    }
    // The length goes first, seven bits to a byte and the lowest first, with the high bit set
    // while more follow. For 300 bytes that gives AC 02: 300 & 0x7F is 2C, plus 80, and 300 >> 7
    // is 2.
    void Text(std::string_view text) {
        size_t rest = text.size();
        for (; rest >= 0x80; rest >>= 7) Add(static_cast<uint8_t>(rest | 0x80));
        Add(static_cast<uint8_t>(rest));
        Copy(text.data(), text.size());
    }
    // Valid until the next Add or Copy, which may move the content.
    std::string_view View() const { return {content.data(), used}; }
    std::string Take() {
        content.resize(used);
        return std::move(content);
    }

private:
    // Doubling keeps the copying rare; the second bound covers a text longer than the doubled
    // buffer, and a buffer that began with no room.
    [[gnu::noinline]] void Grow(size_t size) { content.resize(std::max(content.size() * 2, used + size)); }

    std::string content;
    size_t used = 0;
};

// The texts written so far, to be found again by their content.
class TextIndex {
public:
    // The number of an equal text, or 0 after noting this one under `id`.
    int32_t FindOrAdd(std::string_view text, int32_t id) {
        // At least half of the places stay free, so the search below always meets an empty one and
        // ends. With 256 places the first growth comes when 128 texts are noted.
        if (count * 2 >= places.size()) Grow();
        const uint32_t hash = static_cast<uint32_t>(std::hash<std::string_view>()(text));
        for (size_t at = hash;; at++) {
            Place& place = places[at & (places.size() - 1)];
            // A zero marks a free place, so `id` must not be 0. Numbers begin at 1.
            if (!place.Id) {
                place = {text, hash, id};
                count++;
                return 0;
            }
            if (place.Hash == hash && place.Text == text) return place.Id;
        }
    }

private:
    struct Place {
        // It must neither change nor move until the stream is done, since later texts are compared
        // with it.
        std::string_view Text;  // in the object that is being written
        uint32_t Hash = 0;
        int32_t Id = 0;
    };
    // The stored hash is enough to find a new place, and the texts needn't be compared, since
    // those in the table all differ. The number of places stays a power of two, which the mask
    // relies on.
    void Grow() {
        std::vector<Place> old(places.size() * 2);
        old.swap(places);
        for (const Place& place : old) {
            if (!place.Id) continue;
            size_t at = place.Hash;
            while (places[at & (places.size() - 1)].Id) at++;
            places[at & (places.size() - 1)] = place;
        }
    }
    std::vector<Place> places = std::vector<Place>(256);
    size_t count = 0;
};

// Writes one object after the other; what an object refers to waits in a queue, so a chain of any length
// needs no stack.
class Writer final : public FieldVisitor {
public:
    explicit Writer(size_t expectedLength = 1000) : out(expectedLength) {
        // The header names object 1 as the root, so Graph and Value must give the first number to
        // the root before anything else takes one.
        out.Add(STREAM_HEADER);
        for (const int32_t number : {1, -1, 1, 0}) out.Add(number);
    }

    std::string Graph(Saved& object) {
        root = &object;
        waiting.push_back({WaitingKind::OBJECT, nextId++, nullptr, root});
        return Finish();
    }

    std::string Value(const FieldType& type, void* value) {
        // A bare number can't stand alone as a record, so it is wrapped in an object of its system
        // class with the single member m_value. Visit then writes just the raw bytes behind it.
        if (const NumberKind number = NumberOf(type.Kind)) {
            BeginClass(&type, nextId++, NameOf(type), true, [&] {
                return std::vector<Member>{{"m_value", NUMBER_MEMBER, number}};
            });
            type.Visit(*this, nullptr, value);
        } else if (type.Kind == FieldKind::TEXT || type.Kind == FieldKind::LINK) {
            // While this is set, Link leaves out the reference, as the object itself follows from
            // the queue, and Null writes an object. Finish clears it before the other objects
            // come.
            isRoot = true;
            type.Visit(*this, nullptr, value);
        } else {
            Wait(type, value, nextId++);
        }
        return Finish();
    }

    void Bool(const char* name, bool& field) override { Number(name, static_cast<uint8_t>(field)); }
    void Int(const char* name, int32_t& field) override { Number(name, field); }
    void Long(const char* name, int64_t& field) override { Number(name, field); }
    void Float(const char* name, float& field) override { Number(name, field); }
    void Double(const char* name, double& field) override { Number(name, field); }

    void Text(const char* name, std::string& field) override {
        CountField(name);
        Text(field);
    }
    void OptionalText(const char* name, std::optional<std::string>& field) override {
        CountField(name);
        if (field)
            Text(*field);
        else
            Null();
    }

    void Link(const char* name, Saved*& field, bool (*)(Saved*)) override {
        CountField(name);
        if (!field) return Null();
        // A number at or above `before` was handed out just now, so the object is queued on its
        // first meeting only. If nextId was 7, a new object gets 7 and waits; met again it still
        // has 7, while nextId is at least 8. Cycles end this way.
        const int32_t before = nextId;
        const int32_t id = Number(*field);
        if (!isRoot) Refer(id);
        if (id >= before) waiting.push_back({WaitingKind::OBJECT, id, nullptr, field});
    }

    void Record(const char* name, const FieldParts& record) override {
        CountField(name);
        // A record is written in place, in the middle of its owner, under a negative number, since
        // nothing refers to it. It still uses up a number from the common counter.
        RecordFields(-nextId++, record.Type, record.Value);
    }
    void List(const char* name, const FieldParts& list) override {
        CountField(name);
        // Refer and Wait must use the same number, so nothing may raise nextId between them.
        Refer(nextId);
        Wait(list.Type, list.Value, nextId++);
    }
    void Dictionary(const char* name, const FieldParts& dictionary) override { List(name, dictionary); }

private:
    enum class WaitingKind { OBJECT, RECORD, LIST, ENTRIES, DICTIONARY, PAIRS, COMPARER };
    struct Waiting {
        WaitingKind Kind;
        int32_t Id;
        const FieldType* Type;
        void* Value;
    };
    struct Class {
        int32_t FirstObject = 0;  // whose record names the members
        int32_t Fields = 0;
        int32_t EmptyArray = 0;  // all empty lists of a type share one array
    };

    // ---- The queue

    void Wait(const FieldType& type, void* value, int32_t id) {
        // What is neither list nor dictionary is taken for a record, so numbers, texts and links
        // must not come here. The queue keeps the addresses of type and value, and both must
        // outlast Finish.
        const WaitingKind kind = type.Kind == FieldKind::LIST         ? WaitingKind::LIST
                                 : type.Kind == FieldKind::DICTIONARY ? WaitingKind::DICTIONARY
                                                                      : WaitingKind::RECORD;
        waiting.push_back({kind, id, &type, value});
    }

    std::string Finish() {
        isRoot = false;
        while (!waiting.empty()) {
            // A copy, because the entry is removed before its handler runs, and the handler may
            // add to the queue.
            const Waiting next = waiting.front();
            waiting.pop_front();
            switch (next.Kind) {
                case WaitingKind::OBJECT:
                    Object(next.Id, *static_cast<Saved*>(next.Value));
                    break;
                case WaitingKind::RECORD:
                    RecordFields(next.Id, *next.Type, next.Value);
                    break;
                case WaitingKind::LIST:
                    ListFields(next.Id, *next.Type, next.Value);
                    break;
                case WaitingKind::ENTRIES:
                    Entries(next.Id, *next.Type, next.Value);
                    break;
                case WaitingKind::DICTIONARY:
                    DictionaryFields(next.Id, *next.Type, next.Value);
                    break;
                case WaitingKind::PAIRS:
                    Pairs(next.Id, *next.Type, next.Value);
                    break;
                case WaitingKind::COMPARER:
                    BeginClass(&ComparerName, next.Id, ComparerName, true, [] { return std::vector<Member>(); });
                    break;
            }
        }
        out.Add(TEXT_RECORD);
        out.Add(nextId++);
        // The last character of the seal ends the stream and doesn't belong to the text, hence one
        // less. The sum covers all bytes up to and including this length, so the record must be
        // begun before Seal is called.
        out.Add(static_cast<uint8_t>(SealLength - 1));
        const std::string seal = Seal(out.View());
        out.Copy(seal.data(), seal.size());
        return out.Take();
    }

    // ---- Numbers of objects

    // The objects of a life lie in one pool, whose order serves as the index.
    int32_t Number(const Saved& object) {
        if (&object == root) return 1;
        // The first pool met becomes the indexed one. Objects outside it, or without a pool, get
        // their numbers from the map instead.
        if (!pool) pool = object.Home;
        if (pool && object.Home == pool) {
            // Sized once, so the pool must not grow while the stream is written. A zero means that
            // the object has no number yet.
            if (numbers.empty()) numbers.resize(pool->Size());
            int32_t& number = numbers[pool->IndexOf(object)];
            return number ? number : number = nextId++;
        }
        const auto [place, isNew] = otherNumbers.try_emplace(&object, nextId);
        if (isNew) nextId++;
        return place->second;
    }

    // ---- Records

    void Object(int32_t id, Saved& object) {
        const char* type = object.SavedType();
        // Classes are told apart by the address of the name, not by its letters, so SavedType
        // should give the same pointer for all objects of a class. MemberList runs over the fields
        // only if the class is new.
        const Class known = BeginClass(type, id, type, false, [&] {
            MemberList list;
            object.Fields(list);
            return std::move(list.Members);
        });
        fields = 0;
        object.Fields(*this);
        CheckFields(known, type);
    }

    void RecordFields(int32_t id, const FieldType& type, void* record) {
        const Class known = BeginClass(type.RecordName, id, type.RecordName, false, [&] {
            MemberList list;
            type.Fields(record, list);
            return std::move(list.Members);
        });
        // A record can stand in the middle of another object's fields. If the owner has named
        // three so far, the record counts from 0 and the owner goes on from three; without this
        // its check would fail.
        const int32_t fieldsOutside = std::exchange(fields, 0);
        type.Fields(record, *this);
        CheckFields(known, type.RecordName);
        fields = fieldsOutside;
    }

    void ListFields(int32_t id, const FieldType& type, void* list) {
        // Held by reference, so that the number of the empty array is remembered for the next
        // empty list of this type. The long name is built from the type only when the class has to
        // be described.
        Class& known = BeginClass(
            &type, id, {}, true,
            [&] {
                return std::vector<Member>{DescribeArray("_items", *type.Entry),
                                           {"_size", NUMBER_MEMBER, INT32},
                                           {"_version", NUMBER_MEMBER, INT32}};
            },
            &type);
        const int32_t count = static_cast<int32_t>(type.Count(list));
        if (count) {
            Refer(nextId);
            waiting.push_back({WaitingKind::ENTRIES, nextId++, &type, list});
        } else {
            if (!known.EmptyArray) waiting.push_back({WaitingKind::ENTRIES, known.EmptyArray = nextId++, &type, list});
            Refer(known.EmptyArray);
        }
        out.Add(count, 0);
    }

    void Entries(int32_t id, const FieldType& type, void* list) {
        const FieldType& entry = *type.Entry;
        const size_t count = type.Count(list);
        const NumberKind number = NumberOf(entry.Kind);
        // The library must be written before the array begins, since a record can't be interrupted
        // by another. The comparison relies on the order of FieldKind: the kinds after LINK are
        // those that need the general ARRAY form.
        if (entry.Kind > FieldKind::LINK) LibraryFor(entry.Kind == FieldKind::RECORD);
        out.Add(number                          ? NUMBER_ARRAY
                : entry.Kind == FieldKind::TEXT ? TEXT_ARRAY
                : entry.Kind == FieldKind::LINK ? OBJECT_ARRAY
                                                : ARRAY);
        out.Add(id);
        if (entry.Kind > FieldKind::LINK) {
            out.Add(uint8_t{0});
            out.Add(1);
        }
        out.Add(static_cast<int32_t>(count));
        if (number) {
            out.Add(number);
            // Copies all numbers at once, so they must lie side by side and be as wide as in the
            // stream. The first entry is asked for only if there is one.
            if (count) out.Copy(type.At(list, 0), count * SizeOf(number));
            return;
        }
        if (entry.Kind > FieldKind::LINK) MemberTypes({Describe("", entry)});
        // The missing name keeps entries from being counted as fields of the object around them.
        for (size_t i = 0; i < count; i++) entry.Visit(*this, nullptr, type.At(list, i));
    }

    void DictionaryFields(int32_t id, const FieldType& type, void* dictionary) {
        const int32_t count = static_cast<int32_t>(type.Count(dictionary));
        // An empty dictionary has no KeyValuePairs and so needs a class description of its own,
        // with three members instead of four. Generic merely lends its address as the second key.
        BeginClass(count ? &DictionaryName : &Generic, id, DictionaryName, true, [&] {
            std::vector<Member> members{{"Version", NUMBER_MEMBER, INT32},
                                        {"Comparer", SYSTEM_CLASS_MEMBER, NO_NUMBER, ComparerName},
                                        {"HashSize", NUMBER_MEMBER, INT32}};
            if (count) members.push_back({"KeyValuePairs", SYSTEM_CLASS_MEMBER, NO_NUMBER, PairName + "[]"});
            return members;
        });
        out.Add(0);
        if (!comparer) waiting.push_back({WaitingKind::COMPARER, comparer = nextId++, nullptr, nullptr});
        Refer(comparer);
        out.Add(count);
        if (!count) return;
        Refer(nextId);
        waiting.push_back({WaitingKind::PAIRS, nextId++, &type, dictionary});
    }

    void Pairs(int32_t id, const FieldType& type, void* dictionary) {
        out.Add(ARRAY);
        out.Add(id);
        out.Add(uint8_t{0});
        out.Add(1);
        out.Add(static_cast<int32_t>(type.Count(dictionary)));
        out.Add(SYSTEM_CLASS_MEMBER);
        out.Text(PairName);
        type.Each(dictionary, [&](const std::string& key, void* value) {
            BeginClass(&PairName, -nextId++, PairName, true, [] {
                return std::vector<Member>{{"key", TEXT_MEMBER}, {"value", OBJECT_MEMBER}};
            });
            Text(key);
            const FieldType& entry = *type.Entry;
            // The member is declared as an object, so the reader can't know the type of a number
            // unless the marker and the kind come first.
            if (const NumberKind number = NumberOf(entry.Kind)) {
                out.Add(BOXED_NUMBER);
                out.Add(number);
            }
            // For the same reason a record is referred to and queued here. Visiting it would write
            // it in place, as for a declared record member.
            if (entry.Kind == FieldKind::RECORD) {
                Refer(nextId);
                Wait(entry, value, nextId++);
            } else {
                entry.Visit(*this, nullptr, value);
            }
        });
    }

    // ---- Their parts

    // Starts the record of an object. Its class is described the first time only.
    template <class Members>
    Class& BeginClass(const void* key, int32_t id, std::string_view name, bool isSystemClass, Members members,
                      const FieldType* nameFrom = nullptr) {
        Class& known = ClassFor(key);
        if (known.FirstObject) {
            out.Add(CLASS_WITH_ID, id, known.FirstObject);
            return known;
        }
        const std::vector<Member> list = members();
        bool needsLibrary = !isSystemClass;
        // Own classes and members of own classes cite the library by number, so its record has to
        // come out before this one begins.
        for (const Member& member : list) needsLibrary |= member.Kind == CLASS_MEMBER;
        LibraryFor(needsLibrary);
        out.Add(isSystemClass ? SYSTEM_CLASS : CLASS);
        out.Add(id);
        out.Text(nameFrom ? NameOf(*nameFrom) : std::string(name));
        out.Add(static_cast<int32_t>(list.size()));
        for (const Member& member : list) out.Text(member.Name);
        MemberTypes(list);
        if (!isSystemClass) out.Add(library);
        known.FirstObject = id;
        known.Fields = static_cast<int32_t>(list.size());
        return known;
    }

    Class& ClassFor(const void* key) {
        // A small table in front of the map. Dividing by 16 drops the low bits, in which aligned
        // addresses hardly differ. 0x1000 and 0x2000 both land on place 0 and displace each other,
        // which costs a lookup and nothing more. The pointers stay valid because an unordered_map
        // doesn't move its elements. A key must not be null, as that marks an unused place.
        Recent& recent = recentClasses[reinterpret_cast<uintptr_t>(key) / 16 % std::size(recentClasses)];
        if (recent.Key != key) recent = {key, &classes[key]};
        return *recent.Found;
    }

    void MemberTypes(const std::vector<Member>& members) {
        // All kinds come first and the details follow in a second round, in the same order. For a
        // list of INT that is one array kind and two number kinds, then INT32 three times.
        for (const Member& member : members) out.Add(member.Kind);
        for (const Member& member : members) {
            if (member.Number) out.Add(member.Number);
            if (!member.Class.empty()) out.Text(member.Class);
            if (member.Kind == CLASS_MEMBER) out.Add(library);
        }
    }

    void LibraryFor(bool isNeeded) {
        if (!isNeeded || library) return;
        library = nextId++;
        out.Add(LIBRARY);
        out.Add(library);
        out.Text(OwnLibrary);
    }

    void Refer(int32_t id) { out.Add(REFERENCE, id); }

    void Null() {
        // The format has no null at the root: an object that is nothing else stands for it.
        if (isRoot)
            BeginClass(this, nextId++, "System.Object", true, [] { return std::vector<Member>(); });
        else
            out.Add(NULL_RECORD);
    }

    // An empty text has its own number, a short one is looked up, and a longer one is written out
    // again each time. Both notes store nextId without raising it, because the record below takes
    // that very number; nothing may come between.
    void Text(const std::string& text) {
        if (text.empty()) {
            if (emptyText) return Refer(emptyText);
            emptyText = nextId;
        } else if (text.size() <= LongestSharedText) {
            if (const int32_t id = texts.FindOrAdd(text, nextId)) return Refer(id);
        }
        out.Add(TEXT_RECORD, nextId++);
        out.Text(text);
    }

    template <class T>
    void Number(const char* name, T number) {
        CountField(name);
        out.Add(number);
    }

    void CountField(const char* name) { fields += name != nullptr; }

    // A class that leaves fields out when it pleases would make files that nobody can read.
    void CheckFields(const Class& known, const char* type) const {
        // Later objects cite the first description, so the reader expects exactly as many values
        // as that one listed.
        if (fields != known.Fields) throw std::logic_error(std::string(type) + " doesn't always name the same fields");
    }

    Bytes out;
    std::deque<Waiting> waiting;
    // Shared by objects, arrays, texts and the library, so that no two of them have the same
    // number.
    int32_t nextId = 1;
    int32_t library = 0;
    int32_t comparer = 0;
    int32_t fields = 0;  // named so far by the object that is being written
    bool isRoot = false;
    Saved* root = nullptr;  // a life, which owns its pool and lies in none
    const Pool* pool = nullptr;
    std::vector<int32_t> numbers;  // of the objects in that pool
    std::unordered_map<const Saved*, int32_t> otherNumbers;
    std::unordered_map<const void*, Class> classes;
    struct Recent {
        const void* Key = nullptr;
        Class* Found = nullptr;
    } recentClasses[256];
    TextIndex texts;
    int32_t emptyText = 0;
};

}  // namespace

std::string Seal(std::string_view bytes) {
    // Starting from the length keeps apart inputs that differ only in zero bytes at the end, which
    // the filled-up last word would otherwise make equal.
    uint64_t sum = bytes.size();
    const auto add = [&sum](uint64_t word) { sum = std::rotl((sum ^ word) * 0x9E3779B97F4A7C15u, 29); };
    for (; bytes.size() >= 8; bytes.remove_prefix(8)) {
        uint64_t word;
        std::memcpy(&word, bytes.data(), 8);
        add(word);
    }
    // The last zero to seven bytes, filled up with zeros. A word is added even if none are left.
    uint64_t rest = 0;
    std::memcpy(&rest, bytes.data(), bytes.size());
    add(rest);
    std::string seal;
    // Sixteen digits, the highest four bits first, so leading zeros are kept and the length is
    // fixed.
    for (int shift = 60; shift >= 0; shift -= 4) seal += "0123456789abcdef"[sum >> shift & 15];
    return seal + static_cast<char>(MESSAGE_END);
}

std::string WriteGraph(Saved& root) {
    // A life is hardly longer than it was a moment ago.
    static std::atomic<size_t> lastLength = 1000;
    // Room for two percent more than last time, 1020 bytes at first. It is only a guess: threads
    // that overwrite each other's length change how often the buffer grows, not what is written.
    std::string bytes = Writer(lastLength + lastLength / 50).Graph(root);
    lastLength = bytes.size();
    return bytes;
}

// Nothing checks the pointer, so `value` must point to an object of exactly the kind that `type`
// describes.
std::string WriteRoot(const FieldType& type, void* value) {
    return Writer().Value(type, value);
}

}  // namespace Tavrine::SavedStream
