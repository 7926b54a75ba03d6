#pragma once

#include "OrbFramework/Module/ObjectPool/KestrelEngineObjectPool.h"

namespace OrbFramework {

// Pools the objects that carry a component. They keep the scale they were given.
template <class T>
class ScriptletPool : public HangingObjectPool<T> {
public:
    explicit ScriptletPool(T* blueprint, Engine::SceneObject* transform = nullptr) : HangingObjectPool<T>(blueprint) {
        if (!transform) return;
        this->Parent->SetParent(transform);
        this->Parent->transform.SetLocalScale({1, 1, 1});
        this->Parent->transform.SetLocalPosition({});
    }

    T* GetInstance() override {
        T* instance = HangingObjectPool<T>::GetInstance();
        this->Hang(instance, true);
        return instance;
    }
};

}
