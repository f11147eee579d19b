/*
 * Offers acts from the shared table as choices and turns the player's pick back into an act with
 * its score and texts. TicketsFor decides whether an act fits and how likely it is to be drawn,
 * and AddChoice offers it under a shifted id. Chosen undoes that shift, Prepare settles the row,
 * and Acted leaves the outcome to the card. Both ways lay the card's OwnAct entries over the
 * shared row, so the offered choice and the played act follow the same changes.
 */
#include "scenarios/framework/ActCard.h"

#include <algorithm>

#include "content/DogsAndCats.h"
#include "content/Health.h"
#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

namespace {

// The ids below are left to the card's own choices.
constexpr int FIRST_ACT_ID = 1000;

int ChoiceId(ACT id) {
    return FIRST_ACT_ID + static_cast<int>(id);
}

// Both values must be low: with a kindness of 19 but a relationship of 10 the cuddle still
// succeeds. Null, as on a card about an animal, never rebuffs.
bool Rebuffs(const SimPerson* person) {
    return person && person->Att_kindness < 20 && person->HeroRelationshipStrength < 10;
}

}  // namespace

ActCard::ActCard(const char* className, ScenarioSubject about, std::span<const OwnAct> ownActs)
    : HomeCard(className, about), ownActs(ownActs) {}

// With neither a person nor an animal, the default is not grown up, which keeps GROWN_ONLY acts
// off the card. An override also steers BestTrick and the gender behind "<part>".
ActCard::Counterpart ActCard::GetCounterpart() const {
    if (const SimPerson* person = Subject().Person) return {person->Age >= ADULT_AGE, person->Gender};
    if (const AnyAnimal animal = Subject().Animal) return {animal->IsGrownUp(), animal->Gender};
    return {};
}

bool ActCard::AreBothGrownUp() const {
    return Hero().IsGrownUp() && GetCounterpart().IsGrownUp;
}

const DataTrick* ActCard::BestTrick() const {
    const SimTrick* trick = Life->GetMostImpressiveKnownTrick(AreBothGrownUp());
    return trick ? trick->Data() : nullptr;
}

Act ActCard::RowOf(ACT id) const {
    return Subject().Animal ? GetActTowardAnimal(id) : GetAct(id);
}

// The first entry with the act's id wins. Null texts keep the shared ones, but "" is not null: as
// an own Result it makes Narrate show nothing. Score is optional so that a card can set it to 0.
Act ActCard::WithOwnChanges(Act act) const {
    const auto own = std::ranges::find(ownActs, act.Id, &OwnAct::Id);
    if (own == ownActs.end()) return act;
    act.Score = own->Score.value_or(act.Score);
    if (act.When != ACT_CONDITION::GROWN_ONLY) act.When = own->When.value_or(act.When);
    if (own->Choice) act.Choice = own->Choice;
    if (own->Result) act.Result = own->Result;
    if (own->Log) act.Log = own->Log;
    if (own->Offense) act.Offense = own->Offense;
    return act;
}

// ---- Offering

void ActCard::OfferAct(ACT id) {
    // The two closer sniffs are GROWN_ONLY, so facing a young one they fall back to the plain
    // sniff instead of vanishing.
    if (MayDo(id))
        AddChoice(id);
    else if (id == ACT::SNIFF_BUTT || id == ACT::SNIFF_CROTCH)
        AddChoice(ACT::SNIFF);
}

// TicketsFor may throw dice, so each act is asked once. PickWeighted asks twice.
void ActCard::OfferOneOf(std::span<const ACT> pool) {
    // An act stands in here once per ticket. One with 3 tickets beside two with 1 each is drawn 3
    // times in 5.
    std::vector<ACT> tickets;
    for (const ACT id : pool) {
        const bool isOffered = std::ranges::count(ChoiceArray, ChoiceId(id), &ScenarioChoice::Id) > 0;
        if (!isOffered) tickets.insert(tickets.end(), TicketsFor(id), id);
    }
    if (!tickets.empty()) AddChoice(GameReference::PickRandom(tickets));
}

// The size is read once and each round adds at most one choice, so an exhausted pool can't keep
// the loop going. Choices already on the card count: with one there, the default of 4 means three
// draws.
void ActCard::FillUpFrom(std::span<const ACT> pool, size_t choices) {
    for (size_t count = ChoiceArray.size(); count < choices; count++) OfferOneOf(pool);
}

// Zero means the act is not on offer, and larger numbers are weights for OfferOneOf. The attack
// check comes first, so no condition, not even a card's own, can bring back an attack that
// MayAttack forbids.
int ActCard::TicketsFor(ACT id) const {
    const Act act = WithOwnChanges(RowOf(id));
    if (act.IsAttack && !MayAttack(Subject())) return 0;
    switch (act.When) {
        case ACT_CONDITION::ALWAYS:
            return 1;
        case ACT_CONDITION::DOG:
            return HeroSpecies() == SUPER_PET_TYPE::DOG;
        case ACT_CONDITION::CAT:
            return HeroSpecies() == SUPER_PET_TYPE::CAT;
        case ACT_CONDITION::HOUSEHOLD:
            return Home().HabitatType == HABITAT::HOUSEHOLD;
        case ACT_CONDITION::EVERY_OTHER_TIME:
            return GetRandomNumber(0, 2) == 0;
        case ACT_CONDITION::GROWN_ONLY:
            return AreBothGrownUp();
        case ACT_CONDITION::PEOPLE_AROUND:
            return Home().GetAllAliveHumans().empty() ? 0 : 3;
        case ACT_CONDITION::RANKED:
            return Subject().Animal && Subject().Animal->KnowsRank();
        case ACT_CONDITION::MASTERED_TRICK:
            const DataTrick* trick = BestTrick();
            // The added 1 keeps a trick of difficulty 0 in the draw; difficulty 4 gives 5 tickets.
            return trick ? trick->DifficultyScore + 1 : 0;
    }
    return 0;
}

void ActCard::AddChoice(ACT id) {
    // BestTrick is used without a null check, so a trick may only come here after TicketsFor has
    // found one.
    if (id == ACT::TRICK) {
        Texts.Set("trick", BestTrick()->Name);
        Texts.Set("doing-trick", BestTrick()->Snippet);
    }
    Offer(ChoiceId(id), WithOwnChanges(RowOf(id)).Choice);
}

// ---- Acting

void ActCard::Chosen(int id, const ScenarioAnswers& answers) {
    if (id < FIRST_ACT_ID) return HomeCard::Chosen(id, answers);
    Acted(Prepare(static_cast<ACT>(id - FIRST_ACT_ID)));
}

Act ActCard::Prepare(ACT id) {
    // Swapped before the row is read, so Acted receives CUDDLE_IN_VAIN, and a card's own entry for
    // CUDDLE doesn't apply to it.
    if (id == ACT::CUDDLE && Rebuffs(Subject().Person)) id = ACT::CUDDLE_IN_VAIN;
    Act act = RowOf(id);
    // Added before the card's own changes: difficulty 3 makes the table's 1 a 4, but a card's own
    // score replaces the whole sum.
    if (id == ACT::TRICK) act.Score += BestTrick()->DifficultyScore;
    if (id == ACT::BE_PLAYFUL) {
        if (const auto* row = DataHub::GetPlayfulFeedbackScenario(HeroSpecies(), Home().HabitatType)) {
            // These pointers borrow the row's strings, so the row has to outlive the act.
            act.Result = row->FeedbackScenario.c_str();
            act.Log = row->LogVersion.c_str();
        }
    }
    return WithOwnChanges(act);
}

void ActCard::Introduce() {
    HomeCard::Introduce();
    Texts.SetWhenAsked("part", [this]() -> std::string {
        const AnyAnimal animal = Subject().Animal;
        const std::string part = animal ? animal->GetRandomAssaultableBodyPartString()
                                        : DataHub::GetRandomAssaultableBodyPartForGender(GetCounterpart().Gender);
        return part.empty() ? "leg" : part;
    });
    Texts.SetWhenAsked("hiding-place", [this]() -> std::string {
        const auto* row = DataHub::GetRandomHidingPlace(HeroSpecies(), Arg::SizeScore{Hero().PetType()->SizeScore});
        return row ? row->HidingPlace : "in a corner";
    });
    SimPerson* const person = Subject().Person;
    if (!person) return;
    Texts.SetWhenAsked("rebuff", [this, person]() -> BracketParser::Words {
        const auto* row = DataHub::GetRandomRejectSnippet(HeroSpecies(), Arg::Kindness{person->Att_kindness},
                                                          Arg::Craziness{person->Att_craziness}, Arg::Age{person->Age});
        if (!row) return {"walked off"};
        return {row->FeedbackSnippet, row->LogVersionSnippet};
    });
    Texts.SetWhenAsked(
        "smell", [person] { return person->GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(true, true); });
}

// A score of -3 gives 3, or 4 if the relationship is below 1. The cap turns -5 with that extra
// point from 6 into 5. There is no lower cap, so the act should have a negative score.
int ActCard::OffenseOf(const Act& act) const {
    const SimPerson* person = Subject().Person;
    return std::min(-act.Score + (person && person->HeroRelationshipStrength < 1), 5);
}

void ActCard::Narrate(const Act& act, Titles titles) {
    Log(act.Log);
    if (!*act.Result) return;
    Scenario& result = Result(titles, act.Result);
    if (act.Id != ACT::HUMP) return;
    result.BarGraphArray = {{"Satisfaction", HumpSatisfaction()}};
    Earn("acHumpClimax");
}

float ActCard::HumpSatisfaction(int intensity, int wiles) const {
    const float roll = GetRandomNumber(0, intensity);
    const bool isAroused = Hero().InHeat && Hero().Att_fertility > GetRandomNumber(0, 100);
    // A fixed hero whose heat doesn't take effect stops here with half the roll, 45 becoming 22.5,
    // and never gets the draw against wiliness.
    if (!isAroused && Hero().Fixed) return roll / 2;
    return isAroused || Hero().Att_wiliness > GetRandomNumber(0, wiles) ? 90 + GetRandomNumber(0, 10) : roll;
}

}  // namespace Tavrine
