#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/ComText.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BoxProgressItem)

static constexpr std::string_view equipScreen = "EquipUI";
static constexpr int pipsPerChest = 9;
static constexpr int mostChests = 999;  // more than anybody leaves unopened: a damaged save may hold any number

static bool IsEquipScreen(const UIBase* view) { return view && view->Name() == equipScreen; }

// A chapter is fought below the home screen, from the way into it on.
static bool IsHomeOnTop() {
    const UIBase* top = UIMgr::CurrentUI();
    return !BattleInMainMgr::StopUpdate && (!top || top->Name() == "MainSceneUI");
}

void BoxProgressItem::OnCreated() {
    BoxTipButton->Event_Clicked.Add(this, &BoxProgressItem::OnBoxTipButtonClick);
    RewardTargets::Set(gameNetworkData::RecruitTicket, BoxTipButton->Owner());
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::RecruitTicket, this,
                                                         &BoxProgressItem::UpdateResourceText);
    UIMgr::Event_UIHide.Add(this, &BoxProgressItem::EventUIHideHandler);
    EquipModel::Event_EquipDecided.Add(this, &BoxProgressItem::OnEquipDecided);
    EquipModel::Event_OutputLevelUpgrade.Add(this, &BoxProgressItem::Event_OutputLevelUpgrade);
    GameMgr::OnLoggedIn.Add(this, &BoxProgressItem::Load);
    Load();
}

void BoxProgressItem::Load() {
    ContinuousOpenCount = 0;
    isDecided = false;
    boxProgress = std::clamp(PlayerProfile::LoadGridMapBoxProgress(), 0, mostChests);
    SetStageCount(std::clamp(PlayerProfile::LoadGridMapBoxStageCount(), 0, mostChests));
    RefreshBoxProgress(0);
    Event_OutputLevelUpgrade();
}

// ---- filling it ----

int BoxProgressItem::RefreshBoxProgress(int value) {
    boxProgress += value;
    const int gained = std::max(boxProgress - 1, 0) / pipsPerChest;  // a full bar waits for the next pip
    boxProgress -= gained * pipsPerChest;
    if (gained > 0) SetStageCount(stageCount + gained);
    PlayerProfile::SaveGridMapBoxProgress(boxProgress);
    ShowPips();
    return gained;
}

void BoxProgressItem::SetStageCount(int count) {
    stageCount = count;
    stageCountText->Owner().SetActive(count >= 1);
    if (count >= 1) stageCountText->SetText(Format("x{0}", count));
    boxPainting->Play(0, count >= 1 ? "box_jump" : "box", true);
    OnChestCanOpenChanged.Raise(count >= 1);
    PlayerProfile::SaveGridMapBoxStageCount(count);
}

void BoxProgressItem::ShowPips() {
    for (int i = 0; i < std::ssize(progressValueArr); i++) {
        SkeletonView& pip = *progressValueArr[static_cast<size_t>(i)];
        pip.Owner().SetActive(i < boxProgress);
        if (i < boxProgress) pip.Play(0, "light", false);
    }
}

void BoxProgressItem::Event_OutputLevelUpgrade() {
    chestLevelText->SetText(Format("lv.{0}", EquipModel::EquipData().equipoutputlevel()));
    UpdateResourceText();
}

void BoxProgressItem::UpdateResourceText() {
    const int64_t have = PlayerModel::GetPlayerAttribute(gameNetworkData::RecruitTicket);
    resourceText->SetText(ComText::ConvertIntToString_K(have) + "/" +
                          ComText::ConvertIntToString_K(EquipModel::GetChestLevelUpGradeCost().count));
}

// ---- opening chests ----

void BoxProgressItem::CheckMergeOverCreateEquip() {
    constexpr int openedAtOnce = 10;
    if (stageCount < openedAtOnce) return;
    ContinuousOpenCount = openedAtOnce;
    CreateEquip();
}

void BoxProgressItem::CreateEquip() {
    if (stageCount < 1 || ContinuousOpenCount < 1 || !IsHomeOnTop()) return;
    ContinuousOpenCount--;
    if (EquipModel::CreateEquip() && GridMapMgr::autoMerge) AutoEquipSoon();
}

void BoxProgressItem::OnEquipDecided() {
    isDecided = true;
    SetStageCount(std::max(stageCount - 1, 0));
}

void BoxProgressItem::AutoEquipSoon() {
    TimerMgr::StartTimerWithTimeInterval(1, [](const std::any&) {
        if (IsEquipScreen(UIMgr::CurrentUI())) AutoEquipLogic();
    });
}

// A run waits while anything lies over the home screen, such as a level-up that a dismantled piece has brought, and for
// the end of a battle. It ends when a piece's screen closes without a decision.
void BoxProgressItem::EventUIHideHandler(UIBase& view) {
    if (IsEquipScreen(&view) && !std::exchange(isDecided, false)) ContinuousOpenCount = 0;
    if (!IsEquipScreen(UIMgr::CurrentUI()))
        CreateEquip();
    else if (GridMapMgr::autoMerge)
        AutoEquipSoon();
}

void BoxProgressItem::OnBoxTipButtonClick() {
    if (!CheckCreateOneEquip()) UIMgr::ShowUI("ChestLvUpUI");
}

bool BoxProgressItem::CheckCreateOneEquip() {
    if (stageCount <= 0) return false;
    if (!UIMgr::IsOpen(equipScreen)) EquipModel::CreateEquip();
    return true;
}

}
