#pragma once

#include <string>

namespace gameNetworkData {
class AccountData;
class GameData;
}

namespace Game {

// What a new player starts with.
class PlayerUtil {
public:
    static gameNetworkData::AccountData CreateAccountData(int userId);
    // The models add their own parts when they first see it.
    static gameNetworkData::GameData CreateGameData();
    // By chance.
    static std::string GenerateNickName();
};

}
