/*
 * Checks the lines that logging writes to the console or to a file, and the upkeep of the log
 * folder. The output mode is shared by the whole program, so the fixture switches the file off
 * after each test. Helpers list and read the files; the fixed clock makes names and time stamps
 * predictable.
 */
#include "OrbFramework/Util/Debug.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Util/LogFile.h"
#include "Support/EngineTest.h"

#include <fstream>
#include <sstream>
#include <thread>

using namespace OrbFramework;

class DebugTest : public EngineTest {
protected:
    // Keeps a file opened by one test from taking the messages of the next.
    ~DebugTest() override { Debug::SetLogOutputEnable(false); }

    std::vector<std::string> Files() const {
        std::vector<std::string> names;
        for (const auto& entry : std::filesystem::directory_iterator(LogFile::Folder()))
            names.push_back(entry.path().filename());
        // A directory is listed in no particular order, but the tests rely on the first name.
        std::sort(names.begin(), names.end());
        return names;
    }
    std::string Content(const std::string& name) const {
        std::ostringstream text;
        text << std::ifstream(LogFile::Folder() / name).rdbuf();
        return text.str();
    }
};

TEST_F(DebugTest, ConsoleLineShowsLevelTimeTagAndMessage) {
    // Holds the number of the line right below, which the message must show as its origin. Nothing
    // may be put between the two.
    std::string line = std::to_string(__LINE__ + 1);
    Debug::LogI("plain");
    Debug::LogWarningFormat("{0}/{1}", 3, 4);
    Debug::LogD(7, "Tag");
    // The given colour takes the place of the level's own, and the tags nest with size outermost
    // and bold innermost.
    LogConfig config{.size = 20, .color = "#123456", .bold = true};
    Debug::PrintLog("x", "T", &config, nullptr, LogType::Error);
    EXPECT_EQ(CountLogged("I 2026-01-01 12:00:00.000│DebugTest:TestBody:" + line + "│plain"), 1);
    EXPECT_EQ(CountLogged("<color=#ffff00>W 2026-01-01 12:00:00.000│Debug.LogWarningFormat│3/4</color>"), 1);
    EXPECT_EQ(CountLogged("<color=#46bb97>D 2026-01-01 12:00:00.000│Tag│7</color>"), 1);
    EXPECT_EQ(CountLogged("<size=20><color=#123456><b>E 2026-01-01 12:00:00.000│T│x</b></color></size>"), 1);
}

TEST_F(DebugTest, FileModeKeepsTheConsoleSilentAndNeverMixesLines) {
    Debug::Init(true, 50);
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; i++)
        threads.emplace_back([] {
            for (int k = 0; k < 100; k++) Debug::LogI("message");
        });
    // The threads have to finish before the output is switched off, or their last messages would
    // miss the file.
    for (auto& thread : threads) thread.join();
    Debug::SetLogOutputEnable(false);
    EXPECT_EQ(CountLogged("message"), 0);

    std::istringstream lines(Content("2026-01-01_12-00-00_kestrel.txt"));
    int count = 0;
    // Four threads write 100 messages each. Two mixed lines would differ from this text, and a
    // lost one would show in the count of 400.
    for (std::string line; std::getline(lines, line); count++) EXPECT_EQ(line, "2026-01-01 12:00:00.000|message");
    EXPECT_EQ(count, 400);

    // File names go down to the second, so a step of one gives a new name. Enabling it twice adds
    // one file, not two.
    clock->Step(1);
    Debug::SetLogOutputEnable(true);
    Debug::SetLogOutputEnable(true);
    EXPECT_EQ(Files().size(), 2u);
}

TEST_F(DebugTest, StartRemovesArchivesAndTheOldestLogs) {
    std::filesystem::create_directories(LogFile::Folder());
    // Two-digit names sort as text in the order of their numbers. Of these 60, the names from 10
    // to 20 go, leaving 49, one below the limit of 50.
    for (int i = 10; i < 70; i++) std::ofstream(LogFile::Folder() / (std::to_string(i) + ".txt"));
    std::ofstream(LogFile::Folder() / "old.zip");
    Debug::Init(false, 50);
    EXPECT_EQ(Files().size(), 49u);
    EXPECT_EQ(Files().front(), "21.txt");
}

TEST_F(DebugTest, LoggingSurvivesAFileThatCannotBeWritten) {
    // A plain file under the folder's name makes the writing fail. Two messages are lost, but the
    // failure is reported once.
    std::ofstream(folder / "Log") << "a file where the folder should be";
    Debug::SetLogOutputEnable(true);
    Debug::LogE("lost");
    Debug::LogE("lost");
    EXPECT_EQ(CountLogged("can't be written"), 1);
}

TEST_F(DebugTest, TextsAreMadeOnlyForReaders) {
    Engine::Log::Event_Received.Clear();
    Engine::Log::toConsole = false;
    // With no listener and no console the function isn't called; if it were, its exception would
    // fail the test.
    Debug::LogI([]() -> std::string { throw std::logic_error("nobody asked"); });
    Engine::Log::toConsole = true;
}
