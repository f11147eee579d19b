// Once in a life somebody breaks in. It ends with the burglar gone, with or without the goods, or dead; or the hero is.
#include <algorithm>

#include "content/PersonEncounters.h"
#include "content/Things.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/FamilyCard.h"
#include "scenarios/household/Haul.h"
#include "scenarios/household/Household.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
using Card = std::shared_ptr<Scenario>;

// ---- The ends

class ScenarioHouseholdBurglarScaredOff final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioHouseholdBurglarScaredOff";
    ScenarioHouseholdBurglarScaredOff() : FamilyCard(Name) {}

private:
    void Tell() override {
        BeResult({"Not in MY town", "& stay out!", "Nice Try, Buckeroo", "Fear me", "Wrongdoers beware"});
        Say("You scared the burglar away!\n\nThe burglar escaped with nothing!", "I scared the burglar away!");
        // No card follows. The praise, if it comes, is the end of the burglary.
        MaybeBePraised();
    }
};
const Registered<ScenarioHouseholdBurglarScaredOff> scaredOff;

// A harsh owner blames a hero that let it happen, and a big one more.
class ScenarioHouseholdBurglarHaul final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioHouseholdBurglarHaul";
    ScenarioHouseholdBurglarHaul() : FamilyCard(Name) {}

private:
    void Tell() override {
        Texts.Set("haul", GetHaulString(Household().GetHouseholdMaxAttMoney()));
        BeResult({"What's missing?!", "They got away!", "Call the cops!", "We've been robbed!",
                  "Like taking candy from a baby"});
        Texts.Set("house", Household().House->HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(
                               false, true, false, false));
        Say("The burglar escaped from your <house> with <haul>!", "The burglar escaped with <haul>.");

        SimPerson& owner = Owner();
        // Harsh or crazy is enough, but a fondness of 70 or more protects the hero from either.
        if ((owner.Att_kindness < 25 || owner.Att_craziness > 75) && owner.HeroRelationshipStrength < 70) {
            // A size score of 5 gives a 3. Sizes up to 3 all end at 1, so a small hero is blamed
            // too, only less.
            AnswerTo(&owner, std::max(Hero().PetType()->SizeScore - 2, 1), "not protecting the house");
        }
    }
};
const Registered<ScenarioHouseholdBurglarHaul> haul;

// The burglar's blow on the way out. A hero that lives through it still sees the goods go, because
// the haul card follows; one that dies doesn't.
class ScenarioHouseholdBurglarAttackInbound final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioHouseholdBurglarAttackInbound";
    // The weapon is held by reference and must outlive the card.
    explicit ScenarioHouseholdBurglarAttackInbound(const DataWeapon& weapon) : FamilyCard(Name), weapon(weapon) {}

private:
    void Tell() override {
        BeResult({"What's that!", "Lethal thief", "Danger!", "Collateral damage", "Wrong place, wrong time"});
        Say("The burglar attacked <you/me> with " + weapon.GetNameWithIndefiniteArticle() + "!");
        Say("He " + weapon.Verb + " <your/my> " + Hero().GetRandomAssaultableBodyPartString() + "!");

        // Drawn once. The card, the happiness and the health all have to show the same number.
        Damage = DrawDamage(weapon);
        Apply({.Happiness = -Damage, .Health = -Damage});
        // Tested after the wound has been applied, so it is the remaining health that counts. At 1
        // or less, a weapon with a danger of 6 kills when the roll is below 6.
        if (Hero().Att_health <= 1 && GetRandomNumber(0, 10) < weapon.DangerScore) {
            // The weapon is recorded as the cause first, because EndLife is given no cause here.
            Life->Death.UpdateWithDeadlyAssaultWithWeapon(weapon);
            return EndLife();
        }
        FollowWith(std::make_shared<ScenarioHouseholdBurglarHaul>());
    }

    const DataWeapon& weapon;
};
const Registered<ScenarioHouseholdBurglarAttackInbound> wound;

// ---- The break-in

constexpr OwnAct TOWARD_A_BURGLAR[] = {
    {.Id = ACT::ATTACK, .Choice = "Attack the burglar"},
    {.Id = ACT::HUMP, .Log = "I humped the burglar's leg!", .Choice = "Hump the burglar's leg"},
    {.Id = ACT::HIDE,
     .Result = "You hid from the burglar <hiding-place>!",
     .Log = "I hid <hiding-place>!",
     .Choice = "Run and hide"},
};

// The break-in and the hero's choice. Tell settles who is asleep and whether the burglar is armed,
// and the choices are judged by that. Most ways lead through HisAnswer or Haul to one of the end
// cards above; an alarm that wakes the owner ends on this card.
class ScenarioHouseholdBurglary final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioHouseholdBurglary";
    ScenarioHouseholdBurglary() : FamilyCard(Name, nullptr, TOWARD_A_BURGLAR) {}
    static bool ScenarioIsEligibleForRandomPush() {
        // The hero must be at home, and the card must not have been shown in this life. TimesShown
        // goes by Name. DevMode lifts the second condition but not the first.
        return IsAtHomeWith(nullptr) && (TimesShown(Name) == 0 || GameManager::DevMode);
    }

private:
    enum { RAISE_ALARM, DO_NOTHING };

    // The burglar is no person of the world, so the acts learn from here what they need to know
    // about him.
    Counterpart GetCounterpart() const override { return {.IsGrownUp = true, .Gender = GENDER::MALE}; }
    bool IsDog() const { return HeroSpecies() == SUPER_PET_TYPE::DOG; }

    void Tell() override {
        ExteriorTitle = "Home";
        Title = "Burglary";
        CallSubject("the burglar");
        AlsoAbout("owner", &Owner());
        const bool areAsleep = GetRandomNumber(0, 2) == 0;
        // Settled once, since the text, the fight and the wound must agree on it. He is unarmed by
        // the roll, or when the data has no weapon to give.
        weapon = GetRandomNumber(0, 3) == 2 ? nullptr : DataHub::GetRandomAssaultWeapon();
        Texts.Set("burglar",
                  weapon ? "a burglar armed with " + weapon->GetNameWithIndefiniteArticle() : "an unarmed burglar");
        Texts.Set("house", Household().House->HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(
                               false, false, false, false));
        Texts.Set("absent", areAsleep ? "asleep" : "away", areAsleep ? "asleep" : "away from home");
        if (Household().HasSeveralOwners()) {
            Say("<burglar> has entered your <house> while your owners are <absent>!",
                "<burglar> broke into my owners' <house> while they were <absent>!");
        } else {
            Say("<burglar> has entered your <house> while <owner> is <absent>!",
                "<burglar> broke into my owner's <house> while <owner-he> was <absent>!");
        }

        Ask("What will you do?");
        OfferAct(ACT::ATTACK);
        // Offered only while the owners are asleep, because nobody would hear it otherwise.
        if (areAsleep) Offer(RAISE_ALARM, IsDog() ? "Bark loudly to attract attention" : "Yowl to attract attention");
        if (IsDog()) OfferAct(ACT::HUMP);
        OfferAct(ACT::HIDE);
        // Fills a free fourth place. A dog with sleeping owners has attack, alarm, hump and hide
        // already and doesn't get it; a cat in the same case has three choices and does.
        if (ChoiceArray.size() < 4) Offer(DO_NOTHING, IsDog() ? "Sit and watch" : "Groom myself");
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        if (id == RAISE_ALARM) return RaiseAlarm();
        // This card's own ids are handled here and the others are left to FamilyCard, which knows
        // the acts. The two sets of ids must not overlap.
        id == DO_NOTHING ? DoNothing() : FamilyCard::Chosen(id, answers);
    }

    void Acted(const Act& act) override {
        if (act.Id == ACT::ATTACK) {
            // A size score of 3 scares him when the roll is below 3, and a score above 7 does so
            // for certain.
            const bool scaresHim = GetRandomNumber(0, 7) < Hero().PetType()->SizeScore;
            // His answer is settled before the fight and handed over ready-made, as the card that
            // is to come after it.
            FollowWith(CustomAttackOnBurglar(HisAnswer(scaresHim)));
        } else if (act.Id == ACT::HUMP) {
            Apply({.Discipline = -5, .Karma = -5});
            Narrate(act, {"Occupational hazard"});
            // Has to come after Narrate, since it reads the first bar of the finished result.
            // There must be one, as front() on an empty array is undefined.
            FollowWith(HisAnswer(TheResult().BarGraphArray.front().value >= 95));  // its satisfaction
        } else {
            // Hiding costs respect and happiness as well as discipline and karma, and the burglar
            // takes the goods without a roll.
            Apply({.Respect = -4, .Happiness = -2, .Discipline = -4, .Karma = -4});
            Narrate(act,
                    {"Who's that!?", "Not sticking around", "I'm gone", "It's not worth my life!", "Playing it safe"});
            FollowWith(Haul());
        }
    }

    static Card Haul() { return std::make_shared<ScenarioHouseholdBurglarHaul>(); }

    Card HisAnswer(bool isScared) const {
        if (isScared) return std::make_shared<ScenarioHouseholdBurglarScaredOff>();
        // An armed burglar strikes when the roll beats the hero's wiliness: with 40, any roll
        // above 40. An unarmed one, or one that misses his chance, just leaves with the goods.
        return weapon && Hero().Att_wiliness < GetRandomNumber(0, 100) ? BurglarAttackInbound(*weapon) : Haul();
    }

    void RaiseAlarm() {
        Apply({.Discipline = 4, .Karma = 4});
        Texts.Set("barked", IsDog() ? "barked" : "yowled");
        Log("I <barked> as loud as I could!");
        // Wiliness 60 wakes somebody when the roll is below 60. At 0 the alarm can't succeed.
        if (Hero().Att_wiliness <= GetRandomNumber(0, 100)) {
            Result({"Real hero"}, "You <barked> as loud as you could but were unable to wake anyone up.");
            Log("I was unable to wake anyone up.");
            return FollowWith(Haul());
        }
        Owner().ImpactRelationshipStrength(5);
        // A new draw that has nothing to do with the burglar's weapon. If it finds none, the owner
        // makes do with a slipper.
        const DataWeapon* grabbed = DataHub::GetRandomAssaultWeapon();
        Texts.Set("grabbed", grabbed ? grabbed->GetNameWithIndefiniteArticle() : "a slipper");
        Result({"Hero"},
               "You woke up <owner> who grabbed <grabbed> and scared the burglar away!\n\nThe burglar escaped with "
               "nothing!");
        Log("<owner> woke up and scared the burglar away!");
        MaybeBePraised();
    }

    // The burglar is obliged to an animal that could have stopped him.
    void DoNothing() {
        Apply({.Discipline = -4, .Karma = -4});
        Log("I did nothing about it.");
        // Stands before the return below, so the goods are lost whether or not the burglar has a
        // kind word.
        FollowWith(Haul());
        // A hero too weak to have stopped him gets no thanks. With a strength of 70 the praise
        // comes when the roll is below 70.
        if (Hero().GetFightStrengthAttribute() <= GetRandomNumber(0, 100)) return;
        const auto* praise =
            DataHub::GetPraiseScenario(HeroSpecies(), Arg::IsReaction{true}, Arg::IsStranger{true}, Home().HabitatType);
        Result({"The safe's in the closet", "Yo, what's up?", "Minding my business", "Mind the step on your way out",
                "Not my problem"},
               praise ? praise->FeedbackScenario : "The burglar called you <compliment>.");
        Log(praise ? praise->LogVersion : "The burglar called me <compliment>.");
    }

    const DataWeapon* weapon = nullptr;  // null: he is unarmed
};
const Registered<ScenarioHouseholdBurglary> burglary;

}  // namespace

std::shared_ptr<Scenario> BurglarAttackInbound(const DataWeapon& weapon) {
    return std::make_shared<ScenarioHouseholdBurglarAttackInbound>(weapon);
}

}  // namespace Tavrine
