// Other animals fight each other: over rank, or because the hero has asked for help.
#include <algorithm>
#include <vector>

#include "core/Deaths.h"
#include "core/Impacts.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/SmallPets.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/framework/Voices.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/AnimalSearch.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// Used by the single bout and by ganging up. A card that shows it must have introduced its
// "victim" first.
constexpr const char* VICTIM_DIED = "<victim> died from <victim-his> injuries.";

// ---- One bout

// The card is about the attacker. A victim that fights back gets one bout of its own, and there it ends.
class ScenarioOtherAnimalsFightResult final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioOtherAnimalsFightResult";
    ScenarioOtherAnimalsFightResult(AnyAnimal attacker, AnyAnimal victim, bool canFightBack)
        : AnimalCard(Name, attacker), victim(victim), canFightBack(canFightBack) {}

    // The base class is given only the attacker, so the victim has to be checked here.
    bool StillFits() override { return AnimalCard::StillFits() && LivesWithHero(victim); }

private:
    void Tell() override {
        AlsoAbout("victim", victim);
        Show("<animal> attacked <victim>!");

        // Above 0 when the attacker is the stronger one. The score, the chance of a kill and the
        // victim's will to fight back all hang on it.
        const float lead = animal->GetFightStrengthAttribute() - victim->GetFightStrengthAttribute();
        const int score = Score(lead);
        // A kill takes a score of at least 3, which means a lead of 20 or a lucky blow, and a
        // grown victim. IsFatal makes its draws only when both hold.
        const bool kills = score >= 3 && victim->IsGrownUp() && IsFatal(lead);
        // A score of 5 is told, and paid out in respect, as 4 blows.
        score > 0 ? Strike(std::min(score, 4), kills) : Miss();
        const bool isLoss = kills && victim->IsMissed();
        // A victim that is missed gets a card of its own below, so its death isn't told here.
        if (kills && !isLoss) Say(VICTIM_DIED);
        if (kills) Kill();
        if (isLoss) {  // it is mourned, and the hero is no friend of whoever did it
            GameReference::Impact(animal->HeroRelationshipStrength, -5);
            // The hero's age serves as the date of the killing.
            animal->HeroAgeAtLastKilledFriend = Hero().Age;
            FollowWith(ScenarioRegistry::Make(victim.Pet ? "ScenarioDeathPet" : "ScenarioDeathSuperPet", victim));
        }
        // After a loss only the two grave titles are left. The three cheering ones need a victim
        // that is still alive.
        BeResult({{"Oh Shiii-", !isLoss},
                  {"A beastly battle", score > 0 && !isLoss},
                  {"Too late", isLoss},
                  {"It went too far", isLoss},
                  {"Somebody film this!", !kills},
                  {"Fight! Fight! Fight!", !kills},
                  {"And in THIS corner", !kills}});
        // An aggression above 30 always passes its draw, and so does a lead below 0. A lead of 10
        // needs a draw above 10, and at a lead of 50 or more the victim doesn't fight back.
        const bool fightsBack =
            !kills && canFightBack && GetRandomNumber(0, 30) < victim->Att_aggression && lead < GetRandomNumber(0, 50);
        if (fightsBack) {
            Log("<victim> fought back!");
            // The roles are swapped and the last argument is false, so this second bout can't lead
            // to a third.
            FollowWith(OtherAnimalsFightResult(victim, animal, false));
        }
        // The victim counts as the loser when it was weaker, or when it could have fought back and
        // didn't. GetAttackerAnimal then passes it over for a while, so a beaten animal doesn't
        // start the next fight at once.
        if (lead > 0 || (canFightBack && !fightsBack)) victim->HeroAgeAtLastLostOtherAnimalFight = Hero().Age;
    }

    // 0 to 5. One that isn't clearly stronger may still be lucky.
    int Score(float lead) const {
        // A clear lead returns before luck is asked: 35 gives 4, and 20 gives 3.
        if (lead >= 20) return lead >= 50 ? 5 : lead >= 30 ? 4 : 3;
        // A lead of 15 gives 2 and a lead of 5 gives 1. At -5 a draw decides, and from -10
        // downwards the blow misses unless it is lucky.
        const int score = lead >= 10 ? 2 : lead > 0 ? 1 : lead > -10 ? GetRandomNumber(0, 2) : 0;
        // Both scales make luck rare: a pet with a danger of 50 has 150 in 3000, and a super pet
        // with a wiliness of 50 has 50 in 1000, about one in twenty for either.
        const bool isLucky = animal.Pet ? animal.Pet->Att_danger + 100 > GetRandomNumber(0, 3000)
                                        : animal.SuperPet->Att_wiliness > GetRandomNumber(0, 1000);
        // Luck gives at least 3, the score from which Tell considers a kill, so even a weaker
        // attacker can get that far.
        return isLucky ? 3 + GetRandomNumber(0, 2) : score;
    }

    // Where both are "he", the first blow says whose back it was.
    std::string Whose() const { return animal->Gender == victim->Gender ? "<victim-possessive>" : "<victim-his>"; }

    void Strike(int blows, bool kills) {
        const std::string his = "<victim-his>";
        std::string lines = Blows(blows, kills, animal, victim, "<he/she>", his);
        // Only the first mention of the victim is replaced, and later ones keep the short form.
        // The text from Blows must contain the tag, because replace throws when find has found
        // nothing.
        Say(lines.replace(lines.find(his), his.size(), Whose()));
        // What the attacker gains in respect the victim loses, one point a blow, from 1 to 4.
        animal->ImpactRespect(blows);
        victim->ImpactRespect(-blows);
        CustomSoundFileName = Voices::Hurt(victim);
    }

    void Miss() {
        // Both words must be set before Say uses them. A miss moves no respect either way.
        Texts.Set("move", DrawMove(animal));
        Texts.Set("part", victim->GetRandomAssaultableBodyPartString());
        Say("<he/she> tried to <move> " + Whose() + " <part> but missed.");
    }

    // Tell asks this only after a score of 3 or more, so these odds come on top of those for the
    // blow.
    bool IsFatal(float lead) const {
        const float strength = animal->GetFightStrengthAttribute();
        // A lead of 50 beats about two draws in five. Apart from the lead, great strength may be
        // enough: above 100 it always is, since the excess over 90 then beats every draw up to 10.
        if (lead > GetRandomNumber(0, 125) || strength - 90 > GetRandomNumber(0, 10)) return true;
        // A victim this weak doesn't survive a hard blow from an attacker of more than middling
        // weakness: 31 against 9 is always fatal.
        return strength > 30 && victim->GetFightStrengthAttribute() < 10;
    }

    void Kill() {
        // Pets and super pets record their deaths in different ways, and the record names the kind
        // of killer too, which makes four cases. Each is written before KillAnimal, and an animal
        // that isn't a super pet is taken to be a pet.
        if (victim.SuperPet) {
            SimSuperPetDeath& death = victim.SuperPet->Script->Death;
            animal.Pet ? death.UpdateWithKillerPet(*animal.Pet) : death.UpdateWithKillerSuperPet(*animal.SuperPet);
        } else if (animal.Pet) {
            const DataPetType& killer = *animal.Pet->PetType();
            victim.Pet->UpdateDeathWithMurderByPetTypeAndAttackVerb(killer, killer.MainAttackString());
        } else {
            victim.Pet->UpdateDeathAfterBeingKilledBySuperPet(*animal.SuperPet);
        }
        KillAnimal(victim);
    }

    const AnyAnimal victim;
    const bool canFightBack;
};
const Registered<ScenarioOtherAnimalsFightResult> bout;

// ---- A fight over rank

// An animal picks on the one just above it.
AnyAnimal GetVictimAnimalForAttacker(const SimAnimal& attacker) {
    // BestAnimal looks for the highest value, so the respect is negated to find the lowest of
    // those above the attacker. For an attacker at 40 among animals at 30, 45 and 60 it is the one
    // at 45. The result is empty for an animal at the top.
    return BestAnimal(
        [&](AnyAnimal other) {
            return other->KnowsRank() && other->IsGrownUp() && other->Att_respect > attacker.Att_respect;
        },
        [](AnyAnimal other) { return -other->Att_respect; });
}

AnyAnimal GetAttackerAnimal() {
    return BestAnimal(
        [](AnyAnimal animal) {
            // Of the grown animals that know their rank, the most aggressive one attacks, provided
            // that it hasn't lost lately and has somebody above it to pick on. The last test is
            // what lets Tell look up the victim without finding it empty.
            return animal->KnowsRank() && animal->IsGrownUp() && animal->Att_aggression > 40 &&
                   !HappenedWithin(8, animal->HeroAgeAtLastLostOtherAnimalFight) &&
                   GetVictimAnimalForAttacker(*animal.Get());
        },
        [](AnyAnimal animal) { return animal->Att_aggression; });
}

class ScenarioOtherAnimalsFight final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioOtherAnimalsFight";
    static bool ScenarioIsEligibleForRandomPush() { return bool(GetAttackerAnimal()); }
    ScenarioOtherAnimalsFight() : HomeCard(Name) {}

    // Asked again because things may have changed since the card was picked. Tell uses both
    // animals without a check, so there must still be an attacker.
    bool StillFits() override { return HomeCard::StillFits() && ScenarioIsEligibleForRandomPush(); }

private:
    enum Choice { STAY_OUT, GANG_UP, DEFEND };

    void Tell() override {
        // Both are chosen afresh here and kept in the members, so that Chosen deals with the same
        // two that the player was shown.
        attacker = GetAttackerAnimal();
        victim = GetVictimAnimalForAttacker(*attacker.Get());
        About(attacker);
        AlsoAbout("victim", victim);
        const auto areBoth = [this](PET_ANIMAL kind) { return attacker->Kind() == kind && victim->Kind() == kind; };
        ExteriorTitle = "Conflict";
        Title = areBoth(PET_ANIMAL::DOG) ? "Dog Fight" : areBoth(PET_ANIMAL::CAT) ? "Cat Fight" : "Fight";
        Say("<animal> is about to attack <victim>!\n\nWhat will you do?", "<animal> attacked <victim>!");
        Offer(STAY_OUT, "I'm staying out of it");
        Offer(GANG_UP, "Help " + BareName(attacker) + " attack " + BareName(victim));
        Offer(DEFEND, "Defend " + BareName(victim));
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == GANG_UP) return GangUp();
        if (id == DEFEND) return Defend();
        // The victim resents being left alone, and then the bout runs its normal course, with a
        // chance to fight back.
        victim->ImpactRelationshipStrength(-1);
        FollowWith(OtherAnimalsFightResult(attacker, victim, true));
    }

    void Defend() {
        Log("I defended <victim>!");
        // Settled before the attacker's feelings are lowered, so that the loss of 4 can't sway the
        // answer.
        const bool backsDown = attacker->WillBackDownFromHeroAfterBeingChallengedWithScore(5);
        attacker->ImpactRelationshipStrength(-4);
        victim->ImpactRelationshipStrength(5);
        // The victim is grateful for the attempt, whatever comes of it, but a hero that fails to
        // impress loses respect and becomes the target.
        if (!backsDown) {
            Apply({.Respect = -2});
            return FollowWith(AnimalAttackInbound(attacker));
        }
        Apply({.Respect = 3});
        if (victim->WillShowAffectionInResponseToScore(5)) {
            FollowWith(ScenarioRegistry::Make("ScenarioAnimalAffectionInbound", victim));
        }
        Apply({.TheirRespect = -3});
        FollowWith(ScenarioRegistry::Make("ScenarioAnimalAggressionBackDown", attacker));
    }

    void GangUp() {
        const int blows = BlowsTogether();
        // The weaker of the two must still be stronger than the victim for a kill. A hero at 40
        // and an attacker at 25 land many blows on a victim at 30 but don't kill it.
        const float weaker = std::min(Hero().GetFightStrengthAttribute(), attacker->GetFightStrengthAttribute());
        const bool kills = blows == 4 && weaker > victim->GetFightStrengthAttribute() && MayKill(victim);
        TellGangingUp(blows, kills);
        if (kills) {
            victim.Pet ? victim.Pet->UpdateDeathType(PET_DEATH_TYPE::GANGED_UP_ON)
                       : victim.SuperPet->Script->Death.UpdateDeathType(SUPER_PET_DEATH_TYPE::GANGED_UP_ON);
            KillAnimal(victim);
            // The hero took part, so this death counts as its own. A death in a bout between two
            // other animals doesn't.
            Life->NumKilledAnimals++;
        }

        // Both rise at least to where the victim stood.
        const float victimsRespect = victim->Att_respect;
        const int gain = kills ? 4 : 2;
        // These gains come before the loop below, which only lifts whoever is still under the
        // victim's old respect.
        Apply({.Respect = gain, .Someone = 3, .TheirRespect = gain});
        victim->ImpactRespect(-4);
        victim->ImpactRelationshipStrength(-5);
        victim->ImpactHealth(-blows);
        // The victim's respect was read before it lost 4. With the victim at 50, a hero at 22
        // rises to 50, and an attacker at 60 stays there.
        for (float* respect : {&Hero().Att_respect, &attacker->Att_respect}) {
            *respect = std::max(*respect, victimsRespect);
        }

        // On the street there is no household to answer to, so the matter ends here.
        if (Home().HabitatType == HABITAT::STREET) return;
        AnswerTo(Home().GetMainDisciplinarianHuman(), kills ? 5 : 4,
                 (kills ? "killing " : "fighting with ") + victim->GetNameTheAnimalString());
    }

    int BlowsTogether() const {
        const float together = Hero().GetFightStrengthAttribute() + attacker->GetFightStrengthAttribute();
        const float alone = victim->GetFightStrengthAttribute();
        // Drawn in every case but used only for an exact tie, the one case that can end without a
        // blow.
        const int whenEven = GetRandomNumber(0, 4);
        // For a victim of 30 the line is at 45: a joint strength of 65 starts from 3 blows and one
        // of 40 starts from 2, with the draw on top.
        if (together > alone) return (together > 1.5f * alone ? 3 : 2) + GetRandomNumber(0, 2);
        return together < alone ? 1 : whenEven;
    }

    void TellGangingUp(int blows, bool kills) {
        // The first word is for the card and the second for the hero's log, so the same lines
        // serve both.
        Texts.Set("gang", "You", "We");
        // The attacker is left empty because two are striking, and the text speaks of them as
        // "gang".
        const std::string lines = Blows(blows, kills, {}, victim, "<gang>", "<victim-his>");
        std::string text = "You and <animal> ganged up on <victim>!";
        if (blows > 0) text += "\n\n" + lines;
        if (kills) text += std::string("\n\n") + VICTIM_DIED;
        const Titles regret = {"We went too far"};
        const Titles quips = {"Tipping the scales", "Fighting dirty", "All's fair in love & war", "Street rules",
                              "Gang gang"};
        Result(kills && victim->DiesPlainly() ? regret : quips, text);
        Log("I helped <animal> attack <victim>!");
        Log(lines);
        if (kills) Log("We killed <victim-him>.");
    }

    AnyAnimal attacker, victim;
};
const Registered<ScenarioOtherAnimalsFight> fight;

// ---- The hero asks for help against an animal

class ScenarioAnimalAttackInboundSeekHelp final : public AnimalCard {
public:
    static constexpr const char* Name = "ScenarioAnimalAttackInboundSeekHelp";
    ScenarioAnimalAttackInboundSeekHelp(AnyAnimal animal, bool wasAttack)
        : AnimalCard(Name, animal), wasAttack(wasAttack) {}

private:
    void Tell() override {
        // Must come first, since both the check for an empty list and the drop-down read what it
        // finds.
        FindSaviors();
        if (saviors.empty()) {
            BeResult({"Help Wanted"});
            return Show("You looked around for help. There was only <animal>.");
        }
        ExteriorTitle = "Conflict";
        Title = "Help";
        Show("Whose help will you seek to deal with <animal>?");
        AddDropDown("Pick your savior", saviors, [this](const ScenarioSubject& savior) {
            return savior.Person ? ListString(*savior.Person) : ListString(savior.Animal);
        });
        Offer(0, "Seek help now");
    }

    void FindSaviors() {
        // Starts afresh, so telling the card again doesn't list anyone twice.
        saviors.clear();
        for (SimPerson* person : Now::Persons([](const SimPerson&) { return true; })) saviors.emplace_back(person);
        for (const AnyAnimal other : Home().GetAllAliveAnimals()) {
            // The animal that the hero needs help against is left out, and so are the young.
            if (other != animal && other->IsGrownUp()) saviors.emplace_back(other);
        }
    }

    std::string ListString(const SimPerson& person) const {
        // In a household people are told apart by age, elsewhere by what they are to the hero.
        const std::string what = Home().HabitatType == HABITAT::HOUSEHOLD
                                     ? "Age " + std::to_string(person.Age)
                                     : GameReference::CapitalizeString(person.RelationshipString());
        return person.Name.FullName() + " (" + what + ")";
    }

    static std::string ListString(AnyAnimal other) {
        std::string what = other.SuperPet ? Portraits::Relationship(*other.SuperPet) : "";
        // A super pet without a named relationship is listed by its kind, as a pet is.
        if (what.empty()) what = GameReference::CapitalizeString(other->PetString());
        return BareName(other) + " (" + what + ")";
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        // The answer is an index into the list that Tell showed, so the list must not change
        // between the two.
        const ScenarioSubject& savior = saviors[answers.DropDowns[0]];
        AlsoAbout("savior", savior);
        savior.Person ? GoTo(*savior.Person) : CallOn(savior.Animal);
    }

    void GoTo(SimPerson& person) {
        Log("I went to <savior> for help.");
        // Running to a human costs respect even when it works.
        Apply({.Respect = -2});
        // Children under 12 don't step in, and are resented for it like anybody else who ignores
        // the hero.
        if (person.Age >= 12 && StepsIn(person)) return;
        person.ImpactRelationshipStrength(-1);
        BeLetDown({"Am I hopeless?", "Humans, they're all the same", "Help Wanted", "Thoroughly ignored",
                   "Appreciate it..."});
    }

    // Not always on the hero's side.
    bool StepsIn(SimPerson& person) {
        const float love = person.HeroRelationshipStrength;
        // The strongest help is tried first, and only after a real attack. With a love of 60 and a
        // discipline of 50 the odds are about 1 in 5 times 1 in 2, so 1 in 10.
        if (person.Age >= ADULT_AGE && wasAttack && love > GetRandomNumber(0, 300) &&
            person.Att_discipline > GetRandomNumber(0, 100)) {
            FollowWith(HumanDisciplineOtherAnimalKickOut(person, animal));
            return true;
        }
        // A human who cares little for the hero, and is either strict or unkind, turns on the hero
        // instead. If nothing comes of that, the human may still help below.
        const bool blamesHero = love < 25 && (person.Att_discipline > 75 || person.Att_kindness < 25);
        const std::string blame = wasAttack ? "fighting with " : "provoking ";
        if (blamesHero && AnswerTo(&person, 1, blame + animal->GetNameTheAnimalString())) return true;

        // The mean of love, discipline and calm. For 60, 50 and a craziness of 40 it is 170 / 3,
        // about 57: always enough after an attack, where the draw stops at 50, and about three
        // times in four after a threat.
        const float concern = (love + person.Att_discipline + (100 - person.Att_craziness)) / 3;
        if (concern <= GetRandomNumber(0, wasAttack ? 50 : 75)) return false;
        person.ImpactRelationshipStrength(1);
        Apply({.Happiness = 3});
        FollowWith(HumanDisciplineOtherAnimal(person, animal));
        return true;
    }

    void CallOn(AnyAnimal savior) {
        Log("I asked <savior> for help.");
        // Any one of strength, rank or love for the hero is enough to dare, but the savior must
        // also be on good enough terms to accept affection.
        const bool dares = savior->GetFightStrengthAttribute() > animal->GetFightStrengthAttribute() ||
                           savior->Att_respect > animal->Att_respect || savior->HeroRelationshipStrength > 75;
        if (savior->WillAllowInboundAffection() && dares) return BeDefendedBy(savior);

        Apply({.Respect = -2});
        savior->ImpactRelationshipStrength(-2);
        if (savior.Pet) {
            BeLetDown(
                {"Better ask my own kind", "They can't relate", "In my time of need...", "Survival of the fittest"});
        } else {
            BeLetDown({"Okay I'll remember that",
                       "After all we've been through",
                       "That's foul",
                       "What's your deal?!",
                       {"My Pack: -1", HeroSpecies() == SUPER_PET_TYPE::DOG}});
        }
    }

    void BeDefendedBy(AnyAnimal savior) {
        savior->ImpactRelationshipStrength(3);
        savior->ImpactRespect(3);
        Log("<savior-he> attacked <animal>!");
        // The savior goes in as the attacker of an ordinary bout, so it can miss, kill or be
        // struck back.
        FollowWith(OtherAnimalsFightResult(savior, animal, true));
        Apply({.Respect = 3, .Happiness = 3, .Someone = -5, .TheirRespect = -3});
        Deter();
    }

    void BeLetDown(Titles titles) {
        Apply({.Happiness = -3});
        // Names the savior by its tag, so Chosen must have introduced it. The same words serve for
        // humans and animals.
        Result(titles, "<savior> ignored you!");
        Log("<savior-he> ignored me!");
    }

    // A real attack, as opposed to a threat, makes humans readier to step in, lets them throw the
    // animal out and changes what the hero is blamed for.
    const bool wasAttack;
    std::vector<ScenarioSubject> saviors;
};
const Registered<ScenarioAnimalAttackInboundSeekHelp> help;

}  // namespace

// The card classes are local to this file, so other files get their cards from this function and
// the next.
std::shared_ptr<Scenario> OtherAnimalsFightResult(AnyAnimal attacker, AnyAnimal victim, bool canFightBack) {
    return std::make_shared<ScenarioOtherAnimalsFightResult>(attacker, victim, canFightBack);
}

std::shared_ptr<Scenario> AnimalAttackInboundSeekHelp(AnyAnimal animal, bool wasAttack) {
    return std::make_shared<ScenarioAnimalAttackInboundSeekHelp>(animal, wasAttack);
}

}  // namespace Tavrine
