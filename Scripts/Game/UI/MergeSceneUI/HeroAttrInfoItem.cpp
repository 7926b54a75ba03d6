#include "Scripts/Game/UI/MergeSceneUI/HeroAttrInfoItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/Util/EAttrType.h"
#include "Scripts/Game/Util/RowOf.h"

namespace Game {

REGISTER_COMPONENT(HeroAttrInfoItem)

static bool IsWholeNumber(EAttrType type) {
    return type == EAttrType::Attack || type == EAttrType::MaxHp || type == EAttrType::AttackSpeed ||
           type == EAttrType::MoveSpeed || type == EAttrType::Defence;
}

void HeroAttrInfoItem::SetItemData(int attribute, float value) {
    using namespace OrbFramework;
    TextExpansion::SetText(titleTxt, RowOf<AttributeTableData>(attribute).textID);
    valueTxt->SetText(IsWholeNumber(EAttrType(attribute)) ? Format("{0}", std::floor(value))
                                                          : Format("{0:0.0}%", value * 100));
}

}
