/*
 * Turns what a card or a list row is about into the name of its picture. Class names, row titles
 * and animal names are looked up in tables that are built at the first call and kept; the few
 * cases a table cannot express are settled in code around the lookup. Card and row entries that
 * begin with a hyphen are completed with the hero's kind as the last step. What is not found gets
 * a default picture for cards and animals, but an empty name for rows and scores.
 */
#include "emoji/CardEmoji.h"

#include <algorithm>

#include "content/Switches.h"
#include "core/GameManager.h"
#include "data/DogsAndCats.h"
#include "data/SmallPets.h"
#include "emoji/NameTable.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine::EmojiHub {

// Dog is the default: without a hero, or with one that has no pet type, this is false and the
// pictures that depend on the kind show a dog. The order of the checks matters, as Kind() is asked
// only of a hero that has a type.
static bool HeroIsCat() {
    const SimSuperPetHero* hero = GameManager::Hero();
    return hero && hero->PetType() && hero->Kind() == PET_ANIMAL::CAT;
}

// "-attack" is "cat-attack" for a cat, "dog-attack" for a dog: some pictures show the hero's own kind.
static std::string OfHero(std::string emoji) {
    // The kind is put in front at each call and not stored in the tables, because those are built
    // once while the hero is asked for anew. Names without a leading hyphen pass unchanged, the
    // empty one included; a hyphen further in, as in "hand-raised", does not count.
    return emoji.starts_with('-') ? (HeroIsCat() ? "cat" : "dog") + emoji : emoji;
}

// The key is the name of the card's class as text, so the compiler does not notice when a class is
// renamed: its card then quietly shows the raised hand until the entry here is changed too. A new
// card needs an entry only if the raised hand will not do.
std::string EmojiForScenarioClassName(std::string_view className) {
    static const NameTable cards = {
        // The hero and its life
        {"skull-and-bones", {"ScenarioDeathHero", "ScenarioDeathHuman", "ScenarioDeathPet", "ScenarioDeathSuperPet"}},
        {"flag-white", {"ScenarioSuicide"}},
        {"tornado", {"ScenarioTimeMachine"}},
        {"magnifier",
         {"ScenarioProfileHero", "ScenarioProfileOwner", "ScenarioProfilePet", "ScenarioProfileSuperPet",
          "ScenarioProfileEmployee", "ScenarioProfileGhost", "ScenarioProfileLostPet", "ScenarioProfileLostSuperPet"}},
        {"eyes",
         {"ScenarioStreetSuperPetNew", "ScenarioStreetPetNew", "ScenarioShelterSuperPetNew", "ScenarioEmployeeNew",
          "ScenarioHouseholdAnimalNew"}},
        {"hand-writing",
         {"ScenarioGodModePersonEdit", "ScenarioGodModeSuperPetEdit", "ScenarioCustomCity", "ScenarioCustomPerson",
          "ScenarioCustomPet"}},
        {"kennel", {"ScenarioKennelPull", "ScenarioKennelPush"}},
        {"earth", {"ScenarioDevEmigrate", "ScenarioPort"}},
        {"switch", {"ScenarioDevSwitchHabitat"}},
        {"siren", {"ScenarioPortCaught"}},

        // Health
        {"dove",
         {"ScenarioScriptEventHumanDiseaseCure", "ScenarioScriptEventPetDiseaseCure",
          "ScenarioScriptEventSuperPetDiseaseCure", "ScenarioDiseaseCure"}},
        {"face-sick", {"ScenarioDiseaseContract", "ScenarioActSick"}},
        {"hospital", {"ScenarioVetClinic"}},
        {"petri", {"ScenarioVetTreatments"}},
        {"syringe", {"ScenarioVetEuthanasia", "ScenarioShelterEuthanize"}},
        {"witch", {"ScenarioWitchDoctor"}},
        {"vial", {"ScenarioWitchDoctorTreatments"}},
        {"real-heart", {"ScenarioFatalHeartAttack"}},
        {"thunderbolt", {"ScenarioLightningStrike"}},
        {"face-spooked", {"ScenarioSomeoneChokes"}},
        {"brain", {"ScenarioWanderMemory", "ScenarioGameMemory", "ScenarioAddictionContract"}},

        // Owners and their homes
        {"wedding", {"ScenarioScriptEventOwnerMarries"}},
        {"heart-broken", {"ScenarioScriptEventOwnerDivorces", "ScenarioStreetAbandon", "ScenarioMateRejectionChoices"}},
        {"rainbow", {"ScenarioScriptEventOwnerComesOut", "ScenarioMaleHeroMateGay"}},
        {"heart-revolving", {"ScenarioScriptEventOwnerHasChild"}},
        {"sys-truck-yellow", {"ScenarioScriptEventOwnerChildMovesOut"}},
        {"gender-both", {"ScenarioScriptEventOwnerGenderIdentity"}},
        {"face-crying", {"ScenarioHouseholdOffspringLeave", "ScenarioVetEuthanasiaBackRoom", "ScenarioOwnerSad"}},
        {"face-cheese", {"ScenarioOwnerHappy"}},
        {"face-thinking", {"ScenarioNewSpouseAttitude", "ScenarioAdoptionOpportunity", "ScenarioTemptation"}},
        {"face-happy-devil",
         {"ScenarioTransmitRabiesOutbound", "ScenarioMaleHeroThreesome", "ScenarioFemaleHeroThreesome",
          "ScenarioOwnerCheats"}},
        {"kiss-mark", {"ScenarioOwnerHiresProstitute", "ScenarioEncounterProstitute"}},
        {"flashlight", {"ScenarioHouseholdBurglary"}},
        {"baby-bottle", {"ScenarioHouseholdAggressiveBaby", "ScenarioBirthLitter"}},
        {"car-side", {"ScenarioCarRide"}},

        // From one home to the next
        {"ball-chain", {"ScenarioPostDeathShelter", "ScenarioWanderShelter"}},
        {"house-garden", {"ScenarioPostDeathRehome", "ScenarioShelterSuperPetAdopted"}},
        {"house", {"ScenarioWanderHousehold"}},
        {"memo", {"ScenarioAdoptionNameChange"}},
        {"lock-closed", {"ScenarioShelterDropOffFromHousehold", "ScenarioShelterDropOffFromPetStore"}},
        {"policeman", {"ScenarioShelterDropOffByAnimalControl"}},
        {"shopping-bags", {"ScenarioPetStoreReturn"}},
        {"dollar-bill", {"ScenarioPetStoreHeroSale"}},
        {"stopwatch", {"ScenarioShelterRiotOpportunity"}},
        {"door", {"ScenarioEscapeOpportunityPush", "ScenarioEscapeOpportunityPull"}},
        {"lock-open", {"ScenarioGameEscapeShelter", "ScenarioGameEscapePetStore", "ScenarioGameEscapeHousehold"}},
        {"symbol-dash",
         {"ScenarioGameEscapeVet", "ScenarioGameChaseAnimalCatcher", "ScenarioGameChaseHuman",
          "ScenarioHouseholdAnimalEscape"}},
        {"boot", {"ScenarioStreetAnimalKicksOutHero"}},
        {"paw-prints", {"ScenarioWander"}},
        {"pin", {"ScenarioLocateAnimal"}},

        // People
        {"hand-waving", {"ScenarioStreetEncounterHuman"}},
        {"face-hug", {"ScenarioStreetEncounterHumanPicksUp", "ScenarioHumanPushCuddle"}},
        {"face-mad", {"ScenarioHumanDisciplineInbound"}},
        {"face-angry-curse", {"ScenarioHumanPushCruelty"}},
        {"hand-thumbs-up", {"ScenarioHumanPushPraise"}},
        {"face-clown", {"ScenarioHumanMessWithPush", "ScenarioAnimalMessWithPush"}},
        {"mailbox", {"ScenarioEncounterMailCarrier"}},
        {"shout", {"ScenarioEncounterStreetPerson"}},
        {"eye", {"ScenarioAttention"}},

        // Animals
        {"face-red", {"ScenarioAnimalAggressionInbound"}},
        {"bang", {"ScenarioGameRiot", "ScenarioAnimalAttackInbound"}},
        {"chat-bubble", {"ScenarioAnimalAttackInboundSeekHelp"}},
        {"pleading-face", {"ScenarioAnimalSubmissionInbound"}},
        {"tennis-ball", {"ScenarioAnimalPlayInbound"}},
        {"heart-brown", {"ScenarioAnimalAffectionOutbound"}},
        {"crossed-swords", {"ScenarioOtherAnimalsFight"}},
        {"warning", {"ScenarioEncounterAnimal"}},
        {"face-blushing", {"ScenarioEatSomebodySuspicion"}},
        {"fire", {"ScenarioSuperPetHeat", "ScenarioFemaleHeroHeat"}},
        {"fire-heart", {"ScenarioFemaleHeroMateInterspecies"}},
        {"perfume-bottle", {"ScenarioFemaleHeroScent"}},

        // The night and the street
        {"cold-face", {"ScenarioParanormalPhenomenon"}},
        {"ghost", {"ScenarioParanormalEncounter", "ScenarioGhostEncounter"}},
        {"highway", {"ScenarioGameCrosser"}},
        {"hole", {"ScenarioGameSewer"}},
        {"fish-skeleton", {"ScenarioGameScavenge", "ScenarioStreetScavengePush"}},

        {"-attack", {"ScenarioCustomAttackOnPerson", "ScenarioCustomAttackOnAnimal"}},
        {"-mating", {"ScenarioFemaleHeroMateInbound"}},
        {"-humping", {"ScenarioHumanHump"}},
    };
    // Asked before the table because the two names differ by more than a prefix: a cat gets "cat",
    // a dog "guide-dog", which no entry with a leading hyphen could yield.
    if (className == "ScenarioPushWalk") return HeroIsCat() ? "cat" : "guide-dog";
    // "ScenarioHumanHump" finds "-humping" and leaves as "cat-humping" or "dog-humping". The
    // default has no leading hyphen and passes through OfHero as it is.
    return OfHero(cards.Find(className, "hand-raised"));
}

// The key is the very wording of the title, so a row that is reworded loses its picture unless the
// table follows. Titles may share an entry, as "Urinate" and "Spray" do. "Bark" and "Hiss" name
// dog and cat in full, so their pictures do not depend on the hero.
std::string EmojiForListItemTitle(std::string_view title) {
    static const NameTable rows = {{"flag-white", {"Surrender"}},
                                   {"tornado", {"Time Machine"}},
                                   {"switch", {"Switch Habitat"}},
                                   {"earth", {"Emigrate"}},
                                   {"face-sick", {"Act Sick"}},
                                   {"-attack", {"Attack"}},
                                   {"bow", {"Submit"}},
                                   {"lock-open", {"Escape"}},
                                   {"-mating", {"Mate"}},
                                   {"pin", {"Locate"}},
                                   {"hole", {"Sewer"}},
                                   {"fish-skeleton", {"Scavenge"}},
                                   {"sniff", {"Sniff"}},
                                   {"bang", {"Riot"}},
                                   {"tennis-ball", {"Play"}},
                                   {"face-clown", {"Act Up"}},
                                   {"magic-wand", {"Tricks"}},
                                   {"eye", {"Attention"}},
                                   {"witch", {"Witch Doctor"}},
                                   {"pleading-face", {"Beg"}},
                                   {"-humping", {"Hump"}},
                                   {"double-exclamation-mark", {"Mess"}},
                                   {"shout", {"Seek Attention"}},
                                   {"clock-wood", {"Spend Time"}},
                                   {"ogre", {"Snarl"}},
                                   {"dog-shout", {"Bark"}},
                                   {"cat-shout", {"Hiss"}},
                                   {"symbol-up", {"Jump"}},
                                   {"warning", {"Lunge"}},
                                   {"urine", {"Urinate", "Spray"}},
                                   {"tongue", {"Lick"}},
                                   {"face-with-hearts", {"Nuzzle"}},
                                   {"face-hug", {"Cuddle"}},
                                   {"heart-brown", {"Affection"}},
                                   {"bbq", {"Eat"}},
                                   {"perfume-bottle", {"Scent"}},
                                   {"hand-writing", {"Edit"}},
                                   {"paw-prints", {"Wander"}},
                                   {"heart-red", {"Love"}},
                                   {"kennel", {"Adopt Out"}},
                                   {"boot", {"Kick Out"}}};
    // This has to come before the lookup, where "Mate" would give "-mating" whatever the switch
    // says. The switch is read at each call, so a change shows the next time the row asks for its
    // picture.
    if (title == "Mate" && !GameReference::AreLightningRodsOn()) return "heart-revolving";
    // No default is given here: a title without an entry ends in an empty name, which means a row
    // without a picture.
    return OfHero(rows.Find(title));
}

// There are two ways to a picture: if one bears the animal's own name, that name is the answer;
// the table holds the animals whose picture is called something else. "goose" returns "goose",
// "rooster" gives "cock", and an animal found in neither gets the warning sign.
std::string EmojiForAnimal(const DataAnimal& animal) {
    // Some entries only bridge the spelling, as picture names have hyphens where animal names have
    // spaces: "sea lion" becomes "sea-lion". Others borrow a similar animal: "alligator" takes the
    // crocodile and "javelina" the boar, which both stand in the list below for themselves.
    static const NameTable others = {{"crocodile", {"alligator"}},
                                     {"face-bear", {"bear"}},
                                     {"spider", {"black widow"}},
                                     {"bug", {"caterpillar"}},
                                     {"cock", {"chicken", "rooster"}},
                                     {"face-frog", {"frog"}},
                                     {"snake", {"garter snake"}},
                                     {"lizard", {"gecko"}},
                                     {"face-spooked", {"hippopotamus"}},
                                     {"boar", {"javelina"}},
                                     {"komodo-dragon", {"komodo dragon"}},
                                     {"face-panda", {"panda"}},
                                     {"poison-dart-frog", {"poison dart frog"}},
                                     {"rhino", {"rhinoceros"}},
                                     {"sea-lion", {"sea lion"}},
                                     {"water-buffalo", {"water buffalo"}},
                                     {"face-wolf", {"wolf"}}};
    // An animal belongs here only if a picture of exactly that name exists, since the name is
    // handed on as it is; otherwise it needs an entry above. The search goes from front to back,
    // so the result does not depend on the alphabetical order.
    static constexpr std::string_view ByTheirOwnNames[] = {
        "anaconda",  "anteater",  "armadillo", "badger",    "bat",      "beaver",   "bee",         "boar",
        "bull",      "butterfly", "camel",     "centipede", "chipmunk", "cobra",    "crab",        "cricket",
        "crocodile", "deer",      "donkey",    "dove",      "duck",     "eagle",    "elephant",    "elk",
        "flamingo",  "fox",       "giraffe",   "goat",      "goose",    "gopher",   "grasshopper", "hedgehog",
        "hyena",     "kangaroo",  "koala",     "ladybug",   "lamb",     "mosquito", "mouse",       "ostrich",
        "otter",     "owl",       "peacock",   "penguin",   "pig",      "pigeon",   "raccoon",     "rattlesnake",
        "scorpion",  "sheep",     "sloth",     "snail",     "skunk",    "swan",     "turkey",      "zebra"};
    const std::string& name = animal.Animal;
    // The comparison is exact, capitals included: "Goose" would not be found here and would go on
    // to the table.
    if (std::ranges::find(ByTheirOwnNames, name) != std::end(ByTheirOwnNames)) return name;
    return others.Find(name, "warning");
}

std::string EmojiForHeroDisciplineWithScore(int score) {
    static constexpr const char* Faces[] = {"face-frown", "face-teeth", "face-mad", "face-red", "face-angry-curse"};
    // Scores count from 1 and the array from 0, so a score of 3 reads Faces[2], "face-mad".
    // Anything outside 1 to 5, such as 0, gives an empty name and does not touch the array. A
    // sixth face needs the upper bound raised as well.
    return score >= 1 && score <= 5 ? Faces[score - 1] : "";
}

std::string EmojiForLeftInCarHot() {
    return "hot-face";
}
std::string EmojiForLeftInCarCold() {
    return "cold-face";
}
// The kind is part of the name here, so the hero's own kind has no say in it, unlike with
// "-attack" above. The list rows "Bark" and "Hiss" use the same two pictures.
std::string EmojiForAggressiveDog() {
    return "dog-shout";
}
std::string EmojiForAggressiveCat() {
    return "cat-shout";
}
// This name and the cat's below are also what OfHero makes of "-attack", so renaming either
// picture touches both places.
std::string EmojiForAttackDog() {
    return "dog-attack";
}
std::string EmojiForAttackCat() {
    return "cat-attack";
}

// ---- Nothing in the game asks for this today

std::string EmojiForLostAnimal() {
    // The same question mark that DrawMissingPet lays over a faint animal, here on its own.
    return "question-mark";
}

}  // namespace Tavrine::EmojiHub
