#pragma once

#include "../data/PlantedRows.h"
#include "CardTest.h"
#include "content/DogsAndCats.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {

// For cards that draw rows and roll dice.
class HazardTest : public CardTest {
protected:
    // For this test the table has only these rows.
    void Plant(const AnyTable& table, const std::string& rows) {
        planted.erase(&table);
        planted.try_emplace(&table, table, rows);
    }

    // The card that is showing and those that wait behind it: the class of each, and of a plain result its text.
    Strings Waiting() const {
        Strings cards;
        for (const Scenario* card = game.Chain.Current().get(); card; card = card->NextScenario.get()) {
            cards.push_back(card->ClassName == std::string("Scenario") ? *card->Body : card->ClassName);
        }
        return cards;
    }
    // The same without the first.
    Strings AfterResult() const {
        const Strings cards = Waiting();
        return {cards.begin() + 1, cards.end()};
    }
    bool Follows(const std::string& card) const { return std::ranges::count(Waiting(), card) > 0; }

    // In how many percent of the tries it happens. Of so many, luck never moves it by 5.
    static double Percent(const std::function<bool()>& happens, int tries = 2500) {
        int times = 0;
        for (int i = 0; i < tries; i++) times += happens();
        return 100.0 * times / tries;
    }

    SimSuperPetDisease& Catch(const char* disease, bool isKnown = true) const {
        return *Hero().ContractDiseaseTypeAndShouldBeDiagnosedImmediately(
            DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(Sample::Species(), disease), isKnown);
    }

private:
    std::map<const AnyTable*, PlantedRows> planted;
};

}  // namespace Tavrine
