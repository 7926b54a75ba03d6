/*
 * Fills the panel that offers days of the month card, and opens the screen of the card itself when
 * the offer runs out.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/MonthCardGiftInfoUI.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/UI/MonthCardNewUI/MonthCardNewUICtrl.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(MonthCardGiftInfoUI)

void MonthCardGiftInfoUI::UpdateShow() {
    // The count of the first reward is the number of days; a gift without rewards throws.
    TextExpansion::SetText(daysText, Texts::dayCount, GiftData().giftReward.at(0).count);
    TextExpansion::SetText(privilegeText1, Texts::gemsEveryDay, MonthCardNewModel::CardGift().count);
}

void MonthCardGiftInfoUI::OnTimeUp() {
    // The base calls this before it raises OnClose, so the card's screen is asked for before this
    // panel closes. When InStatus holds, the panel merely closes.
    if (!MonthCardNewModel::InStatus()) UIMgr::ShowUI<MonthCardNewUICtrl>();
}

}
