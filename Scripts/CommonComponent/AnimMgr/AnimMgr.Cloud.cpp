/*
 * Plays the clouds that hide a change of scene, as a chain in which the end of one animation
 * starts the next: Enter, Stay, Leave. The one `cloud` object holds all the state, so there is a
 * single pass at a time. The exit call only sets a flag, which Stay reads after each round of its
 * loop.
 */
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"

#include "Engine/Animation/SkeletonView.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"

using namespace Engine;
using OrbFramework::SDEnum;
using OrbFramework::SoundMgr;

namespace Game {

namespace {

// Comes in, stays for as many rounds as the new scene needs, and goes.
struct Cloud {
    Ref<SkeletonView> view;
    std::string suffix;  // of its animations' names
    AnimMgr::Action onCovered, onGone;
    bool mayLeave = false;

    void Enter() {
        SoundMgr::Instance().Play(SDEnum::sfx_ui_cloud);
        view->Owner().SetActive(true);
        view->ClearTracks();
        view->SetupPose();
        view->Play(0, "in" + suffix, false).Event_Completed.Add([this] { Stay(); });
        view->Update(0);
    }
    void Stay() {
        view->Play(0, "loop" + suffix, true).Event_Completed.Add([this] {
            // Read at the end of a round, so an exit asked for while the clouds still come in
            // waits until one round of the loop is over.
            if (mayLeave) Leave();
        });
        // Emptied before the call, so that the action runs once and may itself start new clouds.
        if (AnimMgr::Action action = std::exchange(onCovered, {})) action();
    }
    void Leave() {
        SoundMgr::Instance().Play(SDEnum::sfx_ui_cloud);
        view->Play(0, "out" + suffix, false).Event_Completed.Add([this] {
            view->Owner().SetActive(false);
            PoolMgr::BlockScreen(false);
            if (AnimMgr::Action action = std::exchange(onGone, {})) action();
        });
    }
    // These vanish at once for the next clouds, which take over what waits until all are gone.
    AnimMgr::Action GiveWay() {
        if (!AnimMgr::IsPlayingSceneSwitchAnimation()) return {};
        view->ClearTracks();
        view->Owner().SetActive(false);
        return std::move(onGone);
    }
} cloud;

}

void AnimMgr::PlaySceneSwitchCloudEnterAnimation(Action onCovered, bool fromLowerLeft) {
    PoolMgr::BlockScreen(true);
    SceneObject* object = PoolMgr::TipCanvas().Find(fromLowerLeft ? "SwitchSceneCloudBL2TR" : "SwitchSceneCloud");
    // GiveWay works on the old state before the assignment replaces it. mayLeave goes back to
    // false, so an earlier exit call doesn't count for the new clouds.
    cloud = {object->Get<SkeletonView>(), fromLowerLeft ? "2" : "", std::move(onCovered), cloud.GiveWay()};
    cloud.Enter();
}

void AnimMgr::PlaySceneSwitchCloudExitAnimation() { cloud.mayLeave = true; }

bool AnimMgr::IsPlayingSceneSwitchAnimation() { return cloud.view && cloud.view->IsActive(); }

void AnimMgr::RunAfterSceneSwitchAnimation(Action action) {
    if (!IsPlayingSceneSwitchAnimation()) return action();
    // Holds one action: a later call replaces the one that waits.
    cloud.onGone = std::move(action);
}

}
