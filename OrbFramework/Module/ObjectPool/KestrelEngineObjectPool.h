/*
 * Fills a pool with copies of a template and, in the hanging variant, parks them under a node.
 * Giving back switches an instance off and hangs it there before the lists take it; derived pools
 * call Hang to switch it on when it goes out.
 */
#pragma once

#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ObjectPool/GenericPool.h"

namespace OrbFramework {

// Pools copies of one template: of a scene object, or of the object that carries a component.
template <class T>
class KestrelEngineObjectPool : public GenericPool<T> {
public:
    explicit KestrelEngineObjectPool(T* blueprint) : blueprint(blueprint) {}

    // Called by GetInstance when nothing is idle. The template must still exist then, as it is
    // dereferenced.
    T* CreateInstance() override {
        if constexpr (std::is_same_v<T, Engine::SceneObject>)
            return Engine::Scene::Instantiate(*blueprint);
        else
            return Engine::Instantiate(*blueprint);
    }

protected:
    static Engine::SceneObject& ObjectOf(T* instance) {
        if constexpr (std::is_same_v<T, Engine::SceneObject>)
            return *instance;
        else
            return instance->Owner();
    }
    std::string PoolName() const override { return blueprint ? ObjectOf(blueprint.Get()).Name() : ""; }

    Engine::Ref<T> blueprint;
};

// Keeps all instances under a node of its own, active while they are out.
template <class T>
class HangingObjectPool : public KestrelEngineObjectPool<T> {
public:
    Engine::Ref<Engine::SceneObject> Parent;

    void RecycleInstance(T* obj) override {
        // Before the base class, so handlers of Event_ReturnPool find the object already inactive
        // and under the node.
        Hang(obj, false);
        KestrelEngineObjectPool<T>::RecycleInstance(obj);
    }
    void RecycleAllInstance() override {
        // Has to come first: the base call empties the list of what is out.
        for (T* instance : this->GetOutPoolList()) Hang(instance, false);
        KestrelEngineObjectPool<T>::RecycleAllInstance();
    }

protected:
    explicit HangingObjectPool(T* blueprint) : KestrelEngineObjectPool<T>(blueprint) {
        // The template is already set by the base constructor. A PoolName overridden further down
        // isn't reached from here.
        Parent = Engine::Scene::Create(this->PoolName());
    }
    void Hang(T* instance, bool isActive) {
        Engine::SceneObject& object = this->ObjectOf(instance);
        // Set each time, which brings back an instance that its user put under another parent.
        object.SetParent(Parent.Get(), false);
        object.SetActive(isActive);
    }
};

}
