#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <string>
#include <vector>

namespace Engine {

// Shows the part of the world around it. Screen points count in pixels from the lower left corner.
class Camera : public Component {
public:
    // Half the height of what it shows, in units.
    float OrthographicSize() const { return orthographicSize; }
    void SetOrthographicSize(float value);
    Color BackgroundColor() const { return backgroundColor; }
    void SetBackgroundColor(Color value);
    bool Shows(int layer) const;
    // Only for a camera whose template names its layers.
    void SetShown(const std::string& layer, bool isShown);

    Vector2 WorldToScreen(Vector3 world) const;
    Vector3 ScreenToWorld(Vector2 screen) const;
    Vector2 WorldToViewport(Vector3 world) const;  // 0 to 1
    Matrix WorldToScreenMatrix() const;
    // The object's rectangle on the screen.
    Rect AreaOf(const SceneObject& object) const;

    // The first active camera that shows the object's layer; none when nobody does.
    static Camera* For(const SceneObject& object);
    static const std::vector<Camera*>& Active();

    void OnEnabled() override;
    void OnDisabled() override;

private:
    float orthographicSize = 5;
    Color backgroundColor{0, 0, 0, 1};
    std::vector<std::string> shownLayers;  // empty: all
    BOOST_DESCRIBE_CLASS(Camera, (Component), (), (), (orthographicSize, backgroundColor, shownLayers))
};

}
