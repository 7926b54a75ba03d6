#pragma once

#include "Engine/Core/Ref.h"

#include <iterator>
#include <vector>

namespace Game {

// Fills a widget for each thing, as far as there are widgets, and hides those that are left.
//     ShowEach(tiles, monsters, [](HuntListSubItem& tile, const auto& monster) { tile.SetData(monster); });
template <class Widget, class Things, class Fill>
void ShowEach(const std::vector<Engine::Ref<Widget>>& widgets, Things&& things, Fill fill) {
    auto thing = std::begin(things);
    for (const auto& widget : widgets) {
        const bool isUsed = thing != std::end(things);
        widget->Owner().SetActive(isUsed);
        if (isUsed) fill(*widget, *thing++);
    }
}

}
