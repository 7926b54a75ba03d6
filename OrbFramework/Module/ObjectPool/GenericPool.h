#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ObjectPool/PoolLists.h"
#include "OrbFramework/Util/Debug.h"

#include <memory>

namespace OrbFramework {

// Hands out records and takes them back instead of making new ones. It owns them all and never gets smaller.
template <class T>
class GenericPool {
public:
    virtual ~GenericPool() = default;

    Engine::Event<T*> OnCreateBlueprint;  // a new instance
    Engine::Event<T*> Event_OutPool;
    Engine::Event<T*> Event_ReturnPool;

    virtual T* GetInstance() {
        T* instance = lists.TakeIdle();
        if (!instance) {
            instance = CreateInstance();
            if (!instance) return nullptr;
            OnCreateBlueprint.Raise(instance);
        }
        lists.MarkOut(instance);
        Event_OutPool.Raise(instance);
        return instance;
    }
    virtual T* CreateInstance() {
        if constexpr (std::is_base_of_v<Engine::Object, T>)
            return nullptr;  // engine objects are copies of a template
        else
            return records.emplace_back(std::make_unique<T>()).get();
    }
    virtual void RecycleInstance(T* obj) {
        Event_ReturnPool.Raise(obj);
        if (!lists.MarkIdle(obj))
            Debug::LogError("非常非常非常致命的错误 ：池子里的东西进行了二次回收,找程序！！！" + PoolName());
    }
    // Raises no events.
    virtual void RecycleAllInstance() { lists.MarkAllIdle(); }

    std::vector<T*> GetOutPoolList() const { return lists.Out(); }
    std::vector<T*> GetAllOutPoolInstances() const { return lists.Out(); }

protected:
    virtual std::string PoolName() const { return typeid(T).name(); }

private:
    PoolLists<T> lists;
    std::vector<std::unique_ptr<T>> records;
};

}
