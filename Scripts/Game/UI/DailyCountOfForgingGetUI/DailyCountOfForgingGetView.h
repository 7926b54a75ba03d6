/*
 * Gathers the widgets for the reward, the two ways of getting it and the counts left, as
 * references without logic.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}

namespace Game {

class BaseItemUI;
class PriceButton;

// The widgets of the day's parcels.
class DailyCountOfForgingGetView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine, adBtnRedDot;
    // adBtn also gives out the free gifts; adBtnText and adBtnRedDot change with what it offers.
    Engine::Ref<Engine::Button> adBtn, closeButton;
    Engine::Ref<PriceButton> buyBtn;
    Engine::Ref<Engine::Label> adBtnText, adLeftCount, buyLeftCount;
    std::vector<Engine::Ref<BaseItemUI>> rewardItemUI;

    // A new widget must be listed here too, or Boost.Describe won't know it.
    BOOST_DESCRIBE_CLASS(DailyCountOfForgingGetView, (OrbFramework::BindableScriptlet),
                         (outLine, adBtnRedDot, adBtn, buyBtn, closeButton, adBtnText, adLeftCount, buyLeftCount,
                          rewardItemUI),
                         (), ())
};

}
