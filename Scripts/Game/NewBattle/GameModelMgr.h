#pragma once

#include <boost/describe/enum.hpp>
#include <optional>

namespace Game {

// The ways to fight: for a chapter, or for a floor of the tower.
enum class GameModel { Chapter = 1, Tower = 2 };
BOOST_DESCRIBE_ENUM(GameModel, Chapter, Tower)

// Starts and ends battles, one at a time.
class GameModelMgr {
public:
    // None while nobody fights.
    static std::optional<GameModel> CurModel() { return curModel; }
    // The level is the chapter or the floor.
    static void StartGame(GameModel model, int level);
    // Throws when it doesn't run.
    static void EndGame(GameModel model);

private:
    static inline std::optional<GameModel> curModel;
};

}
