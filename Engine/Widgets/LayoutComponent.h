#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {

// Base of the components that size or place objects.
class LayoutComponent : public Component {
public:
    virtual void Apply(int axis) = 0;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    BOOST_DESCRIBE_CLASS(LayoutComponent, (Component), (), (), ())
};

}
