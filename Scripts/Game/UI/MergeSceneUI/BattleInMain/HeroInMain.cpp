/*
 * Plays a hero's strike and kills its target when the animation completes, not when it starts.
 */
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/HeroInMain.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/MonsterInMain.h"

namespace Game {

REGISTER_COMPONENT(HeroInMain)

void HeroInMain::StartAttack(MonsterInMain& monster) {
    // The target mustn't change in mid-strike, or the blow would fell a monster that it wasn't
    // aimed at.
    if (skeletonGraphic->CurrentName(0) == "attack") return;
    currentTarget = &monster;
    skeletonGraphic->Play(0, "attack", false).Event_Completed.Add(this, &HeroInMain::OnAttackCompleted);
}

void HeroInMain::OnAttackCompleted() {
    skeletonGraphic->Play(0, "idle", true);
    // It may have been sent away when a chapter began.
    if (currentTarget && currentTarget->IsActive()) currentTarget->PlayerMonsterDeadthAnim();
    ForgetTarget();
}

}
