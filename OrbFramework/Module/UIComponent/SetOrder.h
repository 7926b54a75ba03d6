#pragma once

#include "Engine/Drawing/Canvas.h"

namespace OrbFramework {

// Keeps a canvas inside a view so many steps above the view's own, which gets a new order at every show.
class SetOrder : public Engine::Component {
public:
    // Right away. By itself it does so at the end of the frame in which it is enabled.
    void SetNewOrder();
    void OnEnabled() override;

private:
    int orderAdd = 0;
    Engine::Ref<Engine::Canvas> canvas;
    BOOST_DESCRIBE_CLASS(SetOrder, (Engine::Component), (), (), (orderAdd, canvas))
};

}
