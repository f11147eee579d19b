// From the player's address book to custom persons.
#include "DesktopTest.h"
#include "meta/CustomPersonManager.h"
#include "services/Contacts.h"

namespace Tavrine {

static void PrintTo(const Contact& contact, std::ostream* out) {
    *out << contact.FirstName << "|" << contact.LastName;
}

namespace {

using Book = std::vector<Contact>;

TEST(VCards, NamesAreFoundInWhatAddressBooksWrite) {
    const std::string photo = "PHOTO;ENCODING=b:" + std::string(3'000'000, 'A') + "\r\n N:Not;Me=\r\n";
    const std::pair<std::string, Book> cases[] = {
        // As abook, vobject and libebook export them.
        {"FN:Zoë van der Berg\r\nN:Berg;Zoë van der\r\nEMAIL;PREF;INTERNET:z@example.org\r\n",
         {{"Zoë van der", "Berg"}}},
        {"FN:Dentist\r\nN:Dentist;Dentist\r\n", {{"Dentist", ""}}},
        {"VERSION:3.0\r\nFN:Ada Okafor\r\nN:Okafor\\; Jr\\, really;Ada,Grace;;;\r\nNOTE:x\r\n \\nN:Not\\;Me\r\n",
         {{"Ada Grace", "Okafor; Jr, really"}}},
        {"VERSION:2.1\r\nFN:Inès Marlowe\r\nN:Marlowe;Inès;;;\r\n", {{"Inès", "Marlowe"}}},

        {"item1.n;sort-as=\"a:b\":Vo\n\tss;Ed\r\n da\n", {{"Edda", "Voss"}}},
        {"N;CHARSET=UTF-8;ENCODING=QUOTED-PRINTABLE:M=C3=\r\n=BCller;J=C3=B6rg\r\n", {{"Jörg", "Müller"}}},
        {"N;QUOTED-PRINTABLE:M=FCller;J=F6rg\r\nNOTE;QUOTED-PRINTABLE:=\r\nN:Not;Me\r\n", {{"Jörg", "Müller"}}},
        {photo + "N:Quill;Hollis\r\n", {{"Hollis", "Quill"}}},
        {"N:Wick;Jonas\nAGENT:\nBEGIN:VCARD\nN:Not;Me\nEND:VCARD\n", {{"Jonas", "Wick"}}},
        {"N:;;;;\nFN:Mary Jane Lund\n", {{"Mary Jane", "Lund"}}},
        {"N:Amrani\nFN:Farid Amrani\n", {{"Farid", "Amrani"}}},
        {"N:van der Berg\nFN:van der Berg\n", {{"", "van der Berg"}}},
        {"FN: Bell\x07\\\n", {{"Bell", ""}}},
        {"TEL:112\n", {}}};
    for (const auto& [card, expected] : cases) {
        std::istringstream file("\uFEFFBEGIN:VCARD\r\n" + card + "END:VCARD\r\n\r\nbegin:vcard\nN:Last;The\nend:vcard");
        Book book = expected;
        book.push_back({"The", "Last"});
        EXPECT_EQ(ReadVCards(file), book) << card.substr(0, 100);
    }
}

TEST(ImportedContacts, BecomeCustomPersonsByTheRulesForNamesAndOnlyOnce) {
    CustomPersonManager& people = CustomPersonManager::Manager();
    people.CustomPersonArray.clear();
    EXPECT_EQ(ImportContacts({{"mary", "mcdonald"},
                              {"Mary", "McDonald"},
                              {"Ana María Guadalupe", "van der Steenhoven"},
                              {"Bob2 🐶", ""},
                              {"", "Quill"},
                              {"Fifteenlettered", "<Wick>"},
                              {"Ольга", "Белова"},
                              {"Fifteenlettered", ""},
                              {"007", "🐶 🐱"}}),
              "Left out: Ольга Белова and 007 🐶 🐱. The game only knows Latin letters.\n\n"
              "Left out: Fifteenlettered. A name may have 14 letters at most.\n\n"
              "Only people with a first and a last name turn up in lives. One is missing for Bob, Quill, and Wick: "
              "choose them in the list to add it.");
    people.LoadCustomPersons();
    std::vector<std::string> names;
    for (const CustomPerson* person : people.CustomPersonArray) names.push_back(person->Name.FullName());
    ASSERT_EQ(names, (std::vector<std::string>{"Mary McDonald", "Ana Steenhoven", "Bob [Last Name]",
                                               "[First Name] Quill", "[First Name] Wick"}));
    EXPECT_EQ(people.CustomPersonArray[0]->Gender, GENDER::FEMALE);
    EXPECT_EQ(ImportContacts({{"Bob", ""}}), "");
    EXPECT_EQ(people.CustomPersonArray.size(), 5u);
    people.CustomPersonArray.clear();
    people.SaveCustomPersons();
}

TEST(ImportedContacts, AreWomenWhenTheirNameOrItsFirstWordIsMostlyAWomans) {
    for (const char* woman : {"Megan", "Maria Jose", "Anne-Sophie", "Helene", "Andrea", "Zoë", "Liz", "Cathy"})
        EXPECT_EQ(CustomPersonManager::ProbableGenderForFirstName(woman), GENDER::FEMALE) << woman;
    for (const char* man : {"Jean-Marie", "José María", "Jean Luc", "Ángel", "Quentin", "Dan"})
        EXPECT_EQ(CustomPersonManager::ProbableGenderForFirstName(man), GENDER::MALE) << man;
}

struct AddressBook : DesktopTest {
    bool HasOpened() {
        return Until([&] { return takeoverSubject.has_value(); }) &&
               std::any_cast<Book>(takeoverSubject) == Book{{"Edda", "Voss"}};
    }
    bool HasSaid(const std::string& words) {
        return Until([&] { return alert.Message.find(words) != std::string::npos; });
    }

    const std::filesystem::path file = Write("Zoë's 100%.vcf", "BEGIN:VCARD\nN:Voss;Edda\nEND:VCARD\n");
};

TEST_F(AddressBook, ComesFromTheDesktopsChooserWhichMayBeCancelled) {
    const Peer bus("session_bus.py");
    Set("DBUS_SESSION_BUS_ADDRESS", bus.Address);
    const Strings uris = {"file://" + home.string() + "/Zo%C3%AB%27s%20100%25.vcf"};
    bus.Tell({{"response", 2}, {"uris", uris}});
    ASSERT_TRUE(Until([&] {
        services.ReadContacts();  // which opens no second chooser beside the first
        return bus.Heard().size() >= 2;
    }));
    EXPECT_FALSE(takeoverSubject.has_value());
    EXPECT_EQ(alert.Message, "");

    bus.Tell({{"response", 0}, {"uris", uris}});
    Until([&] {
        services.ReadContacts();
        return takeoverSubject.has_value();
    });
    EXPECT_TRUE(HasOpened());
}

TEST_F(AddressBook, IsDroppedOnTheWindowWhereThereIsNoBusOrNoChooser) {
    const Peer bus("session_bus.py", "bare");
    for (const std::string& address : {std::string("unix:path=/nowhere"), bus.Address}) {
        Set("DBUS_SESSION_BUS_ADDRESS", address);
        takeoverSubject.reset();
        services.Contacts.FileDropped(file);  // nobody has asked for it
        services.ReadContacts();
        ASSERT_TRUE(HasSaid("drop that file"));
        services.Contacts.FileDropped("/dev/zero");
        ASSERT_TRUE(HasSaid("no names"));
        EXPECT_FALSE(takeoverSubject.has_value());
        services.Contacts.FileDropped(file);
        EXPECT_TRUE(HasOpened());
    }
}

}  // namespace
}  // namespace Tavrine
