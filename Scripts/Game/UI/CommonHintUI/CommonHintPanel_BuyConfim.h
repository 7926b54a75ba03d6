/*
 * Keeps the widgets and the action of one purchase question, which is set up anew for each price
 * and its goods.
 */
#pragma once

#include "Engine/Scene/Component.h"

#include <functional>
#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
}
namespace OrbFramework {
struct Article;
}

namespace Game {

class BaseItemUI;

// Asks whether to buy something for its price. The buy action closes the dialog.
class CommonHintPanel_BuyConfim : public Engine::Component {
public:
    void OnCreated() override;
    // Needs at least one article in the goods. The action is stored until the next call replaces
    // it, so whatever it captures must live that long.
    void SetCommonBuyConfirmPanelShow(const OrbFramework::Article& price,
                                      const std::vector<OrbFramework::Article>& goods, std::function<void()> buy);

private:
    void ShowItem(const OrbFramework::Article& goods);
    void OnBuyClick();

    Engine::Ref<Engine::Label> describeBackText, itemCountText;
    Engine::Ref<Engine::Image> suppliesIcon, iconBg, itemIcon;
    Engine::Ref<Engine::Button> leftBtn, rightBtn;
    Engine::Ref<Engine::SceneObject> item;           // one thing, large
    std::vector<Engine::Ref<BaseItemUI>> packItems;  // or a pack of several
    // Describes the widget references; butBtnCallBack stays out, since code sets it on each
    // showing.
    BOOST_DESCRIBE_CLASS(CommonHintPanel_BuyConfim, (Engine::Component), (), (),
                         (describeBackText, itemCountText, suppliesIcon, iconBg, itemIcon, leftBtn, rightBtn, item,
                          packItems))
    std::function<void()> butBtnCallBack;
};

}
