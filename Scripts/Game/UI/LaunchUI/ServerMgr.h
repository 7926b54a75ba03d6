#pragma once

namespace Game {

// The servers that can be played on.
class ServerMgr {
public:
    // Lets the player choose.
    static void InitServerListData();

    static inline int currentServerAreaIndex = 0;  // below 0: the recommended ones
    static inline int singleAreaCount = 1;
};

}
