#pragma once

#include <SDL_loadso.h>
#include <curl/curl.h>

#include "engine/WebRequest.h"

namespace Tavrine::Engine {

// libcurl brings thirty libraries along, which would make every start a quarter slower. So it is loaded with the first
// request.
struct Curl {
    static const Curl& Loaded() {
        static const Curl curl;
        return curl;
    }

    void* library = SDL_LoadObject("libcurl.so.4");  // null when it isn't installed

#define CURL_FUNCTION(name)       \
    decltype(&curl_##name) name = \
        reinterpret_cast<decltype(name)>(library ? SDL_LoadFunction(library, "curl_" #name) : nullptr)
    CURL_FUNCTION(easy_init);
    CURL_FUNCTION(easy_setopt);
    CURL_FUNCTION(easy_perform);
    CURL_FUNCTION(easy_getinfo);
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

// What all connections have in common, said to a `set(option, value)`.
template <class Set>
void SetUpConnection(const Set& set, const std::string& address, const std::string& caFile) {
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_QUICK_EXIT, 1L);  // else giving up waits for a name server that hangs
    if (IsOnThisMachine(address)) set(CURLOPT_NOPROXY, "*");
    if (caFile.empty()) return;
    set(CURLOPT_CAINFO, caFile.c_str());
    set(CURLOPT_CAPATH, nullptr);
}

}  // namespace Tavrine::Engine
