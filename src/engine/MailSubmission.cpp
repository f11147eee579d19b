/*
 * Sends one mail over SMTP with libcurl, on a worker thread that the constructor starts. Submit
 * sets up the transfer and runs it to its end; meanwhile curl fetches the message through Give and
 * asks IsCalledOff whether to go on. The error is written before done is set, so Error may be read
 * only once IsDone returns true.
 */
#include "engine/MailSubmission.h"

#include <memory>

#include "engine/Curl.h"

namespace Tavrine::Engine {

namespace {

// Hands over the next piece and shortens the view by it. A message of 100 bytes with room for 64
// goes out as 64, then 36, then 0, which tells curl that it has ended.
size_t Give(char* bytes, size_t, size_t room, void* unsent) {
    std::string_view& text = *static_cast<std::string_view*>(unsent);
    const size_t count = text.copy(bytes, room);
    text.remove_prefix(count);
    return count;
}

// Anything but 0 makes curl abort the transfer.
int IsCalledOff(void* stop, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
    return static_cast<std::stop_token*>(stop)->stop_requested();
}

// What went wrong, or nothing.
std::string Submit(const MailSubmissionOptions& options, std::stop_token stop) {
    const Curl& curl = Curl::Loaded();
    if (!curl.library) return "libcurl is not installed";
    const std::string message = options.Message();
    std::string_view unsent = message;
    const std::unique_ptr<curl_slist, decltype(curl.slist_free_all)> recipients(
        curl.slist_append(nullptr, options.Mailbox.c_str()), curl.slist_free_all);
    // Declared after the recipients, so that it is cleaned up before the list it points to is
    // freed.
    const std::unique_ptr<CURL, decltype(curl.easy_cleanup)> easy(curl.easy_init(), curl.easy_cleanup);

    CURLcode result = CURLE_OK;
    const auto set = [&](CURLoption option, auto value) {
        // The first failure stays in result and skips all that follows, so no transfer starts with
        // an option missing, such as the demand for TLS.
        if (result == CURLE_OK) result = curl.easy_setopt(easy.get(), option, value);
    };
    set(CURLOPT_URL, (options.Server + "/localhost").c_str());  // else the greeting tells this machine's name
    set(CURLOPT_PROTOCOLS_STR, "smtp");
    SetUpConnection(set, options.Server, options.CaFile);
    set(CURLOPT_USE_SSL, static_cast<long>(CURLUSESSL_ALL));
    set(CURLOPT_TIMEOUT, options.TimeOut);
    if (!options.Password.empty()) {
        set(CURLOPT_USERNAME, options.Mailbox.c_str());
        set(CURLOPT_PASSWORD, options.Password.c_str());
    }
    set(CURLOPT_MAIL_FROM, options.Mailbox.c_str());
    set(CURLOPT_MAIL_RCPT, recipients.get());
    set(CURLOPT_UPLOAD, 1L);
    set(CURLOPT_READFUNCTION, &Give);
    set(CURLOPT_READDATA, &unsent);
    set(CURLOPT_NOPROGRESS, 0L);
    set(CURLOPT_XFERINFOFUNCTION, &IsCalledOff);
    set(CURLOPT_XFERINFODATA, &stop);
    if (result == CURLE_OK) result = curl.easy_perform(easy.get());
    return result == CURLE_OK ? "" : curl.easy_strerror(result);
}

}  // namespace

// The worker is the last field: it starts when error and done exist, and is destroyed before them,
// when the jthread asks it to stop and waits for it.
MailSubmission::MailSubmission(MailSubmissionOptions options)
    : worker([this, options = std::move(options)](std::stop_token stop) {
          error = Submit(options, std::move(stop));
          done = true;
      }) {}

}  // namespace Tavrine::Engine
