/*
 * Sample types for the tests of saving, and a small family built from them. Each type hands its
 * members to a visitor under fixed names, so that one list of fields can serve writing and reading
 * alike. SamplePet derives from Saved and is reached through pointers, so its identity has to
 * survive, while SampleToy is a plain value inside its owner.
 */
#pragma once

#include "core/saving/FieldVisitor.h"
#include "core/saving/Pool.h"

namespace Tavrine {

// The gap between 0 and 3 tells a saved number from a saved position, which would be 1 for CROSS.
enum class MOOD { CALM = 0, CROSS = 3 };

// A toy: belongs to one owner.
struct SampleToy {
    static constexpr const char* SavedName = "SampleToy";
    void Fields(FieldVisitor& visit) {
        // Fields are found again by these names and not by their order, so a changed name loses
        // the value in streams already written.
        visit("Name", Name);
        visit("Squeaks", Squeaks);
        visit("Parts", Parts);
    }
    std::string Name;
    int Squeaks = 0;
    // A vector may be declared here although SampleToy is still incomplete. Toys nest by value, so
    // none can contain itself.
    std::vector<SampleToy> Parts;
};

// An animal with a field of every kind that can be saved.
class SamplePet : public Saved {
public:
    const char* SavedType() const override { return "SamplePet"; }
    void Fields(FieldVisitor& visit) override {
        visit("Name", Name);
        visit("Owner", Owner);
        visit("Alive", Alive);
        visit("Age", Age);
        visit("Sniffs", Sniffs);
        visit("Health", Health);
        visit("Value", Value);
        visit("Mood", Mood);
        visit("Friend", Friend);
        visit("Rival", Rival);
        visit("Bone", Bone);
        visit("Litter", Litter);
        visit("Tricks", Tricks);
        visit("Toys", Toys);
        visit("Walks", Walks);
        visit("Scores", Scores);
        visit("Shelf", Shelf);
        visit("Smells", Smells);
    }
    std::string Name;
    std::optional<std::string> Owner;
    bool Alive = true;
    int Age = 0;
    int64_t Sniffs = 0;
    float Health = 50;
    double Value = 0;
    MOOD Mood = MOOD::CALM;
    SamplePet* Friend = nullptr;
    Saved* Rival = nullptr;
    SampleToy Bone;
    std::vector<SamplePet*> Litter;
    std::vector<std::string> Tricks;
    std::vector<SampleToy> Toys;
    std::vector<std::vector<int>> Walks;
    std::map<std::string, float> Scores;
    std::map<std::string, SampleToy> Shelf;
    std::map<std::string, std::vector<std::string>> Smells;
};

// A graph with cycles, shared objects, nulls and every kind of field filled.
inline SamplePet* MakeSampleFamily(Pool& pool) {
    auto* rex = pool.Make<SamplePet>();
    auto* mia = pool.Make<SamplePet>();
    rex->Name = "Rex \"the\" O'Brien\n\xF0\x9F\x90\xB6 \xC3\xA9";
    // Appended on its own, because a zero byte inside the literal would end the text there.
    rex->Name += '\0';
    // Empty but present, while Mia's owner stays std::nullopt; the two must not be confused.
    rex->Owner = "";
    rex->Age = -7;
    // Too large for 32 bits, just as the 1e300 below is too large for a float.
    rex->Sniffs = 5'000'000'000;
    rex->Health = 0.1f;
    rex->Value = 1e300;
    rex->Mood = MOOD::CROSS;
    rex->Friend = mia;
    rex->Rival = rex;
    rex->Bone = {"bone", 3, {{"left half", 1, {}}, {"right half", 2, {}}}};
    rex->Litter = {mia, nullptr, rex, mia};
    // The 300 letters make a length that does not fit into one byte.
    rex->Tricks = {"", "sit", "sit", std::string(300, 'x')};
    rex->Toys = {{"ball", 1, {}}, {"ball", 2, {}}};
    rex->Walks = {{1, 2, 3}, {}, {4}};
    rex->Scores = {{"fetch", 1.5f}, {"stay", -2}};
    rex->Shelf = {{"top", {"duck", 9, {}}}};
    rex->Smells = {{"street", {"tar", "rain"}}, {"home", {}}};
    mia->Name = "Mia";
    mia->Friend = rex;
    return rex;
}

}  // namespace Tavrine
