// Somebody wants the hero, or two do.
#include <algorithm>
#include <tuple>

#include "content/AnimalEncounters.h"
#include "content/Switches.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/SmallPets.h"
#include "meta/GameVars.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/animals/MatingCard.h"
#include "scenarios/framework/Voices.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
using enum CUSTOM_ATTACK_ANIMAL_SITUATION;
using enum DOMINANCE_STATUS;

// ---- One

// What turning a suitor down does: to what he thinks of the hero, to the hero's respect (his own goes the other way),
// and how much it offends him.
struct Rebuff {
    // The act this row prices; the tables below are searched by it.
    ACT Id;
    int Relationship, Respect, Offense;
};

// Sorts the answers for every suitor. Letting him goes to LetHim; all else goes to MatingCard.
// Chosen is final here, so a new suitor card supplies LetHim and Acted instead.
class SuitorCard : public MatingCard {
protected:
    using MatingCard::MatingCard;

    // Sets up the title, the desire bar and the answers common to all suitors. Tell calls it once
    // its text is in place; a card that wants more answers adds them afterwards.
    void AskForAnswer(const char* title, float desire) {
        ExteriorTitle = "Love";
        Title = title;
        FocusMood = SCENARIO_MOOD::HAPPY;
        AddBar("His Desire", desire, BAR_GRAPH_COLOR_SCHEME::ALL_RED);
        Ask("What will you do?");
        OfferAct(ACT::ATTACK);
        Offer(LET_HIM, "Let him mount me");
        OfferOneOf(IGNORING_ACTS);
    }

    // Has to do everything that letting him involves, from the follow-up or result to the call of
    // Weigh.
    virtual void LetHim() = 0;

    void Weigh(int relationship, int respect) {
        // The respect passed in is what the hero gains, and he loses the same: 4 means +4 for the
        // hero and -4 for him, while -1 moves a point over to him.
        Apply({.Respect = respect, .Someone = relationship, .TheirRespect = -respect});
    }

    // True when he answers the offense with his teeth or with a threat.
    bool TakesItBadly(int offense) {
        // An offense of zero stops here, so no answer is even looked for.
        return offense > 0 &&
               FollowWithIfAny(AnswerToOffense(Subject().Animal, offense, {.Attack = {}, .Threat = {-2, 2}}));
    }

private:
    // This is id 0, so no act may be offered under 0: choosing it would end in LetHim.
    enum { LET_HIM };

    void Chosen(int id, const ScenarioAnswers& answers) final {
        id == LET_HIM ? LetHim() : MatingCard::Chosen(id, answers);
    }
};

// clang-format off
constexpr Rebuff FROM_A_FEMALE[] = {
    {ACT::ATTACK, -2, 2, 0},  {ACT::IGNORE, -2, 1, 3},  {ACT::RUN_AWAY, -2, -3, 2},  {ACT::HIDE, -2, -4, 0},
    {ACT::SNARL, -2, 1, 1},   {ACT::BARK, -2, 1, 1},    {ACT::BARE_TEETH, -4, 2, 3}, {ACT::URINATE, -6, 4, 5},
    {ACT::SPRAY, -6, 4, 5},   {ACT::HISS, -3, 1, 2},    {ACT::SCREECH, -3, 1, 2},    {ACT::FLASH, -4, 2, 4},
    {ACT::VOMIT, -4, 3, 5},
};
// These are just the words for the result; what an act costs stands in FROM_A_FEMALE. An act
// without an entry here, such as ATTACK or VOMIT, still has its row there.
constexpr OwnAct IN_FEW_WORDS[] = {
    {.Id = ACT::HIDE, .Result = "You hid <hiding-place>."},
    {.Id = ACT::SNARL, .Result = "You snarled at him."},
    {.Id = ACT::BARK, .Result = "You barked at him."},
    {.Id = ACT::BARE_TEETH, .Result = "You flashed your teeth at him."},
    {.Id = ACT::URINATE, .Result = "You urinated on <someone-possessive> <part>."},
    {.Id = ACT::SPRAY, .Result = "You sprayed <someone> on his <part>."},
    {.Id = ACT::HISS, .Result = "You hissed at him."},
    {.Id = ACT::SCREECH, .Result = "You screeched at him."},
    {.Id = ACT::FLASH, .Result = "You turned your back end on him."},
};
// clang-format on

// A male has come for the hero, because she is in heat or has put out a scent.
class ScenarioFemaleHeroMateInbound final : public SuitorCard {
public:
    static constexpr const char* Name = "ScenarioFemaleHeroMateInbound";
    // The mate may be null here if nobody qualifies; StillFits turns the card down in that case.
    ScenarioFemaleHeroMateInbound() : ScenarioFemaleHeroMateInbound(GetEligibleMate(), nullptr) {}
    ScenarioFemaleHeroMateInbound(SimSuperPet* mate, SimSuperPet* backup)
        : SuitorCard(Name, mate, IN_FEW_WORDS), mate(mate), backup(backup) {}

    static bool ScenarioIsEligibleForRandomPush() { return Now::Hero().InHeat && GetEligibleMate(); }
    // The pointer is tested before the base class gets to look at its animal.
    bool StillFits() override { return mate && SuitorCard::StillFits(); }

private:
    static SimSuperPet* GetEligibleMate() {
        // In heat, any grown entire male of her species will do. Otherwise he needs a connection
        // above 70.
        return MostRespected(GrownAnimals([](const SimSuperPet& one) {
            return IsEntireMale(one) && IsOfHerosSpecies(one) && (Now::Hero().InHeat || one.Att_connection > 70);
        }));
    }

    // The table's words are kept for those who have played for a while. Before that only his desire comes from it.
    void Tell() override {
        const auto& rows = DataHub::GetMaleMateInboundScenario;
        // The search above yields only her own species, but the other constructor takes whatever
        // mate it is given, so the question has to be asked here.
        const Arg::IsInterspecies isInterspecies{!IsOfHerosSpecies(*mate)};
        const bool isTold = GameManager::Vars().LivesCompleted > 1;
        // A player with fewer than two completed lives gets a random row, used for its range of
        // desire alone. Either way row may be null, and the lines below allow for that.
        const auto* row = isTold ? rows(HeroSpecies(), isInterspecies)
                                 : GameReference::PickRandom(rows.All(HeroSpecies(), isInterspecies));
        // The commas set the name off within the sentence, as in "a neighborhood cat, Max, wants
        // to mate with you."
        if (!LivesWithHero(mate))
            Texts.Set("animal", "a neighborhood " + mate->AnimalString() + ", " + mate->Name.Name + ",");
        if (row && isTold)
            Say(row->Scenario, row->LogVersion);
        else
            Say("<animal> wants to mate with you.", "<animal> expressed interest in mating with me.");
        // A missing row means the full range from 0 with 101 as the bound. A MaxDesire of zero
        // means no upper limit was given: a row with a minimum of 40 and a maximum of 0 draws
        // between 40 and 101.
        AskForAnswer("Mate", GetRandomNumber(row ? row->MinDesire : 0, row && row->MaxDesire ? row->MaxDesire : 101));
        OfferOneOf(CHALLENGING_ACTS);
    }

    void LetHim() override {
        // The mating itself is told by the card queued here. This one merely moves a point of
        // respect from her to him.
        FollowWith(ScenarioRegistry::Make("ScenarioHeroMate", mate));
        Weigh(0, -1);
    }

    void Acted(const Act& act) override {
        // The row is looked up once, and its offense is used again at the end, after the result
        // has been told.
        const Rebuff rebuff = RowFor(FROM_A_FEMALE, act);
        if (act.Id == ACT::ATTACK) FollowWith(CustomAttackOnAnimal(mate, RESPONSE_TO_MATE_ATTEMPT));
        Weigh(rebuff.Relationship, rebuff.Respect);
        // Hiding gets milder titles, since the others are meant for acts done to his face.
        if (act.Id == ACT::HIDE) {
            Narrate(act, {"Go away", "Talk to the tail", "We're on my time", "Maybe later", "As if!",
                          "Jumping the gun there"});
        } else {
            Narrate(act, {"Get outta here", "You want some of this?!", "BEGONE", "I will end you.",
                          "You repulsive little-", "BACK OFF"});
        }
        // The order decides who comes next. ATTACK and HIDE have no offense and end it here. After
        // that, any reaction of his keeps the backup away; the second male steps up only when the
        // first does nothing.
        if (rebuff.Offense == 0 || Reacts(rebuff.Offense) || !backup) return;
        FollowWith(FemaleHeroMateInbound(*backup));
        Earn("acScentMaleMultiple");
    }

    // A stray just leaves.
    bool Reacts(int offense) {
        // The return value tells Acted whether something was queued for him. A stray gives false,
        // which leaves the way open for the backup.
        if (!LivesWithHero(mate)) return false;
        if (TakesItBadly(offense)) return true;
        // If he doesn't retaliate, one who ranks under the hero submits instead; any other lets it
        // rest.
        if (mate->HeroDominanceStatus != UNDER_HERO) return false;
        FollowWith(AnimalSubmissionInbound(mate));
        return true;
    }

    // Neither is owned by the card, and backup may be null.
    SimSuperPet *const mate, *const backup;
};
const Registered<ScenarioFemaleHeroMateInbound> suitor;

// Shared by the cards below; hiding is the one act they describe in words of their own.
constexpr OwnAct OUT_OF_HIS_WAY[] = {{.Id = ACT::HIDE, .Result = "You hid from him <hiding-place>."}};

// A male from whom no litter can come. Each kind comes five times in a life at most, and never in a pet store.
class UnlikelySuitorCard : public SuitorCard {
public:
    // No male is fixed when the card is made, so this asks whether there is still anybody
    // interested, not whether a certain one is.
    bool StillFits() override { return SuitorCard::StillFits() && Keenest(isInterested); }

protected:
    using Interest = bool (*)(const SimSuperPet&);
    UnlikelySuitorCard(const char* className, Interest isInterested)
        : SuitorCard(className, {}, OUT_OF_HIS_WAY), isInterested(isInterested) {}

    static bool IsDue(const char* className, Interest isInterested) {
        // The count is of cards already shown: after four a fifth may still come, after five no
        // more.
        return !Now::IsAt(HABITAT::PET_STORE) && Keenest(isInterested) &&
               Now::Life().PresentedCountForScenario(className) < 5;
    }

    SimSuperPet& FindMale() {
        // This must be the first thing Tell does. LetHim and Acted get the male from Subject(),
        // which has nobody in it until now. StillFits has made sure that the search finds one.
        About(Keenest(isInterested));
        return *Subject().Animal.SuperPet;
    }

    // Unless the hero is inclined that way, it is mostly his pleasure.
    Scenario& Allow(Titles titles, bool isInclined) {
        Log("I let him.");
        // The exposure doesn't depend on how much the hero enjoys it.
        ShareRabies(*Subject().Animal.SuperPet);
        const bool enjoys = isInclined || GetRandomNumber(0, 10) == 0;
        // The two bars are drawn from ranges that belong together. If the hero enjoys it, the hero
        // gets 50 to 100 and he may get anything; if not, the hero gets 10 at the most and he gets
        // 90 or more.
        const float mine = enjoys ? GetRandomNumber(50, 100) : GetRandomNumber(0, 10);
        const float his = enjoys ? GetRandomNumber(0, 100) : GetRandomNumber(90, 100);
        Result(titles, "You let <someone> mount you.").BarGraphArray = {{"Your Enjoyment", mine},
                                                                        {"His Enjoyment", his}};
        // Handed back so that the caller can set a sound on the result, which exists only from the
        // line above on.
        return TheResult();
    }

    void Refuse(const Act& act, const Rebuff& rebuff, CUSTOM_ATTACK_ANIMAL_SITUATION attack, Titles whenHiding) {
        // Both tables give ATTACK an offense of zero, so the attack queued here isn't joined by a
        // retaliation from TakesItBadly below.
        if (act.Id == ACT::ATTACK) FollowWith(CustomAttackOnAnimal(Subject().Animal, attack));
        Narrate(act, whenHiding);
        Weigh(rebuff.Relationship, rebuff.Respect);
        // Whether he reacted doesn't matter here, since these cards have no second male waiting.
        TakesItBadly(rebuff.Offense);
    }

private:
    static SimSuperPet* Keenest(Interest isInterested) {
        // Males who already rank under the hero are passed over. The result is null when nobody is
        // left, and both IsDue and StillFits rely on that.
        return GrownAnimalWithMost(&SimSuperPet::Att_homo, [isInterested](const SimSuperPet& one) {
            return one.Gender == GENDER::MALE && one.HeroDominanceStatus != UNDER_HERO && isInterested(one);
        });
    }

    const Interest isInterested;
};

// Every act these cards offer needs a row, because Acted looks it up here. Offering the
// challenging acts as well would call for more rows.
constexpr Rebuff FROM_ANOTHER_SPECIES[] = {
    {ACT::ATTACK, -2, 2, 0}, {ACT::IGNORE, -2, 1, 3}, {ACT::RUN_AWAY, -2, -2, 2}, {ACT::HIDE, -2, -2, 0}};

// A male of another species tries his luck with an unspayed female hero.
class ScenarioFemaleHeroMateInterspecies final : public UnlikelySuitorCard {
public:
    static constexpr const char* Name = "ScenarioFemaleHeroMateInterspecies";
    ScenarioFemaleHeroMateInterspecies() : UnlikelySuitorCard(Name, IsConfused) {}
    static bool ScenarioIsEligibleForRandomPush() {
        // The cheap tests on the hero come first; IsDue has to search the animals.
        return Now::Hero().Gender == GENDER::FEMALE && !Now::Hero().Fixed && IsDue(Name, IsConfused);
    }

private:
    static bool IsConfused(const SimSuperPet& male) {
        // Dogs get there sooner: a craziness of 80 is enough for a dog, but not for a cat.
        return !IsOfHerosSpecies(male) && !male.Fixed &&
               male.Att_craziness > (male.Kind() == PET_ANIMAL::DOG ? 75 : 85);
    }

    void Tell() override {
        const SimSuperPet& male = FindMale();
        CustomSoundFileName = SOUND_OF_IT;
        Texts.Set("my-kind", Hero().AnimalString());
        Say("<someone> wants to mount you, even though you're a <my-kind>.",
            "<someone> wanted to mount me, even though I am a <my-kind>.");
        AskForAnswer("Male Interest", male.Att_craziness);
    }

    void LetHim() override {
        // The hero counts as inclined with a craziness above 75; below that, enjoying it is down
        // to the small chance in Allow.
        Allow({"Here's to evolution", "Gene splicing", "Trying new things", "Unfamiliar territory", "Open minded"},
              Hero().Att_craziness > 75)
            .CustomSoundFileName = Voices::Friendly(Subject().Animal);
        // Here the hero comes out ahead: two points of respect gained, and two lost by him.
        Weigh(1, 2);
    }

    void Acted(const Act& act) override {
        Refuse(act, RowFor(FROM_ANOTHER_SPECIES, act), RESPONSE_TO_MATE_ATTEMPT_INTERSPECIES,
               {"It won't work!", "Get away!", "Hiding from hormones", "We're incompatible!", "Not into your type"});
    }
};
const Registered<ScenarioFemaleHeroMateInterspecies> interspecies;

constexpr Rebuff FROM_A_MALE[] = {
    {ACT::ATTACK, -2, 2, 0}, {ACT::IGNORE, -2, 1, 3}, {ACT::RUN_AWAY, -2, -3, 2}, {ACT::HIDE, -2, -3, 0}};

// A male of the hero's own species wants to mount the male hero. Neither of them has to be entire,
// as no litter is at stake, but the hero's offspring are ruled out.
class ScenarioMaleHeroMateGay final : public UnlikelySuitorCard {
public:
    static constexpr const char* Name = "ScenarioMaleHeroMateGay";
    ScenarioMaleHeroMateGay() : UnlikelySuitorCard(Name, LikesMales) {}
    static bool ScenarioIsEligibleForRandomPush() {
        return Now::Hero().Gender == GENDER::MALE && IsDue(Name, LikesMales);
    }

private:
    static bool LikesMales(const SimSuperPet& male) {
        // The same limit of 15 is used in LetHim to decide whether the hero is inclined: 16
        // passes, 15 doesn't.
        return IsOfHerosSpecies(male) && !IsOffspring(male) && male.Att_homo > 15;
    }

    void Tell() override {
        const SimSuperPet& male = FindMale();
        Say("Even though <someone> is a male and you are too, he wants to mount you.",
            "<someone> wanted to mount me even though we're both males.");
        AskForAnswer("Male Interest", male.Att_homo);
    }

    void LetHim() override {
        Allow({"Have at it", "After you", "Gentlemen's agreement", "Why not", "It was a slow day"},
              Hero().Att_homo > 15)
            .CustomSoundFileName = SOUND_OF_IT;
        // He likes the hero a little better for it, but four points of respect pass from the hero
        // to him.
        Weigh(1, -4);
    }

    void Acted(const Act& act) override {
        Refuse(act, RowFor(FROM_A_MALE, act), RESPONSE_TO_MATE_ATTEMPT_GAY_MALE,
               {"Not at home to callers", "That's a violation", "A firm no", "No touching!", "Is nowhere safe?"});
    }
};
const Registered<ScenarioMaleHeroMateGay> sameSex;

// ---- Two

// Once in a life, and only where the mature cards are on. "<first>" and "<second>" are the two others.
class ThreesomeCard : public MatingCard {
public:
    // The pair is searched for again, since either of them may have gone since the card was drawn
    // up.
    bool StillFits() override { return MatingCard::StillFits() && IsPossible(hero, findPair); }

protected:
    using Pair = std::pair<SimSuperPet*, SimSuperPet*>;
    ThreesomeCard(const char* className, GENDER hero, Pair (*findPair)())
        : MatingCard(className), hero(hero), findPair(findPair) {}

    enum { YES, NO };

    static bool IsDue(const char* className, GENDER hero, Pair (*findPair)()) {
        // The switch is asked first, so with the mature cards off no animals are searched.
        return GameReference::AreLightningRodsOn() && IsPossible(hero, findPair) &&
               Now::Life().PresentedCountForScenario(className) == 0;
    }

    void Propose(const std::string& evenThough, const char* proposal, const char* yes) {
        // Fixes the pair for the rest of the card. Weigh and Conclude follow both pointers without
        // a test, so Propose has to come first.
        std::tie(first, second) = findPair();
        AlsoAbout("first", first);
        AlsoAbout("second", second);
        ExteriorTitle = "Love";
        Title = "Threesome";
        FocusMood = SCENARIO_MOOD::HAPPY;
        // evenThough is a std::string so that the choice between it and "" is one too; two plain
        // literals couldn't be joined with +. An entire hero's text starts straight with the
        // proposal.
        Show((Hero().Fixed ? evenThough : "") + proposal + "\n\nWhat will you do?");
        Offer(YES, yes);
        Offer(NO, "No, I'm not into that");
    }

    void Weigh(int relationships, int respect) {
        // Both partners get the same change, and the hero's respect changes once. Unlike with a
        // single suitor, the partners' own respect isn't touched.
        for (SimSuperPet* partner : {first, second}) partner->ImpactRelationshipStrength(relationships);
        Apply({.Respect = respect});
    }

    // The result, with whoever saw it, and behind it the rabies or the staff. The numbers bound the partners' enjoyment.
    void Conclude(Titles titles, const std::string& text, float mine, int least, int below) {
        // Rabies comes before the staff: if an exposure was queued, nobody scolds the hero. A
        // rabid partner alone isn't enough, since there may be nothing to follow with.
        const bool isInfected = (first->IsRabid() || second->IsRabid()) && FollowWithIfAny(ExposeHeroToRabies());
        if (!isInfected && IsSeenByStaff())
            AnswerTo(Home().GetMainDisciplinarianHuman(), 3, "engaging in lewd behavior");

        // Drawn once and kept, because chance decides who it is; the text and the last bar must
        // mean the same animal.
        const AnyAnimal observer = Observer();
        AlsoAbout("observer", observer);
        Result(titles, observer ? text + "\n\n<observer> watched." : text).CustomSoundFileName = SOUND_OF_IT;
        // This assignment starts the list over with the hero's bar, so it must come before the
        // others are appended: first, second, and then the observer if there is one.
        TheResult().BarGraphArray = {{"Your Enjoyment", mine}};
        for (const SimSuperPet* partner : {first, second}) AddEnjoyment(Whose(partner->Name.Name), least, below);
        if (observer) AddEnjoyment(Whose(BareName(observer)), 80, 100);
    }

    SimSuperPet *first = nullptr, *second = nullptr;

private:
    static bool IsPossible(GENDER hero, Pair (*findPair)()) {
        if (Now::Hero().Gender != hero) return false;
        const Pair pair = findPair();
        // Either half may be null when too few animals qualify, so both are tested.
        return pair.first && pair.second;
    }
    static std::string Whose(const std::string& name) { return GameReference::AddPossessionToNameString(name); }

    bool IsSeenByStaff() const {
        // In a pet store it is always noticed. In a shelter wiliness helps: with 20 the hero is
        // caught on a draw above 20, and from 50 up not at all.
        return Now::IsAt(HABITAT::PET_STORE) ||
               (Now::IsAt(HABITAT::SHELTER) && Hero().Att_wiliness < GetRandomNumber(0, 50));
    }

    AnyAnimal Observer() const {
        // The two taking part can't also be the observer.
        const auto others = GrownAnimals([this](const SimSuperPet& one) { return &one != first && &one != second; });
        if (GetRandomNumber(0, 2) == 0 && !others.empty()) return GameReference::PickRandom(others);
        std::vector<SimPet*> pets = Home().GetAllAlivePets();
        // Of the smaller pets, only grown rodents, rabbits, big cats and primates are kept as
        // possible onlookers.
        std::erase_if(pets, [](const SimPet* pet) {
            using enum PET_ANIMAL;
            const PET_ANIMAL kind = pet->Kind();
            return !pet->IsGrownUp() || (kind != RODENT && kind != RABBIT && kind != BIG_CAT && kind != PRIMATE);
        });
        // A second, separate draw, reached when the first failed or there was no other grown
        // animal. Null means that nobody watched.
        return GetRandomNumber(0, 2) == 0 ? GameReference::PickRandom(pets) : nullptr;
    }

    void AddEnjoyment(const std::string& whose, int least, int below) {
        TheResult().BarGraphArray.push_back({whose + " Enjoyment", static_cast<float>(GetRandomNumber(least, below))});
    }

    const GENDER hero;
    Pair (*const findPair)();
};

class ScenarioFemaleHeroThreesome final : public ThreesomeCard {
public:
    static constexpr const char* Name = "ScenarioFemaleHeroThreesome";
    ScenarioFemaleHeroThreesome() : ThreesomeCard(Name, GENDER::FEMALE, TwoMales) {}
    static bool ScenarioIsEligibleForRandomPush() { return IsDue(Name, GENDER::FEMALE, TwoMales); }

private:
    static Pair TwoMales() {
        const std::vector<SimSuperPet*> males = GrownAnimals([](const SimSuperPet& one) {
            return IsOfHerosSpecies(one) && IsEntireMale(one) && !IsOffspring(one) &&
                   one.HeroDominanceStatus != UNDER_HERO;
        });
        // The first two in the list are taken, without ranking them. With fewer than two the pair
        // holds two nulls, which IsPossible reads as no.
        return males.size() < 2 ? Pair() : Pair(males[0], males[1]);
    }

    void Tell() override {
        Propose("Even though you're spayed, ", "<first> and <second> both want to mate with you.", "Let them");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        // Weighed before the answers part ways: the hero loses two points of respect either way,
        // and just the partners' feelings differ, +1 for yes and -2 for no.
        Weigh(id == YES ? 1 : -2, -2);
        if (id == NO) {
            return Log("<first> and <second> wanted to have relations with me at the same time but I rejected them.");
        }
        Log("I mated with both <first> and <second>.");
        SimSuperPet& hero = Hero();
        // The assignment below replaces the whole list, so it is done only while the list is
        // empty; fathers from an earlier mating stay. ScenarioBirthLitter takes its fathers from
        // this list.
        if (IsFertile(hero) && (IsPotent(*first) || IsPotent(*second)) && hero.ActiveSuperPetSpermArray.empty()) {
            hero.ActiveSuperPetSpermArray = {first, second};
        }
        // A good-looking hero pleases both for sure: the bounds for their bars rise from 0 and 100
        // to 80 and 101.
        const bool isAdmired = hero.Att_appearance > GetRandomNumber(0, 100);
        const float mine = GetRandomNumber(0, 100);
        // A title with a condition is in the running only if that holds, so "Wild ride!" needs an
        // enjoyment of at least 50.
        Conclude({"A full diary",
                  "Three's a party!",
                  {"Heat-be-gone", hero.InHeat},
                  {"Wild ride!", mine >= 50},
                  {"Seeing stars", mine >= 50}},
                 "You mated with both <first> and <second>.", mine, isAdmired ? 80 : 0, isAdmired ? 101 : 100);
    }
};
const Registered<ScenarioFemaleHeroThreesome> twoMales;

// The first is the other male, the second the female whose idea it is.
class ScenarioMaleHeroThreesome final : public ThreesomeCard {
public:
    static constexpr const char* Name = "ScenarioMaleHeroThreesome";
    ScenarioMaleHeroThreesome() : ThreesomeCard(Name, GENDER::MALE, TheCraziest) {}
    static bool ScenarioIsEligibleForRandomPush() { return IsDue(Name, GENDER::MALE, TheCraziest); }

private:
    static Pair TheCraziest() {
        const auto craziest = [](GENDER gender, float above) {
            return GrownAnimalWithMost(&SimSuperPet::Att_craziness, [=](const SimSuperPet& one) {
                return IsOfHerosSpecies(one) && one.Gender == gender && !IsOffspring(one) && !one.Fixed &&
                       one.Att_craziness > above;
            });
        };
        // The limits are exclusive: -1 lets in a male with no craziness at all, while the female,
        // whose idea it is, needs more than 75. Either search may find nobody and leave a null.
        return {craziest(GENDER::MALE, -1), craziest(GENDER::FEMALE, 75)};
    }

    void Tell() override {
        Propose("Even though you're neutered, ", "<second> wants to mate with both you and <first>.",
                "Yeah, let's do it");
        // second is set by Propose, so this can't come any earlier. It makes her the animal the
        // card is about.
        About(second);
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == NO) {
            Weigh(-2, -2);
            return Log("I turned down an opportunity to have relations with <second> and <first> at the same time.");
        }
        // Unlike for the female hero, agreeing raises his respect, by 4, and both partners like
        // him better by 3.
        Weigh(3, 4);
        Log("<first> and I both mated with <second>.");
        // The hero is entered once, even if he has mated with her before. The other male is added
        // only along with him, which suits ScenarioBirthLitter: for a neighbour's litter it tells
        // the hero that he is the father.
        if (IsPotent(Hero()) && IsFertile(*second) &&
            std::ranges::count(second->ActiveSuperPetSpermArray, &Hero()) == 0) {
            AddFather(*second, Hero());
            if (IsPotent(*first)) AddFather(*second, *first);
        }
        const float mine = GetRandomNumber(0, 100);
        Conclude({"Three's a party!",
                  "The litter's not mine",
                  "Now I'm hungry",
                  {"Sleeping good tonight", mine >= 50},
                  {"Horndog!", HeroSpecies() == SUPER_PET_TYPE::DOG}},
                 "You and <first> both mated with <second>.", mine, 0, 100);
    }
};
const Registered<ScenarioMaleHeroThreesome> maleAndFemale;

}  // namespace

std::shared_ptr<Scenario> FemaleHeroMateInbound(SimSuperPet& mate, SimSuperPet* backup) {
    // The mate is a reference and so must exist, while backup may be null.
    return std::make_shared<ScenarioFemaleHeroMateInbound>(&mate, backup);
}

}  // namespace Tavrine
