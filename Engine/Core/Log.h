#pragma once

#include "Engine/Core/Event.h"

#include <string>
#include <string_view>

namespace Engine {

enum class LogKind { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 };

// The engine's own log: standard error, and the event that lets the game listen. Callable from any thread.
class Log {
public:
    static void Info(std::string_view text) { Write(LogKind::Log, text); }
    static void Warning(std::string_view text) { Write(LogKind::Warning, text); }
    static void Error(std::string_view text) { Write(LogKind::Error, text); }
    static void Exception(std::string_view text, std::string_view stack = {}) {
        Write(LogKind::Exception, text, stack);
    }
    // What content gets wrong (a template, a picture, a table): the game goes on, tests and play scripts fail.
    static void ContentError(std::string_view file, std::string_view problem);

    static void Write(LogKind kind, std::string_view text, std::string_view stack = {});

    // Condition, stack, kind. Raised on the thread that logs.
    static inline LockedEvent<const std::string&, const std::string&, LogKind> Event_Received;
    // File and problem of each content error.
    static inline LockedEvent<const std::string&> Event_ContentError;
    // Off for benchmarks and for tests that log much.
    static inline std::atomic<bool> toConsole = true;
};

// Runs a callback at its rim: an exception that leaves it is logged and goes no further. Gives whether it ended well.
template <class Callback>
bool Guarded(std::string_view where, Callback&& callback) {
    try {
        callback();
        return true;
    } catch (const std::exception& error) {
        Log::Exception(error.what(), where);
    } catch (...) {
        Log::Exception("unknown exception", where);
    }
    return false;
}

}
