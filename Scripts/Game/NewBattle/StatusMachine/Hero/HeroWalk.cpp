/*
 * Starts the move animation and sound on entry and stops the sound on exit, so a subclass
 * overriding either must call it.
 */
#include "Scripts/Game/NewBattle/StatusMachine/Hero/HeroWalk.h"

#include "OrbFramework/Module/SoundMgr/SoundMgr.h"

using OrbFramework::SDEnum;
using OrbFramework::SoundMgr;

namespace Game {

void HeroWalk::StatusEnter() {
    Unit().PlayAnimation(Unit().AnimationName_Move, true);
    SoundMgr::Instance().Play(SDEnum::sfx_battle_move);
}

void HeroWalk::StatusQuit() { SoundMgr::Instance().Stop(static_cast<int>(SDEnum::sfx_battle_move)); }

bool HeroWalk::TakeNearestTarget() {
    auto target = Units().GetNearestHeroAttackTarget(Unit());
    // Stored even when empty, which clears the old target.
    Unit().SetAttackTarget(target);
    return target.has_value();
}

}
