#pragma once

#include <string>

namespace Tavrine {

// What a burglar gets out of a household with that much money (0 to 100): "a wok, a toilet, and $212 in cash".
std::string GetHaulString(float money);

}  // namespace Tavrine
