// Whom the hero meets at the gate, in the street and on a walk.
#include <algorithm>

#include "content/DogsAndCats.h"
#include "content/HabitatMoves.h"
#include "content/People.h"
#include "content/SmallPets.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/DataCountry.h"
#include "data/OutOfPlace.h"
#include "data/WordInUse.h"
#include "emoji/CardEmoji.h"
#include "scenarios/framework/ActCard.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::AddIndefiniteArticleToString;
using GameReference::CapitalizeString;
using GameReference::GetRandomNumber;
using enum ACT;

// None of these cards comes twice in a year.
bool IsDue(const char* card) {
    // The test is strict: a card shown at one age-up is not due again until more than three
    // further age-ups have passed.
    return Now::Life().AgeUpsSinceScenario(card) > 3;
}

// Only the house and the street count here. In another habitat this is false however long ago the
// card came, so there such a card can reach the hero only through the constructor that takes a
// walker.
bool IsDueOutdoors(const char* card) {
    return (Now::IsAt(HABITAT::HOUSEHOLD) || Now::IsAt(HABITAT::STREET)) && IsDue(card);
}

// Gives "<outdoors>" its words: where the hero happens to be, or with whom.
void SetTheScene(BracketParser& texts, const SimPerson* walker, bool isForGrownUps = false) {
    // A walker settles the scene alone, so no circumstance is drawn and the hero's habitat is not
    // looked at. The words for "<outdoors>" themselves hold "<walker>", which is why the walker
    // has to be introduced to the same texts.
    if (walker) {
        texts.Set("outdoors", "while on the walk with <walker>");
        texts.Introduce("walker", *walker);
        return;
    }
    // The draw depends on species and habitat. A scene for grown-ups asks for a circumstance
    // without children, the reverse of the flag that is passed in. The draw may give null, hence
    // the plain words below.
    const auto* where =
        DataHub::GetRandomCircumstanceOutdoor(Now::Hero().PetType()->SuperPetType, Now::Home().HabitatType,
                                              Arg::HasEncounter{true}, Arg::HasChild{!isForGrownUps});
    texts.Set("outdoors", where ? where->Snippet : "out in the open");
}

// Somebody who has only just met the hero may still have a word for it.
class PasserByCard : public ActCard {
protected:
    using ActCard::ActCard;

    // `speaker` is how the log calls them.
    void Call(const std::string& words, Titles titles, const std::string& speaker = "<someone>") {
        // "<words>" has to be set first, because both the news and the log line are built on it.
        // The news addresses the player as "you", the log speaks as "me", and `speaker` changes
        // the log alone.
        Texts.Set("words", words);
        FollowWithNews(titles, "<someone> called you <words>!");
        Log(speaker + " called me <words>!");
    }

    // The insult is drawn once and kept, so the achievement is judged on the very words that the
    // hero then hears. With no insult to be had the result is "names", which still makes a
    // sentence: "called you names!"
    std::string DrawInsult() {
        const std::string insult = Phrase("<insult>");
        if (DataHub::FLEABISCUIT.IsIn(insult)) Earn("acFleabiscuit");
        return insult.empty() ? "names" : insult;
    }
};

// Shared by the mail carrier's table and the strangers' table. The pronoun tokens let one row
// serve whoever the card is about.
constexpr OwnAct PAY_NO_ATTENTION = {
    .Id = IGNORE, .Log = "I paid <him/her> no attention.", .Offense = "", .Choice = "Pay <him/her> no attention"};

// ---- The mail carrier

constexpr OwnAct TOWARD_THE_MAIL[] = {
    PAY_NO_ATTENTION,
    {.Id = SNARL, .Offense = "snarling at <carrier>"},
    {.Id = BARK, .Score = -2, .Offense = "barking at <carrier>"},
    {.Id = BARE_TEETH, .Score = -3, .Offense = "trying to intimidate <carrier>"},
    {.Id = JUMP, .Offense = "jumping on <carrier>"},
    {.Id = LUNGE, .Offense = "lunging at <carrier>"},
    {.Id = URINATE, .Offense = "urinating on <carrier>"},
    {.Id = FLASH, .Offense = "trying to intimidate <carrier>"},
    {.Id = VOMIT, .Offense = "vomiting on <carrier>"},
};

// For dogs only. The city has one carrier, who never forgets.
class ScenarioEncounterMailCarrier final : public PasserByCard {
public:
    static constexpr const char* Name = "ScenarioEncounterMailCarrier";
    // The carrier may be null here, since the card can be made without the eligibility check.
    // StillFits() turns such a card down before the carrier is used.
    ScenarioEncounterMailCarrier() : PasserByCard(Name, CitysCarrier(), TOWARD_THE_MAIL) {}

    // The null test has to stand first, as the rest of the line reads the carrier. The odds depend
    // on where the hero lives: a house nearly always passes the draw, the street about half the
    // time, other habitats about a quarter. Unlike the cards further down, this one is not
    // confined to house and street.
    static bool ScenarioIsEligibleForRandomPush() {
        const SimPerson* carrier = CitysCarrier();
        if (!carrier || !carrier->Alive || Now::Hero().PetType()->SuperPetType != SUPER_PET_TYPE::DOG) return false;
        const int chance = Now::IsAt(HABITAT::HOUSEHOLD) ? 100 : Now::IsAt(HABITAT::STREET) ? 50 : 25;
        return GetRandomNumber(0, 100) < chance && IsDue(Name);
    }
    // Carrier() dereferences the subject without a test, and Tell() and Acted() both rely on it,
    // so a card without a person has to be refused here.
    bool StillFits() override { return Subject().Person && PasserByCard::StillFits(); }

private:
    static SimPerson* CitysCarrier() { return Now::City().MailCarrierPerson; }
    SimPerson& Carrier() const { return *Subject().Person; }
    // An age of -1 stands for "never upset". No time limit is tested, so an old upset weighs as
    // much as a fresh one. Offend() also adds this bool as a number, where a grudge counts for 1.
    bool HasGrudge() const { return Carrier().HeroAgeAtLastMadeUpset != -1; }

    void Tell() override {
        static constexpr ACT FRIENDLY[] = {PUPPY_EYES, WHIMPER, LICK, NUZZLE, LOOK_ASHAMED};
        Title = CapitalizeString(GameReference::GetMailCarrierString());
        Texts.Set("carrier", "the " + GameReference::GetMailCarrierString());
        if (Now::IsAt(HABITAT::STREET)) {
            Say("<someone> is walking down your street on <his/her> way to deliver mail.",
                "I observed <someone> walk by.");
        } else {
            // A household's name takes "the " before it; other habitats are named as they are. The
            // street has no address at all and so has its own text above.
            Texts.Set("address", (Now::IsAt(HABITAT::HOUSEHOLD) ? "the " : "") + Home().Name);
            Say("<someone> has arrived to deliver some mail to <address>.",
                "<someone> stopped by to deliver some mail.");
        }
        Show("<he/she> smells like " +
             Carrier().GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(true, true) + ".");
        AddBar("Relationship", Carrier().HeroRelationshipStrength);
        Ask("What will you do?");
        OfferAct(ATTACK);
        OfferAct(IGNORE);
        OfferOneOf(AGGRESSIVE_ACTS);
        OfferOneOf(FRIENDLY);
    }

    // An attack is handed over whole to another card, with no effects applied here. Otherwise the
    // sign of the score decides, and a score of zero counts as friendly.
    void Acted(const Act& act) override {
        if (act.Id == ATTACK) {
            return FollowWith(CustomAttackOnPerson(Carrier(), CUSTOM_ATTACK_PERSON_SITUATION::MAIL_CARRIER));
        }
        act.Score < 0 ? Offend(act) : Befriend(act);
    }

    void Offend(const Act& act) {
        Narrate(act, {"Back off the property", "I WILL attack", "Try me. Go ahead.", "You don't want this",
                      "You should know better"});
        // Two measures of the same act. `felt` is the carrier's own adjusted view and drives the
        // effects, with the loss of relationship held to 4. `offense` is the plain score, plus 1
        // for a grudge, up to 5, and decides who reacts. A score of -2 gives an offense of 2, or 3
        // with a grudge.
        const int felt = Carrier().GetAdjustedOffenseScore(-act.Score);
        const int offense = std::min(-act.Score + HasGrudge(), 5);
        Apply({.Discipline = -felt, .Karma = -felt, .Someone = -std::min(felt, 4)});

        // A family expects a little of this from its dog.
        const int scandal = offense - Now::IsAt(HABITAT::HOUSEHOLD);
        // At home the offense must reach 5 before somebody is called to discipline the hero;
        // elsewhere 4 is enough. A score of -3 with a grudge makes 4: at home the scandal is 3 and
        // nothing comes of it, in another habitat it is 4 and the hero must answer. In the street
        // nobody is asked.
        if (scandal >= 4 && !Now::IsAt(HABITAT::STREET)) {
            AnswerTo(Home().GetMainDisciplinarianHuman(), scandal, act.Offense);
        }
        // The relationship is read after the effects above were applied. A bad relationship or a
        // grudge makes the insult certain; otherwise the odds grow with the offense. An offense of
        // 3 is a draw up to 6 that must fall below 3, about one in two.
        if (Carrier().HeroRelationshipStrength < 1 || GetRandomNumber(0, offense + 3) < offense || HasGrudge()) {
            Call(DrawInsult(),
                 {"Come again?!", "Oh hell nah", "Watch your tongue!", "Slick-mouthed carrier", "Horrible service"},
                 "<he/she>");
            // The age is noted only when an insult was really spoken. An unanswered offense of 2
            // or more shows that the carrier ignored the hero, and a smaller one passes without a
            // reaction.
            Carrier().HeroAgeAtLastInsultInbound = Hero().Age;
        } else if (offense >= 2) {
            BeIgnored({"Must be busy", "Why in such a hurry?", "Didn't even notice me"});
        }
    }

    // Good manners pay in discipline and karma whether or not the carrier cares for them.
    // Happiness and relationship come on top, and with a grudge they take a score of at least 2.
    void Befriend(const Act& act) {
        Narrate(act, {"We can be friends", "Got any treats tho?", "See you next week!", "Delivered with a smile",
                      "They get a bad rep"});
        Apply({.Discipline = 1, .Karma = 1});
        // A look is not enough against a grudge.
        if (act.Score > 1 || !HasGrudge()) {
            Apply({.Happiness = act.Score, .Someone = act.Score});
            // These limits are tested after the gain just applied. Forgiveness takes a
            // relationship above 35 and a kindness above 50, and it shows only at home, where a
            // card of praise follows.
            const bool forgives = HasGrudge() && Carrier().HeroRelationshipStrength > 35 && Carrier().Att_kindness > 50;
            if (forgives && Now::IsAt(HABITAT::HOUSEHOLD)) {
                FollowWith(ScenarioRegistry::Make("ScenarioHumanPraiseInbound", &Carrier()));
            }
        }
        // Asked even when the act won nothing, so a hero on poor terms learns that the effort fell
        // flat. The limit lies well below the 35 that praise takes, which keeps the two answers
        // apart.
        if (Carrier().HeroRelationshipStrength < 25) {
            BeIgnored({"You deserve the hate", "Hmph forget you", "Where did that get me?", "So much for manners",
                       "Getting mean next time"});
        }
    }
};
const Registered<ScenarioEncounterMailCarrier> mailCarrier;

// ---- Strangers

constexpr OwnAct TOWARD_STRANGERS[] = {
    PAY_NO_ATTENTION,
    {.Id = LUNGE,
     .Result = "You lunged at <someone>!",
     .Log = "I lunged at <someone>!",
     .Offense = "lunging at <a-stranger>",
     .When = ACT_CONDITION::ALWAYS},
    {.Id = SNIFF, .Offense = "sniffing <a-stranger>"},
    {.Id = SNIFF_CROTCH, .Offense = "sniffing <whose> crotch"},
};

// clang-format off
constexpr struct Approach {
    // StrangerCard::Acted() looks up its row here by the act's id. Attacking has no row because
    // Acted() leaves before the look-up. A new act offered in AskWhatNow() needs a row of its own.
    ACT Id;
    // The compliment is drawn only once the insult has failed. Taken as plain percentages, a lick
    // is insulted about 3 times in 100 and praised in half of the remaining 97.
    int Rudeness, Charm;  // the odds of an insult, and else of a compliment
    Effects Does;
    // Matters only on a walk. Above zero it makes the walker deal with the act in place of the
    // stranger; at zero the stranger answers as usual.
    int Offense = 0;  // to whoever holds the leash
} APPROACHES[] = {
    {LUNGE,        50,  0, {.Discipline = -3, .Karma = -3}, 4},
    {IGNORE,       10, 10, {}},
    {SNIFF,        15, 15, {.Discipline = -1}, 1},
    {SNIFF_CROTCH, 15, 15, {.Discipline = -1}, 1},
    {PUPPY_EYES,    0, 40, {.Karma = 1}},
    {WHIMPER,       0, 30, {}},
    {MEOW,          0, 40, {.Karma = 1}},
    {BRUSH_UP,      0, 50, {.Karma = 1}},
    {LICK,          3, 50, {.Karma = 2}},
    {NUZZLE,        0, 60, {.Karma = 2}},
    {LOOK_ASHAMED,  0, 30, {}},
};
// clang-format on

// Somebody in the street who is nobody in the life. On a walk the card is made for whoever walks the hero.
class StrangerCard : public PasserByCard {
protected:
    // The titles of the results.
    struct Tone {
        Titles Lunge, SniffCrotch, Lick, Nuzzle, Insult, Compliment;
    };
    // The subject stays empty, since no person in the life stands behind a stranger; Meet()
    // supplies the words instead. A null `walker` means that the hero is out alone.
    StrangerCard(const char* className, SimPerson* walker, const Tone& tone)
        : PasserByCard(className, {}, TOWARD_STRANGERS), walker(walker), tone(tone) {}

    struct Stranger {
        std::string Description;  // "clown"
        GENDER Gender = GENDER::MALE;
        int Age = 0;
        bool IsForGrownUps = false;  // is never met among children
    } stranger;

    // Texts may now speak of the stranger as "<someone>" or "<a-stranger>".
    void Meet(Stranger who) {
        // `who` has been moved from after this line, so everything below has to read the member.
        // The member also outlives Tell(): Acted() and Attack() need the same stranger later.
        stranger = std::move(who);
        ExteriorTitle = "Encounter";
        Title = Portraits::Heading(stranger.Description);
        SetTheScene(Texts, walker, stranger.IsForGrownUps);
        CallSubject("the " + stranger.Description);
        Texts.Set("a-stranger", AddIndefiniteArticleToString(stranger.Description));
        // The smell is worked out when a text asks for it and not at the meeting. The lambda holds
        // `this`, so these texts must not be used after the card is gone.
        Texts.SetWhenAsked("smell", [this] { return Smell(); });
        Texts.Gender = stranger.Gender;
    }

    // The harsh choice depends on the home: a house dog or cat may lunge, a street one may attack,
    // and in other habitats neither is offered. Ignoring and one friendly act are offered
    // everywhere, the crotch to dogs alone.
    void AskWhatNow() {
        static constexpr ACT FRIENDLY[] = {PUPPY_EYES, WHIMPER, MEOW, BRUSH_UP, LICK, NUZZLE, LOOK_ASHAMED};
        Ask("What will you do?");
        if (Now::IsAt(HABITAT::HOUSEHOLD)) OfferAct(LUNGE);
        if (Now::IsAt(HABITAT::STREET)) OfferAct(ATTACK);
        OfferAct(IGNORE);
        if (HeroSpecies() == SUPER_PET_TYPE::DOG) OfferAct(SNIFF_CROTCH);
        OfferOneOf(FRIENDLY);
    }

    // A hero without a walker counts as being among grown-ups. A walker below ADULT_AGE rules that
    // out, whatever the stranger's age.
    bool IsAmongGrownUps() const { return !walker || walker->Age >= ADULT_AGE; }

    // The card that follows when the hero attacks. It is asked for after Tell(), so it may build
    // on the stranger met there.
    virtual std::shared_ptr<Scenario> Attack() const = 0;
    virtual bool Insults(int rudeness) const { return GetRandomNumber(0, 100) < rudeness; }
    virtual bool Compliments(int charm) const { return GetRandomNumber(0, 100) < charm; }

    SimPerson* const walker;

private:
    // A grown stranger still does not count as an adult here while a child holds the leash.
    Counterpart GetCounterpart() const override {
        return {stranger.Age >= ADULT_AGE && IsAmongGrownUps(), stranger.Gender};
    }

    // The effects and the narration come first, then at most one reaction. On a walk a lunge has
    // an offense of 4, so the walker answers and the stranger is not heard. Alone, the same lunge
    // goes to the insult draw, and its charm of 0 leaves no room for praise.
    void Acted(const Act& act) override {
        if (act.Id == ATTACK) return FollowWith(Attack());
        const Approach approach = RowFor(APPROACHES, act);
        Apply(approach.Does);
        Narrate(act, TitlesFor(act.Id));
        if (act.Id == SNIFF_CROTCH && DataHub::SWEAT.IsIn(Phrase("<smell>"))) Earn("acSniffCrotch");

        if (walker && approach.Offense > 0) {
            AnswerTo(walker, approach.Offense, act.Offense);
        } else if (Insults(approach.Rudeness)) {
            Apply({.Happiness = -3});
            Call(DrawInsult(), tone.Insult);
        } else if (Compliments(approach.Charm)) {
            Apply({.Happiness = 3});
            Call(Phrase("<compliment>"), tone.Compliment);
        }
    }

    // Only sniffs, lunges and licks have titles of their own. The remaining acts, ignoring among
    // them, share the titles for nuzzling, so those have to suit more than a nuzzle.
    Titles TitlesFor(ACT id) const {
        static constexpr Titles PLAIN_SNIFF = {"Lemme get a whiff", "Identifying..."};
        if (id == SNIFF) return PLAIN_SNIFF;
        if (id == SNIFF_CROTCH) return tone.SniffCrotch;
        return id == LUNGE ? tone.Lunge : id == LICK ? tone.Lick : tone.Nuzzle;
    }

    // The draw follows the hero's species and the stranger's age and gender, and may find nothing.
    // The row itself says whether its name takes an article.
    std::string Smell() {
        const auto* row = DataHub::GetRandomSmellDetectedBySuperPetForHumanOfAgeAndGender(
            HeroSpecies(), Arg::Age{stranger.Age}, stranger.Gender);
        if (!row) return "the street";
        return row->IndefiniteArticle ? AddIndefiniteArticleToString(Phrase(row->Name)) : Phrase(row->Name);
    }

    // Held by reference, so the Tone has to outlive the card. Both cards below pass a static one.
    const Tone& tone;
};

class ScenarioEncounterStreetPerson final : public StrangerCard {
public:
    static constexpr const char* Name = "ScenarioEncounterStreetPerson";
    // Two ways in: this one for a card that comes by chance, the next for an encounter on a walk,
    // with whoever leads the hero.
    ScenarioEncounterStreetPerson() : StrangerCard(Name, nullptr, TONE) {}
    explicit ScenarioEncounterStreetPerson(SimPerson& walker) : StrangerCard(Name, &walker, TONE) {}

    static bool ScenarioIsEligibleForRandomPush() { return IsDueOutdoors(Name); }

private:
    static const Tone TONE;

    void Tell() override {
        // Static because `row` goes on pointing at it after Tell() has returned.
        static const DataStreetPerson ANYBODY = {.DescriptionString = "stranger", .MoneyScore = 2, .Age = 40};
        row = DataHub::GetRandomStreetPersonAndMustBeInNeed(Arg::MustBeInNeed{false});
        if (!row) row = &ANYBODY;
        // The gender is drawn once and kept in the stranger, so a later attack meets the same
        // person as the texts describe.
        Meet({row->DescriptionString, row->DrawGender(), row->Age});
        // Has to follow Meet(), which gives "<someone>" its words. The offense of sniffing the
        // crotch is worded with this token.
        Texts.Set("whose", Phrase("<someone-possessive>"));
        Say("<outdoors>, you encounter <a-stranger> trying to pet you.", "<a-stranger> tried to pet me.");
        AskWhatNow();
    }

    // Needs Tell() to have run, as `row` is null until then.
    std::shared_ptr<Scenario> Attack() const override {
        return CustomAttackOnStreetPerson(*row, stranger.Gender, walker);
    }

    // The more somebody likes a quarrel, the sooner they insult and the less they praise.
    bool Insults(int rudeness) const override {
        // Two draws must both succeed. The first runs to 50 and so doubles the odds in the table:
        // a sniff's 15 becomes about 30 in 100, and a lunge's 50 nearly certain. The second lets
        // the person's temper cut them down again: with a score of 2, draws of 0 to 2 pass.
        return GetRandomNumber(0, 50) < rudeness && GetRandomNumber(0, 5) <= row->ConfrontationScore;
    }
    // The mirror image of the insult. At a confrontation score of 0 the second draw cannot fail
    // and the odds stay whole; each point above that takes some away.
    bool Compliments(int charm) const override {
        return StrangerCard::Compliments(charm) && GetRandomNumber(0, 5) >= row->ConfrontationScore;
    }

    const DataStreetPerson* row = nullptr;
};
const StrangerCard::Tone ScenarioEncounterStreetPerson::TONE = {
    .Lunge = {"Full speed ahead", "With the quickness", "I'm goin' in!", "Silly human", "Here's a lesson"},
    .SniffCrotch = {"Something's fishy here", "Lemme get a whiff", "Nose to the groinstone", "Identifying..."},
    .Lick = {"Tongue on cheek", "A tad sour-", "Needs more seasoning", "Great to see ya!"},
    .Nuzzle = {"A nice nuzzle", "Some light affection", "Nuzzled up", "Got any food? :)", "Pets please"},
    .Insult = {"Say it to my face", "You got gall!", "Look who's talking", "Fire with fire"},
    .Compliment = {"Hehe :*", "Where's the treat?", "Put on a show", "Chin up, tail up", "Phase one: Complete"},
};
const Registered<ScenarioEncounterStreetPerson> streetPerson;

// Never before a young animal or a child.
class ScenarioEncounterProstitute final : public StrangerCard {
public:
    static constexpr const char* Name = "ScenarioEncounterProstitute";
    ScenarioEncounterProstitute() : StrangerCard(Name, nullptr, TONE) {}
    explicit ScenarioEncounterProstitute(SimPerson& walker) : StrangerCard(Name, &walker, TONE) {}

    static bool ScenarioIsEligibleForRandomPush() { return MayBeMet() && IsDueOutdoors(Name); }
    // The check for a chance push knows of no walker, so the walker's age can only be tested here.
    // The hero's own conditions are asked again as well.
    bool StillFits() override { return MayBeMet() && IsAmongGrownUps() && StrangerCard::StillFits(); }

private:
    static bool MayBeMet() { return Now::Hero().IsGrownUp() && !OutOfPlace::IsText("escort"); }

    static const Tone TONE;

    void Tell() override {
        // Draws of 0 to 2 give a woman and higher ones a man, so women are met more often.
        const GENDER gender = GetRandomNumber(0, 4) < 3 ? GENDER::FEMALE : GENDER::MALE;
        // The age is fixed at 25. The last value marks the stranger as one for grown-ups, which
        // makes SetTheScene() ask for a circumstance without children.
        Meet({DataHub::GetRandomProstituteTermForGender(gender), gender, 25, true});
        // Built on "<a-stranger>", which Meet() has just set, so this line cannot move above it.
        Texts.Set("whose", GameReference::AddPossessionToNameString(Phrase("<a-stranger>")));
        // The pronoun in the action is filled with a token and not with a word, so one action
        // reads as "you" on the card and as "me" in the log.
        Texts.Set("at-work", FillPronoun(DataHub::GetRandomProstituteAction(), "<you/me>"));
        Say("<outdoors>, you observe <a-stranger> <at-work>.", "I observed <a-stranger> <at-work>.");
        AskWhatNow();
    }

    std::shared_ptr<Scenario> Attack() const override {
        return CustomAttackOnLover(stranger.Gender, stranger.Description, walker);
    }
};
const StrangerCard::Tone ScenarioEncounterProstitute::TONE = {
    .Lunge = {"My corner!", "Wrong part of town", "This is my turf", "Time to clock out", "Loose bills went soaring"},
    .SniffCrotch = {"2,348 different scents...", "Be careful now", "There's a subtle sting", "The scent that sent me",
                    "Is that the mayor?"},
    .Lick = {"Contact high", "Tastes like pennies", "Mostly makeup", "Rain, with a little rouge"},
    .Nuzzle = {"Paw in the door", "Nobody pays me either", "A slow night", "Cold hands, warm coat", "Night shift"},
    .Insult = {"I'm chasing customers off", "Dumb stray human!", "Where's your manager?"},
    .Compliment = {"I knew I liked you", "Good karma to you", "You deserve better!", "You charge for that?",
                   "Good in everyone"},
};
const Registered<ScenarioEncounterProstitute> prostitute;

// ---- Wild animals

class ScenarioEncounterAnimal final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioEncounterAnimal";
    ScenarioEncounterAnimal() : HomeCard(Name) {}
    explicit ScenarioEncounterAnimal(SimPerson& walker) : HomeCard(Name), walker(&walker) {}

    static bool ScenarioIsEligibleForRandomPush() { return IsDueOutdoors(Name); }
    // Safe to ask before Tell(), because `animal` starts out at the pigeon and is not left null.
    std::string EmojiString() const override { return EmojiHub::EmojiForAnimal(*animal); }

private:
    enum { LUNGE_AT, MARK, FLEE, PAY_NO_HEED, LOOK_AWAY, RETREAT };
    static inline const DataAnimal PIGEON = {
        .Animal = "pigeon", .DangerScore = 1, .AggressionScore = 1, .AttackString = "pecked"};

    void Tell() override {
        animal = DataHub::GetRandomAnimalForContinent(City().Country()->Continent);
        if (!animal) animal = &PIGEON;
        ExteriorTitle = "Encounter";
        Title = CapitalizeString(animal->Animal);
        SetTheScene(Texts, walker);
        CallSubject("the " + animal->Animal);
        Texts.Set("an-animal", AddIndefiniteArticleToString(animal->Animal));
        Say("<outdoors>, you encounter <an-animal>.", "<outdoors>, I encountered <an-animal>.");

        Ask("What will you do?");
        Offer(LUNGE_AT, "Lunge at it");
        Offer(PAY_NO_HEED, "Pay it no attention");
        // With a walker there are arms to jump into. Without one, only a hero at home may look
        // away; in other habitats this place in the list stays empty.
        if (walker)
            Offer(FLEE, "Jump into " + GameReference::AddPossessionToNameString(walker->ShortName()) + " arms");
        else if (Now::IsAt(HABITAT::HOUSEHOLD))
            Offer(LOOK_AWAY, "Try to avoid eye contact");
        // One id serves both species. Chosen() asks for the species again to find the matching
        // words.
        Offer(MARK, IsCat() ? "Spray it" : "Urinate on it");
        if (Now::IsAt(HABITAT::STREET)) Offer(RETREAT, "Retreat slowly");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        switch (id) {
            case LUNGE_AT:
                return Provoke("lunged at", "lunging at", -3,
                               {"Show 'em who's boss", "Check yourself", "Watch yourself now!", "You lookin' at me?",
                                "It's on sight"});
            case MARK:
                return IsCat()
                           ? Provoke("sprayed", "spraying", -5,
                                     {"Crop dusting", "Sprayed on sight", "A little perfume-", "Branded", "Take this!"})
                           : Provoke(
                                 "urinated on", "urinating on", -5,
                                 {"Pissed off", "Urine trouble", "Pet peeve", "Make it rain", "Today: Heavy showers"});
            case FLEE:
                return Flee();
            case PAY_NO_HEED:
                return KeepCalm("I paid it no attention.");
            case LOOK_AWAY:
                return KeepCalm("I tried to avoid eye contact with it.");
            case RETREAT:
                return KeepCalm("I retreated carefully.");
        }
    }

    // `did` goes into the result and the log, `doing` into the complaint to the walker. Respect is
    // earned only from an animal with a danger of 2 or more, and by as much as that danger.
    void Provoke(const std::string& did, const std::string& doing, int karma, Titles titles) {
        const bool isDangerous = animal->DangerScore >= 2;
        Apply({.Discipline = -3, .Karma = karma});
        if (isDangerous) Apply({.Respect = animal->DangerScore});
        Result(titles, "You " + did + " <someone>!");
        Log("I " + did + " <someone>!");
        // The order matters: BeStruck() has heavy effects and may run only if the animal does
        // strike. It says true for death or rabies, and then the hero is spared the scolding.
        const bool isPunishedEnough = Strikes(5) && BeStruck();
        if (isDangerous && !isPunishedEnough) AnswerTo(walker, 4, doing + " <an-animal>");
    }

    // Keeping calm still carries a risk, with a provocation of 1 against 5 for an assault. What
    // BeStruck() says is not needed, since there is no misdeed to answer for.
    void KeepCalm(const char* log) {
        Apply({.Discipline = 1, .Karma = 1});
        Log(log);
        if (Strikes(1)) BeStruck();
    }

    // Offered only with a walker, whom both texts name. This is the one choice after which the
    // animal gets no chance to strike.
    void Flee() {
        Apply({.Respect = 6 - animal->DangerScore});
        Result({"Eek!", "Hold on to me!", "Don't put me down!", "Mercy me!"},
               "You jumped into <walker-possessive> arms to get away from <someone>!");
        Log("I jumped into <walker-possessive> arms!");
    }

    // A higher aggression shortens the range of the draw. At an aggression of 3 the range is 20:
    // an assault is struck back about one time in four, calm about one in twenty. The clamp keeps
    // the index within the six entries.
    bool Strikes(int provocation) const {
        static constexpr int PATIENCE[] = {5, 100, 50, 20, 7, 5};  // by its aggression
        return GetRandomNumber(0, PATIENCE[std::clamp(animal->AggressionScore, 0, 5)]) < provocation;
    }

    // Says whether the hero has died of it or caught rabies.
    bool BeStruck() {
        // The sentence is built once because it names a random body part; the log and the news
        // must tell of the same one.
        const int danger = animal->DangerScore;
        const std::string strike =
            "<someone> " + animal->AttackString + " <your/my> " + Hero().GetRandomAssaultableBodyPartString() + "!";
        Log(strike);
        // Has to be read before the next line takes health away, or the wound itself would count
        // as the earlier weakness.
        const bool wasSpent = Hero().Att_health < 1;
        Apply({.Happiness = -danger, .Health = -danger});

        std::shared_ptr<Scenario> rabies;
        // Death and rabies exclude each other. The killer is entered before the life ends, so the
        // death already has its cause by then.
        if (DiesOfWounds(danger, wasSpent)) {
            Life->Death.UpdateWithKillerAnimal(*animal);
            EndLife();
        } else if (GetRandomNumber(0, 15) < animal->RabidScore) {
            rabies = InfectHeroWithRabies();
            FollowWith(rabies);
        }
        // The news of the blow is given in each case, even after a death. The damage shown is one
        // less than the danger but does not drop to 0 because of that: 1 shows 1, 2 shows 1, 3
        // shows 2.
        FollowWithNews({"You savage!", "AGH!", "Catching a fade", "We scrappin'?!", "What's wrong with you?!"}, strike)
            .Damage = danger > 1 ? danger - 1 : danger;
        return rabies || !Hero().Alive;
    }

    bool IsCat() const { return HeroSpecies() == SUPER_PET_TYPE::CAT; }

    SimPerson* const walker = nullptr;
    const DataAnimal* animal = &PIGEON;
};
const Registered<ScenarioEncounterAnimal> wildAnimal;

}  // namespace
}  // namespace Tavrine
