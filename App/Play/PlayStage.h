#pragma once

#include "Engine/Run/Clock.h"

#include <filesystem>

namespace Game {

class Window;

// Lets time pass for a play script: frames of one length on a clock that stands still in between.
class PlayStage {
public:
    static inline double frameSeconds = 1 / 60.;  // longer ones play faster, but not the same game

    // With a window the frames are shown, at the pace of a player's.
    explicit PlayStage(Engine::SteppedClock& clock, Window* window = nullptr) : clock(clock), window(window) {}

    void RunFrame();
    // The game is told that it goes to the background and, so much later, that it comes back.
    void PassInBackground(double seconds);
    // Into build/shots, unless the path is absolute.
    void SavePicture(const std::filesystem::path& file);

private:
    Engine::SteppedClock& clock;
    Window* window;
};

}
