// The hero is no longer wanted: it is driven to the shelter, brought back to the pet store, or put out on the street.
#include <algorithm>

#include "content/HabitatMoves.h"
#include "core/Random.h"
#include "scenarios/framework/ActCard.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatPetStore.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// Null anywhere but in a household, so callers must check before they use it.
SimPerson* Owner() {
    return Now::IsAt(HABITAT::HOUSEHOLD) ? Now::Home().GetMainHuman() : nullptr;
}

// The further the peace of the house has sunk below what the owner will bear, the likelier. They bear less when the
// hero has just upset them or their animals.
bool HasHadEnough(const SimPerson& owner, int leastPeace) {
    const SimHabitat& home = Now::Home();
    // Love is an average over the home with its animals, not just the owner's own feeling, so good
    // terms with the others can protect the hero.
    const float love = home.GetAverageHeroRelationshipStrengthAndIncludeAnimals(true);
    // Three values of equal weight, with craziness turned around: kindness 60, love 40 and
    // craziness 30 give (60 + 40 + 70) / 3, about 56.7.
    const float peace = (owner.Att_kindness + love + (100 - owner.Att_craziness)) / 3;
    if (HappenedWithin(2, owner.HeroAgeAtLastMadeUpset)) leastPeace += 10;
    leastPeace += 5 * home.GetNumAnimalsHeroHasUpsetRecently();
    // Only the gap counts. A limit of 25 rises to 45 with a recently upset owner and two upset
    // animals, and at a peace of 30 the gap of 15 must then beat a draw up to 100. At or above the
    // limit nothing is drawn.
    return peace < leastPeace && leastPeace - peace > GetRandomNumber(0, 100);
}

// However fond the owner was: from 45 on, the log would remember a loving one.
void CoolOff(SimPerson& owner) {
    // Only ever lowers the value: 80 becomes 44, while 30 stays 30.
    owner.HeroRelationshipStrength = std::min(owner.HeroRelationshipStrength, 44.0f);
}

// ---- To the shelter, or back to the pet store

// The hero goes along, or tries to get away on the way.
class DropOffCard : public HomeCard {
protected:
    using HomeCard::HomeCard;

    // Where to, and how the card tells each end.
    struct Ride {
        // Destination and FailedOnCard have defaults that suit a transfer to the shelter. The
        // three log texts have none, and one left out would be null when Chosen logs it, so each
        // card must give them.
        HABITAT Destination = HABITAT::SHELTER;
        const char* Cooperated;  // these three in the log
        const char* Escaped;
        const char* Failed;
        const char* FailedOnCard = "You were unable to escape while being transferred to the local animal shelter.";
        Titles EscapeTitles;
    };

    void AskHowToRide(const Ride& texts, std::string_view cooperate = "Cooperate with them") {
        // Only the address is kept, and Chosen reads it once the player has answered. The texts
        // must therefore outlive the call, which is why each card declares its ride static.
        ride = &texts;
        ExteriorTitle = SimHabitat::TitleOf(ride->Destination);
        Show("How will you behave?");
        Offer(COOPERATE, cooperate);
        Offer(ESCAPE, "Try to escape onto the street");
    }

    // The move is added afterwards, and so comes before whatever follows from this.
    virtual void RideEnded(bool hasArrived) = 0;

private:
    enum { COOPERATE, ESCAPE };

    // Final, so that each kind of drop-off goes through the same steps. A subclass adds its own
    // part in RideEnded.
    void Chosen(int id, const ScenarioAnswers&) final {
        // Needed for an escape too, as the street is chosen near the place the hero was being
        // driven to. The pointer is used unchecked, so the city must have a habitat of this type.
        SimHabitat& destination = *City().GetAHabitatForType(ride->Destination);
        // Luck is tried only if the hero chose to escape. Cooperation never ends on the street.
        const bool escapes = id == ESCAPE && Homes::SlipsAway();
        if (escapes) {
            Result(ride->EscapeTitles, "You successfully escaped onto the street!");
            Log(ride->Escaped);
        } else if (id == ESCAPE) {
            Result({"No luck"}, ride->FailedOnCard);
            Log(ride->Failed);
            Log("I tried to escape but was unsuccessful.");
        } else {
            // Only going along willingly earns discipline and karma. A failed attempt gets
            // neither, though the hero arrives all the same.
            Apply({.Discipline = 3, .Karma = 3});
            Log(ride->Cooperated);
        }
        Apply({.Happiness = escapes ? 2 : -5});
        // Called before the move is added, so Home() and the move history still describe the place
        // the hero is leaving.
        RideEnded(!escapes);
        FollowWith(TransitionToNewHabitat(escapes ? Homes::StreetNear(destination) : destination));
    }

    // Null until AskHowToRide has run, so a card's Tell must call it before an answer can arrive.
    const Ride* ride = nullptr;
};

// The owner takes the hero there in person.
class FarewellCard : public DropOffCard {
public:
    // A card may have waited a while before it is shown. Without an owner, Tell would have nobody
    // to be about, and SayGoodbye would dereference null.
    bool StillFits() override { return DropOffCard::StillFits() && Owner(); }

protected:
    // The flag sets the mood, angry or sad, and is passed on to the farewell. It has no bearing on
    // the ride itself.
    FarewellCard(const char* className, bool postDiscipline) : DropOffCard(className), postDiscipline(postDiscipline) {}

    // The caller must have made the owner the subject and set the tags used in the news, since
    // both are used here at once.
    void SayGoodbye(std::string_view news, const Ride& ride) {
        FocusMood = postDiscipline ? SCENARIO_MOOD::ANGRY : SCENARIO_MOOD::SAD;
        CoolOff(*Subject().Person);
        Show(news);
        Show(Homes::Color(Homes::Farewell(Texts, postDiscipline, ride.Destination)));
        AskHowToRide(ride, "Cooperate with <him/her>");
    }

private:
    const bool postDiscipline;
};

// The same card serves for a hero from elsewhere and for one that came from this very shelter.
// IsReturn tells them apart, for the wording and for the achievement.
class ScenarioShelterDropOffFromHousehold final : public FarewellCard {
public:
    static constexpr const char* Name = "ScenarioShelterDropOffFromHousehold";
    explicit ScenarioShelterDropOffFromHousehold(bool postDiscipline = false) : FarewellCard(Name, postDiscipline) {}

    static bool ScenarioIsEligibleForRandomPush() {
        const SimPerson* owner = Owner();
        // The owner must be nearly indifferent, below 10, before the peace of the house is weighed
        // at all. The null check has to stay in front.
        return owner && owner->HeroRelationshipStrength < 10 && HasHadEnough(*owner, 25);
    }

private:
    bool IsReturn() const {
        // Only the latest move counts: a hero that was in the shelter two homes ago is dropped
        // off, not returned. The place is compared as well, so a shelter in another city doesn't
        // count.
        const auto& moves = Life->Past.HabitatTransitionHistoryArray;
        const SimHabitat* from = moves.empty() ? nullptr : moves.back().FromHabitat;
        return from && from->HabitatType == HABITAT::SHELTER && from->Place == &City();
    }

    void Tell() override {
        static constexpr Ride RIDE = {
            .Cooperated = "<someone> <left> the shelter.\nI cooperated with <him/her>.",
            .Escaped = "<someone> tried to <leave> the shelter but I escaped!",
            .Failed = "<someone> <left> the shelter.",
            .FailedOnCard = "You were unable to escape from <someone> as <he/she> <left> the local animal shelter.",
            .EscapeTitles = {"Escape artist", "Your lucky day", "That was too close", "You'll never catch me alive!",
                             "Deathtrap averted", "Never turning back"}};
        About(Owner());
        Title = "Goodbye";
        // The three tags fill gaps in the ride's texts and in the news, so they are set before
        // SayGoodbye shows anything. One set of texts can then serve both cases.
        Texts.Set("leaving", IsReturn() ? "returning you to" : "dropping you off at");
        Texts.Set("leave", IsReturn() ? "return me to" : "drop me off at");
        Texts.Set("left", IsReturn() ? "returned <you/me> to" : "dropped <you/me> off at");
        SayGoodbye("<someone> is <leaving> the local animal shelter!", RIDE);
    }

    void RideEnded(bool hasArrived) override {
        // IsReturn still gives the same answer as in Tell, because the move to the shelter is
        // added only after this returns. An escape earns nothing.
        if (hasArrived && IsReturn()) Earn("acRejectionReturnShelter");
    }
};
const Registered<ScenarioShelterDropOffFromHousehold> fromHousehold;

class ScenarioPetStoreReturn final : public FarewellCard {
public:
    static constexpr const char* Name = "ScenarioPetStoreReturn";
    explicit ScenarioPetStoreReturn(bool postDiscipline = false) : FarewellCard(Name, postDiscipline) {}

    static bool ScenarioIsEligibleForRandomPush() {
        // Owner() is checked before it is dereferenced, and the draws in HasRegrets come only
        // after both conditions hold.
        return CanReturnHeroToPetStore() && Owner() && HasRegrets(*Owner());
    }

private:
    // For no reason, for a dull hero, for what it has done to the owner, or for what it has done to the other animals.
    static bool HasRegrets(const SimPerson& owner) {
        // Four reasons are tried in turn, each with its own draw, and the first that hits is
        // enough. Several reasons at once therefore add up to a greater risk.
        const float kindness = owner.Att_kindness;
        // Applies only below a kindness of 25, without any cause: at 10 the 15 must beat a draw up
        // to 100.
        if (kindness < 25 && 25 - kindness > GetRandomNumber(0, 100)) return true;
        // A slight risk for each hero that isn't wily to the full: at wiliness 40 the 60 is held
        // against a draw up to 3000.
        if (100 - Now::Hero().Att_wiliness > GetRandomNumber(0, 3000)) return true;
        const bool isUpset = HappenedWithin(2, owner.HeroAgeAtLastMadeUpset);
        // A recent upset makes owners up to a kindness of 75 think again. At 45 the 30 must beat a
        // draw up to 150.
        if (isUpset && kindness < 75 && 75 - kindness > GetRandomNumber(0, 150)) return true;
        const int upsetAnimals = Now::Home().GetNumAnimalsHeroHasUpsetRecently();
        // Each upset animal takes 20 off the range of the draw. With two of them it goes up to
        // 230, and an owner of kindness 40 has 60 to set against it. Without any, the rule is
        // skipped.
        return upsetAnimals > 0 && 100 - kindness > GetRandomNumber(0, 270 - 20 * upsetAnimals);
    }

    void Tell() override {
        static constexpr Ride RIDE = {
            .Destination = HABITAT::PET_STORE,
            .Cooperated = "<someone> returned me to the pet store for a refund.\nI cooperated with <him/her>.",
            .Escaped = "<someone> tried to return me to the pet store but I escaped!",
            .Failed = "<someone> returned me to the pet store.",
            .FailedOnCard = "You were unable to escape from <someone> as <he/she> returned you to the pet store.",
            .EscapeTitles = {"Escape artist", "Not today!", "All escapes are final", "Against the return policy",
                             "You really thought-", "Over my dead body"}};
        // Comes before SayGoodbye, which cools off the subject and would otherwise have no owner
        // to work on.
        About(Owner());
        Title = "Refund";
        SayGoodbye("<someone> is returning you to the pet store for a refund!", RIDE);
    }

    void RideEnded(bool hasArrived) override {
        // Given only on arrival, so a hero that slips away on the ride back doesn't get it.
        if (hasArrived) Earn("acRejectionReturnPetStore");
    }
};
const Registered<ScenarioPetStoreReturn> refund;

// Built on the plain drop-off card and not on the farewell, since the pet store sends the hero
// away and there is no owner to cool off or to wait for.
class ScenarioShelterDropOffFromPetStore final : public DropOffCard {
public:
    static constexpr const char* Name = "ScenarioShelterDropOffFromPetStore";
    explicit ScenarioShelterDropOffFromPetStore(bool postDiscipline = false)
        : DropOffCard(Name), postDiscipline(postDiscipline) {}

    // Marked down twice, and still nobody has come.
    static bool ScenarioIsEligibleForRandomPush() {
        // Must stay ahead of the cast below, which is valid only if the home really is a pet
        // store.
        if (!Now::IsAt(HABITAT::PET_STORE)) return false;
        const auto& store = static_cast<const SimHabitatPetStore&>(Now::Home());
        // More than one year must lie between: with the last discount at age 3 the hero qualifies
        // from age 5 on.
        return store.NumDiscounts > 1 && Now::Hero().Age - store.HeroAgeAtLastDiscount > 1;
    }

private:
    void Tell() override {
        static constexpr Ride RIDE = {.Cooperated = "<store> transferred me to the shelter.\nI cooperated with them.",
                                      .Escaped = "<store> tried to transfer me to the shelter but I escaped!",
                                      .Failed = "<store> transferred me to the shelter.",
                                      .EscapeTitles = {"Escape artist", "Not a care in the world", "Captive no more",
                                                       "Free, as I should be", "Delivery complications"}};
        Title = "Transfer";
        // The news and all the log texts of this ride speak of <store>, so it is set before any of
        // them is used.
        Texts.Set("store", Home().Name);
        Show("<store> has arranged to transfer you to the local animal shelter!");
        Show(Homes::Color(DataHub::GetPetStoreAbandonsHeroColor(HeroSpecies(), Arg::IsPunishment{postDiscipline})));
        AskHowToRide(RIDE);
    }

    // The pet store has given the hero up either way, so this is earned even after an escape,
    // unlike with the owners' two cards.
    void RideEnded(bool) override { Earn("acRejectionFromPetStore"); }

    const bool postDiscipline;
};
const Registered<ScenarioShelterDropOffFromPetStore> fromPetStore;

// They come for the hero wherever it is by then.
class ScenarioShelterDropOffByAnimalControl final : public DropOffCard {
public:
    static constexpr const char* Name = "ScenarioShelterDropOffByAnimalControl";
    // The victim may be null, for an arrest without a killing. The pointer is used again after the
    // ride, so the person must still exist then.
    explicit ScenarioShelterDropOffByAnimalControl(SimPerson* victim) : DropOffCard(Name), victim(victim) {
        OutlastMove();
    }

private:
    void Tell() override {
        static constexpr Ride RIDE = {
            .Cooperated =
                "I was seized by animal control.\nI cooperated with their efforts and was taken to the shelter.",
            .Escaped = "I was seized by animal control.\nThey tried to take me to the shelter but I escaped!",
            .Failed = "I was seized by animal control. They transferred me to the shelter.",
            .EscapeTitles = {"Escape artist", "Can't control this", "Someone's getting fired", "Later, suckers",
                             "Thanks for the ride!", "Now you see me-"}};
        Title = "Animal Control";
        CustomSoundFileName = "kv9_sndCops.aiff";
        AlsoAbout("victim", victim);
        // <victim> occurs only in the first text, so the second can do without one.
        Show(victim ? "You have been seized by animal control for killing <victim>."
                    : "You have been seized by animal control.");
        Show("Animal control is transporting you to the local animal shelter.");
        AskHowToRide(RIDE);
        // Being seized is enough: this is earned when the card is told, before the hero can try to
        // escape.
        Earn("acAnimalControl");
    }

    // The more it has killed, the likelier the back room.
    void RideEnded(bool hasArrived) override {
        if (!hasArrived) return;
        // Starts at 200, less 25 for each animal and 50 for each person. Two animals and one
        // person leave 100, and four persons would leave 0, which the floor raises to 50 so that
        // the draw keeps a range.
        const int leniency = std::max(200 - 25 * Life->NumKilledAnimals - 50 * Life->NumKilledPersons, 50);
        // A wiliness of 60 gives 65 to beat the draw. Counting from 125 keeps some risk even for a
        // hero with 100. Without a victim the range is wider by 100, which makes the worst less
        // likely.
        if (125 - Hero().Att_wiliness > GetRandomNumber(0, victim ? leniency : leniency + 100)) {
            // Added before the move to the shelter, and so it comes after it, when the hero is
            // already there.
            FollowWith(ShelterEuthanize(false, true));
        }
    }

    SimPerson* const victim;
};
const Registered<ScenarioShelterDropOffByAnimalControl> byAnimalControl;

// ---- Onto the street

constexpr OwnAct ON_THE_WAY_OUT[] = {
    {ACT::SNARL, {}, "You snarled at <someone> on the way out.", "I snarled at <him/her> on my way out."},
    {ACT::BARK, {}, "You barked at <someone> on the way out.", "I barked at <him/her> on my way out."},
    {ACT::BARE_TEETH,
     {},
     "You flashed your teeth at <someone> on the way out.",
     "I flashed my teeth at <him/her> on my way out."},
    {ACT::JUMP, {}, "You jumped on <someone> on the way out.", "I jumped on <him/her> on my way out."},
    {ACT::LUNGE, {}, "You lunged at <someone> on the way out.", "I lunged at <him/her> on my way out."},
    {ACT::URINATE,
     {},
     "You urinated on <someone-possessive> <part> on the way out.",
     "I urinated on <his/her> <part> on my way out."},
    {ACT::SPRAY,
     {},
     "You sprayed <someone> on <his/her> <part> on the way out.",
     "I sprayed <him/her> on <his/her> <part> on my way out."},
    {ACT::HISS, {}, "You hissed at <someone> on the way out.", "I hissed at <him/her> on my way out."},
    {ACT::SCREECH, {}, "You screeched at <someone> on the way out.", "I screeched at <him/her> on my way out."},
    {ACT::FLASH,
     {},
     "You turned your back end on <someone> on the way out.",
     "I turned my back end on <him/her> on my way out."},
    {ACT::VOMIT,
     {},
     "You vomited on <someone-possessive> <part> on the way out.",
     "I vomited on <his/her> <part> on my way out."},
};

// The hero ends up on the street whatever it answers. The answer only decides what it does on the
// way out, and an attack takes the move along into its own scenario.
class ScenarioStreetAbandon final : public ActCard {
public:
    static constexpr const char* Name = "ScenarioStreetAbandon";
    explicit ScenarioStreetAbandon(bool postDiscipline = false)
        : ActCard(Name, {}, ON_THE_WAY_OUT), postDiscipline(postDiscipline) {}

    // Only the heartless and the mad don't even drive to the shelter.
    static bool ScenarioIsEligibleForRandomPush() {
        const SimPerson* owner = Owner();
        // The limit of 15 is low, so the mad aren't sure to act. Kindness 50, love 3 and craziness
        // 95 give a peace of about 19.3, which is enough only after a recent upset has raised the
        // limit to 25.
        return owner && owner->HeroRelationshipStrength < 5 &&
               (owner->Att_kindness <= 5 || owner->Att_craziness >= 95) && HasHadEnough(*owner, 15);
    }

    // As with the farewell cards, Tell needs an owner who is still there when the card comes up.
    bool StillFits() override { return HomeCard::StillFits() && Owner(); }

private:
    void Tell() override {
        // Leaving in peace has its own effects here and gains discipline and karma. The acts get
        // theirs in Acted, where they cost both.
        static constexpr Answer LEAVE[] = {
            {"Leave peacefully", "I left peacefully.", {.Happiness = -4, .Discipline = 3, .Karma = 2}}};
        About(Owner());
        Title = "Kicked Out";
        FocusMood = postDiscipline ? SCENARIO_MOOD::ANGRY : SCENARIO_MOOD::SAD;
        // Works on the subject, so it must follow About.
        CoolOff(*Subject().Person);
        Say("<someone> is kicking you out onto the street!", "<someone> kicked me out onto the street!");
        Show(Homes::Color(Homes::Farewell(Texts, postDiscipline, HABITAT::STREET)));
        Ask("What will you do?");
        OfferAct(ACT::ATTACK);
        Offer(LEAVE);
        FillUpFrom(AGGRESSIVE_ACTS);
        Earn("acRejectionKickStreet");
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        // Created before the answer is handled, because Acted runs within the next call and may
        // need to take it.
        move = TransitionToNewHabitat(Homes::NewStreet());
        ActCard::Chosen(id, answers);
        // If the hero attacked, Acted has taken the move and null is passed here, so FollowWith
        // has to accept that. Adding the move a second time would send the hero to the street
        // twice.
        FollowWith(std::exchange(move, nullptr));
    }

    void Acted(const Act& act) override {
        Narrate(act, {"Feeling's mutual!", "I know where you live", "It's better out here!", "Don't come crying!",
                      "Oh just you wait"});
        Apply({.Happiness = -5, .Discipline = -3, .Karma = -2, .Someone = -5});
        // After any other act the move stays where it is, and Chosen adds it.
        if (act.Id != ACT::ATTACK) return;
        // The exchange empties the member as it hands the move over, which is how Chosen can tell
        // that it is gone.
        FollowWith(CustomAttackOnPerson(*Subject().Person, CUSTOM_ATTACK_PERSON_SITUATION::OWNER_KICKS_HERO_ONTO_STREET,
                                        {.Then = std::exchange(move, nullptr)}));
    }

    const bool postDiscipline;
    std::shared_ptr<Scenario> move;  // an attack takes it along, since animal control may come first
};
const Registered<ScenarioStreetAbandon> abandon;

}  // namespace

std::shared_ptr<Scenario> ShelterDropOffFromHousehold(bool postDiscipline) {
    return std::make_shared<ScenarioShelterDropOffFromHousehold>(postDiscipline);
}

// Also used outside the card's own check, so it tests the place itself and doesn't assume a
// household.
bool CanReturnHeroToPetStore() {
    const auto& moves = Now::Life().Past.HabitatTransitionHistoryArray;
    // The check for an empty history guards the calls to back() below.
    if (!Now::IsAt(HABITAT::HOUSEHOLD) || moves.empty()) return false;
    const SimHabitat& from = *moves.back().FromHabitat;
    // The hero must have come straight from a pet store in this city, at most four years ago:
    // bought at age 2, it can be returned up to age 6.
    return from.HabitatType == HABITAT::PET_STORE && from.Place == &Now::City() &&
           Now::Hero().Age - moves.back().HeroAgeAtTransition <= 4;
}

std::shared_ptr<Scenario> PetStoreReturn(bool postDiscipline) {
    return std::make_shared<ScenarioPetStoreReturn>(postDiscipline);
}

std::shared_ptr<Scenario> ShelterDropOffFromPetStore(bool postDiscipline) {
    return std::make_shared<ScenarioShelterDropOffFromPetStore>(postDiscipline);
}

// Null is allowed and stands for an arrest without a killing. Otherwise the person must live on as
// an object until the ride is over.
std::shared_ptr<Scenario> ShelterDropOffByAnimalControl(SimPerson* victim) {
    return std::make_shared<ScenarioShelterDropOffByAnimalControl>(victim);
}

// For callers that have already decided. The conditions on the owner's character apply only to the
// random push, while StillFits asks for an owner in either case.
std::shared_ptr<Scenario> StreetAbandon(bool postDiscipline) {
    return std::make_shared<ScenarioStreetAbandon>(postDiscipline);
}

}  // namespace Tavrine
