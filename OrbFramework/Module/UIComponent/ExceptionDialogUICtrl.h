#pragma once

#include "OrbFramework/Module/UIComponent/PopupWindowsUI_Middle.h"

namespace OrbFramework {

// Shows developers the error that the game has just logged. Its text may be long: it scrolls. Shown with a title, a
// text and the button's label it fills itself.
class ExceptionDialogUICtrl : public PopupWindowsUI_Middle {
public:
    void OnShow(const UIArgs& args) override;

private:
    BOOST_DESCRIBE_CLASS(ExceptionDialogUICtrl, (PopupWindowsUI_Middle), (), (), ())
};

}
