/*
 * Lets the player choose by slider how many groups to buy and passes the choice on to
 * SetBuyNumber.
 */
#include "Scripts/Game/UI/CommonHintUI/Toolbox/CommonHintPanel_MoneyDeficitSlider.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Slider.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_MoneyDeficitSlider)

void CommonHintPanel_MoneyDeficitSlider::OnCreated() {
    CommonHintPanel_MoneyDeficit::OnCreated();
    slider->Event_Changed.Add(this, [this](float groups) { SetBuyNumber(static_cast<int64_t>(groups)); });
}

void CommonHintPanel_MoneyDeficitSlider::Offer(int64_t missingGroups) {
    // Whole division rounds down: 250 banknotes at 100 a group pay for 2.
    const int64_t payable = PlayerModel::GetPlayerAttribute(gameNetworkData::Banknote) / Row().complementCostLingshi;
    // With 5 groups missing and 2 payable the range is 5 to 5: its upper end can't fall below the
    // lower.
    slider->SetRange(static_cast<float>(missingGroups), static_cast<float>(std::max(missingGroups, payable)));
    slider->SetValue(static_cast<float>(missingGroups));
    // Set here too, so that the number doesn't depend on the slider reporting a change.
    SetBuyNumber(missingGroups);
}

}
