// One of two animals gives way to the other. What that does to their rank is the hero's business (SimSuperPetHero).
#include "content/AnimalEncounters.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/Voices.h"
#include "world/habitats/AnimalSearch.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// The weakest of those that haven't given way yet; else the one that did so longest ago.
AnyAnimal GetSubmissiveAnimal() {
    // The gap must be more than 40: a hero with respect 80 cows an animal with 39, but not one
    // with 40. An animal that submitted within the last 4 is left in peace for now.
    const auto isCowed = [](AnyAnimal animal, DOMINANCE_STATUS status) {
        return animal->KnowsRank() && animal->HeroDominanceStatus == status &&
               Now::Hero().Att_respect - animal->Att_respect > 40 &&
               !HappenedWithin(4, animal->HeroAgeAtLastSubmissionToHero);
    };
    // The scores are negated, so the weakest comes out on top, and low respect counts double.
    // Strength 30 with respect 10 gives -50 and beats strength 20 with respect 20, which gives
    // -60.
    const AnyAnimal weakest =
        BestAnimal([&](AnyAnimal animal) { return isCowed(animal, DOMINANCE_STATUS::EQUAL); },
                   [](AnyAnimal animal) { return -animal->GetFightStrengthAttribute() - 2 * animal->Att_respect; });
    if (weakest) return weakest;
    // The negated age puts the smallest stamp first, which is the submission longest past.
    return BestAnimal([&](AnyAnimal animal) { return isCowed(animal, DOMINANCE_STATUS::UNDER_HERO); },
                      [](AnyAnimal animal) { return -animal->HeroAgeAtLastSubmissionToHero; });
}

constexpr OwnAct WHEN_BOWED_TO[] = {{ACT::VOMIT, -4}};
constexpr Answer ACCEPT[] = {{"Do nothing", "", {.Someone = 0}}};

// The hero may accept the gesture, or rub it in.
class ScenarioAnimalSubmissionInbound final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalSubmissionInbound";
    static bool ScenarioIsEligibleForRandomPush() {
        // The search is done here merely to see whether there is anybody; the constructor below
        // does it again to get the animal.
        return Now::Home().GetDominanceHierarchyRank(&Now::Hero()) == 1 && GetSubmissiveAnimal() &&
               Now::Life().AgeUpsSinceScenario(Name) > 3;
    }
    // Relies on the eligibility test above having found somebody, since the search can come back
    // with nothing.
    ScenarioAnimalSubmissionInbound()
        : ScenarioAnimalSubmissionInbound(GetSubmissiveAnimal(), {.IsReaction = false, .CanRetaliate = true}) {}
    ScenarioAnimalSubmissionInbound(AnyAnimal animal, Inbound how)
        : AnimalCard(Name, animal, WHEN_BOWED_TO), how(how) {}

private:
    void Tell() override {
        // With CanRetaliate this is a full card with a question. Without it the card just reports
        // an outcome, and Tell returns before any answer is offered.
        if (how.CanRetaliate) {
            ExteriorTitle = "Conflict";
            Title = "Submission";
        } else {
            BeResult({"Worthless furball", "No eye contact", "Walk behind me", "Smart animal", "Maybe I'll spare you"});
        }
        CustomSoundFileName = Voices::Friendly(animal);
        Say("<someone> submitted to <you/me>.");
        Texts.Set("animal", "<he/she>");
        const auto* gesture = DataHub::GetSubmissionInboundScenario(HeroSpecies(), Arg::IsReaction{how.IsReaction},
                                                                    animal->Kind(), Home().HabitatType);
        // The table may have no gesture for this pairing and place; then the plain sentence above
        // stands alone.
        if (gesture) Show(gesture->Scenario);

        // An AnyAnimal is either a Pet or a SuperPet, and the pointer that is set decides which
        // handler gets it. This happens as the card is told, so whatever the player answers comes
        // on top of it.
        animal.Pet ? Hero().HandleSubmissionFromPet(*animal.Pet)
                   : Hero().HandleSubmissionFromSuperPet(*animal.SuperPet);
        animal->HeroAgeAtLastSubmissionInbound = Hero().Age;
        // The kind is tested first, so SuperPet is followed only for a dog.
        if (animal->Kind() == PET_ANIMAL::DOG && animal.SuperPet->PetType()->SizeScore >= 4) Earn("acSubmitInbound");
        if (!how.CanRetaliate) return;

        Ask("What will you do?");
        Offer(ACCEPT);
        OfferOneOf(PASSIVE_ACTS);
        FillUpFrom(CHALLENGING_ACTS);
    }

    void Acted(const Act& act) override {
        // The chosen act carries its own score, and that becomes the change on the animal's side.
        Apply({.Someone = act.Score});
        // The four harshest titles are held back when the animal is the hero's own young; the
        // first two fit anybody.
        const bool isOwnYoung = IsHerosYoung(animal);
        Narrate(act, {"Ya heard",
                      "Caught me in a bad mood",
                      {"Insult to injury", !isOwnYoung},
                      {"Insignificant worm", !isOwnYoung},
                      {"Weakness is not tolerated", !isOwnYoung},
                      {"Got a death wish?", !isOwnYoung}});
    }

    const Inbound how;
};
const Registered<ScenarioAnimalSubmissionInbound> inbound;

// An animal that doesn't like the hero makes the most of its submission.
class ScenarioAnimalSubmissionOutboundReaction final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalSubmissionOutboundReaction";
    explicit ScenarioAnimalSubmissionOutboundReaction(AnyAnimal animal) : AnimalCard(Name, animal) {}

private:
    void Tell() override {
        BeResult({"Insult to injury", "Don't get a big head...", "My liege...", "My fault. My bad.",
                  "What more do you want?", "Pathetic WORM"});
        Say(DataHub::GetSubmissionReactionScenario(HeroSpecies(), animal->Kind(), Home().HabitatType),
            "<animal> looked straight through <you/me>.");
        Apply({.Happiness = -2, .Someone = -3});
    }
};
const Registered<ScenarioAnimalSubmissionOutboundReaction> reaction;

// The hero gives way. The card settles first whether the animal will rub it in, then tells the
// gesture, applies the change in rank, and may queue the reaction card above.
class ScenarioAnimalSubmissionOutbound final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalSubmissionOutbound";
    explicit ScenarioAnimalSubmissionOutbound(AnyAnimal animal, bool wasThreatened = false)
        : AnimalCard(Name, animal), wasThreatened(wasThreatened) {}

private:
    void Tell() override {
        BeDeed({"After you", "Real recognize real", "Okay okay I see you", "Aye, no problems here",
                "Anything I can get you?", "Looking good today!"});
        // Drawn once and kept, because RubsItIn uses chance: the wording and the follow-up must
        // agree. It also has to come before the submission is handled, so that it judges the
        // relationship as it was.
        const bool rubsItIn = RubsItIn();
        Say(DataHub::GetSubmissionOutboundScenario(HeroSpecies(), Arg::IsFaceToFace{wasThreatened || rubsItIn},
                                                   animal->Kind(), Home().HabitatType),
            "<you/I> submitted to <animal>.");
        animal.Pet ? Hero().HandleHeroSubmissionToPet(*animal.Pet)
                   : Hero().HandleHeroSubmissionToSuperPet(*animal.SuperPet);
        if (rubsItIn) FollowWith(std::make_shared<ScenarioAnimalSubmissionOutboundReaction>(animal));
    }

    bool RubsItIn() const {
        // An animal with a relationship of 25 or more doesn't do this, whatever its character.
        if (animal->HeroRelationshipStrength >= 25) return false;
        // A pet needs craziness above 25, and the more it has, the likelier this is: with 60, any
        // draw under 35 will do.
        if (animal.Pet) return animal->Att_craziness > 25 && animal->Att_craziness > GetRandomNumber(0, 75) + 25;
        const float willpower = animal.SuperPet->Att_willpower;
        // For a SuperPet it is low willpower that makes it likely: with 30, a draw above 30 is
        // enough, and from 75 up it can't happen.
        return willpower < 75 && willpower < GetRandomNumber(0, 75);
    }

    const bool wasThreatened;
};
const Registered<ScenarioAnimalSubmissionOutbound> outbound;

}  // namespace

std::shared_ptr<Scenario> AnimalSubmissionInbound(AnyAnimal animal, Inbound how) {
    return std::make_shared<ScenarioAnimalSubmissionInbound>(animal, how);
}

std::shared_ptr<Scenario> AnimalSubmissionOutbound(AnyAnimal animal) {
    // A submission made through this function counts as threatened, so its text is asked for as
    // face to face even if the animal doesn't rub it in.
    return std::make_shared<ScenarioAnimalSubmissionOutbound>(animal, /*wasThreatened=*/true);
}

}  // namespace Tavrine
