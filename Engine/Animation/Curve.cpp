/*
 * Computes a smooth line through keys as cubic pieces. A call finds the two keys around the time,
 * and SlopeAt gives the line's slope at both, so that neighbouring pieces meet without a kink.
 * ReadValue skips keys whose time does not rise, as Slope divides by the time between two keys.
 */
#include "Engine/Animation/Curve.h"

#include <algorithm>

namespace Engine {

namespace {

float Slope(Curve::Key from, Curve::Key to) { return (to.value - from.value) / (to.time - from.time); }

// Level at peaks and valleys, else between both sides and nearer to the flatter one: so the line never overshoots.
float Between(float before, float after) { return before * after <= 0 ? 0 : 2 * before * after / (before + after); }

}

// A curve that ends where it began goes around without a halt; others start and end at rest.
float Curve::SlopeAt(size_t key) const {
    if (key > 0 && key + 1 < keys.size())
        return Between(Slope(keys[key - 1], keys[key]), Slope(keys[key], keys[key + 1]));
    if (keys.front().value != keys.back().value) return 0;
    // Needs two keys or more; with a single key the call operator returns before it asks for a
    // slope.
    return Between(Slope(keys[keys.size() - 2], keys.back()), Slope(keys[0], keys[1]));
}

float Curve::operator()(float time) const {
    if (keys.empty()) return 0;
    // The first key later than the time, so a time exactly on a key belongs to the piece that
    // starts there.
    auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float t, Key key) { return t < key.time; });
    if (next == keys.begin()) return keys.front().value;
    if (next == keys.end()) return keys.back().value;

    auto index = static_cast<size_t>(next - keys.begin());
    Key from = keys[index - 1], to = *next;
    float length = to.time - from.time, t = (time - from.time) / length, rest = 1 - t;
    // Slopes are per second but t runs from 0 to 1, hence the length. Keys (0, 0) and (2, 10) have
    // slopes 0; time 1 gives t = .5 and the value .25 * 2 * 10 = 5.
    float atFrom = SlopeAt(index - 1) * length, atTo = SlopeAt(index) * length;
    return rest * rest * ((1 + 2 * t) * from.value + t * atFrom) + t * t * ((3 - 2 * t) * to.value - rest * atTo);
}

float Curve::Highest() const {
    float highest = 0;
    for (Key key : keys) highest = std::max(highest, key.value);
    return highest;
}

void Curve::Scale(float factor) {
    for (Key& key : keys) key.value *= factor;
}

void ReadValue(const json::value& value, Curve& out, ReadContext& context) {
    std::vector<Vector2> points;
    ReadValue(value, points, context);
    out.keys.clear();
    for (Vector2 point : points) {
        if (!out.keys.empty() && point.x <= out.keys.back().time) {
            context.Problem("expects keys in the order of their times");
            continue;
        }
        out.keys.push_back({point.x, point.y});
    }
}

}
