#pragma once

#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/LogMessage.h"

#include <string>
#include <string_view>

namespace Engine {
class Object;
}

namespace OrbFramework {

enum class LogType { Info = 1, Warning = 2, Error = 4, Debug = 8 };

// How a console line looks; zero and empty fields change nothing.
struct LogConfig {
    int size = 0;
    std::string color;  // replaces that of the level
    bool bold = false;
    bool italic = false;
};

// The game's log. Lines go to the engine's console or, in file mode, to a file of this start. Callable from any thread;
// logging never fails. Without a tag a line names the place of the call.
//     Debug::LogE("no such hero");   Debug::LogFormat("{0} of {1}", done, all);
//     Debug::LogI([&] { return Describe(board); });   costs nothing when nobody reads it
class Debug {
public:
    using Context = const Engine::Object*;

    static void LogI(const LogMessage& message, Context context = nullptr) { Write(message, context, LogType::Info); }
    static void LogE(const LogMessage& message, Context context = nullptr) { Write(message, context, LogType::Error); }
    static void LogD(const LogMessage& message, Context context = nullptr) { Write(message, context, LogType::Debug); }
    static void LogI(const LogMessage& message, std::string_view tag, Context context = nullptr) {
        PrintLog(message, tag, nullptr, context, LogType::Info);
    }
    static void LogE(const LogMessage& message, std::string_view tag, Context context = nullptr) {
        PrintLog(message, tag, nullptr, context, LogType::Error);
    }
    static void LogD(const LogMessage& message, std::string_view tag, Context context = nullptr) {
        PrintLog(message, tag, nullptr, context, LogType::Debug);
    }
    static void Log(const LogMessage& message) { Write(message, nullptr, LogType::Info); }
    static void LogError(const LogMessage& message) { Write(message, nullptr, LogType::Error); }

    template <class... Args>
    static void LogFormat(std::string_view format, const Args&... args) {
        PrintLog([&] { return Format(format, args...); }, "Debug.LogFormat", nullptr, nullptr, LogType::Info);
    }
    template <class... Args>
    static void LogWarningFormat(std::string_view format, const Args&... args) {
        PrintLog([&] { return Format(format, args...); }, "Debug.LogWarningFormat", nullptr, nullptr, LogType::Warning);
    }
    template <class... Args>
    static void LogErrorFormat(std::string_view format, const Args&... args) {
        PrintLog([&] { return Format(format, args...); }, "Debug.LogErrorFormat", nullptr, nullptr, LogType::Error);
    }

    // For modules whose lines carry a tag of their own.
    explicit Debug(std::string_view tag) : Tag(tag) {}
    void I(const LogMessage& message, Context context = nullptr) const { LogI(message, Tag, context); }
    void W(const LogMessage& message, Context context = nullptr) const {
        PrintLog(message, Tag, nullptr, context, LogType::Warning);
    }
    void E(const LogMessage& message, Context context = nullptr) const { LogE(message, Tag, context); }
    void D(const LogMessage& message, Context context = nullptr) const { LogD(message, Tag, context); }
    std::string Tag;

    // Chooses file or console, removes old log files so that fewer than `logCacheCount` remain.
    static void Init(bool logOutputEnable, int logCacheCount);
    // File mode on or off; each time it goes on a new file begins.
    static void SetLogOutputEnable(bool isOn);
    static bool LogOutputEnable();
    // Once a frame: writes out what the file still holds back.
    static void Update();

    static void PrintLog(const LogMessage& message, std::string_view tag, const LogConfig* config, Context context,
                         LogType level);
    // Between the last separator and the last dot.
    static std::string_view ExtractFileName(std::string_view filePath);

private:
    static void Write(const LogMessage& message, Context context, LogType level);
};

}
