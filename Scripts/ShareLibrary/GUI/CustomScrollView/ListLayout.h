#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Widgets/Edges.h"
#include "Engine/Widgets/SliderDirection.h"

#include <utility>
#include <vector>

namespace Game {

// Where the entries of a list lie: in lines one behind the other, each with room for some entries side by side. Lengths
// count along the list, from the edge of the content where it begins.
class ListLayout {
public:
    Engine::SliderDirection direction = Engine::SliderDirection::LeftToRight;
    Engine::Vector2 spacing;
    Engine::Edges padding;
    int perLine = 1;
    Engine::Vector2 itemSize;  // across the list they are all alike
    Engine::Vector2 pivot;     // of the items
    Engine::Vector2 origin;    // across the list: where an item lies by itself

    // Lays all out anew.
    void SetSizes(std::vector<Engine::Vector2> value);
    const std::vector<Engine::Vector2>& Sizes() const { return sizes; }
    int Count() const { return static_cast<int>(sizes.size()); }
    float Length() const { return length; }

    const Engine::Vector2& Size(int index) const { return sizes[static_cast<size_t>(index)]; }
    float Along(Engine::Vector2 vector) const { return Engine::IsVertical(direction) ? vector.y : vector.x; }
    float Start(int index) const { return starts[static_cast<size_t>(index / perLine)]; }
    float Middle(int index) const { return Start(index) + Along(Size(index)) / 2; }
    float PivotPlace(int index) const;
    // Of the item's pivot, from the corner of the content where the list begins.
    Engine::Vector2 Position(int index) const;
    // The first and the last entry that reach into this part; the last lies before the first when there are none.
    std::pair<int, int> Between(float from, float to) const;

private:
    std::vector<Engine::Vector2> sizes;
    std::vector<float> starts;  // of the lines
    float length = 0;
};

}
