#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// Lays out the logo of a loading screen by the shape of the device's screen: one of four groups of places is shown.
class LoadingUIAnimationComponent : public Engine::Component {
public:
    void OnCreated() override;

private:
    Engine::Ref<Engine::SceneObject> logoSceneObject, phoneLowPos, phoneHightPos, iPadPosArray, normalPosArray;
    BOOST_DESCRIBE_CLASS(LoadingUIAnimationComponent, (Engine::Component), (), (),
                         (logoSceneObject, phoneLowPos, phoneHightPos, iPadPosArray, normalPosArray))
};

}
