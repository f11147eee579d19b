// How long the game takes to say something. A template is to cost less than 20 microseconds.
#include <benchmark/benchmark.h>

#include "content/DogsAndCats.h"
#include "content/PersonEncounters.h"
#include "engine/Text.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {
namespace {

// A card and its line in the log.
void ExpandTemplates(benchmark::State& state) {
    for (auto _ : state) {
        // A new parser each turn, so filling its dictionaries is part of the time.
        BracketParser parser;
        parser.Gender = GENDER::FEMALE;
        // The same keys have two wordings: the card speaks to the player ("your owner"), the log
        // is told by the pet ("my owner"). Placeholders that are in neither, such as
        // <sofa/radiator> and <num3-9>, are left to the parser.
        parser.BodyBracketDictionary = {{"<human>", "your owner, Helen,"}, {"<human-possessive>", "her"}};
        parser.NarrativeBracketDictionary = {{"<human>", "my owner, Helen,"}, {"<human-possessive>", "her"}};
        benchmark::DoNotOptimize(parser.GetParsedBodyString(
            "<human> is learning Norwegian. 'The dog is under the table,' <he/she> repeats, and looks at you. You are "
            "on the <sofa/radiator>, for the <num3-9>th time."));
        // Uses the parser of the card again, as one event fills both texts.
        benchmark::DoNotOptimize(parser.GetParsedNarrativeString(
            "<human> said in Norwegian that I was under the table. I stayed on the <sofa/radiator>, which <he/she> has "
            "called a table ever since."));
    }
}
// With no unit given, times are in nanoseconds: 20 microseconds read as 20000, and one turn here
// expands two templates.
BENCHMARK(ExpandTemplates);

// No dictionary is filled, so the parser has to come up with all three placeholders by itself.
void ExpandTemplateWithStrangers(benchmark::State& state) {
    for (auto _ : state) {
        BracketParser parser;
        benchmark::DoNotOptimize(
            parser.GetParsedBodyString("<random-person-indefinite> and <celebrity-male> share <alcohol>."));
    }
}
BENCHMARK(ExpandTemplateWithStrangers);

void NameADog(benchmark::State& state) {
    for (auto _ : state) {
        // Colour and breed have types of their own, which tells the two strings apart in the call.
        benchmark::DoNotOptimize(DataHub::GetRandomSuperPetNameForTypeAndGenderAndColorStringAndBreedStringAndHabitat(
            SUPER_PET_TYPE::DOG, GENDER::FEMALE, Arg::Color{"white"}, Arg::Breed{"Pug"}, HABITAT::HOUSEHOLD));
    }
}
BENCHMARK(NameADog);

void MeasureANewLogBlock(benchmark::State& state) {
    int number = 0;
    for (auto _ : state) {
        // The number makes each text of a run different, so a remembered measurement of an earlier
        // one cannot answer. Building the string is timed too.
        const std::string text = "I pushed glass " + std::to_string(number++) +
                                 " off the table. It was in the way of the floor. A dog moved in next door.";
        benchmark::DoNotOptimize(Engine::MeasureText(text, {.Size = 38}, 1046));
    }
}
BENCHMARK(MeasureANewLogBlock);

}  // namespace
}  // namespace Tavrine
