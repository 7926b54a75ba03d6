#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Image;
class Label;
}
namespace OrbFramework {
struct AttributeValue;
}

namespace Game {

// A goal of the hunt: the bonus that it brings, lit once it is reached.
class HuntProgressItem : public Engine::Component {
public:
    void SetHuntProgressItemInfo(const OrbFramework::AttributeValue& bonus, bool isReached);

private:
    Engine::Ref<Engine::Image> activateImg;
    Engine::Ref<Engine::Label> attributeName, attributeValue;
    Engine::Ref<Engine::SceneObject> scoreStatusGo, boomVfx;
    BOOST_DESCRIBE_CLASS(HuntProgressItem, (Engine::Component), (), (),
                         (activateImg, attributeName, attributeValue, scoreStatusGo, boomVfx))
};

}
