#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Widgets/Control.h"
#include "Engine/Widgets/SliderDirection.h"

namespace Engine {

// Shows which part of something long is in view, and moves it. The handle's parent is the way that it goes.
class Scrollbar : public Control {
public:
    // Only for a real change, by the player or by code.
    Event<float> Event_Changed;

    float Value() const { return value; }  // 0 to 1
    void SetValue(float newValue);
    void SetValueWithoutNotify(float newValue);
    // The share that is in view: the handle's length.
    float Size() const { return size; }
    void SetSize(float newSize);
    SliderDirection Direction() const { return direction; }

    void OnCreated() override { ShowValue(); }
    bool OnPointer(PointerKind kind, PointerEvent& event) override;

protected:
    void OnPointerDown(PointerEvent& event) override;

private:
    void ShowValue();

    float value = 0, size = .2f;
    SliderDirection direction = SliderDirection::LeftToRight;
    Ref<SceneObject> handle;
    float grip = 0;  // from the handle's start to the finger, as a share of the way
    BOOST_DESCRIBE_CLASS(Scrollbar, (Control), (), (), (value, size, direction, handle))
};

}
