#pragma once

#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "scenarios/framework/Now.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

class SimHabitat;
class SimPlace;
class SimSuperPetHero;
enum class SUPER_PET_DEATH_TYPE;
struct CardAndLog;
struct FeedbackAndLog;

// What something does, as scores from -6 to 6 (core/Impacts.h). What is left out stays as it is; a score of 0 moves it
// by a point, either way.
struct Effects {
    using Score = std::optional<int>;
    Score Respect, Happiness, Health, Appearance, Discipline, Karma;  // the hero's
    Score Attention;                                                  // the hero's too, until the next age-up
    Score Everybody, AllAnimals;  // the persons, or the animals, of the hero's home like it more or less
    Score Someone;                // so does the one whom the card is about
    Score TheirRespect, TheirHappiness, TheirHealth;  // that one's own; only animals have respect
};

// A row of a card's table of answers. A card that needs more columns derives its own row from it.
struct Answer {
    const char* Choice;  // "Welcome <him/her>"
    const char* Log;     // "I welcomed <him/her>."; empty: the log tells only what happened
    Effects Does;
};

// A title, and whether it fits what happened: {"SO much fun", enjoyment >= 50}.
struct Wording {
    constexpr Wording(const char* text, bool fits = true) : Text(text), Fits(fits) {}
    const char* Text;
    bool Fits;
};
// Texts of which one is drawn, among those that fit. One of them always does.
using Titles = std::initializer_list<Wording>;

// A card that tells something and may ask what the hero makes of it: the base of nearly all card classes.
//
// Its own texts are templates in the language of the tables and come out in two voices: the card speaks to the hero
// ("Your owner, Ann, retired."), the log is the hero speaking ("My owner, Ann, retired."). "<someone>" is whom the card
// is about; so are "<he/she>" and its like, and the tables' "<human>" or "<animal>".
//
// The order of what follows is always the same: first the result of an answer, then the other follow-ups, the one that
// was added last first, then the rest of the chain. ARCHITECTURE.md leads through a whole card.
class StoryCard : public Scenario {
public:
    // What every card does alike. A card class defines the next three instead.
    void RefreshScenario() final;
    void ChoiceSelected(int id, const ScenarioAnswers& answers) final;
    void DismissSelected() final;

    // What the log will say of it, as far as that is certain: a line for each of the card's first paragraphs.
    const std::string& Narrative() const { return narrative; }

    // A row of the card's table. Nothing without a value.
    void AddRow(const char* key, const std::string& value);

protected:
    explicit StoryCard(const char* className, ScenarioSubject about = {});

    // Fills in the card when its turn comes, with empty lists to begin with. It may have effects.
    virtual void Tell() = 0;
    // The player took a choice. For a card with a table of answers that row happens by itself.
    virtual void Chosen(int id, const ScenarioAnswers& answers);
    // The player closed a card without taking a choice.
    virtual void Closed() {}

    // ---- Whom it is about. Cards that are made for somebody know it from the start, others find somebody in Tell.

    void About(ScenarioSubject someone);
    const ScenarioSubject& Subject() const { return subject; }
    bool IsSubjectAlive() const;
    void HideSubject();  // the collar doesn't show who it is
    // Texts say these words, "the burglar", in place of the name. A passer-by who is nobody in the life has only them,
    // and a gender in Texts.
    void CallSubject(const std::string& words);
    // A second actor: for "rival" there are "<rival>", "<rival-possessive>", "<rival-he>", "<rival-him>", "<rival-his>".
    void AlsoAbout(const std::string& token, ScenarioSubject someone);

    // Gives the texts the words for whom it is about.
    virtual void Introduce();

    // ---- Telling it: each text is a paragraph of the card and a line of the log. Empty ones leave no gap. The log is
    // written when the card closes.

    void Say(std::string_view text) { Say(text, text); }
    void Say(std::string_view onCard, std::string_view inLog);
    // A row of a table; the other text when the table has none.
    void Say(const CardAndLog* row, std::string_view otherwise);
    void Say(const FeedbackAndLog* row, std::string_view otherwise);
    void Show(std::string_view onCard);
    void Log(std::string_view inLog);
    void WriteLog();  // now, when something else is about to write its own line

    // A paragraph from a table of colour, for the card alone. Nothing when the table has no row.
    template <class Row>
    void ShowColor(const Row* row) {
        if (row) Show(row->ColorString);
    }

    void AddBar(std::string_view title, float value,
                BAR_GRAPH_COLOR_SCHEME colors = BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED);

    // The card is itself a result: it has one of these titles, and a press anywhere closes it.
    void BeResult(Titles titles);
    // A result that tells what the hero has chosen to do: it closes the menu too.
    void BeDeed(Titles titles);

    // Texts for titles and the like, in the card's voice.
    std::string Parse(std::string_view text) { return Texts.GetParsedBodyString(text); }
    std::string Phrase(std::string_view text);  // to stand in the middle of a sentence
    BracketParser Texts;                        // for further names and for words that both voices share

    // ---- Asking

    // With `areYouSure` the player is asked that before the choice counts.
    ScenarioChoice& Offer(int id, std::string_view choice, std::string_view areYouSure = {});
    // One table for each card; the ids are the rows' positions.
    template <class Row, size_t Count>
    void Offer(const Row (&answers)[Count]) {
        for (const Answer& answer : answers) Offer(answer);
    }
    void Ask(std::string_view question);  // the last paragraph; the choices are shuffled

    // A list with an entry for each row. Its answer is the position of a row: `rows[answers.DropDowns[0]]`.
    template <class Rows, class ToText>
    void AddDropDown(std::string title, const Rows& rows, ToText text) {
        ScenarioDropDown& list = DropDownArray.emplace_back(ScenarioDropDown{.Title = std::move(title)});
        for (const auto& row : rows) list.ContentsArray.emplace_back(text(row));
    }

    // What came of it, on a card of its own under one of the titles. A card has one result at most.
    Scenario& Result(Titles titles, std::string_view text);
    Scenario& TheResult() const { return *result; }  // to add to it
    // More such news, which takes its place among the follow-ups.
    Scenario& FollowWithNews(Titles titles, std::string_view text);
    void BeIgnored(Titles titles);  // the news that the one whom the card is about takes no notice
    bool FollowWithIfAny(std::shared_ptr<Scenario> card);  // false for null

    // ---- What it does

    void Apply(const Effects& effects);
    // For what counts only once in an age-up: sets the memory to now. False when it stood there already.
    bool IsFirstThisAgeUp(int& heroAgeAtLast) const;

    // The persons of the hero's home answer what it did: a scolding, a laugh or praise may follow, and then these say
    // true. Scores run from 1 to 5. `misdeed` is a template that follows "for": "barking at <him/her>".
    bool Misbehave(SimPerson* inFrontOf, int offense, std::string_view misdeed);  // counted; the strictest one answers
    bool AnswerTo(SimPerson* judge, int offense, std::string_view misdeed, bool followsAttack = false);
    bool Endear(SimPerson* person, int praise);

    // The log is written, the hero dies, and its end is all that follows the result. Life::Death must already tell how
    // when no type is given.
    void EndLife(std::optional<SUPER_PET_DEATH_TYPE> type = {});
    void EndLife(AnyAnimal killer);

    SimSuperPetHero& Hero() const;
    SimHabitat& Home() const;  // where the hero lives now
    SimPlace& City() const;
    SUPER_PET_TYPE HeroSpecies() const;

    static const char* OneOf(Titles texts);
    std::string DrawTitle(Titles titles);  // for the card and for what came of it
    static void Earn(std::string_view achievement);

private:
    // Only what the collar shows, and null once that is hidden: cards ask Subject().
    using Scenario::FocusPerson, Scenario::FocusSuperPet, Scenario::FocusPet, Scenario::FocusGhost;

    void Offer(const Answer& answer);
    std::shared_ptr<Scenario> News(Titles titles, std::string_view text);
    void SetSubject(ScenarioSubject someone);
    void ShowOnCollar(ScenarioSubject someone);
    void Finish();

    ScenarioSubject subject;
    std::string narrative;
    std::vector<Answer> offered;
    std::shared_ptr<Scenario> result;
};

// A card about the place where the hero lived when it was made. It is skipped when the hero has moved since, or when
// the one whom it is about has died.
class HomeCard : public StoryCard {
public:
    bool StillFits() override;

protected:
    explicit HomeCard(const char* className, ScenarioSubject about = {});

    // For the constructor of a card that waits behind the very move that it belongs to.
    void OutlastMove() { home = nullptr; }

private:
    const SimHabitat* home;
};

}  // namespace Tavrine
