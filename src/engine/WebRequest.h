#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Tavrine::Engine {

struct WebRequestOptions {
    std::string Address;              // https, or http on this machine
    std::optional<std::string> Body;  // with one it is a POST, else a GET
    std::string ContentType = "application/x-www-form-urlencoded";
    float TimeOut = 10;  // seconds, for all of it
    std::string CaFile;  // whom to trust; empty: the system's authorities
};

// A question to a server, for a step to wait for. It gets on each time it is asked whether it is done, and is called off
// when the step ends early.
//
//     WebRequest request({.Address = address + "?" + UrlEncoded({{"app_id", id}}), .TimeOut = 7});
//     co_await Until([&request] { return request.IsDone(); });
//     if (request.Error().empty()) Read(request.Text());
class WebRequest {
public:
    explicit WebRequest(const WebRequestOptions& options);
    ~WebRequest();

    bool IsDone();
    const std::string& Text() const { return text; }    // the whole answer
    const std::string& Error() const { return error; }  // no connection, no answer in time, or a status from 300 on

private:
    struct Transfer;
    std::string text, error;
    std::unique_ptr<Transfer> transfer;  // none when it is done
};

// Whether an address, of any scheme, names localhost, 127.x.x.x or [::1].
bool IsOnThisMachine(std::string_view address);

// The fields of a form or a query: "name=Sir%20Wag&age=3".
std::string UrlEncoded(const std::vector<std::pair<std::string, std::string>>& fields);

// "a%20b" is "a b". Mail has the same with "=" for its mark. A mark without two digits stays as it is.
std::string PercentDecoded(std::string_view text, char mark = '%');

}  // namespace Tavrine::Engine
