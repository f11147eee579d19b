#include "core/Log.h"

#include <atomic>
#include <cstdio>

namespace Tavrine::Log {

namespace {
std::atomic<int> errors = 0;

void Write(const char* kind, std::string_view text) {
    std::fprintf(stderr, "%s: %.*s\n", kind, static_cast<int>(text.size()), text.data());
}
}  // namespace

void Warning(std::string_view text) {
    Write("warning", text);
}

void Error(std::string_view text) {
    errors++;
    Write("error", text);
}

int ErrorCount() {
    return errors;
}

}  // namespace Tavrine::Log
