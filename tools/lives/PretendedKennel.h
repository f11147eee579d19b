#pragma once

#include <nlohmann/json.hpp>

#include "PretendedServices.h"
#include "core/EncryptionManager.h"
#include "core/text/English.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/KennelSuperPet.h"

// A world outside whose only server is a kennel. It takes every animal, and what it hands out is like the hero.
class PretendedKennel final : public Tavrine::PretendedServices {
public:
    static constexpr const char* CODE = "any-animal";

    bool WasAsked = false;

    void Open() {
        Settings.KennelAddress = "https://kennel.invalid";
        Settings.Flags["misc5"] = "1";
    }

    void Request(Tavrine::Engine::WebRequestOptions, std::function<void(const Tavrine::ServerReply&)> ended) override {
        using namespace Tavrine;
        WasAsked = true;
        const std::string animal = KennelSuperPet::Of(*GameManager::Hero()).ToJson();
        std::string reply = nlohmann::json{{"result", "ok"}, {"code", CODE}, {"data", animal}}.dump();
        GameReference::ReplaceAll(reply, "\\", "\\\\");
        ended({.Text = EncryptionManager::EncodeAndEncryptString(reply, Settings.KennelKey)});
    }
};
