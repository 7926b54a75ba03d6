/*
 * Declares a reusable item that remembers only a pack's id; its texts and state are read from the
 * table and the model on each call.
 */
#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

class BaseItemUI;

// A pack of the chest festival.
class ForgeActivityGiftItem : public Engine::Component {
public:
    void OnCreated() override;
    // Must be called before a click can buy a pack, and again to show a changed count.
    void SetForgeActivityGiftItemShow(int newGiftId);

private:
    Engine::Ref<Engine::Label> nameText, buyCountText, buyBtnText;
    Engine::Ref<BaseItemUI> awardItem;
    Engine::Ref<Engine::Button> buyBtn;
    Engine::Ref<Engine::SceneObject> maskObj;
    BOOST_DESCRIBE_CLASS(ForgeActivityGiftItem, (Engine::Component), (), (),
                         (nameText, buyCountText, buyBtnText, awardItem, buyBtn, maskObj))
    int giftId = 0;  // a row of the Purchase table
};

}
