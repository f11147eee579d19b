#pragma once

#include <span>

#include "core/Types.h"

// What the hero can do to others.
namespace Tavrine {

struct ScenarioSubject;

// ---- Answers to a person or an animal, which many cards share (see ActCard)

enum class ACT {
    ATTACK,
    IGNORE,
    HIDE,
    RUN_AWAY,
    WALK_AWAY,
    GET_HELP,
    SUBMIT,
    FIGHT_BACK,
    SNARL,
    BARK,
    BARE_TEETH,
    JUMP,
    LUNGE,
    URINATE,
    SPRAY,
    HISS,
    SCREECH,
    FLASH,
    VOMIT,
    PUPPY_EYES,
    WHIMPER,
    AVOID_EYES,
    MEOW,
    BRUSH_UP,
    LICK,
    NUZZLE,
    BE_PLAYFUL,
    LOOK_ASHAMED,
    TRICK,
    CUDDLE,
    CUDDLE_IN_VAIN,
    HUMP,
    SNIFF,
    SNIFF_BUTT,
    SNIFF_CROTCH
};

// When an act is on offer.
enum class ACT_CONDITION {
    ALWAYS,
    DOG,
    CAT,
    HOUSEHOLD,
    EVERY_OTHER_TIME,
    MASTERED_TRICK,
    GROWN_ONLY,     // neither is a child or a young animal
    PEOPLE_AROUND,  // and then three times as likely as another act
    RANKED          // the other one is an animal that knows of rank
};

// A row of the table of acts. Its texts are templates about "<someone>".
struct Act {
    ACT Id;
    ACT_CONDITION When;
    int Score;              // from -5, the gravest offense, to 5, which melts every heart
    const char* Choice;     // "Snarl at <him/her>"
    const char* Result;     // "You snarled at <someone>."; empty: no card of its own
    const char* Log;        // "I snarled at <him/her>."
    const char* Offense;    // what a scolding is for: "snarling at <him/her>"
    bool IsAttack = false;  // only on offer toward whom the hero may attack
    int Challenge = 0;      // toward an animal, 1 to 5: what it must back down from, or stand up to
};
Act GetAct(ACT id);
// Animals take some things harder than persons do, and others not at all.
Act GetActTowardAnimal(ACT id);

// The pools from which a card draws one answer each.
extern const std::span<const ACT> IGNORING_ACTS, AGGRESSIVE_ACTS, SUBMISSIVE_ACTS;
extern const std::span<const ACT> SUBMISSIVE_ACTS_WITHOUT_SHAME;    // for a hero that is being praised
extern const std::span<const ACT> AVOIDING_ACTS, CHALLENGING_ACTS;  // toward an animal

// ---- The young are left alone, by every card and menu

bool IsYoung(const ScenarioSubject& someone);  // a person under 18, or an animal under a year
// The hero attacks no child under 5 and none of its own young, and sprays none of them. Whoever offers that asks this
// first; the shared acts have asked already.
bool MayAttack(const ScenarioSubject& someone);
// No blow of its kills a child or a young animal, and none kills while it is under a year itself.
bool MayKill(const ScenarioSubject& someone);

// ---- What the hero chooses from a menu. The numbers choose rows of the tables.

enum class HUMAN_AGGRESSION { SNARL = 0, BARK = 1, JUMP = 2, LUNGE = 3, URINATE = 4, SPRAY = 5, HISS = 6 };

enum class ANIMAL_AGGRESSION { SNARL = 0, BARK = 1, URINATE = 2, SPRAY = 3, HISS = 4 };

// What an attack follows from. ACTIVITY: the player chose it from a menu.
enum class CUSTOM_ATTACK_PERSON_SITUATION {
    ACTIVITY = 0,
    VET_BEFORE_TREATMENT = 1,
    VET_BEFORE_EUTHANASIA = 2,
    VET_BEFORE_FIXING = 3,
    EUTHANASIA_BACK_ROOM = 4,
    POST_DISCIPLINE = 5,
    STREET_ENCOUNTER = 6,
    OWNER_KICKS_HERO_ONTO_STREET = 7,
    WHO_OPENS_DOOR_AFTER_WANDER = 8,
    STREET_PERSON = 9,
    PROSTITUTE = 10,
    POST_CRUELTY = 11,
    POST_PRAISE = 12,
    OWNER_DOING_DRUGS = 13,
    OWNER_CHEAT_LOVER = 14,
    MAIL_CARRIER = 15,
    BURGLAR = 16
};

enum class CUSTOM_ATTACK_ANIMAL_SITUATION {
    ACTIVITY = 0,
    RESPONSE_TO_AGGRESSION = 1,
    RESPONSE_TO_MATE_ATTEMPT = 2,
    RESPONSE_TO_MATE_REJECTION = 3,
    RESPONSE_TO_MATE_ATTEMPT_GAY_MALE = 4,
    RESPONSE_TO_MATE_ATTEMPT_INTERSPECIES = 5,
    RESPONSE_TO_ATTACK = 6,
    JOIN_ATTACK = 7,
    RESPONSE_TO_BEING_KICKED_OFF_STREET = 8,
    RESPONSE_TO_PLAY_ATTEMPT = 9
};

}  // namespace Tavrine
