/*
 * Makes every registered IAwake object before waking the first, and owns them from then on.
 */
#include "OrbFramework/Module/ModelMgr/ScriptletMgr.h"

#include "Engine/Scene/Register.h"

namespace OrbFramework {

REGISTER_COMPONENT(ScriptletMgr)

void ScriptletMgr::OnCreated() {
    for (auto create : factories) awake.push_back(create());
    for (const auto& object : awake) object->Awake();
}

}
