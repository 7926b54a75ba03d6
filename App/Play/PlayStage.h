#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Run/Clock.h"

#include <filesystem>
#include <memory>

namespace Engine {
class Renderer;
}

namespace Game {

class Window;

// Lets time pass for a play script: frames of one length on a clock that stands still in between.
class PlayStage {
public:
    static inline double frameSeconds = 1 / 60.;  // longer ones play faster, but not the same game

    // With a window the frames are shown, at the pace of a player's.
    explicit PlayStage(Engine::SteppedClock& clock, Window* window = nullptr);
    ~PlayStage();

    void RunFrame();
    // The game is told that it goes to the background and, so much later, that it comes back.
    void PassInBackground(double seconds);
    // Into build/shots, unless the path is absolute.
    void SavePicture(const std::filesystem::path& file);

private:
    Engine::SteppedClock& clock;
    Window* window;
    std::unique_ptr<Engine::Renderer> renderer;  // of the pictures: keeps what several of them show
    Engine::Vector2 pictureSize;
};

}
