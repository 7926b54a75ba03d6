#pragma once

#include "Engine/Scene/Component.h"

#include <string>

namespace Engine {
class Image;
class Label;
}

namespace Game {

// What an item is.
class CommonHintPanel_ItemDescribe : public Engine::Component {
public:
    void SetItemDetailsShow(int itemId);
    // A worn piece of equipment, by its id.
    void SetItemDetailsShow_Equip(const std::string& onlyId);

private:
    Engine::Ref<Engine::Label> titleText, descriptionText;
    Engine::Ref<Engine::Image> itemIcon;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_ItemDescribe, (Engine::Component), (), (),
                         (titleText, descriptionText, itemIcon))
};

}
