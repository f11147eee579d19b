#pragma once

#include <functional>
#include <string>
#include <vector>

#include "scenarios/framework/StoryCard.h"

namespace Tavrine {

class SimSuperPetDisease;
using Diseases = std::vector<SimSuperPetDisease*>;

// What the vet and the witch doctor do alike. In these texts "<someone>" is the doctor.
class DoctorCard : public HomeCard {
protected:
    using HomeCard::HomeCard;

    // The hero's diseases that can be treated.
    struct Diagnosis {
        Diseases New, Known;
        Diseases All() const;  // the new ones first
    };
    // From now on the hero knows of them all.
    Diagnosis Examine();

    // Nothing for a healthy hero. `remedy` is what the doctor offers right away, if anything.
    void SayFindings(const Diagnosis& diagnosis, const std::string& remedy = {});
    // The worse a new disease, the more it dismays.
    void TakeTheNews(const Diagnosis& diagnosis);
    void BeHealthy(Titles titles);

    // A card follows for each disease that is cured, and one under these titles for all that are left. Says whether any
    // was cured.
    bool Treat(const Diseases& diseases, const std::function<bool(SimSuperPetDisease&)>& cures, Titles stillSick);
};

std::string NamesOf(const Diseases& diseases);  // "mange and worms"
int GravityOf(const Diseases& diseases);        // the worst one's harm to health, 0 to 5

}  // namespace Tavrine
