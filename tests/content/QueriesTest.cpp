/*
 * Checks the content queries against small tables written into the tests as CSV text, then a few
 * company, pension and tax functions that need no planted rows. A planted test keeps its
 * PlantedRows object in scope while it queries, usually through a lambda that fills in the fixed
 * arguments, and compares the text of the row that comes back. Where the choice is random, the
 * call is repeated, often through Draws, and the distinct results or their shares are judged, so
 * such checks rest on overwhelming probability rather than certainty.
 */
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "../data/PlantedRows.h"
#include "content/DogsAndCats.h"
#include "content/Health.h"
#include "content/HouseholdEvents.h"
#include "content/PersonEncounters.h"
#include "content/Things.h"
#include "content/Work.h"
#include "core/GameManager.h"
#include "data/Countries.h"
#include "data/PersonEncounters.h"
#include "meta/GameVars.h"
#include "world/people/SimCompany.h"
#include "world/people/SimDeath.h"

using namespace Tavrine;
using namespace Tavrine::DataHub;

namespace {

// How often each text comes in so many draws.
template <class Draw>
std::map<std::string, int> Draws(int count, Draw draw) {
    std::map<std::string, int> drawn;
    // Subscripting creates a missing entry at zero, so only texts that really came up are keys.
    // That lets size() count the distinct results, while at() throws for a text never drawn.
    for (int i = 0; i < count; i++) drawn[draw()]++;
    return drawn;
}

}  // namespace

TEST(Queries, DisciplineLetsTheScoreGoWhereNothingFits) {
    const PlantedRows rows(DisciplineInboundScenarioSet,
                           "species,card,severity,min kindness,min age,exasperated,household\n"
                           "dog,mild,1,,,,x\n"
                           "dog,harsh,5,,,x,x\n"
                           "dog,kind people only,3,60,,,x\n"
                           "dog,for a householder,4,,18,,x\n"
                           "cat,for cats,1,,,,x\n");
    const auto card = [](int score, float kindness, bool exasperated, HABITAT habitat, int age = 7) -> std::string {
        const auto* row = GetDisciplineInboundScenario(SUPER_PET_TYPE::DOG, Arg::DisciplineScore{score},
                                                       Arg::Craziness{50}, Arg::Kindness{kindness}, Arg::Age{age},
                                                       Arg::IsExasperated{exasperated}, habitat);
        return row ? row->Scenario : "";
    };
    EXPECT_EQ(card(1, 20, false, HABITAT::HOUSEHOLD), "mild");
    EXPECT_EQ(card(5, 20, true, HABITAT::HOUSEHOLD), "harsh");
    // No dog card of severity 5 fits a calm person, so the query lets the score go and draws
    // again. Both mild (1) and harsh (5) then turn up, so exasperation no longer counts either,
    // while the minimum kindness of 60 and minimum age of 18 still shut out a person with 20 and
    // 7.
    const auto drawn = Draws(200, [&] { return card(5, 20, false, HABITAT::HOUSEHOLD); });
    EXPECT_EQ(drawn.size(), 2u);
    EXPECT_FALSE(drawn.contains("kind people only"));
    EXPECT_FALSE(drawn.contains("for a householder"));
    EXPECT_EQ(card(4, 20, false, HABITAT::HOUSEHOLD, 18), "for a householder");
    // The habitat is never let go: no card is marked for the street, so even a fitting score finds
    // no row and the lambda turns null into an empty text.
    EXPECT_EQ(card(1, 20, false, HABITAT::STREET), "");
}

TEST(Queries, SeveralRowsAreDifferentOnesAndDrawnByWeight) {
    std::string moves = "move,weight\nbite,100\nnever,0\n";
    const auto listed = [&] {
        const PlantedRows rows(CustomAttackActionSet, moves);
        const auto drawn = GetRandomCustomAttackAction.Several();
        // With all the nips added, bite holds 100 of 130 weight units, so a list of twelve without
        // it is next to impossible. A count of exactly one shows that a drawn row is not drawn
        // again.
        EXPECT_EQ(std::ranges::count(drawn, &CustomAttackActionSet[0]), 1);
        EXPECT_EQ(std::ranges::count(drawn, &CustomAttackActionSet[1]), 0);
        return std::set(drawn.begin(), drawn.end()).size();
    };
    EXPECT_EQ(listed(), 1u);  // too few rows make a short list, not an endless draw
    for (int move = 0; move < 30; move++) moves += "nip " + std::to_string(move) + ",1\n";
    // By now 31 rows have weight, bite and 30 nips, but a list stops at twelve. The set holds row
    // addresses, so its size counts different rows.
    for (int i = 0; i < 20; i++) EXPECT_EQ(listed(), 12u);
}

TEST(Queries, NamesFitTheAnimal) {
    const PlantedRows rows(SuperPetNameSet,
                           "species,name,colors,breeds,household,street,shelter,pet store\n"
                           "dog,Plain,,,x,x,x,x\n"
                           "dog,Snow,\"white,cream\",,x,x,x,x\n"
                           "dog,Sausage,,dachshund,x,x,x,x\n"
                           "dog,Alley,,,,x,,\n"
                           "cat,Mouser,,,x,x,x,x\n");
    const auto name = [](const char* color, const char* breed) {
        return GetRandomSuperPetNameForTypeAndGenderAndColorStringAndBreedStringAndHabitat(
            SUPER_PET_TYPE::DOG, GENDER::MALE, Arg::Color{color}, Arg::Breed{breed}, HABITAT::HOUSEHOLD);
    };
    const auto white = Draws(2000, [&] { return name("White", "Pug"); });
    EXPECT_EQ(white.size(), 2u);
    // Snow names the color and comes three times as often as Plain, which suits any dog: 3 / (3 +
    // 1) = 0.75. The match ignores case, as "White" finds "white".
    EXPECT_NEAR(white.at("Snow") / 2000.0, 0.75, 0.05);
    EXPECT_TRUE(Draws(200, [&] { return name("", "Dachshund"); }).contains("Sausage"));
    EXPECT_EQ(Draws(200, [&] { return name("brown", "Pug"); }).size(), 1u);
}

TEST(Queries, AHidingPlaceIsLargeEnough) {
    const PlantedRows rows(HidingPlaceSet, "place,max size\nin a boot,2\nbehind a barn,\n");
    const auto places = [](int size) {
        return Draws(20, [&] { return GetRandomHidingPlace(SUPER_PET_TYPE::DOG, Arg::SizeScore{size})->HidingPlace; });
    };
    // The maximum is inclusive, so size 2 still fits the boot, and a blank maximum sets no limit.
    EXPECT_EQ(places(2).size(), 2u);
    EXPECT_FALSE(places(3).contains("in a boot"));
}

TEST(Queries, EverybodyWearsTheHatsOfTheirCountry) {
    const PlantedRows rows(AccessoryHeadwearSet,
                           "index,name,weight,min craziness,countries\n"
                           "1,beret,1,,fr\n"
                           "2,sombrero,1,,\"mx,es\"\n"
                           "3,uniform cap,1,,none\n"
                           "4,forgotten hat,1,,\n"
                           "5,colander,1,90,fr\n");
    const auto hat = [](const char* country, float craziness) -> std::string {
        const auto* row = GetRandomAccessoryHeadwearForGenderAndAgeAndCrazinessAndCountryCode(
            GENDER::MALE, Arg::Age{40}, Arg::Craziness{craziness}, country);
        return row ? row->Name : "";
    };
    EXPECT_EQ(Draws(100, [&] { return hat("FR", 50); }).size(), 1u);
    // Both hats have weight 1, yet at craziness 95 the colander, with its minimum of 90, counts
    // double: 2 of 3 shares against the beret's 1.
    EXPECT_NEAR(Draws(3000, [&] { return hat("fr", 95); }).at("colander") / 3000.0, 2 / 3.0, 0.05);
    EXPECT_EQ(hat("es", 50), "sombrero");
    // The code "no" must not match the beginning of "none", and a row with blank countries is not
    // a hat for everywhere.
    EXPECT_EQ(hat("no", 50), "");
}

TEST(Queries, FamiliesAreComparedWhole) {
    const PlantedRows rows(OwnerChildBirthCircumstanceSet,
                           "card,couples\n"
                           "two men,homo male couple\n"
                           "one man,\"hetero male, Homo male\"\n");
    for (int i = 0; i < 20; i++) {
        // "homo male" is also the beginning of "homo male couple", so a search for part of the
        // text would sometimes draw the wrong card. Entries are compared whole, ignoring case and
        // the blank after the comma.
        EXPECT_EQ(GetRandomOwnerChildBirthCircumstance(Arg::IsAdopted{false}, "homo male")->Circumstance, "one man");
        EXPECT_EQ(GetRandomOwnerChildBirthCircumstance(Arg::IsAdopted{false}, "homo male couple")->Circumstance,
                  "two men");
    }
    EXPECT_FALSE(GetRandomOwnerChildBirthCircumstance(Arg::IsAdopted{true}, "homo male"));
}

TEST(Queries, TheFirstLifeKnowsNoOverdose) {
    const PlantedRows rows(DeathSet,
                           "death,weight,sentence\n"
                           "Natural,9,<pronoun> died of an overdose.\n"
                           "Natural,1,<pronoun> died after <drug>.\n");
    const auto death = [] { return GetDescriptiveDeathForDeathTypeAtAge(DEATH_TYPE::NATURAL, Arg::Age{80}); };
    GameManager::Vars().LivesStarted = 1;
    for (int i = 0; i < 30; i++) {
        const std::string sentence = death();
        // The overdose row has nine tenths of the weight, so thirty draws without it mean it was
        // left out, not missed by luck. The query fills in <drug> but leaves <pronoun> standing in
        // the sentence.
        EXPECT_TRUE(sentence.starts_with("<pronoun> died after a")) << sentence;
    }
    GameManager::Vars().LivesStarted = 2;
    EXPECT_EQ(Draws(200, death).count("<pronoun> died of an overdose."), 1u);
    // The variable is global and outlives this test, so it is put back for those that run later.
    GameManager::Vars().LivesStarted = 0;
}

TEST(Work, EveryCompanyHasAName) {
    const DataCountry* us = GetCountryForCountryCode("us");
    // Company types count from 1 up to and including the number of types; 0 is no type and has an
    // empty name, as checked below.
    for (int number = 1; number <= GetNumberOfCompanyTypes(); number++) {
        const COMPANY_TYPE type = static_cast<COMPANY_TYPE>(number);
        const std::string name = GetRandomCompanyNameForCompanyTypeInCountryAndCity(type, *us, "Lima");
        // A remaining '<' would mean a placeholder in the name pattern was not filled in.
        EXPECT_FALSE(name.empty() || name.find('<') != std::string::npos) << GetStringForCompanyType(type) << name;
    }
    EXPECT_EQ(GetStringForCompanyType(COMPANY_TYPE::SHIP), "Ship");
    EXPECT_EQ(GetStringForCompanyType(COMPANY_TYPE::SCHOOL_TIER_1), "School Tier 1");
    EXPECT_EQ(PerPlaceNumberOfCompaniesOfType(COMPANY_TYPE::RESTAURANT), 20);
    EXPECT_EQ(GetStringForCompanyType(COMPANY_TYPE(0)), "");
}

TEST(Work, PensionsAndTaxes) {
    EXPECT_EQ(GetMilitaryPensionAmountForSalaryAndYearsOfService(50000, 19), 0);
    // Each year of service earns 2.5 percent: 30 years give 75 percent of 50000. At 45 years it
    // would be 112.5 percent, so the pension is capped at the full salary.
    EXPECT_EQ(GetMilitaryPensionAmountForSalaryAndYearsOfService(50000, 30), 37500);
    EXPECT_EQ(GetMilitaryPensionAmountForSalaryAndYearsOfService(50000, 45), 50000);
    EXPECT_EQ(GetUSTaxRateForUnadjustedIncome(0), 0);
    EXPECT_FLOAT_EQ(GetUSTaxRateForUnadjustedIncome(9325), 0.10f);
    // The result is the average rate over the whole income, not the top bracket's: 10 percent of
    // 9325 is 932.50, 15 percent of the other 10675 is 1601.25, and 2533.75 / 20000 = 0.1266875.
    // For huge incomes it nears the highest bracket's rate.
    EXPECT_FLOAT_EQ(GetUSTaxRateForUnadjustedIncome(20000), 0.1266875f);
    EXPECT_NEAR(GetUSTaxRateForUnadjustedIncome(1e9f), 0.396, 0.001);
}
