/*
 * Checks what RunLives makes of lives that ask for another, crash, or still have to save when
 * their surroundings go away. A life runs in a process of its own, so what a test wants to know of
 * it comes back by status, file or pipe.
 */
#include "App/Lives.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/Files.h"
#include "Support/EngineTest.h"

#include <csignal>
#include <unistd.h>

using namespace Engine;

class LivesTest : public EngineTest {};

TEST_F(LivesTest, BeginAnewUntilOneIsTheLast) {
    auto lives = folder / "lives";
    int status = Game::RunLives([&] {
        Files::Append(lives, "x");
        // The file grows by one byte a life: at 1 and 2 it asks for another, at 3 it ends with 4.
        return Files::Size(lives) < 3 ? Game::restartStatus : 4;
    });
    EXPECT_EQ(status, 4);
    EXPECT_EQ(Files::Size(lives), 3);
}

TEST_F(LivesTest, FailWithACrash) {
    EXPECT_NE(Game::RunLives([] { return std::signal(SIGTERM, SIG_DFL), std::raise(SIGTERM); }), 0);
}

TEST_F(LivesTest, MaySaveWhenTheirTerminalIsClosed) {
    int news[2];
    ASSERT_EQ(pipe(news), 0);
    pid_t game = fork();
    if (game == 0) {
        // A process group of its own lets the signal below reach the whole game without hitting
        // the test.
        setpgid(0, 0);
        _exit(Game::RunLives([&] {
            sigset_t end;
            sigemptyset(&end);
            sigaddset(&end, SIGTERM);
            // Blocked before the first byte is written, so that a signal sent right after it waits
            // for sigwait instead of ending the life.
            sigprocmask(SIG_BLOCK, &end, nullptr);
            int signal = 0;
            bool isSaved = write(news[1], "p", 1) == 1 && sigwait(&end, &signal) == 0 && write(news[1], "s", 1) == 1;
            return isSaved ? EXIT_SUCCESS : EXIT_FAILURE;
        }));
    }
    // With the test's own writing end open, the last read would wait forever if the game died
    // without saving.
    close(news[1]);
    char word = 0;
    ASSERT_EQ(read(news[0], &word, 1), 1);
    kill(-game, SIGHUP);  // to all that was started there
    EXPECT_EQ(read(news[0], &word, 1), 1) << "it ended at once";
}

TEST_F(LivesTest, MaySaveWhenNobodyReadsTheirLogAnyMore) {
    std::signal(SIGPIPE, SIG_DFL);  // whoever started the test may ignore it
    int status = Game::RunLives([&] {
        int log[2];
        if (pipe(log) != 0) return EXIT_FAILURE;
        // With no reader left, a write to the log raises SIGPIPE, which by default ends the
        // process before the second file is written.
        close(log[0]);
        dup2(log[1], STDERR_FILENO);
        Log::toConsole = true;
        Log::Info("the first file is saved");
        Files::Replace(folder / "second", "saved");
        return EXIT_SUCCESS;
    });
    EXPECT_EQ(status, EXIT_SUCCESS);
    EXPECT_EQ(Files::Read(folder / "second"), "saved");
}
