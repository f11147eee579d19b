// The front door stands open, and the hero may bolt.
#include "content/Edition.h"
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/games/Games.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// ---- How the run ends

// After a share it may come late, when the life is over or another has begun.
class RunEndCard : public HomeCard {
public:
    bool StillFits() override { return HomeCard::StillFits() && Hero().Alive && Life == GameManager::Inst().Life; }

protected:
    using HomeCard::HomeCard;
};

class ScenarioEscapeOpportunitySuccess final : public RunEndCard {
public:
    static constexpr const char* Name = "ScenarioEscapeOpportunitySuccess";
    ScenarioEscapeOpportunitySuccess() : RunEndCard(Name) {}

private:
    void Tell() override {
        // Taken before anything else happens, so the happiness and the achievements below go by
        // the place the hero is leaving, whatever the steps between do to Home().
        const HABITAT from = Home().HabitatType;
        BeDeed({"Welp, that was easy", "& just like that-", "I'm a goner", "Turned the jets on", "Secret agent who?"});
        Say("<you/I> escaped from " + Homes::Called(Home()) + "!");
        if (from == HABITAT::SHELTER) Apply({.Happiness = 4});
        Apply({.Everybody = -4});
        FollowWith(TransitionToNewHabitat(Homes::AnyStreet()));
        if (from == HABITAT::HOUSEHOLD) Earn("acEscapeHome");
        if (from == HABITAT::SHELTER) Earn("acEscapeShelter");
        if (from == HABITAT::PET_STORE) Earn("acEscapePetStore");
    }
};
const Registered<ScenarioEscapeOpportunitySuccess> success;

class ScenarioEscapeOpportunityFail final : public RunEndCard {
public:
    static constexpr const char* Name = "ScenarioEscapeOpportunityFail";
    ScenarioEscapeOpportunityFail() : RunEndCard(Name) {}

private:
    static constexpr int OFFENSE = 3;

    void Tell() override {
        BeDeed({"Fat footed", "Sneaky, like a rhino", "It was a good try", "I was closing the door-"});
        Say("You were caught trying to escape!", "I was caught trying to escape!");
        SimPerson* const judge = Home().GetMainDisciplinarianHuman();
        // A home may have nobody who disciplines, so judge can be null. Then, or when the judge
        // lets it pass, this card does nothing beyond telling of the failure.
        if (judge && judge->WillDisciplineHeroForOffenseScore(OFFENSE)) AnswerTo(judge, OFFENSE, "trying to escape");
    }
};
const Registered<ScenarioEscapeOpportunityFail> fail;

// Both ways to run end in the same two cards: a free run passes the result of its roll, and
// RunByShare makes one of each.
std::shared_ptr<Scenario> EndOfRun(bool getsOut) {
    return ScenarioRegistry::Make(getsOut ? ScenarioEscapeOpportunitySuccess::Name
                                          : ScenarioEscapeOpportunityFail::Name);
}

// ---- The chance

bool CanShare() {
    return GameManager::Inst().Services->IsIncentivizedShareAvailable();
}

// It waits behind whatever the player has begun in the meantime.
void ShowLast(std::shared_ptr<Scenario> card) {
    ScenarioChain& chain = GameManager::Inst().Chain;
    // Returning here matters, as there is no current card to append to. Otherwise the new card
    // goes behind the last one queued: with A showing and B to follow, the order becomes A, B,
    // card.
    if (!chain.Current()) return chain.ShowScenario(std::move(card));
    chain.Current()->LastOfChain().FollowWith(std::move(card));
}

// The run may be paid for by telling a friend of the game: a share that is sent gets the hero out.
class OpenDoorCard : public HomeCard {
protected:
    using HomeCard::HomeCard;
    enum { RUN, DO_OTHERWISE };

    // requiresShare only dresses the choice, with a confirmation that names the price. Starting
    // the share is left to Chosen, which must come to the same decision as the one passed in here.
    void OfferRun(bool requiresShare) {
        ScenarioChoice& run = Offer(RUN, "Make a run for it");
        run.IsDefaultStyle = requiresShare;
        if (!requiresShare) return;
        run.ConfirmationString = "Share " + GameReference::AppName() + " with a friend in order to escape from " +
                                 Homes::Called(Home()) + "!";
    }

    static void RunByShare(SHARE_ORIGIN origin) {
        // Both endings are made now and captured by shared pointer, without the card itself, so
        // the callback still works when this card is long gone. A share that isn't sent counts as
        // being caught.
        GameManager::Inst().Services->StartIncentivizedShare(
            origin, [out = EndOfRun(true), caught = EndOfRun(false)](bool sent) { ShowLast(sent ? out : caught); });
    }
};

class ScenarioEscapeOpportunityPush final : public OpenDoorCard {
public:
    static constexpr const char* Name = "ScenarioEscapeOpportunityPush";
    ScenarioEscapeOpportunityPush() : OpenDoorCard(Name) {}

    // Three times in a life at most, two years apart. Without a share it is rare, and in a cage takes two years there.
    static bool ScenarioIsEligibleForRandomPush() {
        if (Now::IsAt(HABITAT::STREET)) return false;
        const bool isCaged = !Now::IsAt(HABITAT::HOUSEHOLD);
        // A caged hero who can share skips both hurdles below. In a household the roll must come
        // out as exactly 3, and in a cage without sharing the hero also needs an eighth age-up
        // there, since 7 is still refused.
        if (!isCaged || !CanShare()) {
            if (isCaged && Now::Home().HeroAgeUpsAtThisHabitat() <= 7) return false;
            if (GetRandomNumber(0, 4) != 3) return false;
        }
        // Counts of 0, 1 and 2 pass, which allows a third showing and no fourth. The human is
        // needed because the story blames somebody for the door.
        return Now::Home().GetMainHuman() && Now::Life().PresentedCountForScenario(Name) <= 2 &&
               Now::Life().AgeUpsSinceScenario(Name) > 7;
    }

    bool StillFits() override { return HomeCard::StillFits() && Home().GetMainHuman(); }

private:
    void Tell() override {
        ExteriorTitle = Home().TypeString();
        Title = "Front Door";
        AlsoAbout("careless", Homes::PersonAtTheDoor(Home()));
        Say("You just noticed that <careless> has left the front door wide open.",
            "<careless> left the front door wide open.");
        Show("What will you do?");
        // The chain doesn't wait for a share, so only its last card asks for one.
        requiresShare = !NextScenario && CanShare() && Home().HabitatType != HABITAT::HOUSEHOLD;
        OfferRun(requiresShare);
        Offer(DO_OTHERWISE, "No, I'm happy here");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id != RUN) {
            Apply({.Discipline = 3});
            return Log("I thought about running for it but decided that I'm happy " + Home().DescriptiveString() + ".");
        }
        Log("I made a run for it!");
        // No ending is queued on this path. It arrives through ShowLast once the share has been
        // answered.
        if (requiresShare) return RunByShare(SHARE_ORIGIN::INCENTIVIZED_ESCAPE_PUSH);
        // A wiliness of 20 gets out on rolls of 0 to 19 and is caught from 20 up. Above 50 no roll
        // can stop the hero.
        FollowWith(EndOfRun(Hero().Att_wiliness > GetRandomNumber(0, 50)));
    }

    // Decided once in Tell and kept for Chosen, so the hero pays just what the choice offered,
    // even if sharing becomes available or stops being so in between.
    bool requiresShare = false;
};
const Registered<ScenarioEscapeOpportunityPush> push;

class ScenarioEscapeOpportunityPull final : public OpenDoorCard {
public:
    static constexpr const char* Name = "ScenarioEscapeOpportunityPull";
    ScenarioEscapeOpportunityPull() : OpenDoorCard(Name) {}

private:
    void Tell() override {
        HasDismissButton = true;
        ExteriorTitle = Home().TypeString();
        Title = "Escape";
        Show("Take the opportunity to escape by bolting out the front door today!");
        OfferRun(true);
        Offer(DO_OTHERWISE, "Use my wits instead");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == RUN) {
            Log("I saw an opportunity to bolt out the front door of " + Homes::Called(Home()) + "!");
            RunByShare(SHARE_ORIGIN::INCENTIVIZED_ESCAPE_PULL);
        } else if (Home().HabitatType == HABITAT::SHELTER) {
            // The two cages have a game of their own to win freedom in. In other habitats
            // declining ends the card with no follow-up and no log entry.
            FollowWith(GameEscapeShelter(false));
        } else if (Home().HabitatType == HABITAT::PET_STORE) {
            FollowWith(ScenarioRegistry::Make("ScenarioGameEscapePetStore"));
        }
    }
};
const Registered<ScenarioEscapeOpportunityPull> pull;

}  // namespace
}  // namespace Tavrine
