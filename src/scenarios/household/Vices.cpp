// What people do when they think that nobody is looking, and what the hero does then.
#include "content/Health.h"
#include "content/HouseholdEvents.h"
#include "content/People.h"
#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/OutOfPlace.h"
#include "data/WordInUse.h"
#include "emoji/HealthEmoji.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/FamilyCard.h"
#include "scenarios/household/Household.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimAddiction.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/Surroundings.h"

namespace Tavrine {
namespace {

using GameReference::CapitalizeString;
using GameReference::GetRandomNumber;

// A child of the house gets some years more: the player may have seen it start school.
bool IsOldEnough(const SimPerson& person) {
    const SimPerson* owner = Now::Home().GetMainHuman();
    const bool grewUpHere = owner && std::ranges::count(owner->ChildArray, &person) > 0;
    return person.Age >= (grewUpHere ? 21 : ADULT_AGE);
}

bool IsWildAdult(const SimPerson& person) {
    return IsOldEnough(person) && person.Att_craziness > 75;
}

// Nobody young is in the house, neither the hero nor a person.
class ViceCard : public FamilyCard {
public:
    bool StillFits() override { return IsAmongGrownUps() && FamilyCard::StillFits(); }

protected:
    using FamilyCard::FamilyCard;

    static bool IsAtHomeWith(PersonTest somebody) { return IsAmongGrownUps() && FamilyCard::IsAtHomeWith(somebody); }

private:
    static bool IsAmongGrownUps() {
        return Now::Hero().IsGrownUp() && !Now::FirstPerson([](const SimPerson& one) { return one.Age < ADULT_AGE; });
    }
};

// ---- Drugs

// "<stuff>" is the drug as people call it, "<drug-name>" as a doctor does.
class DrugCard : public ViceCard {
public:
    std::string EmojiString() const override { return drug ? EmojiHub::EmojiForDrug(*drug) : ""; }

protected:
    using ViceCard::ViceCard;

    void Present(const DataDrug& row) {
        drug = &row;
        Title = CapitalizeString(row.Name);
        Texts.Set("stuff", row.GetNameOrNickname());
        Texts.Set("drug-name", row.Name);
    }

    const DataDrug* drug = nullptr;
};

// The hero walks in on somebody with a habit, or about to get one.
class ScenarioOwnerDrug final : public DrugCard {
public:
    static constexpr const char* Name = "ScenarioOwnerDrug";
    ScenarioOwnerDrug() : DrugCard(Name, [](const SimPerson& one) { return HasHabit(one) || IsWildAdult(one); }) {}

    static bool ScenarioIsEligibleForRandomPush() {
        const bool hasUser = IsAtHomeWith(HasHabit) || (GetRandomNumber(0, 3) == 0 && IsAtHomeWith(IsWildAdult));
        return hasUser && TimesShown(Name) < 5 && Now::Life().AgeUpsSinceScenario(Name) > 7;
    }

private:
    enum { TAKE_AWAY, WATCH };

    static bool HasHabit(const SimPerson& person) { return person.DrugOfChoice(); }

    SimPerson& FindUser() const {
        SimPerson* user = nullptr;
        for (SimPerson* person : Home().GetAllAliveHumans()) {
            if (HasHabit(*person)) user = person;
        }
        if (user) return *user;
        user = Now::AnyPerson(IsWildAdult);
        user->SetDrugOfChoice(DataHub::GetRandomOwnerDrug());
        return *user;
    }

    void Tell() override {
        About(&FindUser());
        Present(*Subject().Person->DrugOfChoice());
        Texts.Set("room", OneOf({"kitchen", "dining room", "bathroom", "guest room", "master bedroom", "pantry", "hall",
                                 "powder room"}));
        Texts.Set("in-secret", IsFamily() ? " when nobody is looking" : "");
        Show("You walk in on <someone> about to consume some <stuff> in the <room><in-secret>.");
        Ask("What will you do?");
        OfferAct(ACT::ATTACK);
        Offer(TAKE_AWAY, "Take it away from <him/her>");
        OfferAct(ACT::CUDDLE);
        Offer(WATCH, "Watch <him/her> do it");
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        if (id == WATCH) return Watch();
        Log("I walked in on <someone> consuming <stuff> in the <room>.");
        id == TAKE_AWAY ? TakeAway() : DrugCard::Chosen(id, answers);
    }

    void Acted(const Act& act) override {
        if (act.Id == ACT::ATTACK) {
            FollowWith(CustomAttackOnPerson(*Subject().Person, CUSTOM_ATTACK_PERSON_SITUATION::OWNER_DOING_DRUGS));
        } else if (act.Id == ACT::CUDDLE) {
            Comfort(act);
        } else {
            Apply({.Happiness = -2, .Discipline = 1, .Karma = 3});
            Narrate(act, {"Trying to fill that void", "This isn't you", "Is it worth it?", "High tensions",
                          "Dependent dependee"});
        }
    }

    // A promise is one thing; the crazy don't keep it.
    void Comfort(const Act& act) {
        SimPerson& user = *Subject().Person;
        Apply({.Happiness = 3, .Discipline = 1, .Karma = 3, .Someone = 4});
        Narrate(act, {"I'm here... I'm right here", "We can cuddle all night", "See? You don't need it",
                      "This is much better"});
        if (user.Att_willpower <= GetRandomNumber(0, 100)) return;
        *TheResult().Body += "\n\n" + Parse("<he/she> promised to stop using <stuff>!");
        Log("<he/she> promised to stop using <stuff>.");
        if (user.Att_craziness < GetRandomNumber(0, 100)) user.SetDrugOfChoice(nullptr);
    }

    // Only somebody crazy scolds the hero for it on another's behalf.
    void TakeAway() {
        Apply({.Discipline = 2, .Karma = 3});
        Log("I took <his/her> <stuff> away from <him/her>!");
        Result({"Let me misplace this", "We don't need these", "Thank me later", "Lookin' out for ya",
                "This stuff's no good"},
               "You ran off with <someone-possessive> <stuff> and hid the drugs where <he/she> couldn't find them!");
        SimPerson* judge = Home().GetMainDisciplinarianHuman();
        if (!judge || judge->Att_craziness < 75) judge = Subject().Person;
        const std::string whose = judge == Subject().Person
                                      ? "<his/her>"
                                      : GameReference::AddPossessionToNameString(Subject().Person->Name.FirstName);
        AnswerTo(judge, 4, "hiding " + whose + " <stuff>");
    }

    void Watch() {
        SimPerson& user = *Subject().Person;
        Apply({.Discipline = -2, .Someone = 1});
        Log("I watched <someone> take <stuff>.");
        if (GetRandomNumber(0, 15) >= drug->OverdoseLikelinessScore) return;
        user.Script->Death.UpdateWithOverdoseDrug(*drug);
        KillPerson(user);
        FollowWith(ScenarioRegistry::Make("ScenarioDeathHuman", &user));
    }
};
const Registered<ScenarioOwnerDrug> ownerDrug;

class ScenarioAddictionContract final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioAddictionContract";
    explicit ScenarioAddictionContract(const DataDrug& drug) : StoryCard(Name), drug(drug) {}

private:
    void Tell() override {
        SimAddiction& addiction = *Life->AddictionArray.emplace_back(Life->Objects.Make<SimAddiction>());
        addiction.DrugName = drug.Name;
        addiction.AgeAtContraction = Hero().Age;
        ExteriorTitle = "Addiction";
        Title = CapitalizeString(drug.Name);
        ColorScheme = SCENARIO_COLOR_SCHEME::DISEASE;
        Say("You are now addicted to " + drug.Name + ".", "I became addicted to " + drug.Name + ".");
        Earn("acAddictionDrug");
    }

    const DataDrug& drug;
};
const Registered<ScenarioAddictionContract> addiction;

// Something lies on a coffee table, at the height of the hero's nose.
class ScenarioPartyDrug final : public DrugCard {
public:
    static constexpr const char* Name = "ScenarioPartyDrug";
    ScenarioPartyDrug() : DrugCard(Name, GoesToParties) {}
    static bool ScenarioIsEligibleForRandomPush() {
        return TimesShown(Name) == 0 && Now::Hero().IsGrownUp() && FamilyCard::IsAtHomeWith(GoesToParties) &&
               !Surroundings::IsFuneralRecent();
    }

    // The children stay at home.
    bool StillFits() override { return Hero().IsGrownUp() && FamilyCard::StillFits(); }

private:
    enum { TRY, STAY_AWAY };

    static bool GoesToParties(const SimPerson& person) {
        return IsOldEnough(person) && (person.Age < 30 || person.Att_craziness > 75);
    }

    void Tell() override {
        About(Now::AnyPerson(GoesToParties));
        Present(*DataHub::GetRandomDrug());
        Say("While at a party that <someone> has taken you to, you observe some <stuff> sitting unattended on the "
            "coffee table.\n\nWhat will you do?",
            "<someone> took me to a party where I observed some unattended <stuff>.");
        Offer(TRY, "Try it");
        Offer(STAY_AWAY, "Stay away from that");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        Apply({.Discipline = id == TRY ? -3 : 3});
        if (id != TRY) return;
        Log("I ingested some <stuff>.");
        Scenario& trip =
            Result({"Mmm yummy", "Ooh! What is this?!", "Free samples?", "The NOMSTER", "Is there any more?"},
                   "You ingested some <stuff>.");
        const int experience = GetRandomNumber(0, 5) == 0 ? 100 : 10;
        trip.BarGraphArray = {{"Experience", static_cast<float>(GetRandomNumber(0, experience))}};

        if (GetRandomNumber(0, 15) < drug->EnlightenmentLikelinessScore) {
            Enlighten(trip);
        } else if (GetRandomNumber(0, 20) < drug->OverdoseLikelinessScore) {
            Life->Death.UpdateWithOverdoseDrug(*drug);
            EndLife();
            FollowWithNews({"Was it worth it?", "Deadly decisions", "What a bad trip", "Risky biscuit"},
                           "You have overdosed on <stuff>, putting a damper on an otherwise lit party.");
        } else if (Hero().Att_willpower < GetRandomNumber(0, drug->AddictivenessScore * 20) &&
                   !SimAddiction::IsAlreadyAddictedToDrug(*drug)) {
            FollowWith(AddictionContract(*drug));
        }
    }

    void Enlighten(Scenario& trip) {
        trip.Title = "Clarity";
        *trip.Body += "\n\n" + Parse("You have achieved enlightenment through your experience with <drug-name>.");
        trip.BarGraphArray[0].value = GetRandomNumber(90, 100);
        Log("I was enlightened by my experience with <stuff>!");
        Hero().ImpactHappiness(5);
        Hero().ImpactIntelligence(5);
    }
};
const Registered<ScenarioPartyDrug> partyDrug;

// ---- Visitors

bool IsInCouple(const SimPerson& person) {
    const SimPerson& owner = *Now::Home().GetMainHuman();
    return owner.Spouse && (&person == &owner || &person == owner.Spouse);
}

// Somebody has company, "the <visitor>".
class VisitorCard : public ViceCard {
protected:
    using ViceCard::ViceCard;

    // The first two rows of each table of answers.
    enum { ATTACK, WATCH };
    static constexpr Answer ATTACKING{"Attack the <visitor>", ""};
    static constexpr Answer WATCHING{
        "Watch them", "I watched them in action.", {.Discipline = -2, .Karma = -2, .Someone = 2}};

    void Receive(std::string words) {
        visitor = std::move(words);
        Texts.Set("visitor", visitor);
        enjoyment = GetRandomNumber(0, 100);
    }

    void TakeStand(int id, Titles whenWatching) {
        FamilyCard::Chosen(id, {});
        if (id == ATTACK) {
            FollowWith(CustomAttackOnLover(visitorGender, visitor, Subject().Person));
            if (IsInCouple(*Subject().Person)) Earn("acSaveMarriage");
        } else if (id == WATCH) {
            Scenario& result = Result(whenWatching, "You watched <someone> in action with the <visitor>.");
            result.BarGraphArray = {{"Your Enjoyment", enjoyment}};
        }
    }

    GENDER visitorGender = GENDER::MALE;
    std::string visitor;
    float enjoyment = 0;  // the hero's, if it watches them
};

class ScenarioOwnerCheats final : public VisitorCard {
public:
    static constexpr const char* Name = "ScenarioOwnerCheats";
    ScenarioOwnerCheats() : VisitorCard(Name, Cheats) {}
    static bool ScenarioIsEligibleForRandomPush() { return IsAtHomeWith(Cheats); }

private:
    static constexpr Answer ANSWERS[] = {
        ATTACKING,
        WATCHING,
        {"Pretend I didn't see that", "I erased the memory from my mind.", {.Happiness = -1, .Someone = 2}},
        {"Mind my own business", "I decided to mind my own business.", {.Discipline = -2, .Someone = 2}},
    };

    static bool Cheats(const SimPerson& person) { return IsWildAdult(person) && IsInCouple(person); }

    void Tell() override {
        About(Now::AnyPerson(Cheats));
        const SimPerson& person = *Subject().Person;
        Title = "Cheater";
        visitorGender = PersonAndPetGenerator::GetGenderForLoverOfPerson(person);
        const OCCUPATION_TYPE work = person.Script->OccupationType;
        const bool hasJob = work == OCCUPATION_TYPE::EMPLOYEE || work == OCCUPATION_TYPE::MILITARY;
        const auto* row = DataHub::GetOwnerCheatScenario(Arg::OwnerGender{person.Gender},
                                                         Arg::PartnerGender{visitorGender}, Arg::HasJob{hasJob});
        Receive(row ? row->LoverDescription : "neighbor");
        Texts.Introduce("owner", person);
        Say(row, "<owner> has been seeing rather a lot of the neighbor.");
        Ask("What will you do?");
        Offer(ANSWERS);
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        TakeStand(id, {"None of my business",
                       {"This is getting juicy", enjoyment >= 30},
                       "OOP-",
                       "What a horndog",
                       "Never seen that before-"});
    }
};
const Registered<ScenarioOwnerCheats> cheats;

class ScenarioOwnerHiresProstitute final : public VisitorCard {
public:
    static constexpr const char* Name = "ScenarioOwnerHiresProstitute";
    ScenarioOwnerHiresProstitute() : VisitorCard(Name, Hires) {}
    static bool ScenarioIsEligibleForRandomPush() {
        return TimesShown(Name) == 0 && IsAtHomeWith(Hires) && !OutOfPlace::IsText("escort");
    }

private:
    static constexpr Answer ANSWERS[] = {
        ATTACKING,
        WATCHING,
        {"Not a damn thing", "It didn't bother me.", {.Discipline = -2, .Someone = 2}},
    };

    static bool Hires(const SimPerson& person) {
        return IsOldEnough(person) && person.Att_craziness > (IsInCouple(person) ? 85 : 70);
    }

    void Tell() override {
        About(Now::AnyPerson(Hires));
        Title = "Secret Visitor";
        visitorGender = PersonAndPetGenerator::GetGenderForLoverOfPerson(*Subject().Person);
        Receive(DataHub::GetRandomProstituteTermForGender(visitorGender));

        const std::string guest = GameReference::AddIndefiniteArticleToString(visitor);
        Texts.Set("is", "is", "was");
        const std::string unseen = IsFamily() ? " while nobody else <is> home" : "";
        Show("<someone> has invited over " + guest + (IsInCouple(*Subject().Person) ? WhilePartnerIsAway() : unseen) +
             ".");
        Log("<someone> invited " + guest + " to the house" + unseen + ".");
        Ask("What will you do?");
        Offer(ANSWERS);
    }

    std::string WhilePartnerIsAway() const {
        const SimPerson& partner = *PartnerOf(*Subject().Person);
        return " while <his/her> " + partner.SpouseString() + ", " + partner.Name.FirstName + ", is away from home";
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        TakeStand(id, {{"Something STINKS", enjoyment < 70},
                       "I've seen them on walks",
                       "That's possible?!",
                       {"What a show!", enjoyment >= 30},
                       {"A true professional", enjoyment >= 30}});
    }
};
const Registered<ScenarioOwnerHiresProstitute> hires;

// ---- The hero's own

// Where there is little love, the hero gets ideas: about whoever likes it least, or about the furniture.
class ScenarioTemptation final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioTemptation";
    ScenarioTemptation() : HomeCard(Name) {}
    static bool ScenarioIsEligibleForRandomPush() {
        return !Now::IsAt(HABITAT::STREET) && Now::Home().GetLoveAttribute() < 40 &&
               Now::Life().PresentedCountForScenario(Name) < 4;
    }

private:
    enum { GIVE_IN, RESIST };
    static constexpr int OLD_ENOUGH_TO_TEASE = 10;  // the table's persons have keys, a phone and a chair to fall off

    void Tell() override {
        Title = "Temptation";
        coldest = Now::BestPerson([](const SimPerson&) { return true; },
                                  [](const SimPerson& person) { return -person.HeroRelationshipStrength; });
        const bool isPersonal = coldest && coldest->Age >= OLD_ENOUGH_TO_TEASE &&
                                coldest->HeroRelationshipStrength + 25 < GetRandomNumber(0, 100);
        About(isPersonal ? coldest : nullptr);
        ExteriorTitle = isPersonal ? std::nullopt : std::optional(Home().TypeString());
        row = DataHub::GetTemptationScenario(HeroSpecies(), Arg::InvolvesHuman{isPersonal},
                                             isPersonal ? coldest->Gender : GENDER::MALE, Home().HabitatType);
        Show("You're feeling tempted to " + ToDo() + ".\n\nWhat will you do?");
        Offer(GIVE_IN, "Do it");
        Offer(RESIST, "Resist the urge");
    }

    std::string ToDo() const { return row ? row->SnippetPresent : "ransack the garbage"; }

    void Chosen(int id, const ScenarioAnswers&) override {
        const std::string tempted = "I was tempted to " + ToDo() + ".";
        if (id == RESIST) {
            Apply({.Happiness = -4, .Discipline = 2, .Karma = 2});
            return Log(tempted + " I successfully resisted the temptation.");
        }
        const std::string done = row ? row->SnippetPast : "ransacked the garbage";
        Apply({.Happiness = 4, .Discipline = -3, .Karma = -3});
        Log(tempted + "\nI " + done + "!");
        Result({"It's just too funny", "This is gonna be good", "I cannot resist", "Oh the temptation...",
                "Preparing for punishment"},
               "You " + done + "!");
        SimPerson* judge = coldest && coldest->Age >= 16 ? coldest : Home().GetMainDisciplinarianHuman();
        AnswerTo(judge, row ? row->OffenseScore : 2, "");
        if (DataHub::DRANK_FROM_TOILET.IsIn(done)) Earn("acToiletDrink");
    }

    SimPerson* coldest = nullptr;
    const DataTemptationScenario* row = nullptr;
};
const Registered<ScenarioTemptation> temptation;

}  // namespace

std::shared_ptr<Scenario> AddictionContract(const DataDrug& drug) {
    return std::make_shared<ScenarioAddictionContract>(drug);
}

}  // namespace Tavrine
