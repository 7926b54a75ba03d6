#include "App/Play/PlaySession.h"

#include "App/Lives.h"
#include "App/Play/ScriptPlayer.h"
#include "App/Program.h"
#include "App/Window.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Http.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Util/GameConfig.h"

#include <cstdlib>
#include <fmt/format.h>
#include <sys/mman.h>

using namespace Engine;
namespace fs = std::filesystem;

namespace Game {

namespace {

constexpr int64_t firstMoment = 1767240000000;  // 2026-01-01, 12:00 in UTC+8

// What one life of the game leaves to the next, and to the process that waits for it: a number in shared memory, 0 at
// first.
int64_t& SharedNumber() {
    void* memory = mmap(nullptr, sizeof(int64_t), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED) throw std::runtime_error("no memory is left");
    return *new (memory) int64_t(0);
}

// The moment of a data folder's last frame. A later run goes on one minute after it.
class MomentFile {
public:
    explicit MomentFile(const fs::path& folder) : file(folder / "last-frame") {}
    int64_t Read() const { return std::atoll(Files::Read(file).value_or("0").c_str()); }
    void Write(int64_t moment) const { Files::Replace(file, std::to_string(moment)); }

private:
    fs::path file;
};

fs::path MakeTemporaryFolder() {
    std::string name = (fs::temp_directory_path() / "LanternWatch-XXXXXX").string();
    if (!mkdtemp(name.data())) throw std::runtime_error("can't make a temporary folder");
    return name;
}

int Fail(const Options& options, const PlayCommand& command, std::string_view problem) {
    fmt::print("{}", ScreenContent().Describe());
    fmt::print("{}:{}: {}\nFAILED: {}\n", options.script.string(), command.line, command.text, problem);
    std::fflush(stdout);
    return EXIT_FAILURE;
}

// `next` is the number of the command under way.
int Play(const Options& options, const std::vector<PlayCommand>& commands, ScriptPlayer& player, int64_t& next) {
    const auto count = static_cast<int64_t>(commands.size());
    while (next < count && !player.IsOver()) {
        const PlayCommand& command = commands[next];
        fmt::print("{}: {}\n", command.line, command.text);
        std::fflush(stdout);  // after a crash, the last line tells where
        try {
            player.Run(command);
            next++;
        } catch (const PlayFailure& failure) {
            return Fail(options, command, failure.what());
        } catch (const GameEnded& end) {
            next += end.isCommandDone;
            if (App::RequestedEnding() == App::Ending::Restart) return restartStatus;
            bool isExpected = next == count || commands[next].name == "quit";
            return isExpected ? EXIT_SUCCESS : Fail(options, command, "the game has ended");
        }
    }
    return EXIT_SUCCESS;
}

// `lastFrame` is its moment in milliseconds since 1970; 0: there was none.
int Live(const Options& options, const fs::path& data, const std::function<int(ScriptPlayer&)>& play,
         int64_t& lastFrame) {
    auto stepped = std::make_unique<SteppedClock>(
        lastFrame == 0 ? options.now.value_or(firstMoment) : lastFrame + 60'000, options.zoneOffset);
    SteppedClock& clock = *stepped;
    Clock::Install(std::move(stepped));
    Random::Seed(options.seed.value_or(1));
    Http::standIn = [](const HttpRequest& request) {
        return HttpResponse{HttpResult::ConnectionError, 0, "", "play scripts have no network", request.url, {}, ""};
    };

    OrbFramework::GameConfig::fixedTimestamp = "2026-01-01 12:00:00";
    Screen::Set(options.screen);
    std::unique_ptr<Window> window;
    if (options.inWindow) window = std::make_unique<Window>();
    PlayStage stage(clock, window.get());
    ScriptPlayer player(stage);  // before the game: it hears of faults while starting, too
    Program program(data, [&] { return DeviceInfo{.language = options.language}; });
    if (!options.scene.empty()) Scene::Load(options.scene);
    stage.RunFrame();
    int status = play(player);
    lastFrame = Clock::UtcMilliseconds();
    return status;
}

}

int PlaySession(const Options& options, const std::function<int(ScriptPlayer&)>& play) {
    int64_t& lastFrame = SharedNumber();
    fs::path data = options.data.empty() ? MakeTemporaryFolder() : options.data;
    MomentFile moment(data);
    if (!options.now) lastFrame = moment.Read();

    int status = RunLives([&] { return Live(options, data, play, lastFrame); });
    if (options.data.empty())
        Files::Delete(data);
    else
        moment.Write(lastFrame);
    return status;
}

int PlaySession(const Options& options) {
    auto script = Files::Read(options.script);
    if (!script) throw std::invalid_argument("there is no script " + options.script.string());
    auto commands = ParsePlayScript(*script);
    int64_t& next = SharedNumber();
    return PlaySession(options, [&](ScriptPlayer& player) { return Play(options, commands, player, next); });
}

}
