#pragma once

#include <string>

namespace Game {

class PlayerUtil {
public:
    // A name for a new account, by chance.
    static std::string GenerateNickName();
};

}
