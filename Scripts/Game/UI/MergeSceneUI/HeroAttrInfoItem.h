#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Label;
}

namespace Game {

// A row in the list of what the worn equipment gives.
class HeroAttrInfoItem : public Engine::Component {
public:
    void SetItemData(int attribute, float value);

private:
    Engine::Ref<Engine::Label> titleTxt, valueTxt;
    BOOST_DESCRIBE_CLASS(HeroAttrInfoItem, (Engine::Component), (), (), (titleTxt, valueTxt))
};

}
