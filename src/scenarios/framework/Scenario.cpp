/*
 * Links cards into chains and works out what a card's collar shows. A card owns the one behind it
 * through NextScenario, so a chain is a singly linked list, which FollowWith splices into and
 * LastOfChain walks to its end. The collar functions read the Focus pointers afresh at every call
 * and stop at the first one that is set, in a fixed order, so a card with several of them still
 * shows one subject.
 */
#include "scenarios/framework/Scenario.h"

#include "avatars/FacePictures.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "core/GameManager.h"
#include "core/text/English.h"
#include "data/SmallPets.h"
#include "emoji/EmojiHub.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimGhost.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

Scenario::Scenario(const char* className) : ClassName(className), Life(GameManager::Inst().Life) {}

Scenario::Scenario(std::string title, std::string body, std::shared_ptr<Scenario> next) : Scenario("Scenario") {
    FeedbackStyleScenario = true;
    HasDismissButton = true;
    // Empty is not the same as null here: null would have the collar ask FocusExteriorTitle for a
    // title.
    ExteriorTitle = "";
    Title = std::move(title);
    Body = std::move(body);
    NextScenario = std::move(next);
}

// The loop stops at a card that somebody else holds too, since that owner still needs what hangs
// behind it. Each link is moved out before its card is released, so the card's own destructor
// finds nothing left to descend into.
Scenario::~Scenario() {
    // A long chain is taken apart card by card: nested destructors could run out of stack.
    std::shared_ptr<Scenario> next = std::move(NextScenario);
    while (next && next.use_count() == 1) next = std::move(next->NextScenario);
}

Scenario& Scenario::LastOfChain() {
    Scenario* last = this;
    while (last->NextScenario) last = last->NextScenario.get();
    return *last;
}

// With X behind this card, following with A -> B gives this -> A -> B -> X. The card must not
// already hang in this chain, or the links would close into a ring.
void Scenario::FollowWith(std::shared_ptr<Scenario> card) {
    if (!card) return;
    card->LastOfChain().NextScenario = std::move(NextScenario);
    NextScenario = std::move(card);
}

std::string Scenario::EmojiString() const {
    return FeedbackStyleScenario ? "" : EmojiHub::EmojiForScenarioClassName(ClassName);
}

// ---- The collar. For the name and the picture a dog or cat comes first, for the title a person.

std::string Scenario::FocusName() const {
    if (FocusSuperPet) return FocusSuperPet->Name.Name;
    if (FocusPerson) {
        switch (FocusPerson->HumanType) {
            case HUMAN_TYPE::SHELTER_EMPLOYEE:
            case HUMAN_TYPE::SHELTER_VOLUNTEER:
            case HUMAN_TYPE::PET_STORE_EMPLOYEE:
            case HUMAN_TYPE::MAIL_CARRIER:
            case HUMAN_TYPE::VET:
                return FocusPerson->HonorificString();
            default:
                return FocusPerson->Name.FullName();
        }
    }
    if (FocusPet) return FocusPet->Name;
    return FocusGhost ? FocusGhost->Name : "";
}

// Residents are compared by address. The dead never count as living elsewhere.
template <class T>
static bool LivesElsewhere(const std::vector<T*>& residents, const T* animal) {
    return animal->Alive && std::find(residents.begin(), residents.end(), animal) == residents.end();
}

std::string Scenario::FocusEmojiString() const {
    const SimHabitat* home = Life ? Life->Habitat : nullptr;
    if (FocusSuperPet) {
        // Without a habitat nobody is lost, and the hero never is, whether or not the array lists
        // it.
        const bool lost = home && FocusSuperPet != Life->Hero && LivesElsewhere(home->SuperPetArray, FocusSuperPet);
        return EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(*FocusSuperPet, false, lost);
    }
    if (FocusPerson) {
        const std::string face = EmojiHub::EmojiForPersonAndShowSkullAfterDeath(*FocusPerson, false);
        if (FocusMood != SCENARIO_MOOD::USUAL) {  // only in the picture: the face itself is saved
            // The mood is set on a copy, whose picture is put under the same string that is
            // returned. The cast relies on SCENARIO_MOOD being numbered as MOOD is.
            RodazurFaceContainer upset = FocusPerson->EmojiScript->Face();
            upset.SetMood(static_cast<int>(FocusMood));
            FacePictures::Put(face, upset);
        }
        return face;
    }
    if (FocusPet) {
        const bool lost = home && LivesElsewhere(home->PetArray, FocusPet);
        return EmojiHub::EmojiForPetAndShowSkullAfterDeathAndIsLocationUnknown(*FocusPet, false, lost);
    }
    return FocusGhost ? FocusGhost->EmojiString() : "";
}

std::string Scenario::FocusExteriorTitle() const {
    if (FocusPerson) {
        const bool inHousehold = Life && Life->Habitat && Life->Habitat->HabitatType == HABITAT::HOUSEHOLD;
        switch (FocusPerson->HumanType) {
            case HUMAN_TYPE::OWNER:
                return inHousehold ? "Owner" : "Human";
            case HUMAN_TYPE::SHELTER_EMPLOYEE:
            case HUMAN_TYPE::PET_STORE_EMPLOYEE:
                return "Employee";
            case HUMAN_TYPE::SHELTER_VOLUNTEER:
                return "Volunteer";
            case HUMAN_TYPE::VET:
                return "Vet";
            case HUMAN_TYPE::MAIL_CARRIER:
                return GameReference::CapitalizeString(GameReference::GetMailCarrierString());
            default:
                return "Human";
        }
    }
    if (FocusPet) return FocusPet->PetType() ? FocusPet->PetType()->AnimalString() : "";
    if (FocusGhost) return FocusGhost->GhostTypeString();
    if (!FocusSuperPet) return "";
    // Reached only when the card has no person, small pet or ghost on its collar.
    if (Life && FocusSuperPet == Life->Hero) return "You";
    return GameReference::CapitalizeString(FocusSuperPet->AnimalString());
}

}  // namespace Tavrine
