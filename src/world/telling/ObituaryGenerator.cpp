#include "world/telling/ObituaryGenerator.h"

#include "content/Edition.h"
#include "content/Fate.h"
#include "content/People.h"
#include "content/Rows.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "core/text/Pronouns.h"
#include "data/DataCountry.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/AnimalSearch.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

using namespace GameReference;

void ObituaryGenerator::Fields(FieldVisitor& visit) {
    visit("ObituaryString", ObituaryString);
    visit("_ObituaryColorArray", ObituaryColorArray);
}

namespace {

bool Chance(int cases, int outOf) {
    return GetRandomNumber(0, outOf) < cases;
}

// Writes about the hero of a life that has just ended.
class Writer {
public:
    explicit Writer(const Life& life)
        : life(life),
          hero(*life.Hero),
          home(*life.Habitat),
          name(hero.Name.Name + " the " + hero.PetString()),
          gender(hero.Gender == GENDER::MALE ? GENDER::MALE : GENDER::FEMALE),
          isDog(hero.AnimalString() == "dog"),
          their(PronounString(PRONOUN_TYPE::HIS_HER, gender)),
          they(PronounString(PRONOUN_TYPE::HE_SHE, gender)),
          them(PronounString(PRONOUN_TYPE::HIM_HER, gender)),
          shortLife(hero.Age < 8 ? "short " : "") {}

    std::string Obituary() const {
        const bool surrendered = life.Death.DeathType == SUPER_PET_DEATH_TYPE::SUICIDE;
        if (surrendered && hero.Age == 0) return Surrender();
        const std::string death = FillPronoun(life.Death.DescriptiveSentence, name);
        const std::string color = surrendered || hero.DiesPlainly() ? "" : DeathColor();
        std::string journey = Journey();
        ReplaceAll(journey, "up caged up", "up in a cage");  // after "ended" and "ending"
        return death + (color.empty() ? "" : " " + color) + "\n\n" + journey;
    }

private:
    const Life& life;
    const SimSuperPetHero& hero;
    const SimHabitat& home;
    const std::string name;
    const GENDER gender;
    const bool isDog;
    const std::string their, they, them;
    const std::string shortLife;

    std::string Surrender() const {
        std::vector<std::string> texts = {
            "{0} didn't even try.",
            "{0} couldn't be bothered, so one day, {1} just surrendered.",
            "The {2} player tasked with fulfilling the potential of {0} didn't even try.",
            "The {2} player tasked with making the dreams of {0} come true fell ridiculously short.",
        };
        if (isDog) {
            texts.push_back("{0} decided that life's a bitch and surrendered shortly thereafter.");
            texts.push_back("{0} didn't even try to become man's best friend.");
        } else {
            texts.push_back("{0} surrendered like a pussy cat.");
        }
        return Fill(PickRandom(texts), {name, they, AppName()});
    }

    // ---- What those who stay behind made of it

    std::string DeathColor() const {
        const SimPerson* human = home.GetMainHuman();
        const bool ownersLove = home.HabitatType == HABITAT::HOUSEHOLD;
        const float love = !ownersLove ? home.GetLoveAttribute() : human ? human->HeroRelationshipStrength : 0;
        const DataPostDeathColor* color = DataHub::GetRandomPostDeathColorForSuperPetInHabitatWithLove(
            isDog ? SUPER_PET_TYPE::DOG : SUPER_PET_TYPE::CAT, home.HabitatType, Arg::Love{std::trunc(love)});
        if (!color) return "";

        BracketParser parser;
        parser.Gender = gender;
        const auto introduce = [&parser](const std::string& token, const std::string& stranger) {
            parser.Set(token, stranger);
            parser.Set(token + "-possessive", AddPossessionToNameString(stranger));
        };
        if (const AnyAnimal aggressor = GetAggressiveAnimal())
            parser.Introduce("animal", aggressor);
        else
            introduce("animal", "a neighborhood dog");
        if (human)
            parser.Introduce("human", *human);
        else
            introduce("human", AddIndefiniteArticleToString(DataHub::TextOf(
                                   DataHub::GetRandomStreetPersonAndMustBeInNeed(Arg::MustBeInNeed{false}),
                                   &DataStreetPerson::DescriptionString)));
        // Cards call them "your owner, Helen," and "your mate, Max,". This is read by others.
        for (auto& [token, phrase] : parser.BodyBracketDictionary)
            if (phrase.starts_with("your ")) phrase.replace(0, 4, their);
        return parser.GetParsedBodyString(color->String);
    }

    // ---- Where it lived

    std::string Journey() const {
        if (!life.Past.EmigrationHistoryArray.empty()) return Emigrated();
        return life.Past.HabitatTransitionHistoryArray.empty() ? NeverMoved() : Moved();
    }

    std::string NeverMoved() const {
        std::string hope;
        if (home.HabitatType == HABITAT::SHELTER && Chance(2, 3))
            hope = PickRandomFromStringArray({" dreaming of a loving home", " waiting for love that never came",
                                              " waiting to be adopted", " waiting for someone to adopt " + them,
                                              " waiting for someone to love " + them});
        else if (home.HabitatType == HABITAT::PET_STORE && Chance(1, 2))
            hope = PickRandomFromStringArray({" waiting for someone to buy " + them,
                                              " waiting for someone to love " + them,
                                              " waiting for a buyer that never came"});
        return Fill("{0} spent {1} {2} life {3}{4}.",
                    {name, their, hero.Age < 8 ? "short" : "entire", PhraseFor(home), hope});
    }

    std::string Moved() const {
        std::vector<const SimHabitat*> left;
        for (const SimHabitatTransition& move : life.Past.HabitatTransitionHistoryArray)
            if (move.FromHabitat && std::find(left.begin(), left.end(), move.FromHabitat) == left.end())
                left.push_back(move.FromHabitat);
        if (left.empty()) return NeverMoved();

        // Nobody ends up where it began. Of a street only the city is told.
        const SimHabitat& first = *left.front();
        const bool isBack =
            &first == &home || (first.HabitatType == HABITAT::STREET && home.HabitatType == HABITAT::STREET);
        const SimHabitat& longest = **std::max_element(left.begin(), left.end(), [](auto* one, auto* other) {
            return one->HeroAgeUpsAtThisHabitat() < other->HeroAgeUpsAtThisHabitat();
        });
        if (hero.Age > 0 && longest.HeroAgeUpsAtThisHabitat() * 2 >= hero.Age) {
            if (longest.HabitatType == home.HabitatType)
                return Fill("{0} spent most of {1} {2}life {3}.", {name, their, shortLife, PhraseFor(longest)});
            const std::string end = PhraseFor(home);
            return Fill(isBack ? "Although {0} began and ended {3} {4}life {1}, {2} spent most of it {5}."
                               : "Although {0} ended up {1}, {2} spent most of {3} {4}life {5}.",
                        {name, end, they, their, shortLife, PhraseFor(longest)});
        }

        if (first.HabitatType != home.HabitatType) {
            const std::string start = PhraseFor(first);
            return Fill("{0} started {1} {2}life {3} before ending up {4}.",
                        {name, their, shortLife, start, PhraseFor(home)});
        }
        const std::string ending = isBack ? "that ended where it had begun," : "before ending up";
        if (left.size() >= 5) {
            const std::string kind = PickRandomFromStringArray({"a nomadic", "an adventurous", "a wandering"});
            return Fill("{0} lived {1} life {2} {3}.",
                        {name, kind, isBack ? ending : "before finally ending up", PhraseFor(home)});
        }
        const std::string possessive = AddPossessionToNameString(name);
        if (hero.Age < 8) return Fill("{0} short life came to an end {1}.", {possessive, PlaceOfDeath()});
        if (!Chance(2, 3)) return Fill("{0} journey in life ended {1}.", {possessive, PlaceOfDeath()});
        const std::string kind =
            IsLoving(home) || hero.DiesPlainly()
                ? "a curious"
                : PickRandomFromStringArray(
                      {"a curious", "an insignificant", "a generally meaningless", "an aimless", "a purposeless"});
        return Fill("{0} lived {1} life {2} {3}.", {name, kind, ending, PhraseFor(home)});
    }

    std::string Emigrated() const {
        const SimPlace* born = life.Past.EmigrationHistoryArray.front()->FromPlace;
        const SimPlace* last = life.Past.EmigrationHistoryArray.back()->ToPlace;
        if (!born || !last) return NeverMoved();
        if (born == last)
            return Fill("A globetrotting {0}, {1} both started and finished {2} {3}life in {4}.",
                        {isDog ? "dog" : "cat", name, their, shortLife, born->Description()});
        const std::string end = PlaceOfDeath();
        const bool namesCity = end.find(last->City) != std::string::npos;  // "on the mean streets of Lima"
        std::string where = " in " + (namesCity ? last->Country()->FullName() : last->Description());
        if (namesCity && last->City == last->Country()->Name) where = "";  // Singapore
        return Fill("{1} journey began in {0} and ended {2}{3}.",
                    {born->Country()->FullName(), AddPossessionToNameString(name), end, where});
    }

    // By another animal, or by whoever forgot it in the car.
    bool WasKilledAtHome() const {
        using enum SUPER_PET_DEATH_TYPE;
        constexpr SUPER_PET_DEATH_TYPE KILLED[] = {PET, SUPER_PET, LEFT_IN_CAR_HOT, LEFT_IN_CAR_COLD};
        return std::ranges::count(KILLED, life.Death.DeathType) > 0;
    }

    // The owner decides, even a dead one: it is the owner who throws the hero out.
    bool IsLoving(const SimHabitat& habitat) const {
        return habitat.HabitatType == HABITAT::HOUSEHOLD && !(&habitat == &home && WasKilledAtHome()) &&
               std::ranges::any_of(habitat.HumanArray,
                                   [](const SimPerson* owner) { return owner->HeroRelationshipStrength >= 50; });
    }

    // Nobody is put down, or forgotten in a car, at home.
    std::string PlaceOfDeath() const {
        using enum SUPER_PET_DEATH_TYPE;
        constexpr SUPER_PET_DEATH_TYPE AWAY[] = {EUTHANIZE, LEFT_IN_CAR_HOT, LEFT_IN_CAR_COLD};
        const bool isAway =
            home.HabitatType == HABITAT::HOUSEHOLD && home.Place && std::ranges::count(AWAY, life.Death.DeathType) > 0;
        return isAway ? "in " + home.Place->City : PhraseFor(home);
    }

    // "in a loving home", "on the mean streets of Lima"
    std::string PhraseFor(const SimHabitat& habitat) const {
        const std::string city = habitat.Place ? habitat.Place->City : "";
        switch (habitat.HabitatType) {
            case HABITAT::HOUSEHOLD: {
                const std::string where =
                    IsLoving(habitat)
                        ? PickRandomFromStringArray({"surrounded by love at", "in the loving confines of"})
                        : PickRandomFromStringArray({"at", "in the confines of"});
                return where + " the " + habitat.Name;
            }
            case HABITAT::STREET: {
                const std::string kind =
                    PickRandomFromStringArray({"noisy", "rough and tumble", "unforgiving", "windy", "mean"});
                return Fill("on the {0} streets of {1}", {kind, city});
            }
            case HABITAT::SHELTER:
                return ShelterPhrase(habitat.Name, city);
            case HABITAT::PET_STORE:
                return PickRandomFromStringArray({"for sale", "caged up"}) + " at " + habitat.Name;
            default:
                return "";
        }
    }

    std::string ShelterPhrase(const std::string& shelter, const std::string& city) const {
        switch (GetRandomNumber(0, 4)) {
            case 0:
                return "at the notorious " + shelter;
            case 1: {
                const std::string fame = PickRandomFromStringArray({"infamous", "notorious"});
                const std::string kind =
                    PickRandomFromStringArray({"animal shelter", "shelter", isDog ? "dog pound" : "cat shelter"});
                return Fill("in {0} {1} {2}", {AddPossessionToNameString(city), fame, kind});
            }
            case 2:
                return PickRandomFromStringArray({"imprisoned", "caged up"}) + " at " + shelter;
            default: {
                const std::string walls = PickRandomFromStringArray({"stone", "iron", "cold", "steely"});
                return Fill("locked within the {0} walls of {1}", {walls, shelter});
            }
        }
    }
};

}  // namespace

std::string ObituaryGenerator::GetObituaryString() {
    const std::shared_ptr<Life> life = GameManager::Inst().Life;
    const bool canWrite = life && life->Hero && life->Habitat;
    if (canWrite && (ObituaryString.empty() || GameManager::DevMode)) ObituaryString = Writer(*life).Obituary();
    return ObituaryString;
}

}  // namespace Tavrine
