/*
 * Chooses pictures for what people do and where they do it: careers by their name, companies by
 * their type, and people met in the street by their description. Careers and companies are plain
 * table lookups that end in a pin where nothing better is listed. A street person is harder: fixed
 * costumes are tried first, and whoever has none gets a face made by PersonEmojiScript, which
 * takes the country from where the hero lives. That last path and the dice for rappers are the
 * only parts that depend on more than the arguments.
 */
#include "emoji/WorkEmoji.h"

#include "avatars/FaceDice.h"
#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "data/People.h"
#include "data/Work.h"
#include "emoji/NameTable.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPlace.h"

namespace Tavrine::EmojiHub {

// Passes only the career's name on, so a record and its bare name get the same picture, and both
// profit from one table.
std::string EmojiForCareer(const DataCareer& career) {
    return EmojiForCareerString(career.Career);
}

// For callers that have the name but no DataCareer. The comparison is exact: "Driver" gives
// "car-front", while "Bus Driver" has its own entry and gives "bus". A name with another case or a
// level added, such as "Senior Driver", isn't recognised as a driver.
std::string EmojiForCareerString(std::string_view career) {
    // Each group lists the careers that share a picture: "Judge", "Lawyer" and "Paralegal" all
    // give "balance-scale". The groups are flattened into single pairs, so their order matters
    // only if a career is entered twice, when the upper entry wins. To move a career to another
    // picture, take it out of its old group as well. The names must be literals, since the table
    // keeps views of them and not copies.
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
        {"vampire", {"Haunted House Vampire"}},
        {"man-zombie", {"Haunted House Zombie"}},
        {"turkey", {"Harvest Village Actor"}},
        {"elf", {"Department Store Elf"}},
        {"santa", {"Department Store Santa"}},
        {"bouquet", {"Flower Courier"}},
        {"clover", {"Costumed Leprechaun"}},
        {"witch", {"Haunted House Witch"}},
        {"rabbit", {"Rabbit Mascot"}},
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
        {"piano", {"Organist"}},
        {"beer", {"Brewer"}},
        {"grad-cap", {"Professor", "College Dean"}},
        {"hammer", {"Blacksmith"}},
        {"ring", {"Jeweler"}},
        {"saw", {"Carpenter"}},
        {"spade-suit", {"Casino Worker"}},
        {"bread", {"Baker"}},
        {"jockey", {"Horse Jockey"}},
        {"manicure", {"Nail Technician"}}};
    // A career without an entry gets a pin instead of an empty name, so callers have a picture for
    // every string, an empty one included. A misspelt entry above is therefore easy to overlook:
    // its career just shows the pin.
    return careers.Find(career, "pin");
}

// Looks up the row of the company's type and returns its second half, so a BANK gives "bank" and a
// HOSPITAL "hospital". Types may share a picture, as CORPORATE, SMALL_BUSINESS and
// INSURANCE_AGENCY do, because the lookup only goes from type to picture. The {} in the first row
// is the type with the value zero, which also has a pin. The table is handed to RowIn as a
// template argument, which needs an object with static storage; as a plain local array it wouldn't
// compile.
std::string EmojiForCompany(const SimCompany& company) {
    using enum COMPANY_TYPE;
    // What people only end up in has a pin.
    // clang-format off
    static constexpr std::pair<COMPANY_TYPE, const char*> Companies[] = {
        {{}, "pin"}, {CORPORATE, "chart-bar"}, {NEWSPAPER, "newspaper"}, {TELEVISION, "tv"},
        {POLICE_DEPARTMENT, "policeman"}, {FIRE_DEPARTMENT, "fire"}, {RESTAURANT, "dinner-plate"},
        {LAW_FIRM, "balance-scale"}, {MUNICIPAL, "classical-building"}, {STRIP_CLUB, "highheels"},
        {RIDE_SHARING_APP, "car-side"}, {CAR_DEALER, "car-front"}, {REAL_ESTATE, "house"}, {MORTUARY, "funeral-urn"},
        {DENTAL_OFFICE, "tooth"}, {PUBLISHER, "books"}, {FILM_STUDIO, "movie-camera"}, {LIBRARY, "open-book"},
        {SCHOOL_DISTRICT, "school"}, {SMALL_BUSINESS, "chart-bar"}, {MEDICAL_OFFICE, "hospital"}, {BANK, "bank"},
        {RETAILER, "shopping-bags"}, {AIRLINE, "airplane"}, {TRAVEL_AGENCY, "earth"}, {HOSPITAL, "hospital"},
        {SALON, "scissors"}, {VETERINARY_CLINIC, "face-dog"}, {GROCERY_STORE, "shopping-cart"}, {FARM, "tractor"},
        {INSURANCE_AGENCY, "chart-bar"}, {CHURCH, "church"}, {CIRCUS, "circus"}, {NIGHTCLUB, "martini"},
        {FISHERY, "fish"}, {FAST_FOOD, "hamburger"}, {ESCORT_AGENCY, "kiss-mark"}, {GYM, "man-lifting-weights"},
        {THANKSGIVING, "turkey"}, {CHRISTMAS, "santa"}, {ST_PATRICKS_DAY, "clover"}, {EASTER, "rabbit"},
        {HALLOWEEN, "vampire"}, {MUSEUM, "statue"}, {ORCHESTRA, "violin"}, {RECORD_LABEL, "musical-note"},
        {DANCE_COMPANY, "ballet-shoes"}, {CASINO, "spade-suit"}, {HORSE_TRACK, "jockey"}, {VIP_NIGHTCLUB, "martini"},
        {BAR, "beer"}, {GAY_BAR, "rainbow"}, {APP_DEVELOPER, "phone"}, {FERTILITY_CLINIC, "baby-bottle"},
        {MODEL_AGENCY, "camera"}, {TALK_SHOW, "tv"}, {AMUSEMENT_PARK, "ferris-wheel"}, {COFFEE_SHOP, "coffee"},
        {BIKE_SHOP, "bicycle"}, {BOWLING_ALLEY, "bowling"}, {UNIVERSITY, "classical-building"}, {CAR_WASH, "sweat"},
        {DONUT_SHOP, "donut"}, {FLORIST, "bouquet"}, {GOLF_COURSE, "golf"}, {SWIMMING_POOL, "swimmer"},
        {MALL, "shopping-bags"}, {MOVIE_THEATER, "popcorn"}, {CAFE, "coffee"}, {HOTEL, "hotel"}, {PIZZA_CHAIN, "pizza"},
        {MONASTERY, "church"}, {PRISON_MINIMUM_SECURTY, "pin"}, {PRISON_MEDIUM_SECURTY, "pin"},
        {PRISON_MAXIMUM_SECURTY, "pin"}, {PRIVATE_SCHOOL_DISTRICT, "pin"}, {SCHOOL_TIER_1, "pin"},
        {SCHOOL_TIER_2, "pin"}, {SCHOOL_TIER_3, "pin"}, {PRIVATE_SCHOOL, "pin"}, {UNIVERSITY_DISTRICT, "pin"},
        {STOCK_EXCHANGE, "pin"}, {ARCHITECTURAL_FIRM, "pin"}, {ENGINEERING_FIRM, "pin"}, {MENTAL_HEALTH_CENTER, "pin"},
        {CONVENT, "pin"}, {ADULT_FILM_STUDIO, "pin"}, {TRUCKING_COMPANY, "pin"}, {JUVENILE_DETENTION_CENTER, "pin"},
        {RAILROAD_COMPANY, "pin"}, {ORPHANAGE, "pin"}, {JEWELER, "pin"}, {FAKE_JEWELER, "pin"},
        {AIRCRAFT_DEALER, "pin"}, {WATERCRAFT_DEALER, "pin"}, {PET_STORE, "pin"}, {ANIMAL_SHELTER, "pin"},
        {SHIP, "pin"},
    };
    // clang-format on
    return RowIn<Companies>(company.CompanyType).second;
}

// Tries the cases from the most special to the most general: athletes, then rappers, then the
// table of costumes, then a face of their own. The first that fits decides. The skin colour counts
// only for the face, and the gender only for the athlete and the face, so a "chef" is "man-cook"
// whatever is passed for either.
std::string EmojiForStreetPersonWithSkinColor(const DataStreetPerson& person, GENDER gender, int skinColor) {
    // Left without a fallback picture on purpose of the search below, which reads an empty result
    // as "no costume". A row with an empty picture name would look the same as no row at all.
    static const NameTable people = {{"face-cowboy", {"farmer", "cowboy"}},
                                     {"face-clown", {"clown"}},
                                     {"man-blogger", {"tech bro"}},
                                     {"man-artist", {"hipster"}},
                                     {"man-worker", {"construction worker"}},
                                     {"man-cook", {"chef"}},
                                     {"man-lifting-weights", {"bodybuilder"}},
                                     {"man-doctor", {"doctor"}},
                                     {"man-pilot", {"airline pilot"}},
                                     {"surfer", {"surfer dude"}}};
    // The description is both the key and the only thing that decides on a costume, so its wording
    // in the data must match the literals here exactly, in lower case.
    const std::string& who = person.DescriptionString;
    if (who == "professional athlete") {
        return gender == GENDER::MALE ? "man-bouncing-ball" : "woman-bouncing-ball";
    }
    // A rapper gets the costume when the draw is 0 or 1. On a 2 the search goes on, finds no
    // "rapper" in the table and ends with an ordinary face, so rappers don't all look alike.
    // Because && stops at the first false, the dice are made only for rappers.
    if (who == "rapper" && FaceDice(GameReference::SeedForOtherDice()).Below(3) < 2) return "rapper";
    // The result is kept and tested rather than returned at once, because an empty name here
    // doesn't mean "no picture" but that a face has to be made.
    if (const std::string known = people.Find(who); !known.empty()) return known;

    const SimSuperPetHero* hero = GameManager::Hero();
    // Either the hero or the hero's home can be missing; the country is then null and is passed to
    // the script like that. The tests must stay in this order, since each pointer is read only
    // after it has been checked.
    const DataCountry* country = hero && hero->PlaceOfResidence ? hero->PlaceOfResidence->Country() : nullptr;
    // An override other than 0 in the person's data beats the colour the caller passed: with an
    // override of 3 and a skinColor of 1, the face gets 3. With 0 it gets 1. An override can
    // therefore never ask for colour 0 itself. The script is a local object that lives just long
    // enough to be asked for its picture.
    PersonEmojiScript face(person.SkinColorOverride ? person.SkinColorOverride : skinColor, gender, person.Age, 0,
                           country, true);
    return face.EmojiForCurrentState();
}

}  // namespace Tavrine::EmojiHub
