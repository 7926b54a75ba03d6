#pragma once

#include <boost/describe.hpp>
#include <string>

namespace Game {

// The account that last used this device, as it is kept between starts.
struct PlayerAccountData {
    int userId = 0;
    std::string token;
    std::string equipmentId;  // the device's tag
    int platformType = 0;
    std::string platformId;
    std::string registerVerion;
    std::string nickName;
    std::string avatarUrl;
    std::string birthday;
    std::string guildId;
};
BOOST_DESCRIBE_STRUCT(PlayerAccountData, (),
                      (userId, token, equipmentId, platformType, platformId, registerVerion, nickName, avatarUrl,
                       birthday, guildId))

}
