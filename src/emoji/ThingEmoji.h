#pragma once

#include <string>
#include <string_view>

#include "core/Types.h"

namespace Tavrine {

class SimCompany;
struct DataAlcohol;
struct DataCareer;
struct DataHeirloom;
struct DataStreetPerson;

// The names of the pictures of jobs, drinks and other things. An empty name: no picture.
namespace EmojiHub {

std::string EmojiForCareer(const DataCareer& career);
std::string EmojiForCareerString(std::string_view career);
std::string EmojiForCompany(const SimCompany& company);
std::string EmojiForAlcohol(const DataAlcohol& drink);
std::string EmojiForHeirloom(const DataHeirloom& heirloom);

// Somebody met in the street: a picture for their trade, or a new face.
std::string EmojiForStreetPersonWithSkinColor(const DataStreetPerson& person, int skinColor);

}  // namespace EmojiHub
}  // namespace Tavrine
