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
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BoxProgressItem)

static constexpr std::string_view equipScreen = "EquipUI";

static bool IsEquipScreen(const UIBase* view) { return view && view->Name() == equipScreen; }

void BoxProgressItem::OnCreated() {
    boxProgress = PlayerProfile::LoadGridMapBoxProgress();
    SetStageCount(PlayerProfile::LoadGridMapBoxStageCount());
    BoxTipButton->Event_Clicked.Add(this, &BoxProgressItem::OnBoxTipButtonClick);
    RefreshBoxProgress(0);
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::RecruitTicket, this,
                                                         &BoxProgressItem::UpdateResourceText);
    UIMgr::Event_UIHide.Add(this, &BoxProgressItem::EventUIHideHandler);
    EquipModel::Event_OutputLevelUpgrade.Add(this, &BoxProgressItem::Event_OutputLevelUpgrade);
    UpdateResourceText();
}

// ---- filling it ----

int BoxProgressItem::RefreshBoxProgress(int value) {
    constexpr int pipsPerChest = 9;
    boxProgress += value;
    int gained = 0;
    for (; boxProgress > pipsPerChest; gained++) {
        boxProgress -= pipsPerChest;
        SetStageCount(stageCount + 1);
    }
    PlayerProfile::SaveGridMapBoxProgress(boxProgress);
    ShowPips();
    Event_OutputLevelUpgrade();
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
}

void BoxProgressItem::UpdateResourceText() {
    auto shorten = [](int64_t count) { return ComText::ConvertIntToString_K(static_cast<float>(count)); };
    resourceText->SetText(shorten(PlayerModel::GetPlayerAttribute(gameNetworkData::RecruitTicket)) + "/" +
                          shorten(EquipModel::GetChestLevelUpGradeCost().count));
}

// ---- opening chests ----

void BoxProgressItem::CheckMergeOverCreateEquip() {
    constexpr int openedAtOnce = 10;
    if (stageCount < openedAtOnce) return;
    ContinuousOpenCount = openedAtOnce;
    CreateEquip();
}

void BoxProgressItem::CreateEquip() {
    if (stageCount < 1 || ContinuousOpenCount < 1) return;
    // A screen that is open takes no second piece; the run goes on when it closes.
    if (UIMgr::IsOpen(equipScreen)) return;
    SetStageCount(stageCount - 1);
    ContinuousOpenCount--;
    EquipModel::CreateEquip();
    if (GridMapMgr::autoMerge) AutoEquipSoon();
}

void BoxProgressItem::AutoEquipSoon() {
    TimerMgr::StartTimerWithTimeInterval(1, [](const std::any&) {
        if (IsEquipScreen(UIMgr::CurrentUI())) AutoEquipLogic();
    });
}

void BoxProgressItem::EventUIHideHandler(UIBase& view) {
    if (IsEquipScreen(&view))
        CreateEquip();
    else if (GridMapMgr::autoMerge && IsEquipScreen(UIMgr::CurrentUI()))
        AutoEquipSoon();
}

void BoxProgressItem::OnBoxTipButtonClick() {
    if (!CheckCreateOneEquip()) UIMgr::ShowUI("ChestLvUpUI");
}

bool BoxProgressItem::CheckCreateOneEquip() {
    if (stageCount <= 0) return false;
    SetStageCount(stageCount - 1);
    EquipModel::CreateEquip();
    return true;
}

}
