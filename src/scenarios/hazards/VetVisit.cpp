// The hero arrives at the vet's, behaves or doesn't, and may be fixed or thrown out.
#include <algorithm>

#include "content/Fate.h"
#include "core/Random.h"
#include "scenarios/games/Games.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/hazards/Vet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// Every gender but MALE gets "spayed". The word has to fit both after "to get" and after "have
// been", as the arrival and the operation share it.
std::string FixedWord() {
    return Now::Hero().Gender == GENDER::MALE ? "neutered" : "spayed";
}

// The first card of the visit. The hero's choice decides who takes over: good behavior goes
// straight to VetGoesOn, acting up goes by way of ScenarioVetActUp and VetAfterTrouble, and the
// rest leads to an escape or an attack. willFix is handed along each of these ways, since it
// decides what the vet does in the end.
class ScenarioVetClinic final : public VetCard {
public:
    static constexpr const char* Name = "ScenarioVetClinic";
    ScenarioVetClinic(SimPerson& person, bool willFix) : VetCard(Name, person), willFix(willFix) {}

private:
    enum { COOPERATE, ACT_UP, ESCAPE, ATTACK };

    void Tell() override {
        MeetAndLookAt(Vet());
        ExteriorTitle = "Vet";
        Title = Clinic().Company->CompanyName;
        Clinic().AgeAtLastVetVisit = Hero().Age;
        if (willFix) {
            Say("<person> has just taken you to <vet> to get " + FixedWord() + "!",
                "<person> took me to the vet's office to get " + FixedWord() + ".");
        } else {
            Say("<person> has just taken you to <vet>.", "<person> took me to see <vet>.");
        }
        // For show: the choices and what follows from them don't depend on it. Each call rolls
        // anew, so a second one would give another number.
        AddBar("Your Anxiety", Anxiety(), BAR_GRAPH_COLOR_SCHEME::ALL_RED);
        Ask("What will you do?");
        Offer(COOPERATE, "Cooperate with the vet");
        Offer(ACT_UP, "Act up");
        Offer(ESCAPE, "Try to escape");
        Offer(ATTACK, "Attack the vet");
    }

    // Of an unkind vet or of old age, whichever is worse, unless the hero knows what is coming.
    float Anxiety() const {
        // The worst memory comes first. Any recommendation on record, with an age other than 0,
        // outweighs the operation and the vet's manner.
        if (Clinic().AgeAtLastEuthanizeRecommendation != 0) return 95 + GetRandomNumber(0, 5);
        if (willFix) return 90 + GetRandomNumber(0, 10);
        // The roll moves the fear by up to 10 either way. A vet with a kindness of 30 and a roll
        // of 12 give 100 - 30 - 10 + 12 = 72.
        const float ofVet = 100 - Vet().Att_kindness - 10 + GetRandomNumber(0, 20);
        // The share of a natural life that is already behind the hero. Age 9 of 15 gives 60, so
        // with a roll of 5 the fear of old age is 55 and the 72 from the vet wins.
        const float lived = 100.0f * Hero().Age / Hero().GetPossibleNaturalDeathAge();
        const float ofAge = lived - 10 + GetRandomNumber(0, 20);
        // Each earlier scene adds 10, so the 72 becomes 82 after one.
        const float anxiety = std::max(ofVet, ofAge) + 10 * Clinic().NumTimesHeroActedCrazy;
        // Beyond either end the value is rolled anew near that end and not cut off, so the bar
        // doesn't stand at the same mark each time.
        if (anxiety > 100) return 95 + GetRandomNumber(0, 5);
        return anxiety < 0 ? GetRandomNumber(0, 5) : anxiety;
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        using enum CUSTOM_ATTACK_PERSON_SITUATION;
        switch (id) {
            case COOPERATE:
                // The only choice rewarded on this card. What the others cost is left to the cards
                // that follow.
                Apply({.Discipline = 2, .Karma = 3});
                Log("I remained on my best behavior while at the vet's office.");
                return FollowWith(VetGoesOn(person, willFix));
            case ACT_UP:
                return FollowWith(VetActUp(person, willFix));
            case ESCAPE:
                return FollowWith(
                    GameEscapeVet(person, willFix ? VET_ESCAPE::BEFORE_FIXING : VET_ESCAPE::BEFORE_TREATMENT));
            case ATTACK:
                return FollowWith(CustomAttackOnPerson(Vet(), willFix ? VET_BEFORE_FIXING : VET_BEFORE_TREATMENT,
                                                       {.AccompanyingPerson = &person}));
        }
    }

    const bool willFix;
};
const Registered<ScenarioVetClinic> clinic;

// The operation itself, which VetGoesOn reaches with willFix. It takes no person and isn't a
// VetCard, so its texts can't speak of "<vet>" or "<person>".
class ScenarioVetFix final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioVetFix";
    ScenarioVetFix() : HomeCard(Name) {}

private:
    void Tell() override {
        BeResult({"The betrayal", "Feel like a lesser me", "Physical change", "Something is missing",
                  "Who am I? What am I?"});
        FadeInFromBlack = true;
        Damage = 1;
        Say("You have been " + FixedWord() + "!", "I was " + FixedWord() + "!");
        AddBar("Pain", 90 + GetRandomNumber(0, 11), BAR_GRAPH_COLOR_SCHEME::ALL_RED);
        Apply({.Happiness = -5});
        Hero().Fixed = true;
        // Heat and stored sperm go together with the new state; left alone, they would outlast the
        // operation on a hero that is already Fixed.
        Hero().InHeat = false;
        Hero().ActiveSuperPetSpermArray.clear();
    }
};
const Registered<ScenarioVetFix> fix;

// Tells the scene and charges the hero for it, then leaves it to VetAfterTrouble whether the vet
// carries on. The person brought along is annoyed in either case.
class ScenarioVetActUp final : public VetCard {
public:
    static constexpr const char* Name = "ScenarioVetActUp";
    ScenarioVetActUp(SimPerson& person, bool willFix) : VetCard(Name, person), willFix(willFix) {}

private:
    void Tell() override {
        BeResult({"Can't sit still", "Ball of energy", "Hate this place", "Actin' a fool", "Running amuck!"});
        MeetAndLookAt(Vet());
        const DataVetActUpScenario* scene = DataHub::GetVetActUpScenario(HeroSpecies());
        Say(scene, "<you/I> would not hold still for the vet.");

        // Without a scene from the data the plain sentence above is told, and it counts as the
        // mildest offense.
        const int offense = scene ? scene->ReactionScore : 1;
        // The hero and the bond with the person lose 3 at the most. A score of 4 costs 3 each, but
        // takes 20 percent off the vet's patience and reaches the person in full, as 4, if the two
        // are thrown out.
        const int cost = -std::min(offense, 3);
        Apply({.Discipline = cost, .Karma = cost});
        person.ImpactRelationshipStrength(cost);
        FollowWith(VetAfterTrouble(person, willFix, {.Annoyance = offense <= 5 ? 5 * offense : 0, .Offense = offense}));
    }

    const bool willFix;
};
const Registered<ScenarioVetActUp> actUp;

// The end of a visit that went wrong. No card follows for the treatment, and the person takes the
// embarrassment out on the hero.
class ScenarioVetRefusesHero final : public VetCard {
public:
    static constexpr const char* Name = "ScenarioVetRefusesHero";
    ScenarioVetRefusesHero(SimPerson& person, int offenseScore) : VetCard(Name, person), offenseScore(offenseScore) {}

private:
    void Tell() override {
        BeResult({"What a vendetta", "Way to hold a grudge", "Toxic", "How unprofessional!", "Lol super petty"});
        MeetAndLookAt(Vet());
        Say("<vet> has refused to treat you.", "<vet> refused to treat me.");
        // VetAfterTrouble has counted the present scene before this card is made, so the first
        // scene gives 1 and the hero is not yet a multiple offender.
        ShowColor(DataHub::GetVetRefusesHeroFeedback(HeroSpecies(),
                                                     Arg::IsMultipleOffender{Clinic().NumTimesHeroActedCrazy > 1}));
        AnswerTo(&person, offenseScore, "getting kicked out of the vet's office");
        Earn("acVetKickOut");
    }

    const int offenseScore;
};
const Registered<ScenarioVetRefusesHero> refusal;

}  // namespace

// Looked up anew at each call, so it follows the hero to another city. The city must have its
// clinic before any card of the visit is told.
SimVeterinaryClinic& Clinic() {
    return *Now::City().VetClinic;
}

SimPerson& VetCard::Vet() {
    return *Clinic().Vet;
}

// Has to run before a text with "<vet>" or "<person>" is written. The pronouns follow the one
// passed in, while the two names stay the same on every card.
void VetCard::MeetAndLookAt(SimPerson& someone) {
    About(&someone);
    AlsoAbout("vet", &Vet());
    AlsoAbout("person", &person);
}

std::shared_ptr<Scenario> VetClinic(SimPerson& person, bool willFix) {
    return std::make_shared<ScenarioVetClinic>(person, willFix);
}

std::shared_ptr<Scenario> VetActUp(SimPerson& person, bool willFix) {
    return std::make_shared<ScenarioVetActUp>(person, willFix);
}

std::shared_ptr<Scenario> VetGoesOn(SimPerson& person, bool willFix) {
    // An operation goes ahead without asking the clinic about euthanasia, and the hero isn't
    // examined either.
    if (willFix) return std::make_shared<ScenarioVetFix>();
    // The two cards are hidden in their own files, so they are made by name. The texts must match
    // their Name fields, and the person goes along as a pointer.
    return ScenarioRegistry::Make(
        Clinic().WillRecommendEuthanasia() ? "ScenarioVetEuthanasia" : "ScenarioVetTreatments", &person);
}

// Each earlier scene counts against the hero, and a vet who has thrown it out once always does.
std::shared_ptr<Scenario> VetAfterTrouble(SimPerson& person, bool willFix, Trouble trouble) {
    // The count goes up after it has been used, so the present scene weighs only through its
    // Annoyance. A second scene with an Annoyance of 20 leaves 100 - 20 - 10 = 70, and the vet
    // goes on when the roll is below 70.
    const int patience = 100 - trouble.Annoyance - 10 * Clinic().NumTimesHeroActedCrazy++;
    if (patience > GetRandomNumber(0, 100) && Clinic().AgeAtLastKickedOut == 0) return VetGoesOn(person, willFix);
    // Written after the test above, so the first time it is patience alone that decides. From then
    // on the age on record turns every later scene into a refusal.
    Clinic().AgeAtLastKickedOut = Now::Hero().Age;
    return std::make_shared<ScenarioVetRefusesHero>(person, trouble.Offense);
}

}  // namespace Tavrine
