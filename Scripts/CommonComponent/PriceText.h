#pragma once

#include "OrbFramework/Util/Format.h"

#include <string>
#include <string_view>

namespace Game {

// What the player needs a number of: green when there is enough, red when not.
class PriceText {
public:
    static std::string Marked(std::string_view amount, bool isEnough, std::string_view enough = "#90F716") {
        return OrbFramework::Format("<color={0}>{1}</color>", isEnough ? enough : "#FF0018", amount);
    }
    // On a dark ground, where what is enough stays white.
    static std::string OnDark(std::string_view amount, bool isEnough) { return Marked(amount, isEnough, "#FFFFFF"); }
};

}
