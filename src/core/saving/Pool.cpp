/*
 * Keeps each object's Home and position in step with the vector that owns it, and moves linked
 * groups between pools. Take works through a list: an object leaves the old vector, Add makes it
 * this pool's own, and its Fields then put its links on the list.
 */
#include "core/saving/Pool.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

namespace {

// Collects the objects that one object links to.
class LinkCollector final : public FieldVisitor {
public:
    std::vector<Saved*> Found;

    void Bool(const char*, bool&) override {}
    void Int(const char*, int32_t&) override {}
    void Long(const char*, int64_t&) override {}
    void Float(const char*, float&) override {}
    void Double(const char*, double&) override {}
    void Text(const char*, std::string&) override {}
    void OptionalText(const char*, std::optional<std::string>&) override {}
    void Link(const char*, Saved*& field, bool (*)(Saved*)) override {
        if (field) Found.push_back(field);
    }
    void Record(const char*, const FieldParts& record) override { record.Type.Fields(record.Value, *this); }
    void List(const char*, const FieldParts& list) override {
        // Kinds before LINK are passed over as a whole, so the order of FieldKind matters here.
        if (list.Type.Entry->Kind < FieldKind::LINK) return;
        for (size_t i = 0; i < list.Count(); i++) list.VisitEntry(i, *this);
    }
    void Dictionary(const char*, const FieldParts& dictionary) override {
        const FieldType& entry = *dictionary.Type.Entry;
        if (entry.Kind < FieldKind::LINK) return;
        dictionary.Type.Each(dictionary.Value,
                             [&](const std::string&, void* value) { entry.Visit(*this, nullptr, value); });
    }
};

}  // namespace

Pool::~Pool() = default;

void Pool::Add(std::unique_ptr<Saved> object) {
    object->Home = this;
    object->indexInPool = objects.size();
    objects.push_back(std::move(object));
}

void Pool::Take(Saved* object) {
    Pool* from = object->Home;
    if (!from || from == this) return;
    LinkCollector reached;
    reached.Found.push_back(object);
    while (!reached.Found.empty()) {
        Saved* next = reached.Found.back();
        reached.Found.pop_back();
        // An object met twice has its new Home by now, so cycles end here. Objects of a third pool
        // stay where they are.
        if (next->Home != from) continue;
        const size_t gap = next->indexInPool;
        std::unique_ptr<Saved> moved = std::move(from->objects[gap]);
        // The last object fills the gap: of 4 objects with a gap at 1, number 3 becomes number 1.
        // If the gap is the last place, its pointer is already empty and must not be followed.
        if (gap + 1 != from->objects.size()) {
            from->objects[gap] = std::move(from->objects.back());
            from->objects[gap]->indexInPool = gap;
        }
        from->objects.pop_back();
        Add(std::move(moved));
        next->Fields(reached);
    }
}

}  // namespace Tavrine
