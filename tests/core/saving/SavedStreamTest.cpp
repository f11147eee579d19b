/*
 * Sends values and whole object graphs through SavedStream and back, and alters the bytes between
 * the two steps. A stream ends in a seal, which makes a plain change fail at once; the tests that
 * aim at the checks behind it seal the altered bytes anew. Objects are built in the Pool given to
 * the reader, and Damaged is the one exception that a caller has to expect. SavedDump serves to
 * name differences and to walk through whatever an altered stream has produced.
 */
#include <gtest/gtest.h>

#include <chrono>
#include <cstdlib>
#include <fstream>
#include <random>

#include "Sample.h"
#include "core/saving/SavedDump.h"
#include "core/saving/SavedStream.h"
#include "core/saving/StreamFormat.h"

using namespace Tavrine;

// Nothing below uses the name; what counts is that the object is constructed, and as a static it
// is there before the first test runs.
static const SavedClass<SamplePet> saved;

TEST(SavedStream, AGraphComesBackWithItsIdentities) {
    Pool pool, back;
    const std::string bytes = SavedStream::Write(MakeSampleFamily(pool));
    auto* rex = SavedStream::Read<SamplePet*>(bytes, &back);
    ASSERT_TRUE(rex);
    // Many pointers lead to just two animals, so each was built once. Toys are values inside their
    // owners and do not count.
    EXPECT_EQ(back.Size(), 2u);
    const auto* original = MakeSampleFamily(pool);
    EXPECT_EQ(rex->Name, original->Name);
    EXPECT_EQ(rex->Owner, "");
    EXPECT_EQ(rex->Age, -7);
    EXPECT_EQ(rex->Sniffs, 5'000'000'000);
    // 0.1f has no exact binary value, so plain equality holds only if no digit was lost on the
    // way.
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
    // A lone value of the wrong kind is an error, whereas a field of the wrong kind falls back to
    // its default, as ReadsWhatAnotherVersionWrote shows.
    EXPECT_THROW(SavedStream::Read<int>(SavedStream::Write(std::string("7"))), SavedStream::Damaged);
    EXPECT_THROW(SavedStream::Read<std::string>(SavedStream::Write(7)), SavedStream::Damaged);
    EXPECT_THROW(SavedStream::Read<SamplePet*>(SavedStream::Write(7)), SavedStream::Damaged);
}

TEST(SavedStream, AHundredThousandLinkedObjectsNeedNoStack) {
    Pool pool, back;
    SamplePet* first = pool.Make<SamplePet>();
    // Each animal is the Friend of the one before, until the pool holds 100,000. Code that called
    // itself along Friend would go as many calls deep and overflow the stack.
    for (SamplePet* last = first; pool.Size() < 100'000; last = last->Friend) last->Friend = pool.Make<SamplePet>();
    const auto* read = SavedStream::Read<SamplePet*>(SavedStream::Write(first), &back);
    int count = 0;
    for (; read; read = read->Friend) count++;
    EXPECT_EQ(count, 100'000);
}

// The same animal in an earlier version of the game.
struct OldToy {
    // The name of SampleToy, so that the stream is accepted as one. Colour then finds no taker,
    // and Parts, absent from the stream, stays empty.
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
        // % binds more tightly than <<, so the flipped bit moves on with the position: bit 0 in
        // byte 0, bit 1 in byte 9.
        damaged[at] ^= 1 << at % 8;
        EXPECT_THROW(SavedStream::Read<SamplePet*>(damaged, &back), SavedStream::Damaged) << at;
        // Cuts the stream to each shorter length in turn, down to nothing at all.
        EXPECT_THROW(SavedStream::Read<SamplePet*>(bytes.substr(0, at), &back), SavedStream::Damaged) << at;
    }
}

TEST(SavedDump, NamesTheFirstFieldThatDiffers) {
    Pool pool, back;
    auto* rex = MakeSampleFamily(pool);
    auto* copy = SavedStream::Read<SamplePet*>(SavedStream::Write(rex), &back);
    EXPECT_EQ(SavedDump::FirstDifference(*rex, *copy), "");
    EXPECT_EQ(SavedDump::Write(*rex), SavedDump::Write(*copy));
    copy->Friend->Toys = {{"duck", 1, {}}};
    EXPECT_EQ(SavedDump::FirstDifference(*rex, *copy), "Friend.Toys: 0 entries, but 1 entries");
    rex->Friend->Toys = {{"duck", 2, {}}};
    EXPECT_EQ(SavedDump::FirstDifference(*rex, *copy), "Friend.Toys[0].Squeaks: 2, but 1");
    // Friend.Toys still differs, but Rival is named first: an object's own fields are compared
    // before those of the objects it leads to. Objects appear as numbers, here #0 for Rex and #1
    // for Mia.
    copy->Rival = copy->Friend;
    EXPECT_EQ(SavedDump::FirstDifference(*rex, *copy), "Rival: #0, but #1");
}

namespace {

// What a clever saboteur does: changes a stream and gives it a new seal.
std::string Reseal(std::string bytes) {
    // The bytes must end in a seal, which is cut off here; anything shorter than SealLength would
    // make the size wrap around.
    bytes.resize(bytes.size() - SavedStream::SealLength);
    return bytes + SavedStream::Seal(bytes);
}

// A copy with a few random faults.
std::string Mutate(std::string bytes, std::mt19937& dice) {
    // Faults begin between first and last, ahead of the seal, and replace bytes without adding or
    // removing any, so the stream keeps its length.
    const size_t first = 1, last = bytes.size() - SavedStream::SealLength - 6;
    for (int faults = 1 + dice() % 4; faults; faults--) {
        const size_t at = first + dice() % (last - first);
        const size_t length = std::min<size_t>(1 + dice() % 40, last - at);
        switch (dice() % 5) {
            case 0:
                bytes[at] ^= 1 << dice() % 8;
                break;
            case 1:
                // Marks of records such as 4, 9 and 16 in the handmade stream further down lie in
                // this range, so a fault often turns one record into another.
                bytes[at] = static_cast<char>(dice() % 20);
                break;
            case 2: {
                // Counts and numbers at their edges: nothing, negative, just past a byte or two,
                // and the extremes of 32 bits.
                constexpr int32_t sizes[] = {0, -1, 1, 2, 255, 65536, INT32_MAX, INT32_MIN, 100};
                std::memcpy(&bytes[at], &sizes[dice() % std::size(sizes)], std::min<size_t>(4, last - at));
                break;
            }
            case 3:
                // Plants a run of equal length from elsewhere, so that well-formed pieces turn up
                // twice or in the wrong place.
                bytes.replace(at, length, bytes.substr(first + dice() % (last - first - length), length));
                break;
            case 4:
                std::copy_n(bytes.begin() + first + dice() % (last - first - 4), 4, bytes.begin() + at);
                break;
        }
    }
    return Reseal(bytes);
}

// Damaged is the only way in which reading may fail.
void ReadHostile(const std::string& bytes) {
    Pool pool;
    try {
        auto* read = SavedStream::Read<SamplePet*>(bytes, &pool);
        // A stream may still be readable after its faults. Dumping the result visits what was
        // read, so that a bad pointer shows here and not in some later test.
        if (read) SavedDump::Write(*read);
    } catch (const SavedStream::Damaged&) {
    }
}

}  // namespace

// FUZZ_SECONDS=300 build-sanitize/rule_tests --gtest_filter='*Hostile*' looks for new faults.
TEST(SavedStream, HostileStreamsDoNoHarm) {
    const char* seconds = std::getenv("FUZZ_SECONDS");
    const auto end =
        std::chrono::steady_clock::now() + std::chrono::milliseconds(seconds ? std::atoi(seconds) * 1000 : 200);
    Pool pool;
    const std::string bytes = SavedStream::Write(MakeSampleFamily(pool));
    // Without FUZZ_SECONDS the seeds start at 0 and run for 200 milliseconds, so a failure can be
    // repeated. With it they start at random to reach new streams.
    for (unsigned seed = seconds ? std::random_device()() : 0; std::chrono::steady_clock::now() < end; seed++) {
        std::mt19937 dice(seed);
        const std::string hostile = Mutate(bytes, dice);
        // Written before the stream is read, so that a crash leaves its cause behind.
        if (seconds) std::ofstream("hostile.bin", std::ios::binary) << hostile;
        ReadHostile(hostile);
    }
}

// Lists that contain themselves, records that two owners share, objects in place of texts.
TEST(SavedStream, AReferenceMayLeadAnywhere) {
    Pool pool;
    const std::string bytes = SavedStream::Write(MakeSampleFamily(pool));
    // Starts behind the header of 17 bytes, one mark and four 32-bit numbers. A reference is a
    // mark and a number of four bytes, so five bytes must fit before the seal.
    for (size_t at = 17; at + 5 + SavedStream::SealLength < bytes.size(); at++) {
        // The same byte may also occur inside a number or a text; the altered stream is then
        // simply one more to read.
        if (bytes[at] != SavedStream::REFERENCE) continue;
        for (int32_t id = 1; id < 90; id++) {
            std::string hostile = bytes;
            std::memcpy(&hostile[at + 1], &id, sizeof id);
            ReadHostile(Reseal(hostile));
        }
    }
}

TEST(SavedStream, AnArrayIsNoPairOfADictionary) {
    using namespace std::string_literals;
    // The suffix s keeps the zero bytes, at the first of which a plain literal would end. The
    // escapes are octal: \15 is 13, the length of KeyValuePairs, and \11 is 9, the mark of a
    // reference, with the number of its object behind it.
    const std::string bytes =
        "\0\1\0\0\0\xFF\xFF\xFF\xFF\1\0\0\0\0\0\0\0"s          // the root is number 1:
        "\4\1\0\0\0\1D\1\0\0\0\15KeyValuePairs\2\11\2\0\0\0"s  // its pairs are number 2,
        "\20\2\0\0\0\1\0\0\0\11\2\0\0\0"s                      // an array that holds itself
        "\6\3\0\0\0\20"s;
    using Scores = std::map<std::string, int>;
    // The seal is right, so the refusal has to come from reading the dictionary: where a pair
    // should stand, the reference leads to array number 2 again.
    EXPECT_THROW(SavedStream::Read<Scores>(bytes + SavedStream::Seal(bytes)), SavedStream::Damaged);
}
