#include "world/telling/Smellable.h"

#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "world/people/Surroundings.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

void Smellable::Fields(FieldVisitor& visit) {
    visit("Smell", Smell);
    visit("SmellUsesIndefiniteArticle", SmellUsesIndefiniteArticle);
    visit("HeroAgeAtLastDeterminedSmell", HeroAgeAtLastDeterminedSmell);
}

std::string Smellable::GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff,
                                                                                    bool includeArticle) {
    const int heroAge = Surroundings::HeroAge();
    const bool isNew =
        Smell.empty() || (afterSniff && GameReference::GetRandomNumber(0, 10) < heroAge - HeroAgeAtLastDeterminedSmell);
    if (const DataSmell* row = isNew ? DrawSmell() : nullptr) {
        BracketParser parser;
        parser.DoNotCapitalize = true;
        Smell = parser.GetParsedBodyString(row->Name);
        SmellUsesIndefiniteArticle = row->IndefiniteArticle;
        HeroAgeAtLastDeterminedSmell = heroAge;
    }
    return includeArticle && SmellUsesIndefiniteArticle ? GameReference::AddIndefiniteArticleToString(Smell) : Smell;
}

}  // namespace Tavrine
