/*
 * Switches the graphics at and below an object between gray and their own look. The list is
 * gathered at the first change; each graying saves colour and material for the way back.
 */
#include "OrbFramework/Module/UIComponent/UIGray.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Util/GameTools.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(UINotGray)

void UIGray::SetGray(bool isGray, bool isRemoveText) {
    if (mIsGray == isGray) return;
    mIsGray = isGray;
    // isRemoveText counts just while the list is empty; later calls reuse the graphics found then.
    if (looks.empty()) FindGraphics(isRemoveText);
    for (Look& look : looks) {
        if (!look.graphic) continue;
        if (!isGray) {
            Restore(look);
            continue;
        }
        look.color = look.graphic->GetColor();
        look.material = look.graphic->GetMaterial();
        Gray(*look.graphic);
    }
}

void UIGray::FindGraphics(bool isRemoveText) {
    std::vector<Graphic*> texts, graphics = Owner().GetAllInChildren<Graphic>(true);
    if (isRemoveText) GameTools::FindChildComponent<Graphic, Label>(Owner(), true, texts, graphics);
    for (Graphic* graphic : graphics) looks.push_back({graphic, {}, nullptr});
}

}
