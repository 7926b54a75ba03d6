/*
 * Fills a row of the chest level table in one of two ways: SetHeadInfo writes the two levels into
 * the header, SetData a quality with its chances and colours. Both put "-" where there is no next
 * level.
 */
#include "Scripts/Game/UI/ChestLvUpUI/ChestLvUpItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ChestLvUpItem)

void ChestLvUpItem::SetHeadInfo(int current, std::optional<int> next) {
    TextExpansion::SetText(currentLv, Texts::valueNow, current);
    TextExpansion::SetText(nextLv, Texts::valueNext, next ? std::to_string(*next) : "-");
}

// Up to two decimals, without trailing zeros: 12.5 gives "12.5%", 30 gives "30%".
static std::string PercentText(float percent) { return Format("{0:0.##}%", percent); }

void ChestLvUpItem::SetData(int shownQuality, float currentPercent, std::optional<float> nextPercent) {
    const auto name = EquipChestModel::GetEquipQualityName(shownQuality);
    quality->SetText(name.text);
    currentLv->SetText(PercentText(currentPercent));
    // A chance of 0 still reads "0%", which sets a quality that isn't yielded apart from a missing
    // level.
    nextLv->SetText(nextPercent ? PercentText(*nextPercent) : "-");
    for (const auto& label : {quality, currentLv, nextLv}) label->SetColor(name.textColor);
    itemBg->SetColor(name.bgColor);
}

}
