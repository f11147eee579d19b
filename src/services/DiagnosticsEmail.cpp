#include "services/DiagnosticsEmail.h"

#include <filesystem>
#include <fstream>

#include "content/Switches.h"
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "engine/Log.h"
#include "engine/MailSubmission.h"
#include "meta/GameVars.h"
#include "services/DiagnosticsReport.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr int MINUTES_BETWEEN_REPORTS = 1440;
constexpr int USUAL_PERCENT_OF_INSTALLATIONS = 2;
constexpr float SECONDS_FOR_THE_DISK = 0.5f;  // what was saved in the failure's frame is sent too

GameManager& Game() {
    return GameManager::Inst();
}

// It opens the mailbox with everybody's reports, so it is taken only from a file that is its owner's alone. Empty where
// no file is named.
std::optional<std::string> ReadPassword(const std::string& file) {
    using std::filesystem::perms;
    if (file.empty()) return "";
    std::error_code missing;
    const auto status = std::filesystem::status(file, missing);
    if (!is_regular_file(status) || (status.permissions() & (perms::group_all | perms::others_all)) != perms::none) {
        return std::nullopt;
    }
    std::string password;
    if (!std::getline(std::ifstream(file), password)) return std::nullopt;
    return password;
}

}  // namespace

void DiagnosticsEmail::SendEmail(const std::string& failure, const std::string& customError) {
    const BusinessManager& services = *Game().Services;
    if (!services.Settings.HasMailbox() || !services.IsOnline() || Game().LacksConsent(CONSENT::REPORTS)) return;
    const bool isForced = !customError.empty();
    const std::string wanted = services.RemoteFlag("misc2");
    if (!isForced && (wanted.empty() || wanted == "0")) return;
    const bool isDue =
        isForced || GameManager::DevMode ? reportedCauses.insert(isForced ? customError : failure).second : IsSampled();
    if (isDue) Run(Send(failure, customError, nullptr));
}

// Some installations in a hundred report once a day, and only where the makers have said that no consent is needed.
bool DiagnosticsEmail::IsSampled() const {
    const std::string gdpr = Game().Services->RemoteFlag("gdpr");
    const int token = Game().GameVars.InstallToken;
    return !gdpr.empty() && gdpr != "1" && token != 0 &&
           token <= GameReference::NumberFlag("misc2").value_or(USUAL_PERCENT_OF_INSTALLATIONS) && !IsSending() &&
           (!dateOfLastReport || GameReference::MinutesSinceDate(*dateOfLastReport) > MINUTES_BETWEEN_REPORTS);
}

void DiagnosticsEmail::SendGameFiles() {
    const auto tell = [](const std::string& message) {
        Game().Screen->ShowAlert({.Title = "Send Game Files", .Message = message});
    };
    if (!Game().Services->Settings.HasMailbox()) return tell("No mailbox is set, so nothing was sent.");
    if (!Game().Services->IsOnline()) return GameManager::OfflineAlert();
    if (Game().LacksConsent(CONSENT::REPORTS))
        return tell("The privacy policy hasn't been accepted, so nothing was sent.");
    Game().Screen->StartLoading("Loading...");
    Run(Send("", "", [tell](const std::string& error) {
        Game().Screen->StopLoading();
        tell(error.empty() ? "The files were sent." : "The files could not be sent: " + error + ".");
    }));
}

Step DiagnosticsEmail::Send(std::string failure, std::string customError,
                            std::function<void(const std::string& error)> ended) {
    sending++;
    co_await Seconds(SECONDS_FOR_THE_DISK);
    const ServiceSettings& settings = Game().Services->Settings;
    std::string error = "The password's file is missing, or others can read it";
    if (const auto password = ReadPassword(settings.MailPasswordFile)) {
        const MailSubmission mail(
            {.Server = settings.MailServer,
             .Mailbox = settings.Mailbox,
             .Password = *password,
             .CaFile = settings.CaFile,
             .Message = std::bind_front(&DiagnosticsReport::AsMail, DiagnosticsReport::Gather(failure, customError),
                                        settings.Mailbox)});
        while (!mail.IsDone()) co_await Seconds(0.1f);
        error = mail.Error();
    }
    sending--;
    if (error.empty())
        dateOfLastReport = TimeFormatter::Now();
    else
        Log::Warning("A report could not be mailed: " + error);
    if (ended) ended(error);
}

}  // namespace Tavrine
