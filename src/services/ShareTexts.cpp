/*
 * Draws the text that a player shares. UnincentivizedShareString chooses between two fixed
 * sentences; the other function gathers a pool from lines about the edition, one about a friend
 * and, if there is a hero, some about the hero. Both switch to other dice before their first draw
 * and end in OneWithLink, which picks one text and adds the link.
 */
#include <vector>

#include "content/Edition.h"
#include "content/KennelLinks.h"
#include "content/PersonEncounters.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/Countries.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "data/PersonEncounters.h"
#include "services/UISocialManager.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine::UISocialManager {

using namespace GameReference;

namespace {

using Texts = std::vector<std::string>;

bool IsCatEdition() {
    // Whatever isn't this edition is treated as the dog edition throughout.
    return GameManager::Game == GAME::MIVESSA;
}

std::string Animal() {
    return IsCatEdition() ? "cat" : "dog";
}

// Each edition has eleven lines, each entered once. Their number sets the odds for all that is
// added afterwards: more lines here make the friend and the hero rarer.
Texts AboutTheGame() {
    if (IsCatEdition()) {
        return {"Why am I like this? Mivessa has taken over 🙊",
                "Tell me you were a cat in your past life without telling me you were a cat. #Mivessa",
                "I- these cats are just- you have to see for yourself 😂 #Mivessa",
                "Mivessa. That's it. That's all I came here to say.",
                "Nahh Mivessa is just wrong 😅",
                "You've never been a cat? Can't relate 👋",
                "Who thought of this game??? 🤣 Mivessa??",
                "LOOOOL Mivessa is one huge OOF",
                "Somebody plz adopt my poor cat! 😂 My Mivessa is struggling",
                "Idk who needs to hear this but what you need is Mivessa. Straight up.",
                "If you know me, you know how much I love Mivessa"};
    }
    // The last two literals have no comma between them and form a single line.
    return {"My life has changed... I'm meant to be a dog. Ruvalen has OPENED MY EYES 😳",
            "I hope that everybody who hasn't played Ruvalen yet has a good sleeeep 💤",
            "I just spent idk how long playing this game. Somebody else has to get addicted to Ruvalen with me LOL",
            "Ruvalen. That's it. That's all I came here to say.",
            "If I were a dog, would I be a pitbull or a pug? Explain why please bc Ruvalen thinks otherwise 😡",
            "We have PUPPIES! None for sale but check them out on Ruvalen!! 😍",
            "Who thought of this game??? 🤣 Ruvalen??",
            "Y'all. I CANNOT make this up. Ruvalen has me in TEARS",
            "I'll never toss a puppy out of a building again! Thanks Ruvalen! 😅",
            "10 points if you can guess which spirit dog I am in Ruvalen!",
            "If you're the type of person who thinks all dogs are thirsty for the blood of the innocent, Ruvalen isn't "
            "for you."};
}

void AddAboutAFriend(Texts& texts) {
    // The friend's name comes from this one country, wherever the hero lives. If its data can't be
    // found, the line is left out.
    const DataCountry* country = DataHub::GetCountryForCountryCode("us");
    if (!country) return;
    const std::string name = country->GetRandomFirstNameForGender(static_cast<GENDER>(GetRandomNumber(0, 2)));
    texts.push_back("I regret letting " + name + " download " + AppName() + " on my phone... I can't get off it.");
}

// A text that stands there several times is that much likelier.
void AddAboutTheHero(Texts& texts, const SimSuperPetHero& hero) {
    const bool isCat = hero.Kind() == PET_ANIMAL::CAT;
    // In the cat edition the hero must be a cat, in the other one a female that is no cat. A male
    // dog thus gets no such sentence, and neither does a cat in the dog edition. A hero that isn't
    // a cat is therefore female in the sentence below.
    if (IsCatEdition() ? isCat : !isCat && hero.Gender == GENDER::FEMALE) {
        texts.insert(texts.end(), 4,
                     "I'm " + AddIndefiniteArticleToString(hero.BreedString()) + (isCat ? "" : " bitch") + " named " +
                         hero.Name.Name + " in " + AppName() + "!");
    }
    if (const DataCustomAttackAction* attack = DataHub::GetRandomCustomAttackAction()) {
        // The body part is drawn once, before the copies are made, so both entries are the same
        // sentence and raise its odds, not the variety.
        texts.insert(texts.end(), 2,
                     "This " + Animal() + " just " + attack->PastVerb + " my " +
                         hero.GetRandomAssaultableBodyPartString() + "! Well, I'm a " + Animal() +
                         " too but still. Not cool " + AppName() + ".");
    }
    // Depends on no condition, so any hero adds at least these two.
    texts.insert(texts.end(), 2,
                 "Just started playing " + AppName() + " and it's so addicting. Right now I'm playing as " +
                     hero.GetNameTheAnimalString() + "!");
}

std::string OneWithLink(const Texts& texts) {
    return PickRandom(texts) + (GetShareLink().empty() ? "" : "\n" + GetShareLink());
}

}  // namespace

std::string UnincentivizedShareString() {
    // The object needs a name: a nameless one would be destroyed at the end of this line, before
    // anything is drawn.
    const WithOtherDice dice;
    // Without a link the sentence must not claim that one was sent.
    const std::string did = GetShareLink().empty() ? "wrote to you about" : "sent you a link to";
    return OneWithLink(
        {"I'm not ashamed at all – yes I actually " + did + " a game. That's how hot it is. " + AppName() + " all day.",
         "Say goodbye to human me. Say hello to " + Animal() + " me, in " + AppName() + ". 👋!"});
}

std::string OrganicSoundingShareStringForHeroNameAndAge() {
    const WithOtherDice dice;
    Texts texts = AboutTheGame();
    AddAboutAFriend(texts);
    // Without a hero the pool holds at most 12 texts, eleven on the game and one on the friend. A
    // hero adds up to 4 + 2 + 2, so that the sentence with the breed then fills 4 of 20 places.
    if (const SimSuperPetHero* hero = GameManager::Hero()) AddAboutTheHero(texts, *hero);
    return OneWithLink(texts);
}

}  // namespace Tavrine::UISocialManager
