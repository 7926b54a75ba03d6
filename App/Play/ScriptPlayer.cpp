/*
 * Plays script commands against the running game, one for each call of Run. Run finds the method
 * by the command's name; the method feeds touches, keys or direct calls into the game and lets
 * frames pass on the stage. What depends on the screen goes through Await, which looks again after
 * each frame until its condition holds or patience ends. A listener keeps the first fault from the
 * engine's log, and RunFrame and Run throw it as a PlayFailure.
 */
#include "App/Play/ScriptPlayer.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Input/Input.h"
#include "Engine/Run/Random.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/ParseText.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/Rewards.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

using namespace Engine;
using OrbFramework::UIArgs, OrbFramework::UIMgr;

namespace Game {

constexpr double patience = 5;      // seconds of game time
constexpr double tapSeconds = .08;  // between a finger's coming and going

// Run doesn't check the number of words, so the least count of a row must cover each word that its
// method reads without looking at the size first.
const PlayAction ScriptPlayer::actions[] = {
    {"wait", "SECONDS", 1, 1, &ScriptPlayer::Wait},
    {"pause", "SECONDS", 1, 1, &ScriptPlayer::Pause},
    {"tap", "PLACE", 1, 1, &ScriptPlayer::Tap},
    {"hold", "PLACE SECONDS", 2, 2, &ScriptPlayer::Hold},
    {"drag", "FROM TO SECONDS", 3, 3, &ScriptPlayer::Drag},
    {"type", "TEXT", 1, 1, &ScriptPlayer::Type},
    {"key", "NAME", 1, 1, &ScriptPlayer::PressKey},
    {"expect", "PATH [TEXT]", 1, 2, &ScriptPlayer::Expect},
    {"absent", "PATH", 1, 1, &ScriptPlayer::ExpectAbsent},
    {"give", "ITEM COUNT", 2, 2, &ScriptPlayer::Give},
    {"show", "VIEW [NUMBER]", 1, 2, &ScriptPlayer::Show},
    {"shot", "FILE.png", 1, 1, &ScriptPlayer::Shoot},
    {"tree", "", 0, 0, &ScriptPlayer::PrintTree},
    {"seed", "NUMBER", 1, 1, &ScriptPlayer::SeedChance},
    {"restart", "", 0, 0, &ScriptPlayer::Restart},
    {"skipTutorial", "", 0, 0, &ScriptPlayer::SkipTutorial},
    {"quit", "", 0, 0, &ScriptPlayer::Quit},
};

const PlayAction* ScriptPlayer::FindAction(std::string_view name) {
    auto found =
        std::find_if(std::begin(actions), std::end(actions), [&](const auto& each) { return each.name == name; });
    return found == std::end(actions) ? nullptr : found;
}

ScriptPlayer::ScriptPlayer(PlayStage& stage) : stage(stage) {
    logToken = Log::Event_Received.Add([this](const std::string& text, const std::string& stack, LogKind kind) {
        if (kind != LogKind::Exception && !text.starts_with("content: ")) return;
        std::scoped_lock guard(lock);
        if (fault.empty()) fault = stack.empty() ? text : text + " | " + stack;
    });
}

// The listener holds this object's address, so it must not outlive it.
ScriptPlayer::~ScriptPlayer() { Log::Event_Received.Remove(logToken); }

void ScriptPlayer::Run(const PlayCommand& command) {
    (this->*FindAction(command.name)->run)(command.words);
    // Commands such as seed or shot run no frame, so a fault they log would otherwise surface in a
    // later command.
    ThrowFault();
}

void ScriptPlayer::ThrowFault() {
    std::scoped_lock guard(lock);
    if (!fault.empty()) throw PlayFailure("the game logged a fault: " + std::exchange(fault, {}));
}

void ScriptPlayer::RunFrame() {
    stage.RunFrame();
    ThrowFault();
    // The fault comes first: a frame that both fails and ends the game counts as a failure. An
    // ending seen during Await means that the command wasn't done.
    if (App::RequestedEnding() != App::Ending::None) throw GameEnded{!isAwaiting};
}

template <class Number>
static Number ReadNumber(const std::string& text) {
    auto number = OrbFramework::ParseNumber<Number>(text);
    if (!number) throw PlayFailure("expects a number, not " + text);
    return *number;
}

static double ReadSeconds(const std::string& text) {
    auto seconds = OrbFramework::ParseNumber<double>(text);
    // Written as a negation so that NaN, which fails the comparison, is refused just like -1.
    if (!seconds || !(*seconds >= 0)) throw PlayFailure("expects seconds, not " + text);
    return *seconds;
}

// ---- time ----

void ScriptPlayer::PassTime(double seconds) {
    // The small allowance absorbs rounding. If a frame were .1 seconds, ten of them would add up
    // to slightly less than 1, and a wait of 1 would run an eleventh.
    for (double passed = 0; passed < seconds - 1e-6; passed += PlayStage::frameSeconds) RunFrame();
}

void ScriptPlayer::Await(const std::function<std::string()>& complaint) {
    isAwaiting = true;
    std::string problem = complaint();
    for (double passed = 0; !problem.empty(); passed += PlayStage::frameSeconds) {
        if (passed >= patience) throw PlayFailure(problem);
        RunFrame();
        problem = complaint();
    }
    isAwaiting = false;
}

void ScriptPlayer::Wait(const Words& words) { PassTime(ReadSeconds(words[0])); }

void ScriptPlayer::Pause(const Words& words) {
    stage.PassInBackground(ReadSeconds(words[0]));
    RunFrame();
}

// ---- input ----

// Scripts give points of the reference screen. On others it stands at the middle of the lower edge.
static Vector2 OnThisScreen(Vector2 point) {
    const Vector2 screen = Screen::Size(), reference = Canvas::referenceSize;
    // The smaller ratio fits the whole reference in. On a screen as high as the reference but
    // twice as wide the scale is 1, and x 0 lands half a reference width from the left edge.
    const float scale = std::min(screen.x / reference.x, screen.y / reference.y);
    return {screen.x / 2 + (point.x - reference.x / 2) * scale, point.y * scale};
}

Vector2 ScriptPlayer::AwaitPlace(const std::string& place, bool mustBeOnTop) {
    Vector2 point;
    int read = 0;
    // The characters read must cover the whole text: 375,800 is a point, while 375,800px is looked
    // up as a widget. A point is taken at once, without waiting or asking what covers it.
    if (std::sscanf(place.c_str(), "%f,%f%n", &point.x, &point.y, &read) == 2 && read == static_cast<int>(place.size()))
        return OnThisScreen(point);
    Await([&]() -> std::string {
        ScreenContent content;
        const ScreenContent::Entry* found = nullptr;
        if (std::string problem = content.FindOne(place, found); !problem.empty()) return problem;
        point = found->visiblePart.Center();
        const SceneObject* cover = mustBeOnTop ? ScreenContent::CoverOf(*found->object, point) : nullptr;
        return cover ? fmt::format("{} lies under {}", place, content.PathOf(*cover)) : "";
    });
    return point;
}

// The finger comes and goes in separate frames, even for 0 seconds. If a frame were .03 seconds, a
// tap of .08 would run five: one at the start, two in the loop, one more with the finger down and
// one after it has gone.
void ScriptPlayer::Touch(Vector2 from, Vector2 to, double seconds) {
    constexpr int finger = 0;
    Input::Touch(finger, TouchPhase::Began, from);
    RunFrame();
    for (double passed = PlayStage::frameSeconds; passed < seconds; passed += PlayStage::frameSeconds) {
        // The share stays below 1 here, and 0 seconds skip the loop, so nothing is divided by
        // zero.
        if (from != to) Input::Touch(finger, TouchPhase::Moved, Lerp(from, to, static_cast<float>(passed / seconds)));
        RunFrame();
    }
    if (from != to) Input::Touch(finger, TouchPhase::Moved, to);
    RunFrame();
    Input::Touch(finger, TouchPhase::Ended, to);
    RunFrame();
}

void ScriptPlayer::Tap(const Words& words) {
    Vector2 point = AwaitPlace(words[0], true);
    Touch(point, point, tapSeconds);
}

void ScriptPlayer::Hold(const Words& words) {
    Vector2 point = AwaitPlace(words[0], true);
    Touch(point, point, ReadSeconds(words[1]));
}

void ScriptPlayer::Drag(const Words& words) {
    // The finger comes down on the first widget, so nothing may cover that one. Its point isn't
    // read again if it moves while the second is awaited.
    Vector2 from = AwaitPlace(words[0], true), to = AwaitPlace(words[1], false);
    Touch(from, to, ReadSeconds(words[2]));
}

void ScriptPlayer::Type(const Words& words) {
    Input::TextTyped(words[0]);
    RunFrame();
}

void ScriptPlayer::PressKey(const Words& words) {
    Key key{};
    if (!boost::describe::enum_from_string(words[0].c_str(), key)) throw PlayFailure("there is no key " + words[0]);
    Input::KeyDown(key);
    // With down and up in one frame, code that asks each frame whether the key is held could miss
    // it.
    RunFrame();
    Input::KeyUp(key);
    RunFrame();
}

// ---- looking ----

void ScriptPlayer::Expect(const Words& words) {
    Await([&]() -> std::string {
        ScreenContent content;
        const ScreenContent::Entry* found = nullptr;
        std::string problem = content.FindOne(words[0], found);
        if (!problem.empty() || words.size() == 1) return problem;
        auto texts = ScreenContent::TextsOf(*found->object);
        if (std::find(texts.begin(), texts.end(), words[1]) != texts.end()) return "";
        return fmt::format("{} shows \"{}\"", words[0], fmt::join(texts, "\", \""));
    });
}

void ScriptPlayer::ExpectAbsent(const Words& words) {
    Await([&]() -> std::string { return ScreenContent().Find(words[0]).empty() ? "" : words[0] + " is still there"; });
}

void ScriptPlayer::Give(const Words& words) {
    Rewards::Grant({{ReadNumber<int>(words[0]), ReadNumber<int64_t>(words[1])}});
    RunFrame();
}

// For what the game's server, a fault or chance alone would bring. What is wrong with the view is told as after a tap.
void ScriptPlayer::Show(const Words& words) {
    UIArgs arguments;
    if (words.size() > 1) arguments = {ReadNumber<int>(words[1])};
    bool isShown = false;
    Guarded("show", [&] { isShown = UIMgr::ShowUI(words[0], arguments) != nullptr; });
    // A logged fault tells more than the general failure below, so it goes first.
    ThrowFault();
    if (!isShown) throw PlayFailure(words[0] + " is no view");
    RunFrame();
}

void ScriptPlayer::Shoot(const Words& words) { stage.SavePicture(words[0]); }

void ScriptPlayer::PrintTree(const Words&) { fmt::print("{}", ScreenContent().Describe()); }

void ScriptPlayer::SeedChance(const Words& words) { Random::Seed(ReadNumber<uint64_t>(words[0])); }

// The game starts anew, with what it has kept on the disk.
void ScriptPlayer::Restart(const Words&) {
    App::Restart();
    // This frame notices the request and leaves by GameEnded, marked as done since nothing is
    // awaited.
    RunFrame();
}

// From here on the player is one who has finished it, also after a restart.
void ScriptPlayer::SkipTutorial(const Words&) {
    Await([] {
        // The instance may not exist yet; once the wait is over, the call below can rely on it.
        const bool isRunning = NoviceGuideMgr::Instance && NoviceGuideMgr::ExistUnLockGuide();
        return isRunning ? "" : "the tutorial isn't running";
    });
    NoviceGuideMgr::Instance->Skip();
    RunFrame();
}

void ScriptPlayer::Quit(const Words&) { isOver = true; }

}
