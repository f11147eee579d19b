#pragma once

#include <string>
#include <string_view>

namespace Tavrine {

std::string PercentEncoded(std::string_view text);  // "a b" is "a%20b"

// The way back. Mail has the same with "=" for its mark. A mark without two digits stays as it is.
std::string PercentDecoded(std::string_view text, char mark = '%');

}  // namespace Tavrine
