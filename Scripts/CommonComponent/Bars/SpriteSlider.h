#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TimerMgr/TimeFormData.h"

#include <string_view>

namespace Engine {
class Button;
class Label;
class SpriteRenderer;
}

namespace Game {

// A bar in the world. It shows a share, or follows a timer: filling with direction 1, emptying otherwise.
class SpriteSlider : public Engine::Component {
public:
    Engine::Event<> Event_AddSpeedButtonClick;

    SpriteSlider& Init(bool showText, int newDirection);
    SpriteSlider& Init(bool showText, std::string_view sortingLayer, int sortingOrder, int newDirection);
    SpriteSlider& SetColor(Engine::Color color);
    // A share below 0 changes only the direction.
    void SetValue(float share, int newDirection);
    void SetValue(float share, float seconds, int newDirection);
    // The maximum in seconds: how long the timer runs in all.
    void SetTimer(int newTimer, float maximum, int newDirection);
    void SetTimer(const OrbFramework::TimeFormData& data, float maximum, int newDirection);

    void OnCreated() override;
    void OnStep() override;

private:
    void SetWidth(float width);
    void Follow(int timerId);

    Engine::Ref<Engine::SpriteRenderer> spriteRenderer;
    Engine::Ref<Engine::Label> timeText;
    Engine::Maybe<Engine::Button> addSpeedButton;
    BOOST_DESCRIBE_CLASS(SpriteSlider, (Engine::Component), (), (), (spriteRenderer, timeText, addSpeedButton))
    Engine::Vector2 fullSize;
    Engine::Tween tweener;
    OrbFramework::TimeFormData timeFormData;
    int timer = 0, direction = 1;
    float maxValue = 0;  // seconds
};

}
