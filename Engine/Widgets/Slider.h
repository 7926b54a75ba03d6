#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Widgets/Control.h"
#include "Engine/Widgets/SliderDirection.h"

namespace Engine {

// A number that the player sets by dragging a handle. The fill and the handle are anchored inside their own parents,
// whose rectangles are the way that they go.
class Slider : public Control {
public:
    // Only for a real change, by the player or by code.
    Event<float> Event_Changed;

    float Value() const { return value; }
    void SetValue(float newValue);  // kept inside the range
    void SetValueWithoutNotify(float newValue);
    void SetRange(float min, float max);

    void OnCreated() override { SetValueWithoutNotify(value), ShowValue(); }
    bool OnPointer(PointerKind kind, PointerEvent& event) override;

protected:
    void OnPointerDown(PointerEvent& event) override;

private:
    float Share() const;
    float Fitting(float wanted) const;
    void ShowValue();
    void Follow(const PointerEvent& event);

    float value = 0, minValue = 0, maxValue = 1;
    bool wholeNumbers = false;
    SliderDirection direction = SliderDirection::LeftToRight;
    Maybe<SceneObject> fill, handle;
    float grip = 0;  // from the value to the finger that took the handle, as a share of the way
    BOOST_DESCRIBE_CLASS(Slider, (Control), (), (), (value, minValue, maxValue, wholeNumbers, direction, fill, handle))
};

}
