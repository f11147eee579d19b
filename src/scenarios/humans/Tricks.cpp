// Learning tricks. With advertisements on, a practice costs a clip and teaches more.
#include <algorithm>

#include "content/DogsAndCats.h"
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/text/English.h"
#include "emoji/ThingEmoji.h"
#include "meta/GameVars.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Homes.h"
#include "scenarios/humans/Humans.h"
#include "services/UIAdManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

constexpr int LESSONS_IN_AN_AGE_UP = 3;  // of one trick; further ones teach nothing
constexpr int MANY_TRICKS = 10;

// What the hero's wits make of a lesson, as a score.
int ScoreByTalent(float intelligence, float skill, int difficulty) {
    // How far the hero's wits are ahead of its skill. An intelligence of 60 and a skill of 40
    // leave 20, which earns a single point; with 20 and 80 it is -60 and the score is drawn at
    // random.
    const float headroom = intelligence - skill;
    if (skill >= 1 && headroom <= 50) return headroom > -50 ? 1 : GameReference::AttributeImpactSkewPositive();
    // Reached for a trick hardly begun, or by a hero more than 50 points ahead of its skill.
    const int base = intelligence > 75 ? 4 : intelligence > 50 ? 3 : intelligence > 15 ? 2 : 1;
    constexpr int BY_DIFFICULTY[] = {0, 1, 2, 0, -2, -3};
    // An intelligence of 60 and difficulty 4 give 3 - 2 = 1. With an intelligence of 10 and
    // difficulty 5 the sum is -2, which is lifted to 1. A difficulty outside 1 to 5 changes
    // nothing.
    return std::clamp(base + (difficulty >= 1 && difficulty <= 5 ? BY_DIFFICULTY[difficulty] : 0), 1, 4);
}

class ScenarioTrickPracticed final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioTrickPracticed";
    ScenarioTrickPracticed(const DataTrick& trick, bool watchedVideo, bool followsPush)
        : StoryCard(Name), trick(trick), watchedVideo(watchedVideo), followsPush(followsPush) {}

private:
    // The practice itself happens here, not in the constructor. A card that is built but not shown
    // therefore teaches nothing, which lets LessonCard prepare two versions and use one.
    void Tell() override {
        Texts.Set("doing-trick", trick.Snippet);
        SimTrick& experience = Experience();
        // Has to be read before Practice, which may carry the skill over the line. Comparing both
        // states tells a fresh mastery from an old one.
        const bool wasMastered = experience.IsMastered();
        Practice(experience);
        // This marker belongs to the life and not to the trick, so the bonus is shared between all
        // tricks.
        if (IsFirstThisAgeUp(Life->AgeAtLastTrickAttributeBoost)) Thrive();
        if (experience.IsMastered() && !wasMastered) {
            Master();
        } else {
            wasMastered ? BeResult({"Tricks of the trade", "Still got it", "Like riding a bicycle"})
                        : BeResult({"Tricks of the trade",
                                    "Little by little",
                                    "Gettin' the hang of it",
                                    "It's tricky!",
                                    {"How was it again?", experience.NumPractices > 1}});
            Say("<you/I> practiced <doing-trick>.");
        }
        AddBar("Skill", experience.Att_skill);
    }

    // Although const, this adds a new entry to the life when the trick is practiced for the first
    // time. That entry also ends the chance of a ScenarioTrickPush, which wants an empty list.
    SimTrick& Experience() const {
        if (SimTrick* known = Life->GetTrickExperienceForTrick(&trick)) return *known;
        SimTrick& begun = *Life->TrickArray.emplace_back(Life->Objects.Make<SimTrick>());
        begun.Create(trick);
        return begun;
    }

    void Practice(SimTrick& experience) const {
        // The reset must precede the limit below, or lessons from an earlier age-up would still
        // count.
        if (IsFirstThisAgeUp(experience.AgeAtLastPractice)) experience.NumPracticesAtCurrentAge = 0;
        // The first three lessons see counts of 0, 1 and 2 and teach; the fourth sees 3 and leaves
        // the skill alone. Both counters rise regardless.
        if (experience.NumPracticesAtCurrentAge < LESSONS_IN_AN_AGE_UP) experience.ImpactSkill(Score(experience));
        experience.NumPracticesAtCurrentAge++;
        experience.NumPractices++;
    }

    // A new player's first clip buys the whole trick.
    int Score(const SimTrick& experience) const {
        // Without a clip the hero's talent decides. With one the score is fixed: 4 from the menu,
        // and 5 or 6 from the push card.
        if (!watchedVideo) return ScoreByTalent(Hero().Att_intelligence, experience.Att_skill, trick.DifficultyScore);
        if (!followsPush) return 4;
        return GameManager::Vars().LivesCompleted < 4 ? 6 : 5;
    }

    void Thrive() {
        Apply({.Happiness = 3, .Health = 1, .Discipline = 3});
        Hero().ImpactIntelligence(GameReference::AttributeImpactSkewPositive());
        // Without a visitor there is nothing more to tell, so the extra result is skipped.
        if (!FollowWithIfAny(Homes::MaybeAttractVisitor(watchedVideo ? 75 : 150))) return;
        Result({"Look at me!"}, "You caught someone's attention while you were practicing <doing-trick>!");
    }

    void Master() {
        BeResult({"Practice makes perfect", "Nature's little natural", "Masterclass", "10 out of 10",
                  "Did anyone see that?", "Such precision! Such grace!"});
        Say("You have mastered <doing-trick>!", "I mastered <doing-trick>!");
        Apply({.Respect = 3, .Everybody = 3});
        Hero().ImpactIntelligence(1);
        Earn("acTrickMasterOne");
        // Practice has already raised the skill, so the count includes the trick mastered just
        // now, and the tenth one earns this.
        if (std::ranges::count_if(Life->TrickArray, &SimTrick::IsMastered) >= MANY_TRICKS) Earn("acTrickMasterMany");
    }

    // Held by reference, so the trick's data must outlive the card.
    const DataTrick& trick;
    const bool watchedVideo, followsPush;
};
const Registered<ScenarioTrickPracticed> practiced;

bool IsOnline() {
    return GameManager::Inst().Services->IsOnline();
}

// Offline the game plays a clip of its own.
bool IsClipAtHand() {
    // With advertisements off there is no clip at all. Offline one counts as available, and online
    // a video has to be ready.
    return GameManager::Vars().Ads && (!IsOnline() || UIAdManager::IsRewardedVideoAvailable());
}

// A card that offers a practice.
class LessonCard : public HomeCard {
public:
    std::string EmojiString() const override { return FeedbackStyleScenario ? "" : EmojiHub::EmojiForTrick(*trick); }

protected:
    enum { PRACTICE, DECLINE };
    // The trick may be null here, because the push card passes on whatever its draw found. Present
    // dereferences it, so such a card must be dropped beforehand.
    LessonCard(const char* className, const DataTrick* trick) : HomeCard(className), trick(trick) {}

    // Has to run before OfferPractice, which reads costsClip for its icon, and before Practice,
    // which reads it to decide on the video.
    void Present(bool withClip) {
        costsClip = withClip;
        ExteriorTitle = "Tricks";
        Title = GameReference::CapitalizeAllMajorWordsInString(trick->Name);
        Texts.Set("trick", trick->Name);
    }

    ScenarioChoice& OfferPractice(const char* choice) {
        // Returned by reference so that the caller can still set the button's style.
        ScenarioChoice& offer = Offer(PRACTICE, choice);
        if (costsClip) offer.Icon = CHOICE_BUTTON_ICON::VIDEO;
        return offer;
    }

    // A clip that fails or is closed leaves an ordinary practice.
    void Practice(REWARDED_VIDEO_ORIGIN origin) {
        const auto practice = [this, origin](bool watchedVideo) {
            const bool followsPush = origin == REWARDED_VIDEO_ORIGIN::PRACTICE_TRICK_PUSH;
            return std::make_shared<ScenarioTrickPracticed>(*trick, watchedVideo, followsPush);
        };
        // Goes by what the card showed and does not ask again, so nobody who saw no video icon is
        // made to watch one. Both result cards are built up front, one for a watched clip and one
        // as the fallback.
        if (costsClip)
            UIAdManager::StartRewardedVideo(*this, practice(true), origin, practice(false));
        else
            FollowWith(practice(false));
    }

    const DataTrick* const trick;
    bool costsClip = false;  // as the card showed it
};

// One trick of the menu.
class ScenarioTrick final : public LessonCard {
public:
    static constexpr const char* Name = "ScenarioTrick";
    explicit ScenarioTrick(const DataTrick& trick) : LessonCard(Name, &trick) {}

private:
    void Tell() override {
        Texts.Set("doing-trick", trick->Snippet);
        // The menu can hold tricks that do not suit the present home. These get an explanation and
        // return before a practice is offered.
        if (!trick->FitsHabitat(Home().HabitatType)) {
            BeResult({"No luck"});
            Texts.Set("here", Home().DescriptiveString());
            return Show("You are unable to practice <doing-trick> while you're living <here>.");
        }
        // Right after an advertisement, with zero minutes passed, the practice is an ordinary one
        // without a clip.
        Present(IsClipAtHand() && GameManager::Vars().MinutesSinceLastAd() > 0);
        HasDismissButton = true;
        // Just looks the trick up. It enters the life when it is practiced, not when its card is
        // opened.
        if (const SimTrick* experience = Life->GetTrickExperienceForTrick(trick)) {
            Show("Practice your \"<doing-trick>\" trick today!");
            AddBar("Skill", experience->Att_skill);
        } else {
            Show("Impress humans by learning how to <trick> today!");
        }
        OfferPractice("Practice it").IsDefaultStyle = costsClip;
    }

    // The card makes a single offer, so the id needs no check.
    void Chosen(int, const ScenarioAnswers&) override { Practice(REWARDED_VIDEO_ORIGIN::PRACTICE_TRICK_PULL); }
};
const Registered<ScenarioTrick> lesson;

// Once in a life, a hero that has never tried one thinks of an easy trick.
class ScenarioTrickPush final : public LessonCard {
public:
    static constexpr const char* Name = "ScenarioTrickPush";
    // Draws again, independently of the eligibility check, so the trick may differ from the one
    // found there or be missing.
    ScenarioTrickPush() : LessonCard(Name, DrawTrick()) {}

    static bool ScenarioIsEligibleForRandomPush() {
        if (!Now::Life().TrickArray.empty() || !Now::Hero().IsGrownUp() || !DrawTrick()) return false;
        // Stricter than IsClipAtHand: with advertisements on, the push waits for a connection and
        // a ready video, and the offline clip does not count. DevMode lifts this condition.
        const bool lacksClip = GameManager::Vars().Ads && !(IsOnline() && UIAdManager::IsRewardedVideoAvailable());
        return (!lacksClip || GameManager::DevMode) && Now::Life().PresentedCountForScenario(Name) == 0;
    }

    // Drops the card when the constructor's draw found no trick.
    bool StillFits() override { return LessonCard::StillFits() && trick; }

private:
    static const DataTrick* DrawTrick() {
        return DataHub::GetRandomTrick(Arg::MaxDifficulty{3}, Now::Hero().PetType()->SuperPetType,
                                       Now::Home().HabitatType);
    }

    void Tell() override {
        Present(IsClipAtHand());
        Say("You're thinking about all the humans you could impress if you learned how to <trick>.",
            "I thought about learning how to <trick>.");
        Show("What will you do?");
        // Title is filled in by Present, so this row has to come after it.
        AddRow("Trick", Title);
        OfferPractice(costsClip ? "Learn it now!" : "Practice it").IsDefaultStyle = true;
        Offer(DECLINE, "I can't be bothered");
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        // Declining needs no step of its own. The card has been presented by then, so it will not
        // be pushed again in this life.
        if (id == PRACTICE) Practice(REWARDED_VIDEO_ORIGIN::PRACTICE_TRICK_PUSH);
    }
};
const Registered<ScenarioTrickPush> idea;

}  // namespace

// Whether the trick suits the home is settled in Tell, so callers may pass one that does not. The
// card keeps a pointer to it, so the data must live on.
std::shared_ptr<Scenario> Trick(const DataTrick& trick) {
    return std::make_shared<ScenarioTrick>(trick);
}

}  // namespace Tavrine
