/*
 * Starts the flight that the derived class builds; at its end the message's callback runs before
 * Event_Over.
 */
#include "Scripts/CommonComponent/TipFly/TipFly.h"

namespace Game {

void TipFly::MoveToTagert(float delay) {
    tweenAnimation = PlayTipFlyAnimation(delay).Call([this] {
        if (data.callback) data.callback(data);
        Event_Over.Raise(*this);
    });
}

}
