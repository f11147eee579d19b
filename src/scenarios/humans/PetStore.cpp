// The hero as merchandise: marked down, or brought back.
#include <algorithm>

#include "core/Random.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "scenarios/household/FamilyCard.h"
#include "scenarios/humans/HumanCard.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/AnimalSearch.h"
#include "world/habitats/SimHabitatPetStore.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/telling/Money.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// A store lowers the price twice: first it is a sale, then a clearance.
class ScenarioPetStoreHeroSale final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioPetStoreHeroSale";
    ScenarioPetStoreHeroSale() : HomeCard(Name) {}
    // The home check stands first because Store() casts without testing. Two markdowns are the
    // limit, and one has to be at least three age steps behind before the next can come.
    static bool ScenarioIsEligibleForRandomPush() {
        return Now::IsAt(HABITAT::PET_STORE) && Store().NumDiscounts <= 1 &&
               Now::Hero().Age - Store().HeroAgeAtLastDiscount > 2 && GetRandomNumber(0, 3) < 2;
    }

    // Asked again before showing, since the hero may have moved out since the card was drawn, and
    // Tell casts the home to a store.
    bool StillFits() override { return HomeCard::StillFits() && Now::IsAt(HABITAT::PET_STORE); }

private:
    // The cast is unchecked, so the caller must already know that the home is a pet store.
    static SimHabitatPetStore& Store() { return static_cast<SimHabitatPetStore&>(Now::Home()); }

    void Tell() override {
        About(&Hero());
        ExteriorTitle = "Pet Store";
        Title = "Sale";
        AddRow("Old Price", Price());
        // Price() reads the hero's live value, so the markdown has to sit between the two rows.
        // The wording below also needs the count that it raises.
        MarkDown();
        AddRow("New Price", Price());
        Texts.Set("store", Store().Name);
        // The count already includes this markdown: 1 is the sale, 2 the clearance.
        Texts.Set("discount", Store().NumDiscounts == 1 ? "sale" : "clearance");
        Texts.Set("price", Price());
        Say("<store> has placed you on <discount>!", "<store> put me on <discount> for <price>.");
        FollowWith(MaybeAttractVisitor(100));
        Apply({.Happiness = -4});
    }

    // A quarter off, or more when the hero is worth even less by now.
    void MarkDown() {
        // Taken from the old value, which the next call replaces.
        const float reduced = Hero().PetStoreValue * 0.75f;
        Hero().UpdatePetStoreValue();
        if (reduced < Hero().PetStoreValue) {
            const int price = static_cast<int>(reduced);
            // From 10 up the price drops to a multiple of 5, below that it stays whole and at
            // least 1. An old value of 90 gives 67.5, then 67, then 65; a value of 1 gives 0 and
            // is lifted to 1. If the updated value is already no higher than the reduced one, it
            // stands unrounded.
            Hero().PetStoreValue = price >= 10 ? price - price % 5 : std::max(price, 1);
        }
        // Both fields feed the eligibility check, which uses them to space out and end the
        // markdowns.
        Store().NumDiscounts++;
        Store().HeroAgeAtLastDiscount = Hero().Age;
    }

    std::string Price() const { return GameReference::CurrencyStringForAmount(Hero().PetStoreValue); }
};
const Registered<ScenarioPetStoreHeroSale> sale;

// The owner takes the hero back to the store. The card comes up at random when the owner has
// regrets, or is built directly through PetStoreReturn.
class ScenarioPetStoreReturn final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioPetStoreReturn";
    explicit ScenarioPetStoreReturn(bool postDiscipline = false) : FamilyCard(Name), postDiscipline(postDiscipline) {}
    static bool ScenarioIsEligibleForRandomPush() {
        // The home checks run first because the last one dereferences the main person.
        return CanReturnHeroToPetStore() && IsAtHomeWith(nullptr) && HasRegrets(*Now::Home().GetMainHuman());
    }

private:
    enum { COOPERATE, ESCAPE };

    // For no reason, for a dull hero, for what it has done to the owner, or for what it has done to the other animals.
    static bool HasRegrets(const SimPerson& owner) {
        const float kindness = owner.Att_kindness;
        // Each test draws anew and the first hit decides. A kindness of 5 leaves a gap of 20
        // against a draw up to 100; from 25 up this test is skipped.
        if (kindness < 25 && 25 - kindness > GetRandomNumber(0, 100)) return true;
        // A wiliness of 40 puts 60 against a draw up to 3000, about two in a hundred. At 100 it
        // cannot succeed.
        if (100 - Now::Hero().Att_wiliness > GetRandomNumber(0, 3000)) return true;
        const bool isUpset = !NotWithin(2, owner.HeroAgeAtLastMadeUpset);
        if (isUpset && kindness < 75 && 75 - kindness > GetRandomNumber(0, 150)) return true;
        const int upsetAnimals = Now::Home().GetNumAnimalsHeroHasUpsetRecently();
        // More upset animals narrow the draw: three make it 0 to 210, so a kindness of 40 sets 60
        // against that.
        return upsetAnimals > 0 && 100 - kindness > GetRandomNumber(0, 270 - 20 * upsetAnimals);
    }

    void Tell() override {
        About(&Owner());
        ExteriorTitle = "Pet Store";
        Title = "Refund";
        Show("<someone> is returning you to the pet store for a refund!");
        Show(Homes::Color(Homes::Farewell(Texts, postDiscipline, HABITAT::PET_STORE)));
        Show("How will you behave?");
        Offer(COOPERATE, "Cooperate with <him/her>");
        Offer(ESCAPE, "Try to escape onto the street");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        // Looked up in the hero's present place, and dereferenced at once. CanReturnHeroToPetStore
        // accepts just a store in that same place.
        auto& store =
            static_cast<SimHabitatPetStore&>(*Hero().PlaceOfResidence->GetAHabitatForType(HABITAT::PET_STORE));
        // A successful escape leaves here, before the loss of happiness, the move to the store and
        // the achievement. A failed one falls through to the else branch below.
        if (id == ESCAPE && SlipsAway(Hero())) return Escape(store);
        if (id == COOPERATE) {
            Apply({.Discipline = 3, .Karma = 3});
            Log("<someone> returned me to the pet store for a refund.\nI cooperated with <him/her>.");
        } else {
            Result({"No luck"}, "You were unable to escape from <someone> as <he/she> returned you to the pet store.");
            Log("<someone> returned me to the pet store.\nI tried to escape but was unsuccessful.");
        }
        Apply({.Happiness = -5});
        FollowWith(TransitionToNewHabitat(store));
        Earn("acRejectionReturnPetStore");
    }

    void Escape(SimHabitatPetStore& store) {
        Apply({.Happiness = 2});
        Result({"Escape artist", "Not today!", "All escapes are final", "Against the return policy",
                "You really thought-", "Over my dead body"},
               "You successfully escaped onto the street!");
        Log("<someone> tried to return me to the pet store but I escaped!");
        // The street is the one named by the store, not one near the home being left.
        FollowWith(TransitionToNewHabitat(Homes::NearbyStreet(store.NearbyStreetHabitatName)));
    }

    const bool postDiscipline;
};
const Registered<ScenarioPetStoreReturn> refund;

}  // namespace

// The last recorded move must lead out of a pet store in the hero's present place, at most four
// age steps ago: a hero that moved at age 6 can be returned up to age 10. The empty check protects
// back().
bool CanReturnHeroToPetStore() {
    const auto& moves = Now::Life().Past.HabitatTransitionHistoryArray;
    if (!Now::IsAt(HABITAT::HOUSEHOLD) || moves.empty()) return false;
    const SimHabitat& from = *moves.back().FromHabitat;
    return from.HabitatType == HABITAT::PET_STORE && from.Place == Now::Hero().PlaceOfResidence &&
           Now::Hero().Age - moves.back().HeroAgeAtTransition <= 4;
}

// Nothing is checked here. Callers should ask CanReturnHeroToPetStore first, because the answer
// needs a store in the hero's place.
std::shared_ptr<Scenario> PetStoreReturn(bool postDiscipline) {
    return std::make_shared<ScenarioPetStoreReturn>(postDiscipline);
}

}  // namespace Tavrine
