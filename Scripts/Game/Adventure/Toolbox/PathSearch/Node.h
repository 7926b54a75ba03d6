#pragma once

#include "Scripts/Game/Adventure/Point.h"

namespace Game {

// A cell as the search for a path sees it. The one with the least expected cost comes first.
struct Node {
    int x = 0, y = 0;
    double spentCost = 0;     // from the start
    double currentCost = 0;   // of the last step
    double expectedCost = 0;  // of the whole path
    bool isClosed = false, isOpen = false;
    Node* previousNode = nullptr;

    Node() = default;
    Node(int x, int y) : x(x), y(y) {}
    void Init(int newX, int newY) { x = newX, y = newY; }
    // For another search; it stays where it is.
    void Reset() { *this = Node(x, y); }
    void UpdateCost(double spent, double expected) { spentCost = spent, expectedCost = expected; }
    std::string ToString() const { return Point(x, y).ToString(); }

    // One number for a cell, and back.
    static int CalculateOnlyID(int x, int y) { return x * 10000 + y; }
    static Point CalculateXY(int id) { return {id / 10000, id % 10000}; }

    friend bool operator<(const Node& a, const Node& b) { return a.expectedCost < b.expectedCost; }
};

}
