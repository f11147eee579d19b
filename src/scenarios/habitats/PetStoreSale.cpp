// The hero as merchandise that nobody buys.
#include "core/Random.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Homes.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatPetStore.h"
#include "world/telling/Money.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// A store lowers the price twice: first it is a sale, then a clearance.
class ScenarioPetStoreHeroSale final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioPetStoreHeroSale";
    ScenarioPetStoreHeroSale() : HomeCard(Name) {}
    static bool ScenarioIsEligibleForRandomPush() {
        // The place is tested first because Store() is a valid cast only in a pet store. Counts of
        // 0 and 1 leave room for the two discounts, and after one at age 10 the next can come at
        // 13 at the earliest.
        return Now::IsAt(HABITAT::PET_STORE) && Store().NumDiscounts <= 1 &&
               Now::Hero().Age - Store().HeroAgeAtLastDiscount > 2 && GetRandomNumber(0, 3) < 2;
    }

    bool StillFits() override { return HomeCard::StillFits() && Now::IsAt(HABITAT::PET_STORE); }

private:
    static SimHabitatPetStore& Store() { return static_cast<SimHabitatPetStore&>(Now::Home()); }

    void Tell() override {
        About(&Hero());
        ExteriorTitle = "Pet Store";
        Title = "Sale";
        AddRow("Old Price", Price());
        // Price() reads the present value, so the two rows have to stand on either side of this
        // call. The word for the discount also relies on it, as the count is already 1 at the
        // first sale.
        MarkDown();
        AddRow("New Price", Price());
        Texts.Set("store", Store().Name);
        Texts.Set("discount", Store().NumDiscounts == 1 ? "sale" : "clearance");
        Texts.Set("price", Price());
        Say("<store> has placed you on <discount>!", "<store> put me on <discount> for <price>.");
        FollowWith(Homes::MaybeAttractVisitor(100));
        Apply({.Happiness = -4});
    }

    // A quarter off, or more when the hero is worth even less by now.
    void MarkDown() {
        // Worked out before UpdatePetStoreValue replaces the old value. From 400 it gives 300: a
        // fresh value of 350 is lowered to 300, rounded by RoundPrice, and one of 250 stays.
        const float reduced = Hero().PetStoreValue * 0.75f;
        Hero().UpdatePetStoreValue();
        if (reduced < Hero().PetStoreValue) Hero().PetStoreValue = GameReference::RoundPrice(reduced);
        Store().NumDiscounts++;
        Store().HeroAgeAtLastDiscount = Hero().Age;
    }

    std::string Price() const { return GameReference::CurrencyStringForAmount(Hero().PetStoreValue); }
};
const Registered<ScenarioPetStoreHeroSale> sale;

}  // namespace
}  // namespace Tavrine
