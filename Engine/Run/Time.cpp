/*
 * Sets the scale by which each frame multiplies its time.
 */
#include "Engine/Run/Time.h"

#include <stdexcept>

namespace Engine {

void Time::SetScale(float value) {
    // The negated test refuses NaN too.
    if (!(value >= 0)) throw std::invalid_argument("the time scale can't be negative");
    scale = value;
}

}
