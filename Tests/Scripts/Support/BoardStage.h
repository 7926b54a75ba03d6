#pragma once

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/Game/Adventure/GestureBaseMgr.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

// The home board with its chest bar, alone in the middle of the screen. The player must be logged in.
class BoardStage {
public:
    BoardStage() {
        OrbFramework::ResMgr::Initialize();
        auto* camera = Engine::Scene::Create("UICamera")->Add<Engine::Camera>();
        camera->SetOrthographicSize(8.12f);
        camera->SetBackgroundColor({.24f, .3f, .45f, 1});
        Engine::Scene::Create("gestures")->Add<Game::GestureBaseMgr>();
        canvas = Engine::Scene::Create("canvas");
        canvas->Add<Engine::Canvas>();
    }

    // The saved board, or a fresh one.
    void Open() {
        board = Engine::Instantiate(*OrbFramework::ResMgr::Load<Game::GridMapMgr>("GridMapMgr"), canvas);
        board->Initializer();
        board->InitialzerFinger();
    }

    static int64_t Boxes() { return Game::PlayerModel::GetPlayerAttribute(gameNetworkData::Box); }
    static void SetBoxes(int64_t count) { Game::PlayerModel::SetPlayerAttribute(gameNetworkData::Box, count); }

    // In screen pixels.
    static Engine::Vector2 PlaceOf(Game::Point cell) {
        Engine::Vector2 world = Game::GridMapMgr::Coordinate2WorldPosition(cell);
        return Engine::Camera::Active().front()->WorldToScreen({world, 0});
    }

    Engine::SceneObject* canvas;
    Engine::Ref<Game::GridMapMgr> board;
};
