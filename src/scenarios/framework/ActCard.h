#pragma once

#include <optional>
#include <span>

#include "scenarios/framework/Acts.h"
#include "scenarios/framework/StoryCard.h"

namespace Tavrine {

struct DataTrick;

// Where a card differs from the table of acts. What it leaves out stays as it is there.
struct OwnAct {
    ACT Id;
    std::optional<int> Score;
    const char* Result = nullptr;
    const char* Log = nullptr;
    const char* Offense = nullptr;
    const char* Choice = nullptr;
    std::optional<ACT_CONDITION> When;  // never in place of GROWN_ONLY
};

// The act's row in a card's own table of further numbers, whose rows begin with `ACT Id`. All zero when it has none.
template <class Row, size_t Count>
constexpr Row RowFor(const Row (&table)[Count], const Act& act) {
    for (const Row& row : table) {
        if (row.Id == act.Id) return row;
    }
    return {act.Id};
}

// A card on which the hero answers a person or an animal with acts from the shared table (Acts.cpp). The table knows when
// an act is on offer and how it is told; the card says what comes of it.
class ActCard : public HomeCard {
protected:
    ActCard(const char* className, ScenarioSubject about, std::span<const OwnAct> ownActs = {});

    // Whether the act fits the hero, its home and the ages of the two.
    bool MayDo(ACT id) const { return TicketsFor(id) > 0; }
    void OfferAct(ACT id);  // if it does
    // One act of the pool that fits and that the card doesn't have yet. The harder a trick, the likelier it is.
    void OfferOneOf(std::span<const ACT> pool);
    // More of them, until the card has so many choices or the pool has no more.
    void FillUpFrom(std::span<const ACT> pool, size_t choices = 4);

    // The player chose this act. It comes with the card's own score and texts.
    virtual void Acted(const Act& act) {}
    // Writes the act into the log and, if it has a result, shows that under one of the titles.
    void Narrate(const Act& act, Titles titles);

    // Below `intensity`, unless the hero is in heat, or wilier than a draw below `wiles`.
    float HumpSatisfaction(int intensity = 100, int wiles = 100) const;

    // How grave a rude act is to the person, 1 to 5: one more to somebody who can't stand the hero anyway.
    int OffenseOf(const Act& act) const;

    // Whom the hero faces: the one that the card is about. A card about a passer-by, who is no SimPerson, tells it here,
    // and gives "<smell>" its words.
    struct Counterpart {
        bool IsGrownUp = false;
        GENDER Gender = GENDER::BOTH;
    };
    virtual Counterpart GetCounterpart() const;
    bool AreBothGrownUp() const;

    // A table of answers can stand beside the acts.
    void Chosen(int id, const ScenarioAnswers& answers) override;

    // The acts' texts have tokens of their own: "<part>", "<hiding-place>", "<rebuff>" and "<smell>".
    void Introduce() override;

private:
    Act WithOwnChanges(Act act) const;
    const DataTrick* BestTrick() const;
    Act RowOf(ACT id) const;
    int TicketsFor(ACT id) const;
    void AddChoice(ACT id);
    Act Prepare(ACT id);

    const std::span<const OwnAct> ownActs;
};

}  // namespace Tavrine
