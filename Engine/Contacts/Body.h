#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <optional>

namespace Engine {

// Moves its object together with all others, between a fixed step and its contacts: until then everybody sees where
// it stood. Who wants an object elsewhere at once sets its transform.
class Body : public Component {
public:
    // The last call before the contacts counts. Forgotten when the object is switched off.
    void MoveTo(Vector2 position);

    void OnDisabled() override { target.reset(); }

private:
    friend class Contacts;
    static void MoveAll();

    std::optional<Vector2> target;
    BOOST_DESCRIBE_CLASS(Body, (Component), (), (), ())
};

}
