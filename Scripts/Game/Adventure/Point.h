/*
 * Gives the board its cell coordinates: whole numbers with the sums for stepping from cell to
 * cell, and conversions to and from places. A place turns into a cell by rounding down, so -0.1
 * belongs to -1; a cell turns into its lower left corner, not its middle. No function here knows
 * the size of a board, so a neighbour may lie off it. The hash at the end lets a point be a key in
 * unordered containers.
 */
#pragma once

#include "Engine/Core/Math.h"

#include <array>
#include <cmath>
#include <cstdint>
#include <functional>
#include <string>

namespace Game {

// A cell of a grid; rows grow upwards. One whose x is UnAvailableX stands for no cell.
struct Point {
    static constexpr int UnAvailableX = -99999;

    int x = 0, y = 0;

    constexpr Point() = default;
    constexpr Point(int x, int y) : x(x), y(y) {}
    // The cell that holds this place.
    explicit Point(Engine::Vector2 place)
        : x(Engine::Saturate<int>(std::floor(place.x))), y(Engine::Saturate<int>(std::floor(place.y))) {}

    operator Engine::Vector2() const { return {static_cast<float>(x), static_cast<float>(y)}; }
    operator Engine::Vector3() const { return {static_cast<float>(x), static_cast<float>(y), 0}; }
    void Set(int xPos, int yPos) { x = xPos, y = yPos; }

    // Looks at x alone. Ask before adding an offset: one step to the right of no cell is x =
    // -99998, which already counts as available.
    bool IsAvailable() const { return x > UnAvailableX; }
    // Leaves y as it is, so two points without a cell may still be unequal.
    void MakeItUnAvailable() { x = UnAvailableX; }

    friend constexpr bool operator==(Point a, Point b) = default;
    friend constexpr Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
    friend constexpr Point operator*(Point a, int factor) { return {a.x * factor, a.y * factor}; }

    // Only declared here, because Point is still incomplete inside its own body; the values follow
    // below it.
    static const Point Zero, One, TopOffset, BottomOffset, LeftOffset, RightOffset;
    static const Point TopRightOffset, TopLeftOffset, BottomRightOffset, BottomLeftOffset;
    static const std::array<Point, 4> NeighbourOffset4;
    static const std::array<Point, 8> NeighbourOffset8;
    static const std::array<Point, 9> NeighbourOffset9;  // begins with the cell itself

    Point Top() const;
    Point Bottom() const;
    Point Left() const;
    Point Right() const;
    Point TopLeft() const;
    Point TopRight() const;
    Point BottomLeft() const;
    Point BottomRight() const;
    // Starts at the left and goes clockwise, while NeighbourOffset4 starts at the bottom and goes
    // the other way, so an index into one doesn't fit the other.
    std::array<Point, 4> Neighbour4() const { return {Left(), Top(), Right(), Bottom()}; }
    std::array<Point, 9> Neighbour9() const {
        return {*this, Left(), Top(), Right(), Bottom(), TopLeft(), TopRight(), BottomRight(), BottomLeft()};
    }
    // One step apart on either axis, wherever they are on the other.
    bool CheckAdjacent(Point other) const { return std::abs(x - other.x) == 1 || std::abs(y - other.y) == 1; }

    std::string ToString() const { return "[" + std::to_string(x) + "," + std::to_string(y) + "]"; }
    // Reckoned in unsigned, where overflow and negative values wrap round by rule. (3, 7) gives
    // 300007; (0, 100000) and (1, 0) share a hash, and equality then tells them apart.
    int GetHashCode() const { return static_cast<int>(static_cast<uint32_t>(x) * 100000u + static_cast<uint32_t>(y)); }
};

inline constexpr Point Point::Zero{0, 0}, Point::One{1, 1}, Point::TopOffset{0, 1}, Point::BottomOffset{0, -1},
    Point::LeftOffset{-1, 0}, Point::RightOffset{1, 0}, Point::TopRightOffset{1, 1}, Point::TopLeftOffset{-1, 1},
    Point::BottomRightOffset{1, -1}, Point::BottomLeftOffset{-1, -1};
inline constexpr std::array<Point, 4> Point::NeighbourOffset4{BottomOffset, RightOffset, TopOffset, LeftOffset};
inline constexpr std::array<Point, 8> Point::NeighbourOffset8{BottomOffset,  RightOffset,       TopOffset,
                                                              LeftOffset,    BottomRightOffset, TopRightOffset,
                                                              TopLeftOffset, BottomLeftOffset};
inline constexpr std::array<Point, 9> Point::NeighbourOffset9{Zero,           BottomOffset,  RightOffset,
                                                              TopOffset,      LeftOffset,    BottomRightOffset,
                                                              TopRightOffset, TopLeftOffset, BottomLeftOffset};

inline Point Point::Top() const { return *this + TopOffset; }
inline Point Point::Bottom() const { return *this + BottomOffset; }
inline Point Point::Left() const { return *this + LeftOffset; }
inline Point Point::Right() const { return *this + RightOffset; }
inline Point Point::TopLeft() const { return *this + TopLeftOffset; }
inline Point Point::TopRight() const { return *this + TopRightOffset; }
inline Point Point::BottomLeft() const { return *this + BottomLeftOffset; }
inline Point Point::BottomRight() const { return *this + BottomRightOffset; }

}

template <>
struct std::hash<Game::Point> {
    // A negative hash becomes a large size_t, the same one for equal points.
    size_t operator()(Game::Point point) const { return static_cast<size_t>(point.GetHashCode()); }
};
