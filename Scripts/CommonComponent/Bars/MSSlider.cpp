/*
 * Copies the preset until there are enough lamps and then reuses them: a smaller maximum hides the
 * surplus, and no lamp is destroyed.
 */
#include "Scripts/CommonComponent/Bars/MSSlider.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Scripts/CommonComponent/Bars/MSSliderSubItem.h"

namespace Game {

REGISTER_COMPONENT(MSSlider)

void MSSlider::Init(int current, int maximum) {
    preset->Owner().SetActive(false);
    while (std::ssize(list) < maximum) list.push_back(Engine::Instantiate(*preset, preset->Owner().Parent()));
    for (int i = 0; i < std::ssize(list); i++) {
        MSSliderSubItem& lamp = *list[static_cast<size_t>(i)];
        lamp.Owner().SetActive(i < maximum);
        // With 3 of 5, lamps 0 to 2 are lit and lamp 2 blinks.
        if (i < maximum) lamp.Init(i < current, i + 1 == current);
    }
}

}
