// Passing the time with another animal: playing, pestering, showing off and sniffing.
#include <algorithm>
#include <utility>
#include <vector>

#include "content/AnimalEncounters.h"
#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "data/WordInUse.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/framework/Deeds.h"
#include "scenarios/hazards/Hazards.h"
#include "world/habitats/AnimalSearch.h"
#include "world/people/Surroundings.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// ---- Play

class PlayCard : public AnimalCard {
protected:
    using AnimalCard::AnimalCard;

    // Card and log come together from one row, so a caller should draw once and use both halves.
    // The line at the end serves when the table has nothing for these two species in this habitat.
    CardAndLog DrawGame() const {
        if (const auto* row = DataHub::GetAnimalPlayScenario(HeroSpecies(), animal->Kind(), Home().HabitatType)) {
            return *row;
        }
        return {"You played with <animal>.", "I played with <animal>."};
    }

    // Playing with one's betters is an honor, and with the others a favor.
    int RespectForPlaying() const { return Hero().Att_respect < animal->Att_respect ? 2 : -1; }
};

// The fondest and most sociable of those that have nothing against the hero.
AnyAnimal GetPlayAnimal() {
    // The first function says who may be asked and the second ranks them. The result is empty when
    // nobody passes, and callers test for that.
    return BestAnimal(
        [](AnyAnimal animal) {
            // The respect limit works in one direction. With the hero at 40, an animal at 64
            // passes and one at 65 doesn't, while an animal far below the hero is welcome. The
            // three ages keep out those the hero has wronged of late.
            return animal->HeroDominanceStatus == DOMINANCE_STATUS::EQUAL &&
                   animal->Att_respect - Now::Hero().Att_respect < 25 && !animal->HasActiveVendetta() &&
                   !HappenedWithin(8, animal->HeroAgeAtLastMadeUpset) &&
                   !HappenedWithin(8, animal->HeroAgeAtLastMessedWith) &&
                   !HappenedWithin(8, animal->HeroAgeAtLastKilledFriend);
        },
        [](AnyAnimal animal) {
            // A Pet is ranked by its mildness, a dog or cat by its connection. A relationship of
            // 60 with an aggression of 30 gives 60 + 70 = 130, and beats a cat with 60 + 50 = 110.
            return animal->HeroRelationshipStrength +
                   (animal.Pet ? 100 - animal->Att_aggression : animal.SuperPet->Att_connection);
        });
}

// It hurts more from somebody who was asked nicely.
constexpr OwnAct WHEN_INVITED[] = {{ACT::ATTACK, -4}, {ACT::IGNORE, -2}, {ACT::WALK_AWAY, -1}, {ACT::SNARL, -3},
                                   {ACT::BARK, -3},   {ACT::HISS, -4},   {ACT::VOMIT, -4}};

// The hero is asked to play. Playing is handled in Chosen, and the ways of refusing go through the
// base class to Acted.
class ScenarioAnimalPlayInbound final : public PlayCard {
public:
    static constexpr const char* Name = "ScenarioAnimalPlayInbound";
    // The hero's own young always want to.
    static bool ScenarioIsEligibleForRandomPush() {
        const AnyAnimal animal = GetPlayAnimal();
        if (!animal) return false;
        // The hero's young skip the draw. For others the range is wider on the street, which makes
        // an invitation there rarer.
        return IsHerosYoung(animal) || GetRandomNumber(0, Now::IsAt(HABITAT::STREET) ? 15 : 5) == 0;
    }
    // The animal is looked up anew here, as the check above keeps nothing.
    ScenarioAnimalPlayInbound() : PlayCard(Name, GetPlayAnimal(), WHEN_INVITED) {}

private:
    static constexpr int PLAY = 0;

    void Tell() override {
        Title = "Play";
        Say("<animal> wants to play with you.", "<animal> wanted to play with me.");
        Ask("What will you do?");
        Offer(PLAY, "Play with <him/her>");
        OfferAct(ACT::ATTACK);
        OfferOneOf(PASSIVE_ACTS);
        // Against its own young the hero gets a second passive answer in place of a challenge.
        OfferOneOf(IsHerosYoung(animal) ? PASSIVE_ACTS : CHALLENGING_ACTS);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        if (id != PLAY) return PlayCard::Chosen(id, answers);
        // One draw serves both the card and the log, so that they tell of the same game.
        const CardAndLog game = DrawGame();
        Result({"Playtime!", "You want some?", "Play date", "Let's get it", "Ok, I got time"}, game.Scenario);
        Log(game.LogVersion);
        Apply({.Respect = RespectForPlaying(), .Happiness = 3});
        // The outbound card reads this field too, so a game now counts when the hero does the
        // asking later at the same age.
        animal->HeroAgeAtLastPlay = Hero().Age;
        // Together with the line above, accepting gives 3 each of happiness, discipline, karma and
        // relationship, while respect goes up by 2 or down by 1.
        Judge(3);
    }

    void Acted(const Act& act) override {
        if (act.Id == ACT::ATTACK) {
            FollowWith(CustomAttackOnAnimal(animal, CUSTOM_ATTACK_ANIMAL_SITUATION::RESPONSE_TO_PLAY_ATTEMPT));
        }
        // The scores of refusals are negative. An attack takes 4 each from discipline, karma and
        // the relationship.
        Judge(act.Score);
        Narrate(act, {"Yea, no thanks", "Ask me in six years", "As if!", "Play with the likes of you?!",
                      "Get away from me"});
    }

    void Judge(int score) { Apply({.Discipline = score, .Karma = score, .Someone = score}); }
};
const Registered<ScenarioAnimalPlayInbound> invited;

class ScenarioAnimalPlayOutbound final : public PlayCard {
public:
    static constexpr const char* Name = "ScenarioAnimalPlayOutbound";
    explicit ScenarioAnimalPlayOutbound(AnyAnimal animal) : PlayCard(Name, animal) {}

private:
    // There are three endings: the animal lashes out, plays along or ignores the hero. The last
    // two are told apart by GivesIn, which isn't asked once the animal has lashed out.
    void Tell() override {
        RestoreToEqual();
        // TakesOffense stands last because it does more than answer: the sniff card below calls it
        // for its effect alone. Asked earlier, it would act for animals that don't mind games.
        const bool lashesOut = Hero().IsGrownUp() && HatesGames() && TakesOffense(1);
        if (!lashesOut && GivesIn()) return Play();

        BeDeed({{"Alright! Chill!", lashesOut},
                {"Woah wth", lashesOut},
                {"Why the hostility?!", lashesOut},
                "Forget it!",
                "My bad...damn"});
        if (lashesOut) {
            // Nothing is said here about being ignored, since this animal did react.
            Say("<you/I> approached <animal> to play.");
        } else {
            Say("You approached <animal> to play.\n\n<he/she> ignored you.",
                "I approached <animal> to play. <he/she> ignored me.");
        }
        // Both unhappy endings cost the same. The happy one has returned before this.
        Apply({.Respect = -1, .Happiness = -2, .Someone = -1});
    }

    bool HatesGames() const {
        // Standing over the hero is enough by itself, whatever the animal's temper.
        if (animal->HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) return true;
        // Here all the conditions must hold. An aggression of 90 with a connection of 40
        // qualifies, and with 41 it doesn't. Pet is tested before the connection because SuperPet
        // is null for such an animal.
        return DespisesHero() && animal->Att_aggression >= 90 && (animal.Pet || animal.SuperPet->Att_connection <= 40);
    }

    // The hero asks five times.
    bool GivesIn() const {
        // The first yes ends it, so a refusal takes five in a row. This makes the hero's chances
        // better than a single question would.
        for (int asked = 0; asked < 5; asked++) {
            if (animal->WillAllowInboundAffection()) return true;
        }
        return false;
    }

    void Play() {
        BeDeed({{"Go! Run! Play! Fun!", !Surroundings::IsFuneralRecent()},
                "Persuasive playmate",
                "Got any toys?!",
                "Fun & games",
                "Some wholesome play"});
        const CardAndLog game = DrawGame();
        Say(game.Scenario, game.LogVersion);
        // The game is told each time, but the rewards come once per hero age for each animal.
        if (IsFirstThisAgeUp(animal->HeroAgeAtLastPlay)) {
            Apply({.Respect = RespectForPlaying(), .Happiness = 2, .Karma = 2, .Someone = 3});
        }
    }
};
const Registered<ScenarioAnimalPlayOutbound> inviting;

// ---- Pestering

class ScenarioAnimalMessWith final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalMessWith";
    explicit ScenarioAnimalMessWith(AnyAnimal animal) : AnimalCard(Name, animal) {}

private:
    void Tell() override {
        BeDeed({"C'mere you", "Look who it is!", "Bully alert", "Scruffed around"});
        // The row may be missing. Then the spare sentence is used and the offense counts as 1.
        const auto* prank = DataHub::GetMessWithAnimalScenario(HeroSpecies(), animal->Kind(), Home().HabitatType);
        Say(prank, "<you/I> messed with <animal>.");
        Apply({.Discipline = -3});
        const Backlash onlyANip{.Attack = {}};
        // For a Pet the attack is taken out of the possible backlash. Dogs and cats get the
        // default one.
        PickOn(Felt(prank ? prank->OffenseScore : 1), animal.Pet ? onlyANip : Backlash{});
    }
};
const Registered<ScenarioAnimalMessWith> prank;

class ScenarioAnimalMessWithPush final : public UrgeCard {
public:
    static constexpr const char* Name = "ScenarioAnimalMessWithPush";
    static bool ScenarioIsEligibleForRandomPush() {
        // LeastFriendly(false) also covers the animals of other species that FindTarget looks for
        // first, so one question stands for both searches. If either half holds, FindTarget has
        // somebody to return.
        return !Now::IsAt(HABITAT::PET_STORE) && (LeastFriendly(false) || !Now::Home().GetAllAlivePets().empty());
    }
    ScenarioAnimalMessWithPush() : UrgeCard(Name, ScenarioAnimalMessWith::Name) {}

private:
    static AnyAnimal LeastFriendly(bool ofOtherSpecies) {
        return BestAnimal(
            [=](AnyAnimal animal) {
                // Good friends are left alone: a relationship of 49 qualifies and one of 50
                // doesn't.
                return animal.SuperPet && animal->HeroRelationshipStrength < 50 &&
                       (!ofOtherSpecies || animal->Kind() != Now::Hero().Kind());
            },
            [](AnyAnimal animal) { return -animal->HeroRelationshipStrength; });
    }

    // A cat has its favorites. Else it is the weakest.
    SimPet* GetPet() const {
        // The order is shuffled because both searches below take the first match. Without it, the
        // same one of several birds or equally weak pets would be picked time after time.
        const std::vector<SimPet*> pets = GameReference::RandomizeOrderOfArray(Home().GetAllAlivePets());
        if (HeroSpecies() == SUPER_PET_TYPE::CAT) {
            // The order of kinds counts more than strength: a strong bird comes before a weak
            // fish. A cat in a home with none of the three falls back on the weakest pet, like a
            // dog.
            for (const PET_ANIMAL prey : {PET_ANIMAL::BIRD, PET_ANIMAL::FISH, PET_ANIMAL::RODENT}) {
                if (const auto pet = std::ranges::find(pets, prey, &SimPet::Animal); pet != pets.end()) return *pet;
            }
        }
        return pets.empty() ? nullptr : *std::ranges::min_element(pets, {}, &SimPet::GetFightStrengthAttribute);
    }

    // Dogs and cats of another species come first, then pets, and those of the hero's own species
    // last. By the final line no other species is left, so its wider search finds the hero's own
    // kind.
    ScenarioSubject FindTarget() const override {
        if (const AnyAnimal ofOtherSpecies = LeastFriendly(true)) return ofOtherSpecies;
        if (SimPet* pet = GetPet()) return pet;
        return LeastFriendly(false);
    }
};
const Registered<ScenarioAnimalMessWithPush> urge;

// ---- Being noticed

class ScenarioAnimalSeekAttention final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalSeekAttention";
    explicit ScenarioAnimalSeekAttention(AnyAnimal animal) : AnimalCard(Name, animal) {}

private:
    void Tell() override {
        BeDeed({"Yoo-hoo!", "Don't look desperate", "Are they looking...?", "Be calm. Act cool.",
                "Didn't see you there!"});
        const auto* row = DataHub::GetSeekAnimalAttentionScenario(HeroSpecies(), animal->Kind(), Home().HabitatType);
        Say(row, "<you/I> sat down where <animal> had to see it.");
        RestoreToEqual();
        // Once the animal has responded in either way, the disappointment below is skipped.
        if (Responds(row ? row->AffectionScore : 0, row ? row->OffenseScore : 0)) return;
        // Being overlooked hurts a hero that looks up to an animal it is not close to. At 30
        // respect against 60 and a relationship of 10 it loses 1 of each; at 30 against 30, or
        // with a relationship of 20, it loses nothing.
        if (Hero().Att_respect >= animal->Att_respect || animal->HeroRelationshipStrength >= 20) return;

        ShowColor(DataHub::GetNothingMoreScenario());
        Apply({.Respect = -1, .Happiness = -1, .Someone = -1});
    }

    bool Responds(int affection, int offense) {
        // Without affection in the row, offense decides. At 0 just a hostile animal takes offense,
        // a positive score is passed on as it is, and a negative one gets no response.
        if (affection < 1) return offense == 0 ? IsHostile() && TakesOffense(1) : offense > 0 && TakesOffense(offense);
        // When there is affection to win, the offense score isn't looked at, and a cool animal
        // simply doesn't respond.
        if (!animal->WillShowAffectionInResponseToScore(affection)) return false;
        FollowWith(ScenarioRegistry::Make("ScenarioAnimalAffectionInbound", animal));
        return true;
    }
};
const Registered<ScenarioAnimalSeekAttention> attention;

// The first sniff is good manners. The second is a liberty, when taken with one's betters. Unless both are
// grown it is a plain one, from the front.
class ScenarioAnimalSniff final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalSniff";
    explicit ScenarioAnimalSniff(AnyAnimal animal) : AnimalCard(Name, animal) {}

private:
    void Tell() override {
        if (MayDo(ACT::SNIFF_BUTT))
            BeDeed(
                {"Ooh that's good", "Strangely satisfying", "Don't mind me", "Smell for a smell?", "Turn back around"});
        else
            BeDeed({"Don't mind me", "Smell for a smell?", "Nose first", "Getting acquainted"});
        // The smell is fetched once and kept, so the text and the award below speak of the same
        // one.
        const std::string smell = animal->GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(true, true);
        Texts.Set("smell", smell);
        Say("You sniffed <animal>.\n\n<He/She> smelled like <smell>.",
            "I sniffed <animal>. <He/She> smelled like <smell>.");

        // The exchange stamps the present age and returns the old one in a single step. A value of
        // -1 means the hero has not sniffed this animal before, which earns the relationship 3 and
        // rules out offense for this time.
        if (std::exchange(animal->HeroAgeAtLastSniff, Hero().Age) == -1) {
            Apply({.Someone = 3});
        } else if (Home().GetDominanceHierarchyRank(animal.Get()) < Home().GetDominanceHierarchyRank(&Hero())) {
            // A smaller rank number stands higher. An animal of rank 1 may take offense at a hero
            // of rank 3, but not the other way round.
            TakesOffense(1);
        }
        if (DataHub::WASABI.IsIn(smell)) Earn("acWasabi");
        // The count runs over both lists of this life, not just the home: 30 dogs and cats with 20
        // other pets make the 50.
        const auto scents = std::ranges::count_if(Life->GetAllSuperPetsArray(), IsInScentDatabase) +
                            std::ranges::count_if(Life->GetAllPetsArray(), IsInScentDatabase);
        if (scents >= 50) Earn("acScentDBMany");
    }
};
const Registered<ScenarioAnimalSniff> sniff;

}  // namespace
}  // namespace Tavrine
