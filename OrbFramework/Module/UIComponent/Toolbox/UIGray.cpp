/*
 * Saves the look of each graphic before greying it, and leaves both the greying and the restoring
 * to subclasses.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/UIGray.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(UINotGray)

void UIGray::SetGray(bool isGray, bool isRemoveText) {
    // Greying twice would save the grey look as the original.
    if (mIsGray == isGray) return;
    mIsGray = isGray;
    // Once graphics are found, the list is kept, so those added later aren't greyed.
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
    for (Graphic* graphic : Owner().GetAllInChildren<Graphic>(true))
        if (!isRemoveText || !dynamic_cast<Label*>(graphic)) looks.push_back({graphic, {}, nullptr});
}

}
