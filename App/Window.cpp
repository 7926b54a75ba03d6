/*
 * Runs the game in an SDL window by the real clock. Play takes the waiting events, runs a frame
 * with the time that has passed, and waits for the next; the frame calls DrawChanges through a
 * hook. Events become touches, keys and focus changes for the engine, with places turned from
 * window points into screen pixels. The window stays hidden until there is something to see, and
 * frames stop while it is minimised, or unfocused in a game that doesn't run in the background.
 */
#include "App/Window.h"

#include "App/Program.h"
#include "Engine/Core/Redraw.h"
#include "Engine/Device/App.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Renderer.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Input/Input.h"
#include "Engine/Run/Frame.h"

#include <SDL.h>
#include <map>
#include <stdexcept>

using namespace Engine;

namespace Game {

constexpr double frameSeconds = 1 / 60.;
// Press, moves and release share this number, which makes them one finger.
constexpr int mouseFinger = 0;

static const std::map<SDL_Keycode, Key> specialKeys = {{SDLK_ESCAPE, Key::Escape},
                                                       {SDLK_AC_BACK, Key::Escape},
                                                       {SDLK_RETURN, Key::Enter},
                                                       {SDLK_KP_ENTER, Key::Enter},
                                                       {SDLK_SPACE, Key::Space},
                                                       {SDLK_TAB, Key::Tab},
                                                       {SDLK_DELETE, Key::Delete},
                                                       {SDLK_BACKSPACE, Key::Backspace},
                                                       {SDLK_LEFT, Key::Left},
                                                       {SDLK_RIGHT, Key::Right},
                                                       {SDLK_UP, Key::Up},
                                                       {SDLK_DOWN, Key::Down},
                                                       {SDLK_HOME, Key::Home},
                                                       {SDLK_END, Key::End},
                                                       {SDLK_LSHIFT, Key::LeftShift},
                                                       {SDLK_RSHIFT, Key::RightShift},
                                                       {SDLK_LCTRL, Key::LeftControl},
                                                       {SDLK_RCTRL, Key::RightControl}};

static Key KeyOf(SDL_Keycode code) {
    // SDL's letters have consecutive codes, and Key must keep A to Z in the same order: c is two
    // after a and gives A + 2.
    if (code >= SDLK_a && code <= SDLK_z) return static_cast<Key>(static_cast<int>(Key::A) + code - SDLK_a);
    auto found = specialKeys.find(code);
    return found == specialKeys.end() ? Key::None : found->second;
}

// The library falls back to drivers that show nothing; only who names one wants it.
static bool HasScreen() {
    std::string_view driver = SDL_GetCurrentVideoDriver();
    return SDL_getenv("SDL_VIDEODRIVER") || (driver != "offscreen" && driver != "dummy" && driver != "evdev");
}

static double Now() {
    return static_cast<double>(SDL_GetPerformanceCounter()) / static_cast<double>(SDL_GetPerformanceFrequency());
}

Window::Window() {
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    // The driver has no name until SDL has started, so the order of these two conditions matters.
    if (SDL_Init(SDL_INIT_VIDEO) != 0 || !HasScreen())
        throw std::runtime_error("There is no display for the game's window. Without one it plays scripts:\n"
                                 "  ./run --play Tests/Play/Launch.play");
    SDL_Rect usable{0, 0, 1280, 1000};
    // If this fails, the size above stays.
    SDL_GetDisplayUsableBounds(0, &usable);
    constexpr float roomForFrame = .92f;
    // The window gets no larger than the reference. Of 1000 points in height 920 are used, so a
    // reference 1840 high would be shown at half size, if the width allows that much.
    float scale = std::min({1.f, static_cast<float>(usable.h) * roomForFrame / Canvas::referenceSize.y,
                            static_cast<float>(usable.w) * roomForFrame / Canvas::referenceSize.x});
    window = SDL_CreateWindow("灯城守夜 · Lantern Watch", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                              static_cast<int>(Canvas::referenceSize.x * scale),
                              static_cast<int>(Canvas::referenceSize.y * scale),
                              SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_HIDDEN);
    if (!window) throw std::runtime_error(std::string("no window can be opened: ") + SDL_GetError());
    renderer = std::make_unique<Renderer>(*window);
    FitScreen();

    App::showPage = [](const std::string& url) { return SDL_OpenURL(url.c_str()) == 0; };
    App::writeClipboard = [](const std::string& text) { SDL_SetClipboardText(text.c_str()); };
}

Window::~Window() {
    App::showPage = nullptr;
    App::writeClipboard = nullptr;
    // It was made for this window, so it must go first.
    renderer.reset();
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void Window::Play() {
    Frame::draw = [this] { DrawChanges(); };
    for (double last = Now(); App::RequestedEnding() == App::Ending::None;) {
        TakeEvents();
        if (isMinimised || (!hasFocus && !App::RunsInBackground())) {
            // Given no place to put the event, SDL leaves it in the queue for TakeEvents. The
            // limit of a second lets the loop ask for the requested ending even when nothing
            // arrives.
            SDL_WaitEventTimeout(nullptr, 1000);
            // Else the time away would come as one huge frame.
            last = Now();
            continue;
        }
        double now = Now();
        Frame::Run(static_cast<float>(now - last));
        last = now;
        WaitForNextFrame();
    }
    // The hook holds this window's address, so it goes when Play is over.
    Frame::draw = nullptr;
}

void Window::ShowFrame() {
    SDL_Event event;
    // Taking the events keeps the system from regarding the window as hung; they are dropped,
    // except for the wish to quit.
    while (SDL_PollEvent(&event))
        if (event.type == SDL_QUIT) App::Quit();
    DrawChanges();
    WaitForNextFrame();
}

// It opens when there is something in its middle: the title, or why the game can't begin.
void Window::DrawChanges() {
    // Stands before Redraw::Take, so that no request is used up while nothing is drawn.
    if (!isOpen && Input::AllHits(Screen::Size() / 2).empty()) return;
    if (!Redraw::Take()) return;
    renderer->Draw();
    if (std::exchange(isOpen, true)) return;
    SDL_ShowWindow(window);
    renderer->Draw();  // what was drawn before is lost on some desktops
}

void Window::WaitForNextFrame() {
    double now = Now();
    // Counting from the planned time keeps small delays from adding up: with 10.000 planned and
    // 10.010 now, the next is 10.0167 and the delay 6 ms. At 10.050 it is too late, so the pace
    // starts again from there instead of rushing to catch up. The difference can't be negative.
    nextFrame = std::max(nextFrame + frameSeconds, now);
    SDL_Delay(static_cast<Uint32>((nextFrame - now) * 1000));
}

// The screen's pixels, which may be more than the window's points.
void Window::FitScreen() {
    int width = 0, height = 0;
    SDL_GetWindowSizeInPixels(window, &width, &height);
    Screen::Set({static_cast<float>(width), static_cast<float>(height)});
}

Vector2 Window::ToScreen(float x, float y) const {
    int width = 0, height = 0;
    SDL_GetWindowSize(window, &width, &height);
    // SDL counts y from the top, the screen from the bottom. In a window of 400 by 600 points with
    // 800 by 1200 pixels, the point 100,150 is the share .25,.75 and the pixel 200,900.
    Vector2 part{x / static_cast<float>(width), 1 - y / static_cast<float>(height)};
    return part * Screen::Size();
}

// ---- events ----

void Window::TakeEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event)) Take(event);
}

void Window::Take(const SDL_Event& event) {
    switch (event.type) {
    case SDL_QUIT: return App::Quit();
    case SDL_WINDOWEVENT: return TakeWindowEvent(event);
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
    case SDL_MOUSEMOTION: return TakeMouse(event);
    case SDL_MOUSEWHEEL: return TakeWheel(event);
    case SDL_KEYDOWN: return Input::KeyDown(KeyOf(event.key.keysym.sym));
    case SDL_KEYUP: return Input::KeyUp(KeyOf(event.key.keysym.sym));
    case SDL_TEXTINPUT: return Input::TextTyped(event.text.text);
    default: return;
    }
}

// The main button is a finger on the screen; without it there is nothing a phone would notice.
void Window::TakeMouse(const SDL_Event& event) {
    if (event.type == SDL_MOUSEMOTION) {
        if (!isPressed) return;
        return Input::Touch(mouseFinger, TouchPhase::Moved,
                            ToScreen(static_cast<float>(event.motion.x), static_cast<float>(event.motion.y)));
    }
    bool isDown = event.type == SDL_MOUSEBUTTONDOWN;
    // Skips a second press, and a release whose press wasn't taken, so that Began and Ended stay
    // paired.
    if (event.button.button != SDL_BUTTON_LEFT || isDown == isPressed) return;
    isPressed = isDown;
    // A captured mouse reports to this window even from outside it, so the release isn't lost.
    SDL_CaptureMouse(isDown ? SDL_TRUE : SDL_FALSE);
    Input::Touch(mouseFinger, isDown ? TouchPhase::Began : TouchPhase::Ended,
                 ToScreen(static_cast<float>(event.button.x), static_cast<float>(event.button.y)));
}

// It turns the list that lies under the mouse: the one moment in which its place counts while no button is down.
void Window::TakeWheel(const SDL_Event& event) {
    Input::Mouse(ToScreen(static_cast<float>(event.wheel.mouseX), static_cast<float>(event.wheel.mouseY)), false);
    Input::Wheel({event.wheel.preciseX, event.wheel.preciseY});
}

void Window::TakeWindowEvent(const SDL_Event& event) {
    switch (event.window.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED: return FitScreen();
    case SDL_WINDOWEVENT_EXPOSED: return Redraw::Request();
    case SDL_WINDOWEVENT_FOCUS_GAINED:
    case SDL_WINDOWEVENT_FOCUS_LOST:
        hasFocus = event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED;
        return Input::SetFocus(hasFocus);
    case SDL_WINDOWEVENT_MINIMIZED:
        if (!std::exchange(isMinimised, true)) Program::Pause();
        return;
    case SDL_WINDOWEVENT_RESTORED:
        // SDL also reports a restore after maximising; the flag makes sure that Resume follows a
        // Pause.
        if (std::exchange(isMinimised, false)) Program::Resume();
        return;
    default: return;
    }
}

}
