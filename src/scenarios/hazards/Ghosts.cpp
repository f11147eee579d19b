// What goes on in a haunted house.
#include <algorithm>
#include <iterator>

#include "content/Fate.h"
#include "content/People.h"
#include "content/Things.h"
#include "core/Random.h"
#include "scenarios/framework/ActCard.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/DrawFitting.h"
#include "world/people/SimGhost.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
using enum ACT;

constexpr const char* EERIE_SOUND = "kv9_sndParanormal.aiff";

// The hero's house; null where it has none.
const SimHouse* House() {
    // The cast holds only for a household, so the habitat has to be tested first.
    return Now::IsAt(HABITAT::HOUSEHOLD) ? static_cast<SimHabitatHousehold&>(Now::Home()).House : nullptr;
}

// The dead leave the hero a year of peace, and come back no sooner.
bool HasHadPeace() {
    // The age is shared by the cards in this file that come by chance: whichever appears stamps
    // it, and thereby holds back the others too.
    return !HappenedWithin(4, Now::Life().AgeAtLastParanormalExperience);
}

// House() is tested first because the next condition dereferences it.
bool MayBeHaunted() {
    return House() && House()->IsHaunted() && HasHadPeace();
}

// Call it only where House() is known to be there. A house without ghosts gives false.
bool HasGhostAsActiveAs(float activeness) {
    return std::ranges::any_of(House()->GhostArray,
                               [activeness](const SimGhost* ghost) { return ghost->Att_activeness >= activeness; });
}

// ---- An attack from beyond

class ScenarioGhostAttackInbound final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioGhostAttackInbound";
    // Only the attacker's words are kept, no ghost, so a nameless apparition can attack just as
    // well. The constructor for a real ghost comes down to this one through the ghost's
    // descriptive name.
    explicit ScenarioGhostAttackInbound(std::string attacker) : HomeCard(Name), attacker(std::move(attacker)) {}
    explicit ScenarioGhostAttackInbound(SimGhost& ghost) : ScenarioGhostAttackInbound(ghost.DescriptiveGhostName()) {}

private:
    void Tell() override {
        BeResult({"Rest in pieces", "Spirit skirmish", "Soul scuffle", "Dueling demons", "Boogeyman brawl"});
        CustomSoundFileName = EERIE_SOUND;
        CallSubject(attacker);
        // About one attack in six brings a weapon. Should none be found, the pointer is null as
        // well, and the attack goes on with bare hands.
        weapon = GetRandomNumber(0, 6) == 0 ? DataHub::GetRandomAssaultWeapon() : nullptr;
        const int harm = weapon ? StrikeWithWeapon() : StrikeBareHanded();
        Apply({.Happiness = -harm, .Health = -harm});
        // Judged after the harm has been applied. A hero left with a health of at most 1 dies of a
        // weapon for certain. Bare hands kill by karma: at a karma of 0 about one time in three,
        // at 100 never, because 0 cannot exceed the draw. The death itself waits for Closed(), so
        // that the card can be read first.
        isFatal = Hero().Att_health <= 1 && (weapon || 100 - Hero().Att_karma > GetRandomNumber(0, 300));
    }

    // Both give the score of the harm.
    int StrikeWithWeapon() {
        Say("<someone> attacked <you/me> with " + weapon->GetNameWithIndefiniteArticle() + "!");
        Say("It " + weapon->Verb + " <your/my> " + Hero().GetRandomAssaultableBodyPartString() + "!");
        Damage = DrawDamage(*weapon);
        return Damage;
    }

    // Here the damage shown is the number of injuries listed, while the harm returned is a draw of
    // its own, so the two may differ.
    int StrikeBareHanded() {
        Say("<someone> " + DataHub::GetRandomAssaultTermPastTense() + " <you/me>!");
        Damage = GetRandomNumber(1, 3);
        std::string injuries, verb, part;
        // Each verb and body part is held against the one just before it, so neighbouring lines
        // differ. Nothing compares a line with those further back.
        for (int count = 0; count < Damage; count++) {
            verb = OtherThan(verb, DataHub::GetRandomAssaultVerb);
            part = OtherThan(part, [this] { return Hero().GetRandomAssaultableBodyPartString(); });
            injuries += (count > 0 ? "\nIt " : "It ") + verb + " <your/my> " + part + ".";
        }
        Say(injuries);
        return GetRandomNumber(1, 4);
    }

    template <class Draw>
    static std::string OtherThan(const std::string& used, Draw draw) {
        return DrawFitting("words for injuries", draw, [&used](const std::string& word) { return word != used; });
    }

    // Until now a fatal blow has only been noted. The weapon must still be known here, as it
    // decides the cause of death, and that cause is entered before the life ends.
    void Closed() override {
        if (!isFatal) return;
        if (!weapon) return EndLife(SUPER_PET_DEATH_TYPE::ASSAULT);
        Life->Death.UpdateWithDeadlyAssaultWithWeapon(*weapon);
        EndLife();
    }

    const std::string attacker;  // "the ghost of Ann"
    // Null means bare hands, both for the strike and for the cause of death.
    const DataWeapon* weapon = nullptr;
    bool isFatal = false;
};
const Registered<ScenarioGhostAttackInbound> attack;

// ---- Face to face

// clang-format off
constexpr OwnAct TOWARD_SPIRITS[] = {
    {.Id = RUN_AWAY, .Log = "I ran for my life!", .Choice = "Run for my life"},
    {.Id = IGNORE, .Log = "I tried to keep calm.", .Choice = "Try to stay calm"},
    {.Id = URINATE, .Result = "You urinated on <someone>.", .Log = "I urinated on <him/her>."},
    {.Id = SPRAY, .Result = "You sprayed <someone>.", .Log = "I sprayed <him/her>."},
    {.Id = VOMIT, .Result = "You vomited on <someone>.", .Log = "I vomited on <him/her>."},
};

constexpr struct Nerve {
    ACT Id;
    // Keep this between 1 and 5. ScenarioParanormalEncounter adds it to a danger of up to 5 to
    // find its place in a table of ten rows.
    int Provocation;  // 1 to 5
    Effects Does;
} NERVES[] = {
    {RUN_AWAY,     2, {.Happiness = -4}},
    {IGNORE,       1, {.Happiness = -3, .Discipline = 4}},
    {SNARL,        3, {.Discipline = -2}},
    {BARK,         3, {.Discipline = -2}},
    {BARE_TEETH,   4, {.Discipline = -3}},
    {URINATE,      5, {.Discipline = -4}},
    {SPRAY,        5, {.Discipline = -4}},
    {HISS,         3, {.Discipline = -3}},
    {SCREECH,      3, {.Discipline = -3}},
    {FLASH,        4, {.Discipline = -3}},
    {VOMIT,        4, {.Discipline = -4}},
    {TRICK,        1, {.Happiness = -2, .Discipline = 2}},
    {PUPPY_EYES,   1, {.Happiness = -2}},
    {WHIMPER,      1, {.Happiness = -2}},
    {AVOID_EYES,   2, {.Happiness = -2, .Discipline = -1}},
    {MEOW,         2, {.Discipline = 1}},
    {BE_PLAYFUL,   2, {.Discipline = 1}},
    {LOOK_ASHAMED, 1, {.Happiness = -2, .Discipline = -2}},
};
// clang-format on

// Something stands before the hero. The fright costs health, or the life, and then it attacks or vanishes.
class ApparitionCard : public ActCard {
protected:
    // `ghost` may be null, as it is for the nameless apparition. What is here gets by without one.
    ApparitionCard(const char* className, SimGhost* ghost) : ActCard(className, ghost, TOWARD_SPIRITS) {
        ColorScheme = SCENARIO_COLOR_SCHEME::PARANORMAL;
    }

    // Both Tell() methods end with this call, so its pronouns replace whatever was set before
    // them. The age is stamped at the sight itself, which starts the time of peace whatever the
    // hero then does.
    void Confront(std::span<const ACT> meekActs) {
        Life->AgeAtLastParanormalExperience = Hero().Age;
        Earn("acParanormalEncounter");
        // To the hero a spirit is an it, whoever it was.
        for (const auto& [token, thing] :
             {std::pair("he/she", "it"), {"him/her", "it"}, {"his/her", "its"}, {"He/She", "It"}})
            Texts.Set(token, thing);
        Ask("What will you do?");
        OfferAct(RUN_AWAY);
        OfferAct(IGNORE);
        OfferOneOf(CHALLENGING_ACTS);
        OfferOneOf(meekActs);
    }

    // Gives how much the act provokes.
    int React(const Act& act, Titles bold, Titles meek) {
        const Nerve nerve = RowFor(NERVES, act);
        Apply(nerve.Does);
        Narrate(act, act.Score < 0 ? bold : meek);
        return nerve.Provocation;
    }

    struct Fright {
        bool CanStopAWeakHeart;
        int Health;
        float AttackChance;  // percent
    };
    void Suffer(const Fright& fright, Titles vanishes) {
        // The heart is judged before the fright takes its health. A hero who only drops to 1
        // through this fright is therefore not killed by it here.
        const bool heartStops = fright.CanStopAWeakHeart && Hero().Att_health <= 1;
        if (heartStops) FollowWith(ScenarioRegistry::Make("ScenarioFatalHeartAttack"));
        Apply({.Health = fright.Health});
        // A stopped heart rules out the attack, and the apparition then vanishes. A chance of 0
        // never wins, since no draw lies below it. The attack card is given the apparition's
        // words, so both cards speak of the same being.
        if (!heartStops && fright.AttackChance > GetRandomNumber(0, 100))
            FollowWith(std::make_shared<ScenarioGhostAttackInbound>(Phrase("<someone>")));
        else
            FollowWithNews(vanishes, "<someone> vanished as quickly as it appeared.");
    }
};

// One of the house's own ghosts. It comes by itself, or is made for the one that the hero has summoned.
class ScenarioGhostEncounter final : public ApparitionCard {
public:
    static constexpr const char* Name = "ScenarioGhostEncounter";
    ScenarioGhostEncounter() : ApparitionCard(Name, GameReference::PickRandom(RestlessGhosts())) {}
    // A ghost that was summoned skips the draw among the restless ones, and its sight cannot stop
    // the hero's heart.
    explicit ScenarioGhostEncounter(SimGhost& ghost) : ApparitionCard(Name, &ghost), wasSummoned(true) {}

    // Asks for a restless ghost and for peace, but not whether the house counts as haunted, so a
    // ghost can appear on its own account.
    static bool ScenarioIsEligibleForRandomPush() { return !RestlessGhosts().empty() && HasHadPeace(); }
    bool StillFits() override { return Subject().Ghost && ApparitionCard::StillFits(); }

private:
    // Works on a copy of the house's list: what is erased here is only left out of the choice and
    // stays in the house. Ghosts with an activeness of 50 or less are left out, and without a
    // house the list is empty.
    static std::vector<SimGhost*> RestlessGhosts() {
        std::vector<SimGhost*> ghosts;
        if (House()) ghosts = House()->GhostArray;
        std::erase_if(ghosts, [](const SimGhost* ghost) { return ghost->Att_activeness <= 50; });
        return ghosts;
    }

    void Tell() override {
        static constexpr ACT MEEK[] = {PUPPY_EYES, WHIMPER, AVOID_EYES, MEOW, BE_PLAYFUL, LOOK_ASHAMED, TRICK};
        HideSubject();
        ExteriorTitle = Ghost().GhostTypeString();
        Title = Ghost().Name;
        CustomSoundFileName = EERIE_SOUND;
        Say("Standing before you is <someone>!", "<someone> appeared!");
        Confront(MEEK);
    }

    // Friendliness decides how hard the sight hits: below 10 it costs 5 health, below 40 it costs
    // 3, from there on 2. The heart is at risk only below 20, and only if the ghost came uncalled.
    void Acted(const Act& act) override {
        const int provocation = React(act,
                                      {"I've seen scarier sheets", "Intruder alert!", "This ain't your house!",
                                       "You're not welcome!", "GTFO", "I don't like this"},
                                      {"Wanna pet me?", "Just don't hurt me", "Submit to spirits",
                                       "Don't want no trouble", "I'll lay right here"});
        const float friendliness = Ghost().Att_friendliness;
        Suffer({.CanStopAWeakHeart = !wasSummoned && friendliness < 20,
                .Health = friendliness < 10   ? -5
                          : friendliness < 40 ? -3
                                              : -2,
                .AttackChance = AttackChance(provocation)},
               {"See-through human", "WHO'S THAT?!", "Now I see you-", "What did I eat?", "Creepy encounter"});
    }

    // Below 40 both the ghost's ill will and the act count: a friendliness of 10 and a provocation
    // of 3 give 15 + 45 = 60 percent. From 40 the act alone counts, at 4 percent a step, so the
    // same act gives 12. From 70 the ghost does not attack.
    float AttackChance(int provocation) const {
        const float friendliness = Ghost().Att_friendliness;
        if (friendliness < 40) return 5 * provocation + (100 - friendliness) / 2;
        return friendliness < 70 ? 4 * provocation : 0;
    }

    Counterpart GetCounterpart() const override { return {Ghost().Age >= ADULT_AGE, Ghost().Gender}; }
    // StillFits() has to have passed, for the ghost is not tested here.
    const SimGhost& Ghost() const { return *Subject().Ghost; }

    const bool wasSummoned = false;
};
const Registered<ScenarioGhostEncounter> ghostEncounter;

// The rows of both tables may speak of the owner.
void IntroduceOwner(BracketParser& texts) {
    // A home may have no main human. The texts then say "somebody", so that "<human>" does not go
    // without words.
    texts.Person = Now::Home().GetMainHuman();
    texts.Person ? texts.Introduce("human", *texts.Person) : texts.Set("human", "somebody");
}

// A nameless apparition. It is as friendly as the least friendly of the house's ghosts.
class ScenarioParanormalEncounter final : public ApparitionCard {
public:
    static constexpr const char* Name = "ScenarioParanormalEncounter";
    ScenarioParanormalEncounter() : ApparitionCard(Name, nullptr) {}

    // Three ways lead here once the house is haunted and the hero has had peace: a hauntedness of
    // 70, a lucky draw from 10 upwards, or one ghost with an activeness of 70. A hauntedness of 50
    // wins the draw about one time in ten.
    static bool ScenarioIsEligibleForRandomPush() {
        if (!MayBeHaunted()) return false;
        const float hauntedness = House()->Att_hauntedness;
        return hauntedness >= 70 || (hauntedness >= 10 && hauntedness > GetRandomNumber(0, 500)) ||
               HasGhostAsActiveAs(70);
    }
    bool StillFits() override { return House() && ApparitionCard::StillFits(); }

private:
    void Tell() override {
        static constexpr ACT MEEK[] = {PUPPY_EYES, WHIMPER, AVOID_EYES, MEOW, LOOK_ASHAMED, TRICK};
        ExteriorTitle = "Paranormal";
        Title = "Encounter";
        CustomSoundFileName = "kv9_sndScream.aiff";
        const std::vector<SimGhost*>& ghosts = House()->GhostArray;
        // The test for an empty list is needed, because std::ranges::min may not be called on an
        // empty range. A haunted house without ghosts gets a random friendliness.
        friendliness = ghosts.empty() ? GetRandomNumber(0, 100)
                                      : std::ranges::min(ghosts, {}, &SimGhost::Att_friendliness)->Att_friendliness;
        // Only a friendliness below 20 admits evil entities. If none is found, the texts speak of
        // "the shape", in step with the spare sentence two lines on.
        entity = DataHub::GetRandomParanormalEncounterForSuperPetAndCanBeEvil(HeroSpecies(),
                                                                              Arg::CanBeEvil{friendliness < 20});
        IntroduceOwner(Texts);
        Texts.Set("someone", "the " + (entity ? entity->Entity : "shape"));
        Say(entity, "A pale shape stood in the hall and looked at <you/me>.");

        static constexpr int LEAST_TERROR[] = {50, 60, 70, 80, 90, 95};  // by danger
        // The greater the danger, the higher the draw starts: at a danger of 3 it starts from 80.
        // A wily hero takes 20 off, except at a danger of 5. A terror of 80 then becomes 60, which
        // lowers the loss of health in Acted() from 3 to 2.
        terror = GetRandomNumber(LEAST_TERROR[Danger()], 101);
        if (Hero().Att_wiliness > 80 && Danger() <= 4) terror -= 20;
        AddBar("Your Terror", terror, BAR_GRAPH_COLOR_SCHEME::ALL_RED);
        Confront(MEEK);
    }

    // Uses the terror that the player saw on the bar, drawn back in Tell(). Here the danger
    // decides whether a weak heart may stop, and not the friendliness as with the house's own
    // ghosts.
    void Acted(const Act& act) override {
        const int provocation =
            React(act, {"Clawing at the air", "Show yourself!", "Who's there?!", "I'll air 'em out", "Get the vacuum"},
                  {"Strong presence", "Just sit still...", "Petrified pet", "Tail between my legs",
                   "Take whatever you want"});
        Suffer({.CanStopAWeakHeart = Danger() >= 3,
                .Health = terror > 90   ? -5
                          : terror > 70 ? -3
                                        : -2,
                .AttackChance = AttackChance(provocation)},
               {"It's nothing... it's nothing", "*Rubs eyes*", "Shadows? Mirrors?", "Am I dreaming?"});
    }

    float AttackChance(int provocation) const {
        // By provocation and danger together, from 1 to 10.
        static constexpr std::pair<int, int> CHANCES[] = {{0, 4},   {5, 14},  {10, 29}, {15, 34}, {20, 39},
                                                          {30, 49}, {40, 59}, {50, 69}, {80, 99}, {90, 99}};
        // A friendlier house leaves only the provocation itself as the percentage, and from 70
        // nothing. Below 40 the table decides: provocation 3 and danger 4 give row 6, a chance
        // between 40 and 59. The smallest sum, 1 + 0, gives row 0 and the largest, 5 + 5, row 9.
        if (friendliness >= 40) return friendliness < 70 ? provocation : 0;
        const auto [least, most] = CHANCES[provocation + Danger() - 1];
        return GetRandomNumber(least, most + 1);
    }

    // The clamp keeps the look-ups in both tables in bounds, whatever the data says. Without an
    // entity there is no danger.
    int Danger() const { return entity ? std::clamp(entity->DangerScore, 0, 5) : 0; }
    Counterpart GetCounterpart() const override {
        if (!entity) return {};
        return {!entity->IsChild, entity->Gender};
    }

    const DataParanormalEncounter* entity = nullptr;
    float friendliness = 0;
    int terror = 0;
};
const Registered<ScenarioParanormalEncounter> paranormalEncounter;

// ---- Something strange, which may lead to more

constexpr OwnAct WHEN_IT_CREAKS[] = {
    {.Id = IGNORE, .Log = "I thought nothing of it.", .Choice = "Think nothing of it"},
    {.Id = HIDE, .Log = "I hid <hiding-place>!", .Choice = "Hide"},
};

class ScenarioParanormalPhenomenon final : public ActCard {
public:
    static constexpr const char* Name = "ScenarioParanormalPhenomenon";
    ScenarioParanormalPhenomenon() : ActCard(Name, {}, WHEN_IT_CREAKS) {}

    // From a hauntedness of 20 this passes without a draw. Below that, a 10 passes about one time
    // in five, and otherwise one ghost with an activeness of 20 is enough.
    static bool ScenarioIsEligibleForRandomPush() {
        return MayBeHaunted() &&
               (Hauntedness() >= 20 || Hauntedness() > GetRandomNumber(0, 50) || HasGhostAsActiveAs(20));
    }
    bool StillFits() override { return House() && ActCard::StillFits(); }

private:
    // A choice of this card's own and not an act, which is why Chosen() has to pick it out.
    enum { INVESTIGATE };

    static float Hauntedness() { return House()->Att_hauntedness; }

    void Tell() override {
        ExteriorTitle = "Paranormal";
        Title = "Phenomena";
        ColorScheme = SCENARIO_COLOR_SCHEME::PARANORMAL;
        CustomSoundFileName = EERIE_SOUND;
        // Stamped even if nothing more comes of it. The encounter that may follow is made
        // directly, without the eligibility check, so this stamp does not hold it back.
        Life->AgeAtLastParanormalExperience = Hero().Age;
        IntroduceOwner(Texts);
        Say(DataHub::GetRandomParanormalPhenomenonForSuperPet(HeroSpecies()), "A door closed by itself.");
        Ask("What will you do?");
        OfferAct(IGNORE);
        Offer(INVESTIGATE, "Investigate");
        OfferAct(HIDE);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        // The other two choices were offered as acts, so the base class takes them.
        if (id != INVESTIGATE) return ActCard::Chosen(id, answers);
        Apply({.Happiness = -3, .Discipline = 4});
        // A wily hero finds more, and so does one in a badly haunted house: 60 and 40 make 100
        // against a draw up to 200, about one time in two. The effects above are taken either way.
        if (Hero().Att_wiliness + Hauntedness() > GetRandomNumber(0, 200)) {
            Log("I decided to investigate.");
            return FollowWith(std::make_shared<ScenarioParanormalEncounter>());
        }
        Log("I investigated but came up with no explanation for the phenomena.");
        Result({"Senses must be off", "It was nothing...", "I sensed something...", "That was weird", "Spooky stuff"},
               "You investigated the phenomena but came up with no explanation.");
    }

    // Hiding costs happiness and discipline but lowers the risk. At a hauntedness of 50 the
    // apparition finds a hidden hero about one time in five, and one who shrugged it off about one
    // in three. If it stays away, only the log tells of the act.
    void Acted(const Act& act) override {
        const bool hides = act.Id == HIDE;
        Log(act.Log);
        Apply(hides ? Effects{.Happiness = -4, .Discipline = -4} : Effects{.Discipline = 2});
        if (Hauntedness() > GetRandomNumber(0, hides ? 250 : 150)) {
            FollowWith(std::make_shared<ScenarioParanormalEncounter>());
        }
    }
};
const Registered<ScenarioParanormalPhenomenon> phenomenon;

}  // namespace
}  // namespace Tavrine
