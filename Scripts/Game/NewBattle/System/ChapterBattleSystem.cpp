#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"

#include "Engine/Run/Time.h"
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
    Units = Add<CombatUnitMgr_Chapter>(CombatUnitMgr);
    Add<StatusMachineMgr_Chapter>(StatusMgr);
    Add<::Game::SkillMgr>(SkillMgr);
    Add<::Game::BulletMgr>(BulletMgr);
    Add<::Game::BuffMgr>(BuffMgr);
    Effects = Add<MiscellaneousMgr_Chapter>(MiscellaneousMgr);
    Add<BonusMgr>(BonusCardMgr);
}

// The field is cleared behind the result, once that covers it; at once when cards still hold it. A floor of the tower
// stays until the player leaves it.
void ChapterBattleSystem::Update() {
    constexpr float untilCovered = .35f;  // seconds
    BattleSystemBase::Update();
    decidedFor = GameSwitch() ? 0 : decidedFor + Engine::Time::UnscaledDelta();
    if (decidedFor > untilCovered || (!GameSwitch() && PauseSwitch())) GameModelMgr::EndGame(GameModel::Chapter);
}

}
