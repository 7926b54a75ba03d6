/*
 * Shows the loading progress as a bar and a percentage, starting from zero at each showing.
 */
#include "Scripts/Game/UI/LaunchUI/MapLoadingUICtrl.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(MapLoadingUICtrl)

void MapLoadingUICtrl::OnShow(const UIArgs&) { SetMapLoadValue(0); }

void MapLoadingUICtrl::SetMapLoadValue(float percent) {
    percent = std::clamp(percent, 0.f, 1.f);
    // The cast cuts off the fraction: 0.999 shows as 99, and 1.2 was already clamped to 100.
    TextExpansion::SetText(progressText, Texts::percent, static_cast<int>(percent * 100));
    loadingSlider->SetValueWithOutAnimation(percent);
}

}
