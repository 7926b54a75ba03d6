#include "App/Lives.h"
#include "App/Options.h"
#include "App/Play/PlaySession.h"
#include "App/Program.h"
#include "App/TemplateDraft.h"
#include "App/Window.h"
#include "Engine/Device/App.h"
#include "Engine/Run/Random.h"
#include "Engine/Sound/AudioOutput.h"

#include <SDL.h>
#include <cstdio>
#include <cstdlib>
#include <random>

using namespace Game;

// Where this desktop keeps what belongs to the player.
static std::filesystem::path PlayersFolder() {
    std::unique_ptr<char, void (*)(void*)> folder(SDL_GetPrefPath(nullptr, "LanternWatch"), SDL_free);
    return folder ? folder.get() : "LanternWatch";
}

static int PlayInWindow(const Options& options) {
    Engine::Random::Seed(options.seed ? *options.seed : std::random_device{}());
    Window window;
    Engine::AudioOutput::Open();
    Program program(options.data.empty() ? PlayersFolder() : options.data, Engine::Device::Detect);
    window.Play();
    return Engine::App::RequestedEnding() == Engine::App::Ending::Restart ? restartStatus : EXIT_SUCCESS;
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
