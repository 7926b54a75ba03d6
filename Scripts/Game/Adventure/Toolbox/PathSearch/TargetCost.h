#pragma once

#include "Scripts/Game/Adventure/Toolbox/PathSearch/Node.h"

namespace Game {

// One of several targets of a search. Of two that cost the same, the nearer node comes first.
struct TargetCost {
    double targetCost = 0;
    const Node* node;

    explicit TargetCost(const Node& node) : node(&node) {}
    void Reset() { targetCost = 0; }

    friend bool operator<(const TargetCost& a, const TargetCost& b) {
        return a.targetCost != b.targetCost ? a.targetCost < b.targetCost : *a.node < *b.node;
    }
};

}
