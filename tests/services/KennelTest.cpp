// Animals on their way from one player to another.
#include "../peers/Peer.h"
#include "../scenarios/CardTest.h"
#include "avatars/pet/Breeds.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "content/KennelLinks.h"
#include "core/saving/SavedFiles.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "engine/Stage.h"
#include "lists/MainMenuManager.h"
#include "meta/GameVars.h"
#include "meta/SaveGameManager.h"
#include "scenarios/menus/Menus.h"
#include "services/DesktopServices.h"
#include "services/kennel/KennelManager.h"
#include "world/animals/SuperPetEmojiScript.h"

namespace Tavrine {
namespace {

using nlohmann::json;

constexpr const char* SendError = "An error occurred while trying to send this animal to the kennel.";
constexpr const char* AdoptionError = "An error occurred while trying to adopt this animal.";

// The name must be in the set: the search result is dereferenced without a check.
const DataSuperPetType& Breed(const std::string& name) {
    return *std::ranges::find(DataHub::SuperPetTypeSet, name, &DataSuperPetType::Breed);
}

// Stands in for the player's screen while animals are sent and adopted. Alerts, loading and kennel
// events land in its fields; a test starts an action, calls Wait until loading has stopped, then
// compares those fields with the saved data.
class Kennel : public CardTest, UIManager {
protected:
    Kennel() {
        game.Screen = this;
        UIAnalyticsManager::Receiver = [this](auto, const std::string& name, const auto& parameters) {
            // Joins the event's name and its first value, as in "kennel_send pull". A kennel event
            // without parameters would make at(0) throw.
            if (name.starts_with("kennel")) event = name + " " + parameters.at(0).second;
        };
    }
    ~Kennel() override {
        UIAnalyticsManager::Receiver = nullptr;
        game.Screen = noScreen;
        SaveGameManager::FinishFrame();
        // A test may have moved the saves to a friend's folder, so the folder noted at the start
        // comes back for the next test.
        SavedFiles::UseFolder(folder);
    }

    // Optional: a test that skips this has no services on its stage and plays as an offline
    // device.
    void Connect(const Peer& server) {
        stage.Root().Attach<DesktopServices>(ServiceSettings{.CaFile = server.CaFile, .KennelAddress = server.Address});
    }
    void Wait() {
        ASSERT_TRUE(PassUntil(stage, [this] { return !isLoading; }));
    }
    void Redeem(const std::string& code) {
        // Cleared first, so an empty event afterwards means that this very attempt logged none,
        // not that an older one was left over.
        alert = event = "";
        KennelManager::AdoptPet(code);
        Wait();
    }
    static json Reply(const json& text) { return {{"key", "qomtarbelvin"}, {"text", text.dump()}}; }
    // The record is JSON inside a string inside JSON: {"Name": "Rex"} becomes the text
    // {"data":"{\"Name\":\"Rex\"}","result":"ok"}, which Reply wraps once more. Tests of malformed
    // answers call Reply directly to leave out or bend the inner layers.
    static json Record(const json& record) { return Reply({{"result", "ok"}, {"data", record.dump()}}); }

    SimSuperPet& Puppy(const char* name = "Zoë") {
        SimSuperPet& puppy = Sample::NewNeighbor();
        puppy.SetPetType(&Breed("beagle"));
        // Starts without a face. The first test reads one from here after the sending, so the game
        // has to make it on the way.
        puppy.EmojiScript = nullptr;
        puppy.IsPurebredMix = false;
        puppy.Name.Name = name;
        puppy.Age = 0;
        puppy.Gender = GENDER::FEMALE;
        puppy.MotherSuperPetID = Hero().SuperPetID;
        return puppy;
    }
    // Compares addresses, not names, so that twins with the same name and breed can be told apart.
    bool IsHome(const SimSuperPet& animal) const { return std::ranges::count(Home().SuperPetArray, &animal); }
    // Loads into a fresh object, so a check against it proves that a value was saved and not
    // merely changed in memory.
    static GameVars OnDisk() {
        GameVars read;
        read.LoadGameVars();
        return read;
    }

    Engine::Stage stage;
    std::string alert, event;
    bool isLoading = false;
    size_t savedAtAlert = 0;

private:
    void ShowAlert(AlertOptions shown) override {
        alert = shown.Message;
        // Counted at the moment the alert appears: a count of 1 proves that the animal was on disk
        // before the player was told about it, so quitting at the alert cannot lose it. Animals of
        // unknown breed sit in the cached dictionary and count too.
        const GameVars saved = OnDisk();
        savedAtAlert = saved.KennelSuperPetArray.size() + saved.CachedKennelSuperPetDict.size();
    }
    void StartLoading(const std::string& text) override { isLoading = text == "Loading..."; }
    void StopLoading(float) override { isLoading = false; }

    UIManager* const noScreen = game.Screen;
    const std::filesystem::path folder = SavedFiles::Folder();
};

// Follows one puppy through the whole trip: sent from one life, refused to its own sender, adopted
// in a friend's save folder and finally played as the hero. Both players live in this one process,
// so the change of player is made by swapping folder, GameVars and life.
TEST_F(Kennel, APuppyGoesToAFriendAndLivesThereWithItsOwnFace) {
    const Peer server("kennel.py");
    Connect(server);
    SimSuperPet& zoe = Puppy();
    zoe.Att_health = 71.5f;
    Show(ScenarioRegistry::Make("ScenarioKennelPull", &zoe));
    EXPECT_EQ(Body(),
              "Send your puppy, Zoë, to a real life friend today!\n\n"
              "She will be placed safely in your friend's kennel!");
    Choose("Do it");
    // The puppy stays home while the request is under way and leaves only once a code has come
    // back.
    EXPECT_TRUE(IsHome(zoe));
    Wait();
    EXPECT_FALSE(IsHome(zoe));
    EXPECT_EQ(zoe.KennelCode, "Pup-1");
    EXPECT_EQ(event, "kennel_send pull");
    EXPECT_TRUE(Log().ends_with("I adopted out my puppy, Zoë, to a real life friend!")) << Log();
    EXPECT_EQ(SaveGameManager::GetSavedLife()->Past.SuperPetArchiveArray.back()->KennelCode, "Pup-1");
    EXPECT_EQ(Life().Check(), Strings());

    EXPECT_EQ(server.Heard().at(0)["type"], "application/json");
    const json sent = server.Heard().at(1);
    EXPECT_EQ(sent["members"], json({"user_id", "animal", "data", "description", "image"}));
    EXPECT_EQ(sent["animal"], "dog");
    EXPECT_EQ(sent["description"], "Zoë the Beagle");
    EXPECT_EQ(sent["picture"], json({"PNG", 400, 400}));
    EXPECT_EQ(sent["record"]["DateRedeemed"], "");

    Redeem("Pup-1");
    EXPECT_EQ(alert, "You cannot adopt the same animal you created.");
    EXPECT_EQ(event, "kennel_receive ineligible_self");

    // Link, face and city are copied out before game.Life is dropped, so nothing after that point
    // needs zoe.
    const std::string invitation = GameReference::GetKennelPrepopulatedStringWithSuperPet(zoe);
    const FaceLook face = zoe.EmojiScript->Face().Look();
    const std::string city = zoe.PlaceOfResidence->City;
    SavedFiles::UseFolder(server.Folder / "friend");
    // The friend's folder is new, so this replaces the sender's variables with fresh ones. Without
    // it the adoption would still be refused as the sender's own.
    game.GameVars = OnDisk();
    game.Life = nullptr;
    // The link is the last line of the invitation: rfind finds the final line break and the text
    // after it is the link.
    Redeem(GameReference::KennelCodeOfLink(invitation.substr(invitation.rfind('\n') + 1)));
    EXPECT_EQ(alert, "You have successfully adopted your friend's puppy, Zoë.\n\nZoë is now in your kennel.");
    EXPECT_EQ(savedAtAlert, 1u);
    EXPECT_EQ(event, "kennel_receive success");
    // The kennel is closed for want of its flag, but shows while somebody waits in it.
    const auto isListed = [] {
        const List menu = MainMenuManager::GetMainMenuList();
        return std::ranges::count(menu.ListItemArray, "Kennel", &ListItem::Title) == 1;
    };
    EXPECT_TRUE(isListed());

    Redeem("Pup-1");
    EXPECT_EQ(alert, "This animal has already been redeemed.");
    EXPECT_EQ(event, "kennel_receive already_redeemed");
    Redeem("Pup-2");
    EXPECT_EQ(alert, AdoptionError);
    EXPECT_EQ(event, "kennel_receive other_error");

    // Starting the life takes the animal out of the kennel, which is why the menu entry is gone
    // right after.
    game.CreateNewKennelLife(game.GameVars.KennelSuperPetArray.at(0));
    EXPECT_FALSE(isListed());
    EXPECT_EQ(Hero().GetNameTheAnimalString(), "Zoë the beagle");
    // 71.5 has an exact float value, so the trip through JSON and disk can be compared without a
    // tolerance.
    EXPECT_EQ(Hero().Att_health, 71.5f);
    EXPECT_EQ(Hero().PlaceOfBirth->City, city);
    EXPECT_EQ(Hero().EmojiScript->Face().Look(), face);
    // The friend's folder lies inside that of server, a local that is destroyed before the
    // fixture, so outstanding saves are finished while both are still there.
    SaveGameManager::FinishFrame();
    SavedFiles::Finish();
}

TEST_F(Kennel, ALitterIsOfferedAndTheChosenOneGoes) {
    const Peer server("kennel.py");
    Connect(server);
    // Same name and breed on purpose: only the position in the list tells the two apart.
    SimSuperPet &one = Puppy("Max"), &twin = Puppy("Max");
    Show(KennelPush({&one}));
    EXPECT_TRUE(Body().starts_with("You're thinking about sending your puppy, Max, to a")) << Body();
    EXPECT_EQ(Choices(), (std::set<std::string>{"Adopt her out", "No, I want to keep her"}));
    Choose("No, I want to keep her");
    EXPECT_EQ(OnDisk().NumKennelRejections, 1);

    Show(KennelPush({&one, &twin}));
    EXPECT_EQ(Shown().DropDownArray.at(0).ContentsArray, (Strings{"Max (Beagle)", "Max (Beagle)"}));
    // Choices count from 0, so 1 picks the second puppy, twin.
    Choose("Adopt out this puppy", {.DropDowns = {1}});
    Wait();
    EXPECT_TRUE(IsHome(one));
    EXPECT_FALSE(IsHome(twin));
    EXPECT_EQ(event, "kennel_send push");

    // A code that comes late does nothing to the next life.
    Show(KennelPush({&one}));
    Choose("Adopt her out");
    // The new life begins while the request is still unanswered. The log is read after Begin, so
    // that the new life's own first lines do not count as a change.
    Begin(HABITAT::SHELTER);
    const std::string log = Log();
    Wait();
    EXPECT_EQ(Log(), log);
    EXPECT_TRUE(Life().Past.SuperPetArchiveArray.empty());
}

// Tries the sending offline and then against a row of bad answers; each time the animal must stay
// home, without a code and without an event.
TEST_F(Kennel, AnAnimalStaysWithoutAGoodCode) {
    SimSuperPet& zoe = Puppy();
    const auto send = [&] {
        alert = "";
        Show(ScenarioRegistry::Make("ScenarioKennelPull", &zoe));
        Choose("Do it");
        Wait();
        EXPECT_TRUE(IsHome(zoe));
        // Joining the two strings checks both at once: the sum is empty only if neither the code
        // nor the event was set.
        EXPECT_EQ(zoe.KennelCode + event, "");
    };
    send();
    EXPECT_TRUE(alert.starts_with("Your device is currently offline."));
    EXPECT_EQ(game.GameVars.KennelID, "");

    const Peer server("web.py");
    Connect(server);
    // In order: a server error, plain HTML, an array in place of an object, a code without a
    // result, a result without a code, a code that is a number, and a code with slashes and dots
    // in it.
    for (const json& told : {json{{"status", 500}}, json{{"text", "<html>"}}, Reply({1, 2}), Reply({{"code", "A1"}}),
                             Reply({{"result", "ok"}}), Reply({{"result", "ok"}, {"code", 7}}),
                             Reply({{"result", "ok"}, {"code", "a/../b"}})}) {
        server.Tell(told);
        send();
        EXPECT_EQ(alert, SendError) << told;
    }
    // The ID was still empty after the offline attempt. It is made once a server is set, and saved
    // even though every sending here failed.
    EXPECT_NE(OnDisk().KennelID, "");
}

TEST_F(Kennel, AReplyWithoutAnAnimalIsAnError) {
    const Peer server("web.py");
    Connect(server);
    // Well-formed JSON with 50000 nested arrays, so the answer has to be turned down without a
    // parser that recurses per level running out of stack. It also says "ok" but holds no data.
    const json deep = {{"key", "qomtarbelvin"},
                       {"text", R"({"a":)" + std::string(50000, '[') + std::string(50000, ']') + R"(,"result":"ok"})"}};
    for (const json& told : {json{{"status", 404}}, json{{"text", "AAAA"}}, Reply({{"result", "OK"}}), deep,
                             Record(json::array()), Record({{"Name", "Rex"}, {"Index", 12}})}) {
        server.Tell(told);
        Redeem("A1");
        EXPECT_EQ(alert, AdoptionError);
        // A malformed answer logs nothing, unlike the unknown code Pup-2 above, which logs
        // other_error.
        EXPECT_EQ(event, "");
    }
    EXPECT_TRUE(game.GameVars.KennelSuperPetArray.empty());
}

TEST_F(Kennel, AnUnknownBreedWaitsUnderItsCodeForAnUpdate) {
    const Peer server("web.py");
    Connect(server);
    server.Tell(Record({{"Name", "Rex"}, {"Index", "moon hound"}}));
    // Both attempts show the same alert, but only the first logs an event; the second finds the
    // animal already cached under its code.
    for (const char* expected : {"kennel_receive ineligible_breed", ""}) {
        Redeem("A1");
        EXPECT_TRUE(alert.starts_with("You were unable to adopt this animal"));
        EXPECT_EQ(savedAtAlert, 1u);
        EXPECT_EQ(event, expected);
    }
    // Plays the update: the cached record now names a breed that the game knows, so the next
    // attempt with the same code succeeds and empties the cache.
    game.GameVars.CachedKennelSuperPetDict.at("A1").Index = Breed("house cat").Index;
    Redeem("A1");
    EXPECT_TRUE(alert.starts_with("You have successfully adopted your friend's kitty, Rex."));
    EXPECT_TRUE(OnDisk().CachedKennelSuperPetDict.empty());
    // One request for three attempts: the server gives an animal out once, so the later ones must
    // be served from the cache.
    EXPECT_EQ(server.Heard().size(), 1u);
}

TEST_F(Kennel, AStrangersAnimalIsMendedUntilItCanLive) {
    const Peer server("web.py");
    Connect(server);
    const std::string huge(100000, 'x'), pug = SuperPetEmojiScript(SUPER_PET_TYPE::DOG, "pug").GetData();
    // Each row holds a breed, the fields sent, and the name, country and health expected. The
    // first row sends nothing else and so shows the defaults: Stranger, us and 50. Health of 1e300
    // is held to 100, -4 becomes 0, and "full" falls back to 50. In the second name, brackets,
    // signs and the line break go and the outer space is trimmed, leaving "size900heshe O'Tom". A
    // name of 100000 letters is dropped altogether, while one of 99 is cut short.
    const struct {
        const char* Breed;
        json Fields;
        const char *Name, *Country;
        float Health;
    } cases[] = {
        {"house cat", json::object(), "Stranger", "us", 50},
        {"house cat",
         {{"Name", "<size=900>\n<he/she> O'Tom "},
          {"HabitatType", 9},
          {"Gender", 2},
          {"CountryCode", "FR"},
          {"Att_health", 1e300},
          {"VodozoString", pug},
          {"IsAvailable", false}},
         "size900heshe O'Tom",
         "fr",
         100},
        {"mutt",
         {{"Name", huge},
          {"HabitatType", "3"},
          {"Gender", "dog"},
          {"CountryCode", "zz"},
          {"City", "Lyon"},
          {"Att_health", -4},
          {"VodozoString", pug}},
         "Stranger",
         "us",
         0},
        {"beagle",
         {{"Name", huge.substr(0, 99)}, {"City", {1}}, {"Att_health", "full"}, {"VodozoString", "garbage"}},
         "xxxxxxxxxxxxxxxxxxxxxxxxxxxxxx",
         "us",
         50},
    };
    for (auto [breed, fields, name, country, health] : cases) {
        SCOPED_TRACE(name);
        fields["Index"] = Breed(breed).Index;
        server.Tell(Record(fields));
        Redeem("A1");
        ASSERT_EQ(event, "kennel_receive success");
        // Entry 0 is the animal just adopted, because the one before it left the kennel when its
        // life began.
        EXPECT_EQ(MainMenuManager::GetKennelList().ListItemArray.at(0).Title, name);
        game.CreateNewKennelLife(game.GameVars.KennelSuperPetArray.back());
        EXPECT_EQ(Life().Check(), Strings());
        EXPECT_EQ(Hero().Gender, GENDER::MALE);
        EXPECT_EQ(Home().HabitatType, HABITAT::HOUSEHOLD);
        EXPECT_EQ(Hero().PlaceOfBirth->CountryCode, country);
        // The city must belong to the country that was settled on: Lyon came with the unknown
        // country zz, which became us, so it cannot stay.
        EXPECT_TRUE(std::ranges::count(Hero().PlaceOfBirth->Country()->Cities, Hero().PlaceOfBirth->City));
        EXPECT_EQ(Hero().Att_health, health);
        const FaceAttributes& face = Hero().EmojiScript->Face().Attributes;
        // A pug's face sent with a cat must give way to a cat's.
        EXPECT_EQ(SUPER_PET_TYPE(face.Species), Breed(breed).SuperPetType);
        EXPECT_TRUE(Breeds::IsOfBreed(face.Breed, breed));
    }
}

// Eight combinations come from the bits and remainders of number. For 5 that is a house cat, no
// mix, gender 1, habitat 2 and all five attributes at 100; for 6 a mutt, a mix, gender 1, habitat
// 3 and all at 0.
TEST_F(Kennel, AnAnimalThatNoLifeCouldHaveSentLivesToItsEnd) {
    for (int number = 0; number < 8; number++) {
        SCOPED_TRACE(number);
        json fields = {{"Index", Breed(number % 3 ? "house cat" : "mutt").Index},
                       {"IsPurebredMix", number % 2 == 0},
                       {"Gender", number / 4},
                       {"HabitatType", 1 + number % 4},
                       {"CountryCode", "fr"},
                       {"City", "Nowhere at All"},
                       {"MaxFightingAttribute", 0}};
        for (const char* name : {"Att_happiness", "Att_health", "Att_intelligence", "Att_appearance", "Att_respect"})
            fields[name] = number % 2 * 100;
        game.GameVars.KennelSuperPetArray = {KennelSuperPet::FromJson(fields.dump()).value()};
        game.CreateNewKennelLife(game.GameVars.KennelSuperPetArray.back());
        // The bounds of 200 years and 100 cards turn an animal that never dies, or cards that
        // never end, into a failed check instead of a hanging test.
        while (Hero().Alive && Hero().Age < 200) {
            Life().IncrementAge();
            for (int cards = 0; IsShowing() && cards < 100; cards++) AnswerSomehow();
            ASSERT_EQ(Life().Check(), Strings());
        }
        EXPECT_FALSE(Hero().Alive);
    }
}

}  // namespace
}  // namespace Tavrine
