/*
 * Adds a button and a label for each of the three tabs to what PassView already has.
 */
#pragma once

#include "Scripts/Game/UI/PassUI/PassView.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

// The widgets of the level pass.
class LevelPassView : public PassView {
public:
    Engine::Ref<Engine::Button> heroBtn, diamondBtn, equipBtn;
    Engine::Ref<Engine::Label> heroBtnText, diamondBtnText, equipBtnText;

    // Names only the fields added here; PassView is given as the base.
    BOOST_DESCRIBE_CLASS(LevelPassView, (PassView),
                         (heroBtn, diamondBtn, equipBtn, heroBtnText, diamondBtnText, equipBtnText), (), ())
};

}
