#pragma once

#include <string>
#include <string_view>

// The links with which an animal is passed to a friend: "ruvalen://kennel_code?CODE", or the code behind the address
// of an edition's site.
namespace Tavrine::GameReference {

const std::string& GetShareLink();  // this edition's site; empty when it has none

bool IsKennelCode(std::string_view text);  // 1 to 64 letters, digits, hyphens and underscores
std::string KennelLink(const std::string& code);

// Links of both editions count. Empty when it is none of them, or what it holds is no code.
std::string KennelCodeOfLink(std::string_view link);

}  // namespace Tavrine::GameReference
