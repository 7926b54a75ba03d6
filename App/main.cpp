/*
 * Reads the options and picks a task: print the help, draft a template, play a script or play in a
 * window. PlayInWindow makes the window first and then the game, turns a failed start into a
 * screen with the reason, and tells by its status whether a restart is wanted. Standard exceptions
 * that get as far as main end in a message and a failure status.
 */
#include "App/Lives.h"
#include "App/Options.h"
#include "App/Play/PlaySession.h"
#include "App/Program.h"
#include "App/StartProblem.h"
#include "App/TemplateDraft.h"
#include "App/Window.h"
#include "Engine/Device/App.h"
#include "Engine/Run/Random.h"
#include "Engine/Sound/AudioOutput.h"

#include <SDL.h>
#include <cstdio>
#include <cstdlib>
#include <random>
#include <system_error>

using namespace Game;

struct NoPlayersFolder : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Where this desktop keeps what belongs to the player.
static std::filesystem::path PlayersFolder() {
    // SDL allocates the text; the path copies it before SDL_free gets it.
    std::unique_ptr<char, void (*)(void*)> folder(SDL_GetPrefPath(nullptr, "LanternWatch"), SDL_free);
    if (folder) return folder.get();
    throw NoPlayersFolder(SDL_GetError());
}

static int PlayInWindow(const Options& options) {
    // Chance has to be set before Program is made, since that already loads the first scene.
    Engine::Random::Seed(options.seed ? *options.seed : std::random_device{}());
    Window window;
    Engine::AudioOutput::Open();
    // Declared after the window, so that the game ends while the window still stands. It stays
    // empty if the constructor throws, which decides below between playing and failing.
    std::optional<Program> program;
    try {
        program.emplace(options.data.empty() ? PlayersFolder() : options.data, Engine::Device::Detect);
    } catch (const Engine::FolderInUse&) {
        ShowStartProblem(window, "灯城守夜已经在另一个窗口里打开了。\n\nThe game is already open in another window.",
                         false);
    } catch (const NoPlayersFolder& problem) {
        ShowStartProblem(window,
                         "没有地方保存你的进度。\n可以另选一个文件夹：\n\n"
                         "There is no place for your progress. You can choose another folder:\n\n"
                         "./run --data FOLDER\n\n" +
                             std::string(problem.what()),
                         true);
    } catch (const std::system_error& problem) {
        ShowStartProblem(
            window,
            "游戏的文件夹无法使用，存档没有改动。\n\nThe game's folder can't be used. Nothing in it was changed.\n\n" +
                std::string(problem.what()),
            true);
    }
    if (program) window.Play();
    // The retry button of the problem screen leads here too.
    if (Engine::App::RequestedEnding() == Engine::App::Ending::Restart) return restartStatus;
    return program ? EXIT_SUCCESS : EXIT_FAILURE;
}

int main(int count, char** values) {
    try {
        Options options = Options::Parse({values + 1, values + count});
        if (options.wantsHelp) return std::printf("%s", Options::help), EXIT_SUCCESS;
        if (!options.draftClass.empty())
            return std::printf("%s\n", WriteTemplateDraft(options.draftClass).c_str()), EXIT_SUCCESS;
        if (!options.script.empty()) return PlaySession(options);
        return RunLives([&] { return PlayInWindow(options); });
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return EXIT_FAILURE;
    }
}
