/*
 * Creates the ghosts of a house and lets their temper change over the years. Create draws a table
 * row and a name that no ghost of the house has yet, then passes both on to set up type, age,
 * friendliness and face, and finally draws the activeness. GhostName keeps the link to the row,
 * which the wording of the full name depends on. Each year friendliness shifts with the hero's
 * karma and lively ghosts may calm down.
 */
#include "world/people/SimGhost.h"

#include "content/People.h"
#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "data/DataCountry.h"
#include "meta/GraveyardManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"
#include "world/people/DrawFitting.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimGhost> saved;

void SimGhost::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("GhostName", GhostName);
    visit("Type", Type);
    visit("Age", Age);
    visit("Gender", Gender);
    visit("EmojiScript", EmojiScript);
    visit("Att_friendliness", Att_friendliness);
    visit("Att_activeness", Att_activeness);
}

void SimGhost::Create(const SimHouse& house) {
    const DataCountry& country = *house.Place->Country();
    // Declared outside the draw, which sets it each time, because the setup below needs the row as
    // well as the name built from it.
    const DataGhost* row = nullptr;
    const std::string name = DrawFitting(
        "ghosts",
        [&]() -> std::string {
            row = DataHub::GetRandomGhostForCountryCode(country.Code);
            if (!row) return "";
            // A prefix row puts its name before a first name that, where possible, begins with the
            // same letter; a suffix row puts it after. Other rows are complete names.
            if (row->IsPrefix)
                return row->Name + " " +
                       country.GetRandomFirstNameForGenderAndTryToStartWithSameLetterAsName(row->Gender, row->Name);
            if (row->IsSuffix) return country.GetRandomFirstNameForGender(row->Gender) + " " + row->Name;
            return row->Name;
        },
        [&](const std::string& drawn) {
            return std::ranges::none_of(house.GhostArray, [&](const SimGhost* other) {
                return GameReference::FastCompareStringWithString(other->Name, drawn);
            });
        });
    // Without a row for the country the ghost keeps its default name, type and face, but still
    // gets an activeness below.
    if (row) SetupWithGhostFromDataWithName(*row, name);

    // Four ghosts in five are quiet, with 0 to 9. In a house above 80 hauntedness half of the rest
    // get 70 to 100; otherwise they get anything from 0 to 100.
    const bool quiet = GetRandomNumber(0, 5) < 4;
    if (quiet)
        Att_activeness = static_cast<float>(GetRandomNumber(0, 10));
    else if (house.Att_hauntedness > 80 && GetRandomNumber(0, 2) == 0)
        Att_activeness = 70.0f + GetRandomNumber(0, 31);
    else
        Att_activeness = static_cast<float>(GetRandomNumber(0, 101));
}

// The order matters: the type is drawn first, friendliness may then override it, and the face is
// made last from gender, age and friendliness. Home has to be set by then, as it makes the script.
void SimGhost::SetupWithGhostFromDataWithName(const DataGhost& row, std::string name) {
    Name = std::move(name);
    GhostName = row.Name;
    // These rows stay plain ghosts, and the check for low friendliness further down leaves them
    // alone too.
    if (row.IsActualPerson || row.UsesDefiniteArticle || row.Name.find("Ghost") != std::string::npos)
        Type = GHOST_TYPE::GHOST;
    else
        Type = GameReference::PickRandom<GHOST_TYPE>(
            {GHOST_TYPE::GHOST, GHOST_TYPE::PHANTOM, GHOST_TYPE::SPECTER, GHOST_TYPE::POLTERGEIST});
    // The + 1 makes MaxAge itself possible, as the upper bound is excluded. It also covers a row
    // whose two ages are equal.
    Age = row.MinAge + GetRandomNumber(0, row.MaxAge - row.MinAge + 1);
    Gender = row.Gender;

    // Start and width of the band for each score, with an empty entry for 0 so that the score
    // serves as index. Score 3 gives 30 to 59 and score 5 gives 80 to 99; a score outside 1 to 5
    // leaves friendliness unchanged.
    constexpr struct { int From, Range; } FRIENDLINESS[] = {{}, {0, 10}, {10, 30}, {30, 30}, {60, 30}, {80, 20}};
    if (row.FriendlinessScore >= 1 && row.FriendlinessScore <= 5) {
        const auto& band = FRIENDLINESS[row.FriendlinessScore];
        Att_friendliness = static_cast<float>(band.From + GetRandomNumber(0, band.Range));
    }
    // Demons and banshees come about only here, not in the draw above. Score 1 yields 0 to 9, so
    // any type but GHOST becomes a demon; score 2 yields a banshee when it lands on 10 to 19.
    if (Type != GHOST_TYPE::GHOST && Att_friendliness < 20)
        Type = Att_friendliness < 10 ? GHOST_TYPE::DEMON : GHOST_TYPE::BANSHEE;

    const SimSuperPetHero* hero = GameManager::Hero();
    EmojiScript = Home->Make<PersonEmojiScript>(
        GetRandomNumber(0, 7), Gender, Age, PersonEmojiScript::MoodForFriendliness(static_cast<int>(Att_friendliness)),
        hero && hero->PlaceOfBirth ? hero->PlaceOfBirth->Country() : nullptr, true);
}

const DataGhost* SimGhost::GhostData() const {
    return DataHub::GetGhostForName(GhostName);
}

std::string SimGhost::DescriptiveGhostName() const {
    const DataGhost* row = GhostData();
    // A ghost without a row counts as a real person's. Other names take "the" in front or their
    // type behind, as in "Name the phantom".
    if (!row || row->IsActualPerson) return "the ghost of " + Name;
    if (row->UsesDefiniteArticle) return "the " + Name;
    return Name + " the " + Letters::ToLower(GhostTypeString());
}

std::string SimGhost::GhostTypeString() const {
    using enum GHOST_TYPE;
    // Static because RowIn takes the table as a template argument. A new ghost type needs a row
    // here.
    static constexpr std::pair<GHOST_TYPE, const char*> NAMES[] = {
        {GHOST, "Ghost"}, {PHANTOM, "Phantom"},         {SPECTER, "Specter"},
        {DEMON, "Demon"}, {POLTERGEIST, "Poltergeist"}, {BANSHEE, "Banshee"}};
    return RowIn<NAMES>(Type).second;
}

std::string SimGhost::EmojiString() const {
    return EmojiScript ? EmojiScript->EmojiForGhostState() : "";
}

void SimGhost::AnnualAttributeAdjustment() {
    const SimSuperPetHero* hero = GameManager::Hero();
    // Without a hero the middle value leads to the neutral shift. Only karma below 3 or above 97
    // tilts it.
    const float karma = hero ? hero->Att_karma : 50;
    if (karma < 3)
        ImpactFriendliness(GameReference::AttributeImpactSkewNegative());
    else if (karma > 97)
        ImpactFriendliness(GameReference::AttributeImpactSkewPositive());
    else
        ImpactFriendliness(GameReference::AttributeImpactSkewNeutral());
    // One year in four, on average, a ghost at 10 or more falls back to 0 to 9.
    if (Att_activeness >= 10 && GetRandomNumber(0, 4) == 0) Att_activeness = static_cast<float>(GetRandomNumber(0, 10));
}

// Changes the number alone: a demon that grows friendly keeps its type.
void SimGhost::ImpactFriendliness(int score) {
    GameReference::Impact(Att_friendliness, score);
}
void SimGhost::ImpactActiveness(int score) {
    GameReference::Impact(Att_activeness, score);
}

// ---- Nothing in the game asks for this today

void SimGhost::SetupWithGhostFromRelative(const SimPerson& person) {
    Name = person.Name.FullName();
    GhostName.clear();
    Type = GHOST_TYPE::GHOST;
    Age = person.Age;
    Gender = person.Gender;
    Att_friendliness = person.HeroRelationshipStrength;
    // The ghost gets a script of its own from the person's data, so the mood set next leaves the
    // living person's face as it is.
    EmojiScript = Home->Make<PersonEmojiScript>(person.EmojiScript ? person.EmojiScript->GetData() : "");
    EmojiScript->SetMoodWithImageUpdate(PersonEmojiScript::MoodForFriendliness(static_cast<int>(Att_friendliness)),
                                        true);
}

const Grave* SimGhost::GetPossibleGraveForCountryCode(std::string_view countryCode) {
    const Life& life = *GameManager::Inst().Life;
    const auto& graves = GraveyardManager::SharedGraveyardManager().GraveArray;
    // Weight 0 rules out bulldozed graves, the current hero's own and those of other countries.
    // With one family grave and one other left, the family's is drawn five times in six.
    const auto found = GameReference::PickWeighted(graves, [&](const Grave* grave) {
        if (grave->Bulldozed || grave->MetaHeroID == life.MetaHeroID ||
            !GameReference::FastCompareStringWithString(grave->CountryCode(), countryCode))
            return 0;
        return grave->MetaGenerationID == life.MetaGenerationID ? 5 : 1;  // the family comes back more often
    });
    return found == graves.end() ? nullptr : *found;
}

}  // namespace Tavrine
