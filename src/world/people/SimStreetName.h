#pragma once

#include <string>

namespace Tavrine {

struct DataStreetName;
class FieldVisitor;
enum class STREET_TYPE;

// A street of a city.
struct SimStreetName {
    static constexpr const char* SavedName = "SimStreetName";
    void Fields(FieldVisitor& visit);

    void Create(const DataStreetName& row, STREET_TYPE type);

    std::string Name;
    STREET_TYPE Type{};
    int AffluenceScore = 0;  // 1 poor to 5 rich
    int NumberMin = 0;       // houses are numbered from the next number up to NumberMax
    int NumberMax = 0;

    int GetRandomStreetAddress() const;  // a house number
};

}  // namespace Tavrine
