// News of the hero's family. It has all happened in the person's planned life before the card is made.
#include "content/DogsAndCats.h"
#include "content/HouseholdEvents.h"
#include "content/Things.h"
#include "core/text/English.h"
#include "data/DataCountry.h"
#include "scenarios/framework/ActCard.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/household/Household.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {
namespace {

using GameReference::CapitalizeString;

// Gives null for an unmarried owner and for a widowed one alike, so callers can treat both as
// having no partner at home.
SimPerson* LivingSpouse(const SimPerson& owner) {
    return owner.Spouse && owner.Spouse->Alive ? owner.Spouse : nullptr;
}

// The constructors below call this before StillFits has had a chance to refuse, so an empty list
// must yield null; back() on an empty vector is undefined.
SimPerson* Latest(const std::vector<SimPerson*>& persons) {
    return persons.empty() ? nullptr : persons.back();
}

// The exact words matter, since they become part of the tags in IntroduceCouple and of the family
// keys in KindOfFamily. EffectiveGender decides, and whatever is not FEMALE comes out as "male".
std::string MaleOrFemale(const SimPerson& person) {
    return person.EffectiveGender() == GENDER::FEMALE ? "female" : "male";
}

// "<owner-male>" and "<owner-female>". Of two men or two women it is the owner.
void IntroduceCouple(BracketParser& texts, const SimPerson& owner, const SimPerson* partner) {
    // For two women both calls introduce "owner-female", so the owner has to come second to be the
    // one who keeps it. A null partner leaves just the owner's tag.
    if (partner) texts.Introduce("owner-" + MaleOrFemale(*partner), *partner);
    texts.Introduce("owner-" + MaleOrFemale(owner), owner);
}

// Whoever is that much richer brings a better house along, and takes it away again.
bool PaysForHouse(const SimPerson& partner, const SimPerson& owner) {
    // The difference is signed, so only a richer partner can pass: 75 against 35 gives exactly 40
    // and counts, 74 against 35 does not, and a poorer partner gives a negative number.
    return partner.Att_money - owner.Att_money >= 40;
}

// ---- Weddings and divorces

struct Attitude : Answer {
    int Owner;  // how the owner takes it
};
// Chosen uses the id of the picked answer as a row number here, so the rows must keep the order in
// which they are offered. Hate and indifference cost the owner's bond 2 and 1, less than the 6 and
// 3 under Someone.
constexpr Attitude TOWARD_SPOUSE[] = {
    {{"Show <him/her> love",
      "I showed nothing but love to <new-spouse>.",
      {.Happiness = 2, .Discipline = 2, .Karma = 2, .Someone = 4}},
     4},
    {{"Show <him/her> hate",
      "I began hating <new-spouse>.",
      {.Respect = 2, .Happiness = -2, .Discipline = -2, .Karma = -3, .Someone = -6}},
     -2},
    {{"Show <him/her> indifference",
      "I adopted an indifferent attitude toward <new-spouse>.",
      {.Happiness = -1, .Discipline = -1, .Karma = -1, .Someone = -3}},
     -1},
};

// Queued by the wedding card. Tell builds the question from the spouse's data; Chosen leaves the
// answer's ordinary effects to the base class and then adds the owner's share from the extra
// column.
class ScenarioNewSpouseAttitude final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioNewSpouseAttitude";
    explicit ScenarioNewSpouseAttitude(SimPerson& owner) : HomeCard(Name, &owner), owner(owner) {}

    // Tell follows owner.Spouse without asking, so a card whose couple was parted or bereaved
    // before its turn has to be refused here.
    bool StillFits() override { return HomeCard::StillFits() && LivingSpouse(owner); }

private:
    void Tell() override {
        const SimPerson& spouse = *owner.Spouse;
        const std::string role = spouse.SpouseString();
        // HomeCard was built with the owner, but the pronouns in the answers and in the bar's
        // label are meant for the spouse, so the subject changes before any text is parsed.
        About(owner.Spouse);
        Title = "Owner's New " + CapitalizeString(role);
        // The value holds a tag of its own, "<owner-possessive>", which gets its person from the
        // Introduce below. Both lines must therefore run before the first Show that uses
        // <new-spouse>.
        Texts.Set("new-spouse", "<owner-possessive> new " + role + ", " + spouse.Name.FirstName);
        Texts.Introduce("owner", owner);
        Show("You're thinking about what type of attitude to take with <new-spouse>.");
        BarGraphArray = {{Parse("<his/her> Kindness"), spouse.Att_kindness}};
        Ask("How will you behave?");
        Offer(TOWARD_SPOUSE);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        HomeCard::Chosen(id, answers);
        // Row 0, love, adds 4 here. The lookup relies on TOWARD_SPOUSE being all this card offers;
        // another table or an act in Tell would bring ids that are not its rows.
        owner.ImpactRelationshipStrength(TOWARD_SPOUSE[id].Owner);
    }

    SimPerson& owner;
};
const Registered<ScenarioNewSpouseAttitude> attitude;

// Announces the marriage, the honeymoon and the spouse's portrait. It then ends in one of two
// ways: a rich spouse leads to the house card, any other moves in with a result and a log line.
class ScenarioScriptEventOwnerMarries final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioScriptEventOwnerMarries";
    explicit ScenarioScriptEventOwnerMarries(SimPerson& owner) : HomeCard(Name, &owner), owner(owner) {}

    bool StillFits() override { return HomeCard::StillFits() && LivingSpouse(owner); }

private:
    void Tell() override {
        const SimPerson& spouse = *owner.Spouse;
        Title = "Wedding";
        Texts.Set("spouse", spouse.Name.FullName());
        const std::string who = std::to_string(spouse.Age) + "-year-old " + spouse.DescriptiveOccupationString();
        Show("<someone> has married <spouse>, " + GameReference::AddIndefiniteArticleToString(who) + ".");
        TellHoneymoon(spouse);
        Portray(spouse);

        // Stands before the branch on the house so that the question about the new spouse follows
        // either ending.
        FollowWith(std::make_shared<ScenarioNewSpouseAttitude>(owner));
        // Returning early skips the result and the log line about moving in. A spouse with 80 and
        // an owner with 30 differ by 50, so the house card takes over.
        if (PaysForHouse(spouse, owner)) return FollowWith(OwnerMovesHouse(true));
        Result({"Welcome home", "Where are they sleeping?", "Who is THIS?!", "Double the attention",
                "Idk how I feel about this", "We had something good here"},
               "<spouse> moved in with you.");
        Log("<spouse> moved in with us.");
    }

    void TellHoneymoon(const SimPerson& spouse) {
        // Both must be under 20 for the trip to fall through: 10 and 15 stay at home, while 10 and
        // 25 travel on the richer one's money.
        if (owner.Att_money < 20 && spouse.Att_money < 20) return Show("They couldn't afford to go on a honeymoon.");
        const SimPlace& city = City();
        // When no destination is found the honeymoon goes unmentioned, and the card carries on
        // with the portrait.
        if (const auto* place = DataHub::GetRandomVacationDestination(city.City, city.Country()->Name)) {
            Show("They went to " + place->GetDescriptionAndCapitalizeAndUseTrailingCommaIfApplicable(false, true) +
                 " for their honeymoon.");
        }
    }

    void Portray(const SimPerson& spouse) {
        AddRow("Name", spouse.Name.FullName());
        AddRow("Gender", Portraits::Gender(spouse));
        AddRow("Age", std::to_string(spouse.Age));
        AddRow("Birthplace", Portraits::ForeignBirthplace(spouse));
        AddRow("Education", Portraits::Education(spouse));
        AddRow("Occupation", spouse.OccupationString());
        AddRow("Diseases", Portraits::KnownDiseases(spouse));
        BarGraphArray = {{"Friendliness", spouse.Att_kindness}, {"Money", spouse.Att_money}};
    }

    SimPerson& owner;
};
const Registered<ScenarioScriptEventOwnerMarries> wedding;

// The hero stays with the one in whose plan the divorce stood, and who may now love again.
class ScenarioScriptEventOwnerDivorces final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioScriptEventOwnerDivorces";
    // The former spouse is read from the back of ExSpouseArray, so the divorce must already be on
    // the owner's record when the card is made. Without an entry ex is null.
    explicit ScenarioScriptEventOwnerDivorces(SimPerson& owner)
        : HomeCard(Name, &owner), owner(owner), ex(Latest(owner.ExSpouseArray)) {}

    // Tell dereferences ex freely, so the null test belongs here, and it must come before the look
    // at Alive.
    bool StillFits() override { return HomeCard::StillFits() && ex && ex->Alive; }
    bool PreventRandomPushAfterScenario() const override { return false; }

private:
    void Tell() override {
        Title = "Divorce";
        Show("Your owners, " + owner.Name.FirstName + " and " + ex->Name.FirstName + ", have divorced.");
        // Introduced ahead of ShowColor, so that the couple's tags are known by the time the
        // looked-up line is shown.
        IntroduceCouple(Texts, owner, ex);
        ShowColor(DataHub::GetOwnerDivorcesColor(HeroSpecies(), Arg::OwnerGender{owner.EffectiveGender()},
                                                 Arg::PartnerGender{ex->EffectiveGender()}));
        Show("You will remain with <someone>.");
        // From here Tell changes the people and not just the card, so it must run once per
        // divorce; a second run would plan the owner's love life anew and take the 6 points of
        // happiness from both again.
        owner.Script->SetupFutureLoveLifeAndIncludeBabies(true);
        owner.ImpactHappiness(-6);
        ex->ImpactHappiness(-6);

        // If the ex had 90 and the owner has 50, the gap of 40 costs the family its house. The
        // house card then replaces the result and the log line about moving out.
        if (PaysForHouse(*ex, owner)) return FollowWith(OwnerMovesHouse(false));
        const std::string gone = ex->Name.FullName() + " moved out.";
        // The first title carries a condition: it suits only a hero who cared little for the ex,
        // at 29 or less.
        Result({{"Sayonara sucker", ex->HeroRelationshipStrength < 30},
                "Family: -1",
                "Their scent is gone...",
                "Where ya goin'?",
                "See you tonight!",
                "The house is quiet..."},
               gone);
        Log(gone);
    }

    SimPerson& owner;
    // Fixed when the card is made, so a later entry in ExSpouseArray cannot change whom this card
    // is about.
    SimPerson* const ex;
};
const Registered<ScenarioScriptEventOwnerDivorces> divorce;

// ---- Children

constexpr Answer TOWARD_CHILD[] = {
    {"Be loving to <him/her>",
     "I took <child> to my heart.",
     {.Happiness = 2, .Discipline = 2, .Karma = 2, .Everybody = 2, .Someone = 4}},
    {"Be jealous of <him/her>",
     "I became jealous of <child>.",
     {.Happiness = -2, .Discipline = -2, .Karma = -4, .Everybody = -2, .Someone = -6}},
    {"Be indifferent toward <him/her>",
     "I was indifferent to the arrival of <child>.",
     {.Respect = 1, .Happiness = -1, .Discipline = -1, .Karma = -1}},
};

// Here the child is the card's subject and the owner is kept beside it, which makes <him/her> in
// the answers mean the child. Birth and adoption share the card; age, adoption and the parents'
// circumstances choose the wording.
class ScenarioScriptEventOwnerHasChild final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioScriptEventOwnerHasChild";
    // Latest is called twice because the base class is constructed before the members, so child
    // has no value yet when HomeCard needs it.
    explicit ScenarioScriptEventOwnerHasChild(SimPerson& owner)
        : HomeCard(Name, Latest(owner.ChildArray)), owner(owner), child(Latest(owner.ChildArray)) {}

    // The base class was given the child, so the owner is checked separately. An owner with no
    // children on record yields a null child, which Tell could not survive.
    bool StillFits() override { return HomeCard::StillFits() && child && owner.Alive; }

private:
    void Tell() override {
        // Age 0 alone makes a baby; a child adopted at 7 is announced as "a girl" or "a boy" and
        // also gets an age row and a kindness bar.
        const bool isBaby = child->Age == 0;
        Title = isBaby ? "Baby" : "Child";
        // Either branch defines <child>, which the log lines of TOWARD_CHILD need.
        isBaby ? Texts.Introduce("child", *child) : Texts.Set("child", child->Name.FirstName);
        Show(Parents() + (isBaby ? " a baby " : " a ") + (child->Gender == GENDER::FEMALE ? "girl" : "boy") +
             " named " + child->Name.FullName() + ".");
        IntroduceCouple(Texts, owner, LivingSpouse(owner));
        // The circumstance is drawn to match adoption and the kind of family. A null row just
        // leaves the sentence out.
        if (const auto* row =
                DataHub::GetRandomOwnerChildBirthCircumstance(Arg::IsAdopted{child->WasAdopted}, KindOfFamily())) {
            Show(row->Circumstance);
        }

        AddRow("Name", child->Name.FullName());
        if (!isBaby) AddRow("Age", std::to_string(child->Age));
        AddRow("Gender", Portraits::Gender(*child));
        AddRow("Birthplace", Portraits::ForeignBirthplace(*child));
        if (!isBaby) BarGraphArray = {{Parse("<his/her> Kindness"), child->Att_kindness}};
        Ask("How will you behave?");
        Offer(TOWARD_CHILD);
    }

    // "Your owner, Ann, gave birth to"
    std::string Parents() const {
        // A widowed owner falls through to the wording for one parent, since LivingSpouse passes
        // over the dead.
        if (const SimPerson* spouse = LivingSpouse(owner)) {
            return "Your owners, " + owner.Name.FirstName + " and " + spouse->Name.FirstName + ", " +
                   (child->WasAdopted ? "have adopted" : "had");
        }
        // Goes by the recorded Gender, unlike KindOfFamily, which goes by EffectiveGender. The
        // word is used only if the child was not adopted.
        const char* bore = owner.Gender == GENDER::FEMALE ? "gave birth to" : "fathered";
        return "Your owner, " + owner.Name.FirstName + ", " + (child->WasAdopted ? "has adopted" : bore);
    }

    // Builds the key for the circumstance table, such as "hetero female", "hetero couple" or "homo
    // male couple". The spelling and the single spaces are part of the key.
    std::string KindOfFamily() const {
        const SimPerson* spouse = LivingSpouse(owner);
        // Someone alone is sorted by Sexuality, where all but HETERO count as "homo"; a couple is
        // sorted by comparing the two effective genders instead.
        if (!spouse) return (owner.Sexuality == SEXUALITY::HETERO ? "hetero " : "homo ") + MaleOrFemale(owner);
        return MaleOrFemale(*spouse) != MaleOrFemale(owner) ? "hetero couple"
                                                            : "homo " + MaleOrFemale(owner) + " couple";
    }

    SimPerson& owner;
    SimPerson* const child;
};
const Registered<ScenarioScriptEventOwnerHasChild> newChild;

// Pure news: there is no question and no lasting effect in Tell. How close the child is to the
// hero and how kind the child is steer the choice of the closing line.
class ScenarioScriptEventOwnerChildMovesOut final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioScriptEventOwnerChildMovesOut";
    explicit ScenarioScriptEventOwnerChildMovesOut(SimPerson& child) : HomeCard(Name, &child), child(child) {}

    bool PreventRandomPushAfterScenario() const override { return false; }

private:
    void Tell() override {
        Title = "Moving Out";
        Show("<someone> has moved away from home at the age of " + std::to_string(child.Age) + ".");
        ShowColor(DataHub::GetChildMovesOutColor(HeroSpecies(), Arg::Relationship{child.HeroRelationshipStrength},
                                                 Arg::Kindness{child.Att_kindness}));
    }

    const SimPerson& child;
};
const Registered<ScenarioScriptEventOwnerChildMovesOut> movingOut;

// ---- Somebody tells the family who they are

// The log names the occasion, "<told>", since the card has no line of its own.
constexpr OwnAct AFTER_BEING_TOLD[] = {
    {.Id = ACT::FLASH, .Result = "", .Log = "I turned my back end on <someone> after <told>."},
    {.Id = ACT::HUMP, .Log = "I humped <someone-possessive> leg after <told>."},
    {.Id = ACT::CUDDLE, .Log = "I cuddled with <someone> after <told>."},
    {.Id = ACT::CUDDLE_IN_VAIN, .Log = "I tried to cuddle with <someone> after <told> but <he/she> <rebuff>."},
};
constexpr Answer UNBOTHERED[] = {{"It doesn't bother me", "", {}}};

// Shared frame for the two cards below. Their Tell ends with AskForResponse, and their Acted hands
// the act to Respond along with titles of its own, so the effects are the same for both and only
// the words differ.
class RevelationCard : public ActCard {
protected:
    RevelationCard(const char* className, SimPerson& person)
        : ActCard(className, &person, AFTER_BEING_TOLD), person(person) {}

    // `told`: "came out of the closet as gay".
    void AskForResponse(const std::string& told) {
        Texts.Set("told", "<he/she> " + told);
        Ask("How will you respond?");
        // CUDDLE_IN_VAIN is left out because it is not a choice but a way a cuddle can turn out;
        // Respond still has to handle it.
        for (const ACT act : {ACT::FLASH, ACT::HUMP, ACT::CUDDLE}) OfferAct(act);
        Offer(UNBOTHERED);
    }

    struct ResultTitles {
        Titles Hump, Cuddle, CuddleInVain;
    };
    // Effects are applied first and the act is narrated after. FLASH passes an empty list, which
    // is why ResultTitles has no field for it.
    void Respond(const Act& act, const ResultTitles& titles) {
        switch (act.Id) {
            case ACT::FLASH:
                Apply({.Discipline = -2, .Karma = -2, .Someone = -4});
                return Narrate(act, {});
            case ACT::HUMP:
                Apply({.Discipline = -3, .Karma = -3, .Someone = -2});
                return Narrate(act, titles.Hump);
            case ACT::CUDDLE:
                Apply({.Happiness = 3, .Discipline = 1, .Karma = 3, .Someone = 4});
                return Narrate(act, titles.Cuddle);
            // Meant for CUDDLE_IN_VAIN. The attempt earns the same discipline and karma as a real
            // cuddle but costs 2 happiness and leaves the bond alone. An act added to the table
            // without a case would land here too.
            default:
                Apply({.Happiness = -2, .Discipline = 1, .Karma = 3});
                return Narrate(act, titles.CuddleInVain);
        }
    }

    SimPerson& person;
};

class ScenarioScriptEventOwnerComesOut final : public RevelationCard {
public:
    static constexpr const char* Name = "ScenarioScriptEventOwnerComesOut";
    explicit ScenarioScriptEventOwnerComesOut(SimPerson& person) : RevelationCard(Name, person) {}

    // Someone exactly ADULT_AGE old already qualifies.
    bool StillFits() override { return RevelationCard::StillFits() && person.Age >= ADULT_AGE; }

private:
    void Tell() override {
        // Every value but HOMO reads as "bisexual", so the card must be made only for a person who
        // is not HETERO.
        const std::string orientation = person.Sexuality == SEXUALITY::HOMO ? "gay" : "bisexual";
        Title = "True Colors";
        Show("<someone> has just come out of the closet as " + orientation + ".");
        AskForResponse("came out of the closet as " + orientation);
    }

    void Acted(const Act& act) override {
        Respond(act, {.Hump = {"Idk what else to do here", "Humped the gun, buddy", "Things got weird",
                               "Felt like the right time", "The 'talk' gone wrong"},
                      .Cuddle = {"I'm here for you", "That doesn't matter to me!", "Love wins, always", "Proud of you",
                                 "Idek what 'gay' means"},
                      .CuddleInVain = {"Taking it out on me?", "Emotional punching bag", "Things are too tender",
                                       "Don't come crying later", "Lashing out"}});
        // The try counts: a rejected cuddle earns this as well, while FLASH and HUMP do not.
        if (act.Id == ACT::CUDDLE || act.Id == ACT::CUDDLE_IN_VAIN) Earn("acSupportComeOut");
    }
};
const Registered<ScenarioScriptEventOwnerComesOut> comingOut;

class ScenarioScriptEventOwnerGenderIdentity final : public RevelationCard {
public:
    static constexpr const char* Name = "ScenarioScriptEventOwnerGenderIdentity";
    explicit ScenarioScriptEventOwnerGenderIdentity(SimPerson& person) : RevelationCard(Name, person) {}

private:
    void Tell() override {
        const std::string identity =
            person.LgbtqGenderIdentity == LGBTQ_GENDER_IDENTITY::TRANSGENDER
                ? "transgender"
                : DataHub::GetStringForGenderIdentityAndGender(person.LgbtqGenderIdentity, person.Gender);
        Title = "Gender Identity";
        Show("<someone> has identified as " + identity + ".");
        const std::string &before = person.Script->CachedName.FirstName, &now = person.Name.FirstName;
        // Needs an earlier name that differs from the present one. A cached "Mark" and a present
        // "Maria" give the sentence; an empty or equal cached name gives none.
        if (!before.empty() && before != now) {
            Show("<he/she> changed <his/her> name from " + before + " to " + now + ".");
        }
        AskForResponse("identified as " + identity);
    }

    void Acted(const Act& act) override {
        Respond(act, {.Hump = {"Getting a feel for this", "Yup, leg feels the same", "Indiscriminate humper",
                               "I don't judge", "A leg's a leg"},
                      .Cuddle = {"Unconditional love", "My person, no matter what", "Bring it in here",
                                 "Cuddling knows no gender", "Family is family"},
                      .CuddleInVain = {"No cuddling anymore?", "No call for that", "Moody, that one",
                                       "Lmk when you're ready", "Pushing love away"}});
        // Comes on top of what Respond applied, and only for a cuddle that was accepted.
        if (act.Id == ACT::CUDDLE) person.ImpactHappiness(4);
    }
};
const Registered<ScenarioScriptEventOwnerGenderIdentity> genderIdentity;

}  // namespace
}  // namespace Tavrine
