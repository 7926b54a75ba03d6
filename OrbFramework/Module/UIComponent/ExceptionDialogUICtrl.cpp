#include "OrbFramework/Module/UIComponent/ExceptionDialogUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"

namespace OrbFramework {

void ExceptionDialogUICtrl::OnShow(const UIArgs& args) {
    PopupWindowsUI_Middle::OnShow(args);
    if (args.IsEmpty()) return;
    RefreshUI(args.Get<std::string>(0), args.Get<std::string>(1), args.Get<std::string>(2), nullptr);
}

REGISTER_COMPONENT(ExceptionDialogUICtrl)

}
