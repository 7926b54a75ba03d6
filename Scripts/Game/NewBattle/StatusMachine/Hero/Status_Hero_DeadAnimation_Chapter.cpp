/*
 * Disables the dying hero's collider, then plays the death animation once; its callback switches
 * the hero to Dead.
 */
#include "Scripts/Game/NewBattle/StatusMachine/Hero/Status_Hero_DeadAnimation_Chapter.h"

#include "Engine/Contacts/Collider.h"

namespace Game {

REGISTER_STATUS(Status_Hero_DeadAnimation_Chapter)

void Status_Hero_DeadAnimation_Chapter::StatusEnter() {
    HeroCombat& hero = Unit();
    hero.costomCollider->SetEnabled(false);
    hero.PlayOnce(hero.AnimationName_Died, [&hero] { hero.SwitchStatus(StatusType::Dead); });
}

}
