// The offer that lies on the bar of a weak attribute, and what comes of a yes. BoostInterface says when there is one.
#include "core/Impacts.h"
#include "core/UIAnalyticsManager.h"
#include "data/YearTexts.h"
#include "emoji/StatEmoji.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/menus/BoostInterface.h"
#include "scenarios/menus/Menus.h"
#include "services/UIAdManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using BoostInterface::StringForAttribute;

constexpr const char* SOUND_OF_BOOSTS = "kv9_sndBoost.aiff";

// Reads the current value on each call, which lets the feedback card ask before and after the
// change. It must look at the same attribute that Raise changes.
float ValueOf(BOOST_ATTRIBUTE attribute, const Life& life) {
    switch (attribute) {
        case BOOST_ATTRIBUTE::HAPPINESS:
            return life.Hero->Att_happiness;
        case BOOST_ATTRIBUTE::HEALTH:
            return life.Hero->Att_health;
        case BOOST_ATTRIBUTE::LOVE:
            return life.Habitat->GetLoveAttribute();
        case BOOST_ATTRIBUTE::CUTENESS:
            return life.Hero->Att_appearance;
        case BOOST_ATTRIBUTE::ATTENTION:
            return life.Hero->Att_attention;
        case BOOST_ATTRIBUTE::RESPECT:
            return life.Hero->Att_respect;
        default:
            return 0;
    }
}

// The attribute rises when this card is shown.
class ScenarioBoostFeedback final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioBoostFeedback";
    ScenarioBoostFeedback(BOOST_ATTRIBUTE attribute, int impact, std::string onCard, std::string inLog)
        : StoryCard(Name), attribute(attribute), impact(impact), onCard(std::move(onCard)), inLog(std::move(inLog)) {
        ExteriorTitle = "";
        CustomSoundFileName = SOUND_OF_BOOSTS;
    }

private:
    void Tell() override {
        // Must be read before Raise runs in the next statement, or both bars would show the new
        // value. The second bar asks again instead of adding `impact`, so it shows what the change
        // really came to.
        const float before = ValueOf(attribute, *Life);
        // Telling this card changes the life, so telling it twice would raise the attribute twice.
        BeResult({Raise()});
        Say(onCard, inLog);
        const std::string name = StringForAttribute(attribute);
        BarGraphArray = {{"Old " + name, before}, {"New " + name, ValueOf(attribute, *Life)}};
    }

    // Gives the card's title.
    const char* Raise() {
        // A new attribute needs a case here, in ValueOf and in StringForAttribute. Without one
        // here the title is empty and nothing rises.
        switch (attribute) {
            case BOOST_ATTRIBUTE::HAPPINESS:
                Hero().ImpactHappiness(impact);
                return "Much happier";
            case BOOST_ATTRIBUTE::HEALTH:
                Hero().ImpactHealth(impact);
                return "Much healthier";
            case BOOST_ATTRIBUTE::LOVE:
                // Also by the unkind, whom little else wins over.
                for (SimPerson* person : Home().GetAllAliveHumans()) {
                    // Love has no single field to raise. It belongs to the home, so the
                    // relationship with each living human is raised, and then those with the
                    // animals.
                    GameReference::Impact(person->HeroRelationshipStrength, impact);
                }
                Home().ImpactAllAnimalRelationshipStrengths(impact);
                return "Much more loved";
            case BOOST_ATTRIBUTE::CUTENESS:
                Hero().ImpactAppearance(impact);
                return "Much cuter";
            case BOOST_ATTRIBUTE::ATTENTION:
                Hero().ShortTermImpactAttention(impact);
                return "Much more attention";
            case BOOST_ATTRIBUTE::RESPECT:
                Hero().ImpactRespect(impact);
                return "Much more respectable";
            default:
                return "";
        }
    }

    const BOOST_ATTRIBUTE attribute;
    const int impact;
    // Both texts arrive with their placeholders already filled in, so this card needs neither the
    // row nor the person it spoke of.
    const std::string onCard, inLog;
};
const Registered<ScenarioBoostFeedback> feedback;

// A story is told once in a life, whatever the answer, and also when the clip for a yes isn't watched to its end.
class ScenarioBoost final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioBoost";
    // The card keeps a reference to the row, which must therefore live as long as the card.
    explicit ScenarioBoost(const DataBoost& row) : HomeCard(Name), row(row) {
        ExteriorTitle = "Boost";
        // The title is used again: in the label of the bar, as in "Your Happiness", and as the
        // attribute in the logged event.
        Title = StringForAttribute(row.Attribute);
        DisallowRandomSelection = true;
        CustomSoundFileName = SOUND_OF_BOOSTS;
    }

    std::string EmojiString() const override { return EmojiHub::EmojiForAttribute(row.Attribute); }

private:
    enum { YES, NO };

    void Tell() override {
        Texts.Person = Home().GetMainHuman();
        // A home may have no main human. Where there is one, the introduction comes before the
        // story is shown, as its text may speak of that person.
        if (Texts.Person) Texts.Introduce("human", *Texts.Person);
        Show(row.Scenario);
        Show(row.Conclusion);
        Show("What will you do?");
        BarGraphArray = {{"Your " + Title, ValueOf(row.Attribute, *Life)}};

        // Asked once, and kept for Chosen. The answer can change while the card is open, and the
        // icon, the logged event and the size of the impact have to agree.
        costsClip = BoostInterface::RequireRewardedVideo();
        ScenarioChoice& yes = Offer(YES, row.YesChoice);
        yes.IsDefaultStyle = costsClip;
        if (costsClip) yes.Icon = CHOICE_BUTTON_ICON::VIDEO;
        Offer(NO, row.NoChoice);
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        UIAnalyticsManager::LogEvent(costsClip ? "game_boost_incentivized" : "game_boost_unincentivized",
                                     {{"choice", id == YES ? "yes" : "no"}, {"attribute", Title}});
        // Stored before a no leaves the method, so either answer uses up the story.
        // GetAvailableBoost compares this very text with the Scenario of each row.
        Life->OfferedBoostArray.push_back(row.Scenario);
        if (id == NO) return;

        // The impact is settled before the clip starts: for love, 3 if the card asked for a clip
        // and 2 if not.
        const int impact = BoostInterface::BoostImpactForAttributeAfterWatchingAd(row.Attribute, costsClip);
        // Filled in here because this card's Texts know the person introduced in Tell.
        std::string inLog = Texts.GetParsedNarrativeString(row.YesLogVersion);
        auto boost = std::make_shared<ScenarioBoostFeedback>(row.Attribute, impact, Parse(row.YesFeedbackString),
                                                             std::move(inLog));
        // The attribute rises only when the feedback card is told. Handing that card to the video,
        // and not showing it at once, ties the reward to the clip.
        if (costsClip)
            UIAdManager::StartRewardedVideo(*this, std::move(boost), REWARDED_VIDEO_ORIGIN::BOOST);
        else
            FollowWith(std::move(boost));
    }

    const DataBoost& row;
    bool costsClip = false;  // as the card showed it, even if no clip is ready any more
};
const Registered<ScenarioBoost> offer;

}  // namespace

std::shared_ptr<Scenario> Boost(const DataBoost& row) {
    return std::make_shared<ScenarioBoost>(row);
}

}  // namespace Tavrine
