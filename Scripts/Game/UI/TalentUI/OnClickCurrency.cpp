/*
 * Opens the item display of ComUtil for the set currency when its button is tapped.
 */
#include "Scripts/Game/UI/TalentUI/OnClickCurrency.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/Game/Util/ComUtil.h"

namespace Game {

REGISTER_COMPONENT(OnClickCurrency)

void OnClickCurrency::OnCreated() {
    selfBtn->Event_Clicked.Add(this, [this] { ComUtil::SetBaseItemClickShow(currencyID, 0); });
}

}
