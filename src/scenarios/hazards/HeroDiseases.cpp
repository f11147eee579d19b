// What the hero notices of its own diseases. The disease itself has come or gone before the card is made.
#include "content/DogsAndCats.h"
#include "content/Rows.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "emoji/HealthEmoji.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
using SymptomRow = DataSuperPetDiseaseSymptomScenario;
// Called directly, it gives one row or null; its All() gives every row for the same arguments.
// Both ways are used below.
const auto& Symptoms = DataHub::GetSuperPetSymptomForSuperPetTypeAndDiseaseAndIsSupplementary;

// A score of 2 is an ailment, 3 an illness and 4 a disease. Both cards use the word as their outer
// title.
const char* KindOfDisease(const DataSuperPetDiseaseType& type) {
    return type.HealthImpactScore < 3 ? "Ailment" : type.HealthImpactScore == 3 ? "Illness" : "Disease";
}

// A disease that nobody has named yet shows one symptom after the other. When it has no new one left, it is named.
class ScenarioDiseaseContract final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioDiseaseContract";
    // The disease is held by reference, not copied, so what the card changes in it lasts beyond
    // the card, and StillFits can find it by its address.
    explicit ScenarioDiseaseContract(SimSuperPetDisease& disease) : StoryCard(Name), disease(disease) {
        ColorScheme = SCENARIO_COLOR_SCHEME::DISEASE;
    }

    // An earlier card may have brought the cure.
    bool StillFits() override { return disease.DiseaseType() && std::ranges::count(Life->DiseaseArray, &disease) > 0; }
    // Until Tell() has drawn a symptom, and whenever the card names the disease, the emoji is that
    // of the disease.
    std::string EmojiString() const override {
        return symptom ? EmojiHub::EmojiForSuperPetSymptomScenario(*symptom)
                       : EmojiHub::EmojiForSuperPetDiseaseType(Type());
    }

private:
    enum { IGNORE, ACT_SICK };

    void Tell() override {
        // Null has two meanings here, a disease already diagnosed or one with no new symptom left,
        // and both lead to the name. The member is kept because the emoji and Concern() read it
        // later.
        symptom = disease.IsUndiagnosed ? SufferFromNewSymptom() : nullptr;
        symptom ? TellSymptom() : TellName();
        // Stands outside both branches, so rabies counts from its first symptom on, even while the
        // player doesn't know its name.
        if (Type().IsRabies()) Earn("acRabiesGet");
    }

    void TellSymptom() {
        ExteriorTitle = "Symptom";
        Title = GameReference::CapitalizeAllMajorWordsInString(symptom->GetShortName());
        std::string text = symptom->Scenario;
        // A second symptom is tried half the time for an ailment and three times in four for
        // anything graver.
        if (GetRandomNumber(0, 100) < (Type().HealthImpactScore < 3 ? 50 : 75)) {
            // Any symptom. An old one counts once more, and isn't told again.
            const SymptomRow* second = Symptoms(HeroSpecies(), &Type(), Arg::IsSupplementary{false});
            // The draw may find nothing or hit the symptom just told; then the card stays with
            // one.
            if (second && second->Symptom != symptom->Symptom) {
                // This has to be asked before the symptom is added below, or it would look like an
                // old one every time and its text would be left out.
                if (!disease.HasAlreadySufferedFromSymptom(second->Symptom))
                    text += "\n\n" + DataHub::GetSymptomScenario(HeroSpecies(), second->Symptom)->Scenario;
                disease.SufferedSymptomArray.push_back(second->Symptom);
            }
        }
        // Only the first symptom reaches the log; the second stands in the card's text alone.
        Say(text, symptom->LogVersion);
        BarGraphArray = {{"Your Concern", Concern(), BAR_GRAPH_COLOR_SCHEME::ALL_RED}};
        // On the street the card ends here, without the question and the two choices.
        if (Home().HabitatType == HABITAT::STREET) return;
        Ask("What will you do?");
        Offer(IGNORE, "It doesn't bother me");
        Offer(ACT_SICK, "Act sick to get attention");
    }

    void TellName() {
        // From now on a card for this same disease goes straight to its name and draws no more
        // symptoms.
        disease.IsUndiagnosed = false;
        ExteriorTitle = KindOfDisease(Type());
        Title = GameReference::CapitalizeString(Type().Name);
        if (Type().IsRabies())
            Say("You have been infected with rabies!", "I was infected with rabies!");
        else
            Say("You are suffering from " + disease.Description() + ".",
                "I am suffering from " + disease.Description() + ".");
    }

    // One that this disease has not shown yet, the typical ones first; null when there is none left.
    const SymptomRow* SufferFromNewSymptom() {
        std::vector<const SymptomRow*> rows = Symptoms.All(HeroSpecies(), &Type(), Arg::IsSupplementary{false});
        // The array also holds the second symptoms that TellSymptom added, so these are no longer
        // new either.
        std::erase_if(rows,
                      [this](const SymptomRow* row) { return disease.HasAlreadySufferedFromSymptom(row->Symptom); });
        // Must come before the draw, whose result is dereferenced at once.
        if (rows.empty()) return nullptr;
        const SymptomRow* drawn = *GameReference::PickWeighted(
            rows, [this](const SymptomRow* row) { return DataHub::SymptomTickets(*row, &Type()); });
        // Noted as soon as it is drawn, so that the next card for this disease can't draw it as
        // new again.
        disease.SufferedSymptomArray.push_back(drawn->Symptom);
        // The drawn row only settles which symptom it is. The texts come from the row for the
        // species and that symptom, as they do for a second symptom.
        return DataHub::GetSymptomScenario(HeroSpecies(), drawn->Symptom);
    }

    // The cleverer the hero, the closer it comes to the truth.
    float Concern() const {
        // The symptom's own score weighs twice as much as the disease's. An impact of 3 and a
        // concern of 4 give 11 / 3 * 20, about 73. It needs a symptom, so only TellSymptom may
        // call it.
        const float truth = (Type().HealthImpactScore + 2 * symptom->ConcernScore) / 3.0f * 20;
        const int error = Hero().Att_intelligence < 25 ? 25 : Hero().Att_intelligence < 75 ? 10 : 5;
        // With an intelligence of 50 the error is 10, so a truth of 73 shows as something from 63
        // to 82. The clamp keeps the bar between 5 and 100.
        return std::clamp(truth - error + GetRandomNumber(0, 2 * error), 5.0f, 100.0f);
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        // Ignoring it costs discipline but doesn't end the matter: somebody may still notice
        // below.
        if (id == IGNORE) {
            Apply({.Discipline = -2});
            Log("I didn't let it bother me.");
        }
        SimPerson* person = WhoNotices();
        if (!person) {
            // Unnoticed, only a hero that acts sick gets another card; for one that ignores it the
            // story is over.
            if (id == ACT_SICK) FollowWith(ScenarioRegistry::Make("ScenarioActSick"));
            return;
        }
        // The card was made without a subject, so the person must be set before the texts with
        // <someone> are used.
        About(person);
        Log("<someone> detected that I am suffering from something.");
        FollowWith(VetClinic(*person, false));
        Result({"True love", "Are you an... angel?", "My knight in shining armor", "Networking saved me", "A kind soul",
                "There's good in this world"},
               "<someone> can tell you are suffering and is taking you to the vet to get checked out.");
    }

    // The grown-up who cares most, if that is enough.
    SimPerson* WhoNotices() const {
        const auto care = [](const SimPerson* person) {
            return person->Att_kindness + person->HeroRelationshipStrength;
        };
        SimPerson* caring = nullptr;
        for (SimPerson* person : Home().GetAllAliveHumans()) {
            // Children and the unkind are passed over however fond they are of the hero.
            if (person->Age < ADULT_AGE || person->Att_kindness < 25) continue;
            // Only a greater sum replaces the one found so far, so among equals the first in the
            // list stays.
            if (!caring || care(person) > care(caring)) caring = person;
        }
        if (!caring || GameManager::DevMode) return nullptr;  // the makers want to see the card for acting sick
        const bool inHousehold = Home().HabitatType == HABITAT::HOUSEHOLD;
        // Half the sum is the mean of the two values. A kindness of 60 and a relationship of 50
        // give 55.
        const float attention = care(caring) / 2;
        const float enough = inHousehold ? 70 : 85;
        // Above the bar no luck is needed, and great kindness alone is enough, even with a poor
        // relationship.
        if (attention > enough || caring->Att_kindness > enough) return caring;
        // An attention of 55 notices 55 times in 100 in a household, but only 55 times in 150
        // elsewhere.
        return attention > GetRandomNumber(0, inHousehold ? 100 : 150) ? caring : nullptr;
    }

    // Dereferences without asking; StillFits has to have found a type first.
    const DataSuperPetDiseaseType& Type() const { return *disease.DiseaseType(); }

    SimSuperPetDisease& disease;
    const SymptomRow* symptom = nullptr;
};
const Registered<ScenarioDiseaseContract> contract;

class ScenarioDiseaseCure final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioDiseaseCure";
    explicit ScenarioDiseaseCure(SimSuperPetDisease& disease) : StoryCard(Name), disease(disease) {
        ColorScheme = SCENARIO_COLOR_SCHEME::DISEASE;
    }

    bool PreventRandomPushAfterScenario() const override { return false; }
    // Unlike the card for falling ill, it doesn't look for the disease in the life's list, since a
    // cured one has already gone from there.
    bool StillFits() override { return disease.DiseaseType(); }

private:
    void Tell() override {
        ExteriorTitle = KindOfDisease(*disease.DiseaseType());
        Title = "Cured";
        Say("You are no longer suffering from " + disease.Description() + ".",
            "I was cured of " + disease.Description() + ".");
    }

    // The attributes come back when the card closes, not with the cure itself. Whoever cures a
    // disease must therefore also show this card.
    void Closed() override { Hero().RestoreAttributesAfterCureFromDisease(disease); }

    SimSuperPetDisease& disease;
};
const Registered<ScenarioDiseaseCure> cure;

}  // namespace

std::shared_ptr<Scenario> DiseaseContract(SimSuperPetDisease& disease) {
    return std::make_shared<ScenarioDiseaseContract>(disease);
}
std::shared_ptr<Scenario> DiseaseCure(SimSuperPetDisease& disease) {
    // The card refers to the caller's disease and doesn't own it, so the object must outlast the
    // card even though the hero is cured.
    return std::make_shared<ScenarioDiseaseCure>(disease);
}

}  // namespace Tavrine
