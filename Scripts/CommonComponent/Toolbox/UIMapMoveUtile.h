#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

namespace Game {

// Pushes a large map about with the mouse, and zooms it with the wheel.
class UIMapMoveUtile : public Engine::Component {
public:
    void OnCreated() override;
    void OnStep() override;

private:
    void Zoom(float step);
    void Pan(Engine::Vector2 way);

    Engine::Ref<Engine::SceneObject> mapRectTrans;
    float offsizeX = -2150, offsizeY = -80;  // so far left and down the map goes
    BOOST_DESCRIBE_CLASS(UIMapMoveUtile, (Engine::Component), (), (), (mapRectTrans, offsizeX, offsizeY))
    Engine::Vector2 defOffsize, lastPos;
    bool isMove = false;
};

}
