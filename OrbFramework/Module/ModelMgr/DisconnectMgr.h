#pragma once

#include "OrbFramework/Module/ModelMgr/Registry.h"

namespace OrbFramework {

class IManualDisconnected {
public:
    virtual ~IManualDisconnected() = default;
    virtual void OnManualDisconnected() = 0;
    virtual void OnManualReconnection() = 0;
};

// Tells when the game itself drops the connection to its server, and when it is back.
class DisconnectMgr {
public:
    static void RegisterManualDisconnect(IManualDisconnected* target) {
        targets.Add(target, "重复注册IManualDisconnected接口,请检查");
    }
    static void OnManualDisconnected() { targets.Tell(&IManualDisconnected::OnManualDisconnected); }
    static void OnManualReconnection() { targets.Tell(&IManualDisconnected::OnManualReconnection); }

private:
    static inline Registry<IManualDisconnected> targets;
};

}
