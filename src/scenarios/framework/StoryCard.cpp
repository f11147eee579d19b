/*
 * Takes a story card from its filling in to its answer. A refresh empties the card, introduces the
 * subject to the texts and tells the story; an answer or a dismissal then acts, links the
 * follow-ups and writes the log. Between these steps `narrative` gathers log lines, `offered` the
 * answers with their effects, and `result` one card that waits for Finish to link it. Lines
 * gathered during a refresh therefore reach the life's log only once the card is answered, unless
 * EndLife writes them sooner.
 */
#include "scenarios/framework/StoryCard.h"

#include "core/Random.h"
#include "core/text/English.h"
#include "core/text/Pronouns.h"
#include "data/DogsAndCats.h"
#include "data/OutOfPlace.h"
#include "meta/AchievementManager.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimGhost.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

StoryCard::StoryCard(const char* className, ScenarioSubject about) : Scenario(className) {
    SetSubject(about);
}

// ---- What every card does alike

void StoryCard::RefreshScenario() {
    // A card may be shown again, so whatever the telling adds to starts empty. Title, collar and
    // flags stay as they were.
    Body.reset();
    Table.clear();
    BarGraphArray.clear();
    InputFieldArray.clear();
    DropDownArray.clear();
    SliderArray.clear();
    ChoiceArray.clear();
    narrative.clear();
    offered.clear();
    Texts = {};
    // Resetting Texts has wiped the tokens, so the subject must be introduced before anything is
    // told.
    Introduce();
    Tell();
    Finish();
}

void StoryCard::ChoiceSelected(int id, const ScenarioAnswers& answers) {
    Chosen(id, answers);
    // Comes after Chosen, so that the result lands in front of whatever Chosen has linked. After
    // EndLife this means that the result is read first and the death card follows.
    Finish();
    WriteLog();
}

void StoryCard::DismissSelected() {
    Closed();
    Finish();
    WriteLog();
}

// Inserted after all other follow-ups, the result comes before them.
void StoryCard::Finish() {
    FollowWith(std::move(result));
    result = nullptr;
}

void StoryCard::Chosen(int id, const ScenarioAnswers&) {
    // Ids given by Offer(const Answer&) are positions in `offered` and survive the shuffle of the
    // choices. Other ids do nothing here.
    if (id < 0 || id >= static_cast<int>(offered.size())) return;
    const Answer& answer = offered[id];
    Apply(answer.Does);
    Log(answer.Log);
}

// ---- Whom it is about

void StoryCard::SetSubject(ScenarioSubject someone) {
    subject = someone;
    ShowOnCollar(someone);
}

// Clears only the collar: `subject` stays, so texts and effects still concern the same one.
void StoryCard::HideSubject() {
    ShowOnCollar({});
}

void StoryCard::ShowOnCollar(ScenarioSubject someone) {
    FocusPerson = someone.Person;
    FocusSuperPet = someone.Animal.SuperPet;
    FocusPet = someone.Animal.Pet;
    FocusGhost = someone.Ghost;
}

// Texts are parsed as they are told, so what has been said keeps the former names and only later
// text uses the new ones.
void StoryCard::About(ScenarioSubject someone) {
    SetSubject(someone);
    Introduce();
}

void StoryCard::Introduce() {
    Texts.Person = subject.Person;
    if (subject.Person) {
        Texts.Gender = subject.Person->Gender;
        for (const char* token : {"someone", "human"}) Texts.Introduce(token, *subject.Person);
    } else if (subject.Animal) {
        Texts.Gender = subject.Animal->Gender;
        for (const char* token : {"someone", "animal"}) Texts.Introduce(token, subject.Animal);
    } else if (subject.Ghost) {
        Texts.Gender = subject.Ghost->Gender;
        // A ghost goes by its description, which fills <someone> and <human>, as a ghost is no
        // animal.
        CallSubject(subject.Ghost->DescriptiveGhostName());
    }
}

void StoryCard::CallSubject(const std::string& words) {
    for (const std::string token : {"someone", subject.Animal ? "animal" : "human"}) {
        Texts.Set(token, words);
        Texts.Set(token + "-possessive", GameReference::AddPossessionToNameString(words));
    }
}

// The token "friend" also gives "friend-he", "friend-him" and "friend-his". Ghosts, habitats and
// empty subjects are ignored and leave the tokens unset.
void StoryCard::AlsoAbout(const std::string& token, ScenarioSubject someone) {
    if (!someone.Person && !someone.Animal) return;
    someone.Person ? Texts.Introduce(token, *someone.Person) : Texts.Introduce(token, someone.Animal);
    using enum PRONOUN_TYPE;
    for (const auto& [ending, type] : {std::pair("-he", HE_SHE), {"-him", HIM_HER}, {"-his", HIS_HER}}) {
        Texts.Set(token + ending, someone.Person ? someone.Person->PronounStringForType(type)
                                                 : GameReference::PronounString(type, someone.Animal->Gender));
    }
}

bool StoryCard::IsSubjectAlive() const {
    if (subject.Person) return subject.Person->Alive;
    // A ghost, a habitat or no subject counts as alive, so such cards are not skipped for it.
    return !subject.Animal || subject.Animal->Alive;
}

// ---- Telling it

void StoryCard::Say(std::string_view onCard, std::string_view inLog) {
    Show(onCard);
    Log(inLog);
}

// The row may be null: then `otherwise` is told in its place.
void StoryCard::Say(const CardAndLog* row, std::string_view otherwise) {
    row ? Say(row->Scenario, row->LogVersion) : Say(otherwise);
}

void StoryCard::Say(const FeedbackAndLog* row, std::string_view otherwise) {
    row ? Say(row->FeedbackScenario, row->LogVersion) : Say(otherwise);
}

void StoryCard::Show(std::string_view onCard) {
    const std::string text = Texts.GetParsedBodyString(onCard);
    // Empty text leaves Body null if nothing was shown before, and adds no blank paragraph if
    // something was.
    if (text.empty()) return;
    Body = Body ? *Body + "\n\n" + text : text;
}

void StoryCard::Log(std::string_view inLog) {
    const std::string line = Texts.GetParsedNarrativeString(inLog);
    if (line.empty()) return;
    if (!narrative.empty()) narrative += '\n';
    narrative += line;
}

void StoryCard::WriteLog() {
    // The narrative is emptied as it is handed over. EndLife writes early and the answer's own
    // WriteLog follows, so without this the same lines would be logged twice.
    Life->LifeLog.Log(std::exchange(narrative, ""));
}

void StoryCard::BeResult(Titles titles) {
    FeedbackStyleScenario = true;
    Title = DrawTitle(titles);
}

void StoryCard::BeDeed(Titles titles) {
    BeResult(titles);
    CollapseAnyOpenListsOnDismiss = true;
}

// A title without tokens stays as it was written, "..." and all.
std::string StoryCard::DrawTitle(Titles titles) {
    const std::string title = OneOf(titles);
    return title.find('<') == title.npos ? title : Parse(title);
}

// For words that are put into another sentence, such as a misdeed. The flag is lowered again
// because Texts is shared by everything told later.
std::string StoryCard::Phrase(std::string_view text) {
    Texts.DoNotCapitalize = true;
    std::string phrase = Parse(text);
    Texts.DoNotCapitalize = false;
    return phrase;
}

void StoryCard::AddRow(const char* key, const std::string& value) {
    // An empty value drops the row, so callers can pass values that may have nothing to tell.
    if (!value.empty()) Table.emplace_back(key, value);
}

void StoryCard::AddBar(std::string_view title, float value, BAR_GRAPH_COLOR_SCHEME colors) {
    BarGraphArray.push_back({Parse(title), value, colors});
}

// ---- Asking

ScenarioChoice& StoryCard::Offer(int id, std::string_view choice, std::string_view areYouSure) {
    ChoiceArray.push_back({.Id = id, .Title = Parse(choice), .ConfirmationString = Parse(areYouSure)});
    // The reference holds only until the next Offer, which may move the array's elements.
    return ChoiceArray.back();
}

void StoryCard::Offer(const Answer& answer) {
    // The number must be taken before the answer is stored: the first answer gets 0, which is its
    // place in `offered`.
    Offer(static_cast<int>(offered.size()), answer.Choice);
    offered.push_back(answer);
}

void StoryCard::Ask(std::string_view question) {
    Show(question);
    RandomizeChoices = true;
}

std::shared_ptr<Scenario> StoryCard::News(Titles titles, std::string_view text) {
    const std::string title = DrawTitle(titles);
    return std::make_shared<Scenario>(title, Parse(text));
}

Scenario& StoryCard::Result(Titles titles, std::string_view text) {
    // Held back until Finish. A second result replaces the first.
    result = News(titles, text);
    return *result;
}

void StoryCard::BeIgnored(Titles titles) {
    FollowWithNews(titles, "<someone> ignored you.");
    Log("<he/she> ignored me.");
}

Scenario& StoryCard::FollowWithNews(Titles titles, std::string_view text) {
    FollowWith(News(titles, text));
    // FollowWith has just put the news here. News added afterwards goes in front of it.
    return *NextScenario;
}

// ---- What it does

void StoryCard::Apply(const Effects& effects) {
    // An effect left unset makes no call. The subject's share reaches people and animals, respect
    // only animals; a ghost or habitat gets none of it.
    SimSuperPetHero& hero = Hero();
    if (effects.Respect) hero.ImpactRespect(*effects.Respect);
    if (effects.Happiness) hero.ImpactHappiness(*effects.Happiness);
    if (effects.Health) hero.ImpactHealth(*effects.Health);
    if (effects.Appearance) hero.ImpactAppearance(*effects.Appearance);
    if (effects.Discipline) hero.ImpactDiscipline(*effects.Discipline);
    if (effects.Karma) hero.ImpactKarma(*effects.Karma);
    if (effects.Attention) hero.ShortTermImpactAttention(*effects.Attention);
    if (effects.Everybody) Home().ImpactAllHumanRelationshipStrengths(*effects.Everybody);
    if (effects.AllAnimals) Home().ImpactAllAnimalRelationshipStrengths(*effects.AllAnimals);

    const auto touch = [&effects](auto& someone) {
        if (effects.Someone) someone.ImpactRelationshipStrength(*effects.Someone);
        if (effects.TheirHappiness) someone.ImpactHappiness(*effects.TheirHappiness);
        if (effects.TheirHealth) someone.ImpactHealth(*effects.TheirHealth);
    };
    if (subject.Person) touch(*subject.Person);
    if (!subject.Animal) return;
    touch(*subject.Animal.Get());
    if (effects.TheirRespect) subject.Animal->ImpactRespect(*effects.TheirRespect);
}

bool StoryCard::IsFirstThisAgeUp(int& heroAgeAtLast) const {
    // The exchange stores the present age and returns the former one. With 3 stored and the hero
    // aged 4 the first call is true, and the next ones are false until the age changes.
    return std::exchange(heroAgeAtLast, Hero().Age) != Hero().Age;
}

bool StoryCard::FollowWithIfAny(std::shared_ptr<Scenario> card) {
    // Passed as a copy, since a moved pointer would be null in the test below.
    FollowWith(card);
    return card != nullptr;
}

// True when the habitat has answered with a card, which then follows this one. Endear works the
// same way for praise.
bool StoryCard::Misbehave(SimPerson* inFrontOf, int offense, std::string_view misdeed) {
    return FollowWithIfAny(
        Home().GetAnyDisciplineScenarioAfterHeroMisbehavesInFrontOfPersonWithOffenseScoreAndForString(
            inFrontOf, offense, Phrase(misdeed)));
}

bool StoryCard::AnswerTo(SimPerson* judge, int offense, std::string_view misdeed, bool followsAttack) {
    // Without a judge the habitat isn't asked and nothing follows.
    return judge && FollowWithIfAny(Home().GetDisciplineScenarioWithPersonAndForStringAndOffenseScoreAndFollowsAttack(
                        judge, Phrase(misdeed), offense, followsAttack));
}

bool StoryCard::Endear(SimPerson* person, int praise) {
    return FollowWithIfAny(Home().GetAnyPraiseScenarioAfterHeroEndearsPersonWithPraiseScore(person, praise));
}

void StoryCard::EndLife(AnyAnimal killer) {
    // The killer must hold one of the two kinds of animal, as the pointer is followed unchecked.
    killer.Pet ? Life->Death.UpdateWithKillerPet(*killer.Pet) : Life->Death.UpdateWithKillerSuperPet(*killer.SuperPet);
    EndLife();
}

void StoryCard::EndLife(std::optional<SUPER_PET_DEATH_TYPE> type) {
    // Written before the hero dies, so the story's lines precede anything that the death logs.
    WriteLog();
    Life->Death.AgeAtDeath = Hero().Age;
    // Without a type, whatever has already been recorded about the death stands.
    if (type) Life->Death.UpdateDeathType(*type);
    Hero().Die();
    // Assigned and not inserted: every follow-up linked so far is dropped.
    NextScenario = ScenarioRegistry::Make("ScenarioDeathHero");  // and nothing after it
}

// Hero, Home and City follow their pointers unchecked, so a card may use them only in a life that
// has these.
SimSuperPetHero& StoryCard::Hero() const {
    return *Life->Hero;
}

SimHabitat& StoryCard::Home() const {
    return *Life->Habitat;
}

SimPlace& StoryCard::City() const {
    return *Hero().PlaceOfResidence;
}

SUPER_PET_TYPE StoryCard::HeroSpecies() const {
    return Hero().PetType()->SuperPetType;
}

const char* StoryCard::OneOf(Titles texts) {
    std::vector<const char*> fitting;
    for (const auto& [text, fits] : texts) {
        if (fits) fitting.push_back(text);
    }
    // Texts whose condition holds can still be left out here, so what is picked has passed both
    // tests.
    GameReference::LeaveOut(fitting, OutOfPlace::IsText);
    return GameReference::PickRandom(fitting);
}

void StoryCard::Earn(std::string_view achievement) {
    AchievementManager::SharedAchievementManager().CompleteAchievement(achievement);
}

// ---- Cards about the hero's home

HomeCard::HomeCard(const char* className, ScenarioSubject about)
    : StoryCard(className, about), home(Life ? Life->Habitat : nullptr) {}

bool HomeCard::StillFits() {
    // The card lapses when the hero has moved since it was made. A card made without a home skips
    // that test, and a known home implies that Life is set.
    return (!home || Life->Habitat == home) && IsSubjectAlive();
}

}  // namespace Tavrine
