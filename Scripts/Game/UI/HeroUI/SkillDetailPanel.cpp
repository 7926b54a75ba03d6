/*
 * Opens a panel with a skill's name, description, icon and stars, and closes it again by hiding
 * its object. The caller passes the stars, which also decide how the two upgrade entries look.
 */
#include "Scripts/Game/UI/HeroUI/SkillDetailPanel.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/UI/HeroUI/SkillEntryItem.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(SkillDetailPanel)

void SkillDetailPanel::OnCreated() {
    // The button and the mask around the panel close it alike.
    for (const auto& button : {closeBtn, maskCloseBtn})
        button->Event_Clicked.Add(this, [this] { Owner().SetActive(false); });
}

void SkillDetailPanel::Show(int skill, int stars) {
    Owner().SetActive(true);
    const auto& row = RowOf<SkillTableData>(skill);
    TextExpansion::SetText(titleText, row.skillName);
    TextExpansion::SetText(descriptionText, row.skillDescribe);
    skillIcon->SetSprite(HeroLooks::SkillIcon(skill, stars));
    HeroLooks::ShowStars(starList, stars);
    // The entries stand for the second and third star: with 2 stars the first is reached, the
    // second still locked.
    skillEntry1->SetEntry(skill, stars, 1);
    skillEntry2->SetEntry(skill, stars, 2);
}

}
