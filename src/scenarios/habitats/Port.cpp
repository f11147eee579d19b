// The sewer ends at the port, and a ship takes the hero abroad.
#include <algorithm>

#include "core/Random.h"
#include "data/DataCountry.h"
#include "data/Work.h"
#include "emoji/MenuEmoji.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Habitats.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimCompany.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

class VoyageCard : public HomeCard {
protected:
    explicit VoyageCard(const char* className) : HomeCard(className) { ExteriorTitle = "Travel"; }

    // "<ship>" has its article.
    void NameShip(const SimCompany& ship) {
        // "The Aurora" stays as it is and "Aurora" becomes "the Aurora", so the sentences can
        // write <ship> without an article.
        Texts.Set("ship", (ship.CompanyName.starts_with("The") ? "" : "the ") + ship.CompanyName);
    }
};

class ScenarioPort final : public VoyageCard {
public:
    static constexpr const char* Name = "ScenarioPort";
    ScenarioPort() : VoyageCard(Name) {}

private:
    enum { STOW_AWAY, GO_HOME };

    void Tell() override {
        ship = City().GetRandomCompanyForCompanyType(COMPANY_TYPE::SHIP);
        NameShip(*ship);
        Title = "Port";
        Say("You have ended up at the nearest port and have an opportunity to stow away on an outbound cargo ship.",
            "I ended up at the nearest port!");
        Show("What will you do?");
        AddRow("Ship", ship->CompanyName);
        Offer(STOW_AWAY, "Stow away on it");
        Offer(GO_HOME, "No, go home");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == GO_HOME) return Log("I resisted the temptation to stow away on <ship>.");
        Log("I stowed away on the cargo ship, " + ship->CompanyName + "!");
        FollowWith(PortArrival(*ship, City()));
    }

    // Null until Tell draws it. Chosen dereferences it and so depends on Tell having run.
    const SimCompany* ship = nullptr;
};
const Registered<ScenarioPort> port;

// One for each city that the ship calls at. Nothing lasts until the hero leaves it.
class ScenarioPortArrival final : public VoyageCard {
public:
    static constexpr const char* Name = "ScenarioPortArrival";
    ScenarioPortArrival(const SimCompany& ship, const SimPlace& origin)
        : VoyageCard(Name), ship(ship), origin(origin) {}

    // Asked before Tell has drawn a city, or after it found none, this gives an empty string.
    std::string EmojiString() const override { return city ? EmojiHub::EmojiForCountryCode(city->CountryCode) : ""; }

private:
    enum { GET_OFF, STAY };

    SimPlace* DrawCity() const {
        City().RefreshAvailableEmigrationPlaces();
        // A copy, so that the erasing below leaves the city's own list whole. It is taken after
        // the refresh to start from current places.
        std::vector<SimPlace*> cities = City().AvailableEmigrationPlaceArray;
        std::erase_if(cities, [this](const SimPlace* city) {
            // What remains are cities that their own country lists as ports, without the one the
            // ship comes from. If none remain, Tell expects a null pointer from the draw.
            return city == &origin || std::ranges::count(city->Country()->PortCities, city->City) == 0;
        });
        return GameReference::PickRandom(cities);
    }

    void Tell() override {
        city = DrawCity();
        if (!city) {
            BeResult({"No luck"});
            return Say("No ship leaves the port today. You walked home.", "No ship left the port, so I walked home.");
        }
        FadeInFromBlack = true;
        Title = city->Country()->Name;
        NameShip(ship);
        Texts.Set("port", city->Description());
        Say("Your ship has ended up in <port>!", "I ended up in <port>!");
        Show("What will you do?");
        Offer(GET_OFF, "Get off here");
        Offer(STAY, "Stay onboard");
        Earn("acStowaway");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == GET_OFF) {
            Apply({.Happiness = 2});
            Log("I decided to stay in <port>.");
            // The risk is lower ashore than on board. With a wiliness of 50, leaving is caught on
            // rolls under 75 of up to 500, staying on rolls under 100 of up to 300.
            return Land(125 - Hero().Att_wiliness > GetRandomNumber(0, 500));
        }
        Log("I decided to stay on board <ship>.");
        const bool isCaught = 150 - Hero().Att_wiliness > GetRandomNumber(0, 300);
        // Caught on board means being put ashore in this city. Otherwise a new card takes this
        // city as its origin, so the next call is elsewhere, though an earlier port may come up
        // again.
        isCaught ? Land(isCaught) : FollowWith(PortArrival(ship, *city));
    }

    void Land(bool isCaught) {
        // The hero emigrates first, and only then is the new habitat in that city queued, with the
        // capture card after it.
        SimEmigration::TakeHeroTo(*city, EMIGRATION_TYPE::SHIP_STOWAWAY);
        FollowWith(TransitionToNewHabitat(*city->GetAHabitatForType(isCaught ? HABITAT::SHELTER : HABITAT::STREET)));
        if (isCaught) FollowWith(PortCaught(ship));
    }

    // Both are borrowed references, so the ship and the city of origin must outlive the card,
    // which may wait in a chain.
    const SimCompany& ship;
    const SimPlace& origin;
    SimPlace* city = nullptr;
};
const Registered<ScenarioPortArrival> arrival;

class ScenarioPortCaught final : public VoyageCard {
public:
    static constexpr const char* Name = "ScenarioPortCaught";
    explicit ScenarioPortCaught(const SimCompany& ship) : VoyageCard(Name), ship(ship) {}

private:
    void Tell() override {
        Title = "Capture";
        Apply({.Happiness = -4});
        NameShip(ship);
        Say("You have been caught by crew members of <ship>!\n\nThey took you to the local animal shelter!",
            "I was caught by crew members of <ship> and taken to the local shelter!");
    }

    const SimCompany& ship;
};
const Registered<ScenarioPortCaught> caught;

}  // namespace

// Made directly and not by name, because the constructor needs the ship and the origin.
std::shared_ptr<Scenario> PortArrival(const SimCompany& ship, const SimPlace& origin) {
    return std::make_shared<ScenarioPortArrival>(ship, origin);
}

std::shared_ptr<Scenario> PortCaught(const SimCompany& ship) {
    return std::make_shared<ScenarioPortCaught>(ship);
}

}  // namespace Tavrine
