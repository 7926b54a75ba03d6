/*
 * Registers the dialog as a component; its behaviour comes from PopupWindowsUI_Middle.
 */
#include "OrbFramework/Module/UIComponent/ExceptionDialogUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"

namespace OrbFramework {

REGISTER_COMPONENT(ExceptionDialogUICtrl)

}
