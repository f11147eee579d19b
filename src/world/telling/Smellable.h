#pragma once

#include <string>

namespace Tavrine {

struct DataSmell;
class FieldVisitor;

// Somebody whom the hero can sniff, person or animal.
class Smellable {
public:
    std::string Smell;  // as the hero last noticed it
    bool SmellUsesIndefiniteArticle = false;

    // Each sniff finds a new smell, which lasts until the next: profiles show it.
    std::string GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff, bool includeArticle);

protected:
    void Fields(FieldVisitor& visit);
    ~Smellable() = default;

private:
    virtual const DataSmell* DrawSmell() const = 0;  // null when no row fits
};

}  // namespace Tavrine
