/*
 * Runs nested coroutines from outside by keeping their waits as data. A co_await notes on the
 * shared RunningStep what has to happen first (a frame, a time, a condition or another step) and
 * suspends; Resume clears the condition and the awaited step and enters the innermost step. Stop
 * and End take the whole chain down, and a failure is rethrown inside Guarded.
 */
#include "engine/Step.h"

#include "engine/Log.h"
#include "engine/RunningStep.h"
#include "engine/Stage.h"

namespace Tavrine::Engine {

Step& Step::operator=(Step&& other) noexcept {
    std::swap(handle, other.handle);
    return *this;
}

Step::~Step() {
    if (handle) handle.destroy();
}

Step::Handle Step::await_suspend(Handle outer) noexcept {
    handle.promise().running = outer.promise().running;
    handle.promise().outer = outer;
    // The innermost step is the one to resume. Without this, Resume would enter the outer step
    // while it still waits.
    handle.promise().running->inner = handle;
    return handle;
}

void Step::await_resume() const {
    if (handle && handle.promise().failure) std::rethrow_exception(handle.promise().failure);
}

std::coroutine_handle<> Step::promise_type::GoOnWithOuter::await_suspend(Handle ended) const noexcept {
    const promise_type& promise = ended.promise();
    if (!promise.outer) return std::noop_coroutine();
    promise.running->inner = promise.outer;
    return promise.outer;
}

void NextFrame::await_suspend(Step::Handle waiting) const {
    waiting.promise().running->Hold(0, true);
}

void Seconds::await_suspend(Step::Handle waiting) const {
    waiting.promise().running->Hold(seconds, false);
}

void Until::await_suspend(Step::Handle waiting) {
    RunningStep& running = *waiting.promise().running;
    running.Hold(0, true);
    running.condition = std::move(condition);
}

bool StepHandle::IsRunning() const {
    return running && !running->ended;
}

void StepHandle::Stop() {
    if (running) running->Stop();
}

void StepHandle::await_suspend(Step::Handle waiting) const {
    waiting.promise().running->Hold(0, false);
    waiting.promise().running->awaited = running;
}

void RunningStep::Hold(double seconds, bool eachFrame) {
    frame = stage->frame;
    due = stage->now + seconds;
    everyFrame = eachFrame;
}

bool RunningStep::AskCondition() {
    bool asked = false, met = false;
    Guarded([&] {
        met = condition();
        asked = true;
    });
    // A condition that throws leaves asked false, and the step ends instead of asking again.
    if (!asked) Stop();
    return met;
}

void RunningStep::Resume() {
    condition = nullptr;
    awaited = nullptr;
    resuming = true;
    inner.resume();
    resuming = false;
    // Either it has come to its end, or somebody stopped it while it was at work.
    if (ended || step.handle.done()) End();
}

void RunningStep::Stop() {
    ended = true;
    // A coroutine mustn't be destroyed while it executes. When it stops itself, this only sets the
    // mark, and Resume calls End once control is back.
    if (!resuming) End();
}

void RunningStep::End() {
    ended = true;
    if (!step.handle) return;
    const std::exception_ptr failure = step.handle.promise().failure;
    const Step finished = std::move(step);  // its destructors may look at what is left here
    Guarded([&] {
        if (failure) std::rethrow_exception(failure);
    });
}

}  // namespace Tavrine::Engine
