#include "scenarios/humans/HumanCard.h"

#include "content/DogsAndCats.h"
#include "core/Random.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

void DrawKindWords(BracketParser& texts, std::string_view text) {
    const SUPER_PET_TYPE species = Now::Hero().PetType()->SuperPetType;
    if (text.find("<compliment>") != text.npos) {
        const auto* compliment = DataHub::GetRandomSuperPetCompliment(species, Now::Hero().Gender);
        texts.Set("compliment", compliment ? compliment->Compliment : "good");
    }
    if (text.find("<treat>") != text.npos) {
        const auto* treat = DataHub::GetRandomTreat(species);
        texts.Set("treat", treat ? treat->Item : "a treat");
    }
}

std::string DrawInsult() {
    const SimSuperPetHero& hero = Now::Hero();
    const auto* row = DataHub::GetRandomSuperPetInsult(hero.PetType()->SuperPetType, hero.Gender,
                                                       Arg::IsFixed{hero.IsTeasedForBeingFixed()});
    return row ? row->Insult : "names";
}

const char* DescribeCuddle(BracketParser& texts, SimPerson& person) {
    texts.Set("minutes", std::to_string(2 + GameReference::GetRandomNumber(0, 58)));
    texts.Set("scent", person.GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(false, true));
    return "You cuddled with <someone> for <minutes> minutes.\n\n<he/she> smelled like <scent>.";
}

std::shared_ptr<Scenario> MaybeAttractVisitor(int odds) {
    if (!Now::IsOnDisplay() || Now::Hero().Att_attention <= GameReference::GetRandomNumber(0, odds)) return nullptr;
    return ScenarioRegistry::Make("ScenarioAdoptionOpportunity");
}

void DeedCard::TellDeed(std::string_view onCard, std::string_view inLog) {
    DrawWords(std::string(onCard).append(inLog));
    Say(onCard, inLog);
}

}  // namespace Tavrine
