#include "App/Program.h"
#include "Engine/Run/Clock.h"
#include "Engine/Run/Frame.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <chrono>
#include <csignal>
#include <gameNetworkData.pb.h>
#include <gtest/gtest.h>
#include <random>
#include <sys/mman.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

using namespace Engine;
using namespace Game;
using namespace std::chrono_literals;

namespace {

// What the running game says of itself; lies in shared memory, so that it outlives the game.
struct Report {
    std::atomic<bool> isHome = false;
    std::atomic<int64_t> foundGame = 0, foundAccount = 0;  // the numbers that the save files held
    std::atomic<int64_t> begun = 0, saved = 0;             // the number being saved, and the last one that surely is
};

void PressStart() {
    SceneObject* button = Scene::Find("announcementButton");
    if (button) button->Get<Button>()->Click();
}

// A life of the real program: enters the home scene, then changes and saves both records until it is killed.
[[noreturn]] void Live(const std::filesystem::path& data, Report& report) {
    Clock::Install(std::make_unique<SteppedClock>(1767240000000));
    Program program(data, [] { return DeviceInfo{}; });
    for (int frame = 0; GameMgr::CurrentState() != GameState::MergeScene; frame++) {
        if (frame == 5) PressStart();
        if (frame > 100) _exit(EXIT_FAILURE);
        Frame::Run(.1f);
    }
    auto& account = PlayerModel::AccountData();
    report.foundGame = PlayerModel::GetPlayerAttribute(gameNetworkData::Wood);
    report.foundAccount = account.recharge();
    report.isHome = true;
    for (int number = static_cast<int>(report.foundGame) + 1;; number++) {
        report.begun = number;
        PlayerModel::SetPlayerAttribute(gameNetworkData::Wood, number);
        account.set_recharge(number);
        GameMgr::SaveData();
        report.saved = number;
    }
}

int LivesToTry() {
    const char* wanted = std::getenv("LIVES");
    return wanted ? std::atoi(wanted) : 20;
}

}

// LIVES=300 tries more often.
TEST(SaveSafetyTest, KeepsTheLastSaveWhenTheGameIsKilled) {
    std::string data = (std::filesystem::temp_directory_path() / "LanternWatch-XXXXXX").string();
    ASSERT_TRUE(mkdtemp(data.data()));
    void* memory = mmap(nullptr, sizeof(Report), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    auto& report = *new (memory) Report;
    std::minstd_rand chance;

    for (int life = 0; life < LivesToTry(); life++) {
        int64_t begun = report.begun, saved = report.saved;
        report.isHome = false;
        pid_t game = fork();
        if (game == 0) Live(data, report);
        while (!report.isHome && waitpid(game, nullptr, WNOHANG) == 0) std::this_thread::sleep_for(1ms);
        ASSERT_TRUE(report.isHome) << "life " << life << " ended before the home scene";
        int64_t enough = saved + 1 + chance() % 3;  // a disk may be slow: the saves count, not the time
        while (report.saved < enough && waitpid(game, nullptr, WNOHANG) == 0) std::this_thread::sleep_for(100us);
        std::this_thread::sleep_for(std::chrono::microseconds(chance() % 10'000));
        kill(game, SIGKILL);
        waitpid(game, nullptr, 0);

        for (int64_t found : {report.foundGame.load(), report.foundAccount.load()}) {
            ASSERT_GE(found, saved) << "life " << life;
            ASSERT_LE(found, begun) << "life " << life;
        }
        ASSERT_GE(report.foundAccount, report.foundGame) << "a new name is lost, its price is gone; life " << life;
    }
    EXPECT_GE(report.saved, LivesToTry()) << "it was killed before it could save";
    std::filesystem::remove_all(data);
}
