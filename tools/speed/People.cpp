// A city is to be made in less than 60 milliseconds, and all its persons are to grow a year older in less than 2.
#include <benchmark/benchmark.h>

#include <optional>

#include "core/GameManager.h"
#include "core/Random.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {
namespace {

// A new life for as long as this object lasts, with a port city that nobody has set up yet.
class NewLife {
public:
    NewLife() : before(std::exchange(GameManager::Inst().Life, std::make_shared<Life>())) {
        GameManager::Inst().Life->SetupNewRandomHero();
    }
    ~NewLife() { GameManager::Inst().Life = before; }

    SimPlace& Port() const { return *GameManager::Inst().Life->AllPlacesArray.back(); }

private:
    const std::shared_ptr<Life> before;
};

// Companies, streets, vet and mail carrier, and everybody in the four habitats.
void Populate(SimPlace& city) {
    city.SetupCompaniesAndHabitats();
    for (SimHabitat* habitat : city.HabitatArray) habitat->SetupForHeroType(SUPER_PET_TYPE::DOG);
}

// The floor: ten thousand throws of the dice.
void ThrowDice(benchmark::State& state) {
    for (auto _ : state) {
        for (int i = 0; i < 10'000; i++) benchmark::DoNotOptimize(GameReference::GetRandomNumber(0, 100));
    }
}
BENCHMARK(ThrowDice)->Unit(benchmark::kMillisecond);

void MakeCity(benchmark::State& state) {
    GameReference::SeedRandom(1);
    std::optional<NewLife> life;
    for (auto _ : state) {
        state.PauseTiming();
        life.emplace();
        state.ResumeTiming();
        Populate(life->Port());
    }
}
BENCHMARK(MakeCity)->Unit(benchmark::kMillisecond)->Iterations(100);

// Ten years of each city, so that weddings, births and houses are among them.
void AgeCity(benchmark::State& state) {
    GameReference::SeedRandom(1);
    std::optional<NewLife> life;
    std::vector<SimPerson*> persons;
    int years = 0;
    for (auto _ : state) {
        if (years++ % 10 == 0) {
            state.PauseTiming();
            SimPlace& city = life.emplace().Port();
            Populate(city);
            persons = {city.VetClinic->Vet, city.MailCarrierPerson};
            for (const SimHabitat* habitat : city.HabitatArray)
                std::ranges::copy(habitat->GetAllAliveHumans(), std::back_inserter(persons));
            state.ResumeTiming();
        }
        for (SimPerson* person : persons) person->IncrementAge();
    }
}
BENCHMARK(AgeCity)->Unit(benchmark::kMillisecond)->Iterations(1000);

}  // namespace
}  // namespace Tavrine
