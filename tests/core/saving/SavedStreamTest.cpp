#include <gtest/gtest.h>

#include "Sample.h"
#include "core/saving/SavedStream.h"

using namespace Tavrine;

static const SavedClass<SamplePet> saved;

TEST(SavedStream, AGraphComesBackWithItsIdentities) {
    Pool pool, back;
    const std::string bytes = SavedStream::Write(MakeSampleFamily(pool));
    auto* rex = SavedStream::Read<SamplePet*>(bytes, &back);
    ASSERT_TRUE(rex);
    EXPECT_EQ(back.Size(), 2u);
    const auto* original = MakeSampleFamily(pool);
    EXPECT_EQ(rex->Name, original->Name);
    EXPECT_EQ(rex->Owner, "");
    EXPECT_EQ(rex->Age, -7);
    EXPECT_EQ(rex->Sniffs, 5'000'000'000);
    EXPECT_EQ(rex->Health, 0.1f);
    EXPECT_EQ(rex->Value, 1e300);
    EXPECT_EQ(rex->Mood, MOOD::CROSS);
    EXPECT_EQ(rex->Rival, rex);
    SamplePet* mia = rex->Friend;
    ASSERT_TRUE(mia);
    EXPECT_EQ(mia->Friend, rex);
    EXPECT_EQ(mia->Owner, std::nullopt);
    EXPECT_EQ(rex->Litter, (std::vector<SamplePet*>{mia, nullptr, rex, mia}));
    EXPECT_EQ(rex->Bone.Parts.at(1).Name, "right half");
    EXPECT_EQ(rex->Tricks, original->Tricks);
    EXPECT_EQ(rex->Toys.at(1).Squeaks, 2);
    EXPECT_EQ(rex->Walks, original->Walks);
    EXPECT_EQ(rex->Scores, original->Scores);
    EXPECT_EQ(rex->Shelf.at("top").Squeaks, 9);
    EXPECT_EQ(rex->Smells, original->Smells);
}

template <class T>
void ExpectSame(const T& value) {
    EXPECT_EQ(SavedStream::Read<T>(SavedStream::Write(value)), value);
}

TEST(SavedStream, AValueMayStandAlone) {
    ExpectSame(true);
    ExpectSame(-1);
    ExpectSame(int64_t{1} << 40);
    ExpectSame(0.1f);
    ExpectSame(0.1);
    ExpectSame(std::string("Ann"));
    ExpectSame(std::optional<std::string>());
    ExpectSame(std::vector<std::string>{"a", "", "a"});
    ExpectSame(std::vector<int>());
    ExpectSame(std::map<std::string, int>{{"a", 1}});
    EXPECT_EQ(SavedStream::Read<SamplePet*>(SavedStream::Write<SamplePet*>(nullptr)), nullptr);
    EXPECT_THROW(SavedStream::Read<int>(SavedStream::Write(std::string("7"))), SavedStream::Damaged);
    EXPECT_THROW(SavedStream::Read<std::string>(SavedStream::Write(7)), SavedStream::Damaged);
    EXPECT_THROW(SavedStream::Read<SamplePet*>(SavedStream::Write(7)), SavedStream::Damaged);
}

TEST(SavedStream, AHundredThousandLinkedObjectsNeedNoStack) {
    Pool pool, back;
    SamplePet* first = pool.Make<SamplePet>();
    for (SamplePet* last = first; pool.Size() < 100'000; last = last->Friend)
        last->Friend = pool.Make<SamplePet>();
    const auto* read = SavedStream::Read<SamplePet*>(SavedStream::Write(first), &back);
    int count = 0;
    for (; read; read = read->Friend) count++;
    EXPECT_EQ(count, 100'000);
}

// The same animal in an earlier version of the game.
struct OldToy {
    static constexpr const char* SavedName = "SampleToy";
    void Fields(FieldVisitor& visit) {
        visit("Colour", Colour);
        visit("Squeaks", Squeaks);
        visit("Name", Name);
    }
    std::string Colour = "red";
    double Squeaks = 4;
    int Name = 5;
};

TEST(SavedStream, ReadsWhatAnotherVersionWrote) {
    const auto toy = SavedStream::Read<SampleToy>(SavedStream::Write(OldToy()));
    EXPECT_EQ(toy.Squeaks, 4);  // now a whole number
    EXPECT_EQ(toy.Name, "");    // was no text: the default
    EXPECT_TRUE(toy.Parts.empty());
}

TEST(SavedStream, NoFlippedBitGoesUnnoticed) {
    Pool pool, back;
    const std::string bytes = SavedStream::Write(MakeSampleFamily(pool));
    for (size_t at = 0; at < bytes.size(); at++) {
        std::string damaged = bytes;
        damaged[at] ^= 1 << at % 8;
        EXPECT_THROW(SavedStream::Read<SamplePet*>(damaged, &back), SavedStream::Damaged) << at;
        EXPECT_THROW(SavedStream::Read<SamplePet*>(bytes.substr(0, at), &back), SavedStream::Damaged) << at;
    }
}
