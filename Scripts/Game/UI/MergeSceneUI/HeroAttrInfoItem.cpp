/*
 * Fills one row with an attribute's name, from its table row, and its value, written in the form
 * that suits the kind of attribute.
 */
#include "Scripts/Game/UI/MergeSceneUI/HeroAttrInfoItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/Game/Util/ShownPercent.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroAttrInfoItem)

// As on the pieces.
static std::string ValueText(EAttrType type, float value) {
    switch (type) {
    case EAttrType::Attack:
    case EAttrType::MaxHp:
    case EAttrType::AttackSpeed:
    // Cut down and not rounded, so 12.9 shows as 12.
    case EAttrType::Defence: return Format("{0}", std::floor(value));
    // Shown in hundredths and without a percent sign: 1.25 becomes 125.
    case EAttrType::MoveSpeed: return Format("{0:0}", value * 100);
    // Whatever isn't listed above counts as a percentage, with one decimal.
    default: return Format("{0:0.0}%", ShownPercent(type, value));
    }
}

void HeroAttrInfoItem::SetItemData(int attribute, float value) {
    TextExpansion::SetText(titleTxt, RowOf<AttributeTableData>(attribute).textID);
    valueTxt->SetText(ValueText(EAttrType(attribute), value));
}

}
