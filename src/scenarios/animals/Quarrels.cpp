// Threats and attacks between the hero and another animal.
#include <algorithm>
#include <utility>

#include "content/AnimalEncounters.h"
#include "core/EnumTables.h"
#include "core/Random.h"
#include "emoji/CardEmoji.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/Voices.h"
#include "scenarios/hazards/Hazards.h"
#include "world/habitats/AnimalSearch.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
using enum CUSTOM_ATTACK_ANIMAL_SITUATION;

// An animal goes for the hero, who may or may not get a say.
class QuarrelCard : public AnimalCard {
protected:
    // The flag is fixed here for the life of the card. It decides between a card with choices and
    // one that merely reports what happened, and the derived cards test it at each step.
    QuarrelCard(const char* className, AnyAnimal animal, std::span<const OwnAct> ownActs, bool canRetaliate)
        : AnimalCard(className, animal, ownActs), canRetaliate(canRetaliate) {}

    // Called just when the hero may answer, so the age of the last aggression is stamped for those
    // cards and not for mere reports.
    void Confront(const char* title) {
        ExteriorTitle = "Conflict";
        Title = title;
        animal->HeroAgeAtLastAggressionTowardHero = Hero().Age;
    }

    void Submit() {
        FollowWith(AnimalSubmissionOutbound(animal));
        Earn("acSubmitOutbound");
    }

    // Dogs and cats get an emoji of their own when the hero can answer. A SuperPet that isn't a
    // dog must be a cat, so one comparison is enough.
    std::string EmojiFor(const std::string& dog, const std::string& cat) const {
        if (!canRetaliate || !animal.SuperPet) return AnimalCard::EmojiString();
        return animal->Kind() == PET_ANIMAL::DOG ? dog : cat;
    }

    const bool canRetaliate;
};

// ---- Threats

constexpr OwnAct WHEN_THREATENED[] = {{.Id = ACT::HIDE, .Result = "You hid <hiding-place>."}};

// A threat comes in two forms. Pushed at random it asks for an answer; made through the factory
// function at the end, it does as the caller says.
class ScenarioAnimalAggressionInbound final : public QuarrelCard {
public:
    static constexpr const char* Name = "ScenarioAnimalAggressionInbound";
    // Asks whether there is such an animal. The constructor below searches again, since the result
    // isn't kept.
    static bool ScenarioIsEligibleForRandomPush() { return bool(GetAggressiveAnimal()); }
    ScenarioAnimalAggressionInbound()
        : ScenarioAnimalAggressionInbound(GetAggressiveAnimal(), {.IsReaction = false, .CanRetaliate = true}) {}
    ScenarioAnimalAggressionInbound(AnyAnimal animal, Inbound how)
        : QuarrelCard(Name, animal, WHEN_THREATENED, how.CanRetaliate), isReaction(how.IsReaction) {}

    std::string EmojiString() const override {
        return EmojiFor(EmojiHub::EmojiForAggressiveDog(), EmojiHub::EmojiForAggressiveCat());
    }

private:
    void Tell() override {
        CustomSoundFileName = Voices::Angry(animal);
        if (canRetaliate) {
            Confront("Aggression");
        } else {
            BeResult({"Why the animosity?", "Take it easy, ok?", "Hold the hostility", "What a bitter beast",
                      "You want public static?"});
        }
        // Whether the animal is reacting to something picks the text, apart from whether the hero
        // may answer.
        Say(DataHub::GetAnimalAggressionInboundScenario(HeroSpecies(), Arg::IsReaction{isReaction}, animal->Kind()),
            "<animal> gave <you/me> a long, cold look.");
        RestoreToEqual();
        // A mere report ends here and offers nothing, so Acted has no part in it.
        if (!canRetaliate) return;

        Ask("What will you do?");
        OfferAct(ACT::SUBMIT);
        OfferAct(ACT::ATTACK);
        OfferOneOf(AVOIDING_ACTS);
        FillUpFrom(CHALLENGING_ACTS);
    }

    // The first half deals with the consequences and the second with the words. Hiding has its own
    // way of costing respect, while acts with a challenge score are put to the test in Challenge.
    void Acted(const Act& act) override {
        if (act.Id == ACT::SUBMIT) Submit();
        if (act.Id == ACT::ATTACK) FollowWith(CustomAttackOnAnimal(animal, RESPONSE_TO_AGGRESSION));
        if (act.Id == ACT::GET_HELP) FollowWith(AnimalAttackInboundSeekHelp(animal, false));
        if (act.Id == ACT::HIDE) LoseFace();
        Apply({.Someone = act.Score});
        if (act.Challenge > 0) Challenge(act.Challenge);

        if (act.Id == ACT::HIDE) {
            Narrate(act, {"Let's wait it out", "Stay away for a bit", "Don't want any smoke", "Pawcifist",
                          "Hiding from trouble"});
        } else if (act.Challenge <= 3) {
            // Weak challenges up to 3 share these titles with acts that challenge nobody.
            Narrate(act,
                    {"Is that all?", "Yeah Yeah", "You need attention huh?", "What? You Bored?", "Such a nuisance"});
        } else {
            Narrate(act, {"Check yourself", "Line in the sand", "Puttin' the paw down", "I'm no pushover",
                          "Stand your ground", "Had enough!"});
        }
    }

    // A hero that stood higher changes places with the animal.
    void LoseFace() {
        // With the hero at 70 and the animal at 40, hiding leaves them at 40 and 70. When the hero
        // is at 40 and the animal at 60 there is nothing to trade, so the hero goes to 36 and the
        // animal to 64.
        if (Hero().Att_respect > animal->Att_respect)
            std::swap(Hero().Att_respect, animal->Att_respect);
        else
            Apply({.Respect = -4, .TheirRespect = 4});
    }

    // The bolder the answer, the more there is to win and to lose.
    void Challenge(int score) {
        // A failed challenge costs its full score and brings an attack the hero can't answer. With
        // a score of 4, that is 4 respect lost.
        if (!animal->WillBackDownFromHeroAfterBeingChallengedWithScore(score)) {
            Apply({.Respect = -score});
            return FollowWith(AnimalAttackInbound(animal));
        }
        // Success pays one less than failure costs. A score of 4 gives the hero 3 and takes 3 from
        // the animal, and the card for backing down follows. A score of 2 gives 1 and ends there,
        // and a score of 1 gives nothing.
        Apply({.Respect = score - 1});
        if (score < 3) return;
        Apply({.TheirRespect = 1 - score});
        FollowWith(ScenarioRegistry::Make("ScenarioAnimalAggressionBackDown", animal));
    }

    const bool isReaction;
};
const Registered<ScenarioAnimalAggressionInbound> threat;

class ScenarioAnimalAggressionBackDown final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalAggressionBackDown";
    explicit ScenarioAnimalAggressionBackDown(AnyAnimal animal) : AnimalCard(Name, animal) {}

private:
    void Tell() override {
        BeResult({"That's right", "Pft. Yea, BACK UP.", "Not so big now, pal", "ANYWAYS-", "Oh that's rich",
                  "LOL Ya almost had me"});
        Say(DataHub::GetAnimalAggressionBackDownScenario(HeroSpecies(), animal->Kind(), Home().HabitatType),
            "<animal> thought better of it.");
        Apply({.Someone = 1});
        // This is a reference, so the assignment below changes the animal itself. An animal over
        // the hero comes down to equal, and other standings are left as they are.
        DOMINANCE_STATUS& status = animal->HeroDominanceStatus;
        if (status == DOMINANCE_STATUS::OVER_HERO) status = DOMINANCE_STATUS::EQUAL;
    }
};
const Registered<ScenarioAnimalAggressionBackDown> backDown;

// The hero's own threats.
constexpr struct {
    // Tell fetches its row by this type, so a new kind of threat needs a row here before a card
    // can be made for it.
    ANIMAL_AGGRESSION Id;
    Titles Quips;
    const char *Card, *Log;
    int Offense, Cost;  // the cost is in discipline and in karma
} PROVOCATIONS[] = {
    {ANIMAL_AGGRESSION::SNARL,
     {"See these teeth?", "Don't make me!", "I'm not afraid to use em", "Want some of this?", "Be very afraid"},
     "You snarled at <animal>.",
     "I snarled at <animal>.",
     2,
     -2},
    {ANIMAL_AGGRESSION::BARK,
     {"Outside voice", "Howlin'", "Raging canine", "Rowdy pooch", "Using my words"},
     "You barked at <animal>.",
     "I barked at <animal>.",
     2,
     -2},
    {ANIMAL_AGGRESSION::URINATE,
     {"As good a spot as any", "Here looks good", "Lemme warm you up", "Look out!", "Let it flow"},
     "You walked up and urinated on <animal-possessive> <part>.",
     "I urinated on <animal-possessive> <part>.",
     5,
     -4},
    {ANIMAL_AGGRESSION::SPRAY,
     {"You smell good now", "You're mine", "Under new management", "Head cat in charge"},
     "You walked up and sprayed <animal> on <his/her> <part>.",
     "I sprayed <animal> on <his/her> <part>.",
     5,
     -4},
    {ANIMAL_AGGRESSION::HISS,
     {"This is a warning", "Don't test me", "Getting catty", "Fussy feline", "Hissy fit"},
     "You hissed at <animal>.",
     "I hissed at <animal>.",
     2,
     -2},
};

class ScenarioAnimalAggression final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalAggression";
    ScenarioAnimalAggression(AnyAnimal animal, ANIMAL_AGGRESSION type) : AnimalCard(Name, animal), type(type) {}

private:
    void Tell() override {
        const auto& deed = RowIn<PROVOCATIONS>(type);
        BeDeed(deed.Quips);
        Say(deed.Card, deed.Log);
        Apply({.Discipline = deed.Cost, .Karma = deed.Cost});

        // The offense as the animal feels it is worked out once, and both the backlash and the
        // loss in the relationship start from it.
        const int offense = Felt(deed.Offense);
        PickOn(offense);
        Apply({.Someone = -animal->GetAdjustedOffenseScore(offense)});
    }

    const ANIMAL_AGGRESSION type;
};
const Registered<ScenarioAnimalAggression> provocation;

// ---- Attacks

// By the damage, from a miss to the worst.
constexpr Effects WOUNDS[] = {
    {.Respect = 1, .Happiness = -2, .TheirRespect = -1},
    {.Respect = -1, .Happiness = -3, .Health = -2, .TheirRespect = 1},
    {.Respect = -2, .Happiness = -3, .Health = -3, .Appearance = -1, .TheirRespect = 2},
    {.Respect = -3, .Happiness = -4, .Health = -4, .Appearance = -2, .TheirRespect = 3},
    {.Respect = -4, .Happiness = -4, .Health = -5, .Appearance = -4, .TheirRespect = 4},
    {.Respect = -4, .Happiness = -4, .Health = -5, .Appearance = -5, .TheirRespect = 4},
};

// The log for ignoring is passed on to Endure by Acted, and the text for hiding is replaced there
// when the hero isn't in a household.
constexpr OwnAct WHEN_ATTACKED[] = {
    {.Id = ACT::GET_HELP, .When = ACT_CONDITION::ALWAYS},
    {.Id = ACT::HIDE, .Result = "You hid <hiding-place>.", .When = ACT_CONDITION::ALWAYS},
    {.Id = ACT::IGNORE, .Log = "I paid no attention to <him/her>.", .Choice = "Pay no attention"},
};

// An attack out of an old grudge lets the hero answer. One that follows from something else doesn't, and only that can
// kill or infect.
class ScenarioAnimalAttackInbound final : public QuarrelCard {
public:
    static constexpr const char* Name = "ScenarioAnimalAttackInbound";
    // The wily see it coming.
    static bool ScenarioIsEligibleForRandomPush() {
        // Needs a grudge to begin with. A wiliness of 25 leaves 100 to set against the draw and
        // one of 100 leaves 25, so the wilier hero is attacked less often.
        return Now::Home().GetAnimalWithActiveVendetta() && 125 - Now::Hero().Att_wiliness > GetRandomNumber(0, 125);
    }
    ScenarioAnimalAttackInbound() : QuarrelCard(Name, Now::Home().GetAnimalWithActiveVendetta(), WHEN_ATTACKED, true) {}
    // This is the way of the factory function: no choices, but death and rabies are possible.
    explicit ScenarioAnimalAttackInbound(AnyAnimal animal) : QuarrelCard(Name, animal, WHEN_ATTACKED, false) {}

    std::string EmojiString() const override {
        return EmojiFor(EmojiHub::EmojiForAttackDog(), EmojiHub::EmojiForAttackCat());
    }

private:
    static constexpr int TAKE_IT = 0;

    // The order matters: first the damage, then the wounds, then whether they kill, and the texts
    // after that, since their titles depend on it.
    void Tell() override {
        CustomSoundFileName = Voices::Attacking(animal);
        if (canRetaliate) Confront("Attack");
        Damage = animal->GetDamageScoreForAttackOnHero();
        // This has to be read before the wounds are applied. Otherwise a hero brought down to 0 by
        // this very attack would pass for one that had no health left beforehand.
        const bool wasSpent = Hero().Att_health < 1;
        // The damage is used as an index, so it has to stay between 0 and 5. Row 0 is a miss,
        // which gives the hero 1 respect and takes 1 from the animal.
        Apply(WOUNDS[Damage]);
        Apply({.Someone = -4});
        RestoreToEqual();
        const bool kills = !canRetaliate && Damage > 0 && IsFatal(wasSpent);

        Show("<animal> attacked you!");
        Damage > 0 ? TellBlows(kills) : TellMiss();
        // Death ends the telling: no answers, no rabies and no award come after it.
        if (kills) return EndLife(animal);
        if (canRetaliate)
            OfferAnswers();
        else if (Damage > 0 && animal->IsRabid())
            FollowWith(ExposeHeroToRabies());
        // The kind is tested first, because Breed is read through Pet and that pointer is null for
        // a dog or cat.
        if (animal->Kind() == PET_ANIMAL::PRIMATE && animal.Pet->Breed == "gorilla") Earn("acGorillaAttack");
    }

    void TellBlows(bool kills) {
        if (!canRetaliate) {
            // The titles marked with !kills are the words of a survivor, and drop out when the
            // attack is fatal.
            BeResult({"Assault",
                      "Somebody help!",
                      "I'm in pain",
                      {"Yikes!", !kills},
                      {"OOF!", !kills},
                      {"Call animal control!", !kills},
                      {"The audacity!", !kills},
                      {"That mangy menace", !kills},
                      {"Now I'm angry.", !kills}});
        }
        Log("<animal> attacked me!");
        // The words stop at 4 although the wounds go to 5, so the worst two rows are told alike.
        Say(Blows(std::min(Damage, 4), kills, animal, &Hero(), "<he/she>", "<your/my>"));
    }

    void TellMiss() {
        if (!canRetaliate) {
            BeResult({"Just grazed", "*Bends over backward*", "Not today", "Olé! Come on!", "What was that?",
                      "HA! Too quick for ya"});
        }
        // Both words must be set before Say, whose texts use them. The part is drawn once, so card
        // and log agree.
        Texts.Set("move", DrawMove(animal));
        Texts.Set("part", Hero().GetRandomAssaultableBodyPartString());
        Say("<he/she> tried to <move> your <part>!", "<animal> tried to <move> my <part>!");
    }

    // Dogs and cats tend to spare the young.
    bool IsFatal(bool wasSpent) const {
        // The older the hero, the fewer draws save it: at 5 a draw of 6 is enough, at 19 it takes
        // 20 or more. From 20 on nobody is spared, and a Pet doesn't spare at any age.
        const bool spares = animal.SuperPet && Hero().Age <= 19 && GetRandomNumber(0, 25) > Hero().Age;
        return !spares && DiesOfWounds(Damage, wasSpent);
    }

    // Four in all, and never both ways of putting up with it.
    void OfferAnswers() {
        Ask("What will you do?");
        for (const ACT act : {ACT::SUBMIT, ACT::FIGHT_BACK, ACT::GET_HELP}) OfferAct(act);
        // Hiding is offered at all times against an animal that doesn't know rank. Against others
        // it takes a lucky draw, less likely when the hero has been hurt.
        if (!animal->KnowsRank() || GetRandomNumber(0, Damage > 0 ? 3 : 2) == 0) OfferAct(ACT::HIDE);
        // The acts above may already fill the card, and then there is no room for putting up with
        // it.
        if (ChoiceArray.size() == 4) return;
        // There is nothing to take after a miss, so "Take it" needs damage. In other cases
        // ignoring is offered.
        if (Damage > 0 && GetRandomNumber(0, 2) == 0)
            Offer(TAKE_IT, "Take it");
        else
            OfferAct(ACT::IGNORE);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        // "Take it" isn't an act, so it is caught here instead of going through the base class to
        // Acted.
        id == TAKE_IT ? Endure("I stood there and took it.") : QuarrelCard::Chosen(id, answers);
        // The answer comes first, because it can change the respect that the check compares.
        CheckToStartVendetta();
    }

    void Closed() override {
        // A card without choices gets its check here, since nothing is chosen on it. A dead hero
        // can't be the object of a grudge.
        if (Hero().Alive) CheckToStartVendetta();
    }

    void Acted(const Act& act) override {
        if (act.Id == ACT::SUBMIT) Submit();
        if (act.Id == ACT::FIGHT_BACK) FollowWith(CustomAttackOnAnimal(animal, RESPONSE_TO_ATTACK));
        if (act.Id == ACT::GET_HELP) FollowWith(AnimalAttackInboundSeekHelp(animal, true));
        if (act.Id == ACT::IGNORE) Endure(act.Log);
        if (act.Id == ACT::HIDE) Hide(act);
    }

    // The act is taken by value so that its texts can be replaced here without touching the table.
    void Hide(Act act) {
        Apply({.Respect = -3});
        if (Home().HabitatType != HABITAT::HOUSEHOLD) {
            act.Result = "You hid from <animal>.";
            act.Log = "I hid from <him/her>.";
        }
        Narrate(act, {"Shhh...", "I'm being hunted", "Prey animal", "I'll be safe here", "Breathe slowly"});
    }

    // That earns respect, and from the fiercest a second helping.
    void Endure(const char* log) {
        const float aggression = animal->Att_aggression;
        // At an aggression of 95 any draw above 5 brings another attack, at 81 it takes one above
        // 19, and at 80 or less there is none. That second attack offers no answers and may kill.
        if (aggression > 80 && 100 - aggression < GetRandomNumber(0, 20)) FollowWith(AnimalAttackInbound(animal));
        Apply({.Respect = 2});
        Log(log);
    }

    // A home has room for one grudge at a time.
    void CheckToStartVendetta() {
        if (Home().GetAnimalWithActiveVendetta()) return;
        // The animal may be weaker, but by no more than 30: a strength of 40 against 70 will do,
        // 39 won't.
        const bool isMatch = animal->GetFightStrengthAttribute() - Hero().GetFightStrengthAttribute() >= -30;
        // A grudge also needs an animal that is more respected than the hero and not close to it.
        // Equal respect or a relationship of 15 rules it out.
        if (!isMatch || animal->Att_respect <= Hero().Att_respect || animal->HeroRelationshipStrength >= 15) return;
        // Chance has the last word. At an aggression of 70 the draw must be above 30, at 90 above
        // 10, and at 50 or less there is no grudge.
        if (animal->Att_aggression > 50 && 100 - animal->Att_aggression < GetRandomNumber(0, 50)) {
            animal->BeginVendetta();
        }
    }
};
const Registered<ScenarioAnimalAttackInbound> attack;

}  // namespace

std::shared_ptr<Scenario> AnimalAggressionInbound(AnyAnimal animal, Inbound how) {
    return std::make_shared<ScenarioAnimalAggressionInbound>(animal, how);
}

// Picks the constructor that takes an animal, so an attack made here is one the hero can't answer.
// Attacks out of a grudge use the constructor without arguments.
std::shared_ptr<Scenario> AnimalAttackInbound(AnyAnimal animal) {
    return std::make_shared<ScenarioAnimalAttackInbound>(animal);
}

std::shared_ptr<Scenario> AnimalAggression(AnyAnimal animal, ANIMAL_AGGRESSION type) {
    return std::make_shared<ScenarioAnimalAggression>(animal, type);
}

}  // namespace Tavrine
