#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Image;
class Label;
}

namespace Game {

// What an item is.
class CommonHintPanel_ItemDescribe : public Engine::Component {
public:
    void SetItemDetailsShow(int itemId);

private:
    Engine::Ref<Engine::Label> titleText, descriptionText;
    Engine::Ref<Engine::Image> itemIcon;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_ItemDescribe, (Engine::Component), (), (),
                         (titleText, descriptionText, itemIcon))
};

}
