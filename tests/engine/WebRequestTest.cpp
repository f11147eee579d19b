#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <thread>

#include "engine/WebRequest.h"

namespace Tavrine::Engine {
namespace {

// A server on this machine, served in turn with the request.
struct WebRequestTest : testing::Test {
    WebRequestTest() {
        setenv("no_proxy", "*", 1);
        sockaddr_in place = {.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof place;
        EXPECT_EQ(bind(listener, reinterpret_cast<sockaddr*>(&place), size), 0);
        listen(listener, 4);
        getsockname(listener, reinterpret_cast<sockaddr*>(&place), &size);
        address = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port));
    }
    ~WebRequestTest() override { close(listener); }

    // Gives the answer once it has heard the last words, and returns all that it heard.
    std::string Serve(WebRequest& request, const std::string& lastWords, const std::string& answer) {
        std::string heard;
        for (int caller = -1; !request.IsDone(); std::this_thread::sleep_for(std::chrono::milliseconds(1))) {
            if (caller < 0) caller = accept(listener, nullptr, nullptr);
            char bytes[1000];
            const ssize_t count = recv(caller, bytes, sizeof bytes, MSG_DONTWAIT);
            if (count <= 0 || !heard.append(bytes, count).ends_with(lastWords)) continue;
            send(caller, answer.data(), answer.size(), MSG_NOSIGNAL);
            close(std::exchange(caller, -1));
        }
        return heard;
    }

    const int listener = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0);
    std::string address;
};

TEST_F(WebRequestTest, AsksAndPostsAndKeepsTheWholeAnswer) {
    WebRequest get({.Address = address + "/news?" + UrlEncoded({{"name", "Zoë & Co"}, {"age", "3"}})});
    EXPECT_TRUE(
        Serve(get, "\r\n\r\n", "HTTP/1.0 200 OK\r\n\r\nWoof").starts_with("GET /news?name=Zo%C3%AB%20%26%20Co&age=3 "));
    EXPECT_EQ(get.Text() + get.Error(), "Woof");

    const std::string bytes("a\0b", 3);
    WebRequest post({.Address = address, .Body = bytes, .ContentType = "application/json"});
    const std::string heard = Serve(post, bytes, "HTTP/1.0 200 OK\r\n\r\n{}");
    EXPECT_TRUE(heard.starts_with("POST / "));
    EXPECT_NE(heard.find("Content-Type: application/json\r\n"), std::string::npos);
    EXPECT_EQ(post.Text() + post.Error(), "{}");
}

TEST_F(WebRequestTest, WhateverGoesWrongIsOneErrorAndNoText) {
    const struct {
        const char* What;
        WebRequestOptions Options;
        std::string LastWords = "\r\n\r\n", Answer;
    } cases[] = {
        {.What = "a status", .Options = {address}, .Answer = "HTTP/1.0 404 Not Found\r\n\r\nNo such dog"},
        {.What = "a redirect", .Options = {address}, .Answer = "HTTP/1.0 301 Moved\r\nLocation: /new\r\n\r\nGone"},
        // Reaches the same server, but by a name that is not one of this machine's own.
        {.What = "plain http to another machine",
         .Options = {"http://0.0.0.0" + address.substr(address.rfind(':'))},
         .Answer = "HTTP/1.0 200 OK\r\n\r\nWoof"},
        {.What = "half an answer", .Options = {address}, .Answer = "HTTP/1.0 200 OK\r\nContent-Length: 9\r\n\r\nWo"},
        {.What = "a file of this machine", .Options = {"file:///etc/passwd"}},
        {.What = "silence", .Options = {.Address = address, .TimeOut = 0.1f}, .LastWords = "never"},
    };
    for (const auto& [what, options, lastWords, answer] : cases) {
        WebRequest request(options);
        Serve(request, lastWords, answer);
        EXPECT_NE(request.Error(), "") << what;
        EXPECT_EQ(request.Text(), "") << what;
    }
}

}  // namespace
}  // namespace Tavrine::Engine
