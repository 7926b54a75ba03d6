#pragma once

#include "Scripts/Game/Manage/GameMgr/GameState.h"
#include "Scripts/Game/NewBattle/BabelTowerModel.h"

#include <string_view>
#include <vector>

namespace Game {

// Shows for a moment where a task is done: a hand that points or drags, or a tip. What it shows depends on where the
// player is and on what the task counts; the tables stand in Bootstraps.cpp.
class Bootstraps {
public:
    // The task's counter with its parameters. Nothing happens while the player is neither at home nor in a battle.
    static void Run(GameState state, std::string_view counterType, const std::vector<int>& counterParams);
    // False while the player can do nothing there: the tower is climbed, or the board stands still without parcels.
    static bool LeadsOn(std::string_view counterType);
    // Opens the choice of adventures, with this one marked.
    static void OpenAdventureSelectUI(BabelTowerModel::AdventureType highLightType);
};

}
