#include "services/DiagnosticsReport.h"

#include <SDL.h>
#include <fcntl.h>
#include <sys/stat.h>
#include <sys/utsname.h>

#include <fstream>
#include <iomanip>
#include <random>
#include <sstream>

#include "content/Edition.h"
#include "core/EncryptionManager.h"
#include "core/GameManager.h"
#include "core/RegularFile.h"
#include "core/saving/SavedFiles.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"

namespace Tavrine {

namespace {

constexpr const char* FILES_OUTSIDE_LIVES[] = {"LiveDictionary", "MissionVars", "achievements", "saveslotarray",
                                               "graves.data"};

// ---- The machine

std::string FirstLine(const char* path, const char* otherwise) {
    std::string line;
    std::getline(std::ifstream(path), line);
    return line.empty() ? otherwise : line;
}

// Made with the first report and the same in all others.
std::string ReportID() {
    constexpr const char* FileName = "NewDiagID";
    std::string id;
    SavedFiles::Read(FileName, "", [&id](std::string_view stored) { id = stored; });
    if (!id.empty()) return id;
    id = GameReference::AppName() + " " + std::to_string(std::random_device()() % 10000) + " " +
         FirstLine("/sys/class/dmi/id/product_name", "Desktop");
    SavedFiles::Write(FileName, id);
    return id;
}

std::string DeviceSpecifics() {
    utsname system{};
    uname(&system);
    int battery = -1;
    SDL_GetPowerInfo(nullptr, &battery);
    const long kilohertz = std::atol(FirstLine("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq", "0").c_str());
    const char* language = std::getenv("LANG");

    std::ostringstream text;
    text << "System specifications:\n\nOperating System: " << system.sysname << " " << system.release << " \n"
         << "Ram: " << SDL_GetSystemRAM() << " \n"
         << "GPU Mem: 0 \n"  // the game uses none
         << "Battery Level: " << (battery < 0 ? -1 : battery / 100.0) << " \n"
         << "Processor Freq/Count: " << kilohertz / 1000 << "-" << SDL_GetCPUCount() << " \n\n"
         << "Culture Info: " << (language ? language : "C") << "\n\n";
    return text.str();
}

// ---- The files

void Attach(std::vector<DiagnosticsReport::File>& files, const std::string& name) {
    const std::filesystem::path path = SavedFiles::Folder() / name;
    struct statx times {};
    std::optional<std::string> content = ReadRegularFile(path);
    if (!content || statx(AT_FDCWD, path.c_str(), 0, STATX_BTIME | STATX_MTIME | STATX_ATIME, &times) != 0) return;
    const statx_timestamp created = times.stx_mask & STATX_BTIME ? times.stx_btime : times.stx_mtime;
    files.push_back(
        {path.filename(), *std::move(content), created.tv_sec, times.stx_mtime.tv_sec, times.stx_atime.tv_sec});
}

// ---- The mail

std::string MailDate(std::time_t moment) {
    std::tm parts{};
    gmtime_r(&moment, &parts);
    std::ostringstream text;  // in English, whatever the desktop's language is
    text << std::put_time(&parts, "%a, %d %b %Y %H:%M:%S +0000");
    return text.str();
}

// A line break would begin a header line of somebody else's making.
std::string HeaderText(std::string text) {
    std::erase_if(text, [](char c) { return c < ' ' || c > '~'; });
    return text;
}

constexpr const char* BOUNDARY = "--=_report";  // no line of Base64 begins like that

void AddPart(std::string& mail, const std::string& headers, std::string_view content) {
    constexpr size_t BytesInALine = 57;
    mail += std::string("--") + BOUNDARY + "\r\n" + headers + "Content-Transfer-Encoding: base64\r\n\r\n";
    for (size_t at = 0; at < content.size(); at += BytesInALine) {
        mail += EncryptionManager::EncodeBase64String(content.substr(at, BytesInALine)) + "\r\n";
    }
    mail += "\r\n";
}

}  // namespace

DiagnosticsReport DiagnosticsReport::Gather(const std::string& failure, const std::string& customError) {
    DiagnosticsReport report = {.Subject = std::string(GameManager::Version) + " " + ReportID(),
                                .Body = DeviceSpecifics()};
    if (!customError.empty()) report.Body += "The game broke off at: " + customError + "\n\n";
    report.Body += failure.empty() ? " \n\n Files sent could not track exception" : failure;
    report.Body +=
        "\n\n\n Current Save Slot Folder is: " + std::to_string(SaveSlotManager::Manager().CurrentSlotIndexZI);

    for (const char* name : FILES_OUTSIDE_LIVES) Attach(report.DataFiles, name);
    for (const std::string& name : SaveGameManager::LatestFilesOfCurrentLife()) Attach(report.DataFiles, name);
    return report;
}

std::string DiagnosticsReport::AsMail(const std::string& mailbox) const {
    const std::time_t now = std::time(nullptr);
    const std::string id =
        std::to_string(now) + "." + std::to_string(std::random_device()()) + mailbox.substr(mailbox.find('@'));
    std::string mail = "From: " + mailbox + "\r\nTo: " + mailbox + "\r\nSubject: " + HeaderText(Subject) +
                       "\r\nDate: " + MailDate(now) + "\r\nMessage-ID: <" + id + ">\r\nMIME-Version: 1.0\r\n" +
                       "Content-Type: multipart/mixed; boundary=\"" + BOUNDARY + "\"\r\n\r\n";
    AddPart(mail, "Content-Type: text/plain; charset=utf-8\r\n", Body);
    for (const File& file : DataFiles) {
        AddPart(mail,
                "Content-Type: application/octet-stream\r\nContent-Disposition: attachment; filename=\"" + file.Name +
                    "\";\r\n creation-date=\"" + MailDate(file.Created) + "\";\r\n modification-date=\"" +
                    MailDate(file.Modified) + "\";\r\n read-date=\"" + MailDate(file.Read) + "\"\r\n",
                file.Content);
    }
    return mail + "--" + BOUNDARY + "--\r\n";
}

}  // namespace Tavrine
