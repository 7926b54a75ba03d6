#pragma once

#include "Engine/Drawing/Canvas.h"

namespace OrbFramework {

// Keeps a canvas inside a view so many steps above the view's own, which gets a new order at every show.
class SetOrder : public Engine::Component {
public:
    // By itself it does so with every view that is shown, and at the end of the frame in which it is enabled.
    void SetNewOrder();
    void OnCreated() override;
    void OnEnabled() override;

private:
    int orderAdd = 0;
    Engine::Ref<Engine::Canvas> canvas;
    BOOST_DESCRIBE_CLASS(SetOrder, (Engine::Component), (), (), (orderAdd, canvas))
};

}
