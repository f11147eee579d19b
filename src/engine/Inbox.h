#pragma once

#include <functional>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/Component.h"
#include "engine/Log.h"

namespace Tavrine::Engine {

// The way from other threads onto the stage. What is posted is called in the next frame, for which a sleeping window
// wakes; so waiting for the world outside takes no frames and no processor.
class Inbox : public Component {
public:
    explicit Inbox(Node& owner) : Component(owner) { FollowFrames(); }

    void Post(std::function<void()> call) { box->Post(std::move(call)); }  // from any thread

    // Does `work` on a thread of its own, and calls `done` with its result in a frame. Nobody waits for that thread,
    // not even the program's end, so the work must touch nothing but what it has copied.
    template <class Work, class Done>
    void Errand(Work work, Done done) {
        std::thread([box = box, work, done] {
            Guarded([&] { box->Post([done, result = work()] { done(result); }); });
        }).detach();
    }

private:
    struct Box {
        void Post(std::function<void()> call);
        std::mutex Mutex;
        std::vector<std::function<void()>> Calls;
    };

    void OnFrame() override;

    const std::shared_ptr<Box> box = std::make_shared<Box>();
};

}  // namespace Tavrine::Engine
