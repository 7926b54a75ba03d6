#pragma once

#include <boost/describe/enum.hpp>

namespace Game {

// Which sides of a map are closed.
enum class MapBoundaryMode { None = 0, Sealing = 1, NoBounds = 2, UpDownBounds = 3, LeftRightBounds = 4 };
BOOST_DESCRIBE_ENUM(MapBoundaryMode, None, Sealing, NoBounds, UpDownBounds, LeftRightBounds)

// Where a map ends, in units of the world. An open side lies out of reach.
struct MapBoundary {
    static constexpr float open = 2147483648.f;

    MapBoundaryMode mode = MapBoundaryMode::None;
    float top = 0, bottom = 0, left = 0, right = 0;

    MapBoundary() = default;
    MapBoundary(MapBoundaryMode mode, float top, float bottom, float left, float right)
        : mode(mode), top(top), bottom(bottom), left(left), right(right) {
        bool isBoundless = mode == MapBoundaryMode::NoBounds;
        if (isBoundless || mode == MapBoundaryMode::LeftRightBounds) this->top = open, this->bottom = -open;
        if (isBoundless || mode == MapBoundaryMode::UpDownBounds) this->left = -open, this->right = open;
    }
};

}
