#include "emoji/WorkEmoji.h"

#include "avatars/FaceDice.h"
#include "core/GameManager.h"
#include "core/OtherDice.h"
#include "data/People.h"
#include "data/Work.h"
#include "emoji/NameTable.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPlace.h"

namespace Tavrine::EmojiHub {

std::string EmojiForCareer(const DataCareer& career) {
    return EmojiForCareerString(career.Career);
}

std::string EmojiForCareerString(std::string_view career) {
    static const NameTable careers = {
        {"ledger", {"Accountant", "Internal Auditor"}},
        {"theatre-logo", {"Actor"}},
        {"clapper", {"Animator"}},
        {"skull", {"Archaeologist", "Chiropractor"}},
        {"building-crane", {"Architect"}},
        {"wrench", {"Auto Mechanic"}},
        {"luggage", {"Baggage Handler"}},
        {"money-bag", {"Banker"}},
        {"martini", {"Bartender"}},
        {"bee", {"Beekeeper"}},
        {"prohibited", {"Bouncer"}},
        {"brain", {"Brain Surgeon", "Psychiatrist", "School Psychologist"}},
        {"bus", {"Bus Driver"}},
        {"chart-bar", {"Business Analyst", "Insurance Agent", "Operations Analyst"}},
        {"steak", {"Butcher"}},
        {"movie-camera", {"Cameraman"}},
        {"shopping-cart", {"Cashier"}},
        {"cat", {"Cat Behavior Consultant"}},
        {"man-cook", {"Chef"}},
        {"vial", {"Chemical Engineer"}},
        {"broom", {"Chimney Sweep"}},
        {"juggler", {"Circus Performer"}},
        {"face-clown", {"Clown"}},
        {"computer", {"Computer Programmer", "Database Administrator", "Technical Support Specialist"}},
        {"man-worker", {"Construction Worker"}},
        {"crab", {"Crab Fisherman"}},
        {"woman-dancing", {"Dancer", "Dance Instructor"}},
        {"toothbrush", {"Dental Hygienist"}},
        {"tooth", {"Dentist"}},
        {"magnifier", {"Detective", "Policy Analyst", "Private Investigator"}},
        {"headphones", {"Disk Jockey"}},
        {"car-front", {"Driver"}},
        {"hand-writing", {"Editor"}},
        {"light-bulb", {"Electrician"}},
        {"highheels", {"Escort"}},
        {"ghost", {"Exorcist"}},
        {"lips", {"Exotic Dancer"}},
        {"factory", {"Factory Worker"}},
        {"hospital", {"Family Physician", "Nurse"}},
        {"tractor", {"Farmer"}},
        {"hamburger", {"Fast Food Worker"}},
        {"dollar-bill", {"Financial Advisor", "Financial Analyst"}},
        {"fire", {"Firefighter"}},
        {"fish", {"Fisherman"}},
        {"airplane", {"Flight Attendant"}},
        {"apple", {"Grocer"}},
        {"scissors", {"Hairdresser"}},
        {"house-garden", {"Housekeeper", "Real Estate Agent"}},
        {"couch", {"Interior Designer"}},
        {"trash-can", {"Janitor", "Waste Collector"}},
        {"balance-scale", {"Judge", "Lawyer", "Paralegal"}},
        {"tree-rounded", {"Landscaper"}},
        {"books", {"Librarian", "History Teacher"}},
        {"axe", {"Lumberjack"}},
        {"magic-wand", {"Magician"}},
        {"mailbox", {"Mail Carrier"}},
        {"lipstick", {"Makeup Artist"}},
        {"man-dancing", {"Male Stripper"}},
        {"dolphin", {"Marine Biologist"}},
        {"woman-massage", {"Massage Therapist"}},
        {"gear", {"Mechanical Engineer"}},
        {"whiskey", {"Moonshiner"}},
        {"coffin", {"Mortician"}},
        {"palette", {"Nude Art Model", "Painter", "Graphic Designer"}},
        {"face-dog", {"Pet Groomer", "Veterinarian"}},
        {"pill", {"Pharmacist"}},
        {"camera", {"Photographer", "Model"}},
        {"flex", {"Physical Therapist"}},
        {"man-pilot", {"Pilot"}},
        {"sweat", {"Plumber", "Porn Set Janitor"}},
        {"policeman", {"Police Officer"}},
        {"peach", {"Pornographer"}},
        {"face-blushing", {"Pornography Historian"}},
        {"poop", {"Porta Potty Pumper"}},
        {"teddy", {"Puppeteer"}},
        {"telephone", {"Receptionist"}},
        {"newspaper", {"Reporter"}},
        {"dinner-plate", {"Restaurant Worker"}},
        {"shopping-bags", {"Retail Salesperson"}},
        {"raccoon", {"Roadkill Remover"}},
        {"memo", {"School Administrator"}},
        {"school", {"School Teacher"}},
        {"statue", {"Sculptor"}},
        {"shield", {"Security Guard"}},
        {"chart-up", {"Stockbroker"}},
        {"bang", {"Stuntman"}},
        {"dress", {"Tailor", "Fashion Designer"}},
        {"receiver", {"Telemarketer"}},
        {"japanese-discount-button", {"Translator"}},
        {"earth", {"Travel Agent"}},
        {"sys-truck-yellow", {"Trucker"}},
        {"wave", {"Water Slide Tester"}},
        {"worm", {"Worm Picker"}},
        {"pen", {"Writer"}},
        {"vampire", {"Vampire"}},
        {"man-zombie", {"Zombie"}},
        {"turkey", {"Pilgrim"}},
        {"elf", {"Elf"}},
        {"santa", {"Santa Claus"}},
        {"heart-arrow", {"Cupid"}},
        {"clover", {"Leprechaun"}},
        {"witch", {"Witch"}},
        {"rabbit", {"Easter Bunny"}},
        {"picture", {"Art Gallery Worker"}},
        {"violin", {"Orchestra Musician"}},
        {"score", {"Music Composer"}},
        {"ballet-shoes", {"Choreographer"}},
        {"wedding", {"Marriage Counselor", "Wedding Planner"}},
        {"handshake", {"Lobbyist"}},
        {"classical-building", {"Museum Worker"}},
        {"microscope", {"Forensic Scientist", "Microbiologist"}},
        {"helix", {"Biotechnologist"}},
        {"seedling", {"Environmental Scientist"}},
        {"baby-bottle", {"Midwife"}},
        {"phone", {"Mobile App Developer"}},
        {"microphone", {"Singer"}},
        {"hands-pray", {"Priest"}},
        {"church", {"Nun", "Monk"}},
        {"grad-cap", {"Professor", "College Dean"}},
        {"hammer", {"Blacksmith"}},
        {"ring", {"Jeweler"}},
        {"saw", {"Carpenter"}},
        {"spade-suit", {"Casino Worker"}},
        {"bread", {"Baker"}},
        {"jockey", {"Horse Jockey"}},
        {"manicure", {"Nail Technician"}}};
    return careers.Find(career, "pin");
}

std::string EmojiForCompany(const SimCompany& company) {
    // From CORPORATE on, in the order of the types; what people only end up in has a pin.
    // clang-format off
    static constexpr const char* Companies[] = {
        "chart-bar", "newspaper", "tv", "policeman", "fire", "dinner-plate", "balance-scale",
        "classical-building", "highheels", "car-side", "car-front", "house", "funeral-urn", "tooth",
        "books", "movie-camera", "open-book", "school", "chart-bar", "hospital", "bank", "shopping-bags",
        "airplane", "earth", "hospital", "scissors", "face-dog", "shopping-cart", "tractor", "chart-bar",
        "church", "circus", "martini", "fish", "hamburger", "kiss-mark", "man-lifting-weights", "turkey",
        "santa", "clover", "rabbit", "vampire", "statue", "violin", "musical-note", "ballet-shoes",
        "spade-suit", "jockey", "martini", "beer", "rainbow", "phone", "baby-bottle", "camera", "tv",
        "ferris-wheel", "coffee", "bicycle", "bowling", "classical-building", "sweat", "donut", "bouquet",
        "golf", "swimmer", "shopping-bags", "popcorn", "coffee", "hotel", "pizza", "church"
    };
    // clang-format on
    const int type = static_cast<int>(company.CompanyType);
    return type >= 1 && type <= static_cast<int>(std::size(Companies)) ? Companies[type - 1] : "pin";
}

std::string EmojiForStreetPersonWithSkinColor(const DataStreetPerson& person, GENDER gender, int skinColor) {
    static const NameTable people = {{"face-cowboy", {"redneck", "cowboy"}},
                                     {"face-clown", {"clown"}},
                                     {"man-blogger", {"tech bro"}},
                                     {"man-artist", {"hipster"}},
                                     {"man-worker", {"construction worker"}},
                                     {"man-cook", {"chef"}},
                                     {"man-lifting-weights", {"bodybuilder"}},
                                     {"man-doctor", {"doctor"}},
                                     {"man-pilot", {"airline pilot"}},
                                     {"surfer", {"surfer dude"}}};
    const std::string& who = person.DescriptionString;
    if (who == "professional athlete") {
        return gender == GENDER::MALE ? "man-bouncing-ball" : "woman-bouncing-ball";
    }
    if (who == "rapper" && FaceDice(GameReference::SeedForOtherDice()).Below(3) < 2) return "rapper";
    if (const std::string known = people.Find(who); !known.empty()) return known;

    const SimSuperPetHero* hero = GameManager::Hero();
    const DataCountry* country = hero && hero->PlaceOfResidence ? hero->PlaceOfResidence->Country() : nullptr;
    PersonEmojiScript face(person.SkinColorOverride ? person.SkinColorOverride : skinColor, gender, person.Age, 0,
                           country, true);
    return face.EmojiForCurrentState();
}

}  // namespace Tavrine::EmojiHub
