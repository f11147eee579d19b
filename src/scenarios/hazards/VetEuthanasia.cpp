// The vet finds the hero too ill or too old. Only an escape saves it now.
#include <algorithm>
#include <functional>

#include "content/Fate.h"
#include "scenarios/games/Games.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/hazards/Vet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {
namespace {

using enum CUSTOM_ATTACK_PERSON_SITUATION;

// The gentle end. Tell shows what the hero gives and what it gets back, and the life ends when the
// card is closed, so the scene can be read first.
class ScenarioVetEuthanasiaShowLove final : public VetCard {
public:
    static constexpr const char* Name = "ScenarioVetEuthanasiaShowLove";
    explicit ScenarioVetEuthanasiaShowLove(SimPerson& person) : VetCard(Name, person) {}

private:
    void Tell() override {
        BeResult({"Goodbye", "Forever in my heart", "We'll meet again", "I'll be waiting", "Thank you for everything",
                  "Our last moments"});
        const HABITAT home = Home().HabitatType;
        const auto* given = DataHub::GetFinalMomentsLoveOutbound(HeroSpecies(), home);
        // Either lookup may find nothing. Each has its own plain sentence to fall back on, so the
        // scene is complete even with both missing.
        const auto* returned = DataHub::GetFinalMomentsLoveInbound(HeroSpecies(), Arg::Love{LoveOfALifetime()}, home);
        Show(given ? given->FeedbackString : "You lay down next to <human>.");
        Show(returned ? returned->FeedbackString : "<he/she> stayed.");
        Log("I spent the final moments of my life showing love to <someone>.");
    }

    // Love per year of life, which picks the answer the hero gets. A total of 600 at age 12 gives
    // 50. In the first year the age is 0, and the lower bound of 1 keeps the division possible.
    float LoveOfALifetime() const { return Life->CumulativeAttLove / std::max(Hero().Age, 1); }

    void Closed() override { EndLife(SUPER_PET_DEATH_TYPE::EUTHANIZE); }
};
const Registered<ScenarioVetEuthanasiaShowLove> farewell;

// Follows when the hero accepts its fate. What the person gets is the last choice left, and the
// escape offered on the card before is gone.
class ScenarioVetEuthanasiaBackRoom final : public VetCard {
public:
    static constexpr const char* Name = "ScenarioVetEuthanasiaBackRoom";
    explicit ScenarioVetEuthanasiaBackRoom(SimPerson& person) : VetCard(Name, person) {}

private:
    enum { SHOW_LOVE, IGNORE, ATTACK };

    void Tell() override {
        MeetAndLookAt(person);
        Title = "Final Moments";
        FocusMood = SCENARIO_MOOD::SAD;
        Say("You have been taken into the back room with <person> while <vet> prepares your euthanasia.",
            "I was given an opportunity to spend my final moments with <person>.");
        Ask("How will you spend your final moments with <person>?");
        Offer(SHOW_LOVE, "Show <him/her> love");
        Offer(IGNORE, "Ignore <him/her>");
        Offer(ATTACK, "Attack <him/her>");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == SHOW_LOVE) FollowWith(std::make_shared<ScenarioVetEuthanasiaShowLove>(person));
        // Nothing more is shown for this choice, so the life ends at once. With love it is left to
        // the farewell card to end it.
        if (id == IGNORE) {
            Log("I looked past <him/her>.");
            EndLife(SUPER_PET_DEATH_TYPE::EUTHANIZE);
        }
        if (id == ATTACK) FollowWith(CustomAttackOnPerson(person, EUTHANASIA_BACK_ROOM));
    }
};
const Registered<ScenarioVetEuthanasiaBackRoom> backRoom;

// VetGoesOn makes this card by its name when the clinic recommends euthanasia. Tell finds one
// reason, a grave disease before old age before the vet's own dislike, and each choice leads to
// another scene.
class ScenarioVetEuthanasia final : public VetCard {
public:
    static constexpr const char* Name = "ScenarioVetEuthanasia";
    explicit ScenarioVetEuthanasia(SimPerson& person) : VetCard(Name, person) {}

private:
    enum { ACCEPT, ESCAPE, ATTACK };

    void Tell() override {
        MeetAndLookAt(Vet());
        ExteriorTitle = "Vet";
        Title = "Euthanasia";
        // Noted when the advice is given, not when it is carried out. A hero that gets away and
        // comes back therefore finds its anxiety at 95 or more in ScenarioVetClinic.
        Clinic().AgeAtLastEuthanizeRecommendation = Hero().Age;

        Diagnosis diagnosis = Examine();
        const bool isGrave = std::ranges::any_of(diagnosis.All(), &SimSuperPetDisease::IsGrave);
        // Old age is named only when no disease is grave, so the hero hears one reason and not
        // two.
        const bool isOld = !isGrave && Clinic().AgeAtLastEuthanizeForOldAgeRecommendation != 0;
        if (isGrave) {  // then the rest isn't worth mentioning
            // Both lists are thinned in place, which is why the diagnosis isn't const. SayFindings
            // then speaks of the grave diseases alone.
            for (Diseases* diseases : {&diagnosis.New, &diagnosis.Known})
                std::erase_if(*diseases, std::not_fn(&SimSuperPetDisease::IsGrave));
        }
        isOld ? Say("<vet> has diagnosed you with old age.", "<vet> diagnosed me with old age.")
              : SayFindings(diagnosis);
        // With a finding in the Body the vet has been named already and a pronoun will do. Without
        // one this is the first sentence and has to name the vet.
        Texts.Set("who", Body ? "<he/she>" : Phrase("<vet>"));
        // Where the hero gives no reason, the vet is one.
        const bool isCruel = !isGrave && !isOld && Vet().Att_kindness == 0;
        Texts.Set("why", isCruel ? "does not like animals and" : "");
        Say("<who> <why> has recommended that you be euthanized!", "<who> <why> wanted to euthanize me!");

        Ask("What will you do?");
        Offer(ACCEPT, "Accept my fate gracefully");
        Offer(ESCAPE, "Try to escape onto the street");
        Offer(ATTACK, "Attack the vet");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        // Stands before the choices because the advice hurts the same whichever is taken.
        Apply({.Happiness = -5});
        if (id == ACCEPT) FollowWith(std::make_shared<ScenarioVetEuthanasiaBackRoom>(person));
        if (id == ESCAPE) FollowWith(GameEscapeVet(person, VET_ESCAPE::BEFORE_EUTHANASIA));
        if (id == ATTACK)
            FollowWith(CustomAttackOnPerson(Vet(), VET_BEFORE_EUTHANASIA, {.AccompanyingPerson = &person}));
    }
};
const Registered<ScenarioVetEuthanasia> euthanasia;

}  // namespace
}  // namespace Tavrine
