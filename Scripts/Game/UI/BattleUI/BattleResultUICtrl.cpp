/*
 * Closes a battle in a fixed order: OnShow settles the outcome, shows the rewards and hands them
 * to Celebrations, and the buttons then lead home or to the next floor. A button with advice
 * stores what should follow in advice before GoHome runs, and the hide step reads it later. The
 * mode in curModel, set by OnShow and cleared by OnHide, decides how a battle is settled and how
 * the player leaves.
 */
#include "Scripts/Game/UI/BattleUI/BattleResultUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/NewBattle/System/BonusMgr.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/NewBattle/TowerModel.h"
#include "Scripts/Game/NoviceGuide/Bootstraps.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/UI/BattleUI/BattleResultView.h"
#include "Scripts/Game/UI/BattleUI/BattleRewards.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/UI/MergeSceneUI/ChestCtrlPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Game/Util/RowOf.h"

#include <stdexcept>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BattleResultView)
REGISTER_COMPONENT(BattleResultUICtrl)

// The hand waits until an offer that comes first is closed.
static void PointAtChest() {
    // While home is still busy this returns and stays subscribed, so it is tried again at the next
    // event. Once home is free it unsubscribes before it runs, and so points once.
    if (!Celebrations::IsHomeFree()) return;
    Celebrations::Event_HomeAtRest.Remove(&Home());
    Bootstraps::Run(GameMgr::CurrentState(), "OpenBox", {});
}

void BattleResultUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &BattleResultUICtrl::OnCloseBtnClick);
    view->rewards->btnNext->Event_Clicked.Add(this, &BattleResultUICtrl::Event_GoToNextTower);
    struct Advice {
        Engine::Ref<Engine::Button> button;
        void (*follow)();
    };
    const Advice advices[] = {{view->feedHeroes, [] { Home().homeSceneObjects->heroButton->Click(); }},
                              {view->openChests, [] { Celebrations::Event_HomeAtRest.Add(&Home(), &PointAtChest); }},
                              {view->learnTalents, [] { Home().chestCtrlPanel->talentBtn->Click(); }},
                              {view->recruitHeroes, [] { Home().homeSceneObjects->heroRecruitmentButton->Click(); }}};
    for (const Advice& each : advices)
        each.button->Event_Clicked.Add(this, [this, follow = each.follow] {
            advice = follow;
            GoHome();
        });
}

void BattleResultUICtrl::OnShow(const UIArgs& args) {
    curModel = args.Get<GameModel>(0);
    bool isTower = curModel == GameModel::Tower, success = args.Get<bool>(1);
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear)
        .SetIntervalValue(ChangeEnum::Scale, 1, 1);
    constexpr float fanfare = 2;
    SoundMgr::Instance().Play(success ? SDEnum::sfx_battle_win : SDEnum::sfx_battle_lose);
    SoundMgr::Instance().SoftenMusic(fanfare);
    // This moves the player on, so it must come before HasCurrentFloor is asked below: after a win
    // that question is about the next floor, and the button stays hidden if there is none.
    std::vector<Article> rewards = isTower ? FinishFloor(success) : FinishChapter(success);
    view->rewards->ShowOutcome(success);
    view->rewards->ShowRewards(rewards);
    view->rewards->btnNext->Owner().SetActive(isTower && success && TowerModel::HasCurrentFloor());
    Celebrations::BringHome(rewards);
}

std::vector<Article> BattleResultUICtrl::FinishChapter(bool success) {
    BonusMgr& bonus = *GameModelMgr::Chapter().BonusCardMgr;
    if (success) {
        // The chapter's own rewards join those gathered in the battle, so the list returned below
        // holds both. After a defeat it holds just the gathered ones.
        for (const Article& reward : RowOf<LevelTableData>(ChapterModel::ChallengeChapterId).completeReward)
            bonus.AddReward(reward);
        ChapterModel::ModifyChapterId();
    } else {
        ChapterModel::OnFail.Raise();
    }
    if (MainSceneUICtrl::Instance) Home().homeSceneObjects->PrepareReturn();
    return bonus.REWARD_DIC;
}

std::vector<Article> BattleResultUICtrl::FinishFloor(bool success) {
    if (!success) return {};
    // Copied before the tower count moves on, as the current floor is then a different one. A lost
    // floor pays nothing.
    std::vector<Article> rewards = TowerModel::GetCurrentTowerTableData().reward;
    TowerModel::ModifyTowerCount();
    return rewards;
}

void BattleResultUICtrl::OnCloseBtnClick() {
    // Drops advice left from an earlier showing, since OnHide doesn't clear it.
    advice = nullptr;
    GoHome();
}

void BattleResultUICtrl::GoHome() {
    if (!curModel) throw std::logic_error("代码里未添加的模式或显示时未传当前模式  传入模式参数\"\"");
    // Reads advice when it runs and not here, so advice has to be set before GoHome and left alone
    // until then.
    auto hide = [this] { HideThen(advice); };
    // The tower hands the hiding over as a callback to the cloud switch; other modes switch the
    // scene and hide right after.
    if (curModel == GameModel::Tower)
        return SceneMgr::SwitchBehindClouds(GameState::ChallengeMap, GameState::MergeScene, hide);
    SceneMgr::SwitchScene(GameState::AdventureScene, GameState::MergeScene);
    hide();
}

void BattleResultUICtrl::Event_GoToNextTower() {
    // Hides without HideThen, so no advice is followed on the way to the next floor.
    SceneMgr::ClimbBehindClouds([this] { UIMgr::HideUI(*this); });
}

void BattleResultUICtrl::OnHide() {
    UIBase::OnHide();
    curModel.reset();
}

}
