#pragma once

// Who stands behind this copy of the game: settings of the build.
namespace Tavrine::Publisher {

const char* Name();

// A build that names no such document shows no link to one.
bool HasPrivacyPolicy();
void OfferPrivacyPolicy();  // asks, then opens it in the player's browser

}  // namespace Tavrine::Publisher
