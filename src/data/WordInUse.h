#pragma once

#include <string_view>
#include <vector>

#include "data/Table.h"

namespace Tavrine {

// Words by which rules recognise a row of a table. The rule asks `IsIn`, and `build/tools/tables check` insists on a
// row that has them.
//
//     if (DataHub::FLEABISCUIT.IsIn(insult->Insult)) AchievementManager::Manager().CompleteAchievement("acFleabiscuit");
class WordInUse {
public:
    WordInUse(const AnyTable& source, std::vector<std::string_view> words);
    WordInUse(const WordInUse&) = delete;
    static const std::vector<const WordInUse*>& All();

    const AnyTable& Source;
    const std::vector<std::string_view> Words;

    // Are all the words there, whatever their letters' case?
    bool IsIn(std::string_view text) const;
};

namespace DataHub {
extern const WordInUse FLEABISCUIT;        // super-pet-insults
extern const WordInUse WASABI;             // smells-animal
extern const WordInUse SWEAT;              // smells-human
extern const WordInUse SPAGHETTI;          // beg-rewards
extern const WordInUse BONG;               // break-things
extern const WordInUse DRANK_FROM_TOILET;  // temptation-scenarios
extern const WordInUse BITE;               // custom-attack-actions
extern const WordInUse THREW_UP;           // act-sick-methods
extern const WordInUse TIGER;              // pets
extern const WordInUse ALDERMOOR;          // car-models: the finest make
extern const WordInUse CLOWN;              // street-persons
}  // namespace DataHub

}  // namespace Tavrine
