/*
 * Tells of a birth, has the player name the young, then takes them into the hero's home and picks
 * what comes next. Tell creates the litter and adds one naming field per baby; Chosen reads the
 * answers back by the same index, so the litter, InputFieldArray and the answers must stay in one
 * order. The young join the home in Chosen, not in Tell, so whatever runs during Tell has to count
 * them separately. Chosen names and joins the whole litter before it tries the kennel, the vet or
 * a death.
 */
#include <algorithm>

#include "content/Edition.h"
#include "content/Switches.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "core/text/Numbers.h"
#include "data/DogsAndCats.h"
#include "emoji/EmojiHub.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/Household.h"
#include "scenarios/menus/Menus.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimPerson.h"
#include "world/people/Surroundings.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// The hero gives birth, or one of its neighbours does and the hero is the father, maybe not the only one. The player names
// the young ones; then they belong to the hero's home.
class ScenarioBirthLitter final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioBirthLitter";
    // The list of fathers is copied from the mother, so a later change to her own list doesn't
    // alter who this card names.
    explicit ScenarioBirthLitter(SimSuperPet& mother)
        : StoryCard(Name, &mother), mother(mother), fathers(mother.ActiveSuperPetSpermArray) {}

    // The litter is born where the hero lives by now. Another mother must be there too: alive, and neither thrown out nor
    // left behind.
    bool StillFits() override {
        // An empty list counts zero males too, so a mother with no recorded father gets no birth
        // card.
        if (std::ranges::count(fathers, GENDER::MALE, &SimSuperPet::Gender) == 0) return false;
        return IsHeroMother() || (mother.Alive && Life->GetHabitatForSuperPet(&mother) == &Home());
    }

private:
    void Tell() override {
        std::vector<SimSuperPet*> parents = {&mother};
        parents.insert(parents.end(), fathers.begin(), fathers.end());
        // The litter must exist before any text is built: its size decides the wording, and the
        // gender of a single baby decides between him and her.
        litter =
            PersonAndPetGenerator::GenerateSuperPetLitterForParents(Life->Objects, parents, Home().HabitatType, City());
        Title = "Litter";
        const bool one = litter.size() == 1;
        const bool cats = mother.PetType()->SuperPetType == SUPER_PET_TYPE::CAT;
        const std::string count = GameReference::LonghandStringForAmount(static_cast<int>(litter.size()));
        const char* young = cats ? (one ? "kitten" : "kittens") : (one ? "puppy" : "puppies");
        Texts.Set("litter", "a litter of " + count + " " + young);
        bool withOffspring = false;
        if (IsHeroMother()) {
            Texts.Introduce("fathers", {fathers.begin(), fathers.end()});
            Say("You just gave birth to <litter>.", "I gave birth to <litter> fathered by <fathers>.");
            Show(fathers.size() == 1 ? "The father is <fathers>." : "The fathers are <fathers>.");
            // The |= calls BecomeParentWith for every father. A short-circuiting || would stop at
            // the first offspring and leave the later fathers unmarked.
            for (SimSuperPet* father : fathers) withOffspring |= BecomeParentWith(*father);
        } else {
            std::vector<AnyAnimal> others(fathers.begin(), fathers.end());
            // The hero is one of the fathers here, so he is taken out of the list of the others.
            // If nobody is left, the sentence ends at "You are the father."
            std::erase(others, AnyAnimal(&Hero()));
            Texts.Introduce("others", others);
            const std::string along = others.empty() ? "." : " along with <others>.";
            Show("<someone> just gave birth to <litter>.");
            Show("You are the father" + along);
            Log("<someone> gave birth to <litter>. I was the father" + along);
            withOffspring = BecomeParentWith(mother);
        }
        // litter[0] is read only when there is exactly one baby; otherwise the word is "them".
        Texts.Set("them", !one ? "them" : litter[0]->Gender == GENDER::MALE ? "him" : "her");
        Show("What will you name <them>?");
        for (size_t i = 0; i < litter.size(); i++) AskForName(i, cats);
        Offer(0, one ? "Select name" : "Select names");
        CheckAchievements(withOffspring);
    }

    bool IsHeroMother() const { return &mother == Life->Hero; }

    // From now on they are mates, unless it is worse: true for the hero's own offspring.
    bool BecomeParentWith(SimSuperPet& other) {
        // The relationship is read before the age is stamped, so the stamp can't influence the
        // answer.
        const bool isOffspring = other.GetRelationshipType() == SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING;
        other.HeroAgeAtLastProducedOffspringWithHero = Hero().Age;
        return isOffspring;
    }

    void AskForName(size_t number, bool cats) {
        const SimSuperPet& baby = *litter[number];
        const std::string gender = baby.Gender == GENDER::FEMALE ? "Female" : "Male";
        const std::string kind = cats ? "Kitten" : "Puppy";
        std::vector<std::string> names =
            Surroundings::NamesForAnimal(Home(), baby.GetPossibleNamesForHabitat(Home().HabitatType));
        // No two of the litter are offered the same.
        for (const ScenarioInputField& field : InputFieldArray) {
            const auto& offered = field.RandomContentsArray;
            // Names offered to earlier babies are struck out here, so the fields have to be made
            // one after another.
            std::erase_if(names, [&](const std::string& name) { return std::ranges::count(offered, name) > 0; });
        }
        // A street has few names, and the others want some too.
        const size_t unnamed = litter.size() - number;
        // The remaining names are shared out, rounded up, with 31 as the upper limit. With ten
        // names that suit all three babies, the first gets (10 + 2) / 3 = 4, the second (6 + 1) /
        // 2 = 3 and the last 3. The result never exceeds the names there are, so resize doesn't
        // add empty ones, and no names at all gives zero.
        names.resize(std::min<size_t>((names.size() + unnamed - 1) / unnamed, 31));
        // A single baby is titled like "Female Kitten", the second of several like "Kitten #2
        // (Female)". With no names left, that second one starts out as "Kitten 2".
        InputFieldArray.push_back(
            {.Title = litter.size() == 1 ? gender + " " + kind
                                         : kind + " #" + std::to_string(number + 1) + " (" + gender + ")",
             .StartingContents = names.empty() ? kind + " " + std::to_string(number + 1) : names.front(),
             .RandomContentsArray = names,
             .TitleEmoji = EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(baby, false, false),
             .Placeholder = "Name"});
    }

    void CheckAchievements(bool withOffspring) const {
        if (IsHeroMother() && litter.size() == 3) Earn("acLitterMax");
        // The babies haven't joined the home yet, so the litter is added by hand: 27 earlier
        // offspring and a litter of three make 30.
        if (Life->GetOffspringArray().size() + litter.size() >= 30) Earn("acOffspringMany");
        if (Life->GetMateArray().size() >= 10) Earn("acMateMany");
        if (withOffspring) Earn("acOffspringMate");
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        std::vector<std::string> names;
        for (size_t i = 0; i < litter.size(); i++) {
            // A missing or cleared field falls back to the name the field started with, so no baby
            // is left nameless.
            const std::string typed = i < answers.InputFields.size() ? answers.InputFields[i] : "";
            names.push_back(typed.empty() ? InputFieldArray[i].StartingContents : typed);
            Join(*litter[i], names[i]);
        }
        Log("I named <them> " + GameReference::GroupedStringForStringArray(names) + ".");
        // The order matters: each step is tried only if the one before it returned false.
        if (!OfferToKennel() && !TakeMotherToVet()) LoseWeakest();
    }

    void Join(SimSuperPet& baby, const std::string& name) {
        baby.Name.Name = baby.NameAtBirth.Name = name;
        auto& used = Life->Past.UsedPetNameArray;
        // The list of used names holds a name once, even if two babies are given the same one.
        if (std::find(used.begin(), used.end(), name) == used.end()) used.push_back(name);
        Home().SuperPetArray.push_back(&baby);
        baby.UpdateHeroKnowsInHabitat(Home());
        baby.HeroAgeAtLastSniff = Hero().Age;
        if (Home().HabitatType == HABITAT::PET_STORE) baby.UpdatePetStoreValue();
    }

    // ---- What follows: at most one of these, and the first two only at the end of the year's cards

    bool OfferToKennel() {
        if (NextScenario || HeroSpecies() != GameReference::EditionSpecies()) return false;
        if (!GameReference::ShowKennelPushScenario()) return false;
        FollowWith(KennelPush(litter));
        return true;
    }

    // People who have had enough of this have the hero spayed. True when nothing else may follow.
    bool TakeMotherToVet() {
        SimPerson* person = Home().GetMainHuman();
        // The person may be null, so this test has to come before the reference is taken below.
        if (!IsHeroMother() || Home().HabitatType == HABITAT::STREET || NextScenario || !person) return false;
        // Anywhere but on the street or in a household, the trip to the clinic is certain and
        // nothing is drawn for it.
        if (Home().HabitatType != HABITAT::HOUSEHOLD) {
            FollowWith(VetClinic(*person, true));
            return true;
        }
        if (person->Att_kindness < GetRandomNumber(0, 50) || Life->GetOffspringArray().size() >= 10) {
            FollowWith(CarRide(CAR_RIDE::VET_FIX));
        }
        return false;
    }

    void LoseWeakest() {
        // min_element returns the first of equals: with health 70, 45 and 45 the second baby is
        // chosen. The first star opens the iterator, the second the pointer in it.
        SimSuperPet& weakest = **std::min_element(litter.begin(), litter.end(), [](const auto* one, const auto* other) {
            return one->Att_health < other->Att_health;
        });
        if (weakest.Att_health >= 50) return;
        // Age and cause are written before Die, so they are in place when it runs. The baby
        // already has its name and its place in the home by then.
        weakest.Script->Death.AgeAtDeath = weakest.Age;
        weakest.Script->Death.UpdateDeathType(SUPER_PET_DEATH_TYPE::AFTER_BIRTH);
        weakest.Die();
        FollowWith(ScenarioRegistry::Make("ScenarioDeathSuperPet", &weakest));
    }

    SimSuperPet& mother;
    const std::vector<SimSuperPet*> fathers;
    // Empty until Tell fills it.
    std::vector<SimSuperPet*> litter;
};
const Registered<ScenarioBirthLitter> card;

}  // namespace
}  // namespace Tavrine
