#pragma once

#include "Engine/Core/Catalog.h"
#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ObjectPool/PoolLists.h"
#include "OrbFramework/Util/Debug.h"

#include <memory>
#include <stdexcept>
#include <string>

namespace Game {

// The classes of one kind of battle object; each registers beside its definition:
//     REGISTER_POOLED(BuffBase, Buff_ChangeScale)
template <class T>
using PooledClasses = Engine::Classes<T, const typename T::Arguments&>;
#define REGISTER_POOLED(Base, Class) REGISTER_CLASS(::Game::PooledClasses<Base>, Class)

// Pools battle objects of one class, which is chosen by name: "Buff" and the type ChangeScale give Buff_ChangeScale.
template <class T>
class ReflectionPool {
public:
    using Arguments = typename T::Arguments;

    // Throws when there is no such class. A type without a name goes by its number.
    template <class Enum>
    ReflectionPool(Enum type, std::string_view typeName) {
        std::string name = OrbFramework::Format("{0}_{1}", typeName, type);
        create = PooledClasses<T>::Find(name);
        if (!create) throw std::logic_error("不存在 " + name);
    }

    Engine::Event<T*> OnCreateBlueprint;  // a new instance
    Engine::Event<T*> Event_OutPool;
    Engine::Event<T*> Event_ReturnPool;

    T* GetInstance(const Arguments& arguments) {
        T* instance = lists.TakeIdle();
        if (!instance) {
            instance = CreateInstance(arguments);
            OnCreateBlueprint.Raise(instance);
        }
        instance = instance->Initialize(arguments);
        lists.MarkOut(instance);
        Event_OutPool.Raise(instance);
        return instance;
    }
    T* CreateInstance(const Arguments& arguments) { return objects.emplace_back(create(arguments)).get(); }
    void RecycleInstance(T* obj) {
        Event_ReturnPool.Raise(obj);
        if (!lists.MarkIdle(obj))
            OrbFramework::Debug::LogE("非常非常非常致命的错误 ：池子里的东西进行了二次回收,找程序！！！");
    }
    void RecycleAllInstance() { lists.MarkAllIdle(); }

    size_t Count() const { return lists.IdleCount(); }
    size_t OutCount() const { return lists.OutCount(); }
    std::vector<T*> GetOutPoolList() const { return lists.Out(); }

private:
    typename PooledClasses<T>::Maker create;
    OrbFramework::PoolLists<T> lists;
    std::vector<std::unique_ptr<T>> objects;
};

}
