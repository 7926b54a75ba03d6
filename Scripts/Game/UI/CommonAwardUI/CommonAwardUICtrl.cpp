#include "Scripts/Game/UI/CommonAwardUI/CommonAwardUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/RewardSlots.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <algorithm>
#include <string_view>
#include <utility>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonAwardUICtrl)

void CommonAwardUICtrl::Grant(const std::vector<Article>& rewards) {
    PlayerModel::AddRewards(rewards);
    UIMgr::ShowUI<CommonAwardUICtrl>({rewards});
}

void CommonAwardUICtrl::OnCreate() {
    closeBtn->Event_Clicked.Add(this, &CommonAwardUICtrl::OnCloseBtnClick);
    UIMgr::Event_UIHide.Add(this, [this](const UIBase&) { FlyTaken(); });
}

void CommonAwardUICtrl::OnShow(const UIArgs& args) {
    TransformExpansion::PlayUIAnimation(*outLine, UIAnimationEnum::Appear);
    titlePainting->Play(0, "reward_grow", false);
    titlePainting->Queue(0, "reward_idle", true, 0);
    SoundMgr::Instance().Play(SDEnum::sfx_ui_get_item);
    list = args.Get<std::vector<Article>>(0);
    recttrans_grid->SetActive(list.size() <= itemList.size());
    const float scale = list.size() <= 4 ? 1.25f : 1;  // few rewards fill the sheet, too
    recttrans_grid->transform.SetLocalScale({scale, scale, 1});
    RewardSlots::Show(itemList, *scrollView, list);
    for (size_t i = 0; i < itemList.size(); i++) AnimMgr::PlayDealAnimation(itemList[i]->Owner(), i);
    if (NoviceGuideMgr::IsRunning(NoviceGuideSection::Equip)) HideThisUI();
}

void CommonAwardUICtrl::OnCloseBtnClick() {
    taken.insert(taken.end(), list.begin(), list.end());
    HideThisUI();
}

static bool IsCelebrating() {
    constexpr std::string_view celebrations[] = {"GetHeroUI", "VipUpgradeUI", "UpGradeLevelUI"};
    return std::ranges::any_of(celebrations, [](std::string_view view) { return UIMgr::IsOpen(view); });
}

// Nothing flies across a new hero or level, which may wait below the rewards.
void CommonAwardUICtrl::FlyTaken() {
    if (IsCelebrating()) return;
    for (const Article& reward : std::exchange(taken, {}))
        if (ComUtil::IsSupplies(reward.id)) GameLink::FlyReward(reward.id, reward.count);
}

// Before the tutorial goes on: it may close other screens.
void CommonAwardUICtrl::HideThisUI() {
    UIMgr::HideUI(*this);
    NoviceGuideMgr::ForwardUnlockFirstChallengeGuide();
    NoviceGuideMgr::ForwardUnlockThirdChallengeGuide();
}

}
