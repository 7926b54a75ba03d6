#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Label;
}

namespace OrbFramework {

// What a list shows in place of its rows when it has none.
class EmptyMessage : public Engine::Component {
public:
    void InitEmptyText(int textId);

private:
    Engine::Ref<Engine::Label> textEmptyInfo;
    BOOST_DESCRIBE_CLASS(EmptyMessage, (Engine::Component), (), (), (textEmptyInfo))
};

}
