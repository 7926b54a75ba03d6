/*
 * Shows one line on a timed fade; Event_Over comes after six seconds: 0.5 in, 5 still, 0.5 out.
 */
#include "Scripts/CommonComponent/Tips/SecondLevelTip.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(SecondLevelTip)

void SecondLevelTip::Refresh(std::string_view message) {
    constexpr float fadeTime = .5f, showTime = 5;
    // A new message cuts the old sequence off, so the old one raises no Event_Over.
    sequeue.Kill();
    text->SetText(message);
    text->SetAlpha(0);
    sequeue = Sequence(&Owner())
                  .Append(FadeTo(*text, 1, fadeTime).SetEase(Ease::OutCubic))
                  .Wait(showTime)
                  .Append(FadeTo(*text, 0, fadeTime).SetEase(Ease::OutCubic))
                  .Call([this] { Event_Over.Raise(*this); });
}

}
