/*
 * Converts vectors between two and three dimensions, singly or as lists, and prints them as
 * bracketed text.
 */
#pragma once

#include "Engine/Core/Math.h"
#include "OrbFramework/Util/Format.h"

#include <string>
#include <vector>

namespace OrbFramework {

// Going to two dimensions and back loses z: (1, 2, 3) returns as (1, 2, 0).
class VectorExtend {
public:
    static Engine::Vector2 Vector3ToVector2(Engine::Vector3 v) { return {v.x, v.y}; }
    static Engine::Vector3 Vector2ToVector3(Engine::Vector2 v) { return {v.x, v.y, 0}; }
    // The new list has the same length and order; an empty one stays empty.
    static std::vector<Engine::Vector2> ToVector2Array(const std::vector<Engine::Vector3>& list) {
        std::vector<Engine::Vector2> converted;
        for (Engine::Vector3 v : list) converted.push_back(Vector3ToVector2(v));
        return converted;
    }
    static std::vector<Engine::Vector3> ToVector3Array(const std::vector<Engine::Vector2>& list) {
        std::vector<Engine::Vector3> converted;
        for (Engine::Vector2 v : list) converted.push_back(Vector2ToVector3(v));
        return converted;
    }
    // With seven decimals.
    static std::string ToBetterString(Engine::Vector3 v) { return Format("[{0:F7}, {1:F7}, {2:F7}]", v.x, v.y, v.z); }
    // Fixed decimals keep the texts alike in form: (1, 0.5) gives "[1.0000000, 0.5000000]".
    static std::string ToBetterString(Engine::Vector2 v) { return Format("[{0:F7}, {1:F7}]", v.x, v.y); }
};

}
