#include "scenarios/framework/StoryCard.h"

#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "meta/AchievementManager.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

namespace {

// Does something with the one whom a card is about, if there is one.
template <class Operation>
void With(const ScenarioSubject& subject, Operation operation) {
    std::visit(
        [&](auto someone) {
            if constexpr (!std::is_same_v<decltype(someone), std::monostate>) {
                if (someone) operation(*someone);
            }
        },
        subject);
}

}  // namespace

StoryCard::StoryCard(const char* className, ScenarioSubject about) : Scenario(className) {
    SetSubject(about);
}

// ---- What every card does alike

void StoryCard::RefreshScenario() {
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
    Introduce();
    Tell();
    Finish();
}

void StoryCard::ChoiceSelected(int id, const ScenarioAnswers& answers) {
    Chosen(id, answers);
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
    if (id < 0 || id >= static_cast<int>(offered.size())) return;
    Apply(offered[id]->Does);
    Log(offered[id]->Log);
}

// ---- Whom it is about

void StoryCard::SetSubject(ScenarioSubject someone) {
    const auto as = [&someone]<class Someone>(Someone*) {
        Someone* const* found = std::get_if<Someone*>(&someone);
        return found ? *found : nullptr;
    };
    subject = someone;
    FocusPerson = as(FocusPerson);
    FocusSuperPet = as(FocusSuperPet);
    FocusPet = as(FocusPet);
}

void StoryCard::About(ScenarioSubject someone) {
    SetSubject(someone);
    Introduce();
}

void StoryCard::Introduce() {
    Texts.Person = FocusPerson;
    With(subject, [this](auto& someone) {
        Texts.Gender = someone.Gender;
        if constexpr (std::is_same_v<decltype(someone), SimPerson&>) {
            for (const char* token : {"someone", "human"}) Texts.Introduce(token, someone);
        } else {
            for (const char* token : {"someone", "animal"}) Texts.Introduce(token, &someone);
        }
    });
}

bool StoryCard::IsSubjectAlive() const {
    bool alive = true;
    With(subject, [&alive](const auto& someone) { alive = someone.Alive; });
    return alive;
}

// ---- Telling it

void StoryCard::Say(std::string_view onCard, std::string_view inLog) {
    Show(onCard);
    Log(inLog);
}

void StoryCard::Say(const CardAndLog* row, std::string_view otherwise) {
    row ? Say(row->Scenario, row->LogVersion) : Say(otherwise);
}

void StoryCard::Say(const FeedbackAndLog* row, std::string_view otherwise) {
    row ? Say(row->FeedbackScenario, row->LogVersion) : Say(otherwise);
}

void StoryCard::Show(std::string_view onCard) {
    const std::string text = Texts.GetParsedBodyString(onCard);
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
    Life->LifeLog.Log(std::exchange(narrative, ""));
}

void StoryCard::BeResult(Titles titles) {
    FeedbackStyleScenario = true;
    Title = DrawTitle(titles);
}

// A title without tokens stays as it was written, "..." and all.
std::string StoryCard::DrawTitle(Titles titles) {
    const std::string title = OneOf(titles);
    return title.find('<') == title.npos ? title : Parse(title);
}

std::string StoryCard::Phrase(std::string_view text) {
    Texts.DoNotCapitalize = true;
    std::string phrase = Parse(text);
    Texts.DoNotCapitalize = false;
    return phrase;
}

void StoryCard::AddRow(const char* key, const std::string& value) {
    if (!value.empty()) Table.emplace_back(key, value);
}

// ---- Asking

void StoryCard::Offer(int id, std::string_view choice) {
    ChoiceArray.push_back({.Id = id, .Title = Parse(choice)});
}

void StoryCard::Offer(const Answer& answer) {
    Offer(static_cast<int>(offered.size()), answer.Choice);
    offered.push_back(&answer);
}

void StoryCard::Ask(std::string_view question) {
    Show(question);
    RandomizeChoices = true;
}

Scenario& StoryCard::Result(Titles titles, std::string_view text) {
    const std::string title = DrawTitle(titles);
    result = std::make_shared<Scenario>(title, Parse(text));
    return *result;
}

// ---- What it does

void StoryCard::Apply(const Effects& effects) {
    SimSuperPetHero& hero = Hero();
    if (effects.Respect) hero.ImpactRespect(effects.Respect);
    if (effects.Happiness) hero.ImpactHappiness(effects.Happiness);
    if (effects.Discipline) hero.ImpactDiscipline(effects.Discipline);
    if (effects.Karma) hero.ImpactKarma(effects.Karma);
    if (effects.Everybody) Home().ImpactAllHumanRelationshipStrengths(effects.Everybody);
    if (effects.Someone) {
        With(subject, [&effects](auto& someone) { someone.ImpactRelationshipStrength(effects.Someone); });
    }
}

void StoryCard::EndLife(std::optional<SUPER_PET_DEATH_TYPE> type) {
    WriteLog();
    Life->Death.AgeAtDeath = Hero().Age;
    if (type) Life->Death.UpdateDeathType(*type);
    Hero().Die();
    EndWith(ScenarioRegistry::Make("ScenarioDeathHero"));
}

SimSuperPetHero& StoryCard::Hero() const {
    return *Life->Hero;
}

SimHabitat& StoryCard::Home() const {
    return *Life->Habitat;
}

SUPER_PET_TYPE StoryCard::HeroSpecies() const {
    return Hero().PetType()->SuperPetType;
}

const char* StoryCard::OneOf(Titles texts) {
    return GameReference::PickRandom(std::vector(texts));
}

void StoryCard::Earn(std::string_view achievement) {
    AchievementManager::SharedAchievementManager().CompleteAchievement(achievement);
}

// ---- Cards about the hero's home

HomeCard::HomeCard(const char* className, ScenarioSubject about)
    : StoryCard(className, about), home(Life ? Life->Habitat : nullptr) {}

bool HomeCard::StillFits() {
    return Life->Habitat == home && IsSubjectAlive();
}

}  // namespace Tavrine
