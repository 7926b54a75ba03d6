/*
 * Computes where each line of a list starts, and from that the place of an entry and the range of
 * entries within a stretch. SetSizes must run first and again after a change of direction,
 * spacing, padding or perLine, because the starts are stored and the other methods read them.
 */
#include "Scripts/ShareLibrary/GUI/CustomScrollView/ListLayout.h"

#include <algorithm>
#include <boost/iterator/counting_iterator.hpp>

using namespace Engine;

namespace Game {

void ListLayout::SetSizes(std::vector<Vector2> value) {
    sizes = std::move(value);
    starts.clear();
    bool isVertical = IsVertical(direction);
    Vector2 before{IsReversed(direction) ? padding.right : padding.left,
                   IsReversed(direction) ? padding.top : padding.bottom};
    float gap = Along(spacing);
    // One gap too early, so that the first line starts right behind the padding. With padding 10
    // and 5, a gap of 4 and two lines of 20, the starts are 10 and 34 and the length is 59.
    double end = Along(before) - gap;
    for (int i = 0; i < Count(); i += perLine) {
        starts.push_back(static_cast<float>(end + gap));
        // The first entry of a line stands for the whole line.
        end += gap + Along(Size(i));
    }
    length = static_cast<float>(end) + padding.Sum(isVertical) - Along(before);
}

float ListLayout::PivotPlace(int index) const {
    float share = Along(pivot);
    // The pivot counts from the left or bottom, but a reversed list from the right or top.
    return Start(index) + Along(Size(index)) * (IsReversed(direction) ? 1 - share : share);
}

Vector2 ListLayout::Position(int index) const {
    float along = PivotPlace(index) * (IsReversed(direction) ? -1.f : 1.f);
    Vector2 aside = (itemSize + spacing) * static_cast<float>(index % perLine);
    if (IsVertical(direction)) return {origin.x + padding.left + aside.x, along};
    return {along, origin.y - padding.top - aside.y};
}

std::pair<int, int> ListLayout::Between(float from, float to) const {
    // Both searches need starts and ends in ascending order. Lines that only touch the range
    // belong to it.
    auto liesBefore = [&](int line) { return Start(line * perLine) + Along(Size(line * perLine)) < from; };
    auto hasBegun = [&](int line) { return Start(line * perLine) <= to; };
    const boost::counting_iterator<int> none(0), all(static_cast<int>(starts.size()));
    const int first = *std::partition_point(none, all, liesBefore);
    const int behindLast = *std::partition_point(none, all, hasBegun);
    return {first * perLine, std::min(behindLast * perLine, Count()) - 1};
}

}
