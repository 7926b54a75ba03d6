/*
 * Fills an entry with a skill's name, description and icon, all taken from the skill's table row.
 * It keeps nothing between calls, so an item can be filled again with another skill.
 */
#include "Scripts/Game/UI/HeroUI/SkillDescribeItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(SkillDescribeItem)

void SkillDescribeItem::SetSkill(int skill) {
    const auto& row = RowOf<SkillTableData>(skill);
    TextExpansion::SetText(titleText, row.skillName);
    TextExpansion::SetText(descripText, row.skillDescribe);
    // The icon goes by the row's objectType, not by the skill's id.
    skillIcon->SetSprite(
        SpriteAtlasMgr::LoadSprite(Format("skillIcon_{0}", row.objectType), SpriteAtlasMgr::SkillIcon));
}

}
