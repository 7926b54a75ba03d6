/*
 * Drops a banner in, holds it and slides it out, then raises Event_Over. A new Run kills the
 * tweens of the one before, so its event does not come.
 */
#include "Scripts/CommonComponent/Tips/TopTipUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/Game/Util/ComUtil.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(TopTipUICtrl)

constexpr float shownY = 376, hiddenY = 452;
constexpr float slideTime = 20 * ComUtil::FT;

Tween TopTipUICtrl::Slide(float y) { return MoveAnchoredYTo(*panel, y, slideTime).SetEase(Ease::InBack); }

void TopTipUICtrl::Run(std::string_view text) {
    Tweens::KillAll(Owner());  // of its last time, if that was cut short
    Tweens::KillAll(*panel);
    tipText->SetText(text);
    panel->transform.SetAnchoredPosition({0, hiddenY});
    Slide(shownY);
    // The four seconds include the slide in, and as they are unscaled they pass even while game
    // time is stopped.
    Delay(4, &Owner()).SetUnscaled().OnComplete([this] {
        Slide(hiddenY).OnComplete([this] { Event_Over.Raise(*this); });
    });
}

}
