#include "world/life/LifeLog.h"

#include <algorithm>

#include "core/GameManager.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "core/text/Letters.h"

namespace Tavrine {

void LifeLog::Fields(FieldVisitor& visit) {
    visit("_LogArray", LogArray);
    visit("BlankLineQueued", BlankLineQueued);
    visit("AgeAtLogStart", AgeAtLogStart);
}

void LifeLog::IncrementAge() {
    LogArray.emplace_back();
    BlankLineQueued = false;
    GameManager::Inst().Screen->AgeUp();
}

void LifeLog::Log(const std::string& line) {
    if (line.empty()) return;
    std::string text;
    if (BlankLineQueued) text += "\n";
    BlankLineQueued = false;
    if (HasContentBeenAddedToCurrentYear()) text += "\n";
    text += GameReference::CleanUpDuplicatePunctuationInString(line);
    if (LogArray.empty()) LogArray.emplace_back();
    LogArray.back() += text;
    GameManager::Inst().Screen->AddEventToCurrentYear(text);
}

void LifeLog::QueueBlankLine() {
    if (HasContentBeenAddedToCurrentYear()) BlankLineQueued = true;
}

bool LifeLog::Mentions(std::string_view name) const {
    return std::ranges::any_of(LogArray, [name](std::string_view text) {
        for (size_t at = text.find(name); at != text.npos; at = text.find(name, at + 1)) {
            size_t end = at + name.size();
            if (end == text.size() || !Letters::IsLetter(Letters::Next(text, end))) return true;
        }
        return false;
    });
}

void LifeLog::RefreshUI() const {
    GameManager::Inst().Screen->ConstructLifeLog(LogArray, AgeAtLogStart);
}

}  // namespace Tavrine
