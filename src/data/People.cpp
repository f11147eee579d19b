#include "data/People.h"

#include "core/Random.h"
#include "data/Columns.h"

namespace Tavrine {

GENDER DataStreetPerson::DrawGender() const {
    return GameReference::GetRandomNumber(0, 100) < PercentMen ? GENDER::MALE : GENDER::FEMALE;
}

}  // namespace Tavrine

namespace Tavrine::DataHub {

const Table<DataStreetPerson> StreetPersonSet("street-persons", [](Columns& column, DataStreetPerson& row) {
    column.Text("person", row.DescriptionString, "lower case, without an article; some have pictures of their own");
    column.Percent("percent men", row.PercentMen);
    column.Score("confrontation", row.ConfrontationScore);
    column.Range("money", row.MoneyScore, 1, 5);
    column.Flag("in need", row.InNeed);
    column.Flag("clean", row.Clean, "may appear in a player's first life");
    column.Flag("can be burgled", row.CanBeBurgled);
    column.Age("age", row.Age);
    column.Range("skin", row.SkinColorOverride, 0, 6, "0: any");
});

const Table<DataCelebrity> CelebritySet("celebrities", [](Columns& column, DataCelebrity& row) {
    column.Text("name", row.Name, "invented");
    column.Gender("gender", row.Gender);
});

const Table<DataMusician> MusicianSet("musicians", [](Columns& column, DataMusician& row) {
    column.Text("name", row.Name, "invented");
});

const Table<DataPublicPlace> PublicPlaceSet("public-places", [](Columns& column, DataPublicPlace& row) {
    column.Text("place", row.Place, "without an article");
    column.Age("min age", row.MinAge);
});

const Table<DataGhost> GhostSet("ghosts", [](Columns& column, DataGhost& row) {
    column.Text("name", row.Name, "saved lives know it by this name");
    column.Gender("gender", row.Gender);
    column.Range("friendliness", row.FriendlinessScore, 1, 5);
    column.Text("country", row.SpecificCountryCode, "a country's code, or all");
    row.AllCountries = row.SpecificCountryCode == "all";
    if (row.AllCountries) row.SpecificCountryCode.clear();
    column.Age("min age", row.MinAge);
    column.Age("max age", row.MaxAge);
    column.Flag("prefix", row.IsPrefix, "followed by a first name");
    column.Flag("suffix", row.IsSuffix, "after a first name");
    column.Flag("the", row.UsesDefiniteArticle);
    column.Flag("real person", row.IsActualPerson);
});

const Table<DataNotificationVoice> NotificationVoiceSet(
    "notification-voices", [](Columns& column, DataNotificationVoice& row) {
        static constexpr CellWord voices[] = {{"Hero", 402}, {"System", 403}};
        column.Word("voice", row.Voice, voices, NOTIFICATION_TYPE::VOICE_SYSTEM);
        column.Species(row);
        column.Template("title", row.Title, "<human><owner>");
        column.Template("text", row.NotificationString, "<human><owner>");
        column.Flag("living hero", row.RequiresHero);
        column.Habitats(row);
    });

}  // namespace Tavrine::DataHub
