/*
 * Shows one upgrade of a skill as reached or locked, with its effect and the hero level that
 * unlocks it. Background, text colour and icons all follow from one comparison of stars and
 * number.
 */
#include "Scripts/Game/UI/HeroUI/SkillEntryItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/ComText.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(SkillEntryItem)

void SkillEntryItem::SetEntry(int skill, int stars, int number) {
    // Upgrades have rows of their own right after the skill's: number 2 of skill 1230 is row 1232.
    const auto& row = RowOf<SkillTableData>(skill + number);
    // The first star is the skill itself, so number 1 needs 2 stars.
    const bool isReached = number < stars;
    entryBg->SetSprite(isReached ? entryBg_white : entryBg_Black);
    entryText->SetColor(ComText::HexToRgb(isReached ? "#1d2238" : "#8a7a5c"));
    itemUnlockIcon->SetActive(isReached);
    itemLockIcon->SetActive(!isReached);
    itemUnlockText->Owner().SetActive(!isReached);
    TextExpansion::SetText(itemUnlockText, Texts::skillUnlocksAt, row.unlockHeroLevel);
    // The table holds a fraction: 0.25 goes into the text as 25.
    TextExpansion::SetText(entryText, row.skillUpgradeDescribe, row.skillUpgradeDescribeValue * 100);
}

}
