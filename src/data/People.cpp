/*
 * Describes the tables of people, places, ghosts and notifications: each definition joins a
 * table's name to a function that moves the cells of one row into its fields. Most cells go
 * straight into a field. A few are worked on further: a ghost's country is split into a flag and a
 * code, and a wealthy person's gender is settled from the description. A street person keeps the
 * percentage instead, and DrawGender draws from it later. The tables at the end are marked Unread.
 */
#include "data/People.h"

#include "core/Random.h"
#include "data/Columns.h"

namespace Tavrine {

// Draws anew on each call, so two calls for the same row may differ; whoever needs the gender
// again must keep it. With 70 percent men, a draw of 69 gives a man and 70 a woman.
GENDER DataStreetPerson::DrawGender() const {
    return GameReference::GetRandomNumber(0, 100) < PercentMen ? GENDER::MALE : GENDER::FEMALE;
}

}  // namespace Tavrine

namespace Tavrine::DataHub {

// Some trades have more men, some more women. Which one a row's person is must not depend on when the table is read:
// a seed repeats a whole life. So the words decide, evenly enough over a table.
static GENDER GenderOf(std::string_view description, int percentMen) {
    // Unsigned, so that a long description wraps around in a defined way and gives the same number
    // on each run.
    unsigned hash = 0;
    // The cast makes bytes above 127 count the same whether or not the platform's char is signed.
    for (const char letter : description) hash = hash * 31 + static_cast<unsigned char>(letter);
    // The remainder runs from 0 to 99, so 0 percent never gives a man and 100 always does. For
    // "ab" the hash is 97 * 31 + 98 = 3105 and the remainder 5: a man from 6 percent upwards.
    // Rewording a description can therefore change the person's gender.
    return static_cast<int>(hash % 100) < percentMen ? GENDER::MALE : GENDER::FEMALE;
}

const Table<DataStreetPerson> StreetPersonSet("street-persons", [](Columns& column, DataStreetPerson& row) {
    column.Text("person", row.DescriptionString, "lower case, without an article; some have pictures of their own");
    // Stays a percentage in the row, so the same trade can be a man at one time and a woman at
    // another.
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
    // The flag has to be set before the next line empties the code it is taken from. A cell with
    // "all" ends as AllCountries with an empty code, so the word can't be mistaken for a country's
    // code; any other cell keeps its text and leaves the flag false.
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
        // The words are paired with bare numbers, and nothing here ties these to the names in
        // NOTIFICATION_TYPE. If the enum is renumbered, this list has to follow.
        static constexpr CellWord voices[] = {{"Hero", 402}, {"System", 403}};
        column.Word("voice", row.Voice, voices, NOTIFICATION_TYPE::VOICE_SYSTEM);
        column.Species(row);
        column.Template("title", row.Title, "<human><owner>");
        column.Template("text", row.NotificationString, "<human><owner>");
        column.Flag("living hero", row.RequiresHero);
        column.Habitats(row);
    });

// ---- Nothing in the game reads these.

const Table<DataInsult> InsultSet(
    "insults",
    [](Columns& column, DataInsult& row) {
        column.Text("insult", row.Insult);
        column.Text("plural", row.Plural);
        // This table has a list of its own instead of column.Gender, so changes to the words
        // accepted there don't reach it.
        static constexpr CellWord genders[] = {{"male", 0}, {"female", 1}, {"both", 2}};
        column.Word("gender", row.Gender, genders, GENDER::MALE);
        column.Flag("clean", row.Clean);
    },
    Unread);

const Table<DataPastime> PastimeSet(
    "pastimes",
    [](Columns& column, DataPastime& row) {
        column.Part("pastime", row.Pastime);
        column.Flag("holiday", row.Holiday);
    },
    Unread);

const Table<DataWealthyPerson> WealthyPersonSet(
    "wealthy-persons",
    [](Columns& column, DataWealthyPerson& row) {
        column.Text("person", row.DescriptionString);
        // Only a local, for the row keeps the outcome and not the percentage. Both the description
        // and this cell must be read before GenderOf is called.
        int percentMen = 0;
        column.Percent("percent men", percentMen);
        row.Gender = GenderOf(row.DescriptionString, percentMen);
    },
    Unread);

const Table<DataSong> SongSet(
    "songs",
    [](Columns& column, DataSong& row) {
        column.Species(row);
        column.Text("title", row.SongTitle);
    },
    Unread);

const Table<DataYouTubeChannel> YouTubeChannelSet(
    "youtube-channels",
    [](Columns& column, DataYouTubeChannel& row) {
        column.Text("channel", row.Channel);
        // No column name is given here, unlike in the lines around it, so the name is up to Weight
        // itself.
        column.Weight(row.CommonnessScore);
        column.Score("enjoyment", row.EnjoymentScore);
        column.Gender("gender", row.Gender);
    },
    Unread);

const Table<DataNotificationBait> NotificationBaitSet(
    "notification-bait",
    [](Columns& column, DataNotificationBait& row) {
        column.Number("index", row.Index);
        // Goes into no field of the row.
        column.Unused("not read");
        column.Template("text", row.NotificationString);
        column.Log("log", row.LogVersion);
        column.Age("min age", row.MinAge);
        column.Age("max age", row.MaxAge);
        column.Flag("student", row.MustBeStudent);
        column.Flag("has a job", row.MustHaveJob);
        // Two flags instead of one, because there are three cases: a row may set this one, the
        // next one, or neither.
        column.Flag("has a lover", row.HeroHasLover);
        column.Flag("has no lover", row.HeroDoesntHaveLover);
        column.Flag("has both parents", row.MustHaveBothParents);
        column.Gender("gender", row.Gender);
        column.Gender("lover's gender", row.LoverGender);
    },
    Unread);

const Table<DataNotificationHeirloom> NotificationHeirloomSet(
    "notification-heirlooms",
    [](Columns& column, DataNotificationHeirloom& row) {
        column.Number("index", row.Index);
        column.Unused("not read");
        column.Template("title", row.Title);
        column.Template("text", row.NotificationString);
    },
    Unread);

const Table<DataHeroFiller> HeroFillerSet(
    "hero-filler",
    [](Columns& column, DataHeroFiller& row) {
        // As with the voices, the numbers must agree with the enum, here HERO_FILLER_CONDITION.
        // The value NONE is not in the list; it is handed to column.Word separately, together with
        // the word "none".
        static constexpr CellWord conditions[] = {
            {"Car", 1},  {"Job", 2},      {"Student", 3}, {"Parents", 4},        {"Social Media", 5}, {"Prison", 6},
            {"Fame", 7}, {"Overwork", 8}, {"Addict", 9},  {"Former Addict", 10}, {"Royal", 11}};
        // These numbers belong to HERO_FILLER_SUBJECT and are independent of the conditions above,
        // though both lists start at 1.
        static constexpr CellWord subjects[] = {{"Child", 1},   {"Father", 2}, {"Mother", 3},
                                                {"Sibling", 4}, {"Lover", 5},  {"Grandchild", 6}};
        // Serves two columns, the hero's sexuality and the subject's, so a word added here is
        // accepted in both.
        static constexpr CellWord sexualities[] = {{"straight", 1}, {"gay", 2}};
        column.Word("condition", row.Condition, conditions, HERO_FILLER_CONDITION::NONE, "none");
        column.Log("log", row.TheString);
        column.Age("min age", row.HeroMinAge);
        column.Age("max age", row.HeroMaxAge);
        column.Gender("gender", row.HeroGender);
        column.Word("sexuality", row.HeroSexuality, sexualities, SEXUALITY::UNDECIDED, "any");
        column.Percent("min happiness", row.HeroMinHappiness);
        column.Percent("max happiness", row.HeroMaxHappiness);
        column.Word("subject", row.Subject, subjects, HERO_FILLER_SUBJECT::NONE, "none");
        // From here on the columns describe the subject and no longer the hero. They mirror the
        // hero's own limits, except that the strength of the relationship takes the place of
        // happiness.
        column.Age("subject's min age", row.SubjectMinAge);
        column.Age("subject's max age", row.SubjectMaxAge);
        column.Percent("min relationship", row.SubjectMinRelationshipStrength);
        column.Percent("max relationship", row.SubjectMaxRelationshipStrength);
        column.Gender("subject's gender", row.SubjectGender);
        column.Word("subject's sexuality", row.SubjectSexuality, sexualities, SEXUALITY::UNDECIDED, "any");
        column.Flag("clean", row.Clean);
    },
    Unread);

}  // namespace Tavrine::DataHub
