// Tenderness between the hero and another animal, welcome or not.
#include <algorithm>

#include "content/AnimalEncounters.h"
#include "core/EnumTables.h"
#include "data/SmallPets.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/Deeds.h"
#include "scenarios/framework/Voices.h"

namespace Tavrine {
namespace {

constexpr Titles CUDDLED = {"How nice", "A big teddy bear", "Snuggles 4 me?", "Give me some sugar",
                            "Effective affection"};

class ScenarioAnimalAffectionInbound final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalAffectionInbound";
    explicit ScenarioAnimalAffectionInbound(AnyAnimal animal) : AnimalCard(Name, animal) {}

private:
    // The scores move only for the first such visit in an age-up; the later ones are told without
    // that gain.
    void Tell() override {
        BeDeed(AreBothGrownUp() ? CUDDLED : Quips::YOUNG_AND_WELCOME);
        CustomSoundFileName = Voices::Friendly(animal);
        Say(DataHub::GetAnimalAffectionInboundScenario(HeroSpecies(), animal->Kind()),
            "<animal> came as close to <you/me> as <he/she> could get, and stayed.");
        if (IsFirstThisAgeUp(animal->HeroAgeAtLastAffectionInbound)) Apply({.Someone = 2});
    }
};
const Registered<ScenarioAnimalAffectionInbound> inbound;

// More titles for a refusal without a blow.
constexpr Titles IGNORED = {"Cold shoulder", "Next, please", "Okay I get it", "*Ahem*", "Guess not..."};

// The hero makes an advance, by a method from the table. Without one it is told in plain words.
class AdvanceCard : public AnimalCard {
protected:
    using AnimalCard::AnimalCard;
    using Method = DataShowAnimalAffectionMethod;

    // True when the animal lashes out or turns away; then the card is told, under one of these titles.
    bool IsRefused(const Method* method, bool lashesOut, Titles titles) {
        // An animal that lashes out is not asked whether it would allow the advance. Its answer is
        // already lined up by TakesOffense, so this card only has to tell the refusal.
        if (!lashesOut && animal->WillAllowInboundAffection()) return false;

        // The second title can be used only when no blow follows. The young get titles of their
        // own, whatever the caller passed.
        if (AreBothGrownUp())
            BeDeed({OneOf(titles), {OneOf(IGNORED), !lashesOut}});
        else
            BeDeed(Quips::YOUNG_AND_REFUSED);
        method ? Say(method->RejectScenario, method->RejectLogVersion)
               : Say("<you/I> tried to be nice to <animal>, who would have none of it.");
        // Each refusal costs the hero this much, but the animal gains respect only from the first
        // one in an age-up.
        Apply({.Respect = -1, .Happiness = -2, .Someone = -1});
        if (IsFirstThisAgeUp(animal->HeroAgeAtLastAffectionOutboundRejection)) Apply({.TheirRespect = 1});
        return true;
    }

    // Gives the score that it is worth to the animal.
    int TellWelcome(const Method* method, Titles titles) {
        // Titles and text are set whatever the result, so callers must call this even when the
        // score will not be used. The score is returned uncapped, and each caller sets its own
        // limit.
        BeDeed(titles);
        Say(method, "<you/I> showed <animal> some love.");
        if (!method) return 1;
        // The kind is tested first because the breed is read through Pet, which has to be set for
        // a big cat.
        const bool isLion = animal->Kind() == PET_ANIMAL::BIG_CAT && animal.Pet->Breed == "lion";
        if (isLion && method->IsA(AFFECTION_TYPE::CUDDLE)) Earn("acLionCuddle");
        return method->AffectionScore;
    }
};

// Each counts once in an age-up.
constexpr struct {
    AFFECTION_TYPE Id;
    // A pointer to a member lets one row name the field of the animal that remembers this caress.
    int SimAnimal::*HeroAgeAtLast;
} CARESSES[] = {
    {AFFECTION_TYPE::LICK, &SimAnimal::HeroAgeAtLastLick},
    {AFFECTION_TYPE::NUZZLE, &SimAnimal::HeroAgeAtLastNuzzle},
    {AFFECTION_TYPE::CUDDLE, &SimAnimal::HeroAgeAtLastCuddle},
};

// An advance of one chosen type, which has to have a row in CARESSES. The animal's possible anger
// is settled first, since the choice of method depends on it; then the card tells either the
// refusal or the welcome.
class ScenarioAnimalAffectionOutbound final : public AdvanceCard {
public:
    static constexpr const char* Name = "ScenarioAnimalAffectionOutbound";
    ScenarioAnimalAffectionOutbound(AnyAnimal animal, AFFECTION_TYPE type) : AdvanceCard(Name, animal), type(type) {}

private:
    void Tell() override {
        // Comes before the question of hostility, so that an animal that had submitted already
        // counts as an equal there.
        RestoreToEqual();
        // TakesOffense lines up the animal's answer as well as reporting it, so it must stay last:
        // an animal that has no vendetta and isn't hostile is never provoked by the advance.
        const bool lashesOut = (animal->HasActiveVendetta() || IsHostile()) && TakesOffense(1);
        const Method* method = DataHub::GetShowAnimalAffectionMethod(HeroSpecies(), Arg::IsFaceToFace{lashesOut},
                                                                     animal->Kind(), type, Home().HabitatType);
        if (IsRefused(
                method, lashesOut,
                {"Sorry for trying...", "That stings", "Cold hearted", "Not even a little?", "Have you no emotion?"})) {
            return;
        }
        // A method worth 3 counts as 2 here, and an advance without a method as 1.
        const int score = std::min(TellWelcome(method, CaressQuips(type, AreBothGrownUp())), 2);
        // Even a welcome advance costs the hero respect, and does so each time, for it stands
        // before the check below.
        Apply({.Respect = -1});
        // Each type has its own field, so a lick and a nuzzle in the same age-up both count, but a
        // second lick does not.
        if (!IsFirstThisAgeUp(animal.Get()->*RowIn<CARESSES>(type).HeroAgeAtLast)) return;
        // A small pet gains the happiness itself; with any other animal it goes to the hero.
        Apply(animal.Pet ? Effects{.Someone = score, .TheirHappiness = 1} : Effects{.Happiness = 1, .Someone = score});
    }

    const AFFECTION_TYPE type;
};
const Registered<ScenarioAnimalAffectionOutbound> outbound;

// Any method at all.
class ScenarioAnimalLove final : public AdvanceCard {
public:
    static constexpr const char* Name = "ScenarioAnimalLove";
    explicit ScenarioAnimalLove(AnyAnimal animal) : AdvanceCard(Name, animal) {}

private:
    // Works like the card above, but a vendetta alone doesn't make the animal lash out, a welcome
    // costs no respect, and one field limits the gain for all methods together.
    void Tell() override {
        RestoreToEqual();
        const bool lashesOut = IsHostile() && TakesOffense(1);
        const Method* method = DataHub::GetAnyShowAnimalAffectionMethod(HeroSpecies(), Arg::IsFaceToFace{lashesOut},
                                                                        animal->Kind(), Home().HabitatType);
        // There may be no method, so it is tested before it is asked for its type.
        const bool isCuddle = method && method->IsA(AFFECTION_TYPE::CUDDLE);
        // The titles with a condition speak of a cuddle or a nuzzle, and fit only if the method
        // was one.
        if (IsRefused(method, lashesOut,
                      {"You look uncomfy anyways",
                       "Sorry for trying...",
                       "Not even a little?",
                       {"No snugglez?", isCuddle},
                       {"Cuddle buddyless", isCuddle},
                       {"No mood for nuzzles", method && method->IsA(AFFECTION_TYPE::NUZZLE)}})) {
            return;
        }
        // Both branches go through TellWelcome, so the text is told and the lion is noticed at
        // every age; only the titles differ.
        const int score = AreBothGrownUp() ? TellWelcome(method, {"Ooh that feels right",
                                                                  "The warmth. The love.",
                                                                  "Good company",
                                                                  {"Cuddle sesh engaged", isCuddle},
                                                                  {"Cuddle buddy acquired", isCuddle}})
                                           : TellWelcome(method, Quips::YOUNG_AND_WELCOME);
        // The limit is 3 here, one more than for a chosen type.
        if (IsFirstThisAgeUp(animal->HeroAgeAtLastLove)) Apply({.Happiness = 1, .Someone = std::min(score, 3)});
    }
};
const Registered<ScenarioAnimalLove> love;

}  // namespace

// The class is local to this source, so other code gets its card through this function.
std::shared_ptr<Scenario> AnimalAffectionOutbound(AnyAnimal animal, AFFECTION_TYPE type) {
    return std::make_shared<ScenarioAnimalAffectionOutbound>(animal, type);
}

}  // namespace Tavrine
