#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"

#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/Bullet/BulletMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/Skill/SkillMgr.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusMachineMgr_Chapter.h"
#include "Scripts/Game/NewBattle/System/BonusMgr.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Chapter.h"
#include "Scripts/Game/NewBattle/System/MiscellaneousMgr_Chapter.h"
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr_Chapter.h"

namespace Game {

ChapterBattleSystem::ChapterBattleSystem() : BattleSystemBase(GameModel::Chapter) {
    Add<MonsterWaveMgr_Chapter>(MonsterWavaMgr);
    Add<CombatUnitMgr_Chapter>(CombatUnitMgr);
    Add<StatusMachineMgr_Chapter>(StatusMgr);
    Add<::Game::SkillMgr>(SkillMgr);
    Add<::Game::BulletMgr>(BulletMgr);
    Add<::Game::BuffMgr>(BuffMgr);
    Add<MiscellaneousMgr_Chapter>(MiscellaneousMgr);
    Add<BonusMgr>(BonusCardMgr);
}

// The field is cleared behind the result. A floor of the tower stays until the player leaves it.
void ChapterBattleSystem::Update() {
    BattleSystemBase::Update();
    if (!GameSwitch()) GameModelMgr::EndGame(GameModel::Chapter);
}

}
