#include "App/Lives.h"

#include "Engine/Device/Files.h"
#include "Support/EngineTest.h"

#include <csignal>

using namespace Engine;

class LivesTest : public EngineTest {};

TEST_F(LivesTest, BeginAnewUntilOneIsTheLast) {
    auto lives = folder / "lives";
    int status = Game::RunLives([&] {
        Files::Append(lives, "x");
        return Files::Size(lives) < 3 ? Game::restartStatus : 4;
    });
    EXPECT_EQ(status, 4);
    EXPECT_EQ(Files::Size(lives), 3);
}

TEST_F(LivesTest, FailWithACrash) {
    EXPECT_NE(Game::RunLives([] { return std::signal(SIGTERM, SIG_DFL), std::raise(SIGTERM); }), 0);
}
