#pragma once

#include <string_view>

namespace Game {

struct Spot;

// What a player soon knows by sight: how much a button is worth a tap, and how long it may then wait.
struct Habit {
    static constexpr int never = -1, onlyWhenCalled = 0;

    std::string_view path;  // the end of its path, or where that begins
    int eagerness;
    double pause = 0;             // in seconds
    std::string_view words = "";  // only while it begins so

    // None for what it doesn't know.
    static const Habit* For(const Spot& spot);
};

}
