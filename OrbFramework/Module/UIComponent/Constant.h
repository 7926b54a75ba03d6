#pragma once

#include <string_view>

namespace OrbFramework {

// Pictures of the common buttons, in the atlas "Common": 0 is the button at rest, 1 held down.
struct Constant {
    static constexpr std::string_view Button_Green_0 = "button_green_0";
    static constexpr std::string_view Button_Green_1 = "button_green_1";
    static constexpr std::string_view Button_Blue_0 = "button_blue_0";
    static constexpr std::string_view Button_Blue_1 = "button_blue_1";
    static constexpr std::string_view Button_Grey_0 = "button_grey_0";
    static constexpr std::string_view Button_Grey_1 = "button_grey_1";
    static constexpr std::string_view Button_Red_0 = "button_red_0";
    static constexpr std::string_view Button_Red_1 = "button_red_1";
    static constexpr std::string_view Button_Yellow_0 = "button_yellow_0";
    static constexpr std::string_view Button_Yellow_1 = "button_yellow_1";
};

}
