#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"
#include "Engine/Scene/SceneObject.h"

#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>

namespace OrbFramework {

class SceneObjectPool;

// How an effect differs from its template.
struct VFXLook {
    std::string sortingLayer = {};  // empty: its own
    int sortingOrder = -1;          // added to its own; -1: none
    float duration = 0;             // seconds; it no longer loops then. 0: its own
    float playSpeed = 1;            // counts only together with one of the others

    bool IsOwn() const { return sortingLayer.empty() && sortingOrder == -1 && duration == 0; }
};

// Plays effects by the names of their templates (Content/Effects) and keeps them for the next time.
//     VFXMgr::GetVFXInstance("HealEffect", true)->transform.SetPosition(place);
class VFXMgr {
public:
    using SceneObject = Engine::SceneObject;
    using Vector3 = Engine::Vector3;
    using Callback = std::function<void()>;

    // With autoRecycle it comes back after its duration, or else after a second; otherwise the caller gives it back.
    // The callback runs just before: forget the effect there.
    static SceneObject* GetVFXInstance(std::string_view vfxName, bool autoRecycle, const VFXLook& look = {},
                                       Callback recycleCallBack = {});
    // Leaves alone what isn't in use.
    static void RecycleVFXInstance(SceneObject* effect);
    // Without their callbacks.
    static void ClearAllAutoRecycleVFX();

    // Where resting effects lie; before the first effect.
    static void Initialize(SceneObject& parent) { poolRoot = &parent; }

    // Effects that are often used.
    static SceneObject* PlayBeAttackEffect(std::string_view name, Vector3 position) { return PlayAt(name, position); }
    static SceneObject* PlayAttackEffect(std::string_view name, Vector3 position) { return PlayAt(name, position); }
    static SceneObject* PlayDeadEffect(std::string_view name, Vector3 position) {
        return PlayAt(name, position, {.sortingLayer = "FloatingEffect"});
    }
    static SceneObject* PlayBulletHitTargetEffect(std::string_view name, Vector3 position) {
        return PlayAt(name, position, {.sortingLayer = "FloatingEffect"});
    }
    static SceneObject* PlayTouWeiEffects(Vector3 position) { return PlayAt("TouWei", position); }
    static SceneObject* PlaytreasureChestOpenEffects(Vector3 position) {
        return PlayAt("TreasureChestOpenEffects", position);
    }
    static SceneObject* PlayDeadLandPurificationTip(Vector3 position) { return PlayAt("DeadLandCured", position); }
    static SceneObject* PlayDir1Effect(const SceneObject& place) {
        return PlayAt("Dir1Effect_Skeletal", place.transform.Position());
    }
    static SceneObject* PlaySynthesis(SceneObject& parent) { return PlayOn(parent, "Synthesis", .75f, true); }
    static SceneObject* PlayJinbixing(SceneObject& parent) { return PlayOn(parent, "ShouJi", 0, true); }
    // These stay until they are given back.
    static SceneObject* PlayLockLighting(SceneObject& parent) { return PlayOn(parent, "LockLighting", .75f, false); }
    static SceneObject* PlaytreasureChestWaitEffects(SceneObject& parent) {
        return PlayOn(parent, "TreasureChestWaitEffects", -.75f, false);
    }

private:
    struct Playing {
        std::string name;
        int timer = 0;  // 0: the caller gives it back
        Callback onRecycled;
        bool isChanged = false;  // it looks differently from its template
    };

    static SceneObject* PlayAt(std::string_view name, Vector3 position, const VFXLook& look = {});
    static SceneObject* PlayOn(SceneObject& parent, std::string_view name, float height, bool autoRecycle);
    static void VFXEndCallback(const Engine::Ref<SceneObject>& effect);
    static SceneObjectPool& PoolOf(const std::string& name);
    static void Apply(const VFXLook& look, const std::string& name, const SceneObject& effect);

    static inline std::unordered_map<Engine::Ref<SceneObject>, Playing> playing;
    static inline Engine::Ref<SceneObject> poolRoot;
};

}
