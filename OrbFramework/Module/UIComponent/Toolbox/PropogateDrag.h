#pragma once

#include "Engine/Widgets/EventTrigger.h"
#include "Engine/Widgets/ScrollRect.h"

namespace OrbFramework {

// Lets an object that hears the pointer itself still scroll the list that it lies in.
class PropogateDrag {
public:
    static void AddScrollViewSupport(Engine::EventTrigger& trigger, Engine::ScrollRect& scrollRect) {
        using Engine::PointerKind, Engine::ScrollRect;
        trigger.On(PointerKind::BeginDrag).Add(&scrollRect, &ScrollRect::BeginDrag);
        trigger.On(PointerKind::Drag).Add(&scrollRect, &ScrollRect::Drag);
        trigger.On(PointerKind::EndDrag).Add(&scrollRect, &ScrollRect::EndDrag);
        trigger.On(PointerKind::PotentialDrag).Add(&scrollRect, &ScrollRect::PotentialDrag);
        trigger.On(PointerKind::Scroll).Add(&scrollRect, &ScrollRect::Scroll);
    }
};

}
