/*
 * Fills one skill button with the skill's name, icon and stars, and passes a click on together
 * with the skill and its stars. SetSkill works the stars out from the hero's level through
 * StarsOf, which counts rows of the growth table. It keeps the skill and the stars of the last
 * call, so a rise of the same skill can be told from a change to another.
 */
#include "Scripts/Game/UI/HeroUI/HeroSkillItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroSkillItem)

void HeroSkillItem::OnCreated() {
    thisBtn->Event_Clicked.Add(this, [this] { Event_OnSkillBtnClick.Raise(skillid, stars); });
}

void HeroSkillItem::SetSkill(int skill, int heroLevel) {
    // False when the item now gets another skill: its stars are then no rise, and nothing flashes.
    const bool wasShown = std::exchange(skillid, skill) == skill;
    const int before = std::exchange(stars, StarsOf(skill, heroLevel));
    TextExpansion::SetText(skillNameText, RowOf<SkillTableData>(skill).skillName);
    skillIcon->SetSprite(HeroLooks::SkillIcon(skill, stars));
    HeroLooks::ShowStars(starList, stars);
    // From 1 star to 3 the effects at 1 and 2 flash, those of the second and third star.
    for (int i = before; wasShown && i < stars && i < std::ssize(starLevelUpVfxList); i++)
        HeroLooks::Flash(*starLevelUpVfxList[static_cast<size_t>(i)], 1);
}

// One for each level so far that raises this skill. Its number among the hero's skills is the id's last digit but one.
int HeroSkillItem::StarsOf(int skill, int heroLevel) {
    // Skill 1234 gives 123, then 3.
    const int number = skill / 10 % 10;
    const auto& levels = TableDataMgr::GetAll<HeroGrowUpTableData>();
    // Level 3 counts the first three rows. A level below 0 counts none, one beyond the table
    // counts all rows.
    const auto end = levels.begin() + std::clamp<ptrdiff_t>(heroLevel, 0, std::ssize(levels));
    return static_cast<int>(
        std::count_if(levels.begin(), end, [number](const auto* level) { return level->skillUpgrade == number; }));
}

}
