/*
 * Switches the game's state and raises events before and after the change.
 */
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

#include "OrbFramework/Util/Debug.h"

using namespace OrbFramework;

namespace Game {

void GameMgr::SwitchGameState(GameState value) {
    Debug::LogI([&] { return Format("游戏状态离开{0}状态", currentState); });
    OnGameStateLeave.Raise(currentState, value);
    // Listeners to the leave event above still read the old state from CurrentState; those below
    // read the new one.
    lastState = std::exchange(currentState, value);
    hasLastState = true;
    OnGameStateEnter.Raise(lastState, currentState);
    if (lastState == GameState::Login && currentState != GameState::Login) OnLoggedIn.Raise();
    Debug::LogI([&] { return Format("游戏状态进入{0}状态", currentState); });
}

}
