// The main screen in its four homes, the lists, a grave: lives that stand still for their picture.
#include "Gallery.h"
#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "lists/List.h"
#include "lists/MainMenuManager.h"
#include "meta/GameVars.h"
#include "meta/Grave.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/Scenario.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UIDevModeDisplayManager.h"
#include "ui/screens/UIJournal.h"
#include "ui/screens/UIMultiPurposeButton.h"
#include "ui/screens/UIStartSequence.h"
#include "ui/screens/UIToolbar.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/PersonEmojiScript.h"

namespace Tavrine {
using namespace Engine;

namespace {

// Every value but MIVESSA counts as the dog's game. Heroes, breeds and rows below all turn on this
// one question.
bool IsCat() {
    return GameManager::Game == GAME::MIVESSA;
}

// Who is shown, and what the screen says about it.
struct Portrait {
    // Handed to the screen as it stands, so the name, occupation and value shown are these texts
    // and are not worked out from the life.
    MainScreenState State;
    const char* Breed;
    HABITAT Home;
    // BeginLife copies these to the hero. Regard is used twice: as the hero's respect and as the
    // love of the home.
    float Happiness, Health, Cuteness, Regard;
    // Ages count in quarters of a year, and each log entry takes one. Dumpling's log starts at 7,
    // so his second entry is age 8, where he turns two, and his sixth is 12, where he turns three.
    // Keep birthdays on multiples of four when you edit a log.
    int AgeAtLogStart;
    // One string for each quarter, with a line break between the events in it.
    std::vector<std::string> Log;
};

// The dog's usual hero: the one-argument ShowMain picks him, and SomeGrave takes over his log.
const Portrait Dumpling = {
    {.HeroFullName = "Dumpling",
     .OccupationString = "The Okafor Family Pet",
     .HeroCountryCode = "ie",
     .OccupationImage = "house-garden",
     .GenderTag = GENDER_TAG::MALE,
     .HeroValueString = "€640",
     .HeroValueSign = 1},
    "Welsh corgi",
    HABITAT::HOUSEHOLD,
    74,
    91,
    26,
    58,
    7,
    {"I met a goose. We will not be meeting again.",
     "I turned two. I was given a ball and asked to give it back.\nI chased my tail. It was close.",
     "My owner, Maeve, bought a vacuum cleaner. I have told it my position.\nI learned to sit. It seems to mean a lot "
     "to them.",
     "I buried a slipper behind the shed. Theo the cat watched and said nothing.",
     "The slipper was found. I blamed Theo.\nI was taken to the vet. Nobody blamed the vet.",
     "I turned three. Nobody sang, but a sausage fell.\nI am the alpha of the household now. The sofa knows."}};

// Shown by the main screen in the dark theme of the dog's game, and by the page of the dead hero
// in either game.
const Portrait Sergeant = {
    {.T1ButtonState = T1_BUTTON_STATE::STREET,
     .HeroFullName = "Sergeant",
     .OccupationString = "Stray on Lantern Street",
     .HeroCountryCode = "pt",
     .OccupationImage = "traffic-light",
     .GenderTag = GENDER_TAG::MALE,
     .HeroValueString = "€15",
     .HeroValueSign = 1},
    "mutt",
    HABITAT::STREET,
    47,
    63,
    9,
    82,
    24,
    {"I turned six. The moon came. It usually does.",
     "I found half a sandwich. I did not ask about the other half.\nA cat named Velvet hissed at me. I remembered "
     "somewhere I had to be.",
     "It rained for a month. I now smell of all of it.",
     "I barked at the mail carrier. He left. It works every time.\nI swam in the sewer. I would not call it a spa.",
     "I turned seven. The butcher looked away for a moment. Happy birthday to me.\nTwo younger dogs call me Sir. I "
     "pretend not to limp."}};

// The cat's usual hero, in the dark theme of the main screen and on the pages that name no
// portrait. SomeGrave takes over her log too.
const Portrait Marzipan = {
    {.HeroFullName = "Marzipan",
     .OccupationString = "The Lindqvist Family Pet",
     .HeroCountryCode = "se",
     .OccupationImage = "house",
     .GenderTag = GENDER_TAG::FEMALE,
     .HeroValueString = "7 200 kr",
     .HeroValueSign = 1},
    "Birman cat",
    HABITAT::HOUSEHOLD,
    62,
    84,
    97,
    21,
    15,
    {"I slept on the clean laundry. It is my laundry now.",
     "I turned four. I watched a bird for six hours. Same bird.\nI was called by my name. I let it ring.",
     "My owner, Ingrid, closed a door. I asked for it to be opened.\nIt was opened. I stayed where I was.",
     "I brought a mouse to bed. Ingrid cried, I think from joy.",
     "I pushed a glass off the table. It was in the way of the floor.\nA dog moved in next door. I am handling it "
     "with contempt.",
     "I turned five. I was given a box with a toy in it. I like the box."}};

// Only the main screen in the light theme of the cat's game shows her. Her log starts at age 0
// with her birth, so the fifth entry is age 4, her first birthday.
const Portrait Olive = {
    {.T1ButtonState = T1_BUTTON_STATE::PET_STORE,
     .HeroFullName = "Olive",
     .OccupationString = "For Sale at The Reluctant Parrot for £240",
     .HeroCountryCode = "gb",
     .OccupationImage = "shopping-bags",
     .GenderTag = GENDER_TAG::FEMALE,
     .HeroValueString = "£240",
     .HeroValueSign = 1},
    "tabby cat",
    HABITAT::PET_STORE,
    55,
    100,
    88,
    34,
    0,
    {"I was born a female tabby in Leeds, United Kingdom. There were four of us. I was the quiet one.\nI am for sale. "
     "So is the carpet.",
     "I opened my eyes. It was a pet shop, so I closed them again.\nMy brother was sold to a nice family. I have asked "
     "for their address.",
     "A child pressed her nose to the glass. I pressed mine. She cried.",
     "I have been reduced. Twenty pounds off. I feel so seen.\nThe parrot knows a word. He will not say "
     "which.",
     "I turned one. The staff sang. The hamsters ran, but not to me."}};

// A place where everybody is exactly as fond of the hero as the picture needs.
class Home final : public SimHabitat {
public:
    const char* SavedType() const override { return "Home"; }
    // Answers with the plain field, so the residents put into the home have no say in this number.
    float GetLoveAttribute() const override { return Love; }
    float Love = 0;
};

// Puts a new life in place of the one GameManager holds, so a page does not inherit what an
// earlier page did to its hero. Home, hero and neighbour are made in the life's own pool. Whatever
// reads the current life, FaceOf included, has to come after this.
void BeginLife(const Portrait& portrait) {
    const auto life = std::make_shared<Life>();
    GameManager::Inst().Life = life;
    Home* home = life->Objects.Make<Home>();
    // One class stands for every kind of home, so the kind is set by hand here.
    home->HabitatType = portrait.Home;
    home->Love = portrait.Regard;
    life->Habitat = home;
    life->Hero = life->Objects.Make<SimSuperPetHero>();
    life->Hero->Name.Name = portrait.State.HeroFullName;
    // One quarter past the last entry: Dumpling's 7 and six entries give 13, while his last entry
    // is age 12.
    life->Hero->Age = portrait.AgeAtLogStart + static_cast<int>(portrait.Log.size());
    life->Hero->EmojiScript = life->Objects.Make<SuperPetEmojiScript>(
        IsCat() ? SUPER_PET_TYPE::CAT : SUPER_PET_TYPE::DOG, portrait.Breed, portrait.State.HeroFullName);
    life->Hero->Att_happiness = portrait.Happiness;
    life->Hero->Att_health = portrait.Health;
    life->Hero->Att_appearance = portrait.Cuteness;
    life->Hero->Att_respect = portrait.Regard;
    SimSuperPet* neighbor = life->Objects.Make<SimSuperPet>();  // who makes a hierarchy, and has a scent
    neighbor->HeroKnowsAnimal = true;
    neighbor->HeroAgeAtLastSniff = 0;
    // Both lists hold the same animal, not two alike: what is changed through one is seen through
    // the other.
    home->SuperPetArray = life->Past.SuperPetArchiveArray = {neighbor};
    life->LifeLog.LogArray = portrait.Log;
    life->LifeLog.AgeAtLogStart = portrait.AgeAtLogStart;
}

// The life comes first, then the screen, then the log and the header are filled. The portrait's
// state goes in last and is not kept, so a page that wants other words calls RefreshUI again with
// its own state, as the page of the dead hero does.
MainScreen& ShowMain(Stage& stage, const Portrait& portrait) {
    BeginLife(portrait);
    auto& screen = stage.Root().Add<MainScreen>();
    GameManager::Inst().Life->LifeLog.RefreshUI();
    screen.RefreshUI(portrait.State);
    return screen;
}

// Does not look at the theme, so a page that uses this shows the same household pet in light and
// dark.
MainScreen& ShowMain(Stage& stage) {
    return ShowMain(stage, IsCat() ? Marzipan : Dumpling);
}

const GalleryPage mainScreen(
    "screen-main",
    [](Stage& stage) {
        // Read while the page is drawn and not when it is registered, so the portrait follows the
        // theme of that moment.
        const bool dark = GameManager::Vars().SettingDarkMode;
        ShowMain(stage, IsCat() ? (dark ? Marzipan : Olive) : (dark ? Sergeant : Dumpling));
    },
    GalleryPage::ALL);

// From the second life on, the way back in time lies on the toy.
const GalleryPage laterLife(
    "screen-main-later-life",
    [](Stage& stage) {
        const MainScreen& screen = ShowMain(stage);
        // One quarter back from the hero's age: Dumpling is 13, so the file is
        // savedLife-age12.data, and Marzipan is 21, so it is savedLife-age20.data.
        const std::string before = std::to_string(GameManager::Hero()->Age - 1);
        SavedFiles::Write(SaveSlotManager::FolderOfSlot(0) + "/savedLife-age" + before + ".data", "");
        // Raised only while the toolbar is brought up to date. The vars are shared by all pages,
        // so the count goes back to 0 before the next one.
        GameManager::Vars().LivesCompleted = 1;
        // The state fits both usual heroes, who live in a household. A hero with another home
        // would need his own state here.
        screen.AllBelow<UIToolbar>().at(0)->UpdateToolBar(T1_BUTTON_STATE::HOUSEHOLD);
        GameManager::Vars().LivesCompleted = 0;
    },
    GalleryPage::ALL);

const GalleryPage firstStart(
    "screen-first-start",
    [](Stage& stage) {
        // An earlier page may have left its life in GameManager, and a first start has none. No
        // RefreshUI follows, as there is no hero to tell of.
        GameManager::Inst().Life = nullptr;
        stage.Root().Add<MainScreen>();
    },
    GalleryPage::ALL);

const GalleryPage launch(
    "screen-launch",
    [](Stage& stage) {
        stage.Root().Add<UIStartSequence>();
        // Lets the sequence run for 2.9 seconds, so the picture shows it under way and not its
        // first frame.
        stage.Pass(2.9f);
    },
    GalleryPage::ALL);

// ---- Lists

std::shared_ptr<Scenario> SomeCard() {
    // Rows and the boost need a scenario to lead to. These pages never open it, so the words do
    // not matter; each call makes a new one.
    return std::make_shared<Scenario>("Card", "Text");
}

struct Someone {
    // Bracket does two jobs: it is the row's subtitle, and FaceOf reads from it what kind of
    // creature this is. A new wording there can change the face.
    std::string Title, Bracket;
    GENDER_TAG Sign;
    float Relationship;
};

// The face of somebody who was never born: owners have no sign, and their age or "Owner" in the bracket.
std::string FaceOf(const Someone& someone) {
    // Scripts are made in the current life's pool, so a life must have begun. Only the picture's
    // name leaves this function.
    Pool& pool = GameManager::Inst().Life->Objects;
    if (someone.Bracket == "Cat" || someone.Bracket == "Dog") {
        const bool cat = someone.Bracket == "Cat";
        return pool
            .Make<SuperPetEmojiScript>(cat ? SUPER_PET_TYPE::CAT : SUPER_PET_TYPE::DOG, cat ? "house cat" : "pug",
                                       someone.Title)
            ->EmojiForCurrentState();
    }
    // These three have one fixed picture each and need no script. An animal that is not named here
    // or above would fall through and get a human face.
    if (someone.Bracket == "Goldfish") return "pet-goldfisha";
    if (someone.Bracket == "Canary") return "pet-canarya";
    if (someone.Bracket == "Turtle") return "pet-slidera";
    // The first name alone decides: a new male owner must be added here, or he gets a woman's
    // face.
    const bool man = someone.Title.starts_with("Tobias") || someone.Title.starts_with("Nils");
    // Four characters are skipped, so "Age 58" is read as 58. A bracket without an age, such as
    // "Owner", gives 41.
    const int age = someone.Bracket.starts_with("Age ") ? std::atoi(someone.Bracket.c_str() + 4) : 41;
    return pool
        .Make<PersonEmojiScript>(IsCat() ? 0 : 5, man ? GENDER::MALE : GENDER::FEMALE, age, 0, nullptr, false,
                                 someone.Title)
        ->EmojiForCurrentState();
}

// Fills in what is seen but not what a tap does: Opening adds a list to the row, and Actions adds
// a card.
ListItem RowOf(const Someone& someone) {
    ListItem row;
    row.Title = someone.Title;
    row.Subtitle = someone.Bracket;
    row.EmojiString = FaceOf(someone);
    row.GenderTag = someone.Sign;
    row.BarGraphTitle = "Relationship";
    row.BarGraphValue = someone.Relationship;
    return row;
}

ListItem Opening(Someone someone, List list) {
    ListItem row = RowOf(someone);
    // The row keeps its own copy of the list, since the caller's is gone by the time somebody
    // taps, and each tap gets a fresh copy of that.
    row.SelectionList = [list] { return list; };
    return row;
}

// The second line comes before the picture here, as many rows have no picture, while
// ListItem::Opens wants the picture second and the second line last.
ListItem Thing(const std::string& title, const std::string& second, const std::string& emoji = "") {
    return ListItem::Opens(title, emoji, SomeCard(), "", second);
}

// Both owners are women, so "her" is right in either game. The activities stand in alphabetical
// order, which is why the rows for one game are slipped in between the common ones. Each game ends
// up with six: Bark is only the dog's, Mess only the cat's, and Hiss and Jump share a place.
List Actions() {
    const bool cat = IsCat();
    ListItem owner =
        RowOf(cat ? Someone{"Ingrid Lindqvist", "Owner", {}, 64} : Someone{"Maeve Okafor", "Owner", {}, 86});
    // RowOf leaves the row without a target; this one leads to a card and not to a further list.
    owner.SelectionScenario = SomeCard();
    std::vector<ListItem> rows = {owner, Thing("Edit", "Edit her"), ListItem::Separator("Activities"),
                                  Thing("Act Sick", "Show her you're sick")};
    if (!cat) rows.push_back(Thing("Bark", "Bark at her"));
    rows.push_back(Thing("Beg", "Beg for food"));
    rows.push_back(Thing("Cuddle", "Cuddle with her"));
    rows.push_back(cat ? Thing("Hiss", "Hiss at her") : Thing("Jump", "Jump on her"));
    rows.push_back(Thing("Lick", "Lick her"));
    if (cat) rows.push_back(Thing("Mess", "Mess with her"));
    return List{"Owner", std::move(rows)};
}

List Household() {
    using enum GENDER_TAG;
    // Built once and copied into each resident's row, so pets open the owner's actions as well.
    // Both households come to ten rows, separators included: two owners and three others for the
    // cat, three and two for the dog.
    const List actions = Actions();
    if (IsCat()) {
        return List{
            "Household",
            std::vector{Thing("The Lindqvist Residence", "View your home", "apartment"), ListItem::Separator("Owners"),
                        Opening({"Ingrid Lindqvist", "Age 58", NONE, 64}, actions),
                        Opening({"Nils Lindqvist", "Age 61", NONE, 12}, actions),
                        ListItem::Separator("Other Residents"), Opening({"Baroness", "Canary", FEMALE, 22}, actions),
                        Opening({"Bosse", "Dog", MALE, 5}, actions), Opening({"Gravel", "Turtle", MALE, 71}, actions),
                        ListItem::Separator("Assets"),
                        Thing("A Small Red Car", "View your owners' hatchback", "hatchback-red")}};
    }
    return List{
        "Household",
        std::vector{Thing("The Okafor Residence", "View your home", "townhouse"), ListItem::Separator("Owners"),
                    Opening({"Maeve Okafor", "Age 41", NONE, 86}, actions),
                    Opening({"Tobias Okafor", "Age 44", NONE, 27}, actions),
                    Opening({"Ada Okafor", "Age 7", NONE, 97}, actions), ListItem::Separator("Other Residents"),
                    Opening({"Theo", "Cat", MALE, 9}, actions), Opening({"Admiral", "Goldfish", FEMALE, 50}, actions),
                    ListItem::Separator("Assets"), Thing("The Yellow House", "View your owners' house", "bungalow")}};
}

const GalleryPage list(
    "screen-list", [](Stage& stage) { ShowMain(stage).ShowList(Household); }, GalleryPage::ALL);

const GalleryPage subList(
    "screen-list-actions",
    [](Stage& stage) {
        MainScreen& screen = ShowMain(stage);
        screen.ShowList(Household);
        // Gives the first list a second of stage time before the next is laid over it.
        stage.Pass(1);
        screen.ShowList(Actions);
    },
    GalleryPage::ALL);

// A card has closed the lists: the tag at the right opens them again.
const GalleryPage back(
    "screen-list-back",
    [](Stage& stage) {
        MainScreen& screen = ShowMain(stage);
        // Household is used by other pages too, so the button is set on a copy here and their
        // lists stay without it.
        screen.ShowList([] {
            List list = Household();
            list.ToolbarButton = 1;
            return list;
        });
        screen.ShowList(Actions);
        // Both lists must have been shown before this, or there would be nothing for the tag to
        // bring back.
        screen.DismissAllLists(false);
    },
    GalleryPage::ALL);

const GalleryPage menu(
    "screen-menu", [](Stage& stage) { ShowMain(stage).ShowMenu(MainMenuManager::GetMainMenuList); }, GalleryPage::ALL);

const GalleryPage settings(
    "screen-menu-settings",
    [](Stage& stage) {
        MainScreen& screen = ShowMain(stage);
        screen.ShowMenu(MainMenuManager::GetMainMenuList);
        stage.Pass(1);
        screen.ShowMenu(MainMenuManager::GetSettingsList);
    },
    GalleryPage::ALL);

const GalleryPage boost(
    "screen-boost", [](Stage& stage) { ShowMain(stage).ShowBoost(BOOST_ATTRIBUTE::CUTENESS, SomeCard()); },
    GalleryPage::ALL);

const GalleryPage tags(
    "screen-tags",
    [](Stage& stage) {
        MainScreen& screen = ShowMain(stage);
        using enum MULTI_PURPOSE_BUTTON_TYPE;
        for (const auto type : {HEIRLOOM, CUSTOM_PERSON, CUSTOM_PET}) {
            // Each button gets a layer as large as the screen, moved up by a hundred for each step
            // of its type's number: a type with the value 2 sits 200 higher. Top and bottom move
            // alike, so the layer keeps its size and the buttons do not cover one another.
            const float raised = 100 * static_cast<int>(type);
            screen.Add<Node>({.Rect = Fill(0, -raised, 0, raised)}).Add<UIMultiPurposeButton>({type}).SetShown(true);
        }
    },
    GalleryPage::ALL);

const GalleryPage buttonTest("screen-button-test", [](Stage& stage) {
    // The buttons are collected before the first tap, so what a tap adds to the screen does not
    // change which two are pressed. The log must bring at least two.
    const auto buttons = ShowMain(stage).Add<UIDevDebugLog>().AllBelow<TuvoButton>();
    for (TuvoButton* button : {buttons[0], buttons[1]}) {
        stage.Tap(*button);
        stage.Pass(0.5f);
    }
});

// ---- After a life

const GalleryPage dead(
    "screen-dead",
    [](Stage& stage) {
        MainScreen& screen = ShowMain(stage, Sergeant);
        GameManager::Hero()->Alive = false;
        // A copy, as Sergeant is shared with the main screen's page. Name, country and sign stay
        // as they were in life.
        MainScreenState state = Sergeant.State;
        state.T1ButtonState = T1_BUTTON_STATE::DEATH;
        state.OccupationString = "Deceased";
        state.OccupationImage = "skull";
        state.HeroValueString = "€0";
        screen.RefreshUI(state);
    },
    GalleryPage::ALL);

const GalleryPage gravestone(
    "screen-gravestone", [](Stage& stage) { ShowMain(stage).ShowGravestone(SomeGrave(), true); }, GalleryPage::ALL);

const GalleryPage fullGravestone(
    "screen-gravestone-full",
    [](Stage& stage) {
        Grave& grave = SomeGrave();
        // Doubles the text to fill the stone. It does not add up from page to page, because
        // SomeGrave writes the obituary anew on each call.
        grave.ObituaryString += " " + grave.ObituaryString;
        // Pass the grave at hand: another call of SomeGrave would put the short text back.
        ShowMain(stage).ShowGravestone(grave, true);
    },
    GalleryPage::ALL);

const GalleryPage journal(
    "screen-journal",
    [](Stage& stage) {
        ShowMain(stage);
        // The journal gets a pointer, which stays good because the grave is static.
        stage.Root().Add<UIJournal>({.Data = &SomeGrave()});
    },
    GalleryPage::ALL);

const GalleryPage banner(
    "screen-banner",
    [](Stage& stage) { ShowMain(stage).ShowAchievementBanner("Gone Fetching", "Return a thousand balls"); },
    GalleryPage::ALL);

}  // namespace

// The way in for pages in other files, which cannot reach the helpers above. It begins a new life
// as well, so anything set on the old hero is lost.
MainScreen& ShowMainScreen(Stage& stage) {
    return ShowMain(stage);
}

// Both graves are filled again on every call, and the one for this game is returned. A caller may
// change it for its own page, but the next call undoes that, also for those who still hold the
// reference.
Grave& SomeGrave() {
    static Grave dog, cat;
    dog.Name = "Dumpling";
    dog.SuperPetType = SUPER_PET_TYPE::DOG;
    dog.Breed = "Corgi";
    // Quarters again: 14 * 4 is 56, which must agree with the 14 years in the obituary.
    dog.Age = 14 * 4;
    dog.PlaceOfResidenceString = "Galway, Ireland";
    dog.Offspring = 6;
    dog.Mates = 2;
    dog.AvgValue = 580;
    dog.AvgHappiness = 78;
    dog.AvgLove = 91;
    dog.Badge = BADGE_TYPE::HAPPY;
    dog.ObituaryString =
        "Dumpling passed away in his sleep at the age of 14. He fetched 11,204 balls and returned most of them. He is "
        "survived by his owners, the sofa, and a cat who is fine, thank you.";
    dog.LogArray = Dumpling.Log;
    cat.Name = "Marzipan";
    cat.SuperPetType = SUPER_PET_TYPE::CAT;
    cat.Breed = "Birman";
    // Set for the cat alone; the dog keeps the default.
    cat.Gender = GENDER::FEMALE;
    cat.Age = 17 * 4;
    cat.PlaceOfResidenceString = "Uppsala, Sweden";
    cat.Offspring = 4;
    cat.Lovers = 3;
    cat.AvgValue = 6900;
    cat.AvgHappiness = 71;
    cat.AvgLove = 83;
    cat.Badge = BADGE_TYPE::HAPPY;
    cat.ObituaryString =
        "Marzipan died on the warm part of the floor at the age of 17. She leaves behind one armchair, two owners, and "
        "a great many things that used to stand on shelves.";
    cat.LogArray = Marzipan.Log;
    return IsCat() ? cat : dog;
}

}  // namespace Tavrine
