/*
 * Writes log lines to a file named after the time of opening, and clears out old ones. The
 * instance methods share one stream under one lock, and Open, Write and Flush end in Check, which
 * reports a failure. RemoveOld works on the folder alone and takes no lock.
 */
#include "OrbFramework/Util/LogFile.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "Engine/Run/Clock.h"

#include <fmt/format.h>
#include <utility>
#include <vector>

namespace fs = std::filesystem;

namespace OrbFramework {

fs::path LogFile::Folder() { return Engine::App::DataFolder() / "Log"; }

void LogFile::Open() {
    std::scoped_lock guard(lock);
    if (stream.is_open()) return;
    // A folder that can't be made shows up when the stream fails to open, and Check reports that.
    std::error_code ignored;
    fs::create_directories(Folder(), ignored);
    auto now = Engine::Clock::LocalNow();
    isBroken = false;
    stream.clear();
    stream.open(Folder() / fmt::format("{:04}-{:02}-{:02}_{:02}-{:02}-{:02}_kestrel.txt", now.year, now.month, now.day,
                                       now.hour, now.minute, now.second),
                std::ios::app | std::ios::binary);
    Check();
}

void LogFile::Close() {
    std::scoped_lock guard(lock);
    stream.close();
}

void LogFile::Write(std::string_view line) {
    std::scoped_lock guard(lock);
    stream << line << '\n';
    Check();
}

void LogFile::Flush() {
    std::scoped_lock guard(lock);
    stream.flush();
    Check();
}

// Runs while the caller holds the lock, so it must not take it again: std::mutex isn't recursive.
void LogFile::Check() {
    if (stream || isBroken) return;
    isBroken = true;
    Engine::Log::Error("the log file can't be written: " + Folder().string());
}

static void Delete(const fs::path& file, std::string_view what) {
    std::error_code error;
    fs::remove(file, error);
    if (error) Engine::Log::Error(fmt::format("{}{}时出现异常：{}", what, file.string(), error.message()));
}

void LogFile::RemoveOld(int count) {
    for (const auto& file : Engine::Files::List(Folder(), "*.zip")) Delete(file, "删除日志压缩包");
    std::vector<fs::path> logs = Engine::Files::List(Folder(), "*.txt");
    // With 5 logs and a count of 3 it deletes three and leaves two. Relies on List giving the
    // oldest first; the names sort by time.
    for (size_t i = 0; i < logs.size() && std::cmp_greater_equal(logs.size() - i, count); i++)
        Delete(logs[i], "删除日志");
}

}
