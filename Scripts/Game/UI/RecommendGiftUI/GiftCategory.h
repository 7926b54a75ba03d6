#pragma once

namespace OrbFramework {
struct RecommendGiftTypeTableData;
}

namespace Game {

// What the list of offers shows: the gifts of a kind, or those for what was topped up.
struct GiftCategory {
    const OrbFramework::RecommendGiftTypeTableData* type = nullptr;  // none: for topping up
    bool isToday = false;
    bool operator==(const GiftCategory&) const = default;
};

}
