#pragma once

#include <string_view>

// The program's own log, for whoever looks into a fault. The player never sees it; the story of a life is LifeLog.
namespace Tavrine::Log {

void Warning(std::string_view text);
void Error(std::string_view text);

// Errors logged since the start: whole simulated lives must end with none.
int ErrorCount();

}  // namespace Tavrine::Log
