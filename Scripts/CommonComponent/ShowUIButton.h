#pragma once

#include "Engine/Scene/Component.h"
#include "Engine/Scene/Template.h"

namespace Game {

// Makes the button beside it open a view, from a level of the player on.
class ShowUIButton : public Engine::Component {
public:
    void OnCreated() override;

private:
    void ShowFromLevel();

    int showLevelId = 0;  // a ConstValue that holds the level; 0: always
    Engine::Ref<Engine::Template> uiBlueprint;
    BOOST_DESCRIBE_CLASS(ShowUIButton, (Engine::Component), (), (), (showLevelId, uiBlueprint))
};

}
