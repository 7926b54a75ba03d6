#pragma once

#include "Engine/Core/Math.h"

#include <memory>

struct SDL_Window;
union SDL_Event;

namespace Engine {
class Renderer;
}

namespace Game {

// The game's window on a desktop: the mouse is a finger, minimising is leaving the game.
class Window {
public:
    // As tall as fits the screen. Throws std::runtime_error when there is no display.
    Window();
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    // Plays by the real clock until the game ends.
    void Play();
    // For a play script: shows what has changed and keeps a player's pace. The window's own input counts for nothing.
    void ShowFrame();

private:
    void TakeEvents();
    void Take(const SDL_Event& event);
    void TakeMouse(const SDL_Event& event);
    void TakeWheel(const SDL_Event& event);
    void TakeWindowEvent(const SDL_Event& event);
    void DrawChanges();
    void WaitForNextFrame();
    void FitScreen();
    Engine::Vector2 ToScreen(float x, float y) const;  // from the window's points

    SDL_Window* window = nullptr;
    std::unique_ptr<Engine::Renderer> renderer;
    bool isOpen = false;
    bool isMinimised = false;
    bool hasFocus = true;
    bool isPressed = false;
    double nextFrame = 0;  // seconds since the program's start
};

}
