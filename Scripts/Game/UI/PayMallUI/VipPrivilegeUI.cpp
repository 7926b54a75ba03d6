/*
 * Pages through the VIP levels, showing the bonuses and gifts of one at a time. The buttons,
 * enabling the page and a change of the player's level all lead to ShowLevel, which remembers the
 * level, redraws the gifts and refills the bonus list.
 */
#include "Scripts/Game/UI/PayMallUI/VipPrivilegeUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/UI/PayMallUI/VipPrivilegeAttrItem.h"
#include "Scripts/Game/UI/PayMallUI/VipPrivilegeItem.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(VipPrivilegeUI)

void VipPrivilegeUI::OnCreated() {
    nextButton->Event_Clicked.Add(this, [this] { ShowLevel(shownLevel + 1); });
    previousButton->Event_Clicked.Add(this, [this] { ShowLevel(shownLevel - 1); });
    vipAttrScrollView->Initialize(false);
    vipAttrScrollView->Event_OnRefreshScrollViewItem.Add(this, [this](Engine::SceneObject& item, int index) {
        item.Get<VipPrivilegeAttrItem>()->SetVipPrivilegeAttrItem(bonuses.at(static_cast<size_t>(index)));
    });
    // A new level brings its own page to the front, whichever was on show.
    PayMallModel::OnVipLevelChanged.Add(this, [this](int, int newLevel) { ShowLevel(newLevel); });
}

// The level stays; since it was last seen, a day may have begun or another player may have come.
void VipPrivilegeUI::OnEnabled() { ShowLevel(shownLevel > 0 ? shownLevel : std::max(PayMallModel::VipLevel(), 1)); }

void VipPrivilegeUI::ShowLevel(int level) {
    const int last = TableDataMgr::GetAll<VipTableData>().back()->id;
    // With 10 as the last id, asking for 11 shows 1 and asking for 0 shows 10. This takes the ids
    // to run from 1 without gaps.
    shownLevel = level > last ? 1 : level < 1 ? last : level;
    TextExpansion::SetText(vipTitleText, Texts::vipPerks, shownLevel);
    for (const auto& gift : vipReward) gift->SetVipPrivilegeItem(shownLevel);
    // Must be replaced before the Refresh below, because the cell callback reads bonuses by index.
    bonuses = PayMallModel::GetVipAttribute(shownLevel);
    vipAttrScrollView->Refresh(static_cast<int>(bonuses.size()), true);
}

}
