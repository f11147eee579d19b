/*
 * Trades an animal for a code at a server, and a code for an animal. Both ways go through Ask,
 * which posts an encrypted JSON body and passes on the texts of the decrypted reply, or nothing
 * when any step failed. Adopted animals go into KennelSuperPetArray. One whose breed this game
 * doesn't know waits in CachedKennelSuperPetDict under its code, and AdoptPet looks there before
 * it asks the server. Both lists live in the game's variables and are saved as soon as they
 * change.
 */
#include "services/kennel/KennelManager.h"

#include <nlohmann/json.hpp>

#include "content/DogsAndCats.h"
#include "content/KennelLinks.h"
#include "core/BusinessManager.h"
#include "core/EncryptionManager.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "core/text/Time.h"
#include "data/DogsAndCats.h"
#include "engine/Log.h"
#include "meta/GameVars.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SuperPetEmojiScript.h"

namespace Tavrine::KennelManager {

namespace {

constexpr float TIME_OUT = 20;

constexpr const char* GeneralSendError = "An error occurred while trying to send this animal to the kennel.";
constexpr const char* GeneralAdoptionError = "An error occurred while trying to adopt this animal.";
constexpr const char* BreedError =
    "You were unable to adopt this animal because you do not currently have access to this breed.\n\n"
    "Please update your game and try again.";

// Why the server refuses a code: the first row whose words stand in its message.
constexpr struct {
    // Words have to be in lower case, because Refused is given the message that way. The first
    // match wins, so the order of the rows matters. Alert is for the player, Result for the
    // analytics.
    const char *Words, *Alert, *Result;
} REFUSALS[] = {{"already been redeemed", "This animal has already been redeemed.", "already_redeemed"},
                {"you created", "You cannot adopt the same animal you created.", "ineligible_self"},
                {"", GeneralAdoptionError, "other_error"}};

GameManager& Game() {
    return GameManager::Inst();
}

void Alert(const char* message) {
    Game().Screen->ShowAlert({.Title = "Kennel", .Message = message});
}

// ---- Asking the server

// The members of a reply that are texts, under their names in lower case. Nothing when no object came.
using Reply = std::optional<TextsByKey>;

Reply Read(const ServerReply& reply) {
    try {
        // A failed request, a text that can't be decrypted and a reply of the wrong shape all end
        // in the catch below: they are logged, and the caller sees only that nothing came.
        if (!reply.Error.empty()) throw std::runtime_error(reply.Error);
        // With exceptions turned off, broken JSON gives a discarded value. That is no object
        // either, so the next line catches it.
        const auto object = nlohmann::json::parse(
            EncryptionManager::DecodeAndDecryptString(reply.Text, Game().Services->Settings.KennelKey), nullptr, false);
        if (!object.is_object()) throw std::runtime_error("Its reply is no JSON object.");
        TextsByKey texts;
        for (const auto& member : object.items()) {
            // Numbers, lists and nested objects are left out, so a field that the callers need has
            // to be sent as a text.
            if (member.value().is_string()) texts[Letters::ToLower(member.key())] = member.value();
        }
        return texts;
    } catch (const std::exception& fault) {
        Log::Warning(std::string("The kennel has failed. ") + fault.what());
        return std::nullopt;
    }
}

bool IsOk(Reply& reply) {
    // Looking up a missing name adds an empty text, which is why the reply isn't const. A reply
    // without a result is therefore not ok.
    return reply && Letters::ToLower((*reply)["result"]) == "ok";
}

// By it the server knows who tries to adopt their own animal.
const std::string& UserID() {
    GameVars& vars = GameManager::Vars();
    // Drawn at the first request and saved at once, so later sessions send the same number.
    if (vars.KennelID.empty()) {
        vars.KennelID = std::to_string(GameReference::GetRandomNumber(1, 99999));
        vars.SaveGameVars();
    }
    return vars.KennelID;
}

void Ask(const char* path, const nlohmann::ordered_json& body, std::function<void(Reply)> ended) {
    const ServiceSettings& settings = Game().Services->Settings;
    Game().Screen->StartLoading("Loading...");
    // The same key encrypts the body here and decrypts the answer in Read.
    Game().Services->Request({.Address = settings.KennelAddress + path,
                              .Body = EncryptionManager::EncodeAndEncryptString(body.dump(), settings.KennelKey),
                              .ContentType = "application/json",
                              .TimeOut = TIME_OUT},
                             [ended](const ServerReply& reply) {
                                 // Loading ends before the result is handled, whether the request
                                 // worked or not, since ended may open an alert.
                                 Game().Screen->StopLoading();
                                 ended(Read(reply));
                             });
}

// ---- Adopting

void Report(const char* result) {
    UIAnalyticsManager::LogEvent("kennel_receive", {{"result", result}});
}

// The code is spent, so the animal is saved before the player hears of it. False when it has to wait for its breed.
bool TakeIn(const std::string& code, KennelSuperPet animal) {
    // The animal is a copy on purpose: AdoptPet passes one straight out of the cache, and the
    // erase below removes that entry.
    GameVars& vars = GameManager::Vars();
    const DataSuperPetType* breed = DataHub::GetSuperPetTypeForIndex(animal.Index);
    if (!breed) {
        // The server won't give this animal out a second time, so it is kept under its code.
        // Entering the code again, once the game knows the breed, brings it back here without a
        // request.
        vars.CachedKennelSuperPetDict[code] = animal;
        vars.SaveGameVars();
        Alert(BreedError);
        return false;
    }
    animal.VodozoString = SuperPetEmojiScript(animal.VodozoString, breed->SuperPetType, breed->Breed).GetData();
    animal.IsAvailable = true;
    vars.KennelSuperPetArray.push_back(animal);
    vars.CachedKennelSuperPetDict.erase(code);
    // One save covers both changes, so a stored state doesn't have the animal in the kennel and
    // still waiting.
    vars.SaveGameVars();

    const std::string kind = breed->SuperPetType == SUPER_PET_TYPE::CAT ? "kitty" : "puppy";
    Game().Screen->ShowAlert({.Title = "Kennel",
                              .Message = "You have successfully adopted your friend's " + kind + ", " + animal.Name +
                                         ".\n\n" + animal.Name + " is now in your kennel.",
                              .Answered = [](int) { Game().Screen->DismissAllLists(true); }});
    return true;
}

void Refused(const std::string& message) {
    for (const auto& refusal : REFUSALS) {
        if (message.find(refusal.Words) == std::string::npos) continue;
        Alert(refusal.Alert);
        return Report(refusal.Result);
    }
}

void Redeemed(const std::string& code, Reply reply) {
    if (!reply) return Alert(GeneralAdoptionError);
    // The order matters: the reply must be there before it is opened, and data is read only after
    // the server has agreed.
    if (!IsOk(reply)) return Refused(Letters::ToLower((*reply)["msg"]));
    std::optional<KennelSuperPet> animal = KennelSuperPet::FromJson((*reply)["data"]);
    if (!animal) return Alert(GeneralAdoptionError);
    // Set before TakeIn, so an animal that has to wait for its breed keeps the day its code was
    // redeemed, not the day it moves in.
    animal->DateRedeemed = TimeFormatter::SetDateString(TimeFormatter::Now());
    Report(TakeIn(code, *animal) ? "success" : "ineligible_breed");
}

}  // namespace

void SendToKennel(const SimSuperPet& superPet, std::function<void(const std::string& code)> ended) {
    // Each way out calls ended once. An empty code stands for failure, and the player has then
    // been alerted already.
    if (!Game().Services->IsOnline()) {
        GameManager::OfflineAlert();
        return ended("");
    }
    const SuperPetEmojiScript* face = SuperPetEmojiScript::Of(superPet);
    // An animal without a face or a picture is sent all the same, with an empty text as its image.
    const Engine::PicturePtr picture = face ? face->TextureForCurrentState() : nullptr;
    Ask("/api/pet/submit",
        {{"user_id", UserID()},
         {"animal", superPet.AnimalString()},
         {"data", KennelSuperPet::Of(superPet).ToJson()},
         {"description", GameReference::CapitalizeAllMajorWordsInString(superPet.GetNameTheAnimalString())},
         {"image", picture ? EncryptionManager::EncodeBase64String(Engine::EncodePng(*picture)) : ""}},
        [ended](Reply reply) {
            // IsOk comes first because it also makes sure that there is a reply to look into. The
            // code's form is checked too, so a malformed one counts as a failure and isn't handed
            // to the player.
            if (IsOk(reply) && GameReference::IsKennelCode((*reply)["code"])) return ended((*reply)["code"]);
            Alert(GeneralSendError);
            ended("");
        });
}

void AdoptPet(const std::string& adoptionCode) {
    const auto& waiting = GameManager::Vars().CachedKennelSuperPetDict;
    // Looked up before the online check, since an animal that waits here needs no server. This
    // path sends no report; the first attempt already did, as ineligible_breed.
    if (const auto kept = waiting.find(adoptionCode); kept != waiting.end()) {
        TakeIn(adoptionCode, kept->second);
        return;
    }
    if (!Game().Services->IsOnline()) return GameManager::OfflineAlert();
    Ask("/api/pet/redeem", {{"user_id", UserID()}, {"code", adoptionCode}},
        [adoptionCode](Reply reply) { Redeemed(adoptionCode, std::move(reply)); });
}

}  // namespace Tavrine::KennelManager
