/*
 * Runs the built game as a child process and judges it by its exit status, its printed output and
 * the files it leaves. Play writes a script into the test's folder and hands it to Start, which
 * puts the shell command together, collects the output and waits for the end.
 */
#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "Support/EngineTest.h"

#include <sys/wait.h>

using namespace Engine;

// The real program, started as a player or a build server starts it.
class GameTest : public EngineTest {
public:
    struct Result {
        int status;
        std::string output;
    };
    // On the sample scene.
    Result Play(const std::string& script, const std::string& options = "") const {
        Files::Replace(folder / "test.play", script);
        return Start("", " --scene Sample --play " + (folder / "test.play").string() + " " + options);
    }
    // From the test's folder.
    Result Start(const std::string& environment, const std::string& options = "") const {
        // The environment stands right before the quoted program, so it may also open a shell
        // group, as the last test does. The options follow the closing quote without a gap and
        // must bring their own leading space.
        const std::string command = "cd " + folder.string() + " && " + environment + " '" +
                                    (App::ProgramFolder() / "game").string() + "'" + options + " 2>&1";
        FILE* pipe = popen(command.c_str(), "r");
        Result result;
        char block[4096];
        while (size_t count = fread(block, 1, sizeof block, pipe)) result.output.append(block, count);
        result.status = WEXITSTATUS(pclose(pipe));
        return result;
    }
};

TEST_F(GameTest, PlaysAndTakesPictures) {
    auto picture = folder / "picture.png";
    Result result = Play("expect Title\nshot " + picture.string() + "\nquit\nexpect Nothing");
    // Status 0 also proves that quit ends the script, since the line after it would fail.
    EXPECT_EQ(result.status, 0) << result.output;
    EXPECT_GT(Files::Size(picture), 10'000);
}

TEST_F(GameTest, FailsWithTheLineAndTheTree) {
    Result result = Play("\nabsent Title");
    EXPECT_NE(result.status, 0);
    EXPECT_NE(result.output.find("test.play:2: absent Title\nFAILED: Title is still there"), std::string::npos)
        << result.output;
    EXPECT_NE(result.output.find("\n    Panel\n"), std::string::npos) << result.output;
}

TEST_F(GameTest, GoesOnOneMinuteLaterInAUsedFolder) {
    auto data = folder / "data";
    std::string options = "--data " + data.string();
    // A missing file reads as 0, which fails the comparison instead of throwing.
    auto lastFrame = [&] { return std::stoll(Files::Read(data / "last-frame").value_or("0")); };
    ASSERT_EQ(Play("wait 2", options + " --now 2026-03-01T23:59+08:00").status, 0);
    // 23:59 at +08:00 is 15:59 UTC, here in milliseconds.
    constexpr int64_t before = 1772380740'000;
    EXPECT_NEAR(static_cast<double>(lastFrame() - before), 2000, 40);
    ASSERT_EQ(Play("wait 2", options).status, 0);
    // The second run starts one minute after the last frame of the first: 2,000 + 60,000 + 2,000 =
    // 64,000. Two runs may be off by twice the tolerance of one.
    EXPECT_NEAR(static_cast<double>(lastFrame() - before), 64'000, 80);
}

// Else no two builds could be compared by their pictures.
TEST_F(GameTest, ShowsTheSameBuildTimeInEveryScript) {
    Files::Replace(folder / "test.play", "expect announcementButton\ntree");
    Result result = Start("", " --play test.play");
    EXPECT_NE(result.output.find("_2026-01-01 12:00:00_"), std::string::npos) << result.output;
}

// Its window stays open until someone closes it.
TEST_F(GameTest, WithoutAHomeItSaysSoAndLeavesNothingWhereItWasStarted) {
    Files::Replace(folder / "file", "");
    const std::string reason = "--data FOLDER";
    // Runs the game in the background and looks every .1 seconds until it has ended or the reason
    // is in the file, then kills it. The -- keeps grep from taking the reason for an option.
    const std::string closeWhenSaid =
        " & while kill -0 $! && ! grep -qs -- '" + reason + "' said; do sleep .1; done; kill $!; } > said";
    // Once there is no HOME at all, and once it names a plain file, in which no folder can be
    // made.
    for (std::string home : {"-u HOME", "HOME=file"}) {
        Start("{ env -u XDG_DATA_HOME " + home + " SDL_VIDEODRIVER=dummy", closeWhenSaid);
        EXPECT_NE(Files::Read(folder / "said")->find(reason), std::string::npos);
    }
    // These two are the test's own: file and said.
    EXPECT_EQ(Files::List(folder, "*", true).size(), 2u);
}
