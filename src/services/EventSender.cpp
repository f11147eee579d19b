/*
 * Collects analytics events in memory and posts them as one JSON body, either when a batch is full
 * or when the time that began with its first event runs out. Events come in through
 * UIAnalyticsManager::Receiver, pass the checks in LogEvent and wait in `batch`, which TakeBatch
 * empties into a request. The destructor unhooks the receiver and then sends what is left.
 */
#include "services/EventSender.h"

#include <nlohmann/json.hpp>
#include <thread>

#include "content/Switches.h"
#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "engine/Log.h"

namespace Tavrine {

constexpr size_t EVENTS_IN_A_BATCH = 100;
constexpr float SECONDS_OF_GATHERING = 30, SECONDS_AT_THE_END = 1;

EventSender::EventSender(Engine::Node& owner, ServiceSettings settings)
    : Component(owner), settings(std::move(settings)) {
    // The function holds a bare `this`, so it must not outlive the sender; the destructor clears
    // it.
    UIAnalyticsManager::Receiver = [this](SDKInteraction service, const std::string& name, const auto& parameters) {
        LogEvent({service, name, parameters});
    };
}

EventSender::~EventSender() {
    UIAnalyticsManager::Receiver = nullptr;
    if (batch.empty()) return;
    Engine::WebRequestOptions last = TakeBatch();
    last.TimeOut = SECONDS_AT_THE_END;
    for (Engine::WebRequest request(last); !request.IsDone();) {
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
}

// All that the metrics service counts is that the game was played.
void EventSender::StartSDK(SDKInteraction service) {
    started.insert(service);
    if (service == SDKInteraction::GameMetrics) LogEvent({service, "session_start"});
}

// The makers may come to ask for consent while the services run.
void EventSender::LogEvent(Event event) {
    if (!started.contains(event.Service) || GameManager::DevMode || GameManager::Inst().LacksConsent(CONSENT::EVENTS))
        return;
    batch.push_back(std::move(event));
    // Only the first event starts the timer, so later ones don't put the posting off: events at
    // second 0 and second 29 both leave at second 30.
    if (batch.size() == 1) waiting = CallAfter(SECONDS_OF_GATHERING, [this] { Post(); });
    if (batch.size() < EVENTS_IN_A_BATCH) return;
    // Otherwise the timer would fire after the full batch has gone, and post an empty one or cut
    // the next one short.
    waiting.Stop();
    Post();
}

Engine::WebRequestOptions EventSender::TakeBatch() {
    using Json = nlohmann::ordered_json;
    Json body = {{"app", GameReference::BundleIdentifier()}, {"version", GameManager::Version}, {"platform", "Linux"}};
    if (!settings.EventsKey.empty()) body["key"] = settings.EventsKey;
    // The exchange leaves the member empty, so the next event counts as a first one again and
    // starts a new timer.
    for (const Event& event : std::exchange(batch, {})) {
        Json entry = {{"service", NameOf(event.Service)}, {"name", event.Name}};
        for (const auto& [key, value] : event.Parameters) entry["parameters"][key] = value;
        body["events"].push_back(std::move(entry));
    }
    return {.Address = settings.EventsAddress,
            .Body = body.dump(),
            .ContentType = "application/json",
            .CaFile = settings.CaFile};
}

void EventSender::Post() {
    GameManager::Inst().Services->Request(TakeBatch(), [](const ServerReply& reply) {
        if (!reply.Error.empty()) Log::Warning("Events could not be sent: " + reply.Error);
    });
}

}  // namespace Tavrine
