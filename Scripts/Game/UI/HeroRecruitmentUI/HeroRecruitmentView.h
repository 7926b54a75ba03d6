/*
 * Gathers the references through which other code reaches the recruitment screen's widgets; it
 * holds no logic and no state of the draw. The engine and framework types are only declared ahead,
 * so code that works with a widget has to include that widget's own header. Each field is also
 * named in the Boost.Describe list at the end, and the two have to be kept in step.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Animator;
class Button;
class Image;
class Label;
class Toggle;
}
namespace OrbFramework {
class CustomToggle;
class TwSlider;
}

namespace Game {

class Countdown;
class HeroRecruitmentItem;

// The widgets of the recruitment screen.
class HeroRecruitmentView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine, subMask;  // the mask keeps touches away while something runs
    Engine::Ref<Engine::Animator> curtain;
    std::vector<Engine::Ref<HeroRecruitmentItem>> heroRecruitmentItemList;  // by slot

    Engine::Ref<Engine::Button> backBtn, scoreShopBtn, refreshBtn, giveUpBtn, recruitmentBtn;
    Engine::Ref<Countdown> refreshTimeText;
    Engine::Ref<Engine::Label> recruitmentCountText, describeText, recruitmentBtnText, priceText;
    Engine::Ref<Engine::Image> priceIcon;
    Engine::Ref<OrbFramework::TwSlider> recruitmentCountSlider;

    // Boost.Describe reports the name as it is spelled here, so renaming the field also changes
    // the name that a lookup through the description has to use.
    Engine::Ref<Engine::SceneObject> mutipleParent;
    Engine::Ref<Engine::Button> multiple1Btn, multiple2Btn, multiple3Btn;
    Engine::Ref<Engine::Image> multiple1Image, multiple2Image, multiple3Image;
    Engine::Ref<Engine::Label> multiple1Text, multiple2Text, multiple3Text;
    Engine::Ref<Engine::Toggle> rateToggle;              // keeps the multiple for the next board
    Engine::Ref<OrbFramework::CustomToggle> skipToggle;  // draws without the light's run

    // Only members named in this list are described. One that is declared above but left out still
    // compiles, yet code that walks the description won't see it.
    BOOST_DESCRIBE_CLASS(HeroRecruitmentView, (OrbFramework::BindableScriptlet),
                         (outLine, subMask, curtain, heroRecruitmentItemList, backBtn, scoreShopBtn, refreshBtn,
                          giveUpBtn, recruitmentBtn, refreshTimeText, recruitmentCountText, describeText,
                          recruitmentBtnText, priceText, priceIcon, recruitmentCountSlider, mutipleParent, multiple1Btn,
                          multiple2Btn, multiple3Btn, multiple1Image, multiple2Image, multiple3Image, multiple1Text,
                          multiple2Text, multiple3Text, rateToggle, skipToggle),
                         (), ())
};

}
