#pragma once

#include "Engine/Core/Math.h"

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace Game {

// What the command line asks for.
struct Options {
    std::filesystem::path script;       // --play FILE
    bool inWindow = false;              // --window: show the script being played
    std::optional<uint64_t> seed;       // --seed N
    std::filesystem::path data;         // --data DIR
    std::optional<int64_t> now;         // --now: milliseconds since 1970
    int zoneOffset = 8 * 3600;          // seconds; of the moment that --now gives
    std::string language = "zh";        // --language: the device's, in a script
    Engine::Vector2 screen{750, 1624};  // --screen: in pixels, in a script
    std::string scene;                  // --scene: begin with this one instead of the game's first, in a script
    std::string draftClass;             // --template: write a first template for it, nothing else
    bool wantsHelp = false;

    // Throws std::invalid_argument with a sentence for the user.
    static Options Parse(const std::vector<std::string>& arguments);
    static const char* const help;
};

}
