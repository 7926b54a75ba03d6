#pragma once

#include <atomic>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <string_view>

namespace OrbFramework {

// The log file of this start. Safe from all threads; a file that can't be written is reported once, on the console.
class LogFile {
public:
    void Open();  // a new one, unless one is open
    void Close();
    void Write(std::string_view line);
    void Flush();

    static std::filesystem::path Folder();
    // Deletes all archives, and the oldest logs until fewer than this many remain.
    static void RemoveOld(int count);

private:
    void Check();
    std::mutex lock;
    std::ofstream stream;
    bool isBroken = false;
};

}
