/*
 * Runs a battle's modules in the order in which they were added, and holds the switches that let
 * them run. Start opens the battle, Update and FixedTick pass each step on while it runs, and
 * BattleResult closes it and shows the outcome.
 */
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"

#include "Engine/Run/Time.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusMachineMgr.h"
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr.h"

namespace Game {

void BattleSystemBase::SetGameSwitch(bool value) {
    OrbFramework::Debug::LogD([&] { return OrbFramework::Format("gameswitch从{0}切换到{1}", gameSwitch, value); },
                              "GameSwitch");
    // Set after the log, which reads the old value.
    gameSwitch = value;
}

void BattleSystemBase::SetPauseSwitch(bool value) {
    pauseSwitch = value;
    // Letting go returns to the battle's own pace, which needn't be 1.
    Engine::Time::SetScale(value ? 0 : GameModelMgr::BattleTimeScale());
}

void BattleSystemBase::Start() {
    SetGameSwitch(true);
    pauseSwitch = false;
    // The wave manager must know its level before its Start.
    MonsterWavaMgr->Config(CurLevel);
    for (auto& module : modules) module->Start();
}

void BattleSystemBase::Stop() {
    for (auto& module : modules) module->Stop();
}

bool BattleSystemBase::IsRunning() const { return gameSwitch && !pauseSwitch && Engine::Time::Scale() > 0; }

// Every module has its turn, also when one before it decides the battle.
void BattleSystemBase::Update() {
    if (!IsRunning()) return;
    Event_OnUpdate.Raise(Engine::Time::Delta());
    for (auto& module : modules) module->Update();
}

void BattleSystemBase::FixedTick() {
    if (!IsRunning()) return;
    for (auto& module : modules) module->FixedTick();
}

void BattleSystemBase::BattleResult(bool success) {
    if (!gameSwitch) return;
    SetGameSwitch(false);
    // Units whose turn is still to come in this step are stopped by it as well.
    StatusMgr->statusMachineSwitch = false;
    GameModelMgr::SetBattleTimeScale(1);  // the result has its own pace
    OrbFramework::UIMgr::ShowUI("BattleResultUI", {model, success});
}

}
