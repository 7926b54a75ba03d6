/*
 * A record for KvStoreMgr whose inherited id isn't described but kept as the row's key, so set it
 * before saving.
 */
#pragma once

#include "OrbFramework/Module/KvStore/KvStoreBase.h"

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>

namespace OrbFramework {

// A player whom this one has blocked.
struct BlackPlayerData : KvStoreBase {
    int userID = 0;
    std::string nickName;
    int level = 0;
    std::string avatarURL;
    int64_t blackTime = 0;  // when
};
BOOST_DESCRIBE_STRUCT(BlackPlayerData, (), (userID, nickName, level, avatarURL, blackTime))

}
