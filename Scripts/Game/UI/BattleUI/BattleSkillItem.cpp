#include "Scripts/Game/UI/BattleUI/BattleSkillItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/RowOf.h"

using OrbFramework::TextExpansion;

namespace Game {

REGISTER_COMPONENT(BattleSkillItem)

void BattleSkillItem::OnCreated() {
    thisButton->Event_Clicked.Add(this, [this] { Event_OnBonusChoose.Raise(ID); });
}

void BattleSkillItem::SetBattleSkillItemShow(int skillId) {
    ID = skillId;
    const auto& card = RowOf<OrbFramework::AdditionTableData>(skillId);
    auto look = static_cast<size_t>(card.quality - 3);
    TextExpansion::SetText(skillNameText, card.skillName);
    TextExpansion::SetText(skillDescriptionText, card.describeText);
    skillDescriptionText->SetColor(colors.at(look));
    itemBg->SetSprite(bgSprites.at(look));
    itemIcon->SetSprite(SpriteAtlasMgr::LoadSprite(card.icon, "BattleSkill"));
}

}
