#pragma once

#include "Engine/Scene/Component.h"

#include <functional>

namespace Engine {
class Button;
class Image;
class Label;
}
namespace OrbFramework {
struct Article;
}

namespace Game {

// Asks whether to buy something for its price. The buy action closes the dialog.
class CommonHintPanel_BuyConfim : public Engine::Component {
public:
    void OnCreated() override;
    void SetCommonBuyConfirmPanelShow(const OrbFramework::Article& price, const OrbFramework::Article& goods,
                                      std::function<void()> buy);

private:
    void OnBuyClick();

    Engine::Ref<Engine::Label> titleText, describeFrontText, describeBackText, itemCountText;
    Engine::Ref<Engine::Label> leftBtnText, rightBtnText;
    Engine::Ref<Engine::Image> suppliesIcon, iconBg, itemIcon;
    Engine::Ref<Engine::Button> leftBtn, rightBtn;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_BuyConfim, (Engine::Component), (), (),
                         (titleText, describeFrontText, describeBackText, itemCountText, leftBtnText, rightBtnText,
                          suppliesIcon, iconBg, itemIcon, leftBtn, rightBtn))
    std::function<void()> butBtnCallBack;
};

}
