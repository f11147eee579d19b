/*
 * Holds the shared acts, the pools that cards draw them from and the rules on who may be attacked
 * or killed. GetAct hands out a row as it stands, and GetActTowardAnimal lays a second, smaller
 * table over it. The pools hold only ids: whether an act in them fits the moment follows from its
 * row's condition, which ActCard weighs when it offers choices. The tables are constant, so
 * callers change only their own copies.
 */
#include "scenarios/framework/Acts.h"

#include "core/EnumTables.h"
#include "scenarios/framework/Now.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/AnimalSearch.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using enum ACT;
using enum ACT_CONDITION;

// ActCard fills in "<part>" (of the other one's body), "<hiding-place>", "<trick>", "<doing-trick>", "<rebuff>" and
// "<smell>", and tells being playful by a row of its table.
// clang-format off
constexpr bool AN_ATTACK = true;
// The columns are id, condition, score, choice, result, log, offense and the attack mark. An empty
// result means that Narrate writes the log but shows nothing. Rude acts carry negative scores,
// which ActCard's OffenseOf turns into a gravity, and the attack mark makes an act depend on
// MayAttack.
constexpr Act ACTS[] = {
    {ATTACK, ALWAYS, 0, "Attack <him/her>", "", "", "", AN_ATTACK},

    {IGNORE, ALWAYS, -1, "Ignore <him/her>", "", "I ignored <him/her>.", "ignoring <him/her>"},
    {HIDE, HOUSEHOLD, -2, "Hide from <him/her>", "", "I hid from <him/her> <hiding-place>.",
     "hiding from <him/her> <hiding-place>"},
    {RUN_AWAY, ALWAYS, -1, "Run away from <him/her>", "", "I ran away from <him/her>.", ""},
    {WALK_AWAY, ALWAYS, 0, "Walk away from <him/her>", "", "I walked away from <him/her>.", ""},

    // Other cards tell these.
    {GET_HELP, PEOPLE_AROUND, 0, "Get help", "", "", ""},
    {SUBMIT, RANKED, 0, "Submit to <him/her>", "", "", ""},
    {FIGHT_BACK, ALWAYS, 0, "Fight back", "", "", "", AN_ATTACK},

    {SNARL, DOG, -3, "Snarl at <him/her>", "You snarled at <someone>.", "I snarled at <him/her>.",
     "snarling at <him/her>"},
    {BARK, DOG, -3, "Bark at <him/her>", "You barked at <someone>.", "I barked at <him/her>.", "barking at <him/her>"},
    {BARE_TEETH, DOG, -4, "Bare my teeth at <him/her>", "You flashed your teeth at <someone>.",
     "I flashed my teeth at <him/her>.", "threatening <him/her>"},
    {JUMP, DOG, -4, "Jump on <him/her>", "You jumped on <someone>.", "I jumped on <him/her>.", "jumping on <him/her>"},
    {LUNGE, DOG, -4, "Lunge at <him/her>", "You lunged at <someone>.", "I lunged at <him/her>.",
     "lunging at <him/her>", AN_ATTACK},
    {URINATE, DOG, -5, "Urinate on <him/her>", "You walked up and urinated on <someone-possessive> <part>.",
     "I urinated on <his/her> <part>.", "urinating on <him/her>", AN_ATTACK},
    {SPRAY, CAT, -5, "Spray <him/her>", "You walked up and sprayed <someone> on <his/her> <part>.",
     "I sprayed <him/her> on <his/her> <part>.", "spraying <him/her>", AN_ATTACK},
    {HISS, CAT, -3, "Hiss at <him/her>", "You hissed at <someone>.", "I hissed at <him/her>.", "hissing at <him/her>"},
    {SCREECH, CAT, -3, "Screech at <him/her>", "You screeched at <someone>.", "I screeched at <him/her>.",
     "screeching at <him/her>"},
    {FLASH, GROWN_ONLY, -4, "Flash my butt at <him/her>", "You turned your back end on <someone>.",
     "I turned my back end on <him/her>.", "disrespecting <him/her>"},
    {VOMIT, EVERY_OTHER_TIME, -4, "Vomit on <him/her>", "You vomited on <someone-possessive> <part>.",
     "I vomited on <his/her> <part>.", "vomiting on <him/her>", AN_ATTACK},

    {PUPPY_EYES, DOG, 3, "Give <him/her> puppy dog eyes", "", "I gave <him/her> puppy dog eyes.", ""},
    {WHIMPER, DOG, 1, "Whimper at <him/her>", "", "I whimpered at <him/her>.", ""},
    {AVOID_EYES, DOG, 0, "Avoid eye contact with <him/her>", "", "I avoided <his/her> gaze.", ""},
    {MEOW, CAT, 1, "Meow at <him/her>", "", "I meowed at <him/her>.", ""},
    {BRUSH_UP, CAT, 1, "Brush up against <his/her> leg", "", "I brushed up against <him/her>.", ""},
    {LICK, ALWAYS, 3, "Lick <him/her>", "You licked <someone-possessive> <part>.", "I licked <his/her> <part>.", ""},
    {NUZZLE, ALWAYS, 3, "Nuzzle up to <him/her>", "You nuzzled up against <someone-possessive> <part>.",
     "I nuzzled up against <his/her> <part>.", ""},
    {BE_PLAYFUL, ALWAYS, 3, "Be playful with <him/her>", "You played with <someone>.", "I played with <him/her>.", ""},
    {LOOK_ASHAMED, ALWAYS, 1, "Look ashamedly at <him/her>", "", "I stared at <him/her> in shame.", ""},
    // The trick's difficulty is added to its score.
    {TRICK, MASTERED_TRICK, 1, "Do my \"<trick>\" trick for <him/her>", "You showed off for <someone> by <doing-trick>.",
     "I showed off for <him/her> by <doing-trick>.", ""},

    // In no pool: cards offer these by name. Somebody cold turns a cuddle into the row below it.
    {CUDDLE, ALWAYS, 4, "Cuddle with <him/her>", "You cuddled with <someone>.", "I cuddled with <him/her>.", ""},
    {CUDDLE_IN_VAIN, ALWAYS, 0, "", "You tried to cuddle with <someone> but <he/she> <rebuff>.",
     "I tried to cuddle with <him/her> but <he/she> <rebuff>.", ""},
    {HUMP, GROWN_ONLY, -2, "Hump <him/her>", "You humped <someone-possessive> leg!", "I humped <his/her> leg.",
     "humping <his/her> leg"},
    // The plain sniff stands in for the two below it.
    {SNIFF, ALWAYS, -1, "Sniff <him/her>", "You sniffed <someone>.\n\n<He/She> smelled like <smell>.",
     "I sniffed <him/her>. <He/She> smelled like <smell>.", "sniffing <him/her>"},
    {SNIFF_BUTT, GROWN_ONLY, -1, "Sniff <his/her> butt",
     "You sniffed <someone-possessive> butt.\n\n<He/She> smelled like <smell>.",
     "I sniffed <his/her> butt. <He/She> smelled like <smell>.", "sniffing <his/her> butt"},
    {SNIFF_CROTCH, GROWN_ONLY, -1, "Sniff <his/her> crotch",
     "You sniffed <someone-possessive> crotch.\n\n<He/She> smelled like <smell>.",
     "I sniffed <his/her> crotch. <He/She> smelled like <smell>.", "sniffing <his/her> crotch"},
};
// clang-format on

constexpr struct {
    // Only score and challenge differ toward animals; condition and texts still come from ACTS, so
    // FLASH stays GROWN_ONLY here too. Acts without a row, such as JUMP and LUNGE, keep their
    // score from ACTS.
    ACT Id;
    int Score, Challenge;
} TOWARD_ANIMALS[] = {
    {ATTACK, -5, 0},     {IGNORE, 0, 1},   {WALK_AWAY, 0, 2}, {SNARL, -2, 3}, {BARK, -2, 3},    {HISS, -3, 3},
    {BARE_TEETH, -4, 4}, {SCREECH, -3, 4}, {FLASH, -3, 4},    {VOMIT, -5, 4}, {URINATE, -6, 5}, {SPRAY, -6, 5},
};

// GET_HELP has three tickets when people are around. In a household with people, a first draw has
// 1 + 1 + 1 + 3 = 6 tickets, so half of them call for help.
constexpr ACT AVOIDING[] = {IGNORE, HIDE, WALK_AWAY, GET_HELP};
// The aggressive acts without JUMP and LUNGE. Each of these has a row with its challenge in
// TOWARD_ANIMALS, so an act added here needs one there as well.
constexpr ACT CHALLENGING[] = {SNARL, BARK, BARE_TEETH, URINATE, SPRAY, HISS, SCREECH, FLASH, VOMIT};
// None of these has a result text, so by the shared table they only reach the log. HIDE drops out
// away from a household, while the other two fit anywhere.
constexpr ACT IGNORING[] = {IGNORE, HIDE, RUN_AWAY};
// Dogs and cats share this pool, and the conditions sort out the rest. It can run short: a cat
// facing somebody young whom it may not attack is left with HISS and SCREECH, so FillUpFrom stops
// at fewer than four choices.
constexpr ACT AGGRESSIVE[] = {SNARL, BARK, BARE_TEETH, JUMP, LUNGE, URINATE, SPRAY, HISS, SCREECH, FLASH, VOMIT};
// No score here is below zero. A known trick can dominate the draw: with difficulty 4 it holds 5
// tickets against 7 for a dog's other acts, so it comes up 5 times in 12.
constexpr ACT SUBMISSIVE[] = {PUPPY_EYES, WHIMPER, AVOID_EYES, MEOW,         BRUSH_UP,
                              LICK,       NUZZLE,  BE_PLAYFUL, LOOK_ASHAMED, TRICK};
// The submissive acts without AVOID_EYES and LOOK_ASHAMED. It is a list of its own, so a new
// submissive act has to be added to both where it fits.
constexpr ACT UNASHAMED[] = {PUPPY_EYES, WHIMPER, MEOW, BRUSH_UP, LICK, NUZZLE, BE_PLAYFUL, TRICK};

}  // namespace

// The spans view the arrays above without copying them. Those last as long as the program, so
// cards may keep the spans, and a longer array lengthens its span by itself.
const std::span<const ACT> IGNORING_ACTS = IGNORING, AGGRESSIVE_ACTS = AGGRESSIVE, SUBMISSIVE_ACTS = SUBMISSIVE;
const std::span<const ACT> SUBMISSIVE_ACTS_WITHOUT_SHAME = UNASHAMED;
const std::span<const ACT> AVOIDING_ACTS = AVOIDING, CHALLENGING_ACTS = CHALLENGING;

// Returns a copy, which is what lets ActCard add a trick's difficulty or put in a card's own texts
// without touching the table.
Act GetAct(ACT id) {
    return RowIn<ACTS>(id);
}

// Starts from the shared row and replaces two numbers if the act is listed: SNARL goes from -3 to
// -2 with a challenge of 3, while LICK comes back with its 3 unchanged.
Act GetActTowardAnimal(ACT id) {
    Act act = GetAct(id);
    for (const auto& row : TOWARD_ANIMALS) {
        if (row.Id != id) continue;
        act.Score = row.Score;
        act.Challenge = row.Challenge;
    }
    return act;
}

// The person is looked at first, and without one the animal is used unchecked, so the subject must
// hold one of the two.
bool IsYoung(const ScenarioSubject& someone) {
    return someone.Person ? someone.Person->Age < ADULT_AGE : !someone.Animal->IsGrownUp();
}

// People are spared below 5, not below ADULT_AGE as in IsYoung. Among animals only the hero's own
// young are spared, so somebody else's young may be attacked. TicketsFor asks this for acts with
// the attack mark.
bool MayAttack(const ScenarioSubject& someone) {
    return someone.Person ? someone.Person->Age >= 5 : !IsHerosYoung(someone.Animal);
}

// Stricter than MayAttack: both sides must be grown up. A person of 5 may be attacked but not
// killed, and a hero that is still young can't kill at all.
bool MayKill(const ScenarioSubject& someone) {
    return !IsYoung(someone) && Now::Hero().IsGrownUp();
}

}  // namespace Tavrine
