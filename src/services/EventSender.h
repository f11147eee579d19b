#pragma once

#include <set>

#include "core/BusinessManager.h"
#include "engine/Component.h"

namespace Tavrine {

// Gathers the events of the analytics, attribution and metrics services and posts them together to their one address.
// Nothing is ever stored: what can't be sent is lost.
class EventSender final : public Engine::Component {
public:
    using SDKInteraction = UIAnalyticsManager::SDKInteraction;

    EventSender(Engine::Node& owner, ServiceSettings settings);
    ~EventSender() override;  // gives the last events a second to leave

    void StartSDK(SDKInteraction service);  // until then its events are dropped

private:
    struct Event {
        SDKInteraction Service;
        std::string Name;
        UIAnalyticsManager::Parameters Parameters;
    };

    void LogEvent(Event event);
    Engine::WebRequestOptions TakeBatch();
    void Post();

    const ServiceSettings settings;
    std::set<SDKInteraction> started;
    std::vector<Event> batch;
    Engine::StepHandle waiting;
};

}  // namespace Tavrine
