/*
 * Passes a logout on to the registered objects in the order they came; one registered twice is
 * logged and still told once.
 */
#pragma once

#include "OrbFramework/Module/ModelMgr/Registry.h"

namespace OrbFramework {

class ILogout {
public:
    virtual ~ILogout() = default;
    virtual void Logout() = 0;
};

// Tells when the player has left the account.
class LogoutMgr {
public:
    static void RegisterLogout(ILogout* target) { targets.Add(target, "重复注册ILogout接口，请检查"); }
    static void Logout() { targets.Tell(&ILogout::Logout); }

private:
    static inline Registry<ILogout> targets;
};

}
