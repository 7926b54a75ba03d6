#pragma once

#include "App/Play/PlayScript.h"
#include "App/Play/PlayStage.h"
#include "App/Play/ScreenContent.h"
#include "Engine/Core/Event.h"

#include <functional>
#include <mutex>
#include <stdexcept>

namespace Game {

class ScriptPlayer;

// What a command of a play script takes and does.
struct PlayAction {
    std::string_view name, usage;
    size_t leastWords, mostWords;
    void (ScriptPlayer::*run)(const std::vector<std::string>& words);
};

// The game does not do what the script expects.
class PlayFailure : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

// The game ended, or wants to start again, while a command was under way.
struct GameEnded {
    bool isCommandDone;  // false: it was still waiting for its widget
};

// Plays the commands of a script: touches what the player sees, and looks at it.
class ScriptPlayer {
public:
    explicit ScriptPlayer(PlayStage& stage);
    ~ScriptPlayer();
    ScriptPlayer(const ScriptPlayer&) = delete;
    ScriptPlayer& operator=(const ScriptPlayer&) = delete;

    // Throws PlayFailure, also when an exception or a content error has reached the engine's log.
    void Run(const PlayCommand& command);
    bool IsOver() const { return isOver; }

    static const PlayAction* FindAction(std::string_view name);  // none: there is no such command

private:
    using Words = std::vector<std::string>;
    static const PlayAction actions[];
    void Wait(const Words& words);
    void Pause(const Words& words);
    void Tap(const Words& words);
    void Hold(const Words& words);
    void Drag(const Words& words);
    void Type(const Words& words);
    void PressKey(const Words& words);
    void Expect(const Words& words);
    void ExpectAbsent(const Words& words);
    void Give(const Words& words);
    void Show(const Words& words);
    void Shoot(const Words& words);
    void PrintTree(const Words& words);
    void SeedChance(const Words& words);
    void Restart(const Words& words);
    void SkipTutorial(const Words& words);
    void Quit(const Words& words);

    // Game time passes, up to a limit, until `complaint` has nothing more to say; else its last words are the failure.
    void Await(const std::function<std::string()>& complaint);
    // The screen point that this names: "375,800", or the middle of a widget's visible part once it is there.
    Engine::Vector2 AwaitPlace(const std::string& place, bool mustBeOnTop);
    void Touch(Engine::Vector2 from, Engine::Vector2 to, double seconds);
    void PassTime(double seconds);
    void RunFrame();
    void ThrowFault();

    PlayStage& stage;
    bool isOver = false;
    bool isAwaiting = false;

    std::mutex lock;  // any thread may log
    std::string fault;
    Engine::EventToken logToken;
};

}
