/*
 * Puts together the modules of a tower battle, each Add pairing a class with the member it belongs
 * to. Three of the classes are tower kinds, the others have no mode in their names.
 */
#include "Scripts/Game/NewBattle/System/TowerBattleSystem.h"

#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/Bullet/BulletMgr.h"
#include "Scripts/Game/NewBattle/Skill/SkillMgr.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusMachineMgr_Tower.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Tower.h"
#include "Scripts/Game/NewBattle/System/MiscellaneousMgr.h"
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr_Tower.h"

namespace Game {

TowerBattleSystem::TowerBattleSystem() : BattleSystemBase(GameModel::Tower) {
    Add<MonsterWaveMgr_Tower>(MonsterWavaMgr);
    Add<CombatUnitMgr_Tower>(CombatUnitMgr);
    Add<StatusMachineMgr_Tower>(StatusMgr);
    // The leading :: is needed, because in here the plain name means the member.
    Add<::Game::SkillMgr>(SkillMgr);
    Add<::Game::BulletMgr>(BulletMgr);
    Add<::Game::BuffMgr>(BuffMgr);
    Add<::Game::MiscellaneousMgr>(MiscellaneousMgr);
}

}
