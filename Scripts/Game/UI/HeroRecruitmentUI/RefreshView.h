/*
 * Holds the widget references of the refresh dialog, without logic; a widget added here also
 * belongs in the Boost.Describe list, or the description won't know it.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

class PriceButton;

// The widgets of the dialog for another recruitment board.
class RefreshView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn, adBtn;
    Engine::Ref<PriceButton> refreshBtn;
    Engine::Ref<Engine::Label> adText;

    BOOST_DESCRIBE_CLASS(RefreshView, (OrbFramework::BindableScriptlet), (outLine, closeBtn, adBtn, refreshBtn, adText),
                         (), ())
};

}
