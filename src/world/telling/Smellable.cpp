#include "world/telling/Smellable.h"

#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

void Smellable::Fields(FieldVisitor& visit) {
    visit("Smell", Smell);
    visit("SmellUsesIndefiniteArticle", SmellUsesIndefiniteArticle);
}

std::string Smellable::GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff,
                                                                                    bool includeArticle) {
    if (const DataSmell* row = afterSniff || Smell.empty() ? DrawSmell() : nullptr) {
        BracketParser parser;
        parser.DoNotCapitalize = true;
        Smell = parser.GetParsedBodyString(row->Name);
        SmellUsesIndefiniteArticle = row->IndefiniteArticle;
    }
    return includeArticle && SmellUsesIndefiniteArticle ? GameReference::AddIndefiniteArticleToString(Smell) : Smell;
}

}  // namespace Tavrine
