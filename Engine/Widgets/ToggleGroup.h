#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {

class Toggle;

// Of its active toggles at most one is on.
class ToggleGroup : public Component {
public:
    // Whether the player can switch off the one that is on. Code always can.
    bool AllowsNone() const { return allowNone; }

private:
    friend class Toggle;
    void Join(Toggle& toggle);
    void Leave(Toggle& toggle);
    void SwitchOffOthers(Toggle& chosen, bool notify);

    bool allowNone = false;
    std::vector<Ref<Toggle>> toggles;  // active ones
    BOOST_DESCRIBE_CLASS(ToggleGroup, (Component), (), (), (allowNone))
};

}
