/*
 * Writes log entries to standard error and passes them to listeners; a content error raises its
 * own event first, then goes through Write as well.
 */
#include "Engine/Core/Log.h"

#include <cstdio>
#include <fmt/format.h>

namespace Engine {

void Log::ContentError(std::string_view file, std::string_view problem) {
    std::string text = fmt::format("{}: {}", file, problem);
    Event_ContentError.Raise(text);
    Write(LogKind::Error, "content: " + text);
}

void Log::Write(LogKind kind, std::string_view text, std::string_view stack) {
    if (toConsole) {
        // In the order of LogKind, whose number is the index.
        constexpr std::string_view names[] = {"error", "assert", "warning", "log", "exception"};
        std::string line =
            fmt::format("[{}] {}{}{}\n", names[static_cast<int>(kind)], text, stack.empty() ? "" : " | ", stack);
        std::fwrite(line.data(), 1, line.size(), stderr);
    }
    // Spares the copies of both texts when nobody listens.
    if (!Event_Received.Empty()) Event_Received.Raise(std::string(text), std::string(stack), kind);
}

}
