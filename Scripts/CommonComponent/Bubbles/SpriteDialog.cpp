/*
 * Show activates the object and sets the text before the opening animation; Hide plays the closing
 * one and does not deactivate the object itself.
 */
#include "Scripts/CommonComponent/Bubbles/SpriteDialog.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"

namespace Game {

REGISTER_COMPONENT(SpriteDialog)

void SpriteDialog::Show(std::string_view content) {
    Owner().SetActive(true);
    describe->SetText(content);
    AnimMgr::PlayDialogAnimation_Show(Owner());
}

void SpriteDialog::Hide() { AnimMgr::PlayDialogAnimation_Hide(Owner()); }

}
