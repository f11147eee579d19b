/*
 * Holds cards back unless the hero lives in a household with a main human, and gathers what texts
 * and tables ask about the people there. StillFits and the static IsAtHomeWith share one test.
 * Owner and Household rely on it: one dereferences the main human and the other casts the home,
 * both unchecked, so they are valid only where that test holds. IntroducePrivateLife fills the
 * tags and returns flags that agree with them.
 */
#include "scenarios/household/FamilyCard.h"

#include <algorithm>

#include "core/Random.h"
#include "data/Health.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

FamilyCard::FamilyCard(const char* className, PersonTest needs, std::span<const OwnAct> ownActs)
    : ActCard(className, {}, ownActs), needs(needs) {}

bool FamilyCard::StillFits() {
    return ActCard::StillFits() && IsAtHomeWith(needs);
}

bool FamilyCard::IsAtHomeWith(PersonTest somebody) {
    return Now::IsAt(HABITAT::HOUSEHOLD) && Now::Home().GetMainHuman() && (!somebody || Now::FirstPerson(somebody));
}

int FamilyCard::TimesShown(const char* className) {
    return Now::Life().PresentedCountForScenario(className);
}

SimHabitatHousehold& FamilyCard::Household() const {
    return static_cast<SimHabitatHousehold&>(Home());
}

SimPerson& FamilyCard::Owner() const {
    return *Home().GetMainHuman();
}

bool FamilyCard::IsFamily() const {
    return Now::FirstPerson([this](const SimPerson& person) { return &person != &Owner(); });
}

void FamilyCard::MaybeBePraised() {
    // At a kindness of 70 a draw below 70 brings praise; at 0 none can.
    if (Owner().Att_kindness <= GameReference::GetRandomNumber(0, 100)) return;
    FollowWith(ScenarioRegistry::Make("ScenarioHumanPraiseInbound", &Owner()));
}

const SimPerson* PartnerOf(const SimPerson& person) {
    if (person.Spouse) return person.Spouse;
    // Covers the spouse, whose own record is empty, by looking from the owner's side.
    const SimPerson* owner = Now::Home().GetMainHuman();
    return owner && owner->Spouse == &person ? owner : nullptr;
}

// Only what may kill is worth a word.
static const DataDiseaseType* GravestDisease(const SimPerson& person) {
    const DataDiseaseType* gravest = nullptr;
    for (const SimDisease* disease : person.Script->DiseaseArray) {
        const DataDiseaseType* type = disease->DiseaseType();
        // The first find must score above 3, later ones above the best so far; of 3, 5 and 5 the
        // first 5 stays.
        if (type && type->CanBeFatal && type->SeriousnessScore > (gravest ? gravest->SeriousnessScore : 3)) {
            gravest = type;
        }
    }
    return gravest;
}

PrivateLife IntroducePrivateLife(BracketParser& texts, const SimPerson& person) {
    const DataDiseaseType* disease = GravestDisease(person);
    const SimPerson* partner = PartnerOf(person);
    const bool hasChild = std::ranges::any_of(
        person.ChildArray, [](const SimPerson* child) { return child->Alive && child->Age < ADULT_AGE; });
    texts.Introduce("owner", person);
    texts.Set("disease", disease ? disease->Name : "");
    texts.Set("spouse-term", partner ? partner->SpouseString() : "");
    return {Arg::HasJob{person.Script->Job != nullptr}, Arg::HasSpouse{partner != nullptr}, Arg::HasChild{hasChild},
            Arg::HasDisease{disease != nullptr}};
}

}  // namespace Tavrine
