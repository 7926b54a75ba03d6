/*
 * Takes an instance from the base pool, then resets its scale and hangs it under the node.
 * Event_OutPool is raised before those steps, so its handlers see the object as it was left.
 */
#pragma once

#include "OrbFramework/Module/ObjectPool/KestrelEngineObjectPool.h"

namespace OrbFramework {

// Pools whole objects. They come out at scale 1.
class SceneObjectPool : public HangingObjectPool<Engine::SceneObject> {
public:
    explicit SceneObjectPool(Engine::SceneObject* blueprint, Engine::SceneObject* transform = nullptr)
        : HangingObjectPool(blueprint) {
        if (transform) Parent->SetParent(transform);
    }

    Engine::SceneObject* GetInstance() override { return GetInstance(true); }
    // With false the object comes out inactive, so the caller can prepare it first.
    Engine::SceneObject* GetInstance(bool selfActive) {
        Engine::SceneObject* instance = HangingObjectPool::GetInstance();
        instance->transform.SetLocalScale({1, 1, 1});
        Hang(instance, selfActive);
        return instance;
    }
};

}
