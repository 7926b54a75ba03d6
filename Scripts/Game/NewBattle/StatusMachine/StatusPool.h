#pragma once

#include "Engine/Core/Catalog.h"
#include "OrbFramework/Module/ObjectPool/PoolLists.h"
#include "Scripts/Game/NewBattle/StatusMachine/IStatus.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Game {

// A class of states: how its objects are made, and made as new again.
struct StatusClass {
    std::unique_ptr<IStatus> (*create)();
    void (*renew)(IStatus&);

    static Engine::Catalog<StatusClass>& All();
    template <class Status>
    static bool Register(const char* name) {
        All().Register(name, {[]() -> std::unique_ptr<IStatus> { return std::make_unique<Status>(); },
                              [](IStatus& used) { static_cast<Status&>(used) = Status(); }});
        return true;
    }
};
// Beside the class's definition.
#define REGISTER_STATUS(Class) REGISTER_CLASS(::Game::StatusClass, Class)

// Lends the objects of one class of states. They start as new each time.
class StatusPool {
public:
    StatusPool(std::string_view className) : OBJ_TYPE(className) {}

    // Throws when there is no such class.
    IStatus* GetInstance(CombatUnitBase& unit);
    void RecycleInstance(IStatus* status);
    void RecycleAllInstance() { lists.MarkAllIdle(); }
    std::vector<IStatus*> GetOutPoolList() const { return lists.Out(); }
    size_t Count() const { return lists.IdleCount(); }
    size_t OutCount() const { return lists.OutCount(); }

    std::string OBJ_TYPE;

private:
    OrbFramework::PoolLists<IStatus> lists;
    std::vector<std::unique_ptr<IStatus>> objects;
};

}
