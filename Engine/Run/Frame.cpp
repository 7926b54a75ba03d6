/*
 * Moves the clocks first, so that all parts of a frame read the same time, then runs these parts
 * in a fixed order. Destruction follows the late steps and comes before layout and drawing.
 */
#include "Engine/Run/Frame.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Contacts/Contacts.h"
#include "Engine/Device/NativeHost.h"
#include "Engine/Device/Preferences.h"
#include "Engine/Input/Input.h"
#include "Engine/Run/Fiber.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Sound/AudioOutput.h"
#include "Engine/Widgets/Layout.h"

#include <algorithm>

namespace Engine {

// A hitch slows the game instead of making it jump.
constexpr float longestFrame = .1f;

void Frame::Run(float seconds) {
    // Only the measured time is clamped; a fixed length is taken as it is.
    Time::unscaledDelta = fixedSeconds > 0 ? fixedSeconds : std::clamp(seconds, 0.f, longestFrame);
    Time::delta = Time::unscaledDelta * Time::scale;
    Time::unscaledNow += Time::unscaledDelta;
    Time::now += Time::delta;
    Time::frameCount++;

    NativeHost::DeliverMessages();
    Input::Deliver();
    RunOwedFixedSteps();
    Scene::RunSteps();
    Fibers::Run(FiberPhase::Frame);
    Tweens::Run();
    Scene::RunAnimation();
    Scene::RunLateSteps();
    Scene::RunDestruction();
    Layout::Run();
    if (draw) draw();
    Fibers::Run(FiberPhase::EndOfFrame);
    AudioOutput::Run();
    Preferences::WriteSoon();
}

void Frame::RunOwedFixedSteps() {
    // The remainder waits for the next frame: .05 owed gives two steps of .02 and keeps .01.
    owedSeconds += Time::delta;
    float frameDelta = Time::delta;
    // Fixed steps read their own length through Time::Delta(); the frame's is put back after the
    // loop.
    Time::delta = Time::FixedDelta();
    while (owedSeconds >= Time::FixedDelta()) {
        owedSeconds -= Time::FixedDelta();
        Scene::RunFixedSteps();
        Contacts::Run();
    }
    Time::delta = frameDelta;
}

}
