#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/MonthCardGiftInfoUI.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/UI/MonthCardNewUI/MonthCardNewModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(MonthCardGiftInfoUI)

void MonthCardGiftInfoUI::UpdateShow() {
    TextExpansion::SetText(privilegeText1, 138003004, MonthCardNewModel::CardGift().count);
}

void MonthCardGiftInfoUI::OnTimeUp() { UIMgr::ShowUI("MonthCardNewUI"); }

}
