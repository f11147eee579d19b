#pragma once

#include <string>

// The program's own log, for whoever looks into a fault. The player never sees it; the story of a life is LifeLog.
namespace Tavrine::Log {

void Warning(const std::string& text);
// Something that must never happen. It fails the test or the simulated life in which it is logged.
void Error(const std::string& text);

}  // namespace Tavrine::Log
