/*
 * Holds the references through which EquipUICtrl fills the two panels, moves the sheet and presets
 * the toggle; the panel for the old piece is hidden when none is worn.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Toggle;
}

namespace Game {

class EquipInfo;

// The widgets of the new-equipment screen.
class EquipView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<EquipInfo> OldEquip, NewEquip;
    Engine::Ref<Engine::Toggle> autoBreakToggle;

    BOOST_DESCRIBE_CLASS(EquipView, (OrbFramework::BindableScriptlet), (outLine, OldEquip, NewEquip, autoBreakToggle),
                         (), ())
};

}
