// What a long stay at the shelter may come to.
#include <algorithm>

#include "content/HabitatMoves.h"
#include "core/Random.h"
#include "scenarios/framework/ActCard.h"
#include "scenarios/games/Games.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

constexpr OwnAct ON_THE_TABLE[] = {
    {.Id = ACT::URINATE, .Result = "You urinated on <someone-possessive> <part>."},
    {.Id = ACT::SPRAY, .Result = "You sprayed <someone> on <his/her> <part>."},
};

// The back room. Only flight or the worker's pity gets the hero out of it.
class ScenarioShelterEuthanize final : public ActCard {
public:
    static constexpr const char* Name = "ScenarioShelterEuthanize";
    ScenarioShelterEuthanize() : ScenarioShelterEuthanize(false, false) {}
    ScenarioShelterEuthanize(bool postDiscipline, bool postKillingSomeone)
        : ActCard(Name, {}, ON_THE_TABLE), postDiscipline(postDiscipline), postKillingSomeone(postKillingSomeone) {
        OutlastMove();  // animal control is still on its way here
    }

    // After two years, for one whom neither the staff nor the visitors care for.
    static bool ScenarioIsEligibleForRandomPush() {
        if (!Now::IsAt(HABITAT::SHELTER)) return false;
        const auto& moves = Now::Life().Past.HabitatTransitionHistoryArray;
        // With no move on record the hero has been here since age 0. A last move at 12 and an age
        // of 22 give 10 age-ups.
        const int ageUpsHere = Now::Hero().Age - (moves.empty() ? 0 : moves.back().HeroAgeAtTransition);
        // For 10 age-ups and an attention of 30 the sum is 100 - 30 + 100 = 170, which succeeds on
        // rolls under 170 of up to 1000. Each further age-up adds 10.
        return ageUpsHere > 7 && Now::Home().GetAverageHeroRelationshipStrengthAndIncludeAnimals(false) < 40 &&
               100 - Now::Hero().Att_attention + 10 * ageUpsHere > GetRandomNumber(0, 1000);
    }

    // Somebody has to be left to do it, and nobody does it to the young.
    bool StillFits() override {
        return Home().HabitatType == HABITAT::SHELTER && Home().GetMainHuman() && Hero().IsGrownUp();
    }

private:
    // Chosen hands other ids on to ActCard, so no act offered on this card may have the id 0.
    static constexpr int ESCAPE = 0;

    void Tell() override {
        About(Home().GetMainDisciplinarianHuman());
        ExteriorTitle = "Shelter";
        Title = "Euthanasia";
        FocusMood = SCENARIO_MOOD::SAD;
        const bool isVolunteer = Subject().Person->HumanType == HUMAN_TYPE::SHELTER_VOLUNTEER;
        Texts.Set("end", isVolunteer ? "be euthanized" : "euthanize <you/me>");  // no volunteer does it
        Say("<someone> has taken you into the back room to <end>.", "<someone> took me into the back room to <end>!");
        Texts.SetWhenAsked("smell", Homes::SmellOfOwnKind);
        Show(Homes::Color(DataHub::GetShelterEuthanizesHeroColor(HeroSpecies(), Arg::IsPunishment{postDiscipline},
                                                                 Arg::HasKilled{postKillingSomeone})));
        Ask("What will you do?");
        OfferAct(ACT::ATTACK);
        Offer(ESCAPE, "Try to escape onto the street");
        OfferOneOf(AGGRESSIVE_ACTS);
        OfferOneOf(SUBMISSIVE_ACTS);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        // Charged for any choice, before its outcome is known. BeSpared later gives the same 5
        // back.
        Apply({.Happiness = -5});
        id == ESCAPE ? FollowWith(GameEscapeShelter(true)) : ActCard::Chosen(id, answers);
    }

    void Acted(const Act& act) override {
        if (act.Id == ACT::ATTACK) {
            // An attack leaves at once, so neither pity nor EndLife below applies; what comes of
            // it is up to the attack card.
            return FollowWith(
                CustomAttackOnPerson(*Subject().Person, CUSTOM_ATTACK_PERSON_SITUATION::EUTHANASIA_BACK_ROOM));
        }
        // A score of 8 counts as 5, which limits the gains and matches the top of the first roll
        // in StirsPity. Negative scores pass uncapped.
        const int score = std::min(act.Score, 5);
        if (score < 0) {
            Narrate(act, {"Going down swinging!", "Not if I can help it!", "Try! I dare ya!", "It's me or you now",
                          "Getting primal"});
            Apply({.Discipline = score, .Karma = score, .Someone = score});
        } else {
            Narrate(act, {"I'm sweet tho", "Let's make a deal, pal", "I'm still cute, look!", "*Initiate sad eyes*",
                          "You want me to beg??"});
            // A zero is told as pleading but changes no trait.
            if (score > 0) Apply({.Discipline = score, .Karma = score});
        }
        // Only a positive score gets to the rolls. At zero or below the test stops there and the
        // hero dies.
        score > 0 && StirsPity(score) ? BeSpared() : EndLife(SUPER_PET_DEATH_TYPE::EUTHANIZE);
    }

    // For a killer there is hardly any, unless it is very wily.
    bool StirsPity(int score) const {
        // At a wiliness of 80 a killer succeeds on rolls under 80 of up to 1000, others on the
        // same rolls of up to 125. From 95 on a killer is judged like the rest.
        const int hardness = postKillingSomeone && Hero().Att_wiliness < 95 ? 1000 : 125;
        // Both rolls must succeed. A score of 5 can't fail the first, while a score of 1 passes on
        // 0 and 1 only.
        return score >= GetRandomNumber(0, 5) && Hero().Att_wiliness > GetRandomNumber(0, hardness);
    }

    void BeSpared() {
        Apply({.Happiness = 5, .Someone = 4});
        Texts.Set("mercy", OneOf({"mercy", "pity"}));
        FollowWithNews({"A miracle!", "PHEW!", "Oh sweet lord-", "Too close for comfort"},
                       "<someone> took <mercy> on you and spared you from euthanasia!");
        Log("<he/she> took <mercy> on me and spared my life!");
    }

    // postDiscipline changes only the line about the shelter that Tell shows, whereas
    // postKillingSomeone also makes pity rarer in StirsPity.
    const bool postDiscipline, postKillingSomeone;
};
const Registered<ScenarioShelterEuthanize> euthanize;

class ScenarioShelterRiotOpportunity final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioShelterRiotOpportunity";
    ScenarioShelterRiotOpportunity() : HomeCard(Name) {}

    // Once in a life, and only for a hero that hasn't thought of it by itself.
    static bool ScenarioIsEligibleForRandomPush() {
        // Merely being shown counts, so declining uses up the chance as well. An earlier riot game
        // in this life, however it was started, rules the card out too.
        return Now::IsAt(HABITAT::SHELTER) && Now::Life().PresentedCountForScenario(Name) == 0 &&
               Now::Life().PresentedCountForScenario("ScenarioGameRiot") == 0;
    }

private:
    enum { RIOT, DECLINE };

    void Tell() override {
        ExteriorTitle = "Shelter";
        Title = "Riot";
        Show(
            "The animals at the shelter are getting restless and you're thinking that you might be able to incite a "
            "riot.\n\nWhat will you do?");
        Offer(RIOT, "Try to start a riot");
        Offer(DECLINE, "No, I have a bad feeling about it");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        // The return keeps the discipline and the log entry below for a hero that declines.
        if (id == RIOT) return FollowWith(ScenarioRegistry::Make("ScenarioGameRiot"));
        Apply({.Discipline = 2});
        Log("I had an opportunity to start a riot at the animal shelter but I decided against it.");
    }
};
const Registered<ScenarioShelterRiotOpportunity> riot;

}  // namespace

// For callers that know what led up to it. Both flags are const members, so they have to be given
// when the card is made.
std::shared_ptr<Scenario> ShelterEuthanize(bool postDiscipline, bool postKillingSomeone) {
    return std::make_shared<ScenarioShelterEuthanize>(postDiscipline, postKillingSomeone);
}

}  // namespace Tavrine
