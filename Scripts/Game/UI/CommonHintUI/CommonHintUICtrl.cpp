/*
 * Runs one dialog with a panel for each kind of hint, of which one is visible at a time. Opening
 * takes two steps: ShowUI passes the kind, by which OnShow picks the panel, and then the matching
 * CommonHint function fills it. The static functions do both and link the hints into a path: a
 * shortage leads to the sources of an item, their buy action to an offer for more, and that to a
 * panel of this dialog or to another screen. Since these share the one dialog, it is closed before
 * the next step opens.
 */
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_BuyConfim.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_BuyTimes.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_ItemDescribe.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_ItemSource.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_Message.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_MoneyDeficit.h"
#include "Scripts/Game/UI/MonthCardNewUI/MonthCardNewUICtrl.h"
#include "Scripts/Game/UI/PayMallUI/PayMallUICtrl.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonHintUICtrl)

void CommonHintUICtrl::OnCreate() {
    closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    tipBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
}

void CommonHintUICtrl::OnShow(const UIArgs& args) {
    auto panels = Panels();
    // The first argument is the kind of hint, used as an index into Panels.
    for (size_t i = 0; i < panels.size(); i++) panels[i]->SetActive(i == args.Get<size_t>(0));
    TransformExpansion::PlayUIAnimation(*outLine, UIAnimationEnum::Appear);
}

// By CommonHintType.
std::vector<Engine::Ref<Engine::SceneObject>> CommonHintUICtrl::Panels() const {
    // The position decides which panel opens, so a new kind needs its panel at the same place here
    // as in the enum.
    return {commonHint_Text,
            commonHint_OneBtn,
            commonHint_TwoBtn,
            commonHint_BuyConfim,
            commonHint_MoneyDeficitGroup,
            commonHint_ItemSource,
            commonHint_BuyTimes,
            commonHint_2TxtOneBtn,
            commonHint_ItemDescribe};
}

void CommonHintUICtrl::Close() {
    // Can be called when the dialog is already closed, as happens when an action closes it and a
    // later step does so again.
    if (UIMgr::IsOpen<CommonHintUICtrl>()) UIMgr::HideUI<CommonHintUICtrl>();
}

void CommonHintUICtrl::ShowText(Engine::Ref<Engine::Label> label, const HintText& text) {
    // A number is the id of a text in the tables, a string is shown as it is.
    if (const int* id = std::get_if<int>(&text))
        TextExpansion::SetText(label, *id);
    else
        label->SetText(std::get<std::string>(text));
}

// ---- ways to more of something ----

void CommonHintUICtrl::ShowSources(int itemId, int64_t needed) {
    // The fill is skipped if the dialog doesn't open. The action keeps copies of the id and the
    // amount, as it runs when the player picks a source, long after this call.
    if (auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_ItemSource}))
        hint->CommonHint_ItemSource(itemId, [=] { OfferMore(itemId, needed); });
}

static int ShortageOf(int itemId) {
    constexpr int firstText = 200003000;
    // The texts are numbered by item: item 7 has text 200003007. The shop's points are the
    // exception and have a text of their own.
    return itemId == gameNetworkData::ScoreShop ? Texts::tooFewPoints : firstText + itemId;
}

void CommonHintUICtrl::ShowShortage(const Article& price) {
    // Banknotes lead straight to the shop for diamonds, anything else to the list of its sources.
    if (price.id == gameNetworkData::Banknote)
        PayMallUICtrl::ShowDiamonds();
    else
        ShowSources(price.id, price.count);
    GameLink::ShowToast(ShortageOf(price.id));  // last: the new screen may have a place for it
}

void CommonHintUICtrl::OfferMore(int itemId, int64_t needed) {
    // Closed first because the dialog may be needed again below with another panel.
    Close();
    // Banknotes and month card days have screens of their own. Energy has its own panel here, and
    // whatever is left is sold in groups.
    if (itemId == gameNetworkData::Banknote) return PayMallUICtrl::ShowDiamonds();
    if (itemId == gameNetworkData::monthCardDay) return void(UIMgr::ShowUI<MonthCardNewUICtrl>());
    const bool isEnergy = itemId == gameNetworkData::FatigueValue;
    auto* hint =
        UIMgr::ShowUI<CommonHintUICtrl>({isEnergy ? CommonHintType::Type_BuyTimes : CommonHintType::Type_MoneyDeficit});
    if (!hint) return;
    // The amount passed is what the player has less what is needed: 30 owned and 100 needed give
    // -70, which the panel rounds up to whole groups.
    isEnergy ? hint->CommonHint_BuyTimes()
             : hint->CommonHint_MoneyDeficit({itemId, PlayerModel::GetPlayerAttribute(itemId) - needed});
}

void CommonHintUICtrl::ConfirmPurchase(const Article& price, const std::vector<Article>& goods, Action buy) {
    auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_BuyConfim});
    if (!hint) return;
    // Runs at the click, so the price is copied, and the funds are checked then and not when the
    // question opens. Closing comes first: both ways on may open this dialog again, and a later
    // Close would hide it.
    hint->CommonHint_BuyConfim(price, goods, [price, buy = std::move(buy)] {
        Close();
        ComUtil::AreSuppliesSufficient(price) ? buy() : ShowShortage(price);
    });
}

// ---- filling the panels ----

template <class Panel>
Panel& CommonHintUICtrl::On(const Engine::Ref<Engine::SceneObject>& panel) {
    // The scene object has to carry this component, as the result is used without a check.
    return *panel->Get<Panel>();
}

void CommonHintUICtrl::CommonHint_Text(const Text& title, const Text& describe) {
    // No answers are passed, as this kind has no button to fill.
    On<CommonHintPanel_Message>(commonHint_Text).SetPanelShow({title, describe}, {});
}

void CommonHintUICtrl::CommonHint_OneBtn(Action action, const Text& title, const Text& describe, const Text& button,
                                         bool hideUI, CommonHintBtn look) {
    // An answer takes the look before the flag for hiding, the other way round than the parameters
    // of this function.
    On<CommonHintPanel_Message>(commonHint_OneBtn)
        .SetPanelShow({title, describe}, {{std::move(action), button, look, hideUI}});
}

void CommonHintUICtrl::CommonHint_2TextOneBtn(Action action, const Text& title, const Text& describe1,
                                              const Text& describe2, const Text& button, bool hideUI,
                                              CommonHintBtn look) {
    On<CommonHintPanel_Message>(commonHint_2TxtOneBtn)
        .SetPanelShow({title, describe1, describe2}, {{std::move(action), button, look, hideUI}});
}

void CommonHintUICtrl::CommonHint_TwoBtn(Action leftAction, Action rightAction, const Text& title, const Text& describe,
                                         const Text& leftButton, const Text& rightButton, CommonHintBtn leftLook,
                                         CommonHintBtn rightLook, bool leftHideUI, bool rightHideUI) {
    // The order counts: the first answer goes to the first button of the panel, which makes it the
    // left one.
    On<CommonHintPanel_Message>(commonHint_TwoBtn)
        .SetPanelShow({title, describe}, {{std::move(leftAction), leftButton, leftLook, leftHideUI},
                                          {std::move(rightAction), rightButton, rightLook, rightHideUI}});
}

void CommonHintUICtrl::CommonHint_BuyConfim(const Article& price, const std::vector<Article>& goods, Action buy) {
    On<CommonHintPanel_BuyConfim>(commonHint_BuyConfim).SetCommonBuyConfirmPanelShow(price, goods, std::move(buy));
}

void CommonHintUICtrl::CommonHint_ItemSource(int itemId, const Action& buy) {
    On<CommonHintPanel_ItemSource>(commonHint_ItemSource).SetCommonItemSourcePanelShow(itemId, buy);
}

void CommonHintUICtrl::CommonHint_MoneyDeficit(const Article& goods, Action afterBuy) {
    // Asked for by its base type, so the object can carry a derived panel such as the one with an
    // amount field. Its own Offer then decides how the groups are chosen.
    On<CommonHintPanel_MoneyDeficit>(commonHint_MoneyDeficitGroup)
        .SetCommonMoneyDeficitPanelShow(goods, std::move(afterBuy));
}

void CommonHintUICtrl::CommonHint_BuyTimes() {
    On<CommonHintPanel_BuyTimes>(commonHint_BuyTimes).SetCommonBuyTimesPanelShow();
}

std::optional<int> CommonHintUICtrl::ItemWithSources() const {
    // Just the panel that OnShow picked is active, so another kind of hint gives no item.
    if (!commonHint_ItemSource->IsActiveSelf()) return std::nullopt;
    return On<CommonHintPanel_ItemSource>(commonHint_ItemSource).itemId;
}

void CommonHintUICtrl::CommonHint_ItemDescribe(int itemId) {
    On<CommonHintPanel_ItemDescribe>(commonHint_ItemDescribe).SetItemDetailsShow(itemId);
}

void CommonHintUICtrl::CommonHint_ItemDescribe_Equip(const std::string& onlyId) {
    // Fills the same panel as CommonHint_ItemDescribe, but from a worn piece, whose id is a string
    // and not a table number.
    On<CommonHintPanel_ItemDescribe>(commonHint_ItemDescribe).SetItemDetailsShow_Equip(onlyId);
}

}
