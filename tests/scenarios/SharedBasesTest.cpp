#include "CardTest.h"
#include "scenarios/framework/ActCard.h"
#include "scenarios/hazards/Hazards.h"

using namespace Tavrine;

namespace {

// Offers every challenge that fits, and tells who else is watching.
class Standoff final : public ActCard {
public:
    static constexpr const char* Name = "Standoff";
    explicit Standoff(AnyAnimal animal) : ActCard(Name, animal) {}

private:
    void Tell() override {
        AlsoAbout("witness", Home().GetMainHuman());
        Say("<he/she> glares. <witness> drops <witness-his> toast.");
        OfferAct(ACT::SUBMIT);
        FillUpFrom(CHALLENGING_ACTS, 20);
    }
    void Acted(const Act& act) override { Apply({.Someone = act.Score, .TheirRespect = -act.Challenge}); }
};
const Registered<Standoff> standoff;

using SharedBases = CardTest;

}  // namespace

TEST_F(SharedBases, ActsTowardAnAnimalGoByItsOwnNumbersAndItsAge) {
    Ann();
    SimSuperPet& rival = Sample::NewAdult(GENDER::MALE);
    rival.HeroRelationshipStrength = rival.Att_respect = 50;
    Show(ScenarioRegistry::Make("Standoff", &rival));
    EXPECT_EQ(Body(), "He glares. Your owner, Ann, drops her toast.");
    EXPECT_TRUE(Choices().contains("Flash my butt at him") && Choices().contains("Submit to him"));
    Choose("Snarl at him");
    EXPECT_EQ(rival.HeroRelationshipStrength, 42);
    EXPECT_EQ(rival.Att_respect, 34);

    rival.Age = GROWN_UP_AGE - 1;
    Show(ScenarioRegistry::Make("Standoff", &rival));
    EXPECT_FALSE(Choices().contains("Flash my butt at him"));
}

TEST_F(SharedBases, WhoeverKillsASpouseLeavesAWidow) {
    SimPerson& owner = *Sample::Married();
    KillPerson(*owner.Spouse);
    EXPECT_EQ(owner.Spouse, nullptr);
}

TEST_F(SharedBases, NobodyGetsRabiesTwice) {
    SimSuperPet& neighbor = Sample::NewNeighbor();
    neighbor.Script->DiseaseArray = {};
    for (const ScenarioSubject victim : {ScenarioSubject(&Ann()), ScenarioSubject(&neighbor)}) {
        EXPECT_TRUE(InfectWithRabies(victim));
        EXPECT_FALSE(InfectWithRabies(victim));
    }
    EXPECT_TRUE(InfectHeroWithRabies());
    EXPECT_FALSE(InfectHeroWithRabies());
}
