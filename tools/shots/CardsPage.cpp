// Cards of every kind, over the main screen: what a card class can put on a card, and how it looks.
#include "Gallery.h"
#include "core/GameManager.h"
#include "data/SmallPets.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/cards/UIScenarioCard.h"
#include "ui/cards/UIScenarioManager.h"
#include "ui/screens/MainScreen.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimGhost.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
using namespace Engine;

namespace {

using enum BAR_GRAPH_COLOR_SCHEME;

// Picks between the two editions' wording. It reads GameManager::Game at each call, so a card
// takes its texts from the game that is set when the card is built.
bool IsCat() {
    return GameManager::Game == GAME::MIVESSA;
}

// A card that shows what it is given.
class DemoCard final : public Scenario {
public:
    // Title and Body belong to Scenario, so they are assigned in the body of the constructor, not
    // in its initializer list. In emoji(std::move(emoji)) the inner name is the parameter, the
    // outer one the member.
    DemoCard(std::string emoji, std::string title, std::string body) : Scenario("DemoCard"), emoji(std::move(emoji)) {
        Title = std::move(title);
        Body = std::move(body);
    }
    std::string EmojiString() const override { return emoji; }

    // Appends to ChoiceArray without clearing it, in the order given. Each choice gets nothing but
    // a title; cards that need an icon or another style, such as Diagnosis, fill ChoiceArray
    // themselves.
    void AddChoices(const std::vector<std::string>& titles) {
        for (const std::string& title : titles) ChoiceArray.push_back({.Title = title});
    }

private:
    std::string emoji;
};

// Makes the person among the current life's Objects, so a life must exist before any card that
// uses this is built. Each call makes another person, even for the same name: the two cards with
// Agnes Pemberton don't share her.
SimPerson* Person(HUMAN_TYPE type, const std::string& firstName, const std::string& lastName,
                  GENDER gender = GENDER::FEMALE) {
    SimPerson* person = GameManager::Inst().Life->Objects.Make<SimPerson>();
    person->HumanType = type;
    person->Name.FirstName = firstName;
    person->Name.LastName = lastName;
    // A copy, so it has to come after both names are set.
    person->NameAtBirth = person->Name;
    person->Gender = gender;
    person->Age = 41;
    // All three become 80, which spares a card from setting them one by one.
    person->Att_happiness = person->Att_health = person->HeroRelationshipStrength = 80;
    // Made last because it takes the age and the full name from the person as filled in above. The
    // first argument is 5 for the last name Okafor, which Maeve in ThreeChoices has, and 0 for the
    // others.
    person->EmojiScript = GameManager::Inst().Life->Objects.Make<PersonEmojiScript>(
        lastName == "Okafor" ? 5 : 0, gender, person->Age, 0, nullptr, false, person->Name.FullName());
    return person;
}

// The name and the breed are repeated in the text of FishDeath, so change them together. Like
// Person, it needs a current life.
SimPet* Goldfish() {
    SimPet* fish = GameManager::Inst().Life->Objects.Make<SimPet>();
    fish->Name = "Admiral";
    fish->Animal = PET_ANIMAL::FISH;
    fish->Breed = "goldfish";
    fish->EmojiFileName = "goldfisha";
    return fish;
}

using Card = std::shared_ptr<DemoCard>;

// The maker is a template argument, so each card gets a plain function of its own that takes a
// Stage, as GalleryPage wants it. Make runs after ShowMainScreen, because the makers reach for the
// current life and its hero.
template <Card (*Make)()>
void Show(Stage& stage) {
    ShowMainScreen(stage);
    GameManager::Inst().Chain.ShowScenario(Make());
}

// ---- A profile, and one card in each colour

Card Profile() {
    auto card = std::make_shared<DemoCard>("magnifier", "Profile", "");
    // The constructor takes a string and so gives every card a body. A card without one has to
    // take it away afterwards.
    card->Body = std::nullopt;
    card->HasDismissButton = true;
    card->FocusSuperPet = GameManager::Hero();
    card->Table = {{"Type", IsCat() ? "Birman" : "Corgi"},
                   {"Age", "5 years"},
                   {"Gender", IsCat() ? "Female" : "Male"},
                   {"Color", IsCat() ? "Toast" : "Toast with milk"},
                   {"Debt at the butcher's", "-$12"}};
    // The first entry is written as a std::pair so that the type of the whole list can be deduced;
    // the others follow it in plain braces. The numbers are ints, and braces refuse to narrow an
    // int variable to float, hence the cast.
    for (const auto& [title, value] :
         {std::pair("Relationship", 31), {"Health", 100}, {"Happiness", 83}, {"Smarts", 71}, {"Craziness", 13}}) {
        card->BarGraphArray.push_back({title, static_cast<float>(value), ALL_GREEN});
    }
    return card;
}
// Hands over just the address of Show<Profile>. The card is made when that function runs, so no
// life has to exist while this constant is being set up.
const GalleryPage profile("card-1-profile", Show<Profile>, GalleryPage::ALL);

// Everything that a card can hold, all at once.
Card Diagnosis() {
    auto card = std::make_shared<DemoCard>(
        "vial", "Diagnosis",
        "The doctor has looked into your ears, your mouth and a book. She has turned the book around. She has asked a "
        "colleague, who asked what animal it was about, and then she sat down on the floor next to you, which no "
        "doctor "
        "does for something small.\n\nIt is called Pemberton's Itch. It is named after the doctor. You are the first "
        "to "
        "have it, and she would like to shake your paw. There is a cure, but nobody has had a reason to make it. There "
        "is a leaflet, and she is drawing it now. She can't do tails.\n\nUntil then you should rest, eat well and sit "
        "where she can see you.");
    card->ExteriorTitle = "Healthcare";
    card->FocusPerson = Person(HUMAN_TYPE::VET, "Agnes", "Pemberton");
    // The starting name depends on the edition, the random ones don't.
    card->InputFieldArray = {{.Title = "Name",
                              .StartingContents = IsCat() ? "Marzipan" : "Dumpling",
                              .RandomContentsArray = {"Crumb", "Colonel", "Auntie"}}};
    // Two lists with the same title but of three and six entries, so that a short and a long one
    // can be compared on one card.
    card->DropDownArray = {
        {.Title = "Pick your treatment", .ContentsArray = {"Red", "Green", "Blue"}},
        {.Title = "Pick your treatment", .ContentsArray = {"Red", "Green", "Blue", "Purple", "Yellow", "Orange"}}};
    // One colour scheme at three heights: 5 near the bottom, 21 a little above it and 83 near the
    // top.
    card->BarGraphArray = {
        {"Scariness", 21, HIGH_IS_RED}, {"Evil", 5, HIGH_IS_RED}, {"Trouble Causing", 83, HIGH_IS_RED}};
    card->Table = {{"Ears", "two"}, {"Itch", "one"}, {"Doctors", "one, proud"}, {"Leaflets", "none yet"}};
    // The first choice leaves IsDefaultStyle and Icon at their defaults, and the other two set
    // both, so the styles stand side by side.
    card->ChoiceArray = {{.Title = "Treat me better"},
                         {.Title = "Watch a cure", .IsDefaultStyle = true, .Icon = CHOICE_BUTTON_ICON::VIDEO},
                         {.Title = "Watch a worse one", .IsDefaultStyle = true, .Icon = CHOICE_BUTTON_ICON::VIDEO}};
    return card;
}
const GalleryPage diagnosis("card-2-diagnosis", Show<Diagnosis>, GalleryPage::ALL);

// Also used outside its own page: heroDeath presents it in another way, and CardsOfEveryKind takes
// it without buttons. A change here shows in all three.
Card FishDeath() {
    auto card = std::make_shared<DemoCard>("skull", "Death", "Admiral the goldfish has died. The castle is for rent.");
    card->ColorScheme = SCENARIO_COLOR_SCHEME::DEATH;
    card->ExteriorTitle = "Pet";
    card->FocusPet = Goldfish();
    return card;
}
const GalleryPage fishDeath("card-3-death", Show<FishDeath>, GalleryPage::ALL);

Card GhostSighting() {
    auto card =
        std::make_shared<DemoCard>("candle", "A Cold Spot", "Something is sitting in your chair. It was here first.");
    card->ColorScheme = SCENARIO_COLOR_SCHEME::PARANORMAL;
    card->HasDismissButton = true;
    card->ExteriorTitle = "Spooky";
    // The ghost is made in the life's Objects, as persons and pets are, and so needs a current
    // life too.
    card->FocusGhost = GameManager::Inst().Life->Objects.Make<SimGhost>();
    card->FocusGhost->Name = "The Old Tenant";
    // A ghost has no maker here that gives it a face, so a person is made for the sake of his
    // EmojiScript. Both then point to the same script, and the person stays among the life's
    // Objects.
    card->FocusGhost->EmojiScript = Person(HUMAN_TYPE::UNKNOWN, "Edwin", "Marsh", GENDER::MALE)->EmojiScript;
    card->BarGraphArray = {
        {"Scariness", 21, HIGH_IS_RED}, {"Evil Intent", 5, HIGH_IS_RED}, {"Trouble", 83, HIGH_IS_RED}};
    return card;
}
const GalleryPage ghostSighting("card-4-paranormal", Show<GhostSighting>, GalleryPage::ALL);

Card PrisonEncounter() {
    auto card = std::make_shared<DemoCard>("magnifier", "Encounter",
                                           "An old woman in the corridor says that she is here for a cat, any cat. She "
                                           "has brought a cushion.\n\nWhat will "
                                           "you do?");
    card->ColorScheme = SCENARIO_COLOR_SCHEME::PRISON;
    card->ExteriorTitle = "Visitor";
    card->FocusPerson = Person(HUMAN_TYPE::UNKNOWN, "Greta", "Holm");
    // Two schemes on one card: 91 and 82 are high where high is red, and 10 is low where low is
    // red.
    card->BarGraphArray = {{"Craziness", 91, HIGH_IS_RED}, {"Size", 82, HIGH_IS_RED}, {"Respect", 10, LOW_IS_RED}};
    card->AddChoices({"Attack her", "Insult her", "Ignore her", "Compliment her cushion"});
    return card;
}
const GalleryPage prisonEncounter("card-5-shelter", Show<PrisonEncounter>, GalleryPage::ALL);

Card Symptom() {
    auto card = std::make_shared<DemoCard>("pizza", "Pimples",
                                           "You have pimples on your chin. There are three, and they are looking at "
                                           "you.\n\nWhat will you do?");
    card->ColorScheme = SCENARIO_COLOR_SCHEME::DISEASE;
    card->ExteriorTitle = "Symptom";
    // The titles below are added in a fixed order; this flag leaves the order to the code that
    // shows the card. It is set on the finished card before ShowScenario gets it.
    card->RandomizeChoices = true;
    card->BarGraphArray = {{"Your Concern", 17, ALL_GREEN}};
    card->AddChoices({"Look back", "Search the web", "Take some aspirin", "Go to the doctor"});
    return card;
}
const GalleryPage symptom("card-6-disease", Show<Symptom>, GalleryPage::ALL);

// Has no page of its own; CardsOfEveryKind is what uses it. It pairs the colours of a disease with
// a person in focus, which Symptom doesn't have.
Card Worms() {
    auto card = std::make_shared<DemoCard>("pill", "Worms", "You have worms. They speak highly of you.");
    card->ColorScheme = SCENARIO_COLOR_SCHEME::DISEASE;
    card->FocusPerson = Person(HUMAN_TYPE::VET, "Agnes", "Pemberton");
    return card;
}

// Like Worms, made for CardsOfEveryKind alone. It is the prison scheme with a shelter employee,
// without the bars and choices of PrisonEncounter.
Card Dinner() {
    auto card = std::make_shared<DemoCard>("dinner-plate", "Dinner", "It is the brown one again.");
    card->ColorScheme = SCENARIO_COLOR_SCHEME::PRISON;
    card->FocusPerson = Person(HUMAN_TYPE::SHELTER_EMPLOYEE, "Otto", "Hollis", GENDER::MALE);
    return card;
}

// ---- Cards as most are

Card ThreeChoices() {
    // Asked once, since the emoji, the title, the body, the owner and the choices must all belong
    // to the same edition.
    const bool cat = IsCat();
    auto card = std::make_shared<DemoCard>(
        cat ? "tree-pine" : "bucket", cat ? "A Tree, Indoors" : "Bath Time",
        cat ? "Ingrid has put up a tree in the living room. It is hung with things that fall.\n\nWhat will you do?"
            : "Maeve has run a bath. There is a towel with your name on it.\n\nWhat will you do?");
    card->ExteriorTitle = "Owner";
    // The conditional evaluates just one side, so one owner is made, not both.
    card->FocusPerson =
        cat ? Person(HUMAN_TYPE::OWNER, "Ingrid", "Lindqvist") : Person(HUMAN_TYPE::OWNER, "Maeve", "Okafor");
    // A conditional used as a statement. That works because AddChoices returns void on both sides,
    // and one of the two calls is made.
    cat ? card->AddChoices({"Climb it", "Wait until she is asleep", "Sit under it and look innocent"})
        : card->AddChoices({"Hide under the bed", "Accept my fate", "Shake it off on the curtains"});
    return card;
}
const GalleryPage threeChoices("card-choices", Show<ThreeChoices>, GalleryPage::ALL);

Card TalentShow() {
    auto card =
        std::make_shared<DemoCard>("theatre-logo", "Talent Show",
                                   IsCat() ? "The house is holding a talent show. You were not asked. You are the jury."
                                           : "The park is holding a talent show. You have a talent for showing up.");
    card->HasDismissButton = true;
    card->FocusSuperPet = GameManager::Hero();
    card->BarGraphArray = {{"Skill", 38, ALL_GREEN}, {"Hunger", 88, HIGH_IS_RED}};
    // The starting name keeps within the limits set below: "The Great Crumb" has 15 characters and
    // 2 spaces, against 20 and 2. A longer text here should be counted again.
    card->InputFieldArray = {{.Title = "Stage name",
                              .StartingContents = "The Great Crumb",
                              .RandomContentsArray = {"Madame Crumb"},
                              .OverrideMaxSpaces = 2,
                              .OverrideMaxCharacters = 20}};
    card->DropDownArray = {{.Title = "Trick", .ContentsArray = {"Roll over", "Play dead", "Fetch the judge"}}};
    // This is the one card here with a slider, so the look of sliders is checked on this page.
    card->SliderArray = {{.Title = "Effort", .DefaultSelectedPercentage = 0.6f}};
    card->AddChoices({IsCat() ? "Begin, if they must" : "Go on stage"});
    return card;
}
const GalleryPage talentShow("card-fields", Show<TalentShow>, GalleryPage::ALL);

Card Result() {
    auto card = std::make_shared<DemoCard>("", "Splash", "The curtains have been informed.");
    // This flag, not a colour scheme, is what sets the card apart from the others.
    card->FeedbackStyleScenario = true;
    return card;
}
const GalleryPage result(
    "card-result",
    [](Stage& stage) {
        // A lambda wraps Show because the page needs time to pass after the card has come up, and
        // Show itself doesn't wait.
        Show<Result>(stage);
        stage.Pass(5);  // the hint comes late
    },
    GalleryPage::ALL);

Card TwentyChoices() {
    auto card =
        std::make_shared<DemoCard>("", "The Buffet", "The table is at the height of your nose.\n\nWhat will you do?");
    // Runs from 1 to 20 inclusive, so the titles go from "Eat dish number 1" to "Eat dish number
    // 20". Numbers of one and of two digits both occur.
    for (int i = 1; i <= 20; i++) card->ChoiceArray.push_back({.Title = "Eat dish number " + std::to_string(i)});
    return card;
}
const GalleryPage twentyChoices("card-twenty-choices", Show<TwentyChoices>);

// ---- What happens around a card

const GalleryPage surprise("card-surprise", [](Stage& stage) {
    Show<ThreeChoices>(stage);
    stage.Pass(1);
    // The cast is not checked at run time. It holds as long as the chain's Presenter is a
    // UIScenarioManager, so it has to come after the main screen and the card have been shown.
    static_cast<UIScenarioManager*>(GameManager::Inst().Chain.Presenter)->SurpriseMeOnClick();
});

// Goes to the presenter directly instead of through ShowScenario, because the way of presenting,
// HERO_DEATH, is an argument of ShowCard. The main screen comes first, since FishDeath makes its
// goldfish in the current life.
const GalleryPage heroDeath("card-hero-death", [](Stage& stage) {
    ShowMainScreen(stage);
    const Card card = FishDeath();
    GameManager::Inst().Chain.Presenter->ShowCard(*card, SCENARIO_PRESENTATION::HERO_DEATH);
});

}  // namespace

// Stands outside the unnamed namespace, so other source files can call it. It needs a current
// life, and each call builds new cards that the caller may change freely.
std::vector<std::shared_ptr<Scenario>> CardsOfEveryKind() {
    std::vector<std::shared_ptr<Scenario>> cards = {ThreeChoices(), FishDeath(), GhostSighting(),
                                                    Worms(),        Dinner(),    Result()};
    // The first card must stay ThreeChoices, as this line goes by its position. Its body normally
    // ends with "What will you do?", which would make no sense once the choices are cleared below.
    cards[0]->Body = IsCat() ? "It is hung with things that fall." : "There is a towel with your name on it.";
    // Strips what the makers have added, such as the choices of ThreeChoices and the bars and
    // dismiss button of GhostSighting. What is left differs in emoji, texts, colours and focus.
    for (const auto& card : cards) {
        card->ChoiceArray.clear();
        card->BarGraphArray.clear();
        card->HasDismissButton = false;
    }
    return cards;
}

}  // namespace Tavrine
