/*
 * Plays the life of a pet's owner to its end without a player and prints it year by year.
 * PrintBiography builds a life and a household, and takes the first human there as the owner.
 * TellPast runs the planned events up to the present age through a Past, which counts weddings,
 * children and promotions, so events must reach it once and in order of age. LiveYear then ages
 * the family until the owner dies, with a report at round ages. The life is set in GameManager
 * before the household is made and dropped there at the end.
 */
#include "Biography.h"

#include <algorithm>
#include <cstdio>
#include <string>

#include "content/Work.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/SavedFiles.h"
#include "core/text/English.h"
#include "meta/GameVars.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimCar.h"
#include "world/people/SimDisease.h"
#include "world/people/SimHouse.h"
#include "world/people/SimLoan.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/telling/BracketParser.h"
#include "world/telling/Money.h"

using namespace Tavrine;
using GameReference::CurrencyStringForAmount;
using GameReference::Fill;

namespace {

void Tell(int age, const std::string& text) {
    if (!text.empty()) std::printf("%3d  %s\n", age, text.c_str());
}

void Note(const char* heading, const std::string& text) {
    std::printf("       %-10s %s\n", heading, text.c_str());
}

// "Ann Oak (41, nurse)"
std::string Short(const SimPerson& person) {
    return Fill("{0} ({1}, {2})", {person.Name.FullName(), std::to_string(person.Age),
                                   person.Alive ? person.DescriptiveOccupationString() : "dead"});
}

// ---- Before the hero came

// A plan keeps what happened when, but not with whom or as what: that follows from the order of the person's own lists.
class Past {
public:
    // Former spouses come first and the present one last, so the first wedding belongs to partner
    // 0 and the second to partner 1. Keeps references to the person and its script, so it must not
    // outlive them.
    explicit Past(const SimPerson& person) : person(person), plan(*person.Script), partners(person.ExSpouseArray) {
        if (person.Spouse) partners.push_back(person.Spouse);
    }

    std::string Sentence(const SimDestinyEvent& event) {
        using enum DESTINY_YEAR_TYPE;
        const int yearsAgo = person.Age - event.Age;
        switch (event.Type) {
            case JOB_START:
                return "Started as " + JobTitle() + ".";
            case JOB_PROMOTION:
                // Counted before the title is looked up: the job starts with title 0, and the
                // first promotion gives title 1.
                promotions++;
                return "Was promoted to " + JobTitle() + ".";
            case MILITARY_PROMOTION:
                promotions++;
                return "Was promoted to " + Rank() + ".";
            case WEDDING:
                return "Married " + Then(*partners.at(weddings++), yearsAgo) + ".";
            case DIVORCE:
                // The wedding has already moved the count on, so the partner of the last wedding
                // is one back. A divorce without a wedding before it makes at() throw.
                return "Divorced " + partners.at(weddings - 1)->Name.FullName() + ".";
            case MARRIAGE_NAME_CHANGE:
                return "Took the spouse's name.";
            case BABY: {
                const SimPerson& child = *person.ChildArray.at(children++);
                return child.WasAdopted ? "Adopted " + Then(child, yearsAgo) + "."
                                        : "Had a child, " + child.NameAtBirth.FullName() + ".";
            }
            default:
                return WithoutSubject(plan.TellEvent(event, "-"));
        }
    }

private:
    // Cuts up to the first space: "- moved away." becomes "Moved away." Without a space, npos + 1
    // is 0 and the whole sentence stays.
    static std::string WithoutSubject(std::string_view sentence) {
        return GameReference::CapitalizeFirstLetterOfSentenceString(sentence.substr(sentence.find(' ') + 1));
    }

    // Age stops at death, so the years since are added before going back. Somebody who died at 60
    // five years ago was 45 at a wedding 20 years ago.
    static std::string Then(const SimPerson& other, int yearsAgo) {
        return other.Name.FullName() + ", then " + std::to_string(other.Age + other.YearsSinceDeath - yearsAgo);
    }

    std::string JobTitle() const {
        const std::vector<std::string>& titles = plan.Career()->SeniorityTrackArray;
        return titles.empty() ? plan.CareerName : titles.at(promotions);
    }

    std::string Rank() const {
        return DataHub::GetMilitaryRankStringForRankAndStatusAndBranchAndUseShorthand(
            1 + promotions, plan.MilitaryStatus, plan.MilitaryBranch, false);
    }

    const SimPerson& person;
    const SimThirdPersonScript& plan;
    std::vector<SimPerson*> partners;
    int weddings = 0, children = 0, promotions = 0;
};

void TellPast(const SimPerson& person) {
    Tell(0, Fill("{0} was born in {1}.", {person.NameAtBirth.FullName(), person.PlaceOfBirth->Description()}));
    // A copy, so that sorting leaves the script's own list alone. The sort is stable: a wedding
    // and a name change at the same age keep their order.
    std::vector<SimDestinyEvent> events = person.Script->DestinyEventArray;
    std::ranges::stable_sort(events, {}, &SimDestinyEvent::Age);
    Past past(person);
    for (const SimDestinyEvent& event : events) {
        // Later events are still plans and must not reach Past, where they would move the
        // counters.
        if (event.Age <= person.Age) Tell(event.Age, past.Sentence(event));
    }
}

// ---- With the hero

void TellHowThingsStand(const SimPerson& person, const SimHabitatHousehold& home) {
    Note("is", person.HumanString() + ", " + person.OccupationString());
    Note("money", Fill("earns {0}, spends {1}, has {2}", {CurrencyStringForAmount(person.Script->GetAnnualIncome()),
                                                          CurrencyStringForAmount(person.AnnualCostOfLiving()),
                                                          CurrencyStringForAmount(person.Assets->BankBalance)}));
    if (home.House) Note("lives in", home.House->Description());
    for (const SimHouse* house : person.Assets->HouseArray) {
        const std::string debt = house->Mortgage ? ", owes " + CurrencyStringForAmount(house->Mortgage->Balance) : "";
        Note("owns", house->Description() + debt);
    }
    for (const SimCar* car : home.CarArray)
        Note("drives", car->GenericDescriptionString() + " (" + std::to_string(car->Age) + ")");
    if (person.Spouse) Note("spouse", Short(*person.Spouse));
    for (const SimPerson* child : person.ChildArray) Note("child", Short(*child));
    for (const SimDisease* disease : person.Script->DiseaseArray) Note("has", disease->Description());

    char attributes[200];
    std::snprintf(
        attributes, sizeof attributes,
        "happiness %.0f, health %.0f, intelligence %.0f, looks %.0f, kindness %.0f, craziness %.0f, stress %.0f",
        person.Att_happiness, person.Att_health, person.Att_intelligence, person.Att_appearance, person.Att_kindness,
        person.Att_craziness, person.CurrentStress());
    Note("feels", attributes);
}

// A birthday for everybody in the family, and four quarters for the house and the cars. No card is played.
void LiveYear(Life& life, SimPerson& owner, SimHabitatHousehold& home) {
    // Gathered before anybody ages or dies, with the owner in front. Of the former spouses only
    // the dead are taken in, to count their years.
    std::vector<SimPerson*> family = {&owner};
    if (owner.Spouse) family.push_back(owner.Spouse);
    family.insert(family.end(), owner.ChildArray.begin(), owner.ChildArray.end());
    for (SimPerson* former : owner.ExSpouseArray) {
        if (!former->Alive) family.push_back(former);
    }

    const int age = owner.Age + 1;
    for (SimPerson* person : family) {
        if (!person->Alive) {
            person->IncrementYearsSinceDeath();
            continue;
        }
        // Emptied before each birthday, so that only the lines it brings are printed.
        life.LifeLog = {};
        person->IncrementAge();
        for (const std::string& line : life.LifeLog.LogArray) Tell(age, line);

        // Death comes on the birthday that reaches the planned age: with 80 planned, somebody
        // turning 79 goes on, and turning 80 dies.
        if (person->Age < person->Script->Death.AgeAtDeath) continue;
        person->Die();
        const std::string death = FillPronoun(person->Script->Death.DescriptiveSentence, Short(*person));
        Tell(age, BracketParser().GetParsedBodyString(death));
        home.RefreshHabitatAfterHumanDeath();
        if (person == &owner) return;
    }
    if (owner.Script->IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE::DIVORCE))
        owner.Script->SetupFutureLoveLifeAndIncludeBabies(true);

    // The hero stays five years old, or it would outlive the owner and house prices would run away with its age.
    for (const int heroAge : {21, 22, 23, 20}) {
        // Ages count quarters, so 20 is five years. The last of the four rounds sets 20 again,
        // which leaves the hero as it was.
        life.Hero->Age = heroAge;
        home.IncrementAge();
    }
}

}  // namespace

void PrintBiography(uint64_t seed, const std::filesystem::path& folder) {
    SavedFiles::UseFolder(folder);
    GameReference::SeedRandom(seed);
    // Gives 4 to 7: seed 10 leaves 2, so six lives.
    GameManager::Vars().LivesStarted = static_cast<int>(4 + seed % 4);  // first lives never see the wide world
    const auto life = std::make_shared<Life>();
    GameManager::Inst().Life = life;
    life->SetupNewRandomHero();
    life->Hero->Age = 20;

    SimPlace& city = *life->Hero->PlaceOfResidence;
    auto& home = static_cast<SimHabitatHousehold&>(*city.CreateNewHabitatOfType(HABITAT::HOUSEHOLD));
    home.SetupForHeroType(SUPER_PET_TYPE::DOG);
    life->Habitat = &home;
    SimPerson& owner = *home.HumanArray.front();

    TellPast(owner);
    Tell(owner.Age, "The hero moves in, in " + city.Description() + ". From here on its log tells the story.");
    TellHowThingsStand(owner, home);
    while (owner.Alive) {
        LiveYear(*life, owner, home);
        // Skips the report unless the owner has just reached a round age such as 40 or 50, and
        // leaves it out when that birthday was the last.
        if (owner.Age % 10 != 0 || !owner.Alive) continue;
        Tell(owner.Age, "How things stand:");
        TellHowThingsStand(owner, home);
    }
    // Drops the game's hold on the life, so that it can end with the local pointer on return.
    GameManager::Inst().Life = nullptr;
}
