/*
 * Sets the object's length along an axis to the preferred length from Layout::Measure, unless the
 * axis isn't fitted, nothing can be measured or the difference is below .01.
 */
#include "Engine/Widgets/FitContent.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Layout.h"

namespace Engine {

REGISTER_COMPONENT(FitContent)

void FitContent::Apply(int axis) {
    auto wanted = Fits(axis) ? Layout::Measure(Owner(), axis) : std::nullopt;
    if (!wanted) return;
    Vector2 size = GetTransform().Size();
    float& length = Along(size, axis);
    if (std::abs(length - wanted->preferred) < .01f) return;
    length = wanted->preferred;
    GetTransform().SetSize(size);
}

}
