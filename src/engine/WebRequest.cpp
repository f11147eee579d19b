#include "engine/WebRequest.h"

#include <SDL_loadso.h>
#include <curl/curl.h>

#include <cmath>

namespace Tavrine::Engine {

namespace {

constexpr size_t LongestAnswer = 16 << 20;  // bytes

// libcurl brings thirty libraries along, which would make every start a quarter slower. So it is loaded with the first
// request.
struct Curl {
    void* library = SDL_LoadObject("libcurl.so.4");

#define CURL_FUNCTION(name)       \
    decltype(&curl_##name) name = \
        reinterpret_cast<decltype(name)>(library ? SDL_LoadFunction(library, "curl_" #name) : nullptr)
    CURL_FUNCTION(easy_init);
    CURL_FUNCTION(easy_setopt);
    CURL_FUNCTION(easy_strerror);
    CURL_FUNCTION(easy_cleanup);
    CURL_FUNCTION(multi_init);
    CURL_FUNCTION(multi_add_handle);
    CURL_FUNCTION(multi_perform);
    CURL_FUNCTION(multi_info_read);
    CURL_FUNCTION(multi_remove_handle);
    CURL_FUNCTION(multi_cleanup);
    CURL_FUNCTION(slist_append);
    CURL_FUNCTION(slist_free_all);
#undef CURL_FUNCTION
};

const Curl& Loaded() {
    static const Curl curl;
    return curl;
}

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
    const Curl& curl = Loaded();
    CURL* easy = curl.easy_init();
    CURLM* multi = curl.multi_init();
    curl_slist* headers = nullptr;
};

WebRequest::WebRequest(const WebRequestOptions& options) {
    const Curl& curl = Loaded();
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
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    set(CURLOPT_TIMEOUT_MS, std::max(1L, std::lround(options.TimeOut * 1000)));
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, 5L);
    set(CURLOPT_FAILONERROR, 1L);
    set(CURLOPT_NOSIGNAL, 1L);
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
    const Curl& curl = Loaded();
    int running = 0, waiting = 0;
    const bool failed = curl.multi_perform(transfer->multi, &running) != CURLM_OK;
    if (!failed && running > 0) return false;
    const CURLMsg* end = curl.multi_info_read(transfer->multi, &waiting);
    const CURLcode result = end ? end->data.result : CURLE_FAILED_INIT;
    if (result != CURLE_OK) {
        error = curl.easy_strerror(result);
        text.clear();
    }
    transfer.reset();
    return true;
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

}  // namespace Tavrine::Engine
