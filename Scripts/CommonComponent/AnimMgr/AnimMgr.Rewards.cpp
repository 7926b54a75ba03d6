/*
 * Sends reward icons flying to the place that RewardTargets names for their item, and answers each
 * landing. TargetOf decides for all flights whether anything flies; the public methods add their
 * own scale, number and conditions. Flights started here end in TipFlyAnimeCompleteCallBack, which
 * plays a note, warns of full storage and tells the target. The run of notes lives in
 * PlayLanding's static state, so all flights share it.
 */
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Util/ArticleUtil.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

// The view runs from 0 to 1 on both axes, so starts between -1.5 and 2.5 are kept, while an x of
// 2.6 is 2.1 from the middle and too far.
static bool IsFarOutside(Vector2 inView) { return std::abs(inView.x - .5f) > 2 || std::abs(inView.y - .5f) > 2; }

// Rewards without a place on the screen come from its middle.
static Vector3 StartOnScreen(Vector3 start) {
    // Without a camera the start stays as it is.
    const Camera* camera = CameraOf(PoolMgr::TipCanvas());
    return camera && IsFarOutside(camera->WorldToViewport(start)) ? camera->GetTransform().Position() : start;
}

// Null means that nothing flies: the article is of no use, or no target for its id is seen in the
// top view.
static const SceneObject* TargetOf(const Article& reward) {
    return ArticleUtil::IsOfUse(reward) ? RewardTargets::Find(reward.id) : nullptr;
}

static Vector3 MiddleOf(const SceneObject& target) {
    const Vector2 middle = target.transform.WorldRect().Center();
    return {middle.x, middle.y, target.transform.Position().z};
}

void AnimMgr::AddRewardDataAnimation(const Article& reward, Vector3 start, TipFlyType type) {
    constexpr int64_t most = 25, ofMany = 20;
    const SceneObject* target = TargetOf(reward);
    if (!target) return;
    start = StartOnScreen(start);
    // Up to 25 there is one icon for each unit, above that a fixed 20: 25 gives 25 icons, 26 gives
    // 20. A count of zero or less starts none.
    int64_t count = reward.count <= most ? reward.count : ofMany;
    for (int64_t i = 0; i < count; i++) {
        // Spreads the icons up to 1 to either side and up to 2 downwards, so that they don't start
        // on one spot.
        Vector3 aside{Random::Range(-1.f, 1.f), Random::Range(-2.f, 0.f)};
        TipFlyMgr::Instance()
            .PlayFlyAnimation(reward.id, count, start + aside, MiddleOf(*target), type, TipFlyAnimeCompleteCallBack, 1)
            .IsBurstEffect = true;
    }
}

static void FlyGroup(const Article& reward, Vector3 start, TipFlyType type, float scale, bool showNumber) {
    if (const SceneObject* target = TargetOf(reward))
        TipFlyMgr::Instance().PlayFlyAnimations(reward, start, MiddleOf(*target), type,
                                                AnimMgr::TipFlyAnimeCompleteCallBack, scale, showNumber);
}

void AnimMgr::PlayTipFlyAnimationAndSuppliesChange(const Article& reward, Vector3 start, bool showNumber) {
    FlyGroup(reward, start, TipFlyType::MapToUI, reward.id == gameNetworkData::Experience ? .4f : .8f, showNumber);
}

void AnimMgr::PlayTipObjectFlyAnimationAndSuppliesChange(const Article& reward, Vector3 start) {
    FlyGroup(reward, start, TipFlyType::MapToUI, .6f, true);
}

void AnimMgr::AddRewardDataAnimation_MergeScene(const Article& reward, Vector3 start, TipFlyType type) {
    const bool isAtHome = GameMgr::CurrentState() == GameState::MergeScene;
    if (isAtHome && reward.id == gameNetworkData::Experience) FlyGroup(reward, start, type, .6f, true);
}

void AnimMgr::CheckShuouldShakeBag() {
    if (GameMgr::CurrentState() == GameState::MergeScene) ComUtil::ShakeBag();
}

// Many that land together climb the scale.
static void PlayLanding() {
    constexpr SDEnum scale[] = {SDEnum::sfx_ui_get_resource, SDEnum::sfx_ui_get_resource_2,
                                SDEnum::sfx_ui_get_resource_3, SDEnum::sfx_ui_get_resource_4,
                                SDEnum::sfx_ui_get_resource_5};
    constexpr double shortest = .06, longest = .3;  // seconds between two notes of a run
    static double last = -1;
    static size_t step = 0;
    const double pause = Time::UnscaledNow() - last;
    // A silent landing leaves `last` alone, so the pause is measured from the last note played:
    // landings at 0, .04 and .08 s give a note, silence and the next note. If it were updated
    // here, a dense stream would stay silent after its first note.
    if (pause < shortest) return;
    // The highest note repeats while the run goes on; a pause of .3 s or more starts again at the
    // lowest.
    step = pause < longest ? std::min(step + 1, std::size(scale) - 1) : 0;
    last = Time::UnscaledNow();
    SoundMgr::Instance().Play(scale[step]);
}

void AnimMgr::TipFlyAnimeCompleteCallBack(const TipFlyMessage& flight) {
    PlayLanding();
    // Asked for at each landing without room; the tip itself keeps to its three seconds.
    if (flight.fake) ShowPackageFullTip(flight.iconId);
    RewardTargets::TellLanded(flight.iconId, flight.fake);
}

}
