/*
 * Puts the values of query arguments into words; for habitats and kinds of animals these are the
 * headings of their columns, so both names stay the same.
 */
#include "data/Arguments.h"

#include "core/EnumTables.h"

namespace Tavrine {

template <class Value, class Row, size_t Count>
static std::string HeadingFor(Value value, const GateColumn<Value, Row> (&gates)[Count]) {
    for (const auto& gate : gates)
        if (gate.For == value) return gate.Heading;
    // Empty for a value that has no gate.
    return "";
}

std::string SituationWord(SUPER_PET_TYPE species) {
    return species == SUPER_PET_TYPE::CAT ? "cat" : "dog";
}
std::string SituationWord(GENDER gender) {
    return gender == GENDER::MALE ? "male" : "female";
}
std::string SituationWord(HABITAT habitat) {
    return HeadingFor(habitat, ForHabitats::GATES);
}
std::string SituationWord(PET_ANIMAL animal) {
    return HeadingFor(animal, ForAnimals::GATES);
}
std::string SituationWord(AFFECTION_TYPE affection) {
    static constexpr std::pair<AFFECTION_TYPE, const char*> WORDS[] = {
        {AFFECTION_TYPE::LICK, "lick"}, {AFFECTION_TYPE::NUZZLE, "nuzzle"}, {AFFECTION_TYPE::CUDDLE, "cuddle"}};
    return RowIn<WORDS>(affection).second;
}
// Keeps the whole part and writes a fraction above it as .5, which suits the half steps of
// `Between`: 40.5 gives "40.5", 40 gives "40".
std::string SituationWord(float attribute) {
    const int whole = static_cast<int>(attribute);
    return std::to_string(whole) + (attribute > whole ? ".5" : "");
}

}  // namespace Tavrine
