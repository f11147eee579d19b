#pragma once

#include <chrono>
#include <optional>
#include <string_view>

#include "core/ServiceSettings.h"

namespace Tavrine {

// The flags that the makers' server has sent, kept from one run to the next.
class SemaphoreManager {
public:
    using UtcTime = std::chrono::system_clock::time_point;

    std::optional<TextsByKey> LiveDictionary;  // none while the server has never answered

    void InitializeDictionary();  // takes the stored ones

    // Lays a deciphered reply over the stored flags. They are stored again only when the reply tells the server's time,
    // against which this machine's clock is then checked. Throws when the reply or that time makes no sense.
    void ParseLiveDictionary(std::string_view reply, UtcTime now);

private:
    void CompareDeviceTimeToServerTime(const std::string& serverTime, UtcTime now);
};

}  // namespace Tavrine
