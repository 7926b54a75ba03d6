/*
 * Points hands at things outside the sections of the tutorial. Hints meant to be given once follow
 * events for chests, levels, equipment and views, and flags in the player's save keep them from
 * coming back. Hands for tasks are shown by callers and hidden by a timer or a call, and those on
 * the home screen also by the next view shown. Objects of the home screen are looked up anew each
 * time, so calls made before it exists show nothing.
 */
#include "Scripts/Game/NoviceGuide/NoviceModel.h"

#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/DragAnimation.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace Engine;
using OrbFramework::TimerMgr;

namespace Game {

REGISTER_MODEL(NoviceModel)

namespace {

// A hand of the scene, and the timer that hides it.
class TaskHand {
public:
    // Takes a way to find the hand, not the hand itself, because these objects are built at
    // program start, before there is a screen.
    explicit TaskHand(SceneObject* (*find)()) : find(find) {}

    void Show(Vector2 place, Vector2 direction, float delay) {
        Hide();  // one that is on its way begins anew
        // Otherwise the timer of an earlier call would hide the new hand too soon: with a delay of
        // 5 and a second call after 4, the hand would vanish 1 later.
        TimerMgr::Stop(hideTimer);
        SceneObject* hand = find();
        if (!hand) return;
        hand->transform.SetPosition({place, 0});
        // A zero direction means upright.
        hand->transform.SetUp(direction == Vector2{} ? Vector2{0, 1} : direction);
        hand->SetActive(true);
        // With a delay of zero or less the hand stays until something hides it. Capturing this is
        // fine for the file's own hands, which live as long as the program.
        if (delay > 0) hideTimer = TimerMgr::StartTimerWithTimeInterval(delay, [this](const std::any&) { Hide(); });
    }
    // Leaves the timer running; if it fires later, it merely hides a hand that is hidden already.
    void Hide() const {
        if (SceneObject* hand = find()) hand->SetActive(false);
    }

private:
    SceneObject* (*find)();
    int hideTimer = 0;
};

using HomeHand = Ref<SceneObject> MainSceneView::*;

// None before the home screen is there.
SceneObject* OfHomeScreen(HomeHand hand) {
    // The member pointer picks which hand of the view is meant, so one function serves them all.
    return MainSceneUICtrl::Instance ? (*MainSceneUICtrl::Instance->view.*hand).Get() : nullptr;
}

void ShowAtHome(HomeHand hand, bool isShown) {
    if (SceneObject* object = OfHomeScreen(hand)) object->SetActive(isShown);
}

// The mutable accessor creates the message if the save has none, so a new player's flags read as
// false.
gameNetworkData::GuideStatus& Given() { return *PlayerModel::GameData().mutable_guidestatus(); }

TaskHand uiHand([] { return OfHomeScreen(&MainSceneView::taskHand); });
TaskHand uiDragHand([] { return OfHomeScreen(&MainSceneView::taskDragHand); });
TaskHand battleHand([] { return PoolMgr::ObjectCanvas().Find("TaskHand"); });

}

void NoviceModel::Initialize() {
    EquipChestModel::Event_ChestsChanged.Add(&PointAtChest);
    PlayerModel::OnLevelChanged.Add(&OnLevelChanged);
    EquipModel::Event_WearEquipSucceed.Add([](const auto&) { OnWearEquipSucceed(); });
    OrbFramework::UIMgr::Event_UIShow.Add([](OrbFramework::UIBase& view) {
        HideTaskUIHand();  // what they show lies below now
        HideTaskUIDragHand();
        // Chests may have changed before the home screen was there to show the hand, so the
        // question is asked again when it appears.
        if (dynamic_cast<MainSceneUICtrl*>(&view)) PointAtChest();
    });
}

// ---- once in a player's life ----

void NoviceModel::PointAtChest() {
    // Also hides the hand when no chest is left. Once the flag is set, the hand is no longer
    // touched from here.
    if (!Given().chestguide()) ShowAtHome(&MainSceneView::pointChestHand, EquipChestModel::Chests() >= 1);
}

void NoviceModel::OnLevelChanged(int, int newLevel) {
    constexpr int talents = 11;
    const auto* level = OrbFramework::TableDataMgr::GetSingle<OrbFramework::RoleLevelTableData>(newLevel);
    // Does nothing for a level without a row, a level that doesn't unlock feature 11, or a player
    // who has had the hint.
    if (!level || !std::ranges::count(level->unlockFeature, talents) || Given().talentguide()) return;
    Given().set_talentguide(true);
    ShowAtHome(&MainSceneView::pointTalentHand, true);
}

// Who wears enough for a battle knows what chests are for.
void NoviceModel::OnWearEquipSucceed() {
    constexpr int enoughForBattle = 5;
    if (EquipModel::EquipData().equips_size() < enoughForBattle) return;
    // The flag has to be read before the next line sets it, or the hand would never show.
    if (!Given().fightguide()) ShowAtHome(&MainSceneView::pointFightHand, true);
    Given().set_fightguide(true);
    Given().set_chestguide(true);
    // Hidden here because PointAtChest leaves the hand alone now that chestguide is set.
    ShowAtHome(&MainSceneView::pointChestHand, false);
}

void NoviceModel::StopFightGuide() { ShowAtHome(&MainSceneView::pointFightHand, false); }
void NoviceModel::StopTalentGuide() { ShowAtHome(&MainSceneView::pointTalentHand, false); }

// ---- the special block ----

void NoviceModel::PointSpecialBlock(Vector2 pos) {
    // Asking for the same place again does nothing, so a hand hidden in the meantime stays hidden
    // until the place changes.
    if (pos == _pointSpecialBlock) return;
    _pointSpecialBlock = pos;
    SceneObject* hand = OfHomeScreen(&MainSceneView::pointSpecialBlockHand);
    if (!hand) return;
    hand->transform.SetPosition(pos);
    hand->SetActive(true);
}

void NoviceModel::HideSpecialBlockHand() { ShowAtHome(&MainSceneView::pointSpecialBlockHand, false); }

// ---- tasks ----

void NoviceModel::TaskUIHandPoint(Vector2 pos, Vector2 direction, float delay) { uiHand.Show(pos, direction, delay); }

void NoviceModel::TaskUIHandDrag(Vector2 pos, Vector2 endPos, Vector2 direction, float delay) {
    // The end is set before Show activates the hand, so it doesn't appear with the end of an
    // earlier drag.
    if (SceneObject* hand = OfHomeScreen(&MainSceneView::taskDragHand))
        hand->Get<DragAnimation>()->SetEndPosition(endPos);
    uiDragHand.Show(pos, direction, delay);
}

void NoviceModel::TaskHandPoint(Vector2 pos, Vector2 direction, float delay) { battleHand.Show(pos, direction, delay); }

void NoviceModel::HideTaskUIHand() { uiHand.Hide(); }
void NoviceModel::HideTaskUIDragHand() { uiDragHand.Hide(); }
void NoviceModel::HideTaskHand() { battleHand.Hide(); }

}
