#pragma once

#include "Engine/Core/Json.h"

namespace Engine {

// Room along the edges of a rectangle. Templates give one number for all four, [sides, top and bottom], or
// [left, bottom, right, top].
struct Edges {
    float left = 0, bottom = 0, right = 0, top = 0;
    float Start(int axis) const { return axis == 0 ? left : bottom; }
    float Sum(int axis) const { return axis == 0 ? left + right : bottom + top; }
};

inline void ReadValue(const json::value& value, Edges& out, ReadContext& context) {
    std::vector<float> numbers;
    if (value.is_array())
        ReadValue(value, numbers, context);
    else
        ReadValue(value, numbers.emplace_back(), context);
    if (numbers.size() == 1) numbers.push_back(numbers[0]);
    if (numbers.size() == 2) numbers.insert(numbers.end(), {numbers[0], numbers[1]});
    if (numbers.size() != 4) return context.Problem("expects 1, 2 or 4 numbers");
    out = {numbers[0], numbers[1], numbers[2], numbers[3]};
}

}
