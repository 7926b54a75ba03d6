#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Game {

class MSSliderSubItem;

// A bar of lamps: as many are lit as there is of something, and the last of them blinks.
class MSSlider : public Engine::Component {
public:
    void Init(int current, int maximum);

private:
    Engine::Ref<MSSliderSubItem> preset;  // its lamps are copies
    BOOST_DESCRIBE_CLASS(MSSlider, (Engine::Component), (), (), (preset))
    std::vector<Engine::Ref<MSSliderSubItem>> list;
};

}
