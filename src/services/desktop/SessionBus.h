#pragma once

#include <chrono>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>
#include <string>

struct DBusConnection;

namespace Tavrine {

// A line to the desktop's services, for one thread at a time. Opening it and calling may take long, so neither happens
// in a frame; both throw std::runtime_error when they fail.
//
// Values are JSON that follows a D-Bus signature: an array or a structure is a list, a dictionary an object, and a
// variant the pair of its signature and its value. In what is received, a variant is just its value.
class SessionBus {
public:
    struct Service {
        const char *Name, *Path, *Interface;
    };
    struct Signal {
        std::string Path;
        nlohmann::json Values;
    };

    SessionBus();

    nlohmann::json Call(const Service& service, const char* method, const char* signature,
                        const nlohmann::json& values);
    void Tell(const Service& service, const char* method, const char* signature,
              const nlohmann::json& values);  // never waits

    bool IsRunning(const Service& service);
    bool CanBeStarted(const Service& service);  // by calling it

    // Listen before the call that leads to the signal. NextSignal gives nothing when none came in that time.
    void ListenFor(const std::string& interface, const std::string& signal);
    std::optional<Signal> NextSignal(std::chrono::milliseconds patience);

private:
    std::shared_ptr<DBusConnection> connection;
    std::string awaitedInterface, awaitedSignal;
};

}  // namespace Tavrine
