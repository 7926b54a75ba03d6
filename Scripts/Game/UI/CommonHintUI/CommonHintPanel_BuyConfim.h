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

    Engine::Ref<Engine::Label> describeBackText, itemCountText;
    Engine::Ref<Engine::Image> suppliesIcon, iconBg, itemIcon;
    Engine::Ref<Engine::Button> leftBtn, rightBtn;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_BuyConfim, (Engine::Component), (), (),
                         (describeBackText, itemCountText, suppliesIcon, iconBg, itemIcon, leftBtn, rightBtn))
    std::function<void()> butBtnCallBack;
};

}
