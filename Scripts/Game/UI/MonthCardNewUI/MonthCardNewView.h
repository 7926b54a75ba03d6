/*
 * Holds the references through which MonthCardNewUICtrl reaches its widgets, with no logic of its
 * own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

class Countdown;

// The widgets of the month card.
class MonthCardNewView : public OrbFramework::BindableScriptlet {
public:
    // vfxObg and redDot are on while a gift can be taken, rewardBtnObj while none can.
    Engine::Ref<Engine::SceneObject> outLine, rewardBtnObj, vfxObg, redDot;
    Engine::Ref<Engine::Label> numText, privilegeItemText1, buyBtnText;
    Engine::Ref<Countdown> surplusDayText;
    Engine::Ref<Engine::Image> rewardImg;
    Engine::Ref<Engine::Button> buyBtn, rewardBtn, closeBtn, maskBtn;

    // The widgets stand in the public list because the controller reads them directly; a new one
    // must be added here to be described too.
    BOOST_DESCRIBE_CLASS(MonthCardNewView, (OrbFramework::BindableScriptlet),
                         (outLine, rewardBtnObj, vfxObg, redDot, numText, privilegeItemText1, buyBtnText,
                          surplusDayText, rewardImg, buyBtn, rewardBtn, closeBtn, maskBtn),
                         (), ())
};

}
