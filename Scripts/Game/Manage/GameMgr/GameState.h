#pragma once

#include <boost/describe/enum.hpp>

namespace Game {

// What the player does as a whole. The values are flags, so that a set of states fits one number.
enum class GameState {
    Login = 1,
    MergeScene = 2,  // the home scene
    FightScene = 4,
    AdventureScene = 8,  // a chapter battle
    MapEditor = 16,
    ChallengeMap = 32  // a floor of the tower
};
BOOST_DESCRIBE_ENUM(GameState, Login, MergeScene, FightScene, AdventureScene, MapEditor, ChallengeMap)

}
