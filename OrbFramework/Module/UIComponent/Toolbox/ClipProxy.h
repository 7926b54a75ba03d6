#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Graphic;
class Mask;
}

namespace OrbFramework {

// Stands below a mask and passes its clipping on to graphics elsewhere. Those below the mask have it anyway.
class ClipProxy : public Engine::Component {
public:
    // The mask's rectangle in the world, whenever it has changed; without a mask, false.
    Engine::Event<Engine::Rect, bool> onCull, onSetClipRect;

    void OnCreated() override;
    void OnLateStep() override;

private:
    std::vector<Engine::Ref<Engine::Graphic>> _manualMaskables;
    BOOST_DESCRIBE_CLASS(ClipProxy, (Engine::Component), (), (), (_manualMaskables))

    Engine::Ref<Engine::Mask> mask;
    Engine::Rect clipRect;
};

}
