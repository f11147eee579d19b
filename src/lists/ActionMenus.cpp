/*
 * Builds the rows of acts the hero can choose toward a person, a super pet or an ordinary pet.
 * Each list starts with a heading that opens the profile and shows the relationship as a bar; the
 * acts follow, and both animal lists get theirs from AddActs. A Situation, read from the game
 * manager whenever a list is built, holds the facts about the hero that most conditions test. Add
 * turns an act into a row with its scenario card and, if a question is given, a confirmation.
 * Cards are made along with the list, not when a row is chosen.
 */
#include "content/AnimalEncounters.h"
#include "content/Switches.h"
#include "core/GameManager.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "data/SmallPets.h"
#include "emoji/EmojiHub.h"
#include "lists/LifeInterface.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine::LifeInterface {

namespace {

using Rows = std::vector<ListItem>;
using Card = std::shared_ptr<Scenario>;

// What decides about most acts: who the hero is, how old, and where.
struct Situation {
    // Members are initialised in the order they are declared, and the later ones read Hero,
    // Species and Habitat, so those must stay above them. A hero and a habitat must exist by then,
    // since both pointers are followed at once.
    const SimSuperPetHero& Hero = *GameManager::Hero();
    const SUPER_PET_TYPE Species = Hero.PetType()->SuperPetType;
    const bool IsDog = Species == SUPER_PET_TYPE::DOG;
    const HABITAT Habitat = GameManager::Inst().Life->Habitat->HabitatType;
    const bool InShelter = Habitat == HABITAT::SHELTER;
    // Age 1 is still too young: Bark, Beg, Hiss and Seek Attention need a hero older than that.
    const bool OnItsFeet = Hero.Age > 1;
    const bool Grown = Hero.IsGrownUp();
    const bool Edgy = GameReference::AreLightningRodsOn();
};

// One act. `question` ends the sentence "Are you sure you want to ..."; without one nobody asks.
void Add(Rows& rows, const char* title, std::string what, Card card, const std::string& question = "") {
    rows.push_back(ListItem::Opens(title, "", std::move(card), "", std::move(what)));
    if (question.empty()) return;
    // A name such as "your mate, Rex," ends in a comma, so the plain sentence would close with
    // "Rex,?"; hence the pass over the punctuation.
    rows.back().ConfirmationString =
        GameReference::CleanUpDuplicatePunctuationInString("Are you sure you want to " + question + "?");
}

// Callers keep this row at index 0, and the animal lists set further tags on it there.
ListItem Heading(std::string title, std::string emoji, Card profile, std::string subtitle, float relationship) {
    ListItem row = ListItem::Opens(std::move(title), std::move(emoji), std::move(profile), std::move(subtitle));
    row.BarGraphTitle = "Relationship";
    row.BarGraphValue = relationship;
    return row;
}

}  // namespace

// ---- Toward a person

Rows RelationshipItemArrayForHuman(SimPerson& person) {
    const Situation now;
    // `them` is the pronoun for the row's own text, as in "Bark at him"; `whom` names the person
    // by relationship and goes into the question.
    const std::string them = person.PronounStringForType(PRONOUN_TYPE::HIM_HER);
    const std::string whom = person.RelationshipStatusStringForPointOfViewAndIsPossessive(2, false);
    const auto make = [&person](const char* card) { return ScenarioRegistry::Make(card, &person); };

    // Whoever isn't an owner is treated as an employee: the title is the honorific, the line below
    // it the age, and the profile that of an employee.
    const bool owner = person.HumanType == HUMAN_TYPE::OWNER;
    Rows rows = {
        Heading(owner ? person.Name.FullName() : person.HonorificString(),
                EmojiHub::EmojiForPersonAndShowSkullAfterDeath(person, true),
                make(owner ? "ScenarioProfileOwner" : "ScenarioProfileEmployee"),
                owner ? GameReference::CapitalizeString(person.HumanString()) : "Age " + std::to_string(person.Age),
                person.HeroRelationshipStrength)};
    Add(rows, "Edit", "Edit " + them, make("ScenarioGodModePersonEdit"));
    rows.push_back(ListItem::Separator("Activities"));

    if (now.Grown && person.Age > 4) Add(rows, "Act Sick", "Show " + them + " you're sick", make("ScenarioActSick"));
    // Kept in a variable because Lunge and Spray depend on it too. MayAttack is asked only when
    // the hero is grown.
    const bool mayAttack = now.Grown && MayAttack(&person);
    if (mayAttack) {
        Add(rows, "Attack", "Attack " + them, CustomAttackOnPerson(person, CUSTOM_ATTACK_PERSON_SITUATION::ACTIVITY));
    }
    // Bark and Hiss exclude each other: a dog barks, a hero of any other species hisses.
    if (now.IsDog && now.OnItsFeet) {
        Add(rows, "Bark", "Bark at " + them, HumanAggression(person, HUMAN_AGGRESSION::BARK), "bark at " + whom);
    }
    if (now.OnItsFeet && person.Age > 1) {
        Add(rows, "Beg", "Beg for food", make("ScenarioHumanBeg"), "beg " + whom + " for food");
    }
    // In a shelter Cuddle and Nuzzle are left out, while Lick stays.
    if (!now.InShelter) {
        Add(rows, "Cuddle", "Cuddle with " + them, HumanAffection(person, AFFECTION_TYPE::CUDDLE));
    }
    if (!now.IsDog && now.OnItsFeet) {
        Add(rows, "Hiss", "Hiss at " + them, HumanAggression(person, HUMAN_AGGRESSION::HISS), "hiss at " + whom);
    }
    // The limit for the person is ADULT_AGE here, far stricter than the "older than 1" that Beg
    // asks for, and the setting behind Edgy must be on as well.
    if (now.Edgy && now.Grown && person.Age >= ADULT_AGE) Add(rows, "Hump", "Hump " + them, make("ScenarioHumanHump"));
    if (now.IsDog && now.OnItsFeet) {
        Add(rows, "Jump", "Jump on " + them, HumanAggression(person, HUMAN_AGGRESSION::JUMP), "jump on " + whom);
    }
    // Lick and Sniff depend on neither age, species nor habitat, so even the youngest hero in a
    // shelter has something to do.
    Add(rows, "Lick", "Lick " + them, HumanAffection(person, AFFECTION_TYPE::LICK));
    // No separate test for a grown hero is needed, as mayAttack already includes it.
    if (now.IsDog && mayAttack) {
        Add(rows, "Lunge", "Lunge at " + them, HumanAggression(person, HUMAN_AGGRESSION::LUNGE), "lunge at " + whom);
    }
    if (now.Grown) Add(rows, "Mess", "Mess with " + them, make("ScenarioHumanMessWith"), "mess with " + whom);
    if (!now.InShelter) {
        Add(rows, "Nuzzle", "Nuzzle up to " + them, HumanAffection(person, AFFECTION_TYPE::NUZZLE));
    }
    if (now.OnItsFeet) {
        Add(rows, "Seek Attention", "Seek attention from " + them, make("ScenarioHumanSeekAttention"));
    }
    if (now.IsDog && now.Grown) {
        Add(rows, "Snarl", "Snarl at " + them, HumanAggression(person, HUMAN_AGGRESSION::SNARL), "snarl at " + whom);
    }
    // Both branches open the same card and differ only in wording. The longer one needs the
    // possessive form of the relationship, which the `true` asks for, because "butt" follows it.
    if (now.Grown && person.Age >= ADULT_AGE) {
        const std::string whose = person.RelationshipStatusStringForPointOfViewAndIsPossessive(2, true);
        Add(rows, "Sniff", "Sniff " + person.PronounStringForType(PRONOUN_TYPE::HIS_HER) + " butt",
            make("ScenarioHumanSniff"), "sniff " + whose + " butt");
    } else {
        Add(rows, "Sniff", "Sniff " + them, make("ScenarioHumanSniff"), "sniff " + whom);
    }
    if (now.Grown) Add(rows, "Spend Time", "Spend time with " + them, make("ScenarioHumanSpendTime"));
    // One title for two acts: a dog's Spray runs as URINATE, that of other heroes as SPRAY.
    if (mayAttack) {
        Add(rows, "Spray", "Spray " + them,
            HumanAggression(person, now.IsDog ? HUMAN_AGGRESSION::URINATE : HUMAN_AGGRESSION::SPRAY), "spray " + whom);
    }
    return rows;
}

// ---- Toward another animal

namespace {

// The animal is either an ordinary pet or a super pet. `pet` is null for a super pet, so
// conditions with `!pet ||` let every super pet through and ask only ordinary pets about their
// type, while `pet &&` shuts super pets out. What both kinds share is reached through the arrow of
// AnyAnimal.
void AddActs(Rows& rows, AnyAnimal animal) {
    const Situation now;
    const SimPet* pet = animal.Pet;
    const bool isMale = animal->Gender == GENDER::MALE;
    const std::string them = isMale ? "him" : "her";
    const std::string whom =  // "your mate, Rex,"
        pet ? pet->RelationshipStatusStringAndIsPossessive(false)
            : animal.SuperPet->RelationshipStatusStringForPointOfViewAndIsPossessive(2, false);
    const auto make = [animal](const char* card) { return ScenarioRegistry::Make(card, animal); };
    // The verb serves twice. In the row its first letter is replaced by that of the title, so
    // "Bark" and "bark at" give "Bark at him"; in the question it stays small, as in "bark at your
    // mate, Rex,". Title and verb must therefore begin with the same letter.
    const auto addAggression = [&](const char* title, const std::string& verb, ANIMAL_AGGRESSION type) {
        std::string what = verb + " " + them;
        what[0] = title[0];
        Add(rows, title, what, AnimalAggression(animal, type), verb + " " + whom);
    };
    // Adds the row only if the data has at least one way, not face to face, for the hero's species
    // to show this affection to this kind of animal in this habitat. The conditions at the calls
    // come on top of that.
    const auto addAffection = [&](const char* title, const char* how, AFFECTION_TYPE type) {
        if (DataHub::GetShowAnimalAffectionMethod
                .All(now.Species, Arg::IsFaceToFace{false}, animal->Kind(), type, now.Habitat)
                .empty()) {
            return;
        }
        Add(rows, title, how + them, AnimalAffectionOutbound(animal, type));
    };

    // An age of -1 marks an animal the hero hasn't sniffed yet: the row then reads "Get to know
    // his scent" instead of "Sniff him". Card and question are the same either way.
    Add(rows, "Sniff",
        animal->HeroAgeAtLastSniff != -1 ? "Sniff " + them
                                         : std::string("Get to know ") + (isMale ? "his" : "her") + " scent",
        make("ScenarioAnimalSniff"), "sniff " + whom);
    if (now.Grown && MayAttack(animal)) {
        Add(rows, "Attack", "Attack " + them,
            CustomAttackOnAnimal(animal, CUSTOM_ATTACK_ANIMAL_SITUATION::ACTIVITY, true));
    }
    if (now.IsDog && now.OnItsFeet) addAggression("Bark", "bark at", ANIMAL_AGGRESSION::BARK);
    if (now.Grown && !now.InShelter) addAffection("Cuddle", "Cuddle with ", AFFECTION_TYPE::CUDDLE);
    // `pet` is tested before CanHeroEat is called through it, so a super pet never gets this row.
    if (now.Grown && pet && pet->CanHeroEat() && MayKill(animal)) {
        Add(rows, "Eat", "Eat " + them, make("ScenarioEatSomebody"), "eat " + whom);
    }
    if (!now.IsDog && now.OnItsFeet) addAggression("Hiss", "hiss at", ANIMAL_AGGRESSION::HISS);
    if (now.Habitat == HABITAT::STREET && animal->IsGrownUp()) {
        const SimHabitat& street = *GameManager::Inst().Life->Habitat;
        // Every hero on the street sees the row if the other animal is grown up, but only the one
        // at the top of the hierarchy gets a card with it; for the rest the card is null. The
        // comparison is by address, so it is the hero object itself that must lead.
        const bool rules = street.GetTopAnimalInDominanceHierarchy().SuperPet == &now.Hero;
        Add(rows, "Kick Out", "Kick " + them + " off your street",
            rules ? make("ScenarioStreetKickOutAnimal") : nullptr, "kick " + whom + " off your street");
    }
    addAffection("Lick", "Lick ", AFFECTION_TYPE::LICK);
    if (now.Grown) Add(rows, "Love", "Show " + them + " some love", make("ScenarioAnimalLove"));
    if (now.Grown && animal->IsGrownUp() && !now.InShelter && (!pet || pet->PetType()->CanBeApproachedToMate())) {
        std::string question = "approach " + whom + " to mate";
        // Between super pets of different kinds the question grows, for example to "approach your
        // friend, Rex, to mate even though he is a cat and you are a dog". Ordinary pets get the
        // short question.
        if (!pet && animal->Kind() != now.Hero.Kind()) {
            question += std::string(" even though ") + (isMale ? "he" : "she") + " is a " +
                        animal.SuperPet->AnimalString() + " and you are a " + now.Hero.AnimalString();
        }
        Add(rows, "Mate", "Approach " + them + " to mate", make("ScenarioMateOutbound"), question);
    }
    if (now.Grown) Add(rows, "Mess", "Mess with " + them, make("ScenarioAnimalMessWith"), "mess with " + whom);
    if (!now.InShelter) addAffection("Nuzzle", "Nuzzle up to ", AFFECTION_TYPE::NUZZLE);
    if (!pet || pet->PetType()->CanBeApproachedToPlay()) {
        Add(rows, "Play", "Play with " + them, make("ScenarioAnimalPlayOutbound"));
    }
    if (now.OnItsFeet) {
        Add(rows, "Seek Attention", "Seek attention from " + them, make("ScenarioAnimalSeekAttention"));
    }
    if (now.IsDog && now.Grown) addAggression("Snarl", "snarl at", ANIMAL_AGGRESSION::SNARL);
    // An ordinary pet counts at any age unless it is a fish, a super pet only once it is grown up.
    // Two rows use the result, one for dogs and one for all others, so at most one Spray appears.
    const bool sprays = now.Grown && (pet ? pet->Animal != PET_ANIMAL::FISH : animal->IsGrownUp());
    if (sprays && !now.IsDog) addAggression("Spray", "spray", ANIMAL_AGGRESSION::SPRAY);
    if (now.OnItsFeet && animal->KnowsRank()) {
        Add(rows, "Submit", "Submit to " + them, make("ScenarioAnimalSubmissionOutbound"), "submit to " + whom);
    }
    if (sprays && now.IsDog) addAggression("Spray", "spray", ANIMAL_AGGRESSION::URINATE);
}

}  // namespace

Rows RelationshipItemArrayForSuperPet(SimSuperPet& animal) {
    const Situation now;
    Rows rows = {Heading(animal.Name.Name,
                         EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(animal, true, false),
                         ScenarioRegistry::Make("ScenarioProfileSuperPet", &animal),
                         GameReference::CapitalizeString(animal.PetString()), animal.HeroRelationshipStrength)};
    rows[0].GenderTag = animal.GetGenderTag();
    rows[0].ListItemTag = animal.InHeat ? LIST_ITEM_TAG::HEAT : LIST_ITEM_TAG::NONE;
    rows[0].PrisonBarsOnEmoji = now.InShelter;

    const std::string them = animal.Gender == GENDER::MALE ? "him" : "her";
    // Compares two yes-or-no answers: true for a dog in RUVALEN and for a hero that isn't a dog in
    // any other game, false for the two mixed cases.
    const bool editionOfHero = (GameManager::Game == GAME::RUVALEN) == now.IsDog;
    if (GameReference::IsKennelSystemAvailable() && editionOfHero && animal.Age <= 3 &&
        animal.GetRelationshipType() == SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING) {
        Add(rows, "Adopt Out", "Send " + them + " to a friend", ScenarioRegistry::Make("ScenarioKennelPull", &animal));
    }
    Add(rows, "Edit", "Edit " + them, ScenarioRegistry::Make("ScenarioGodModeSuperPetEdit", &animal));
    rows.insert(rows.begin() + 2, ListItem::Separator("Activities"));
    AddActs(rows, &animal);
    return rows;
}

Rows RelationshipItemArrayForPet(SimPet& pet) {
    // Ordinary pets have neither Edit nor Adopt Out, so the separator follows the heading
    // directly.
    Rows rows = {Heading(pet.Name, EmojiHub::EmojiForPetAndShowSkullAfterDeathAndIsLocationUnknown(pet, true, false),
                         ScenarioRegistry::Make("ScenarioProfilePet", &pet),
                         GameReference::CapitalizeString(pet.PetString()), pet.HeroRelationshipStrength),
                 ListItem::Separator("Activities")};
    rows[0].GenderTag = pet.GetGenderTag();
    AddActs(rows, &pet);
    return rows;
}

}  // namespace Tavrine::LifeInterface
