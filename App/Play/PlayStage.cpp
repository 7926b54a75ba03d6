#include "App/Play/PlayStage.h"

#include "App/Program.h"
#include "App/Window.h"
#include "Engine/Device/App.h"
#include "Engine/Drawing/Renderer.h"
#include "Engine/Run/Frame.h"

#include <fmt/format.h>

namespace Game {

void PlayStage::RunFrame() {
    clock.Step(frameSeconds);
    Engine::Frame::Run(static_cast<float>(frameSeconds));
    if (window) window->ShowFrame();
}

void PlayStage::PassInBackground(double seconds) {
    Program::Pause();
    clock.Step(seconds);
    Program::Resume();
}

void PlayStage::SavePicture(const std::filesystem::path& file) {
    auto place = Engine::App::ProgramFolder().parent_path() / "shots" / file;
    Engine::Renderer::Capture().Save(place);
    fmt::print("picture: {}\n", place.string());
}

}
