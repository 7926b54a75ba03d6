/*
 * Connects a button with the view whose template it holds, and shows the button only from a given
 * level on.
 */
#include "Scripts/CommonComponent/ShowUIButton.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/ConstValue.h"

using OrbFramework::UIMgr;

namespace Game {

REGISTER_COMPONENT(ShowUIButton)

void ShowUIButton::OnCreated() {
    const auto* view = uiBlueprint ? uiBlueprint->Get<OrbFramework::UIBase>() : nullptr;
    if (!view) return OrbFramework::Debug::LogE("ShowUIButton: uiBlueprint must have a UIBase component");
    // The name is worked out once and kept in the handler, so a click no longer needs the
    // template.
    Owner().Get<Engine::Button>()->Event_Clicked.Add(
        this, [name = UIMgr::GetUIName(view->Type().name)] { UIMgr::ShowUI(name); });
    if (showLevelId == 0) return;
    PlayerModel::OnLevelChanged.Add(this, &ShowUIButton::ShowFromLevel);
    // The event only tells of later changes, so the present level is applied here.
    ShowFromLevel();
}

void ShowUIButton::ShowFromLevel() { Owner().SetActive(PlayerModel::Level() >= ConstValue(showLevelId)); }

}
