#pragma once

#include <ctime>

// Runs the operation and tells how many milliseconds this thread computed for it, whatever else the machine did.
template <class Operation>
double Timed(Operation operation) {
    const auto now = [] {
        timespec time;
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
    };
    const double start = now();
    operation();
    return now() - start;
}
