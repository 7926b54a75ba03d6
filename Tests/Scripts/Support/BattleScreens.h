/*
 * Sets up battles with a camera, the UI and the battlefield, so that tests can start one and press
 * the buttons it shows.
 */
#pragma once

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Support/BattleStage.h"
#include "Scripts/Support/NewPlayer.h"

// Battles with the screens that they open.
class BattleScreens : public NewPlayer {
protected:
    BattleScreens() {
        OrbFramework::L10Mgr::Initialize();
        OrbFramework::UIMgr::Initialize(Engine::Scene::Create("camera")->Add<Engine::Camera>());
        Engine::Scene::Instantiate(*OrbFramework::ResMgr::Load<Engine::SceneObject>("Battlefield"));
    }
    void Start(Game::GameModel model, int level) {
        using Game::GameState;
        bool isTower = model == Game::GameModel::Tower;
        // The game's state changes first, so the scene for this kind of battle is entered before
        // the battle starts.
        Game::GameMgr::SwitchGameState(isTower ? GameState::ChallengeMap : GameState::AdventureScene);
        BattleStage::Start(model, level);
    }
    // None when it can't be seen.
    static Engine::SceneObject* Shown(const char* path) { return Engine::Scene::FindPath(path); }
    static void Click(const char* path) { Shown(path)->Get<Engine::Button>()->Click(); }

    // Built after NewPlayer and before the constructor's body: the player is logged in, but the
    // constructor hasn't initialized the UI yet.
    BattleStage stage;
};
