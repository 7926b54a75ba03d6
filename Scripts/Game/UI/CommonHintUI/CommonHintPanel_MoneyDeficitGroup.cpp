/*
 * Lets the player change the number of groups that the base panel works out. The amount field
 * starts at what is missing, and each change goes to SetBuyNumber, which redraws goods and price.
 */
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_MoneyDeficitGroup.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/AmountField.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_MoneyDeficitGroup)

void CommonHintPanel_MoneyDeficitGroup::OnCreated() {
    // The base connects the cancel and confirm buttons and the banknote listener.
    CommonHintPanel_MoneyDeficit::OnCreated();
    amount->Event_Changed.Add(this, [this](int groups) {
        itemCount->SetText(Format("x{0}", groups));
        SetBuyNumber(groups);
    });
}

void CommonHintPanel_MoneyDeficitGroup::Offer(int64_t missingGroups) {
    constexpr int mostGroups = 999;
    TextExpansion::SetText(currentBuyGroupNum, Texts::groupAmount, Row().complementModCount,
                           L10Mgr::GetText(Row().name));
    amount->SetRange(1, mostGroups);
    // Set after its range. SetBuyNumber isn't called here: the number reaches the base through
    // Event_Changed.
    amount->SetAmount(missingGroups);
}

}
