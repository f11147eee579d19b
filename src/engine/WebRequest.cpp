#include "engine/WebRequest.h"

#include <arpa/inet.h>

#include <charconv>
#include <cmath>

#include "engine/Curl.h"

namespace Tavrine::Engine {

namespace {

constexpr size_t LongestAnswer = 1 << 20;  // bytes; making sense of more would freeze the game

size_t Receive(char* bytes, size_t, size_t count, void* answer) {
    std::string& text = *static_cast<std::string*>(answer);
    if (text.size() + count > LongestAnswer) return 0;
    text.append(bytes, count);
    return count;
}

}  // namespace

struct WebRequest::Transfer {
    ~Transfer() {
        curl.multi_remove_handle(multi, easy);
        curl.easy_cleanup(easy);
        curl.multi_cleanup(multi);
        curl.slist_free_all(headers);
    }
    const Curl& curl = Curl::Loaded();
    CURL* easy = curl.easy_init();
    CURLM* multi = curl.multi_init();
    curl_slist* headers = nullptr;
};

WebRequest::WebRequest(const WebRequestOptions& options) {
    const Curl& curl = Curl::Loaded();
    if (!curl.library) {
        error = "libcurl is not installed";
        return;
    }
    transfer = std::make_unique<Transfer>();
    const auto set = [&](CURLoption option, auto value) {
        const CURLcode result = curl.easy_setopt(transfer->easy, option, value);
        if (result != CURLE_OK) error = curl.easy_strerror(result);
    };
    set(CURLOPT_URL, options.Address.c_str());
    set(CURLOPT_PROTOCOLS_STR, IsOnThisMachine(options.Address) ? "http,https" : "https");
    SetUpConnection(set, options.Address, options.CaFile);
    set(CURLOPT_TIMEOUT_MS, std::max(1L, std::lround(options.TimeOut * 1000)));
    set(CURLOPT_WRITEFUNCTION, &Receive);
    set(CURLOPT_WRITEDATA, &text);
    if (options.Body) {
        transfer->headers = curl.slist_append(nullptr, ("Content-Type: " + options.ContentType).c_str());
        set(CURLOPT_HTTPHEADER, transfer->headers);
        set(CURLOPT_POSTFIELDSIZE, static_cast<long>(options.Body->size()));
        set(CURLOPT_COPYPOSTFIELDS, options.Body->c_str());
    }
    if (error.empty() && curl.multi_add_handle(transfer->multi, transfer->easy) != CURLM_OK) error = "It cannot begin";
    if (!error.empty()) transfer.reset();
}

WebRequest::~WebRequest() = default;

bool WebRequest::IsDone() {
    if (!transfer) return true;
    const Curl& curl = Curl::Loaded();
    int running = 0, waiting = 0;
    const bool failed = curl.multi_perform(transfer->multi, &running) != CURLM_OK;
    if (!failed && running > 0) return false;
    const CURLMsg* end = curl.multi_info_read(transfer->multi, &waiting);
    const CURLcode result = end ? end->data.result : CURLE_FAILED_INIT;
    long status = 0;
    curl.easy_getinfo(transfer->easy, CURLINFO_RESPONSE_CODE, &status);
    if (result != CURLE_OK) error = curl.easy_strerror(result);
    // Nobody is followed elsewhere: the body would go to whomever the answer names.
    if (status >= 300) error = "The server answers with status " + std::to_string(status);
    if (!error.empty()) text.clear();
    transfer.reset();
    return true;
}

bool IsOnThisMachine(std::string_view address) {
    const size_t scheme = address.find("://");
    if (scheme == std::string_view::npos || address.find_first_of(":/") != scheme) return false;
    address.remove_prefix(scheme + 3);
    std::string host(address.substr(0, address.find_first_of("/?")));
    const size_t colon = host.find_last_not_of("0123456789");
    if (colon != std::string::npos && host[colon] == ':') host.resize(colon);
    in_addr number{};
    if (inet_pton(AF_INET, host.c_str(), &number) == 1) return ntohl(number.s_addr) >> 24 == IN_LOOPBACKNET;
    return host == "localhost" || host == "[::1]";
}

std::string UrlEncoded(const std::vector<std::pair<std::string, std::string>>& fields) {
    std::string encoded;
    const auto add = [&](const std::string& text) {
        constexpr std::string_view Plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";
        constexpr std::string_view Digits = "0123456789ABCDEF";
        for (const char letter : text) {
            const auto byte = static_cast<unsigned char>(letter);
            const bool plain = Plain.find(letter) != std::string_view::npos;
            encoded += plain ? std::string{letter} : std::string{'%', Digits[byte >> 4], Digits[byte & 15]};
        }
    };
    for (const auto& [name, value] : fields) {
        if (!encoded.empty()) encoded += '&';
        add(name);
        encoded += '=';
        add(value);
    }
    return encoded;
}

std::string PercentDecoded(std::string_view text, char mark) {
    std::string decoded;
    for (size_t i = 0; i < text.size(); i++) {
        unsigned char byte = 0;
        const bool isByte = text[i] == mark && i + 2 < text.size() &&
                            std::from_chars(&text[i + 1], &text[i + 1] + 2, byte, 16).ptr == &text[i + 1] + 2;
        decoded += isByte ? static_cast<char>(byte) : text[i];
        if (isByte) i += 2;
    }
    return decoded;
}

}  // namespace Tavrine::Engine
