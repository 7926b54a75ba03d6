/*
 * Celebrates a new player level: it plays sound and animation, shows the old and the new level and
 * deals out the rewards. Show packs both levels and the rewards into arguments that OnShow reads
 * back by position. The view then closes in one of two ways: a tap sends the rewards flying and
 * hides it, while during auto merge a timed sequence fades it out. That sequence is kept in
 * closing, so that a new show or a hide can stop it.
 */
#include "Scripts/Game/UI/UpGradeLevelUI/UpGradeLevelUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/UI/UpGradeLevelUI/UpGradeLevelView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(UpGradeLevelView)
REGISTER_COMPONENT(UpGradeLevelUICtrl)

void UpGradeLevelUICtrl::Show(int oldLevel, int newLevel, const std::vector<Article>& rewards) {
    UIMgr::ShowUI<UpGradeLevelUICtrl>({oldLevel, newLevel, rewards});
}

void UpGradeLevelUICtrl::OnCreate() { view->btnClose->Event_Clicked.Add(this, &UpGradeLevelUICtrl::HideThisUI); }

void UpGradeLevelUICtrl::OnShow(const UIArgs& args) {
    if (args.IsEmpty()) return;  // on top already
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    SoundMgr::Instance().Play(SDEnum::sfx_ui_level_up);
    view->titlePainting->Play(0, "level up_grow", false);
    // Queued behind the growing, which plays once; the idle animation then loops until the view
    // closes.
    view->titlePainting->Queue(0, "level up_idle", true, 0);
    // Must be set before InitInfos, which reads the rewards from the field, and is kept for the
    // tap that closes the view.
    _rewards = args.Get<std::vector<Article>>(2);
    InitInfos(args.Get<int>(0), args.Get<int>(1));
    // Otherwise the old countdown would go on and close the new level too early.
    closing.Kill();  // of the level before, when it is still shown below another view
    if (GridMapMgr::autoMerge) CloseSoon();
}

// It fades: nobody has tapped.
void UpGradeLevelUICtrl::CloseSoon() {
    constexpr float secondsShown = 3, fadeTime = .4f;
    // Waits 2.6 seconds and fades for 0.4, so the view is gone after 3. It hides through UIMgr,
    // past HideThisUI, so no rewards fly.
    closing = Engine::Sequence(&Owner())
                  .Wait(secondsShown - fadeTime)
                  .Append(FadeTo(*Owner().GetOrAdd<Engine::CanvasGroup>(), 0, fadeTime))
                  .Call([this] { UIMgr::HideUI(*this); });
}

void UpGradeLevelUICtrl::InitInfos(int oldLevel, int newLevel) {
    TextExpansion::SetText(view->textLastLevel, Texts::playerLevel, oldLevel);
    TextExpansion::SetText(view->textNowLevel, Texts::playerLevel, newLevel);
    // A level without rewards shows no heading for them.
    view->textRewardTip->Owner().SetActive(!_rewards.empty());
    BaseItemUI::ShowAll(view->list, _rewards);
    constexpr float stamped = .45f;  // the level, by the template
    for (size_t i = 0; i < view->list.size(); i++) AnimMgr::PlayDealAnimation(view->list[i]->Owner(), i, stamped);
}

void UpGradeLevelUICtrl::OnHide() {
    // After a tap the countdown may still be running; it must not hide the view a second time,
    // perhaps during its next show.
    closing.Kill();
    UIBase::OnHide();
}

void UpGradeLevelUICtrl::HideThisUI() {
    // Flies before the hiding, while the view is still up.
    for (const Article& reward : _rewards) GameLink::FlyReward(reward.id, reward.count);
    UIMgr::HideUI(*this);
}

}
