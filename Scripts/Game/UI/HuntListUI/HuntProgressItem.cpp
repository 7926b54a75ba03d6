/*
 * Fills one goal of the hunt with the name and value of its attribute bonus and shows whether it
 * has been reached. The stored number is divided by the divisor of the attribute's row, then
 * written in a form that depends on the kind of attribute.
 */
#include "Scripts/Game/UI/HuntListUI/HuntProgressItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/EAttrType.h"
#include "Scripts/Game/Util/RowOf.h"

#include <cmath>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HuntProgressItem)

// Amounts stand as they are, all others are shares.
static std::string ValueText(int attribute, float value) {
    switch (static_cast<EAttrType>(attribute)) {
    case EAttrType::Attack:
    case EAttrType::MaxHp:
    case EAttrType::AttackSpeed:
    case EAttrType::Defence: return ComUtil::ConvertIntToString_K(std::trunc(value));
    // Scaled like a share but written without the percent sign: 0.125 becomes 13, as lround rounds
    // halves away from zero.
    case EAttrType::MoveSpeed: return std::to_string(std::lround(value * 100));
    default: return Format("{0}%", std::lround(value * 100));
    }
}

void HuntProgressItem::SetHuntProgressItemInfo(const AttributeValue& bonus, bool isReached) {
    const auto& row = RowOf<AttributeTableData>(bonus.id);
    TextExpansion::SetText(attributeName, row.textID);
    // The cast forces a float division, so a fraction survives. An attribute of 1250 with a
    // divisor of 10000 gives 0.125, which the default case writes as "+13%". The divisor must not
    // be zero.
    attributeValue->SetText("+" + ValueText(bonus.id, bonus.attribute / static_cast<float>(row.divisor)));
    scoreStatusGo->SetActive(isReached);
    boomVfx->SetActive(isReached);
    activateImg->SetSprite(SpriteAtlasMgr::LoadSprite(isReached ? "handbook_activated" : "handbook_nonactivated",
                                                      SpriteAtlasMgr::TransmitTrial));
}

}
