/*
 * Turns object graphs into lines of text, to be printed or compared. Walk goes breadth first: its
 * vector of objects is also the queue, and each link met while one object's fields are visited may
 * add another at the end. Write prints the lines object by object, while FirstDifference runs two
 * walks in step and stops at the first object whose lines differ.
 */
#include "core/saving/SavedDump.h"

#include <charconv>
#include <unordered_map>

#include "core/saving/FieldVisitor.h"

namespace Tavrine::SavedDump {

namespace {

// Walks through a graph, object by object, and writes down the fields of the one at hand. Objects have
// numbers in the order in which they are first met.
class Walk final : public FieldVisitor {
public:
    struct Line {
        std::string Field;
        std::string Value;
        bool operator==(const Line&) const = default;
    };
    std::vector<Line> Lines;

    explicit Walk(Saved& root) { NumberOf(&root); }

    // Goes on to the next object; false after the last one.
    bool Next() {
        // The start value is the highest size_t, so the first step wraps round to 0, the root.
        // After false, Next must not be called again, as the index would run past the end.
        if (++current == objects.size()) return false;
        Lines.clear();
        // The type goes first, under an empty field name, so that Title finds it and a comparison
        // notices different classes.
        Lines.push_back({"", objects[current].Object->SavedType()});
        objects[current].Object->Fields(*this);
        return true;
    }

    std::string Title() const { return "#" + std::to_string(current) + " " + Lines.front().Value; }

    // How the object at hand is reached from the root: "Hero.Mother."
    std::string Way() const {
        std::string way;
        // If 5 was met in 2 through Mother, and 2 in the root through Hero, this builds "Mother."
        // and then "Hero.Mother.". An object is met from one with a lower number, so the loop
        // reaches 0.
        for (size_t object = current; object; object = objects[object].From) way = objects[object].Field + "." + way;
        return way;
    }

    void Bool(const char* name, bool& field) override { Add(name, field ? "true" : "false"); }
    void Int(const char* name, int32_t& field) override { AddNumber(name, field); }
    void Long(const char* name, int64_t& field) override { AddNumber(name, field); }
    void Float(const char* name, float& field) override { AddNumber(name, field); }
    void Double(const char* name, double& field) override { AddNumber(name, field); }
    void Text(const char* name, std::string& field) override { Add(name, '"' + field + '"'); }
    void OptionalText(const char* name, std::optional<std::string>& field) override {
        Add(name, field ? '"' + *field + '"' : "none");
    }
    void Link(const char* name, Saved*& field, bool (*)(Saved*)) override {
        // Numbers instead of addresses make two graphs comparable: equal numbers mean that both
        // objects were met at the same point of their walks.
        Add(name, field ? "#" + std::to_string(NumberOf(field, Path(name))) : "none");
    }
    void Record(const char* name, const FieldParts& record) override {
        Inside(Path(name) + ".", [&] { record.Type.Fields(record.Value, *this); });
    }
    void List(const char* name, const FieldParts& list) override {
        const std::string path = Path(name);
        Lines.push_back({path, std::to_string(list.Count()) + " entries"});
        for (size_t i = 0; i < list.Count(); i++)
            Inside(path + "[" + std::to_string(i) + "]", [&] { list.VisitEntry(i, *this); });
    }
    void Dictionary(const char* name, const FieldParts& dictionary) override {
        const std::string path = Path(name);
        Lines.push_back({path, std::to_string(dictionary.Count()) + " entries"});
        dictionary.Type.Each(dictionary.Value, [&](const std::string& key, void* value) {
            Inside(path + "[\"" + key + "\"]", [&] { dictionary.Type.Entry->Visit(*this, nullptr, value); });
        });
    }

private:
    struct Object {
        Saved* Object;
        size_t From;  // who led to it, and through which field
        std::string Field;
    };

    size_t NumberOf(Saved* object, std::string field = "") {
        // The next free number is also the index at which the object is pushed. One met before
        // keeps its number and its first way, which ends cycles.
        const auto [place, isNew] = numbers.try_emplace(object, objects.size());
        if (isNew) objects.push_back({object, current, std::move(field)});
        return place->second;
    }

    // Entries of a dictionary are visited without a name, so the prefix, such as Debts["Anna"], is
    // already their whole path.
    std::string Path(const char* name) const { return name ? prefix + name : prefix; }

    void Add(const char* name, std::string value) { Lines.push_back({Path(name), std::move(value)}); }

    template <class T>
    void AddNumber(const char* name, T number) {
        // The shortest digits that read back as the same number are written, so floats that differ
        // in value differ in text too. 32 characters hold any of them.
        char digits[32];
        Add(name, std::string(digits, std::to_chars(digits, std::end(digits), number).ptr));
    }

    template <class Visit>
    void Inside(std::string path, Visit visit) {
        // After the swap, path keeps the outer prefix until the second swap puts it back, so calls
        // can be nested.
        prefix.swap(path);
        visit();
        prefix.swap(path);
    }

    std::vector<Object> objects;
    std::unordered_map<const Saved*, size_t> numbers;
    size_t current = static_cast<size_t>(-1);
    std::string prefix;
};

}  // namespace

std::string Write(Saved& root) {
    std::string dump;
    for (Walk walk(root); walk.Next();) {
        dump += walk.Title() + "\n";
        for (size_t i = 1; i < walk.Lines.size(); i++)
            dump += "    " + walk.Lines[i].Field + " = " + walk.Lines[i].Value + "\n";
    }
    return dump;
}

std::string FirstDifference(Saved& one, Saved& other) {
    Walk first(one), second(other);
    // As long as all lines agree, both walks have met equally many objects, so neither ends before
    // the other.
    while (first.Next() && second.Next()) {
        if (first.Lines == second.Lines) continue;
        const auto [a, b] =
            std::mismatch(first.Lines.begin(), first.Lines.end(), second.Lines.begin(), second.Lines.end());
        // One list may be the beginning of the other; then only one of the iterators points to a
        // line, and the field name comes from that.
        const std::string field = a != first.Lines.end() ? a->Field : b->Field;
        return first.Way() + field + ": " + (a != first.Lines.end() ? a->Value : "nothing") + ", but " +
               (b != second.Lines.end() ? b->Value : "nothing");
    }
    return "";
}

}  // namespace Tavrine::SavedDump
