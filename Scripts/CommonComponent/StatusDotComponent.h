#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <functional>
#include <string_view>

namespace Engine {
class Image;
class Label;
class Sprite;
}

namespace Game {

// A badge on a button or on a row of a list: it is there while the last count of its event is above 0.
//     redDot->Init(TaskNewModel::Event_MainTaskDot);
class StatusDotComponent : public Engine::Component {
public:
    using SceneObject = Engine::SceneObject;
    using Sprite = Engine::Ref<Engine::Sprite>;

    // Hidden until the event is raised.
    void Init(Engine::Event<int>& countEvent);
    // The same for a badge that is put on an object while running; it becomes the event's only listener.
    void InitWithSize(SceneObject& parent, Engine::Vector2 position, Engine::Vector2 size,
                      Engine::Event<int>& countEvent);
    // For one that shows a picture of the moment.
    void InitForOrder(SceneObject& parent, Engine::Vector2 position, Engine::Event<Sprite>& showEvent,
                      Engine::Event<>& hideEvent);

    void SetSizeDelta(Engine::Vector2 size);
    // Without a sprite: the plain badge.
    void SetIcon(std::string_view countText, Sprite sprite);

    void CallbackHandler(int count);
    void CallBackShowWithSpriteHandler(Sprite sprite);
    void CallBackHideHandler();

    std::function<Sprite()> Func_GetSprite;  // when set, the badge shows its picture with the count

private:
    void PutOn(SceneObject& parent, Engine::Vector2 position);

    Engine::Ref<Engine::Image> statusDotIcon;
    Engine::Maybe<Engine::Label> contentNum;
    BOOST_DESCRIBE_CLASS(StatusDotComponent, (Engine::Component), (), (), (statusDotIcon, contentNum))
};

}
