/*
 * Lays down which cells make up a sentence for an arrival, a departure or a street meeting, and
 * the conditions under which the sentence fits. A callback per table fills one row: the text with
 * its tokens, then flags and limits. Order counts where Speaks is called, because it is passed the
 * text and the flag as they stand, so both have to be filled before it. Tables about the hero open
 * with Species; the three about another animal mark that animal's kind instead.
 */
#include "data/HabitatMoves.h"

#include "data/Columns.h"

namespace Tavrine::DataHub {

const Table<DataAnimalCatcherColor> AnimalCatcherColorSet(
    "animal-catcher-color", [](Columns& column, DataAnimalCatcherColor& row) {
        column.Species(row);
        column.Card("card", row.FeedbackColor, Tokens::HE_SHE);
    });

const Table<DataStreetHumanShelterDropoffColor> StreetHumanShelterDropoffColorSet(
    "street-human-shelter-dropoff-color", [](Columns& column, DataStreetHumanShelterDropoffColor& row) {
        column.Species(row);
        column.Card("card", row.FeedbackColor, Tokens::HE_SHE);
    });

const Table<DataAdoptionColor> AdoptionColorSet("adoption-color", [](Columns& column, DataAdoptionColor& row) {
    column.Species(row);
    column.Card("card", row.FeedbackColor, Tokens::ANIMAL);
    column.Flag("has a child", row.OwnerHasChild, "the new owner");
    column.Flag("has a pet", row.OwnerHasPet, "needed for <animal>");
    // The token is left open at its end because that is the beginning shared by <animal> and
    // longer forms such as <animal-possessive>. With the closing bracket it would name the plain
    // form only.
    column.Speaks(row.FeedbackColor, "<animal", row.OwnerHasPet);
    column.Percent("min kindness", row.MinKindness);
    column.Percent("max kindness", row.MaxKindness);
    // An x marks the place the hero comes from, whereas the same headings in the next table mark
    // where the hero ends up. A household is not offered as a starting point, so the flags are
    // written out one by one.
    column.Flag("shelter", row.Shelter, "where the hero is taken from");
    column.Flag("street", row.Street);
    column.Flag("pet store", row.PetStore);
});

const Table<DataHouseholdAbandonsHeroColor> HouseholdAbandonsHeroColorSet(
    "household-abandons-hero-color", [](Columns& column, DataHouseholdAbandonsHeroColor& row) {
        column.Species(row);
        column.Card("card", row.FeedbackColor, "<child><animal><smell><he/she>");
        column.Weight(row.CommonnessScore);
        column.Flag("has a child", row.OwnerHasChild, "needed for <child>");
        column.Flag("has a pet", row.OwnerHasPet, "needed for <animal>");
        // Each token is tied to its own flag: a card with both <child> and <animal> goes with an x
        // under both, and an x under one does not cover the other.
        column.Speaks(row.FeedbackColor, "<child>", row.OwnerHasChild);
        column.Speaks(row.FeedbackColor, "<animal>", row.OwnerHasPet);
        column.Flag("after discipline", row.PostDiscipline, "only then; without x only otherwise");
        column.Flag("street", row.Street, "where the hero is left");
        column.Flag("shelter", row.Shelter);
        column.Flag("pet store", row.PetStore);
    });

const Table<DataPetStoreAbandonsHeroColor> PetStoreAbandonsHeroColorSet(
    "pet-store-abandons-hero-color", [](Columns& column, DataPetStoreAbandonsHeroColor& row) {
        column.Species(row);
        column.Card("card", row.FeedbackColor);
        column.Flag("after discipline", row.PostDiscipline, "only then; without x only otherwise");
    });

const Table<DataShelterEuthanizesHeroColor> ShelterEuthanizesHeroColorSet(
    "shelter-euthanizes-hero-color", [](Columns& column, DataShelterEuthanizesHeroColor& row) {
        column.Species(row);
        column.Card("card", row.FeedbackColor, "<smell><he/she>");
        // This flag and the next must both match the moment exactly, which makes four separate
        // cases: neither, discipline only, a killing only, or both. A row fits just one of them,
        // so a row for both is no substitute for a row with one x.
        column.Flag("after discipline", row.PostDiscipline, "only then; without x only otherwise");
        column.Flag("after a killing", row.PostKillingSomeone, "only then; without x only otherwise");
    });

const Table<DataShelterAdoptedColor> ShelterAdoptedColorSet(
    "shelter-adopted-color", [](Columns& column, DataShelterAdoptedColor& row) {
        column.Card("card", row.ColorString, Tokens::HUMAN);
        // Cat and dog are the only kinds offered here; whatever other kinds the row can hold keep
        // their defaults.
        column.Flag("cat", row.Cat);
        column.Flag("dog", row.Dog);
    });

const Table<DataShelterNewAnimalColor> ShelterNewAnimalColorSet(
    "shelter-new-animal-color", [](Columns& column, DataShelterNewAnimalColor& row) {
        column.Card("card", row.ColorString, "<human><he/she>");
        // The two limits keep a sentence to newcomers in a matching state: one about a sickly
        // arrival might take 0 and 30, one that suits anybody 0 and 100.
        column.Percent("min health", row.MinHealth, "of the newcomer");
        column.Percent("max health", row.MaxHealth);
        column.Flag("cat", row.Cat);
        column.Flag("dog", row.Dog);
    });

const Table<DataStreetAnimalDisappearColor> StreetAnimalDisappearColorSet(
    "street-animal-disappear-color", [](Columns& column, DataStreetAnimalDisappearColor& row) {
        column.Card("card", row.ColorString, Tokens::HE_SHE);
        column.EightKinds(row);
        // The turtle is not among the eight kinds and needs its own flag. Fish have none here,
        // though they do among the household escapes.
        column.Flag("turtle", row.Turtle);
    });

const Table<DataStreetEncounterHumanScenario> StreetEncounterHumanScenarioSet(
    "street-encounter-human-scenario", [](Columns& column, DataStreetEncounterHumanScenario& row) {
        column.Species(row);
        column.Card("card", row.Scenario, "<person-indefinite><he/she>", BEFORE_AN_ACT);
        column.Log("log", row.LogVersion, "<person-indefinite><he/she>", BEFORE_AN_ACT);
    });

const Table<DataCircumstancesOutdoor> CircumstancesOutdoorSet(
    "circumstances-outdoor", [](Columns& column, DataCircumstancesOutdoor& row) {
        column.Species(row);
        // The cell is only the front of a sentence: "Halfway into a bag of chips" becomes "Halfway
        // into a bag of chips, you encounter a bear." The comma and the subject come from the
        // frame, so the cell brings neither.
        column.Part("opening", row.Snippet, "", "..., you encounter a bear. No 'you' and no 'your'");
        column.Flag("encounter", row.CanHaveEncounters, "only where something can be met");
        column.Flag("child", row.HasChild, "children are around: nothing for grown-ups alone is met there");
        column.Habitats(row);
    });

}  // namespace Tavrine::DataHub
