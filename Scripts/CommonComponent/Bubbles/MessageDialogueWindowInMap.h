#pragma once

#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
class SpriteRenderer;
}

namespace Game {

// A speech bubble over something in the world; it goes after five seconds.
class MessageDialogueWindowInMap : public Engine::Component {
public:
    static inline Engine::Ref<MessageDialogueWindowInMap> instance;

    // The width in units. Over what can be eaten it stands lower.
    void Show(std::string_view message, float maxWidth, bool canEat);
    void Hide();

    void OnCreated() override;
    void OnStep() override;

private:
    Engine::Ref<Engine::SceneObject> dialoguePanelUpAndDown, dialoguePanelUpAndDownPoint;
    Engine::Ref<Engine::SpriteRenderer> dialoguePanelRender;
    Engine::Ref<Engine::Label> dialogueUpAndDownText;
    BOOST_DESCRIBE_CLASS(MessageDialogueWindowInMap, (Engine::Component), (), (),
                         (dialoguePanelUpAndDown, dialoguePanelUpAndDownPoint, dialoguePanelRender,
                          dialogueUpAndDownText))
    float waitTime = 0;  // seconds
};

}
