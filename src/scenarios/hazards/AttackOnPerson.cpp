// Every attack of the hero on a person. The blow is the same everywhere; what follows depends on the situation.
#include <algorithm>
#include <string_view>

#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/People.h"
#include "data/WordInUse.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/hazards/AttackCard.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/hazards/Vet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
using SITUATION = CUSTOM_ATTACK_PERSON_SITUATION;
using enum CUSTOM_ATTACK_PERSON_SITUATION;

// `Hit` doesn't ask `IsFatal` in these, so their branches in `FollowUp` needn't look at
// `blow.Kills`. They are also the ones where a hit moves the hero's respect by the gap in
// strength.
constexpr SITUATION NOBODY_DIES[] = {VET_BEFORE_TREATMENT, VET_BEFORE_EUTHANASIA, VET_BEFORE_FIXING,
                                     EUTHANASIA_BACK_ROOM, STREET_ENCOUNTER};
constexpr SITUATION NO_RABIES[] = {STREET_PERSON, PROSTITUTE, OWNER_CHEAT_LOVER};
constexpr SITUATION NAMELESS[] = {STREET_PERSON, PROSTITUTE, BURGLAR};

// The most damage that a grown person is sure to survive, but for a freak accident.
int SurvivableDamage(int age) {
    // From 60 on the limit falls by one with each year: 85 at 70, 75 at 80. The freak accident is
    // the second roll in `IsFatal`.
    return age < 50 ? 95 : age < 60 ? 90 : 155 - age;
}

// `Chosen` runs in a fixed order. The blow misses or hits, `FollowUp` picks the consequences by
// `situation`, and then a living victim that hasn't judged the hero itself bears a grudge.
// `FollowUp` must come before that test, since it sets `isSettled` through `AnswerForIt`. `scene`
// brings what some situations need: the vet ones a companion, the burglar and the abandonment a
// story to go on with.
class ScenarioCustomAttackOnPerson final : public AttackCard {
public:
    static constexpr const char* Name = "ScenarioCustomAttackOnPerson";
    ScenarioCustomAttackOnPerson(SimPerson& victim, SITUATION situation, AttackScene scene)
        : AttackCard(Name, &victim, situation == ACTIVITY),
          victim(victim),
          situation(situation),
          scene(std::move(scene)) {}

    std::string PersonStringIndefinite;  // "a clown": what a witness calls somebody whom nobody knows

private:
    void Tell() override {
        if (IsIn(NAMELESS)) HideSubject();
        if (!scene.PersonString.empty()) CallSubject(scene.PersonString);
        AskHow(DataHub::GetRandomCustomAttackHumanBodyPartForGender.Several(victim.Gender));
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        blow = Aim(answers, victim.GetFightStrengthAttribute());
        isSettled = false;
        Misses() ? Miss() : Hit();
        FollowUp();
        if (!blow.Kills && !isSettled) HoldGrudge();
        if (!IsIn(NO_RABIES) && PassesOnRabies(blow)) FollowWith(InfectWithRabies(&victim));
    }

    // ---- The blow

    bool Misses() const {
        if (situation == BURGLAR) return false;
        const float wiliness = Hero().Att_wiliness;
        // Against somebody weaker, a wiliness of 30 can't miss. Against an equal or stronger
        // person it takes 100: with 40, rolls above 60 miss.
        return StrengthOverVictim() > 0 ? wiliness < GetRandomNumber(0, 30) : wiliness + 20 < GetRandomNumber(0, 120);
    }

    void Miss() {
        Narrate(blow, {});
        Apply({.Discipline = -3, .Karma = -3, .Someone = IsOwner() ? -4 : -5});
    }

    void Hit() {
        blow.Land();
        if (IsIn(NOBODY_DIES))
            EarnRespect();
        else if (IsFatal())
            Kill();

        // Told after `Kill`, so that the result and the log know whether the victim died.
        Scenario& outcome =
            Narrate(blow, {"Hold my collar!", "I'll use 8% of my power", "Beast of nature", "Unleash your wrath"});
        outcome.CustomSoundFileName =
            victim.Gender == GENDER::MALE ? "kv9_sndDamageMale.aiff" : "kv9_sndDamageFemale.aiff";
        Apply({.Discipline = -4, .Karma = -4});
        if (SimHabitat* home = Life->GetHabitatForPerson(&victim)) home->HeroAgeAtLastAttackedPerson = Hero().Age;
        if (situation == STREET_PERSON && DataHub::CLOWN.IsIn(scene.PersonString)) Earn("acAttackClown");
    }

    // Picking on somebody much weaker costs respect, once in an age-up.
    void EarnRespect() {
        const float gap = StrengthOverVictim();
        if (gap > 20 && Life->AgeAtLastRespectImpactFromAttackingHuman == Hero().Age) return;
        // A gap of -5 brings 2, 10 brings 1 and 30 costs 1. Gains aren't limited, but they mark
        // the age too, so a hero that has just earned respect pays nothing for bullying until the
        // next age-up.
        Apply({.Respect = gap < 0 ? 2 : gap <= 20 ? 1 : -1});
        Life->AgeAtLastRespectImpactFromAttackingHuman = Hero().Age;
    }

    bool IsFatal() const {
        if (!MayKill(&victim)) return false;
        const float wiliness = Hero().Att_wiliness;
        // A blow of 90 on somebody of 30 stays under the limit of 95, so just the last roll is
        // left: with wiliness 50 about 5 in 100. Above the limit this roll comes on top, at about
        // 50 in 100.
        if (blow.Damage > SurvivableDamage(victim.Age) && wiliness > GetRandomNumber(0, 100)) return true;
        return wiliness > GetRandomNumber(0, 1000);
    }

    void Kill() {
        // Where the victim lived and whether it was family is read before `KillPerson`, for the
        // dead are no longer among `GetAllAliveHumans`.
        SimHabitat* const victimsHome = Life->GetHabitatForPerson(&victim);
        const bool isFamily =
            Now::IsAt(HABITAT::HOUSEHOLD) && std::ranges::count(Home().GetAllAliveHumans(), &victim) > 0;
        blow.Kill();
        victim.Script->Death.UpdateWithKillerSuperPet(Hero());
        // Replaces the sentence of the death record, so that a blow nobody could die of isn't
        // named as the cause. It has to come after the update above. The pronoun is filled in when
        // the death is told.
        if (!blow.IsDeadly) victim.Script->Death.DescriptiveSentence = "<pronoun> died after a fall.";
        KillPerson(victim);
        Life->NumKilledPersons++;
        Apply({.Respect = 5});
        if (victimsHome) {
            victimsHome->HeroAgeAtLastKilledPerson = Hero().Age;
            victimsHome->ImpactAllHumanRelationshipStrengths(-6);
        }
        // Null counts as another home. Killing somebody who lives with the hero costs the 6 at
        // home alone, killing a neighbor 6 there and 5 here, and killing somebody without a home
        // just the 5.
        if (victimsHome != &Home()) Apply({.Everybody = -5});
        if (isFamily) Earn("acOwnerMaul");
    }

    // An owner forgives twice as much damage as anybody else.
    void HoldGrudge() {
        // Whole steps, two at most: damage 15 costs 4 of an owner's liking and 5 of anybody
        // else's; from 40 and 20 on it is 6. After a miss this comes on top of the loss in `Miss`.
        const int step = IsOwner() ? 20 : 10;
        Apply({.Someone = -4 - std::min(blow.Damage / step, 2)});
    }

    // ---- What follows

    void FollowUp() {
        switch (situation) {
            case ACTIVITY:
                if (blow.Kills) return PayForKilling();
                // A victim of 16 or older judges the hero in person; for a younger one the main
                // disciplinarian does. A miss weighs 2 instead of 5.
                return AnswerForIt(victim.Age >= 16 ? &victim : Home().GetMainDisciplinarianHuman(), blow.Hits ? 5 : 2);
            case POST_DISCIPLINE:
            case POST_CRUELTY:
            case POST_PRAISE:
                return blow.Kills ? PayForKilling() : AnswerForIt(Home().GetMainDisciplinarianHuman(), 5);
            case OWNER_DOING_DRUGS:
                return blow.Kills ? BeSeized() : AnswerForIt(Home().GetMainDisciplinarianHuman(), 5);
            case VET_BEFORE_TREATMENT:
            case VET_BEFORE_FIXING:
                // The companion is dereferenced, so the scene must bring one. The offense stops at
                // 5: a score of 4 gives 4, and 6 or more gives 5.
                return FollowWith(
                    VetAfterTrouble(*scene.AccompanyingPerson, situation == VET_BEFORE_FIXING,
                                    {.Annoyance = blow.Damage, .Offense = std::min(2 + blow.Score / 2, 5)}));
            case VET_BEFORE_EUTHANASIA:
                Clinic().NumTimesHeroActedCrazy++;
                return FollowWith(ScenarioRegistry::Make("ScenarioVetEuthanasiaBackRoom", scene.AccompanyingPerson));
            case EUTHANASIA_BACK_ROOM:
                return EndLife(SUPER_PET_DEATH_TYPE::EUTHANIZE);
            case STREET_ENCOUNTER:
                return;
            case OWNER_KICKS_HERO_ONTO_STREET:
                return AfterAbandonment();
            case WHO_OPENS_DOOR_AFTER_WANDER:
                return AtTheDoor();
            case STREET_PERSON:
            case PROSTITUTE:
            case OWNER_CHEAT_LOVER:
                return AnswerToWitness();
            case MAIL_CARRIER:
                return AfterMailCarrier();
            case BURGLAR:
                return AfterBurglar();
        }
    }

    void BeSeized() { FollowWith(ShelterDropOffByAnimalControl(&victim)); }

    void PayForKilling() { Now::IsAt(HABITAT::SHELTER) ? FollowWith(ShelterEuthanize(false, true)) : BeSeized(); }

    void AnswerForIt(SimPerson* judge, int offense) {
        // Keeps `HoldGrudge` from charging the victim's liking a second time.
        isSettled = judge == &victim;
        AnswerTo(judge, offense, "attacking " + (isSettled ? "<him/her>" : victim.ShortName()), true);
    }

    // A hero that is seized doesn't get to the street.
    void AfterAbandonment() {
        // After a killing, wiliness decides: with 70 the hero gets away about 7 times in 10.
        if (!blow.Kills || Hero().Att_wiliness >= GetRandomNumber(0, 100)) return FollowWith(scene.Then);
        BeSeized();
    }

    void AtTheDoor() {
        victim.HeroAgeAtLastRejectedHero = Hero().Age;
        if (blow.Kills) return BeSeized();
        // Children and kind people just slam the door. With an unkind adult, a blow of 60 brings
        // animal control about 6 times in 10.
        if (blow.Hits && victim.Age >= ADULT_AGE && victim.Att_kindness < 50 && blow.Damage > GetRandomNumber(0, 100)) {
            Apply({.Happiness = -5});
            FollowWith(ShelterDropOffByAnimalControl(nullptr));
            FollowWithNews({"Nooooo", "We were just playing!?", "Who snitched?!", "Get off me!",
                            "Come get me. I dare ya.", "It wasn't my fault!"},
                           "<someone> called animal control on you!");
            Log("<someone> called animal control on me!");
            return;
        }
        FollowWithNews({"Lol ok", "Check please!", "That was plain rude", "A flatter profile",
                        "Straight outta the funny pages", "Ok I deserved that"},
                       "<someone> slammed the door in your face!");
        Log("<someone> slammed the door on me!");
    }

    void AnswerToWitness() {
        SimPerson* const witness = scene.AccompanyingPerson;
        const int offense = blow.Hits ? 5 : 3;
        if (!witness || !witness->WillDisciplineHeroForOffenseScore(offense)) return;
        const std::string whom = PersonStringIndefinite.empty() ? "<someone>" : PersonStringIndefinite;
        AnswerTo(witness, offense, (blow.Kills ? "killing " : "attacking ") + whom);
    }

    // Only those who keep animals for a living make anything of a dead one.
    void AfterMailCarrier() {
        if (blow.Kills) {
            // A killing in a household has no further consequences here; a survivor there, hit or
            // missed, is answered for.
            if (Now::IsOnDisplay()) PayForKilling();
            Earn("acMailmanKill");
        } else if (Now::IsAt(HABITAT::HOUSEHOLD)) {
            AnswerTo(Home().GetMainDisciplinarianHuman(), 3, "attacking the " + GameReference::GetMailCarrierString(),
                     true);
        }
    }

    void AfterBurglar() {
        if (!blow.Kills) return FollowWith(scene.Then);
        SimPerson* const owner = Home().GetMainHuman();
        // The main human may be pleased about a dead burglar: with kindness 80 the hero is praised
        // about 8 times in 10.
        if (owner && owner->Att_kindness > GetRandomNumber(0, 100)) {
            FollowWith(ScenarioRegistry::Make("ScenarioHumanPraiseInbound", owner));
        }
    }

    template <size_t Count>
    bool IsIn(const SITUATION (&situations)[Count]) const {
        return std::ranges::count(situations, situation) > 0;
    }
    bool IsOwner() const { return victim.HumanType == HUMAN_TYPE::OWNER; }
    float StrengthOverVictim() const { return StrengthOver(victim.GetFightStrengthAttribute()); }

    // Held by reference and not owned, so the person must outlive the card and stay readable after
    // `KillPerson`.
    SimPerson& victim;
    const SITUATION situation;
    const AttackScene scene;
    Blow blow;
    bool isSettled = false;  // the victim has judged the hero, and so made up its mind about it already
};
const Registered<ScenarioCustomAttackOnPerson> card;

// Somebody who exists for this attack alone. The texts before it have called them he or she.
struct Stranger {
    GENDER Gender;
    int MinAge, MaxAge;
    int KindnessBelow = 100;
    int Money = 20;
};

SimPerson& Invent(const Stranger& who) {
    const int kindness = GetRandomNumber(0, who.KindnessBelow);
    // Generated into the life's `Objects` and not as a local, because the card keeps just a
    // reference.
    SimPerson& person =
        *PersonAndPetGenerator::
            GenerateRandomPersonOfGenderInPlaceWithMinAgeAndMaxAgeAndKindnessAndMoneyAndCanBeCustomAndHumanTypeAndIsMainOwner(
                Now::Life().Objects, who.Gender, Now::City(), who.MinAge, who.MaxAge, kindness, who.Money, false,
                HUMAN_TYPE::UNKNOWN, false);
    // Keeps the pronouns to the he or she of those earlier texts.
    person.LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::CISGENDER;
    return person;
}

}  // namespace

std::shared_ptr<Scenario> CustomAttackOnPerson(SimPerson& person, SITUATION situation, AttackScene scene) {
    return std::make_shared<ScenarioCustomAttackOnPerson>(person, situation, std::move(scene));
}

std::shared_ptr<Scenario> CustomAttackOnStreetPerson(const DataStreetPerson& row, GENDER gender,
                                                     SimPerson* accompanying) {
    // One age for both ends gives exactly the row's. A money score of 1 means 0, and 3 means 40.
    SimPerson& victim =
        Invent({.Gender = gender, .MinAge = row.Age, .MaxAge = row.Age, .Money = 20 * row.MoneyScore - 20});
    // Made directly instead of through `CustomAttackOnPerson`, which returns a plain `Scenario`
    // without the field for the witness's wording.
    auto attack = std::make_shared<ScenarioCustomAttackOnPerson>(
        victim, STREET_PERSON, AttackScene{"the " + row.DescriptionString, accompanying});
    attack->PersonStringIndefinite = GameReference::AddIndefiniteArticleToString(row.DescriptionString);
    return attack;
}

std::shared_ptr<Scenario> CustomAttackOnLover(GENDER gender, const std::string& description, SimPerson* accompanying) {
    return CustomAttackOnPerson(Invent({.Gender = gender, .MinAge = 30, .MaxAge = 50}), OWNER_CHEAT_LOVER,
                                {"the " + description, accompanying});
}

std::shared_ptr<Scenario> CustomAttackOnBurglar(std::shared_ptr<Scenario> ifHeSurvives) {
    SimPerson& victim = Invent({.Gender = GENDER::MALE, .MinAge = 20, .MaxAge = 50, .KindnessBelow = 10});
    // `AfterBurglar` goes on with the story passed in if he lives; after a killing it is dropped.
    return CustomAttackOnPerson(victim, BURGLAR, {.PersonString = "the burglar", .Then = std::move(ifHeSurvives)});
}

}  // namespace Tavrine
