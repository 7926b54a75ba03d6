/*
 * Declares the cell that VipPrivilegeUI fills, through its scroll view, with one bonus of the
 * level on show.
 */
#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"

namespace Engine {
class Label;
}

namespace Game {

// A bonus of a VIP level.
class VipPrivilegeAttrItem : public Engine::Component {
public:
    void SetVipPrivilegeAttrItem(const PayMallModel::VipAttribute& bonus);

private:
    Engine::Ref<Engine::Label> attrTitleTxt, attrValueTxt;
    BOOST_DESCRIBE_CLASS(VipPrivilegeAttrItem, (Engine::Component), (), (), (attrTitleTxt, attrValueTxt))
};

}
