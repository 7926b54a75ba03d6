#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

class BaseEquipItem;
class StatusDotComponent;

// The widgets of the strengthening screen.
class EquipStrengthenView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn, strengthenBtn;
    Engine::Ref<StatusDotComponent> redDot;
    std::vector<Engine::Ref<BaseEquipItem>> equipList;  // by slot
    Engine::Ref<BaseEquipItem> currentEquip;            // the chosen one, large

    // The slot's level, then its bonuses: what they are now and after the next success.
    std::vector<Engine::Ref<Engine::Label>> attrTitleTxt, attrCurrentValueTxt, attrNextValueTxt;
    std::vector<Engine::Ref<Engine::Image>> attrNextUpImg;

    Engine::Ref<Engine::Label> strengthenLuckValTxt, strengthenCostTxt;
    Engine::Ref<Engine::Image> strengthenCostIcon;
    Engine::Ref<Engine::Label> strengthenMaxTxt;  // in place of the button on the highest level

    BOOST_DESCRIBE_CLASS(EquipStrengthenView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, strengthenBtn, redDot, equipList, currentEquip, attrTitleTxt,
                          attrCurrentValueTxt, attrNextValueTxt, attrNextUpImg, strengthenLuckValTxt, strengthenCostTxt,
                          strengthenCostIcon, strengthenMaxTxt),
                         (), ())
};

}
