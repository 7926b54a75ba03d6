/*
 * Fills one bonus row with its name and its value, the value behind a plus sign, so "5%" reads
 * "+5%".
 */
#include "Scripts/Game/UI/PayMallUI/VipPrivilegeAttrItem.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"

namespace Game {

REGISTER_COMPONENT(VipPrivilegeAttrItem)

void VipPrivilegeAttrItem::SetVipPrivilegeAttrItem(const PayMallModel::VipAttribute& bonus) {
    OrbFramework::TextExpansion::SetText(attrTitleTxt, bonus.AttributeName);
    attrValueTxt->SetText("+" + bonus.Attribute);
}

}
