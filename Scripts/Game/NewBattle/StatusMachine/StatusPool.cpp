#include "Scripts/Game/NewBattle/StatusMachine/StatusPool.h"

#include "OrbFramework/Util/Debug.h"

#include <stdexcept>

namespace Game {

std::map<std::string, StatusClass, std::less<>>& StatusClass::All() {
    static std::map<std::string, StatusClass, std::less<>> classes;
    return classes;
}

IStatus* StatusPool::GetInstance(CombatUnitBase& unit) {
    auto found = StatusClass::All().find(OBJ_TYPE);
    if (found == StatusClass::All().end()) throw std::logic_error("不存在 " + OBJ_TYPE);
    IStatus* status = lists.TakeIdle();
    if (status)
        found->second.renew(*status);
    else
        status = objects.emplace_back(found->second.create()).get();
    lists.MarkOut(status);
    status->Initialize(unit);
    return status;
}

void StatusPool::RecycleInstance(IStatus* status) {
    if (!lists.MarkIdle(status))
        OrbFramework::Debug::LogE("非常非常非常致命的错误 ：池子里的东西进行了二次回收,找程序！！！" + OBJ_TYPE);
}

}
