#pragma once

#include "OrbFramework/Util/Format.h"

#include <string>
#include <string_view>

namespace Game {

// What the player needs a number of: green when there is enough, red when not.
class PriceText {
public:
    static std::string Marked(std::string_view amount, bool isEnough) {
        return OrbFramework::Format("<color={0}>{1}</color>", isEnough ? "#90F716" : "#FF6B5E", amount);
    }
    // On a dark ground, where what is enough stays white.
    static std::string OnDark(std::string_view amount, bool isEnough) {
        return OrbFramework::Format("<color={0}>{1}</color>", isEnough ? "#FFFFFF" : "#FF6B5E", amount);
    }
};

}
