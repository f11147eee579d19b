#pragma once

#include <memory>

namespace Tavrine {

class Scenario;
struct DataDumbScenario;

// Cards that are rows of a table: a text, up to four choices and what each of them does.
std::shared_ptr<Scenario> DumbScenario(const DataDumbScenario& row);

namespace DumbScenarioInterface {

// A row that fits the hero and where it lives, and that this life has not seen yet; null when the draws find
// none.
std::shared_ptr<Scenario> GetARandomPushDumbScenario();

}  // namespace DumbScenarioInterface

}  // namespace Tavrine
