/*
 * Reads the sorting layer and order of the home screen and gives its particle systems the same
 * layer, one order higher: 10 there becomes 11 here.
 */
#include "Scripts/Game/UI/MergeSceneUI/Toolbox/Effect_ButtonUI.h"

#include "Engine/Animation/ParticleSystem.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"

namespace Game {

REGISTER_COMPONENT(Effect_ButtonUI)

void Effect_ButtonUI::SetRenderOrder() {
    const auto* home = OrbFramework::UIMgr::GetUI<MainSceneUICtrl>();
    if (!home) return;
    const auto [layer, order] = home->GetSortingLayer();
    for (const auto& renderer : renderers) renderer->SetSorting(layer, order + 1);
}

}
