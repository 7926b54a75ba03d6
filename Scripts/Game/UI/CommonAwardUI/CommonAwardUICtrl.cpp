/*
 * Opens as a screen of the UI manager with the rewards as its argument, merges them into one list
 * and deals them out as items. OnShow empties that list and passes the rewards to Add, which can
 * be called again while the screen is open and then deals just the slots that differ from before.
 * The close button sends each entry of the merged list flying, then hides the screen, which also
 * lets the tutorial go on.
 */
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
#include "Scripts/Game/Util/ArticleUtil.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonAwardUICtrl)

void CommonAwardUICtrl::Show(const std::vector<Article>& rewards) { UIMgr::ShowUI<CommonAwardUICtrl>({rewards}); }

void CommonAwardUICtrl::OnCreate() { closeBtn->Event_Clicked.Add(this, &CommonAwardUICtrl::OnCloseBtnClick); }

void CommonAwardUICtrl::OnShow(const UIArgs& args) {
    TransformExpansion::PlayUIAnimation(*outLine, UIAnimationEnum::Appear);
    titlePainting->Play(0, "reward_grow", false);
    titlePainting->Queue(0, "reward_idle", true, 0);
    // Must come before Add, which merges into the list: rewards of an earlier showing would
    // otherwise be shown and flown again.
    list.clear();
    Add(args.Get<std::vector<Article>>(0));
    // Hidden at once during this part of the tutorial. Nothing flies then, as that is up to the
    // close button.
    if (NoviceGuideMgr::IsRunning(NoviceGuideSection::Equip)) HideThisUI();
}

// Deals what is new, and what has become more.
void CommonAwardUICtrl::Add(const std::vector<Article>& rewards) {
    // Kept to compare slot by slot after the merge. If 5 of an item are shown first and 3 more
    // come, its entry becomes 8, differs from the old one and is dealt again.
    const auto before = list;
    list.insert(list.end(), rewards.begin(), rewards.end());
    list = ArticleUtil::OfUse(ArticleUtil::MergeArticles(list));
    SoundMgr::Instance().Play(SDEnum::sfx_ui_get_item);
    recttrans_grid->SetActive(list.size() <= itemList.size());
    const float scale = list.size() <= 4 ? 1.25f : 1;  // few rewards fill the sheet, too
    recttrans_grid->transform.SetLocalScale({scale, scale, 1});
    RewardSlots::Show(itemList, *scrollView, list);
    // Counts the dealt items, not the slots, so that a lone change in the fourth slot is dealt as
    // number 0.
    size_t dealt = 0;
    for (size_t i = 0; i < std::min(list.size(), itemList.size()); i++)
        if (i >= before.size() || list[i] != before[i]) AnimMgr::PlayDealAnimation(itemList[i]->Owner(), dealt++);
}

void CommonAwardUICtrl::OnCloseBtnClick() {
    for (const Article& reward : list) GameLink::FlyReward(reward.id, reward.count);
    HideThisUI();
}

// Before the tutorial goes on: it may close other screens.
void CommonAwardUICtrl::HideThisUI() {
    UIMgr::HideUI(*this);
    NoviceGuideMgr::ForwardUnlockFirstChallengeGuide();
    NoviceGuideMgr::ForwardUnlockThirdChallengeGuide();
}

}
