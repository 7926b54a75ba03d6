#pragma once

#include "Engine/Drawing/Visual.h"
#include "Engine/Run/Fiber.h"

#include <vector>

namespace OrbFramework {

class UIBase;

// Draws an effect among the widgets of a view: parts of it above them, others below.
class EffectUIRenderOrder : public Engine::Component {
public:
    // The view; for an effect that lies elsewhere, whoever shows it sets it.
    Engine::Ref<UIBase> uiCtrl;

    void OnEnabled() override;

private:
    using Visuals = std::vector<Engine::Ref<Engine::Visual>>;
    Engine::Fiber FollowTheView();
    void Sort(const Visuals& visuals, int distance) const;

    int upOrder = 10, bottomOrder = 5;  // steps above the view's own order
    Visuals renderers, renderersBottom;
    BOOST_DESCRIBE_CLASS(EffectUIRenderOrder, (Engine::Component), (), (),
                         (upOrder, bottomOrder, renderers, renderersBottom))
};

}
