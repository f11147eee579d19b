/*
 * Stages an adult choking at home, where the hero's answer and some luck decide whether the person
 * lives. Tell picks the person and the food and offers responses that suit the species. Chosen
 * applies the response from a table and then either calls for help or lets the person die; the
 * hump act arrives through Acted and ends in death too. A call can lead to a rescue, otherwise it
 * joins the same death, which records the food as its cause and continues with the death card. The
 * subject and the food set by Tell are needed until then.
 */
#include <iterator>

#include "core/Random.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/FamilyCard.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {
namespace {

// clang-format off
constexpr Titles FOODS = {
    "a hot dog", "a slice of pizza", "a chicken wing", "a marshmallow", "a grape", "some peanut butter", "a cucumber",
    "a piece of popcorn", "a piece of steak", "a bagel", "a turkey leg", "a hamburger", "a chicken strip", "a carrot",
    "a piece of apple", "an almond", "a piece of lettuce", "a seed", "a fish bone", "a piece of fish", "a prawn",
    "a shrimp", "a crawfish", "a piece of crab", "a piece of lobster", "a piece of hair", "a fingernail",
    "a used bandage", "a cockroach", "a cracker", "a piece of chicken", "a piece of cheese", "a garlic clove",
    "a chimichanga", "some pasta", "a meatball", "a pancake", "a banana", "a cookie", "a piece of orange", "some oatmeal",
    "a green bean", "a bean", "a piece of ham", "a ham sandwich", "some yogurt", "some gumbo", "some cereal",
    "some tofu", "a muffin", "a hardboiled egg", "a blueberry", "a strawberry", "a blackberry", "a raspberry", "a kiwi",
    "a corn dog", "a lamb chop"};

struct Response : Answer {
    // True leaves the outcome to CallForHelp, false goes straight to Choke.
    bool CallsForHelp;
    const char* Result;
    Titles Quips;
};
// These values index RESPONSES, so a new response needs its place in both, in the same order.
enum { RUN, YOWL, BARK, GROOM, WATCH };
// Where help is called, the texts stop at the choking, since the outcome is still open. The other
// two already tell of the death, because Choke is sure to follow.
const Response RESPONSES[] = {
    {{"Run for help", "I ran for help!", {.Discipline = 4, .Karma = 5}}, true,
     "You ran for help after <someone> began choking on <morsel>!",
     {"Somebody! Anybody!", "Help!!!", "Oh no. Oh no.", "To the rescue!", "I'll save you!"}},
    {{"Yowl to attract attention", "I yowled as loud as I could!", {.Discipline = 3, .Karma = 3}}, true,
     "You yowled as loud as you could after <someone> began choking on <morsel>!",
     {"At the top of my lungs", "*DEEP inhale*", "Perfect pitch", "To the moon", "This should work"}},
    {{"Bark loudly to attract attention", "I barked as loud as I could!", {.Discipline = 3, .Karma = 3}}, true,
     "You barked as loud as you could after <someone> began choking on <morsel>!",
     {"Don't stop barking", "Somebody WILL come", "Gonna lose my voice", "Will anyone notice?!", "Someone help!"}},
    {{"Groom myself", "I sat there and groomed myself while <he/she> collapsed and died in the background.",
      {.Happiness = -1, .Discipline = -6, .Karma = -6}}, false,
     "You sat there and groomed yourself while <someone> collapsed and died!",
     {"Quiet down, please", "Cat got your tongue?", "In a bit of a bind?", "Hold up, let me finish", "*Files claws*"}},
    {{"Sit and watch", "I sat there and watched while <he/she> collapsed and died.",
      {.Happiness = -3, .Discipline = -6, .Karma = -6}}, false,
     "You sat there and watched while <someone> collapsed and died!",
     {"Where's the popcorn?", "I'll just lay right here", "Somebody record this", "Loyal audience",
      "Don't wanna miss this"}},
};
// clang-format on

constexpr OwnAct SEIZING_THE_DAY[] = {
    {.Id = ACT::HUMP,
     .Result = "You humped <someone-possessive> leg while <he/she> choked on <morsel> and died!",
     .Log = "I humped <his/her> leg while <he/she> choked and died.",
     .Choice = "Hump <his/her> leg"}};

// Once in a life somebody's meal goes down the wrong way. It takes a wily hero and a second person to save them.
class ScenarioSomeoneChokes final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioSomeoneChokes";
    // IsAdult is static, so it can be handed to the base class before the card exists, and the
    // eligibility check can use the same rule.
    ScenarioSomeoneChokes() : FamilyCard(Name, IsAdult, SEIZING_THE_DAY) {}
    static bool ScenarioIsEligibleForRandomPush() { return IsAtHomeWith(IsAdult) && TimesShown(Name) == 0; }

private:
    static bool IsAdult(const SimPerson& person) { return person.Age >= ADULT_AGE; }

    void Tell() override {
        About(Now::AnyPerson(IsAdult));
        Title = "Choker";
        FocusMood = SCENARIO_MOOD::SAD;
        // Kept in a field as well as in the texts, because Choke needs it again once the card has
        // been answered.
        food = OneOf(FOODS);
        Texts.Set("morsel", food);
        Say("While eating <lunch/dinner/supper/brunch>, <someone> suddenly begins choking on <morsel>!",
            "I witnessed <someone> choke on <morsel>!");
        Ask("What will you do?");
        const bool isCat = HeroSpecies() == SUPER_PET_TYPE::CAT;
        // Passes on the wording alone. The effects and the log text of the row are applied by hand
        // in Chosen.
        const auto offer = [this](int id) { Offer(id, RESPONSES[id].Choice); };
        offer(RUN);
        offer(isCat ? YOWL : BARK);
        // A cat gets run, yowl, groom and watch; another pet gets run, bark, hump and watch. The
        // hump is an act and comes back through Acted, not through the table.
        isCat ? offer(GROOM) : OfferAct(ACT::HUMP);
        offer(WATCH);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        // Ids beyond the five rows belong to the family card. The signed size keeps the comparison
        // with an int free of mixed signs.
        if (id >= std::ssize(RESPONSES)) return FamilyCard::Chosen(id, answers);
        const Response& response = RESPONSES[id];
        Apply(response.Does);
        Result(response.Quips, response.Result);
        Log(response.Log);
        // Comes last, so that the hero's own deed is logged before its outcome.
        response.CallsForHelp ? CallForHelp() : Choke();
    }

    void Acted(const Act& hump) override {
        // The act's table entry carries no effects, so they are given here, with the same
        // discipline and karma loss as for grooming or watching.
        Apply({.Discipline = -6, .Karma = -6});
        Narrate(hump,
                {"Not my proudest moment", "Down bad", "Seize the day", "When life gives you legs", "Terrible timing"});
        Choke();
    }

    void CallForHelp() {
        // Anybody else older than 5 will do, but not the one who is choking. The result is null
        // when there is nobody.
        SimPerson* rescuer =
            Now::AnyPerson([this](const SimPerson& person) { return &person != Subject().Person && person.Age > 5; });
        // The null test has to come first, as the rescuer is dereferenced. A wiliness of 30
        // succeeds about half the time, and anything above 60 cannot fail.
        if (rescuer && Hero().Att_wiliness > GameReference::GetRandomNumber(0, 60)) return BeSavedBy(*rescuer);
        // Reached both when nobody is there and when nobody notices; the player gets the same news
        // for either.
        Choke();
        FollowWithNews({"Oh no...", "I tried...", "Nobody in sight", "Is this hide & seek?", "No help nearby"},
                       "You were unable to attract anyone to help!");
        Log("I couldn't get anyone's attention!");
    }

    void BeSavedBy(SimPerson& rescuer) {
        // Makes the rescuer known under the name that the news and the log below refer to.
        AlsoAbout("rescuer", &rescuer);
        Apply({.Happiness = 3, .Karma = 5, .Everybody = 5});
        // The one who was saved is endeared separately, beside the gain with everybody.
        Endear(Subject().Person, 5);
        FollowWithNews({"You're a hero!", "No need to thank me", "Rescue animal", "Treat?", "Saved the day"},
                       "You were able to attract the attention of <rescuer> who came and saved <his/her> life!");
        Log("I got the attention of <rescuer> who came and saved <his/her> life!");
        Life->NumLivesSaved++;
        Earn("acLifeSave");
    }

    void Choke() {
        // The cause is written before the person is killed, so it is in place when the death card
        // is made. That card still receives the person, so the object has to outlast KillPerson.
        Subject().Person->Script->Death.UpdateWithChokeOnFood(food);
        KillPerson(*Subject().Person);
        FollowWith(ScenarioRegistry::Make("ScenarioDeathHuman", Subject().Person));
    }

    std::string food;
};
const Registered<ScenarioSomeoneChokes> card;

}  // namespace
}  // namespace Tavrine
