#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

// A bubble that pops up with heroes as a reward; a tap shows the hero.
class CommonDialog_Image : public Engine::Component {
public:
    void OnCreated() override;
    void Show(const OrbFramework::Article& article);
    void Hide();

private:
    Engine::Ref<Engine::SceneObject> arrow;  // the bubble
    Engine::Ref<Engine::Image> background, heroHead;
    Engine::Ref<Engine::Label> content;
    Engine::Ref<Engine::Button> thisBtn;
    BOOST_DESCRIBE_CLASS(CommonDialog_Image, (Engine::Component), (), (),
                         (arrow, background, heroHead, content, thisBtn))
    OrbFramework::Article thisAward;
    Engine::Tween hideAnimation;
};

}
