#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Image;
}

namespace Game {

// A picture of what a task asks for, as wide as the template makes it.
class TaskItemTip : public Engine::Component {
public:
    // A row of the handbook.
    void SetData(int id);

private:
    Engine::Ref<Engine::Image> itemImage;
    BOOST_DESCRIBE_CLASS(TaskItemTip, (Engine::Component), (), (), (itemImage))

    int itemId = 0;
};

}
