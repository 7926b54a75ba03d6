/*
 * Shows the chances, rewards and price of the chest level and raises it on request. UpdateUI looks
 * up the table rows of the present and the next level, and the other methods work from these two
 * pointers, so it has to run before them. It runs when the screen opens, when the player's tickets
 * change and when the level rises. A missing next row means the highest level throughout.
 */
#include "Scripts/Game/UI/ChestLvUpUI/ChestLvUpUICtrl.h"

#include "Engine/Animation/ParticleSystem.h"
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/PriceText.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/ChestLvUpUI/ChestLvUpItem.h"
#include "Scripts/Game/UI/ChestLvUpUI/ChestLvUpView.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ChestLvUpView)
REGISTER_COMPONENT(ChestLvUpUICtrl)

void ChestLvUpUICtrl::OnCreate() {
    view->chestPainting->Play(0, "box", true);
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->lvUpBtn->Event_Clicked.Add(this, &ChestLvUpUICtrl::OnLvUpBtnClick);
    view->scrollView->Initialize(false);
    // Added before the first Refresh, which needs this handler to fill the rows.
    view->scrollView->Event_OnRefreshScrollViewItem.Add(this, &ChestLvUpUICtrl::Event_OnRefreshScrollViewItemHandler);
    // Tickets can also change without a new level, and then the amount and its colour have to
    // follow.
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::RecruitTicket, this,
                                                         &ChestLvUpUICtrl::UpdateUI);
    EquipModel::Event_OutputLevelUpgrade.Add(this, &ChestLvUpUICtrl::UpdateUI);
}

void ChestLvUpUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    UpdateUI();
}

void ChestLvUpUICtrl::UpdateUI() {
    const int level = EquipModel::EquipData().equipoutputlevel();
    currentTableData = TableDataMgr::GetSingle<Row>(level);
    // No row for the level after this one is the normal case at the top, not an error.
    nextTableData = TableDataMgr::GetSingle<Row>(level + 1);
    // Only the present row is indispensable, since all that follows reads it; without it the
    // screen is left as it was.
    if (!currentTableData) return Debug::LogE([] { return "currentTableData == null || nextTableData == null"; });
    UpdateRewardInfo();
    UpdateCostInfo();
    view->tableHeader->SetHeadInfo(level, nextTableData ? std::optional(level + 1) : std::nullopt);
    // One line for each quality of the present level, in the order of its table row.
    view->scrollView->Refresh(static_cast<int>(currentTableData->outputQuality.size()));
}

// In percent; 0 for a quality that the chests don't yield.
static float ChanceOf(int quality, const TreasureOutputTableData& row) {
    // The chance is the share of the quality's weight in the sum of all weights: for weights 60,
    // 30 and 30, the first has 60 / 120, so 50 percent.
    float sum = 0, weight = 0;
    for (const ItemRate& rate : row.outputQuality) {
        sum += static_cast<float>(rate.weights);
        if (rate.id == quality) weight = static_cast<float>(rate.weights);
    }
    // Without any weights the sum is 0, and the check avoids dividing by it.
    return sum > 0 ? weight / sum * 100 : 0;
}

void ChestLvUpUICtrl::Event_OnRefreshScrollViewItemHandler(Engine::SceneObject& item, int index) {
    const int quality = currentTableData->outputQuality.at(static_cast<size_t>(index)).id;
    // The next chance is looked up by quality, not by index, so the two table rows may list their
    // qualities in different orders.
    item.Get<ChestLvUpItem>()->SetData(quality, ChanceOf(quality, *currentTableData),
                                       nextTableData ? std::optional(ChanceOf(quality, *nextTableData)) : std::nullopt);
}

void ChestLvUpUICtrl::UpdateRewardInfo() {
    const auto& rewards = currentTableData->upgradeReward;
    // The rewards belong to the step up from the present level, so they are hidden at the top even
    // if the row lists some.
    view->rewardGo->SetActive(nextTableData && !rewards.empty());
    BaseItemUI::ShowAll(view->rewardItem, rewards);
}

void ChestLvUpUICtrl::UpdateCostInfo() {
    const int64_t have = PlayerModel::GetPlayerAttribute(gameNetworkData::RecruitTicket);
    const int64_t price = EquipModel::GetChestLevelUpGradeCost().count;
    view->costIcon->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(gameNetworkData::RecruitTicket));
    // Exactly one of the two objects is visible: the price below the highest level, the note on
    // it.
    view->costGo->SetActive(nextTableData != nullptr);
    view->fullGo->SetActive(!nextTableData);
    // This sets only the look; what a click does at the top is decided in OnLvUpBtnClick.
    ImageExpand::SetGrayMode(*view->lvUpBtn, !nextTableData);
    const std::string amount = ComUtil::ConvertIntToString_K(have) + "/" + ComUtil::ConvertIntToString_K(price);
    // The colour compares the exact numbers, not the shortened texts, which may look alike. Having
    // just the price is enough.
    view->costCount->SetText(PriceText::OnDark(amount, have >= price));
}

void ChestLvUpUICtrl::OnLvUpBtnClick() {
    // Asked before the price, so that a player at the top hears about the level and not about a
    // shortage.
    if (!nextTableData) return GameLink::ShowToast(Texts::chestAtMaxLevel);
    if (!EquipModel::CanUpgradeChestLevel())
        return CommonHintUICtrl::ShowShortage(EquipModel::GetChestLevelUpGradeCost());
    // No UpdateUI here: the screen follows through the listeners added in OnCreate.
    EquipModel::UpgradeChestLevel();
    Celebrate();
}

void ChestLvUpUICtrl::Celebrate() {
    SoundMgr::Instance().Play(SDEnum::sfx_ui_level_up);
    view->confetti->Play();
    view->chestPainting->Play(0, "box_jump", false);
    // The jump plays once; the queued loop takes over after it, so that the chest doesn't stop in
    // its last pose.
    view->chestPainting->Queue(0, "box", true, 0);
}

}
