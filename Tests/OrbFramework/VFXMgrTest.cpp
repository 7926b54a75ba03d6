/*
 * Checks how effects are handed out, given back and reused. VFXMgr keeps returned instances for
 * the next request, so much of this is about what an earlier use may leave behind: settings,
 * timers and callbacks. The fixture starts ResMgr and puts a TimerMgr into the scene, because
 * automatic recycling depends on timers that advance with Run and RunFrame.
 */
#include "OrbFramework/Module/VFXMgr/VFXMgr.h"

#include "Engine/Animation/ParticleSystem.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;
using Engine::ParticleSystem;
using Engine::SceneObject;

namespace {

class VFXMgrTest : public EngineTest {
protected:
    VFXMgrTest() {
        ResMgr::Initialize();
        TimerMgr::ResetSeverTimestamp(1767240000000);
        // The timer manager is a component, so it needs an object in the scene to be updated.
        Engine::Scene::Create("timers")->Add<TimerMgr>();
    }
    static constexpr const char* name = "EatEffect";
};

}

TEST_F(VFXMgrTest, EffectsComeBackAfterTheirTime) {
    int recycled = 0;
    SceneObject* effect = nullptr;
    // The callback needs the effect that this very call returns, hence the capture by reference.
    // It runs before the effect is switched off.
    effect = VFXMgr::GetVFXInstance(name, true, {}, [&] {
        recycled++;
        EXPECT_TRUE(effect->IsActive());
    });
    SceneObject* longer = VFXMgr::GetVFXInstance(name, true, {.duration = 2.5f});
    EXPECT_EQ(longer->Get<ParticleSystem>()->Duration(), 2.5f);
    SceneObject* kept = VFXMgr::GetVFXInstance(name, false);
    Run(1.1);
    EXPECT_EQ(recycled, 1);
    EXPECT_FALSE(effect->IsActive());
    EXPECT_TRUE(longer->IsActive());
    // The same pointer comes back: the recycled instance is used again.
    EXPECT_EQ(VFXMgr::GetVFXInstance(name, true, {}, [&] { recycled++; }), effect);

    VFXMgr::ClearAllAutoRecycleVFX();
    EXPECT_FALSE(longer->IsActive());
    EXPECT_TRUE(kept->IsActive());
    Run(3);
    // Clearing also calls off the timers, so the new callback isn't run even 3 seconds later.
    EXPECT_EQ(recycled, 1);
    VFXMgr::RecycleVFXInstance(kept);
    // Giving an effect back a second time must change nothing.
    VFXMgr::RecycleVFXInstance(kept);
    EXPECT_FALSE(kept->IsActive());
}

TEST_F(VFXMgrTest, AnEffectMayGoWithWhatItIsOn) {
    SceneObject* chest = Engine::Scene::Create("chest");
    VFXMgr::PlaySynthesis(*chest);
    // Takes the effect along with the chest. Its timer still fires, finds the object gone and logs
    // that.
    Engine::Scene::DestroyNow(chest);
    Run(1.1);
    EXPECT_EQ(CountLogged("特效计时结束回调对象为空"), 1);
}

TEST_F(VFXMgrTest, OrdersCountFromTheTemplate) {
    // The rounds use the same instance again. If the order were added to the present one, it would
    // grow to 10 and 15.
    for (int i = 0; i < 3; i++) {
        SceneObject* effect = VFXMgr::GetVFXInstance(name, false, {.sortingLayer = "UI", .sortingOrder = 5});
        EXPECT_EQ(effect->Get<ParticleSystem>()->SortingOrder(), 5);
        EXPECT_EQ(effect->Get<ParticleSystem>()->SortingLayer(), "UI");
        VFXMgr::RecycleVFXInstance(effect);
    }
}

TEST_F(VFXMgrTest, AReusedEffectLooksLikeItsTemplate) {
    auto look = [](SceneObject* effect) {
        auto* system = effect->Get<ParticleSystem>();
        return std::tuple(system->Duration(), system->IsLooping(), system->SimulationSpeed(), system->SortingLayer(),
                          system->SortingOrder());
    };
    SceneObject* effect = VFXMgr::GetVFXInstance(name, false);
    const auto own = look(effect);
    VFXMgr::RecycleVFXInstance(effect);
    // Changes the layer, order, duration and speed of the instance before giving it back.
    VFXMgr::RecycleVFXInstance(
        VFXMgr::GetVFXInstance(name, false, {.sortingLayer = "UI", .sortingOrder = 5, .duration = 7, .playSpeed = 3}));
    // Comparing looks proves something only if this is the instance that was changed.
    ASSERT_EQ(VFXMgr::GetVFXInstance(name, false), effect);
    EXPECT_EQ(look(effect), own);
}

TEST_F(VFXMgrTest, ATimerThatIsDueDoesNotEndTheNextPlay) {
    SceneObject *effect = nullptr, *next = nullptr;
    // Due just before the effect's own timer. In one long frame it gives the effect back and takes
    // it out again, so the older timer then meets an instance in its next use and must leave it
    // alone.
    TimerMgr::StartTimerWithTimeInterval(.999f, [&](const std::any&) {
        VFXMgr::RecycleVFXInstance(effect);
        next = VFXMgr::GetVFXInstance(name, false);
    });
    effect = VFXMgr::GetVFXInstance(name, true);
    RunFrame(1.5);  // both are due
    EXPECT_EQ(next, effect);
    EXPECT_TRUE(next->IsActive());
}

TEST_F(VFXMgrTest, OftenUsedEffectsAreThere) {
    SceneObject& place = *Engine::Scene::Create("place");
    for (SceneObject* effect :
         {VFXMgr::PlayTouWeiEffects({}), VFXMgr::PlaytreasureChestOpenEffects({}),
          VFXMgr::PlayDeadLandPurificationTip({}), VFXMgr::PlaySynthesis(place), VFXMgr::PlayJinbixing(place),
          VFXMgr::PlayLockLighting(place), VFXMgr::PlaytreasureChestWaitEffects(place)})
        EXPECT_TRUE(effect->IsActive());
    Run(1.1);
    // Four of the effects were put on place; the two that end by themselves have left it.
    EXPECT_EQ(place.ChildCount(), 2) << "some stay until they are given back";
}
