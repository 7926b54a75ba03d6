/*
 * Starts a monster's death: turns its collider off, hides its companions, plays the death sound
 * and runs the dying animation once, whose callback then moves the monster on to Dead.
 */
#include "Engine/Contacts/Collider.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

namespace Game {

// Falls, and can't be touched any more.
class Status_MapMonster_DeadAnimation : public StatusOf<MapMonster> {
    void StatusEnter() override {
        MapMonster& monster = Unit();
        monster.costomCollider->SetEnabled(false);
        monster.HideCompanions();
        monster.PlayOnce(monster.AnimationName_Died, [&monster] { monster.SwitchStatus(StatusType::Dead); });
        OrbFramework::SoundMgr::Instance().PlayMonsterDeadSound(monster.TableId);
    }
};
REGISTER_STATUS(Status_MapMonster_DeadAnimation)

}
