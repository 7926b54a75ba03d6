/*
 * Builds log lines and sends each to one of two places, chosen by isFileMode: the log file or the
 * engine's log. The logging calls all end in PrintLog, which asks the message for its text only
 * after it knows that somebody will read it. A line in the file holds just time and text; level,
 * tag, style and object name go to the engine's log alone.
 */
#include "OrbFramework/Util/Debug.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Clock.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Util/LogFile.h"

#include <atomic>
#include <fmt/format.h>

namespace OrbFramework {

namespace {

std::atomic<bool> isFileMode = false;

LogFile& File() {
    static LogFile& file = *new LogFile;  // other statics log while they end
    return file;
}

struct LevelLook {
    char letter;
    std::string_view color;
    Engine::LogKind kind;
};

LevelLook LookOf(LogType level) {
    switch (level) {
    case LogType::Warning: return {'W', "#ffff00", Engine::LogKind::Warning};
    case LogType::Error: return {'E', "#ff0000", Engine::LogKind::Error};
    case LogType::Debug: return {'D', "#46bb97", Engine::LogKind::Log};
    case LogType::Info: break;
    }
    return {'I', "", Engine::LogKind::Log};
}

std::string TimeStamp() {
    int64_t utc = Engine::Clock::UtcMilliseconds();
    auto time = Engine::Clock::ToLocal(utc);
    // The milliseconds come from the UTC value, which works because time zones shift by whole
    // seconds.
    return fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}.{:03}", time.year, time.month, time.day, time.hour,
                       time.minute, time.second, utc % 1000);
}

// Nests the marks from the inside out: italic, bold, colour, size. The config's colour wins over
// the level's; info has none, so without a config its lines stay unmarked.
std::string Styled(std::string line, const LogConfig& config, std::string_view levelColor) {
    if (config.italic) line = "<i>" + line + "</i>";
    if (config.bold) line = "<b>" + line + "</b>";
    std::string_view color = config.color.empty() ? levelColor : std::string_view(config.color);
    if (!color.empty()) line = fmt::format("<color={}>{}</color>", color, line);
    if (config.size > 0) line = fmt::format("<size={}>{}</size>", config.size, line);
    return line;
}

std::string NameOf(Debug::Context context) {
    if (auto* object = dynamic_cast<const Engine::SceneObject*>(context)) return object->Name();
    if (auto* component = dynamic_cast<const Engine::Component*>(context)) return component->Owner().Name();
    return "";
}

}

void Debug::Write(const LogMessage& message, Context context, LogType level) {
    PrintLog(message, "", nullptr, context, level);
}

void Debug::PrintLog(const LogMessage& message, std::string_view tag, const LogConfig* config, Context context,
                     LogType level) {
    try {
        if (isFileMode) return File().Write(TimeStamp() + "|" + message.Text());
        if (!Engine::Log::toConsole && Engine::Log::Event_Received.Empty()) return;
        LevelLook look = LookOf(level);
        std::string line = fmt::format("{} {}│{}│{}", look.letter, TimeStamp(),
                                       tag.empty() ? message.Tag() : std::string(tag), message.Text());
        Engine::Log::Write(look.kind, Styled(std::move(line), config ? *config : LogConfig(), look.color),
                           NameOf(context));
    } catch (const std::exception& error) {
        // Goes straight to the engine's log, since Debug would come back here and could fail the
        // same way.
        Engine::Log::Info(std::string("输出日志时StringBuilder异常：") + error.what());
    }
}

void Debug::Init(bool logOutputEnable, int logCacheCount) {
    SetLogOutputEnable(logOutputEnable);
    std::error_code ignored;
    std::filesystem::create_directories(LogFile::Folder(), ignored);
    LogFile::RemoveOld(logCacheCount);
}

void Debug::SetLogOutputEnable(bool isOn) {
    // Opened before the flag goes up, so that a thread that sees file mode finds an open file.
    if (isOn) File().Open();
    isFileMode = isOn;
    if (!isOn) File().Close();  // last: other threads write meanwhile
}

bool Debug::LogOutputEnable() { return isFileMode; }

void Debug::Update() {
    static float sinceFlush = 0;
    if (!isFileMode) return;
    // Time adds up only in file mode, and the first frame that completes a second flushes the
    // file.
    sinceFlush += Engine::Time::Delta();
    if (sinceFlush < 1) return;
    sinceFlush = 0;
    File().Flush();
}

std::string_view Debug::ExtractFileName(std::string_view filePath) {
    filePath.remove_prefix(filePath.find_last_of("\\/") + 1);  // none found: 0
    // The folders are gone by now, so dots in their names don't count: "a.b/Launch.Time.cpp" gives
    // "Launch.Time".
    return filePath.substr(0, filePath.rfind('.'));
}

// The compiler gives whole signatures: "static void Game::Launch::Start(int)".
static std::string_view MemberName(std::string_view signature) {
    // The parameters go first, as their types may hold colons and spaces too; the example above
    // leaves "Start".
    signature = signature.substr(0, signature.find('('));
    return signature.substr(signature.find_last_of(": ") + 1);
}

std::string LogMessage::Tag() const {
    return fmt::format("{}:{}:{}", Debug::ExtractFileName(place.file_name()), MemberName(place.function_name()),
                       place.line());
}

}
