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

#include <cstdlib>
#include <fmt/format.h>
#include <sys/mman.h>

using namespace Engine;
namespace fs = std::filesystem;

namespace Game {

namespace {

constexpr int64_t firstMoment = 1767240000000;  // 2026-01-01, 12:00 in UTC+8

// What one life of the game leaves to the next, and to the process that waits for it. Lies in shared memory.
struct Progress {
    size_t command = 0;     // the one under way
    int64_t lastFrame = 0;  // milliseconds since 1970; 0: there was none
};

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

int Play(const Options& options, const std::vector<PlayCommand>& commands, ScriptPlayer& player, Progress& progress) {
    while (progress.command < commands.size() && !player.IsOver()) {
        const PlayCommand& command = commands[progress.command];
        fmt::print("{}: {}\n", command.line, command.text);
        std::fflush(stdout);  // after a crash, the last line tells where
        try {
            player.Run(command);
            progress.command++;
        } catch (const PlayFailure& failure) {
            return Fail(options, command, failure.what());
        } catch (const GameEnded& end) {
            progress.command += end.isCommandDone;
            if (App::RequestedEnding() == App::Ending::Restart) return restartStatus;
            bool isExpected = progress.command == commands.size() || commands[progress.command].name == "quit";
            return isExpected ? EXIT_SUCCESS : Fail(options, command, "the game has ended");
        }
    }
    return EXIT_SUCCESS;
}

int Live(const Options& options, const fs::path& data, const std::vector<PlayCommand>& commands, Progress& progress) {
    bool isNew = progress.lastFrame == 0;
    auto stepped = std::make_unique<SteppedClock>(
        isNew ? options.now.value_or(firstMoment) : progress.lastFrame + 60'000, options.zoneOffset);
    SteppedClock& clock = *stepped;
    Clock::Install(std::move(stepped));
    Random::Seed(options.seed.value_or(1));
    Http::standIn = [](const HttpRequest& request) {
        return HttpResponse{HttpResult::ConnectionError, 0, "", "play scripts have no network", request.url, {}, ""};
    };

    Screen::Set(options.screen);
    std::unique_ptr<Window> window;
    if (options.inWindow) window = std::make_unique<Window>();
    PlayStage stage(clock, window.get());
    ScriptPlayer player(stage);  // before the game: it hears of faults while starting, too
    Program program(data, [&] { return DeviceInfo{.language = options.language}; });
    if (!options.scene.empty()) Scene::Load(options.scene);
    stage.RunFrame();
    int status = Play(options, commands, player, progress);
    progress.lastFrame = Clock::UtcMilliseconds();
    return status;
}

}

int PlaySession(const Options& options) {
    auto script = Files::Read(options.script);
    if (!script) throw std::invalid_argument("there is no script " + options.script.string());
    auto commands = ParsePlayScript(*script);

    void* memory = mmap(nullptr, sizeof(Progress), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED) throw std::runtime_error("no memory is left");
    auto& progress = *new (memory) Progress;
    fs::path data = options.data.empty() ? MakeTemporaryFolder() : options.data;
    MomentFile moment(data);
    if (!options.now) progress.lastFrame = moment.Read();

    int status = RunLives([&] { return Live(options, data, commands, progress); });
    if (options.data.empty())
        Files::Delete(data);
    else
        moment.Write(progress.lastFrame);
    return status;
}

}
