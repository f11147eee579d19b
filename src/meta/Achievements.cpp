// The achievements. Ids stand in saved files and never change.
#include "meta/AchievementManager.h"

namespace Tavrine {

std::vector<AchievementManager::Section> AllAchievements() {
    return {
        {.Title = "Longevity",
         .Alphabetize = false,
         .Achievements =
             {
                 {false, "acCompleteLife", "Complete a Life", "Complete a full life"},
                 {false, "acLiveTo15", "Mature Mammal", "See your 15th birthday"},
                 {false, "acLiveTo20", "Still Learning New Tricks", "See your 20th birthday"},
                 {false, "acLiveTo25", "Quarter-centenarian", "See your 25th birthday"},
             }},
        {.Title = "Mating",
         .Alphabetize = true,
         .Achievements =
             {
                 {false, "acLitterMax", "Birthing Company", "Give birth to a litter of 3"},
                 {false, "acOffspringMany", "Fertile Furball", "Have 30 offspring in one life"},
                 {false, "acMateMany", "Horndog", "Have 10 mates in one life"},
                 {false, "acOffspringMate", "Family Ties", "Successfully mate with an offspring"},
                 {false, "acMateInterspecies", "Here's to Evolution", "Have an interspecies tryst"},
                 {false, "acScentMaleMultiple", "Pleasant Perfume", "Attract multiple males to your scent"},
             }},
        {.Title = "Human",
         .Alphabetize = true,
         .Achievements =
             {
                 {false, "acMailmanKill", "Delivered to the Heavens", "Kill the mailman"},
                 {false, "acOwnerMaul", "Authority Issues", "Maul your owner to death"},
                 {false, "acHumpClimax", "Interbreeder", "Hump a human's leg"},
                 {false, "acLifeSave", "Service Animal Certified", "Save someone's life"},
                 {false, "acSniffCrotch", "A Subtle Sting", "Sniff a sweaty crotch"},
                 {false, "acRollsRoyce", "Heated Seats", "Go for a ride in the finest car in town"},
                 {false, "acSaveMarriage", "Do It for the Kids", "Try to save a marriage"},
                 {false, "acSupportComeOut", "Love Wins", "Support your owner coming out"},
                 {false, "acOwnerEmigrate", "Well-traveled", "Emigrate with your owner"},
                 {false, "acFleabiscuit", "Not Very Lice", "Get called a fleabiscuit"},
                 {false, "acBongBreak", "A Clean Hit", "Break someone's bong"},
             }},
        {.Title = "Disease",
         .Alphabetize = true,
         .Achievements =
             {
                 {false, "acRabiesGet", "Foam at the Mouth", "Contract rabies"},
                 {false, "acRabiesGiveAnimal", "Infected!", "Give rabies to another animal"},
                 {false, "acRabiesGivePerson", "Rabid Creature", "Give rabies to a human"},
                 {false, "acWitchDoctorCure", "Witchcraft", "Get cured of a disease by the witch doctor"},
                 {false, "acVetKickOut", "An Apple a Day", "Get kicked out of the vet's office"},
                 {false, "acAddictionDrug", "Addict", "Develop a drug addiction"},
             }},
        {.Title = "Rejection",
         .Alphabetize = true,
         .Achievements =
             {
                 {false, "acRejectionKickStreet", "& Stay Out!", "Get kicked out on the street"},
                 {false, "acRejectionReturnPetStore", "Revolving Merchandise", "Get returned to the pet store"},
                 {false, "acRejectionFromPetStore", "Bad Product", "Get kicked out of the pet store"},
                 {false, "acRejectionReturnShelter", "Over Sheltered", "Get returned to the shelter"},
             }},
        {.Title = "Escape",
         .Alphabetize = true,
         .Achievements =
             {
                 {false, "acEscapeVet", "Iatrophobia", "Escape from the vet's office"},
                 {false, "acEscapeHome", "Bustin' Out!", "Escape from home"},
                 {false, "acEscapePetStore", "Not for Sale", "Escape from the pet store"},
                 {false, "acEscapeAnimalCatcher", "Nothing to See Here", "Evade the animal catcher"},
                 {false, "acEscapeShelter", "Nonfatal Decision", "Escape from the shelter"},
             }},
        {.Title = "General",
         .Alphabetize = true,
         .Achievements =
             {
                 {false, "acLionCuddle", "My Mane Man", "Cuddle with a lion"},
                 {false, "acTigerBite", "Fear the Fangs", "Bite a tiger"},
                 {false, "acGorillaAttack", "Guerrilla Warfare", "Survive a gorilla attack"},
                 {false, "acEatBird", "2-pc Wing Dinner", "Eat a bird"},
                 {false, "acLightning", "ZAP!", "Get struck by lightning"},
                 {false, "acAttackClown", "Funny Bone", "Attack a clown"},
                 {false, "acNameChange", "A New Leash on Life", "Have your name changed"},
                 {false, "acToiletDrink", "Porcelain Springs", "Drink out of the toilet"},
                 {false, "acParanormalEncounter", "Was That You?", "Have a paranormal encounter"},
                 {false, "acStowaway", "We are Castaways", "Stow away on a ship to a distant land"},
                 {false, "acAnimalControl", "Of No Fixed Leash", "Have a run in with animal control"},
                 {false, "acStreetsMultiple", "Around the Block", "Live on 10 streets in one life"},
                 {false, "acShelterManyYears", "Life Sentence", "Survive 10 consecutive years in the shelter"},
                 {false, "acTrickMasterMany", "Show-off", "Master 10 tricks in one life"},
                 {false, "acCrossRiver", "The Other Bank", "Cross a river safely"},
                 {false, "acSubmitOutbound", "Pawcifist", "Submit to an aggressor"},
                 {false, "acSubmitInbound", "BDE: Big Dog Energy", "Have a large dog submit to you"},
                 {false, "acSpaghetti", "One End Each", "Slurp a spaghetti noodle"},
                 {false, "acTrickMasterOne", "One Trick Pony", "Master a trick"},
                 {false, "acTimeMachine", "Time Traveler", "Use the time machine"},
                 {false, "acCompleteAll", "Furry Legend", "Complete every other achievement"},
                 {false, "acScentDBMany", "Nosed Around", "Add 50 animals to your scent database"},
                 {false, "acLocateAnimal", "The Nose Knows", "Locate a lost animal in your scent database"},
                 {false, "acWasabi", "Why Is It Spicy?", "Sniff an animal that smells like wasabi"},
                 {false, "acGetOtherFixed", "Snitch Stitch", "Get another animal spayed or neutered"},
             }},
    };
}

}  // namespace Tavrine
