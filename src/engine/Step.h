#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <utility>

// Timed steps: what takes longer than one frame is written as if it simply waited.
//
//     Step UIAchievementBanner::Announce(std::string title) {   // parameters by value: the caller is gone by then
//         label->Text = title;
//         co_await Slide(*this, hidden, shown, 0.35f);
//         co_await Seconds(1.75f);
//         co_await Slide(*this, shown, hidden, 0.35f);
//     }
//     ...
//     Run(Announce("Good dog"));
//
// A step does nothing until a component runs it. The part up to its first wait runs inside that call. It ends with the
// component: when that is switched off or destroyed, the step never comes back, but its destructors run. Whatever must
// be undone is therefore an object in the step, such as a TransitMark.
//
// Two rules keep compilers honest: `co_await` is a statement of its own, and no step is a lambda with captures.
namespace Tavrine::Engine {

class Component;
struct RunningStep;

class [[nodiscard]] Step {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    explicit Step(Handle handle) : handle(handle) {}
    Step(Step&& other) noexcept : handle(std::exchange(other.handle, {})) {}
    Step& operator=(Step&& other) noexcept;
    ~Step();

    // `co_await OtherStep(...)` runs it inside this one and goes on when it has ended, in the same frame.
    bool await_ready() const noexcept { return !handle; }
    Handle await_suspend(Handle outer) noexcept;
    void await_resume() const;

private:
    friend class Component;
    friend struct RunningStep;
    Handle handle;
};

// A step on its way, as Component::Run returns it. It may be dropped: the step goes on. `co_await component.Run(step)`
// waits for a step that runs on another component, also when it ends early with that one.
class StepHandle {
public:
    StepHandle() = default;
    bool IsRunning() const;
    void Stop();  // its destructors run; nothing happens when it has ended

    bool await_ready() const { return !IsRunning(); }
    void await_suspend(Step::Handle waiting) const;
    void await_resume() const {}

private:
    friend class Component;
    explicit StepHandle(std::shared_ptr<RunningStep> running) : running(std::move(running)) {}
    std::shared_ptr<RunningStep> running;
};

// `co_await NextFrame()`: goes on in the next frame.
struct NextFrame {
    bool await_ready() const { return false; }
    void await_suspend(Step::Handle waiting) const;
    void await_resume() const {}
};

// `co_await Seconds(0.5f)`: goes on in the first frame that is so much later, never in this one.
struct Seconds {
    explicit Seconds(float seconds) : seconds(seconds) {}
    bool await_ready() const { return false; }
    void await_suspend(Step::Handle waiting) const;
    void await_resume() const {}
    float seconds;
};

// `co_await Until([this] { return loaded; })`: asks once in each frame from the next one on.
struct Until {
    explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
    bool await_ready() const { return false; }
    void await_suspend(Step::Handle waiting);
    void await_resume() const {}
    std::function<bool()> condition;
};

struct Step::promise_type {
    RunningStep* running = nullptr;
    Handle outer;  // the step that waits for this one
    std::exception_ptr failure;

    struct GoOnWithOuter {
        bool await_ready() const noexcept { return false; }
        std::coroutine_handle<> await_suspend(Handle ended) const noexcept;
        void await_resume() const noexcept {}
    };

    Step get_return_object() { return Step(Handle::from_promise(*this)); }
    std::suspend_always initial_suspend() const noexcept { return {}; }
    GoOnWithOuter final_suspend() const noexcept { return {}; }
    void return_void() const {}
    void unhandled_exception() { failure = std::current_exception(); }
};

}  // namespace Tavrine::Engine
