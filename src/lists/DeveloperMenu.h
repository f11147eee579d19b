#pragma once

#include "lists/List.h"

namespace Tavrine {

// For those who work on the game: any card at once, any row of the cards' tables, and a wish for the year's lottery.
List GetDeveloperMenu();

}  // namespace Tavrine
