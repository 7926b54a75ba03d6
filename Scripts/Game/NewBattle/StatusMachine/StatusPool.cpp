/*
 * Lends state objects by class name: an idle one is renewed, or a new one is made when none is
 * idle, and then it is bound to its unit.
 */
#include "Scripts/Game/NewBattle/StatusMachine/StatusPool.h"

#include "OrbFramework/Util/Debug.h"

#include <stdexcept>

namespace Game {

Engine::Catalog<StatusClass>& StatusClass::All() {
    // Built at first use, so classes can register during static initialisation in whatever order
    // their files come.
    static Engine::Catalog<StatusClass> classes;
    return classes;
}

IStatus* StatusPool::GetInstance(CombatUnitBase& unit) {
    const StatusClass* found = StatusClass::All().Find(OBJ_TYPE);
    if (!found) throw std::logic_error("不存在 " + OBJ_TYPE);
    IStatus* status = lists.TakeIdle();
    if (status)
        found->renew(*status);
    else
        status = objects.emplace_back(found->create()).get();
    lists.MarkOut(status);
    status->Initialize(unit);
    return status;
}

void StatusPool::RecycleInstance(IStatus* status) {
    if (!lists.MarkIdle(status))
        OrbFramework::Debug::LogE("非常非常非常致命的错误 ：池子里的东西进行了二次回收,找程序！！！" + OBJ_TYPE);
}

}
