#include "Scripts/Game/NoviceGuide/NoviceModel.h"

#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/CommonComponent/DragAnimation.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"

using namespace Engine;
using OrbFramework::TimerMgr;

namespace Game {

namespace {

// A hand of the scene, and the timer that hides it.
class TaskHand {
public:
    explicit TaskHand(SceneObject* (*find)()) : find(find) {}

    void Show(Vector2 place, Vector2 direction, float delay) {
        Hide();  // one that is on its way begins anew
        SceneObject* hand = find();
        if (!hand) return;
        hand->transform.SetPosition({place, 0});
        hand->transform.SetUp(direction == Vector2{} ? Vector2{0, 1} : direction);
        hand->SetActive(true);
        if (delay <= 0) return;
        if (TimerMgr::GetTimerStatus(hideTimer) == OrbFramework::TimerStatus::Running) TimerMgr::Close(hideTimer);
        hideTimer = TimerMgr::StartTimerWithTimeInterval(delay, [this](const std::any&) { Hide(); });
    }
    void Hide() const {
        if (SceneObject* hand = find()) hand->SetActive(false);
    }

private:
    SceneObject* (*find)();
    int hideTimer = 0;
};

template <auto Hand>
SceneObject* OfHomeScreen() {
    return MainSceneUICtrl::Instance ? (*MainSceneUICtrl::Instance->view.*Hand).Get() : nullptr;
}

TaskHand uiHand(&OfHomeScreen<&MainSceneView::taskHand>);
TaskHand uiDragHand(&OfHomeScreen<&MainSceneView::taskDragHand>);
TaskHand battleHand([] { return PoolMgr::ObjectCanvas().Find("TaskHand"); });

}

void NoviceModel::TaskUIHandPoint(Vector2 pos, Vector2 direction, float delay) { uiHand.Show(pos, direction, delay); }

void NoviceModel::TaskUIHandDrag(Vector2 pos, Vector2 endPos, Vector2 direction, float delay) {
    if (SceneObject* hand = OfHomeScreen<&MainSceneView::taskDragHand>())
        hand->Get<DragAnimation>()->SetEndPosition(endPos);
    uiDragHand.Show(pos, direction, delay);
}

void NoviceModel::TaskHandPoint(Vector2 pos, Vector2 direction, float delay) { battleHand.Show(pos, direction, delay); }

void NoviceModel::HideTaskUIHand() { uiHand.Hide(); }
void NoviceModel::HideTaskUIDragHand() { uiDragHand.Hide(); }
void NoviceModel::HideTaskHand() { battleHand.Hide(); }

}
