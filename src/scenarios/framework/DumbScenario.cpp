/*
 * Turns rows of the tables into cards and draws one of them for the year. The draw has two stages:
 * a weighted lottery over the rows that fit the hero settles which table has its turn, then
 * TextMemory picks the row from that table. In the card, RefreshScenario finds the persons and
 * animals and fills in the texts, and ChoiceSelected uses what it has left in the fields, so a
 * refresh must come before a choice.
 */
#include "scenarios/framework/DumbScenario.h"

#include "content/YearTexts.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/Now.h"
#include "scenarios/framework/Scenario.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

namespace {

// The type is tested before the downcast, because a static_cast checks nothing itself. A row of
// another type has no person, and FindAnimal works the same way.
SimPerson* FindPerson(const DataDumbScenario& row) {
    if (row.DumbScenarioType != DUMB_SCENARIO_TYPE::HUMAN) return nullptr;
    return Now::Home().GetPersonForDumbScenarioHuman(static_cast<const DataDumbScenarioHuman&>(row));
}

SimSuperPet* FindAnimal(const DataDumbScenario& row) {
    if (row.DumbScenarioType != DUMB_SCENARIO_TYPE::SUPER_PET) return nullptr;
    return Now::Home().GetSuperPetForDumbScenarioSuperPet(static_cast<const DataDumbScenarioSuperPet&>(row));
}

// A universal row needs nobody; the other two fit only while the home has somebody for them.
bool HasSubject(const DataDumbScenario& row) {
    return row.DumbScenarioType == DUMB_SCENARIO_TYPE::UNIVERSAL || FindPerson(row) || FindAnimal(row);
}

// Only the body and the narratives are searched, for the plain token and for the possessive one.
bool SpeaksOfHuman(const DataDumbScenario& row) {
    const auto names = [](const std::string& text) {
        return text.find("<human>") != std::string::npos || text.find("<human-possessive>") != std::string::npos;
    };
    return names(row.Body) ||
           std::any_of(row.ChoiceArray.begin(), row.ChoiceArray.end(),
                       [&](const DataDumbScenarioChoice& choice) { return names(choice.Narrative); });
}

// For "animal" this sets <animal> to "some animal" and <animal-possessive> to "some animal's".
void StandIn(BracketParser& parser, const std::string& token) {
    parser.Set(token, "some " + token);
    parser.Set(token + "-possessive", "some " + token + "'s");
}

// Plays a single row. The card holds the row by reference, so the row must outlive it.
class DumbScenarioCard final : public Scenario {
public:
    explicit DumbScenarioCard(const DataDumbScenario& row) : Scenario("DumbScenario"), row(row) {}

    // All these cards share one class name, so each is recorded under the name of its row, the
    // same that CanBeShown asks the life about.
    std::string RecordedName() const override { return row.FakeClassName(); }
    std::string EmojiString() const override { return row.Emoji; }

    // An earlier card of the year may have taken away whoever this one is about.
    bool StillFits() override { return !PushScenario || HasSubject(row); }

    void RefreshScenario() override {
        Title = row.Title;
        if (!row.ExteriorTitle.empty()) ExteriorTitle = row.ExteriorTitle;
        // This wins over the row's own ExteriorTitle: a universal card is headed by the kind of
        // home.
        if (row.DumbScenarioType == DUMB_SCENARIO_TYPE::UNIVERSAL) ExteriorTitle = Now::Home().TypeString();
        FocusPerson = human = FindPerson(row);
        FocusSuperPet = animal = FindAnimal(row);
        // A row about nobody, or about an animal, may still mention a human, and then the main one
        // is named. FocusPerson was set before and stays null, so that human does not become the
        // card's subject.
        if (!human && SpeaksOfHuman(row)) human = Now::Home().GetMainHuman();

        BracketParser parser;
        parser.Gender = Now::Hero().Gender;
        // Gendered words follow the hero unless the row names its human or its animal and that one
        // was found.
        if (row.GenderBracket == "human" && human)
            parser.Person = human;
        else if (row.GenderBracket == "animal" && animal)
            parser.Gender = animal->Gender;
        if (human) parser.Introduce("human", *human);
        if (animal) parser.Introduce("animal", animal);
        // The makers may look at a row that is about nobody here.
        if (!PushScenario) {
            if (!human) StandIn(parser, "human");
            if (!animal) StandIn(parser, "animal");
        }

        Body = parser.GetParsedBodyString(row.Body);
        if (!row.Cta.empty()) *Body += "\n\n" + row.Cta;
        RandomizeChoices = row.RandomizeChoices;
        // Both lists are emptied first, so that a second refresh does not double the choices.
        ChoiceArray.clear();
        narratives.clear();
        for (const DataDumbScenarioChoice& choice : row.ChoiceArray) {
            // The id is the choice's place in the row and in narratives alike. ChoiceSelected
            // indexes both with it, so it holds even if the choices are shown in another order.
            const int id = static_cast<int>(narratives.size());
            ChoiceArray.push_back({.Id = id, .Title = parser.GetParsedNarrativeString(choice.Choice)});
            narratives.push_back(parser.GetParsedNarrativeString(choice.Narrative));
        }
    }

    void ChoiceSelected(int id, const ScenarioAnswers&) override {
        const DataDumbScenarioChoice& choice = row.ChoiceArray[id];
        SimSuperPetHero& hero = Now::Hero();
        if (choice.HappinessImpact) hero.ImpactHappiness(choice.HappinessImpact);
        if (choice.HealthImpact) hero.ImpactHealth(choice.HealthImpact);
        if (choice.LoveImpact) Now::Home().ImpactAllHumanRelationshipStrengths(choice.LoveImpact);
        if (choice.RespectImpact) hero.ImpactRespect(choice.RespectImpact);
        if (choice.KarmaImpact) hero.ImpactKarma(choice.KarmaImpact);
        if (choice.DisciplineImpact) hero.ImpactDiscipline(choice.DisciplineImpact);
        // The type is tested because human may be just the main human whom the texts mention, and
        // a row that isn't about them must not change that relationship. The animal below needs no
        // such test: it is set only for a row about an animal.
        if (choice.RelationshipImpact && row.DumbScenarioType == DUMB_SCENARIO_TYPE::HUMAN && human) {
            human->ImpactRelationshipStrength(choice.RelationshipImpact);
        }
        if (choice.RelationshipImpact && animal) animal->ImpactRelationshipStrength(choice.RelationshipImpact);
        Life->LifeLog.Log(narratives[id]);
    }

private:
    const DataDumbScenario& row;
    SimPerson* human = nullptr;  // the subject, or whom the texts speak of
    SimSuperPet* animal = nullptr;
    std::vector<std::string> narratives;  // one for each choice of the row
};

}  // namespace

std::shared_ptr<Scenario> DumbScenario(const DataDumbScenario& row) {
    return std::make_shared<DumbScenarioCard>(row);
}

namespace {

// Tests only what the row asks of the hero and the home; whether it was shown before and has a
// subject is left to CanBeShown.
bool FitsHero(const DataDumbScenario& row) {
    const SimSuperPetHero& hero = Now::Hero();
    return row.FitsSpecies(hero.PetType()->SuperPetType) && row.FitsHabitat(Now::Home().HabitatType) &&
           (row.HeroGender == GENDER::BOTH || row.HeroGender == hero.Gender);
}

// A life shows each row once.
bool CanBeShown(const DataDumbScenario& row) {
    return FitsHero(row) && !Now::Life().HasDumbScenarioBeenPresentedBefore(row.FakeClassName()) && HasSubject(row);
}

template <class Row>
std::shared_ptr<Scenario> LongestUnread(const Table<Row>& table) {
    // The result is dereferenced at once, so some row of the table must pass CanBeShown. The
    // caller comes here only after it has seen one of that type pass.
    return DumbScenario(*TextMemory::DrawFitting(table, CanBeShown));
}

}  // namespace

// The table has its turn when a row that was drawn from all of them can be shown. Then it is that row's turn which the
// player hasn't seen for the longest time.
std::shared_ptr<Scenario> DumbScenarioInterface::GetARandomPushDumbScenario() {
    // Each of the three tables is drawn from as often as the others, however many rows it has.
    struct Ticket {
        const DataDumbScenario* Row;
        int Weight;
    };
    std::vector<Ticket> tickets;
    for (const auto type : {DUMB_SCENARIO_TYPE::UNIVERSAL, DUMB_SCENARIO_TYPE::HUMAN, DUMB_SCENARIO_TYPE::SUPER_PET}) {
        const auto rows = DataHub::GetAllDumbScenariosOfType(type);
        for (const DataDumbScenario* row : rows) {
            // The rows of a table share 1'000'000: with 200 rows each weighs 5'000, with 50 rows
            // 20'000. The division is by all rows of the type, so if only 20 of the 50 fit the
            // hero, that table enters with 400'000. An empty table never gets to the division.
            if (FitsHero(*row)) tickets.push_back({row, 1'000'000 / static_cast<int>(rows.size())});
        }
    }
    while (!tickets.empty()) {
        const auto drawn = GameReference::PickWeighted(tickets, &Ticket::Weight);
        // A row that can't be shown loses its ticket and the draw is repeated. Each round thus
        // returns or shortens the list, so the loop ends, and a table whose rows are used up drops
        // out by itself.
        if (!CanBeShown(*drawn->Row)) {
            tickets.erase(drawn);
            continue;
        }
        switch (drawn->Row->DumbScenarioType) {
            case DUMB_SCENARIO_TYPE::UNIVERSAL:
                return LongestUnread(DataHub::DumbScenarioUniversalSet);
            case DUMB_SCENARIO_TYPE::HUMAN:
                return LongestUnread(DataHub::DumbScenarioHumanSet);
            case DUMB_SCENARIO_TYPE::SUPER_PET:
                return LongestUnread(DataHub::DumbScenarioSuperPetSet);
        }
    }
    return nullptr;
}

}  // namespace Tavrine
