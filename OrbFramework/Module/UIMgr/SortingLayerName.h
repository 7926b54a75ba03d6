/*
 * Lists the sorting layers and describes them to Boost, so that code can get from a value to its
 * name.
 */
#pragma once

#include <boost/describe/enum.hpp>

namespace OrbFramework {

// The project's sorting layers, back to front.
enum class SortingLayerName {
    Default = 0,
    Land = 1,
    Shadow = 2,
    Decoration = 3,
    LockedEntity = 4,
    UnlockedEntity = 5,
    EntityEffect = 6,
    Floating = 7,
    FloatingEffect = 8,
    FloatingCanvas = 9,
    UI = 10,
    UIObject = 11,
    NoviceGuide = 12,
    UITip = 13,
    UIEffect = 14,
    Quit = 15
};
// Add a new layer here too: reflection sees just the names in this list.
BOOST_DESCRIBE_ENUM(SortingLayerName, Default, Land, Shadow, Decoration, LockedEntity, UnlockedEntity, EntityEffect,
                    Floating, FloatingEffect, FloatingCanvas, UI, UIObject, NoviceGuide, UITip, UIEffect, Quit)

}
