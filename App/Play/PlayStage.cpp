#include "App/Play/PlayStage.h"

#include "App/Program.h"
#include "App/Window.h"
#include "Engine/Device/App.h"
#include "Engine/Drawing/Renderer.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Run/Frame.h"

#include <fmt/format.h>

namespace Game {

PlayStage::PlayStage(Engine::SteppedClock& clock, Window* window) : clock(clock), window(window) {}

PlayStage::~PlayStage() = default;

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
    if (!renderer || Engine::Screen::Size() != pictureSize) {
        pictureSize = Engine::Screen::Size();
        renderer = std::make_unique<Engine::Renderer>(static_cast<int>(pictureSize.x), static_cast<int>(pictureSize.y));
    }
    renderer->Draw();
    renderer->SavePicture(place);
    fmt::print("picture: {}\n", place.string());
}

}
