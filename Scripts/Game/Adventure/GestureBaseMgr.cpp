/*
 * Passes gestures on from the engine's events to its own, so that one switch, Enable, silences all
 * its listeners without unsubscribing them. IsTouchOnInterface is a separate query and ignores
 * that switch.
 */
#include "Scripts/Game/Adventure/GestureBaseMgr.h"

#include "Engine/Scene/Layers.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Graphic.h"

#include <algorithm>

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(GestureBaseMgr)

template <class Gesture>
void GestureBaseMgr::Forward(Event<const Gesture&>& from, Event<const Gesture&>& to) {
    from.Add(this, [this, &to](const Gesture& gesture) {
        // Read at each gesture, so switching off between a finger's down and up lets only the down
        // through.
        if (Enable) to.Raise(gesture);
    });
}

void GestureBaseMgr::OnCreated() {
    Instance = this;
    Forward(Gestures::Event_Drag, Event_Drag);
    Forward(Gestures::Event_Pinch, Event_Pinch);
    Forward(Gestures::Event_LongPress, Event_LongPress);
    Forward(Gestures::Event_FingerDown, Event_FingerDown);
    Forward(Gestures::Event_FingerUp, Event_FingerUp);
    Forward(Gestures::Event_Tap, Event_Tap);
}

bool GestureBaseMgr::IsTouchOnInterface() {
    auto hits = Input::AllHits(Input::Pointer().position);
    // Looks at everything under the pointer, not just the topmost hit.
    return std::any_of(hits.begin(), hits.end(), [](const Graphic* hit) {
        const std::string& layer = layers.Name(hit->Owner().Layer());
        return layer == "UI" || layer == "HideInScene" || layer == "FightingUI";
    });
}

}
