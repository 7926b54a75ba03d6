#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/IModuleMgr.h"

#include <memory>
#include <vector>

namespace Game {

class BuffMgr;
class BulletMgr;
class CombatUnitMgr;
class MiscellaneousMgr;
class MonsterWaveMgr;
class SkillMgr;
class StatusMachineMgr;

// One way to fight: its modules, run in their order while the battle is on and not held. Whoever uses a module
// includes the module's header.
class BattleSystemBase : public IModuleMgr {
public:
    explicit BattleSystemBase(GameModel model) : model(model) {}

    Engine::Event<float> Event_OnUpdate;  // seconds of the frame, before the modules

    ::Game::MonsterWaveMgr* MonsterWavaMgr = nullptr;
    ::Game::CombatUnitMgr* CombatUnitMgr = nullptr;
    ::Game::StatusMachineMgr* StatusMgr = nullptr;
    ::Game::SkillMgr* SkillMgr = nullptr;
    ::Game::BulletMgr* BulletMgr = nullptr;
    ::Game::BuffMgr* BuffMgr = nullptr;
    ::Game::MiscellaneousMgr* MiscellaneousMgr = nullptr;

    int CurLevel = 0;  // the chapter or the floor

    bool GameSwitch() const { return gameSwitch; }
    void SetGameSwitch(bool value);
    // Holds the battle and the game's time, while the player chooses.
    bool PauseSwitch() const { return pauseSwitch; }
    void SetPauseSwitch(bool value);

    void Start() override;
    void Stop() override;
    void Update() override;
    void FixedTick() override;
    // Decided: the units stand still, and the result is shown. The first outcome counts; another one may follow in the
    // same step.
    void BattleResult(bool success);

protected:
    // In the order of their steps.
    template <class Module, class Field>
    Module* Add(Field*& field) {
        auto module = std::make_unique<Module>(*this);
        Module* added = module.get();
        field = added;
        modules.push_back(std::move(module));
        return added;
    }

private:
    // Not while the game's time stands still, whoever holds it.
    bool IsRunning() const;

    const GameModel model;
    std::vector<std::unique_ptr<IModuleMgr>> modules;
    bool gameSwitch = false;
    bool pauseSwitch = false;
};

}
