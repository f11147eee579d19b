/*
 * Fills in the cuddle text that cards share, setting its minutes and scent before handing back the
 * unparsed template.
 */
#include "scenarios/humans/HumanCard.h"

#include "core/Random.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

const char* DescribeCuddle(BracketParser& texts, SimPerson& person) {
    // A cuddle lasts at least two minutes.
    texts.Set("minutes", std::to_string(2 + GameReference::GetRandomNumber(0, 58)));
    texts.Set("scent", person.GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(true, true));
    return "You cuddled with <someone> for <minutes> minutes.\n\n<He/She> smelled like <scent>.";
}

}  // namespace Tavrine
