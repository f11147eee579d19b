#pragma once

// Asks players who have lived a few lives for a review, three times at most, where the settings name a page for that.
namespace Tavrine::RatingPrompt {

bool OpportunityForRatingPrompt();  // whether it has asked

}  // namespace Tavrine::RatingPrompt
