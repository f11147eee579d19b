/*
 * Sorts the hero's illnesses for a card in which somebody examines it, puts them into words and
 * tries to cure them. `Examine` comes first, once a visit: it clears the undiagnosed mark, so a
 * second call would find nothing new. `SayFindings` and `TakeTheNews` work from its result,
 * `BeHealthy` is for when there is nothing to treat, and `Treat` takes a list of illnesses and a
 * test that decides on each cure. The lists hold pointers to the hero's own illnesses, not copies.
 */
#include "scenarios/hazards/DoctorCard.h"

#include <algorithm>
#include <utility>

#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {

template <class Word>
static std::string Listed(const Diseases& diseases, Word word) {
    std::vector<std::string> words;
    for (const SimSuperPetDisease* disease : diseases) words.push_back(std::invoke(word, disease));
    return GameReference::GroupedStringForStringArray(words);
}

std::string NamesOf(const Diseases& diseases) {
    return Listed(diseases, &SimSuperPetDisease::DiseaseName);
}

static std::string DescriptionsOf(const Diseases& diseases) {
    return Listed(diseases, &SimSuperPetDisease::Description);
}

int GravityOf(const Diseases& diseases) {
    // The worst illness counts, not the sum: 3 and 5 give 5. An empty list gives 0.
    int gravity = 0;
    for (const SimSuperPetDisease* disease : diseases) {
        if (const auto* type = disease->DiseaseType()) gravity = std::max(gravity, type->HealthImpactScore);
    }
    return gravity;
}

Diseases DoctorCard::Diagnosis::All() const {
    // New ones go first, which matters to `Treat`: it looks at the first illness left over.
    Diseases all = New;
    all.insert(all.end(), Known.begin(), Known.end());
    return all;
}

DoctorCard::Diagnosis DoctorCard::Examine() {
    Diagnosis diagnosis;
    // An illness without a type or a treatment is skipped and keeps its mark, so both lists can be
    // empty though the hero is ill.
    for (SimSuperPetDisease* disease : Life->DiseaseArray) {
        if (!disease->DiseaseType() || !disease->DiseaseType()->CanBeTreatedByVet()) continue;
        (std::exchange(disease->IsUndiagnosed, false) ? diagnosis.New : diagnosis.Known).push_back(disease);
    }
    return diagnosis;
}

void DoctorCard::SayFindings(const Diagnosis& diagnosis, const std::string& remedy) {
    const bool hasNew = !diagnosis.New.empty(), hasKnown = !diagnosis.Known.empty();
    Texts.Set("new", DescriptionsOf(diagnosis.New));
    Texts.Set("known", DescriptionsOf(diagnosis.Known));
    // With both new and known illnesses the card leaves the offer out, while the log still has it.
    Texts.Set("and-offered", remedy.empty() || (hasNew && hasKnown) ? "" : "and offered you a special treatment",
              remedy.empty() ? "" : "and offered me " + remedy);
    if (hasNew) {
        Say("<someone> has diagnosed you with <new> <and-offered>.",
            "<someone> diagnosed me with <new> <and-offered>.");
        if (hasKnown) Show("You continue to suffer from <known>.");
    } else if (hasKnown) {
        Say("<someone> has established that you are suffering from <known> <and-offered>.",
            "<someone> established that I am suffering from <known> <and-offered>.");
    }
}

void DoctorCard::TakeTheNews(const Diagnosis& diagnosis) {
    // Known illnesses don't cost happiness again.
    if (!diagnosis.New.empty()) Apply({.Happiness = -GravityOf(diagnosis.New)});
}

void DoctorCard::BeHealthy(Titles titles) {
    // The hero may have an illness for which there is no treatment.
    if (!Life->DiseaseArray.empty()) {
        BeDeed({"Nothing for that", "Not in the book"});
        return Say("<someone> has found nothing that can be treated.", "<someone> found nothing that can be treated.");
    }
    BeDeed(titles);
    Say("<someone> has determined that you are not currently suffering from any conditions.",
        "<someone> said that I am not suffering from any conditions.");
}

bool DoctorCard::Treat(const Diseases& diseases, const std::function<bool(SimSuperPetDisease&)>& cures,
                       Titles stillSick) {
    Diseases cured, left;
    for (SimSuperPetDisease* disease : diseases) (cures(*disease) ? cured : left).push_back(disease);

    if (!left.empty()) {
        // Being looked after does some good all the same.
        const DataSuperPetDiseaseType& first = *left.front()->DiseaseType();
        // Just the first illness left counts, and 2 is the most it gives: an impact of 5 gives 2,
        // an impact of 1 gives 1.
        if (first.HealthImpactScore > 0) Apply({.Health = std::min(first.HealthImpactScore, 2)});
        if (first.HappinessImpactScore > 0) Apply({.Happiness = std::min(first.HappinessImpactScore, 2)});
        const std::string news = "<you/I> continue to suffer from " + DescriptionsOf(left) + ".";
        Log(news);
        FollowWithNews(stillSick, news);
    }
    for (SimSuperPetDisease* disease : cured) {
        // The illness has to survive this call, for the next line still tells of it.
        Hero().CureDisease(*disease);
        FollowWith(DiseaseCure(*disease));
    }
    // True if at least one was cured, even when others are left.
    return !cured.empty();
}

}  // namespace Tavrine
