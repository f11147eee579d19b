/*
 * Draws and plays two kinds of cards: those that offer the hero an act towards a person, and those
 * in which a person scolds the hero. What a card offers is partly left to chance, so Acts builds a
 * small test card thousands of times and compares the titles or their rates, while Discipline
 * repeats a scolding until the wanted choice turns up and then takes it. Each test sets ages,
 * traits or the home first and builds its cards afterwards, because titles and choices depend on
 * that state. A card called Later often waits behind the one under test, so that the chain shows
 * what was put in between.
 */
#include "CardTest.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/ActCard.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimTrick.h"

using namespace Tavrine;

namespace {

// Offers one act of a pool; without a pool, a sniff.
class PoolCard final : public ActCard {
public:
    // The span doesn't own its acts, so the array behind it has to outlive the card.
    PoolCard(SimPerson& person, std::span<const ACT> pool) : ActCard("PoolCard", &person), pool(pool) {}

private:
    void Tell() override { pool.empty() ? OfferAct(ACT::SNIFF_BUTT) : OfferOneOf(pool); }
    void Acted(const Act& act) override { Narrate(act, {"Done"}); }

    std::span<const ACT> pool;
};

class Acts : public CardTest {
protected:
    // Counts the title of the first choice over 2500 new cards. Refreshing a card is enough to
    // draw its offer; the cards aren't shown, so no act is carried out and the person stays as the
    // test set them. An act with one chance in ten comes to about 250. A card without a choice
    // makes at(0) throw.
    std::map<std::string, int> Draws(SimPerson& person, std::span<const ACT> pool) {
        std::map<std::string, int> counts;
        for (int i = 0; i < 2500; i++) {
            PoolCard card(person, pool);
            card.RefreshScenario();
            counts[card.ChoiceArray.at(0).Title]++;
        }
        return counts;
    }
    // The titles that came up at least once. They are the keys of a map, so they come without
    // duplicates and in alphabetical order, and the expected lists have to be written in that
    // order.
    Strings Offered(SimPerson& person, std::span<const ACT> pool) {
        Strings titles;
        for (const auto& [title, count] : Draws(person, pool)) titles.push_back(title);
        return titles;
    }
};

class Discipline : public CardTest {
protected:
    // Scolds the hero until the card has this choice.
    void ScoldUntil(SimPerson& person, const std::string& choice, int offense = 2, bool followsAttack = false) {
        // The check comes before the showing, so a card on show that already has the choice is
        // kept. After 500 scoldings the loop gives up and leaves the last one standing, which the
        // caller's Choose then has to cope with.
        for (int i = 0; i < 500 && !(IsShowing() && Choices().contains(choice)); i++) {
            Show({HumanDisciplineInbound(person, "begging", offense, followsAttack), Later()});
        }
    }
};

}  // namespace

TEST_F(Acts, FitTheSpeciesTheHomeAndThePerson) {
    EXPECT_EQ(Offered(Ann(), IGNORING_ACTS), (Strings{"Hide from her", "Ignore her", "Run away from her"}));
    EXPECT_EQ(Offered(Ann(), AGGRESSIVE_ACTS).size(), 8u);
    EXPECT_EQ(Offered(Ann(), SUBMISSIVE_ACTS).size(), 7u);

    Begin(HABITAT::SHELTER, GAME::MIVESSA);
    // Fetched after Begin, so that the person belongs to the new world.
    SimPerson& person = Ann();
    EXPECT_EQ(Offered(person, IGNORING_ACTS), (Strings{"Ignore her", "Run away from her"}));
    EXPECT_EQ(Offered(person, AGGRESSIVE_ACTS),
              (Strings{"Flash my butt at her", "Hiss at her", "Screech at her", "Spray her", "Vomit on her"}));
    // 2500 / 5 / 2 = 250. The margin of 75 is about five standard deviations, so chance alone
    // hardly ever breaks the test.
    EXPECT_NEAR(Draws(person, AGGRESSIVE_ACTS)["Vomit on her"], 250, 75);  // one of five, every other time
    // Titles are written when a card is refreshed, so the same person gets new pronouns in the
    // next draws.
    person.LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::NONBINARY;
    EXPECT_EQ(
        Offered(person, SUBMISSIVE_ACTS_WITHOUT_SHAME),
        (Strings{"Be playful with zir", "Brush up against zir leg", "Lick zir", "Meow at zir", "Nuzzle up to zir"}));
}

TEST_F(Acts, NothingLewdInvolvesTheYoung) {
    // The first row has the lowest ages that count as grown, 4 for the hero and 18 for the person.
    // Each of the others takes one year from one of them.
    for (const auto& [heroAge, personAge, grown] : {std::tuple(4, 18, true), {3, 18, false}, {4, 17, false}}) {
        SimPerson& person = Ann();
        person.Age = personAge;
        Hero().Age = heroAge;
        EXPECT_EQ(Draws(person, AGGRESSIVE_ACTS).contains("Flash my butt at her"), grown);
        Show(ScenarioRegistry::Make("ScenarioScriptEventOwnerComesOut", &person));
        // This card goes by the person's age alone: it appears for a hero of 3 as well as for one
        // of 4.
        EXPECT_EQ(IsShowing(), personAge >= ADULT_AGE);
        Show(ScenarioRegistry::Make("ScenarioScriptEventOwnerGenderIdentity", &person));
        // A grown pair gets at least one of the two choices, whichever the draw brings; any other
        // pair gets neither.
        EXPECT_EQ(Choices().contains("Hump her") || Choices().contains("Flash my butt at her"), grown);
        // The empty pool makes PoolCard offer its sniff, which turns into a harmless one when
        // either of the two is too young.
        Show(std::make_shared<PoolCard>(person, std::span<const ACT>()));
        Choose(grown ? "Sniff her butt" : "Sniff her");
        EXPECT_TRUE(Body().starts_with(grown ? "You sniffed your owner Ann's butt." : "You sniffed your owner, Ann."));
    }
}

TEST_F(Acts, AHardTrickIsOfferedMoreOften) {
    const DataTrick& trick =
        *std::ranges::find_if(DataHub::TrickSet, [](auto& row) { return row.DifficultyScore == 2; });
    SimTrick* practiced = Life().TrickArray.emplace_back(Life().Objects.Make<SimTrick>());
    practiced->Create(trick);
    practiced->Att_skill = 100;
    const std::string choice = "Do my \"" + trick.Name + "\" trick for her";
    // 750 of 2500 is three draws in ten, and 115 is again about five standard deviations.
    EXPECT_NEAR(Draws(Ann(), SUBMISSIVE_ACTS)[choice], 750, 115);

    // A pool of one act leaves nothing to chance, so a single card will do.
    const ACT only[] = {ACT::TRICK};
    Show(std::make_shared<PoolCard>(Ann(), only));
    Choose(choice);
    EXPECT_EQ(Body(), "You showed off for your owner, Ann, by " + trick.Snippet + ".");

    SimPerson& ann = Ann();
    const DataTrick& beer = *std::ranges::find_if(DataHub::TrickSet, &DataTrick::IsForGrownUps);
    SimTrick* harder = Life().TrickArray.emplace_back(Life().Objects.Make<SimTrick>());
    harder->Create(beer);
    harder->Att_skill = 100;
    // With both tricks at the same skill, the card offers the one for grown-ups as soon as both
    // ages allow it, and falls back on the first trick otherwise.
    for (const auto& [heroAge, age] : {std::pair(4, 17), {3, 18}, {4, 18}}) {
        Hero().Age = heroAge;
        ann.Age = age;
        Show(std::make_shared<PoolCard>(ann, only));
        const DataTrick& best = heroAge == 3 || age == 17 ? trick : beer;
        EXPECT_TRUE(Choices().contains("Do my \"" + best.Name + "\" trick for her"));
        // The list of available tricks looks at the hero's age alone. With a hero of 4 and a
        // person of 17 the grown-ups' trick is in the list, and still the card doesn't offer it.
        EXPECT_EQ(std::ranges::count(Life().GetAllAvailableTrickDataArray(), &beer), heroAge == 4);
    }
}

TEST_F(Discipline, AnAnswerCostsOrWinsWhatItsRowSays) {
    // Read against the rows that stay at 50, ignoring her costs 4 karma at a relationship of 50
    // and 8 at one of 0.5. Barking at an offense of 4 costs 8 too. Whimpering wins 4 points of
    // relationship, licking 16.
    const struct {
        const char* Choice;
        float Relationship;
        int Offense;
        float Karma;
        // Without a value the relationship is compared with itself, so the row leaves it open.
        std::optional<float> RelationshipAfter;
        const char* Log;
    } cases[] = {
        {"Attack her", 50, 2, 50, 50, ""},
        {"Run away from her", 50, 2, 50, 50, "I ran away from her."},
        {"Ignore her", 50, 2, 46, 50, "I ignored her."},
        {"Ignore her", 0.5, 2, 42, 0.5, "I ignored her."},
        {"Hide from her", 50, 2, 46, 50, "I hid from her "},
        {"Bark at her", 50, 4, 42, 50, "I barked at her."},
        {"Snarl at her", 0.5, 2, 20, {}, "I snarled at her."},
        {"Snarl at her", 0.5, 4, 0, {}, "I snarled at her."},
        {"Flash my butt at her", 50, 2, 20, {}, "I turned my back end on her."},
        {"Avoid eye contact with her", 50, 2, 50, 50, "I avoided her gaze."},
        {"Whimper at her", 50, 2, 50, 54, "I whimpered at her."},
        {"Lick her", 50, 2, 50, 66, "I licked her "},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.Choice);
        // Each row gets a new world, or the costs of one answer would show up in the next row.
        Begin(HABITAT::HOUSEHOLD);
        SimPerson& ann = Ann();
        ann.HeroRelationshipStrength = test.Relationship;
        ScoldUntil(ann, test.Choice, test.Offense);
        Choose(test.Choice);
        EXPECT_EQ(Hero().Att_karma, test.Karma);
        EXPECT_EQ(Hero().Att_discipline, test.Karma);
        EXPECT_EQ(ann.HeroRelationshipStrength, test.RelationshipAfter.value_or(ann.HeroRelationshipStrength));
        EXPECT_TRUE(Log().starts_with("My owner, Ann, was upset at me for begging.\nShe ")) << Log();
        // Looks at the last line of the log, the one about the answer. Without a line break rfind
        // gives npos, and npos + 1 is 0, so the whole log is compared.
        EXPECT_TRUE(Log().substr(Log().rfind('\n') + 1).starts_with(test.Log)) << Log();
    }
}

TEST_F(Discipline, OneProvocationAnAgeUpLeadsToAnotherScoldingBehindItsResult) {
    SimPerson& ann = Ann();
    Hero().Fixed = true;
    ScoldUntil(ann, "Lunge at her");
    Choose("Lunge at her");
    EXPECT_EQ(Body(), "You lunged at your owner, Ann.");
    Close();
    // The verb before "you" varies, so the text is searched for the part that is fixed.
    EXPECT_NE(Body().find(" you for lunging at her.\n\nShe "), std::string::npos) << Body();

    Ann();
    ScoldUntil(ann, "Jump on her");
    Choose("Jump on her");
    // The hero's age hasn't changed since the lunge, so the jump brings its result and then Later,
    // with no second scolding between them.
    EXPECT_EQ(Rest(), (Strings{"You jumped on your owner, Ann.", "Later"}));
    EXPECT_LT(ann.HeroRelationshipStrength, 50);  // she minds it all the same
}

TEST_F(Discipline, TheUnkindAndCrazyInsultOnceAnAgeUp) {
    SimPerson& ann = Ann();
    ann.Att_kindness = 49;
    ann.Att_craziness = 51;
    Show(HumanDisciplineInboundPrePunish(ann, "barking at Tom the baby", 4));
    EXPECT_TRUE(Body().starts_with("Your owner, Ann, yelled at you for barking at Tom the baby!\n\nShe called you "));
    EXPECT_EQ(Shown().CustomSoundFileName, "kv9_sndStopWoman.aiff");
    // Same person and same age as before: she yells again, but the insult is used up. Raising the
    // age below brings it back.
    Show(HumanDisciplineInboundPrePunish(ann, "", 3));
    EXPECT_EQ(Body(), "Your owner, Ann, yelled at you!");
    EXPECT_EQ(Shown().CustomSoundFileName, "");
    Hero().Age++;
    Show(HumanDisciplineInbound(ann, "", 1, false));
    EXPECT_EQ(Shown().Title, "Insult");
}

TEST_F(Discipline, WhereNobodyCanBeThrownOutAnAttackHasFourOtherAnswers) {
    SimPerson& ann = Ann();
    Hero().Fixed = true;
    Hero().Att_wiliness = 0;
    for (const auto& [home, age] : {std::pair(HABITAT::STREET, GROWN_UP_AGE), {HABITAT::SHELTER, GROWN_UP_AGE - 1}}) {
        Hero().SwitchToHabitat(*Hero().PlaceOfResidence->GetAHabitatForType(home));
        Hero().Age = age;
        // Fifty draws for each home, so that a fifth answer or another card would have a good
        // chance to turn up.
        for (int i = 0; i < 50; i++) {
            Show(Home().GetDisciplineScenarioWithPersonAndForStringAndOffenseScoreAndFollowsAttack(&ann, "biting", 5,
                                                                                                   true));
            // Stops the test here if another card came, since the counts below make sense just for
            // this one.
            ASSERT_STREQ(Shown().ClassName, "ScenarioHumanDisciplineInbound");
            EXPECT_EQ(Choices().size(), 4u);
            EXPECT_FALSE(Choices().contains("Attack her"));
        }
    }
}

TEST_F(Discipline, WhoeverForgivesEverythingLaughsEvenAtAnAttack) {
    SimPerson& ann = Ann();
    ann.Att_craziness = ann.HeroRelationshipStrength = 100;
    ann.Att_discipline = 0;
    for (const bool followsAttack : {false, true}) {
        const Card answer = Home().GetDisciplineScenarioWithPersonAndForStringAndOffenseScoreAndFollowsAttack(
            &ann, "biting Tim", 5, followsAttack);
        // The card is asked for and not shown; what matters is that one comes back instead of
        // null, whether or not an attack came before.
        EXPECT_NE(answer, nullptr);
    }
}

TEST_F(Discipline, OnlyTheVeryCrazyRewardWhatTheyLaughAt) {
    SimPerson& ann = Ann();
    for (const auto& [craziness, praised] : {std::pair(75, false), {100, true}}) {
        ann.Att_craziness = craziness;
        // Praise after a laugh is a matter of chance. Thirty runs are collected, so that at a
        // craziness of 100 it turns up at least once, and at 75 its absence means something.
        std::set<Strings> chains;
        for (int i = 0; i < 30; i++) {
            Show({HumanDisciplineLaughOff(ann, "begging"), Later()});
            chains.insert(Rest());
        }
        EXPECT_EQ(chains.contains({"ScenarioHumanDisciplineLaughOff", "ScenarioHumanPraiseInbound", "Later"}), praised);
    }
}
