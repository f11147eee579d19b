/*
 * Checks how amounts of money become text, in full and shortened, and how such text is read back.
 * The first test fixes the wording for one country code, and the second sends amounts through both
 * writers and the reader for each country in the table.
 */
#include <gtest/gtest.h>

#include "data/DataCountry.h"
#include "world/telling/Money.h"

using namespace Tavrine;
using namespace Tavrine::GameReference;

TEST(Money, IsWrittenForPeople) {
    struct {
        double Amount;
        const char *Exact, *Approximated;
    } cases[] = {{-0.5, "$0", "$0"},
                 {-1500.4, "-$1,500", "-$1.5k"},
                 {1234567.5, "$1,234,568", "$1.2M"},
                 {500, "$500", "$500"},
                 {-500, "-$500", "-$500"},
                 {1000, "$1,000", "$1k"},
                 {-1000, "-$1,000", "-$1000"},
                 {250000, "$250,000", "$250k"},
                 {999999999, "$999,999,999", "$1000M"},
                 {-3e9, "-$3,000,000,000", "-$3000M"}};
    for (const auto& test : cases) {
        EXPECT_EQ(CurrencyStringForAmountInCountryCode(test.Amount, "us"), test.Exact);
        EXPECT_EQ(ApproximatedCurrencyStringForAmountInCountryCode(test.Amount, "us"), test.Approximated);
    }
}

// Some currencies have a letter that could be a unit: "kr", "RM".
TEST(Money, CanBeReadBackInEveryCurrency) {
    for (const DataCountry& country : DataHub::CountrySet) {
        // These amounts lose nothing when shortened, so they can be compared exactly: 250000
        // survives as 250k, whereas 1234567.5 from the test above is cut to 1.2M and could not
        // come back.
        for (const double amount : {0.0, 7.0, -1500.0, 250000.0, 8200000.0, 3e9}) {
            const std::string exact = CurrencyStringForAmountInCountryCode(amount, country.Code);
            const std::string approximated = ApproximatedCurrencyStringForAmountInCountryCode(amount, country.Code);
            EXPECT_EQ(AmountFromCurrencyStringInCountryCode(exact, country.Code), amount) << exact;
            EXPECT_EQ(AmountFromCurrencyStringInCountryCode(approximated, country.Code), amount) << approximated;
        }
    }
    EXPECT_EQ(AmountFromCurrencyStringInCountryCode("", "us"), 0);
    // Text that holds no amount reads as 0.
    EXPECT_EQ(AmountFromCurrencyStringInCountryCode("nothing", "us"), 0);
}
