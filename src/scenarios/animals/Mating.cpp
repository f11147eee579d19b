// The hero tries its luck with another animal, and has it or hasn't.
#include "core/Random.h"
#include "core/text/English.h"
#include "data/SmallPets.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/animals/MatingCard.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// The number is part of the phrase before the article is asked for, because the article depends on
// it: "a 7-minute" but "an 8-minute". The opening brings its own spaces on both sides.
std::string BreedingTie(const char* opening, int minutes) {
    return opening + GameReference::AddIndefiniteArticleToString(std::to_string(minutes) + "-minute breeding tie");
}

// ---- Yes

// The act, in few words. It leaves at most a father on record: the litter is the next age-up's business.
class ScenarioHeroMate final : public MatingCard {
public:
    static constexpr const char* Name = "ScenarioHeroMate";
    explicit ScenarioHeroMate(SimSuperPet& mate) : MatingCard(Name, &mate), mate(mate) {}

private:
    // Both enjoyments are drawn before the outcome is told, so that Succeed and Fail need to
    // overwrite just the one they have something to say about. Those two write the card and hand
    // their effects back instead of applying them, which leaves the once-an-age rule in one place
    // here.
    void Tell() override {
        mine = GetRandomNumber(0, 101);
        theirs = GetRandomNumber(0, 101);
        const MATING_RESULT outcome = mate.GetMatingResult();
        const Effects effects = outcome == MATING_RESULT::SUCCESS ? Succeed() : Fail(outcome);
        // The effects count once per hero age with the same mate. If the hero is 7 and the field
        // says 6, they apply and the field becomes 7; a second mating at 7 still gets its card and
        // bars, but no effects. The comparison has to come before the next line, which would make
        // it false each time.
        if (mate.HeroAgeAtLastMate != Hero().Age) Apply(effects);
        mate.HeroAgeAtLastMate = Hero().Age;
        // Without an erection there is no contact, so there are no bars and no rabies. The age is
        // already stamped by then, so this attempt uses up the effects of the age too. A plain
        // failure goes on and can pass rabies.
        if (outcome == MATING_RESULT::NO_ERECTION) return;
        AddBar("Your Enjoyment", mine);
        AddBar("<his/her> Enjoyment", theirs);
        ShareRabies(mate);
    }

    // The gender of the hero decides whose failure it is, as the text speaks of the male of the
    // two. In a plain failure the male's enjoyment is redrawn from the lowest few points, while
    // the other keeps the draw made in Tell.
    Effects Fail(MATING_RESULT outcome) {
        const bool isMale = Hero().Gender == GENDER::MALE;
        Log("I tried to mate with <someone> but was unsuccessful.");
        if (outcome == MATING_RESULT::NO_ERECTION) {
            BeDeed(IsWithOffspring() ? Titles{"It happens"}
                                     : Titles{"This thing on?", "Not now! C'mon!", "It's not me, it's you",
                                              "Stage fright", "A long silence"});
            Show(isMale ? "You tried to mate with <someone> but you were not up to it."
                        : "You tried to mate with <someone> but <he/she> was not up to it.");
            return {.Happiness = -2, .Someone = -1};
        }
        (isMale ? mine : theirs) = GetRandomNumber(0, 5);
        BeDeed({"No luck"});
        Show("You tried to mate with <someone> but it came to nothing.");
        return {.Happiness = 1, .Someone = 2};
    }

    // The three cases exclude each other, and the first that fits wins: another species, then two
    // dogs, then a male and a female of the hero's species. When none fits, both draws from Tell
    // stand.
    Effects Succeed() {
        SimSuperPet& hero = Hero();
        const bool isPair = mate.Gender != hero.Gender;
        const bool isMale = hero.Gender == GENDER::MALE;
        CustomSoundFileName = SOUND_OF_IT;
        std::string tie;
        if (!IsOfHerosSpecies(mate)) {
            // Each of the two goes by its own craziness. With 90 for the hero and 50 for the mate,
            // the hero's bar is redrawn between 90 and 100 and the mate's stays as it was.
            if (hero.Att_craziness > 85) mine = GetRandomNumber(90, 100);
            if (mate.Att_craziness > 85) theirs = GetRandomNumber(90, 100);
            Earn("acMateInterspecies");
        } else if (HeroSpecies() == SUPER_PET_TYPE::DOG) {
            const float bond = mate.Att_connection;
            // The mate's connection moves the bounds of the draw. At 80 they are 20 and 31, at 50
            // they are 2 and 31, and at 20 they are 2 and 7. The two conditions can't hold
            // together, so the lower bound stays below the upper one.
            tie = BreedingTie(" and then enjoyed ", GetRandomNumber(bond >= 75 ? 20 : 2, bond <= 20 ? 7 : 31));
        } else if (isPair && GetRandomNumber(0, 8) < 7) {
            // Both branches rewrite the female's enjoyment: it is high when she is the mate and
            // low when she is the hero. The male keeps his draw.
            if (isMale)
                theirs = GetRandomNumber(90, 100);
            else
                mine = GetRandomNumber(0, 10);
        }
        // Two of the titles ask for an enjoyment of 50 or more, so they have to be chosen after
        // the cases above have settled the number.
        BeDeed(IsWithOffspring() ? Titles{"Instinct"}
                                 : Titles{"Like a nature program",
                                          "Now I can think straight",
                                          "Nothing to see here",
                                          {"That was wild", mine >= 50},
                                          {"Just what I needed", mine >= 50}});
        // The tie is an empty string for all but dogs, which leaves the sentence whole. The log
        // doesn't mention it.
        Say("You mated with <someone>" + tie + ".", "I mated with <someone>.");

        SimSuperPet &male = isMale ? hero : mate, &female = isMale ? mate : hero;
        // The two names above mean what they say just for a male and a female, so isPair is tested
        // first. Both draws must then succeed. This doesn't depend on the age check in Tell: a
        // second mating at the same age brings no effects but can still put a father on record.
        if (isPair && IsOfHerosSpecies(mate) && IsPotent(male) && IsFertile(female)) AddFather(female, male);
        return {.Happiness = 2, .Health = 1, .Someone = 3};
    }

    SimSuperPet& mate;
    float mine = 0, theirs = 0;  // enjoyment
};
const Registered<ScenarioHeroMate> act;

// ---- No

// How much the hero's advances offend an animal that doesn't want them.
int OffenseOfAdvances(AnyAnimal animal) {
    const SimSuperPet& hero = Now::Hero();
    const bool isAskedAgain = animal->HeroAgeAtLastRejectedMateWithHero == hero.Age;
    // For a Pet, gender and kind make no difference.
    if (animal.Pet) return isAskedAgain ? 5 : 4;
    // A first advance to the other gender of the same kind scores 1. One to the same gender of
    // another kind, repeated at the same hero age, scores 1 + 1 + 1 + 2 = 5.
    return 1 + (animal->Gender == hero.Gender) + (animal->Kind() != hero.Kind()) + 2 * isAskedAgain;
}

// The numbers come back in Acted as the act's score, and go to the relationship.
constexpr OwnAct WHEN_REJECTED[] = {{ACT::ATTACK, -1},  {ACT::SNARL, -3}, {ACT::BARK, -3},  {ACT::BARE_TEETH, -3},
                                    {ACT::URINATE, -5}, {ACT::SPRAY, -5}, {ACT::FLASH, -4}, {ACT::VOMIT, -4}};
constexpr Answer GIVE_UP[] = {{"Give up", "", {.Happiness = -1, .Discipline = 2, .Karma = 2, .Someone = -1}}};

// A calm refusal, which leaves the next move to the hero. The rival's card is held back until the
// hero has answered, since the answer decides whether it comes at all.
class ScenarioMateRejectionChoices final : public MatingCard {
public:
    static constexpr const char* Name = "ScenarioMateRejectionChoices";
    ScenarioMateRejectionChoices(SimSuperPet& mate, std::shared_ptr<Scenario> rivalsTurn)
        : MatingCard(Name, &mate, WHEN_REJECTED), mate(mate), rivalsTurn(std::move(rivalsTurn)) {}

private:
    void Tell() override {
        if (!IsWithOffspring()) ExteriorTitle = "Love";
        Title = "Rejected";
        Say("<someone> rejected your advances.", "<someone> rejected me.");
        // From here on another advance at this hero age counts as asked again and offends by 2
        // more. TheAnswer has already worked out its score by the time this card is told.
        mate.HeroAgeAtLastRejectedMateWithHero = Hero().Age;
        // This is the price of the refusal itself, and the answer adds its own. Giving up comes to
        // -3 - 1 = -4 for the relationship, and snarling to -3 - 3 = -6.
        Apply({.Someone = -3});
        Ask("What will you do?");
        OfferAct(ACT::ATTACK);
        OfferOneOf(CHALLENGING_ACTS);
        Offer(GIVE_UP);
    }

    // The base class goes first because the answer may lead to Acted, which drops the rival's card
    // after an attack. In the other order the rival would turn up in spite of the fight.
    void Chosen(int id, const ScenarioAnswers& answers) override {
        MatingCard::Chosen(id, answers);
        FollowWith(std::move(rivalsTurn));
    }

    void Acted(const Act& act) override {
        Apply({.Someone = act.Score});
        Narrate(act, IsWithOffspring() ? Titles{"This isn't over"}
                                       : Titles{"This isn't over", "That'll show ya", "Your loss!",
                                                "Like you'd be so lucky!", "You? Deny me?!", "What a JOKE"});
        // The other acts end with their words and their score, and leave the rival's card in place
        // for Chosen.
        if (act.Id != ACT::ATTACK) return;
        FollowWith(CustomAttackOnAnimal(&mate, CUSTOM_ATTACK_ANIMAL_SITUATION::RESPONSE_TO_MATE_REJECTION));
        rivalsTurn = nullptr;
    }

    SimSuperPet& mate;
    std::shared_ptr<Scenario> rivalsTurn;
};
const Registered<ScenarioMateRejectionChoices> rejected;

// The animal doesn't leave it at a no.
class ScenarioMateRejectionFeedback final : public MatingCard {
public:
    static constexpr const char* Name = "ScenarioMateRejectionFeedback";
    // Takes either sort of animal, unlike the card with choices, which needs a SimSuperPet.
    explicit ScenarioMateRejectionFeedback(AnyAnimal animal) : MatingCard(Name, animal) {}

private:
    void Tell() override {
        const AnyAnimal animal = Subject().Animal;
        BeDeed(IsWithOffspring() ? Titles{"A clear no"}
                                 : Titles{"You know where to find me", "One more lonely pet", "Not your type? What is?",
                                          "Oh. You sure?"});
        Say("<someone> rejected your advances.", "I was rejected by <someone>.");
        // The score must be taken before the age is stamped at the end. For a Pet that refuses for
        // the first time it is 4; stamped first, it would come out as 5.
        const int offense = OffenseOfAdvances(animal);
        Apply({.Respect = -2, .Someone = -offense});
        // The same score that lowers the relationship decides between an attack and a mere threat,
        // so one of the two follows in any case.
        FollowWith(animal->WillAttackInResponseToOffenseScore(offense) ? AnimalAttackInbound(animal)
                                                                       : AnimalAggressionInbound(animal));
        animal->HeroAgeAtLastRejectedMateWithHero = Hero().Age;
    }
};
const Registered<ScenarioMateRejectionFeedback> toldOff;

// ---- Asking

class ScenarioMateOutbound final : public MatingCard {
public:
    static constexpr const char* Name = "ScenarioMateOutbound";
    explicit ScenarioMateOutbound(AnyAnimal animal) : MatingCard(Name, animal) {}

private:
    void Tell() override {
        BeDeed(IsWithOffspring() ? Titles{"A question"}
                                 : Titles{"The moves",
                                          {"Turn my wag on", HeroSpecies() == SUPER_PET_TYPE::DOG},
                                          "Do my whiskers look ok?",
                                          "Hello there ;)",
                                          "Awooga!"});
        Say("<you/I> approached <someone> to mate.");
        // The reply is settled while this card is told, and waits as the next card.
        FollowWith(TheAnswer(Subject().Animal));
    }

    // There are three ways on. A willing dog or cat mates, an unwilling one that isn't offended
    // leaves the hero a choice, and the rest fall through to the feedback card. An animal without
    // a SuperPet goes there directly, since it can't be asked.
    static std::shared_ptr<Scenario> TheAnswer(AnyAnimal animal) {
        if (SimSuperPet* mate = animal.SuperPet) {
            if (mate->WillMateWithHero()) return std::make_shared<ScenarioHeroMate>(*mate);
            if (!mate->WillReactAggressivelyToOffenseScore(OffenseOfAdvances(animal)))
                return MateRejectionChoices(*mate);
        }
        return std::make_shared<ScenarioMateRejectionFeedback>(animal);
    }
};
const Registered<ScenarioMateOutbound> approach;

// ---- Others

// The card is about the female; "<male>" is the hero's rival.
class RivalCard : public MatingCard {
public:
    // The base class knows about the female alone, as she is the subject. The male has to be
    // checked here, because he may have died since the card was made.
    bool StillFits() override { return MatingCard::StillFits() && male.Alive && male.IsGrownUp(); }

protected:
    RivalCard(const char* className, SimSuperPet& female, SimSuperPet& male)
        : MatingCard(className, &female), female(female), male(male) {}

    // The card holds references, so both animals must outlive it.
    SimSuperPet &female, &male;
};

class ScenarioOtherSuperPetsMate final : public RivalCard {
public:
    static constexpr const char* Name = "ScenarioOtherSuperPetsMate";
    ScenarioOtherSuperPetsMate(SimSuperPet& female, SimSuperPet& male) : RivalCard(Name, female, male) {}

private:
    void Tell() override {
        // The last title is for a hero that hasn't mated with this female at its present age.
        BeResult({"No inv",
                  "Drama incoming",
                  "Gasp...how was it?",
                  "Friendly relations",
                  {"Where's mine tho?", female.HeroAgeAtLastMate != Hero().Age}});
        // This ties "<male>" to the animal, and the texts below need it.
        AlsoAbout("male", &male);
        const bool areDogs = female.Kind() == PET_ANIMAL::DOG && male.Kind() == PET_ANIMAL::DOG;
        const std::string tie = areDogs ? BreedingTie(" and enjoyed ", GetRandomNumber(2, 31)) : "";
        Say("<someone> mated with <male>" + tie + "!", "<someone> mated with <male>.");
        AddBar("Her Enjoyment", HerEnjoyment());
        AddBar("His Enjoyment", GetRandomNumber(0, 101));
        if (IsPotent(male) && female.Att_fertility > GetRandomNumber(0, 110)) AddFather(female, male);
    }

    // A cat has no middle ground: at a craziness of 84 the draw is between 0 and 5, and at 85
    // between 90 and 100. Other kinds get the whole range.
    int HerEnjoyment() const {
        if (female.Kind() != PET_ANIMAL::CAT) return GetRandomNumber(0, 101);
        return female.Att_craziness < 85 ? GetRandomNumber(0, 5) : GetRandomNumber(90, 100);
    }
};
const Registered<ScenarioOtherSuperPetsMate> othersMate;

class ScenarioOtherSuperPetsMateRejection final : public RivalCard {
public:
    static constexpr const char* Name = "ScenarioOtherSuperPetsMateRejection";
    ScenarioOtherSuperPetsMateRejection(SimSuperPet& female, SimSuperPet& male) : RivalCard(Name, female, male) {}

private:
    void Tell() override {
        BeResult({"*Grabs popcorn*", "Oof! Ya hate to see it", "Secondhand embarrassment", "I kinda feel bad here",
                  "Heeere comes the rebound!"});
        AlsoAbout("male", &male);
        Say("<someone> rejected <male>!");
        // The female goes up and the male down, which pushes apart the very gap that RivalsTurn
        // judges them by.
        female.ImpactRespect(1);
        male.ImpactRespect(-3);
    }
};
const Registered<ScenarioOtherSuperPetsMateRejection> otherRejected;

}  // namespace

std::shared_ptr<Scenario> MateRejectionChoices(SimSuperPet& mate, std::shared_ptr<Scenario> rivalsTurn) {
    return std::make_shared<ScenarioMateRejectionChoices>(mate, std::move(rivalsTurn));
}

// Nothing here is left to chance. Respect of 80 against 30 is a gap of 50 and she takes him; 81
// against 30 is 51 and she turns him away. Both animals are held by reference in the card that is
// returned.
std::shared_ptr<Scenario> RivalsTurn(SimSuperPet& female, SimSuperPet& male) {
    if (female.Att_respect - male.Att_respect > 50)
        return std::make_shared<ScenarioOtherSuperPetsMateRejection>(female, male);
    return std::make_shared<ScenarioOtherSuperPetsMate>(female, male);
}

}  // namespace Tavrine
