/*
 * Draws the VIP level and the progress towards the next one, when the component is enabled and
 * whenever PayMallModel reports a changed recharge total.
 */
#include "Scripts/Game/UI/PayMallUI/VipLevelProgressUI.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(VipLevelProgressUI)

void VipLevelProgressUI::OnCreated() { PayMallModel::OnRechargeChanged.Add(this, &VipLevelProgressUI::RefreshShow); }

void VipLevelProgressUI::RefreshShow() {
    const int current = PayMallModel::VipLevel(), next = current + 1;
    // The last table row has to carry the highest level for this test to hold.
    const bool isTop = current >= TableDataMgr::GetAll<VipTableData>().back()->id;
    level->SetText(std::to_string(current));
    progressTip->Owner().SetActive(!isTop);
    highest->SetActive(isTop);
    // Leaves early with a full bar, since there is no next level whose amount could be looked up.
    if (isTop) return progressSlider->SetValue(1);
    const int64_t needed = PayMallModel::GetRechargeAmountForLevel(next);
    const int64_t paid = PlayerModel::AccountData().recharge();
    TextExpansion::SetText(progressTip, Texts::pointsToNextVip, needed - paid, next);
    // The bar measures from zero, not from the current level's amount: with 200 paid of 500
    // needed, the tip says 300 and the bar stands at 0.4. The casts keep the division from being
    // cut to 0.
    progressSlider->SetValue(static_cast<float>(paid) / static_cast<float>(needed));
}

}
