/*
 * Routes the game to one of two battle systems and remembers which one is fighting. StartGame ends
 * the battle before it, if there is one, and EndGame clears the mode; Update and FixedTick reach
 * only the current system. The speed of battle is kept here too.
 */
#include "Scripts/Game/NewBattle/GameModelMgr.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/NewBattle/System/TowerBattleSystem.h"

#include <stdexcept>

namespace Game {

ChapterBattleSystem& GameModelMgr::Chapter() {
    // Made on the first call and never deleted, so no destructor runs at program exit.
    static auto& system = *new ChapterBattleSystem;
    return system;
}

TowerBattleSystem& GameModelMgr::Tower() {
    static auto& system = *new TowerBattleSystem;
    return system;
}

BattleSystemBase& GameModelMgr::SystemOf(GameModel model) {
    if (model == GameModel::Chapter) return Chapter();
    return Tower();
}

void GameModelMgr::SetBattleTimeScale(float value) {
    battleTimeScale = value;
    // During a pause the new speed is stored, but time stands still.
    const bool isHeld = curModel && SystemOf(*curModel).PauseSwitch();
    Engine::Time::SetScale(isHeld ? 0 : value);
}

void GameModelMgr::ShowBattlefield() {
    if (!ScreenGestureTool::Instance) return;
    Engine::Camera& camera = ScreenGestureTool::Instance->MapCamera();
    camera.SetOrthographicSize(12);
    camera.GetTransform().SetPosition({0, 15, -10});
}

void GameModelMgr::StartGame(GameModel model, int level) {
    SetBattleTimeScale(DEFAULT_BATTLE_TIME_SCALE);
    ShowBattlefield();
    // A second start of the running mode keeps its level: asking for 5 during 3 leaves 3.
    if (curModel == model && SystemOf(model).GameSwitch()) return;
    if (curModel) EndGame(*curModel);
    SystemOf(model).CurLevel = level;
    // The mode is set after Start, so if that throws, no battle counts as running.
    SystemOf(model).Start();
    curModel = model;
}

// Also an end that is refused, or fails, leaves the usual speed.
void GameModelMgr::EndGame(GameModel model) {
    SetBattleTimeScale(DEFAULT_BATTLE_TIME_SCALE);
    if (curModel != model)
        throw std::logic_error(OrbFramework::Format("尝试停止非进行的游戏模式,当前模式{0},关闭模式{1}",
                                                    curModel ? OrbFramework::ToText(*curModel) : "", model));
    SystemOf(model).Stop();
    curModel = std::nullopt;
    // Repeated because the mode is empty now: a battle that was paused no longer holds time at 0.
    SetBattleTimeScale(DEFAULT_BATTLE_TIME_SCALE);
}

void GameModelMgr::Update() {
    if (curModel) SystemOf(*curModel).Update();
}

void GameModelMgr::FixedTick() {
    if (curModel) SystemOf(*curModel).FixedTick();
}

}
