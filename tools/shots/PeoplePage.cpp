// People as the game makes them, fifty from each of twenty-four countries: three rows of owners with their families, and
// two of staff. Somebody from there should find them likely.
#include "Gallery.h"
#include "avatars/FacePictures.h"
#include "cards/Samples.h"
#include "data/Countries.h"
#include "ui/kit/UITheme.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/PersonEmojiScript.h"

namespace Tavrine {
using namespace Engine;

namespace {

// Pictures in a row. PeopleOf cuts families to three such rows, and its twenty staff fill two only
// while this is 10.
constexpr int COLUMNS = 10;

std::vector<SimPerson*> PeopleOf(const char* country) {
    using namespace PersonAndPetGenerator;
    // Seeding again for each country keeps its faces the same from run to run, whatever was drawn
    // before it.
    GameReference::SeedRandom(7);
    // The pool below belongs to this new life, so the life has to begin before the pool is
    // fetched.
    Sample::BeginLife(HABITAT::STREET);
    Pool& pool = Now::Life().Objects;
    SimPlace& city = *pool.Make<SimPlace>();
    city.SetCountry(*DataHub::GetCountryForCountryCode(country));
    city.PickRandomCity();
    std::vector<SimPerson*> people;
    // Families go in whole, so the last one may overshoot: 29 people and then an owner with a
    // spouse and two children make 33, which the resize cuts to 30.
    while (people.size() < 3 * COLUMNS) {
        SimPerson* owner = GenerateMainOwnerInPlaceWithKindnessAndMoney(pool, city, 60, 50);
        people.push_back(owner);
        if (owner->Spouse) people.push_back(owner->Spouse);
        people.insert(people.end(), owner->ChildArray.begin(), owner->ChildArray.end());
    }
    people.resize(3 * COLUMNS);
    // Four rounds of five trades. A braced list is evaluated from left to right, so the random
    // numbers are drawn in a fixed order.
    for (int i = 0; i < 4; i++)
        people.insert(people.end(), {GenerateMailCarrierInPlace(pool, city), GenerateAnimalCatcherInPlace(pool, city),
                                     GenerateVeterinarianAtCompanyAndPlace(pool, nullptr, city),
                                     GenerateEmployeeForHabitatInPlace(pool, HABITAT::SHELTER, city),
                                     GenerateEmployeeForHabitatInPlace(pool, HABITAT::PET_STORE, city)});
    return people;
}

// The page draws later than it is made, so the lambda holds its own copy of the country codes.
GalleryPage Of(const char* region, std::array<const char*, 3> countries) {
    return {std::string("faces-in-") + region, [countries](Stage& stage) {
                stage.Root().Add<Image>(
                    {.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
                constexpr float Side = 1242.0f / COLUMNS;
                int place = 0;
                for (const char* country : countries) {
                    for (SimPerson* person : PeopleOf(country)) {
                        // Whole-number division picks the row: place 23 is column 3 of row 2, so
                        // left is 372.6 and top 248.4.
                        const float left = place % COLUMNS * Side, top = place / COLUMNS * Side;
                        place++;
                        stage.Root().Add<Image>(
                            {.Rect = TopLeft(left + 1, top + 1, Side - 2, Side - 2),
                             .Picture = FacePictures::Get(person->EmojiScript->EmojiStringForPerson(*person))});
                    }
                    // Fifty people end on a full row, and ten skipped places leave one row empty:
                    // the countries start at places 0, 60 and 120.
                    place += COLUMNS;
                }
            }};
}

const GalleryPage pages[] = {Of("africa", {"ng", "ke", "eg"}),        Of("east-asia", {"kr", "cn", "vn"}),
                             Of("south-asia", {"in", "bd", "id"}),    Of("middle-east", {"sa", "ir", "tr"}),
                             Of("europe", {"pl", "se", "it"}),        Of("north-america", {"us", "mx", "jm"}),
                             Of("south-america", {"bo", "pe", "br"}), Of("oceania", {"au", "fj", "nz"})};

}  // namespace
}  // namespace Tavrine
