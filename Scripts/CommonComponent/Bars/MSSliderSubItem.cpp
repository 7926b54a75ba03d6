/*
 * Shows or hides both images of a lamp, and fades only the light.
 */
#include "Scripts/CommonComponent/Bars/MSSliderSubItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"

namespace Game {

REGISTER_COMPONENT(MSSliderSubItem)

void MSSliderSubItem::Init(bool isLit, bool isBlinking) {
    fImage->Owner().SetActive(isLit);
    hImage->Owner().SetActive(isLit);
    tween.Kill();
    if (!isLit) return;
    // The steady light also fades to 1, because a killed blink can leave it half transparent.
    tween = isBlinking ? Engine::FadeTo(*fImage, 0, 1).SetLoops(-1, Engine::LoopKind::Yoyo)
                       : Engine::FadeTo(*fImage, 1, .1f);
}

}
