/*
 * Keeps the words by which rules recognise certain texts, each set tied to the table it comes
 * from. Every constant enters itself in one shared list as it is constructed, and All hands out
 * that list. IsIn tests a text against the words without consulting the table.
 */
#include "data/WordInUse.h"

#include <algorithm>

#include "core/text/Letters.h"
#include "data/DataHub.h"

namespace Tavrine {

static std::vector<const WordInUse*>& Declared() {
    // Made on first use, so it is ready for a constant in any file, whatever order the files are
    // initialised in.
    static std::vector<const WordInUse*> words;
    return words;
}

WordInUse::WordInUse(const AnyTable& source, std::vector<std::string_view> words)
    : Source(source), Words(std::move(words)) {
    Declared().push_back(this);
}

const std::vector<const WordInUse*>& WordInUse::All() {
    return Declared();
}

bool WordInUse::IsIn(std::string_view text) const {
    // Both sides are lowered, so "Aldermoor" may keep its capital. The words may stand in any
    // order and inside longer ones: "Tigers" has "tiger".
    const std::string lower = Letters::ToLower(text);
    return std::ranges::all_of(
        Words, [&](std::string_view word) { return lower.find(Letters::ToLower(word)) != std::string::npos; });
}

namespace DataHub {
const WordInUse FLEABISCUIT(SuperPetInsultSet, {"fleabiscuit"});
const WordInUse WASABI(SmellAnimalSet, {"wasabi"});
const WordInUse SWEAT(SmellHumanSet, {"sweat"});
const WordInUse SPAGHETTI(BegRewardSet, {"spaghetti"});
const WordInUse BONG(BreakThingSet, {"bong"});
const WordInUse DRANK_FROM_TOILET(TemptationScenarioSet, {"drank", "toilet"});
const WordInUse BITE(CustomAttackActionSet, {"bite"});
const WordInUse THREW_UP(ActSickMethodSet, {"threw up"});
const WordInUse TIGER(PetTypeSet, {"tiger"});
const WordInUse ALDERMOOR(CarModelSet, {"Aldermoor"});
const WordInUse CLOWN(StreetPersonSet, {"clown"});
}  // namespace DataHub

}  // namespace Tavrine
