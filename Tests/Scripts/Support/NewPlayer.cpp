/*
 * Logs a new player in for tests and lets them change tables, restart, wait and tap. Every login
 * here goes through Login, which keeps hold of the records that the game is given.
 */
#include "Scripts/Support/NewPlayer.h"

#include "Engine/Device/Preferences.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Input/Input.h"
#include "Engine/Scene/SceneObject.h"
#include "Protocol/Encoding.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Support/GameStart.h"

using namespace OrbFramework;
using gameNetwork::GetLoginDataResponse;

NewPlayer::NewPlayer() {
    // Asked when a table is loaded, so rows put into tables later win over the game's once the
    // loaded ones are dropped.
    GameStart::CreateModels([this](const std::string& rowType) {
        auto replaced = tables.find(rowType);
        return replaced == tables.end() ? GameStart::Table(rowType) : replaced->second;
    });
    Begin();
}

void NewPlayer::BeginWith(const std::string& rowType, const std::string& rows) {
    tables[rowType] = rows;
    // Rows already loaded could otherwise stay in use. The login that follows starts a new player,
    // so earlier progress is gone.
    TableDataMgr::UnloadAllTableData();
    Begin();
}

void NewPlayer::Begin() { Login(GameStart::NewRecords()); }

void NewPlayer::Restart(double pause) {
    // Going through bytes lets only what the records hold survive the restart. They are taken
    // before the clock moves.
    const std::string saved = Protocol::Encode(*records);
    TimerMgr::Close();
    clock->Step(pause);
    TimerMgr::ResetSeverTimestamp(Engine::Clock::UtcMilliseconds());
    Login(std::make_shared<GetLoginDataResponse>(Protocol::Decode<GetLoginDataResponse>(saved)));
}

void NewPlayer::RestartFromDisk() {
    // Read first, because Login replaces records.
    const int userId = records->base().userid();
    TimerMgr::Close();
    Engine::Preferences::Load();
    auto loginData = std::make_shared<GetLoginDataResponse>();
    *loginData->mutable_base() = Game::GameMgr::LoadAccountData(userId);
    *loginData->mutable_game() = Game::GameMgr::LoadGameData(userId);
    Login(std::move(loginData));
}

void NewPlayer::Wait(double seconds) {
    clock->Step(seconds);
    RunFrame();
}

void NewPlayer::TapOn(const Engine::SceneObject& object) {
    const auto place = Engine::Camera::For(object)->WorldToScreen(object.transform.WorldRect().Center());
    // Press and release fall in separate frames, so that each phase is seen by itself.
    for (auto phase : {Engine::TouchPhase::Began, Engine::TouchPhase::Ended}) {
        Engine::Input::Touch(0, phase, place);
        RunFrame();
    }
}

int64_t NewPlayer::Amount(int type) { return Game::PlayerModel::GetPlayerAttribute(type); }

void NewPlayer::Login(std::shared_ptr<GetLoginDataResponse> loginData) {
    records = loginData;
    GameStart::Login(std::move(loginData));
}
