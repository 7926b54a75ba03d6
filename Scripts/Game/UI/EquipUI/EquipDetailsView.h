/*
 * Gathers the widgets that show one piece of equipment and the buttons to leave or go on, as
 * references without logic.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}

namespace Game {

class BaseEquipItem;
class EquipMainAttr;

// The widgets of the screen for a worn piece of equipment.
class EquipDetailsView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Label> equipNameTxt;
    Engine::Ref<BaseEquipItem> equipItem;
    // mainAttrs takes the piece's attribute map and entrys its entry map; both are filled line by
    // line.
    std::vector<Engine::Ref<EquipMainAttr>> mainAttrs, entrys;
    Engine::Ref<Engine::Button> closeBtn, maskBtn, strengthenBtn;

    BOOST_DESCRIBE_CLASS(EquipDetailsView, (OrbFramework::BindableScriptlet),
                         (outLine, equipNameTxt, equipItem, mainAttrs, entrys, closeBtn, maskBtn, strengthenBtn), (),
                         ())
};

}
