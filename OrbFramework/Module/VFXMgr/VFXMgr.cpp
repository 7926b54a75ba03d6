/*
 * Plays effects from pools, one pool for each template name. GetVFXInstance takes an instance,
 * changes its look if asked and notes it in playing; RecycleVFXInstance, called by a timer or by
 * hand, removes the note and returns the instance. PlayAt and PlayOn add a place to that.
 */
#include "OrbFramework/Module/VFXMgr/VFXMgr.h"

#include "Engine/Animation/ParticleSystem.h"
#include "OrbFramework/Module/ObjectPool/SceneObjectPool.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/Debug.h"

#include <map>
#include <memory>

using namespace Engine;

namespace OrbFramework {

SceneObjectPool& VFXMgr::PoolOf(const std::string& name) {
    static std::map<std::string, std::unique_ptr<SceneObjectPool>> pools;
    std::unique_ptr<SceneObjectPool>& pool = pools[name];
    if (!pool) pool = std::make_unique<SceneObjectPool>(ResMgr::Load<SceneObject>(name), poolRoot.Get());
    return *pool;
}

SceneObject* VFXMgr::GetVFXInstance(std::string_view vfxName, bool autoRecycle, const VFXLook& look,
                                    Callback recycleCallBack) {
    std::string name(vfxName);
    SceneObject* effect = PoolOf(name).GetInstance();
    if (!look.IsOwn()) Apply(look, name, *effect);
    int timer = 0;
    // A duration of 0 gives a timer of 1, while the look itself keeps the template's duration. The
    // timer holds a Ref, so that it can tell when the effect has been destroyed meanwhile.
    if (autoRecycle)
        timer =
            TimerMgr::StartTimerWithTimeInterval(look.duration == 0 ? 1 : look.duration,
                                                 [effect = Ref(effect)](const std::any&) { VFXEndCallback(effect); });
    playing[effect] = {name, timer, std::move(recycleCallBack), !look.IsOwn()};
    return effect;
}

// Everything counts from the template: a reused effect keeps nothing of its last look.
void VFXMgr::Apply(const VFXLook& look, const std::string& name, const SceneObject& effect) {
    // Systems are matched with the template's by index, so an instance must keep the same particle
    // systems in the same order.
    auto originals = ResMgr::Load<SceneObject>(name)->GetAllInChildren<ParticleSystem>(true);
    auto systems = effect.GetAllInChildren<ParticleSystem>(true);
    for (size_t i = 0; i < systems.size(); i++) {
        ParticleSystem& system = *systems[i];
        const ParticleSystem& original = *originals[i];
        system.SetSimulationSpeed(look.IsOwn() ? original.SimulationSpeed() : look.playSpeed);
        // An order of -1 means no change; others are added to the template's, so 3 with a look of
        // 10 gives 13.
        system.SetSorting(look.sortingLayer.empty() ? original.SortingLayer() : look.sortingLayer,
                          original.SortingOrder() + (look.sortingOrder == -1 ? 0 : look.sortingOrder));
        system.SetLooping(look.duration == 0 && original.IsLooping());
        system.SetDuration(look.duration == 0 ? original.Duration() : look.duration);
        if (look.duration == 0) continue;
        system.Stop();
        system.Play();
    }
}

// An effect on an object goes with it.
void VFXMgr::VFXEndCallback(const Ref<SceneObject>& effect) {
    if (effect) return RecycleVFXInstance(effect.Get());
    playing.erase(effect);
    Debug::LogE("特效计时结束回调对象为空");
}

void VFXMgr::RecycleVFXInstance(SceneObject* effect) {
    // Taking the entry out first makes a second call for the same effect, even from onRecycled,
    // return without doing anything.
    auto found = playing.extract(effect);
    if (!effect || !found) return;
    Playing ended = std::move(found.mapped());
    if (ended.onRecycled) ended.onRecycled();
    PoolOf(ended.name).RecycleInstance(effect);
    if (ended.isChanged) Apply({}, ended.name, *effect);
    // Needed when the effect is recycled early: its old timer would otherwise end the next use of
    // the same instance.
    TimerMgr::Stop(ended.timer);
}

void VFXMgr::ClearAllAutoRecycleVFX() {
    std::vector<Ref<SceneObject>> ending;
    for (auto& [effect, entry] : playing) {
        // Timer 0 marks an effect without automatic recycling; it plays on.
        if (entry.timer == 0) continue;
        // Effects cleared this way end without running their callback.
        entry.onRecycled = nullptr;
        ending.push_back(effect);
    }
    // Recycling removes entries from playing, so it has to wait until the loop over it is done.
    for (const Ref<SceneObject>& effect : ending) RecycleVFXInstance(effect.Get());
}

SceneObject* VFXMgr::PlayAt(std::string_view name, Vector3 position, const VFXLook& look) {
    SceneObject* effect = GetVFXInstance(name, true, look);
    effect->transform.SetPosition(position);
    return effect;
}

SceneObject* VFXMgr::PlayOn(SceneObject& parent, std::string_view name, float height, bool autoRecycle) {
    SceneObject* effect = GetVFXInstance(name, autoRecycle);
    effect->SetParent(&parent);
    // Scale and position are local, so they are set after the new parent.
    effect->transform.SetLocalScale({1, 1, 1});
    effect->transform.SetLocalPosition({0, height, 0});
    return effect;
}

}
