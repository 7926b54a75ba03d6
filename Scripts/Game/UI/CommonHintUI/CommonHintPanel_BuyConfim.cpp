/*
 * Fills the purchase question and keeps the action that answers yes. A single article is shown
 * large with its quality and count, several are shown as a row of pack items. The left button just
 * closes the dialog; the right one runs the kept action, which has to do the closing itself.
 */
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_BuyConfim.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_BuyConfim)

void CommonHintPanel_BuyConfim::OnCreated() {
    leftBtn->Event_Clicked.Add(this, [] { CommonHintUICtrl::Close(); });
    rightBtn->Event_Clicked.Add(this, &CommonHintPanel_BuyConfim::OnBuyClick);
}

void CommonHintPanel_BuyConfim::SetCommonBuyConfirmPanelShow(const Article& price, const std::vector<Article>& goods,
                                                             std::function<void()> buy) {
    // One article uses the large item, two or more the pack. The goods mustn't be empty: that
    // counts as no pack, and at(0) below throws.
    const bool isPack = goods.size() > 1;
    item->SetActive(!isPack);
    // A single article passes an empty list here, so that the pack items have nothing to show
    // beside it.
    BaseItemUI::ShowAll(packItems, isPack ? goods : std::vector<Article>());
    if (!isPack) ShowItem(goods.at(0));
    suppliesIcon->SetSprite(SpriteAtlasMgr::GetObjectIcon(price.id));
    TextExpansion::SetText(describeBackText, Texts::spendQuestion, price.count);
    butBtnCallBack = std::move(buy);
}

void CommonHintPanel_BuyConfim::ShowItem(const Article& goods) {
    const auto* row = TableDataMgr::GetSingle<ItemTableData>(goods.id);
    // An id without a row in the item table counts as quality 0, which hides the background.
    int quality = row ? row->quality : 0;
    iconBg->Owner().SetActive(quality != 0);
    if (quality != 0) iconBg->SetSprite(SpriteAtlasMgr::GetQualityBgNameByQuality(quality));
    itemIcon->SetSprite(SpriteAtlasMgr::GetObjectIcon(goods.id));
    // A count of 1 goes without a number; 2 shows as x2.
    itemCountText->Owner().SetActive(goods.count > 1);
    itemCountText->SetText(Format("x{0}", goods.count));
}

// From a copy: the action may open this panel for something else.
void CommonHintPanel_BuyConfim::OnBuyClick() {
    if (auto buy = butBtnCallBack) buy();
}

}
