#pragma once

#include <string>
#include <string_view>

#include "core/Types.h"

namespace Tavrine {

class SimCompany;
struct DataCareer;
struct DataStreetPerson;

// The pictures of jobs, companies and people met in the street. Nothing in the game asks for them today.
namespace EmojiHub {

std::string EmojiForCareer(const DataCareer& career);
std::string EmojiForCareerString(std::string_view career);
std::string EmojiForCompany(const SimCompany& company);

// A picture for their trade, or a new face.
std::string EmojiForStreetPersonWithSkinColor(const DataStreetPerson& person, GENDER gender, int skinColor);

}  // namespace EmojiHub
}  // namespace Tavrine
