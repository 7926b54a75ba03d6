/*
 * Refreshes a tile in two passes: first each rule shows or hides its pictures, then those with a
 * dark twin are set bright or dark against the main rule.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/CustomRuleTile.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Util/Debug.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(CustomRuleTile)

void CustomRuleTile::Refresh(const TileNeighbourhood& around, bool brightOrDark) {
    const TilingRule* mainRule = nullptr;
    for (const TilingRule& rule : m_TilingRules) {
        rule.ApplyRule(around);
        if (!rule.is_Important) continue;
        // The first important rule stays the main one; further ones are only logged.
        if (mainRule)
            OrbFramework::Debug::LogE("只能有一个MainRule，现在有多个！");
        else
            mainRule = &rule;
    }
    if (!mainRule) return;
    // Needs a loop of its own, because the main rule may stand behind others in the list.
    for (const TilingRule& rule : m_TilingRules)
        if (rule.m_openBD) rule.ApplyBrightOrDark(brightOrDark, *mainRule);
}

}
