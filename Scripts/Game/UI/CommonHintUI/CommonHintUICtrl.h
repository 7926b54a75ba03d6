#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/UI/CommonHintUI/HintButton.h"

#include <cstdint>
#include <optional>
#include <vector>

namespace Engine {
class Button;
}
namespace OrbFramework {
struct Article;
}

namespace Game {

enum class CommonHintType {
    Type_Text = 0,
    Type_OneBtn = 1,
    Type_TwoBtn = 2,
    Type_BuyConfim = 3,
    Type_MoneyDeficit = 4,
    Type_ItemSource = 5,
    Type_BuyTimes = 6,
    Type_2TextOneBtn = 7,
    Type_ItemDescribe = 8
};

// The dialog for hints and questions all over the game, with a panel for each kind. Show it with the kind, then fill
// it. While it is open it can't change its kind: hide it first.
//     if (auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_OneBtn}))
//         hint->CommonHint_OneBtn(nullptr, Texts::aboutMarketTitle, Texts::aboutMarket, Texts::gotIt, true);
class CommonHintUICtrl : public OrbFramework::UIBase {
public:
    using Action = std::function<void()>;
    using Article = OrbFramework::Article;
    using Text = HintText;

    static inline Engine::Ref<CommonHintUICtrl> Instance;  // from the first show on
    static void Close();
    static void ShowText(Engine::Ref<Engine::Label> label, const HintText& text);
    // Where to get an item; some can be bought on the spot.
    static void ShowSources(int itemId, int64_t needed = 0);
    // The same for a price that the player can't pay, which a toast says first. Banknotes have their own shop.
    static void ShowShortage(const Article& price);
    // Sells more of an item: energy by the refill, other resources by the group, banknotes and month cards on their own
    // screens. It proposes as many groups as the player lacks of what is needed.
    static void OfferMore(int itemId, int64_t needed = 0);
    // Asks first. The action takes the price, which the player can pay.
    static void ConfirmPurchase(const Article& price, const std::vector<Article>& goods, Action buy);

    void CommonHint_Text(const Text& title, const Text& describe);
    void CommonHint_OneBtn(Action action, const Text& title, const Text& describe, const Text& button, bool hideUI,
                           CommonHintBtn look = CommonHintBtn::Green);
    void CommonHint_2TextOneBtn(Action action, const Text& title, const Text& describe1, const Text& describe2,
                                const Text& button, bool hideUI, CommonHintBtn look = CommonHintBtn::Green);
    // The left action runs before the dialog is hidden, the right one after: it may open the dialog again.
    void CommonHint_TwoBtn(Action leftAction, Action rightAction, const Text& title, const Text& describe,
                           const Text& leftButton, const Text& rightButton, CommonHintBtn leftLook,
                           CommonHintBtn rightLook, bool leftHideUI = true, bool rightHideUI = true);
    // The action closes the dialog.
    void CommonHint_BuyConfim(const Article& price, const std::vector<Article>& goods, Action buy);
    void CommonHint_ItemSource(int itemId, const Action& buy = {});
    // With what the player has less what is needed; a count above 0 stands for a look at the offer.
    void CommonHint_MoneyDeficit(const Article& goods, Action afterBuy = {});
    void CommonHint_BuyTimes();
    // Whose sources it shows, or has shown last; none when it shows something else.
    std::optional<int> ItemWithSources() const;
    void CommonHint_ItemDescribe(int itemId);
    // A worn piece of equipment, by its id.
    void CommonHint_ItemDescribe_Equip(const std::string& onlyId);

    void OnCreated() override { Instance = this; }
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    std::vector<Engine::Ref<Engine::SceneObject>> Panels() const;
    template <class Panel>
    static Panel& On(const Engine::Ref<Engine::SceneObject>& panel);

    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn, tipBtn;
    Engine::Ref<Engine::SceneObject> commonHint_Text, commonHint_OneBtn, commonHint_TwoBtn, commonHint_BuyConfim,
        commonHint_MoneyDeficitGroup, commonHint_ItemSource, commonHint_BuyTimes, commonHint_2TxtOneBtn,
        commonHint_ItemDescribe;
    BOOST_DESCRIBE_CLASS(CommonHintUICtrl, (OrbFramework::UIBase), (), (),
                         (outLine, closeBtn, tipBtn, commonHint_Text, commonHint_OneBtn, commonHint_TwoBtn,
                          commonHint_BuyConfim, commonHint_MoneyDeficitGroup, commonHint_ItemSource,
                          commonHint_BuyTimes, commonHint_2TxtOneBtn, commonHint_ItemDescribe))
};

}
