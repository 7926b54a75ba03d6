#pragma once

#include "OrbFramework/Module/UIComponent/PopupWindowsUI_Middle.h"

namespace OrbFramework {

// Shows developers the error that the game has just logged. Its text may be long: it scrolls.
class ExceptionDialogUICtrl : public PopupWindowsUI_Middle {
    BOOST_DESCRIBE_CLASS(ExceptionDialogUICtrl, (PopupWindowsUI_Middle), (), (), ())
};

}
