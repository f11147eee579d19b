/*
 * Turns the bytes of a saved stream back into objects and values, in two passes. Map checks the
 * seal, walks all records once and builds tables of classes, nodes and places, throwing Damaged
 * before any object exists. Reader then goes from the root through those tables: as a FieldVisitor
 * it is handed each field by name, finds the member of that name and converts what stands there.
 * Linked objects are made at once but filled later from a queue, which is how cycles and shared
 * objects come back. Both passes use the same bytes, which must outlive them.
 */
#include <bit>
#include <limits>

#include "core/saving/SavedStream.h"
#include "core/saving/StreamFormat.h"

namespace Tavrine::SavedStream {

namespace {

// A value's place in the bytes: a number, or the record that stands there.
struct Place {
    NumberKind Number = NO_NUMBER;
    uint32_t At = 0;  // an offset; for a class record that stands right there its index and the mark below
};
// Marks a number as a node's index instead of an offset into the bytes. Map refuses streams of
// 2^31 bytes or more, so no offset has this bit set by itself.
constexpr uint32_t InlineObject = 0x80000000u;

// The description of a class as the stream gives it, shared by all its objects. The names are
// views into the stream's bytes, not copies.
struct Class {
    struct Member {
        std::string_view Name;
        MemberKind Kind;
        NumberKind Number;
    };
    // Which member holds the n-th field that the program's class names. Found once, then used for all
    // objects.
    struct Field {
        // Compared by pointer in MemberFor, which is quick; another pointer to the same text only
        // costs a new search.
        const char* Name;
        // -1 when the stream's class has no such member, so that a missing one isn't searched for
        // again with each object.
        int Member;
    };
    std::string_view Name;
    std::vector<Member> Members;
    std::vector<Field> Fields;
    // Stays null for system classes and for names that the program doesn't know; ObjectOf makes no
    // object from those.
    const SavedClasses::Entry* Known = nullptr;
};

constexpr uint32_t NoClass = ~0u;

// An object or an array.
struct Node {
    uint32_t Class = NoClass;       // of an object
    NumberKind Number = NO_NUMBER;  // of an array of numbers, which has no places
    uint32_t First = 0;             // place of the first member or entry; the offset of an array of numbers
    uint32_t Count = 0;
    bool IsTaken = false;  // a list, dictionary or record belongs to one field
    // Null until the first link to it is followed. Later links get the same pointer, which keeps
    // shared objects shared.
    Saved* Object = nullptr;
};

// First pass: finds where every object, text and member stands, checks every length and number, and makes
// nothing. Each place takes up a byte of the stream at least, so its tables stay within a small multiple of
// the stream.
class Map {
public:
    explicit Map(std::string_view bytes) : bytes(bytes) {
        // Has to come before any offset or index is stored, as the highest bit is taken by the
        // mark.
        if (bytes.size() >= InlineObject) throw Damaged("too long");
        if (bytes.size() < SealLength ||
            Seal(bytes.substr(0, bytes.size() - SealLength)) != bytes.substr(bytes.size() - SealLength))
            throw Damaged("not whole");
        // The reading functions measure against this, so it is set before the first of them runs.
        // The seal's digits and the message end lie behind it and are never parsed as records.
        end = bytes.size() - SealLength;
        if (Number<uint8_t>() != STREAM_HEADER) throw Damaged("no stream");
        root = Number<int32_t>();
        // The rest of the header is passed over without a look; only the root's number before it
        // is used.
        Skip(12);
        while (at < end) ReadRecord();
    }

    // Copies the bytes because a number may stand at any offset, aligned or not. It checks no
    // limits: it is meant for offsets that the first pass has recorded or is just checking.
    template <class T>
    T NumberAt(size_t offset) const {
        T number;
        std::memcpy(&number, bytes.data() + offset, sizeof number);
        return number;
    }

    // The length stands before the text, seven bits to a byte with the lowest first, and a byte
    // below 0x80 ends it. The bytes 0xAC 0x02 give 44 + (2 << 7) = 300. Unlike Text() this checks
    // no limits, so it takes only offsets that the first pass has noted.
    std::string_view TextAt(size_t offset) const {
        size_t length = 0;
        for (int shift = 0;; shift += 7) {
            const uint8_t part = bytes[offset++];
            length |= static_cast<size_t>(part & 0x7F) << shift;
            if (part < 0x80) break;
        }
        return bytes.substr(offset, length);
    }

    // What stands behind a place once references are followed.
    struct Target {
        // MISSING means that the class has no such member, and the field keeps its default.
        // NOTHING is a null that was written, which clears a link or an optional text.
        enum { MISSING, NOTHING, NUMBER, TEXT, NODE } Kind = MISSING;
        NumberKind Number = NO_NUMBER;
        uint32_t At = 0;  // a number's or text's offset, a node's index
    };
    // Works only once the first pass is through, because a reference may point to an object that
    // comes later in the stream. Without a number or a mark the place is the offset of a record,
    // whose first byte tells its kind.
    Target Resolve(Place place) const {
        if (place.Number) return {Target::NUMBER, place.Number, place.At};
        if (place.At & InlineObject) return {Target::NODE, NO_NUMBER, place.At & ~InlineObject};
        switch (bytes[place.At]) {
            case TEXT_RECORD:
                // Steps over the kind and the four bytes of the text's number, to where its length
                // begins.
                return {Target::TEXT, NO_NUMBER, place.At + 5};
            case BOXED_NUMBER:
                return {Target::NUMBER, static_cast<NumberKind>(bytes[place.At + 1]), place.At + 2};
            case REFERENCE:
                return Find(NumberAt<int32_t>(place.At + 1));
            default:
                return {Target::NOTHING};
        }
    }
    Target Find(int32_t id) const {
        // An entry of 0 means that no object has this number. No real entry is 0: nodes carry the
        // mark, and texts come after the header.
        if (id <= 0 || static_cast<size_t>(id) >= objects.size() || !objects[id]) throw Damaged("a missing object");
        const uint32_t found = objects[id];
        if (found & InlineObject) return {Target::NODE, NO_NUMBER, found & ~InlineObject};
        return {Target::TEXT, NO_NUMBER, found};
    }
    Target Root() const { return Find(root); }

    std::vector<Class> Classes;
    std::vector<Node> Nodes;
    std::vector<Place> Places;

private:
    // Members or entries that are still to come.
    struct Open {
        uint32_t Node;
        uint32_t Next;
    };

    template <class T>
    T Number() {
        // `at` never passes `end`, so the subtraction can't wrap around.
        if (end - at < sizeof(T)) throw Damaged("cut off");
        const T number = NumberAt<T>(at);
        at += sizeof(T);
        return number;
    }
    void Skip(size_t size) {
        if (end - at < size) throw Damaged("cut off");
        at += size;
    }
    std::string_view Text() {
        size_t length = 0;
        for (int shift = 0;; shift += 7) {
            const uint8_t part = Number<uint8_t>();
            length |= static_cast<size_t>(part & 0x7F) << shift;
            if (part < 0x80) break;
            // A fifth byte must be the last one; a length that goes on after it is refused instead
            // of being shifted ever further.
            if (shift == 28) throw Damaged("a text of no length");
        }
        Skip(length);
        return bytes.substr(at - length, length);
    }
    NumberKind ReadNumberKind() {
        const auto kind = static_cast<NumberKind>(Number<uint8_t>());
        if (!SizeOf(kind)) throw Damaged("an unknown kind of number");
        return kind;
    }

    // Objects, libraries and texts are numbered by one counter, so no number exceeds the length of the
    // stream.
    void Note(int32_t id, uint32_t what) {
        // Objects without a positive number are left out of the table. Nothing can refer to them,
        // since Find refuses such numbers too.
        if (id <= 0) return;
        if (static_cast<size_t>(id) > bytes.size()) throw Damaged("an impossible number");
        // Doubling keeps the cost low when numbers rise one by one. The check above bounds the
        // table by the stream's length, so a single huge number can't ask for much memory.
        if (static_cast<size_t>(id) >= objects.size()) objects.resize(std::max<size_t>(id + 1, objects.size() * 2));
        if (objects[id]) throw Damaged("two objects of one number");
        objects[id] = what;
    }

    // One record and all that stands inside it.
    void ReadRecord() {
        ReadOne({});
        // Nested objects go onto a stack of our own instead of calling this again, so deep nesting
        // in the stream doesn't use up the call stack. The innermost unfinished object or array is
        // last, and its next member is read first.
        while (!open.empty()) {
            Open& inner = open.back();
            const Node& node = Nodes[inner.Node];
            if (inner.Next == node.Count) {
                open.pop_back();
                continue;
            }
            // Next moves on before the record is read: a nested object is added to `open`, which
            // may move its entries and leave `inner` dangling, and ReadNulls counts on from here.
            const uint32_t place = node.First + inner.Next++;
            owed--;
            if (node.Class != NoClass) {
                const Class::Member& member = Classes[node.Class].Members[place - node.First];
                // Plain numbers stand in an object without a record kind before them, so their
                // kind comes from the class. All other members begin with a record.
                if (member.Kind == NUMBER_MEMBER) {
                    Places[place] = {member.Number, static_cast<uint32_t>(at)};
                    Skip(SizeOf(member.Number));
                    continue;
                }
            }
            ReadOne(place);
        }
    }

    // A record that stands alone or, with a place, inside another.
    void ReadOne(std::optional<uint32_t> place) {
        uint32_t start = static_cast<uint32_t>(at);
        uint8_t kind = Number<uint8_t>();
        // Library records may stand before any other. Their content isn't needed, but `start` has
        // to move behind them, or the place would point at the library instead of the value.
        while (kind == LIBRARY) {
            Number<int32_t>();
            Text();
            start = static_cast<uint32_t>(at);
            kind = Number<uint8_t>();
        }
        switch (kind) {
            case CLASS_WITH_ID:
            case SYSTEM_CLASS:
            case CLASS:
                // Only the start of the object has been read by now. Its members follow through
                // `open`, while the place already holds its index.
                start = ReadObject(kind) | InlineObject;
                break;
            case TEXT_RECORD: {
                const int32_t id = Number<int32_t>();
                Note(id, static_cast<uint32_t>(at));
                // The last text is the seal, whose content has been read before.
                if (at + 1 == end && !place)
                    at = end;
                else
                    Text();
                break;
            }
            case BOXED_NUMBER:
                Skip(SizeOf(ReadNumberKind()));
                break;
            case REFERENCE:
                Number<int32_t>();
                break;
            case NULL_RECORD:
                break;
            case FEW_NULLS:
                ReadNulls(place, start, Number<uint8_t>());
                break;
            case MANY_NULLS:
                ReadNulls(place, start, Number<uint32_t>());
                break;
            case ARRAY:
            case NUMBER_ARRAY:
            case OBJECT_ARRAY:
            case TEXT_ARRAY:
                // An object reaches its arrays by reference; they stand as records of their own.
                // ReadNulls relies on the innermost open node being the one that its place belongs
                // to.
                if (place) throw Damaged("an array inside an object");
                ReadArray(kind);
                break;
            default:
                throw Damaged("an unknown record");
        }
        if (place) Places[*place] = {NO_NUMBER, start};
    }

    uint32_t ReadObject(uint8_t kind) {
        const int32_t id = Number<int32_t>();
        uint32_t type;
        // Such an object names an earlier one whose record held the description, and shares its
        // entry in Classes. Only objects with a full description are entered in describedBy.
        if (kind == CLASS_WITH_ID) {
            const auto described = describedBy.find(Number<int32_t>());
            if (described == describedBy.end()) throw Damaged("an object without a class");
            type = described->second;
        } else {
            type = static_cast<uint32_t>(Classes.size());
            Classes.push_back(ReadClass(kind));
            describedBy[id] = type;
        }
        const uint32_t index = static_cast<uint32_t>(Nodes.size());
        Node node;
        node.Class = type;
        node.Count = static_cast<uint32_t>(Classes[type].Members.size());
        node.First = NewPlaces(node.Count);
        Nodes.push_back(node);
        Note(id, index | InlineObject);
        open.push_back({index, 0});
        return index;
    }

    Class ReadClass(uint8_t kind) {
        Class type;
        type.Name = Text();
        const uint32_t count = Number<uint32_t>();
        // Each member's name takes a byte at least, so a larger count can't be true. Checked
        // before the resize, it keeps a false count from taking memory.
        if (count > end - at) throw Damaged("too many members");
        type.Members.resize(count);
        // The stream holds all names, then all kinds, then the further details, so three loops are
        // needed instead of one.
        for (Class::Member& member : type.Members) member.Name = Text();
        for (Class::Member& member : type.Members) member.Kind = static_cast<MemberKind>(Number<uint8_t>());
        for (Class::Member& member : type.Members) member.Number = ReadMemberType(member.Kind);
        if (kind == CLASS) {
            Number<int32_t>();
            type.Known = SavedClasses::Find(type.Name);
        }
        return type;
    }

    // Has to consume exactly the details that belong to the kind, even those nobody uses, or
    // everything after them would be read from the wrong offset.
    NumberKind ReadMemberType(MemberKind kind) {
        switch (kind) {
            case NUMBER_MEMBER:
            case NUMBER_ARRAY_MEMBER:
                return ReadNumberKind();
            case CLASS_MEMBER:
                Text();
                Number<int32_t>();
                break;
            case SYSTEM_CLASS_MEMBER:
                Text();
                break;
            case TEXT_MEMBER:
            case OBJECT_MEMBER:
            case OBJECT_ARRAY_MEMBER:
            case TEXT_ARRAY_MEMBER:
                break;
            default:
                throw Damaged("an unknown kind of member");
        }
        return NO_NUMBER;
    }

    void ReadArray(uint8_t kind) {
        const int32_t id = Number<int32_t>();
        // Only plain arrays of one dimension are taken.
        if (kind == ARRAY && (Number<uint8_t>() != 0 || Number<int32_t>() != 1)) throw Damaged("an array of arrays");
        Node node;
        node.Count = Number<uint32_t>();
        if (kind == NUMBER_ARRAY) node.Number = ReadNumberKind();
        if (kind == ARRAY && ReadMemberType(static_cast<MemberKind>(Number<uint8_t>())))
            throw Damaged("an array of numbers");
        const uint32_t index = static_cast<uint32_t>(Nodes.size());
        if (node.Number) {
            // Numbers stand packed without records, so their offset is enough and nothing is
            // opened. Entry i is found by its size alone.
            node.First = static_cast<uint32_t>(at);
            if (node.Count > end - at) throw Damaged("cut off");
            Skip(node.Count * SizeOf(node.Number));
        } else {
            node.First = NewPlaces(node.Count);
            open.push_back({index, 0});
        }
        Nodes.push_back(node);
        Note(id, index | InlineObject);
    }

    // Each place still owes the stream a byte.
    uint32_t NewPlaces(uint32_t count) {
        // `owed` counts the places that are open but not yet read. With 10 bytes left and 6 places
        // owed, an object of 5 members would need 11 and is refused before its places are made.
        owed += count;
        if (owed > end - at) throw Damaged("cut off");
        const uint32_t first = static_cast<uint32_t>(Places.size());
        Places.resize(first + count);
        return first;
    }

    // A run of empty entries in an array. (Ours writes each of them: a few bytes can't ask for a long list.)
    void ReadNulls(std::optional<uint32_t> place, uint32_t start, uint32_t count) {
        if (!place) throw Damaged("nulls outside an array");
        Open& array = open.back();
        const Node& node = Nodes[array.Node];
        if (node.Class != NoClass || count == 0 || count - 1 > node.Count - array.Next) throw Damaged("too many nulls");
        // The first null's place is filled by ReadOne, and Next is already past it. In an array of
        // 5, a run of 3 at entry 1 finds Next at 2, fills entries 2 and 3 and leaves Next at 4.
        // The places share the offset of one record, which Resolve takes for a null.
        for (uint32_t i = 1; i < count; i++) Places[*place + i] = {NO_NUMBER, start};
        array.Next += count - 1;
        owed -= count - 1;
    }

    std::string_view bytes;
    size_t at = 0;
    size_t end = 0;
    size_t owed = 0;
    int32_t root = 0;
    std::vector<uint32_t> objects;  // by number: a node's index with its mark, or a text's offset
    std::map<int32_t, uint32_t> describedBy;
    std::vector<Open> open;
};

// Second pass: makes the objects and fills their fields, one after the other.
class Reader final : public FieldVisitor {
public:
    // Building the map comes first and throws for a damaged stream. The allowance grows with the
    // length: 1,000 bytes may take 64,000 + 1,048,576 bytes of memory.
    Reader(std::string_view bytes, Pool* pool) : map(bytes), pool(pool), allowance(64 * bytes.size() + (1 << 20)) {}

    void Graph(Saved& root) {
        const Map::Target target = map.Root();
        if (target.Kind != Map::Target::NODE || ClassName(target.At) != root.SavedType())
            throw Damaged(std::string("no ") + root.SavedType());
        // The caller's object stands in for the node, so links back to the root lead to it and no
        // second one is made.
        map.Nodes[target.At].Object = &root;
        waiting.push_back(target.At);
        Finish();
    }

    void Value(const FieldType& type, void* value) {
        Map::Target target = map.Root();
        // A number stands in an object of its own.
        if (NumberOf(type.Kind)) {
            const Node* box = NodeAt(target);
            if (!box || box->Class == NoClass || box->Count != 1) throw Damaged("no number");
            target = map.Resolve(map.Places[box->First]);
        }
        // The value has no name, and Find returns `entry` for a field without one. Until Finish a
        // value of the wrong kind throws instead of leaving the default.
        entry = target;
        isRoot = true;
        type.Visit(*this, nullptr, value);
        Finish();
    }

    bool IsReading() const override { return true; }

    void Bool(const char* name, bool& field) override { ReadNumber(name, field); }
    void Int(const char* name, int32_t& field) override { ReadNumber(name, field); }
    void Long(const char* name, int64_t& field) override { ReadNumber(name, field); }
    void Float(const char* name, float& field) override { ReadNumber(name, field); }
    void Double(const char* name, double& field) override { ReadNumber(name, field); }

    void Text(const char* name, std::string& field) override {
        const Map::Target target = Find(name);
        if (target.Kind == Map::Target::TEXT)
            field = TakeText(target.At);
        else
            Refuse(target);
    }

    void OptionalText(const char* name, std::optional<std::string>& field) override {
        const Map::Target target = Find(name);
        if (target.Kind == Map::Target::TEXT)
            field = TakeText(target.At);
        else
            Refuse(target);
        // A null that was written empties the field; a member that is missing leaves the default.
        if (target.Kind == Map::Target::NOTHING) field.reset();
    }

    // A missing member keeps the default, while a null, an object of an unknown class or one that
    // doesn't fit gives null. The object may not have been filled yet, so `fits` can judge it by
    // its class but not by its fields.
    void Link(const char* name, Saved*& field, bool (*fits)(Saved*)) override {
        const Map::Target target = Find(name);
        if (target.Kind == Map::Target::MISSING) return;
        Saved* object = target.Kind == Map::Target::NODE ? ObjectOf(target.At) : nullptr;
        field = object && fits(object) ? object : nullptr;
        if (!field) Refuse(target);
    }

    void Record(const char* name, const FieldParts& record) override {
        const Map::Target target = Find(name);
        Node* node = NodeAt(target);
        if (!node || node->Class == NoClass) return Refuse(target);
        Take(*node);
        Enter(target.At, [&] { record.Type.Fields(record.Value, *this); });
    }

    void List(const char* name, const FieldParts& list) override {
        const Map::Target target = Find(name);
        Node* node = NodeAt(target);
        if (!node || node->Class == NoClass) return Refuse(target);
        Take(*node);
        int32_t size = 0;
        Map::Target items;
        Enter(target.At, [&] {
            ReadNumber("_size", size);
            items = Find("_items");
        });
        Node* array = NodeAt(items);
        if (!array || array->Class != NoClass) return Refuse(target);
        // Empty arrays may be shared between lists, as they cost no memory.
        if (array->Count) Take(*array);
        // The array may be longer than the list, and the size may be wrong. With 4 entries a size
        // of 3 gives 3, a size of 9 gives 4 and a size of -1 gives 0.
        const size_t count = std::min<size_t>(std::max(size, 0), array->Count);
        Spend(count * list.Type.Entry->Size);
        list.Type.Resize(list.Value, count);
        const Node entries = *array;
        // An entry that doesn't fit keeps its default, even when the list itself is the root.
        const bool wasRoot = std::exchange(isRoot, false);
        for (size_t i = 0; i < count; i++) {
            const Place place =
                entries.Number
                    ? Place{entries.Number, static_cast<uint32_t>(entries.First + i * SizeOf(entries.Number))}
                    : map.Places[entries.First + i];
            // Set anew for each entry, because visiting a nested list overwrites it.
            entry = map.Resolve(place);
            list.VisitEntry(i, *this);
        }
        isRoot = wasRoot;
    }

    void Dictionary(const char* name, const FieldParts& dictionary) override {
        const Map::Target target = Find(name);
        Node* node = NodeAt(target);
        if (!node || node->Class == NoClass) return Refuse(target);
        Take(*node);
        Map::Target pairs;
        Enter(target.At, [&] { pairs = Find("KeyValuePairs"); });
        Node* array = NodeAt(pairs);
        // An object without an array of pairs leaves the field as it is.
        if (!array) return;
        Take(*array);
        if (array->Class != NoClass || array->Number) throw Damaged("a dictionary without pairs");
        // Defaults are cleared first, or Insert could meet a key that was there before.
        dictionary.Type.Resize(dictionary.Value, 0);
        const Node entries = *array;
        for (uint32_t i = 0; i < entries.Count; i++) {
            const Map::Target pair = map.Resolve(map.Places[entries.First + i]);
            if (!NodeAt(pair) || NodeAt(pair)->Class == NoClass) throw Damaged("no pair");
            std::string key;
            Map::Target value;
            Enter(pair.At, [&] {
                Text("key", key);
                value = Find("value");
            });
            Spend(dictionary.Type.Entry->Size + sizeof key);
            void* place = dictionary.Type.Insert(dictionary.Value, key);
            if (!place) throw Damaged("a key comes twice");
            entry = value;
            // The value is read only after the pair has been left, with `entry` in place of a
            // name.
            const bool wasRoot = std::exchange(isRoot, false);
            dictionary.Type.Entry->Visit(*this, nullptr, place);
            isRoot = wasRoot;
        }
    }

private:
    std::string_view ClassName(uint32_t node) const {
        const uint32_t type = map.Nodes[node].Class;
        return type == NoClass ? "" : map.Classes[type].Name;
    }

    Node* NodeAt(Map::Target target) { return target.Kind == Map::Target::NODE ? &map.Nodes[target.At] : nullptr; }

    // ---- Members of the object that is being read

    int MemberFor(const char* name) {
        Class& type = map.Classes[map.Nodes[current].Class];
        const size_t index = nextField++;
        if (index < type.Fields.size() && type.Fields[index].Name == name) return type.Fields[index].Member;
        int found = -1;
        // Mostly the members come in the order of the fields.
        for (size_t i = 0; i < type.Members.size() && found < 0; i++) {
            const size_t guess = (index + i) % type.Members.size();
            if (type.Members[guess].Name == name) found = static_cast<int>(guess);
        }
        if (index >= type.Fields.size()) type.Fields.resize(index + 1);
        type.Fields[index] = {name, found};
        return found;
    }

    // The value of a field; of the entry at hand when it has no name.
    Map::Target Find(const char* name) {
        if (!name) return entry;
        const int member = MemberFor(name);
        if (member < 0) return {};
        return map.Resolve(map.Places[map.Nodes[current].First + member]);
    }

    template <class Read>
    void Enter(uint32_t node, Read read) {
        // Records inside records do recurse, unlike links, so their depth is limited.
        if (++depth > DeepestNesting) throw Damaged("nested without end");
        // The inner object counts its fields from 0. Without putting both back, the outer one
        // would go on with the wrong members. An exception skips that, but it also ends this
        // Reader.
        const auto outside = std::pair(std::exchange(current, node), std::exchange(nextField, 0));
        const bool wasRoot = std::exchange(isRoot, false);
        read();
        std::tie(current, nextField) = outside;
        isRoot = wasRoot;
        depth--;
    }

    // ---- Values

    // A value of another kind than the field's: the field keeps its default. A value that was asked for by
    // itself must fit.
    void Refuse(Map::Target target) const {
        // A null that was saved by itself stands in the stream as a bare System.Object, since the
        // root must be an object. It leaves the value as it was made.
        const bool isNull = target.Kind == Map::Target::NODE && ClassName(target.At) == "System.Object";
        if (isRoot && !isNull) throw Damaged("something else");
    }

    template <class T>
    void ReadNumber(const char* name, T& field) {
        const Map::Target target = Find(name);
        if (target.Kind != Map::Target::NUMBER) return Refuse(target);
        switch (target.Number) {
            case BOOLEAN:
                field = static_cast<T>(map.NumberAt<uint8_t>(target.At) != 0);
                break;
            case INT32:
                field = Convert<T>(map.NumberAt<int32_t>(target.At));
                break;
            case INT64:
                field = Convert<T>(map.NumberAt<int64_t>(target.At));
                break;
            case SINGLE:
                field = Convert<T>(map.NumberAt<float>(target.At));
                break;
            case DOUBLE:
                field = Convert<T>(map.NumberAt<double>(target.At));
                break;
            default:
                break;
        }
    }

    // A field may have become another kind of number since the file was written.
    template <class T, class From>
    static T Convert(From number) {
        if constexpr (std::is_same_v<T, From>)
            return number;
        else if constexpr (std::is_same_v<T, bool>)
            return number != 0;
        else if constexpr (std::is_floating_point_v<T>)
            return static_cast<T>(number);
        else if constexpr (std::is_floating_point_v<From>) {
            // Written as a negation so that NaN gives 0 too, as does anything too large: 3e9
            // becomes 0 in an int32_t. Other numbers lose their fraction, so -2.7 becomes -2.
            if (!(std::abs(number) < static_cast<From>(std::numeric_limits<T>::max()))) return 0;
            return static_cast<T>(number);
        } else {
            // Whole numbers stop at the limits of the field: 5,000,000,000 becomes 2,147,483,647
            // in an int32_t.
            return static_cast<T>(
                std::clamp<int64_t>(number, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
        }
    }

    std::string_view TakeText(uint32_t at) {
        const std::string_view text = map.TextAt(at);
        // Many fields may refer to one text, and each gets its own copy, so every use is paid for.
        Spend(text.size());
        return text;
    }

    // Our lists, dictionaries and records are written once for each field; a stream that uses one twice could
    // grow without bounds.
    static void Take(Node& node) {
        if (node.IsTaken) throw Damaged("one list for two fields");
        node.IsTaken = true;
    }

    void Spend(size_t memory) {
        // Compared before subtracting, as the unsigned allowance would otherwise wrap to a huge
        // one.
        if (memory > allowance) throw Damaged("more than its length can hold");
        allowance -= memory;
    }

    // ---- Objects

    Saved* ObjectOf(uint32_t index) {
        // An object that exists already is returned as it is, which ends cycles. Without a pool
        // there is no owner for new ones, so links stay null.
        Node& node = map.Nodes[index];
        if (node.Object || node.Class == NoClass || !pool) return node.Object;
        const SavedClasses::Entry* known = map.Classes[node.Class].Known;
        if (!known) return nullptr;
        Spend(known->Size);
        auto made = known->Make();
        node.Object = made.get();
        pool->Add(std::move(made));
        // Queued only when made, so each object is filled once.
        waiting.push_back(index);
        return node.Object;
    }

    void Finish() {
        isRoot = false;
        // Fields() may make more objects and lengthen the queue, so it is walked by index; an
        // iterator could be left dangling. A long chain of links thus takes no call stack.
        for (size_t next = 0; next < waiting.size(); next++) {
            current = waiting[next];
            nextField = 0;
            map.Nodes[current].Object->Fields(*this);
        }
    }

    Map map;
    Pool* pool;
    size_t allowance;  // bytes of memory that this stream may still take
    std::vector<uint32_t> waiting;
    uint32_t current = 0;
    uint32_t nextField = 0;
    Map::Target entry;
    bool isRoot = false;
    int depth = 0;
};

}  // namespace

// When the second pass throws, root may be filled in part and the pool keeps the objects made so
// far, so the caller has to discard both.
void ReadGraph(std::string_view bytes, Saved& root, Pool& pool) {
    Reader(bytes, &pool).Graph(root);
}

// Without a pool only the value itself is read, and links in it become null.
void ReadRoot(std::string_view bytes, const FieldType& type, void* value, Pool* pool) {
    Reader(bytes, pool).Value(type, value);
}

}  // namespace Tavrine::SavedStream
