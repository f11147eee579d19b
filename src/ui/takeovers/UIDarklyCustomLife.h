#pragma once

#include "engine/Label.h"
#include "meta/CustomLifeConfig.h"
#include "ui/takeovers/UIDarkly.h"
#include "ui/takeovers/UIDarklyCustomLifeSubGroup.h"

namespace Tavrine {

class UIDarklyTile;
class UINest;

// The empty basket gets its occupant: the player makes up the next life, and every choice shows on the animal.
class UIDarklyCustomLife final : public UIDarkly {
public:
    struct Options {
        bool IsInitialDarkly = false;  // from the menu, not after a death
    };
    UIDarklyCustomLife(Node& parent, Options options);

    void Refresh() override;
    void GoBack() override;
    bool CanRandomize() const override { return true; }
    void Randomize() override;

    CustomLifeConfig Config;

private:
    void AddTiles();
    void ChooseName();
    void ChooseFromList(CUSTOM_LIFE_SUB_GROUP list);
    void ChooseAppearance();
    void ChooseAttributes();
    Engine::Step SetupBreedEmojis();

    const std::shared_ptr<BreedPictures> breedPictures = std::make_shared<BreedPictures>();
    Engine::StepHandle drawingBreeds;
    UINest* nest;
    Engine::Image* flag;
    Engine::Label* bowlName;
    UIDarklyTile *nameButton, *breedButton, *genderButton, *habitatButton, *countryButton, *cityButton;
    UIDarklyButton* startLifeButton;
};

}  // namespace Tavrine
