#pragma once

#include "Engine/Core/Json.h"

#include <vector>

namespace Engine {

// A smooth line through its keys that never swings beyond them; before the first and after the last it is level.
// Content writes it as [[time, value], ...]. It serves as an EaseCurve too.
class Curve {
public:
    struct Key {
        float time = 0, value = 0;
    };

    Curve() = default;
    Curve(std::initializer_list<Key> keys) : keys(keys) {}

    // 0 without keys.
    float operator()(float time) const;
    const std::vector<Key>& Keys() const { return keys; }
    Key LastKey() const { return keys.empty() ? Key{} : keys.back(); }
    // The largest value among the keys, 0 if all lie below.
    float Highest() const;
    void Scale(float factor);

private:
    friend void ReadValue(const json::value& value, Curve& out, ReadContext& context);
    float SlopeAt(size_t key) const;

    std::vector<Key> keys;  // by time
};

void ReadValue(const json::value& value, Curve& out, ReadContext& context);

}
