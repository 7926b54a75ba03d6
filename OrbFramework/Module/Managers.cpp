/*
 * Asks for the three managers in turn, ScriptletMgr last: its OnCreated wakes other objects, after
 * the calls for timers and threads.
 */
#include "OrbFramework/Module/Managers.h"

#include "OrbFramework/Module/ModelMgr/ScriptletMgr.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/KeptComponent.h"

namespace OrbFramework {

void CreateManagers() {
    KeptComponent<TimerMgr>("TimerMgr");
    KeptComponent<ThreadUtil>("ThreadTool");
    KeptComponent<ScriptletMgr>("ScriptletMgr");
}

}
