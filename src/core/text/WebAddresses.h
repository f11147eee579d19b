#pragma once

#include <string>
#include <string_view>

namespace Tavrine {

// "a%20b" is "a b". Mail has the same with "=" for its mark. A mark without two digits stays as it is.
std::string PercentDecoded(std::string_view text, char mark = '%');

}  // namespace Tavrine
