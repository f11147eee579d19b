#pragma once

#include <atomic>
#include <functional>
#include <string>
#include <thread>

namespace Tavrine::Engine {

struct MailSubmissionOptions {
    std::string Server;                    // "smtp://host:587"
    std::string Mailbox;                   // sender, recipient and user name
    std::string Password;                  // empty: no login
    std::string CaFile;                    // whom to trust; empty: the system's authorities
    std::function<std::string()> Message;  // with its header lines; is called on the other thread
    long TimeOut = 60;                     // seconds, for all of it
};

// A mail on its way, on a thread of its own. Nothing but the greeting is said to a server before it has begun TLS with a
// good certificate. Destroying it calls it off, which takes a second at most.
class MailSubmission {
public:
    explicit MailSubmission(MailSubmissionOptions options);

    bool IsDone() const { return done; }
    const std::string& Error() const { return error; }  // once it is done; empty when the server took the mail

private:
    std::string error;
    std::atomic<bool> done = false;
    std::jthread worker;
};

}  // namespace Tavrine::Engine
