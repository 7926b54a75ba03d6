/*
 * Holds the references to the card's widgets and has no logic of its own. A widget is described
 * only if it stands in the list at the end as well as among the fields.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

// The widgets of a hero's card.
class HeroDescribeView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outline;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<Engine::Image> heroImage, heroQualityImage, heroTypeImage;
    Engine::Ref<Engine::Label> heroQualityText, heroName, heroDescription;

    BOOST_DESCRIBE_CLASS(HeroDescribeView, (OrbFramework::BindableScriptlet),
                         (outline, closeBtn, heroImage, heroQualityImage, heroTypeImage, heroQualityText, heroName,
                          heroDescription),
                         (), ())
};

}
