#pragma once

#include <string>

// Who stands behind this copy of the game: settings of the build.
namespace Tavrine::Publisher {

const char* Name();

// A build that names no such document shows no link to one.
bool HasPrivacyPolicy();
void OfferPrivacyPolicy();  // asks, then opens it in the player's browser

// What the consent window says: what this installation's services send if the player agrees, and what in any case.
std::string PrivacyText();

// Asks the question, and on a yes opens the page in the player's browser.
void OfferPage(const std::string& title, const std::string& question, const std::string& address);

}  // namespace Tavrine::Publisher
