// A stranger takes an interest in the hero: at the shelter, in the pet store or on the street.
#include <algorithm>
#include <utility>

#include "content/HabitatMoves.h"
#include "content/People.h"
#include "core/Random.h"
#include "core/UIAnalyticsManager.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/ActCard.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/games/Games.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/Surroundings.h"
#include "world/telling/Money.h"

namespace Tavrine {
namespace {

using enum ACT;
using GameReference::AddIndefiniteArticleToString;
using GameReference::GetRandomNumber;

// The card invents a household, and its owner is the stranger.
class AdopterCard : public ActCard {
protected:
    AdopterCard(const char* className, std::span<const OwnAct> ownActs) : ActCard(className, {}, ownActs) {}

    // Call this first in Tell: it fills the two pointers that the offers, the scoring and the
    // follow-up cards read later. The household comes back by reference and only its address is
    // kept, so the card doesn't own it.
    void Meet(int appealScore) {
        household = &Homes::InventHousehold(appealScore);
        stranger = household->GetMainHuman();
        About(stranger);
    }

    // The trick is dereferenced without a check, so this needs a hero that knows one. The callers
    // ask only once the act has turned out to be TRICK.
    int TrickDifficulty() const { return Life->GetMostImpressiveKnownTrick(AreBothGrownUp())->Data()->DifficultyScore; }

    // Both are null until Meet has run.
    SimHabitatHousehold* household = nullptr;
    SimPerson* stranger = nullptr;
};

// ---- At the shelter and in the pet store

struct Impression {
    // The row's key. Appeal feeds the chance in Convinces, while any Offense above 0 switches that
    // check to the harder draw and makes the staff respond after a rejection.
    ACT Id;
    int Appeal = 0;   // 0 to 100
    int Offense = 0;  // to the staff
};
// IGNORE, HIDE and RUN_AWAY carry no offense, so they are weighed like charm, only with a low
// appeal. TRICK has just a base here, as Acted adds the difficulty of the trick.
constexpr Impression ON_A_VISITOR[] = {
    {IGNORE, 40},   {HIDE, 25},    {RUN_AWAY, 25},   {SNARL, 10, 2},   {BARK, 20, 2}, {BARE_TEETH, 10, 4},
    {JUMP, 20, 3},  {LUNGE, 5, 5}, {URINATE, 5, 5},  {SPRAY, 5, 5},    {HISS, 15, 2}, {SCREECH, 15, 2},
    {FLASH, 20, 1}, {VOMIT, 5, 4}, {TRICK, 50},      {PUPPY_EYES, 80}, {MEOW, 80},    {BRUSH_UP, 80},
    {LICK, 80},     {NUZZLE, 85},  {BE_PLAYFUL, 85},
};
// Each of these has an appeal of 80 or more in the table above, so the card offers good choices
// beside the one that ignores and the one that threatens.
constexpr ACT WOOING[] = {PUPPY_EYES, MEOW, BRUSH_UP, LICK, NUZZLE, BE_PLAYFUL};
constexpr OwnAct IN_A_CAGE[] = {
    {.Id = HIDE, .Log = "I hid from <him/her>.", .Offense = "", .When = ACT_CONDITION::ALWAYS}};

// The hero's chance must beat a number below these.
constexpr int AGAINST_RUDENESS = 200, AGAINST_CHARM = 140;
// The index is the difficulty minus one: a trick of difficulty 1 is held against a draw up to 130,
// one of difficulty 5 against a draw up to 25. A harder trick gains twice, since it also raises
// the appeal.
constexpr int AGAINST_TRICKS[] = {130, 120, 90, 70, 25};  // by difficulty

// Tell invents the visitor, and Acted settles the whole matter in one go: it scores the act, draws
// the outcome and ends in BeAdopted or BeRejected. Nothing is carried over to a later card except
// the news.
class ScenarioAdoptionOpportunity final : public AdopterCard {
public:
    static constexpr const char* Name = "ScenarioAdoptionOpportunity";
    ScenarioAdoptionOpportunity() : AdopterCard(Name, IN_A_CAGE) {}

    // The code below takes a home that isn't a shelter for the pet store, so this condition must
    // admit no other kind of place.
    static bool ScenarioIsEligibleForRandomPush() { return Now::IsOnDisplay(); }

private:
    bool IsShelter() const { return Home().HabitatType == HABITAT::SHELTER; }

    // The rules are tried in order and the first that hits decides: pure chance, then the hero's
    // wiliness, then the breed's price, then attention. The draws for wiliness work in opposite
    // directions: in the shelter a low one leads to a poor score, in the store a high one leads to
    // a good score.
    int DrawAppealScore() const {
        const SimSuperPetHero& hero = Hero();
        if (GetRandomNumber(0, 5) == 0) return 1 + GetRandomNumber(0, 5);
        if (IsShelter() && hero.Att_wiliness < GetRandomNumber(0, 100)) return 1 + GetRandomNumber(0, 2);
        if (!IsShelter() && hero.Att_wiliness > GetRandomNumber(0, 70)) return 4 + GetRandomNumber(0, 2);
        if (hero.PetType()->PureBred) return hero.PetType()->CostScore;
        // The cast makes this a whole-number division: an attention of 70 gives 3, and one of 10
        // gives 0, which the clamp lifts to 1.
        return std::clamp(static_cast<int>(hero.Att_attention) / 20, 1, 5);
    }

    void Tell() override {
        // Everything below reads the stranger or the household, so the meeting has to come first.
        Meet(DrawAppealScore());
        const std::string term = stranger->DescriptiveOccupationString();
        CallSubject("the " + term);
        Texts.Set("name", stranger->Name.FullName());
        // Set while the hero still lives here. BeAdopted uses <home> after the move has been
        // arranged, and must still name the old place.
        Texts.Set("home", Home().Name);
        Title = "Interest";
        const std::string who = AddIndefiniteArticleToString(term) + " named <name>";
        if (IsShelter()) {
            Say(who + " is interested in adopting you.",
                who + " came into the shelter and expressed interest in adopting me.");
        } else {
            Say(who + " is interested in purchasing you from the pet store.",
                who + " came into the pet store and expressed interest in purchasing me.");
        }
        AddRow("Age", std::to_string(stranger->Age));
        AddRow("Smells Like", Portraits::Smell(*stranger));
        // The stranger counts as one of the living humans, so there are others only from two on.
        AddRow("Other Family Members", household->GetAllAliveHumans().size() > 1 ? "Yes" : "No");
        AddRow("Other Pets", household->GetAllAliveAnimals().empty() ? "No" : "Yes");
        // Now and then the bar misleads: a kindness of 80 is shown as 20. Only the display
        // changes, for the stranger's own value stays as it is and Convinces doesn't look at it.
        const bool looksDeceive = GetRandomNumber(0, 4) == 0;
        AddBar("<his/her> Friendliness", looksDeceive ? 100 - stranger->Att_kindness : stranger->Att_kindness);

        Ask("How will you behave?");
        OfferOneOf(IGNORING_ACTS);
        OfferOneOf(AGGRESSIVE_ACTS);
        OfferAct(TRICK);
        FillUpFrom(WOOING);
    }

    // The mood effect at the end depends on appeal after the trick bonus: from 50 on it is 5 or
    // -3, from 20 on 4 or -2, and below 20 there is none, even if the hero is adopted.
    void Acted(const Act& act) override {
        if (act.Score > 0) {
            Narrate(act, {"Doing my best", "Say the word", "How about it, fam?", "I need this", "Well? Cute right?"});
        } else {
            Narrate(act, {"Get away from me", "Do I look unhappy?", "Not going anywhere", "Here to stay",
                          "Vibe was off", "They had bad energy"});
        }
        // This is a copy of the row, so the bonus for a trick doesn't touch the table.
        Impression impression = RowFor(ON_A_VISITOR, act);
        // A trick of difficulty 3 comes to 50 + 30 = 80, and one of difficulty 5 reaches the full
        // 100.
        if (act.Id == TRICK) impression.Appeal += 10 * TrickDifficulty();
        // Has to happen before Convinces, which reads the attention and gives it the greater
        // weight.
        Hero().CalibrateAttentionAttribute();
        const bool isTaken = Convinces(impression);
        isTaken ? BeAdopted() : BeRejected(impression.Offense);

        // The harder it tried, the more it matters.
        if (impression.Appeal >= 50)
            Apply({.Happiness = isTaken ? 5 : -3});
        else if (impression.Appeal >= 20)
            Apply({.Happiness = isTaken ? 4 : -2});
    }

    // Visitors go by the attention that the hero draws three times as much as by what it does. Customers are choosier.
    bool Convinces(const Impression& impression) const {
        const float attention = Hero().Att_attention * (IsShelter() ? 1 : 0.85f);
        // An attention of 60 and an appeal of 80 give (80 + 180) / 4 = 65 in the shelter. In the
        // pet store the attention counts as 51, which gives 58.25.
        const float chance = (impression.Appeal + 3 * attention) / 4;
        // Offense is tested first, so a rude act gets the widest draw whatever its appeal. A snarl
        // at attention 60 in the shelter has (10 + 180) / 4 = 47.5 to set against a number up to
        // 200.
        if (impression.Offense > 0) return chance > GetRandomNumber(0, AGAINST_RUDENESS);
        if (impression.Id != TRICK) return chance > GetRandomNumber(0, AGAINST_CHARM);
        const int difficulty = TrickDifficulty();
        // The range check comes before the draw because the difficulty serves as an index into a
        // table of five. A trick outside 1 to 5 convinces nobody.
        return difficulty >= 1 && difficulty <= 5 && chance > GetRandomNumber(0, AGAINST_TRICKS[difficulty - 1]);
    }

    void BeAdopted() {
        // From here on the invented household is the hero's future home, so the lines below must
        // not rely on Home() for the name of the old one.
        Homes::MoveInWith(*this, *household, *stranger);
        Texts.Set("price", GameReference::CurrencyStringForAmount(Hero().PetStoreValue));
        Log(IsShelter() ? "<someone> adopted me from <home>!" : "<name> purchased me from <home> for <price>!");
        const char* news =
            IsShelter() ? "<someone> decided to adopt you!" : "<someone> purchased you from <home> for <price>!";
        FollowWithNews(
            {"Let's go home", "New fam", "You want... me?", "Gonna live the dream", "I get a special collar?"},
            Homes::WithColor(news, Homes::Welcome(Texts, *household, *stranger)));
        // An empty history stands for a hero that has not changed homes before. MoveInWith has
        // been called by now, so the check counts on the new move not being on record yet.
        if (Life->Past.HabitatTransitionHistoryArray.empty()) {
            UIAnalyticsManager::LogEvent("game_adoption_initial", {{"age_ups", std::to_string(Hero().Age)}});
        }
    }

    void BeRejected(int offense) {
        // The staff respond only to a rude act, and only if it failed: an adopted hero gets away
        // with it.
        if (offense > 0) AnswerTo(Home().GetMainHuman(), offense, "acting inappropriately");
        std::string news = "You were rejected by <someone>.";
        // The stranger may take another animal instead. Null leaves the news at the plain
        // rejection and moves nobody.
        if (SimSuperPet* other = DrawPreferredAnimal()) {
            AlsoAbout("other", other);
            Texts.Set("took", IsShelter() ? "adopted" : "took home", IsShelter() ? "adopted" : "purchased");
            news += "\n\n<he/she> <took> <other> instead.";
            Log("<he/she> rejected me and <took> <other> instead.");
            // The invented household becomes part of the city only when it takes an animal with
            // it. If the stranger leaves alone, it is not added.
            Homes::JoinCity(*household);
            // The animal's script, the new household's list and the old home's list are changed
            // together. Leave one out and the animal would be counted in two homes or in none.
            other->Script->ChangeHabitat(HABITAT::HOUSEHOLD);
            household->SuperPetArray.push_back(other);
            // This removes the pointer from the list and does not destroy the animal, which the
            // household's list now points to.
            std::erase(Home().SuperPetArray, other);
        } else {
            Log("<he/she> rejected me.");
        }
        FollowWithNews({"Passed over", "What do I gotta do?", "I'll be here", "Wrong choice", "Is it me?"}, news);
        // Counts each rejection, whether or not another animal was taken.
        Life->NumTimesRejected++;
    }

    // Mostly the one of the hero's kind that draws the most attention. Null: the stranger leaves alone.
    SimSuperPet* DrawPreferredAnimal() const {
        // One value of the draw is set aside for a stranger who takes nobody.
        if (GetRandomNumber(0, 3) == 2) return nullptr;
        std::vector<SimSuperPet*> animals = Home().GetAllAliveSuperPets();
        // Another is set aside for a pick without regard to kind or attention. This happens before
        // the list is narrowed to the hero's kind.
        if (GetRandomNumber(0, 5) == 4) return GameReference::PickRandom(animals);
        std::erase_if(animals, [this](const SimSuperPet* animal) { return animal->Kind() != Hero().Kind(); });
        // The largest element of an empty range is undefined, hence the check. It is empty when no
        // other of the hero's kind lives here, and among equals the earlier in the list wins.
        return animals.empty() ? nullptr : std::ranges::max(animals, {}, &SimSuperPet::Att_attention);
    }
};
const Registered<ScenarioAdoptionOpportunity> opportunity;

// ---- On the street

// The stranger has made up their mind, and the hero can't tell which way.
class ScenarioStreetEncounterHumanPicksUp final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioStreetEncounterHumanPicksUp";
    // The person is kept by reference and must outlive the card. The home may be null, which means
    // that the stranger is bound for the shelter.
    ScenarioStreetEncounterHumanPicksUp(SimPerson& person, std::string personString, SimHabitatHousehold* newHome)
        : HomeCard(Name, &person), person(person), personString(std::move(personString)), newHome(newHome) {}

private:
    enum { GIVE_IN, RUN };

    // Cats are picked up whatever their size, other animals only below size score 4. It affects
    // the wording alone, not where the hero ends up.
    bool WillPickUp() const { return HeroSpecies() == SUPER_PET_TYPE::CAT || Hero().PetType()->SizeScore < 4; }

    void Tell() override {
        CallSubject("the " + personString);
        Title = "Contact";
        const std::string action = WillPickUp() ? "pick <you/me> up!" : "get <you/me> to follow <him/her>!";
        Say("<someone> is trying to " + action, "<someone> tried to " + action);
        Ask("What will you do?");
        Offer(GIVE_IN, WillPickUp() ? "Let <him/her> take me" : "Go with <him/her>");
        Offer(RUN, "Run for it");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == RUN) {
            Log("I ran for it!");
            // The chase gets the same home, or the same null, so running doesn't change what the
            // stranger has in mind.
            return FollowWith(GameChaseHuman(person, personString, newHome));
        }
        Log(WillPickUp() ? "I let <him/her> take me." : "I followed <him/her>.");
        // This is where the hidden intent comes out: a home was passed in for adoption, null for
        // the shelter.
        newHome ? TakeHome() : TakeToShelter();
    }

    void TakeHome() {
        Result({"Off the streets", "Is this happening?", "My sweet savior", "Things are turning around",
                "Every stray's envy", "I have a... family?"},
               Homes::WithColor("<someone> took you home with <him/her>!", Homes::Welcome(Texts, *newHome, person)));
        Log("<he/she> took me home with <him/her>!");
        Apply({.Happiness = 4});
        Homes::MoveInWith(*this, *newHome, person);
    }

    void TakeToShelter() {
        // Comes before the result because the text there uses <shelter>, which this class doesn't
        // set itself. The move is handed Texts for that.
        Homes::MoveToShelter(*this, Texts);
        const auto* color = DataHub::GetStreetHumanShelterDropoffColor(HeroSpecies());
        Result({"Nooooooooo!", "You two-timing-", "Ultimate betrayal", "Wait a minute...", "Not like this!"},
               Homes::WithColor("<someone> took you to <shelter>!", color));
        Log("<he/she> took me to the local animal shelter!");
        Apply({.Happiness = -5});
    }

    SimPerson& person;
    const std::string personString;
    SimHabitatHousehold* const newHome;
};
const Registered<ScenarioStreetEncounterHumanPicksUp> picksUp;

// The counterpart of Impression for the street, where no staff is around to be offended. Rudeness
// doesn't lower the chance of adoption here, but raises that of the shelter.
struct Interest {
    ACT Id;
    float Score = 0;      // 0 to 100
    bool IsRude = false;  // the shelter is likelier
};
constexpr bool RUDE = true;
constexpr Interest OF_A_PASSER_BY[] = {
    {ATTACK, 5},       {SNARL, 10},        {BARK, 20},       {BARE_TEETH, 10}, {JUMP, 20},
    {LUNGE, 5},        {URINATE, 5, RUDE}, {SPRAY, 5, RUDE}, {HISS, 15, RUDE}, {SCREECH, 15, RUDE},
    {FLASH, 20, RUDE}, {VOMIT, 5, RUDE},   {TRICK, 60},      {PUPPY_EYES, 85}, {WHIMPER, 75},
    {MEOW, 80},        {BRUSH_UP, 80},     {LICK, 80},       {NUZZLE, 85},     {BE_PLAYFUL, 85},
};
// Above each row of the table, whose best is 85. Only a trick of difficulty 4 or more does better,
// with 60 + 32 = 92.
constexpr float INTEREST_IN_APPROACH = 90;
constexpr OwnAct IN_THE_OPEN[] = {{.Id = RUN_AWAY, .Result = "You ran away from <someone>."}};
constexpr Titles HOPEFUL = {"Doing my best",           "Promising prospect", "This could be the one!",
                            "I sure could use a home", "Check me out",       "They look rich"};
constexpr Titles WARY = {"Get away from me", "Got a staring problem?", "Keep it moving!",
                         "*Shows fangs*",    "Who is THIS?!",          "You need to leave"};

// Tell shows the stranger, the hero's answer yields an interest, and DrawIntent turns that into a
// hidden intent. Await or Flee then passes the intent on as a home or null to the next card, so
// the player learns it only there.
class ScenarioStreetEncounterHuman final : public AdopterCard {
public:
    static constexpr const char* Name = "ScenarioStreetEncounterHuman";
    ScenarioStreetEncounterHuman() : AdopterCard(Name, IN_THE_OPEN) {}

    static bool ScenarioIsEligibleForRandomPush() {
        // The draw comes last, so no chance is taken unless the place and the pause since the last
        // such card are right.
        return Now::IsAt(HABITAT::STREET) && Now::Life().AgeUpsSinceScenario(Name) >= 2 &&
               Now::Hero().GetStreetAppealAttribute() > GetRandomNumber(0, 100);
    }

private:
    // The values double as the numbers that Tell draws to leave an option out, so they must stay
    // in step with the range of that draw. Only APPROACH also serves as the id of an answer.
    enum { APPROACH, BE_SWEET, BE_FIERCE };
    enum class INTENT { LEAVE, ADOPT, SHELTER };

    int DrawAppealScore() const {
        if (GetRandomNumber(0, 4) == 0) return 1 + GetRandomNumber(0, 5);
        // Wiliness must beat a draw up to 300, so even a wily hero mostly meets a stranger with a
        // score of 1.
        return Hero().Att_wiliness > GetRandomNumber(0, 300) ? 4 + GetRandomNumber(0, 2) : 1;
    }

    void Tell() override {
        Meet(DrawAppealScore());
        // Kept in a member because the chase, the attack and the pick-up card need the same
        // wording later.
        personString = DataHub::GetGenericTermForPersonOfGenderAndAge(stranger->PronounGender(), stranger->Age);
        CallSubject("the " + personString);
        Title = "Street";
        CustomSoundFileName = "kv9_sndWhistle.aiff";
        Texts.Set("person-indefinite", AddIndefiniteArticleToString(personString));
        Say(DataHub::GetStreetEncounterHumanScenario(HeroSpecies()), "<person-indefinite> whistled at <you/me>.");
        AddRow("Name", stranger->Name.FullName());
        AddRow("Age", std::to_string(stranger->Age));
        AddRow("Smells Like", Portraits::Smell(*stranger));
        // Unlike the bar at the shelter, this one shows the true value, and DrawIntent goes by the
        // same kindness. A player can judge the risk by it.
        AddBar("Friendliness", stranger->Att_kindness);

        Ask("How will you behave?");
        OfferAct(ATTACK);
        OfferAct(RUN_AWAY);
        const int leftOut = GetRandomNumber(0, 3);
        if (leftOut != APPROACH) Offer(APPROACH, "Approach <him/her>");
        if (leftOut != BE_SWEET) OfferOneOf(SUBMISSIVE_ACTS_WITHOUT_SHAME);
        if (leftOut != BE_FIERCE) OfferOneOf(AGGRESSIVE_ACTS);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        if (id != APPROACH) return ActCard::Chosen(id, answers);
        Log("I approached <him/her>.");
        Result(HOPEFUL, "You approached <someone>.");
        // Approaching is not an act and has no row in the table, so it brings its own fixed
        // interest.
        Await(DrawIntent(INTEREST_IN_APPROACH, !RUDE));
    }

    void Acted(const Act& act) override {
        // Must come before the lookup, since the table has no row for running away.
        if (act.Id == RUN_AWAY) return Flee(act);
        Narrate(act, act.Score > 0 ? HOPEFUL : WARY);
        Interest interest = RowFor(OF_A_PASSER_BY, act);
        // Difficulty 1 gives 68 and difficulty 5 gives 100, the top of the scale.
        if (act.Id == TRICK) interest.Score += 8 * TrickDifficulty();
        Await(DrawIntent(interest.Score, interest.IsRude));
        // The attack is added after whatever Await has lined up, and what is added later comes
        // first. So the fight takes place before the stranger tries to pick the hero up.
        if (act.Id != ATTACK) return;
        FollowWith(CustomAttackOnPerson(*stranger, CUSTOM_ATTACK_PERSON_SITUATION::STREET_ENCOUNTER,
                                        {.PersonString = "the " + personString}));
    }

    // The kind may want the hero, the unkind may want it off the street.
    INTENT DrawIntent(float interest, bool wasRude) const {
        // Here behavior counts three times as much as attention, the reverse of the shelter.
        // Attention 50 and interest 85 give (50 + 255) / 4 = 76.25.
        const float chance = (Hero().Att_attention + 3 * interest) / 4;
        if (stranger->Att_kindness > 20 && chance > GetRandomNumber(0, 100)) return INTENT::ADOPT;
        // Reached by the unkind and by the kind whose draw failed. At kindness 40 the 60 must beat
        // a draw up to 200, or up to 150 after a rude act, which makes the shelter likelier.
        return 100 - stranger->Att_kindness > GetRandomNumber(0, wasRude ? 150 : 200) ? INTENT::SHELTER : INTENT::LEAVE;
    }

    // Null tells the next card to go to the shelter. Both callers deal with LEAVE before they get
    // here.
    SimHabitatHousehold* HomeFor(INTENT intent) const { return intent == INTENT::ADOPT ? household : nullptr; }

    void Flee(const Act& act) {
        // With attention in both places the formula gives back the attention itself: at 60, (60 +
        // 180) / 4 = 60. Running away neither charms nor offends.
        const INTENT intent = DrawIntent(Hero().Att_attention, !RUDE);
        if (intent == INTENT::LEAVE)
            return Narrate(act, {"Get away from me", "Who is THIS?!", "Not taking chances", "Legs, do your thing"});
        FollowWith(GameChaseHuman(*stranger, personString, HomeFor(intent)));
    }

    void Await(INTENT intent) {
        if (intent != INTENT::LEAVE) {
            return FollowWith(StreetEncounterHumanPicksUp(*stranger, personString, HomeFor(intent)));
        }
        FollowWithNews({"Just another human", "You're not special", "Got any food?", "Meh"},
                       "<someone> left you alone.");
    }

    std::string personString;
};
const Registered<ScenarioStreetEncounterHuman> encounter;

// ---- In the new home

class ScenarioAdoptionNameChange final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioAdoptionNameChange";
    // The owner is kept by reference and has to outlive the card.
    explicit ScenarioAdoptionNameChange(SimPerson& owner) : StoryCard(Name), owner(owner) {}

private:
    void Tell() override {
        ExteriorTitle = "Identity";
        Title = "Name Change";
        // Drawn once and kept, so that the card, the log and the rename on closing agree on one
        // name.
        newName = Surroundings::NameNewAnimal(Home(), Hero().GetPossibleNamesForHabitat(HABITAT::HOUSEHOLD));
        Texts.Set("name", newName);
        const std::string who =
            owner.Spouse && owner.Spouse->Alive
                ? "Your new owners, " + owner.Name.FirstName + " and " + owner.Spouse->Name.FirstName + ", have"
                : "Your new owner, " + owner.Name.FirstName + ", has";
        Say(who + " changed your name to <name>.", "My name was changed to <name>.");
        AddRow("New Name", newName);
        // Still the old name at this point, because the hero is renamed only when the card closes.
        AddRow("Old Name", Hero().Name.Name);
        Earn("acNameChange");
    }

    // The exchange sets the new name and hands back the old one, which goes into the list of
    // former names. Setting the name first in a separate step would lose it.
    void Closed() override { Life->Past.HeroFormerNameArray.push_back(std::exchange(Hero().Name.Name, newName)); }

    const SimPerson& owner;
    std::string newName;
};
const Registered<ScenarioAdoptionNameChange> nameChange;

}  // namespace

// The way in for other scenarios, as the class itself is local to these lines. Pass null as the
// home to have the stranger take the hero to the shelter.
std::shared_ptr<Scenario> StreetEncounterHumanPicksUp(SimPerson& person, const std::string& personString,
                                                      SimHabitatHousehold* newHome) {
    return std::make_shared<ScenarioStreetEncounterHumanPicksUp>(person, personString, newHome);
}

}  // namespace Tavrine
