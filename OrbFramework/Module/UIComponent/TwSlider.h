#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "Engine/Widgets/SliderDirection.h"
#include "OrbFramework/Util/EaseUtil.h"

namespace Engine {
class Image;
}

namespace OrbFramework {

// All: the time is that of a whole bar, so that long moves take longer; Once: it is that of each move.
enum class TimeType { AllAnimationTime = 0, OnceAnimationTime = 1 };
BOOST_DESCRIBE_ENUM(TimeType, AllAnimationTime, OnceAnimationTime)

// A progress bar whose whole numbers count full bars: from 2.6 to 3.2 it fills up, starts over and ends at a fifth.
class TwSlider : public Engine::Component {
public:
    Engine::Event<> Event_OnAnimationCompleted;
    // The bar was filled, or emptied, on the way; with the value shown now.
    Engine::Event<float> Event_OnValueReachMax;

    // Where it goes, at once or eased.
    float Value() const { return value; }
    void SetValue(float target);
    void SetValueWithOutAnimation(float target);
    float CurrentValue() const { return currentValue; }
    void Pause() { isPlaying = false; }
    void Play() { isPlaying = true; }
    Engine::SliderDirection Direction() const { return direction; }
    // Lays the bar out anew.
    void SetDirection(Engine::SliderDirection newDirection);
    // Seconds for each whole bar, or for each move.
    void SetTime(float seconds) { time = seconds; }

    void OnStep() override;

private:
    void Show(float shown);
    void SetForegroundSize(float share);
    // The part of a value that fills the bar.
    static float LimitPercent(float number);

    Engine::Ref<Engine::SceneObject> foreArea;  // what a full bar covers
    Engine::Ref<Engine::Image> foreground;
    Engine::SliderDirection direction = Engine::SliderDirection::LeftToRight;
    EaseType easeType = EaseType::Liner;
    TimeType timeType = TimeType::AllAnimationTime;
    float time = 1;
    float value = 0;
    bool isDynamic = false;  // moves are eased
    BOOST_DESCRIBE_CLASS(TwSlider, (Engine::Component), (), (),
                         (foreArea, foreground, direction, easeType, timeType, time, value, isDynamic))

    float currentValue = 0, lastValue = 0;
    float timer = 0, animationTime = 0;
    bool isPlaying = false;
};

}
