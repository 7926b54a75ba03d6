/*
 * Drives the real Window and AudioOutput on SDL's dummy drivers and checks what reaches the game.
 * Tests put events into SDL's queue, with SDL_QUIT last where Window::Play has to return, and then
 * look at the scene or at what a component there wrote down. The drivers are chosen by environment
 * variables, which must be set before the window or the sound is opened.
 */
#include "App/Window.h"

#include "App/Program.h"
#include "App/StartProblem.h"
#include "Engine/Device/App.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Input/Input.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Sound/AudioOutput.h"
#include "Engine/Sound/AudioSource.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Support/EngineTest.h"

#include <SDL.h>
#include <SDL_mixer.h>

using namespace Engine;
using namespace Game;

// Writes down what it sees of the player, and ends the game when that is over.
class Observer : public Component {
public:
    // One word for each thing seen, with a space after it: phase:x,y for a finger, key and its
    // number for a key, and typed text as it is.
    std::string seen;

    void OnStep() override {
        // Resting fingers are left out, as they would add a word in each frame and make the result
        // depend on the number of frames.
        for (const Finger& finger : Input::Fingers())
            if (finger.phase != TouchPhase::Stationary)
                seen += fmt::format("{}:{:.0f},{:.0f} ", static_cast<int>(finger.phase), finger.position.x,
                                    finger.position.y);
        for (const Keystroke& stroke : Input::Keystrokes())
            seen += stroke.text.empty() ? fmt::format("key{} ", static_cast<int>(stroke.key)) : stroke.text + " ";
    }
    void OnPaused(bool isPaused) override { seen += isPaused ? "paused " : "resumed "; }
    BOOST_DESCRIBE_CLASS(Observer, (Component), (), (), ())
};
REGISTER_COMPONENT(Observer)

class WindowTest : public EngineTest {
public:
    // The only one there is, whatever its number.
    static SDL_Window* RealWindow() {
        // SDL counts window numbers upwards and doesn't use them again, so windows of earlier
        // tests in this process have taken the lower ones. The limit ends the search with null if
        // there is no window.
        Uint32 number = 1;
        while (number < 1000 && !SDL_GetWindowFromID(number)) number++;
        return SDL_GetWindowFromID(number);
    }
    static void Push(SDL_Event event) { SDL_PushEvent(&event); }
    static void PushMouse(Uint32 type, int x, int y) {
        SDL_Event event{};
        event.type = type;
        event.button.button = SDL_BUTTON_LEFT;  // lies elsewhere in a motion, where it does not matter
        if (type == SDL_MOUSEMOTION)
            event.motion.x = x, event.motion.y = y;
        else
            event.button.x = x, event.button.y = y;
        Push(event);
    }
    static void PushWindow(Uint8 kind) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = kind;
        Push(event);
    }
};

// Takes the first way out of the notice that stands in for the game.
class Reader : public Component {
public:
    std::string read;
    void OnStep() override {
        SceneObject* retry = Scene::Find("retryButton");
        // Read before the click below, which may end the notice and take its label away.
        if (SceneObject* problem = Scene::Find("problem")) read = problem->Get<Label>()->Text();
        if (SceneObject* button = retry ? retry : Scene::Find("closeButton")) button->Get<Button>()->Click();
    }
    BOOST_DESCRIBE_CLASS(Reader, (Component), (), (), ())
};
REGISTER_COMPONENT(Reader)

TEST_F(WindowTest, OpensWhenThereIsSomethingToSee) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    Window window;
    Scene::Create("camera")->Add<Camera>();
    window.ShowFrame();
    // A camera alone, with nothing to draw, must not open the window.
    EXPECT_TRUE(SDL_GetWindowFlags(RealWindow()) & SDL_WINDOW_HIDDEN);
    SceneObject* corner = Scene::Create("picture");
    corner->Add<Image>();
    corner->transform.SetSizeDelta({1, 1});
    // Away from the middle, this small picture isn't enough to open the window; the same picture
    // at the origin is.
    corner->transform.SetPosition({2, 2});
    window.ShowFrame();
    EXPECT_TRUE(SDL_GetWindowFlags(RealWindow()) & SDL_WINDOW_HIDDEN);
    corner->transform.SetPosition({});
    window.ShowFrame();
    EXPECT_FALSE(SDL_GetWindowFlags(RealWindow()) & SDL_WINDOW_HIDDEN);
}

TEST_F(WindowTest, SaysWhyTheGameCantBegin) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    Window window;
    auto* reader = Scene::Create("Reader")->Add<Reader>();
    // The reader must be in the scene beforehand: this call runs the notice until a button is
    // pressed, and nobody else is there to press one.
    ShowStartProblem(window, "open already", false);
    EXPECT_EQ(reader->read, "open already");
    EXPECT_EQ(App::RequestedEnding(), App::Ending::Quit);
}

TEST_F(WindowTest, MusicWaitsWhileThePlayerIsAway) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(AudioOutput::Open());
    auto* source = Scene::Create("speaker")->Add<AudioSource>();
    source->SetClip(Assets::Load<AudioClip>("sfx_bgm_main"));
    source->SetLooping(true);
    source->Play();
    // The clip is decoded in the background, so its channel starts some time after Play.
    ASSERT_TRUE(WaitFor([] { return Mix_Playing(-1) == 1; })) << "not decoded";
    Program::Pause();
    // Mix_Playing counts paused channels too, so only Mix_Paused can show that the music is held.
    EXPECT_EQ(Mix_Paused(-1), 1);
    Program::Resume();
    EXPECT_EQ(Mix_Paused(-1), 0);
    AudioOutput::Close();
}

TEST_F(WindowTest, TheWheelTurnsTheListUnderTheMouse) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    Window window;
    Scene::Create("camera")->Add<Camera>();
    auto screen = Template::Parse(R"({"name": "screen", "Canvas": {}, "children": [
        {"name": "list", "size": [200, 400], "TouchArea": {}, "ScrollRect": {}, "children": [
            {"name": "content", "anchor": "top", "size": [200, 1000]}]}]})",
                                  "screen");
    const SceneObject* content = Scene::Instantiate(screen->Root())->Find("list/content");
    int width = 0, height = 0;
    SDL_GetWindowSize(RealWindow(), &width, &height);
    SDL_Event wheel{};
    wheel.type = SDL_MOUSEWHEEL;
    // The list stands in the middle of the screen, so the mouse must be there for the wheel to
    // reach it.
    wheel.wheel.mouseX = width / 2, wheel.wheel.mouseY = height / 2;
    // Negative is a turn towards the player, which moves the content up to show what is further
    // down. With 1000 of content in a list of 400 there is room for 600.
    wheel.wheel.preciseY = -1;
    Push(wheel);
    // Queued behind the wheel, so that Play handles the turn before it returns.
    Push({.type = SDL_QUIT});
    window.Play();
    EXPECT_GT(content->transform.AnchoredPosition().y, 20);
}

TEST_F(WindowTest, TurnsItsEventsIntoThoseOfAPhone) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    auto* observer = Scene::Create("Observer")->Add<Observer>();
    Window window;
    SDL_Window* real = RealWindow();
    int width = 0, height = 0;
    SDL_GetWindowSize(real, &width, &height);
    // The size depends on the display, but the shape must be that of the phone's screen, 750 to
    // 1624.
    EXPECT_NEAR(static_cast<float>(width) / static_cast<float>(height), 750.f / 1624, .01);

    PushMouse(SDL_MOUSEMOTION, 5, 5);  // hovering is nothing on a phone
    // SDL counts y from the top and the game from the bottom, so 0 here is seen as the full
    // height, and the release at the full height as 0.
    PushMouse(SDL_MOUSEBUTTONDOWN, 10, 0);
    PushMouse(SDL_MOUSEMOTION, 20, height);
    PushMouse(SDL_MOUSEBUTTONUP, 20, height);
    SDL_Event key{};
    key.type = SDL_KEYDOWN;
    key.key.keysym.sym = SDLK_ESCAPE;
    Push(key);
    SDL_Event text{};
    text.type = SDL_TEXTINPUT;
    std::strcpy(text.text.text, "灯");
    Push(text);
    // Minimizing also takes the focus, and restoring gives it back. Each pair must reach the game
    // as a single pause or a single return.
    PushWindow(SDL_WINDOWEVENT_MINIMIZED);
    PushWindow(SDL_WINDOWEVENT_FOCUS_LOST);
    PushWindow(SDL_WINDOWEVENT_RESTORED);
    PushWindow(SDL_WINDOWEVENT_FOCUS_GAINED);
    Push({.type = SDL_QUIT});
    window.Play();
    RunFrame();  // a finger comes and goes in frames of their own
    // The pause stands first though it was pushed after the finger, because the queue is emptied
    // before the next step reads the input. The drag leaves no word of its own: the finger is next
    // seen when it is lifted, already at its last place.
    EXPECT_EQ(observer->seen, fmt::format("paused resumed 0:10,{} key1 灯 3:20,0 ", height));
}
