#pragma once

#include "Support/EngineTest.h"

#include <gameNetwork.pb.h>
#include <map>
#include <memory>
#include <string>

namespace Engine {
class SceneObject;
}

// A player who has just begun, with the tables of the game and all its models. Each screen that a model opens leaves a
// line in the log.
class NewPlayer : public EngineTest {
public:
    NewPlayer();
    // Replaces a table of the game and begins anew.
    void BeginWith(const std::string& rowType, const std::string& rows);
    // Ends the game and starts it again with what was saved, after a time in seconds.
    void Restart(double pause = 0);
    // The same after a kill: only what is on the disk is left.
    void RestartFromDisk();
    // All of it in one frame.
    void Wait(double seconds);
    // With a finger, which reaches what lies on top.
    void TapOn(const Engine::SceneObject& object);
    // How often the view was shown.
    int CountOpened(const std::string& view) const { return CountLogged("UIMgr ShowUI: " + view); }

    // What the player has of an attribute.
    static int64_t Amount(int type);
    gameNetworkData::GameData& Game() { return *records->mutable_game(); }
    gameNetworkData::AccountData& Account() { return *records->mutable_base(); }

private:
    void Login(std::shared_ptr<gameNetwork::GetLoginDataResponse> loginData);
    void Begin();

    std::shared_ptr<gameNetwork::GetLoginDataResponse> records;
    std::map<std::string, std::string> tables;
};
